/*
 * Plays levels and daily challenges through Journey and checks lives, gold, gems, gates, tunnels,
 * caves and the token on the path. Begin takes the life and the boosts; Settle books the result
 * and gives the life back after a win. Kill loads the players again, so what a test finds
 * afterwards had been saved. Pass moves the clock, on which lives, friends' help and streaks
 * depend.
 */
#include "Host/Managers/Journey/Journey.h"

#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

class JourneyTest : public GameTest {
 protected:
  // What isn't on the card is gone.
  static void Kill() { LoadPlayers(); }

  static int Lives() { return lives.Count(); }
  static int Gold() { return ThePlayer().Owned("Gold"); }
  static void Pass(Seconds time) { SetDeviceTime(DeviceTime() + time); }

  // Needs an open spot and a life, or Begin refuses. A loss costs one life, so a test can lose
  // only as often as it has lives.
  static EndGameStats Play(LevelSpot spot, int stars, std::vector<Goods> gems = {}) {
    EXPECT_TRUE(Journey::Begin(spot, {}));
    return Journey::Settle({.spot = spot, .result = {stars, 1000}, .specialGems = gems});
  }

  // Settles without a Begin, so no life is at stake. The default day is read at each call and
  // follows Pass.
  static void PlayChallenge(int medals, int64_t day = Today()) {
    Journey::Settle({.challengeDay = day, .result = {medals, 1000}});
  }

  // The gate into land 3 costs 100 of each colour.
  static void StandAtGate() {
    Debug_ReachLevel(20);
    Play({20}, 1);
    ASSERT_EQ(Gates::Waiting(), 3);
  }
};

std::string Text(const std::vector<Goods>& list) {
  std::string text;
  for (const Goods& goods : list) text += goods.thing + " " + std::to_string(goods.amount) + ";";
  return text;
}

}  // namespace

TEST_F(JourneyTest, AKillInALevelCostsTheLifeAndTheBoosts) {
  Trade({.gives = {{"SpinSaver", 2}}});
  ASSERT_TRUE(Journey::Begin({1}, {"SpinSaver"}));
  Kill();
  EXPECT_EQ(Lives(), 4);
  EXPECT_EQ(ThePlayer().Owned("SpinSaver"), 1);
  // One boost is lacking, so the whole start is refused, and neither the life nor the SpinSaver he
  // has is taken.
  EXPECT_FALSE(Journey::Begin({1}, {"SpinSaver", "StartBurst"}));
  EXPECT_EQ(Lives(), 4);
  EXPECT_EQ(ThePlayer().Owned("SpinSaver"), 1);
}

TEST_F(JourneyTest, TheBoostThatALevelTeachesIsFreeThere) {
  Debug_ReachLevel(9);
  Trade({.gives = {{"SpinSaver", 2}}});
  for (const auto& [level, left] : {std::pair{9, 2}, {8, 1}}) {
    ASSERT_TRUE(Journey::Begin({level}, {"SpinSaver"}));
    EXPECT_EQ(ThePlayer().Owned("SpinSaver"), left) << level;
  }
}

TEST_F(JourneyTest, AWinIsOnTheCardBeforeItIsShown) {
  Debug_ReachLevel(12);
  const EndGameStats stats = Play({12}, 2, {{"SpecialBlue", 35}});
  Kill();
  EXPECT_EQ(Lives(), 5);
  EXPECT_EQ(ThePlayer().ReachedLevel(), 13);
  EXPECT_EQ(Gold(), stats.oldGold + 1 + 3);
  EXPECT_EQ(ThePlayer().Owned("SpecialBlue"), 35);
  EXPECT_TRUE(NextToShow("Claim"));
  // The token waits for its walk to be shown, while the card already counts level 13.
  EXPECT_EQ(TokenAt(), PathPlace{12});
  EXPECT_EQ(TokenBelongsAt(), PathPlace{13});
}

TEST_F(JourneyTest, ALossKeepsOnlyItsScore) {
  Debug_ReachLevel(12);
  Play({12}, 0, {{"SpecialBlue", 35}});
  Kill();
  EXPECT_EQ(Lives(), 4);
  EXPECT_EQ(ThePlayer().Owned("SpecialBlue"), 0);
  EXPECT_EQ(ThePlayer().ResultOf({12}).score, 1000);
  EXPECT_EQ(ThePlayer().ReachedLevel(), 12);
}

TEST_F(JourneyTest, AWinGivesBackOnlyTheLifeThatIsStillMissing) {
  ASSERT_TRUE(Journey::Begin({1}, {}));
  // A day brings the missing life back by itself, so the win must not make six.
  Pass(kDay);
  Journey::Settle({.spot = {1}, .result = {1, 1}});
  EXPECT_EQ(Lives(), 5);

  Trade({.gives = {{"Lives", 6}}});
  // Goes from 11 to 10 and back, so the win isn't held to the usual five.
  Play({1}, 1);
  EXPECT_EQ(Lives(), 11);

  Trade({.takes = {{"Lives", 11}}, .gives = {{"InfiniteLives", 5}}});
  // With endless lives none is spent, so none is added to the 0.
  Play({1}, 1);
  EXPECT_EQ(Lives(), 0);
}

TEST_F(JourneyTest, TunnelsOfOneOriginOpenOneAfterTheOther) {
  int chained = 0;
  for (int land = 2; land <= TotalLands(); ++land) {
    for (const LevelSpot tunnel : TunnelsOf(land)) {
      const LevelSpot before = HangsOn(tunnel);
      // Counts each tunnel that hangs on another but plays only the first; the check at the end
      // fails if there was none.
      if (!before.IsTunnel() || ++chained > 1) continue;
      // The level where the tunnel branches off is behind him, so only the tunnel before it still
      // bars the way.
      Debug_ReachLevel(tunnel.Entry()["branchOrigin"].Integer() + 1);
      EXPECT_FALSE(IsOpen(tunnel));
      Play(before, 1);
      EXPECT_TRUE(IsOpen(tunnel));
      EXPECT_EQ(NextToShow("Tunnel")["number"], tunnel.number);
    }
  }
  EXPECT_GT(chained, 0);
}

TEST_F(JourneyTest, AGateTakesAllItsGemsOrNone) {
  StandAtGate();
  EXPECT_FALSE(IsOpen({21}));
  EXPECT_EQ(ThePlayer().ReachedLevel(), 20);
  Trade({.gives = {{"SpecialRed", 130}, {"SpecialBlue", 100}, {"SpecialGreen", 99}}});
  // One green is lacking, so the red and blue that would do are left alone.
  EXPECT_FALSE(Gates::OpenWithGems());
  EXPECT_EQ(ThePlayer().Owned("SpecialRed"), 130);
  Trade({.gives = {{"SpecialGreen", 200}}});
  Play({3}, 1);
  EXPECT_EQ(Gates::WinsToGo(), 3) << "now he can pay";
  EXPECT_TRUE(Gates::OpenWithGems());
  EXPECT_FALSE(Gates::OpenWithGems());
  Kill();
  EXPECT_TRUE(IsOpen({21}));
  EXPECT_EQ(ThePlayer().Owned("SpecialRed"), 30);
  EXPECT_EQ(ThePlayer().Owned("SpecialGreen"), 199);
}

TEST_F(JourneyTest, AGateThatAsksTwiceForTheSameGemsTakesThemTwice) {
  StandAtGate();
  Config().Set("BaseCost_Gate3_1_Type", "SpecialRed");
  Trade({.gives = {{"SpecialRed", 199}, {"SpecialBlue", 100}}});
  // The gate now wants 200 red. Each demand of 100 alone would be met by 199, so they must be
  // added up before paying.
  EXPECT_FALSE(Gates::OpenWithGems());
  EXPECT_FALSE(IsOpen({21}));
  Trade({.gives = {{"SpecialRed", 1}}});
  EXPECT_TRUE(Gates::OpenWithGems());
  EXPECT_EQ(ThePlayer().Owned("SpecialRed"), 0);
}

TEST_F(JourneyTest, AGateOpensWithoutGemsInThreeWays) {
  // Each pair stops just short and then completes: two wins and a third; 3599 seconds after asking
  // and one more; a lost game, which doesn't count, and a bought pass.
  const std::function<void()> ways[][2] = {
      {[] {
         for (int win = 0; win < 2; ++win) Play({3}, 1);
       },
       [] { Play({3}, 1); }},
      {[] { Gates::AskFriends([] {}), Wait(1500), Pass(3599); }, [] { Pass(1); }},
      {[] { Play({3}, 0); }, [] { BuyWithGold(ProductsOf("GatePass")[0]); }},
  };
  for (const auto& [nearly, rest] : ways) {
    ClearThePlayer();
    StandAtGate();
    nearly();
    EXPECT_FALSE(Gates::OpenIfFree());
    rest();
    EXPECT_TRUE(Gates::OpenIfFree());

    for (int level = 21; level <= 35; ++level) Play({level}, 1);
    EXPECT_FALSE(Gates::OpenIfFree()) << "the next gate";
  }
}

TEST_F(JourneyTest, CardsOfOtherTimesFindTheirPlace) {
  // Results go straight to the card, past the gates, so the open land has to be worked out from
  // them.
  for (int level = 1; level <= 40; ++level) ThePlayer().KeepResult({level}, {.stars = 1});
  EXPECT_EQ(ThePlayer().OpenLand(), 4) << "from before there were gates";
  EXPECT_EQ(TokenBelongsAt(), PathPlace{41});

  const int last = LastLevelOfLand(TotalLands());
  for (int level = 41; level <= last + 30; ++level) ThePlayer().KeepResult({level}, {.stars = 1});
  OpenLandsUpTo(TotalLands() + 2);
  PutTokenAt({last + 31});
  EXPECT_EQ(ThePlayer().ReachedLevel(), last) << "from a game with more lands";
  EXPECT_EQ(TokenAt(), TokenBelongsAt());
  EXPECT_EQ(Gates::Waiting(), 0);
}

TEST_F(JourneyTest, ACavesChestsAndPrizeArePaidOnce) {
  Debug_ReachLevel(66);
  const std::vector<LevelSpot> levels = CaveLevelsOf(5);
  for (const LevelSpot level : levels) {
    EXPECT_FALSE(Caves::ClaimPrize(5));
    ASSERT_TRUE(IsOpen(level));
    // A level opens when the one before is won. The last has no next one to look for.
    EXPECT_FALSE(level != levels.back() && IsOpen({level.number + 1, 5}));
    Play(level, 1);
  }
  Play(levels[0], 2);
  EXPECT_EQ(ThePlayer().Owned(Caves::InChest(levels[0], 2).thing), 20);
  EXPECT_TRUE(Caves::ClaimPrize(5));
  Kill();
  EXPECT_FALSE(Caves::ClaimPrize(5));
  // Five first chests with 2 gold each and the prize of 10; the second chest held 20 of another
  // thing.
  EXPECT_EQ(Gold(), 50 + 5 * 2 + 10);
  EXPECT_FALSE(Caves::IsCompleted(5));

  Config().Set("GoldEnabled", false);
  Play(levels[1], 2);
  EXPECT_EQ(ThePlayer().Owned(Caves::InChest(levels[1], 2).thing), 0) << "without gold the chests stay closed";
}

TEST_F(JourneyTest, SpecialGemsGoByTheLevelUnlessSettingsSayOtherwise) {
  EXPECT_EQ(Text(SpecialGemsAt({10})), "");
  EXPECT_EQ(Text(SpecialGemsAt({12})), "SpecialBlue 1;");
  EXPECT_EQ(Text(SpecialGemsAt({2, 3})), "SpecialRed 1;");
  // A copied level follows the settings of its source, so these are set under the source's name.
  const LevelSpot copy = CaveLevelsOf(5)[0], source = LevelSpot::Of(copy.Entry()["alias"].View());
  const std::string level = "Level" + std::to_string(source.number);
  Config().Set("PlaceSpecialGem_" + level + "_4", "SpecialRed");
  Config().Set("MultiplySpecialGem_" + level, 3);
  EXPECT_EQ(Text(SpecialGemsAt(copy)), "SpecialRed 3;");
  EXPECT_EQ(Text(ByKind(ByColor(SpecialGemsAt(copy)))), "SpecialRed 3;");
  Config().Set("PlaceSpecialGem_" + level + "_20", "SpecialGreen");
  EXPECT_EQ(Text(SpecialGemsAt(copy)), "SpecialRed 3;SpecialGreen 3;");
  Config().Set("PlaceSpecialGem_Level12_1", "");
  EXPECT_EQ(Text(SpecialGemsAt({12})), "");
}

TEST_F(JourneyTest, AStreakPaysMoreEachDayAndBeginsAnewAfterSevenOrAGap) {
  for (const int day : {1, 2, 3, 4, 5, 6, 7, 1, 2}) {
    const int before = Gold();
    PlayChallenge(1);
    PlayChallenge(2);
    PlayChallenge(2);
    // The first and second medal pay 1 and 3, the streak twice its day: 6 on day 1, 18 on day 7.
    // The third game adds nothing.
    EXPECT_EQ(Gold() - before, 1 + 3 + 2 * day);
    Kill();
    Pass(kDay);
  }
  EXPECT_EQ(StatisticOf("challenges"), 9);
  EXPECT_EQ(Lives(), 5);
  // A day without a medal has a result, yet it breaks the streak.
  PlayChallenge(0);
  Pass(kDay);
  EXPECT_TRUE(DailyChallenge::HasResultsOfYesterday());
  EXPECT_EQ(DailyChallenge::DayOfStreak(Today()), 1);
}

TEST_F(JourneyTest, AChallengeCountsForTheDayOnWhichItBegan) {
  ASSERT_TRUE(Journey::BeginChallenge({}));
  Pass(kDay);
  // Hands over the day kept since BeginChallenge, so the medals go to yesterday and today is the
  // second day of the streak.
  PlayChallenge(3, *Journey::BegunGame()->challengeDay);
  EXPECT_EQ(DailyChallenge::ResultOf(Today()).stars, 0);
  EXPECT_EQ(DailyChallenge::DayOfStreak(Today()), 2);
}
