#include "Host/Managers/Progress.h"

#include <gmock/gmock.h>

#include "Host/Core/Globals.h"
#include "Host/Managers/LivesManager.h"
#include "Host/Managers/PlayerManager.h"
#include "Tests/GameTest.h"

using testing::ElementsAre;

namespace {

std::string NameOf(const std::string& spot) { return FindGlobal(spot + ".definitionName").String(); }

class Progress : public GameTest {
 protected:
  Progress() { PLAYER_MGR->ClearCurrentPlayer(); }

  static Player& Player1() { return *PLAYER_MGR->GetCurrentPlayer(1); }

  // Of land 5: a level of the main path, of a side path, and of the treasure cave behind its four side paths.
  const std::string path_ = NameOf("Levels.51"), side_ = NameOf("SideLevels.5.1"), cave_ = NameOf("SideLevels.5.5");
};

}  // namespace

TEST_F(Progress, CountsAStarOnceAndPaysForIt) {
  CountGame(Player1(), {.level = path_, .result = {2, 5000}, .gems = 40, .bestMultiplier = 3});
  CountGame(Player1(), {.level = path_, .result = {1, 9000}, .gems = 2, .bestMultiplier = 2});
  CountGame(Player1(), {.level = side_, .result = {3, 100}});
  CountGame(Player1(), {.level = cave_, .result = {3, 100}});
  EXPECT_EQ(StatisticOf(Player1(), "land5Stars"), 5);
  EXPECT_EQ(StatisticOf(Player1(), "cave5Chests"), 3);
  EXPECT_EQ(StatisticOf(Player1(), "gems"), 42);
  EXPECT_EQ(StatisticOf(Player1(), "bestMultiplier"), 3);
  EXPECT_EQ(StatisticOf(Player1(), "levels"), 3);
  EXPECT_EQ(Player1().ResultOf(path_).stars, 2);
  EXPECT_EQ(Player1().ResultOf(path_).score, 9000);
  EXPECT_EQ(Player1().Owned("Gold"), 1 + 2 + 1 + 2 + 5);
}

TEST_F(Progress, GivesAwardsAndStarCardsOnce) {
  RaiseStatistic(Player1(), "stars", 38);
  const Earned earned = CountGame(Player1(), {.level = path_, .result = {3, 6'000'000}});
  EXPECT_THAT(earned.awards, ElementsAre("BigScore"));
  EXPECT_THAT(earned.starCards, ElementsAre(1, 2, 3));  // a life comes back sooner, gold, bonus points
  EXPECT_EQ(Player1().Owned("Gold"), 1 + 2 + 5 + 10);
  EXPECT_GT(BonusScoreOf(Player1()), 0);
  ASSERT_TRUE(LIVES_MGR->lives.Spend());
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "29:00");

  const Earned again = CountGame(Player1(), {.level = path_, .result = {3, 6'000'000}});
  EXPECT_TRUE(again.awards.empty() && again.starCards.empty());
}

TEST_F(Progress, TheLastOfAllOtherAwardsEarnsTheCollectors) {
  for (const Record::Entry& award : GlobalRecord("AwardList").Entries()) {
    if (award.key == Value("AwardCollector") || award.key == Value("ThePlayer")) continue;
    Player1().Section("Awards").Set(award.key, true);
    RaiseStatistic(Player1(), "awards", 1);
  }
  RaiseStatistic(Player1(), "games", 99);
  EXPECT_THAT(CountGame(Player1(), {.level = path_}).awards, ElementsAre("ThePlayer", "AwardCollector"));
}
