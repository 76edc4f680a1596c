/*
 * Tests a slot gem against the cells of its own column and gives the first reason that forbids the
 * play. Plays collects the cells without a reason, PlayableSlots counts the columns that have one.
 */
#include "Host/Board/Plays.h"

#include <algorithm>

namespace board {

std::optional<Refusal> WhyNotPlay(const Game& game, const Matcher& matcher, Cell cell) {
  if (game.spinsTaken == 0) return Refusal::SpinNeeded;
  // The range check must come first, as the column indexes game.slots.
  if (cell.x < 0 || cell.x >= kMostColumns || !game.slots[cell.x]) return Refusal::NoSlotGem;
  if (!game.present.Has(cell) || !game.pieces[cell]) return Refusal::NoPiece;
  if (game.steelGlass.Has(cell)) return Refusal::SteelGlass;
  if (game.pieces[cell].Is(CantCover)) return Refusal::CantBeCovered;
  const Piece& gem = game.slots[cell.x];
  if (gem.Is(StealOnCover)) {
    // A lock could never be played from the slot.
    return game.pieces[cell].Is(DontMoveDown) ? std::optional(Refusal::CantBeCovered) : std::nullopt;
  }
  if (matcher.Join(gem, cell).cells.IsEmpty()) return Refusal::NoMatch;
  return {};
}

Cells Plays(const Game& game) {
  if (game.phase != Phase::Playing) return {};
  const Matcher matcher(game);
  Cells plays;
  for (Cell cell : game.present) {
    if (!WhyNotPlay(game, matcher, cell)) plays.Add(cell);
  }
  return plays;
}

int PlayableSlots(const Game& game) {
  const Matcher matcher(game);
  int slots = 0;
  for (int x = 0; x < kMostColumns; ++x) {
    const Cells column = game.present & Cells::Column(x);
    // A column adds 1 however many of its cells can be played, and an empty slot adds 0 without a
    // search.
    slots += game.slots[x] &&
             std::any_of(column.begin(), column.end(), [&](Cell cell) { return !WhyNotPlay(game, matcher, cell); });
  }
  return slots;
}

}  // namespace board
