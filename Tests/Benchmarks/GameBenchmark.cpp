#include <benchmark/benchmark.h>

#include <chrono>

#include "Host/Actor/Actor.h"
#include "Host/Game.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Screen/ScreenObject.h"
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

// Every frame of a level from its first turn on, drawn by the processor.
static void FramesOfALevel(benchmark::State& state) {
  StartOnce();
  const std::unique_ptr<Canvas> canvas = Canvas::InMemory(ScreenSize(), 1);
  std::vector<double> frames;
  for (auto _ : state) {
    PlayLevel(PlayRequest::For(21, 1));
    AutoPlayer player;
    player.AwaitTurn();
    DrawGame(*canvas);
    auto last = std::chrono::steady_clock::now();
    player.everyTick = [&] {
      DrawGame(*canvas);
      const auto now = std::chrono::steady_clock::now();
      frames.push_back(std::chrono::duration<double, std::milli>(now - std::exchange(last, now)).count());
    };
    while (player.Game().phase != board::Phase::Over) player.PlayOne();
  }
  std::ranges::sort(frames);
  state.counters["median ms"] = frames[frames.size() / 2];
  state.counters["99 % ms"] = frames[frames.size() * 99 / 100];
  state.counters["longest ms"] = frames.back();
  LeaveAllScreens();
}
BENCHMARK(FramesOfALevel)->Iterations(1)->Unit(benchmark::kMillisecond);
