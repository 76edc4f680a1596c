/*
 * Sets up a game from a level's definition and carries out the commands to spin, to continue and
 * to finish. The set-up lays out the squares, fills them, applies patterns and boosts, and lets
 * the board settle before handed pieces are put in place. Each command runs inside Told, which
 * gathers its events, and one that comes at the wrong time tells only a refusal.
 */
#include "Host/Board/Game.h"

#include <algorithm>

#include "Host/Board/Falling.h"
#include "Host/Board/Faults.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/PlainGems.h"
#include "Host/Board/Spins.h"
#include "Host/Board/Turn.h"
#include "Host/Core/Error.h"

namespace board {
namespace {

// Draws one of the pattern's alternatives. An empty pattern uses up no random number.
Cells DrawMember(Game& game, const Pattern& pattern) {
  if (pattern.empty()) return {};
  return pattern[game.random.Below(pattern.size())];
}

void LayOut(Game& game) {
  const Definition& level = *game.definition;
  // The order of the three draws is part of what a seed means: swapping them would give other
  // boards.
  game.present = Cells::Rectangle(level.Columns(), level.Rows()) & ~DrawMember(game, level.missingSquares);
  game.steelGlass = DrawMember(game, level.steelGlass);
  const Cells missingReels = DrawMember(game, level.missingReels);
  for (int x = 0; x < level.Columns(); ++x) {
    // One cell anywhere in a column is enough to take away its slot.
    game.hasSlot[x] = (missingReels & Cells::Column(x)).IsEmpty();
  }
}

void ApplyBoost(Game& game, Boost boost) {
  switch (boost) {
    case Boost::MultiplierBonus:
      game.multiplier = 2;
      Tell(game, MultiplierChanged{game.multiplier});
      break;
    case Boost::StartBurst:
      ChangePlainGems(game, 3, MakeBurst);
      break;
    case Boost::SpinSaver:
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

void HandOver(Game& game, const HandedPiece& handed) {
  const Cell place = handed.place;
  Piece piece = handed.piece;
  // A fresh id keeps the piece apart from the others, as pieces are told apart by id when they
  // fall through portals.
  piece.id = ++game.lastId;
  if (game.present.Has(place)) {
    game.pieces[place] = piece;
  } else if (place.y == kSlotRow && place.x >= 0 && place.x < kMostColumns && game.hasSlot[place.x]) {
    game.slots[place.x] = piece;
  } else {
    throw Error("level " + game.definition->name + " has no place for a piece at " + std::to_string(place.x) + ", " +
                std::to_string(place.y));
  }
}

std::shared_ptr<const Definition> WithLuckyWilds(const Definition& definition) {
  constexpr double kFactor = 3;
  // The definition is shared and constant, so the weights are changed in a copy that this game
  // alone uses.
  auto level = std::make_shared<Definition>(definition);
  const std::vector<MixElement> wild = {{.name = "Wild", .weight = kFactor}};
  MultiplyWeights(level->reelMix, wild);
  for (Name name : level->reelMixes) {
    const auto mix = std::ranges::find(level->mixes, name, &Mix::name);
    if (mix != level->mixes.end()) MultiplyWeights(*mix, wild);
  }
  return level;
}

}  // namespace

Game StartGame(std::shared_ptr<const Definition> definition, const Start& start, Events* events) {
  // This has to come before the mixes are set up and the first gem is drawn.
  if (std::ranges::find(start.boosts, Boost::LuckyWilds) != start.boosts.end()) {
    definition = WithLuckyWilds(*definition);
  }
  Game game;
  game.definition = std::move(definition);
  game.random = Random(start.seed);
  game.spinsLeft = game.definition->spins;
  game.gemYield = start.gemYield;
  game.rankBonus = start.rankBonus;
  LayOut(game);
  SetUpMixes(game);
  for (Cell cell : game.present) game.pieces[cell] = DrawBoardGem(game);
  PlaceRegularPieces(game);
  ApplyInitialPatterns(game);
  // Only the boosts are told to the caller. The pointer is cleared before the game is returned, so
  // that it doesn't outlive the caller's list.
  game.events = events;
  for (Boost boost : start.boosts) ApplyBoost(game, boost);
  game.events = nullptr;
  SettleAndRunEvents(game, EventPass::Start);
  // Nothing settles after this, so handed pieces stay where they were put.
  for (const HandedPiece& handed : start.handedPieces) HandOver(game, handed);
  // Can't win before a move or trick, but notes how much is missing at the start.
  TestGoal(game);
  LogFaultsOfFirstBoard(game);
  return game;
}

Events Spin(Game& game) {
  return Told(game, [&] {
    if (game.phase != Phase::Playing || game.spinsLeft == 0) {
      Tell(game, Refused{Refusal::NotNow, {}});
    } else if (PlayableSlots(game) > 0) {
      Tell(game, Refused{Refusal::PlayLeft, {}});
    } else {
      TakeSpin(game, SpinKind::Paid);
      CheckPlays(game);
    }
  });
}

Events Continue(Game& game) {
  constexpr int kSpins = 5;
  return Told(game, [&] {
    if (game.phase != Phase::OutOfSpins) return Tell(game, Refused{Refusal::NotNow, {}});
    game.spinsLeft += kSpins;
    Tell(game, SpinsChanged{game.spinsLeft});
    // A countdown at 0 ends play just as a lack of spins does, so the countdowns get the same 5.
    ExtendCountdowns(game, kSpins);
    CheckPlays(game);
  });
}

Events Finish(Game& game) {
  return Told(game, [&] {
    if (game.phase == Phase::Over) return Tell(game, Refused{Refusal::NotNow, {}});
    EnterPhase(game, Phase::Over);
  });
}

}  // namespace board
