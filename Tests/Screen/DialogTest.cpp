/*
 * Checks a dialog's life from opening to removal: its hooks, its slides in and out, the pause and
 * underlay that go with it, and what happens when a script, template or button fails. The fixture
 * defines a bare screen and a "Plain" dialog, and tests derive variants from it through "resource"
 * or open it under other names. Each test opens a dialog, lets game time pass with Wait, then
 * looks at the handle, the screen or a counter that its scripts share by reference.
 */
#include "Host/Screen/DialogObject.h"

#include "Host/Screen/DialogClass.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/ButtonObject.h"
#include "OrvoEngine/Scripts/Dialog.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/GameTest.h"

// Calling at(0) on an empty vector throws std::out_of_range, so a click on "Break" fails in the
// middle of its handler.
static const DialogClass careless("CarelessDialog", {.buttons = {{"Break", [](Actor) { std::vector<int>().at(0); }}}});

// On a blank screen, with dialogs whose transitions can be told apart.
class DialogTest : public GameTest {
 protected:
  DialogTest() {
    Define("Blank", Table{{"resource", "Screen"}});
    Define("Plain", Table{{"resource", "Dialog"},
                          {"title", ""},
                          {"size", {300, 200}},
                          {"alignment", Center},
                          {"introScriptName", "SlideInDialog"},
                          {"dialogExitScriptName", "SlideOffDialogToTheRight"}});
    SwitchToScreen("Blank");
    screen = CurrentScreen();
  }

  // Taken once, when the fixture is built. Tests that switch screens do so last and don't use this
  // handle afterwards.
  Actor screen;
  static constexpr double kIntro = 450, kExit = 500;  // longer than either takes
};

TEST_F(DialogTest, HooksGoByTheNameThatItWasOpenedUnder) {
  std::string order;
  // "Preshow_Plain" is hooked too, so a lookup by the template's name would show up in the
  // recorded order.
  for (const char* hook : {"Preshow_Welcome", "Present_Welcome", "Leave_Welcome", "Preshow_Plain"}) {
    DefineScript(hook, MakeFunction([&order, hook](Actor dialog, Value data) {
                   order += std::string(hook) + " " + ToText(data) + "; ";
                 }));
  }
  static_cast<ScreenObject&>(screen.object()).StartDialog("Plain", "Welcome", false, {"gold"});
  EXPECT_EQ(order, "Preshow_Welcome gold; ");  // before the first picture
  Wait(kIntro);
  EXPECT_EQ(order, "Preshow_Welcome gold; Present_Welcome gold; ");
  screen.StopDialog("Welcome");
  Wait(kExit);
  EXPECT_EQ(order, "Preshow_Welcome gold; Present_Welcome gold; Leave_Welcome nothing; ");
  DefineScript("Preshow_Plain", {});  // other tests open that one
}

TEST_F(DialogTest, ItsLeaveHookRunsOnceHoweverQuicklyItGoes) {
  int left = 0;
  DefineScript("Leave_Brief", MakeFunction([&](Actor) { ++left; }));
  // Returns at once, so Close can run the leave hook and finish without any Wait before the count
  // is read.
  DefineScript("NoExit", MakeFunction([](Actor) {}));
  Define("Brief", Table{{"resource", "Plain"}, {"dialogExitScriptName", "NoExit"}});
  screen.StartDialog("Brief").Call("Close");
  EXPECT_EQ(left, 1);
  // This one is still open when the screen changes, so the hook has to run on that path as well,
  // taking the count from 1 to 2.
  screen.StartDialog("Brief");
  SwitchToScreen("Blank");
  EXPECT_EQ(left, 2);
}

TEST_F(DialogTest, ClosingTwiceIsClosingOnce) {
  int exits = 0;
  DefineScript("CountExit", MakeFunction([&](Actor dialog) {
                 ++exits;
                 ScriptDelay(100, "DialogTimers");
               }));
  const Actor dialog = screen.StartDialog("Plain");
  // Set on the open dialog, not in its template, so it counts only if the exit script is looked up
  // at closing time.
  dialog["dialogExitScriptName"] = "CountExit";
  screen.StopDialog("Plain");
  screen.StopDialog(dialog);
  // Puts the third request halfway through the exit's delay of 100. The later wait brings the
  // total to 150, past its end.
  Wait(50);
  dialog.Call("Close");
  EXPECT_TRUE(screen.IsDialogDisplaying("Plain"));
  Wait(100);
  EXPECT_EQ(exits, 1);
  EXPECT_FALSE(screen.IsDialogDisplaying("Plain"));
  EXPECT_FALSE(dialog);
}

TEST_F(DialogTest, StaysUntilWhatItsExitStartedHasEndedButNotForAnythingElse) {
  DefineScript("HideBar", MakeFunction([](Actor) { ScriptDelay(300, "DialogTimers"); }));
  // Ends at once itself. What must hold the dialog is the script it adds, which takes 300: present
  // at 250, gone at 400.
  DefineScript("Exit", MakeFunction([](Actor dialog) { dialog.AddScript("HideBar"); }));
  const Actor dialog = screen.StartDialog("Plain");
  dialog["dialogExitScriptName"] = "Exit";
  dialog.Call("Close");
  dialog.AddScript(MakeFunction([](Actor) {
    for (;;) ScriptBreak();
  }));  // an idle motion
  Wait(250);
  EXPECT_TRUE(dialog);
  Wait(150);
  EXPECT_FALSE(dialog);
}

TEST_F(DialogTest, GameplayStandsStillWhileADialogThatPausesItIsThere) {
  int passed = 0;
  // Counts one pass per 10 of game time, so any time that leaks through the pause shows in the
  // counter.
  Run(
      [&] {
        for (;;) {
          ScriptDelay(10);
          ++passed;
        }
      },
      screen);
  screen.StartDialog("Plain", "A", true);
  screen.StartDialog("Plain", "B", true);
  // B still holds the pause when A leaves, so ending one pausing dialog must not release the
  // other's.
  screen.StopDialog("A");
  Wait(kExit);
  EXPECT_FALSE(screen.IsDialogDisplaying("A"));  // its own transition went on
  EXPECT_EQ(passed, 0);
  // Skips the closing steps, yet must lift the pause: the 100 that follow give exactly 100 / 10 =
  // 10 passes.
  screen.GetTopDialog("B").Destroy();  // however it ends
  Wait(100);
  EXPECT_EQ(passed, 10);
  screen.StartDialog("Plain", "C", true);
  SwitchToScreen("Blank");
  EXPECT_FALSE(IsGamePaused());
}

TEST_F(DialogTest, TheStockTransitionsOvershootAndWindUp) {
  const Actor dialog = screen.StartDialog("Plain");
  // The corner of a 300 by 200 dialog centred on 320 by 480: (320 - 300) / 2 = 10 and (480 - 200)
  // / 2 = 140. It starts at -300, its full width to the left of the edge.
  const Point home{10, 140};
  EXPECT_EQ(Point(dialog.position), (Point{-300, home.y}));
  Wait(250);
  EXPECT_EQ(Point(dialog.position), (home + Point{40, 0}));
  Wait(kIntro - 250);
  EXPECT_EQ(Point(dialog.position), home);
  dialog.Call("Close");
  // The way out first goes backwards: 40 to the left of home, x = -30, before it heads right.
  Wait(100);
  EXPECT_EQ(Point(dialog.position), (home - Point{40, 0}));
}

TEST_F(DialogTest, ClosedWhileItComesItLeavesFromWhereItIs) {
  const Actor dialog = screen.StartDialog("Plain");
  // Stops partway through the slide in. The wind-up of 40 is then measured from that spot, not
  // from home, and the intro must no longer move the dialog.
  Wait(125);
  const double there = dialog.position.x;
  dialog.Call("Close");
  Wait(100);
  EXPECT_EQ(dialog.position.x, there - 40);
  Wait(kExit);
  EXPECT_FALSE(dialog);
}

TEST_F(DialogTest, AMissingTransitionOrTemplateIsLoggedAndNothingHangs) {
  // Names itself as its resource, so following the chain without a check would not end.
  Define("Circle", Table{{"resource", "Circle"}});
  for (const char* name : {"NoSuchDialog", "Circle", "Label"}) EXPECT_FALSE(screen.StartDialog(name));
  DefineTemplate("Circle", {});
  const Actor dialog = [&] {
    Define("Broken",
           Table{{"resource", "Plain"}, {"introScriptName", "NoSuchIntro"}, {"dialogExitScriptName", "NoSuchExit"}});
    return screen.StartDialog("Broken");
  }();
  EXPECT_TRUE(dialog.visible);
  dialog.Call("Close");
  // With no exit script to wait for, one tick is enough for the dialog to go.
  Wait(TICK_INTERVAL);
  EXPECT_FALSE(dialog);
  const std::string log = Log();
  for (const char* name : {"NoSuchDialog", "Circle", "Label", "NoSuchIntro", "NoSuchExit"}) {
    EXPECT_NE(log.find(name), std::string::npos) << name;
  }
}

TEST_F(DialogTest, AButtonThatFailsStillClosesItsDialog) {
  const Value button = Table{{"class", "Button"}, {"buttonClosesDialog", true}};
  Define("Careless", Table{{"resource", "Plain"}, {"class", "CarelessDialog"}, {"Break", button}});
  const Actor dialog = screen.StartDialog("Careless");
  Wait(kIntro);
  static_cast<ButtonObject&>(dialog["Break"].object()).Click();
  ExpectFault("\"Careless\" failed: ");
  Wait(kExit);
  EXPECT_FALSE(dialog);
}

TEST_F(DialogTest, TheUnderlayFadesInAndGoesWithTheDialog) {
  Define("Dimming", Table{{"resource", "Plain"}, {"enableVisibleUnderlay", true}});
  const size_t before = screen.children().size();
  const Actor dialog = screen.StartDialog("Dimming");
  // The old child count is the index of the first child added by opening, which is the underlay.
  const Actor underlay = screen.children()[before];
  EXPECT_LT(underlay.alpha, 10);
  Wait(250);
  const double alpha = underlay.alpha;
  EXPECT_GT(alpha, 100);
  dialog.Call("Close");
  Wait(125);
  // Half of the alpha it had at closing is left after 125, so the fade starts from the current
  // value, wherever the fade in had got to.
  EXPECT_NEAR(underlay.alpha, alpha / 2, 1);
  Wait(kExit);
  EXPECT_EQ(screen.children().size(), before);
}

TEST_F(DialogTest, StopDialogAndWaitReturnsWhenTheDialogIsGone) {
  const Actor dialog = screen.StartDialog("Plain");
  bool isGone = false;
  Run(
      [&] {
        // Has to return although no such dialog is open, or the script would not get to the real
        // one.
        StopDialogAndWait(screen, "NoSuchDialog");
        StopDialogAndWait(screen, "Plain");
        // Read right after the wait returns, so it stays false if the wait ends while the dialog
        // still exists.
        isGone = !dialog;
      },
      screen);
  Wait(200);
  EXPECT_TRUE(dialog);
  Wait(kExit);
  EXPECT_TRUE(isGone);
}
