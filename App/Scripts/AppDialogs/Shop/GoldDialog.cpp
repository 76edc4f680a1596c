// The "Gold Mine", where gold is bought for money, and its rows, which the shop lists too.

#include "App/Scripts/AppDialogs/Shop/GoldDialog.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/AppDialogs/Shop/TabbedDialog.h"
#include "Host/Core/Format.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

// A frame around the whole row, with a word on its ribbon.
Value Badge(const char* key) {
  // Hidden at first. A row has two of these in the same place, and Preshow_GoldPackageView decides
  // which one shows, if either.
  return PlacedImage("Shop_BestValue_Outline.png", Center, {0, -3}, Table{
      {"visible", false},
      {"bestValueLabel", PlacedText("AppTitleDialogLabel", key, Center, {-21, 10}, Table{
          {"alignTo", MidTop},
          {"font", FontOfSize("DialogTitleFont", 16)},
          {"widthLimit", 110},
          {"fgColor", "White"},
          {"highlightColor", "Red"},
          {"highlightAlpha", 155},
          {"shadowColor", "Red"},
          {"shadowAlpha", 155},
      })},
  });
}

// Counts from 1 while the index counts from 0, so index 0 gives "GoldPackage1". The name serves as
// the row's name, as the key of its picture in Goods.cpp, and as what Present_GoldDialog searches
// for. The pictures go up to GoldPackage6, so a seventh package needs one too, or ImageOf throws.
std::string PackageName(size_t index) { return "GoldPackage" + std::to_string(index + 1); }

}  // namespace

TEMPLATE(GoldPackageView) {
  // A tag on the price button, shown when the DebugSaleTags setting is on. It is separate from the
  // row's own SaleTag, which follows isSale.
  const Value saleTag = Table{
      {"resource", "SaleTag"},
      {"extraScale", 0.72},
      {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
  };
  // SparkleRow looks for the layer hgeParticles and for goldImage by these names.
  return With(Table{
      {"resource", "Actor"},
      {"image", "Dialog_Banner.png"},
      {"MarginTop", 4},
      {"MarginBottom", 3},
      {"hgeParticles", Table{{"class", "hgeParticleLayer"}, {"zorder", 10}}},
      {"goldImage", GoodsPicture(60, MidLeft, {12, 0})},
      {"Shop_BestValue_Outline", Badge("Best Value!")},
      {"SaleTag", Badge("Sale!")},
      {"QuantityLabel", Placed("AppTitleDialogLabel_smaller", Center, {-19, 2}, Table{{"widthLimit", 90}})},
  }, FramedRowButton("PriceButton", MidRight, {kRowRightColumn, 0},
               Table{{"clickUpSound", "coin_magic_03.ogg"}, {"SaleTag", saleTag}}));
}

TEMPLATE(GoldPackageView_Shop) { return Table{{"resource", "GoldPackageView"}, {"MarginTop", 7}}; }

SCRIPT(Preshow_GoldPackageView, Actor view, std::string price, int goldAmount, std::string packageName, bool isSale) {
  view.name = packageName;
  view["goldImage"].image = ImageOf(packageName);
  view["QuantityLabel"].text = Int2Comma(goldAmount);
  // Both limits are exclusive: 2,500 is a great deal, but 2,000 and 5,000 are not.
  const bool isGreatDeal = goldAmount > 2000 && goldAmount < 5000;
  const Actor badge = view["Shop_BestValue_Outline"];
  badge["bestValueLabel"].text = STRINGS(isGreatDeal ? "Great Deal!" : "Best Value!");
  // A sale takes precedence, so the two frames never overlap. Without a sale 12,000 shows "Best
  // Value!", 3,000 shows "Great Deal!", and amounts from 5,000 to 10,000 show no frame.
  badge.visible = !isSale && (isGreatDeal || goldAmount > 10000);
  view["SaleTag"].visible = isSale;
  ShowPrice(view["PriceButton"], price);
}

void AddGoldRows(const Actor& dialog, const char* rowTemplate, bool staysOpen) {
  // The order of the products decides the names and pictures: the first product becomes
  // GoldPackage1, whatever amount it holds.
  for (size_t i = 0; const Product& package : ProductsOf("Gold")) {
    const Actor row = AddRow(dialog, rowTemplate);
    RunScriptWithParams(row, "Preshow_GoldPackageView", PriceTextOf(package), package.goods.amount, PackageName(i++),
                        /*isSale=*/false);
    // Both handlers keep their own copy of the product, because they are called long after this
    // loop has ended. Tick writes the price again, so a price that the store changes later still
    // reaches the row.
    row["PriceButton"].ApplyProperties(Table{
        {"Tick", [package](Actor button) { ShowPrice(button, package); }},
        {"OnButtonClick", [=](Actor) { return Buy(dialog, package, {.staysOpen = staysOpen}); }},
    });
  }
}

namespace {

// `missing` is how much gold the player lacks. It is written to MessageLabel, which
// GoldDialog_WithMessage adds, so a caller that passes it should open that template.
void Fill(Actor dialog, std::optional<int> missing) {
  if (missing) dialog["MessageLabel"].text = Format(STRINGS("Shop.TooLittleGold"), {Int2Comma(*missing)});
  AddGoldRows(dialog, "GoldPackageView", /*staysOpen=*/false);
}

const DialogClass goldDialog("GoldDialog", {.open = Fill});

}  // namespace

TEMPLATE(GoldDialog) {
  return TitledDialog("Gold Mine", Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"ScrollableArea", ScrollList(50, {313, 356})},
  });
}

TEMPLATE(GoldDialog_WithMessage) {
  // The list begins 44 lower and is 44 shorter than in GoldDialog, so both end at the same height:
  // 50 + 356 and 94 + 312 are both 406.
  return Table{
      {"resource", "GoldDialog"},
      {"MessageLabel", TextAt("AppDialogSmallLabel", "", 75, Wrapped(270, 40))},
      {"ScrollableArea", ScrollList(94, {313, 312})},
  };
}

SCRIPT(Present_GoldDialog, Actor dialog) {
  // Rows are found by counting up their names, so the loop ends at the first number without a row.
  // SparkleRow waits after each one, which makes the sparkle run down the list.
  for (size_t i = 0; const Actor row = dialog.FindChild(PackageName(i)); ++i) SparkleRow(row, "goldImage");
}
