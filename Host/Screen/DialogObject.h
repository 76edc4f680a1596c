// A dialog above a screen. Its intro script brings it on, its exit script takes it off; it is removed when
// the exit script and those that it attached to the dialog have ended. While it comes, and from the moment it is
// closing, it takes no click and no key.
//
// A dialog with a list `pages` of templates shows them one at a time in its child `pageContent`; its NextButton and
// PrevButton turn the pages.
#pragma once

#include <functional>

#include "Host/Actor/ActorObject.h"

class DialogObject : public ActorObject {
 public:
  static const ActorClass kClass;
  bool IsDialog() const final { return true; }

  std::string title;
  Point titleAlignmentOffset;
  Value introScriptName;
  Value dialogExitScriptName;
  bool enableVisibleUnderlay = false;
  bool pausesGame = false;
  std::function<void()> whenClosed;  // called once, but not for a dialog that goes with its screen

  // Runs its hooks with the data, and its intro, which shows it.
  void Open(const std::vector<Value>& data);
  void Close();  // closing twice is closing once
  void Stop();   // the same without an exit, for a dialog that goes with its screen
  bool IsStopped() const { return isStopped_; }
  bool IsThere() const { return hasCome_ && !isStopped_; }  // neither coming nor going

  void OnTick() override;
  void OnPropertySet() override;
  void OnBuilt() override;
  bool OnClickWithin(ActorObject& button) override;  // turns the pages
  void OnDestroyed() override;

  virtual void OnOpen(const std::vector<Value>&) {}  // with its data, before its hooks run
  virtual void OnClosing() {}                        // once, by Close or Stop

 private:
  void ShowPage(int page);
  void AddUnderlay();
  void EndIntro();
  bool ExitGoesOn() const;

  Ref<ScriptObject> intro_;
  Ref<ScriptObject> exit_;
  Ref<ActorObject> underlay_;
  std::optional<Point> titleHome_;  // of the title's label, unless the template has its own
  int page_ = 0;                    // counted from 1, of a dialog with `pages`
  bool isBuilt_ = false;
  bool hasCome_ = false;
  bool isStopped_ = false;
};

// The dialog that holds the actor, or null.
DialogObject* DialogOf(const ActorObject& actor);

// Gameplay stands still while any dialog that pauses it is displayed, or after PauseGame.
void PauseGame();
void ResumeGame();
bool IsGamePaused();
