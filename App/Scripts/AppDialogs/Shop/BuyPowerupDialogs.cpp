// The dialogs that sell one thing for gold: at one price or at three. Those for power-ups are opened with its name,
// and with a function if something is to follow the purchase; the others say in `sells` what they are for.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "Host/Core/Format.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds and runs the dialogs that sell a thing in one package or in up to three. The templates
// differ in looks but share one class, so `Fill` opens them and `Sells` handles their clicks. What
// is sold stands in `sells`, set by the template or else by `Fill` from the opener's name, and the
// products are looked up from it whenever they are needed. Entry i of `kPricePoints` names the
// panel, button and labels that belong to product i. A click goes on to `Buy`, and the opener's
// function follows only after success.
MODULE(AppDialogs)

namespace {

// In the order of a thing's products.
struct PricePoint {
  const char *panel, *icon, *button, *callout;  // names of children
  // Keys of texts: `tag` for the label on the panel, `refillText` for the callout of things that
  // are counted rather than timed.
  const char *tag, *refillText;
  double heartSize;
};
// The first entry does double duty. Its "PriceButton" is also the name of the button in the dialog
// with one price, so `Sells(0)` serves both kinds, and a child called "Panel" is how `Fill` tells
// that there are several prices.
constexpr PricePoint kPricePoints[] = {
    {"Panel", "Icon", "PriceButton", "TextLabel_callout",
     "Good", "REFILL", 50},
    {"Panel_better", "Icon_better", "PriceButton_better", "TextLabel_callout_better",
     "Better", "REFILL\nPLUS MORE!", 56},
    {"Panel_best", "Icon_best", "PriceButton_best", "TextLabel_callout_best",
     "Pack.Best", "REFILL\nPLUS LOTS!", 62},
};

// Needs `sells`, so in a dialog whose template doesn't set it, this works only after `Fill` has.
std::vector<Product> ProductsIn(const Actor& dialog) { return PackagesOf(dialog["sells"].String()); }

void FillPowerupPanel(const Actor& panel, const PricePoint& point, const Goods& goods) {
  panel[point.icon].image = ImageOf(goods.thing);
  panel["PurchaseQuantityMedal"]["PurchaseQuantityLabel"].text = AmountText(goods);
}

// Also fills the panels for tickets, since the picture comes from the goods and not from the
// child's name. The amount of infinite lives is a time: it goes into the callout and the number on
// the picture stays empty. For other goods the number is on the picture and the callout is the
// point's own text.
void FillLivesPanel(const Actor& panel, const PricePoint& point, const Goods& goods) {
  const bool isInfinite = goods.thing == "InfiniteLives";
  panel["Icon_heart"].image = ImageOf(goods.thing);
  panel["Icon_heart"]["livesAmountLabel"].text = isInfinite ? "" : std::to_string(goods.amount);
  panel[point.callout].text =
      isInfinite ? Format(STRINGS("Lives.InfiniteFor"), {AmountText(goods)}) : STRINGS(point.refillText);
}

// A bonus of 2 pieces reads "+2", while one of infinite lives is written as a time. With a bonus
// of 0 the label is still filled, but the whole tag is hidden.
void ShowBonus(const Actor& tag, const Product& product) {
  const int bonus = BonusOf(product);
  const bool isTime = product.goods.thing == "InfiniteLives";
  tag.visible = bonus > 0;
  tag["content"]["BonusQuantityLabel"].text =
      "+" + (isTime ? AmountText({"InfiniteLives", bonus}) : std::to_string(bonus));
}

void FillPanels(const Actor& dialog) {
  const std::vector<Product> products = ProductsIn(dialog);
  for (size_t i = 0; i < std::size(kPricePoints); ++i) {
    const Actor panel = dialog[kPricePoints[i].panel];
    // With two products, "Panel" and "Panel_better" show and "Panel_best" is hidden. The step
    // after this keeps `products[i]` within the list.
    panel.visible = i < products.size();
    if (!panel.visible) continue;
    (panel["Icon_heart"] ? FillLivesPanel : FillPowerupPanel)(panel, kPricePoints[i], products[i].goods);
    ShowPrice(panel[kPricePoints[i].button], products[i]);
    ShowBonus(panel["BundleItemsTag"], products[i]);
  }
}

// Called with the thing's name and the function to follow the purchase. Either may be left out of
// use: a template that sets `sells` ignores the name, and an empty function isn't called.
void Fill(Actor dialog, Value powerup, Value then) {
  dialog["then"] = then;
  // A template that names its goods brings its own title too, so both stay as they are.
  if (!dialog["sells"]) {
    dialog["sells"] = powerup;
    dialog["titleText"].text = NameOf(powerup.String());
  }
  // There must be at least one product, since the picture, the description and the single price
  // are taken from the first.
  const Product first = ProductsIn(dialog)[0];
  dialog["PowerupImage"].image = ImageOf(first.goods.thing);
  // Only an empty label is filled, which lets a template such as `MoreLivesNowDialog` keep its own
  // words.
  if (std::string(dialog["TextLabel"].text).empty()) dialog["TextLabel"].text = DescriptionOf(first.goods.thing);
  // Has to return here: the picture above three panels has no quantity label, and each panel shows
  // its own amount and price.
  if (dialog["Panel"]) return FillPanels(dialog);
  dialog["PowerupImage"]["PurchaseQuantityLabel"].text = AmountText(first.goods);
  ShowPrice(dialog["PriceButton"], first);
}

DialogClass::Button Sells(size_t point) {
  return {kPricePoints[point].button, [point](Actor dialog) {
            // Taken out of the dialog at the click, because `Buy` calls it after the dialog has
            // been closed.
            const auto follow = [then = Value(dialog["then"])] { if (then) then.Call({}); };
            // `at` throws if there is no product for this point, but `FillPanels` hides the panel
            // whose button would ask for it.
            return Buy(dialog, ProductsIn(dialog).at(point), {.then = follow});
          }};
}

// The dialog with one price has only the first of these buttons.
const DialogClass buyDialog("BuyPowerupDialog", {.open = Fill, .buttons = {Sells(0), Sells(1), Sells(2)}});

// The description shares its room with the labels that tell how the purchase stands.
Value Frame(const Value& picture, Point textCenter, Point textRoom, const Value& more) {
  // A default: `MoreLivesNowDialog` puts another script in its place.
  picture.Set("scripts", List{"DialogButtonGroove"});
  picture.Set("SaleTag", Placed("SaleTag", Center, Point{}, Table{
      {"alignTo", BottomLeft},
      {"extraScale", 0.6},
      {"visible", CONFIG::RetrieveConst("DebugSaleTags") == true},
  }));
  // This title stands in until `Fill` writes the name of the goods, or until `more` replaces it.
  const Value dialog = TitledDialog("Get Powerup!", PurchaseLabels(MidTop, textCenter, textRoom));
  // `more` is merged last, so what a caller gives wins over the entries here.
  return With(With(dialog, Table{
      {"class", "BuyPowerupDialog"},
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"PowerupImage", picture},
      {"TextLabel", Placed("TextLabel", Center, textCenter,
                           Wrapped(textRoom.x, textRoom.y, Table{{"alignTo", MidTop}}))},
  }), more);
}

Value OnePrice(const Value& more = {}) {
  const Value picture = GoodsPicture(120, MidTop, {-30, 84}, Table{
      {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel", MidLeft, {6, 6},
                                       Table{{"alignTo", MidRight}, {"widthLimit", 80}})},
  });
  // The text sits 22 to the left of the middle and the gold icon 52 to the left. These replace the
  // icon's place and scale from `BevelledPriceButton`.
  return With(Frame(picture, {0, 270}, {256, 100}, Table{
      {"PriceButton", BevelledPriceButton(Table{
          {"alignmentOffset", {0, kFootY}},
          {"textAlignmentOffset", {-22, 0}},
          {"GoldIcon", Table{{"alignmentOffset", {-52, -2}}, {"extraScale", 1}}},
      })},
  }), more);
}

// `contents` gives the children that differ between power-ups and lives. What it adds also decides
// how the panel is filled later, as `FillPanels` looks for "Icon_heart".
Value ThreePrices(Value (*contents)(const PricePoint&), const Value& more = {}) {
  const Value dialog = Frame(GoodsPicture(78, TopLeft, {26, 64}), {48, 104}, {184, 92}, more);
  double y = 80;
  for (const PricePoint& point : kPricePoints) {
    // `y` grows before it is used, so the three banners sit at 160, 240 and 320.
    dialog.Set(point.panel, With(PlacedImage("Dialog_Banner.png", MidTop, {0, y += 80}, Table{
        {point.button, Placed("PriceButton_New", MidRight, {-8, 6})},
        {"BundleItemsTag", Table{{"resource", "BundleItemsTag_MultiplePricePoints"}}},
        {"DescriptionTag", PlacedText("AppDialogLabel", point.tag, Center, {-60, 13},
                                      Table{{"alignTo", TopRight}, {"fontSize", 14}, {"widthLimit", 100}})},
    }), contents(point)));
  }
  return dialog;
}

Value PowerupPanel(const PricePoint& point) {
  // `QuantityGroup` is hidden by default, so it has to be switched on here.
  return Table{
      {point.icon, GoodsPicture(55, MidLeft, {14, -2})},
      {"PurchaseQuantityMedal", Placed("QuantityGroup", MidLeft, {72, -2}, Table{{"visible", true}})},
  };
}

Value LivesPanel(const PricePoint& point) {
  // The picture is placed by its middle, so the sizes 50, 56 and 62 stay in one column.
  return Table{
      {"Icon_heart", GoodsPicture(point.heartSize, Center, {39, -2}, Table{
          {"alignTo", MidLeft},
          {"livesAmountLabel", Placed("Label", Center, {0, -2}, Table{
              {"font", FontOfSize("DialogTitleFont", 24)},
              {"fgColor", "White"},
              {"shadowColor", "Black"},
              {"highlightColor", "Black"},
          })},
      })},
      {point.callout, Placed("AppDialogLabel", Center, {120, -2}, Table{
          {"alignTo", MidLeft},
          {"fontSize", 18},
          {"widthLimit", 92},
          {"centerWrap", true},
      })},
  };
}

// Setting `sells` here means the dialog can be opened without a name. The opener's function is
// still taken.
Value Packs(const char* thing, const char* titleKey) {
  return ThreePrices(LivesPanel, Table{{"sells", thing}, {"titleText", DialogHeading(titleKey)}});
}

}  // namespace

TEMPLATE(PriceButton_New) {
  // The text is shifted left and held to 52 of the 104 in width, which leaves the right side to
  // the gold icon. `ShowPrice` hides that icon when the price is in money.
  return Table{
      {"resource", "EndGameDialogBigButton"},
      {"image", "ButtonPlastic_Shop_Short.png"},
      {"size", {104, 44}},
      {"font", FontOfSize("AppButtonFont", 26)},
      {"textAlignmentOffset", {-16, 0}},
      {"textWidthLimit", 52},
      {"enterKey", true},
      {"shortcutKey", "a"},
      {"clickSound", "coin_magic_05.ogg"},
      {"GoldIcon", PlacedImage("Gold_1bar.png", MidRight, {-8, -2}, Table{{"size", {32, 32}}})},
  };
}

// Beside the picture of what is sold, the tag says only how many more there are.
TEMPLATE(BundleItemsTag_MultiplePricePoints) {
  const auto line = [](double y, int fontSize, double widthLimit) -> Value {
    return Table{
        {"alignment", Center},
        {"alignTo", Center},
        {"alignmentOffset", {8, y}},
        {"font", FontOfSize("DialogBoldFont", fontSize)},
        {"rotationAngle", Degrees(0)},
        {"widthLimit", widthLimit},
        {"visible", true},
    };
  };
  const Value content = Table{
      {"alignmentOffset", {0, 0}},
      {"rotationAngle", Degrees(0)},
      {"localizedLabel", line(-12, 18, 74)},
      {"BonusQuantityLabel", line(10, 20, 58)},
  };
  // These parts belong to the tag this one is built on, so they are switched off by name instead
  // of just being left out.
  for (const char* part : {"plusLabel", "BonusPowerupImage1", "BonusPowerupImage2", "BonusPowerupImage3"}) {
    content.Set(part, Table{{"visible", false}});
  }
  // Visible by default; `ShowBonus` hides it for a product without a bonus.
  return Placed("BundleItemsTag", Center, {30, 2}, Table{
      {"alignTo", TopLeft},
      {"visible", true},
      {"extraScale", 0.66},
      {"zorder", 3},
      {"content", content},
  });
}

// Nothing here is on sale, so the number stands alone. The other parts, and the medals below, are there for callers.
TEMPLATE(QuantityGroup) {
  // Hidden until its user shows it, as are the stroke and the sale number inside it.
  return Table{
      {"resource", "Actor"},
      {"visible", false},
      {"size", {60, 60}},
      {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel", MidLeft, {8, 0}, Table{
          {"font", FontOfSize("DialogTitleFont", 32)},
          {"widthLimit", 100},
      })},
      {"CrossOut", Placed("AppTitleDialogLabel_big", Center, Point{}, Table{
          {"text", "/"},
          {"rotationAngle", Degrees(15)},
          {"visible", false},
      })},
      {"SalePurchaseQuantityLabel", Placed("AppTitleDialogLabel", BottomRight, Point{}, Table{
          {"font", FontOfSize("DialogTitleFont", 34)},
          {"fgColor", "Rillane_Canvas_Red"},
          {"widthLimit", 100},
          {"rotationAngle", Degrees(5)},
          {"visible", false},
      })},
  };
}

TEMPLATE(QuantityMedal) {
  // With `resizeOnSetImage` off, the medal stays 44 by 44 whichever picture is put on it.
  return Table{
      {"resource", "Actor"},
      {"image", "NumberMarker_big.png"},
      {"visible", false},
      {"size", {44, 44}},
      {"resizeOnSetImage", false},
      {"PurchaseQuantityLabel", Placed("AppDialogLabel", Center, {0, -1}, Table{
          {"font", FontOfSize("DialogBoldFont", 24)},
          {"fgColor", "White"},
          {"widthLimit", 28},
      })},
  };
}

namespace {

// The metal picks the picture, so "silver" gives Number_Marker_silver.png. The medal stays hidden,
// as `QuantityMedal` is, until its user shows it.
Value Medal(const char* metal, int quantity) {
  return Table{
      {"resource", "QuantityMedal"},
      {"image", Format("Number_Marker_%s.png", {metal})},
      {"PurchaseQuantityLabel", Table{{"text", std::to_string(quantity)}, {"fgColor", "Rillane_DarkBrown"}}},
  };
}

}  // namespace

TEMPLATE(QuantityMedal_bronze) { return Medal("bronze", 3); }
TEMPLATE(QuantityMedal_silver) { return Medal("silver", 5); }
TEMPLATE(QuantityMedal_gold) { return Medal("gold", 10); }

// Sets no `sells`, so it must be opened with the name of a power-up.
TEMPLATE(BuyPowerupDialog) { return OnePrice(); }
TEMPLATE(BuyPowerupDialog_MultiplePricePoints) { return ThreePrices(PowerupPanel); }
TEMPLATE(BuyPowerupDialog_MultiplePricePointsForLives) { return Packs("Lives", "Get Lives!"); }
TEMPLATE(BuyPowerupDialog_MultiplePricePointsForInfiniteLives) { return Packs("InfiniteLives", "Get Infinite Lives!"); }
// Uses the panels made for lives, with the ticket's picture in "Icon_heart".
TEMPLATE(BuyPowerupDialog_ForTickets) { return Packs("Tickets", "Get Tickets!"); }

// For a player who wants to try again at once.
TEMPLATE(MoreLivesNowDialog) {
  // With a single price button, it sells only the first package of lives.
  const Value dialog = OnePrice(Table{{"sells", "Lives"}, {"titleText", DialogHeading("More Hearts Now")}});
  // Set in the template so that `Fill` doesn't put the general description here.
  dialog["TextLabel"].Set("text", STRINGS("Purchase Lives"));
  dialog["PowerupImage"].Set("scripts", List{"HeartBeatLoop_dialog"});
  return dialog;
}
