// The dialogs of a discovery: while it lacks pieces, to build or upgrade it, and when it has nothing left. Each gets
// the number of its land.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/Look/Glow.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Map/DiscoveryMoments.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Fills three dialogs about a land's discovery, each with a template for its layout and a
// DialogClass that fills it and answers its buttons. The open handlers go through Portray, which
// stores the land number in the dialog; the button handlers read it back through DiscoveryOf, so
// they depend on Portray having run. The purchase dialog is laid out for an upgrade, and a second
// template turns it into the one for unlocking while the level is 0.
MODULE(AppDialogs)

namespace {

constexpr double kBarWidth = 248;

// Looks the discovery up anew from the number kept in the dialog, and throws for a land without
// one instead of handing back an empty value.
Discovery DiscoveryOf(const Actor& dialog) {
  const std::optional<Discovery> discovery = Discovery::OfLand(dialog["landNumber"].Integer());
  if (!discovery) throw Error("land " + ToText(dialog["landNumber"]) + " has no discovery");
  return *discovery;
}

// Until it is built its pieces lie around it, the missing ones as shadows.
Discovery Portray(const Actor& dialog, int land, const char* pictureName) {
  // The number goes in first, because DiscoveryOf reads it from the dialog.
  dialog["landNumber"] = land;
  const Discovery discovery = DiscoveryOf(dialog);
  const Value& entry = discovery.entry();
  const Actor picture = dialog[pictureName];
  picture.ApplyProperties(entry[discovery.Level() > 0 ? "dialogProperties" : "dialogProperties_unfinished"]);
  if (discovery.Level() > 0) return discovery;
  picture.ApplyProperties(entry["dialogProperties_locked"]);
  // Pieces count from 1, and each becomes a child named by its number, such as Worker1. Its own
  // properties in piece[5] are laid on last, over the common look.
  for (int number = 1; number <= discovery.PieceCount(); ++number) {
    const Value piece = entry["workers"][number], look = Placed("Actor", Center, Point{}, piece[3]);
    if (!discovery.HasPiece(number)) With(look, Table{{"color", "Black"}, {"alpha", 70}});
    picture["Worker" + std::to_string(number)] = With(look, piece[5]);
  }
  return discovery;
}

// At level 0 this asks the price of level 1. FillPurchase turns the top level away before it comes
// here, as there is no level above it to price.
Product NextLevelOf(const Discovery& discovery) {
  return {.goods = {"Discovery", 1}, .gold = Discovery::PriceOfLevel(discovery.Level() + 1)};
}

std::string PerDay(int level) { return Format(STRINGS("Discovery.PerDay"), {Discovery::YieldOfLevel(level)}); }

void FillPurchase(Actor dialog, int land) {
  const Discovery discovery = Portray(dialog, land, "PowerupImage");
  const int level = discovery.Level();
  if (level == Discovery::kTopLevel) throw Error("the discovery of land " + std::to_string(land) + " is complete");
  // The offered level stays in the dialog, so that BuyNextLevel asks for the very level that was
  // shown.
  dialog["level"] = level + 1;
  // This label sits inside TextLabel rather than directly in the dialog, so it is searched for by
  // name.
  dialog.FindChild("upgradedPerDayAmount").text = PerDay(level + 1);
  ShowPrice(dialog["PriceButton"], NextLevelOf(discovery));
  // An unbuilt discovery has no stock or present yield to show, so the rest is skipped and the
  // template hides those labels and the bar.
  if (level == 0) return dialog.ApplyProperties(Resource("BuyBuildingDialog_Unlock"));
  dialog["perDayAmount"].text = PerDay(level);
  dialog["totalAmount"].text = Format(STRINGS("Discovery.Left"), {discovery.Stock()});
  // kBarWidth is a double and stands first, which keeps the fraction even for whole counts: 50
  // left of 300 gives 248 * 50 / 300, about 41.3.
  dialog["ProgressBar"]["BarFilling"].width = kBarWidth * discovery.Stock() / discovery.FullStock();
}

bool BuyNextLevel(Actor dialog) {
  const Discovery discovery = DiscoveryOf(dialog);
  // Both are read before the purchase, so PresentNewLevel gets the amount as it stood before the
  // new level. The lambdas copy them and do not depend on this call still running.
  const int level = dialog["level"].Integer(), gathered = discovery.Gathered();
  return Buy(dialog, NextLevelOf(discovery), {
      .trade = [=] { return discovery.Buy(level); },
      .then = [=] { PresentNewLevel(discovery, gathered); },
  });
}

const DialogClass buyBuildingDialog("BuyBuildingDialog", {
    .open = FillPurchase,
    .buttons = {{"PriceButton", BuyNextLevel}},
});

const DialogClass notEnoughExplorersDialog("NotEnoughExplorersDialog", {
    .open = [](Actor dialog, int land) { Portray(dialog, land, "discoveryActor"); },
    .buttons = {{"PlayButton", [](Actor dialog) { LeadToMissingPiece(DiscoveryOf(dialog)); }}},
});

const DialogClass outOfResourcesDialog("OutOfResourcesDialog", {
    .open = [](Actor dialog, int land) { Portray(dialog, land, "PowerupImage"); },
    .buttons = {{"FindNextDiscovery", [](Actor dialog) { LeadToUnbuilt(DiscoveryOf(dialog)); }}},
});

Value Picture(const Value& more = {}) {
  return With(Placed("Actor", Center, {0, 126}, Table{{"alignTo", MidTop}, {"zorder", 2}}), more);
}

Value Frame(const char* title, const Value& more, const Foot& foot) {
  return With(TitledDialog(title, Table{{"DialogInsert", DialogInsert(58, 278)}}, foot), more);
}

// So far below the dialog's upper edge.
Value Line(double y, int fontSize, const Value& more = {}) {
  // The caller's table is laid over these defaults and can replace them: totalAmount narrows
  // widthLimit from 240 to 120, and upgradedPerDayAmount brings another font.
  return With(Placed("AppDialogLabel", Center, {0, y}, Table{
      {"alignTo", MidTop},
      {"font", FontOfSize("DialogBoldFont", fontSize)},
      {"widthLimit", 240},
      {"zorder", 2},
  }), more);
}

Value Explanation(const char* key) {
  return PlacedText("AppDialogLabel", key, Center, {0, 56},
                    Wrapped(230, 110, Table{{"font", FontOfSize("DialogBoldFont", 24)}, {"zorder", 2}}));
}

// The filling hangs by its left middle, so when FillPurchase narrows it the left end stays put and
// the bar empties from the right.
Value StockBar() {
  return PlacedImage("StarCardBack_InfoWell_Brown.png", Center, {0, 230}, Table{
      {"alignTo", MidTop},
      {"extraScale", 0.8},
      {"BarFilling", Placed("Actor", MidLeft, {5, 0}, Table{{"color", "Rillane_Gold"}, {"size", {kBarWidth, 23}}})},
      {"Stroke", PlacedImage("StarCardBack_InfoWell_Brown_Stroke.png", Center, {}, Table{{"zorder", 1}})},
  });
}

Value Gems(Point offset, const Value& more) {
  return With(PlacedImage("HUD_SpecialGems.png", Center, offset, Table{{"alignTo", MidTop}, {"zorder", 2}}), more);
}

}  // namespace

// Laid out as for an upgrade. The child names are the ones FillPurchase writes to, and
// upgradedGemHolder stays hidden unless the unlock template shows it.
TEMPLATE(BuyBuildingDialog) {
  return Frame("Upgrade Discovery", With(Table{
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"PowerupImage", Picture()},
      {"perDayAmount", Line(200, 20)},
      {"ProgressBar", StockBar()},
      {"totalAmount", Line(230, 16, Table{
          {"widthLimit", 120},
          {"fgColor", "Rillane_White"},  // with an edge, since it lies on the bar's gold and on its ground
          {"highlightColor", "Rillane_DarkBrown"},
          {"highlightAlpha", 255},
          {"shadowColor", "Rillane_DarkBrown"},
          {"shadowAlpha", 255},
      })},
      {"gemHolder", Gems({98, 229}, Table{{"extraScale", 0.75}})},
      {"upgradedGemHolder", Gems({-88, 232}, Table{{"visible", false}})},
      {"TextLabel", Placed("Actor", MidTop, Point{}, Table{
          {"alpha", 0},
          {"upgradeNowLabel", Line(274, 24, Table{{"text", STRINGS("Upgrade Now!")}})},
          {"upgradedPerDayAmount", Line(304, 22, Table{{"font", FontOfSize("AppGameFont", 22)}, {"widthLimit", 262}})},
      })},
      {"PriceButton", BevelledPriceButton(Table{
          {"SaleTag", Placed("SaleTag", MidRight, {45, 26}, Table{
              {"alignTo", MidLeft},
              {"extraScale", 0.72},
              {"zorder", 11},
              {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
          })},
      })},
  }, PurchaseLabels(MidTop, {0, 294}, {250, 60})), {Table{{"ButtonBevel", ButtonFrame()}}});
}

// What changes in it for a discovery that is not built yet.
TEMPLATE(BuyBuildingDialog_Unlock) {
  const Value hidden = Table{{"visible", false}};
  // The offset given here replaces the centred one from Line and moves the text 40 to the right,
  // clear of the gems at -88.
  const auto beside = [](const char* key, double y, int fontSize) {
    return Line(y, fontSize, Table{{"text", STRINGS(key)}, {"alignmentOffset", {40, y}}, {"widthLimit", 170}});
  };
  // These are changes laid over the open dialog, so the names have to match its children; the last
  // two labels are new. With "Upgrade Now!" hidden, the daily amount moves up from 304 to 294.
  return Table{
      {"titleText", Table{{"text", STRINGS("Unlock Discovery")}}},
      {"ProgressBar", hidden},
      {"perDayAmount", hidden},
      {"totalAmount", hidden},
      {"gemHolder", hidden},
      {"TextLabel", Table{
          {"upgradeNowLabel", hidden},
          {"upgradedPerDayAmount", Table{{"alignmentOffset", {0, 294}}}},
      }},
      {"upgradedGemHolder", Table{{"visible", true}}},
      {"unlockToGenerateLabel", beside("Unlock to Generate", 216, 22)},
      {"specialGemsLabel", beside("Special Gems!", 246, 24)},
  };
}

TEMPLATE(NotEnoughExplorersDialog) {
  // Both glows share this look; zorder 1 keeps them under the picture, which has 2.
  const Value behindPicture = Table{{"alignmentOffset", {0, -86}}, {"extraScale", 0.7}, {"zorder", 1}};
  return Frame("", Table{
      {"Glow", BrightGlow(0.025, behindPicture)},
      {"Glow2", FaintGlow(0.015, behindPicture)},
      {"discoveryActor", Picture()},
      {"textLabel", Explanation("Find more pieces by beating levels to unlock this discovery.")},
  }, FramedFoot("PlayButton", "Play", Table{{"enterKey", true}}));
}

TEMPLATE(OutOfResourcesDialog) {
  return Frame("Discovery Empty!", Table{
      {"PowerupImage", Picture(Table{{"alpha", 153}})},
      {"textLabel", Explanation("DiscoveryExhaustedText")},
  }, FramedFoot("FindNextDiscovery", "Find More!", Table{
      {"enterKey", true},
      {"font", FontOfSize("MapButtonFont", 32)},
  }));
}
