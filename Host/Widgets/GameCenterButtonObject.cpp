// A button of the platform's leaderboards, shown where there are any. Its lists `hideUnlessGameCenterFeatures` and
// `disableUnlessGameCenterFeatures` name what the platform must offer besides.

#include "Host/Services/Leaderboards.h"
#include "Host/Widgets/ButtonObject.h"

namespace {

class GameCenterButtonObject final : public ButtonObject {
 public:
  static const ActorClass kClass;

  void OnBuilt() override {
    ButtonObject::OnBuilt();
    NeedTicks();
  }
  void OnTick() override {
    SetVisible(Platform().isReady && Platform().Offers(FreeField("hideUnlessGameCenterFeatures")));
    active = Platform().Offers(FreeField("disableUnlessGameCenterFeatures"));
  }

 protected:
  void OnClicked() override {
    if (Platform().isReady && HasMethod("HandleGameCenterReadyClick")) Call("HandleGameCenterReadyClick", {});
  }
};

const ActorClass GameCenterButtonObject::kClass("GameCenterButton", &ButtonObject::kClass,
                                                NewActor<GameCenterButtonObject>, {});

}  // namespace
