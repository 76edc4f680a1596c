#include "Host/Map/MapQueue.h"

#include <gmock/gmock.h>

#include "Host/Console/Walker.h"
#include "Host/Managers/Gates.h"
#include "Host/Managers/Journey.h"
#include "Host/Managers/LandSizes.h"
#include "Host/Managers/QuickQuestManager.h"
#include "Host/Managers/TimeText.h"
#include "Host/Managers/ToShow.h"
#include "Host/Play/AutoPlayer.h"
#include "Tests/Map/OnMapTest.h"

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace {

class MapQueueTest : public OnMapTest {
 protected:
  // What the map shows by itself, each closed at once.
  static std::vector<std::string> DialogsThatCome() {
    std::vector<std::string> names;
    for (Wait(100); !TheMap()->IsAtRest() && names.size() < 20; Wait(100)) {
      NOTE_MGR().HideNoteBubble();
      if (!Top() || TheMap()->TopDialog()->IsStopped()) continue;
      names.push_back(TopName());
      TheMap()->StopDialog(Top());
    }
    return names;
  }

  static void Win(int level, int score = 1000) { Journey::Settle({.spot = {level}, .result = {1, score}}); }

  static void StandAtGate(int land) {
    OpenAt(LastLevelOfLand(land - 1));
    Win(LastLevelOfLand(land - 1));
    SwitchToScreen("MapScreen");
    DismissAll();
    Click("Gate", TheMap()->Land(land).actor);
  }

  static void Click(const char* button, const Actor& within = Top()) {
    const Actor shown = within.FindVisibleChild(button);
    ASSERT_TRUE(shown) << button << " in " << ToText(within.name);
    Tap(shown);
    Wait(1200);
  }
};

}  // namespace

TEST_F(MapQueueTest, ANewPlayerWalksThroughTheFirstGates) {
  std::vector<std::string> met;
  Walker walker;
  walker.onDialog = [&](const Actor& dialog) {
    if (!std::ranges::count(met, ToText(dialog.name))) met.push_back(ToText(dialog.name));
  };
  SwitchToScreen("MenuScreen");
  walker.WinUpTo(22);
  EXPECT_EQ(TokenAt(), PathPlace{23});

  const std::vector<std::string> inOrder = {"StartQuestGameDialog", "GameOverDialog_Level",   "StarCardWonDialog",
                                            "ClaimDialog",          "UnlockMoreLevelsDialog", "QuickQuestDialog"};
  std::erase_if(met, [&](const std::string& name) { return !std::ranges::count(inOrder, name); });
  EXPECT_EQ(met, inOrder);
}

TEST_F(MapQueueTest, ShowsWhatWasBookedInItsOrderAndAgainAfterAKill) {
  OpenAt(499);
  SetDeviceTime(DeviceTime() + kDay);
  Win(499, 6'000'000);
  const int gold = ThePlayer().Owned("Gold");
  SwitchToScreen("MapScreen");
  for (int turns = 0; TopName() != "Level500Dialog" && turns < 100; ++turns, Wait(200)) TheMap()->StopDialog(Top());
  LeaveAllScreens();
  PLAYER_MGR->Load();

  SwitchToScreen("MapScreen");
  std::vector<std::string> shown = DialogsThatCome();
  shown.resize(3);
  EXPECT_THAT(shown, ElementsAre("Level500Dialog", "AwardDialog", "QuickQuestDialog"));
  EXPECT_EQ(ThePlayer().Owned("Gold"), gold);
  SwitchToScreen("MapScreen");
  EXPECT_THAT(DialogsThatCome(), Not(Contains("Level500Dialog")));
}

TEST_F(MapQueueTest, OffersComeOneAVisitAndTwoADay) {
  OpenAt(60);
  SetDeviceTime(DeviceTime() + TimeToTomorrow());
  const auto offersOfAVisit = [] {
    SwitchToScreen("MapScreen");
    DialogsThatCome();
    return WholeNumber(ThePlayer().Section("OffersShown"), "day") == Today()
               ? WholeNumber(ThePlayer().Section("OffersShown"), "count")
               : 0;
  };
  int64_t before = 0;
  for (int visit = 0; visit < 8; ++visit) {
    const int64_t now = offersOfAVisit();
    EXPECT_LE(now - std::exchange(before, now), 1);
  }
  EXPECT_EQ(before, 2);
}

TEST_F(MapQueueTest, TheLastLevelEndsTheQuestOnce) {
  const int last = LastLevelOfLand(TotalLands());
  OpenAt(last);
  Win(last);
  SwitchToScreen("MapScreen");
  EXPECT_THAT(DialogsThatCome(), Contains("QuestCompleteDialog"));
  SwitchToScreen("MapScreen");
  EXPECT_THAT(DialogsThatCome(), Not(Contains("QuestCompleteDialog")));
}

TEST_F(MapQueueTest, AGateIsBypassedForGold) {
  StandAtGate(3);
  const int gold = ThePlayer().Owned("Gold");
  EXPECT_FALSE(Top().FindVisibleChild("PaySpecialsButton"));
  Click("UnlockNowButton");
  Click("PriceButton");
  Click("YesButton");
  DismissAll();
  EXPECT_EQ(TokenAt(), PathPlace{21});
  EXPECT_EQ(ThePlayer().Owned("Gold"), gold - 30);
  EXPECT_EQ(ThePlayer().Owned("GatePass"), 0);
}

TEST_F(MapQueueTest, AQuestsCupLeadsToItsLevel) {
  OpenAt(30);
  TheMap()->StartDialog("QuickQuestDialog", "QuickQuestDialog", false);
  Wait(1000);
  Click("LevelButton2");
  EXPECT_EQ(TopName(), "StartQuestGameDialog");
  EXPECT_EQ(ToText(Top()["number"]), QQ_MGR->GetLevelNumberAsStringForIndex(1));
}
