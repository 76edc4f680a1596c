// The mascot explains the star cards and the daily challenge, when the player first meets them.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"

MODULE(AppDialogs)

namespace {

Value Welcome(const char* title, const char* text, const Value& more = {}) {
  return MessageDialog({.head = title,
                        .picture = {"character", "Character_GemHold.png", Swaying()},
                        .text = {"text", text},
                        .foot = OkayFoot("okayButton")}, more);
}

}  // namespace

TEMPLATE(WelcomeToStarCardRankDialog) {
  return Welcome("Welcome.StarCards.Title", "Welcome.StarCards", Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
  });
}

TEMPLATE(WelcomeToDailyChallengeDialog) { return Welcome("The Daily Challenge!", "Welcome.Challenge"); }

TEMPLATE(WelcomeToDailyChallengeDialog_GooglePlay) {
  return Welcome("The Google Play Daily Challenge!", "Welcome.Challenge_GooglePlay");
}
