// The deal of the day: by itself, and as the store, which also leads to the daily spin.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Events/DailyDeal.h"
#include "Host/Managers/Shop/Packs.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(AppDialogs)

namespace {

// Copies the deal of this moment into the dialog. The picture, title and description sit inside
// the StorePanel, so they are looked up with FindChild, while PriceButton is a child of the dialog
// itself.
void Fill(Actor dialog) {
  const DailyDeal deal = DealOfToday();
  const Goods& goods = deal.product.goods;
  // BuyDeal compares this stamp with the current deal, so it must come from the same DealOfToday()
  // call as the goods and the price shown.
  dialog["day"] = deal.once.stamp;
  const Actor picture = dialog.FindChild("PowerupImage");
  picture.image = ImageOf(goods.thing);
  // The regular amount goes on the label that DealPanel strikes through, and the amount sold goes
  // on the larger one beside it.
  picture["PurchaseQuantityLabel"].text = AmountText({goods.thing, deal.regularAmount});
  picture["SalePurchaseQuantityLabel"].text = AmountText(goods);
  dialog.FindChild("titleText").text = NameOf(goods.thing);
  dialog.FindChild("TextLabel").text = DescriptionOf(goods.thing);
  ShowPrice(dialog["PriceButton"], deal.product);
}

// After midnight the deal is no longer the one that the dialog shows.
bool BuyDeal(Actor dialog) {
  const DailyDeal deal = DealOfToday();
  // The deal is fetched again here, and an equal stamp proves that it is the one on show. The
  // stamp also travels to Buy in `once`, so the purchase is tied to that deal.
  if (IsDailyDealOn() && dialog["day"] == deal.once.stamp) return Buy(dialog, deal.product, {.once = deal.once});
  TellThatOfferIsOver();
  return false;
}

// DealDialog sets this name as the class, so the plain dialog and the store are both filled and
// sold from here.
const DialogClass dealDialog("DailyDealDialog", {.open = Fill, .buttons = {{"PriceButton", BuyDeal}}});

Value Heading(const char* key, double y) {
  return TextAt("AppTitleDialogLabel_smaller", key, y, Table{{"fgColor", "Rillane_Canvas_Blue"}, {"widthLimit", 240}});
}

// The label's centre lies x from the middle of the picture's right edge, and `more` goes on top of
// the defaults.
Value Quantity(double x, int fontSize, const Value& more) {
  return With(Placed("AppTitleDialogLabel", Center, {x, 0}, Table{
      {"alignTo", MidRight},
      {"font", FontOfSize("DialogTitleFont", fontSize)},
      {"fgColor", "Rillane_Canvas_Red"},
  }), more);
}

// The picture is as large as the panel's height allows.
Value DealPanel(double y, double height) {
  // The 134 are 58 above the picture and 76 below it for the description. A panel of 250 gives a
  // picture of 116, and the store's panel of 204 gives one of 70.
  const double side = height - 134;
  // The picture's centre is 46 left of the panel's, which leaves room for the amounts. With a side
  // of 116 its right edge is at 12, so the amounts are centred at 40 and 98, within the panel's
  // half width of 147.
  const Value panel = PlacedImage("Canvas_Large.png", MidTop, {0, y}, Table{
      {"size", {294, height}},
      {"titleText", Heading("", 36)},
      {"PowerupImage", GoodsPicture(side, MidTop, {-46, 58}, Table{
          {"scripts", {"DialogButtonGroove"}},
          {"PurchaseQuantityLabel", Quantity(28, 30, Table{{"CrossOut", StrikeThrough(42)}})},
          {"SalePurchaseQuantityLabel", Quantity(86, 54, Table{{"rotationAngle", Degrees(5)}})},
          {"SaleTag", Placed("SaleTag", Center, {-8, -18},
                             Table{{"alignTo", BottomLeft}, {"extraScale", 0.7}, {"visible", true}})},
      })},
      {"TextLabel", Placed("TextLabel", Center, {0, -46}, Wrapped(250, 46, Table{{"alignTo", MidBottom}}))},
  });
  // These share the place and the 250 by 46 size of TextLabel, so the two must be moved together.
  return With(panel, PurchaseLabels(MidBottom, {0, -46}, {250, 46}));
}

// The panel must contain PowerupImage, titleText and TextLabel, which Fill looks for. The dialog's
// own title is called topTitleText to keep it apart from the panel's titleText.
Value DealDialog(const char* titleKey, const Value& panel) {
  return TitledDialog({titleKey, "topTitleText"}, Table{
      {"class", "DailyDealDialog"},
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"StorePanel", panel},
      {"PriceButton", Placed("PriceButton", MidBottom, {0, kFootY},
                             Table{{"GoldIcon", Table{{"extraScale", 1.3}, {"alignmentOffset", {-46, -2}}}}})},
  });
}

}  // namespace

TEMPLATE(DailyDealDialog) { return DealDialog("Daily Deal", DealPanel(76, 250)); }

TEMPLATE(BuyPowerupDialog_Store) {
  // The spin panel covers 52 to 134 from the top, so the deal panel starts at 138 and is lower
  // than in the plain dialog.
  return With(DealDialog("Daily Deals", DealPanel(138, 204)), Table{
      {"DailySpinPanel", PlacedImage("Canvas_Small.png", MidTop, {0, 52}, Table{
          {"size", {294, 82}},
          {"dailySpinHeader", With(Heading("The Daily Spin!", 0), Table{
              {"alignTo", Center}, {"alignmentOffset", {-46, 0}}, {"fontSize", 22}, {"widthLimit", 168}})},
      })},
      {"DailySpinButton", PlacedText("DialogButton", "Spin", TopRight, {-36, 74}, Table{
          {"image", "ButtonPlastic_Small_Green.png"},
          {"buttonClosesDialog", true},
          {"action", "PowerupWheelButton"},
      })},
  });
}

// Filling the store is not done here but by the open handler of dealDialog.
SCRIPT(Preshow_StoreDialog, Actor) { LogLine("Preshow_StoreDialog"); }
SCRIPT(Present_StoreDialog, Actor) { LogLine("Present_StoreDialog"); }
