// Asks whether the player wants to quit. Who opens it passes false when his progress will not be saved.

#include "Host/Actor/Actor.h"
#include "Host/Game.h"
#include "Host/Screen/DialogObject.h"

namespace {

class QuitDialogObject final : public DialogObject {
  void OnOpen(const std::vector<Value>& data) override {
    const bool saves = data.empty() || data[0] != Value(false);
    Actor(this)["saveLabel"].visible = saves;
    Actor(this)["noSaveLabel"].visible = !saves;
  }

  bool OnClickWithin(ActorObject& button) override {
    if (button.name == Value("YesButton")) QuitGame();
    return false;
  }
};

const ActorClass quitClass("AreYouSureQuitDialog", &DialogObject::kClass, NewActor<QuitDialogObject>, {});

}  // namespace
