/*
 * Plays the same seeded games for whatever number of spins is asked about, and keeps a copy of
 * each game after each paid spin. PlayUpTo adds such stages as they are needed. WinsWith counts
 * wins straight from them, while EndingsWith goes back to a stage before the end and plays on with
 * the true number of spins left.
 */
#include "Tools/Levels/Trial.h"

#include <algorithm>

#include "Host/Board/Commands.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"

bool PlaySpin(board::Game& game) {
  constexpr int kMostFreeSpins = 25;
  const auto leave = LeaveToPlay();
  board::Spin(game);
  const int paidSpin = game.spinsTaken;
  while (const auto cell = board::BestMove(game)) {
    // Gives up at the 26th free spin after the paid one.
    if (game.spinsTaken - paidSpin > kMostFreeSpins) return false;
    board::TryPlay(game, *cell);
  }
  return true;
}

Trial::Trial(SharedDefinition level, int games) {
  const auto leave = LeaveToPlay();
  for (int seed = 1; seed <= games; ++seed) games_.push_back({board::NewGame(level, {.seed = uint64_t(seed)})});
}

void Trial::PlayUpTo(int spins) {
  for (std::vector<board::Game>& stages : games_) {
    while (std::ssize(stages) <= spins && stages.back().phase == board::Phase::Playing) {
      // Played as a copy, since the earlier stages are needed again by EndingsWith and
      // SpinsInVain.
      board::Game game = stages.back();
      game.spinsLeft = 2;  // so that this one is not the last
      hasEndlessSpins_ |= !PlaySpin(game);
      stages.push_back(std::move(game));
    }
  }
}

double Trial::WinsWith(int spins) {
  PlayUpTo(spins);
  const auto isWon = [&](const auto& stages) { return stages.back().won && stages.back().spinsPaid <= spins; };
  return static_cast<double>(std::ranges::count_if(games_, isWon)) / static_cast<double>(games_.size());
}

std::vector<board::Game> Trial::EndingsWith(int spins) {
  PlayUpTo(spins - 1);
  std::vector<board::Game> endings;
  for (const std::vector<board::Game>& stages : games_) {
    // The last stage that can still be played on. A game that is over in its 4th spin has 5
    // stages, which gives 3: with 12 spins it goes on from there with 9 left, with 3 spins from
    // stage 2 with 1 left.
    const int lastOpen = static_cast<int>(stages.size()) - (stages.back().phase == board::Phase::Playing ? 1 : 2);
    board::Game game = stages[std::clamp(lastOpen, 0, spins - 1)];
    game.spinsLeft = spins - game.spinsPaid;
    bool ends = true;
    while (ends && game.phase == board::Phase::Playing) ends = PlaySpin(game);
    hasEndlessSpins_ |= !ends;
    endings.push_back(std::move(game));
  }
  return endings;
}

double Trial::SpinsInVain() const {
  int all = 0, inVain = 0;
  for (const std::vector<board::Game>& stages : games_) {
    for (size_t i = 1; i < stages.size(); ++i, ++all) inVain += stages[i].moves == stages[i - 1].moves;
  }
  return all > 0 ? static_cast<double>(inVain) / all : 0;
}
