// Discoveries, dig spots, caves and jumps on the map, by the clicks of a player.

#include "Host/Core/Globals.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Map/Digging.h"
#include "Host/Map/DiscoveryMoments.h"
#include "Host/Particles/ParticleEmitter.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"

namespace {

using testing::HasSubstr;
using testing::Not;

// The discovery of land 3 stands in the fixture as a member, while the tests also spell it out as
// "Land3_Discovery_1" and as key 3 of the "Discoveries" section. Whoever moves it to another land
// has to change these together, and the level that FindAllPieces reaches as well.
class FindsTest : public OnMapTest {
 protected:
  // The dialogs that come unasked are closed. Answers their names.
  static std::set<std::string> OpenMapToBubble() {
    std::set<std::string> unasked;
    SwitchToScreen("MapScreen");
    // The loop ends once a whole second has passed with nothing on top, so a dialog that follows
    // another within that time is closed too. A bubble is left open, which is why callers who
    // don't want it go through OpenMap.
    for (Wait(1000); Top(); Wait(1000)) {
      unasked.insert(TopName());
      Top().Call("Close");
    }
    return unasked;
  }
  static void OpenMap() {
    OpenMapToBubble();
    CloseBubble();
  }

  static void CloseBubble() {
    // Without a bubble the tap would go to whatever lies at the left edge of the map.
    if (NOTE_MGR().IsNoteBubbleVisible()) Tap(Point{2, ScreenSize().y / 2});
    Wait(500);
  }

  // Beside the buttons at the map's edge, which may cover a part of it.
  static void ClickOnLand(const Actor& actor, double wait = 1000) {
    const Point center = actor.GetGlobalPoint(Center);
    // The tap is moved by a third of the actor's width towards the middle of the screen. On a
    // screen 760 wide, an actor 90 wide with its center at 600 is tapped at 570, and one with its
    // center at 100 is tapped at 130.
    Tap(center + Point{std::copysign(actor.width / 3, ScreenSize().x / 2 - center.x), 0});
    Wait(wait);
  }

  // Only the center counts, so an actor that is partly cut off by the edge still passes.
  static bool IsInView(const Actor& actor) { return Rect{{}, ScreenSize()}.Contains(actor.GetGlobalPoint(Center)); }
  static void Win(LevelSpot spot, int stars = 1) { ThePlayer().KeepResult(spot, {stars, 100}); }

  static void PassHours(int hours) {
    // The clock jumps at once, by 43200 seconds for 12 hours. The wait after it gives the open map
    // time to take notice.
    SetDeviceTime(DeviceTime() + hours * 3600);
    Wait(1500);
  }

  static Actor Bury(const char* thing) {
    Debug_ReachLevel(24);
    // The spot is written straight into the player's record, before the map is opened, so no wins
    // have to be counted first. Its level is the one just reached.
    ThePlayer().Set("DigSpot", Table{{"level", 24}, {"number", 2}, {"thing", thing}});
    OpenMap();
    return ScrollToDigSpot();
  }

  Actor Building() const { return ScrollToDiscovery(discovery); }
  void FindAllPieces() const {
    Debug_ReachLevel(36);
    // A bare result is kept for each piece. Nothing is settled as after a real game, unlike in the
    // test of the claim, which needs the gems booked.
    for (int piece = 1; piece <= 3; ++piece) Win(discovery.SpotOfPiece(piece));
  }

  // A land without a discovery would throw here, before a test begins.
  const Discovery discovery = Discovery::OfLand(3).value();
};

}  // namespace

TEST_F(FindsTest, AWinsGemsAndPieceAreClaimedAndPaidOnce) {
  Debug_ReachLevel(36);
  Trade({.gives = {{"SpecialRed", 100}}});
  Journey::Settle({.spot = discovery.SpotOfPiece(1), .result = {1, 100}, .specialGems = {{"SpecialRed", 35}}});
  // The first round leaves the dialog unanswered and the second loads the player again, so the
  // claim has to outlast a restart until it is taken.
  for (int start = 0; start < 2; ++start) {
    SwitchToScreen("EmptyScreen");
    LoadPlayers();
    SwitchToScreen("MapScreen");
    Wait(1500);
    ASSERT_EQ(TopName(), "ClaimDialog");
  }
  SavePicture("finds-claim");
  const Actor marker = TheMap()->Land(3).actor.FindChild("Worker1");
  EXPECT_FALSE(marker.visible);
  EXPECT_EQ(double(Top()["QuantityLabel1"].score), 35);
  // The 35 gems are still only in the dialog, and the counter stays at the 100 from before the
  // win.
  EXPECT_EQ(OnCounter("SpecialGemButton1"), 100);

  // The point is kept because the second tap has to hit the same place, even if the button is no
  // longer there. A claim paid twice would bring the counter to 170 instead of 135.
  const Point claim = Seen("claimButton").GetGlobalPoint(Center);
  Tap(claim);
  Tap(claim);
  Wait(1000);
  EXPECT_EQ(OnCounter("SpecialGemButton1"), 135);
  // Long enough for the piece to be shown after the gems. Only then is the marker on the land
  // visible and the queue free of both entries.
  Wait(7000);
  EXPECT_EQ(Owned("SpecialRed"), 135);
  EXPECT_TRUE(TheMap()->Land(3).actor.FindChild("Worker1").visible);
  EXPECT_FALSE(NextToShow("Claim") || NextToShow("Piece"));
}

TEST_F(FindsTest, ADiscoveryThatLacksPiecesLeadsToTheNext) {
  Debug_ReachLevel(36);
  OpenMap();
  EXPECT_FALSE(Seen("JumpDiscoveryButton"));
  ClickOnLand(Building());
  ASSERT_EQ(TopName(), "NotEnoughExplorersDialog");
  Click({"PlayButton"});
  EXPECT_TRUE(IsInView(TheMap()->Land(3).ActorOf(discovery.SpotOfPiece(1))));
  // Either answer will do, as a bubble may come at the place before the start dialog does.
  EXPECT_TRUE(TopName() == "StartSideLevelDialog" || NOTE_MGR().IsNoteBubbleVisible());
}

TEST_F(FindsTest, NothingLeadsBehindAClosedGateOrToAClosedLevelWhileOthersWait) {
  constexpr int kOpenLand = 6;
  Debug_ReachLevel(LastLevelOfLand(kOpenLand));
  // The last open land is won to its end, so the next step on the path is a closed gate, the very
  // place that none of the buttons may lead to.
  Win({LastLevelOfLand(kOpenLand)});
  // Level 3 without a stock makes these two exhausted, while lands 2 to 4 still lack pieces. Each
  // dialog opened below thus fits the state of its land.
  for (const int land : {5, kOpenLand}) ThePlayer().Section("Discoveries").Set(land, Table{{"level", 3}});
  OpenMap();
  // Run after each way. It gives the map two seconds to come to rest, checks the land in view and
  // the texts, and clears the dialogs so that the next way starts from a free map.
  const auto expectOpenPlace = [&](const std::string& way) {
    Wait(2000);
    EXPECT_LE(TheMap()->LandInView(), kOpenLand) << way;
    EXPECT_THAT(TextsIn(TheMap()), Not(HasSubstr("still locked"))) << way;
    DismissAll();
  };
  const struct {
    const char* dialog;
    int land;
    const char* button;
  } dialogs[] = {{"OutOfResourcesDialog", kOpenLand, "FindNextDiscovery"},
                 {"NotEnoughExplorersDialog", 2, "PlayButton"},
                 {"NotEnoughExplorersDialog", 3, "PlayButton"},
                 {"NotEnoughExplorersDialog", 4, "PlayButton"},
                 {"JumpDialog", kOpenLand, "JumpGateButton"}};
  for (const auto& [dialog, land, button] : dialogs) {
    Open(dialog, {land});
    Click({button}, 0);
    expectOpenPlace(dialog + std::string(" of land ") + std::to_string(land));
  }
  for (const FeedItem& item : NewsFeed::ToDo()) {
    const std::string action = item.tell().action;
    // An item without an action leads nowhere, and the one for the gate is meant to lead to the
    // gate.
    if (action.empty() || action == "OpenGate") continue;
    PerformAction(action);
    expectOpenPlace(action);
  }
}

TEST_F(FindsTest, TheGemsOfAHarvestFlyOnOverAFinishedDiscoveryThatIsTappedOnceMore) {
  FindAllPieces();
  for (const int stock : {30, 60}) {  // the last ones, and some that leave others
    ThePlayer().Section("Discoveries").Set(3, Table{{"level", 3}, {"stock", stock}});
    OpenMap();
    ClickOnLand(Building(), 100);
    // The second tap comes 100 ms after the first, while the gems are flying. One harvest takes
    // 30, so a stock of 60 must stay at 30. A second harvest would leave 0, and a dialog or bubble
    // would cover the flight.
    ClickOnLand(Building(), 450);
    EXPECT_EQ(discovery.Stock(), stock - 30);
    EXPECT_EQ(TopName(), "");
    EXPECT_FALSE(NOTE_MGR().IsNoteBubbleVisible());
  }
}

TEST_F(FindsTest, ADiscoveryIsBuiltHarvestedAndUpgraded) {
  FindAllPieces();
  OpenMap();
  // The map starts far from land 3, so the view can only get there by the button.
  TheMap()->ScrollTo({1});
  Click({"JumpDiscoveryButton"});
  const Actor building = Seen("Land3_Discovery_1");
  ASSERT_TRUE(IsInView(building));
  SavePicture("finds-ready");
  // A tap on a worker has to count as one on the building he stands at.
  ClickOnLand(building["workers"]["Worker2"]);
  CloseBubble();
  Click({"PriceButton"});
  Click({"YesButton"}, 4000);
  CloseBubble();
  EXPECT_EQ(TopName(), "");
  EXPECT_EQ(Owned("Gold"), 35);
  EXPECT_EQ(Value(building.image), "Land3_Discovery_1.png");
  EXPECT_FALSE(Seen("collectReminder"));

  PassHours(12);
  SavePicture("finds-ripe");
  EXPECT_NEAR(building.FindChild("barFilling").width, 50, 1);
  EXPECT_EQ(double(Seen("JumpDiscoveryButton")["NewMarker"].score), 1);
  Tap(Seen("collectReminder"));
  ClickOnLand(building, 450);
  EXPECT_EQ(TopName(), "") << "a hasty second tap opens the next level over the flying gems";
  SavePicture("finds-harvest");
  // Both the amount owned and the counter must still reach 5, though the place the gems started
  // from is no longer shown.
  TheMap()->ScrollTo({300});  // its land goes while the gems fly
  Wait(2000);
  EXPECT_EQ(Owned("SpecialGreen"), 5);
  EXPECT_EQ(OnCounter("SpecialGemButton3"), 5);
  EXPECT_FALSE(Find("JumpDiscoveryButton")["NewMarker"].visible);
  EXPECT_FALSE(Seen("TopBar_SpecialGems"));

  ClickOnLand(Building()["upgradeIcon"]);
  Click({"PriceButton"}, 3000);
  EXPECT_EQ(discovery.Level(), 2);
  // The upgrade takes 30 of the 35 gold. The 5 that are left don't pay for the next one, which is
  // why the last click ends in the gold dialog with the level still at 2.
  EXPECT_EQ(Owned("Gold"), 5);

  ThePlayer().Section("Discoveries").Get(3).Set("stock", 0);
  // The stock was changed behind the map's back, so the map has to be told to show the player's
  // state anew.
  TheMap()->ShowCard();
  EXPECT_TRUE(Building()["emptySign"].visible);
  SavePicture("finds-empty");
  ClickOnLand(Building());
  Click({"PriceButton"});
  EXPECT_EQ(TopName(), "GoldDialog");
  EXPECT_EQ(discovery.Level(), 2);
}

TEST_F(FindsTest, TheToDoListLeadsToWhatIsToBuildOrHarvest) {
  FindAllPieces();
  for (const char* action : {"BuildDiscovery", "HarvestDiscovery"}) {
    OpenMap();
    // Away from land 3, or the check below would pass without the action having moved anything.
    TheMap()->ScrollTo({100});
    PerformAction(action);
    EXPECT_TRUE(IsInView(Seen("Land3_Discovery_1"))) << action;
    // Sets the stage for the second round: a finished discovery with 60 in stock is there to be
    // harvested, no longer to be built.
    ThePlayer().Section("Discoveries").Set(3, Table{{"level", 3}, {"stock", 60}});
  }
}

TEST_F(FindsTest, TheTabLeadsFromOneDiscoveryDownToTheNextAndAroundAgain) {
  Debug_ReachLevel(60);
  for (const int land : {2, 3, 4}) Win(Discovery::OfLand(land)->SpotOfPiece(1));
  OpenMap();
  // One piece is won in each of lands 2, 3 and 4. The button starts at the highest, goes down, and
  // after land 2 begins again at 4.
  for (const int land : {4, 3, 2, 4}) {
    Click({"JumpDiscoveryButton"});
    EXPECT_TRUE(IsInView(Seen("Land" + std::to_string(land) + "_Discovery_1"))) << land;
  }
}

TEST_F(FindsTest, AnExhaustedDiscoveryLeadsToOneNotYetBuilt) {
  FindAllPieces();
  // With lands 2 and 3 both used up, land 4 is the nearest that is not yet built.
  for (const int land : {2, 3}) ThePlayer().Section("Discoveries").Set(land, Table{{"level", 3}});
  OpenMap();
  EXPECT_EQ(double(Building().alpha), 153);
  ClickOnLand(Building());
  ASSERT_EQ(TopName(), "OutOfResourcesDialog");
  Click({"FindNextDiscovery"});
  EXPECT_TRUE(IsInView(Seen("Land4_Discovery_1")));
}

TEST_F(FindsTest, ADigSpotPaysOnceAndOpensTheDialogOfItsFind) {
  const struct {
    const char *thing, *dialog, *button;
    // Both numbers are counted from before the tap, not from each other. Gold with YesButton gives
    // 3 for the find and 3 more for the video, hence 3 and then 6. A hammer is only offered, so it
    // stays at 0 unless bought.
    int atTheTap, afterTheButton;
  } cases[] = {
      {"SpecialBlue", "ClaimDialog", "claimButton", 15, 15},
      {"Gold", "GoldDialog_DigSpot", "CancelButton", 3, 3},
      {"Gold", "GoldDialog_DigSpot", "YesButton", 3, 6},
      {"Hammer", "BuyPowerupDialog_DigSpot", "NoThanksButton", 0, 0},
      {"Hammer", "BuyPowerupDialog_DigSpot", "PriceButton", 0, 4},
  };
  // Otherwise the price button would first ask for a confirmation, and the hammers would not be
  // bought by one click.
  SetSeen("HideGoldConfirmation", "HideGoldConfirmation");
  for (const auto& c : cases) {
    SCOPED_TRACE(std::string(c.thing) + " " + c.button);
    // The cases share one player, whose goods add up from case to case, so only differences are
    // compared.
    const int before = Owned(c.thing);
    const Actor spot = Bury(c.thing);
    const double goldShown = OnCounter("GoldButton");
    Tap(spot);
    Wait(200);
    EXPECT_EQ(OnCounter("GoldButton"), goldShown) << "it is still on its way";
    // The same spot is hit a second time while its find is on the way. It must not pay again.
    ClickOn(spot, 1200);
    EXPECT_EQ(Owned(c.thing) - before, c.atTheTap);
    CloseBubble();
    Wait(1000);
    ASSERT_EQ(TopName(), c.dialog);
    Click({c.button}, 5000);
    EXPECT_EQ(TopName(), "");
    EXPECT_EQ(Owned(c.thing) - before, c.afterTheButton);
    EXPECT_FALSE(spot);
  }
}

TEST_F(FindsTest, TheFirstDigSpotIsPointedOutAndTakesTheTapThatItsBubbleAsksFor) {
  Debug_ReachLevel(24);
  // Here the spot comes from counted wins, as in play, and not from a record written by Bury.
  for (int win = 0; win < 3; ++win) DigSpots::CountWin();
  // The bubble stays open on purpose: the tap below has to reach the spot although the bubble is
  // up.
  OpenMapToBubble();
  SavePicture("finds-dig-spot");
  const Actor spot = Seen("DigSpot");
  ASSERT_TRUE(spot["tapHereIndicator"]);
  ClickOn(spot, 1200);
  EXPECT_FALSE(DigSpots::Buried());
  EXPECT_FALSE(spot["tapHereIndicator"]);
  CloseBubble();
  for (const char* lesson : {"DigSpotIntro", "DigSpotOuttro"}) EXPECT_TRUE(HasSeen("DigSpotBubbles", lesson)) << lesson;
}

TEST_F(FindsTest, FoundGemsAreNotCountedBeforeTheyAreClaimed) {
  const Actor spot = Bury("SpecialBlue");
  Tap(spot);
  Wait(800);
  // The gems belong to the player from the tap on, so closing the game would not lose them. The
  // counter follows only after the claim.
  EXPECT_EQ(Owned("SpecialBlue"), 15);
  EXPECT_EQ(OnCounter("SpecialGemButton2"), 0);
  Wait(1000);
  CloseBubble();
  Wait(1000);
  ASSERT_EQ(TopName(), "ClaimDialog");
  EXPECT_EQ(OnCounter("SpecialGemButton2"), 0);
  Click({"claimButton"});
  EXPECT_EQ(OnCounter("SpecialGemButton2"), 15);
}

TEST_F(FindsTest, AVideoDoublesTheGoldAlsoForWhoHasClosedItsDialog) {
  Tap(Bury("Gold"));
  Wait(3000);
  Click({"YesButton", "CancelButton"}, 1000);
  EXPECT_EQ(TopName(), "");
  Wait(3000);
  // 3 for the find and 3 for the video on top of the 50 from the start. The second half arrives
  // although its dialog is gone.
  EXPECT_EQ(Owned("Gold"), 50 + 6);
}

TEST_F(FindsTest, ASparkleThatCannotBeStoppedIsAFaultAndNoMore) {
  Bury("Gold");
  // A number where a function is expected makes the call fail once the land scrolls out of view.
  // The fault must be reported and the map go on.
  GlobalRecord("Scripts").Set("DigSpot_StopSparkling", 5);
  TheMap()->ScrollTo({300});
  ExpectFault("The end of the sparkle");
}

TEST_F(FindsTest, ADigSpotsSparkleGoesWithItsLand) {
  const Actor spot = Bury("Gold");
  // Taken before the map scrolls, so that this very emitter can be asked afterwards.
  const Ref<ParticleEmitter> sparkle = dynamic_cast<ParticleEmitter*>(spot["currentEmitter"].AsValue().ObjectOrNull());
  ASSERT_FALSE(sparkle->IsDone());
  TheMap()->ScrollTo({300});
  EXPECT_TRUE(sparkle->IsDone());
}

TEST_F(FindsTest, JumpLeadsToALandsFirstLevel) {
  Debug_ReachLevel(200);
  OpenMap();
  TheMap()->ScrollTo({90});
  Click({"MapButton"}, 1000);
  SavePicture("finds-jump");
  // The entry is hit by its place in the list, 50 to the left of and 30 below the upper right
  // corner. If the list is laid out or scrolled differently, another land is hit than the one that
  // begins with level 81.
  Tap(Top()["ScrollableArea"].GetGlobalPoint(TopRight) + Point{-50, 30});
  Wait(1000);
  EXPECT_EQ(TopName(), "");
  EXPECT_TRUE(IsInView(Seen("Level_81")));
}

TEST_F(FindsTest, ACavesSuperChestIsPaidByClaimAlone) {
  Debug_ReachLevel(67);
  EXPECT_TRUE(OpenMapToBubble().contains("WelcomeToTreasureCaveDialog"));
  // The welcome belongs to the first visit only, so opening the map again must not bring it back.
  EXPECT_FALSE(OpenMapToBubble().contains("WelcomeToTreasureCaveDialog"));
  CloseBubble();
  const auto enter = [] {
    Click({"JumpTreasureCavesButton"});
    Click({"JumpTreasureCaveButton"}, 2000);
  };
  enter();
  ClickOn(Seen("TreasureCaveLevel2")["PlayButton"]);
  Click({"ViewPrizesButton"}, 4000);
  ASSERT_EQ(TopName(), "TreasureCavePrizeDialog");
  EXPECT_FALSE(Seen("ClaimButton"));
  Click({"CancelButton"});
  ClickOn(Seen("TreasureCaveLevel1")["PlayButton"], 2000);
  EXPECT_EQ(TopName(), "StartSideLevelDialog");

  // From here on all levels of the cave are won, and its chest can be claimed.
  for (const LevelSpot spot : CaveLevelsOf(5)) Win(spot, 2);
  OpenMap();
  enter();
  EXPECT_TRUE(Seen("TreasureCaveLevel1.PlayButton")) << "a chest is left";
  Click({"ClaimButton"}, 3000);
  Click({"CancelButton"});
  EXPECT_EQ(Owned("Gold"), 50);
  // The first click opens the prize dialog, and the next two hit its button in quick succession.
  // The chest holds 10 gold, so 70 would mean that it was paid twice. Leaving by CancelButton
  // above paid nothing.
  enter();
  Click({"ClaimButton"}, 3000);
  Click({"ClaimButton"}, 0);
  Click({"ClaimButton"}, 3000);
  EXPECT_EQ(TopName(), "");
  EXPECT_EQ(Owned("Gold"), 60);
  EXPECT_FALSE(Find("JumpTreasureCavesButton")["NewMarker"].visible);
  enter();
  EXPECT_FALSE(Seen("ClaimButton") || Seen("ViewPrizesButton"));
}
