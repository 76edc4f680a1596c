// The top bars as the maps have them: their counters follow what the player owns.

#include "Host/Guide/Help.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"

MODULE(MapScreen)

namespace {

void CelebrateGold(const Actor& counter) {
  const Actor dialog = counter.screen().GetTopDialog();
  const bool showsInDialog = dialog && dialog["hgeParticles"] && !dialog.Call("IsStopped");
  if (showsInDialog) dialog.AddScript("Animate_GettingGold_dialog");
  else counter.AddScript("Animate_GettingGold");
}

void CelebrateGems(const Actor& counter) { counter.AddScript("Animate_GettingSpecialGems"); }

// A dialog or a script of its own may hold a counter back, to count it up itself. Under a dialog what is bought shows
// all the same. A gain that nobody else has shown is celebrated.
Value Counter(std::function<double()> count, void (*celebrate)(const Actor&) = nullptr, bool showsPurchases = false) {
  return Table{
      {"OnPostSpawn", [count](Actor self) {
         self.score = count();
         self["followed"] = count();
       }},
      {"Tick", [count, celebrate, showsPurchases](Actor self) {
         const bool isCounting = !self.object().scripts.empty(), isHeld = isCounting || self.IsDialogDisplaying();
         const bool isReleased = self["wasHeld"] && !isHeld;
         self["wasHeld"] = isHeld;
         if (isCounting || (isHeld && !showsPurchases)) return;
         if (!isReleased && self["followed"].Number() == count()) return;
         const bool hasGained = count() > std::max<double>(self["followed"].Number(), self.score);
         if (hasGained && celebrate) celebrate(self);
         self["followed"] = count();
         self.Call("SetScore", {count(), false});
       }},
  };
}

Value GemButton(const char* kind) {
  return Table{
      {"image", std::string("HUD_Gems_") + kind + ".png"},
      {"NewMarker", Counter([kind] { return GemsOnCounters(kind); }, CelebrateGems)},
      {"OnButtonClick", [kind](Actor self) {
         ShowBubble("TopBarGem", kind, self);
         return true;
       }},
  };
}

void ToggleGems(Actor button) {
  const Actor gems = button.screen().FindChild("TopBar_SpecialGems");
  if (!gems || button.IsDialogDisplaying()) return;
  const bool isOut = static_cast<bool>(gems["isPulledOut"]);
  gems["isPulledOut"] = !isOut;
  gems.RunScript(isOut ? "HideSpecialGemsTopBar" : "ShowSpecialGemsTopBar");
}

// It would cover the head of any dialog but those that bring it along.
void KeepOffDialogs(Actor bar) {
  constexpr int kOverDialogs = 1004, kUnderDialogs = 12;
  const Actor top = bar.GetTopDialog();
  bar.layer = !top || ToText(top["introScriptName"]).ends_with("_SpecialGems") ? kOverDialogs : kUnderDialogs;
}

}  // namespace

TEMPLATE(MapTopBar) {
  return Table{
      {"resource", "TopBar"},
      {"SpecialGemsButton", Table{{"OnButtonClick", OwnClick(ToggleGems)}}},
      {"GoldButton", Table{{"NewMarker", Counter(GoldOnCounters, CelebrateGold, true)}}},
      {"StarCardRankButton", Table{{"NewMarker", Counter([] { return StatisticOf("stars"); })}}},
  };
}

TEMPLATE(MapTopBar_SpecialGems) {
  return Table{
      {"resource", "TopBar_SpecialGems"},
      {"Tick", KeepOffDialogs},
      {"SpecialGemButton1", GemButton("SpecialRed")},
      {"SpecialGemButton2", GemButton("SpecialBlue")},
      {"SpecialGemButton3", GemButton("SpecialGreen")},
  };
}
