// The engine's stock dialogs: credits, quitting, messages, friends and signing in. Their host classes fill them and
// act on their buttons. The game defines some of the names anew.

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/ListBox.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(CommonDialogs)

namespace {

// The label's own anchor point lies on the same point of its parent, and the offset moves it from
// there. MidTop with {0, 95} puts the middle of its top edge 95 below the parent's, and MidBottom
// with {0, -90} puts its bottom edge 90 above the parent's.
Value PlacedLabel(const std::string& text, const char* color, const Value& font, const char* anchor, Point offset) {
  return Table{
      {"resource", "Label"},
      {"text", text},
      {"fgColor", color},
      {"font", font},
      {"alignment", anchor},
      {"alignTo", anchor},
      {"alignmentOffset", offset},
  };
}

// The same label, whose text shrinks to stay within that room: the game's fonts are larger than the engine's.
Value Within(Point room, const Value& label) {
  // Changes the table it is given and returns that same one, so pass a label made for the purpose,
  // not one shared with another dialog.
  label.Set("widthLimit", room.x);
  label.Set("heightLimit", room.y);
  return label;
}

// In the wooden head of bkgDialogLarge.png, clear of the close button.
Value Heading(const std::string& text, double y) {
  return Within({190, 34}, PlacedLabel(text, "Black", "DialogLabelFont", MidTop, {0, y}));
}

// Builds on the stock CancelButton and so keeps its shortcut and the name "CancelButton", even
// where a dialog holds it under another key, as PlayerSelectorDialog does with XButton.
Value CloseButton(const char* image = "btnClose.Circle.png", Point offset = {-10, 8}) {
  return Table{
      {"resource", "CancelButton"},
      {"image", image},
      {"text", ""},
      {"alignment", TopRight},
      {"alignmentOffset", offset},
      {"buttonClosesDialog", true},
  };
}

}  // namespace

// The labels of dialogs that a host builds itself. The empty ones are there for a game to define anew.

TEMPLATE(EnterNameTitleLabel) { return Table{}; }
TEMPLATE(GamePausedTitleLabel) { return Table{}; }
TEMPLATE(LoadGameTitleLabel) { return Table{}; }
TEMPLATE(GamePausedText) { return Table{}; }
TEMPLATE(LoadGameText) { return Table{{"resource", "Label"}, {"font", "DialogLabelFont"}}; }

TEMPLATE(EnterNameLabel) {
  const Value label = PlacedLabel("Enter Name:", "Black", "DialogLabelFont", MidTop, {0, 95});
  label.Set("shadowColor", "White");
  return label;
}

TEMPLATE(ProfileLabel) { return PlacedLabel("", "Black", "DialogLabelFont", MidBottom, {0, -90}); }

TEMPLATE(CommonDialogHeader) {
  // From y = 14 and at most 34 high, this ends at 48, just where CommonDialogSubHeader begins.
  // Change the two together.
  const Value label = Within({260, 34}, PlacedLabel("", "Black", "DialogTitleFont", MidTop, {0, 14}));
  label.Set("name", "Header");
  return label;
}

TEMPLATE(CommonDialogSubHeader) {
  const Value label =
      Within({260, 34}, PlacedLabel("Your App's Name Here", "White", "DialogTitleFont", MidTop, {0, 48}));
  label.Set("name", "SubHeader");
  label.Set("shadowColor", "VeryDarkGray");
  return label;
}

// Replaces only the header's text. Place, font and room stay those of CommonDialogHeader.
TEMPLATE(GameTipDialog) {
  return Table{
      {"header", Table{{"resource", "CommonDialogHeader"}, {"text", "Game Tip!"}}},
      {"subHeader", Table{{"resource", "CommonDialogSubHeader"}}},
  };
}

// Credits

namespace {

Value CreditsPage() {
  // It may reach down to 10 + 40 = 50, where the credits begin.
  const Value title = Within({280, 40}, PlacedLabel("credits", "White", "DialogTitleFont", MidTop, {0, 10}));
  title.Set("shadowColor", "VeryDarkGray");
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"Title_Label", title},
      {"children", List{PlacedLabel("Place credits here.\n", "Black", "CreditsLabelFont", MidTop, {0, 50})}},
  };
}

}  // namespace

// The page area is 316 wide in a dialog of 320. That leaves 2 on either side, just enough for its
// border, which has a thickness of 2 and lies outside by default. To add credits, add pages to the
// list.
TEMPLATE(CreditsDialog) {
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"color", "#dda060"},
      {"size", {320, 400}},
      {"alignment", Center},
      {"pageContent", Table{
          {"resource", "Actor"},
          {"size", {316, 280}},
          {"alignment", MidTop},
          {"alignTo", MidTop},
          {"border", Table{{"resource", "Border"}, {"thickness", 2}}},
      }},
      {"pages", List{CreditsPage()}},
      {"OkayButton", Table{
          {"resource", "OkayButton"},
          {"size", {90, 36}},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -50}},
          {"buttonClosesDialog", true},
      }},
      {"NextButton", Table{{"resource", "NextButton"}, {"alignment", BottomRight}, {"alignmentOffset", {-25, -50}}}},
      {"PrevButton", Table{{"resource", "PrevButton"}, {"alignment", BottomLeft}, {"alignmentOffset", {25, -50}}}},
  };
}

// Quitting

namespace {

// Text that doesn't fit into 240 by 100 shrinks, so a longer translation still stays clear of the
// buttons.
Value Question(const std::string& text) {
  return Within({240, 100}, PlacedLabel(text, "Black", "DialogLabelFont", Center, {10, 0}));
}

// The given corner of the button lies on the middle of the dialog's bottom edge. BottomLeft with
// {10, -30} starts 10 to the right of the middle, BottomRight with {-10, -30} ends 10 to the left
// of it, which leaves a gap of 20 whatever the buttons' widths.
Value Answer(const char* resource, const char* text, const char* corner, Point offset) {
  return Table{
      {"resource", resource},
      {"text", text},
      {"alignment", corner},
      {"alignTo", MidBottom},
      {"alignmentOffset", offset},
      {"buttonClosesDialog", true},
  };
}

}  // namespace

// Both questions lie on the same spot, so only one of them can be shown at a time. Which one fits
// depends on whether progress is saved.
TEMPLATE(AreYouSureQuitDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "AreYouSureQuitDialog"},
      {"title", ""},
      {"image", "bkgAreYouSureDlg.png"},
      {"alignment", Center},
      {"saveLabel", Question(STRINGS("Are you sure\nyou want to quit?\nYour progress will be saved."))},
      {"noSaveLabel", Question(STRINGS("Are you sure\nyou want to quit?"))},
      {"YesButton", Answer("YesButton", "Yes", BottomLeft, {10, -30})},
      {"NoButton", Answer("NoButton", "No", BottomRight, {-10, -30})},
  };
}

// Messages and friends: rows to tick

namespace {

// In a Message the text block starts at y = 3 and its second line at 36, so with 26 for the line
// it ends at 65, the full height of the row.
Value MessageLine(const char* text, double y, double fontSize) {
  return Within({128, 26}, PlacedLabel(text, "Black", FontOfSize("NoteBubbleFont", fontSize), TopLeft, {0, y}));
}

// This button and the next both have Enter and "o"; the one that stands first in a dialog answers.
Value AcceptButton(double alpha) {
  // Unlike CheckAllButton, this one closes the dialog.
  return Table{
      {"resource", "Button"},
      {"image", "Button.small.long.png"},
      {"text", "Accept"},
      {"textAlignmentOffset", {0, 0}},
      {"alignment", BottomRight},
      {"alignmentOffset", {-20, -18}},
      {"zorder", 2},
      {"alpha", alpha},
      {"enterKey", true},
      {"shortcutKey", "o"},
      {"buttonClosesDialog", true},
  };
}

Value CheckAllButton(double alpha, double textWidthLimit) {
  // The box takes up the left end from 6 to 36, and the text is moved by 16 to make room for it.
  // Frame 1 shows it ticked from the start, like the boxes of the Message rows, so that the button
  // and the rows agree when the dialog opens.
  return Table{
      {"resource", "Button"},
      {"image", "Button.small.long.png"},
      {"text", "Check all"},
      {"font", "ButtonFontSmall"},
      {"textAlignmentOffset", {16, 0}},
      {"textWidthLimit", textWidthLimit},
      {"alignment", BottomLeft},
      {"alignmentOffset", {10, -18}},
      {"zorder", 2},
      {"alpha", alpha},
      {"enterKey", true},
      {"shortcutKey", "o"},
      {"checkBox", CheckedFromOutside(Table{
          {"resource", "CheckBox"},
          {"frame", 1},
          {"size", {30, 30}},
          {"alignment", MidLeft},
          {"alignTo", MidLeft},
          {"alignmentOffset", {6, 1}},
          {"rolloverable", false},
      })},
  };
}

}  // namespace

// Starts hidden, so that the placeholder texts aren't seen before the row is filled. The text
// column runs from x = 95 to 95 + 128 = 223 and leaves 57 on the right.
TEMPLATE(Message) {
  return Table{
      {"resource", "Actor"},
      {"color", "White"},
      {"size", {280, 65}},
      {"alpha", 200},
      {"visible", false},
      {"checkBox", CheckedFromOutside(Table{
          {"resource", "CheckBox"},
          {"frame", 1},
          {"alignment", MidLeft},
          {"alignTo", MidLeft},
          {"alignmentOffset", {6, 0}},
      })},
      {"leftImage", RowPhoto(43)},
      {"rightImage", RowPicture()},
      {"messageText", Table{
          {"resource", "Actor"},
          {"alignment", TopLeft},
          {"alignTo", TopLeft},
          {"alignmentOffset", {95, 3}},
          {"messageTitle", MessageLine("No Message Title", 4, 16)},
          {"messageBody", MessageLine("No Message Text", 36, 14)},
      }},
  };
}

// The scrolling area, 276 high in the middle of 460, begins at y = 92, below the heading, which
// may reach 50 + 34 = 84. A Message row, 280 wide, fits into its width of 285.
TEMPLATE(MessagesDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "MessagesDialog"},
      {"title", ""},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"titleText", Heading("Your Messages", 50)},
      {"ScrollableArea", Table{
          {"resource", "Actor"},
          {"class", "ScrollableArea"},
          {"size", {285, 276}},
          {"horizontalScrollLocked", true},
          {"alignment", MidRight},
          {"alignmentOffset", {-5, 0}},
      }},
      {"CancelButton", CloseButton()},
      {"ScrollBar", HiddenScrollBar()},
      {"AcceptButton", AcceptButton(200)},
      {"CheckAllButton", CheckAllButton(200, 70)},
  };
}

// It has no words of its own: they are the game's.
TEMPLATE(CouldNotAcceptGiftDialog) {
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"image", "bkgAreYouSureDlg.png"},
      {"alignment", Center},
      {"picture", Table{{"resource", "Actor"}, {"image", "Heart_noMore.png"}, {"alignment", Center}}},
      {"CancelButton", CloseButton()},
  };
}

// The words stand in `title`, while titleLabel gives just their place and look. The list starts at
// y = 92, the same height as the area in MessagesDialog, and ends at 400, above the buttons.
TEMPLATE(PlayerSelectorDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "PlayerSelectorDialog"},
      {"title", "Invite Friends"},
      {"titleLabel", Heading("", 50)},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"PlayerSelector", Table{
          {"resource", "ListBox"},
          {"size", {280, 308}},
          {"alignment", TopLeft},
          {"alignmentOffset", {10, 92}},
      }},
      {"XButton", CloseButton()},
      {"AcceptButton", AcceptButton(255)},
      {"CheckAllButton", CheckAllButton(255, 0)},
  };
}

// Signing in. The dialog has three pages: while the sign-in goes on, when the account belongs to another player than
// the one in play, and when it failed. A game that brings its own look keeps the names and uses these functions.

// Shows the child "page_<pageName>" and hides the other pages. Nothing when there is no such page.
FUNCTION(Actor, ShowPage, Actor actor, Value pageName) {
  // Thrown before any page is touched, so a bad call leaves the dialog as it was.
  if (!pageName.IsText()) throw Error("'pageName' (2nd arg) must be a string");
  const std::string prefix = "page_";
  const Value wanted = prefix + pageName.String();
  for (const Actor& child : actor.children()) {
    const Value name = child.name;
    // "playerChoice" shows page_playerChoice and hides page_authenticating. Children without the
    // prefix, such as the close button, keep their state. A name that no page has hides all the
    // pages.
    if (name.IsText() && name.View().starts_with(prefix)) child.visible = name == wanted;
  }
  return actor.FindChild(wanted, false);
}

// For a dialog to list among its `resources`: it gets the class, the name and ShowPage, but
// nothing of the look.
TEMPLATE(CommonLoginProgressDialogParts) {
  return Table{{"class", "LoginProgressDialog"}, {"name", "LoginProgressDialog"}, {"ShowPage", ShowPage}};
}

namespace {

// Needs both, so that a value left over from a preview has no effect on the real dialog outside
// the editor.
bool IsPreview() { return IsDebugUIAllowed() && Editing(); }

// The field of a control whose text says what would happen to the player in play; "" when nothing would.
std::string TextField() {
  const Value forced = FindGlobal("DebugLoginProgress_TextField");
  // The name may come with or without its prefix: "needsLogin" and "text_needsLogin" choose the
  // same field.
  if (IsPreview() && forced.IsText()) return (forced.View().starts_with("text_") ? "" : "text_") + forced.String();
  if (!PLAYER_MGR) return "";
  const std::string inPlay = PLAYER_MGR->GetCurrentRemotePlayerID();
  const std::string signedIn = PLAYER_MGR->GetNextRemotePlayerID();
  // Must come first: when both IDs are empty nothing would change, but the next line would answer
  // "text_needsLogout".
  if (inPlay == signedIn) return "";
  if (inPlay.empty()) return "text_needsLogout";
  // With "A" in play and nobody next it is text_needsLogin, with "A" in play and "B" next
  // text_needsLogoutThenLogin.
  return signedIn.empty() ? "text_needsLogin" : "text_needsLogoutThenLogin";
}

}  // namespace

// What stands for a placeholder such as ${NewPlayer}: the player's name with what goes around it, or nothing when he
// has no name of his own.
FUNCTION(std::string, ResolveLoginProgressText, std::string key) {
  // An unknown key gives an empty text, so a mistyped placeholder vanishes from the sentence
  // without a word in the log.
  if (key != "NewPlayer" && key != "OldPlayer" && key != "AsOldPlayer") return "";
  std::string name;
  if (PLAYER_MGR) {
    // OldPlayer and AsOldPlayer both mean the player in play and differ only in the format below.
    name = key == "NewPlayer" ? PLAYER_MGR->GetNextRemotePlayerName() : PLAYER_MGR->GetCurrentPlayerName();
    // The default name says nothing about who it is, so it counts as none.
    if (name == PLAYER_MGR->GetDefaultPlayerName()) return "";
  }
  if (IsPreview()) name = "Fake Player";
  if (name.empty()) return "";
  // The leading blank and the quotes belong to the format, so a sentence must have no blank before
  // its placeholder. "Switch${NewPlayer}" becomes "Switch ("Fake Player")", or just "Switch" when
  // there is no name.
  return Format(key == "AsOldPlayer" ? STRINGS("PlayerChoiceDescription_asPlayerNameFormat", " as \"%s\"")
                                     : STRINGS("PlayerChoiceDescription_playerNameFormat", " (\"%s\")"),
                {name});
}

namespace {

// Names are filled in once and not looked at again, since a player can call himself anything.
std::string FillPlaceholders(const std::string& text) {
  std::string filled;
  size_t from = 0;
  // In "Hi${NewPlayer}!" `start` is 2 and `end` is 13, so the key is the 9 characters from 4 on,
  // and the search goes on at 14. Only `text` is searched, never `filled`, so a name that contains
  // "${" stays as it is.
  for (size_t start; (start = text.find("${", from)) != text.npos;) {
    const size_t end = text.find('}', start);
    // An opening without its closing brace ends the search, and the rest is copied unchanged.
    if (end == text.npos) break;
    filled += text.substr(from, start - from) + ResolveLoginProgressText(text.substr(start + 2, end - start - 2));
    from = end + 1;
  }
  return filled + text.substr(from);
}

}  // namespace

// Serves the label and the switch button alike: each has its own wording under the same field
// names, so both speak of the same case.
FUNCTION(void, LoginProgressText_UpdateAppearance, Actor control) {
  const std::string field = TextField();
  const Value text = field.empty() ? Value() : control[field].AsValue();
  // Set in every case, so that the text of an earlier state doesn't stay when nothing would change
  // or the control lacks the field.
  control.text = text.IsText() ? FillPlaceholders(text.String()) : "";
}

namespace {

Value BoldFont(double size) { return Table{{"resource", "Font"}, {"fontName", "fubd____.ttf"}, {"fontSize", size}}; }

// The method comes from AuthenticationAwareDecorator, so an actor that uses this as OnPostSpawn
// must name that template among its `resources`.
void StartDecorator(Actor self) { self.Call("InitAuthenticationAwareDecorator"); }

// The only page that doesn't start hidden, so the dialog opens with it even before ShowPage is
// called.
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

// Two of these lie on one spot, and the status of the account shows one of them.
Value SignInButton(const std::string& text, bool showsWhenConnected) {
  // The two visibility fields are opposites, so the buttons made with true and with false take
  // turns. The offset of 70 mirrors the -70 of SwitchPlayersNowButton, so the two stand side by
  // side about the middle.
  return Table{
      {"resources", {"Button", "AuthenticationAwareDecorator"}},
      {"image", "Button.small.long.png"},
      {"text", text},
      {"font", BoldFont(16)},
      {"textWidthLimit", 110},
      {"alignment", MidBottom},
      {"alignmentOffset", {70, -25}},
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

// The `text_` fields are the possible results of TextField. A new case there needs a field of that
// name in both the label and SwitchPlayersNowButton, or their text goes blank.
Value PlayerChoicePage() {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"visible", false},
      {"DescLabel", Table{
          {"resources", {"Label", "AuthenticationAwareDecorator"}},
          {"text", ""},
          {"fgColor", "Black"},
          {"font", BoldFont(20)},
          {"textAlignment", Center},
          {"wrapLimit", 270},
          {"heightLimit", 290},
          {"alignment", MidTop},
          {"alignmentOffset", {0, 100}},
          {"text_needsLogout", STRINGS("PlayerChoiceDescription_needsLogout")},
          {"text_needsLogin", STRINGS("PlayerChoiceDescription_needsLogin")},
          {"text_needsLogoutThenLogin", STRINGS("PlayerChoiceDescription_needsLogoutThenLogin")},
          {"UpdateAppearance", LoginProgressText_UpdateAppearance},
          {"OnPostSpawn", StartDecorator},
      }},
      {"SwitchPlayersNowButton", Table{
          {"resources", {"Button", "AuthenticationAwareDecorator"}},
          {"image", "Button.small.long.png"},
          {"text", STRINGS("Switch To New Player")},
          {"font", BoldFont(14)},
          {"textWrapLimit", 100},
          {"alignment", MidBottom},
          {"alignmentOffset", {-70, -25}},
          {"text_needsLogout", STRINGS("Continue Logging In")},
          {"text_needsLogin", STRINGS("Switch To Local Player")},
          {"text_needsLogoutThenLogin", STRINGS("Switch To New Player")},
          {"UpdateAppearance", LoginProgressText_UpdateAppearance},
          {"OnPostSpawn", StartDecorator},
      }},
      {"LoginButton", SignInButton(STRINGS("Login"), false)},
      {"LogoutButton", SignInButton(STRINGS("Log out"), true)},
  };
}

// The title starts at y = 40, where the dialog's heading ends with 6 + 34, and may reach 80. The
// description runs from 105 to at most 330. The button just closes the dialog; the page has no
// control for trying again.
Value LoginFailedPage() {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"visible", false},
      {"titleText", Within({250, 40}, PlacedLabel(STRINGS("Uh oh..."), "Black", "DialogTitleFont", MidTop, {0, 40}))},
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

// All three pages exist from the start, one over the other, and ShowPage chooses among them. The
// intro and exit scripts are given by name, so renaming one of those below means changing its text
// here.
TEMPLATE(LoginProgressDialog) {
  return Table{
      {"resources", {"Dialog", "CommonLoginProgressDialogParts"}},
      {"class", "LoginProgressDialog"},
      {"title", "Connecting"},
      {"titleLabel", Heading("", 6)},
      {"image", "bkgDialogLarge.png"},
      {"size", {300, 460}},
      {"alignment", Center},
      {"introScriptName", "LoginProgressDialogIntro"},
      {"dialogExitScriptName", "LoginProgressDialogExit"},
      {"debugDialog", true},
      {"page_authenticating", AuthenticatingPage()},
      {"page_playerChoice", PlayerChoicePage()},
      {"page_loginFailed", LoginFailedPage()},
      {"CancelButton", CloseButton("btnClose.png", {-20, 20})},
  };
}

// A sign-in that ends within a tick is never seen.
SCRIPT(LoginProgressDialogIntro, Actor dialog) {
  dialog.visible = false;
  // Gives way until the next tick. Without it the dialog would be hidden and shown within one
  // tick, and a sign-in that is over at once would make it flash.
  ScriptBreak();
  dialog.visible = true;
}

// Hides it at once, with no movement on the way out.
SCRIPT(LoginProgressDialogExit, Actor dialog) { dialog.visible = false; }
SCRIPT(Preshow_LoginProgressDialog, Actor dialog) {}
SCRIPT(Present_LoginProgressDialog, Actor dialog) {}

namespace {

// Makes the Login and Log out buttons show what they would beside that text.
void PretendSignInFor(const Value& textField) {
  // In both cases somebody is signed in, so the status has to read as connected for the Log out
  // button to show.
  if (textField == "needsLogout" || textField == "needsLogoutThenLogin") {
    DebugSetAuth("Base", "Ready");
    DebugSetAuth("PlayerChoice", "Authenticating");
  } else {
    // Takes back what an earlier preview pretended. Otherwise that would stay on and show the
    // wrong button.
    DebugUnsetAuth("Base");
    DebugUnsetAuth("PlayerChoice");
  }
}

void PreviewPage(const Actor& dialog, const Value& pageName) {
  // A name that isn't text throws in here, so the message below can rely on having one.
  const Actor page = ShowPage(dialog, pageName);
  if (!page) return LogLine("ERROR from EditLoginProgress(): Can't find a page named, '" + pageName.String() + "'");
  for (const Actor& control : page.children()) {
    // Computes the texts anew for the case being previewed, without waiting for the sign-in status
    // to change. Labels with fixed wording lack the method and are passed over. Only the page's
    // direct children are reached.
    if (control.HasMethod("UpdateAppearance")) control.Call("UpdateAppearance");
  }
}

}  // namespace

// For developers: shows a page in the template editor, with the text that `textField` names.
FUNCTION(void, EditLoginProgress, Value pageName, Value textField) {
  // Set before the dialog is built, since its controls may ask TextField as soon as they spawn. It
  // stays set afterwards. Without a text here the wording follows the real players.
  Globals().Set("DebugLoginProgress_TextField", textField);
  // The function holds copies of both values, so it doesn't depend on this call's arguments still
  // being there when it runs. With "playerChoice" and "needsLogin" it shows that page with the
  // wording of text_needsLogin.
  Edit("LoginProgressDialog", MakeFunction([pageName, textField](Actor dialog) {
         // Comes before the page is shown, so that the controls already find the pretended status
         // when their appearance is updated.
         PretendSignInFor(textField);
         PreviewPage(dialog, pageName);
       }));
}
