#include "Host/Board/Spins.h"

#include <algorithm>
#include <boost/container/static_vector.hpp>

#include "Host/Board/Falling.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Mixes.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/PlainGems.h"
#include "Host/Board/Plays.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

void FillSlots(Game& game, bool wild) {
  boost::container::static_vector<int, kMostColumns> free;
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
    const auto slot = free.begin() + (shuffle ? game.random.Below(free.size()) : 0);
    game.slots[*slot] = gem;
    free.erase(slot);
    ++game.dealt;
  }
}

// To another color of the slots' that can be played. False where there is none.
bool ChangeToPlayableGem(Game& game) {
  const Mix* const mix = SlotMix(game);
  if (!mix) return false;
  for (Piece& gem : game.slots) {
    if (!gem.IsPlainGem()) continue;
    const Colors dealt = gem.matchFlags;
    for (const MixElement& element : mix->elements) {
      if (element.weight <= 0 || !element.piece.IsPlainGem()) continue;
      gem.matchFlags = element.piece.matchFlags;
      if (PlayableSlots(game) > 0) return true;
    }
    gem.matchFlags = dealt;
  }
  return false;
}

// One of the board's gems, where that joins those beside it to a slot's.
void MakeMatchingWild(Game& game) {
  for (const Cell cell : PlainGems(game)) {
    Piece& gem = game.pieces[cell];
    const Piece plain = gem;
    MakeWild(game, gem);
    if (PlayableSlots(game) > 0) return Tell(game, Changed{.piece = gem, .cell = cell, .source = cell});
    gem = plain;
  }
}

bool HasExplodedBomb(const Game& game) {
  return !PiecesWhere(game, [](const Piece& piece) { return piece.turnsToLoss == 0; }).IsEmpty();
}

// Every slot gem was played, or all but one that a saver can take away. One that vanished spoils it.
bool HasEarnedFreeSpin(const Game& game) {
  const auto left = std::ranges::count_if(game.slots, [](const Piece& gem) { return bool{gem}; });
  return game.played > 0 && game.played + left == game.dealt && left <= std::min(game.spinSavers, 1);
}

}  // namespace

void TakeSpin(Game& game, SpinKind kind) {
  if (kind == SpinKind::Paid) {
    if (game.spinsTaken > 0) game.multiplier = 1;  // the first one keeps what a boost gave
    ++game.spinsPaid;
    if (game.spinsLeft > 0) --game.spinsLeft;
  } else if (kind == SpinKind::Free) {
    ++game.multiplier;
  }
  const bool wasInVain = game.dealt > 0 && game.played == 0;
  ++game.spinsTaken;
  game.hits = 0;
  PlaceRegularPieces(game);
  FillSlots(game, kind == SpinKind::Wild);
  // One spin without any play is bad luck, two in a row would be a fault.
  const bool needsWild = wasInVain && PlayableSlots(game) == 0 && !ChangeToPlayableGem(game);
  Tell(game, Spun{.kind = kind, .multiplier = game.multiplier, .spinsLeft = game.spinsLeft, .slots = game.slots});
  if (needsWild) MakeMatchingWild(game);
  SettleAndRunEvents(game, EventPass::Spin);
  TestGoal(game);
}

void CheckPlays(Game& game) {
  if (game.phase == Phase::Over) return;
  game.playableSlots = PlayableSlots(game);
  const bool isFree = game.playableSlots == 0 && HasEarnedFreeSpin(game);
  const bool canGoOn = game.playableSlots > 0 || isFree || HasSpinLeft(game);
  if (!canGoOn || HasExplodedBomb(game)) return RunOutOfSpins(game);
  if (game.phase == Phase::OutOfSpins) EnterPhase(game, Phase::Playing);
  if (!isFree) return;
  if (game.played < game.dealt) {
    --game.spinSavers;
    Tell(game, SaverUsed{game.spinSavers});
  }
  TakeSpin(game, SpinKind::Free);
  CheckPlays(game);
}

}  // namespace board
