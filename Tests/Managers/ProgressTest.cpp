/*
 * Feeds finished games to CountGame and reads back what they left with the player: statistics,
 * best results, gold, awards and star cards. Tests that need a player close to a threshold raise a
 * statistic first and let one game cross it. Gains are measured against what the player already
 * has, so a repeated game must earn nothing new.
 */
#include "Host/Managers/Journey/Progress.h"

#include <gmock/gmock.h>

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/LivesManager.h"
#include "Host/Managers/Player/PlayerManager.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

using testing::ElementsAre;

namespace {

class Progress : public GameTest {
 protected:
  // Each test starts from a cleared player, whose 50 gold is the first term of the sums below.
  Progress() { PLAYER_MGR->ClearCurrentPlayer(); }

  // Of land 5: a level of the main path, of a side path, and of the treasure cave behind its four side paths.
  const LevelSpot path_{51}, side_{1, 5}, cave_{5, 5};
};

}  // namespace

TEST_F(Progress, CountsAStarOnceAndPaysForIt) {
  CountGame(ThePlayer(), {.spot = path_, .result = {2, 5000}, .gems = 40, .bestMultiplier = 3});
  CountGame(ThePlayer(), {.spot = path_, .result = {1, 9000}, .gems = 2, .bestMultiplier = 2});
  CountGame(ThePlayer(), {.spot = side_, .result = {3, 100}});
  CountGame(ThePlayer(), {.spot = cave_, .result = {3, 100}});
  EXPECT_EQ(StatisticOf(ThePlayer(), "land5Stars"), 5);
  EXPECT_EQ(StatisticOf(ThePlayer(), "cave5Chests"), 3);
  EXPECT_EQ(StatisticOf(ThePlayer(), "gems"), 42);
  EXPECT_EQ(StatisticOf(ThePlayer(), "bestMultiplier"), 3);
  // Four games were counted on three spots, so the replay of path_ adds no level.
  EXPECT_EQ(StatisticOf(ThePlayer(), "levels"), 3);
  // Stars and score are kept as separate bests: the 2 stars come from the first game, the 9000
  // points from the second.
  EXPECT_EQ(ThePlayer().ResultOf(path_).stars, 2);
  EXPECT_EQ(ThePlayer().ResultOf(path_).score, 9000);
  // A first, second and third star pay 1, 3 and 5 gold. The terms follow the games, with 7 for the
  // cave, and come to 70; the replay with one star pays nothing.
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50 + (1 + 3) + (1 + 3 + 5) + (2 + 5));
}

TEST_F(Progress, KeepsApartTwoSpotsOfOneDefinition) {
  // Both spots of a pair use one level definition, so a result stored by definition name would
  // show up at the other spot too.
  const std::pair<LevelSpot, LevelSpot> twins[] = {{{408}, {1210}}, {{13, 35}, {10, 67}}};
  for (const auto& [played, other] : twins) {
    ASSERT_EQ(played.Entry()["definitionName"], other.Entry()["definitionName"]);
    CountGame(ThePlayer(), {.spot = played, .result = {3, 100}});
    EXPECT_EQ(ThePlayer().ResultOf(played).stars, 3);
    EXPECT_EQ(ThePlayer().ResultOf(other).stars, 0);
  }
  EXPECT_EQ(StatisticOf(ThePlayer(), "land28Stars"), 3);
  EXPECT_EQ(StatisticOf(ThePlayer(), "cave35Chests"), 3);
}

TEST_F(Progress, LeavesTheStarsOfEventsOutOfLand1) {
  for (const char* level : {"LaserLab", "LaserLab_Copy1", "SafeInside_Copy"}) {
    CountGame(ThePlayer(), {.spot = LevelSpot::Of(level), .result = {3, 100}});
    EXPECT_EQ(ThePlayer().ResultOf(LevelSpot::Of(level)).stars, 3);
  }
  for (const char* name : {"land1Stars", "cave1Chests", "stars"}) EXPECT_EQ(StatisticOf(ThePlayer(), name), 0) << name;
  EXPECT_EQ(ThePlayer().ReachedLevel(), 1);
}

TEST_F(Progress, GivesAwardsAndStarCardsOnce) {
  // These 38 stars and the 3 of the game make 41, enough for the first three star cards at once.
  RaiseStatistic(ThePlayer(), "stars", 38);
  const Earned earned = CountGame(ThePlayer(), {.spot = path_, .result = {3, 6'000'000}});
  EXPECT_THAT(earned.awards, ElementsAre("BigScore"));
  EXPECT_THAT(earned.starCards, ElementsAre(1, 2, 3));  // a life comes back sooner, gold, bonus points
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50 + 1 + 3 + 5 + 10);
  EXPECT_GT(BonusScoreOf(ThePlayer()), 0);
  ASSERT_TRUE(LIVES_MGR->lives.Spend());
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "29:00");

  const Earned again = CountGame(ThePlayer(), {.spot = path_, .result = {3, 6'000'000}});
  EXPECT_TRUE(again.awards.empty() && again.starCards.empty());
}

TEST_F(Progress, TellsOfAStarCardWhoseSettingsGiveNothing) {
  const Value name = Config().Get("Gift1_name");
  // A number instead of a name leaves card 2 without a gift. The checks below are EXPECTs, so even
  // a failure reaches the line that puts the old value back.
  Config().Set("Gift1_name", 5);
  RaiseStatistic(ThePlayer(), "stars", 38);
  EXPECT_THAT(CountGame(ThePlayer(), {.spot = path_}).starCards, testing::Contains(2));
  EXPECT_THAT(Log(), testing::HasSubstr("The star card 2 gives nothing"));
  Config().Set("Gift1_name", name);
}

TEST_F(Progress, TheLastOfAllOtherAwardsEarnsTheCollectors) {
  for (const Record::Entry& award : GlobalRecord("AwardList").Entries()) {
    if (award.key == Value("AwardCollector") || award.key == Value("ThePlayer")) continue;
    // The mark on the award and the count of awards are separate, so both are set here.
    ThePlayer().Section("Awards").Set(award.key, true);
    RaiseStatistic(ThePlayer(), "awards", 1);
  }
  // With this game it is 100, which earns ThePlayer. That was the last award AwardCollector waited
  // for, so one CountGame gives both, in this order.
  RaiseStatistic(ThePlayer(), "games", 99);
  EXPECT_THAT(CountGame(ThePlayer(), {.spot = path_}).awards, ElementsAre("ThePlayer", "AwardCollector"));
}
