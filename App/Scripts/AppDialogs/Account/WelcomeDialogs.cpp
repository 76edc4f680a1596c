// The mascot explains the star cards and the daily challenge, when the player first meets them.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"

MODULE(AppDialogs)

namespace {

Value Welcome(const char* titleKey, const char* textKey) {
  return TitledDialog("Dialog", titleKey, Table{
      {"DialogInsert", DialogInsert(56, 300)},
      {"character", SwayingMascot(62, 100)},
      {"text", PlacedText("AppDialogDataLabel", textKey, Center, {0, 46}, Wrapped(262, 180))},
      {"okayButton", OkayButton()},
  });
}

}  // namespace

TEMPLATE(WelcomeToStarCardRankDialog) {
  return With(Welcome("Welcome.StarCards.Title", "Welcome.StarCards"), Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
  });
}

TEMPLATE(WelcomeToDailyChallengeDialog) { return Welcome("The Daily Challenge!", "Welcome.Challenge"); }

TEMPLATE(WelcomeToDailyChallengeDialog_GooglePlay) {
  return Welcome("The Google Play Daily Challenge!", "Welcome.Challenge_GooglePlay");
}
