/*
 * Takes a dialog from Open through its intro to Close and its exit, and removes it on a tick. Two
 * flags mark the way: hasCome_ once the intro has ended, isStopped_ from Close or Stop on, and
 * neither is taken back. OnTick polls the attached scripts, so the dialog needs ticks from Open
 * on. The pause is shared by all dialogs: UpdatePause derives it from PauseGame's flag and the set
 * of open dialogs that pause.
 */
#include "Host/Screen/DialogObject.h"

#include <algorithm>
#include <set>

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Screen/Hooks.h"

namespace {

bool pausedByRequest = false;
std::set<const DialogObject*> pausing;

void UpdatePause() { Clock::PauseDefaultGroup(pausedByRequest || !pausing.empty()); }

// Null, and logged, when there is no such script: a dialog must come and go without it too.
Ref<ScriptObject> Attach(const Value& scriptName, const char* otherwise, ActorObject& actor) {
  Ref<ScriptObject> script;
  Guarded("The transition of", &actor,
          [&] { script = StartScript(actor, scriptName.IsNone() ? Value(otherwise) : scriptName); });
  return script;
}

}  // namespace

const ActorClass DialogObject::kClass(
    "Dialog", &ActorObject::kClass, NewActor<DialogObject>,
    {FieldRow<&DialogObject::title>("title"), FieldRow<&DialogObject::titleAlignmentOffset>("titleAlignmentOffset"),
     FieldRow<&DialogObject::introScriptName>("introScriptName"),
     FieldRow<&DialogObject::dialogExitScriptName>("dialogExitScriptName"),
     FieldRow<&DialogObject::enableVisibleUnderlay>("enableVisibleUnderlay")},
    {MethodRow<&DialogObject::IsStopped>("IsStopped"), MethodRow<&DialogObject::Close>("Close")});

// The title's label is there as soon as there is something to show. A template may bring a label of its own.
void DialogObject::OnPropertySet() {
  static const Value titleLabel = "titleLabel";
  if (!isBuilt_) return;
  const Actor self = this;
  if (!self[titleLabel]) {
    if (title.empty()) return;
    self[titleLabel] = Table{{"class", "Label"}, {"resource", "DialogTitleLabel"}};
    titleHome_ = self[titleLabel].alignmentOffset;
  }
  self[titleLabel].text = title;
  // Counted from the saved home, not from the present offset, so that setting properties again
  // doesn't add up: a home of 10 and an offset of 5 give 15 each time.
  if (titleHome_) self[titleLabel].alignmentOffset = *titleHome_ + titleAlignmentOffset;
}

void DialogObject::OnBuilt() {
  isBuilt_ = true;
  OnPropertySet();
  ShowPage(1);
}

// Pages count from 1, and a number outside the list changes nothing. With three pages, page 3
// leaves PrevButton active and NextButton not; without a list page_ stays 0, by which
// OnClickWithin knows that there is nothing to turn.
void DialogObject::ShowPage(int page) {
  const Value pages = FreeField("pages");
  const int last = pages.IsRecord() ? static_cast<int>(pages.AsRecord().Length()) : 0;
  if (page < 1 || page > last) return;
  page_ = page;
  const Actor self = this;
  self["pageContent"]["page"] = nullptr;
  self["pageContent"]["page"] = pages[page];
  if (self["PrevButton"]) self["PrevButton"].active = page > 1;
  if (self["NextButton"]) self["NextButton"].active = page < last;
}

bool DialogObject::OnClickWithin(ActorObject& button) {
  const int step = button.name == Value("NextButton") ? 1 : button.name == Value("PrevButton") ? -1 : 0;
  if (page_ == 0 || step == 0) return false;
  ShowPage(page_ + step);
  return true;
}

void DialogObject::Open(const std::vector<Value>& data) {
  NeedTicks();
  if (pausesGame) pausing.insert(this);
  UpdatePause();
  AddUnderlay();
  OnOpen(data);
  SetVisible(false);  // until its intro shows it
  RunHook("Preshow_", name, *this, data);
  // The Preshow hook takes its first step at once and may already have closed or destroyed the
  // dialog.
  if (!IsAlive() || IsStopped()) return;
  if (introScriptName != Value("")) intro_ = Attach(introScriptName, "DefaultDialogIntroScript", *this);
  // Shows the dialog at once when there is no intro or it ended in its first step; otherwise
  // OnTick tries again.
  EndIntro();
  AddHook("Present_", name, *this, data);
}

// Whatever the intro did, or if there was none, the dialog is there afterwards.
void DialogObject::EndIntro() {
  if (hasCome_ || IsStopped() || (intro_ && !intro_->HasEnded())) return;
  hasCome_ = true;
  SetVisible(true);
}

// The underlay dims what lies below and keeps clicks from it.
void DialogObject::AddUnderlay() {
  if (!enableVisibleUnderlay || !parent) return;
  underlay_ = BuildActor(Table{
      {"class", "Actor"}, {"color", {0, 0, 0}}, {"alpha", 140}, {"autoFillParent", true}, {"layer", kDialogLayer}});
  const Ref<ActorObject> self = this;
  ActorObject* const screen = parent;
  screen->AddChild(underlay_.get());
  screen->AddChild(this);  // in front of it
  Attach({}, "DefaultDialogUnderlayIntroScript", *underlay_);
}

void DialogObject::Stop() {
  if (IsStopped()) return;
  // Set first, so that a Close from OnClosing or the Leave hook returns at once and whenClosed
  // isn't called twice.
  isStopped_ = true;
  OnClosing();
  if (intro_) intro_->Kill();  // it would fight the exit
  RunHook("Leave_", name, *this, {});
}

void DialogObject::Close() {
  if (IsStopped() || !IsAlive()) return;
  // The hooks and whenClosed may destroy the dialog; this reference keeps its memory until Close
  // returns.
  const Ref<ActorObject> self = this;
  Stop();
  if (whenClosed) whenClosed();
  if (!IsAlive()) return;
  if (underlay_ && underlay_->IsAlive()) Attach({}, "DefaultDialogUnderlayDestructionScript", *underlay_);
  exit_ = Attach(dialogExitScriptName, "DefaultDialogExitScript", *this);
}

// The exit script, or one that it attached to the dialog.
bool DialogObject::ExitGoesOn() const {
  // Without an exit script, as after Stop or a failed start, the next tick removes the dialog.
  if (!exit_) return false;
  return std::any_of(scripts.begin(), scripts.end(), [&](const Ref<ScriptObject>& script) {
    return script == exit_ || script->StarterId() == exit_->Id();
  });
}

void DialogObject::OnTick() {
  EndIntro();
  if (IsStopped() && !ExitGoesOn()) Destroy();
}

void DialogObject::OnDestroyed() {
  if (underlay_ && !IsStopped()) underlay_->Destroy();  // else it is fading out by itself
  // The set holds bare pointers, so the dialog must leave it here; the game goes on only when no
  // other dialog and no PauseGame holds it.
  pausing.erase(this);
  UpdatePause();
}

DialogObject* DialogOf(const ActorObject& actor) {
  for (const ActorObject* above = &actor; above; above = above->parent) {
    if (above->actorClass->IsA(DialogObject::kClass)) {
      return static_cast<DialogObject*>(const_cast<ActorObject*>(above));
    }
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

static const Publish publishing{{"PauseGame", PauseGame}, {"ResumeGame", ResumeGame}, {"IsGamePaused", IsGamePaused}};
