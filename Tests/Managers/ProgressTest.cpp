#include "Host/Managers/Progress.h"

#include <gmock/gmock.h>

#include "Host/Core/Globals.h"
#include "Host/Managers/LivesManager.h"
#include "Host/Managers/PlayerManager.h"
#include "Tests/GameTest.h"

using testing::ElementsAre;

namespace {

// Three levels of land 2: one of the main path, one of a side path, one of a cave.
class Progress : public GameTest {
 protected:
  Progress() : spots_(FindGlobal("Level_Names_To_Spots")), sideLevels_(FindGlobal("SideLevels")) {
    Globals().Set("Level_Names_To_Spots", Table{{"Path", List{11, 2, false}}, {"Side", List{1, 2, true}}, {"Cave", List{2, 2, true}}});
    Globals().Set("SideLevels", Table{{2, List{Table{}, Table{{"alias", "Path"}}}}});
    PLAYER_MGR->ClearCurrentPlayer();
  }
  ~Progress() override {
    Globals().Set("Level_Names_To_Spots", spots_);
    Globals().Set("SideLevels", sideLevels_);
  }

  static Player& Player1() { return *PLAYER_MGR->GetCurrentPlayer(1); }

 private:
  const Value spots_, sideLevels_;
};

}  // namespace

TEST_F(Progress, CountsAStarOnceAndPaysForIt) {
  CountGame(Player1(), {.level = "Path", .result = {2, 5000}, .gems = 40, .bestMultiplier = 3});
  CountGame(Player1(), {.level = "Path", .result = {1, 9000}, .gems = 2, .bestMultiplier = 2});
  CountGame(Player1(), {.level = "Side", .result = {3, 100}});
  CountGame(Player1(), {.level = "Cave", .result = {3, 100}});
  EXPECT_EQ(StatisticOf(Player1(), "land2Stars"), 5);
  EXPECT_EQ(StatisticOf(Player1(), "cave2Chests"), 3);
  EXPECT_EQ(StatisticOf(Player1(), "gems"), 42);
  EXPECT_EQ(StatisticOf(Player1(), "bestMultiplier"), 3);
  EXPECT_EQ(StatisticOf(Player1(), "levels"), 3);
  EXPECT_EQ(Player1().ResultOf("Path").stars, 2);
  EXPECT_EQ(Player1().ResultOf("Path").score, 9000);
  EXPECT_EQ(Player1().Owned("Gold"), 1 + 2 + 1 + 2 + 5);
}

TEST_F(Progress, GivesAwardsAndStarCardsOnce) {
  RaiseStatistic(Player1(), "stars", 38);
  const Earned earned = CountGame(Player1(), {.level = "Path", .result = {3, 6'000'000}});
  EXPECT_THAT(earned.awards, ElementsAre("BigScore"));
  EXPECT_THAT(earned.starCards, ElementsAre(1, 2, 3));  // a life comes back sooner, gold, bonus points
  EXPECT_EQ(Player1().Owned("Gold"), 1 + 2 + 5 + 10);
  EXPECT_GT(BonusScoreOf(Player1()), 0);
  ASSERT_TRUE(LIVES_MGR->lives.Spend());
  EXPECT_EQ(LIVES_MGR->DescribeTimeToNextLife(), "29:00");

  const Earned again = CountGame(Player1(), {.level = "Path", .result = {3, 6'000'000}});
  EXPECT_TRUE(again.awards.empty() && again.starCards.empty());
}

TEST_F(Progress, TheLastOfAllOtherAwardsEarnsTheCollectors) {
  for (const Record::Entry& award : GlobalRecord("AwardList").Entries()) {
    if (award.key == Value("AwardCollector") || award.key == Value("ThePlayer")) continue;
    Player1().Section("Awards").Set(award.key, true);
    RaiseStatistic(Player1(), "awards", 1);
  }
  RaiseStatistic(Player1(), "games", 99);
  EXPECT_THAT(CountGame(Player1(), {.level = "Path"}).awards, ElementsAre("ThePlayer", "AwardCollector"));
}
