/*
 * Checks the life of a screen, from the switch to it through its hooks, transitions and reloads to
 * its end, and then what is built on top, such as the template editor, the window buttons and the
 * splash screen. The tests define templates with Define and hooks with DefineScript, switch
 * between screens and compare what the hooks wrote into a string or counted. A switch does much of
 * its work before it returns and leaves some to the next tick, so the waits between the steps are
 * part of what is tested. The handle of a screen that was left turns false.
 */
#include "Host/Screen/ScreenObject.h"

#include <gmock/gmock.h>

#include "Host/Actor/Events.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/WindowButtons.h"
#include "Host/Widgets/Input.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/BuilderScreen.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/Widgets/ScreenTest.h"

using testing::HasSubstr;

TEST_F(ScreenTest, AScreenIsDressedBeforeItsFirstFrameAndItsHooksEndWithIt) {
  std::string order;
  Define("Hooked", Table{{"resource", "Screen"}});
  for (const char* hook : {"Preshow", "Present", "Refresh"}) {
    // The hook is found by its own name and the screen's, as in Preshow_Hooked. Each one notes its
    // name and then sleeps for 500 ms; "late" would appear if it outlived its screen.
    DefineScript(hook + std::string("_Hooked"), MakeFunction([&order, hook](Actor screen) {
                   EXPECT_EQ(screen, CurrentScreen());
                   order += hook + std::string(" ");
                   ScriptDelay(500);
                   order += "late ";
                 }));
  }
  SwitchToScreen("Hooked");
  CurrentScreenObject()->Refresh({});
  // Preshow has run before the switch returns, and Refresh runs at once on request. Present isn't
  // here yet, because it waits for the next tick.
  EXPECT_EQ(order, "Preshow Refresh ");
  Wait(TICK_INTERVAL);
  EXPECT_TRUE(CurrentScreen().HasTaggedScript("Present_Hooked"));
  SwitchToScreen("EmptyScreen");
  Wait(1000);
  EXPECT_EQ(order, "Preshow Refresh Present ");
}

TEST_F(ScreenTest, EverybodyHearsOfATransitionOnce) {
  std::string heard;
  // Actors hear of a transition in two ways, as part of the new screen or as observers. The one
  // named "observer" is both and must still hear of it once; "plain" has only the first way,
  // "outsider" only the second.
  const auto listener = [&](const char* name, bool observes) -> Value {
    return Table{{"resource", "Actor"},
                 {"OnScreenTransition", [&heard, name](Actor, Value) { heard += name; }},
                 {"OnPostSpawn", [observes](Actor self) {
                    if (observes) EventHub().AddObserver("ORVO_SCREENTRANSITION", self.object());
                  }}};
  };
  Add("old", listener("old ", true));
  Define("Next", Table{{"resource", "Screen"}, {"a", listener("plain ", false)}, {"b", listener("observer ", true)}});
  const Actor outsider = CreateInstance(listener("outsider ", true));
  SwitchToScreen("Next");
  EXPECT_EQ(heard, "old plain observer outsider ");
  // The outsider is on no screen that would take it away, and its handler refers to a local string
  // of this test.
  outsider.Destroy();
}

TEST_F(ScreenTest, AMissingOrBrokenScreenIsLoggedAndTheCurrentOneStays) {
  Define("Circle", Table{{"resource", "Circle"}});
  // Besides a missing template and one that is no screen, there are two that throw while they are
  // built: one with an error from a script call, one with a plain C++ exception, std::out_of_range
  // from at(). In each case root, an actor of the screen in place, must live on; only the good
  // switch at the end destroys it.
  Define("Failing", Table{{"resource", "Screen"}, {"OnPostSpawn", [](Actor self) { self.Call("NoSuchMethod"); }}});
  Define("Careless", Table{{"resource", "Screen"}, {"OnPostSpawn", [](Actor) { std::vector<int>().at(0); }}});
  for (const char* name : {"NoSuchScreen", "Circle", "Failing", "Careless"}) {
    EXPECT_FALSE(SwitchToScreen(name));
    EXPECT_THAT(Log(), HasSubstr(name));
    EXPECT_TRUE(root);
  }
  EXPECT_TRUE(SwitchToScreen("EmptyScreen"));
  EXPECT_FALSE(root);
  for (const char* name : {"Circle", "Failing"}) DefineTemplate(name, {});
}

TEST_F(ScreenTest, AScriptThatEndsWhileItSwitchesKeepsNobodyFromSwitching) {
  Define("Slow", Table{{"resource", "Screen"}, {"OnPostSpawn", [](Actor) { ScriptBreak(); }}});
  Define("Next", Table{{"resource", "Screen"}});
  // The switch is held up in the new screen's OnPostSpawn when its script is killed. Whatever
  // marks a switch as under way has to be undone by then, or the next one would be refused.
  Run([] { SwitchToScreen("Slow"); })->Kill();
  SwitchToScreen("Next");
  EXPECT_EQ(ToText(CurrentScreen().name), "Next");
}

TEST_F(ScreenTest, AReloadBuildsTheScreenAnewOnce) {
  int built = 0;
  Define("Counted", Table{{"resource", "Screen"}, {"OnPostSpawn", [&](Actor) { ++built; }}});
  SwitchToScreen("Counted");
  const Actor before = CurrentScreen();
  ReloadScreen(before);
  EXPECT_EQ(ToText(CurrentScreen().name), "Counted");
  EXPECT_FALSE(before);
  // One for the switch and one for the reload; a screen built twice during the reload would make
  // 3.
  EXPECT_EQ(built, 2);

  // A number is no screen, and the fresh actor has no name: each is turned down with its own line
  // in the log, and nothing is built.
  ReloadScreen(5);
  ReloadScreen(CreateInstance(Table{{"class", "Actor"}}));
  EXPECT_EQ(built, 2);
  EXPECT_EQ(Log(), "Cannot reload invalid screen.\nCannot reload unnamed screen.\n");

  SetGlobal("screenToReload", {});
  SwitchToScreen("ReloadTransitionScreen");
  ReloadScreen(CurrentScreen());  // comes to an end
  EXPECT_EQ(ToText(CurrentScreen().name), "ReloadTransitionScreen");
}

TEST_F(ScreenTest, LeavingTwiceRunsTheHookOnce) {
  std::string reasons;
  Define("Left", Table{{"resource", "Screen"}});
  DefineScript("Leave_Left", MakeFunction([&](Actor, Value reason) {
                 reasons += reason.String();
                 ScriptDelay(100);
               }));
  SwitchToScreen("Left");
  auto& screen = static_cast<ScreenObject&>(CurrentScreen().object());
  // The hook sleeps for 100 ms. The second call comes at once and the third after 50 ms with
  // another reason, so both meet a leave that is under way and are ignored.
  screen.Leave("GoMap");
  screen.Leave("GoMap");
  Wait(50);
  screen.Leave("Quit");
  Wait(200);
  EXPECT_EQ(reasons, "GoMap");
}

TEST_F(ScreenTest, ABuilderScreenIsToldWhenItComesAndGoes) {
  std::string told;
  const auto note = [&](const char* what) {
    return [&told, what](Actor, Actor other) { told += what + (other ? ToText(other.name) : "") + " "; };
  };
  Define("Workshop", Table{{"resource", "BuilderScreen"},
                           {"OnScreenShow", note("show:")},
                           {"OnScreenHide", note("hide:")},
                           {"ORVO_SCREENTRANSITION", CreateBuilderScreenTransitionHelper("Workshop")}});
  Define("Other", Table{{"resource", "Screen"}});
  // show names the screen that one comes from, hide the one that one goes to. Going from Workshop
  // to Workshop gives both, the hide first.
  SwitchToScreen("Other");
  SwitchToScreen("Workshop");
  SwitchToScreen("Workshop");
  SwitchToScreen("Other");
  EXPECT_EQ(told, "show:Other hide:Workshop show:Workshop hide:Other ");
}

TEST_F(ScreenTest, ABuilderScreenShowsWhatIsDefinedAnew) {
  const auto define = [](const char* name, const char* base, int alpha) {
    Define(name, Table{{"resource", base}, {"alpha", alpha}});
  };
  define("Workshop", "BuilderScreen", 1);
  define("Sketch", "Dialog", 1);
  SwitchToScreen("Workshop");
  const Actor screen = CurrentScreen();
  screen.StartDialog("Sketch");
  // Defining the open dialog anew makes the builder screen open it again. A single dialog in the
  // list means that the old one wasn't left below.
  define("Sketch", "Dialog", 2);
  Wait(1000);
  EXPECT_EQ(screen.GetTopDialog().alpha, 2.0);
  EXPECT_EQ(CurrentScreenObject()->Dialogs().size(), 1u);
  define("Workshop", "BuilderScreen", 2);
  Wait(TICK_INTERVAL);
  // Asks for the current screen again, since the handle taken earlier needn't be the screen shown
  // now.
  EXPECT_EQ(CurrentScreen()["RootActor"].alpha, 2.0);
}

TEST_F(ScreenTest, OfSeveralRefreshesOfADialogTheLastOneOpensIt) {
  Define("Workshop", Table{{"resource", "BuilderScreen"}});
  Define("Draft", Table{{"resource", "Dialog"}});
  SwitchToScreen("Workshop");
  const Actor screen = CurrentScreen();
  const Actor first = screen.StartDialog("Draft");
  int shown = 0;
  // Defined only after the first opening, so shown counts just the reopening. Of three refreshes
  // asked for in a row the earlier two must give way, or the count would be 3.
  DefineScript("Preshow_Draft", MakeFunction([&](Actor) { ++shown; }));
  for (int i = 0; i < 3; ++i) AddScriptWithParams(screen, "Debug_RefreshDialog", "Draft");
  Wait(1000);
  EXPECT_FALSE(first);
  EXPECT_TRUE(screen.IsDialogDisplaying("Draft"));
  EXPECT_EQ(shown, 1);
  Log();
  EXPECT_THROW(FindScript("Debug_RefreshDialog").Call({screen, "Draft"}), Error) << "that was no running script";
  AddScriptWithParams(screen, "Debug_RefreshDialog", "");
  AddScriptWithParams(screen, "Debug_RefreshDialog", "Draft", "soon");
  Wait(100);
  const std::string log = Log();
  EXPECT_NE(log.find("1st argument (dialogName) must be a non-empty string"), std::string::npos) << log;
  EXPECT_NE(log.find("but was \"string\""), std::string::npos) << log;
}

TEST_F(ScreenTest, TheTemplateEditorShowsOneActorAndFindsItsWayBack) {
  Define("Workpiece", Table{{"class", "Actor"}, {"size", {10, 20}}});
  Define("Before", Table{{"resource", "Screen"}});
  SwitchToScreen("Before");
  // The function gets the actor after the template has built it, so alpha 7 comes on top of the
  // height of 20.
  Edit("Workpiece", MakeFunction([](Actor actor) { actor.alpha = 7; }));
  EXPECT_EQ(Editing().height, 20.0);
  EXPECT_EQ(Editing().alpha, 7.0);
  const Actor first = Editing();
  Edit();  // again, from the editor itself
  EXPECT_FALSE(first);
  EXPECT_EQ(Editing().height, 0.0);
  EXPECT_THROW(Edit(5), std::exception);
  EXPECT_THROW(Edit("NoSuchTemplate"), std::exception);
  // Edit also ran from within the editor, yet the way back still leads to Before: the editor must
  // not note itself as the screen to return to.
  EditStop();
  EXPECT_EQ(ToText(CurrentScreen().name), "Before");
  EXPECT_FALSE(Editing());
}

TEST_F(ScreenTest, AFullScreenWindowHasItsButtonsOnEveryScreen) {
  std::vector<WindowAction> asked;
  Define("First", Table{{"resource", "Screen"}});
  SwitchToScreen("First");
  ShowWindowButtons({}, [&](WindowAction action) {
    asked.push_back(action);
    if (action == WindowAction::Restore) HideWindowButtons();
  });
  // Switched once more, to show that the buttons outlive the screen on which they came up.
  SwitchToScreen("First");
  SendKey(KeyNamed("Return"));  // means something else without Alt
  // With Alt, F4 closes, Space minimizes and Return restores. The answer to Restore hides the
  // buttons, so the last F4 is no longer heard and three actions remain from five keys.
  for (const char* name : {"F4", "Space", "Return", "F4"}) {
    KeyEvent key = KeyNamed(name);
    key.alt = true;
    SendKey(key);
  }
  EXPECT_EQ(asked, (std::vector{WindowAction::Close, WindowAction::Minimize, WindowAction::Restore}));
}

TEST_F(ScreenTest, TheSplashScreenLoadsAndLeadsToTheMenu) {
  SwitchToScreen("SplashScreen");
  const Actor screen = CurrentScreen(), bar = screen.FindChild("loadingBar"), button = screen.FindChild("StartButton");
  Wait(100);
  EXPECT_TRUE(screen.FindChild("loadingBarFrame").visible);
  EXPECT_FALSE(button.visible);
  // After 100 ms the bar is under way, neither empty nor at its full 200, and the start button is
  // held back until the loading is done.
  EXPECT_GT(bar.width, 0);
  EXPECT_LT(bar.width, 200);
  Wait(5000);
  EXPECT_EQ(bar.width, 200.0);
  EXPECT_TRUE(button.visible);
  SendKey(KeyNamed("s"));
  Wait(100);
  EXPECT_EQ(ToText(CurrentScreen().name), "MenuScreen");
}
