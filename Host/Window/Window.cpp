#include "Host/Window/Window.h"

#include <SDL.h>
#include <poll.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <iostream>
#include <sstream>

#include "Host/Actor/Events.h"
#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Game.h"
#include "Host/Screen/Input.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/WindowButtons.h"
#include "Host/System/Sound.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr const char* kTitle = "Rillane";

// As large as the display comfortably holds.
double WindowScale(Point size) {
  SDL_Rect usable;
  if (SDL_GetDisplayUsableBounds(0, &usable) != 0) return 2;
  return std::clamp(0.9 * std::min(usable.w / size.x, usable.h / size.y), 1.0, 2.5);
}

KeyEvent KeyOf(const SDL_KeyboardEvent& event) {
  KeyEvent key = KeyNamed(SDL_GetKeyName(event.keysym.sym));
  key.alt = event.keysym.mod & KMOD_ALT;
  key.shift = event.keysym.mod & KMOD_SHIFT;
  key.control = event.keysym.mod & KMOD_CTRL;
  key.repeat = event.repeat;
  return key;
}

void TellOfRestoredWindow() {
  if (ScreenObject* screen = CurrentScreenObject()) {
    DeliverToTree(*screen, "ORVO_WINDOWEVENT", Table{{"eventName", "SDL_WINDOWEVENT_RESTORED"}});
  }
}

void SetFullScreen(SDL_Window* window, bool isFull) {
  if (SDL_SetWindowFullscreen(window, isFull ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0) != 0) {
    return LogLine(std::string("The window keeps its size: ") + SDL_GetError());
  }
  if (!isFull) return HideWindowButtons();
  ShowWindowButtons([window](WindowAction action) {
    if (action == WindowAction::Minimize) SDL_MinimizeWindow(window);
    if (action == WindowAction::Restore) SetFullScreen(window, false);
    if (action == WindowAction::Close) QuitGame();
  });
}

// Alt and Return make a window fill the screen; the button that brings it back answers to the same keys.
bool AsksForFullScreen(const SDL_Event& event) {
  return event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_RETURN && (event.key.keysym.mod & KMOD_ALT) &&
         !(SDL_GetWindowFlags(SDL_GetWindowFromID(event.key.windowID)) & SDL_WINDOW_FULLSCREEN);
}

// False when the player closed the window.
bool Handle(const SDL_Event& event, Canvas& canvas) {
  if (AsksForFullScreen(event)) return SetFullScreen(SDL_GetWindowFromID(event.key.windowID), true), true;
  switch (event.type) {
    case SDL_QUIT:
      return false;
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) canvas.Resize(ScreenSize());
      if (event.window.event == SDL_WINDOWEVENT_RESTORED) TellOfRestoredWindow();
      break;
    case SDL_MOUSEBUTTONDOWN:
      if (event.button.button == SDL_BUTTON_LEFT)
        SendPointer({PointerEvent::Down, canvas.ToPoints(event.button.x, event.button.y), {}});
      break;
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_LEFT)
        SendPointer({PointerEvent::Up, canvas.ToPoints(event.button.x, event.button.y), {}});
      break;
    case SDL_MOUSEMOTION:
      SendPointer({PointerEvent::Move, canvas.ToPoints(event.motion.x, event.motion.y), {}});
      break;
    case SDL_MOUSEWHEEL: {
      int x, y;
      SDL_GetMouseState(&x, &y);
      SendPointer({PointerEvent::Wheel, canvas.ToPoints(x, y), {event.wheel.preciseX, event.wheel.preciseY}});
      break;
    }
    case SDL_KEYDOWN:
      SendKey(KeyOf(event.key));
      break;
    case SDL_TEXTINPUT:
      SendText(event.text.text);
      break;
  }
  return true;
}

void ReadTerminal() {
  pollfd terminal{STDIN_FILENO, POLLIN, 0};
  if (!isatty(STDIN_FILENO) || poll(&terminal, 1, 0) <= 0) return;
  std::string line;
  if (!std::getline(std::cin, line)) return;
  std::istringstream input(line);
  RunConsole(input, std::cout, nullptr);
}

struct Library {
  Library() {
    if (SDL_Init(SDL_INIT_VIDEO | SDL_INIT_AUDIO) != 0 && SDL_Init(SDL_INIT_VIDEO) != 0) {
      throw Error(std::string("no window can be opened: ") + SDL_GetError());
    }
    OpenSound();
  }
  ~Library() {
    CloseSound();
    SDL_Quit();
  }
};

}  // namespace

void RunWindow() {
  const Library library;
  const Point size = ScreenSize();
  const double scale = WindowScale(size);
  SDL_Window* const window =
      SDL_CreateWindow(kTitle, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.x * scale), int(size.y * scale),
                       SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window) throw Error(std::string("no window can be opened: ") + SDL_GetError());
  {
    const std::unique_ptr<Canvas> canvas = Canvas::ForWindow(window, size);
    uint64_t before = SDL_GetPerformanceCounter();
    for (bool open = true; open && !IsQuitting();) {
      for (SDL_Event event; open && SDL_PollEvent(&event);) open = Handle(event, *canvas);
      ReadTerminal();
      const uint64_t now = SDL_GetPerformanceCounter();
      const double elapsed = double(now - before) / double(SDL_GetPerformanceFrequency());
      before = now;
      // After a pause of the machine the game goes on where it stood.
      Clock::Advance(Microseconds(std::min(elapsed, 0.25) * 1e6));
      FollowDeviceClock();
      DrawGame(*canvas);
    }
  }
  SDL_DestroyWindow(window);
}
