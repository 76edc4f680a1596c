// The preview shows the chest closed. In the claim form it opens and throws out its prizes, which are paid by Claim: a
// prize that he leaves lying waits for him.

#include "App/Scripts/AppDialogs/Map/TreasureCavePrizeDialog.h"

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Map/CaveFrame.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Glow.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"

// Shows what a cave's super chest holds, as a preview or to be claimed. ShowCavePrize packs the
// form, the land and the prizes into one list, and the Preshow_ script unpacks it. For a claim it
// fills the slots and sets numItems; without that value the Present_ script leaves the preview
// still. Otherwise Present_ opens the chest and lets the prizes fly to their slots. Claim books
// the prize first and then starts the celebration, which ends by closing the dialog.
MODULE(AppDialogs)

void ShowCavePrize(int land) {
  const std::vector<Goods> prizes = Caves::InSuperChest(land);
  std::vector<Value> data = {Caves::IsPrizeWaiting(land), land, prizes.size()};
  // Each prize adds two values after the three fixed ones, so two prizes make a list of 3 + 4 = 7.
  // Preshow_TreasureCavePrizeDialog takes them in this order.
  for (const Goods& prize : prizes) data.insert(data.end(), {prize.thing, prize.amount});
  ShowDialog("TreasureCavePrizeDialog", data);
}

namespace {

// Has to agree with the slots Prize1 to Prize3 in the template, which SlotOf finds by number from
// 1.
constexpr int kSlots = 3;

Actor SlotOf(const Actor& dialog, int number) { return dialog["ItemArea"]["Prize" + std::to_string(number)]; }

void Claim(Actor dialog, Actor button) {
  constexpr double kTimeToSeePrizes = 600;
  // Switched off before anything else, so that a second click cannot claim again while the
  // celebration runs.
  button.active = false;
  const int land = dialog["landNumber"].Integer();
  // Comes before the show, so the booking does not depend on the animations being played to their
  // end.
  if (!Caves::ClaimPrize(land)) return;
  dialog.AddScript("TreasureCave_ClaimReward");
  int number = 0;
  for (const Goods& prize : Caves::InSuperChest(land)) {
    ++number;
    // The prizes leave one after another: at 750, 900 and 1050 for slots 1, 2 and 3.
    SendHome(SlotOf(dialog, number), prize, kTimeToSeePrizes + 150 * number);
  }
}

const DialogClass prizeDialog("TreasureCavePrizeDialog", {.buttons = {{"ClaimButton", Claim}}});

Value Slot() {
  return GoodsPicture(70, Center, {}, Table{
      {"visible", false},
      {"amountBadge", PlacedImage("NumberMarker_big.png", Center, {26, 22}, Table{
          {"amountLabel", Placed("AppDialogLabel", Center, Point{}, Table{
              {"font", FontOfSize("DialogBoldFont", 20)},
              {"fgColor", "White"},
              {"widthLimit", 24},
          })},
      })},
  });
}

Value Area(const Value& alignment, Point offset, const Value& more) {
  return With(Placed("Actor", alignment, offset, Table{{"size", {300, 100}}, {"alpha", 0}, {"zorder", 2}}), more);
}

Value Message(const char* key, double y, int fontSize) {
  return PlacedText("AppTitleDialogLabel_small", key, MidTop, {0, y},
                    Table{{"font", FontOfSize("DialogTitleFont_smaller", fontSize)}, {"widthLimit", 250}});
}

void OpenChest(const Actor& dialog) {
  const Actor chest = dialog["BigChest"];
  PlaySound("slot_machine_win_25.ogg");
  for (int pulse = 0; pulse < 3; ++pulse) PopKeepScale(chest, PopTo({1.2, 1.2}, 150, 250));
  // The wait holds the script until the chest is down at 0.7. The picture then changes at the
  // smallest size, and the open chest springs back to full size in 50.
  ScaleTo(chest, Point{0.7, 0.7}, 300, "wait");
  ScaleTo(chest, Point{1, 1}, 50);
  chest.image = "treasureCave_chest_LargeSuperOpen.png";
  PlaySound("trunk_wooden_close_03.ogg");
  FireEffects(dialog, chest, {"StarBurst_Blue_Small"});
  chest.AddScript("JelloSquare", "Star");
}

}  // namespace

TEMPLATE(TreasureCavePrizeDialog) {
  return CaveDialog("Treasure Cave Prizes", Table{
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", MidTop, {0, 60}, Table{{"size", {280, 272}}})},
      {"Glow", BrightGlow(0.025, Table{{"alignmentOffset", {0, -50}}, {"alpha", 150}, {"zorder", 0}})},
      {"ChestShadow", PlacedImage("treasureCave_chest_Shadow.png", Center, {0, 20}, Table{{"size", {170, 30}}})},
      {"BigChest", PlacedImage("treasureCave_chest_LargeSuperClosed.png", Center, {0, -55},
                               Table{{"zorder", 1}, {"scripts", {"DialogButtonGroove", "SparkleLoop"}}})},
      {"MessageArea", Area(Center, {0, 92}, Table{
          {"KeepPlayingText", Message("Keep Playing!", 0, 26)},
          {"BigPrizesText", Message("Win BIG prizes!", 32, 27)},
      })},
      {"ItemArea", Area(Center, {0, 74}, Table{{"Prize1", Slot()}, {"Prize2", Slot()}, {"Prize3", Slot()}})},
      {"ClaimButtonArea", Area(MidBottom, {0, -4}, Table{
          {"visible", false},
          {"ButtonBevel", ButtonFrame()},
          {"ClaimButton", FramedButton("Claim", Table{
              {"buttonClosesDialog", false},
              {"enterKey", true},
              {"scripts", {"SparkleRandomly"}},
          })},
      })},
  });
}

// The prizes come as a name and a count each.
SCRIPT(Preshow_TreasureCavePrizeDialog, Actor dialog, bool showsClaim, int land, std::optional<int> count,
       Rest prizes) {
  NameCave(dialog, land);
  dialog["landNumber"] = land;
  // The preview shows no claim button, so its panel is 336 high instead of 272 and the message
  // moves down from 92 to 125. Returning here leaves numItems unset, which the Present_ script
  // relies on.
  if (!showsClaim) {
    dialog["DialogInsert"].height = 336;
    dialog["MessageArea"].alignmentOffset = {0, 125};
    return;
  }
  // The smallest of three limits keeps the loop within both the slots and the values: a count of 3
  // with only four values gives min(3, 3, 2) = 2. A missing count gives 0.
  const int slots = std::min({count.value_or(0), kSlots, static_cast<int>(prizes.values.size()) / 2});
  dialog["numItems"] = slots;
  dialog["titleText"].text = STRINGS("You Found Treasure!");
  // The template starts the chest with a groove and a sparkle; they end here, before OpenChest
  // scales it.
  dialog["BigChest"].KillAllScripts();
  dialog["MessageArea"].visible = false;
  for (int number = 1; number <= slots; ++number) {
    const Actor slot = SlotOf(dialog, number);
    // Names and amounts alternate from index 0 while slots count from 1: slot 2 has its name at 2
    // and its amount at 3.
    const int amount = prizes.values[2 * number - 1].Integer();
    slot.image = ImageOf(prizes.values[2 * number - 2].View());
    // Centres the slots around 0 at steps of 84: three stand at -84, 0 and 84, two at -42 and 42.
    // The 2.0 keeps the half that integer division would drop.
    slot.alignmentOffset = {84 * (number - (slots + 1) / 2.0), 0};
    slot["amountBadge"].visible = amount > 1;
    slot["amountBadge"]["amountLabel"].text = std::to_string(amount);
  }
}

SCRIPT(Present_TreasureCavePrizeDialog, Actor dialog) {
  if (!dialog["numItems"]) return;  // the preview
  ScriptDelay(400, "DialogTimers");
  OpenChest(dialog);
  ScriptDelay(180, "DialogTimers");
  for (int number = 1; number <= dialog["numItems"].Integer(); ++number) {
    const Actor slot = SlotOf(dialog, number);
    // Read before the slot is moved onto the chest; afterwards its place in the row could no
    // longer be told from its position.
    const Point home = slot.position;
    slot.SetGlobalPoint(Center, dialog["BigChest"].GetGlobalPoint(Center));
    ScaleIn(slot, Point{0, 0}, 150);
    slot.SlideTo(home, 150);
  }
  ScaleIn(dialog["ClaimButtonArea"], Point{0, 0}, 150);
  // As long as the ScaleIn of the claim button, so the sound comes when the button has reached its
  // size.
  ScriptDelay(150, "DialogTimers");
  PlaySound("slot_machine_spin_stop_09_3.ogg");
}

// The prize is booked already.
SCRIPT(TreasureCave_ClaimReward, Actor dialog) {
  PlaySounds({"Boxing_Bell2.ogg", "slot_machine_win_03.ogg"});
  CheerWithConfetti(dialog);
  for (int number = 1; number <= kSlots; ++number) CorrectedPop(SlotOf(dialog, number));
  ScriptDelay(800, "DialogTimers");
  PlaySound("slot_machine_win_08.ogg");
  // ClaimButton has buttonClosesDialog off, so the dialog stays open for the celebration and is
  // closed here.
  dialog.Call("Close");
}
