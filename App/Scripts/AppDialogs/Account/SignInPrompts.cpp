// The dialogs that ask the player to sign in, and the one that thanks him. Those that ask leave once he has.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Format.h"
#include "Host/Guide/AccountPrompts.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Screen.h"

MODULE(AppDialogs)

namespace {

void CloseOnceSignedIn(Actor dialog) {
  if (IsSignedIn()) dialog.Call("Close");
}

// With nobody signed in, the switch makes the player in play a local one.
void Decline(Actor, Actor button) {
  const bool isSignedOut = Authentication_GetBaseLevelAuthenticationStatus() == "NotReady";
  if (button["clearsLastAcceptedRaveUserID"] && isSignedOut) Authentication_FinalizeRemotePlayerSwitch();
}

// The gold came with the sign-in. Should the game end before this shows it, the map does.
void ShowGold(Actor dialog) {
  const Value gold = NextToShow("SignInGold");
  if (gold && dialog.screen()) ShowDialog("PennlowGoldGiftDialog", {gold});
}

// From a level's dialog he goes on to the level. Elsewhere the map thanks him, as soon as no dialog is left.
void ThankBesideScores() {
  if (CurrentScreen() && CurrentScreen().FindChild("facebookConnectArea", true)) ShowThanksForConnecting();
}

const DialogClass thanks("ThanksForConnectingDialog", {.close = ShowGold});

const DialogClass loginPrompt("LoginPromptDialog", {.buttons = {{"noThanksButton", Decline}}});

Value Prompt(const char* title, const char* text, const Foot& foot) {
  return MessageDialog({.head = title,
                        .picture = {"character", "Character_GemHold.png", Swaying()},
                        .text = {"text", text},
                        .foot = foot}, Table{{"class", "LoginPromptDialog"}});
}

Value Question(const char* title, const char* text, bool forgetsAccount) {
  return With(Prompt(title, text, SignInFoot("facebookConnectButton", Table{
      {"noThanksButton", FootButton("AppButtonMediumSmall", "No thanks", 0,
                                    Table{{"clearsLastAcceptedRaveUserID", forgetsAccount}})},
  })), Table{{"Tick", CloseOnceSignedIn}});
}

// A tick and a line for each.
Value SellingPoints() {
  const Value box = DialogInsert(56);
  for (int row = 1; row <= 5; ++row) {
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
  const Value button = FootButton("AppButtonMediumSmall", "Thanks!", 0, Table{{"enterKey", true}});
  return With(Prompt("Excellent!", "SignIn.Thanks", {Table{{"thanksButton", button}}, kFootOfTwoRows}),
              Table{{"class", "ThanksForConnectingDialog"}});
}

ON_LOAD { ListenToHub("ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE", ThankBesideScores); }

TEMPLATE(ConnectUpsellDialog) {
  const Foot foot = SignInFoot("SignInButton", Table{
      {"NotNowButton", FootButton("AppButtonMediumSmall", "Not Now Button")},
  });
  With(foot.buttons["SignInButton"],
       Table{{"connectText", STRINGS("Sign In Button")}, {"scripts", {"SparkleRandomly"}}});
  return TitledDialog("Connect Upsell Title", Table{
      {"Tick", CloseOnceSignedIn},
      {"MessageArea", SellingPoints()},
  }, foot);
}
