// The options: volumes, hints, the account, and the ways to help, support and credits. And the question before a reset.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "Host/Core/Format.h"
#include "Host/Core/Log.h"
#include "Host/Guide/Publisher.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds the options dialog and the question that guards a reset. The templates lay out the
// widgets, while the DialogClass objects attach behaviour to children by name, so a name such as
// "ClearPlayerButton" must agree in both places. On opening, Fill adjusts what depends on the
// current screen, the debug UI and the configuration. Controls work on the configuration while the
// dialog is open, and WriteConfig is its close handler. A reset takes two steps: the button opens
// the second dialog, and its "YesButton" runs Reset.
MODULE(AppDialogs)

namespace {

// The screen decides what leaving it for the menu takes.
void GoToMenu(Actor dialog) {
  // The check lets the dialog be used over a screen that has no GoMenu; the tap then calls nothing
  // here.
  if (dialog.screen().HasMethod("GoMenu")) dialog.screen().Call("GoMenu");
}

void Fill(Actor dialog) {
  // The cast gives null both for another kind of screen and for no screen at all, and the caption
  // from the template, "Menu", then stays.
  if (dynamic_cast<GameScreenObject*>(CurrentScreenObject())) dialog["MenuButton"].text = STRINGS("Leave Level");
  // This button and "ToggleUIButton" stand in the same grid cell, row 0 on the right. Requiring
  // that the debug UI is not allowed keeps them from showing on top of each other.
  dialog["ClearPlayerButton"].visible = dialog.screen().name == Value("MenuScreen") && !IsDebugUIAllowed();
  // Hiding it leaves a gap on the left of row 0, because the other buttons have fixed positions
  // and do not move up.
  dialog["NotificationsButton"].visible = CONFIG::RetrieveConst("OptionsDialog.ShowNotificationsButton") == true;
}

const DialogClass optionsDialog("OptionsDialog", {
    .open = Fill,
    .buttons = {
        {"MenuButton", GoToMenu},
        {"CreditsButton", [] { ShowDialog("CreditsDialog"); }},
        {"ClearPlayerButton", [] { ShowDialog("ConfirmPlayerDeletionDialog"); }},
    },
    .close = WriteConfig,
});

// For "Show Hints" the y of 0 is a mere filler: the template lays its own offset and width limit
// over this result.
Value Caption(const char* key, double y) {
  return PlacedText("AppDialogLabel", key, TopLeft, {24, y}, Table{{"fontSize", 20}, {"widthLimit", 96}});
}

// The y is given two less than that of the caption beside it, 62 against 64 and 96 against 98, so
// move both together. The setting is named by its configuration key, the same way Flip names its
// own.
Value Volume(const char* setting, double y, const char* sound, bool playsWhileDragged) {
  return Placed("Scrollbar", TopRight, {-20, y},
                Table{{"configProperty", setting}, {"clickSound", sound}, {"playScrollSound", playsWhileDragged}});
}

// Changes the stored setting but no widget. A control that displays the setting has to refresh
// itself afterwards, as the hints check box does.
void Flip(const char* setting) { CONFIG::Store(setting, !Config().Get(setting)); }

// The box keeps no state of its own: UpdateVisibility reads the setting again after spawning, on
// window events and after a click. So it also catches up with a change made elsewhere once such an
// event arrives.
Value HintsCheckBox() {
  return Placed("AppCheckBox", TopLeft, {24, 128}, Table{
      {"shortcutKey", "u"},
      {"UpdateVisibility", [](Actor self) {
         // The comparison picks the picture: frame 1 when the setting is true, otherwise frame 0.
         self.frame = Config().Get("showHint") == true;
         LogLine(self.frame ? "showHint == true" : "showHint == false");
       }},
      {"OnPostSpawn", [](Actor self) { self.Call("UpdateVisibility"); }},
      {"OnWindowEvent", [](Actor self) { self.Call("UpdateVisibility"); }},
      {"OnButtonClick", OwnClick([](Actor self) {
         // The flip has to come first, since UpdateVisibility reads the setting back and would
         // otherwise show the old state.
         Flip("showHint");
         self.Call("UpdateVisibility");
       })},
  });
}

// One button serves both states. Signed out, it starts the sign-in and returns at once, so the
// account scene does not open by itself afterwards; that takes another tap.
void Connect() {
  if (!IsSignedIn()) return SignIn();
  signInService.ShowAccountInfoScene();
}

// InitFacebookConnect is called on the button but not defined in this table, so the listed
// resources must supply it. Connect is what this dialog contributes to them.
Value ConnectButton() {
  return Table{
      {"resources", {"AppButtonSmall", "FacebookConnectDecorator"}},
      {"image", "ConnectButtonOptions.png"},
      {"alignment", MidTop},
      {"alignmentOffset", {0, 166}},
      {"textWidthLimit", 120},
      {"textDisabledColor", "#383838"},
      {"logoutText", STRINGS("Manage Account")},
      {"visibleWhenConnected", true},
      {"isConnectUI", true},
      {"GoldArea", GoldArea()},
      {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnect"); }},
      {"Connect", Connect},
  };
}

// The buttons stand in rows of two, counted from the top; `side` is -1 or 1.
Value InGrid(int row, int side, const char* key, const Value& more) {
  // Row 1 with side -1 gives {-68, 256}, and row 3 gives a y of 340. A new row needs 42 more units
  // of height in the dialog.
  return PlacedText("AppButtonMediumSmall", key, MidTop, {68.0 * side, 214.0 + 42 * row}, more);
}

// The function pointer is captured by copy, so the handler can still run long after this call has
// returned.
Value PublisherLink(void (*show)()) {
  return Table{{"scripts", {"SparkleRandomly"}}, {"OnButtonClick", [show](Actor) {
                  show();
                  return true;
                }}};
}

// A line of small print that can be tapped.
Value Link(const std::string& text, const char* label, int fontSize, const char* alignment, Point offset, Point size,
           const char* dialog) {
  // The label's key is a parameter, so each link's text can be found under its own name. Its width
  // limit is the width of the tappable area, which keeps the two in step.
  return Placed("AppButton", alignment, offset, Table{
      {"size", size},
      {"OnButtonClick", OpensDialog(dialog)},
      {label, Placed("Label", Center, Point{}, Table{
          {"text", text},
          {"fgColor", "Black"},
          {"font", FontOfSize("DialogFont", fontSize)},
          {"widthLimit", size.x},
      })},
  });
}

}  // namespace

// "MenuButton", "CreditsButton" and "ClearPlayerButton" have no click handler here because
// optionsDialog supplies theirs; the other buttons of the grid carry their own.
TEMPLATE(OptionsDialog) {
  const std::string version = Format(STRINGS("VersionFormat"), {GetVersionAsString()});
  // Built apart so that the table below can lay visibility and a Tick over it. It starts hidden,
  // and the Tick shows it while someone is signed in, except on Android, so it follows a sign-in
  // or sign-out made while the dialog is open.
  const Value deletion = Link(STRINGS("ADEL Settings delete link or button"), "DeleteAccountLabel", 16, MidBottom,
                              {0, -18}, {130, 20}, "AccountDeleteConfirmPanel");
  return AboveNavigationBar(TitledDialog("OPTIONS", Table{
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"MasterVolumeTitle", Caption("Master Volume", 64)},
      {"MasterVolumeScrollbar", Volume("sfx_volume", 62, "Rillane_Doop_1.ogg", true)},
      {"MusicVolumeTitle", Caption("Music Volume", 98)},
      {"MusicVolumeScrollbar", Volume("music_volume", 96, "Rillane_Doop_5.ogg", false)},
      {"AllowHintsCheckBox", HintsCheckBox()},
      {"AllowHintsLabel", With(Caption("Show Hints", 0), Table{{"alignmentOffset", {62, 132}}, {"widthLimit", 150}})},
      {"facebookConnectButton", ConnectButton()},
      {"NotificationsButton",
       InGrid(0, -1, "Notifications",
           Table{{"shortcutKey", "N"}, {"OnButtonClick", OpensDialog("NotificationsDialog")}})},
      {"ClearPlayerButton", InGrid(0, 1, "Reset Progress", {})},
      {"ToggleUIButton", InGrid(0, 1, "Show/Hide UI", Table{
          {"visible", IsDebugUIAllowed()},
          {"OnButtonClick", OwnClick([](Actor) { Flip("HideMapUI"); })},
      })},
      {"SupportButton", InGrid(1, -1, "Support", Table{
          {"scripts", {"SparkleRandomly"}},
          {"OnButtonClick", OpensDialog("TechSupportDialog")},
      })},
      {"CreditsButton", InGrid(1, 1, "Credits", {})},
      {"PrivacyPolicyButton", InGrid(2, -1, "Privacy Policy", PublisherLink(Publisher::ShowPrivacy))},
      {"TermsOfServiceButton", InGrid(2, 1, "Terms of Use", PublisherLink(Publisher::ShowTerms))},
      {"MenuButton",
       InGrid(3, -1, "Menu", Table{{"shortcutKey", "m"}, {"enterKey", true}, {"buttonClosesDialog", true}})},
      {"HelpButton", InGrid(3, 1, "Help", Table{
          {"shortcutKey", "?"},
          {"functionKey", 282},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowHelp"); })},
      })},
      {"DeleteAccountButton", With(deletion, Table{
          {"visible", false},
          {"Tick", [](Actor self) { self.visible = IsSignedIn() && !IsAndroid(); }},
      })},
      {"VersionLabelButton", Link(version, "VersionLabel", 10, BottomRight, {-20, -18}, {70, 20}, "TechSupportDialog")},
      {"networkStatusButton", Placed("NetworkStatusButton", TopLeft, {8, -13}, Table{{"alignTo", BottomLeft}})},
  }));
}

namespace {

// Who is signed in stays so, and the first sign-in pays the new player too.
void Reset() {
  // The order matters: the player is cleared and the switch finalized before SavePlayers, so that
  // the new state is what gets saved. Changing the screen comes last, when the menu can no longer
  // meet the old player.
  ClearThePlayer();
  Authentication_FinalizeRemotePlayerSwitch();
  SavePlayers();
  SwitchToScreen("MenuScreen");
}

// Reset hangs on this one button, so leaving the dialog in another way changes nothing.
const DialogClass resetDialog("ConfirmPlayerDeletionDialog", {.buttons = {{"YesButton", Reset}}});

}  // namespace

// The button name handed to FramedFoot must stay the one resetDialog listens to, or the tap would
// no longer reach Reset.
TEMPLATE(ConfirmPlayerDeletionDialog) {
  return MessageDialog({.head = "Reset Progress",
                        .caption = {"h1Label", "IMPORTANT!", Table{{"font", "DialogTitleFont"}, {"widthLimit", 180}}},
                        .text = {"TextLabel", "Player Reset, Description"},
                        .foot = FramedFoot("YesButton", "Reset")});
}
