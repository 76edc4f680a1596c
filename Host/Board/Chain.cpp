/*
 * Carries a chain of hits from the first cells struck to the pieces that stand there afterwards. A
 * hit weakens a piece or puts it on the list leaving_, which RunStages works through stage by
 * stage while splashes add to it. Pieces that leave stay on the board until Resolve empties their
 * cells and fills them again. MakeGem and BringBack only note a piece for that step, so they must
 * come before Resolve, which ends the chain.
 */
#include "Host/Board/Chain.h"

#include <algorithm>

#include "Host/Board/Mixes.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

constexpr int kHitScore = 200;
constexpr int kStarstoneScore = 1000;
constexpr int kCoverageScore = 10000;

// The default stands for all three kinds together. Zero would land there too, so callers pass at
// least one kind.
constexpr Reason ReasonOf(Specials burst) {
  switch (burst) {
    case VerticalSplash:
      return Reason::VerticalSplash;
    case HorizontalSplash:
      return Reason::HorizontalSplash;
    case AreaSplash:
      return Reason::AreaSplash;
    case VerticalSplash | HorizontalSplash:
      return Reason::PlusSplash;
    case AreaSplash | VerticalSplash:
      return Reason::WideVerticalSplash;
    case AreaSplash | HorizontalSplash:
      return Reason::WideHorizontalSplash;
    default:
      return Reason::WidePlusSplash;
  }
}

// What the piece yields when it leaves.
int TakeSpecialGems(Game& game, const Piece& piece) {
  // The position of the single colour bit is the colour's number: flags of 4 give colour 2. With a
  // multiplier of 3 and a yield of 2 that piece brings 6 gems.
  const int color = std::countr_zero(piece.matchFlags);
  if (!piece.HasOneColor() || color >= kGemColors) return 0;
  const int gems = game.multiplier * game.gemYield[color];
  game.specialGems[color] += gems;
  return gems;
}

}  // namespace

Chain::Chain(Game& game, Reason kind, Cell start, Colors color) : game_(game), color_(color) {
  match_.kind = kind;
  match_.start = start;
  match_.slotsPlayed = game.played;
  match_.multiplier = game.multiplier;
}

void Chain::HitMatch(Cells group) {
  // Who spreads and who is hit is settled before the first hit changes anything.
  Cells spreading;
  for (Cell cell : group) {
    if (!game_.pieces[cell].Is(DontSpreadMatches)) spreading.Add(cell);
  }
  // A neighbour with SpreadAdjacent needs a group cell beside it that spreads; one with
  // AlwaysSpreadAdjacent is hit beside any cell of the group.
  const Cells beside = spreading.Beside();
  Cells hit = group;
  for (Cell cell : group.Beside() & game_.present & ~group) {
    const Piece& piece = game_.pieces[cell];
    if (!piece || piece.Is(TransferOnCover)) continue;
    if (piece.Is(AlwaysSpreadAdjacent) || (piece.Is(SpreadAdjacent) && beside.Has(cell))) {
      hit.Add(cell);
    }
  }
  // It spreads from the gem that was played, and each hit is worth more than the one before.
  for (Cells reached{match_.start}; !hit.IsEmpty(); reached = reached | reached.Beside()) {
    // The reached area grows by one ring a pass, over the whole board and not just the match, so
    // cells apart from the rest get their turn too. In a row of three played in the middle, the
    // middle is hit first, then both ends.
    const Cells next = hit & reached;
    for (Cell cell : next) HitOnce(cell);
    hit = hit & ~reached;
  }
}

// What comes out of a coat may be a chest, which stays.
void Chain::HitThrough(Cell cell) {
  // A piece that has left still stands on the board until Resolve, so the board can't tell. The
  // last entry is enough to look at, as a hit adds at most its own cell.
  const auto hasLeft = [&] { return !leaving_.empty() && leaving_.back().cell == cell; };
  while (game_.pieces[cell].CanBeHit() && !hasLeft()) {
    // Losing a coat marks the cell as done, which would make HitCell ignore the next hit.
    done_.Remove(cell);
    HitOnce(cell);
  }
}

// Bursts that leave in the first stage fire as one kind. Lasers keep their own.
void Chain::MixBursts() {
  // Must run before RunStages, while the list holds only what was hit directly. A vertical and an
  // area burst then both fire as a wide vertical one.
  const auto isBurst = [](const Leaving& leaving) {
    return (leaving.splash & kBursts) && !leaving.piece.Is(DontMoveDown);
  };
  if (std::ranges::count_if(leaving_, isBurst) < 2) return;
  Specials kinds = 0;
  for (const Leaving& leaving : leaving_) kinds |= isBurst(leaving) ? leaving.splash & kBursts : 0;
  for (Leaving& leaving : leaving_) leaving.splash |= isBurst(leaving) ? kinds : 0;
}

void Chain::MakeGem(const Piece& gem, Cells group) {
  made_ = gem;
  madeBy_ = group;
}

void Chain::BringBack(const Piece& piece, Cell cell) {
  returning_ = piece;
  returnCell_ = cell;
}

void Chain::HitCell(Cell cell, Reason reason, Cell source) {
  Piece& piece = game_.pieces[cell];
  if (!piece || done_.Has(cell)) return;
  OpenRecord(cell);
  // Break changes the piece in place, while the score, the yield and the splash go by what it was
  // before.
  const Piece before = piece;
  // The count of hits is the game's, not the chain's. The third hit at a multiplier of 2 scores
  // 200 * 3 * 2 = 1200.
  const int64_t score = int64_t{kHitScore} * ++game_.hits * game_.multiplier;
  match_.score += score;
  game_.score += score;
  if (!before.Is(DontCountForCoverage)) HitCoverage(cell);

  const Effect effect = Break(piece);
  // A piece that was merely weakened stays open to further splashes of this chain. One that lost
  // its coat or leaves is finished with.
  if (effect != Effect::Weakened) done_.Add(cell);
  const bool leaves = effect == Effect::Leaves;
  const int gems = leaves ? TakeSpecialGems(game_, before) : 0;
  if (leaves) leaving_.push_back({cell, before, before.specials & kSplashes, stage_});
  NoteHit(game_, before, leaves ? Piece() : piece);

  HitPiece* record = Record(cell);
  if (!record) return;
  record->hits.push_back({stage_, reason, source});
  record->hitsNeeded = static_cast<int>(record->hits.size());
  // What remains is one hit to make it leave, its extra hits, and one for a coat. After the first
  // hit on a piece with two extra hits this gives 1 + 1 + 1 = 3.
  if (!leaves) record->hitsNeeded += 1 + piece.extraHits + (piece.HasCoat() ? 1 : 0);
  record->successor = leaves ? Piece() : piece;
  record->coverage = game_.coverage[cell];
  record->score += score;
  record->specialGems = gems;
}

// One hit does one thing.
Chain::Effect Chain::Break(Piece& piece) {
  // Ice goes first, then extra hits, then the coat that cancels specials. A piece with ice, one
  // extra hit and such a coat leaves at the fourth hit.
  if (piece.iced) {
    piece.iced = false;
    piece.spreadSpecials = 0;
    game_.taken.ice = true;
    return Effect::LostCoat;
  }
  if (piece.extraHits > 0) {
    --piece.extraHits;
    return Effect::Weakened;
  }
  if (piece.cancelSpecials != 0) {
    const bool hadVines = (piece.cancelSpecials & SpreadCancelSpecials) != 0;
    piece.hadVines |= hadVines;
    game_.taken.vines |= hadVines;
    // The specials that the coat brought are taken away and those that it held back return: 0110
    // with 0100 cancelled and 1000 augmented becomes 1010.
    piece.specials = (piece.specials & ~piece.cancelSpecials) | piece.augmentSpecials;
    piece.cancelSpecials = 0;
    piece.augmentSpecials = 0;
    return Effect::LostCoat;
  }
  if (piece.Is(SpreadAndConsume)) game_.taken.lava = true;
  return Effect::Leaves;
}

void Chain::HitCoverage(Cell cell) {
  Coverage& coverage = game_.coverage[cell];
  // A cell with nothing left returns before it counts, so the bonus below comes only with the hit
  // that completes the last cell.
  if (coverage.Left() <= 0 || ++coverage.made < coverage.needed) return;
  game_.taken.coverage = true;
  if (!CoverageLeft(game_).IsEmpty()) return;
  match_.coverageScore = int64_t{kCoverageScore} * game_.multiplier;
  game_.score += match_.coverageScore;
}

// Nothing unless the match is told.
HitPiece* Chain::Record(Cell cell) {
  const auto found = std::ranges::find(match_.pieces, cell, &HitPiece::cell);
  return found == match_.pieces.end() ? nullptr : &*found;
}

void Chain::OpenRecord(Cell cell) {
  // One record a cell, opened at its first hit, so it keeps the piece and the coverage from before
  // the chain.
  if (!game_.events || Record(cell)) return;
  HitPiece& record = match_.pieces.emplace_back();
  record.cell = cell;
  record.piece = game_.pieces[cell];
  record.coverageBefore = game_.coverage[cell];
}

void Chain::RunStages() {
  for (size_t next = 0; next < leaving_.size();) {
    ++stage_;
    Cells gone;
    for (const Leaving& leaving : leaving_) gone.Add(leaving.cell);
    // Settled once a stage, so the order in which its splashes fire doesn't change where they
    // stop. A blocker that leaves during this stage still blocks until the next; those already
    // gone no longer do.
    blocking_ = immune_ = {};
    for (Cell cell : game_.present & ~gone) {
      const Piece& piece = game_.pieces[cell];
      if (piece && piece.Is(BlockSplash)) blocking_.Add(cell);
      if (piece && piece.Is(SplashImmune)) immune_.Add(cell);
    }
    // The end is taken before firing: pieces that leave now are added behind it and fire in the
    // next stage.
    for (const size_t end = leaving_.size(); next < end; ++next) Fire(leaving_[next]);
  }
}

void Chain::Fire(const Leaving& from) {
  const Specials burst = from.splash & kBursts;
  if (from.splash == (HorizontalSplash | VerticalSplash) && from.stage > 1) {
    // Only the first stage shows its bursts as mixed ones.
    FireBurst(from, VerticalSplash);
    FireBurst(from, HorizontalSplash);
  } else if (burst) {
    FireBurst(from, burst);
  }

  // The strikes below share one splash, so a cell that several of them choose is hit once.
  Splash wild{from.cell, Reason::SuperWild, {}};
  if (from.splash & ClearKeyColorOnMatch) {
    // Without a single colour of its own the chain takes the commonest one among the cells not yet
    // done.
    Strike(wild, PiecesOfColor(game_, std::has_single_bit(color_) ? color_ : CommonestColor(game_, ~done_)));
  }
  if (from.splash & ClearSelfColorOnMatch) {
    Strike(wild, PiecesOfColor(game_, from.piece.matchFlags));
  }
  if (from.splash & ClearEverythingOnMatch) {
    Strike(wild, PiecesWhere(game_, [](const Piece& piece) { return !piece.Is(ForbidClearEverything); }));
    ++game_.spinsLeft;
    Tell(game_, SpinsChanged{game_.spinsLeft});
  }
  if ((from.splash & ~kBursts) && game_.events) {
    Record(from.cell)->splashes.push_back(Reason::SuperWild);
  }
}

void Chain::FireBurst(const Leaving& from, Specials kinds) {
  Splash splash{from.cell, ReasonOf(kinds), {}};
  const bool isWide = (kinds & AreaSplash) != 0;
  // Worked on as a copy, because hits open new records and may move the old ones; that is also why
  // the record is looked up again below. It starts from the stored fronts, so a second burst of
  // the same piece keeps those of the first.
  WaveFronts waves = game_.events ? Record(from.cell)->waves : WaveFronts();
  // Only a plain area burst needs the square. Combined with a direction, the three lanes take its
  // place.
  if (kinds == AreaSplash) {
    for (int y = -1; y <= 1; ++y) {
      for (int x = -1; x <= 1; ++x) Pass(splash, from.cell + Cell{x, y});
    }
  }
  if (kinds & HorizontalSplash) RunLanes(splash, isWide, {1, 0}, waves);
  if (kinds & VerticalSplash) RunLanes(splash, isWide, {0, 1}, waves);
  if (!game_.events) return;
  HitPiece* record = Record(from.cell);
  record->splashes.push_back(splash.reason);
  record->waves = waves;
}

// Along the piece's own row or column, and along the two beside it.
void Chain::RunLanes(Splash& splash, bool isWide, Cell along, WaveFronts& fronts) {
  // Along a row, {1, 0}, the side lanes start one cell above and one below; along a column, one to
  // the left and one to the right.
  const Cell starts[] = {
      splash.source, splash.source + Cell{-along.y, -along.x}, splash.source + Cell{along.y, along.x}};
  for (int lane = 0; lane < (isWide ? 3 : 1); ++lane) {
    // The start of a side lane is hit itself, and the lane is dropped if that cell is off the
    // level or blocks. The middle lane starts at the piece that is leaving.
    if (lane > 0 && !Pass(splash, starts[lane])) continue;
    (along.x ? fronts.right : fronts.down)[lane] = RunWave(splash, starts[lane], along);
    (along.x ? fronts.left : fronts.up)[lane] = RunWave(splash, starts[lane], {-along.x, -along.y});
  }
}

// Over missing squares and empty cells. The number of cells that it reached, with the one that stopped it.
int Chain::RunWave(Splash& splash, Cell from, Cell step) {
  int reached = 0;
  Cell cell = from + step;
  for (; Pass(splash, cell); cell = cell + step) ++reached;
  // Three open cells and then a blocker give 4; three and then the edge give 3.
  return blocking_.Has(cell) ? reached + 1 : reached;
}

// Hits what is there. False where a wave ends.
bool Chain::Pass(Splash& splash, Cell cell) {
  const Definition& level = *game_.definition;
  if (!cell.IsOnBoard() || cell.x >= level.Columns() || cell.y >= level.Rows()) return false;
  // An immune piece is spared but lets the wave go on, while a blocker is hit and stops it, unless
  // it is immune as well.
  if (!immune_.Has(cell)) Strike(splash, {cell});
  return !blocking_.Has(cell);
}

void Chain::Strike(Splash& splash, Cells cells) {
  // A weakened piece is not done, so without this the crossing lanes of one wide burst could hit
  // it twice.
  for (Cell cell : cells & ~splash.struck) HitCell(cell, splash.reason, splash.source);
  splash.struck = splash.struck | cells;
}

void Chain::Resolve() {
  if (!IsEndGame(game_)) MixBursts();  // there nearly every burst would be the widest one
  RunStages();
  // All cells are emptied before anything is filled, so no splash of this chain can hit a
  // successor.
  for (const Leaving& gone : leaving_) game_.pieces[gone.cell] = {};
  RunMixEvents(game_, EventPass::Early);
  if (returning_ && !game_.pieces[returnCell_]) {
    game_.pieces[returnCell_] = returning_;
    if (HitPiece* record = Record(returnCell_)) record->successor = returning_;
  }
  for (const Leaving& gone : leaving_) {
    if (gone.piece.matchPatterns.IsEmpty()) PlaceSuccessor(gone);
  }
  PlaceMadeGem();
  ApplyPatterns();
  if (!game_.events) return;
  Tell(game_, std::move(match_));
  Tell(game_, Scored{game_.score, game_.specialGems});
}

void Chain::PlaceSuccessor(const Leaving& gone) {
  // The piece brought back or an early mix event may have taken the cell.
  if (game_.pieces[gone.cell]) return;
  Piece successor = DrawSuccessor(game_, gone.piece);
  if (!successor && gone.piece.Is(SpawnKeyGemOnMatch)) {
    successor = MakePiece(game_, {.piece = {.matchFlags = kKeyGem, .specials = ClearEverythingOnMatch | Valuable}});
  } else if (!successor && gone.piece.Is(SpawnNormalGemOnMatch)) {
    successor = DrawBoardGem(game_);
  }
  game_.pieces[gone.cell] = successor;
  // A flat amount, without the multiplier and outside the match's own score.
  if (!successor && gone.piece.specials == kFreeStarstone) game_.score += kStarstoneScore;
  if (game_.events) Record(gone.cell)->successor = successor;
}

// Where the gem was played, or else in the first cell of its group that is free.
void Chain::PlaceMadeGem() {
  if (!made_) return;
  // Successors come first and may have filled the group. If no cell is free, no gem is made and
  // the match tells of none.
  const Cells free = madeBy_ & EmptyCells(game_);
  if (free.IsEmpty()) return;
  const Cell place = free.Has(match_.start) ? match_.start : free.First();
  game_.pieces[place] = made_;
  match_.made = made_;
  match_.madeCell = place;
  match_.madeBy = madeBy_;
}

// Each piece that names entries applies them before its own successor comes: an entry may want that
// cell, or clear the board without clearing the successor.
void Chain::ApplyPatterns() {
  const auto namesNone = [](const Leaving& gone) { return gone.piece.matchPatterns.IsEmpty(); };
  if (std::ranges::all_of(leaving_, namesNone)) return;
  // From the order of the hits to reading order, so the entries apply the same way however the
  // chain ran.
  std::ranges::sort(leaving_, {}, [](const Leaving& gone) { return gone.cell.Index(); });
  for (const Leaving& gone : leaving_) {
    if (namesNone(gone)) continue;
    ApplyPatternsOf(game_, gone.piece, match_.patterns);
    PlaceSuccessor(gone);
  }
}

}  // namespace board
