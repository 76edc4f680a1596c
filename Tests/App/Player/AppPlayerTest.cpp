/*
 * Loads the AppPlayer module under various settings and checks the global tables of awards,
 * statistics and star ranks that it leaves behind. The settings must be in place before the load,
 * which is why tests change them through Start.
 */
#include "Host/Core/Globals.h"
#include "Host/System/ModuleFiles.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

// Changes settings and loads the module again, as the next start would.
class AppPlayer : public GameTest {
 protected:
  // Empty settings bring back the 143 lands of the default, and the load rebuilds the globals for
  // the tests that follow.
  ~AppPlayer() override { Start({}, {}); }

  static void Start(const Value& unlocked, const Value& force) {
    Config().Set("Max_Unlocked_Land", unlocked);
    Config().Set("ForceMaxLands", force);
    Load("AppPlayer");
  }
};

}  // namespace

TEST_F(AppPlayer, TakesTheLandsFromTheSettings) {
  struct Case {
    Value unlocked, force;
    int lands;
  };
  // The number is cut to a whole one and kept from 143 to 145: 100 gives 143, 144.9 gives 144 and
  // 1e300 gives 145. Text counts as no number, and force goes straight to 145.
  for (const Case& each : {Case{{}, {}, 143}, Case{100, {}, 143}, Case{144, {}, 144}, Case{144.9, {}, 144},
                           Case{1e300, {}, 145}, Case{-1e300, {}, 143}, Case{100, true, 145}, Case{"many", {}, 143}}) {
    Start(each.unlocked, each.force);
    EXPECT_EQ(FindGlobal("TotalLands"), Value(each.lands)) << Literal(each.unlocked);
    EXPECT_EQ(GlobalRecord("AwardList").Count(), 2 * each.lands + 5);
    // One fewer than the awards in the list, which leaves out the collector itself: 290 of 291 for
    // 143 lands.
    EXPECT_EQ(FindGlobal("AwardList.AwardCollector.requiredLevels.1"), Value(2 * each.lands + 4));
    // 21 general ones, the stars of all 145 lands, and the chests of the caves in play.
    EXPECT_EQ(GlobalRecord("AwardStatistics").Count(), 21 + 145 + each.lands - 4);
  }
}

TEST_F(AppPlayer, GivesEveryAwardAStatisticAndEveryStarCardAReward) {
  for (const Record::Entry& award : GlobalRecord("AwardList").Entries()) {
    EXPECT_TRUE(GlobalRecord("AwardStatistics").Get(award.value["requirements"][1]).IsRecord()) << ToText(award.key);
  }
  double before = 0;
  EXPECT_EQ(GlobalRecord("StarRank").Length(), 50u);
  for (const Value& rank : GlobalRecord("StarRank").List()) {
    EXPECT_TRUE(GlobalRecord("StarRewards").Get(rank["reward"])["value"].IsNumber()) << Literal(rank);
    // Starting from 0, each rank must ask for more than the one before, so the last value left in
    // before is the highest.
    EXPECT_GT(rank["requirement"].Number(), before);
    before = rank["requirement"].Number();
  }
  int stars = 0;
  for (int land = 1; land <= 143; ++land) {
    stars += FindGlobal("AwardList.StarsLand" + std::to_string(land))["requiredLevels"][1].Integer();
  }
  // The highest rank must be within reach with the stars of the 143 lands that are always there.
  EXPECT_LE(before, stars);
}

TEST_F(AppPlayer, AsksForAllStarsOfALandAndAllChestsOfACave) {
  struct Case {
    const char* award;
    int level;
  };
  for (const Case& each :
       {Case{"StarsLand1", 30}, Case{"StarsLand2", 42}, Case{"StarsLand18", 57}, Case{"StarsLand27", 54},
        Case{"StarsLand28", 90}, Case{"TreasureCave5", 15}, Case{"TreasureCave12", 30}, Case{"TreasureCave30", 45}}) {
    const Value award = GlobalRecord("AwardList").Get(each.award);
    EXPECT_EQ(award["requiredLevels"][1], Value(each.level)) << each.award;
    // The blanks keep 15 from being found inside a longer number such as 150.
    EXPECT_NE(award["description"].String().find(" " + std::to_string(each.level) + " "), std::string::npos);
  }
}
