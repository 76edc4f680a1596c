// A screen for work on templates. When a module is loaded again, the screen or the dialog that it defines anew is
// built anew.

#include "Host/Actor/Template.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"

namespace {

class BuilderScreenObject : public ScreenObject {
 public:
  BuilderScreenObject() { ignoreGamePause = true; }

  void OnShown() override {
    ownTemplate_ = FindTemplate(name);
    NeedTicks();
  }

  void OnChildAdded() override { NoteTopDialog(); }

  void OnTick() override {
    if (FindTemplate(name) != ownTemplate_) SwitchToScreen(name);
    else if (FindTemplate(dialogName_) != dialogTemplate_ && IsDialogDisplaying(dialogName_)) RefreshDialog();
  }

 private:
  void NoteTopDialog() {
    dialogName_ = TopDialog() ? TopDialog()->name : Value();
    dialogTemplate_ = FindTemplate(dialogName_);
  }

  void RefreshDialog() {
    dialogTemplate_ = FindTemplate(dialogName_);
    AddHook("", "Debug_RefreshDialog", *this, {dialogName_});
  }

  // The templates as they were when the screen and its newest dialog were built.
  Value ownTemplate_;
  Value dialogName_;
  Value dialogTemplate_;
};

const ActorClass builderScreenClass("BuilderScreen", &ScreenObject::kClass, NewActor<BuilderScreenObject>, {});

}  // namespace
