/*
 * Drives the help bubbles on a small screen and reads back what the player would see. The tests
 * start help through ShowHelp or more directly, let a tick pass where a script has to act, and
 * then find the bubble among the screen's children. State boils that bubble down to a short text
 * such as "a Next", so that a walk through a sequence reads as a row of such texts. The scripts
 * and the tests share the one manager that NOTE_MGR() gives, and the tests look at its isPointing
 * and lastButtonPressed.
 */
#include "Host/Screen/NoteManager.h"

#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/Input.h"
#include "OrvoEngine/Scripts/NoteManager.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "Tests/GameTest.h"

// A screen with three things to point at.
class NoteManagerTest : public GameTest {
 protected:
  NoteManagerTest() {
    const auto thing = [](Point at) -> Value {
      return Table{{"resource", "Actor"}, {"size", {20, 20}}, {"position", at}};
    };
    Define("HelpTestScreen",
           Table{{"resource", "Screen"}, {"a", thing({150, 10})}, {"b", thing({290, 440})}, {"c", thing({0, 200})}});
    SwitchToScreen("HelpTestScreen");
    screen = CurrentScreen();
    // Emptied, so that a name found here later comes from a press in the same test.
    NOTE_MGR().lastButtonPressed = "";
  }

  // The text ends in the target's name, since State reads the letter after "About "; a longer name
  // would be cut to its first letter.
  static Value Entry(const char* target, int direction = BUBBLE_POINT_VERTICAL) {
    return Table{{"text", std::string("About ") + target}, {"alignmentTarget", target}, {"direction", direction}};
  }

  // Knows a bubble by its part MainTextContainer and takes the first child that has one. Without a
  // bubble the empty handle comes back, which counts as false.
  Actor Bubble() const {
    for (const Actor& child : screen.children()) {
      if (child["MainTextContainer"]) return child;
    }
    return {};
  }

  // What the player can do with the bubble that is up: its text's last word and its visible buttons.
  std::string State() const {
    const Actor bubble = Bubble();
    if (!bubble) return "gone";
    std::string state = bubble["MainTextContainer"]["MainText"].text;
    // The text must contain "About ": six characters on from there is the letter, so "\nAbout a\n"
    // gives "a". A bubble without visible buttons gives the bare letter.
    state = state.substr(state.find("About ") + 6, 1);
    for (const Actor& button : bubble["NoteBubbleButtonSet"].children()) {
      if (button.visible) state += " " + std::string(button.text);
    }
    return state;
  }

  // Looks the bubble up at the moment of the press, because a sequence may have put up another one
  // since. The tick afterwards gives the waiting script its turn to act on the click.
  void Press(const char* button) const {
    Bubble().FindChild(button).Call("Click");
    Wait(TICK_INTERVAL);
  }

  Actor screen;
};

TEST_F(NoteManagerTest, ASequenceGoesForwardAndBackOverWhatIsOnTheScreen) {
  ShowHelp("ShowHelpBubbleSequence", {{List{Entry("a"), Entry("b"), Entry("c")}}});
  Wait(TICK_INTERVAL);
  EXPECT_EQ(State(), "a Next");
  Press("rightButton");
  EXPECT_EQ(State(), "b Next");
  Press("MainTextContainer");  // a tap on the text
  EXPECT_EQ(State(), "c Back");
  Press("leftButton");
  EXPECT_EQ(State(), "b Next");
  // With c hidden after b has come up, Next on b finds nothing further, and the sequence ends
  // instead of stopping at an invisible thing.
  screen.FindChild("c").visible = false;
  Press("rightButton");
  EXPECT_EQ(State(), "gone");

  ShowHelp("ShowHelpBubbleSequence", {{List{Entry("a"), Entry("c"), Entry("b")}}});
  Wait(TICK_INTERVAL);
  Press("rightButton");
  EXPECT_EQ(State(), "b Okay");  // the hidden one is passed over, also when looking back
  Press("centerButton");
  EXPECT_EQ(State(), "gone");
  EXPECT_FALSE(NOTE_MGR().isPointing);
}

// The first call's targets aren't on the screen, and the second hands over a name where a list
// belongs. The count of 0 shows that both scripts came to their end: one that waited for a press
// on a bubble that never came up would still be counted.
TEST_F(NoteManagerTest, SequencesThatCannotBeShownEnd) {
  ShowHelp("ShowHelpBubbleSequence", {{List{Entry("x"), Entry("y")}}});
  ShowHelp("ShowHelpBubbleSequence", {{"NoSuchCategory"}});
  Wait(100);
  EXPECT_EQ(State(), "gone");
  EXPECT_EQ(screen.GetTaggedScriptCount("ShowHelpBubbleSequence"), 0);
  ExpectFault("NoSuchCategory");
}

TEST_F(NoteManagerTest, SingleHelpsKeepWhatTheyAreToldOrNot) {
  GlobalRecord("HelpScripts")
      .Set("Test", Table{{"Level", Table{{"text", "About level %s"}}}, {"Plain", Table{{"text", "About p"}}}});
  // The argument's own %s must survive: "About level %s" with "5%s" gives "About level 5%s", so
  // the result isn't formatted a second time. The position 100, 240 must not get into the shared
  // record either, or later helps of that name would inherit it.
  ShowHelp("PointOutFormatted", {{"Test", "Level", 100, 240, "5%s"}});
  Wait(TICK_INTERVAL);
  EXPECT_NE(std::string(Bubble().FindChild("MainText").text).find("About level 5%s\n"), std::string::npos);
  EXPECT_TRUE(NOTE_MGR().isPointing);
  EXPECT_EQ(ToText(FindGlobal("HelpScripts.Test.Level")["text"]), "About level %s");
  EXPECT_TRUE(FindGlobal("HelpScripts.Test.Level")["position"].IsNone());
  // Killing the script in mid-wait must also take back isPointing, as no button is pressed here.
  screen.KillAllScripts();
  EXPECT_FALSE(NOTE_MGR().isPointing);

  ShowHelp("PointOutOneThingWithOkay", {{"Test", "Plain", 30, 40}});
  Wait(TICK_INTERVAL);
  EXPECT_EQ(State(), "p Okay");
  Press("centerButton");
  ShowHelp("ShowOneHelpBubble", {{"Test", "Plain"}});
  Wait(TICK_INTERVAL);
  EXPECT_EQ(State(), "p Okay");
  Log();
  ShowHelp("PointOutOneThing", {{"Test", "Missing", -1, -1}});
  Wait(TICK_INTERVAL);
  EXPECT_NE(Log().find("HelpScripts.Test.Missingdoes not exist"), std::string::npos);
}

// Wherever the thing lies, the bubble is whole on the screen and the tip of its arrow at the thing.
TEST_F(NoteManagerTest, TheArrowFindsItsThingAlsoAtTheEdges) {
  // tip is where the arrow's point sits, as a share of the arrow's size: {0.5, 1} is the middle of
  // the lower edge. An arrow of 20 by 20 at (150, 280) would have it at (160, 300), the place in
  // the first row. The vertical and horizontal rows leave the side open, and the place decides:
  // near the top, at y 20, the bubble has to go below.
  const struct {
    int direction;
    const char* arrow;
    Point place, tip;
  } rows[] = {
      {BUBBLE_POINT_DOWN, "bubbleArrowTop", {160, 300}, {0.5, 1}},
      {BUBBLE_POINT_UP, "bubbleArrowBottom", {160, 200}, {0.5, 0}},
      {BUBBLE_POINT_DOWN, "bubbleArrowTop", {40, 400}, {0.5, 1}},
      {BUBBLE_POINT_VERTICAL, "bubbleArrowBottom", {280, 20}, {0.5, 0}},
      {BUBBLE_POINT_RIGHT, "bubbleArrowLeft", {310, 30}, {1, 0.5}},
      {BUBBLE_POINT_HORIZONTAL, "bubbleArrowRight", {8, 420}, {0, 0.5}},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(std::string(row.arrow) + " at " + Literal(row.place));
    NOTE_MGR().PointOutWithNext("Here", row.place, row.direction, BUBBLE_ALL_BUTTONS_ON, {});
    const Rect all = Bubble().GlobalRect();
    // Cutting the bubble's rectangle down to the screen's leaves it unchanged only if no part
    // sticks out.
    EXPECT_EQ(all.Common({{}, ScreenSize()}), all);
    for (const char* name : {"bubbleArrowTop", "bubbleArrowBottom", "bubbleArrowLeft", "bubbleArrowRight"}) {
      EXPECT_EQ(Bubble()[name].visible, std::string_view(name) == row.arrow) << name;
    }
    const Rect arrow = Bubble()[row.arrow].GlobalRect();
    const Point tip = arrow.position + arrow.size * row.tip;
    EXPECT_NEAR(tip.x, row.place.x, 12);
    EXPECT_NEAR(tip.y, row.place.y, 12);
  }
}

TEST_F(NoteManagerTest, ABubbleWithoutTargetOrTemplateIsLoggedAndTheScriptGoesOn) {
  std::string results;
  // Had either call thrown, "on" would be missing from the results.
  Run([&] {
    results += ToText(PointOutAndWait(&NOTE_MGR(), Entry("nowhere")));
    PointOutAndWait(&NOTE_MGR(), Table{{"resourceName", "NoSuchBubble"}});
    results += ", on";
  });
  EXPECT_EQ(results, "false, on");
  EXPECT_FALSE(Bubble());
  const std::string log = Log();
  EXPECT_NE(log.find("\talignmentTarget = \"nowhere\""), std::string::npos);
  EXPECT_NE(log.find("no help bubble \"NoSuchBubble\""), std::string::npos);
}

TEST_F(NoteManagerTest, ClosingEndsASequenceAndAnEntryKeepsItsOwnButtons) {
  const Value plain = Entry("a");
  // The entry's own setting beats what the sequence would choose, which for the first of two is
  // Next.
  plain.Set("button_states", BUBBLE_ALL_BUTTONS_OFF);
  ShowHelp("ShowHelpBubbleSequence", {{List{plain, Entry("b")}}});
  Wait(TICK_INTERVAL);
  EXPECT_EQ(State(), "a");
  EXPECT_EQ(std::string(Bubble().FindChild("MainText").text), "\nAbout a\n");
  Bubble()["BubbleCloseButton"].visible = true;
  // Escape counts as the close button and ends the whole sequence: b is still to come but doesn't
  // appear.
  SendKey(KeyNamed("Escape"));
  Wait(TICK_INTERVAL);
  EXPECT_EQ(State(), "gone");
  EXPECT_EQ(NOTE_MGR().lastButtonPressed, "closeButton");
}
