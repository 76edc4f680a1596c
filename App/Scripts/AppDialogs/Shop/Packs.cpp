// The dialogs of the packs. Each asks for a connection until the store has given the price; then it shows the offer,
// and never reads it again.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Builds the templates of three packs on one frame, PackDialog, which takes a pack, a table of
// parts and a function that fills in the offer. A dialog starts with the offline text and a hidden
// buy button. Its Tick then asks for the price text, and once that is not empty it swaps the two
// and calls the function. The dialog's `hasShownFullText` ends the asking. The welcome pack and
// the gift pack share their parts, while the offer pack's templates are put together and named at
// load.
MODULE(AppDialogs)

namespace {

constexpr const char* kOfflineText =
    "Make sure you're connected to the Internet in order to see this great deal on gold!";

// Its middle lies so far from the middle of the dialog's upper edge.
Value At(const char* base, Point place, const Value& more) {
  return With(Placed(base, Center, place, Table{{"alignTo", MidTop}}), more);
}

Value Words(const char* base, Point place, int fontSize, double widthLimit, const Value& more = {}) {
  return At(base, place,
            With(Table{{"font", FontOfSize("DialogBoldFont", fontSize)}, {"widthLimit", widthLimit}}, more));
}

Value Amount(double y, const Value& more = {}) {
  return With(Words("AppDialogBigBoldLabel_white", {0, y}, 56, 270, Table{
      {"fgColor", "Rillane_DarkBlue"},
      {"highlightColor", "White"},
      {"shadowColor", "White"},
      {"shadowOffset", {2, 2}},
  }), more);
}

Value OfflineText(double y, double height) {
  return TextAt("AppDialogBoldLabel", kOfflineText, y, Wrapped(260, height, Table{{"fontSize", 22}}));
}

Value SaleTag(const char* base, Point place) {
  return At(base, place, Table{
      {"size", {104, 104}},
      {"zorder", 3},
      {"localizedLabel", Wrapped(62, 52, Table{
          {"font", FontOfSize("DialogBoldFont", 26)},
          {"alignmentOffset", {0, 0}},
          {"rotationAngle", Degrees(-15)},
      })},
  });
}

// `format` is a key for STRINGS, and the percentage goes into the text found there. At 0 or below
// the tag is hidden, so callers can pass 0 for "no sale".
void ShowSaleTag(const Actor& dialog, const char* format, int percent) {
  dialog["saleTag"].visible = percent > 0;
  dialog["saleTag"]["localizedLabel"].text = Format(STRINGS(format), {percent});
}

// A setting that is no number counts as 0, which hides the sale tag. The clamp comes before the
// cast because a double beyond the range of int has no defined conversion. 33.9 gives 33, -5 gives
// 0 and 1500 gives 1000.
int PercentOf(const std::string& setting) {
  const Value percent = CONFIG::RetrieveConst(setting);
  return percent.IsNumber() ? static_cast<int>(std::clamp(percent.Number(), 0.0, 1000.0)) : 0;
}

using ShowOffer = void (*)(const Actor& dialog, const std::string& price);

// `parts` has the `GetButton`. A true `offlineSetting` keeps the offer from being shown until the dialog closes.
Value PackDialog(const Pack& pack, ShowOffer showOffer, const Value& parts, const char* offlineSetting = nullptr) {
  // Runs on each tick of the dialog. It holds the pack by reference, so the pack must outlive the
  // dialog; a pack made inside a function would not do.
  const auto awaitPrice = [&pack, showOffer, offlineSetting](Actor dialog) {
    // The flag is set without showing anything, so the offline text and its button stay and the
    // buy button remains hidden. It also sticks: should the setting turn false later, the next
    // line still returns.
    if (offlineSetting && CONFIG::RetrieveConst(offlineSetting) == true) dialog["hasShownFullText"] = true;
    if (dialog["hasShownFullText"]) return;
    const std::string price = pack.GetPriceText();
    // No price yet: nothing has been changed, so the next tick simply asks again.
    if (price.empty()) return;
    dialog["hasShownFullText"] = true;
    dialog["NoThanksButton"].visible = dialog["descriptionLabel"].visible = false;
    dialog["GetButton"].visible = true;
    showOffer(dialog, price);
  };
  const auto buy = [&pack] {
    pack.Purchase();
    return true;
  };
  // A pack comes unasked, and the button lies where others were: a tap that was meant for those buys nothing.
  const auto sleepAtFirst = [](Actor button) {
    button.active = false;
    ScriptDelay(800, "DialogTimers");
    button.active = true;
  };
  // The result is dropped on purpose of the next step: the additions are meant to land in the
  // table inside `parts`, which is merged into the dialog below. Were With to work on a copy here,
  // the button would have neither its click handler nor its hidden start.
  With(parts["GetButton"], Table{
      {"visible", false},
      {"buttonClosesDialog", true},
      {"scripts", {sleepAtFirst}},
      {"OnButtonClick", buy},
  });
  // `parts` is merged last, so it wins over the defaults here. The offer pack uses this: its own
  // `descriptionLabel` at 290 takes the place of the one at 270.
  return With(TitledDialog("", Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"Tick", awaitPrice},
      {"descriptionLabel", OfflineText(270, 110)},
      {"NoThanksButton", With(OkayButton(), Table{{"image", "ButtonPlastic_Short_Orange.png"}})},
  }), parts);
}

// The welcome pack and the power pack give more gold than their price usually buys.

Value MoreGoldParts(const Pack& pack) {
  // The amounts have no text yet and the strike is hidden; ShowMoreGold fills them by these names,
  // so a renamed child must be renamed there too. The button's own text becomes the price, and its
  // child `BuyNow` has a separate place below.
  return Table{
      {"titleText", With(DialogHeading(""), Table{{"text", pack.GetTitleText()}})},
      {"gold", PlacedImage("Gold_1bag_big.png", MidTop, {0, 64})},
      {"saleTag", SaleTag("SunTag", {-102, 102})},
      {"amountLabelNew", Amount(218)},
      {"amountLabelOld", Words("AppDialogBoldLabel", {0, 282}, 32, 270)},
      {"strike", With(StrikeThrough(70), Table{{"alignmentOffset", {0, 70}}, {"visible", false}})},
      {"GetButton", Placed("BuyNowButton", MidBottom, {0, -26}, Table{
          {"font", FontOfSize("DialogTitleFont", 30)},
          {"textAlignmentOffset", {0, -21}},
          {"BuyNow", Table{{"alignmentOffset", {0, 14}}, {"fontSize", 28}, {"widthLimit", 156}}},
      })},
  };
}

// The string keys are made from the pack's name, so a pack shown this way needs both an
// `AmountLabelOldFMT` and an `AmountLabelNewFMT` text under its name.
void ShowMoreGold(const Actor& dialog, const Pack& pack, const std::string& price) {
  const std::string regular = Int2Comma(pack.RegularGold()), offered = Int2Comma(pack.Gold());
  dialog["GetButton"].text = price;
  dialog["amountLabelOld"].text = Format(STRINGS(std::string(pack.kind.name) + "AmountLabelOldFMT"), {regular});
  dialog["amountLabelNew"].text = Format(STRINGS(std::string(pack.kind.name) + "AmountLabelNewFMT"), {offered});
  // Equal amounts mean there is nothing extra to show. With 1,000 against 1,200 the old amount is
  // struck and the new one appears; with 1,000 against 1,000 just the old label stays, without its
  // strike.
  dialog["amountLabelNew"].visible = dialog["strike"].visible = offered != regular;
}

}  // namespace

TEMPLATE(WelcomePackDialog) {
  // It captures nothing, as it must to become the plain function pointer ShowOffer; the pack is
  // therefore named in the body.
  const auto showOffer = [](const Actor& dialog, const std::string& price) {
    ShowMoreGold(dialog, welcomePack, price);
    ShowSaleTag(dialog, "WelcomePackPriceSaleMoreFMT", welcomePack.PercentMore());
  };
  return PackDialog(welcomePack, showOffer, MoreGoldParts(welcomePack));
}

TEMPLATE(BuyPowerupDialog_GiftPack) {
  const auto showOffer = [](const Actor& dialog, const std::string& price) { ShowMoreGold(dialog, giftPack, price); };
  return PackDialog(giftPack, showOffer, MoreGoldParts(giftPack));
}

// The screen knows the open dialog by the name that all purchases share.
SCRIPT(Preshow_BuyPowerupDialog_GiftPack, Actor dialog, std::string packageName) {
  dialog.name = "BuyPowerupDialog";
  // The gift pack's tag is set here and not with the price, because the percentage hangs on the
  // package name, which ShowMoreGold does not get.
  ShowSaleTag(dialog, "GiftPackPriceSaleMoreFMT", PercentOf("GiftPack_PercentOff_" + packageName));
}

// The offer pack costs less than its gold usually does. It has three layouts, each on five backgrounds.

namespace {

// The letter goes into the names of the templates and of their images. The heights count from the
// dialog's upper edge.
struct OfferLayout {
  const char* letter;
  const char* gold;
  double goldY, amountY;
  Point tag;
  double lean;  // of its texts, in degrees
};
// C turns the order round: its amount lies at 88, above the gold at 182, while A has the gold at
// 100 and the amount at 202. B alone leans.
constexpr OfferLayout kLayouts[] = {
    {"A", "treasureCave_chest_LargeGold.png", 100, 202, {-106, 56}, 0},
    {"B", "Gold_5bars_big.png",               100, 194, {-106, 56}, -4},
    {"C", "Gold_1bag_big.png",                182, 88,  {-102, 184}, 0},
};

// By the number of the variant.
constexpr const char* kBackgrounds[] = {"WelcomePack", "FirstTimeSpender", "LapsedMedium", "LapsedLarge",
                                        "LapsedLarge"};

// Variants count from 1, so the index is one less, and a variant outside 1 to 5 would read past
// the array. Layout B with variant 3 gives "DialogLapsedMedium_TemplateB_Back.png".
std::string Background(const OfferLayout& layout, int variant) {
  return Format("Dialog%s_Template%s_Back.png", {kBackgrounds[variant - 1], layout.letter});
}

void ShowLowerPrice(const Actor& dialog, const std::string& price) {
  const int percent = offerPack.PercentOff();
  ShowSaleTag(dialog, "WelcomePackPriceSaleFMT", percent);
  dialog["amountLabelNew"].text = Format(STRINGS("GiftPackAmountLabelNewFMT"), {Int2Comma(offerPack.Gold())});
  dialog["amountLabelOld"].text = offerPack.GetPreDiscountPriceText();
  // Without a discount the old price would say nothing new, so it hides under the same condition
  // as the sale tag.
  dialog["amountLabelOld"].visible = percent > 0;
  dialog["priceLabel"].text = price;
}

Value OfferPackDialog(const OfferLayout& layout) {
  const Value leaning = Table{{"rotationAngle", Degrees(layout.lean)}};
  // The strike is a child of the label, so showing or hiding the old price takes care of both.
  const Value oldPrice = With(Words("AppDialogBoldLabel", {-88, 280}, 24, 80, leaning),
                              Table{{"visible", false}, {"strike", StrikeThrough(80)}});
  // Variant 1 gives the base its background, and the numbered templates replace it. The price has
  // a label of its own here, so the button needs no `BuyNow` child.
  return PackDialog(offerPack, ShowLowerPrice, Table{
      {"image", Background(layout, 1)},
      {"gold", At("Actor", {0, layout.goldY}, Table{{"image", layout.gold}})},
      {"saleTag", SaleTag("SunTag", layout.tag)},
      {"amountLabelNew", Amount(layout.amountY, leaning)},
      {"amountLabelOld", oldPrice},
      {"priceLabel", Words("AppTitleDialogLabel", {34, 280}, 50, 150, leaning)},
      {"descriptionLabel", OfflineText(290, 90)},
      {"GetButton", PlacedText("BuyNowButton", "Buy Now!", MidBottom, {0, -24}, Table{
          {"image", Format("Dialog_GiftPack_Template%s_BuyButton.png", {layout.letter})},
          {"font", FontOfSize("DialogTitleFont", 34)},
          {"textWidthLimit", 150},
          {"textAlignmentOffset", {0, -3}},
          {"textShadowColor", "Rillane_DarkBrown"},
          {"textHighlightColor", "Rillane_DarkBrown"},
          {"BuyNow", kNoChild},
      })},
  }, "OfferPack_ShowOffline");
}

}  // namespace

// Makes 18 templates: a base for each of the three layouts, and five variants of each base.
ON_LOAD {
  for (const OfferLayout& layout : kLayouts) {
    const std::string base = std::string("OfferPackDialog") + layout.letter;
    DefineTemplate(base, With(OfferPackDialog(layout), Table{{"name", base}}));
    for (int variant = 1; variant <= std::ssize(kBackgrounds); ++variant) {
      const std::string name = Format("%s_OfferPack_0%d", {base, variant});
      // A variant names its base as `resource` and states just what differs. For layout B and
      // variant 3 the name is "OfferPackDialogB_OfferPack_03".
      const Value properties = Table{{"name", name}, {"resource", base}, {"image", Background(layout, variant)}};
      // Variants 3 to 5 of layout C, those on the Lapsed backgrounds, have the moon in the sun's
      // place. The tag has to be set before the template is defined below.
      const bool isNight = base.ends_with('C') && variant >= 3;
      if (isNight) properties.Set("saleTag", SaleTag("MoonTag", layout.tag));
      DefineTemplate(name, properties);
    }
  }
}
