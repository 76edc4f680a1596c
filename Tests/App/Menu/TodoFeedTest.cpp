/*
 * Follows the menu's shortcuts to the to-do list, the daily challenge and the leaderboard. A
 * player without progress sees none of them, so the tests first jump to level 120. The menu is
 * shown again after each change, because that is when it takes up the new state.
 */
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/App/AppDialogs/ClickingTest.h"
#include "Tests/Pictures.h"

class TodoFeedTest : public ClickingTest {
 protected:
  static void ShowMenu() {
    SwitchToScreen("MenuScreen");
    Wait(2000);
  }

  static void Click(const Actor& button) {
    // A failed check ends only this helper and skips the click, while the test itself goes on.
    ASSERT_TRUE(button.IsGloballyVisible() && button.active);
    button.Call("Click");
    Wait(1500);
  }

  static std::vector<Actor> OpenRows() {
    ShowMenu();
    Click(Find("TodoButton"));
    // The rows are the children of the one container inside the scrollable area.
    return Actor(Find("feed")["ScrollableArea"]).children().at(0).children();
  }
};

TEST_F(TodoFeedTest, TheMenusShortcutsComeWithProgressAndTheBadgeOnceADay) {
  ShowMenu();
  for (const char* name : {"TodoButton", "StartChallengeButton", "toptenButton"}) EXPECT_FALSE(Find(name).visible);
  Debug_ReachLevel(120);
  ShowMenu();
  EXPECT_TRUE(Find("TodoButton")["NewMarker"].visible);
  Click(Find("TodoButton"));
  ShowMenu();
  // The badge has to be gone as an actor, not just hidden.
  EXPECT_FALSE(Find("TodoButton")["NewMarker"]);
}

TEST_F(TodoFeedTest, EveryRowLeadsToTheMapAndTheFirstToTheNextLevel) {
  Debug_ReachLevel(120);
  const size_t count = OpenRows().size();
  SavePicture("to-do feed");
  ASSERT_GE(count, 4u);
  for (size_t i = 0; i < count; ++i) {
    // The list is opened afresh for each row, since the click before went to the map and left the
    // old rows behind. The new list may be shorter.
    const std::vector<Actor> rows = OpenRows();
    ASSERT_LT(i, rows.size());
    EXPECT_EQ(rows[i]["ActionButton"]["tapImage"].HasTaggedScript("TodoAttract"), i == 0);
    Click(rows[i]["ActionButton"]);
    ASSERT_EQ(CurrentScreenObject()->name, "MapScreen") << i;
    if (i > 0) continue;
    ASSERT_TRUE(CurrentScreenObject()->TopDialog());
    EXPECT_EQ(CurrentScreenObject()->TopDialog()->name, "StartQuestGameDialog");
  }
}

TEST_F(TodoFeedTest, TheChallengeCanBeStartedAndItsResultShows) {
  Debug_ReachLevel(120);
  ShowMenu();
  EXPECT_FALSE(Find("StartChallengeButton")["CheckMark"].visible);
  Click(Find("StartChallengeButton"));
  EXPECT_TRUE(CurrentScreenObject()->IsDialogDisplaying("WelcomeToDailyChallengeDialog"));

  // The result is booked for today, so the challenge is won and the score stands in the
  // leaderboard.
  DailyChallenge::Count(Today(), {.stars = 3, .score = 900'000'000});
  ShowMenu();
  EXPECT_TRUE(Find("StartChallengeButton")["CheckMark"].visible);
  Click(Find("toptenButton"));
  Wait(2000);
  SavePicture("the menu's leaderboard");
  const Actor best = Find("leaderboard")["Board"]["Player1"];
  EXPECT_EQ(std::string(best["gameScore"].text), "900,000,000");
  EXPECT_TRUE(best["highlightPanel"].IsGloballyVisible());
  // A click on the board itself closes it.
  Click(Find("leaderboard"));
  EXPECT_FALSE(best.IsGloballyVisible());
}
