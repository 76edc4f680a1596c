/*
 * Plays through the menu, the map and some moves of a level while two windows draw the same game.
 * The first canvas keeps its picture and paints what has changed; the second is told to paint anew
 * before each drawing. Compare draws both and asks for equal pixels, so a change that the first
 * canvas overlooks shows up as a differing row. The whole run is repeated for each pair of video
 * and render drivers.
 */
#include <cstring>

#include "Host/Game.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Map/MapView.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Screen/ScreenObject.h"
#include "Tests/GameTest.h"

namespace {

struct Drivers {
  const char *video, *renderer;
};

// Two windows that show the same game: one paints what has changed, the other paints everything.
class FramesTest : public GameTest, public testing::WithParamInterface<Drivers> {
 protected:
  FramesTest() {
    // The hints must stand before the video system starts and the canvases are made, as that is
    // when SDL picks its drivers.
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, GetParam().video, SDL_HINT_OVERRIDE);
    SDL_SetHintWithPriority(SDL_HINT_RENDER_DRIVER, GetParam().renderer, SDL_HINT_OVERRIDE);
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    const Point size = ScreenSize() * 1.3;
    for (Shown& shown : windows_) {
      shown.window = SDL_CreateWindow("", 0, 0, int(size.x), int(size.y), 0);
      shown.canvas = Canvas::ForWindow(shown.window, ScreenSize());
    }
  }
  ~FramesTest() override {
    for (Shown& shown : windows_) {
      // A canvas draws into its window, so it goes first.
      shown.canvas.reset();
      SDL_DestroyWindow(shown.window);
    }
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_ResetHint(SDL_HINT_RENDER_DRIVER);
  }

  void Compare() {
    // An ASSERT leaves just this function, and the callers would go on; this keeps one difference
    // from being reported again at each later tick.
    if (HasFailure()) return;
    DrawGame(*windows_[0].canvas);
    windows_[1].canvas->PaintAnew();
    DrawGame(*windows_[1].canvas);
    const Surface partly = windows_[0].canvas->Picture(), whole = windows_[1].canvas->Picture();
    for (int y = 0; y < whole->h; ++y) {
      const auto row = [y](const Surface& picture) { return static_cast<char*>(picture->pixels) + y * picture->pitch; };
      // Compares four bytes for each pixel of the row and not the whole pitch, since what pads a
      // row is no part of the picture.
      ASSERT_EQ(std::memcmp(row(partly), row(whole), whole->w * 4), 0) << "row " << y << " at " << Clock::Now();
    }
  }

  void Follow(int ticks) {
    // Draws before each wait, so no tick passes undrawn and the first canvas has to keep up with
    // every single change.
    for (; ticks > 0; --ticks, Wait(TICK_INTERVAL)) Compare();
  }

  void Resize(int width, int height) {
    for (Shown& shown : windows_) {
      SDL_SetWindowSize(shown.window, width, height);
      shown.canvas->Resize(ScreenSize());
    }
  }

 private:
  struct Shown {
    SDL_Window* window;
    std::unique_ptr<Canvas> canvas;
  } windows_[2];
};

}  // namespace

TEST_P(FramesTest, WhatChangesIsAllThatMustBePainted) {
  SwitchToScreen("MenuScreen");
  Follow(60);
  Resize(400, 700);
  Follow(20);  // stretched at first, then sharp

  Debug_ReachLevel(40);
  SwitchToScreen("MapScreen");
  Follow(60);
  // Scrolls by a fraction of a point and compares after each step, 146 points in all.
  for (int i = 0; i < 20; ++i, Follow(1)) Actor(TheMap()).FindChild("ScrollableArea").Call("ScrollByAmount", {0, 7.3});

  PlayLevel(PlayRequest::For(1, 1));
  Follow(60);  // its scene
  AutoPlayer player;
  player.AwaitTurn();
  // Set after the wait for the first turn, so from here on the pictures are compared while the
  // moves play.
  player.everyTick = [this] { Compare(); };
  for (int move = 0; move < 4; ++move) player.PlayOne();
}

#if defined(__SANITIZE_ADDRESS__)  // graphics drivers leak
constexpr Drivers kDrivers[] = {{"dummy", "software"}};
#else
constexpr Drivers kDrivers[] = {{"dummy", "software"}, {"offscreen", "opengl"}};
#endif

INSTANTIATE_TEST_SUITE_P(Painters, FramesTest, testing::ValuesIn(kDrivers), [](const auto& info) {
  return std::string(info.param.renderer);
});
