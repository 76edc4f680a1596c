#include "Tests/Board/Follower.h"

#include <gtest/gtest.h>

#include <algorithm>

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
      : pieces(game.pieces), slots(game.slots), coverage(game.coverage), score(game.score), spinsLeft(game.spinsLeft) {}

  void Play(const Spun& event) {
    std::ranges::copy(event.slots, slots.begin());
    multiplier = event.multiplier;
    spinsLeft = event.spinsLeft;
  }
  void Play(const Covered& event) {
    EXPECT_EQ(pieces[event.cell].id, event.covered.id);
    pieces[event.cell] = event.slotPiece;
    slots[event.cell.x] = {};
  }
  void Play(const Match& event) {
    for (const HitPiece& hit : event.pieces) {
      EXPECT_EQ(coverage[hit.cell], hit.coverageBefore);
      coverage[hit.cell] = hit.coverage;
      const int hits = static_cast<int>(hit.hits.size());
      if (event.kind != Reason::StealPiece && hits >= hit.hitsNeeded) {
        pieces[hit.cell] = hit.successor;
      } else if (event.kind == Reason::StealPiece) {
        pieces[hit.cell] = {};
        slots[hit.cell.x] = {};
      }
    }
    for (const HitPiece& hit : event.pieces) {
      if (hit.made) pieces[hit.madeCell] = hit.made;
    }
    Play(event.patterns);
  }
  void Play(const PatternsApplied& event) { Play(event.patterns); }
  void Play(const std::vector<AppliedPattern>& patterns) {
    for (const AppliedPattern& pattern : patterns) {
      for (const AppliedPattern::Change& change : pattern.changes) {
        pieces[change.cell] = change.added;
      }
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
  void Play(const SpinsChanged& event) { spinsLeft = event.left; }
  void Play(const MultiplierChanged& event) { multiplier = event.multiplier; }
  template <typename Other>
  void Play(const Other&) {}

  void PlayAll(const Events& events) {
    for (const Event& event : events) {
      std::visit([this](const auto& known) { Play(known); }, event);
    }
  }

  void ExpectSame(const Game& game) const {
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

// What the animation of a match relies on and doesn't check.
void ExpectSound(const Match& match) {
  Cells recorded;
  for (const HitPiece& hit : match.pieces) {
    EXPECT_FALSE(recorded.Has(hit.cell)) << "two records for one cell";
    recorded.Add(hit.cell);
  }
  for (const HitPiece& hit : match.pieces) {
    for (const Hit& cause : hit.hits) {
      if (cause.reason < Reason::VerticalSplash) {
        EXPECT_EQ(cause.reason, match.kind);
        EXPECT_EQ(cause.stage, 1);
        continue;
      }
      const auto source = std::ranges::find(match.pieces, cause.source, &HitPiece::cell);
      ASSERT_NE(source, match.pieces.end());
      EXPECT_NE(std::ranges::find(source->splashes, cause.reason), source->splashes.end());
      EXPECT_EQ(static_cast<int>(source->hits.size()), source->hitsNeeded);
      EXPECT_LT(source->hits.back().stage, cause.stage);
    }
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
    for (const Match& match : Of<Match>(events)) ExpectSound(match);
    if (testing::Test::HasFailure()) return;
  }
}

}  // namespace board
