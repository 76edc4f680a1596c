#include "Host/Screen/ScreenObject.h"

#include "Host/Screen/Input.h"
#include "Host/Screen/WindowButtons.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/BuilderScreen.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/GameTest.h"

class ScreenTest : public GameTest {};

TEST_F(ScreenTest, AReloadBuildsTheScreenAnewOnce) {
  int built = 0;
  Define("Counted", Table{{"resource", "Screen"}, {"OnPostSpawn", [&](Actor) { ++built; }}});
  SwitchToScreen("Counted");
  const Actor before = CurrentScreen();
  ReloadScreen(before);
  EXPECT_EQ(ToText(CurrentScreen().name), "Counted");
  EXPECT_FALSE(before);
  EXPECT_EQ(built, 2);

  ReloadScreen(5);
  ReloadScreen(CreateInstance(Table{{"class", "Actor"}}));
  EXPECT_EQ(built, 2);
  EXPECT_EQ(Log(), "Cannot reload invalid screen.\nCannot reload unnamed screen.\n");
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
  SwitchToScreen("Other");
  SwitchToScreen("Workshop");
  SwitchToScreen("Other");
  EXPECT_EQ(told, "show:Other hide:Other ");
}

TEST_F(ScreenTest, OfSeveralRefreshesOfADialogTheLastOneOpensIt) {
  Define("Workshop", Table{{"resource", "BuilderScreen"}});
  Define("Draft", Table{{"resource", "Dialog"}});
  SwitchToScreen("Workshop");
  const Actor screen = CurrentScreen();
  const Actor first = screen.StartDialog("Draft");
  int shown = 0;
  DefineScript("Preshow_Draft", MakeFunction([&](Actor) { ++shown; }));
  for (int i = 0; i < 3; ++i) AddScriptWithParams(screen, "Debug_RefreshDialog", "Draft");
  Wait(1000);
  EXPECT_FALSE(first);
  EXPECT_TRUE(screen.IsDialogDisplaying("Draft"));
  EXPECT_EQ(shown, 1);
  Log();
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
  Edit("Workpiece", MakeFunction([](Actor actor) { actor.alpha = 7; }));
  EXPECT_EQ(Editing().height, 20.0);
  EXPECT_EQ(Editing().alpha, 7.0);
  const Actor first = Editing();
  Edit();  // again, from the editor itself
  EXPECT_FALSE(first);
  EXPECT_EQ(Editing().height, 0.0);
  EXPECT_THROW(Edit(5), std::exception);
  EXPECT_THROW(Edit("NoSuchTemplate"), std::exception);
  EditStop();
  EXPECT_EQ(ToText(CurrentScreen().name), "Before");
  EXPECT_FALSE(Editing());
}

TEST_F(ScreenTest, AFullScreenWindowHasItsButtonsOnEveryScreen) {
  std::vector<WindowAction> asked;
  Define("First", Table{{"resource", "Screen"}});
  SwitchToScreen("First");
  ShowWindowButtons([&](WindowAction action) {
    asked.push_back(action);
    if (action == WindowAction::Restore) HideWindowButtons();
  });
  SwitchToScreen("First");
  SendKey(KeyNamed("Return"));  // means something else without Alt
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
  EXPECT_GT(bar.width, 0);
  EXPECT_LT(bar.width, 200);
  Wait(5000);
  EXPECT_EQ(bar.width, 200.0);
  EXPECT_TRUE(button.visible);
  SendKey(KeyNamed("s"));
  Wait(100);
  EXPECT_EQ(ToText(CurrentScreen().name), "MenuScreen");
}
