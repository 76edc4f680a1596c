// The last question before a game of the tournament is given up, since only won games keep their bursts. Who opens it
// passes how many are at stake, and a function that is called on Continue.

#include "App/Scripts/AppDialogs/Events/EventSkins.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(AppDialogs)

namespace {

// Continue shows what it costs.
void Fill(Actor dialog, std::optional<int> bursts, Value goOn) {
  dialog["ScoreLabel"].text = burstTournament.GetProgressDescriptionText(bursts.value_or(-1));
  dialog["goOn"] = goOn;
  const int tokens = ThePlayer().Owned("ContinueToken");
  if (tokens > 0) ShowPrize(dialog["ContinueButton"], "ContinueToken", 1);
  else ShowPrize(dialog["ContinueButton"], "Gold", ProductsOf("ContinueToken")[0].gold);
}

void Continue(Actor dialog) {
  if (const Value goOn = dialog["goOn"]) goOn.Call({});
}

const DialogClass continueDialog("BurstTournamentContinueDialog", {
    .open = Fill,
    .buttons = {{"ContinueButton", Continue}},
});

}  // namespace

TEMPLATE(BurstTournamentContinueDialog) {
  const char* const color = kBurstSkin.textColor;
  return WithMascot(kBurstSkin, WithTitle(kBurstSkin, EventDialog(kBurstSkin, Table{
      {"ScoreHeader", EventText("BurstTournamentProgressPrefix", 90, 25, color)},
      {"ScoreLabel", EventText("", 128, 32, "#008c00")},
      {"ScoreWarning", EventText("BurstTournamentLoseWarning", 196, 21, color, Wrapped(240, 84))},
      {"ContinueButton", With(EventBlueButton("Continue", "ButtonPlastic_Continue.png", {0, 280}), Table{
          {"font", FontOfSize("AppButtonFont", 28)},
          {"textAlignmentOffset", {-28, -2}},
          {"buttonClosesDialog", true},
          {"PrizeIcon", PrizeIcon(42, MidRight, {-22, -3})},
          {"PrizeQuantityCircle", PrizeQuantityCircle(MidRight, {-6, 6})},
      })},
      {"ExitButton", With(EventBlueButton("Exit", "ButtonPlastic_Medium_Blue.png", {0, 350}), Table{
          {"textWidthLimit", 96},
          {"buttonClosesDialog", true},
          {"escapeKey", true},
          {"shortcutKey", "C"},
          {"clickSound", "glossy_click_05.ogg"},
      })},
  })));
}
