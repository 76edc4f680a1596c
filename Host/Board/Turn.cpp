#include "Host/Board/Turn.h"

#include "Host/Board/Falling.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

void BiteGems(Game& game) {
  const Goal& goal = game.definition->goal;
  for (Cell cell : game.gemEaters) {
    GemEater& eater = game.eaters[cell];
    if (eater.turns > 0) {
      Tell(game, EaterChanged{cell, --eater.turns});
      continue;
    }
    Piece& piece = game.pieces[cell];
    if (!piece || piece.Is(DontMoveDown | Valuable | Inedible)) {
      Tell(game, Bitten{cell, {}});
      continue;
    }
    if (goal.kind == GoalKind::EatGem && Fits(goal.filter, piece)) ++game.eaten;
    Tell(game, Bitten{cell, piece});
    piece = {};
    eater.turns = eater.cooldown;
    if (eater.turns > 0) Tell(game, EaterChanged{cell, eater.turns});
  }
}

void CountDownTornado(Game& game, Piece& piece, Cell cell) {
  --piece.turnsToVanish;
  Tell(game, CountedDown{Countdown::Tornado, piece, piece.turnsToVanish});
  if (piece.turnsToVanish > 0) return;
  Tell(game, Vanished{piece, cell});
  piece = {};
}

void CountDownTornados(Game& game) {
  for (Cell cell : game.present) {
    if (game.pieces[cell].turnsToVanish > 0) CountDownTornado(game, game.pieces[cell], cell);
  }
  for (int x = 0; x < kMostColumns; ++x) {
    if (game.slots[x].turnsToVanish > 0) CountDownTornado(game, game.slots[x], {x, kSlotRow});
  }
}

// Each winged piece changes places with what stands in its way, the uppermost first. It passes missing squares, and
// waits below fixed and winged pieces.
void FlyWingedPieces(Game& game) {
  Cells moved;
  for (Cell cell : game.present) {
    Piece& mover = game.pieces[cell];
    if (!mover || !mover.Is(Mobile) || mover.Is(DontMoveDown) || moved.Has(cell)) continue;
    const Cell to = NextCell(game, cell, mover.movement);
    if (!game.present.Has(to) || game.pieces[to].Is(DontMoveDown | Mobile)) continue;
    std::swap(mover, game.pieces[to]);
    moved.Add(to);
    Tell(game, Swapped{game.pieces[to], cell, to, mover.id});
  }
}

// Ice, vines and lava take free gems of one colour.
bool CanBeTaken(const Piece& piece) {
  return piece.HasOneColor() && !piece.HasCoat() && !piece.Is(DontMoveDown | Valuable);
}

// What spreads, and what it makes of a piece.
struct Kind {
  bool tookAway;
  const std::vector<int>& speed;
  Cells sources;
  bool (*canTake)(const Piece& piece);
  void (*take)(Piece& piece, const Piece& source);
  bool (*grow)(Game& game) = nullptr;  // instead, where there is nothing to take
  bool isIce = false;
};

// Cells gained in this move: none where the move took something of the kind away.
int Gain(const Game& game, const std::vector<int>& speed, bool tookAway) {
  if (tookAway || speed.empty()) return 0;
  return speed[(game.moves - 1) % speed.size()];
}

// Multi-lava that finds no gem beside it gets harder to clear.
bool StrengthenLava(Game& game) {
  constexpr int kMostExtraHits = 2;
  const Cells weak = PiecesWhere(game, [](const Piece& piece) {
    return piece.Is(SpreadAndConsume) && piece.Is(Valuable) && piece.extraHits < kMostExtraHits;
  });
  if (weak.IsEmpty()) return false;
  const Cell cell = DrawCell(game, weak);
  Piece& piece = game.pieces[cell];
  ++piece.extraHits;
  Tell(game, Changed{.piece = piece, .cell = cell, .oldSpecials = piece.specials, .source = cell});
  return true;
}

// The only cell through which new gems can still come, if there is just one.
Cells LastWayIn(const Game& game) {
  Cells open;
  for (Cell cell : HighestCells(game)) {
    if (!game.pieces[cell].Is(DontMoveDown)) open.Add(cell);
  }
  return open.Count() == 1 ? open : Cells();
}

// One more cell, beside any source.
bool SpreadOnce(Game& game, Kind& kind) {
  const Cells reached = kind.sources.Beside() & PiecesWhere(game, kind.canTake) & ~LastWayIn(game);
  if (reached.IsEmpty()) return false;
  const Cell cell = DrawCell(game, reached);
  const Cell source = DrawCell(game, Cells{cell}.Beside() & kind.sources);
  Piece& piece = game.pieces[cell];
  const Specials oldSpecials = piece.specials;
  kind.take(piece, game.pieces[source]);
  Tell(
      game, Changed{.piece = piece, .cell = cell, .oldSpecials = oldSpecials, .fromIce = kind.isIce, .source = source});
  kind.sources.Add(cell);
  return true;
}

void Spread(Game& game, Kind kind) {
  if (kind.sources.IsEmpty()) return;
  for (int gain = Gain(game, kind.speed, kind.tookAway); gain > 0; --gain) {
    if (!SpreadOnce(game, kind) && !(kind.grow && kind.grow(game))) return;
  }
}

void SpreadCoverage(Game& game) {
  const Cells covered = CoverageLeft(game);
  const Cells walls =
      PiecesWhere(game, [](const Piece& piece) { return piece.Is(SplashImmune) && piece.Is(BlockSplash); });
  const Cells reached = covered.Beside() & game.present & ~(covered | walls | game.deadZones);
  if (reached.IsEmpty()) return;
  const Cell cell = DrawCell(game, reached);
  game.coverage[cell] = {.needed = 1};
  Tell(game, CoverageSpread{cell, game.coverage[cell]});
}

void Freeze(Piece& piece, const Piece& source) {
  piece.spreadSpecials = source.spreadSpecials;
  piece.iced = true;
}

void GrowVines(Piece& piece, const Piece& source) {
  const Specials vines = source.cancelSpecials ? source.cancelSpecials : kVines;
  piece.augmentSpecials = piece.specials & vines;  // its own, which stay when the vines go: a key can't be covered
  piece.specials |= vines;
  piece.cancelSpecials = vines;
}

// Lava keeps what was hidden in the gem: its icon and countdown, wings, a floor bomb, and the entries of a key, without
// which a vault would never open.
void Melt(Piece& piece, const Piece& source) {
  piece.specials = (source.specials & ~(Mobile | ExplodeAtBottom)) | (piece.specials & (Mobile | ExplodeAtBottom));
  piece.matchFlags = 0;
  piece.skinVariant = source.skinVariant;
  piece.extraHits = 0;
  piece.spawnTypes = {};
  piece.isGemSpawner = false;
}

void SpreadAll(Game& game) {
  const Definition& level = *game.definition;
  Cells ice;
  Cells vines;
  Cells lava;
  for (Cell cell : game.present) {
    const Piece& piece = game.pieces[cell];
    if (piece.spreadSpecials != 0) ice.Add(cell);
    if (piece.Is(SpreadCancelSpecials)) vines.Add(cell);
    if (piece.Is(SpreadAndConsume)) lava.Add(cell);
  }
  Spread(game, {.tookAway = game.taken.ice,
                .speed = level.iceSpeed,
                .sources = ice,
                .canTake = CanBeTaken,
                .take = Freeze,
                .isIce = true});
  Spread(game, {.tookAway = game.taken.vines,
                .speed = level.vineSpeed,
                .sources = vines,
                .canTake = [](const Piece& piece) { return CanBeTaken(piece) && !piece.hadVines; },
                .take = GrowVines});
  Spread(game, {.tookAway = game.taken.lava,
                .speed = level.lavaSpeed,
                .sources = lava,
                .canTake = CanBeTaken,
                .take = Melt,
                .grow = StrengthenLava});
  if (level.coverageSpreads && !game.taken.coverage) SpreadCoverage(game);
}

void TellBomb(Game& game, const Piece& bomb) {
  const Countdown kind = bomb.Is(ExplodeAtBottom) ? Countdown::FloorBomb : Countdown::Bomb;
  Tell(game, CountedDown{kind, bomb, bomb.turnsToLoss});
}

void CountDownBombs(Game& game) {
  for (Cell cell : game.present) {
    Piece& piece = game.pieces[cell];
    if (piece.turnsToLoss <= 0 || piece.justArmed) continue;
    --piece.turnsToLoss;
    TellBomb(game, piece);
  }
}

}  // namespace

void BeginMove(Game& game) {
  ++game.moves;
  game.hits = 0;
  game.taken = {};
  for (Cell cell : game.present) game.pieces[cell].justArmed = false;
}

void TakeBoardTurn(Game& game) {
  BiteGems(game);
  CountDownTornados(game);
  Settle(game);
  FlyWingedPieces(game);
  SpreadAll(game);
  Settle(game);
  if (!TestGoal(game)) CountDownBombs(game);
}

void ExtendCountdowns(Game& game, int turns) {
  for (Cell cell : game.present) {
    Piece& piece = game.pieces[cell];
    if (!piece || piece.turnsToLoss < 0 || piece.turnsToLoss >= turns) continue;
    piece.turnsToLoss = turns;
    TellBomb(game, piece);
  }
}

}  // namespace board
