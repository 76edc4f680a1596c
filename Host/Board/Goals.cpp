/*
 * Measures what is missing of a goal, decides whether the level is won, and plays the end game. A
 * win comes either from TestGoal or, where the score alone decides, from WinByScore, and both lead
 * to the same end game. That turns leftover spins and savers into a higher multiplier and armed
 * gems, sets these off, and adds the rank bonus last.
 */
#include "Host/Board/Goals.h"

#include <algorithm>

#include "Host/Board/Chain.h"
#include "Host/Board/Falling.h"
#include "Host/Board/Mixes.h"
#include "Host/Board/PlainGems.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

// Burst gems and super wilds that nothing holds. Lasers stay.
Cells ArmedGems(const Game& game) {
  return PiecesWhere(
      game, [](const Piece& piece) { return piece.Is(kSplashes) && !piece.Is(DontMoveDown) && !piece.HasCoat(); });
}

void SetOffArmedGems(Game& game) {
  // Gems that fall in may be armed too, so the rounds need a limit. Those still armed after 20
  // stay.
  constexpr int kMostRounds = 20;
  for (int round = 0; round < kMostRounds; ++round) {
    const Cells armed = ArmedGems(game);
    if (armed.IsEmpty()) return;
    game.hits = 0;
    Chain chain(game, Reason::Core, armed.First(), 0);
    for (Cell cell : armed) chain.HitOnce(cell);
    chain.Resolve();
    SettleAndRunEvents(game, EventPass::Trick);
  }
}

// Each spin left raises the multiplier and arms a gem, every fifth time as a super wild.
void SpendSpin(Game& game, int number) {
  Tell(game, MultiplierChanged{++game.multiplier});
  // With 7 spins and 2 savers left the numbers run from 1 to 9, so only the fifth gem becomes a
  // super wild, and the multiplier rises by 9.
  ChangePlainGems(game, 1, number % 5 == 0 ? MakeSuperWild : MakeBurst);
}

void PlayEndGame(Game& game) {
  // Set first, since the phase events carry it and TestGoal returns early once it is true.
  game.won = true;
  EnterPhase(game, Phase::EndGameBurstGems);
  // Done before anything explodes, so that the gems that refill the board come from the end game's
  // mixes.
  ReplaceMixes(game, game.definition->endGame);
  SetOffArmedGems(game);
  EnterPhase(game, Phase::EndGameExtraSpins);
  int number = 0;
  for (; game.spinsLeft > 0; --game.spinsLeft) {
    Tell(game, SpinsChanged{game.spinsLeft - 1});
    SpendSpin(game, ++number);
  }
  for (; game.spinSavers > 0; --game.spinSavers) {
    Tell(game, SaverUsed{game.spinSavers - 1});
    SpendSpin(game, ++number);
  }
  // Set off only now, when the multiplier has reached its full height.
  SetOffArmedGems(game);
  if (game.rankBonus > 0) {
    game.score += game.rankBonus;
    Tell(game, RankBonus{game.rankBonus, game.score});
  }
  EnterPhase(game, Phase::Over);
}

// At most two things are missing, or a tenth of the goal.
bool IsNearMiss(const Game& game) {
  const Definition& level = *game.definition;
  // With a first star at 10000, a score of 9000 is near enough. For other goals, 4 left of 40 is.
  if (level.goal.kind == GoalKind::Finish) return game.score * 10 >= level.stars[0] * 9;
  const int left = GoalLeft(game);
  return left <= 2 || left * 10 <= game.mostToGo;
}

}  // namespace

void EnterPhase(Game& game, Phase phase) {
  game.phase = phase;
  Tell(game, PhaseChanged{.phase = phase, .won = game.won});
}

int GoalLeft(const Game& game) {
  const Goal& goal = game.definition->goal;
  switch (goal.kind) {
    case GoalKind::Finish:
      return game.spinsLeft;
    case GoalKind::GemsRemain:
      return CountPieces(game, goal.filter);
    case GoalKind::GetGem:
      return std::max(0, goal.count - game.collected);
    case GoalKind::EatGem:
      return std::max(0, goal.count - game.eaten);
    case GoalKind::TriggerEvents:
      return std::max(0, goal.count - game.eventsCounted);
    case GoalKind::Patterns:
      return CoverageLeft(game).Count();
  }
  return 0;
}

// What ends it takes no more than the spins that were left.
bool WinByScore(Game& game) {
  const Definition& level = *game.definition;
  if (level.goal.kind != GoalKind::Finish || game.score < level.stars[0]) return false;
  // The spins are set to 0 before the end game, which would otherwise turn them into multipliers
  // and gems.
  if (game.spinsLeft > 0) Tell(game, SpinsChanged{game.spinsLeft = 0});
  PlayEndGame(game);
  return true;
}

bool TestGoal(Game& game) {
  const Goal& goal = game.definition->goal;
  if (game.won || goal.kind == GoalKind::Finish) return game.won;
  const int left = GoalLeft(game);
  Tell(game, GoalChanged{left});
  // Must come before the next test, which asks whether there was ever anything to clear. A board
  // that starts with nothing to clear isn't won until something has turned up and gone again.
  game.mostToGo = std::max(game.mostToGo, left);
  const bool hasHadNothingToClear = goal.IsToClear() && game.mostToGo == 0;
  const bool hasActed = game.moves > 0 || game.tricksUsed > 0;
  if (left > 0 || !hasActed || hasHadNothingToClear) return false;
  PlayEndGame(game);
  return true;
}

void RunOutOfSpins(Game& game) {
  PhaseChanged change{.phase = Phase::OutOfSpins, .nearMiss = IsNearMiss(game)};
  for (Cell cell : game.present) {
    const Piece& piece = game.pieces[cell];
    if (piece.turnsToLoss < 0) continue;
    // Keeps the lowest countdown, and the first one found among equals.
    if (change.soonestBomb >= 0 && piece.turnsToLoss >= change.soonestBomb) continue;
    change.soonestBomb = piece.turnsToLoss;
    change.isFloorBomb = piece.turnsToLoss == 0 && piece.Is(ExplodeAtBottom);
  }
  // A score that is high enough wins even now, and the prepared event is dropped.
  if (WinByScore(game)) return;
  game.phase = change.phase;
  Tell(game, change);
}

int Stars(const Game& game) {
  const auto reached =
      std::ranges::count_if(game.definition->stars, [&](int64_t threshold) { return game.score >= threshold; });
  // A won level below the first threshold still gets 1 star, and a lost one gets 0 whatever its
  // score.
  return game.won ? std::max(1, static_cast<int>(reached)) : 0;
}

}  // namespace board
