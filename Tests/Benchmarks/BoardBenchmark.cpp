/*
 * Measures how long whole games take on plain boards of three kinds, and how long it takes to copy
 * a game's state.
 */
#include <benchmark/benchmark.h>

#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"

// A game of five spins with the player that looks one move ahead.
static void PlayBoard(benchmark::State& state) {
  board::Definition level = board::PlainLevel(static_cast<int>(state.range(0)), true);
  const auto shared = std::make_shared<const board::Definition>(level);
  uint64_t seed = 0;
  int64_t moves = 0;
  for (auto _ : state) {
    // Seeds count up from 1, so each round plays another game, yet every run begins with the same
    // ones.
    board::Game game = board::NewGame(shared, {.seed = ++seed});
    board::PlayToTheEnd(game);
    moves += game.moves;
  }
  state.counters["moves"] = benchmark::Counter(static_cast<double>(moves), benchmark::Counter::kIsRate);
}
BENCHMARK(PlayBoard)->Arg(4)->Arg(5)->Arg(6)->Unit(benchmark::kMillisecond);

static void CopyBoard(benchmark::State& state) {
  const board::Game game =
      board::NewGame(std::make_shared<const board::Definition>(board::PlainLevel(5, true)), {.seed = 1});
  // Declared outside the loop, so that the rounds time assignment and not construction.
  board::Game copy;
  for (auto _ : state) {
    copy = game;
    benchmark::DoNotOptimize(copy);
  }
}
BENCHMARK(CopyBoard);
