// What is on is told by the news and the menu's to-do list, each in its part, and leads to its place from every screen.

#include "Host/Guide/Actions.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Tests/EventDays.h"
#include "Tests/Map/OnMapTest.h"

namespace {

using testing::AllOf;
using testing::Contains;
using testing::Not;

// Gives both lists as plain titles, so a test can ask what stands where. The news are read from
// the feed's items, whereas the to-do list is read from the rows of the opened dialog, as the
// player sees them.
class WhatIsOnTest : public OnMapTest {
 protected:
  static std::vector<std::string> InTheNews() {
    std::vector<std::string> titles;
    for (const FeedItem& item : NewsFeed::Items()) titles.push_back(item.tell().title);
    return titles;
  }

  static std::vector<std::string> ToDo() {
    // Each call goes to the menu and opens the dialog anew, so the titles are those of the current
    // state.
    SwitchToScreen("MenuScreen");
    Open("TodoDialog");
    std::vector<std::string> titles;
    for (const Actor& row : Actor(Top()["feed"]["ScrollableArea"]).children().at(0).children()) {
      titles.push_back(row["ActionButton"]["title"].text);
    }
    return titles;
  }
};

}  // namespace

TEST_F(WhatIsOnTest, AClosedGateTakesThePlaceOfTheNextLevel) {
  for (const int land : {3, 55}) {  // of which the second shares its pictures with others
    const int last = LastLevelOfLand(land);
    Debug_ReachLevel(last);
    const std::string level = "Level " + std::to_string(last), gate = "Open Next Land";
    EXPECT_THAT(InTheNews(), Contains(level));
    EXPECT_EQ(ToDo().at(0), level);
    // One star in the land's last level is enough to take it off both lists and put the gate first
    // in the to-do list.
    ThePlayer().KeepResult({last}, {.stars = 1});
    EXPECT_THAT(InTheNews(), Not(Contains(level)));
    EXPECT_EQ(ToDo().at(0), gate);
  }
}

TEST_F(WhatIsOnTest, SpecialGemsAreAskedForWhileThereIsAGateToPay) {
  // Something has to be in stock to harvest, or the entry would be missing for that reason alone.
  ThePlayer().Section("Discoveries").Set(3, Table{{"level", 1}, {"stock", 50}});
  // The last land has no gate after it to pay for, so its gems are no longer asked for. The count
  // is compared with true or false, so the entry must appear exactly once in the land before.
  for (const int land : {TotalLands() - 1, TotalLands()}) {
    Debug_ReachLevel(FirstLevelOfLand(land));
    EXPECT_EQ(std::ranges::count(ToDo(), Translated("Todo.Harvest")), land < TotalLands());
  }
}

TEST_F(WhatIsOnTest, TheNewsHaveTheOffersAndTheListWhatWaitsOnTheMapButNotWhatIsWon) {
  Debug_ReachLevel(100);
  EXPECT_THAT(InTheNews(), AllOf(Contains("Daily Deal"), Contains("Daily Challenge"), Not(Contains("Treasure Cave"))));
  EXPECT_THAT(ToDo(), AllOf(Not(Contains("Daily Deal")), Contains("Daily Challenge"), Contains("Treasure Cave")));
  DailyChallenge::Count(Today(), {.stars = 3, .score = 1000});
  EXPECT_THAT(ToDo(), Not(Contains("Daily Challenge")));
  // The quest is renewed first, so the levels counted are those of the quest now on.
  QuickQuest::Renew();
  for (const QuickQuest::Level& level : QuickQuest::Levels()) QuickQuest::CountGame({level.number}, 3);
  EXPECT_THAT(InTheNews(), Not(Contains("Quick Quest")));
}

TEST_F(WhatIsOnTest, EachLeadsToItsPlaceOnTheMapFromTheMenuAndTheMountain) {
  WaitForRoundOf(kingOfTheMountain);
  OpenAt(100);
  const std::pair<const char*, const char*> cases[] = {
      {"PlayNextLevel", "StartQuestGameDialog"},
      {"FindPiece", "StartSideLevelDialog"},
      {"OpenCave", "TreasureCaveDialog"},
  };
  for (const char* from : {"MenuScreen", "VadIMapScreen"}) {
    for (const auto& [action, dialog] : cases) {
      // The start screen is shown again for every action, as the one before has led to the map.
      SwitchToScreen(from);
      Wait(500);
      PerformAction(action);
      Wait(1500);
      EXPECT_TRUE(TheMap());
      EXPECT_EQ(TopName(), dialog) << from;
    }
  }
}

TEST_F(WhatIsOnTest, TheNextStepIsThatOfTheCardWhereverTheTokenStands) {
  Debug_ReachLevel(25);
  const auto goOnFromMenu = [](const char* action) {
    SwitchToScreen("MenuScreen");
    PerformAction(action);
    Wait(1500);
  };
  // The card already has level 25 behind it while the token was never moved. The step must go by
  // the card and offer 26.
  Journey::Settle({.spot = {25}, .result = {1, 1000}});  // and the game is closed before the map is shown
  goOnFromMenu("PlayNextLevel");
  ASSERT_EQ(TopName(), "StartQuestGameDialog");
  EXPECT_EQ(Top()["number"], Value(26));

  Debug_ReachLevel(LastLevelOfLand(3));
  Journey::Settle({.spot = {LastLevelOfLand(3)}, .result = {1, 1000}});
  goOnFromMenu("OpenGate");
  EXPECT_EQ(TopName(), "UnlockMoreLevelsDialog");
  // With 3 wins the gate costs nothing more, so its dialog must not come up.
  ThePlayer().Section("Gate").Set("wins", 3);
  goOnFromMenu("OpenGate");
  // The dialogs are closed one after another up to the start dialog, and the gate's must not be
  // among them.
  EXPECT_THAT(DismissAll("StartQuestGameDialog"), Not(Contains("UnlockMoreLevelsDialog"))) << "it is free";
  // Passing the gate without its dialog must still have opened land 4.
  EXPECT_EQ(ThePlayer().OpenLand(), 4);
}
