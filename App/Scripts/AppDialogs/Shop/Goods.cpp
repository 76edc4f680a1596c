// The pictures of all goods. Their texts have the keys "<thing>" and "<thing>Description".

#include "App/Scripts/AppDialogs/Shop/Goods.h"

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

// A row without a third column uses its ordinary picture as the prize too. That default reads
// `image`, so `image` has to be declared before `asPrize`.
struct Pictures {
  std::string_view thing;
  const char* image;
  const char* asPrize = image;
};

// A new thing needs a row here before it can be shown, or PicturesOf throws. The GoldPackage names
// are put together by PackageName in GoldDialog.cpp and have to match it.
constexpr Pictures kGoods[] = {
    {"Gold",            "Gold_5bars.png",            "Prize_Gold.png"},
    {"GoldPackage1",    "Gold_1bar.png"},
    {"GoldPackage2",    "Gold_3bars.png"},
    {"GoldPackage3",    "Gold_5bars.png"},
    {"GoldPackage4",    "Gold_1bag.png"},
    {"GoldPackage5",    "Chest_opened.png"},
    {"GoldPackage6",    "treasureCave_chest_LargeSuperOpen.png"},
    {"Lives",           "Heart.png"},
    {"InfiniteLives",   "Heart_infinity.png"},
    {"GatePass",        "Passes.png"},
    {"Tickets",         "Ticket.png"},
    {"ContinueToken",   "ContinueToken_small.png",   "Prize_ContinueToken.png"},
    {"Hammer",          "Trick_Hammer.png",          "Prize_Hammer.png"},
    {"Shifter",         "Trick_Shifter.png",         "Prize_Shifter.png"},
    {"SuperMatch",      "Trick_SuperMatch.png",      "Prize_SuperMatch.png"},
    {"GemSwipe",        "Trick_GemSwipe.png"},
    {"MakeWild",        "Trick_MakeWild.png"},
    {"MegaMatch",       "Trick_MegaMatch.png"},
    {"SpinNow",         "Trick_SpinNow.png"},
    {"WildSpin",        "Trick_WildSpin.png"},
    {"SpinSaver",       "Boost_SpinSaver.png",       "Prize_SpinSaver.png"},
    {"StartBurst",      "Boost_StartBurst.png",      "Prize_StartBurst.png"},
    {"MultiplierBonus", "Boost_MultiplierBonus.png", "Prize_MultiplierBonus.png"},
    {"LuckyWilds",      "Boost_LuckyWilds.png",      "Prize_LuckyWilds.png"},
    {"WildBoard",       "Boost_WildBoard.png",       "Prize_WildBoard.png"},
    {"SpecialRed",      "GemSpecialRed.png"},
    {"SpecialGreen",    "GemSpecialGreen.png"},
    {"SpecialBlue",     "GemSpecialBlue.png"},
    {"Discovery",       "PickAxe.png"},
    {"LifeRing",        "Ring_Life.png"},
    {"HintRing",        "Ring_Hint.png"},
};

// Goes through the table from the top, so of two rows for one thing the first would count. The
// reference points into a constant table and stays valid as long as the program runs.
const Pictures& PicturesOf(std::string_view thing) {
  const auto row = std::ranges::find(kGoods, thing, &Pictures::thing);
  if (row == std::end(kGoods)) throw Error("there is no picture of " + Literal(thing));
  return *row;
}

}  // namespace

ON_LOAD {
  Record& images = GlobalRecord("PowerupDialogImages");
  for (const Pictures& row : kGoods) {
    // The same table under plain keys, for whoever reads the record instead of calling the
    // functions below. "Hammer" leads to Trick_Hammer.png and "Hammer_prize" to Prize_Hammer.png,
    // while "GemSwipe_prize" falls back to Trick_GemSwipe.png.
    images.Set(row.thing, row.image);
    images.Set(std::string(row.thing) + "_prize", row.asPrize);
  }
}

// The pointer is to a string constant, so the caller may keep it and must not free it.
const char* ImageOf(std::string_view thing) { return PicturesOf(thing).image; }
const char* PrizeImageOf(std::string_view thing) { return PicturesOf(thing).asPrize; }

std::string NameOf(const std::string& thing) { return STRINGS(thing); }
std::string DescriptionOf(const std::string& thing) { return STRINGS(thing + "Description"); }

std::string AmountText(const Goods& goods) {
  // The amount of infinite lives is a time in minutes and not a count, so it has to be caught
  // before the "x" is put in front.
  if (goods.thing == "InfiniteLives") return Format(STRINGS("Goods.Minutes"), {goods.amount});
  // A thing that isn't named in this function gets the "x", so one that is measured rather than
  // counted needs a case of its own.
  return (goods.thing == "Gold" ? "" : "x") + Int2Comma(goods.amount);
}

Value GoodsPicture(double side, const Value& alignment, Point offset, const Value& more) {
  // The picture is often set later, as in Preshow_GoldPackageView. With resizeOnSetImage off the
  // actor keeps its square side then, instead of taking the size of the image file. `more` comes
  // last and can override even the size.
  return With(Placed("Actor", alignment, offset, Table{{"size", {side, side}}, {"resizeOnSetImage", false}}), more);
}
