// A view sees only the events. These tests play them back on a board of their own, and compare it
// with the game's whenever that rests.
#include <gtest/gtest.h>

#include <algorithm>

#include "Host/Board/Player.h"
#include "Host/Board/Tricks.h"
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
        spinsLeft(game.spinsLeft) {}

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
  void Play(const Vanished& event) {
    (event.cell.y == kSlotRow ? slots[event.cell.x] : pieces[event.cell]) = {};
  }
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

// Something of everything.
Definition BusyLevel(uint64_t seed) {
  Random random(seed);
  Definition level = PlainLevel(4, true);
  level.spins = 8;
  const auto spot = [&] { return Pattern{Cells{{random.Below(7), random.Below(8)}}}; };
  const auto change = [&](PieceFields piece) {
    level.initialPatterns.push_back({.pattern = spot(), .piece = piece});
  };
  level.missingSquares = spot();
  level.portals = {{{0, 7}, {6, 0}}};
  level.mixes = {
      {.name = "Chest", .elements = {{.piece = {.specials = kChest}}}},
      {.name = "Lift", .elements = {{.piece = {.specials = kElevator}}}},
      {.name = "Laser",
       .elements = {{.anyOneMatchFlag = true,
                     .piece = {.matchFlags = 15,
                               .specials = kLaser | HorizontalSplash,
                               .spawnTypes = {"Laser"}}}}},
      {.name = "Bombs",
       .elements = {{.piece = {.matchFlags = Red, .turnsToLoss = 20}},
                    {.piece = {.matchFlags = Blue, .specials = AreaSplash}}}},
      {.name = "Winged",
       .elements =
           {{.piece = {.matchFlags = Green, .specials = kWinged, .cancelSpecials = kWinged}}}},
      {.name = "Driver",
       .delay = -1,
       .events = {{.eventType = EventType::GetGem, .patterns = {"Wing"}, .cooldown = 2}}},
  };
  level.namedPatterns = {
      {.entryName = "Wing", .pattern = {Cells{{3, 3}}}, .replacePieces = {"Winged"}},
      {.entryName = "Clear", .pattern = {Cells::Row(4)}, .clearPieces = true}};
  for (int i = 0; i < 3; ++i) {
    change({.matchFlags = 0, .specials = kStone, .spawnTypes = Names{"Chest"}});
    change({.specials = kJail, .cancelSpecials = kJail, .extraHits = i});
    change({.spreadSpecials = kIce});
    change({.specials = kVines, .cancelSpecials = kVines});
  }
  change({.matchFlags = 0, .specials = kLava});
  change({.matchFlags = 0, .specials = kSteel, .spawnBelowTypes = Names{"Bombs", "Lift"}});
  change({.matchFlags = 0, .specials = kStone, .matchPatterns = Names{"Clear"}});
  change({.matchFlags = 0, .specials = kLockedGift, .spawnTypes = Names{"Chest"}, .extraHits = 1});
  change({.specials = Valuable | CantCover, .turnsToVanish = 4});
  change({.matchFlags = 0, .specials = ExplodeAtBottom | CantCover});
  level.initialPatterns.push_back({.pattern = spot(), .replacePieces = {"Laser"}});
  level.initialPatterns.push_back({.pattern = spot(), .gemEater = true, .gemEaterCooldown = 1});
  level.initialPatterns.push_back({.pattern = {Cells::Row(2)}, .matchRequirement = 2});
  level.coverageSpreads = true;
  level.goal = {GoalKind::GetGem, 40, {{.fields = {.matchFlags = Blue}}}};
  return level;
}

TEST(BoardEvents, TellEverythingThatAViewNeeds) {
  for (uint64_t seed = 0; seed < 60 && !HasFailure(); ++seed) {
    SCOPED_TRACE(seed);
    Game game = StartGame(std::make_shared<const Definition>(BusyLevel(seed)), {.seed = seed});
    game.spinSavers = 2;
    View view(game);
    const auto follow = [&](const Events& events) {
      view.PlayAll(events);
      view.ExpectSame(game);
      for (const Match& match : Of<Match>(events)) ExpectSound(match);
    };
    for (int command = 0; game.phase != Phase::Over && !HasFailure(); ++command) {
      SCOPED_TRACE(command);
      if (game.phase == Phase::OutOfSpins) {
        follow(command < 60 ? Continue(game) : Finish(game));
      } else if (command % 7 == 3) {
        const Trick trick = static_cast<Trick>(command / 7 % 8);
        const std::vector<Cell> targets = Targets(game, trick);
        const size_t count = trick == Trick::Shifter ? 2 : 1;
        follow(UseTrick(game, trick,
                        {targets.begin(), targets.begin() + std::min(count, targets.size())}));
      } else if (const Cells plays = Plays(game); !plays.IsEmpty()) {
        follow(Play(game, plays.At(command % plays.Count())));
      } else {
        follow(Spin(game));
      }
    }
    EXPECT_EQ(view.score, game.score);
  }
}

}  // namespace
}  // namespace board
