#include "Host/Window/Window.h"

#include <SDL.h>
#include <poll.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <iostream>
#include <sstream>
#include <thread>

#include "Host/Actor/Events.h"
#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Game.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Screen/WindowButtons.h"
#include "Host/System/Device.h"
#include "Host/System/Notices.h"
#include "Host/System/Saving.h"
#include "Host/System/Sound.h"
#include "Host/System/TimeOfDay.h"
#include "Host/Window/WindowInput.h"

namespace {

using namespace std::chrono_literals;
using Time = std::chrono::steady_clock::time_point;

constexpr const char* kTitle = "Rillane";
constexpr const char* kIcon = "GemBlue.png";
constexpr auto kLongestStep = 250ms;  // after a pause of the machine the game goes on where it stood
constexpr auto kIdleFrame = 100ms;    // while there is nothing new to show
constexpr unsigned kLongestEnd = 5;   // seconds: the system's sound may hang when it is closed
constexpr int kFramesToSharpen = 15;  // after a change of size

constexpr const char* kLeaveLevel = "ConfirmLeaveLevel";
constexpr const char* kCloseUnsaved = "Notice.CloseUnsaved";

Time Now() { return std::chrono::steady_clock::now(); }

[[noreturn]] void FailToOpen() { throw Error(std::string("no window can be opened: ") + SDL_GetError()); }

// By another movement of the mouse: of those within a frame only the last one counts.
bool IsOvertaken(const SDL_Event& event) {
  SDL_Event next;
  return event.type == SDL_MOUSEMOTION && SDL_PeepEvents(&next, 1, SDL_PEEKEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT) == 1 &&
         next.type == SDL_MOUSEMOTION;
}

struct Library {
  Library() {
    SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");  // what an input method puts together is seen
    if (SDL_Init(SDL_INIT_VIDEO | SDL_INIT_AUDIO) != 0 && SDL_Init(SDL_INIT_VIDEO) != 0) FailToOpen();
    // Where no display answers, the library falls back to drawing for nobody.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if ((driver == "offscreen" || driver == "dummy") && !SDL_getenv("SDL_VIDEODRIVER")) {
      throw Error("no window can be opened: the display does not answer");
    }
    SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");  // the player may be asked first
    OpenSound();
  }
  ~Library() {
    CloseSound();
    SDL_Quit();
  }
};

// As large as the display comfortably holds.
double WindowScale(Point size) {
  SDL_Rect usable;
  if (SDL_GetDisplayUsableBounds(0, &usable) != 0) return 2;
  return std::clamp(0.9 * std::min(usable.w / size.x, usable.h / size.y), 0.5, 2.5);
}

SDL_Window* OpenWindow() {
  const Point size = ScreenSize() * WindowScale(ScreenSize());
  SDL_Window* const window = SDL_CreateWindow(kTitle, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.x),
                                              int(size.y), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window) FailToOpen();
  SDL_SetWindowIcon(window, RasterizeImage(FindImage(kIcon), 0, 128, 128).get());
  return window;
}

// A terminal hands over whole lines. A program that reads it from the background is stopped.
std::string ReadTerminal() {
  pollfd terminal{STDIN_FILENO, POLLIN, 0};
  if (poll(&terminal, 1, 0) <= 0 || tcgetpgrp(STDIN_FILENO) != getpgrp()) return "";
  char line[4096];
  return std::string(line, std::max<ssize_t>(read(STDIN_FILENO, line, sizeof line), 0));
}

void RunTypedCommand() {
  std::istringstream typed(ReadTerminal());
  if (typed.view().empty()) return;
  GlobalRecord("APP").Set("NoPauseOnFocusLoss", true);  // who types in the terminal wants to see what comes of it
  RunConsole(typed, std::cout, nullptr);
}

void TellOfRestoredWindow() {
  if (ScreenObject* screen = CurrentScreenObject()) {
    DeliverToTree(*screen, "ORVO_WINDOWEVENT", Table{{"eventName", "SDL_WINDOWEVENT_RESTORED"}});
  }
}

class GameWindow {
 public:
  GameWindow() { MakeCanvas(); }
  ~GameWindow() { HideWindowButtons(); }

  bool Run() {
    for (Time before = Now(); !IsQuitting() || !MayClose();) {
      const Time start = Now();
      if (isCanvasLost_) MakeCanvas();
      Guarded("A frame", [&] { Frame(start - before); });
      before = start;
      std::this_thread::sleep_until(start + ShortestFrame());
      if (!hasChanged_) AwaitInput(start + kTick * 1us);
    }
    const bool isSaved = EndGame();
    alarm(kLongestEnd);
    return isSaved;
  }

 private:
  static void AwaitInput(Time until) {
    const auto left = std::chrono::ceil<std::chrono::milliseconds>(until - Now());
    if (left > 0ms) SDL_WaitEventTimeout(nullptr, int(left.count()));
  }

  bool Is(Uint32 flag) const { return SDL_GetWindowFlags(window_.get()) & flag; }
  bool StandsStill() const { return hasLostFocus_ && !GlobalRecord("APP").Get("NoPauseOnFocusLoss"); }

  // Who would lose a level or progress is asked first. Who closes the window once more means it.
  void Close() {
    const auto* const play = dynamic_cast<GameScreenObject*>(CurrentScreenObject());
    if (!question_ && play && play->IsLevelOn()) Ask(kLeaveLevel);
    else QuitGame();
  }

  // A level that is on ends only when nothing is left to ask.
  bool MayClose() {
    if (question_ != kCloseUnsaved && CurrentScreenObject() && !SaveGame()) {
      StayInGame();
      TakeNotices();  // the question says the same
      Ask(kCloseUnsaved);
      return false;
    }
    if (auto* const play = dynamic_cast<GameScreenObject*>(CurrentScreenObject())) {
      play->GiveUp();
      Clock::Advance(kTick);
    }
    return true;
  }

  void Ask(const char* question) {
    hasLostFocus_ = false;                      // or the question would stand still
    NOTE_MGR().CloseNoteBubble("closeButton");  // it would lie over the question
    SDL_ShowWindow(window_.get());              // it may be minimised
    SDL_RaiseWindow(window_.get());
    AskOnSheet(
        Translated(question), [this](bool closes) { closes ? QuitGame() : void(question_ = nullptr); }, "Yes");
    question_ = question;  // after the answer to the one before
  }

  void Frame(Time::duration elapsed) {
    for (SDL_Event event; SDL_PollEvent(&event);) {
      if (!IsOvertaken(event)) Guarded("An input", [&] { Handle(event); });
    }
    if (!IsAppDistributionPublicRelease()) RunTypedCommand();
    if (hasLostSound_ && Now() > soundTriedAt_ + 3s) FindSound();
    PauseSounds(StandsStill());
    PauseMusic(Is(SDL_WINDOW_MINIMIZED));
    if (StandsStill()) Saving::Continue();
    else Clock::Advance(std::min<Time::duration>(elapsed, kLongestStep) / 1us);
    FollowDeviceClock();
    FollowTextBox(*canvas_);
    hasChanged_ = !Is(SDL_WINDOW_MINIMIZED) && (!StandsStill() || staleFrames_ > 0) && DrawGame(*canvas_);
    staleFrames_ = std::max(staleFrames_ - 1, 0);
  }

  // Showing a frame waits for the display, but not on every system.
  Time::duration ShortestFrame() const {
    if (StandsStill() || Is(SDL_WINDOW_MINIMIZED)) return kIdleFrame;
    if (canvas_->IsDrawnByProcessor()) return kTick * 1us;  // every frame is dear
    SDL_DisplayMode mode{};
    SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window_.get()), &mode);
    return 950'000us / (mode.refresh_rate > 0 ? mode.refresh_rate : 60);  // a little less, so as to miss none
  }

  void Handle(const SDL_Event& event) {
    if (event.type == SDL_QUIT) QuitGame();  // the system ends the game, and waits for no answer
    if (event.type == SDL_WINDOWEVENT) HandleChange(event.window);
    // 0 stands for an output that the game doesn't use.
    if (event.type == SDL_AUDIODEVICEREMOVED && event.adevice.which != 0 && !event.adevice.iscapture) {
      hasLostSound_ = true;
    }
    if (event.type == SDL_RENDER_TARGETS_RESET || event.type == SDL_RENDER_DEVICE_RESET) isCanvasLost_ = true;
    if (AsksForFullScreen(event)) SetFullScreen(true);
    else SendInput(event, *canvas_);
  }

  void HandleChange(const SDL_WindowEvent& change) {
    staleFrames_ = kFramesToSharpen;
    if (change.event == SDL_WINDOWEVENT_CLOSE) Close();
    if (change.event == SDL_WINDOWEVENT_SIZE_CHANGED) FollowSize();
    if (change.event == SDL_WINDOWEVENT_EXPOSED) canvas_->PaintAnew();
    if (change.event == SDL_WINDOWEVENT_RESTORED) TellOfRestoredWindow();
    if (change.event == SDL_WINDOWEVENT_FOCUS_LOST) hasLostFocus_ = true;
    if (change.event == SDL_WINDOWEVENT_FOCUS_GAINED) hasLostFocus_ = false;
  }

  void FollowSize() {
    try {
      canvas_->Resize(ScreenSize());
    } catch (const Error&) {
      isCanvasLost_ = true;  // the card has no room for that size
    }
    Is(SDL_WINDOW_FULLSCREEN) ? ShowButtons() : HideWindowButtons();  // the desktop has a key for it, too
  }

  // The headphones are gone, or the sound's server was started again.
  void FindSound() {
    soundTriedAt_ = Now();
    CloseSound();
    hasLostSound_ = !OpenSound();
  }

  void MakeCanvas() {
    canvas_.reset();  // there can't be two for one window
    canvas_ = Canvas::ForWindow(window_.get(), ScreenSize());
    const Point least = ScreenSize() * 0.5;
    SDL_SetWindowMinimumSize(window_.get(), int(least.x), int(least.y));  // for a card, the window was made anew
    isCanvasLost_ = false;
  }

  // The button that brings the window back answers to the same keys.
  bool AsksForFullScreen(const SDL_Event& event) const {
    return event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_RETURN && (event.key.keysym.mod & KMOD_ALT) &&
           !event.key.repeat && !Is(SDL_WINDOW_FULLSCREEN);
  }

  void SetFullScreen(bool isFull) {
    if (SDL_SetWindowFullscreen(window_.get(), isFull ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0) != 0) {
      return LogLine(std::string("The window keeps its size: ") + SDL_GetError());
    }
    isFull ? ShowButtons() : HideWindowButtons();
  }

  void ShowButtons() {
    int width = 0;
    SDL_GetWindowSize(window_.get(), &width, nullptr);
    ShowWindowButtons(canvas_->ToPoints(width, 0), [this](WindowAction action) {
      if (action == WindowAction::Minimize) SDL_MinimizeWindow(window_.get());
      if (action == WindowAction::Restore) SetFullScreen(false);
      if (action == WindowAction::Close) Close();
    });
  }

  const Library library_;
  const std::unique_ptr<SDL_Window, void (*)(SDL_Window*)> window_{OpenWindow(), SDL_DestroyWindow};
  std::unique_ptr<Canvas> canvas_;
  bool isCanvasLost_ = false;  // the card has lost what it held, or can't hold it
  bool hasLostFocus_ = false;
  bool hasLostSound_ = false;
  Time soundTriedAt_{};
  const char* question_ = nullptr;  // whether to close it all the same, until the answer is no
  bool hasChanged_ = true;          // the picture, with the last frame
  int staleFrames_ = 1;             // they must be drawn even if the game stands still
};

}  // namespace

bool RunWindow() { return GameWindow().Run(); }
