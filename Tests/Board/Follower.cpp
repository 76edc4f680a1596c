/*
 * Checks that a game's events alone are enough to redraw it. PlayAndFollow copies the game into a
 * View once, then plays each command's events on that copy and compares it with the game. The copy
 * is never refreshed, so a change that no event told shows up as a difference. Each match is also
 * turned into a report, and the hits staged from it are counted against those the match recorded.
 */
#include "Tests/Board/Follower.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "Host/Play/MatchReport.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

// What a view knows of a game.
struct View {
  Grid<Piece> pieces;
  std::array<Piece, kMostColumns> slots;
  Grid<Coverage> coverage;
  int64_t score = 0;
  int multiplier = 1;
  int spinsLeft = 0;

  explicit View(const Game& game)
      : pieces(game.pieces),
        slots(game.slots),
        coverage(game.coverage),
        score(game.score),
        multiplier(game.multiplier),
        spinsLeft(game.spinsLeft) {}

  void Play(const Spun& event) {
    slots = event.slots;
    multiplier = event.multiplier;
    spinsLeft = event.spinsLeft;
  }
  void Play(const Covered& event) {
    EXPECT_EQ(pieces[event.cell].id, event.covered.id);
    pieces[event.cell] = event.slotPiece;
    slots[event.cell.x] = {};
  }
  void Play(const Match& event) {
    // The hits come first, as each overwrites its cell with the successor: a made piece laid
    // before them would be lost if its cell is among the hit ones.
    for (const HitPiece& hit : event.pieces) {
      EXPECT_EQ(pieces[hit.cell].id, hit.piece.id);
      EXPECT_EQ(coverage[hit.cell], hit.coverageBefore);
      coverage[hit.cell] = hit.coverage;
      EXPECT_EQ(std::ssize(hit.hits) < hit.hitsNeeded, hit.Stays());
      pieces[hit.cell] = hit.successor;
    }
    if (event.made) pieces[event.madeCell] = event.made;
    Play(event.patterns);
  }
  void Play(const PatternsApplied& event) { Play(event.patterns); }
  void Play(const std::vector<AppliedPattern>& patterns) {
    for (const AppliedPattern& pattern : patterns) {
      for (const AppliedPattern::Change& change : pattern.changes) {
        EXPECT_EQ(pieces[change.cell].id, change.removed.id);
        pieces[change.cell] = change.added;
      }
      for (const CoverageSpread& laid : pattern.coverage) Play(laid);
    }
  }
  void Play(const Moved& event) {
    EXPECT_FALSE(pieces[event.to]) << "a piece moved onto another";
    if (!event.isNew) {
      EXPECT_EQ(pieces[event.from].id, event.piece.id);
      pieces[event.from] = {};
    }
    pieces[event.to] = event.piece;
  }
  void Play(const Changed& event) { pieces[event.cell] = event.piece; }
  void Play(const Bitten& event) {
    if (event.piece) pieces[event.cell] = {};
  }
  void Play(const Swapped& event) { std::swap(pieces[event.from], pieces[event.to]); }
  void Play(const Vanished& event) { (event.cell.y == kSlotRow ? slots[event.cell.x] : pieces[event.cell]) = {}; }
  void Play(const SlotChanged& event) { slots[event.column] = event.piece; }
  void Play(const CoverageSpread& event) { coverage[event.cell] = event.coverage; }
  void Play(const Scored& event) { score = event.score; }
  void Play(const RankBonus& event) { score = event.score; }
  void Play(const SpinsChanged& event) { spinsLeft = event.left; }
  void Play(const MultiplierChanged& event) { multiplier = event.multiplier; }
  // Takes the events that change nothing a view keeps. An exact overload wins over the template,
  // so a new kind of event that does change the board lands here silently until it gets its own.
  template <typename Other>
  void Play(const Other&) {}

  void PlayAll(const Events& events) {
    for (const Event& event : events) {
      std::visit([this](const auto& known) { Play(known); }, event);
    }
  }

  void ExpectSame(const Game& game) const {
    // On the cells only ids, specials and coverage are compared: a difference in color or icon
    // alone goes unnoticed.
    for (Cell cell : game.present) {
      EXPECT_EQ(pieces[cell].id, game.pieces[cell].id) << "at " << cell.x << ", " << cell.y;
      EXPECT_EQ(pieces[cell].specials, game.pieces[cell].specials);
      EXPECT_EQ(coverage[cell], game.coverage[cell]);
    }
    for (int x = 0; x < kMostColumns; ++x) EXPECT_EQ(slots[x].id, game.slots[x].id);
    EXPECT_EQ(multiplier, game.multiplier);
    EXPECT_EQ(spinsLeft, game.spinsLeft);
    EXPECT_EQ(score, game.score);
  }
};

// A splash is the cause only if it comes from the same piece; for other reasons the source is
// ignored. This relies on the splashes standing last in the enumeration, from VerticalSplash on.
bool IsCause(const MatchReason& cause, const MatchedPieceRecord& record) {
  return std::ranges::any_of(record.extraData.matchReasons, [&](const MatchReason& each) {
    const bool isSplash = each.reason >= Reason::VerticalSplash;
    return each.reason == cause.reason && (!isSplash || each.sourcePiece == cause.sourcePiece);
  });
}

// The hits that the animation deals to each cell: it plays the match itself, then the splashes of every piece that
// has had all the hits that it requires.
Grid<int> StagedHits(const MatchReport& report, Reason kind) {
  Grid<int> hits;
  std::vector<MatchReason> causes = {{kind}};
  // The list grows while it is walked, hence the index and the copy of the cause: push_back may
  // move the elements.
  for (size_t next = 0; next < causes.size(); ++next) {
    const MatchReason cause = causes[next];
    for (const MatchedPieceRecord& record : report.matchedPieces) {
      if (!IsCause(cause, record)) continue;
      const MatchedPieceRecord::ExtraData& data = record.extraData;
      int& count = hits[record.boardCoordinate];
      // A hammer deals its hits at once, up to those required; another cause adds one. With two
      // hits required, a match and a splash bring the count to 1 and then 2, and at 2 the piece's
      // own splashes join the list. The test for equality keeps a third hit from adding them
      // again.
      count = cause.reason == Reason::Hammer ? std::min(record.numberOfHits, data.hitsRequired) : count + 1;
      for (const std::optional<Reason>& splash : {data.splashType, data.secondSplashType}) {
        if (splash && count == data.hitsRequired) causes.push_back({*splash, record.boardCoordinate});
      }
    }
  }
  return hits;
}

// What the animation of a match relies on and doesn't check.
void ExpectPlayable(const Match& match) {
  const PieceViews noViews = {[](const Piece&) { return Actor(); }, [](const Piece&, Cell) { return Actor(); }};
  const Grid<int> staged = StagedHits(ReportMatch(match, noViews), match.kind);
  Cells recorded;
  for (const HitPiece& hit : match.pieces) {
    EXPECT_FALSE(recorded.Has(hit.cell)) << "two records for one cell";
    recorded.Add(hit.cell);
    EXPECT_EQ(staged[hit.cell], std::ssize(hit.hits)) << "at " << hit.cell.x << ", " << hit.cell.y;
  }
}

}  // namespace

void PlayAndFollow(Game& game, int commands) {
  View view(game);
  for (int command = 0; command < commands && game.phase != Phase::Over; ++command) {
    SCOPED_TRACE("command " + std::to_string(command));
    const Events events = GiveCommand(game, command);
    view.PlayAll(events);
    view.ExpectSame(game);
    for (const Match& match : Of<Match>(events)) ExpectPlayable(match);
    // The view isn't repaired after a difference, so later commands would mostly repeat the same
    // failure.
    if (testing::Test::HasFailure()) return;
  }
}

}  // namespace board
