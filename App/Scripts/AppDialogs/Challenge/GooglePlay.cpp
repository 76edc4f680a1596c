// The daily challenge where the platform keeps the leaderboard. A dialog's form with this ending takes the place of
// the plain one there.

#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Services/Leaderboards.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs_GooglePlay)

namespace {

Value ButtonInPlaceOfScores() {
  return Table{
      {"Scores", kNoChild},
      {"facebookConnectArea", kNoChild},
      {"Panel", Table{{"image", "DialogLowerChallenge.png"}}},
      {"competeAgainstText", PlacedText("AppDialogBoldLabel", "Compete Against", MidTop, {0, 3},
                                        Table{{"fontSize", 18}, {"widthLimit", 200}})},
      {"TopTenButton", PlacedText("AppButtonSmall", "The Leaderboard", MidTop, {0, 56}, Table{
          {"image", "ButtonWhiteMedShadow.png"},
          {"textWidthLimit", 115},
          {"shortcutKey", "t"},
          {"OnButtonClick", OwnClick([](Actor) { OrvoGameCenter_ShowLeaderboard(STRINGS("Google Challenge")); })},
      })},
  };
}

Value FormOf(const char* plainDialog, const Value& mainPanel) {
  return Table{{"resource", plainDialog}, {"MainPanel", mainPanel}, {"TopTenPanel", ButtonInPlaceOfScores()}};
}

Value Titled(const char* key) { return Table{{"text", STRINGS(key)}}; }

}  // namespace

TEMPLATE(TopTenPanel_Challenge_GooglePlay) {
  return With(ButtonInPlaceOfScores(), Table{{"resource", "TopTenPanel_Challenge"}});
}

TEMPLATE(ChallengeDialog_GooglePlay) {
  return FormOf("ChallengeDialog", Table{
      {"image", "DialogChallenge.png"},
      {"size", kMainPanelSize},
      {"titleText", Titled("Google Challenge")},
      {"CancelButton", Table{{"image", "ButtonCloseWax.png"}}},
      {"ButtonBevel", kNoChild},
      {"OkayButton", Table{{"image", "ButtonSunsetLarge.png"}, {"scripts", {"DialogButtonGroove"}}}},
  });
}

TEMPLATE(YesterdaysChallengeDialog_GooglePlay) {
  return FormOf("YesterdaysChallengeDialog", Table{{"titleText", Titled("Google Challenge Results")}});
}

TEMPLATE(RillaneEndGameDialog_Challenge_GooglePlay) { return FormOf("RillaneEndGameDialog_Challenge", Table{}); }
