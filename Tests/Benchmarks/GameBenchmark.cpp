#include <SDL.h>
#include <benchmark/benchmark.h>

#include <ctime>

#include "Host/Actor/Actor.h"
#include "Host/Game.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Map/MapView.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/DataFolder.h"

static void StartOnce() {
  static const DataFolder data;
  static const bool started = [] {
    StartGame({.assets = REPOSITORY, .data = data.path, .language = "en"});
    return true;
  }();
  (void)started;
}

// From the first module to the first frame. It comes first and runs once, as for a player.
static void StartToFirstFrame(benchmark::State& state) {
  for (auto _ : state) {
    StartOnce();
    DrawGame(*Canvas::InMemory(ScreenSize(), 2));
  }
  LeaveAllScreens();
}
BENCHMARK(StartToFirstFrame)->Iterations(1)->Unit(benchmark::kMillisecond);

// 1,000 scripts that sleep and 300 that go on with every tick.
static void TickWithScripts(benchmark::State& state) {
  StartOnce();
  const Actor actor = CreateInstance(Table{{"class", "Actor"}});
  const Value sleep = MakeFunction([] { ScriptDelay(1e9); });
  const Value run = MakeFunction([] {
    for (;;) ScriptBreak();
  });
  for (int i = 0; i < 1000; ++i) actor.RunScript(sleep);
  for (int i = 0; i < 300; ++i) actor.RunScript(run);
  for (auto _ : state) Clock::Advance(kTick);
  actor.Destroy();
}
BENCHMARK(TickWithScripts)->Unit(benchmark::kMicrosecond);

// From a template with three bases and ten children.
static void BuildActorFromTemplate(benchmark::State& state) {
  StartOnce();
  DefineTemplate("BenchmarkBase1", Table{{"class", "Actor"}, {"size", {200, 100}}, {"alpha", 200}});
  DefineTemplate("BenchmarkBase2", Table{{"color", "White"}, {"alignment", "Center"}});
  DefineTemplate("BenchmarkBase3", Table{{"zorder", 3}, {"ownField", 17}});
  const Value properties =
      Table{{"resources", {"BenchmarkBase1", "BenchmarkBase2", "BenchmarkBase3"}}, {"visible", true}};
  for (int i = 0; i < 10; ++i) {
    properties.Set(
        "child" + std::to_string(i), Table{{"class", "Actor"}, {"position", {i * 20, 0}}, {"size", {20, 20}}});
  }
  DefineTemplate("Benchmark", properties);
  for (auto _ : state) benchmark::DoNotOptimize(BuildActor("Benchmark"));
}
BENCHMARK(BuildActorFromTemplate)->Unit(benchmark::kMicrosecond);

// From the request to the level's first frame.
static void OpenLevel(benchmark::State& state) {
  StartOnce();
  const std::unique_ptr<Canvas> canvas = Canvas::InMemory(ScreenSize(), 2);
  for (auto _ : state) {
    PlayLevel(PlayRequest::For("BossBattle", 1));
    DrawGame(*canvas);
  }
  LeaveAllScreens();
}
BENCHMARK(OpenLevel)->Unit(benchmark::kMillisecond);

// With its views, but undrawn.
static void PlayLevelOnScreen(benchmark::State& state) {
  StartOnce();
  const double start = Clock::Milliseconds();
  for (auto _ : state) {
    PlayLevel(PlayRequest::For(21, 1));
    AutoPlayer().PlayToTheEnd();
  }
  state.counters["times real time"] = {(Clock::Milliseconds() - start) / 1000, benchmark::Counter::kIsRate};
  LeaveAllScreens();
}
BENCHMARK(PlayLevelOnScreen)->Unit(benchmark::kMillisecond);

// The processor's times between its calls, which other programs don't lengthen.
class FrameTimes {
 public:
  void Note() {
    const std::clock_t now = std::clock();
    frames_.push_back(1000.0 * (now - std::exchange(last_, now)) / CLOCKS_PER_SEC);
  }

  void Report(benchmark::State& state) {
    std::ranges::sort(frames_);
    state.counters["median ms"] = frames_[frames_.size() / 2];
    state.counters["99 % ms"] = frames_[frames_.size() * 99 / 100];
    state.counters["longest ms"] = frames_.back();
  }

 private:
  std::clock_t last_ = std::clock();
  std::vector<double> frames_;
};

static void ReachLevel(int level) {
  StartOnce();
  ClearThePlayer();
  Debug_ReachLevel(level);
}

// A window that nobody sees, painted by the processor.
class HiddenWindow {
 public:
  explicit HiddenWindow(double pixelsPerPoint = 2) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    const Point size = ScreenSize() * pixelsPerPoint;
    window_ = SDL_CreateWindow("", 0, 0, static_cast<int>(size.x), static_cast<int>(size.y), 0);
    canvas_ = Canvas::ForWindow(window_, ScreenSize());
  }
  ~HiddenWindow() {
    canvas_.reset();
    SDL_DestroyWindow(window_);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }

  void Draw() { DrawGame(*canvas_); }
  void Tick() {
    Clock::Advance(kTick);
    Draw();
  }

 private:
  SDL_Window* window_;
  std::unique_ptr<Canvas> canvas_;
};

// The part of a core that a window takes which nobody touches.
static void UntouchedWindow(benchmark::State& state, void (*open)()) {
  ReachLevel(40);
  open();
  HiddenWindow window;
  for (int i = 0; i < 200; ++i) window.Tick();  // until all stands where it stays
  const std::clock_t start = std::clock();
  for (auto _ : state) window.Tick();
  const double used = static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
  state.counters["% of a core"] = 100 * used * 1e6 / static_cast<double>(kTick * state.iterations());
  LeaveAllScreens();
}
static void OpenMenu() { SwitchToScreen("MenuScreen"); }
static void OpenMap() {
  SwitchToScreen("MapScreen");
  Actor(TheMap()).KillAllScripts();  // which would open dialogs
}
static void OpenLevelAtRest() {
  PlayLevel(PlayRequest::For(21, 1));
  AutoPlayer().AwaitTurn();
}
BENCHMARK_CAPTURE(UntouchedWindow, Menu, OpenMenu)->Iterations(500)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(UntouchedWindow, Map, OpenMap)->Iterations(500)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(UntouchedWindow, Level, OpenLevelAtRest)->Iterations(500)->Unit(benchmark::kMillisecond);

// A whole level on the screen: the processor's time for all of it, and for its frames from the first turn on.
static void FramesOfALevel(benchmark::State& state) {
  StartOnce();
  HiddenWindow window;
  for (auto _ : state) {
    PlayLevel(PlayRequest::For(21, 1));
    AutoPlayer player;
    player.AwaitTurn();
    window.Draw();
    FrameTimes frames;
    player.everyTick = [&] {
      window.Draw();
      frames.Note();
    };
    player.PlayToTheEnd();
    frames.Report(state);
  }
  LeaveAllScreens();
}
BENCHMARK(FramesOfALevel)->Iterations(1)->Unit(benchmark::kMillisecond);

// To its first frame, with none of its pictures made yet.
static void OpenMapAtLevel(benchmark::State& state) {
  ReachLevel(state.range());
  for (auto _ : state) {
    SwitchToScreen("MapScreen");
    DrawGame(*Canvas::InMemory(ScreenSize(), 2));
  }
  LeaveAllScreens();
}
BENCHMARK(OpenMapAtLevel)->Arg(1)->Arg(3000)->Unit(benchmark::kMillisecond);

// The largest dialogs, late in the game, with none of their pictures drawn before.
static void OpenDialog(benchmark::State& state, const char* name) {
  ReachLevel(3000);
  SwitchToScreen("MapScreen");
  Actor(TheMap()).KillAllScripts();
  for (auto _ : state) {
    ShowDialog(name);
    Clock::Advance(FromMilliseconds(600));  // until it is in view
    DrawGame(*Canvas::InMemory(ScreenSize(), 2));
    TheMap()->TopDialog()->Destroy();
  }
  LeaveAllScreens();
}
BENCHMARK_CAPTURE(OpenDialog, Start, "StartQuestGameDialog")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenDialog, Jump, "JumpDialog")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenDialog, Shop, "ShopDialog")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenDialog, Profile, "RillanePlayerDialog")->Unit(benchmark::kMillisecond);

// As in a fast fling, through several lands, drawn by the processor.
static void FramesOfMapAtLevel(benchmark::State& state) {
  ReachLevel(state.range(0));
  HiddenWindow window(state.range(1));
  for (auto _ : state) {
    SwitchToScreen("MapScreen");
    Actor(TheMap()).KillAllScripts();  // which would open dialogs
    window.Draw();
    const Actor area = Actor(TheMap()).FindChild("ScrollableArea");
    FrameTimes frames;
    for (int frame = 0; frame < 300; ++frame, frames.Note()) {
      area.Call("ScrollByAmount", {0, 30});
      window.Tick();
    }
    frames.Report(state);
  }
  LeaveAllScreens();
}
BENCHMARK(FramesOfMapAtLevel)
    ->ArgNames({"level", "scale"})
    ->ArgsProduct({{1, 3000}, {2, 4}})
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);
