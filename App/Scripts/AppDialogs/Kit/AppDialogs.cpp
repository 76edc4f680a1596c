#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"

#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Dialog.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(AppDialogs)

ON_LOAD { Globals().Set("DIALOG_SLIDE_SPEED", DIALOG_SLIDE_SPEED); }

// How dialogs come on. The host has placed the dialog; it starts beside the screen, goes a little past its place
// and settles there.

namespace {

constexpr double kOvershoot = 10;

void SlideIn(const Actor& dialog, Point start) {
  const Point home = dialog.position;
  const auto past = [](double from, double to) { return from < to ? kOvershoot : from > to ? -kOvershoot : 0; };
  dialog.visible = true;
  dialog.position = start;
  SlideAndWait(dialog, home + Point{past(start.x, home.x), past(start.y, home.y)}, DIALOG_SLIDE_SPEED);
  SlideAndWait(dialog, home, DIALOG_SLIDE_SPEED / 2);
  AllowOnScreenKeyboard(dialog);
}

}  // namespace

SCRIPT(SlideUpDialog, Actor dialog) { SlideIn(dialog, {dialog.position.x, CurrentScreen().height}); }
SCRIPT(DropDialog, Actor dialog) { SlideIn(dialog, {dialog.position.x, -dialog.height}); }
SCRIPT(SlideDownIntroDialog, Actor dialog) { SlideIn(dialog, {dialog.position.x, -dialog.height}); }
SCRIPT(SlideFromRightDialog, Actor dialog) { SlideIn(dialog, {2 * dialog.width, dialog.position.y}); }
SCRIPT(SlideFromLeftDialog, Actor dialog) { SlideIn(dialog, {-2 * dialog.width, dialog.position.y}); }

SCRIPT(DropDialog_Delayed, Actor dialog) {
  ScriptDelay(500, "DialogTimers");
  SlideIn(dialog, {dialog.position.x, -dialog.height});
}

// It ends a little below its place; its exit lifts it again.
SCRIPT(SlideUpFromBottomDialog, Actor dialog) {
  const Point home = dialog.position;
  PlaySound("slot_machine_spin_stop_10.ogg");
  dialog.position = home + Point{0, dialog.height};
  dialog.visible = true;
  SlideAndWait(dialog, home, 150);
  SlideAndWait(dialog, home + Point{0, 4}, 50);
  AllowOnScreenKeyboard(dialog);
}

// How they go. The host removes them afterwards.

namespace {

void SlideOutTo(const Actor& dialog, Point end, double milliseconds = DIALOG_SLIDE_SPEED / 2) {
  SlideAndWait(dialog, end, milliseconds);
}

void RaiseOut(const Actor& dialog) { SlideOutTo(dialog, {dialog.position.x, -dialog.height}); }

}  // namespace

SCRIPT(SlideDownDialog, Actor dialog) {
  SlideOutTo(dialog, {dialog.position.x, CurrentScreen().height}, DIALOG_SLIDE_SPEED);
}

SCRIPT(RaiseDialog, Actor dialog) { RaiseOut(dialog); }
SCRIPT(RaiseDownDialog, Actor dialog) { SlideOutTo(dialog, {dialog.position.x, CurrentScreen().height}); }
SCRIPT(SlideOffRightDialog, Actor dialog) { SlideOutTo(dialog, {CurrentScreen().width, dialog.position.y}); }
SCRIPT(SlideOffLeftDialog, Actor dialog) { SlideOutTo(dialog, {-dialog.width, dialog.position.y}); }

SCRIPT(SlideOffIntroDialog, Actor dialog) {
  if (const Actor particles = dialog["hgeParticles"]) particles.visible = false;
  RaiseOut(dialog);
}

SCRIPT(SlideDownFromBottomDialog, Actor dialog) {
  const Point start = dialog.position;
  PlaySound("swish10.ogg");
  SlideAndWait(dialog, start - Point{0, 4}, 50);
  SlideAndWait(dialog, start + Point{0, dialog.height}, 100);
}

// Dialogs of two panels: the main one comes from above, that of the best players from below.

namespace {

// On Android the lower panel stands on the lower edge of the screen, wherever it was laid out.
Point HomeOfLowerPanel(const Actor& dialog, Point laidOut) {
  if (!IsAndroid()) return laidOut;
  const double top = CurrentScreen().height - dialog["TopTenPanel"].height;
  return {laidOut.x, dialog.GlobalToLocalCoord({0, top}).y};
}

void MoveNavigationBar(const Actor& dialog, const Value& anchor, Point fromBottomCenter) {
  const Actor screen = dialog.screen();
  if (const Actor bar = screen.FindChild("NavigationBar")) {
    InterpolateGlobalPoint(bar, anchor, screen.GetGlobalPoint(MidBottom) + fromBottomCenter, 1);
  }
}

void SlideOnTwoPanels(const Actor& dialog) {
  const Actor mainPanel = dialog["MainPanel"], lowerPanel = dialog["TopTenPanel"];
  const Point mainHome = mainPanel.position, lowerHome = HomeOfLowerPanel(dialog, lowerPanel.position);
  mainPanel.position = {mainHome.x, -dialog.height};
  lowerPanel.position = {lowerHome.x, CurrentScreen().height};
  ScriptDelay(150, "DialogTimers");
  dialog.visible = true;
  mainPanel.SlideTo(mainHome, DIALOG_SLIDE_SPEED);
  lowerPanel.SlideTo(lowerHome, DIALOG_SLIDE_SPEED);
  ScriptDelay(DIALOG_SLIDE_SPEED, "DialogTimers");
  AllowOnScreenKeyboard(dialog);
}

void SlideOffTwoPanels(const Actor& dialog) {
  const Actor mainPanel = dialog["MainPanel"], lowerPanel = dialog["TopTenPanel"];
  mainPanel.SlideTo({mainPanel.position.x, -dialog.height - (IsAndroid() ? 50 : 0)}, DIALOG_SLIDE_SPEED / 2);
  lowerPanel.SlideTo({lowerPanel.position.x, CurrentScreen().height}, DIALOG_SLIDE_SPEED / 2);
  ScriptDelay(DIALOG_SLIDE_SPEED, "DialogTimers");
}

}  // namespace

SCRIPT(SlideOnTwoPanelsDialog, Actor dialog) { SlideOnTwoPanels(dialog); }
SCRIPT(SlideOffTwoPanelsDialog, Actor dialog) { SlideOffTwoPanels(dialog); }

SCRIPT(SlideOnTopTenPanelDialog, Actor dialog, Point target) {
  const Actor panel = dialog["TopTenPanel"];
  const Point home = HomeOfLowerPanel(dialog, target);
  panel.position = {home.x, dialog.screen().height};
  panel.SlideTo(home, DIALOG_SLIDE_SPEED / 2);
  ScriptDelay(DIALOG_SLIDE_SPEED / 2, "DialogTimers");
  MoveNavigationBar(dialog, MidBottom, {0, 0});
}

SCRIPT(SlideOffTopTenPanelDialog, Actor dialog) {
  const Actor panel = dialog["TopTenPanel"];
  MoveNavigationBar(dialog, MidTop, {0, 15});
  panel.SlideTo({panel.position.x, dialog.screen().height}, DIALOG_SLIDE_SPEED / 2);
}

// The same with the bars at the top of the screen, which come and go beside the dialog.

namespace {

struct TransitionWithBar {
  const char* name;
  const char* barScript;  // runs on the dialog
  const char* transition;
};

constexpr TransitionWithBar kTransitionsWithBar[] = {
    {"DropDialog_TopBar", "ShowTopBarFromDialog", "DropDialog"},
    {"SlideUpDialog_TopBar", "ShowTopBarFromDialog", "SlideUpDialog"},
    {"SlideDownIntroDialog_TopBar", "ShowTopBarFromDialog", "SlideDownIntroDialog"},
    {"SlideFromRightDialog_TopBar", "ShowTopBarFromDialog", "SlideFromRightDialog"},
    {"SlideFromLeftDialog_TopBar", "ShowTopBarFromDialog", "SlideFromLeftDialog"},
    {"DropDialog_SpecialGems", "ShowSpecialGemsTopBarFromDialog", "DropDialog"},
    {"DropDialog_CombineTopBars", "CombineResourcesTopBar", "SlideOnTwoPanelsDialog"},
    {"RaiseDialog_TopBar", "HideTopBarFromDialog", "RaiseDialog"},
    {"RaiseDownDialog_TopBar", "HideTopBarFromDialog", "RaiseDownDialog"},
    {"SlideOffIntroDialog_TopBar", "HideTopBarFromDialog", "SlideOffIntroDialog"},
    {"SlideOffLeftDialog_TopBar", "HideTopBarFromDialog", "SlideOffLeftDialog"},
    {"SlideOffRightDialog_TopBar", "HideTopBarFromDialog", "SlideOffRightDialog"},
    {"RaiseDialog_SpecialGems", "HideSpecialGemsTopBarFromDialog", "RaiseDialog"},
    {"RaiseDialog_RevertTopBars", "RevertCombinedTopBar", "RaiseDialog"},
};

void RunTransition(const char* name, const Actor& dialog) { FindScript(name).Call({dialog}); }

// The bar of special gems moves by a script of its own.
void RunWithSpecialGemsBar(const Actor& dialog, const char* barScript, const char* transition) {
  if (const Actor bar = dialog.screen().FindChild("TopBar_SpecialGems")) bar.AddScript(barScript);
  RunTransition(transition, dialog);
}

void HideBarIfVisible(const Actor& dialog, const char* bar, const char* barScript) {
  const Actor found = dialog.screen().FindChild(bar);
  if (found && found.visible) dialog.AddScript(barScript);
}

}  // namespace

ON_LOAD {
  for (const TransitionWithBar& row : kTransitionsWithBar) {
    DefineScript(row.name, MakeFunction([&row](Actor dialog) {
                   dialog.AddScript(row.barScript);
                   RunTransition(row.transition, dialog);
                 }));
  }
  DefineScript("DefaultDialogIntroScript", "SlideUpDialog");
  DefineScript("DefaultDialogExitScript", "SlideDownDialog");
}

SCRIPT(DropDialog_TopBar_SpecialGems, Actor dialog) {
  RunWithSpecialGemsBar(dialog, "ShowSpecialGemsTopBar", "DropDialog_TopBar");
}

SCRIPT(RaiseDialog_TopBar_SpecialGems, Actor dialog) {
  RunWithSpecialGemsBar(dialog, "HideSpecialGemsTopBar", "RaiseDialog_TopBar");
}

// The bar comes when both panels stand still. A dialog that is closed before has none to take away.
SCRIPT(SlideOnTwoPanelsDialog_TopBar, Actor dialog) {
  SlideOnTwoPanels(dialog);
  dialog.AddScript("ShowTopBarWithStarsFromDialog");
  dialog["hasTopBarWithStars"] = true;
}

SCRIPT(SlideOffTwoPanelsDialog_TopBar, Actor dialog) {
  if (dialog["hasTopBarWithStars"]) dialog.AddScript("HideTopBarWithStarsFromDialog");
  SlideOffTwoPanels(dialog);
}

SCRIPT(SlideOffTwoPanelsDialog_HideTopBars, Actor dialog) {
  HideBarIfVisible(dialog, "TopBar", "HideTopBarFromDialog");
  HideBarIfVisible(dialog, "TopBar_SpecialGems", "HideSpecialGemsTopBarFromDialog");
  SlideOffTwoPanels(dialog);
}

// The free power-up flies from its dialog to where it belongs: to a boost of the dialog that starts a level, if
// that is open, else to a trick beside the board.

namespace {

constexpr int kFlightLayer = 2020;
constexpr double kFlightTime = 500;

// Lands the image on the slot, which is hidden meanwhile.
void LandPowerup(const Actor& image, const Actor& slot, Point destination, const Value& particleLayer) {
  slot.visible = false;
  PlaySound("slot_machine_jackpot_win_loop.ogg");
  Interpolate(image, "globalPosition", destination, kFlightTime);
  image.Destroy();
  slot.visible = true;
  StopSound("slot_machine_jackpot_win_loop.ogg");
  PlaySound("slot_machine_jackpot_win_hit1.ogg");
  for (const char* effect : {"StarToss1.smaller", "SparkleBurst1", "Shine2"}) {
    FireParticle(slot, effect, Center, particleLayer);
  }
  Pop(slot);
}

// From where it is on the screen.
void SendPowerup(const Actor& image, const Actor& to, const char* flight) {
  const Point start = image.globalPosition;
  to.AddChild(image);
  image.globalPosition = start;
  image.layer = kFlightLayer;
  to.AddScript(flight);
}

}  // namespace

SCRIPT(BoostAcquired, Actor startDialog) {
  const Actor image = startDialog["PowerupImage"];
  const Actor panel = startDialog["MainPanel"]["BoostPanel"];
  Actor slot;
  for (const char* name : {"Boost1", "Boost2", "Boost3"}) {
    if (Value(panel[name].image) == Value(image.image)) slot = panel[name];
  }
  if (!slot) return image.Destroy();
  LandPowerup(image, slot, slot.globalPosition, startDialog["hgeParticles"]);
}

SCRIPT(TrickAcquired, Actor holder) {
  const Actor image = holder["PowerupImage"];
  image.KillAllScripts();
  const Actor panel = holder.FindChild("TrickPanel");
  Actor slot;
  for (const char* name : {"Trick1Container", "Trick2Container", "Trick3Container"}) {
    if (panel && panel[name]["Trick"]["trickName"] == image["powerupName"]) slot = panel[name]["Trick"];
  }
  if (!slot) return image.Destroy();
  ScaleOut(image, List{0.5, 0.5}, kFlightTime);
  LandPowerup(image, slot, slot.globalPosition - (Point(image.size) - Point(slot.size)) * 0.5, {});
}

SCRIPT(SlideDownDialogFreePowerup, Actor dialog) {
  const Actor image = dialog["PowerupImage"], screen = dialog.parent();
  if (const Actor startDialog = screen.FindChild("StartQuestGameDialog", false)) {
    SendPowerup(image, startDialog, "BoostAcquired");
  } else {
    image["powerupName"] = dialog["powerupName"];
    SendPowerup(image, screen, "TrickAcquired");
  }
  Script_SlideDownDialog(dialog);
}

// What dialogs are made of

// The mascot as an explorer, who stands at the corner of a dialog and shows its mood. He is hidden until it does.
TEMPLATE(DialogCharacter) {
  return Table{
      {"resource", "Actor"},
      {"image", "Character_Explorer.png"},
      {"alignment", Center},
      {"alignTo", TopLeft},
      {"alignmentOffset", {40, 40}},
      {"zorder", 1},
      {"visible", false},
      {"Radio", Table{
          {"resource", "Actor"},
          {"image", "Boombox.png"},
          {"alignment", TopRight},
          {"alignmentOffset", {16, 16}},
          {"zorder", -1},
          {"extraScale", 0.5},
          {"scalingPoint", TopRight},
      }},
  };
}

TEMPLATE(DialogButton) {
  return Table{{"resource", "AppButtonSmall"}, {"image", "ButtonPlastic_Small_Orange.png"}, {"textWidthLimit", 70}};
}

// The cross in a dialog's corner. It takes the place of the engine's button of this name.
TEMPLATE(CancelButton) {
  return Table{
      {"resource", "DialogButton"},
      {"image", "Btn_Exit.png"},
      {"text", ""},
      {"alpha", 255},
      {"shortcutKey", "C"},
      {"escapeKey", true},
      {"buttonClosesDialog", true},
      {"alignment", TopRight},
      {"alignmentOffset", {-10, 8}},
      {"zorder", 10},
      {"clickSound", "glossy_click_05.ogg"},
  };
}

TEMPLATE(EndGameDialogBigButton) {
  return Table{
      {"resource", "AppMenuSmallSignButton"},
      {"image", "ButtonPlastic_Short_Green.png"},
      {"textColor", "Rillane_BrightYellow"},
      {"textHighlightColor", "Rillane_DarkGreen"},
      {"textHighlightAlpha", 255},
      {"textShadowColor", "Rillane_DarkGreen"},
      {"textShadowOffset", {1, 2}},
      {"font", "AppButtonFont"},
      {"textWidthLimit", 175},
      {"clickSound", "glossy_click_26.ogg"},
  };
}

// The badge on a button that counts what is new behind it. Its owner shows it and sets the number with SetScore.
TEMPLATE(NewMarker) {
  return Table{{"resource", "NotificationCircle"}, {"zorder", 25}, {"layer", 2}, {"visible", false}};
}
