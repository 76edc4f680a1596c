// What dialogs on the map pay flies to its counter, which rises when it lands and not before.

#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Play/Outing.h"
#include "Tests/EventDays.h"
#include "Tests/Map/OnMapTest.h"

namespace {

class WinningsTest : public OnMapTest {
 protected:
  WinningsTest() {
    // The clock is set before the map opens, so which events are on does not depend on the day of
    // the run.
    SetDeviceTime(1'802'419'200);
    OpenAt(40);
  }

  // The time until the counter moves. It must never fall.
  static int TimeToRise(const char* button) {
    constexpr int kStep = 32;
    int time = 0, risen = 0;
    // The watch goes on for the full 4 seconds after the first rise, so a later fall is caught
    // too. The result is the start of the step: a rise between 416 and 448 ms gives 416, and 0
    // means that none was seen.
    for (double before = OnCounter(button); time < 4000; time += kStep, before = OnCounter(button)) {
      Wait(kStep);
      EXPECT_GE(OnCounter(button), before) << time;
      if (!risen && OnCounter(button) > before) risen = time;
    }
    return risen;
  }
};

void WinQuest() {
  // A game has to be counted for every level of the quest before the quest is won.
  for (const QuickQuest::Level& level : QuickQuest::Levels()) QuickQuest::CountGame({level.number}, 3);
}

void BeFirstInLab() {
  WaitForRoundOf(levelLab);
  // The player gets as many points as the leader has, and then the days of the round must pass
  // before there are results to claim.
  levelLab.AddScore(levelLab.Standings(TimedEvent::Round())[0].score);
  WaitDays(levelLab.kind.days);
}

}  // namespace

TEST_F(WinningsTest, GoldReachesItsCounterWhenItLands) {
  // Each book function makes its dialog due. It has to run before the screen is switched, since
  // the map shows the dialog on arrival.
  const struct {
    const char *dialog, *button;
    std::function<void()> book;
  } rows[] = {
      {"PennlowGoldGiftDialog", "OkayButton",
       [] {
         Trade({.gives = {{"Gold", 20}}});
         ShowLater("SignInGold", 20, 20);
       }},
      {"DailyChallengeStreakRewardDialog", "claimButton",
       [] {
         DailyChallenge::Count(Today(), {1, 1000});
       }},
      {"QuickQuestDialog", "NextButton", WinQuest},
      {"GoPEventClaimDialog", "OKButton", [] { ThePlayer().KeepResult({GiftsOnPath::CrateLevel()}, {.stars = 1}); }},
      {"LabEventResultsDialog", "ClaimButton", BeFirstInLab},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.dialog);
    row.book();
    SwitchToScreen("MapScreen");
    ASSERT_TRUE(SkipTo(row.dialog));
    // Whatever else moves the counter on arrival must have settled before the value to compare
    // with is taken.
    Wait(5000);
    const double before = OnCounter("GoldButton");
    ASSERT_TRUE(Seen(row.button));
    Tap(Seen(row.button));
    // A counter that jumped at the tap would give less than 400 ms.
    EXPECT_GT(TimeToRise("GoldButton"), 400);
    EXPECT_GT(OnCounter("GoldButton"), before);
    EXPECT_EQ(OnCounter("GoldButton"), Owned("Gold"));
    DismissAll();
  }
}

TEST_F(WinningsTest, WhatIsBoughtGoesToTheShopUnlessAStartDialogWantsIt) {
  Trade({.gives = {{"Gold", 1000}}});
  for (const bool isForLevel : {false, true}) {
    SCOPED_TRACE(isForLevel);
    // The second purchase is made with the start dialog of level 40 waiting underneath, which is
    // where the goods then go.
    if (isForLevel) ShowStartDialog({40});
    Wait(1000);
    Open("BuyPowerupDialog", {"SpinSaver"});
    // What was logged so far is dropped, so the search below sees this purchase only.
    Log();
    Click({"PriceButton"});
    if (Seen("YesButton")) Click({"YesButton"});  // he is asked once
    EXPECT_EQ(Log().find("Animate_GettingShopItem") == std::string::npos, isForLevel);
  }
  EXPECT_EQ(Owned("SpinSaver"), 2 * ProductsOf("SpinSaver")[0].goods.amount);
}

TEST_F(WinningsTest, TheStartDialogSlidesOffBeforeTheMapGoes) {
  ShowStartDialog({40});
  Wait(1000);
  const Actor panel = Top()["MainPanel"], map = TheMap();
  Tap(Seen("OkayButton"));
  // The screen's height is the start value, so the test fails if the panel was never measured
  // above the top edge.
  double lowest = ScreenSize().y;
  // Both handles turn false once their actors are gone. The loop ends with the map, and lowest
  // keeps the last place where the panel's bottom was seen.
  for (int tick = 0; tick < 30 && map; ++tick, Wait(32)) {
    if (panel) lowest = panel.GetGlobalPoint(MidBottom).y;
  }
  EXPECT_LE(lowest, 0);
  EXPECT_TRUE(CurrentScreenObject()->name.View().starts_with("GameScreen_Land4"));
}

TEST_F(WinningsTest, AWinsGemsFlyByThemselvesAndHoldUpNobody) {
  Trade({.gives = {{"SpecialRed", 100}}});
  // The 35 gems of the win come on top of the 100 owned. The counter must first show 100 and reach
  // 135 when they land.
  Journey::Settle({.spot = {40}, .result = {1, 100}, .specialGems = {{"SpecialRed", 35}}});
  SwitchToScreen("MapScreen");
  Wait(64);
  EXPECT_EQ(OnCounter("SpecialGemButton1"), 100);
  EXPECT_GT(TimeToRise("SpecialGemButton1"), 250);
  EXPECT_EQ(OnCounter("SpecialGemButton1"), 135);
  EXPECT_NE(TopName(), "ClaimDialog");
  // On the second visit the gems must not fly again, so the counter shows 135 from the start.
  SwitchToScreen("MapScreen");
  Wait(64);
  EXPECT_EQ(OnCounter("SpecialGemButton1"), 135);
}
