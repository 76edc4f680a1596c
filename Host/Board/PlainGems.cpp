/*
 * Picks plain gems at random, hands each to a change function such as MakeWild and tells the new
 * piece.
 */
#include "Host/Board/PlainGems.h"

#include "Host/Board/Survey.h"

namespace board {

void ChangePlainGems(Game& game, int count, void (*change)(Game& game, Piece& gem)) {
  Cells plain = PlainGems(game);
  for (; count > 0 && !plain.IsEmpty(); --count) {
    const Cell cell = DrawCell(game, plain);
    // A drawn cell leaves the set, so no gem changes twice; with 3 plain gems and a count of 5,
    // the loop ends after 3.
    plain.Remove(cell);
    change(game, game.pieces[cell]);
    Tell(game, Changed{.piece = game.pieces[cell], .cell = cell, .source = cell});
  }
}

void MakeBurst(Game& game, Piece& gem) {
  constexpr Specials kKinds[] = {HorizontalSplash, VerticalSplash, AreaSplash};
  gem.specials = kKinds[game.random.Below(3)];
}

void MakeWild(Game&, Piece& gem) { gem.matchFlags = kWild; }

void MakeSuperWild(Game&, Piece& gem) {
  gem.matchFlags = kWild;
  gem.specials = ClearKeyColorOnMatch;
}

}  // namespace board
