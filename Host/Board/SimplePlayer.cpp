#include "Host/Board/SimplePlayer.h"

#include <algorithm>
#include <cstdlib>

#include "Host/Board/Commands.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Plays.h"
#include "Host/Board/Start.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

constexpr double kWin = 1e9;
constexpr double kGoalStep = 1000;
constexpr double kOpeningStep = 500;  // of a safe, a box, a totem or a torch
constexpr double kNearerStep = 60;    // a row nearer, or a piece of a group that must be complete
constexpr double kPlay = 50;          // another slot gem that can be played: a free spin is near
constexpr double kSuperWild = 100;    // kept for when it helps
constexpr double kDanger = 400;       // for each move that the shortest countdown is below kSafeCountdown
constexpr int kSafeCountdown = 4;
constexpr double kScore = 0.002;

// Cargo counts only at the bottom or top, so the way there is worth something. So is that of what opens there.
int RowsToGo(const Game& game) {
  const Goal& goal = game.definition->goal;
  int rows = 0;
  for (Cell cell : game.present) {
    const Piece& piece = game.pieces[cell];
    if (!piece || !piece.Is(MatchAtBottom | MatchAtTop)) continue;
    if (!Fits(goal.filter, piece) && piece.spawnTypes.IsEmpty()) continue;
    rows += piece.Is(MatchAtTop) ? cell.y : game.definition->Rows() - 1 - cell.y;
  }
  return rows;
}

// How far the board is from what the events that count for the goal wait for.
int PiecesToGo(const Game& game) {
  int pieces = 0;
  for (size_t mix = 0; mix < game.mixes.size(); ++mix) {
    const MixState& state = game.mixes[mix];
    for (size_t i = 0; i < state.mix->events.size(); ++i) {
      const MixEvent& event = state.mix->events[i];
      const bool isOver = game.mixEvents[state.firstEvent + i].cooldown < 0;
      if (event.eventType != EventType::Population || !event.count || isOver) continue;
      if (!event.incrementGoal) continue;
      pieces += std::abs(CountPieces(game, event.gemType) - *event.count);
    }
  }
  return pieces;
}

// The first piece of the mix that follows this one, or none.
const Piece* NextStage(const Game& game, const Piece& piece) {
  if (piece.spawnTypes.IsEmpty()) return nullptr;
  const std::vector<Mix>& mixes = game.definition->mixes;
  const auto mix = std::ranges::find(mixes, *piece.spawnTypes.begin(), &Mix::name);
  return mix == mixes.end() || mix->elements.empty() ? nullptr : &mix->elements[0].piece;
}

// The hits until a safe or a box with cargo opens, or a totem or a torch is right. Whatever the goal is, they stand in
// its way.
int StepsOf(const Game& game, const Piece& piece) {
  if (piece.totalSpawns) return piece.totalSpawns - piece.extraSpawns + 1;
  if (const Piece* next = NextStage(game, piece); next && next->Is(MatchAtBottom)) return piece.extraHits + 1;
  constexpr int kMostTurns = 3;
  int turns = 0;
  for (const Piece* stage = &piece; stage && turns < kMostTurns; stage = NextStage(game, *stage)) {
    if (stage->icon.Text() != "Icon_TotemWrong") break;
    ++turns;
  }
  return turns;
}

int StepsToGo(const Game& game) {
  int steps = 0;
  for (Cell cell : PiecesWhere(game, [](const Piece& piece) { return piece.Is(DontMoveDown); })) {
    steps += StepsOf(game, game.pieces[cell]);
  }
  return steps;
}

int Danger(const Game& game) {
  int shortest = kSafeCountdown;
  for (Cell cell : PiecesWhere(game, [](const Piece& piece) { return piece.turnsToLoss >= 0; })) {
    shortest = std::min(shortest, game.pieces[cell].turnsToLoss);
  }
  return kSafeCountdown - shortest;
}

int SuperWilds(const Game& game) {
  return PiecesWhere(game, [](const Piece& piece) { return piece.Is(ClearKeyColorOnMatch); }).Count();
}

double Worth(const Game& game) {
  if (game.won) return kWin + static_cast<double>(game.score);
  return -kGoalStep * GoalLeft(game) - kNearerStep * (RowsToGo(game) + PiecesToGo(game)) -
         kOpeningStep * StepsToGo(game) - kDanger * Danger(game) + kPlay * game.playableSlots +
         kSuperWild * SuperWilds(game) + kScore * static_cast<double>(game.score) -
         (game.phase == Phase::OutOfSpins ? kGoalStep : 0);
}

}  // namespace

std::optional<Cell> BestMove(const Game& game) {
  std::optional<Cell> best;
  double bestWorth = 0;
  Game tried;
  for (Cell cell : Plays(game)) {
    tried = game;
    tried.random = Random(game.moves);  // it can't know which gems will come
    TryPlay(tried, cell);
    const double worth = Worth(tried);
    if (best && worth <= bestWorth) continue;
    best = cell;
    bestWorth = worth;
  }
  return best;
}

void PlayToTheEnd(Game& game) {
  constexpr int kMostCommands = 2000;  // in an easy level free spins may never end
  for (int command = 0; command < kMostCommands && game.phase == Phase::Playing; ++command) {
    if (const auto cell = BestMove(game)) {
      TryPlay(game, *cell);
    } else {
      Spin(game);
    }
  }
}

int CountWon(const std::shared_ptr<const Definition>& level, int games, int enough) {
  int won = 0;
  for (int seed = 1; seed <= games && won < enough; ++seed) {
    Game game = NewGame(level, {.seed = static_cast<uint64_t>(seed)});
    PlayToTheEnd(game);
    won += game.won;
  }
  return won;
}

}  // namespace board
