// Covers the whole screen when this build is too old to be played. Nothing closes it.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Services/StandIn.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"

// A picture of the sky fills the screen, and on it stands a panel with a single button, which
// opens the address that GetAppStoreURL returns. The button leaves the prompt up, so the player
// still finds it there when he comes back from the store.
MODULE(AppDialogs)

FUNCTION(std::string, GetAppStoreURL) { return "https://store.example/rillane"; }

namespace {

Value Panel() {
  // Russian and Japanese have a banner of their own: "ja" gives logoBanner_ja.png, while any other
  // language takes logoBanner.png.
  const std::string variant = Language() == "ru" || Language() == "ja" ? "_" + Language() : "";
  return PlacedImage("DialogGeneric_Small.png", Center, {0, 50}, Table{
      {"logoBanner", PlacedImage("logoBanner" + variant + ".png", MidBottom, {0, -4},
                                 Table{{"alignTo", MidTop}, {"maxDimensions", {300, 110}}})},
      {"TitleLabel", DialogHeading("GAME UPDATE")},
      {"DialogInsert", DialogInsert(60, 180)},
      {"text", PlacedText("AppDialogDataLabel", "DOWNLOAD NOW TO PLAY\nALL THE NEW CONTENT\nAND FEATURES!", Center,
                          {0, -18}, Wrapped(256, 160, Table{{"wrapLimit", 0}}))},
      {"ButtonBevel", ButtonFrame()},
      {"updateButton", FramedButton("Get it!", Table{
          {"buttonClosesDialog", false},
          {"scripts", {"SparkleLoop"}},
          {"OnButtonClick", OwnClick([](Actor) { OpenWebPage(GetAppStoreURL()); })},
      })},
  });
}

}  // namespace

// The background's zorder of -1 keeps it beneath the panel, within the layer that the whole prompt
// takes up.
TEMPLATE(UpgradeRequiredPrompt) {
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"autoFillParent", true},
      {"layer", 1017},  // over all bars
      {"zorder", 1017},
      {"introScriptName", ""},
      {"background", PlacedImage("Bkg_sky.jpg", Center, {}, Table{{"autoFillParent", true}, {"zorder", -1}})},
      {"upgradeDialog", Panel()},
  };
}
