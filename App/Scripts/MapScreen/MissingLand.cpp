// A land whose art has yet to be downloaded lies under clouds. The token waits at their edge, beside a button that
// starts the download.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Token.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Scaler.h"

MODULE(MapScreen)

namespace {

constexpr double kBankHeight = 300;
constexpr double kOpenHeight = 130;  // at the land's lower edge, where its gate stands

// The clouds are as large as the land; what shows of them is as wide as the screen.
void Spread(Actor clouds) {
  clouds["Sky"].size = {ScreenSize().x, clouds.height - kOpenHeight - kBankHeight + 1};
}

void Download(Actor button) { ShowDialog("DownloadProgressDialog", {button.parent().parent()["landNumber"]}); }

}  // namespace

TEMPLATE(Clouds) {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"zorder", 10},
      {"Sky", Placed("Actor", MidTop, Point{}, Table{{"color", "#7cc8f4"}, {"rolloverable", true}})},
      {"Bank", PlacedImage("Map_Clouds.png", MidBottom, {0, -kOpenHeight}, Table{{"rolloverable", true}})},
      {"DownloadButton", PlacedText("AppButtonLarge_green", "Download", MidBottom, {30, -200}, Table{
          {"OnButtonClick", OwnClick(Download)},
      })},
      {"MoleGuyTarget", Placed("Actor", MidBottom, {-125, -245})},
      {"OnPostSpawn", Spread},
  };
}

SCRIPT(Preshow_WaitingForDownload, Actor screen, Actor clouds) {
  screen.FindChild("PlayerToken").position = GetTokenRestPoint({ProgressSpot::NoSpot}, clouds["MoleGuyTarget"]);
}

SCRIPT(Present_ProgressingToMissingLand, Actor screen, ProgressSpot from, Actor fromActor, Actor downloadButton) {
  CorrectedPop(downloadButton);
  MoveTokenToNextSpot(screen, from, fromActor, {ProgressSpot::NoSpot}, downloadButton.parent()["MoleGuyTarget"]);
}
