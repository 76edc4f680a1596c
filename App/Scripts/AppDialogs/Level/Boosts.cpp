/*
 * Builds three boost slots, fills them from a level's definition and reads back which ones are
 * ticked. BoostPanel has to make the slots before FillBoosts can give each its boost's name and
 * tell whether it is free. From then on the slot itself carries the state: ticks refresh its
 * badges from the player's stock, and taps choose, put back or offer to buy. The choice is kept
 * nowhere but in the visibility of the check mark, which TickedBoosts reads.
 */
#include "App/Scripts/AppDialogs/Level/Boosts.h"

#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kSlots[] = {"Boost1", "Boost2", "Boost3"};

Actor SlotOf(const Actor& dialog, const char* name) { return dialog["MainPanel"]["BoostPanel"][name]; }

// With each tick, since gifts and purchases arrive while the dialog is open.
void ShowStock(Actor slot) {
  // Slots tick from the moment they exist, but have no name until FillBoosts gives them one.
  if (!slot["boostName"]) return;
  const std::string boost = slot["boostName"].String();
  const bool isUnlocked = IsUnlocked(boost);
  const int owned = ThePlayer().Owned(boost);
  slot.alpha = isUnlocked ? 255 : 100;
  slot["Lock"].visible = !isUnlocked;
  // Shown only where a tap could lead to more: an unlocked boost, none owned and not free. A free
  // one with none owned shows neither plus nor number.
  slot["Plus"].visible = isUnlocked && owned == 0 && !slot["isFree"];
  slot["QuantityLabel"].visible = isUnlocked && owned > 0;
  slot["QuantityLabel"].text = std::to_string(owned);
}

// The animation is started only if the mark was hidden, so choosing a ticked slot again doesn't
// add a second one. The title is shown either way.
void Choose(const Actor& slot) {
  if (!slot["CheckMark"].visible) slot.AddScript("ExcitedBoost");
  slot["CheckMark"].visible = true;
  RunScriptWithParams(slot, "ShowBoostTitle", slot["boostName"].AsValue(), slot["boostIndex"].AsValue());
}

void PutBack(const Actor& slot) {
  slot["CheckMark"].visible = false;
  // The running animation is stopped first, so that it can't undo the cleanup that follows.
  slot.KillTaggedScripts("ExcitedBoost");
  slot.RunScript("CleanupExcitedBoost");
}

void OfferMore(const Actor& slot, const std::string& boost) {
  const int lesson = UnlockLevelOf(boost);
  // Where the level that unlocks a boost also gives it free, a bubble that receives this level
  // takes the place of the purchase dialog.
  if (FreeBoostAt({lesson}) == boost) return ShowBubble("boostBubbles_NoTutorial", boost, slot, lesson);
  const auto bought = [slot] {
    // The purchase may end after the slot is gone, so the kept handle is tested first.
    if (!slot) return;
    Choose(slot);
    AddScriptWithParams(slot, "Animate_GettingBoosts_dialog", DialogOf(slot.object()));
  };
  ShowDialog("BuyPowerupDialog", {boost, MakeFunction(bought)});
}

void Tap(Actor slot) {
  const std::string boost = slot["boostName"].String();
  // The order matters. A locked boost only explains itself, and a free one is tested before the
  // check mark, so another tap can't take it back.
  if (!IsUnlocked(boost)) ShowBubble("boostBubbles", boost, slot, UnlockLevelOf(boost));
  else if (slot["isFree"]) Choose(slot);
  else if (slot["CheckMark"].visible) PutBack(slot);
  else if (ThePlayer().Owned(boost) > 0) Choose(slot);
  else OfferMore(slot, boost);
}

// Badges start hidden; ShowStock and Choose turn them on.
Value Badge(const char* image, double side, const char* corner, Point offset) {
  return PlacedImage(image, corner, offset, Table{{"size", {side, side}}, {"zorder", 2}, {"visible", false}});
}

}  // namespace

TEMPLATE(QuestBoost) {
  return Table{
      {"resource", "DialogButton"},
      {"image", "Boost.png"},
      {"useFrames", false},
      {"size", {48, 48}},
      {"resizeOnSetImage", false},
      {"Tick", ShowStock},
      {"OnButtonClick", OwnClick(Tap)},
      {"Well", PlacedImage("Boost.png", Center, {}, Table{{"size", {58, 58}}, {"zorder", -1}})},
      {"CheckMark", Badge("Check.png", 32, TopRight, {14, -12})},
      {"Lock", Badge("FeatureLock.png", 28, BottomRight, {10, 6})},
      {"Plus", Badge("AddButton.png", 22, BottomRight, {8, 6})},
      {"QuantityLabel", NumberBadge(BottomRight, {-6, -9})},
      {"SaleTag", Placed("SaleTag", MidBottom, {0, 12}, Table{
          {"extraScale", 0.5},
          {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
      })},
  };
}

Value BoostPanel() {
  const Value panel = Placed("Actor", MidTop, {0, 213}, Table{
      {"size", {313, 80}},
      {"Goal", PlacedText("AppTitleDialogLabel", "Select Boosts", MidTop, {}, Table{
          {"font", FontOfSize("DialogBoldFont", 15)},
          {"widthLimit", 220},
      })},
  });
  for (int i = 0; i < 3; ++i) {
    // Offsets of -80, 0 and 80 set the slots around the middle, while boostIndex counts from 1.
    panel.Set(kSlots[i], Placed("QuestBoost", MidTop, {80.0 * (i - 1), 25}, Table{{"boostIndex", i + 1}}));
  }
  return panel;
}

void FillBoosts(const Actor& dialog, const Value& definition, LevelSpot spot) {
  const std::vector<Value> boosts = As<std::vector<Value>>(definition["boosts"]);
  for (size_t i = 0; i < std::size(kSlots); ++i) {
    const Actor slot = SlotOf(dialog, kSlots[i]);
    // With two boosts offered the third slot is hidden; a fourth boost would be ignored.
    slot.visible = i < boosts.size();
    if (!slot.visible) continue;
    const std::string boost = boosts[i]["name"].String();
    slot["boostName"] = boost;
    slot["isFree"] = FreeBoostAt(spot) == boost;
    slot.image = "Boost_" + boost + ".png";
    // Called at once, so that the badges are right without waiting for a tick.
    ShowStock(slot);
  }
}

std::vector<std::string> TickedBoosts(const Actor& dialog) {
  std::vector<std::string> boosts;
  for (const char* name : kSlots) {
    const Actor slot = SlotOf(dialog, name);
    if (slot["CheckMark"].visible) boosts.push_back(slot["boostName"].String());
  }
  return boosts;
}
