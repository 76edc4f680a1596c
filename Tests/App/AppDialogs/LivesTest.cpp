// Lives, power-ups and the wheel.

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/Rings.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Shop/Videos.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Host/Play/Outing.h"
#include "Host/System/Files.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

namespace {

using testing::HasSubstr;

// Clicks through the dialogs for lives, rings, boosts, videos and the wheel and checks what the
// player owns afterwards. UseUp and Buy change his possessions, and the StandIn_ settings choose
// how friends and videos answer, so they are set before the step that asks. Wait lets the game
// run, while Pass moves the device's clock and then lets the game run for a second to notice it.
// WheelTest adds a wheel that is open and connected.
class LivesTest : public ClickingTest {
 protected:
  // The mode is global, so a test that sets it would otherwise hand it on to the next.
  ~LivesTest() override { isTicketMode = false; }

  static void UseUp(const char* thing) { Trade({.takes = {{thing, 5}}}); }
  static int Lives() { return lives.Count(); }
  static void Pass(Seconds time) {
    SetDeviceTime(DeviceTime() + time);
    Wait(1000);
  }

  // The confirmation comes only the first time.
  static void Buy(const char* button) {
    Click({button});
    if (TopName() == "ConfirmGoldPurchaseDialog") Click({"YesButton"});
  }
};

class WheelTest : public LivesTest {
 protected:
  WheelTest() {
    Open("PowerupWheelDialog");
    Click({"facebookConnectButton"});
  }

  // Adds up the kinds of things the wheel can give. The difference before and after a spin is then
  // the amount won, whichever prize it was.
  static int Wealth() {
    int sum = 0;
    for (const char* thing : {"Gold", "Hammer", "ContinueToken", "StartBurst", "SpinSaver", "Shifter"}) {
      sum += Owned(thing);
    }
    return sum;
  }

  static void Spin() {
    Click({"StopButton", "WheelButton"});
    Wait(10'000);
  }
};

}  // namespace

TEST_F(LivesTest, TheWaitEndsWithTheNextLifeOrOnTheMountainWithTheNextTicket) {
  UseUp("Lives");
  UseUp("Tickets");
  Open("NoMoreLivesDialog");
  Pass(10 * 60);
  // A life takes 30 minutes. Ten have passed, and the waits take a second or two more, so a little
  // under 20 are left and only the start of the text is certain.
  EXPECT_THAT(TextOf("TimeToNextLife"), testing::StartsWith("19:5"));
  Pass(20 * 60);
  // The dialog has closed by itself, as the life it waited for has come.
  EXPECT_EQ(TopName(), "");

  isTicketMode = true;
  Open("NoMoreLivesDialog");
  EXPECT_EQ(TextOf("titleText"), "No More Tickets");
  Click({"MoreLivesNowButton"});
  Buy("PriceButton_better");
  EXPECT_EQ(tickets.Count(), 11);
  EXPECT_EQ(TopName(), "");
}

TEST_F(LivesTest, InfiniteOnesSayHowLongTheyLast) {
  lives.MakeInfinite(2 * 3600);
  Open("GetMoreLivesDialog");
  Pass(60);
  EXPECT_FALSE(Seen("FullLabel"));
  EXPECT_EQ(TextOf("TextLabel"), "Infinite Lives");
  // Two hours less the minute that passed are 1:59:00, and the waits bring that just below.
  EXPECT_THAT(TextOf("TimeToNextLife"), testing::StartsWith("1:58:5"));
  Pass(2 * 3600);
  EXPECT_TRUE(Seen("FullLabel"));
}

TEST_F(LivesTest, EachPackGivesWhatItsPanelSays) {
  const struct {
    bool isFull, isBestInfinite;
    const char* button;
    int gold, lives, minutes;
  } rows[] = {
      {false, false, "PriceButton", 12, 5, 0},       {false, false, "PriceButton_best", 36, 18, 0},
      {false, true, "PriceButton_best", 36, 0, 120}, {true, false, "PriceButton_better", 20, 5, 60},
      {true, false, "PriceButton_best", 36, 5, 120},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.button + std::to_string(row.lives));
    // Each row counts from a new player with 50 gold and five lives, so no purchase carries over
    // to the next.
    ClearThePlayer();
    Config().Set("IAP_InfiniteLivesWithMaxLivesBest", row.isBestInfinite);
    if (!row.isFull) UseUp("Lives");
    SwitchToScreen("MapScreen");
    Wait(5000);
    Click({"LivesButton", "MoreLivesNowButton"});
    EXPECT_EQ(TextOf(row.button), std::to_string(row.gold));
    Buy(row.button);
    EXPECT_EQ(Owned("Gold"), 50 - row.gold);
    EXPECT_EQ(Lives(), row.lives);
    // Rounds up to whole minutes, since the clicks have used some seconds: 7196 seconds left give
    // 7255 / 60 = 120, and none left give 59 / 60 = 0.
    EXPECT_EQ((lives.TimeToInfiniteEnd() + 59) / 60, row.minutes);
  }
}

TEST_F(LivesTest, WhoDeclinesMayAskHisFriendsOnceADayAndTakesTheirLivesFromTheInbox) {
  UseUp("Lives");
  Open("NoMoreLivesDialog");
  Click({"CancelButton", "facebookConnectButton", "AskFriendsButton", "OkayButton"});
  // On the second time the same day, declining just closes the dialog and offers no friends.
  Open("NoMoreLivesDialog");
  Click({"CancelButton"});
  EXPECT_EQ(TopName(), "");
  EXPECT_EQ(Lives(), 0);

  Config().Set("StandIn_Friends", "Fail");
  Open("MessagesDialog");
  Click({"CheckAllButton", "AcceptButton"});
  EXPECT_EQ(TopName(), "CouldNotAcceptGiftDialog");
  Click({"OkayButton"});
  EXPECT_EQ(TopName(), "");
  // A failed acceptance must leave all three messages in the inbox, so that he can try again.
  EXPECT_EQ(Inbox().size(), 3u);

  Config().Set("StandIn_Friends", "Yes");
  Open("MessagesDialog");
  EXPECT_FALSE(Seen("AcceptButton").active) << "nothing is ticked";
  ClickOn(Seen("ScrollableArea").FindChild("checkBox"));
  Click({"AcceptButton"});
  // The player is loaded anew, so the life must have been kept and not only counted in memory.
  LoadPlayers();
  EXPECT_EQ(Lives(), 1);
  EXPECT_THAT(Inbox(), testing::ElementsAre("Bruno (bot)", "Chiyo (bot)"));

  // The same request is made twice without a wait, so the second comes before the first is
  // through. Only one life may follow, from 1 to 2.
  for (int twice = 0; twice < 2; ++twice) AcceptLives({1}, [] {});
  Wait(1000);
  EXPECT_EQ(Lives(), 2);
}

TEST_F(LivesTest, AFriendInNeedIsHelpedOnce) {
  SignIn();
  Wait(1000);
  Open("FriendsStuckDialog");
  Click({"CheckAllButton", "AcceptButton"});
  Open("FriendsStuckDialog");
  EXPECT_TRUE(Seen("EmptyText"));
  Pass(kDay);
  EXPECT_TRUE(FriendInNeed());
}

TEST_F(LivesTest, TheNotificationSwitchShowsOnlyWhereAllowedAndIsKept) {
  // The number 1 is not the value true, and only true allows the switch.
  Config().Set("LocalNotifications_AllowedForFullLives", 1);
  Open("NotificationsDialog");
  EXPECT_FALSE(Seen("GetNotificationSwitch"));
  Config().Set("LocalNotifications_AllowedForFullLives", true);
  Open("NotificationsDialog");
  Click({"GetNotificationSwitch"});
  EXPECT_THAT(*ReadDataFile("settings.cfg"), HasSubstr("LocalNotifications_PlayerEnabledForFullLives = false"));
  UseUp("Lives");
  Open("NoMoreLivesDialog");
  EXPECT_FALSE(Seen("GetNotificationSwitch")["switchedOn"]);
}

TEST_F(LivesTest, ARingTellsFromWhichLevelItIsSold) {
  // With this much gold the price cannot be what keeps the second ring from him.
  Trade({.gives = {{"Gold", 600}}});
  Debug_ReachLevel(10);
  Open("RingStoreDialog");
  Buy("rillaneVisionButton");
  EXPECT_EQ(Owned("HintRing"), 1);
  Click({"extraLifeButton"});
  EXPECT_THAT(std::string(Find("MainText").text), HasSubstr("20"));
  EXPECT_EQ(Owned("LifeRing"), 0);
}

TEST_F(LivesTest, RingsAreBoughtOnceAndWork) {
  Trade({.gives = {{"Gold", 600}}});
  Debug_ReachLevel(20);
  Open("RingStoreDialog");
  // The second click on extraLifeButton must not pay again: of his 50 + 600 gold the two rings
  // take 400, which leaves the 250 checked below.
  for (const char* button : {"extraLifeButton", "extraLifeButton", "rillaneVisionButton"}) Buy(button);
  EXPECT_TRUE(HasInstantHints());
  // For a ring he owns, the button switches its effect off instead of selling it again.
  Buy("rillaneVisionButton");
  EXPECT_FALSE(HasInstantHints());
  EXPECT_EQ(Owned("Gold"), 250);
  UseUp("Lives");
  Pass(kDay);
  // A day is more than enough to fill up all lives, and the ring raises the full number from 5 to
  // 6.
  EXPECT_EQ(Lives(), 6);
}

TEST_F(LivesTest, ABoostIsGivenOnceWithTheLevelThatBringsIt) {
  Debug_ReachLevel(9);
  ShowStartDialog({9});
  EXPECT_EQ(Owned("SpinSaver"), 3);
  int time = 500;
  // Closes the start dialog a little later each time, from 500 ms on in steps of 10, until the
  // dialog about the gift gets there first. This tries the moments just before it opens, and at
  // none of them may it appear over a closed start dialog.
  for (Wait(time); TopName() == "StartQuestGameDialog" && time < 1000; Wait(time += 10)) {
    Top().Call("Close");  // before he was told of them
    Wait(1500);
    ASSERT_EQ(TopName(), "") << "after " << time << " ms";
    ShowStartDialog({9});
  }
  EXPECT_EQ(TopName(), "FreePowerupDialog");
  SwitchToScreen("EmptyScreen");  // before he has claimed them
  ShowStartDialog({9});
  Wait(1500);
  Click({"okayButton"});
  EXPECT_TRUE(Seen("Boost3").HasTaggedScript("FreeBoost"));
  TapTwice(Seen("Boost3"));
  Wait(2000);
  EXPECT_FALSE(Seen("Boost3").HasTaggedScript("FreeBoost"));
  Wait(1000);
  EXPECT_THAT(std::string(Find("MainText").text), HasSubstr("start the game"));

  SwitchToScreen("EmptyScreen");
  ShowStartDialog({9});
  Wait(1500);
  EXPECT_EQ(TopName(), "StartQuestGameDialog");
  // Five hundred milliseconds or a whole visit later, the gift is still the three from the first
  // opening.
  EXPECT_EQ(Owned("SpinSaver"), 3);
}

TEST_F(LivesTest, ALessonGivesEachOfItsThingsOnceAndNothingToWhoHadItsGiftBefore) {
  EXPECT_TRUE(GiveInLesson(7, "Hammer"));
  EXPECT_TRUE(GiveInLesson(7, "SpinSaver"));
  EXPECT_FALSE(GiveInLesson(7, "Hammer"));
  Trade({.once = Once{"Lesson9"}});  // as the game once kept it
  EXPECT_FALSE(GiveInLesson(9, "SpinSaver"));
  // All three come from lesson 7, as lesson 9 was already marked as given.
  EXPECT_EQ(Owned("SpinSaver"), 3);
}

TEST_F(LivesTest, ThreeVideosADayCountOnlyWhenWatched) {
  int rewards = 0;
  // Four of these answers are "Yes", but the day's limit is three, so the last one brings nothing.
  for (const char* answer : {"Fail", "Yes", "Cancel", "Silent", "Yes", "Yes", "Yes"}) {
    Config().Set("StandIn_Video", answer);
    // The second call comes while the first video is still running and must not bring a reward of
    // its own.
    for (int click = 0; click < 2; ++click) WatchVideo([&](bool wasWatched) { rewards += wasWatched; });
    Wait(11'000);
  }
  EXPECT_EQ(rewards, 3);
  Open("GoldDialog_DigSpot", {"Gold", 3});
  EXPECT_FALSE(Seen("YesButton")) << "no video is left to double it";
  Pass(kDay);
  EXPECT_TRUE(CanWatchVideo());
}

TEST_F(WheelTest, ThePrizeIsWhatThePinPointsAt) {
  for (int day = 0; day < 4; ++day) {
    const int before = Wealth();
    Spin();
    // The pin stands at the top and y grows downwards, so the slot it points at is the one with
    // the smallest y.
    const auto height = [](const Actor& slot) { return slot["Prize"].GetGlobalCenterPoint().y; };
    std::vector<Actor> slots = Top()["Wheel"].children();
    // Children without a Prize are dropped, so that the index of a slot matches that in
    // WheelPrizes.
    std::erase_if(slots, [](const Actor& child) { return !child["Prize"]; });
    const auto highest = std::ranges::min_element(slots, {}, height);
    EXPECT_EQ(Value(Seen("PowerupImage").image), Value((*highest)["Prize"].image));
    EXPECT_EQ(Wealth() - before, WheelPrizes()[highest - slots.begin()].amount);
    EXPECT_TRUE(Top()["BumperHit"]);
    Click({"StopButton"});
    EXPECT_FALSE(Seen("StopButton"));
    EXPECT_THAT(TextOf("timeToSpinText"), testing::Not(HasSubstr("00:00:00")));
    Pass(kDay);
  }
}

TEST_F(WheelTest, WhoBreaksASpinOffHasItsPrizeAndNoOtherTry) {
  const int before = Wealth();
  Click({"StopButton", "XButton"});
  Wait(10'000);
  EXPECT_THAT(LoopingSounds(), testing::IsEmpty());
  // The prize is his although he closed the dialog during the spin, and the spin counts as used.
  EXPECT_GT(Wealth(), before);
  EXPECT_EQ(TopName(), "StandInDialog") << "it tells of the prize";
  EXPECT_FALSE(CanSpinWheel());
}

TEST_F(WheelTest, APrizeThatAppearsHasBeenToldHoweverSoonHeCloses) {
  Tap(Seen("StopButton"));
  // Stops waiting within 100 ms of the prize appearing, so that XButton comes as early as it can.
  for (int time = 0; !Top()["PowerupWon"].visible && time < 20'000; time += 100) Wait(100);
  Click({"XButton"});
  EXPECT_EQ(TopName(), "");
  EXPECT_FALSE(NextToShow("WheelPrize"));
}

TEST_F(WheelTest, ASpinLeavesAPrizeFromBeforeToBeTold) {
  ShowLater("WheelPrize", 3);
  Spin();
  // If the wheel stopped at slot 3 as well, the list below could not tell the old prize from the
  // new one.
  ASSERT_NE(Top()["prizeSlot"], 3);
  EXPECT_THAT(AllToShow("WheelPrize"), testing::ElementsAre(Value(3)));
}

TEST_F(WheelTest, AVideoBringsOneMoreSpinADay) {
  Spin();
  // With the day's spin used, WheelButton leads to the offer of a video instead.
  Click({"StopButton", "WheelButton", "ViewPowerupWheelVideoButton", "CancelButton"});
  LoadPlayers();
  const int before = Wealth();
  Spin();
  EXPECT_GT(Wealth(), before);
  Click({"StopButton", "WheelButton"});
  // After the extra spin no second video is offered, so the wheel's dialog stays on top.
  EXPECT_EQ(TopName(), "PowerupWheelDialog");
  EXPECT_FALSE(CanSpinWheel());
}
