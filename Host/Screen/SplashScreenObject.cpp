// The screen that is shown while the game's pictures are made ready: some with every tick. Its looks are the
// scripts' that it runs on the way.

#include <algorithm>

#include "Host/Actor/Events.h"
#include "Host/Core/Assets.h"
#include "Host/Graphics/Images.h"
#include "Host/Screen/ScreenObject.h"

namespace {

// With 100 pictures the ticks load 40, 40 and 20.
constexpr size_t kPicturesPerTick = 40;

class SplashScreenObject : public ScreenObject {
 public:
  // A share from 0 to 1: 40 of 100 pictures give 0.4. An empty list counts as complete, which also
  // avoids dividing by zero.
  double GetPercentageComplete() const { return pictures_.empty() ? 1 : double(done_) / double(pictures_.size()); }

  void OnShown() override {
    pictures_ = FilesBelow("App/Images");
    // The button is optional; its clicks reach OnButtonClick.
    if (ActorObject* button = FindChild("StartButton", true)) AddObserver(*button, "ORVO_BUTTONCLICK", *this);
    RunHook("", "ShowSplash", *this, {});
    RunHook("", "Loading", *this, {});
    NeedTicks();
  }

  void OnTick() override {
    if (isLoaded_) return;
    const size_t end = std::min(done_ + kPicturesPerTick, pictures_.size());
    for (; done_ < end; ++done_) FindImage(pictures_[done_]);
    // Runs after the count has moved on, so a script that asks for the percentage gets this tick's
    // pictures included.
    RunHook("", "LoadingTick", *this, {});
    // Without pictures this holds on the first tick. The flag then stops further ticks, so
    // "Loaded" runs once.
    isLoaded_ = done_ == pictures_.size();
    if (isLoaded_) RunHook("", "Loaded", *this, {});
  }

  bool OnButtonClick(const Value&) {
    RunHook("", "StartClicked", *this, {});
    return true;
  }

 private:
  std::vector<std::string> pictures_;
  size_t done_ = 0;
  bool isLoaded_ = false;
};

const ActorClass splashClass("SplashScreen", &ScreenObject::kClass, NewActor<SplashScreenObject>, {},
                             {MethodRow<&SplashScreenObject::GetPercentageComplete>("GetPercentageComplete"),
                              MethodRow<&SplashScreenObject::OnButtonClick>("OnButtonClick")});

}  // namespace
