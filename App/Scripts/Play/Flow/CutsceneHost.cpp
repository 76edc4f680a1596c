// The frame around a scene on the play screen: a backdrop over the board, the stage `dimmer` for the cast, and the
// buttons Next and Skip.

#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// A scene goes through three scripts: Preshow builds the frame hidden, Present brings it in, and
// Leave clears the stage and removes the frame. They share no variables but find the parts by name
// under RootActor, so the names must agree throughout. The outro reuses the intro's Preshow and
// Present and has its own way of leaving. The Next buttons only set `doNextLine` on the screen.
MODULE(AppGameAnimations)

namespace {

// The pauses in the Leave scripts, 350 and 300, must stay longer than this, or RemoveFrame would
// take the actors away while they still move.
constexpr double kChangeTime = 250;
// Removal, entry and exit all go through this list, so a button that Preshow creates has to be
// named here too.
constexpr const char* kButtons[] = {"NextButton", "FullScreenNextButton", "SkipButton"};

bool AskForNextLine(Value event) {
  // An event that another actor sent is not taken, and false is returned.
  if (event["sender"] != event["receiver"]) return false;
  Actor(event["receiver"]).screen()["doNextLine"] = true;
  return true;
}

Value CornerButton(const char* text, const Value& corner, const Value& more) {
  const Value button = Table{
      {"resource", "DialogButton"},
      {"text", STRINGS(text)},
      {"textWidthLimit", 65},
      {"alignment", corner},
      {"alignmentOffset", Layout({.iphoneX = {0, -30}, .otherwise = {0, 0}})},
      {"zorder", 401},
  };
  return JoinTables({{button, more}});
}

void RemoveFrame(const Actor& root) {
  // Runs before a frame is built as well as after a scene, so remains of an earlier frame don't
  // get in the way of the new one.
  for (const char* name : kButtons) root[name] = Value();
  for (const char* name : {"CutsceneBackdrop", "dimmer"}) root[name] = Value();
}

Value Backdrop(const Actor& root) {
  const Actor background = root["backgroundImage"];
  return Table{
      {"resource", "Actor"},
      {"image", root["cutsceneImageName"] ? root["cutsceneImageName"].AsValue() : Value(background.image)},
      {"position", Point(background.position)},
      {"size", Point(background.size)},
      {"layer", 100},
      {"zorder", 1},
      {"visible", false},
  };
}

// `cast` is a list of those who are still on the stage, or nothing.
void ClearStage(const Actor& root, const Value& cast) {
  if (const Actor bubble = root["dimmer"].FindChild("message")) bubble.Destroy();
  // With no cast the list is empty, and only the buttons and the dimmer go.
  for (const Value& member : cast ? cast.AsRecord().List() : std::vector<Value>()) {
    SlideOff(member, kChangeTime, "bottom");
  }
  for (const char* name : kButtons) SlideOff(root[name], kChangeTime, "bottom");
  // These movements are only started here; the caller has to wait before it removes the frame.
  FadeOutNoChildren(root["dimmer"], kChangeTime);
}

void HideReels(const Actor& root) {
  // The Leave scripts don't show the reels again.
  if (const Actor reels = root["backgroundImage"].FindChild("ReelBackground")) reels.visible = false;
}

}  // namespace

TEMPLATE(CutsceneNextButton) {
  return CornerButton("Next", BottomRight, Table{
      {"shortcutKey", "N"},
      {"enterKey", true},
      {"spaceBar", true},
      {"keyTipPosition", {-10, -12}},
      {"active", false},
      {"ORVO_BUTTONCLICK", AskForNextLine},
  });
}

TEMPLATE(CutsceneSkipButton) {
  return CornerButton("Skip", BottomLeft, Table{
      {"shortcutKey", "S"},
      {"escapeKey", true},
      {"keyTipPosition", {72, -12}},
  });
}

// Has neither text nor frame, and Preshow gives it the size of the screen, so a tap outside the
// other buttons can also ask for the next line.
TEMPLATE(CutsceneFullScreenNextButton) {
  return Table{
      {"resource", "Button"},
      {"text", ""},
      {"useFrames", false},
      {"layer", 900},
      {"tag", "Clickable"},
      {"ORVO_BUTTONCLICK", AskForNextLine},
  };
}

SCRIPT(Preshow_ShowIntroScript, Actor screen, int currentLevel) {
  const Actor root = screen["RootActor"];
  const Point size = screen.size;
  // Clears the old frame first, since the same names are filled again below.
  RemoveFrame(root);
  LoopSoundAsMusic(currentLevel == 1 ? "Rillane_Theme.mp3" : "Rillane_GoodJob_loop.mp3");
  root["dimmer"] =
      Table{{"resource", "Actor"}, {"size", size}, {"zorder", 300}, {"layer", 100}, {"color", "Black"}, {"alpha", 0}};
  root["NextButton"] = Table{{"resource", "CutsceneNextButton"}, {"visible", false}, {"layer", 101}};
  root["FullScreenNextButton"] =
      Table{{"resource", "CutsceneFullScreenNextButton"}, {"visible", false}, {"layer", 101}, {"size", size}};
  root["SkipButton"] = Table{{"resource", "CutsceneSkipButton"}, {"visible", false}, {"layer", 101}};
  HideReels(root);
  root["CutsceneBackdrop"] = Backdrop(root);
}

SCRIPT(Preshow_PromptingForAppStartNotificationRegistration, Actor screen) { HideReels(screen["RootActor"]); }

SCRIPT(Present_ShowIntroScript, Actor screen) {
  const Actor root = screen["RootActor"];
  FadeInNoChildren(root["CutsceneBackdrop"], kChangeTime);
  for (const char* name : kButtons) SlideOn(root[name], kChangeTime, "bottom");
  ScriptDelay(450);
}

SCRIPT(Leave_ShowIntroScript, Actor screen, Value dimmerChildren) {
  const Actor root = screen["RootActor"];
  ClearStage(root, dimmerChildren);
  FadeOutNoChildren(root["CutsceneBackdrop"], kChangeTime);
  // The slides and fades take 250, which leaves 100 to spare before the frame is removed.
  ScriptDelay(350);
  RemoveFrame(root);
}

SCRIPT(Preshow_ShowOuttroScript, Actor screen, int currentLevel) {
  Script_Preshow_ShowIntroScript(screen, currentLevel);
}

SCRIPT(Present_ShowOuttroScript, Actor screen) {
  if (const Actor spin = screen["RootActor"].FindChild("SpinButton")) spin.visible = false;
  PlaySound("slot_machine_win_22.ogg");
  Script_Present_ShowIntroScript(screen);
}

SCRIPT(Leave_ShowOuttroScript, Actor screen, Value dimmerChildren) {
  const Actor root = screen["RootActor"];
  PlaySound("slot_machine_win_19.ogg");
  ClearStage(root, dimmerChildren);
  // The backdrop isn't faded here as in the intro; it stays until RemoveFrame takes it away, 50
  // after the slides have ended.
  ScriptDelay(300);
  RemoveFrame(root);
}
