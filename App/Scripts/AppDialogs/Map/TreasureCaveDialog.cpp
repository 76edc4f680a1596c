// A land's treasure cave: a row for each of its levels, and below them the way to its super chest. The dialog gets the
// land's number.

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Map/CaveFrame.h"
#include "App/Scripts/AppDialogs/Map/TreasureCavePrizeDialog.h"
#include "App/Scripts/Look/Glow.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Lists the levels of one land's cave, with the goal or the way to a waiting prize below them.
// Fill stores the land in landNumber, which the button handlers read later, sets up the goal, and
// has ListLevels add the rows. FillLevel puts a row into its open, done or locked state and leaves
// the level's number on its PlayButton for the click. The templates describe a starting state, and
// the filling code changes what differs from it.
MODULE(AppDialogs)

namespace {

constexpr double kListHeight = 284, kListHeightWithoutPrize = 348;

int LandOf(const Actor& dialog) { return dialog["landNumber"].Integer(); }

// The spot's entry names a definition in LevelDefs, whose levelName goes through LevelTitle.
// FillLevel looks the result up as a string key and passes it as the fallback too.
std::string TitleOf(LevelSpot spot) {
  return LevelTitle(GlobalRecord("LevelDefs").Get(spot.Entry()["definitionName"])["levelName"].String());
}

// The index is the row's place in this list, counted from 1, and goes into the names and texts:
// land 4, index 2 reads C4-2. The click on PlayButton goes by spot.number instead.
void FillLevel(const Actor& row, LevelSpot spot, int index, const std::string& title, bool isOpen, int chests) {
  const Actor button = row["PlayButton"];
  row.name = "TreasureCaveLevel" + std::to_string(index);
  row["LevelNumber"].text = Format("C%d-%d", {spot.sideLand, index});
  row["LevelName"].text = STRINGS(title, title);
  button["sideLevelIndex"] = spot.number;
  // With 2 chests won in an open level, chests 1 and 2 get the completed picture and chest 3 keeps
  // the template's. In a locked level all three turn gray, whatever the count.
  for (int number = 1; number <= 3; ++number) {
    const Actor chest = row["ChestHolder"]["Chest" + std::to_string(number)];
    if (!isOpen) chest.image = "treasureCave_chest_gray.png";
    else if (number <= chests) chest.image = "treasureCave_chest_completed.png";
  }
  // The start button stays while a chest is still to be won, so a level can be played again for
  // the rest. With all three, DoneLabel takes its place. The return keeps open rows from being
  // locked below.
  if (isOpen) {
    button.visible = chests < 3;
    row["DoneLabel"].visible = chests == 3;
    return;
  }
  row.image = "treasureCave_listItem_gray.png";
  // The button is switched off as well as grayed, so a locked level cannot be started from here.
  // Its text is cleared because lockIcon sits at the same centre.
  button.ApplyProperties(Table{{"active", false}, {"image", "ButtonPlastic_Small_Green_Gray.png"}, {"text", ""}});
  button["lockIcon"].visible = true;
}

// The level that he is to play next comes into view, below the one that he won last.
void ListLevels(const Actor& dialog, int land) {
  int index = 0;
  Actor top;
  for (const LevelSpot spot : CaveLevelsOf(land)) {
    const int chests = ThePlayer().ResultOf(spot).stars;
    const Actor row = AddRow(dialog, "TreasureCaveLevelView");
    FillLevel(row, spot, ++index, TitleOf(spot), IsOpen(spot), chests);
    // The first row is the fallback, and each later row with a star takes over from it. Stars of
    // 3, 1, 0, 0 end with the second row, so the third, the next to play, shows right below it.
    if (index == 1 || chests > 0) top = row;
  }
  // With nothing left to win there is no next level to bring into view, and the list stays at its
  // start.
  if (Caves::LevelsToWin(land) > 0) ScrollToRow(dialog, top);
}

void Fill(Actor dialog, int land) {
  dialog["landNumber"] = land;
  const int toWin = Caves::LevelsToWin(land);
  const Actor goal = dialog["ViewPrizesButtonHolder"];
  goal.visible = toWin > 0;
  // A single level left has a text of its own; the other text takes the number. FindChild is
  // needed because the label sits inside ViewPrizesButton, not directly in the holder.
  goal.FindChild("ProgressLabel").text = toWin == 1 ? STRINGS("Cave.OneToWin") : Format(STRINGS("Cave.ToWin"), {toWin});
  // ClaimButtonHolder starts hidden in the template, and this script is what shows it.
  if (Caves::IsPrizeWaiting(land)) dialog.AddScript("Present_TreasureCaveClaimButton");
  // Once the prize is claimed, the list takes over the buttons' space and grows by 64, from 284 to
  // 348.
  if (Caves::IsPrizeClaimed(land)) dialog["ScrollableArea"].height = kListHeightWithoutPrize;
  ListLevels(dialog, land);
}

// Both prize buttons make the same call, since ShowCavePrize itself chooses between the preview
// and the claim form. ClaimButton here opens that dialog and pays nothing yet.
const DialogClass caveDialog("TreasureCaveDialog", {
    .open = Fill,
    .buttons = {
        {"PlayButton", [](Actor dialog, Actor button) {
           // The level's number comes first and the land second, the same order as in
           // Preshow_TreasureCaveLevelView.
           ShowStartDialog({button["sideLevelIndex"].Integer(), LandOf(dialog)});
         }},
        {"ViewPrizesButton", [](Actor dialog) { ShowCavePrize(LandOf(dialog)); }},
        {"ClaimButton", [](Actor dialog) { ShowCavePrize(LandOf(dialog)); }},
    },
});

Value SmallChest(const char* script) {
  return PlacedImage("treasureCave_SuperChest_Small.png", MidLeft, {10, -2},
                     Table{{"zorder", 4}, {"scripts", {script}}});
}

Value ViewPrizesButton() {
  // Both lines are centred 22 to the right of the middle, which makes room for the chest at the
  // left. ProgressLabel gets its text from Fill.
  const auto line = [](double y, int alpha) {
    return Placed("AppDialogSmallLabel", Center, {22, y},
                  Table{{"font", FontOfSize("DialogBoldFont", 18)}, {"alpha", alpha}, {"widthLimit", 160}});
  };
  return Placed("Button", Center, Point{}, Table{
      {"image", "treasureCave_goalButton.png"},
      {"text", ""},
      {"clickSound", "glossy_click_16.ogg"},
      {"KeyGraphic", SmallChest("DialogButtonGroove")},
      {"PrizeLabel", With(line(-12, 180), Table{{"text", STRINGS("You Need:")}})},
      {"ProgressLabel", line(8, 225)},
  });
}

// The aura turns at zorder 3, right behind the chest at 4, and the text is moved 26 to the right
// to make room for them.
Value ClaimButton() {
  return FramedButton("Open!", Table{
      {"alignment", Center},
      {"alignmentOffset", {0, 0}},
      {"font", FontOfSize("DialogBoldFont", 35)},
      {"textAlignmentOffset", {26, -2}},
      {"textWidthLimit", 110},
      {"BurstGraphic", PlacedImage("SuperAura.png", MidLeft, {-4, -2},
                                   Table{{"zorder", 3}, {"scripts", {Turning(0.2)}}})},
      {"KeyGraphic", SmallChest("JelloLoop")},
  });
}

// Both holders share one spot, centred 51 above the dialog's bottom edge, so they would cover each
// other if shown together.
Value Holder(const Value& more) {
  return Placed("Actor", Center, {0, -51}, With(Table{{"alignTo", MidBottom}, {"extraScale", 0.9}}, more));
}

Value RowText(const Value& alignment, Point offset, int fontSize, double widthLimit) {
  return Placed("AppDialogLabel", alignment, offset, Table{
      {"font", FontOfSize("DialogBoldFont", fontSize)},
      {"fgColor", "TreasureCave_ItemBrown"},
      {"shadowColor", "White"},
      {"shadowOffset", {1, 2}},
      {"shadowAlpha", 120},
      {"widthLimit", widthLimit},
  });
}

}  // namespace

TEMPLATE(TreasureCaveDialog) {
  return CaveDialog("Treasure Cave", Table{
      {"ScrollableArea", ScrollList(54, {kBannerWidth, kListHeight})},
      {"ViewPrizesButtonHolder", Holder(Table{{"ViewPrizesButton", ViewPrizesButton()}})},
      {"ClaimButtonHolder", Holder(Table{
          {"visible", false},
          {"ButtonBevel", With(ButtonFrame(), Table{{"alignment", Center}, {"alignmentOffset", {0, 0}}})},
          {"ClaimButton", ClaimButton()},
      })},
  });
}

SCRIPT(Preshow_TreasureCaveDialog, Actor dialog, int land) { NameCave(dialog, land); }

SCRIPT(Present_TreasureCaveClaimButton, Actor dialog) {
  const Actor holder = dialog["ClaimButtonHolder"];
  ScriptDelay(500, "DialogTimers");
  holder.visible = true;
  PlaySound("pop_sparkle_01.ogg");
  FireEffects(dialog, holder, {"StarToss1.smaller", "SparkleBurst1"});
  PopKeepScale(holder);
}

TEMPLATE(TreasureCaveLevelView) {
  // A chest is at most 48 wide and the next one starts 58 further on, which leaves a gap of at
  // least 10.
  const auto chest = [](double x) {
    return PlacedImage("treasureCave_chest.png", TopLeft, {x, 0}, Table{{"maxDimensions", {48, 45}}});
  };
  return Table{
      {"resource", "Actor"},
      {"image", "treasureCave_listItem.png"},
      {"MarginBottom", 10},
      {"LevelNumber", RowText(TopLeft, {14, 6}, 18, 62)},
      {"LevelName", RowText(TopRight, {-14, 4}, 21, 190)},
      {"ChestHolder", Placed("Actor", TopLeft, {14, 29}, Table{
          {"alpha", 0},
          {"Chest1", chest(0)},
          {"Chest2", chest(58)},
          {"Chest3", chest(116)},
      })},
      {"PlayButton", RowButton("Start!", Table{
          {"alignmentOffset", {-10, 14}},
          {"lockIcon", PlacedImage("treasureCave_itemLockIcon.png", Center, {},
                                   Table{{"size", {30, 30}}, {"visible", false}})},
      })},
      {"DoneLabel", With(RowText(Center, {92, 14}, 22, 84),
                         Table{{"text", STRINGS("Done!")}, {"fgColor", "Rillane_DarkGreen"}, {"visible", false}})},
  };
}

// Fills a row from plain values where ListLevels does it from a LevelSpot. Both go through
// FillLevel, so a change to a row's states belongs there.
SCRIPT(Preshow_TreasureCaveLevelView, Actor row, int land, int index, int sideLevelIndex, std::string title,
       bool isOpen, int chests) {
  FillLevel(row, {sideLevelIndex, land}, index, title, isOpen, chests);
}
