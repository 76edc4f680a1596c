// The debug screen, the template editor and the script tracer, driven from the console as a developer would.

#include <gmock/gmock.h>

#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "Tests/Widgets/ScreenTest.h"

using testing::HasSubstr;

namespace {

class DeveloperToolsTest : public ScreenTest {
 protected:
  // Takes back what would outlast a test: the running tracer, the editor's background and the two
  // globals in which the editor remembers its actor.
  ~DeveloperToolsTest() override {
    RunConsoleLines("call Debugger.ShutDown\ncall EditSetBackground");
    for (const char* global : {"ActorEditorScreen_actorResource", "ActorEditorScreen_functionToCustomizeActor"}) {
      Globals().Set(global, {});
    }
  }

  // What the console answers, or the error.
  static std::string Call(const std::string& line) {
    // Turning an error into text lets a test compare refusals and answers in the same way.
    try {
      return RunConsoleLine("call " + line);
    } catch (const Error& error) {
      return error.what();
    }
  }

  static std::string ScreenName() { return ToText(CurrentScreen().name); }
  // Rows go by their order on the screen, so an option put in between shifts the numbers in the
  // tests below.
  static Actor OptionRow(size_t index) {
    return CurrentScreen().FindChild("scrollableBackground").children().at(index);
  }
};

}  // namespace

TEST_F(DeveloperToolsTest, ACheckBoxFlipsItsSettingAndSavesIt) {
  Config().Set("ShowDebugUIInDemo", 0);  // any value but false is on
  SwitchToScreen("DebugScreen");
  const Actor demo = OptionRow(2)["CheckBox"], debugUI = OptionRow(3)["CheckBox"];
  EXPECT_EQ(demo.frame, 0);
  EXPECT_EQ(debugUI.frame, 1);
  // Reading the log empties it, so the next check sees just what the taps wrote.
  Log();
  // A tap on the title must flip nothing: two taps leave a single line in the log.
  Tap(OptionRow(2)["Title"]);
  Tap(demo);
  EXPECT_EQ(Log(), "IsShowFloorDemo == true\n");
  EXPECT_EQ(demo.frame, 1);
  EXPECT_THAT(ReadDataFile("settings.cfg").value(), HasSubstr("IsShowFloorDemo = true"));
  EXPECT_TRUE(IsDebugUIAllowed());
  Tap(debugUI);
  EXPECT_EQ(Log(), "ShowDebugUIInDemo == false\n");
  EXPECT_FALSE(IsDebugUIAllowed());

  // The setting changes behind the box's back, and the box catches up when the window is restored.
  Config().Set("IsShowFloorDemo", false);
  demo.Call("OnWindowEvent", {Table{{"eventName", "SDL_WINDOWEVENT_RESTORED"}}});
  EXPECT_EQ(demo.frame, 0);
}

TEST_F(DeveloperToolsTest, TheDebugScreenStacksItsOptionsAndLeadsBack) {
  SwitchToScreen("DebugScreen");
  // Rows are 50 apart, so the sixth lies at 250.
  for (size_t row = 0; row < 6; ++row) EXPECT_EQ(OptionRow(row).position.y, 50 * row);
  SetSeen("Test", "Thing", true);
  Tap(OptionRow(1)["Button"]);
  EXPECT_FALSE(HasSeen("Test", "Thing"));
  Tap(OptionRow(4)["RegisterForNotifications"]);
  EXPECT_THAT(Log(), HasSubstr("notifications"));
  RunConsoleLine("click backButton");
  EXPECT_EQ(ScreenName(), "EmptyScreen");

  // With no screen left to go back to, the back button leads to the map.
  LeaveAllScreens();
  RunConsoleLines("screen DebugScreen\nclick backButton");
  EXPECT_EQ(ScreenName(), "MapScreen");
}

TEST_F(DeveloperToolsTest, TheEditorBuildsItsActorAnewAndFindsTheWayBack) {
  Edit("OkayButton", MakeFunction([](Actor button) { button.text = "changed"; }));
  const Actor first = Editing();
  EXPECT_EQ(std::string(first.text), "changed");
  // A function given alone makes the actor itself. The one edited before is destroyed, so the
  // handle to it turns false.
  Edit(MakeFunction([] { return CreateInstance("OkayButton"); }));
  EXPECT_FALSE(first);
  EXPECT_EQ(std::string(Editing().text), "okay");

  // An argument that can't be a name is refused before the old actor is touched, while an unknown
  // name costs the old actor and leaves the editor empty.
  EXPECT_EQ(Call("Edit 5"), "a valid actor resource name was not specified");
  EXPECT_TRUE(Editing());
  EXPECT_EQ(Call("Edit Missing"), "ActorEditorScreen couldn't find a resource called, \"Missing\"");
  EXPECT_FALSE(Editing());
  // Without arguments the editor has an actor again, even after the failed name.
  Edit();
  EXPECT_TRUE(Editing());

  EditStop();
  EXPECT_EQ(ScreenName(), "EmptyScreen");  // although later edits began in the editor
  EXPECT_FALSE(Editing());
  // Outside the editor, EditStop leaves the screen as it is.
  SwitchToScreen("DebugScreen");
  EditStop();
  EXPECT_EQ(ScreenName(), "DebugScreen");

  // Here the editor was opened from no screen, so there is none to return to and EditStop fails.
  LeaveAllScreens();
  Edit();
  EXPECT_THAT(Call("EditStop"), HasSubstr("Can't switch to previous screen"));
  ExpectFault("no screen");
}

TEST_F(DeveloperToolsTest, TheEditorKeepsItsBackgroundBetweenVisits) {
  // Set before the editor is open, and used when it opens.
  EditSetBackground("Bkg_sky.jpg");
  Edit();
  EXPECT_EQ(ToText(CurrentScreen().FindChild("background").image), "Bkg_sky.jpg");
  // An image that can't be found takes the old background away as well.
  EditSetBackground("Missing.png");
  EXPECT_FALSE(CurrentScreen().FindChild("background"));
  EXPECT_THAT(Log(), HasSubstr("ActorEditorScreen_background was \"Missing.png\")"));
}

TEST_F(DeveloperToolsTest, TheTracerHoldsScriptsBetweenBreakAndContinue) {
  int steps = 0;
  Call("Debugger.Break");
  EXPECT_FALSE(IsGamePaused());  // nothing is traced yet
  Call("DebugStart");
  Run(
      [&] {
        // steps grows after ScriptBreak has returned, so 0 means that the script is still held at
        // its first break.
        for (;; ++steps) ScriptBreak();
      },
      root);
  Wait(200);
  EXPECT_EQ(steps, 0);
  EXPECT_TRUE(IsGamePaused());
  EXPECT_THAT(Log(), HasSubstr("(starts) test"));
  EXPECT_EQ(RunConsoleLine("get Debugger.currentState.name"), "\"test\"");
  Call("Debugger.Continue");
  Wait(200);
  EXPECT_GT(steps, 0);
  EXPECT_FALSE(IsGamePaused());

  // The game is paused before the break, so Continue must leave that pause in place.
  PauseGame();
  Call("Debugger.Break");
  Wait(100);
  Call("Debugger.Continue");
  Wait(100);
  EXPECT_TRUE(IsGamePaused());  // it was not the tracer's pause

  Call("DebugStop");
  // Emptied after DebugStop, so that a trace line from the next 100 ms would show.
  Log();
  Wait(100);
  EXPECT_EQ(Log(), "");
}

TEST_F(DeveloperToolsTest, BreakpointsAreCheckedKeptAndRemoved) {
  // The console reads the word nothing as nil. The file name is checked first, then the line, then
  // the type of the enabled flag, where 1 is a number and no boolean.
  EXPECT_THAT(Call("Debugger.SetBreakPoint nothing 0 1"), HasSubstr("Nil filename passed."));
  EXPECT_THAT(Call("Debugger.SetBreakPoint Map 0 1"), HasSubstr("Invalid line number: 0"));
  EXPECT_EQ(Call("Debugger.SetBreakPoint Map 7 1"), "Invalid type 'number' for enabled parameter");

  const Value debugger = FindGlobal("Debugger"), handler = MakeFunction([] {});
  // A breakpoint is looked up by file, line, handler and condition together, so the same line with
  // another handler doesn't match.
  const auto isSet = [&](const Value& itsHandler) {
    const Value wanted = Table{
        {"filename", "Map"}, {"line", 7}, {"handler", itsHandler}, {"condition", FindGlobal("Conditions.always")}};
    return static_cast<bool>(debugger["IsBreakPointSet"].Call({wanted}));
  };
  Value id = debugger["SetBreakPoint"].Call({"Map", 7, true});
  EXPECT_TRUE(isSet({}));
  EXPECT_FALSE(isSet(handler));
  // Keep the id that comes back, as the calls below work with it.
  id = debugger["SetBreakPointHandler"].Call({id, handler});
  EXPECT_FALSE(isSet({}));
  EXPECT_TRUE(isSet(handler));
  // A disabled breakpoint counts as not set but still exists, and its removal prints it.
  debugger["DisableBreakPoint"].Call({id});
  EXPECT_FALSE(isSet(handler));

  Log();
  debugger["RemoveBreakPoint"].Call({id});
  EXPECT_THAT(Log(), HasSubstr("\tfilename:Map\n\tline:7\n\tcondition: Break every 1\n"));
  debugger["EnableBreakPoint"].Call({id});
  EXPECT_EQ(Log(), "No breakpoint exists with Id: " + id.String() + "\n");

  // The key here is fileName, while the lookup above takes filename.
  Call("Debugger.AddBreakPoints {{fileName = Map, line = 7, enabled = true}}");
  EXPECT_TRUE(isSet({}));
  Call("Debugger.AddBreakPoints 3");
  EXPECT_THAT(Log(), HasSubstr("bpList table is invalid type: number."));
}
