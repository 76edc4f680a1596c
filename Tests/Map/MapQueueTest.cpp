/*
 * Checks what the map shows unasked when the player comes to it, and in which order. Wins, gifts
 * and prizes are booked as entries in the player's "ToShow" section, and the map works them off as
 * dialogs, bubbles and moves of the token. The tests bring about a state first, then enter the map
 * and step through with SkipTo or DismissAll. LeaveAllScreens followed by LoadPlayers plays the
 * closing of the game, after which the map has to go on from the stored player.
 */
#include "Host/Map/MapQueue.h"

#include <gmock/gmock.h>

#include "Host/Actor/Template.h"
#include "Host/Console/Walker.h"
#include "Host/Guide/Prompts.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/DailyCount.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Play/Outing.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace {

class MapQueueTest : public OnMapTest {
 protected:
  // Books the win without leaving the screen, so what follows from it waits until the map is next
  // entered.
  static void Win(int level, int score = 1000) { Journey::Settle({.spot = {level}, .result = {1, score}}); }

  // As by the end dialog's Next.
  static void WinAndGoOn(LevelSpot spot) {
    // Level 13 is played only to be away from the map. What counts is the spot that is settled and
    // handed to ComeBack.
    PlayLevel(PlayRequest::For(13, 1));
    Wait(500);
    Journey::Settle({.spot = spot, .result = {1, 1000}});
    ComeBack({.returnScreen = "MapScreen"}, {spot, /*isWon=*/true, /*goesOn=*/true});
    Wait(1000);
  }

  // Gates are named by the land they open: for land 3, the last level of land 2 is won, everything
  // that comes up is dismissed, and the click then opens the gate's dialog.
  static void StandAtGate(int land) {
    OpenAt(LastLevelOfLand(land - 1));
    Win(LastLevelOfLand(land - 1));
    SwitchToScreen("MapScreen");
    DismissAll();
    ClickOn(TheMap()->Land(land).Gate());
  }
};

}  // namespace

TEST_F(MapQueueTest, ANewPlayerWalksThroughTheFirstGates) {
  std::vector<std::string> met;
  Walker walker;
  walker.onDialog = [&](const Actor& dialog) {
    // Each name is kept at its first appearance only, so the list tells the order in which the
    // dialogs were met.
    if (!std::ranges::count(met, ToText(dialog.name))) met.push_back(ToText(dialog.name));
  };
  SwitchToScreen("MenuScreen");
  walker.WinUpTo(22);
  EXPECT_EQ(TokenAt(), PathPlace{23});

  const std::vector<std::string> inOrder = {
      "StartQuestGameDialog", "GameOverDialog_Level",   "WelcomeToStarCardRankDialog",
      "StarCardWonDialog",    "UnlockMoreLevelsDialog", "QuickQuestDialog"};
  // Other dialogs may come in between. They are taken out, so that only the order of these six is
  // compared.
  std::erase_if(met, [&](const std::string& name) { return !std::ranges::count(inOrder, name); });
  EXPECT_EQ(met, inOrder);
}

TEST_F(MapQueueTest, AWalkFindsBackFromWhereTheMapHasLed) {
  Debug_ReachLevel(45);
  // Lets the map lead away from level 45 first, which the walker then has to find again.
  SwitchToScreen("MapScreen");
  Walker().WinUpTo(45);
  EXPECT_TRUE(IsWon({45}));
}

TEST_F(MapQueueTest, ShowsWhatWasBookedInItsOrderAndAgainAfterAKill) {
  OpenAt(499);
  SetDeviceTime(DeviceTime() + kDay);
  Win(499, 6'000'000);
  // Taken after the win, so whatever gold it brought is already counted. The dialogs only tell of
  // it, and showing them again must not change the amount.
  const int gold = ThePlayer().Owned("Gold");
  SwitchToScreen("MapScreen");
  // The game is closed while this dialog is still open. It counts as not yet seen and has to be
  // the first to come again.
  ASSERT_TRUE(SkipTo("Level500Dialog"));
  LeaveAllScreens();
  LoadPlayers();

  SwitchToScreen("MapScreen");
  std::vector<std::string> shown = DismissAll();
  // Only the first three are of interest. A shorter list is filled up with empty names and fails
  // the comparison.
  shown.resize(3);
  EXPECT_THAT(shown, ElementsAre("Level500Dialog", "AwardDialog", "QuickQuestDialog"));
  EXPECT_EQ(ThePlayer().Owned("Gold"), gold);
  SwitchToScreen("MapScreen");
  EXPECT_THAT(DismissAll(), Not(Contains("Level500Dialog")));
}

TEST_F(MapQueueTest, ADialogThatCannotBeBuiltHoldsUpNothing) {
  OpenAt(16);
  ThePlayer().KeepResult({GiftsOnPath::CrateLevel()}, {.stars = 1});
  ShowLater("SignInGold", 20);
  // Without its template the dialog for the crate can't be built. The gift behind it must still be
  // shown, and the crate must stay there to be opened.
  Resources().Set("GoPEventClaimDialog", {});
  SwitchToScreen("MapScreen");
  EXPECT_TRUE(SkipTo("PennlowGoldGiftDialog"));
  EXPECT_TRUE(GiftsOnPath::CanOpenCrate());
  ExpectFault("GoPEventClaimDialog");
}

TEST_F(MapQueueTest, OffersComeOneAVisitAndTwoADay) {
  OpenAt(60);
  // A new day starts the count of offers at 0.
  SetDeviceTime(DeviceTime() + TimeToTomorrow());
  const auto offersOfAVisit = [] {
    SwitchToScreen("MapScreen");
    DismissAll();
    return CountOfToday("OffersShown");
  };
  int64_t before = 0;
  for (int visit = 0; visit < 8; ++visit) {
    const int64_t now = offersOfAVisit();
    // The exchange gives back the count after the last visit and keeps the new one, so the
    // difference is what this visit added. Eight visits may thus run 1, 2, 2 and so on, but never
    // from 0 to 2.
    EXPECT_LE(now - std::exchange(before, now), 1);
  }
  EXPECT_EQ(before, 2);
}

TEST_F(MapQueueTest, OffersComeNeitherBeforeLevel8NorAfterALoss) {
  // The offer itself always agrees, so the answer comes from the limits alone.
  const auto isOffered = [] { return OfferWithinLimits([] { return true; }); };
  Debug_ReachLevel(7);
  EXPECT_FALSE(isOffered());
  Debug_ReachLevel(8);
  EXPECT_TRUE(isOffered());

  OpenAt(60);
  SetSeen("Tips", "Offer", true);
  for (int visit = 0; visit < 3; ++visit) {  // until only offers are left to be shown
    SetDeviceTime(DeviceTime() + TimeToTomorrow());
    SwitchToScreen("MapScreen");
    DismissAll();
  }
  SetDeviceTime(DeviceTime() + TimeToTomorrow());
  QuickQuest::Renew();  // whose dialog would take the place of an offer
  MarkShown("QuickQuest");
  // The loss has to come first, as the count is that of the whole day: 0 after the loss, then 1
  // after the win. The other way round, the 1 of the win would still stand after the loss.
  for (const bool isWon : {false, true}) {
    PlayLevel(PlayRequest::For(13, 1));
    Wait(500);
    ComeBack({.returnScreen = "MapScreen"}, {{13}, isWon, /*goesOn=*/false});
    Wait(500);
    DismissAll();
    EXPECT_EQ(CountOfToday("OffersShown"), isWon);
  }
}

TEST_F(MapQueueTest, TheLastLevelEndsTheQuestOnce) {
  const int last = LastLevelOfLand(TotalLands());
  OpenAt(last);
  Win(last);
  SwitchToScreen("MapScreen");
  EXPECT_THAT(DismissAll(), Contains("QuestCompleteDialog"));
  SwitchToScreen("MapScreen");
  EXPECT_THAT(DismissAll(), Not(Contains("QuestCompleteDialog")));
}

TEST_F(MapQueueTest, AGateIsBypassedForGold) {
  StandAtGate(3);
  // Taken before the pass is bought. In the end exactly its price is missing and no pass is left,
  // as it is used up at once.
  const int gold = ThePlayer().Owned("Gold");
  EXPECT_FALSE(Top().FindVisibleChild("PaySpecialsButton"));
  Click({"UnlockNowButton"});
  Click({"PriceButton"});
  Click({"YesButton"});
  EXPECT_NE(TopName(), "UnlockMoreLevelsDialog");
  EXPECT_TRUE(SkipTo("StartQuestGameDialog"));
  // Land 2 ends with level 20, so the way goes on at 21, both for the dialog and for the token.
  EXPECT_EQ(Top()["number"], Value(21));
  EXPECT_EQ(TokenAt(), PathPlace{21});
  EXPECT_EQ(ThePlayer().Owned("Gold"), gold - ProductsOf("GatePass")[0].gold);
  EXPECT_EQ(ThePlayer().Owned("GatePass"), 0);
}

TEST_F(MapQueueTest, TheGemsBarCoversNoDialogOfTheGate) {
  StandAtGate(3);
  const Actor gem = Find("SpecialGemButton1");
  EXPECT_TRUE(IsWithinReach(gem.object()));
  // With y growing downwards, the lower edge of the gems must not lie below the upper edge of the
  // title.
  EXPECT_LE(gem.GetGlobalPoint(MidBottom).y, Top()["titleText"].GetGlobalPoint(MidTop).y);
  Click({"UnlockNowButton"});
  // The next dialog takes the gems out of reach, since they are of use only where the gate can be
  // paid with them.
  EXPECT_FALSE(IsWithinReach(gem.object()));
}

TEST_F(MapQueueTest, AGateThatFriendsHaveOpenedAsksForNothing) {
  // Leaves too little gold for a pass, so the gate can't open by way of gold in this test.
  Trade({.takes = {{"Gold", 30}}});
  StandAtGate(3);
  EXPECT_FALSE(Seen("UnlockNowButton")) << "his gold is too little for a pass";
  Gates::AskFriends([] {});
  Wait(1500);
  DismissAll();
  // An hour later the friends have helped. The click must lead straight through, without the
  // dialog that would ask for payment.
  SetDeviceTime(DeviceTime() + 3600);
  ClickOn(TheMap()->Land(3).Gate());
  EXPECT_FALSE(SkipTo("UnlockMoreLevelsDialog"));
  EXPECT_EQ(TokenAt(), PathPlace{21});
}

TEST_F(MapQueueTest, NextLeadsOnFromEveryKindOfSpot) {
  OpenAt(LastLevelOfLand(5));
  // Looks for the first land where tunnel 2 hangs on another tunnel and not on a level of the
  // path. Only there does Next lead from tunnel 1 to tunnel 2, as the second row expects.
  LevelSpot tunnel = {1, 2};
  while (!HangsOn({tunnel.number + 1, tunnel.sideLand}).IsTunnel()) ++tunnel.sideLand;
  SetSeen("DigSpotBubbles", "DigSpotIntro");  // which would lead elsewhere
  const struct {
    LevelSpot won;
    const char* dialog;
    // Left empty where the dialog has no number, as with the gate and the cave.
    Value number;
  } rows[] = {
      {{12}, "StartQuestGameDialog", 13},
      {tunnel, "StartSideLevelDialog", 2},
      {{LastLevelOfLand(5)}, "UnlockMoreLevelsDialog", {}},
      {CaveLevelsOf(5)[0], "TreasureCaveDialog", {}},
  };
  for (const auto& row : rows) {
    WinAndGoOn(row.won);
    ASSERT_TRUE(SkipTo(row.dialog)) << row.dialog;
    EXPECT_EQ(Top()["number"].AsValue(), row.number);
    DismissAll();
  }
}

TEST_F(MapQueueTest, AQuestsCupLeadsToItsLevelAndNowhereElse) {
  OpenAt(30);
  SetSeen("QuickQuest", "FirstUnlocked");  // whose bubble would come between
  for (const char* button : {"CancelButton", "OkayButton"}) {
    ShowLater("QuickQuest", true);
    WinAndGoOn({ThePlayer().ReachedLevel()});
    ASSERT_TRUE(SkipTo("QuickQuestDialog"));
    ThePlayer().Section("QuickQuest").Get("levels")[1].Set("isWon", true);
    // The two rounds take different ways to the same level, the second button of the quest's
    // dialog and its NextButton, and then leave the start dialog by the button they are named for.
    Click({button == std::string("CancelButton") ? "LevelButton2" : "NextButton"});
    NOTE_MGR().HideNoteBubble();
    EXPECT_EQ(TopName(), "StartQuestGameDialog");
    EXPECT_EQ(Top()["number"], Value(QuickQuest::Levels()[1].number));
    Click({button});
    EXPECT_FALSE(NextToShow("QuickQuest"));
    // OkayButton leaves the map, so there may be none to ask. Where there is one, the start dialog
    // must not come a second time.
    EXPECT_FALSE(TheMap() && SkipTo("StartQuestGameDialog"));
  }
}

TEST_F(MapQueueTest, TheFirstThingToBeSeenIsWhereHeHasPlayed) {
  OpenAt(35);
  PlayLevel(PlayRequest::For(13, 1));
  Wait(500);
  ComeBack({.returnScreen = "MapScreen"}, {{3}, /*isWon=*/true});
  // Goes in steps of 8 ms and stops as soon as there is a map, to catch its first view before it
  // could scroll. Level 3 lies in land 1, far from the 35 reached.
  for (int time = 0; !TheMap() && time < 3000; time += 8) Wait(8);
  EXPECT_EQ(TheMap()->LandInView(), 1);
}

TEST_F(MapQueueTest, TheMapStaysWhereHeHasPlayedWhateverIsShownThere) {
  OpenAt(120);
  SetSeen("DigSpotBubbles", "DigSpotIntro");  // which leads elsewhere
  // A land with a chain of tunnels, so that several wins in a row lead to the same place.
  int land = 2;
  while (!HangsOn({2, land}).IsTunnel()) ++land;
  for (const LevelSpot tunnel : TunnelsOf(land)) {
    PlayLevel(PlayRequest::For(13, 1));
    Wait(500);
    Journey::Settle({.spot = tunnel, .result = {3, 1000}, .specialGems = {{"SpecialRed", 35}}});
    ComeBack({.returnScreen = "MapScreen"}, {tunnel, /*isWon=*/true});
    DismissAll();
    Wait(1000);
    EXPECT_EQ(TheMap()->LandInView(), land) << tunnel.number;
  }
  // Both lessons must really have come up on the way. Otherwise the map might have stayed only
  // because there was nothing to show.
  for (const char* lesson : {"FirstSpecialGem", "FirstWorker"}) EXPECT_TRUE(HasSeen("Discoveries", lesson)) << lesson;
}

TEST_F(MapQueueTest, ALessonFarAwayLeadsBackToTheToken) {
  Debug_ReachLevel(35);
  // This lesson would come up as well, and the loop below stops at the first bubble it meets.
  SetSeen("SecretTunnels", "FirstUnlocked");
  SwitchToScreen("MapScreen");
  // Closes dialogs every 100 ms until the lesson's bubble appears, for 20 seconds at most.
  for (int turns = 0; !NOTE_MGR().IsNoteBubbleVisible() && turns < 200; ++turns, Wait(100)) {
    TheMap()->StopDialog(Top());
  }
  NOTE_MGR().HideNoteBubble();
  EXPECT_TRUE(HasSeen("QuickQuest", "FirstUnlocked"));
  Wait(1500);
  // The token stands at level 35, which must be back near the middle of the screen, at most 60
  // off.
  EXPECT_NEAR(Find("Level_35").GetGlobalCenterPoint().y, ScreenSize().y / 2, 60);
}

TEST_F(MapQueueTest, KillsBetweenAWinAndTheNextLandLoseNothingAndPayNothingTwice) {
  OpenAt(20);
  // The win adds 35 red to the 90, which makes 125, and the gate takes 100 of each color. That
  // leaves 25 red and 7 blue. A win booked twice or a gate paid twice would show in these numbers.
  Trade({.gives = {{"SpecialRed", 90}, {"SpecialGreen", 100}, {"SpecialBlue", 107}}});
  Journey::Settle({.spot = {20}, .result = {3, 1000}, .specialGems = {{"SpecialRed", 35}}});
  const int gold = ThePlayer().Owned("Gold");
  // Each life lasts 250 ms longer than the one before, so the kill falls on one step after the
  // other along the way. The loop ends when the token rests at level 21.
  for (int life = 250; TokenAt() != PathPlace{21} || !TheMap()->IsAtRest(); life += 250) {
    ASSERT_LT(life, 20'000) << "it doesn't get past " << TopName();
    LeaveAllScreens();
    LoadPlayers();
    SwitchToScreen("MapScreen");
    for (int time = 0; time < life; time += 250, Wait(250)) {
      NOTE_MGR().HideNoteBubble();
      // Return accepts what the gate's dialog offers, and Escape closes everything else. With no
      // dialog open and the gate still waiting, a tap on the marker brings its dialog back.
      if (Top()) SendKey(KeyNamed(TopName() == "UnlockMoreLevelsDialog" ? "Return" : "Escape"));
      else if (TheMap()->IsAtRest() && Gates::Waiting()) Tap(Find("CharacterMarker"));
    }
  }
  EXPECT_EQ(ThePlayer().ResultOf({20}).stars, 3);
  EXPECT_EQ(ThePlayer().Owned("Gold"), gold);
  EXPECT_EQ(ThePlayer().Owned("SpecialRed"), 25);
  EXPECT_EQ(ThePlayer().Owned("SpecialBlue"), 7);
  EXPECT_EQ(ThePlayer().Section("ToShow").List().size(), 0u);
}

TEST_F(MapQueueTest, WhatNobodyKnowsIsNotShownAndHoldsUpNothing) {
  Debug_ReachLevel(35);
  // Each kind comes with something it can't use: a wrong type, or a name or number that doesn't
  // exist.
  const std::pair<const char*, Value> unknown[] = {
      {"Claim", 5},          {"Piece", "one"},
      {"Tunnel", "deep"},    {"DigOffer", List{"Spade", 4}},
      {"Scene", "end"},      {"Milestone", "Level9999Dialog"},
      {"Award", "Land9999"}, {"StarCard", 9999},
      {"Streak", "long"},    {"SignInGold", List{}}};
  for (const auto& [kind, what] : unknown) ShowLater(kind, what);
  // Booked behind all of them, so it is only reached if none of the others blocks the queue.
  ShowLater("SignInGold", 20);
  SwitchToScreen("MapScreen");
  const std::vector<std::string> shown = DismissAll();
  EXPECT_THAT(shown, Contains("PennlowGoldGiftDialog"));
  for (const char* dialog : {"ClaimDialog", "AwardDialog", "StarCardWonDialog"})
    EXPECT_THAT(shown, Not(Contains(dialog)));
  EXPECT_EQ(ThePlayer().Section("ToShow").List().size(), 0u);
  // What was dropped is at least named in the log.
  EXPECT_THAT(Log(), testing::HasSubstr("Land9999"));
}

TEST_F(MapQueueTest, GoldForASignInThatEndsLateIsThankedFor) {
  OpenAt(12);
  // The map is already open when the sign-in ends, so the gift has to turn up without a further
  // visit.
  RaveConnect("Facebook");
  Wait(2000);
  EXPECT_TRUE(SkipTo("PennlowGoldGiftDialog"));
}

TEST_F(MapQueueTest, EachPrizeOfTheWheelIsNamedOnceIfTheGameWasClosedMeanwhile) {
  OpenAt(12);
  RaveConnect("Facebook");
  Wait(2000);
  DismissAll();
  // Two spins without the wheel's dialog leave two prizes waiting. Each gets a dialog of its own,
  // and the visit after that shows none.
  ASSERT_TRUE(SpinWheel());
  GiveSpinForVideo();
  ASSERT_TRUE(SpinWheel());
  SwitchToScreen("MapScreen");
  for (int prize = 0; prize < 2; ++prize) {
    ASSERT_TRUE(SkipTo("PowerupWheelDialog"));
    EXPECT_FALSE(TextOf("PowerupText").empty());
    SavePicture("a prize from before");
    TheMap()->StopDialog(Top());
  }
  SwitchToScreen("MapScreen");
  EXPECT_FALSE(SkipTo("PowerupWheelDialog"));
}

TEST_F(MapQueueTest, GoldOfTheWheelIsCountedOnceIfTheGameWasClosedMeanwhile) {
  OpenAt(12);
  RaveConnect("Facebook");
  Wait(2000);
  DismissAll();
  Trade({.gives = {{"WheelSpin", 100}}});
  const int before = ThePlayer().Owned("Gold");
  // Spins until a prize is gold. Before each further spin the last prize is marked as shown. The
  // loop ends right after the spin that paid, so only the gold is left waiting.
  for (; ThePlayer().Owned("Gold") == before; SpinWheel()) MarkShown("WheelPrize");
  SwitchToScreen("MapScreen");
  ASSERT_TRUE(SkipTo("PowerupWheelDialog"));
  // The gold is already owned, but the counter holds the old amount until the dialog has brought
  // it in. Adding it again would put the counter above what is owned.
  EXPECT_EQ(OnCounter("GoldButton"), before);
  Wait(3000);
  EXPECT_EQ(OnCounter("GoldButton"), ThePlayer().Owned("Gold"));
}

TEST_F(MapQueueTest, WhatADigSpotOffersIsSoldOnceEvenIfTheGameIsClosedAtOnce) {
  OpenAt(30);
  SetSeen("HideGoldConfirmation", "HideGoldConfirmation");
  ShowLater("DigOffer", List{"Hammer", 4});
  SwitchToScreen("MapScreen");
  ASSERT_TRUE(SkipTo("BuyPowerupDialog_DigSpot"));
  // No wait after the tap: the purchase and the end of the offer must both be stored by the time
  // the game closes. If only one were, the hammers would be lost or could be bought again.
  Tap(Seen("PriceButton"));
  LeaveAllScreens();
  LoadPlayers();
  EXPECT_EQ(Owned("Hammer"), 4);
  EXPECT_FALSE(NextToShow("DigOffer"));
}

TEST_F(MapQueueTest, ASlowDoubleClickOnALevelOnlyOpensItsDialog) {
  OpenAt(30);
  const Point level = Find("Level_30").GetGlobalCenterPoint();
  const int before = lives.Count();
  // Tries gaps from 0 to 688 ms between the two taps, in steps of 16 ms.
  for (int wait = 0; wait < 700; wait += 16) {
    Tap(level);
    Wait(wait);
    ASSERT_EQ(TopName(), "StartQuestGameDialog");
    // While the dialog is still on its way in, a tap on its button must not start the level, which
    // would cost a life. Once it is in place the tap is left out, since then it would rightly
    // start the level.
    if (!TheMap()->TopDialog()->IsThere()) Tap(Top().FindVisibleChild("OkayButton"));
    EXPECT_EQ(lives.Count(), before) << wait;
    DismissAll();
  }
}

TEST_F(MapQueueTest, ACardFromATimeWithMoreLandsComesToRestAtTheLastLevel) {
  const int last = LastLevelOfLand(TotalLands()), beyond = TotalLands() + 1;
  OpenAt(last);
  Win(last);
  // From here on the player's record speaks of a land that doesn't exist: the token at its gate, a
  // tunnel and a piece waiting to be shown, and a level of the quest.
  OpenLandsUpTo(beyond);
  PutTokenAt({last + 1, /*isGate=*/true});
  ShowLater("Tunnel", Table{{"number", 1}, {"sideLand", beyond}});
  ShowLater("Piece", List{beyond, 1});
  ThePlayer().Section("QuickQuest").Get("levels")[1].Set("number", last + 1);
  SwitchToScreen("MapScreen");
  DismissAll();
  // The token falls back to the last level there is, and the entries for the unknown land are
  // dropped from the queue rather than kept for each visit.
  EXPECT_EQ(TokenAt(), PathPlace{last});
  EXPECT_EQ(ThePlayer().Section("ToShow").List().size(), 0u);
  EXPECT_EQ(QuickQuest::StarToWin({last + 1}), 0);
}
