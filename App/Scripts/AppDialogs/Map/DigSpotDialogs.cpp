// What a dig spot held: gold, which is booked already and can be doubled, or a power-up that is offered cheaply. Each
// dialog gets the thing's name and its amount.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Glow.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Managers/Shop/Videos.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds two dialogs on the same scroll: one offers to double the gold that was found, the other
// sells a power-up. The gold dialog leads its buttons to DigSpots and collects whenever it closes.
// The offer dialog keeps the thing and the amount as its own fields, and OfferOf makes the product
// from them both for the price on the button and for the purchase. Sell then trades and marks the
// offer as shown.
MODULE(AppDialogs)

namespace {

// The amount is the plain one: with 50, NoButton offers 50 and YesButton 100.
void FillGold(Actor dialog, std::string thing, int amount) {
  dialog["AmountLabel"].text = std::to_string(amount);
  dialog["NoButton"].text = Format(STRINGS("DigSpot.Collect"), {amount});
  dialog["YesButton"].text = Format(STRINGS("DigSpot.Collect"), {2 * amount});
  // Without a video to watch, all that speaks of doubling is hidden. The gold and its number move
  // down by 25 towards the gap.
  if (CanWatchVideo()) return;
  for (const char* part : {"TextLabel", "TextLabel2", "YesButton"}) dialog[part].visible = false;
  for (const char* part : {"GoldImage", "AmountLabel"}) {
    dialog[part].alignmentOffset = Point(dialog[part].alignmentOffset) + Point{0, 25};
  }
  // NoButton stood at -72 to leave room for YesButton; alone it moves to the middle and keeps its
  // height.
  dialog["NoButton"].alignmentOffset = {0, dialog["NoButton"].alignmentOffset.y};
}

// He may have closed it while the video ran.
void DoubleGold(Actor dialog) {
  DigSpots::DoubleGold([dialog] {
    if (dialog) dialog.Call("Close");
  });
}

// CollectGold hangs on the closing and not on a button. So NoButton, which just closes the dialog,
// needs no handler here, and the close that follows a doubling goes the same way.
const DialogClass goldDialog("GoldDialog_DigSpot", {
    .open = FillGold,
    .buttons = {{"YesButton", DoubleGold}},
    .close = DigSpots::CollectGold,
});

// Reads the fields that FillOffer stores, so it can't be used before them. As the price and the
// purchase both come from here, they are about the same product.
Product OfferOf(const Actor& dialog) {
  return DigSpots::OfferOf({dialog["thing"].String(), dialog["amount"].Integer()});
}

void FillOffer(Actor dialog, std::string thing, int amount) {
  // Stored before anything else, since OfferOf reads both at the end of this function.
  dialog["thing"] = thing;
  dialog["amount"] = amount;
  const Actor picture = dialog["PowerupImage"];
  picture.image = ImageOf(thing);
  // The label that is struck through tells the amount in the first product of this thing; the red
  // one below tells what the offer gives.
  dialog["PurchaseQuantityLabel"].text = AmountText(ProductsOf(thing).front().goods);
  dialog["SalePurchaseQuantityLabel"].text = AmountText({thing, amount});
  dialog["titleText"].text = NameOf(thing);
  dialog["TextLabel"].text = DescriptionOf(thing);
  ShowPrice(dialog["PriceButton"], OfferOf(dialog));
}

// What was bought isn't offered again, should the game be closed before the dialog has gone.
Traded Sell(const Product& offer) {
  // Lives until the function returns, so the trade and the mark are written together. Without it
  // the game could be closed between the two.
  const OneWrite write;
  const Traded traded = BuyWithGold(offer);
  // Marked only when the trade is done, so a purchase that fails leaves the offer open.
  if (traded == Traded::Done) MarkShown("DigOffer");
  return traded;
}

bool BuyOffer(Actor dialog) {
  const Product offer = OfferOf(dialog);
  // The lambda holds its own copy of the offer, so it doesn't depend on this function's variables
  // or on the dialog when the trade runs.
  return Buy(dialog, offer, {.trade = [offer] { return Sell(offer); }});
}

const DialogClass offerDialog("BuyPowerupDialog_DigSpot", {
    .open = FillOffer,
    .buttons = {{"PriceButton", BuyOffer}},
});

// Both dialogs get their frame here and pass only the height of the insert and their own parts.
// The heading and the CancelButton are placed anew to fit the scroll's picture.
Value Scroll(const char* title, double insertHeight, const Value& more) {
  return With(TitledDialog(title, Table{
      {"image", "DialogScroll.png"},
      {"size", {325, 425}},
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", MidTop, {0, 76}, Table{{"size", {260, insertHeight}}})},
      {"titleText", With(DialogHeading(title), Table{{"alignmentOffset", {0, 48}}, {"zorder", 5}})},
      {"CancelButton", Placed("CancelButton", TopRight, {-16, 10},
                              Table{{"image", "ButtonCloseWax.png"}, {"extraScale", 1.2}})},
  }), more);
}

// The caller picks the scripts, because the gold sparkles and the power-up doesn't; both glows
// share one scale.
Value Shining(const Value& scripts) {
  const Value smaller = Table{{"extraScale", 0.7}};
  return Table{
      {"zorder", 1},
      {"scripts", scripts},
      {"Glow", BrightGlow(0.025, smaller)},
      {"Glow2", FaintGlow(0.025, smaller)},
  };
}

// Two of these fit side by side at -72 and 72: each is 138 wide, which leaves a gap of 6 between
// them. A wider button needs a larger x.
Value CollectButton(const char* base, const char* image, double x) {
  return Placed(base, MidBottom, {x, -32},
                Table{{"image", image}, {"size", {138, 48}}, {"font", "AppButtonFont"}, {"textWidthLimit", 116}});
}

}  // namespace

TEMPLATE(GoldDialog_DigSpot) {
  // NoButton has the Enter key, so a hasty press takes the plain amount and starts no video.
  return Scroll("You found gold!", 234, Table{
      {"GoldImage", PlacedImage("Gold_5bars_big.png", MidTop, {0, 80},
                                Shining(List{"DialogButtonGroove", "SparkleLoop"}))},
      {"AmountLabel", Placed("AppDialogBoldLabel", Center, {0, 4}, Table{
          {"font", FontOfSize("DialogBoldFont", 44)},
          {"fgColor", "Red"},
          {"widthLimit", 125},
          {"zorder", 2},
      })},
      {"TextLabel", PlacedText("AppDialogBoldLabel", "Watch a video to double your gold?", Center, {0, 60},
                               Wrapped(236, 58, Table{{"font", FontOfSize("DialogBoldFont", 24)}}))},
      {"TextLabel2", PlacedText("AppDialogSmallLabel", "Watch Video", MidBottom, {72, -82},
                                Table{{"widthLimit", 125}})},
      {"NoButton", With(CollectButton("DialogButton", "ButtonPlastic_Short_Orange_New.png", -72),
                        Table{{"buttonClosesDialog", true}, {"enterKey", true}})},
      {"YesButton", CollectButton("EndGameDialogBigButton", "ButtonPlastic_Short_Green.png", 72)},
  });
}

TEMPLATE(BuyPowerupDialog_DigSpot) {
  // PurchaseLabels gets the same place and size as TextLabel, 242 below the top and 236 by 66, so
  // the two must be changed together.
  return Scroll("Get Powerup", 208, With(Table{
      {"PowerupImage", GoodsPicture(96, MidTop, {-44, 94}, Shining(List{"DialogButtonGroove"}))},
      {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel_small", MidTop, {52, 90}, Table{
          {"zorder", 2},
          {"CrossOut", StrikeThrough(48)},
      })},
      {"SalePurchaseQuantityLabel", Placed("AppTitleDialogLabel_big", MidTop, {70, 136}, Table{
          {"fgColor", "Red"},
          {"widthLimit", 70},
          {"rotationAngle", Degrees(5)},
          {"zorder", 2},
      })},
      {"TextLabel", Placed("TextLabel", Center, {0, 242}, Wrapped(236, 66, Table{{"alignTo", MidTop}}))},
      {"WoodBevel", With(ButtonFrame(), Table{{"alignmentOffset", {0, -66}}})},
      {"PriceButton", BevelledPriceButton(Table{{"alignmentOffset", {0, -72}}})},
      {"NoThanksButton", FootButton("DialogButton", "No thanks", 0, Bold(18))},
  }, PurchaseLabels(MidTop, {0, 242}, {236, 66})));
}
