#include "Host/Screen/DialogObject.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Table.h"
#include "Host/Screen/ScreenObject.h"

namespace {

bool pausedByRequest = false;

void UpdatePause() {
  bool paused = pausedByRequest;
  if (const ScreenObject* screen = CurrentScreenObject()) {
    for (const DialogObject* dialog : screen->Dialogs()) paused |= dialog->pausesGame;
  }
  Clock::PauseDefaultGroup(paused);
}

Ref<ScriptObject> Attach(const Value& scriptName, ActorObject& actor) {
  Ref<ScriptObject> script = new ScriptObject(scriptName);
  script->parameters = {&actor};
  script->Start(actor, true);
  return script;
}

}  // namespace

const ActorClass DialogObject::kClass("Dialog", &ActorObject::kClass,
                                      [] { return static_cast<ActorObject*>(new DialogObject); },
                                      {FieldRow<&DialogObject::title>("title"),
                                       FieldRow<&DialogObject::titleAlignmentOffset>("titleAlignmentOffset"),
                                       FieldRow<&DialogObject::introScriptName>("introScriptName"),
                                       FieldRow<&DialogObject::dialogExitScriptName>("dialogExitScriptName"),
                                       FieldRow<&DialogObject::enableVisibleUnderlay>("enableVisibleUnderlay")},
                                      {MethodRow<&DialogObject::IsStopped>("IsStopped"),
                                       MethodRow<&DialogObject::Close>("Close")});

void DialogObject::OnBuilt() {
  static const Value titleLabel = "titleLabel";
  if (title.empty()) return;
  if (!FindDirectChild(titleLabel)) AssignField(*this, titleLabel, Table{{"class", "Label"}, {"resource", "DialogTitleLabel"}});
  OnPropertySet();
}

void DialogObject::OnPropertySet() {
  static const Value titleLabel = "titleLabel", text = "text", offset = "alignmentOffset";
  ActorObject* label = FindDirectChild(titleLabel);
  if (!label) return;
  label->Set(text, title);
  label->SetAlignmentOffset(As<Point>(FindTemplate("DialogTitleLabel")[offset]) + titleAlignmentOffset);
}

void DialogObject::Open(const std::vector<Value>& data) {
  UpdatePause();
  AddUnderlay();
  RunHook("Preshow_", name, *this, data);
  if (!IsAlive()) return;
  Attach(introScriptName.IsNone() ? Value("DefaultDialogIntroScript") : introScriptName, *this);
  RunHook("Present_", name, *this, data);
  NeedTicks();
}

// The underlay dims what lies below and keeps clicks from it.
void DialogObject::AddUnderlay() {
  if (!enableVisibleUnderlay || !parent) return;
  underlay_ = BuildActor(Table{{"class", "Actor"}, {"color", {0, 0, 0}}, {"alpha", 140}, {"autoFillParent", true}, {"layer", kLayer}});
  const Ref<ActorObject> self = this;
  ActorObject* const screen = parent;
  screen->AddChild(underlay_.get());
  screen->AddChild(this);  // in front of it
  Attach("DefaultDialogUnderlayIntroScript", *underlay_);
}

void DialogObject::Close() {
  if (IsStopped()) return;
  hasLeft_ = true;
  RunHook("Leave_", name, *this, {});
  if (underlay_ && underlay_->IsAlive()) Attach("DefaultDialogUnderlayDestructionScript", *underlay_);
  exit_ = Attach(dialogExitScriptName.IsNone() ? Value("DefaultDialogExitScript") : dialogExitScriptName, *this);
}

// The exit script, or one that was attached after it.
bool DialogObject::ExitGoesOn() const {
  for (const Ref<ScriptObject>& script : scripts) {
    if (script->Id() >= exit_->Id()) return true;
  }
  return false;
}

void DialogObject::OnTick() {
  if (exit_ && !ExitGoesOn()) Remove();
}

void DialogObject::Remove() {
  Destroy();
  UpdatePause();
}

DialogObject* DialogOf(const ActorObject& actor) {
  for (const ActorObject* above = &actor; above; above = above->parent) {
    if (above->actorClass->IsA(DialogObject::kClass)) return static_cast<DialogObject*>(const_cast<ActorObject*>(above));
  }
  return nullptr;
}

void PauseGame() {
  pausedByRequest = true;
  UpdatePause();
}

void ResumeGame() {
  pausedByRequest = false;
  UpdatePause();
}

bool IsGamePaused() { return Clock::IsDefaultGroupPaused(); }
