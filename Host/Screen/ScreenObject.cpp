#include "Host/Screen/ScreenObject.h"

#include <deque>

#include "Host/Actor/Events.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Screen/DialogObject.h"

namespace {

Ref<ScreenObject> currentScreen;
Point screenSize{320, 480};  // until a device was chosen
bool isSwitching = false;
std::deque<Value> nextScreens;

// The host class of a screen is that of its template; the template itself becomes the root actor.
Ref<ScreenObject> BuildScreen(const Value& name, const Value& properties) {
  const ActorClass& screenClass = TemplateClass(properties);
  const bool isScreen = screenClass.IsA(ScreenObject::kClass);
  const Ref<ActorObject> actor = (isScreen ? screenClass : ScreenObject::kClass).Create();
  Ref<ScreenObject> screen = static_cast<ScreenObject*>(actor.get());
  screen->actorClass = isScreen ? &screenClass : &ScreenObject::kClass;
  screen->name = name;
  screen->SetSize(screenSize);
  AddRootActor(*screen, properties);
  return screen;
}

void Show(const Value& name) {
  const Value properties = FindTemplate(name);
  if (!properties.IsRecord()) return LogLine("There is no screen " + Literal(name) + ".");
  const Ref<ScreenObject> old = currentScreen;
  const Ref<ScreenObject> screen = BuildScreen(name, properties);
  currentScreen = screen;
  GlobalRecord("Screens").Set("currentScreen", screen.get());
  RunHook("Preshow_", name, *screen, screen->HookData());

  const Value event = "ORVO_SCREENTRANSITION";
  const Value fields = Table{{"oldScreen", Value(old.get())}, {"newScreen", Value(screen.get())}};
  if (old) DeliverToTree(*old, event, fields);
  DeliverToTree(*screen, event, fields);
  PostEvent(EventHub(), event, fields);
  if (old) old->Destroy();
  if (!screen->IsAlive()) return;
  screen->OnShown();
  RunHook("Present_", name, *screen, screen->HookData());
}

}  // namespace

const ActorClass ScreenObject::kClass(
    "Screen", &ActorObject::kClass, [] { return static_cast<ActorObject*>(new ScreenObject); },
    {AccessRow<&ScreenObject::Root>("RootActor")},
    {MethodRow<&ScreenObject::StartDialog>("StartDialog"), MethodRow<&ScreenObject::StopDialog>("StopDialog"),
     MethodRow<&ScreenObject::IsDialogDisplaying>("IsDialogDisplaying"),
     MethodRow<&ScreenObject::TopDialog>("GetTopDialog"), MethodRow<&ScreenObject::Leave>("Leave")});

ActorObject* ScreenObject::Root() const {
  static const Value name = "RootActor";
  return FindDirectChild(name);
}

DialogObject* ScreenObject::StartDialog(const Value& templateName, const Value& name, bool pausesGame,
                                        std::vector<Value> data) {
  if (!FindTemplate(templateName).IsRecord()) {
    LogLine("There is no dialog " + Literal(templateName) + ".");
    return nullptr;
  }
  const Ref<ActorObject> actor = BuildActor(templateName);
  if (!actor->actorClass->IsA(DialogObject::kClass)) {
    LogLine("The template " + Literal(templateName) + " is no dialog.");
    return nullptr;
  }
  auto* dialog = static_cast<DialogObject*>(actor.get());
  dialog->name = name.IsNone() ? templateName : name;
  dialog->pausesGame = pausesGame;
  AddChild(dialog);
  dialog->Open(data);
  return dialog->IsAlive() ? dialog : nullptr;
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
  for (auto dialog = dialogs.rbegin(); dialog != dialogs.rend(); ++dialog) {
    if (nameOrDialog.IsNone() || (*dialog)->name == nameOrDialog || Value(*dialog) == nameOrDialog) return *dialog;
  }
  return nullptr;
}

void ScreenObject::StopDialog(const Value& nameOrDialog) {
  if (DialogObject* dialog = nameOrDialog.IsNone() ? nullptr : TopDialog(nameOrDialog)) dialog->Close();
}

bool ScreenObject::IsDialogDisplaying(const Value& nameOrDialog) const {
  return !nameOrDialog.IsNone() && TopDialog(nameOrDialog);
}

void ScreenObject::Leave(const Value& reason) {
  const Value hook = "Leave_" + name.String();
  for (const Ref<ScriptObject>& script : scripts) {
    if (script->HasTag(hook)) return;
  }
  RunHook("Leave_", name, *this, {reason});
}

ScreenObject* CurrentScreenObject() { return currentScreen.get(); }

bool SwitchToScreen(const Value& name) {
  if (!FindTemplate(name).IsRecord()) {
    LogLine("There is no screen " + Literal(name) + ".");
    return false;
  }
  nextScreens.push_back(name);
  if (isSwitching) return true;
  isSwitching = true;
  for (; !nextScreens.empty(); nextScreens.pop_front()) Show(nextScreens.front());
  isSwitching = false;
  return true;
}

void LeaveAllScreens() {
  if (currentScreen) currentScreen->Destroy();
  currentScreen = {};
  GlobalRecord("Screens").Set("currentScreen", {});
}

Point ScreenSize() { return screenSize; }

void SetScreenSize(Point size) {
  screenSize = size;
  GlobalRecord("APP").Set("screenSize", size);
  if (currentScreen) currentScreen->SetSize(size);
}

ScriptObject* RunHook(const char* prefix, const Value& name, ActorObject& object, const std::vector<Value>& data) {
  const std::string hook = prefix + (name.IsText() ? name.String() : "");
  if (!HasScript(hook)) return nullptr;
  const Ref<ScriptObject> script = new ScriptObject(hook);
  script->name = hook;
  script->parameters = data;
  script->parameters.insert(script->parameters.begin(), &object);
  script->Start(object, std::string_view(prefix) == "Preshow_");
  return script->HasEnded() ? nullptr : script.get();
}
