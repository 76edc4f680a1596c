// The mascot explains the star cards and the daily challenge, when the player first meets them.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"

// Three templates share Welcome, which puts the mascot, a title, a text and an okay button into a
// message dialog; they differ in their words, the font size and, for the star cards, the scripts
// that bring the dialog in and out.
MODULE(AppDialogs)

namespace {

// `more` applies to the dialog as a whole, not to its text or foot.
Value Welcome(const char* title, const char* text, double fontSize, const Value& more = {}) {
  return MessageDialog({.head = title,
                        .picture = {"character", "Character_GemHold.png", Swaying()},
                        .text = {"text", text, Table{{"fontSize", fontSize}}},
                        .foot = OkayFoot("okayButton")}, more);
}

}  // namespace

TEMPLATE(WelcomeToStarCardRankDialog) {
  return Welcome("Welcome.StarCards.Title", "Welcome.StarCards", 22, Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
  });
}

TEMPLATE(WelcomeToDailyChallengeDialog) { return Welcome("The Daily Challenge!", "Welcome.Challenge", 18); }

TEMPLATE(WelcomeToDailyChallengeDialog_GooglePlay) {
  return Welcome("Google Challenge", "Welcome.Challenge_GooglePlay", 22);
}
