// The screen that is shown while the game gets ready: a loading bar, then a button that leads to the menu.

#include "Host/Core/Assets.h"
#include "Host/Graphics/Images.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(SplashScreen)

namespace {

// The full width of the bar. The frame is 2 wider and the bar sits at offset 1, so a border of 1
// stays on each side: 1 + 200 + 1 = 202.
constexpr double kBarWidth = 200;

}  // namespace

// Frame and button both start hidden: ShowSplash reveals the frame, and Loaded swaps it for the
// button. The bar starts at width 0 and grows from its left edge, because it is aligned to the top
// left.
TEMPLATE(SplashScreen) {
  return Table{
      {"resource", "Screen"},
      {"class", "SplashScreen"},
      {"size", {800, 600}},
      {"color", "Black"},
      {"loadingBarFrame", Table{
          {"resource", "Actor"},
          {"color", "Black"},
          {"size", {kBarWidth + 2, 30}},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -51}},
          {"visible", false},
          {"loadingBar", Table{
              {"resource", "Actor"},
              {"color", "Red"},
              {"size", {0, 28}},
              {"alignment", TopLeft},
              {"alignmentOffset", {1, 1}},
          }},
      }},
      {"StartButton", Table{
          {"resource", "Button"},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -45}},
          {"text", "Start"},
          {"textColor", "White"},  // it has no picture, and the page is black
          {"shortcutKey", "s"},
          {"enterKey", true},
          {"spaceBar", true},
          {"visible", false},
      }},
  };
}

SCRIPT(ShowSplash, Actor screen) { screen.FindChild("loadingBarFrame").visible = true; }

SCRIPT(Loading, Actor screen) {}

SCRIPT(LoadingTick, Actor screen) {
  // The method returns a share from 0 to 1. With 40 of 160 pictures done, the bar is 200 * 0.25 =
  // 50 wide.
  screen.FindChild("loadingBar").width = kBarWidth * screen.Call("GetPercentageComplete").Number();
}

SCRIPT(Loaded, Actor screen) {
  screen.FindChild("loadingBarFrame").visible = false;
  screen.FindChild("StartButton").visible = true;
  PlaySound("gametip.ogg");
}

SCRIPT(StartClicked, Actor screen) { SwitchToScreen("MenuScreen"); }

// The screen's class makes the game's pictures ready, some with every tick, and runs these scripts on the way.

namespace {

// Limits the work of one tick, so that the bar can grow in between. 100 pictures take three ticks:
// 40, 40 and 20.
constexpr size_t kPicturesPerTick = 40;

class SplashScreenObject : public ScreenObject {
 public:
  // An empty list counts as complete, which avoids dividing 0 by 0.
  double GetPercentageComplete() const { return pictures_.empty() ? 1 : double(done_) / double(pictures_.size()); }

  void OnShown() override {
    pictures_ = FilesBelow("App/Images");
    // Other files must go before the first tick, since the length of the list is what progress is
    // measured against.
    std::erase_if(pictures_, [](const std::string& file) { return !file.ends_with(".png"); });
    if (ActorObject* button = FindChild("StartButton", true)) button->AddObserver("ORVO_BUTTONCLICK", *this);
    RunHook("", "ShowSplash", *this, {});
    RunHook("", "Loading", *this, {});
    NeedTicks();
  }

  void OnTick() override {
    // Without this, Loaded would run and play its sound again with every further tick.
    if (isLoaded_) return;
    const size_t end = std::min(done_ + kPicturesPerTick, pictures_.size());
    for (; done_ < end; ++done_) FindImage(pictures_[done_]);
    // Runs before Loaded, so the bar is set to its full width before its frame is hidden.
    RunHook("", "LoadingTick", *this, {});
    // With no pictures, 0 equals 0 and Loaded runs on the first tick.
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
