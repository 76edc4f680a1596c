/*
 * Settles played levels and checks what they leave behind: results on the player's card,
 * statistics, gold, and the awards and star cards waiting to be shown. Some statistics are raised
 * by hand to just below a goal, so that one call of Journey::Settle reaches it. Each test starts
 * with a cleared player, who owns 50 gold.
 */
#include "Host/Managers/Player/Awards.h"

#include <gmock/gmock.h>

#include "Host/Core/Globals.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

using testing::ElementsAre;

namespace {

class Progress : public GameTest {
 protected:
  Progress() { ClearThePlayer(); }

  // Of land 5: a level of the main path, of a side path, and of the treasure cave behind its four side paths.
  const LevelSpot path_{51}, side_{1, 5}, cave_{5, 5};
};

}  // namespace

TEST_F(Progress, CountsAStarOnceAndPaysForIt) {
  Journey::Settle({.spot = path_, .result = {2, 5000}, .gems = 40, .bestMultiplier = 3});
  // Stars and score are kept apart: this game adds no star, yet its score becomes the best.
  Journey::Settle({.spot = path_, .result = {1, 9000}, .gems = 2, .bestMultiplier = 2});
  Journey::Settle({.spot = side_, .result = {3, 100}});
  Journey::Settle({.spot = cave_, .result = {3, 100}});
  EXPECT_EQ(StatisticOf("land5Stars"), 5);
  EXPECT_EQ(StatisticOf("cave5Chests"), 3);
  EXPECT_EQ(StatisticOf("gems"), 42);
  EXPECT_EQ(StatisticOf("bestMultiplier"), 3);
  EXPECT_EQ(StatisticOf("levels"), 3);
  EXPECT_EQ(ThePlayer().ResultOf(path_).stars, 2);
  EXPECT_EQ(ThePlayer().ResultOf(path_).score, 9000);
  // The stars of a path pay 1, 3 and 5, so two bring 4 and three bring 9. In the cave the first
  // and third chest pay gold.
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50 + (1 + 3) + (1 + 3 + 5) + (2 + 5));
}

TEST_F(Progress, KeepsApartTwoSpotsOfOneDefinition) {
  // Both spots of a pair lead to one definition, so a result kept by the definition's name would
  // show up at both.
  const std::pair<LevelSpot, LevelSpot> twins[] = {{{408}, {1210}}, {{13, 35}, {10, 67}}};
  for (const auto& [played, other] : twins) {
    ASSERT_EQ(played.Entry()["definitionName"], other.Entry()["definitionName"]);
    Journey::Settle({.spot = played, .result = {3, 100}});
    EXPECT_EQ(ThePlayer().ResultOf(played).stars, 3);
    EXPECT_EQ(ThePlayer().ResultOf(other).stars, 0);
  }
  EXPECT_EQ(StatisticOf("land28Stars"), 3);
  EXPECT_EQ(StatisticOf("cave35Chests"), 3);
}

TEST_F(Progress, LeavesTheStarsOfEventsOutOfLand1) {
  for (const char* level : {"LaserLab", "LaserLab_Copy1", "SafeInside_Copy"}) {
    Journey::Settle({.spot = LevelSpot::Of(level), .result = {3, 100}});
    EXPECT_EQ(ThePlayer().ResultOf(LevelSpot::Of(level)).stars, 3);
  }
  for (const char* name : {"land1Stars", "cave1Chests", "stars"}) EXPECT_EQ(StatisticOf(name), 0) << name;
  EXPECT_EQ(ThePlayer().ReachedLevel(), 1);
}

TEST_F(Progress, GivesAwardsAndStarCardsOnce) {
  RaiseStatistic("stars", 38);
  // The 3 stars bring the total to 41. The level's 9 gold and the card's 10 are owned at once.
  Journey::Settle({.spot = path_, .result = {3, 6'000'000}});
  EXPECT_THAT(AllToShow("Award"), ElementsAre("BigScore"));
  EXPECT_THAT(AllToShow("StarCard"), ElementsAre(1, 2, 3));  // a life comes back sooner, gold, bonus points
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50 + 1 + 3 + 5 + 10);
  EXPECT_EQ(GoldOnCounters(), 50 + 1 + 3 + 5);  // until the card's is claimed
  EXPECT_GT(BonusScore(), 0);
  ASSERT_TRUE(lives.Spend());
  EXPECT_EQ(Countdown(lives.TimeToNext()), "29:00");

  Journey::Settle({.spot = path_, .result = {3, 6'000'000}});
  // One award and three cards from before; the same game again adds none.
  EXPECT_EQ(AllToShow("Award").size() + AllToShow("StarCard").size(), 4);
}

TEST_F(Progress, TellsOfAStarCardWhoseSettingsGiveNothing) {
  const Value name = Config().Get("Gift1_name");
  const auto start = [](const Value& gift) {
    Config().Set("Gift1_name", gift);
    FindGlobal("UpdateStarRanks").Call({});
  };
  for (const Value& wrong : {Value(5), Value("Hamer")}) {
    ClearThePlayer();
    start(wrong);
    RaiseStatistic("stars", 38);
    Journey::Settle({.spot = path_});
    EXPECT_THAT(AllToShow("StarCard"), testing::Contains(2));
    EXPECT_THAT(Log(), testing::HasSubstr("The star card 2 gives nothing"));
  }
  // Puts the right gift back and runs the script again, so that the wrong one doesn't stay in use.
  start(name);
}

TEST_F(Progress, TheLastOfAllOtherAwardsEarnsTheCollectors) {
  for (const Record::Entry& award : GlobalRecord("AwardList").Entries()) {
    if (award.key == Value("AwardCollector") || award.key == Value("ThePlayer")) continue;
    // The mark on the card and the count are separate, so both are set.
    ThePlayer().Section("Awards").Set(award.key, true);
    RaiseStatistic("awards", 1);
  }
  // The next game is the hundredth, which earns ThePlayer. That was the last one lacking, so
  // AwardCollector has to be looked at after it.
  RaiseStatistic("games", 99);
  Journey::Settle({.spot = path_});
  EXPECT_THAT(AllToShow("Award"), ElementsAre("ThePlayer", "AwardCollector"));
}
