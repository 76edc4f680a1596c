// The engine's stock dialogs. The game defines some of the names anew.

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/SignIn.h"
#include "Host/System/Device.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/ListBox.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(CommonDialogs)

namespace {

Value FontOf(const char* base) { return Table{{"resource", base}}; }
Value FontOf(const char* base, double size) { return Table{{"resource", base}, {"fontSize", size}}; }
Value BoldFont(double size) { return Table{{"resource", "Font"}, {"fontName", "fubd____.ttf"}, {"fontSize", size}}; }

// An actor with its anchor on the same point of its parent, moved by the offset.
Value At(const Value& anchor, Point offset, const Value& properties) {
  return JoinTables({{Table{{"alignment", anchor}, {"alignTo", anchor}, {"alignmentOffset", offset}}, properties}});
}

Value CloseButton(const char* image = "btnClose.Circle.png") {
  return At(TopRight, {-8, 6}, Table{{"resource", "CancelButton"}, {"image", image}, {"text", ""}, {"buttonClosesDialog", true}});
}

// In the wooden head of bkgDialogLarge.png.
Value HeadTitle(const std::string& text) {
  return At(MidTop, {0, 10}, Table{{"resource", "Label"}, {"text", text}, {"fgColor", "Black"}, {"font", FontOf("DialogLabelFont", 24)}, {"widthLimit", 200}});
}

}  // namespace

// What the host's own dialogs look like

TEMPLATE(EnterNameTitleLabel) { return Table{}; }
TEMPLATE(GamePausedTitleLabel) { return Table{}; }
TEMPLATE(LoadGameTitleLabel) { return Table{}; }
TEMPLATE(GamePausedText) { return Table{}; }
TEMPLATE(LoadGameText) { return Table{{"resource", "Label"}, {"font", FontOf("DialogLabelFont")}}; }
TEMPLATE(EnterNameLabel) {
  return At(MidTop, {0, 95}, Table{{"resource", "Label"}, {"text", "Enter Name:"}, {"fgColor", "Black"}, {"shadowColor", "White"}, {"font", FontOf("DialogLabelFont")}});
}
TEMPLATE(ProfileLabel) { return At(MidBottom, {0, -90}, Table{{"resource", "Label"}, {"text", ""}, {"fgColor", "Black"}, {"font", FontOf("DialogLabelFont")}}); }
TEMPLATE(CommonDialogHeader) { return At(MidTop, {0, 14}, Table{{"resource", "Label"}, {"text", ""}, {"fgColor", "Black"}, {"font", FontOf("DialogTitleFont")}}); }
TEMPLATE(CommonDialogSubHeader) {
  return At(MidTop, {0, 48}, Table{{"resource", "Label"}, {"text", "Your App's Name Here"}, {"fgColor", "White"}, {"font", FontOf("DialogTitleFont")}});
}
TEMPLATE(GameTipDialog) {
  return Table{{"header", Table{{"resource", "CommonDialogHeader"}, {"text", "Game Tip!"}}}, {"subHeader", Table{{"resource", "CommonDialogSubHeader"}}}};
}

TEMPLATE(CreditsDialog) {
  const Value credits = At(MidTop, {0, 70}, Table{{"resource", "Label"}, {"text", "Place credits here.\n"}, {"fgColor", "Black"}, {"font", FontOf("CreditsLabelFont")}, {"widthLimit", 260}});
  const Value page = Table{
      {"resource", "Actor"},
      {"Title_Label", At(MidTop, {0, 4}, Table{{"resource", "Label"}, {"text", "credits"}, {"fgColor", "White"}, {"shadowColor", "VeryDarkGray"}, {"font", FontOf("DialogTitleFont")}})},
      {"children", List{credits}},
  };
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"image", "bkgDialogLarge.png"},
      {"alignment", Center},
      {"pageContent", Table{{"resource", "Actor"}, {"alignment", MidTop}, {"alignTo", MidTop}}},
      {"pages", List{page}},
      {"OkayButton", Table{{"resource", "OkayButton"}, {"alignment", MidBottom}, {"alignmentOffset", {0, -24}}, {"buttonClosesDialog", true}}},
      {"NextButton", Table{{"resource", "NextButton"}, {"alignment", BottomRight}, {"alignmentOffset", {-25, -76}}}},
      {"PrevButton", Table{{"resource", "PrevButton"}, {"alignment", BottomLeft}, {"alignmentOffset", {25, -76}}}},
  };
}

TEMPLATE(AreYouSureQuitDialog) {
  const auto question = [](const std::string& text) {
    return At(Center, {0, -24}, Table{{"resource", "Label"}, {"text", text}, {"fgColor", "Black"}, {"font", "DialogLabelFont"}, {"widthLimit", 260}, {"heightLimit", 100}});
  };
  const auto answer = [](const char* resource, const char* text, const Value& corner, double x) -> Value {
    return Table{{"resource", resource}, {"text", text}, {"alignment", corner}, {"alignTo", MidBottom}, {"alignmentOffset", Point{x, -30}}, {"buttonClosesDialog", true}};
  };
  return Table{
      {"resource", "Dialog"},
      {"class", "AreYouSureQuitDialog"},
      {"title", ""},
      {"image", "bkgAreYouSureDlg.png"},
      {"alignment", Center},
      {"saveLabel", question(STRINGS("Are you sure\nyou want to quit?\nYour progress will be saved."))},
      {"noSaveLabel", question(STRINGS("Are you sure\nyou want to quit?"))},
      {"YesButton", answer("YesButton", "Yes", BottomLeft, 6)},
      {"NoButton", answer("NoButton", "No", BottomRight, -6)},
  };
}

// Rows to tick

TEMPLATE(Message) {
  const auto picture = [](const char* resource, const char* image) -> Value {
    return Table{{"resource", resource}, {"image", image}, {"defaultImage", image}, {"size", {46, 46}}, {"resizeOnSetImage", false}};
  };
  const auto line = [](const char* text, double y, double size) {
    return At(TopLeft, {0, y}, Table{{"resource", "Label"}, {"text", text}, {"fgColor", "Black"}, {"font", FontOf("NoteBubbleFont", size)}, {"widthLimit", 130}});
  };
  const Value photo = At(MidLeft, {43, 0}, picture("RemotePlayerPicture", "PlayerPic_Empty.png"));
  photo.Set("PlayerFrame", At(Center, {0, 0}, Table{{"resource", "Actor"}, {"image", "PlayerFrame.png"}, {"size", {46, 46}}, {"zorder", 1}}));
  return Table{
      {"resource", "Actor"},
      {"color", "White"},
      {"size", {280, 65}},
      {"alpha", 200},
      {"visible", false},
      {"checkBox", CheckedFromOutside(At(MidLeft, {6, 0}, Table{{"resource", "CheckBox"}}))},
      {"leftImage", photo},
      {"rightImage", At(MidRight, {-8, 0}, picture("Actor", "FriendToken.png"))},
      {"messageText", Table{{"resource", "Actor"},
                            {"alignment", TopLeft},
                            {"alignTo", TopLeft},
                            {"alignmentOffset", {95, 3}},
                            {"messageTitle", line("No Message Title", 4, 16)},
                            {"messageBody", line("No Message Text", 36, 14)}}},
  };
}

namespace {

// Both answer to Enter and "o"; the first of them wins.
Value AcceptButton(double alpha) {
  return Table{{"resource", "Button"},      {"image", "Button.small.long.png"}, {"text", "Accept"}, {"buttonClosesDialog", true}, {"alignment", BottomRight},
               {"alignmentOffset", {-16, -22}}, {"textAlignmentOffset", {0, 0}},    {"enterKey", true}, {"shortcutKey", "o"},         {"zorder", 2},
               {"alpha", alpha}};
}

Value CheckAllButton(double alpha) {
  return Table{{"resource", "Button"},     {"image", "Button.small.long.png"}, {"text", "Check all"}, {"alignment", BottomLeft},
               {"alignmentOffset", {16, -22}}, {"textAlignmentOffset", {16, 0}},   {"textWidthLimit", 70}, {"enterKey", true},
               {"shortcutKey", "o"},       {"zorder", 2},                      {"alpha", alpha},
               {"checkBox", CheckedFromOutside(At(MidLeft, {6, 1}, Table{{"resource", "CheckBox"}, {"text", ""}, {"rolloverable", false}, {"resizeOnSetImage", false}, {"size", {30, 30}}}))}};
}

}  // namespace

TEMPLATE(MessagesDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "MessagesDialog"},
      {"title", ""},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"titleText", HeadTitle("Your Messages")},
      {"ScrollableArea", Table{{"resource", "Actor"}, {"class", "ScrollableArea"}, {"size", {280, 326}}, {"horizontalScrollLocked", true}, {"alignment", MidTop}, {"alignmentOffset", {0, 50}}}},
      {"CancelButton", CloseButton()},
      {"ScrollBar", Table{{"resource", "Scrollbar"}, {"minValue", 0}, {"maxValue", 100}, {"value", 0}, {"alignment", MidRight}, {"alignTo", MidRight}, {"alignmentOffset", {110, 17}},
                          {"rotationAngle", Degrees(90)}, {"zorder", 200}, {"rolloverable", false}, {"visible", false}}},
      {"AcceptButton", AcceptButton(200)},
      {"CheckAllButton", CheckAllButton(200)},
  };
}

TEMPLATE(CouldNotAcceptGiftDialog) { return Table{{"resource", "Dialog"}, {"CancelButton", CloseButton()}}; }

TEMPLATE(PlayerSelectorDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "PlayerSelectorDialog"},
      {"title", "Invite Friends"},
      {"titleLabel", HeadTitle("")},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"PlayerSelector", Table{{"resource", "ListBox"}, {"alignment", TopLeft}, {"alignmentOffset", {10, 56}}, {"size", {280, 316}}}},
      {"XButton", CloseButton()},
      {"AcceptButton", AcceptButton(255)},
      {"CheckAllButton", CheckAllButton(255)},
  };
}

// Signing in. The dialog has three pages, children whose names begin with "page_": while the sign-in goes on, when it
// failed, and when the account belongs to another player than the one in play.

namespace {

constexpr std::string_view kPagePrefix = "page_";

Value ShowPage(Actor dialog, Value pageName) {
  if (!pageName.IsText()) throw Error("'pageName' (2nd arg) must be a string");
  const Value wanted = std::string(kPagePrefix) + pageName.String();
  Value shown;
  for (const Actor& child : dialog.children()) {
    const Value name = child.name;
    if (!name.IsText() || !name.View().starts_with(kPagePrefix)) continue;
    child.visible = name == wanted;
    if (name == wanted) shown = child;
  }
  return shown;
}

bool IsPreview() { return IsDebugUIAllowed() && Editing(); }

// Which of a control's texts says what would happen to the player in play.
std::string NeededText() {
  if (!PLAYER_MGR) return "";
  const std::string inPlay = PLAYER_MGR->GetCurrentRemotePlayerID(), signedIn = PLAYER_MGR->GetNextRemotePlayerID();
  if (inPlay == signedIn) return "";
  if (inPlay.empty()) return "text_needsLogout";
  return signedIn.empty() ? "text_needsLogin" : "text_needsLogoutThenLogin";
}

std::string TextField(const Actor& control) {
  std::string field = NeededText();
  const Value forced = FindGlobal("DebugLoginProgress_TextField");
  if (IsPreview() && forced.IsText()) field = (forced.View().starts_with("text_") ? "" : "text_") + forced.String();
  const Value text = field.empty() ? Value() : Value(control[field]);
  return text.IsText() ? text.String() : "";
}

}  // namespace

// What stands for a key such as "NewPlayer" in the texts: the player's name with what goes around it, or nothing when
// he has none of his own.
FUNCTION(std::string, ResolveLoginProgressText, std::string key) {
  const bool isNew = key == "NewPlayer", isOld = key == "OldPlayer", isAsOld = key == "AsOldPlayer";
  if (!PLAYER_MGR || !(isNew || isOld || isAsOld)) return "";
  std::string name = isNew ? PLAYER_MGR->GetNextRemotePlayerName() : PLAYER_MGR->GetCurrentPlayerName();
  if (name.empty() || name == PLAYER_MGR->GetDefaultPlayerName()) return "";
  if (IsPreview()) name = "Fake Player";
  return Format(isAsOld ? STRINGS("PlayerChoiceDescription_asPlayerNameFormat", " as \"%s\"")
                        : STRINGS("PlayerChoiceDescription_playerNameFormat", " (\"%s\")"),
                {name});
}

// Names are filled in once and not looked at again, since a player can call himself anything.
FUNCTION(void, LoginProgressText_UpdateAppearance, Actor control) {
  const std::string text = TextField(control);
  std::string filled;
  size_t from = 0;
  for (size_t start; (start = text.find("${", from)) != text.npos;) {
    const size_t end = text.find('}', start);
    if (end == text.npos) break;
    filled += text.substr(from, start - from) + ResolveLoginProgressText(text.substr(start + 2, end - start - 2));
    from = end + 1;
  }
  control.text = filled + text.substr(from);
}

TEMPLATE(CommonLoginProgressDialogParts) { return Table{{"class", "LoginProgressDialog"}, {"ShowPage", ShowPage}}; }

namespace {

void StartDecorator(Actor self) { self.Call("InitAuthenticationAwareDecorator"); }

Value Page(bool visible, const Value& parts) {
  return JoinTables({{Table{{"resource", "Actor"}, {"autoFillParent", true}, {"visible", visible}}, parts}});
}

Value SignInButton(const std::string& text, bool whenConnected) {
  return At(MidBottom, {70, -25}, Table{
      {"resources", {"Button", "AuthenticationAwareDecorator"}},
      {"image", "Button.small.long.png"},
      {"text", text},
      {"textWidthLimit", 110},
      {"font", BoldFont(16)},
      {"GetAuthenticationStatus", [](Actor) { return Authentication_GetBaseLevelAuthenticationStatus(); }},
      {"connectingText", STRINGS("Connecting")},
      {"logoutText", STRINGS("Log out")},
      {"connectText", STRINGS("Login")},
      {"visibleWhenConnected", whenConnected},
      {"visibleWhenDisconnected", !whenConnected},
      {"decoratorCanChangeText", true},
      {"OnPostSpawn", StartDecorator},
      {"OnButtonClick", OwnClick([](Actor) { RaveConnect(); })},
  });
}

Value AuthenticatingPage() {
  return Page(true, Table{
      {"DescLabel", At(Center, {0, 0}, Table{{"resource", "Label"}, {"text", STRINGS("Logging in...")}, {"textAlignment", Center}, {"wrapLimit", 250}})},
      {"ActivityIndicator", At(Center, {0, 84}, Table{{"resource", "Actor"}, {"image", "ActivityIndicator_Circles_64x64.png"}, {"color", "DarkGray"}, {"timerGroup", "NonDefault"},
                                                      {"scripts", {"CycleImageFrames_Delay60ms"}}})},
  });
}

Value PlayerChoicePage() {
  return Page(false, Table{
      {"DescLabel", At(MidTop, {0, 100}, Table{
          {"resources", {"Label", "AuthenticationAwareDecorator"}},
          {"text", ""},
          {"fgColor", "Black"},
          {"font", BoldFont(20)},
          {"textAlignment", Center},
          {"wrapLimit", 270},
          {"heightLimit", 270},
          {"text_needsLogout", STRINGS("PlayerChoiceDescription_needsLogout")},
          {"text_needsLogin", STRINGS("PlayerChoiceDescription_needsLogin")},
          {"text_needsLogoutThenLogin", STRINGS("PlayerChoiceDescription_needsLogoutThenLogin")},
          {"UpdateAppearance", LoginProgressText_UpdateAppearance},
          {"OnPostSpawn", StartDecorator},
      })},
      {"SwitchPlayersNowButton", At(MidBottom, {-70, -25}, Table{
          {"resources", {"Button", "AuthenticationAwareDecorator"}},
          {"image", "Button.small.long.png"},
          {"text", STRINGS("Switch To New Player")},
          {"textWrapLimit", 120},
          {"textHeightLimit", 30},
          {"font", BoldFont(14)},
          {"text_needsLogout", STRINGS("Continue Logging In")},
          {"text_needsLogin", STRINGS("Switch To Local Player")},
          {"text_needsLogoutThenLogin", STRINGS("Switch To New Player")},
          {"UpdateAppearance", LoginProgressText_UpdateAppearance},
          {"OnPostSpawn", StartDecorator},
      })},
      {"LoginButton", SignInButton(STRINGS("Login"), false)},
      {"LogoutButton", SignInButton(STRINGS("Log out"), true)},
  });
}

Value LoginFailedPage() {
  return Page(false, Table{
      {"titleText", At(MidTop, {0, 60}, Table{{"resource", "Label"}, {"text", STRINGS("Uh oh...")}, {"font", FontOf("DialogTitleFont")}, {"widthLimit", 250}})},
      {"DescLabel", At(MidTop, {0, 125}, Table{
          {"resource", "Label"},
          {"text", STRINGS("We were unable to connect you to the Rillane Network at this time.\n\nPlease check your network connection and try again, or try again later.")},
          {"fgColor", "Black"},
          {"textAlignment", Center},
          {"wrapLimit", 240},
          {"heightLimit", 225},
      })},
      {"FailedLoginOkayButton", At(MidBottom, {0, -26}, Table{{"resource", "Button"}, {"image", "Button.png"}, {"text", STRINGS("Okay")}, {"buttonClosesDialog", true}})},
  });
}

}  // namespace

TEMPLATE(LoginProgressDialog) {
  return Table{
      {"resources", {"Dialog", "CommonLoginProgressDialogParts"}},
      {"class", "LoginProgressDialog"},
      {"title", "Connecting"},
      {"titleLabel", HeadTitle("")},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"introScriptName", "LoginProgressDialogIntro"},
      {"dialogExitScriptName", "LoginProgressDialogExit"},
      {"debugDialog", true},
      {"page_authenticating", AuthenticatingPage()},
      {"page_playerChoice", PlayerChoicePage()},
      {"page_loginFailed", LoginFailedPage()},
      {"CancelButton", CloseButton("btnClose.png")},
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

// For developers: shows a page in the template editor, with the text that `textField` names.
FUNCTION(void, EditLoginProgress, Value pageName, Value textField) {
  Globals().Set("DebugLoginProgress_TextField", textField);
  Edit("LoginProgressDialog", MakeFunction([pageName, textField](Actor dialog) {
         if (textField == Value("needsLogout") || textField == Value("needsLogoutThenLogin")) {
           DebugSetAuth("Base", "Ready");
           DebugSetAuth("PlayerChoice", "Authenticating");
         } else {
           DebugUnsetAuth("Base");
           DebugUnsetAuth("PlayerChoice");
         }
         const Actor page = ShowPage(dialog, pageName);
         if (!page) return LogLine("ERROR from EditLoginProgress(): Can't find a page named, '" + pageName.String() + "'");
         for (const Actor& control : page.children()) {
           if (control.HasMethod("UpdateAppearance")) control.Call("UpdateAppearance");
         }
       }));
}
