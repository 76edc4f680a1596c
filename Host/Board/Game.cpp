#include "Host/Board/Game.h"

#include <algorithm>

#include "Host/Board/Falling.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Matching.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/Spins.h"
#include "Host/Board/Turn.h"

namespace board {
namespace {

Cells DrawMember(Game& game, const Pattern& pattern) {
  if (pattern.empty()) return {};
  return pattern[pattern.size() > 1 ? game.random.Below(static_cast<int>(pattern.size())) : 0];
}

void LayOut(Game& game) {
  const Definition& level = *game.definition;
  game.present =
      Cells::Rectangle(level.Columns(), level.Rows()) & ~DrawMember(game, level.missingSquares);
  game.steelGlass = DrawMember(game, level.steelGlass);
  const Cells missingReels = DrawMember(game, level.missingReels);
  for (int x = 0; x < level.Columns(); ++x) {
    game.hasSlot[x] = (missingReels & Cells::Column(x)).IsEmpty();
  }
}

void ChangeGems(Game& game, int count, void (*change)(Game& game, Piece& gem)) {
  Cells plain = PlainGems(game);
  for (; count > 0 && !plain.IsEmpty(); --count) {
    const Cell cell = plain.At(game.random.Below(plain.Count()));
    plain.Remove(cell);
    change(game, game.pieces[cell]);
    Tell(game, Changed{.piece = game.pieces[cell], .cell = cell, .source = cell});
  }
}

void ApplyBoost(Game& game, Boost boost) {
  switch (boost) {
    case Boost::MultiplierBonus:
      game.firstMultiplier = 2;
      Tell(game, MultiplierChanged{game.firstMultiplier});
      break;
    case Boost::StartBurst:
      ChangeGems(game, 3, [](Game& game, Piece& gem) {
        constexpr Specials kKinds[] = {HorizontalSplash, VerticalSplash, AreaSplash};
        gem.specials = kKinds[game.random.Below(3)];
      });
      break;
    case Boost::SpinSaver:
      game.spinSavers = 3;
      break;
    case Boost::LuckyWilds:
      break;  // in the level's mixes
    case Boost::WildBoard:
      ChangeGems(game, 4, [](Game&, Piece& gem) { gem.matchFlags = kWild; });
      break;
    case Boost::BetterBurst:
      game.burstSize = 6;
      break;
  }
}

void HandOver(Game& game, const HandedPiece& handed) {
  const Cell place = handed.place;
  Piece piece = handed.piece;
  piece.id = ++game.lastId;
  if (game.present.Has(place)) game.pieces[place] = piece;
  if (place.y == kSlotRow && game.hasSlot.at(place.x)) game.slots[place.x] = piece;
}

std::shared_ptr<const Definition> WithLuckyWilds(const Definition& definition) {
  constexpr double kFactor = 3;
  auto level = std::make_shared<Definition>(definition);
  const std::vector<MixElement> wild = {{.name = "Wild", .weight = kFactor}};
  MultiplyWeights(level->reelMix, wild);
  for (Name name : level->reelMixes) {
    const auto mix = std::ranges::find(level->mixes, name, &Mix::name);
    if (mix != level->mixes.end()) MultiplyWeights(*mix, wild);
  }
  return level;
}

std::optional<Refusal> WhyNotPlay(const Game& game, const Matcher& matcher, Cell cell) {
  if (game.spinsTaken == 0) return Refusal::SpinNeeded;
  if (cell.x < 0 || cell.x >= kMostColumns || !game.slots[cell.x]) return Refusal::NoSlotGem;
  if (!game.present.Has(cell) || !game.pieces[cell]) return Refusal::NoPiece;
  if (game.steelGlass.Has(cell)) return Refusal::SteelGlass;
  if (game.pieces[cell].Is(CantCover)) return Refusal::CantBeCovered;
  const Piece& gem = game.slots[cell.x];
  if (!gem.Is(StealOnCover) && matcher.Join(gem, cell).cells.IsEmpty()) return Refusal::NoMatch;
  return {};
}

// A boomerang brings the piece back to its own slot. Nothing is hit.
void StealPiece(Game& game, const Piece& boomerang, Cell cell) {
  const Piece stolen = std::exchange(game.pieces[cell], Piece());
  game.slots[cell.x] = stolen;
  ++game.dealt;
  if (!game.events) return;
  Match match{.kind = Reason::StealPiece,
              .start = cell,
              .slotsPlayed = game.played,
              .multiplier = game.multiplier};
  match.pieces.push_back({.cell = cell, .piece = boomerang, .hits = {{1, match.kind, cell}}});
  Tell(game, std::move(match));
  Tell(game, SlotChanged{cell.x, stolen});
}

// What the slot gem takes over from the piece that it covers.
void TakeOver(Piece& gem, const Piece& covered, Colors matched) {
  if (covered.Is(TransferOnCover)) {
    gem.specials |= covered.specials & kSplashes;
    gem.spawnTypes = covered.spawnTypes;
    gem.matchPatterns = covered.matchPatterns;
    gem.icon = covered.icon;
  } else if (covered.matchFlags & matched) {
    gem.specials |= covered.specials & kSplashes;
  }
}

// The gem that a big match leaves, or none.
Piece GemMadeBy(Game& game, const Piece& gem, const Group& group) {
  constexpr int kColorsForSuperWild = 3;
  if (gem.matchFlags == kWild && std::popcount(group.joined) >= kColorsForSuperWild) {
    return MakePiece(game, {.piece = {.matchFlags = kWild, .specials = ClearKeyColorOnMatch}});
  }
  if (group.size < game.burstSize) return {};
  int left = kMostColumns;
  int right = 0;
  for (Cell cell : group.largest) {
    left = std::min(left, cell.x);
    right = std::max(right, cell.x);
  }
  const int width = right - left + 1;
  const int height = group.largest.Last().y - group.largest.First().y + 1;
  const Specials burst = height > width   ? HorizontalSplash
                         : width > height ? VerticalSplash
                                          : AreaSplash;
  return MakePiece(game, {.piece = {.matchFlags = group.color, .specials = burst}});
}

void PlayMatch(Game& game, const Group& group, Piece gem, Cell cell) {
  const Cells others = std::exchange(game.nextMatchIsMega, false)
                           ? PiecesOfColor(game, group.color) & ~group.cells
                           : Cells();
  Piece covered = game.pieces[cell];
  Tell(game, Covered{gem, covered, cell});
  Chain chain(game, Reason::Core, cell, group.color);
  if (covered.Is(TransferOnCover) && covered.extraHits > 0) {
    const Piece before = covered;
    --covered.extraHits;
    chain.BringBack(covered, cell);
    NoteHit(game, before, covered);
  } else {
    TakeOver(gem, covered, group.joined | group.color);
    NoteHit(game, covered, {});
  }
  game.pieces[cell] = gem;
  chain.HitMatch(group.cells);
  for (Cell other : others) chain.HitOnce(other);
  chain.MixBursts();
  chain.MakeGem(GemMadeBy(game, gem, group), group.cells);
  chain.Resolve();
}

void DoPlay(Game& game, Cell cell) {
  if (game.phase != Phase::Playing) return Tell(game, Refused{Refusal::NotNow, cell});
  const Matcher matcher(game);
  if (const auto why = WhyNotPlay(game, matcher, cell)) return Tell(game, Refused{*why, cell});
  ++game.moves;
  ++game.played;
  game.hits = 0;
  game.taken = {};
  const Piece gem = std::exchange(game.slots[cell.x], Piece());
  if (gem.Is(StealOnCover)) {
    StealPiece(game, gem, cell);
  } else {
    PlayMatch(game, matcher.Join(gem, cell), gem, cell);
  }
  SettleAndRunEvents(game, EventPass::Move);
  if (TestGoal(game)) return;
  TakeBoardTurn(game);
  CountDownDelays(game);
  CheckPlays(game);
}

}  // namespace

Game StartGame(std::shared_ptr<const Definition> definition, const Start& start, Events* events) {
  if (std::ranges::find(start.boosts, Boost::LuckyWilds) != start.boosts.end()) {
    definition = WithLuckyWilds(*definition);
  }
  Game game;
  game.definition = std::move(definition);
  game.random = Random(start.seed);
  game.spinsLeft = game.definition->spins;
  LayOut(game);
  SetUpMixes(game);
  for (Cell cell : game.present) game.pieces[cell] = DrawBoardGem(game);
  PlaceRegularPieces(game);
  ApplyInitialPatterns(game);
  game.events = events;
  for (Boost boost : start.boosts) ApplyBoost(game, boost);
  game.events = nullptr;
  SettleAndRunEvents(game, EventPass::Start);
  for (const HandedPiece& handed : start.handedPieces) HandOver(game, handed);
  for (Cell cell : game.present) game.pieces[cell].justArmed = false;
  TestGoal(game);
  return game;
}

Events Spin(Game& game) {
  return Told(game, [&] {
    if (game.phase != Phase::Playing || game.spinsLeft == 0) {
      Tell(game, Refused{Refusal::NotNow, {}});
    } else if (!Plays(game).IsEmpty()) {
      Tell(game, Refused{Refusal::PlayLeft, {}});
    } else {
      TakeSpin(game, SpinKind::Paid);
    }
  });
}

Events Play(Game& game, Cell cell) {
  return Told(game, [&] { DoPlay(game, cell); });
}

void TryPlay(Game& game, Cell cell) {
  game.events = nullptr;
  DoPlay(game, cell);
}

Events Continue(Game& game) {
  constexpr int kSpins = 5;
  return Told(game, [&] {
    if (game.phase != Phase::OutOfSpins) return Tell(game, Refused{Refusal::NotNow, {}});
    game.spinsLeft += kSpins;
    Tell(game, SpinsChanged{game.spinsLeft});
    ExtendCountdowns(game, kSpins);
    CheckPlays(game);
  });
}

Events Finish(Game& game) {
  return Told(game, [&] {
    game.phase = Phase::Over;
    Tell(game, PhaseChanged{.phase = game.phase, .won = game.won});
  });
}

Cells Plays(const Game& game) {
  const Matcher matcher(game);
  Cells plays;
  for (int x = 0; x < kMostColumns; ++x) {
    if (!game.slots[x]) continue;
    for (Cell cell : game.present& Cells::Column(x)) {
      if (!WhyNotPlay(game, matcher, cell)) plays.Add(cell);
    }
  }
  return plays;
}

}  // namespace board
