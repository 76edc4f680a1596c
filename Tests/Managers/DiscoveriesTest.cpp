/*
 * Plays through the discovery of land 3: its pieces are found, its levels bought with gold, and
 * gems harvested from a stock that runs out. The clock is moved by hand, and players are loaded
 * again to see what was saved. The progress is on the player's card, so the one Discovery object
 * stays usable after that.
 */
#include "Host/Managers/Road/Discoveries.h"

#include "Host/Core/Table.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Paths.h"
#include "Tests/GameTest.h"

namespace {

constexpr Seconds kHour = 3600;

class DiscoveriesTest : public GameTest {
 protected:
  static void Kill() { LoadPlayers(); }
  static void Pass(Seconds time) { SetDeviceTime(DeviceTime() + time); }
  static int Gold() { return ThePlayer().Owned("Gold"); }
  static int Gems() { return ThePlayer().Owned("SpecialBlue"); }

  void FindPieces(int count = 3) const {
    // Writes the results straight to the card, so no gold for stars upsets the sums.
    for (int piece = 1; piece <= count; ++piece) ThePlayer().KeepResult(discovery.SpotOfPiece(piece), {1, 100});
  }

  const Discovery discovery = Discovery::OfLand(3).value();
};

}  // namespace

TEST_F(DiscoveriesTest, APieceComesWithTheFirstStarAlone) {
  Debug_ReachLevel(36);
  const LevelSpot spot = discovery.SpotOfPiece(2);
  Journey::Settle({.spot = spot, .result = {0, 100}});
  EXPECT_TRUE(HoldsPiece(spot));
  Journey::Settle({.spot = spot, .result = {1, 100}});
  // A better result brings no second piece, so one entry is left to show.
  Journey::Settle({.spot = spot, .result = {2, 100}});
  Kill();
  EXPECT_FALSE(HoldsPiece(spot));
  EXPECT_EQ(Literal(NextToShow("Piece")), "{3, 2}");
  MarkShown("Piece");
  EXPECT_FALSE(NextToShow("Piece"));
}

TEST_F(DiscoveriesTest, EachLevelIsPaidOnceAndNeedsAllPiecesAndTheGold) {
  FindPieces(2);
  EXPECT_NE(discovery.Buy(1), Traded::Done);
  FindPieces();
  EXPECT_EQ(discovery.Buy(1), Traded::Done);
  EXPECT_EQ(discovery.Buy(1), Traded::AlreadyDone);
  EXPECT_EQ(discovery.Buy(2), Traded::Done);
  Pass(12 * kHour);
  EXPECT_EQ(discovery.Buy(3), Traded::TooLittle);
  Kill();
  EXPECT_EQ(Gold(), 5);
  EXPECT_EQ(Gems(), 0);
  EXPECT_EQ(discovery.Level(), 2);
  EXPECT_EQ(discovery.Stock(), 150);

  Trade({.gives = {{"Gold", 100}}});
  EXPECT_EQ(discovery.Buy(3), Traded::Done);
  // Half a day at 20 a day. They leave the stock, to which the new level adds: 150 - 10 + 150 is
  // 290.
  EXPECT_EQ(Gems(), 10);  // what had gathered at the old rate
  EXPECT_EQ(discovery.Stock(), 290);
  EXPECT_EQ(discovery.Buy(4), Traded::AlreadyDone);
}

TEST_F(DiscoveriesTest, TheBarFillsInADayUntilTheStockIsUsedUp) {
  FindPieces();
  discovery.Buy(1);
  // Seven hours gather 2.9 gems, too few to take; the eighth makes it 3. The bar holds 10, so 100
  // hours give no more. After 3 + 4 * 10 the stock of 50 has 7 left.
  const std::pair<int, int> hoursAndHarvests[] = {
      {7, 0}, {1, 3}, {0, 0}, {100, 10}, {24, 10}, {24, 10}, {24, 10}, {24, 7}, {24, 0}};
  for (const auto& [hours, harvest] : hoursAndHarvests) {
    Pass(hours * kHour);
    EXPECT_EQ(discovery.Harvest(), harvest) << hours;
  }
  Kill();
  EXPECT_EQ(Gems(), 50);
  EXPECT_TRUE(discovery.IsEmpty());
}

TEST_F(DiscoveriesTest, NonsenseOnTheCardStaysWithinTheRules) {
  ThePlayer().Section("Discoveries").Set(3, Table{{"level", 9}, {"stock", 1e15}, {"since", "never"}});
  // The stock is cut to 300, and a start that is no time counts as a full bar of 30.
  EXPECT_EQ(discovery.Harvest(), 30);
  EXPECT_EQ(discovery.Stock(), 270);
  ThePlayer().Section("Discoveries").Set(3, "built");
  EXPECT_EQ(discovery.Level(), 0);
}
