/*
 * Builds a game that is ready for its first spin from a level definition and a Start. The layout
 * is drawn first, then the mixes are set up and the cells filled, then regular pieces and patterns
 * go on top, then the boosts, and after the board has settled the handed pieces. The steps share
 * one Game and draw from its random source, seeded from the Start, so a changed order gives other
 * boards for the same seed.
 */
#include "Host/Board/Start.h"

#include <algorithm>

#include "Host/Board/Falling.h"
#include "Host/Board/Faults.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/PlainGems.h"
#include "Host/Board/Survey.h"
#include "Host/Core/Error.h"

namespace board {
namespace {

// An empty pattern gives no cells and draws no random number, so it doesn't shift what the same
// seed yields afterwards.
Cells DrawMember(Game& game, const Pattern& pattern) {
  if (pattern.empty()) return {};
  return pattern[game.random.Below(pattern.size())];
}

void LayOut(Game& game) {
  const Definition& level = *game.definition;
  game.present = Cells::Rectangle(level.Columns(), level.Rows()) & ~DrawMember(game, level.missingSquares);
  game.steelGlass = DrawMember(game, level.steelGlass);
  const Cells missingReels = DrawMember(game, level.missingReels);
  for (int x = 0; x < level.Columns(); ++x) {
    // One drawn cell anywhere in a column is enough to take that column's slot away.
    game.hasSlot[x] = (missingReels & Cells::Column(x)).IsEmpty();
  }
}

// Expects LayOut to have set the present cells and SetUpMixes to have run, as it draws a gem for
// each of those cells.
void Fill(Game& game) {
  for (Cell cell : game.present) game.pieces[cell] = DrawBoardGem(game);
  // A chest doesn't begin at the bottom, where it would be won at once.
  for (Cell cell : LowestCells(game)) {
    // Climbs past chests to the first piece that is none and swaps it down. With chests in the two
    // lowest cells, the third from below changes places with the lowest. A lowest cell without a
    // chest is swapped with itself, and a column of nothing but chests stays as it is.
    Cell other = cell;
    while (other.IsOnBoard() && game.pieces[other].Is(kActsAtBottom)) other = NextCell(game, other, {0, -1});
    if (other.IsOnBoard()) std::swap(game.pieces[cell], game.pieces[other]);
  }
}

void ApplyBoost(Game& game, Boost boost) {
  switch (boost) {
    case Boost::MultiplierBonus:
      // Lasts through the first paid spin, because TakeSpin sets the multiplier back only once a
      // spin was taken before.
      game.multiplier = 2;
      Tell(game, MultiplierChanged{game.multiplier});
      break;
    case Boost::StartBurst:
      ChangePlainGems(game, 3, MakeBurst);
      break;
    case Boost::SpinSaver:
      // CheckPlays uses one up when a single slot gem is left over and still grants the free spin.
      game.spinSavers = 3;
      break;
    case Boost::LuckyWilds:
      break;  // in the level's mixes
    case Boost::WildBoard:
      ChangePlainGems(game, 4, MakeWild);
      break;
    case Boost::BetterBurst:
      game.burstSize = 6;
      break;
  }
}

// Replaces whatever the cell or slot held. A slot filled here survives the first spin, since
// FillSlots empties the slots only from the second one on.
void HandOver(Game& game, const HandedPiece& handed) {
  const Cell place = handed.place;
  Piece piece = handed.piece;
  piece.id = ++game.lastId;
  if (game.present.Has(place)) {
    game.pieces[place] = piece;
  } else if (place.y == kSlotRow && place.x >= 0 && place.x < kMostColumns && game.hasSlot[place.x]) {
    game.slots[place.x] = piece;
  } else {
    // A place that is neither a present cell nor an existing slot ends NewGame with an exception,
    // so a wrong lesson shows at once.
    throw Error("level " + game.definition->name + " has no place for a piece at " + std::to_string(place.x) + ", " +
                std::to_string(place.y));
  }
}

// Changes a copy, because the definition is shared and other games of the level must keep their
// own weights.
std::shared_ptr<const Definition> WithLuckyWilds(const Definition& definition) {
  auto level = std::make_shared<Definition>(definition);
  MultiplyWilds(*level, 3);
  return level;
}

}  // namespace

Game NewGame(std::shared_ptr<const Definition> definition, const Start& start, Events* events) {
  // Has to come before the game takes the definition, as SetUpMixes and the first fill already
  // work from it.
  if (std::ranges::find(start.boosts, Boost::LuckyWilds) != start.boosts.end()) {
    definition = WithLuckyWilds(*definition);
  }
  Game game;
  game.definition = std::move(definition);
  game.random = Random(start.seed);
  // A negative number of spins in the level counts as 0 here.
  game.spinsLeft = std::max(0, game.definition->spins);
  game.gemYield = start.gemYield;
  game.rankBonus = start.rankBonus;
  LayOut(game);
  SetUpMixes(game);
  Fill(game);
  PlaceRegularPieces(game);
  ApplyInitialPatterns(game);
  // Only the boosts are told. The pointer is cleared again before the game is returned, so the
  // game doesn't hold on to a list that belongs to the caller.
  game.events = events;
  for (Boost boost : start.boosts) ApplyBoost(game, boost);
  game.events = nullptr;
  SettleAndRunEvents(game, EventPass::Start);
  // Comes after the settling, so that the pieces lie exactly where they were asked for and no
  // boost changes them.
  for (const HandedPiece& handed : start.handedPieces) HandOver(game, handed);
  TestGoal(game);
  LogFaultsOfFirstBoard(game);
  return game;
}

}  // namespace board
