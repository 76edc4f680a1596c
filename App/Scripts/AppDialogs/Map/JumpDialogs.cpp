// The lists of the open lands and of the open treasure caves, the highest first, from which the player jumps there.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Map/CaveFrame.h"
#include "App/Scripts/Levels/Order/LandMap.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Fills two scrolling lists with a row for each open land or open cave, counting down from the
// player's highest open land to 1. Every row keeps its land number, and the row's button reads it
// back to know where to scroll the map. FillGate and FillCave do the actual filling, both for the
// open handlers and for the Preshow scripts, so a row looks the same whichever way it is made.
MODULE(AppDialogs)

namespace {

// The button lies directly in its row, so its parent is the row in which NameRow stored the
// number.
int LandOfButton(const Actor& button) { return button.parent()["landNumber"].Integer(); }

Value Line(double y, int fontSize, const char* font = "DialogFont") {
  return Placed("AppDialogSmallLabel", Center, {-16, y},
                Table{{"font", FontOfSize(font, fontSize)}, {"widthLimit", 125}});
}

Value RowPicture(const char* image, const Value& more) {
  return With(PlacedImage(image, MidLeft, {8, -1}, Table{{"size", {56, 56}}, {"resizeOnSetImage", false}}), more);
}

void NameRow(const Actor& row, const char* kind, int land) {
  // Two children differ only in their first letter: landNumber is the bare number that
  // LandOfButton reads, LandNumber is the label the player sees.
  row["landNumber"] = land;
  row["LandNumber"].text = STRINGS(kind) + " " + std::to_string(land);
  row["LandName"].text = STRINGS(Lands::GetLand(land)["landName"].String());
}

Value ListDialog(const char* title, const char* intro, const char* exit) {
  return TitledDialog(title, Table{
      {"introScriptName", intro},
      {"dialogExitScriptName", exit},
      {"ScrollableArea", ScrollList(54, {kBannerWidth, 348})},
  });
}

// The gates

void FillGate(const Actor& row, int land, bool hasAllStars) {
  // Gold is put on but not taken off again, so this expects a fresh row. A land from level 21 to
  // 40 would read "21-40".
  NameRow(row, "Land", land);
  row["JumpImage"].image = GatePicture(land);
  row["JumpImage"]["Flag_Gold"].visible = hasAllStars;
  if (hasAllStars) row.image = "Dialog_Banner_gold.png";
  row["Levels"].text = std::to_string(FirstLevelOfLand(land)) + "-" + std::to_string(LastLevelOfLand(land));
}

const DialogClass jumpDialog("JumpDialog", {
    .open = [](Actor dialog) {
      // Present_JumpDialog counts on this order without gaps: the first row is the highest open
      // land.
      for (int land = ThePlayer().OpenLand(); land >= 1; --land) {
        FillGate(AddRow(dialog, "JumpGateView"), land, HasAllStars(land));
      }
    },
    .buttons = {{"JumpGateButton", [](Actor, Actor button) {
                   if (TheMap()) TheMap()->ScrollTo({FirstLevelOfLand(LandOfButton(button))});
                 }}},
});

}  // namespace

TEMPLATE(JumpDialog) {
  return ListDialog("Jump Gates", "SlideUpDialog_TopBar", "RaiseDownDialog_TopBar");
}

TEMPLATE(JumpGateView) {
  return BannerRow(Table{
      {"JumpImage", RowPicture("JumpGate_1_open_small.png", Table{
          {"Flag_Gold", PlacedImage("Flag_Gold.png", BottomLeft, {-14, 14}, Table{{"extraScale", 0.5}})},
      })},
      {"LandNumber", Line(-18, 19, "DialogBoldFont")},
      {"LandName", Line(1, 16)},
      {"Levels", Line(18, 15)},
      {"JumpGateButton", RowButton("Jump")},
  });
}

SCRIPT(Preshow_JumpGateView, Actor row, Value gateName, int land, Value isOpened, bool hasAllStars) {
  FillGate(row, land, hasAllStars);
}

// Brings that land's row to the top.
SCRIPT(Present_JumpDialog, Actor dialog, std::optional<int> land, std::optional<int> numberOfLands) {
  const std::vector<Actor> rows = ListedRows(dialog);
  // The list runs downwards, so with 12 as the highest, land 9 is at index 12 - 9 = 3. Without a
  // land the index is 0, the top row. A land above the highest gives a negative index and one
  // below 1 runs past the end; neither scrolls.
  const int highest = numberOfLands.value_or(ThePlayer().OpenLand()), index = highest - land.value_or(highest);
  if (index >= 0 && index < std::ssize(rows)) ScrollToRow(dialog, rows[index]);
}

// The caves

namespace {

void FillCave(const Actor& row, int land, bool isCompleted, bool isPrizeWaiting) {
  NameRow(row, "Cave", land);
  row["TreasureCave"]["chestIcon"].visible = isPrizeWaiting;
  // A cave still to be completed keeps the banner and the unlocked icon that the template gave it.
  if (!isCompleted) return;
  row.image = "Dialog_Banner_gold.png";
  row["TreasureCave"].image = "treasureCave_icon_completed.png";
}

const DialogClass jumpTreasureCaveDialog("JumpTreasureCaveDialog", {
    .open = [](Actor dialog) {
      for (int land = ThePlayer().OpenLand(); land >= 1; --land) {
        // Lands without an open cave get no row, so a row's index here does not follow from its
        // land number as it does among the gates.
        if (!Caves::IsOpen(land)) continue;
        FillCave(AddRow(dialog, "JumpTreasureCaveView"), land, Caves::IsCompleted(land), Caves::IsPrizeWaiting(land));
      }
    },
    .buttons = {{"JumpTreasureCaveButton", [](Actor, Actor button) {
                   // The map scrolls to the cave's first level if there is a map; the cave's
                   // dialog opens either way.
                   if (TheMap()) TheMap()->ScrollTo(CaveLevelsOf(LandOfButton(button)).front());
                   ShowDialog("TreasureCaveDialog", {LandOfButton(button)});
                 }}},
});

}  // namespace

TEMPLATE(JumpTreasureCaveDialog) {
  return ListDialog("Treasure Caves", "SlideFromLeftDialog", "SlideOffLeftDialog");
}

TEMPLATE(JumpTreasureCaveView) {
  return BannerRow(Table{
      {"TreasureCave", RowPicture("treasureCave_icon_unlocked.png", Table{
          {"chestIcon", PlacedImage("treasureCave_icon_prize.png", Center, {14, 10}, Table{{"extraScale", 0.8}})},
      })},
      {"LandNumber", Line(-11, 19, "DialogBoldFont")},
      {"LandName", Line(10, 16)},
      {"JumpTreasureCaveButton", RowButton("ENTER")},
  });
}

SCRIPT(Preshow_JumpTreasureCaveView, Actor row, int land, bool isCompleted, Value isPrizeClaimed) {
  // The script is told whether the prize was claimed, FillCave whether it still waits, so the
  // sense is turned round: the chest shows when the value equals false.
  FillCave(row, land, isCompleted, isPrizeClaimed == false);
}

SCRIPT(HideLater, Actor actor) {
  // The script waits here, so the actor stays as it is until the delay is over and is hidden only
  // then.
  ScriptDelay(1000, "dialogTimers");
  actor.visible = false;
}
