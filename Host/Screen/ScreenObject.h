// A screen: what fills the window until the next one. It holds the actor `RootActor`, built from the
// template of the screen's name, and the dialogs above it. Switching to a screen always builds it anew.
#pragma once

#include "Host/Screen/Hooks.h"

class DialogObject;

class ScreenObject : public ActorObject {
 public:
  static const ActorClass kClass;
  bool IsScreen() const final { return true; }

  ActorObject* Root() const;

  // Opens a dialog above all others. It goes by the given name, also for its hooks, which get the dialog
  // and then the data. Null, and logged, when the template is missing or broken.
  DialogObject* StartDialog(const Value& templateName, const Value& name, bool pausesGame,
                            std::vector<Value> data = {});
  void StopDialog(const Value& nameOrDialog);                // closing twice is closing once
  bool IsDialogDisplaying(const Value& nameOrDialog) const;  // or any; until its exit has ended
  DialogObject* TopDialog(const Value& name = {}) const;     // the topmost, or the topmost of that name
  std::vector<DialogObject*> Dialogs() const;                // from back to front
  ActorObject& Front();                                      // the topmost dialog, or else the screen itself

  // Runs Leave_<name> with the reason, which carries out the move; one at a time.
  void Leave(const Value& reason);

  // Runs Refresh_<name> with the data, when what a shown screen tells has changed.
  void Refresh(const std::vector<Value>& data) { RunHook("Refresh_", HookName(), *this, data); }

  virtual Value HookName() const { return name; }  // where several templates share their hooks

  // What its hooks get after the screen itself.
  virtual std::vector<Value> HookData() { return {}; }
  virtual void OnShown() {}  // it is the current screen now, and everybody was told
};

// The screen that is shown, or null before the first.
ScreenObject* CurrentScreenObject();

// Leaves the current screen and shows the one of that name. False, and logged, when its template is missing or
// broken; the current one then stays. Asked for while another switch goes on, it takes its turn after that one.
bool SwitchToScreen(const Value& name);

// Ends the current screen, before the program ends.
void LeaveAllScreens();

// Whether the player can reach the actor: it lies above the topmost dialog, or belongs to it while that neither comes
// nor goes.
bool IsWithinReach(const ActorObject& actor);

// The size that every screen fills, in points.
Point ScreenSize();
void SetScreenSize(Point size);
