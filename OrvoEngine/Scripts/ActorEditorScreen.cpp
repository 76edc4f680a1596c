/*
 * Shows a single actor on a screen of its own. What to show, the function that customizes it, the
 * background and the way back are kept in globals, from which the screen builds its content
 * whenever it comes up. Edit switches to the screen if need be and then calls "Edit" on its root,
 * which stores the new target and rebuilds the actor; EditStop forgets the target and returns to
 * the screen before.
 */
#include "OrvoEngine/Scripts/ActorEditorScreen.h"

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "OrvoEngine/Scripts/Screen.h"

MODULE(ActorEditorScreen)

namespace {

// What the editor shows outlives its screen, which is built anew with each switch.
const Value kScreen = "ActorEditorScreen";
// Nil for a bare Actor, the name of a template, or a function that returns an actor.
const Value kTarget = "ActorEditorScreen_actorResource";
const Value kScreenBefore = "ActorEditorScreen_prevScreen";  // its name
const Value kCustomize = "ActorEditorScreen_functionToCustomizeActor";
const Value kBackground = "ActorEditorScreen_background";

Actor Root() { return CurrentScreen()["RootActor"]; }
bool IsEditorShown() { return CurrentScreen() && CurrentScreen().name == kScreen; }

void BuildTarget(const Actor& root) {
  const Value target = Globals().Get(kTarget);
  if (target.IsNone()) {
    root["theActor"] = Table{{"resource", "Actor"}};
  } else if (target.IsText()) {
    const Value found = FindTemplate(target);
    if (found.IsNone()) throw Error("ActorEditorScreen couldn't find a resource called, " + Literal(target));
    root["theActor"] = found;
  } else if (target.IsFunction()) {
    const Actor built = target.Call({});
    if (!built) return;
    // RecreateActor finds the actor by this name when it removes it, whatever the function called
    // it.
    built.name = "theActor";
    root.AddChild(built);
  } else {
    throw Error(ToText(kTarget) + " holds a " + KindName(target));
  }
}

// From nothing, so that no colour, place or state of the one before is left.
void RecreateActor(Actor root) {
  root["theActor"] = nullptr;
  BuildTarget(root);
  const Value customize = Globals().Get(kCustomize);
  // Runs after each rebuild, since the new actor has none of the earlier changes. A target
  // function that returned nothing leaves nothing to customize.
  if (root["theActor"] && customize) customize.Call({root["theActor"]});
}

void RecreateBackground(Actor root) {
  root["background"] = nullptr;
  const Value name = Globals().Get(kBackground);
  // The old background is already gone, so nil simply leaves none.
  if (name.IsNone()) return;
  if (!HasResourceInfo(name.String())) {
    return LogLine("Can't find background image for ActorEditorScreen.  ActorEditorScreen_background was " +
                   Literal(name) + ")");
  }
  root["background"] = Table{{"class", "Actor"}, {"image", name}, {"zorder", -1}};
}

void RecreateAll(const Actor& root) {
  RecreateBackground(root);
  RecreateActor(root);
}

void EditOnRoot(Actor root, Value actorResource, Value functionToCustomizeActor, Value screenBefore) {
  // Checked before the globals are written, so a wrong kind leaves them and the shown actor as
  // they were.
  if (!actorResource.IsNone() && !actorResource.IsText() && !actorResource.IsFunction()) {
    throw Error("a valid actor resource name was not specified");
  }
  Globals().Set(kTarget, actorResource);
  Globals().Set(kCustomize, functionToCustomizeActor);
  if (screenBefore != kScreen) Globals().Set(kScreenBefore, screenBefore);  // else there was no way back
  RecreateActor(root);
}

}  // namespace

TEMPLATE(ActorEditorScreen) {
  return Table{
      {"resource", "BuilderScreen"},
      {"resourceName", "ActorEditorScreen"},
      {"Edit", EditOnRoot},
      {"RecreateActor", RecreateActor},
      {"RecreateBackground", RecreateBackground},
      {"OnPostSpawn", [](Actor root) {
         // A root may be spawned before its screen is the current one; then the transition below
         // does the building.
         if (root.screen() && root.screen() == CurrentScreen()) RecreateAll(root);
       }},
      {"OnScreenTransition", [](Actor root, Value event) {
         if (root.screen() == event["newScreen"]) RecreateAll(root);
       }},
  };
}

FUNCTION(void, Edit, Value actorResource, Value functionToCustomizeActor) {
  // Must be read before the switch, after which it would be the editor's own name.
  const Value before = CurrentScreen() ? CurrentScreen().name : Value();
  if (!IsEditorShown()) SwitchToScreen(kScreen);
  Root().Call("Edit", {actorResource, functionToCustomizeActor, before});
}

FUNCTION(void, EditStop) {
  // The target is forgotten even if another screen is shown; the customizing function and the
  // background stay.
  Globals().Set(kTarget, {});
  const Value before = Globals().Get(kScreenBefore);
  if (IsEditorShown() && !SwitchToScreen(before)) {
    throw Error("Can't switch to previous screen, which is '" + ToText(before) + "'");
  }
}

FUNCTION(void, EditSetBackground, std::optional<std::string> backgroundName) {
  // Kept while the editor isn't shown, and used when it next comes up. No name clears it.
  Globals().Set(kBackground, backgroundName ? Value(*backgroundName) : Value());
  if (IsEditorShown()) RecreateBackground(Root());
}

FUNCTION(Actor, Editing) { return IsEditorShown() ? Actor(Root()["theActor"]) : Actor(); }
