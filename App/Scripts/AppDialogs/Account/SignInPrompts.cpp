// The dialogs that ask the player to sign in, and the one that thanks him. Those that ask leave once he has.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

constexpr int kSellingPoints = 5;

void CloseOnceSignedIn(Actor dialog) {
  if (IsSignedIn()) dialog.Call("Close");
}

// With nobody signed in, the switch makes the player in play a local one.
void Decline(Actor, Actor button) {
  const bool isSignedOut = Authentication_GetBaseLevelAuthenticationStatus() == "NotReady";
  if (button["clearsLastAcceptedRaveUserID"] && isSignedOut) Authentication_FinalizeRemotePlayerSwitch();
}

const DialogClass loginPrompt("LoginPromptDialog", {.buttons = {{"noThanksButton", Decline}}});

Value Prompt(const char* titleKey, const char* textKey, const Value& more) {
  return With(TitledDialog("LoginPromptDialog", titleKey, Table{
      {"DialogInsert", DialogInsert(56)},
      {"character", SwayingMascot(62, 110)},
      {"text", PlacedText("AppDialogDataLabel", textKey, Center, {0, 26}, Wrapped(256, 120))},
  }), more);
}

Value LastButton(const char* key, const Value& more = {}) {
  return With(PlacedText("AppButtonMediumSmall", key, MidBottom, {0, -24}, Table{{"buttonClosesDialog", true}}), more);
}

Value Question(const char* titleKey, const char* textKey, bool forgetsAccount) {
  return Prompt(titleKey, textKey, Table{
      {"Tick", CloseOnceSignedIn},
      {"facebookConnectButton", SignInButton(-68, false, Table{{"enterKey", true}, {"GoldArea", GoldArea()}})},
      {"noThanksButton", LastButton("No thanks", Table{{"clearsLastAcceptedRaveUserID", forgetsAccount}})},
  });
}

Value SellingPoints() {
  const Value box = DialogInsert(56);
  for (int row = 1; row <= kSellingPoints; ++row) {
    box.Set(Format("Sell%d", {row}), Placed("Actor", MidTop, {0, row * 47.0 - 39}, Table{
        {"size", {260, 46}},
        {Format("Checkmark%d", {row}), PlacedImage("Check.png", MidLeft)},
        {Format("SellText%d", {row}),
         PlacedText("AppDialogSmallLabel", Format("Connect Upsell Msg %d", {row}), MidLeft, {46, 0},
                    Wrapped(212, 44, Table{{"centerWrap", false}}))},
    }));
  }
  return box;
}

}  // namespace

TEMPLATE(LoginPromptDialog) { return Question("Welcome!", "LoginPromptText", /*forgetsAccount=*/false); }

TEMPLATE(LoginRepromptDialog) { return Question("Welcome Back!", "SignIn.LoggedOut", /*forgetsAccount=*/true); }

TEMPLATE(ThanksForConnectingDialog) {
  return Prompt("Excellent!", "SignIn.Thanks", Table{
      {"thanksButton", LastButton("Thanks!", Table{{"enterKey", true}})},
  });
}

TEMPLATE(ConnectUpsellDialog) {
  return TitledDialog("Dialog", "Connect Upsell Title", Table{
      {"Tick", CloseOnceSignedIn},
      {"MessageArea", SellingPoints()},
      {"SignInButton", SignInButton(-68, true, Table{
          {"connectText", STRINGS("Sign In Button")},
          {"enterKey", true},
          {"scripts", {"SparkleRandomly"}},
          {"GoldArea", GoldArea()},
      })},
      {"NotNowButton", LastButton("Not Now Button")},
  });
}
