/*
 * Wins levels and digs up what they bury, checking when a find appears, where it lies, what it
 * pays and that it pays once. Players are loaded again in between to show what was saved.
 */
#include "Host/Managers/Road/DigSpots.h"

#include <map>

#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

class DigSpotsTest : public GameTest {
 protected:
  static void Win(int from, int to) {
    for (int level = from; level <= to; ++level) Journey::Settle({.spot = {level}, .result = {1, 100}});
  }

  static BuriedFind DigNext() {
    while (!DigSpots::Buried()) DigSpots::CountWin();
    return DigSpots::Dig().value();
  }
};

}  // namespace

TEST_F(DigSpotsTest, EveryThirdWinFromLand3BuriesAFindThatFollowsTheToken) {
  Debug_ReachLevel(15);
  Win(15, 19);
  EXPECT_FALSE(DigSpots::Buried());
  Debug_ReachLevel(21);
  Win(21, 22);
  // A game without a star is no win, so the third win is the one below.
  Journey::Settle({.spot = {23}});
  EXPECT_FALSE(DigSpots::Buried());
  Win(23, 23);
  const BuriedFind first = DigSpots::Buried().value();
  EXPECT_EQ(first.level, 24);
  // Three more wins bury nothing new; the first find moves along from 24 to 27.
  Win(24, 26);
  LoadPlayers();
  EXPECT_EQ(DigSpots::Buried()->level, 27);

  EXPECT_EQ(DigSpots::Dig()->goods.thing, first.goods.thing);
  LoadPlayers();
  EXPECT_FALSE(DigSpots::Dig());
  EXPECT_TRUE(first.goods.thing.starts_with("Special"));
  EXPECT_EQ(ThePlayer().Owned(first.goods.thing), 15);
}

TEST_F(DigSpotsTest, MostFindsAreGemsAndOffersGiveNothing) {
  Debug_ReachLevel(21);
  const OneWrite write;
  std::map<int, int> byAmount;
  for (int dig = 0; dig < 500; ++dig) ++byAmount[DigNext().goods.amount];
  // Chance alone strays by about 11 from 300 of 500 and by about 7 from 50, so these margins leave
  // room.
  EXPECT_NEAR(byAmount[15], 300, 50);
  EXPECT_NEAR(byAmount[4], 50, 30);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 50 + 3 * byAmount[3]);
  EXPECT_EQ(ThePlayer().Owned("Hammer"), 0);
}

TEST_F(DigSpotsTest, AVideoPaysTheGoldOnceMore) {
  Debug_ReachLevel(21);
  while (DigNext().goods.thing != "Gold") continue;
  // Digging has already added 3 to the 50. A failed video leaves the offer open, and the second
  // Yes finds it used up.
  for (const auto& [answer, gold] : {std::pair{"Fail", 53}, {"Yes", 56}, {"Yes", 56}}) {
    Config().Set("StandIn_Video", answer);
    DigSpots::DoubleGold([] {});
    Wait(5000);
    EXPECT_EQ(ThePlayer().Owned("Gold"), gold) << answer;
  }

  while (DigNext().goods.thing != "Gold") continue;
  // Ends the offer: the video would still say Yes, but 56 + 3 stays 59.
  DigSpots::CollectGold();
  DigSpots::DoubleGold([] {});
  Wait(5000);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 59);
}
