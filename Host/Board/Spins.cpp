#include "Host/Board/Spins.h"

#include <algorithm>

#include "Host/Board/Falling.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Patterns.h"

namespace board {
namespace {

void FillSlots(Game& game, bool wild) {
  std::vector<int> free;
  game.dealt = game.played = 0;
  for (int x = 0; x < kMostColumns; ++x) {
    // Before the first spin the slots hold only what a tutorial handed over.
    if (game.spinsTaken > 1) game.slots[x] = {};
    if (game.slots[x]) {
      ++game.dealt;
    } else if (game.hasSlot[x]) {
      free.push_back(x);
    }
  }
  while (!free.empty()) {
    bool shuffle = true;
    const Piece gem = wild ? MakePiece(game, {.piece = {.matchFlags = kWild}}) : DrawSlotGem(game, shuffle);
    if (!gem) break;
    const auto slot = free.begin() + (shuffle ? game.random.Below(static_cast<int>(free.size())) : 0);
    game.slots[*slot] = gem;
    free.erase(slot);
    ++game.dealt;
  }
}

bool HasExplodedBomb(const Game& game) {
  return std::any_of(
      game.present.begin(), game.present.end(), [&](Cell cell) { return game.pieces[cell].turnsToLoss == 0; });
}

// The last gem, which can't be played, is taken away by a saver.
bool UseSpinSaver(Game& game) {
  if (game.spinSavers == 0 || game.played == 0 || game.played != game.dealt - 1) return false;
  const auto last = std::ranges::find_if(game.slots, [](const Piece& gem) { return bool{gem}; });
  if (last == game.slots.end()) return false;
  *last = {};
  Tell(game, SaverUsed{--game.spinSavers});
  return true;
}

}  // namespace

void TakeSpin(Game& game, SpinKind kind) {
  if (kind == SpinKind::Paid) {
    game.multiplier = game.spinsTaken == 0 ? game.firstMultiplier : 1;
    --game.spinsLeft;
  } else if (kind == SpinKind::Free) {
    ++game.multiplier;
  }
  ++game.spinsTaken;
  PlaceRegularPieces(game);
  FillSlots(game, kind == SpinKind::Wild);
  Tell(game, Spun{.free = kind != SpinKind::Paid,
                  .multiplier = game.multiplier,
                  .spinsLeft = game.spinsLeft,
                  .slots = {game.slots.begin(), game.slots.end()}});
  SettleAndRunEvents(game, EventPass::Spin);
  if (!TestGoal(game)) CheckPlays(game);
}

void CheckPlays(Game& game) {
  if (game.phase == Phase::OutOfSpins && !HasExplodedBomb(game) && (game.spinsLeft > 0 || PlayableSlots(game) > 0)) {
    game.phase = Phase::Playing;
    Tell(game, PhaseChanged{.phase = game.phase});
  }
  if (game.phase != Phase::Playing) return;
  game.playableSlots = PlayableSlots(game);
  if (game.playableSlots > 0) return;
  const bool allPlayed = game.played > 0 && game.played == game.dealt;
  if (allPlayed || UseSpinSaver(game)) {
    TakeSpin(game, SpinKind::Free);
  } else if (game.spinsLeft == 0) {
    RunOutOfSpins(game);
  }
}

}  // namespace board
