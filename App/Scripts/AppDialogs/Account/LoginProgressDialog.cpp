// The game's look of the dialog that accompanies a sign-in. What it does is the engine's.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "OrvoEngine/Scripts/Font.h"

// Lays out the three pages of the sign-in dialog: waiting, the choice between players, and
// failure. Only the waiting page starts visible, as the others take DialogPage's default. No click
// is handled here, so the names of the pages and buttons are all that other code can go by and
// must not be changed here alone.
MODULE(AppDialogs)

namespace {

// The part is the second resource after the common button and tells one choice from another. Text
// of at most 126 by 38 on a button of 138 by 44 keeps 6 free at the sides and 3 above and below.
Value ChoiceButton(const char* part, double x) {
  return Table{
      {"resources", {"AppButtonMediumSmall", part}},
      {"size", {138, 44}},
      {"font", FontOfSize("AppButtonFont", 17)},
      {"textWrapLimit", 126},
      {"textWidthLimit", 126},
      {"textHeightLimit", 38},
      {"textCenterWrap", true},
      {"alignment", MidBottom},
      {"alignmentOffset", {x, kFootY}},
  };
}

// Login and logout lie on the same spot, so only one of them may be visible at a time. The centres
// of the two places are 144 apart, which leaves a gap of 6 between buttons 138 wide.
Value PlayerChoicePage() {
  return DialogPage("LoginProgressDialog.Title", Table{
      {"DescLabel", Wrapped(260, 200, Table{
          {"resources", {"AppDialogSmallLabel", "PlayerChoiceDescription"}},
          {"alignment", Center},
          {"alignmentOffset", {0, -10}},
      })},
      {"SwitchPlayersNowButton", ChoiceButton("PlayerChoiceSwitch", -72)},
      {"LoginButton", ChoiceButton("PlayerChoiceLogin", 72)},
      {"LogoutButton", ChoiceButton("PlayerChoiceLogout", 72)},
  });
}

// The text is held to a height of 180, less than the 196 of the insert behind it.
Value LoginFailedPage() {
  constexpr const char* kText = "We were unable to connect you to the Rillane Network at this time.\n\n"
                                "Please check your network connection and try again, or try again later.";
  return DialogPage("Uh oh...", Table{
      {"DialogInsert", DialogInsert(56, 196)},
      {"DescLabel", PlacedText("AppDialogSmallLabel", kText, Center, {0, -14}, Wrapped(256, 180))},
      {"FailedLoginOkayButton", FootButton("AppButtonLarge", "Okay", 0, Table{{"enterKey", true}})},
  });
}

}  // namespace

// The cancel button belongs to the dialog and not to a page, so changing pages does not hide it.
TEMPLATE(LoginProgressDialog) {
  return AsSmall(Table{
      {"resources", {"LargeLongerDialog", "CommonLoginProgressDialogParts"}},
      {"introScriptName", "LoginProgressDialogIntro"},
      {"dialogExitScriptName", "LoginProgressDialogExit"},
      {"page_authenticating", DialogPage("LoginProgressDialog.Title", Table{
          {"DescLabel", PlacedText("AppDialogDataLabel", "LoginProgressDialog.Body", Center, {0, -30},
                                   Wrapped(250, 70))},
          {"ActivityIndicator", ActivityIndicator(60)},
      }, /*isFirst=*/true)},
      {"page_playerChoice", PlayerChoicePage()},
      {"page_loginFailed", LoginFailedPage()},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  });
}
