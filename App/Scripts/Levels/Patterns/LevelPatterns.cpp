#include "App/Scripts/Levels/Patterns/LevelPatterns.h"

#include <algorithm>
#include <cmath>
#include <functional>

#include "App/Scripts/Levels/Patterns/SharedPatterns.h"
#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Error.h"
#include "Host/Core/Function.h"
#include "Host/Core/Hash.h"
#include "Host/Core/Random.h"
#include "Host/Core/Record.h"

using board::Cell;
using board::Cells;
using board::Piece;

namespace {

// How many cells a kind of piece takes as a rule, and in which part of the board: 0 is the top row,
// 1 the bottom row.
struct Figure {
  int cells;
  double top = 0;
  double bottom = 1;
  bool isExact = false;  // the goal needs that many
};

constexpr Figure kGaps = {6, 0.15, 0.85};
constexpr Figure kGlass = {10};
constexpr Figure kCoverage = {16};
constexpr Figure kStarstones = {3, 0.15, 0.9};
constexpr Figure kEaters = {5, 0.4, 0.9};

// Free or jailed: all of a colour must be hit at once.
bool IsStarstone(const Piece& piece) { return piece.skinVariant.Text().starts_with("Link"); }

Figure FigureOf(const Piece& piece) {
  using namespace board;
  if (piece.Is(MatchAtBottom)) return {3, 0, 0.35};
  if (piece.Is(MatchAtTop)) return {3, 0.6, 1};
  if (!piece.spawnBelowTypes.IsEmpty()) return piece.Is(FallUp) ? Figure{4, 1, 1} : Figure{3, 0, 0.2};
  if (IsStarstone(piece)) return kStarstones;
  if (piece.Is(SplashImmune) && piece.Is(DontMoveDown)) return {5, 0.15, 0.8};
  if (piece.turnsToLoss >= 0) return {4, 0.15, 0.75};
  if (piece.Is(SpreadAndConsume)) return {6, 0.4, 1};
  if (piece.Is(FallUp)) return {8, 0.5, 1};
  return {10, 0.15, 1};
}

// What begins like the library's own patterns is never drawn: "Row_9_Large" is a mistake, which the verifier must find.
bool IsLibraryName(std::string_view name) {
  constexpr std::string_view kBeginnings[] = {
      "Spot_", "Row_", "Column_", "Fill_", "Reel_", "Corners_", "Border_", "FullBoard", "PatternSet_"};
  return std::ranges::any_of(kBeginnings, [&](std::string_view beginning) { return name.starts_with(beginning); });
}

// One thing that a definition says of a pattern of its own, or nothing.
Value SaidOf(const Value& definition, std::string_view name, const char* key) {
  const Value own = definition[kOwnPatterns];
  const Value said = own ? own.AsRecord().Get(name) : Value();
  return said ? said[key] : Value();
}

LevelPatterns GivenPatterns(const Value& definition) {
  LevelPatterns patterns;
  if (const Value own = definition[kOwnPatterns]) {
    own.AsRecord().VisitKeyed([&](const Value& name, const Value&) {
      if (const auto given = GivenPattern(definition, name.View())) patterns[name.String()] = *given;
    });
  }
  return patterns;
}

// Draws the patterns of one level one after another, each around what the earlier ones took.
class Drawer {
 public:
  Drawer(const std::string& levelName, const Value& record, int drawing, const FindOtherPattern& findOther)
      : levelName_(levelName),
        record_(record),
        findOther_(findOther),
        patterns_(GivenPatterns(record)),
        definition_(board::ReadDefinition(levelName, record, std::bind_front(&Drawer::FindKnown, this))),
        size_(SizeOf(definition_.largeBoard)),
        random_(HashOf(levelName) + drawing),
        // Later drawings have fewer obstacles, since the first ones were too hard.
        share_(1 / (1 + 0.15 * drawing)) {}

  LevelPatterns Draw() {
    const Value properties = record_["Properties"];
    for (const Cells cells : definition_.missingSquares) missing_ = missing_ | cells;
    // What stands at known cells comes first, whatever the order of the entries.
    EachEntry([&](const Value& name, const board::PatternEntry& entry) {
      if (!IsOpen(name)) Occupy(entry, CellsOf(entry));
    });
    DrawShape(properties["missingSquares"], [&](const Value& name) { return DrawGaps(Sized(kGaps, name)); });
    DrawShape(properties["steelGlass"], [&](const Value& name) { return Draw(Sized(kGlass, name), Free()); });
    EachEntry([&](const Value& name, const board::PatternEntry& entry) {
      if (!IsOpen(name)) return;
      const Cells cells = DrawEntry(entry, name);
      Store(name, cells);
      Occupy(entry, cells);
    });
    return std::move(patterns_);
  }

 private:
  std::optional<BoardPattern> Known(std::string_view name) const {
    const auto own = patterns_.find(name);
    return own == patterns_.end() ? findOther_(name) : own->second;
  }

  // Of sets nothing: what comes to random spots lies nowhere yet, and some hold a level's own
  // cells.
  std::vector<Value> FindKnown(std::string_view name, bool isPatternSet) const {
    const auto pattern = isPatternSet ? std::nullopt : Known(name);
    return {pattern ? pattern->FilledCells() : Value(new Record)};
  }

  // Visits the entries with the names of their patterns, first those that work at the start, last the end game's.
  template <class Visit>
  void EachEntry(Visit visit) const {
    const std::pair<const char*, const std::vector<board::PatternEntry>&> lists[] = {
        {"additionalInitialPatterns", definition_.initialPatterns},
        {"additionalNamedPatterns", definition_.namedPatterns}};
    for (const auto& [key, entries] : lists) {
      const Value records = record_["Properties"][key];
      for (size_t i = 0; i < entries.size(); ++i) visit(records[i + 1]["patternName"], entries[i]);
    }
    const Value endGame = record_["Properties"]["endGameProperties"];
    const Value records = endGame ? endGame["additionalNamedPatterns"] : Value();
    for (const Value& record : As<std::vector<Value>>(records)) {
      const Value name = record["entryName"];
      if (name) visit(record["patternName"], *board::FindEntry(definition_.endGame.entries, name.String()));
    }
  }

  // Whether the pattern is this level's to draw, and has no cells yet.
  bool IsOpen(const Value& name) const {
    return name.IsText() && !IsPatternSet(name.View()) && !IsLibraryName(name.View()) && !Known(name.View());
  }

  static Cells CellsOf(const board::PatternEntry& entry) {
    return entry.pattern.size() == 1 ? entry.pattern[0] : Cells();
  }

  void Store(const Value& name, Cells cells) { patterns_[name.String()] = {cells, definition_.largeBoard}; }

  void DrawShape(const Value& entry, const std::function<Cells(const Value& name)>& draw) {
    const Value name = entry.IsRecord() ? entry["patternName"] : Value();
    if (IsOpen(name)) Store(name, draw(name));
  }

  // With as many cells as the level says of the pattern, if it does.
  Figure Sized(Figure figure, const Value& name) const {
    const Value cells = SaidOf(record_, name.View(), "about");
    return cells ? Figure{cells.Integer(), figure.top, figure.bottom} : figure;
  }

  // The kind of piece that an entry lays, as far as it says.
  Piece PieceOf(const board::PatternEntry& entry) const {
    Piece piece;
    if (!entry.replacePieces.IsEmpty()) {
      const auto mix = std::ranges::find(definition_.mixes, *entry.replacePieces.begin(), &board::Mix::name);
      if (mix != definition_.mixes.end() && !mix->elements.empty()) piece = mix->elements[0].piece;
    }
    board::SetFields(piece, entry.piece);
    return piece;
  }

  // Remembers what lies on the cells, so that later figures leave it alone.
  void Occupy(const board::PatternEntry& entry, Cells cells) {
    const Piece piece = PieceOf(entry);
    const bool isGem = piece.specials == 0 && !piece.icon;
    if (isGem || cells.Count() > size_.All().Count() / 2) return;
    taken_ = taken_ | cells;
    if (piece.Is(board::DontMoveDown) && piece.Is(board::SplashImmune)) walls_ = walls_ | cells;
    if (piece.Is(board::DontMoveDown) && !piece.spawnTypes.IsEmpty()) returning_ = returning_ | cells;
    if (IsStarstone(piece)) taken_ = taken_ | cells.Beside();
  }

  Cells Free() const { return size_.All() & ~missing_ & ~taken_; }

  // Gaps leave a way to all that stands at known cells, and the rest of the board in one piece.
  Cells DrawGaps(const Figure& figure) {
    const Cells region = size_.All() & ~taken_ & ~taken_.Beside();
    for (int tries = 0; tries < 20; ++tries) {
      const Cells gaps = Draw(figure, region);
      const Cells rest = size_.All() & ~gaps;
      if (rest.ConnectedTo(rest.First()) == rest) return missing_ = gaps;
    }
    return {};
  }

  Cells DrawEntry(const board::PatternEntry& entry, const Value& name) {
    const Piece piece = PieceOf(entry);
    if (entry.clearPieces) return entry.filter.empty() ? laid_ : size_.All();
    if (entry.gemEater) return Draw(kEaters, Free());
    const bool laysPieces = piece != Piece();
    if (!laysPieces) return Draw(Sized(kCoverage, name), size_.All() & ~missing_ & ~walls_);
    Figure figure = FigureOf(piece);
    if (const int wanted = WantedForGoal(piece)) {
      figure.cells = wanted;
      figure.isExact = true;
    }
    figure = Sized(figure, name);
    if (IsStarstone(piece)) return DrawGroup(figure, Free());
    const bool travels = piece.Is(board::MatchAtBottom | board::MatchAtTop);
    const Cells cells = Draw(figure, travels ? WithFreeWay(figure) : Free());
    if (piece.specials) laid_ = laid_ | cells;
    return cells;
  }

  // For what must reach the top or the bottom: columns that nothing bars, and if there are enough of them, not the
  // outer ones, where matches are rare.
  Cells WithFreeWay(const Figure& figure) const {
    const Cells unbarred = Free() & ~ColumnsOf(walls_ | returning_);
    const Cells inner = unbarred & ~Cells::Column(0) & ~Cells::Column(size_.columns - 1);
    for (const Cells cells : {inner, unbarred}) {
      if ((cells & RowsOf(figure)).Count() >= figure.cells) return cells;
    }
    return Free();
  }

  // A goal that counts pieces which don't come back needs all of them from the start.
  int WantedForGoal(const Piece& piece) const {
    const board::Goal& goal = definition_.goal;
    const bool counts = goal.kind == board::GoalKind::GetGem && board::Fits(goal.filter, piece);
    return counts && piece.spawnTypes.IsEmpty() ? std::min(goal.count, 24) : 0;
  }

  static Cells ColumnsOf(Cells cells) {
    Cells columns;
    for (const Cell cell : cells) columns = columns | Cells::Column(cell.x);
    return columns;
  }

  Cells RowsOf(const Figure& figure) const {
    const int last = size_.rows - 1;
    Cells rows;
    for (int y = int(std::lround(figure.top * last)); y <= std::lround(figure.bottom * last); ++y) {
      rows = rows | Cells::Row(y);
    }
    return rows;
  }

  int CountOf(const Figure& figure) const {
    return figure.isExact ? figure.cells : std::max(1, int(std::lround(figure.cells * share_)));
  }

  // The figure's rows of the region; where that leaves nothing, more, since a level may be won at
  // once when a pattern has no cells.
  Cells RegionOf(const Figure& figure, Cells region) const {
    for (const Cells cells : {region & RowsOf(figure), region, size_.All() & ~missing_}) {
      if (!cells.IsEmpty()) return cells;
    }
    return size_.All();
  }

  // Cells side by side, so that one match can take them all.
  Cells DrawGroup(const Figure& figure, Cells region) {
    region = RegionOf(figure, region);
    Cells group{region.At(random_.Below(region.Count()))};
    while (group.Count() < CountOf(figure)) {
      const Cells next = group.Beside() & region & ~group;
      if (next.IsEmpty()) break;
      group.Add(next.At(random_.Below(next.Count())));
    }
    return group;
  }

  // Clumps of cells, the left half like the right one.
  Cells Draw(const Figure& figure, Cells region) {
    region = RegionOf(figure, region);
    const int count = CountOf(figure);
    const auto mirrored = [&](Cell cell) { return Cell{size_.columns - 1 - cell.x, cell.y}; };
    Cells cells;
    while (cells.Count() < count) {
      Cells next = region & ~cells;
      if (next.IsEmpty()) break;
      const Cells beside = next & cells.Beside();
      if (!beside.IsEmpty() && random_.Below(4) > 0) next = beside;
      const Cells middle = next & Cells::Column(size_.columns / 2);
      const bool isLast = cells.Count() + 1 == count && size_.columns % 2 == 1;
      if (isLast && !middle.IsEmpty()) next = middle;
      const Cell cell = next.At(random_.Below(next.Count()));
      cells.Add(cell);
      if (figure.isExact && cells.Count() == count) break;
      if (region.Has(mirrored(cell))) cells.Add(mirrored(cell));
    }
    return cells;
  }

  const std::string levelName_;
  const Value record_;
  const FindOtherPattern& findOther_;
  LevelPatterns patterns_;
  const board::Definition definition_;
  const BoardSize size_;
  Random random_;
  const double share_;
  Cells missing_;
  Cells taken_;      // by pieces that must stay as they are
  Cells walls_;      // that nothing removes
  Cells returning_;  // fixed pieces that others follow when they are hit, such as totems
  Cells laid_;       // by figures of obstacles
};

}  // namespace

std::optional<BoardPattern> GivenPattern(const Value& definition, std::string_view name) {
  const Value filledCells = SaidOf(definition, name, "filledCells");
  if (!filledCells) return {};
  std::vector<std::string_view> rows;
  for (const Value& row : filledCells.AsRecord().List()) rows.push_back(row.View());
  return BoardPattern{MarkedCells(rows, "X"), std::ssize(rows) == kLargeBoard.rows};
}

LevelPatterns DrawLevelPatterns(const std::string& levelName, const Value& definition, int drawing,
                                const FindOtherPattern& findOther) {
  return definition.IsRecord() ? Drawer(levelName, definition, drawing, findOther).Draw() : LevelPatterns();
}
