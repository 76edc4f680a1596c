// The dialog that accompanies a sign-in, and comes and goes by itself. It has three pages: while the sign-in goes on,
// when the account belongs to another player than the one in play, and when it failed. A game that brings its own look
// keeps the names and uses these parts.

#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/CommonDialogs/StockParts.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(CommonDialogs)

// Shows the child "page_<pageName>" and hides the other pages. Nothing when there is no such page.
FUNCTION(Actor, ShowPage, Actor actor, Value pageName) {
  if (!pageName.IsText()) throw Error("'pageName' (2nd arg) must be a string");
  const std::string prefix = "page_";
  const Value wanted = prefix + pageName.String();
  for (const Actor& child : actor.children()) {
    const Value name = child.name;
    if (name.IsText() && name.View().starts_with(prefix)) child.visible = name == wanted;
  }
  return actor.FindChild(wanted, false);
}

TEMPLATE(CommonLoginProgressDialogParts) {
  return Table{{"class", "LoginProgressDialog"}, {"name", "LoginProgressDialog"}, {"ShowPage", ShowPage}};
}

namespace {

bool IsPreview() { return IsDebugUIAllowed() && Editing(); }

// The field of a control whose text says what would happen to the player in play; "" when nothing would.
std::string TextField() {
  const Value forced = FindGlobal("DebugLoginProgress_TextField");
  if (IsPreview() && forced.IsText()) return (forced.View().starts_with("text_") ? "" : "text_") + forced.String();
  const std::string inPlay = AccountOfPlayer(), signedIn = signInService.account().value_or(Account()).id;
  if (inPlay == signedIn) return "";
  if (inPlay.empty()) return "text_needsLogout";
  return signedIn.empty() ? "text_needsLogin" : "text_needsLogoutThenLogin";
}

}  // namespace

// What stands for a placeholder such as ${NewPlayer}: the player's name with what goes around it, or nothing when he
// has no name of his own.
FUNCTION(std::string, ResolveLoginProgressText, std::string key) {
  if (key != "NewPlayer" && key != "OldPlayer" && key != "AsOldPlayer") return "";
  std::string name = key == "NewPlayer" ? signInService.account().value_or(Account()).name : ThePlayer().Name();
  if (name == kDefaultName || name == STRINGS(kDefaultName)) return "";
  if (IsPreview()) name = "Fake Player";
  if (name.empty()) return "";
  return Format(key == "AsOldPlayer" ? STRINGS("PlayerChoiceDescription_asPlayerNameFormat", " as \"%s\"")
                                     : STRINGS("PlayerChoiceDescription_playerNameFormat", " (\"%s\")"),
                {name});
}

namespace {

// Names are filled in once and not looked at again, since a player can call himself anything.
std::string FillPlaceholders(const std::string& text) {
  std::string filled;
  size_t from = 0;
  for (size_t start; (start = text.find("${", from)) != text.npos;) {
    const size_t end = text.find('}', start);
    if (end == text.npos) break;
    filled += text.substr(from, start - from) + ResolveLoginProgressText(text.substr(start + 2, end - start - 2));
    from = end + 1;
  }
  return filled + text.substr(from);
}

}  // namespace

FUNCTION(void, LoginProgressText_UpdateAppearance, Actor control) {
  const std::string field = TextField();
  const Value text = field.empty() ? Value() : control[field].AsValue();
  control.text = text.IsText() ? FillPlaceholders(text.String()) : "";
}

namespace {

void StartDecorator(Actor self) { self.Call("InitAuthenticationAwareDecorator"); }

Value ChoiceText(const char* needsLogout, const char* needsLogin, const char* needsLogoutThenLogin) {
  return Table{
      {"resource", "AuthenticationAwareDecorator"},
      {"text_needsLogout", STRINGS(needsLogout)},
      {"text_needsLogin", STRINGS(needsLogin)},
      {"text_needsLogoutThenLogin", STRINGS(needsLogoutThenLogin)},
      {"UpdateAppearance", LoginProgressText_UpdateAppearance},
      {"OnPostSpawn", StartDecorator},
  };
}

// Two of these lie on one spot, and the status of the account shows one of them.
Value SignInOrOut(bool showsWhenConnected) {
  return Table{
      {"resource", "AuthenticationAwareDecorator"},
      {"connectingText", STRINGS("Connecting")},
      {"logoutText", STRINGS("Log out")},
      {"connectText", STRINGS("Login")},
      {"visibleWhenConnected", showsWhenConnected},
      {"visibleWhenDisconnected", !showsWhenConnected},
      {"decoratorCanChangeText", true},
      {"GetAuthenticationStatus", Authentication_GetBaseLevelAuthenticationStatus},
      {"OnPostSpawn", StartDecorator},
      {"OnButtonClick", OwnClick([](Actor) { RaveConnect(); })},
  };
}

}  // namespace

// Second bases for the label and the buttons of the player's choice, whatever they look like.

TEMPLATE(PlayerChoiceDescription) {
  return ChoiceText("PlayerChoiceDescription_needsLogout", "PlayerChoiceDescription_needsLogin",
                    "PlayerChoiceDescription_needsLogoutThenLogin");
}
TEMPLATE(PlayerChoiceSwitch) {
  return ChoiceText("Continue Logging In", "Switch To Local Player", "Switch To New Player");
}
TEMPLATE(PlayerChoiceLogin) { return SignInOrOut(false); }
TEMPLATE(PlayerChoiceLogout) { return SignInOrOut(true); }

namespace {

Value BoldFont(double size) { return Table{{"resource", "Font"}, {"fontName", "fubd____.ttf"}, {"fontSize", size}}; }

Value AuthenticatingPage() {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"DescLabel", Table{
          {"resource", "Label"},
          {"text", STRINGS("Logging in...")},
          {"textAlignment", Center},
          {"wrapLimit", 250},
          {"alignment", Center},
          {"alignTo", Center},
      }},
      {"ActivityIndicator", Table{
          {"resource", "Actor"},
          {"image", "ActivityIndicator_Circles_64x64.png"},
          {"color", "DarkGray"},
          {"alignment", Center},
          {"alignmentOffset", {0, 84}},
          {"timerGroup", "NonDefault"},
          {"scripts", {"CycleImageFrames_Delay60ms"}},
      }},
  };
}

Value ChoiceButton(const char* part, double x) {
  return Table{
      {"resources", {"Button", part}},
      {"image", "Button.small.long.png"},
      {"font", BoldFont(14)},
      {"textWrapLimit", 100},
      {"alignment", MidBottom},
      {"alignmentOffset", {x, -25}},
  };
}

Value PlayerChoicePage() {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"visible", false},
      {"DescLabel", Table{
          {"resources", {"Label", "PlayerChoiceDescription"}},
          {"fgColor", "Black"},
          {"font", BoldFont(20)},
          {"textAlignment", Center},
          {"wrapLimit", 270},
          {"heightLimit", 290},
          {"alignment", MidTop},
          {"alignmentOffset", {0, 100}},
      }},
      {"SwitchPlayersNowButton", ChoiceButton("PlayerChoiceSwitch", -70)},
      {"LoginButton", ChoiceButton("PlayerChoiceLogin", 70)},
      {"LogoutButton", ChoiceButton("PlayerChoiceLogout", 70)},
  };
}

Value LoginFailedPage() {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"visible", false},
      {"titleText", stock::Within({250, 40},
          stock::PlacedLabel(STRINGS("Uh oh..."), "Black", "DialogTitleFont", MidTop, {0, 40}))},
      {"DescLabel", Table{
          {"resource", "Label"},
          {"text", STRINGS("We were unable to connect you to the Rillane Network at this time.\n\n"
                           "Please check your network connection and try again, or try again later.")},
          {"fgColor", "Black"},
          {"textAlignment", Center},
          {"wrapLimit", 240},
          {"heightLimit", 225},
          {"alignment", MidTop},
          {"alignmentOffset", {0, 105}},
      }},
      {"FailedLoginOkayButton", Table{
          {"resource", "Button"},
          {"image", "Button.png"},
          {"text", STRINGS("Okay")},
          {"textWidthLimit", 100},
          {"alignment", MidBottom},
          {"alignTo", MidBottom},
          {"alignmentOffset", {0, -14}},
          {"buttonClosesDialog", true},
      }},
  };
}

}  // namespace

TEMPLATE(LoginProgressDialog) {
  return Table{
      {"resources", {"Dialog", "CommonLoginProgressDialogParts"}},
      {"class", "LoginProgressDialog"},
      {"title", "Connecting"},
      {"titleLabel", stock::Heading("", 6)},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"introScriptName", "LoginProgressDialogIntro"},
      {"dialogExitScriptName", "LoginProgressDialogExit"},
      {"debugDialog", true},
      {"page_authenticating", AuthenticatingPage()},
      {"page_playerChoice", PlayerChoicePage()},
      {"page_loginFailed", LoginFailedPage()},
      {"CancelButton", stock::CloseButton("btnClose.png", {-20, 20})},
  };
}

// A sign-in that ends within a tick is never seen.
SCRIPT(LoginProgressDialogIntro, Actor dialog) {
  dialog.visible = false;
  ScriptBreak();
  dialog.visible = true;
}

SCRIPT(LoginProgressDialogExit, Actor dialog) { dialog.visible = false; }
SCRIPT(Preshow_LoginProgressDialog, Actor dialog) {}
SCRIPT(Present_LoginProgressDialog, Actor dialog) {}

namespace {

struct PretendedSignIn {
  PretendedSignIn() {
    DebugSetAuth("Base", "Ready");
    DebugSetAuth("PlayerChoice", "Authenticating");
  }
  ~PretendedSignIn() {
    DebugUnsetAuth("Base");
    DebugUnsetAuth("PlayerChoice");
  }
};

// Makes the Login and Log out buttons show what they would beside that text, as long as the dialog is there.
void PretendSignInFor(const Actor& dialog, const Value& textField) {
  if (textField != "needsLogout" && textField != "needsLogoutThenLogin") return;
  dialog.RunScript(MakeFunction([](Actor) {
    const PretendedSignIn pretended;
    for (;;) ScriptBreak();
  }));
}

void PreviewPage(const Actor& dialog, const Value& pageName) {
  const Actor page = ShowPage(dialog, pageName);
  if (!page) return LogLine("ERROR from EditLoginProgress(): Can't find a page named, '" + pageName.String() + "'");
  for (const Actor& control : page.children()) {
    if (control.HasMethod("UpdateAppearance")) control.Call("UpdateAppearance");
  }
}

}  // namespace

// For developers: shows a page in the template editor, with the text that `textField` names.
FUNCTION(void, EditLoginProgress, Value pageName, Value textField) {
  Globals().Set("DebugLoginProgress_TextField", textField);
  Edit("LoginProgressDialog", MakeFunction([pageName, textField](Actor dialog) {
         PretendSignInFor(dialog, textField);
         PreviewPage(dialog, pageName);
       }));
}

namespace {

constexpr const char* kDialog = "LoginProgressDialog";

// Who has to choose a player gets no cross: both buttons lead on.
void Show(const Actor& dialog, const std::string& page) {
  dialog["shownPage"] = page;
  dialog.Call("ShowPage", {page});
  const bool canClose = page != "playerChoice" && CONFIG::RetrieveConst("LoginProgressDialog.ShowCancelButton");
  if (const Actor button = dialog["CancelButton"]) button.visible = canClose;
}

const DialogClass loginProgressDialog(kDialog, {.buttons = {{"SwitchPlayersNowButton", [](Actor dialog) {
                                                               dialog.Call("Close");
                                                               if (SwitchPlayers()) SwitchToScreen("MenuScreen");
                                                             }}}});

// Only where nothing is lost by changing the player.
bool MayAskForPlayer() {
  const Actor root = CurrentScreenObject()->Root();
  return root && root["screenShouldPromptForPlayerChoice"];
}

// The page that the state of the sign-in asks for, or "".
std::string NeededPage() {
  const std::string account = Authentication_GetBaseLevelAuthenticationStatus();
  if (account == "Authenticating") return "authenticating";
  const bool hasChoice = account == "Ready" && Authentication_GetAuthenticationStatus() != "Ready";
  return hasChoice && MayAskForPlayer() ? "playerChoice" : "";
}

// None when there is only one that is closing.
Actor OpenDialog() {
  const Actor dialog = CurrentScreen().GetTopDialog(kDialog);
  return dialog && !dialog.Call("IsStopped") ? dialog : Actor();
}

void FollowSignIn() {
  if (!CurrentScreen()) return;
  const std::string page = NeededPage();
  if (!page.empty() && !OpenDialog()) CurrentScreen().StartDialog(kDialog, kDialog, true);
  const Actor dialog = OpenDialog();
  if (!dialog) return;
  const bool isChoosing = dialog["shownPage"] == "playerChoice", hasFailed = signInService.HasFailed();
  if (!page.empty()) {
    Show(dialog, page);
  } else if (hasFailed && !isChoosing) {
    Show(dialog, "loginFailed");
  } else if (!isChoosing || IsSignedIn()) {  // who signs out on the choice's page still has to choose
    dialog.Call("Close");
  }
}

}  // namespace

ON_LOAD {
  ListenToHub("ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE", FollowSignIn);
  ListenToHub("ORVO_SCREENTRANSITION", FollowSignIn);
}
