/*
 * Checks when a goal is met and how a level ends. The tests that play share one shape: they build
 * a Definition, lay the board and the slots by letters, play a blue slot gem on three blue ones
 * and read what became of the game. Where stars matter, that match scores exactly 1200, and the
 * first star is set right at it or one point above.
 */
#include "Host/Board/Goals.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "Host/Board/Mixes.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

const Rows kRows = {"......", "......", "......", "......", "GPGPGP", "PGPGPG", "BBBsGP"};

TEST(BoardGoals, AreMetByWhatTheyAskFor) {
  struct Case {
    const char* name;
    Goal goal;
    bool isMet;
  };
  const Filters blue = {{.fields = {.matchFlags = Blue}}};
  const Filters red = {{.fields = {.matchFlags = Red}}};
  const Filters stone = {{.fields = {.specials = kStone}}};
  // The move hits the stone beside the blue gems, which also sets off the driver's event, and it
  // uncovers the cell at (0, 6), the whole coverage of the level.
  const Case cases[] = {
      // Three on the board, and one more covered by the slot gem.
      {"collect four", {GoalKind::GetGem, 4, blue}, true},
      {"collect five", {GoalKind::GetGem, 5, blue}, false},
      {"no blue left", {GoalKind::GemsRemain, 0, blue}, true},
      {"no stone left", {GoalKind::GemsRemain, 0, stone}, true},
      {"no green left", {GoalKind::GemsRemain, 0, {{.fields = {.matchFlags = Green}}}}, false},
      {"never had a red one", {GoalKind::GemsRemain, 0, red}, false},
      {"eat", {GoalKind::EatGem, 1, blue}, false},
      {"events", {GoalKind::TriggerEvents, 1}, true},
      {"coverage", {GoalKind::Patterns}, true},
      {"play on", {GoalKind::Finish}, false},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    Definition level = StillLevel();
    level.gemsMoveDiagonally = false;
    level.goal = each.goal;
    // What falls in is yellow, a color that no goal here asks for, so a refill can't change a
    // count.
    level.boardMix.elements = {{.piece = {.matchFlags = Yellow}}};
    level.initialPatterns = {{.pattern = {Cells{{0, 6}}}, .matchRequirement = 1}};
    level.mixes = {
        {.name = "Driver", .events = {{.eventType = EventType::GetGem, .gemType = stone, .incrementGoal = true}}}};
    Game game = Lay(level, kRows, "B.....");
    EXPECT_FALSE(game.won);
    Play(game, {0, 6});
    EXPECT_EQ(game.won, each.isMet);
  }
}

// A boulder counts at the hit that breaks it, a jailed gem when it is free.
TEST(BoardGoals, CountWhatIsGoneOrFitsNoMore) {
  const Piece boulder = {.id = 1, .specials = kBarrel, .extraHits = 1};
  const Piece cracked = {.id = 1, .specials = kBarrel};
  const Piece jailed = {.id = 1, .matchFlags = Blue, .cancelSpecials = kJail};
  const Piece free = {.id = 1, .matchFlags = Blue};
  const Filters boulders = {{.fields = {.specials = kBarrel}}};
  const Filters jails = {{.fields = {.cancelSpecials = kJail}}};
  // The last argument is what the hit left. A piece counts if it fitted the filter before and no
  // longer does: the cracked boulder still fits, and the free gem didn't fit even before its hit.
  EXPECT_FALSE(WasCollected(boulders, boulder, cracked));
  EXPECT_TRUE(WasCollected(boulders, cracked, {}));
  EXPECT_TRUE(WasCollected(jails, jailed, free));
  EXPECT_FALSE(WasCollected(jails, free, {}));
}

// The end game's mixes replace the level's, bursts go off and lasers stay; what is left of spins
// turns into bursts.
TEST(BoardGoals, AWonLevelEndsWithItsEndGame) {
  Definition level = PlainLevel(4, false);
  level.spins = 6;
  level.goal = {GoalKind::GetGem, 1, {{.fields = {.specials = kStone}}}};
  const Piece laser = {.specials = kLaser | VerticalSplash, .spawnTypes = {"Laser"}};
  const Piece spentLaser = {.specials = kLaser, .spawnTypes = {"Laser"}};
  level.mixes = {{.name = "Laser", .elements = {{.piece = laser}}}};
  // The first shares its name with the level's mix and takes its place, so the laser that is shot
  // later comes back without its splash. The second matches no mix of the level.
  level.endGame.mixes = {
      {.name = "Laser", .elements = {{.piece = spentLaser}}}, {.name = "Unknown", .elements = {{.piece = laser}}}};
  Game game = Lay(level, {"BGPRBG", "GPRBGP", "PRBGPR", "RBGPRB", "BGPRBG", "GPRBGP", "BBBsGP"}, "B.....");
  At(game, 4, 3).specials = HorizontalSplash;
  Piece& placed = At(game, 5, 3);
  // Assigning the laser overwrites the whole piece, its id included, so the id is kept and put
  // back. Orange is not among the colors laid above, so the gems beside it don't match it.
  const uint32_t id = placed.id;
  placed = laser;
  placed.id = id;
  placed.matchFlags = Orange;
  game.spinSavers = 1;
  const Events events = Play(game, {0, 6});
  std::vector<Phase> phases;
  for (const PhaseChanged& changed : Of<PhaseChanged>(events)) phases.push_back(changed.phase);
  EXPECT_EQ(phases, (std::vector{Phase::EndGameBurstGems, Phase::EndGameExtraSpins, Phase::Over}));
  EXPECT_TRUE(game.won);
  EXPECT_EQ(game.multiplier, 1 + 6 + 1);
  EXPECT_EQ(game.spinsLeft + game.spinSavers, 0);
  EXPECT_EQ(At(game, 5, 3).specials, kLaser) << "the burst in its row shot it, a spent one came";
  EXPECT_EQ(std::count_if(
                game.present.begin(), game.present.end(), [&](Cell cell) { return game.pieces[cell].Is(kSplashes); }),
            0);
}

TEST(BoardGoals, APlayedOutLevelIsWonByItsFirstStar) {
  // With the star at 1201 the bonus of 500 would have been enough, but it is added only after the
  // level is won. The resulting 1700 passes the second star at 1500 and not the third.
  for (const int64_t firstStar : {1200, 1201}) {
    Definition level = StillLevel();
    level.spins = 0;
    level.goal = {GoalKind::Finish};
    level.stars = {firstStar, 1500, 9000};
    Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BBBGPG"}, "BR....");
    game.rankBonus = 500;
    Play(game, {0, 6});
    const bool isEnough = firstStar == 1200;
    EXPECT_EQ(game.phase, isEnough ? Phase::Over : Phase::OutOfSpins);
    EXPECT_EQ(game.score, isEnough ? 1700 : 1200) << "the rank's bonus is for winners";
    EXPECT_EQ(Stars(game), isEnough ? 2 : 0);
  }
}

TEST(BoardGoals, ABombTakesTheSpinsOfAPlayedOutLevelButNotItsScore) {
  for (const int64_t firstStar : {1200, 1201}) {
    Definition level = StillLevel();
    level.goal = {GoalKind::Finish};
    level.stars = {firstStar, 1500, 9000};
    Game game = Lay(level, {"......", "......", "......", "......", "......", "......", "BBBGPG"}, "BR....");
    // The countdown ends with this very move, while spins are left. The level is then judged by
    // its score, and the remaining spins don't turn into points.
    At(game, 5, 6).turnsToLoss = 1;
    ASSERT_GT(game.spinsLeft, 0);
    Play(game, {0, 6});
    EXPECT_EQ(game.won, firstStar == 1200);
    EXPECT_EQ(game.score, 1200) << "no spin left a bonus";
  }
}

// In the middle of play, where one gem could still be played and spins are left.
TEST(BoardGoals, WhenTimeIsCalledOnlyTheScoreCanWin) {
  struct Case {
    const char* name;
    Goal goal;
    int64_t firstStar;
    bool isWon;
  };
  for (const Case& each :
       {Case{"score reached", {GoalKind::Finish}, 1200, true}, Case{"score missed", {GoalKind::Finish}, 1201, false},
        Case{"another goal", {GoalKind::GetGem, 12}, 1200, false}}) {
    SCOPED_TRACE(each.name);
    Definition level = StillLevel();
    level.goal = each.goal;
    level.stars = {each.firstStar, 1500, 9000};
    Game game = Lay(level, {"......", "......", "......", "......", "......", "GGG...", "BBBGPG"}, "BG....");
    Play(game, {0, 6});
    ASSERT_GT(game.spinsLeft, 0);
    CallTime(game);
    EXPECT_EQ(game.phase, Phase::Over);
    EXPECT_EQ(game.won, each.isWon);
    EXPECT_EQ(game.score, 1200) << "no spin left a bonus";
    // A level that is over refuses a second call.
    EXPECT_EQ(Of<Refused>(CallTime(game)).size(), 1u);
  }
}

TEST(BoardGoals, ATenthOfWhatWasToClearIsANearMiss) {
  for (const int left : {4, 5}) {
    Definition level = StillLevel();
    level.goal = {GoalKind::GemsRemain, 0, {{.fields = {.specials = kStone}}}};
    // The share is taken from the 42 stones laid at the start: a tenth is 4.2, so 4 left are near
    // and 5 are not. The cells are emptied only afterwards, down to the first few of the top row.
    Game game = Lay(level, Rows(7, "ssssss"), "");
    for (Cell cell : game.present) {
      if (cell.y > 0 || cell.x >= left) game.pieces[cell] = {};
    }
    EXPECT_EQ(Of<PhaseChanged>(Told(game, [&] { RunOutOfSpins(game); })).at(0).nearMiss, left == 4);
  }
}

}  // namespace
}  // namespace board
