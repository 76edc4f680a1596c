/*
 * Keeps the one screen that is shown and replaces it by name. SwitchToScreen lets one switch run
 * at a time and queues the names asked for meanwhile. Show then builds the new screen, stops the
 * dialogs of the old one, makes the new one current, tells of the transition and destroys the old
 * one last. Dialogs are children of their screen, and their order among the children decides which
 * is topmost and so what the player can reach.
 */
#include "Host/Screen/ScreenObject.h"

#include <deque>

#include "Host/Actor/Drawing.h"
#include "Host/Actor/Events.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"

namespace {

Ref<ScreenObject> currentScreen;
Point screenSize{320, 480};  // until a device was chosen
bool isSwitching = false;
// Names asked for while a switch runs, first come first shown.
std::deque<Value> nextScreens;

// The host class of a screen is that of its template; the template itself becomes the root actor.
Ref<ScreenObject> BuildScreen(const Value& name, const Value& properties) {
  const ActorClass& screenClass = TemplateClass(properties);
  // A template of another class gets a plain ScreenObject around it, so the cast below holds in
  // both cases.
  const bool isScreen = screenClass.IsA(ScreenObject::kClass);
  const Ref<ActorObject> actor = (isScreen ? screenClass : ScreenObject::kClass).Create();
  Ref<ScreenObject> screen = static_cast<ScreenObject*>(actor.get());
  screen->actorClass = isScreen ? &screenClass : &ScreenObject::kClass;
  screen->name = name;
  screen->SetSize(screenSize);
  screen->clipsChildren = true;  // the window may have room beside it
  AddRootActor(*screen, properties);
  return screen;
}

// Everybody hears of it once: the actors of both screens, registered or not, and then the hub's other observers.
void TellOfTransition(ScreenObject* oldScreen, ScreenObject& newScreen) {
  static const Value event = "ORVO_SCREENTRANSITION";
  const Value fields = Table{{"oldScreen", Value(oldScreen)}, {"newScreen", Value(&newScreen)}};
  if (oldScreen) DeliverToTree(*oldScreen, event, fields);
  DeliverToTree(newScreen, event, fields);
  EventHub().PostEvent(
      event, fields, [](ActorObject& observer) { return observer.Screen() && observer.HandlesEvent(event); });
}

void StopDialogs(const ScreenObject& screen) {
  // Dialogs() gives bare pointers. The copy into references keeps each dialog alive until its
  // turn, even when stopping one takes others from the screen.
  const std::vector<DialogObject*> open = screen.Dialogs();
  for (const Ref<DialogObject>& dialog : std::vector<Ref<DialogObject>>(open.begin(), open.end())) dialog->Stop();
}

void Show(const Value& name) {
  // Building comes first: when it throws, nothing has changed yet and the current screen stays.
  const Ref<ScreenObject> screen = BuildScreen(name, FindTemplate(name));
  if (currentScreen) StopDialogs(*currentScreen);
  // From here on hooks and listeners find the new screen as the current one, while this reference
  // keeps the old one for the event.
  const Ref<ScreenObject> old = std::exchange(currentScreen, screen);
  GlobalRecord("Screens").Set("currentScreen", screen.get());
  RunHook("Preshow_", screen->HookName(), *screen, screen->HookData());
  TellOfTransition(old.get(), *screen);
  // Not earlier, because the event carries the old screen and is delivered to its actors.
  if (old) old->Destroy();
  screen->OnShown();
  AddHook("Present_", screen->HookName(), *screen, screen->HookData());
}

bool TryToShow(const Value& name) {
  return Guarded("The screen", name, [&] { Show(name); });
}

// Throws where no dialog can be made; StartDialog runs it guarded and turns that into null.
Ref<DialogObject> BuildDialog(const Value& templateName) {
  const Value properties = FindTemplate(templateName);
  if (!properties.IsRecord()) throw Error("there is no such template");
  if (!TemplateClass(properties).IsA(DialogObject::kClass)) throw Error("its template is no dialog");
  return static_cast<DialogObject*>(BuildActor(properties).get());
}

}  // namespace

const ActorClass ScreenObject::kClass(
    "Screen", &ActorObject::kClass, NewActor<ScreenObject>, {AccessRow<&ScreenObject::Root>("RootActor")},
    {MethodRow<&ScreenObject::StartDialog>("StartDialog"), MethodRow<&ScreenObject::StopDialog>("StopDialog"),
     MethodRow<&ScreenObject::IsDialogDisplaying>("IsDialogDisplaying"),
     MethodRow<&ScreenObject::TopDialog>("GetTopDialog"), MethodRow<&ScreenObject::Leave>("Leave")});

ActorObject* ScreenObject::Root() const {
  static const Value name = "RootActor";
  return FindDirectChild(name);
}

DialogObject* ScreenObject::StartDialog(const Value& templateName, const Value& name, bool pausesGame,
                                        std::vector<Value> data) {
  Ref<DialogObject> dialog;
  if (!Guarded("The dialog", templateName, [&] { dialog = BuildDialog(templateName); })) return nullptr;
  // Named before it opens, because its hooks go by that name.
  dialog->name = name.IsNone() ? templateName : name;
  dialog->pausesGame = pausesGame;
  AddChild(dialog.get());
  dialog->Open(data);
  // Opening may already have ended the dialog, so null can also mean that it came and went.
  return dialog->IsAlive() ? dialog.get() : nullptr;
}

std::vector<DialogObject*> ScreenObject::Dialogs() const {
  std::vector<DialogObject*> dialogs;
  for (const Ref<ActorObject>& child : Children()) {
    if (child->actorClass->IsA(DialogObject::kClass)) dialogs.push_back(static_cast<DialogObject*>(child.get()));
  }
  return dialogs;
}

DialogObject* ScreenObject::TopDialog(const Value& nameOrDialog) const {
  const std::vector<DialogObject*> dialogs = Dialogs();
  // From the last child backwards, so of several dialogs with one name the frontmost is found.
  // None matches whichever comes first.
  for (auto dialog = dialogs.rbegin(); dialog != dialogs.rend(); ++dialog) {
    if (nameOrDialog.IsNone() || (*dialog)->name == nameOrDialog || Value(*dialog) == nameOrDialog) return *dialog;
  }
  return nullptr;
}

void ScreenObject::StopDialog(const Value& nameOrDialog) {
  // None closes nothing here, although TopDialog would take it for the topmost dialog.
  if (DialogObject* dialog = nameOrDialog.IsNone() ? nullptr : TopDialog(nameOrDialog)) dialog->Close();
}

bool ScreenObject::IsDialogDisplaying(const Value& nameOrDialog) const { return TopDialog(nameOrDialog); }

void ScreenObject::Leave(const Value& reason) {
  // For the hook name "Map" this is "Leave_Map". While a script with that tag is on the screen, a
  // further call does nothing and its reason is dropped.
  const Value hook = "Leave_" + HookName().String();
  for (const Ref<ScriptObject>& script : scripts) {
    if (script->HasTag(hook)) return;
  }
  AddHook("Leave_", HookName(), *this, {reason});
}

ActorObject& ScreenObject::Front() {
  if (DialogObject* const dialog = TopDialog()) return *dialog;
  return *this;
}

ScreenObject* CurrentScreenObject() { return currentScreen.get(); }

// The layer of the nearest holder that has one, the actor itself included, or 0 without any. A
// layer set to 0 counts as set and ends the climb.
static int LayerOf(const ActorObject& actor) {
  const ActorObject* holder = &actor;
  while (!holder->layer && holder->parent) holder = holder->parent;
  return holder->layer.value_or(0);
}

bool IsWithinReach(const ActorObject& actor) {
  const DialogObject* const top = currentScreen ? currentScreen->TopDialog() : nullptr;
  if (!top) return true;
  const DialogObject* const own = DialogOf(actor);
  // An actor in a dialog below the topmost is out of reach whatever its layer. One outside all
  // dialogs must lie strictly higher: over a topmost dialog at layer 100, layer 101 is reached and
  // 100 is not.
  return own ? own == top && own->IsThere() : LayerOf(actor) > LayerOfTopmostDialog(*top);
}

bool SwitchToScreen(const Value& name) {
  if (!FindTemplate(name).IsRecord()) {
    LogFault("There is no screen " + Literal(name) + ".");
    return false;
  }
  if (isSwitching) {
    // True means only that the template exists and the name waits; whether the screen could be
    // shown is not reported to this caller.
    nextScreens.push_back(name);
    return true;
  }
  // Also when the script that asked for the screen ends meanwhile.
  struct Switch {
    Switch() { isSwitching = true; }
    ~Switch() {
      isSwitching = false;
      // Empty already after a normal run. When an exception ends the loop, the names left over
      // must not come up after some later switch.
      nextScreens.clear();
    }
  } const switching;
  const bool isShown = TryToShow(name);
  // The hooks of a screen may append names while its own is still in use by reference. A deque
  // keeps that reference valid when it grows at the end, and the name is removed only after its
  // turn.
  for (; !nextScreens.empty(); nextScreens.pop_front()) TryToShow(nextScreens.front());
  return isShown;
}

void LeaveAllScreens() {
  if (currentScreen) {
    // The screen is still the current one while its dialogs stop. No transition is told here, as
    // no screen follows.
    StopDialogs(*currentScreen);
    currentScreen->Destroy();
  }
  currentScreen = {};
  GlobalRecord("Screens").Set("currentScreen", {});
}

Point ScreenSize() { return screenSize; }

void SetScreenSize(Point size) {
  // Kept for the screens still to be built; the one that is shown is resized below.
  screenSize = size;
  GlobalRecord("APP").Set("screenSize", size);
  if (currentScreen) currentScreen->SetSize(size);
}

static const Publish publishing{{"SwitchToScreen", SwitchToScreen}};
