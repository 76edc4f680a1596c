/*
 * Shows help bubbles over the menu, a dialog and the map, and reads back what they say and what a
 * tap or key does to them. The fixture opens the menu; the tests then find actors by name on
 * whichever screen is current, send a pointer down and up, and wait for the result. The waits
 * matter: a text read too early may belong to the state before the tap.
 */
#include <gmock/gmock.h>

#include "Host/Core/Globals.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Widgets/Input.h"
#include "Tests/GameTest.h"

using testing::HasSubstr;

namespace {

// The helpers look actors up anew at each call, so they also work after a change of screen.
class HelpBubblesTest : public GameTest {
 protected:
  HelpBubblesTest() {
    SwitchToScreen("MenuScreen");
    Wait(2000);
  }

  static Actor Find(const char* name) { return Actor(CurrentScreenObject()).FindVisibleChild(name); }
  // Gives "" where no bubble is visible, which is how the tests check that one has closed.
  static std::string Said() { return Find("MainText") ? std::string(Find("MainText").text) : ""; }
  static void Tap(const char* name) { Tap(Find(name)); }
  static void Tap(const Actor& actor) {
    const Point place = actor.GetGlobalCenterPoint();
    // Both events go to the same place, so they make a tap and no drag.
    for (const auto kind : {PointerEvent::Down, PointerEvent::Up}) SendPointer({kind, place, {}});
    Wait(1000);
  }
};

}  // namespace

TEST_F(HelpBubblesTest, EveryEntryOfACategoryIsShownAtAnyActorAndHasAText) {
  const Actor target = Find("OptionsButton");
  // A tag of its own, to see at the end that showing bubbles leaves the target's tag and name
  // alone.
  target.tag = "Own";
  for (const Record::Entry& category : GlobalRecord("HelpScripts").Entries()) {
    if (category.value[1]) continue;  // a tour
    for (const Record::Entry& entry : category.value.AsRecord().Entries()) {
      if (!entry.value["text"]) continue;
      // A text with a slot gets a number that is easy to find again; the others get an empty value
      // and are expected to break into lines.
      const bool takesLevel = entry.value["text"].String().find("%s") != std::string::npos;
      ShowBubble(category.key.View(), entry.key.View(), target, takesLevel ? Value(1234) : Value());
      SCOPED_TRACE(category.key.String() + " " + entry.key.String());
      EXPECT_THAT(Said(), HasSubstr(takesLevel ? "1234" : "\n"));
      // A key such as "Help.…" in the bubble means that the lookup of its text failed.
      EXPECT_THAT(Said(), testing::Not(testing::ContainsRegex("Help\\.|Feature\\.")));
      const double textEnds = Find("MainText").GetGlobalPoint(MidBottom).y;
      // Applies to bubbles that point vertically: their text must end above the target. y grows
      // downwards, so above is the smaller number.
      EXPECT_TRUE(entry.value["direction"] != BUBBLE_POINT_VERTICAL || textEnds < target.GetGlobalPoint(MidTop).y);
    }
  }
  EXPECT_EQ(Value(target.tag), Value("Own"));
  EXPECT_EQ(Value(target.name), Value("OptionsButton"));
  ShowBubble("LevelBubble", "LevelLocked", target, 12);
  EXPECT_THAT(Said(), HasSubstr("Win level 12"));
  // An unknown key must raise a fault that names it; ExpectFault accounts for it.
  ShowBubble("LevelBubble", "NoSuchKey", target);
  ExpectFault("NoSuchKey");
}

TEST_F(HelpBubblesTest, ABubbleCountsAsSeenWhenThePlayerHasClosedIt) {
  const auto show = [] { return ShowBubbleOnce("QuickQuest", "FirstUnlocked", Find("OptionsButton")); };
  // Without an actor to point at nothing is shown, and the entry isn't used up: the next call
  // still succeeds.
  EXPECT_FALSE(ShowBubbleOnce("QuickQuest", "FirstUnlocked", {}));
  EXPECT_TRUE(show());
  // Leaves the screen with the bubble open, which doesn't count as closing it.
  LeaveAllScreens();
  SwitchToScreen("MenuScreen");
  EXPECT_TRUE(show()) << "the game was closed before he could read it";
  Tap("MainText");
  EXPECT_FALSE(show());
}

// Some of what it tells of stands behind the dialog, too.
TEST_F(HelpBubblesTest, TheTourOfTheAwardsLeavesTheirDialogOpen) {
  ShowDialog("RillanePlayerDialog", {"AwardButton"});
  Wait(1000);
  // Taken from the dialog, because the menu behind it has a HelpButton too.
  const Actor dialog = CurrentScreenObject()->TopDialog(), help = dialog.FindChild("HelpButton");
  Tap(help);
  int stops = 0;
  // The last bubble has no rightButton, which ends the loop; four taps make five bubbles.
  for (; Find("rightButton"); ++stops) {
    EXPECT_TRUE(CurrentScreenObject()->IsDialogDisplaying("RillanePlayerDialog"));
    Tap("rightButton");
  }
  EXPECT_EQ(stops, 4);
  EXPECT_THAT(Said(), HasSubstr("collect them all"));
}

TEST_F(HelpBubblesTest, ATapBesideABubbleClosesItAndGoesOn) {
  ShowBubble("MoreLevelsDialog", "NotEnoughGems");
  // A single tap does both: the bubble goes and the button beneath opens its dialog.
  Tap("OptionsButton");
  EXPECT_EQ(Said(), "");
  EXPECT_TRUE(CurrentScreenObject()->IsDialogDisplaying("OptionsDialog"));

  ShowBubble("MoreLevelsDialog", "NotEnoughGems");
  // Escape takes the bubble first and leaves the dialog under it open.
  SendKey(KeyNamed("Escape"));
  Wait(1000);
  EXPECT_EQ(Said(), "");
  EXPECT_TRUE(CurrentScreenObject()->IsDialogDisplaying("OptionsDialog"));
}

TEST_F(HelpBubblesTest, TheMenusTourGoesToItsEndUnlessAnotherBubbleComesBetween) {
  Tap("HelpButton");
  int stops = 0;
  for (; Find("rightButton"); ++stops) Tap("rightButton");
  EXPECT_GE(stops, 4);
  EXPECT_THAT(Said(), HasSubstr("Have fun!"));
  Tap("MainText");
  EXPECT_EQ(Said(), "");

  Tap("HelpButton");
  // Replaces the tour's bubble. Closing it must not bring the tour back.
  ShowBubble("trickDefinitions", "Hammer", Find("OptionsButton"));
  Tap("MainText");
  EXPECT_EQ(Said(), "");
}

TEST_F(HelpBubblesTest, TheMapOffersTheTipsOnceAfterALossAndPointsOutTheFirstTunnel) {
  const auto visit = [] {
    SwitchToScreen("MapScreen");
    Wait(3000);
    return CurrentScreenObject()->IsDialogDisplaying("TipsDialog");
  };
  EXPECT_FALSE(visit());
  Journey::Settle({.spot = {1}});
  EXPECT_TRUE(visit());
  Tap("YesButton");
  EXPECT_TRUE(CurrentScreenObject()->IsDialogDisplaying("RillaneGameTipsDialog"));
  Tap("SkipButton");
  EXPECT_FALSE(visit());

  Debug_ReachLevel(13);
  std::string said;
  // Several bubbles may be due on the map, so the texts of four visits are joined and searched
  // together.
  for (int visits = 0; visits < 4; ++visits) {
    visit();
    said += Said();
  }
  EXPECT_THAT(said, HasSubstr("secret tunnel"));
}
