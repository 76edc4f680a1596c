/*
 * Sorts the board's pieces into one set of cells per colour, then finds what a played gem would
 * connect to in each of its colours. The sets are a snapshot: once pieces change, a new Matcher is
 * needed.
 */
#include "Host/Board/Groups.h"

#include <bit>

namespace board {

Matcher::Matcher(const Game& game) {
  for (Cell cell : game.present) {
    const Piece& piece = game.pieces[cell];
    if (!piece || piece.matchFlags == 0) continue;
    // Clears the lowest bit each time: 0110 goes into sets 1 and 2.
    for (Colors left = piece.matchFlags & kMatchable; left; left &= left - 1) {
      ofColor_[std::countr_zero(left)].Add(cell);
    }
    if (piece.matchFlags == kWild) wild_.Add(cell);
    if (piece.Is(DontCountForMatchSize)) uncounted_.Add(cell);
  }
}

Group Matcher::Join(const Piece& gem, Cell cell) const {
  constexpr int kSmallestMatch = 3;
  Group group;
  const Cells here{cell};
  // The played gem decides whether its cell counts, not the piece lying there.
  const Cells uncounted = gem.Is(DontCountForMatchSize) ? uncounted_ | here : uncounted_ & ~here;
  for (Colors left = gem.matchFlags & kMatchable; left; left &= left - 1) {
    const Colors color = left & -left;
    const Cells joined = ofColor_[std::countr_zero(color)].ConnectedTo(cell);
    const int size = (joined & ~uncounted).Count();
    if (size < kSmallestMatch) continue;
    group.cells = group.cells | joined;
    if (!(joined & ~wild_ & ~here).IsEmpty()) group.joined |= color;
    // Among equal sizes the colour with the lower bit stays.
    if (size <= group.size) continue;
    group.largest = joined;
    group.color = color;
    group.size = size;
  }
  return group;
}

}  // namespace board
