// The window itself, on a display that nobody sees, in real time.

#include "Host/Window/Window.h"

#include <SDL.h>
#include <unistd.h>

#include "Host/Game.h"
#include "Host/Screen/NoteManager.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/Disk.h"
#include "Tests/Play/PlayTest.h"

namespace {

// The tests hand their steps to Run as a script, then call RunWindow, and check what the script
// noted once that has returned.
class WindowTest : public PlayTest {
 protected:
  WindowTest() {
    // SDL picks its drivers when it starts up, so both variables must stand before that. The 1
    // overrides what the environment says.
    for (const char* driver : {"SDL_VIDEODRIVER", "SDL_AUDIODRIVER"}) setenv(driver, "dummy", 1);
  }
  ~WindowTest() override {
    alarm(0);
    StayInGame();
  }

  // The library ends the program with its last window, unless it was told not to.
  static void ClickCross() {
    SDL_Event quit{.type = SDL_QUIT};
    // SDL adds this quit itself when a real cross closes the last window. A close event pushed by
    // hand skips that, so the same hint is asked here; unset, it counts as true.
    if (SDL_GetHintBoolean(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, SDL_TRUE)) SDL_PushEvent(&quit);
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .windowID = 1, .event = SDL_WINDOWEVENT_CLOSE}};
    Send(event);
  }

  static void FillDisplay() { Send({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_RETURN, .mod = KMOD_ALT}}}); }

  static void Click(int x, int y) {
    for (const Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
      Send({.button = {.type = type, .button = SDL_BUTTON_LEFT, .x = x, .y = y}});
    }
  }

  // To another window, and back. A game that went on standing still would let no script end it.
  static void LookAway() {
    const auto quit = [](Uint32, void*) -> Uint32 {
      SDL_Event event{.type = SDL_QUIT};
      SDL_PushEvent(&event);
      return 0;
    };
    const SDL_TimerID timer = SDL_AddTimer(10'000, quit, nullptr);
    SDL_Event away{.window = {.type = SDL_WINDOWEVENT, .windowID = 1, .event = SDL_WINDOWEVENT_FOCUS_LOST}};
    // Pushed without Send, whose ScriptDelay might not end while the focus is away: the way back
    // has to be in the queue before the script waits.
    SDL_PushEvent(&away);
    Send({.window = {.type = SDL_WINDOWEVENT, .windowID = 1, .event = SDL_WINDOWEVENT_FOCUS_GAINED}});
    SDL_RemoveTimer(timer);
  }

 private:
  static void Send(SDL_Event event) {
    SDL_PushEvent(&event);
    ScriptDelay(300, "DialogTimers");
  }
};

}  // namespace

TEST_F(WindowTest, TheCrossAsksBeforeItEndsALevel) {
  Open(5);
  std::vector<std::string> seen;
  const auto player = Run([&] {
    // Unlike unique_ptr, shared_ptr calls its deleter for a null pointer too, so QuitGame runs
    // even when an exception leaves the script.
    const std::shared_ptr<void> end(nullptr, [](void*) { QuitGame(); });  // whatever happens
    ScriptDelay(300, "DialogTimers");
    ClickCross();
    ScriptDelay(1000, "DialogTimers");
    seen.push_back(TextsIn(Top()));
    Tap(Seen("CancelButton"));
    ScriptDelay(1000, "DialogTimers");
    seen.push_back(TopName());
    ClickCross();
    ClickCross();
    // Must not be reached: the list expected below has two entries, so the game has to end during
    // the two clicks before this.
    seen.push_back("still open");
  });
  EXPECT_TRUE(RunWindow());
  EXPECT_THAT(seen, testing::ElementsAre(testing::HasSubstr("It counts as lost."), ""));
  EXPECT_TRUE(HasSeen("Tips", "LostLevel"));
}

TEST_F(WindowTest, TheGameGoesOnWhenHeComesBackFromAnotherWindow) {
  Open(5);
  bool goesOn = false;
  const auto player = Run([&] {
    const std::shared_ptr<void> end(nullptr, [](void*) { QuitGame(); });
    ScriptDelay(300, "DialogTimers");
    LookAway();
    // Stays false when the timer's quit ends the run inside LookAway.
    goesOn = true;
  });
  EXPECT_TRUE(RunWindow());
  EXPECT_TRUE(goesOn);
}

TEST_F(WindowTest, OneQuestionAtATimeIsAskedBeforeItClosesAndNoBubbleLiesOverIt) {
  Open(5);
  Disk disk;
  disk.isFull = true;
  std::vector<std::string> seen;
  const auto player = Run([&] {
    const std::shared_ptr<void> end(nullptr, [&](void*) {
      disk.isFull = false;
      QuitGame();
    });
    ScriptDelay(300, "DialogTimers");
    NOTE_MGR().PointOutWithNext("Here", ScreenSize() * 0.5, BUBBLE_POINT_DOWN, BUBBLE_OKAY_BUTTON_ON, {});
    ClickCross();
    ClickCross();
    ScriptDelay(1000, "DialogTimers");
    EXPECT_FALSE(NOTE_MGR().IsNoteBubbleVisible());
    seen.push_back(TextsIn(Top()));
    Tap(Seen("CancelButton"));
    ScriptDelay(1000, "DialogTimers");
    // Had the second cross queued another question, it would show now, and its question mark would
    // fail the check below.
    seen.push_back(TextsIn(Top()));
  });
  EXPECT_TRUE(RunWindow());
  EXPECT_THAT(seen, testing::ElementsAre(
                        testing::HasSubstr("Close the game all the same?"), testing::Not(testing::HasSubstr("?"))));
  ExpectFault("Saving the card of player 1 failed");
}

TEST_F(WindowTest, InFullScreenItsButtonsLieBesideThePicture) {
  Open(5);
  std::vector<std::string> seen;
  const auto player = Run([&] {
    const std::shared_ptr<void> end(nullptr, [](void*) { QuitGame(); });
    ScriptDelay(300, "DialogTimers");
    SDL_Window* const window = SDL_GetWindowFromID(1);
    FillDisplay();
    const SDL_Surface& shown = *SDL_GetWindowSurface(window);  // until the size changes
    // Both lengths grow with the display: at twice the height of ScreenSize, middle is 36 and
    // distance 36 * 32 / 18 = 64.
    const int width = shown.w, middle = int(18 * shown.h / ScreenSize().y), distance = middle * 32 / 18;
    const auto* const row = static_cast<const uint32_t*>(shown.pixels) + middle * (shown.pitch / 4);
    // From the right edge inwards, with the numbers above: width - 36, - 100, - 164 and - 228. The
    // first three must hit buttons, the fourth the black beside them.
    for (int x = width - middle, i = 0; i < 4; ++i, x -= distance) {
      seen.push_back((row[x] & 0xFFFFFF) == 0 ? "black" : "button");
    }
    Click(width - middle - distance, middle);
    seen.push_back(SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN ? "full" : "restored");
    // The click before has left full screen, so it is entered again; only then do width and middle
    // fit the display once more.
    FillDisplay();
    Click(width - middle, middle);
    seen.push_back(TopName());
  });
  EXPECT_TRUE(RunWindow());
  EXPECT_THAT(seen, testing::ElementsAre("button", "button", "button", "black", "restored", "StandInDialog"));
}
