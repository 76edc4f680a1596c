// The shop: the packs that are on, gold, lives and power-ups, under four tabs. It stays open while the player buys.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "App/Scripts/AppDialogs/Shop/GoldDialog.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/AppDialogs/Shop/TabbedDialog.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Fills one scrolling list from a table of shelves, each with a tab and a function that adds its
// rows. A tapped tab leaves its `filterTag` on the dialog, and Refill clears the list and runs the
// shelves that match. Rows are spawned from the templates here and filled by their Preshow
// scripts. A pack's row also watches its pack and has the list refilled when the pack is over.
MODULE(AppDialogs)

namespace {

// `picture` becomes the name of the child, so the Preshow scripts and SparkleRow must use the same
// one. SparkleRow also needs the `hgeParticles` layer.
Value ShopRow(const char* picture, const Value& button) {
  const Value row = With(BoxRow(112), Table{
      {"hgeParticles", Table{{"class", "hgeParticleLayer"}, {"zorder", 10}}},
      {"ShopItemName", RowTitle()},
      {"ShopItemDescription", RowDescription(66)},
      {picture, GoodsPicture(50, Center, {kRowRightColumn, 32},
                             Table{{"alignTo", TopRight}, {"scripts", {"SparkleLoop"}}})},
  });
  return With(row, FramedRowButton("PriceButton", BottomRight, {kRowRightColumn, -29},
                             With(button, Table{{"clickUpSound", "coin_magic_03.ogg"}})));
}

}  // namespace

TEMPLATE(ShopHeaderView) { return HeaderRow(); }

TEMPLATE(ShopOfferView) { return ShopRow("OfferImage", Table{{"text", STRINGS("Get")}}); }

TEMPLATE(ShopItemProductView) {
  // The price is moved 13 to the left and kept to a width of 44, which leaves the right end of the
  // button to the gold icon.
  return ShopRow("ShopItemImage", Table{
      {"textAlignmentOffset", {-13, 0}},
      {"textWidthLimit", 44},
      {"GoldIcon", PlacedImage("Gold_1bar.png", MidRight, {-3, -1}, Table{{"size", {38, 38}}})},
      {"SaleTag", Table{{"resource", "SaleTag"}}},
  });
}

ON_LOAD {
  for (const Pack* pack : kPacks) GlobalRecord("ShopOfferImages").Set(pack->kind.name, pack->kind.image);
}

SCRIPT(Preshow_ShopOfferView, Actor view, std::string productName) {
  const Value image = GlobalRecord("ShopOfferImages").Get(productName);
  // A pack without a recorded image hides its whole row, not just the picture.
  view.visible = static_cast<bool>(image);
  if (image) view["OfferImage"].image = image;
}

SCRIPT(Preshow_ShopItemProductView, Actor view, std::string price, int amount, std::string productName,
       std::string descriptionText, std::string productFullName, bool isSale) {
  view.name = productName;
  view["ShopItemImage"].image = ImageOf(productName);
  view["ShopItemName"].text = productFullName + " " + AmountText({productName, amount});
  view["ShopItemDescription"].text = descriptionText;
  ShowPrice(view["PriceButton"], price);
  view["PriceButton"]["SaleTag"].visible = isSale;
}

namespace {

void Refill(const Actor& dialog);

void AddHeader(const Actor& dialog, const char* key) {
  AddRow(dialog, "ShopHeaderView")["HeaderName"].text = STRINGS(key);
}

// Its button leads to the pack's own dialog. The row goes when the pack is bought or over.
void AddPack(const Actor& dialog, const Pack& pack) {
  const Actor row = AddRow(dialog, "ShopOfferView");
  row.name = pack.kind.name;
  RunScriptWithParams(row, "Preshow_ShopOfferView", pack.kind.name);
  row["ShopItemName"].text = pack.GetTitleText();
  row["ShopItemDescription"].text =
      Format(STRINGS("Shop.Pack"), {Int2Comma(pack.Gold()), Int2Comma(pack.RegularGold())});
  row["PriceButton"]["action"] = pack.kind.name;
  // Refill removes this row as well, so nothing may follow it in the lambda. The new list leaves
  // out a pack that is off, so the refill does not repeat itself.
  row.ApplyProperties(Table{{"Tick", [dialog, &pack] { if (!pack.IsOn()) Refill(dialog); }}});
}

void AddItem(const Actor& dialog, const Product& product) {
  const Actor row = AddRow(dialog, "ShopItemProductView");
  const auto& [thing, amount] = product.goods;
  // Present_ShopDialog finds the rows that sparkle by this tag.
  row.tag = "ShopDialogItem";
  RunScriptWithParams(row, "Preshow_ShopItemProductView", PriceTextOf(product), amount, thing, DescriptionOf(thing),
                      NameOf(thing), /*isSale=*/false);
  // The lambda keeps its own copy of the product, since the reference need not last beyond this
  // call while the button does.
  row["PriceButton"].ApplyProperties(Table{{"OnButtonClick", [dialog, row, product](Actor) {
    return Buy(dialog, product, {.staysOpen = true, .shownOn = row["ShopItemImage"]});
  }}});
}

void AddGold(const Actor& dialog) {
  // The header appears just when at least one pack will follow it.
  if (std::ranges::any_of(kPacks, &Pack::IsOn)) AddHeader(dialog, "Offers");
  for (const Pack* pack : kPacks) {
    if (pack->IsOn()) AddPack(dialog, *pack);
  }
  AddHeader(dialog, "Gold");
  AddGoldRows(dialog, "GoldPackageView_Shop", /*staysOpen=*/true);
}

void AddLives(const Actor& dialog) {
  AddHeader(dialog, "Lives");
  for (const char* thing : {"Lives", "InfiniteLives"}) {
    for (const Product& product : ProductsOf(thing)) AddItem(dialog, product);
  }
}

void AddPowerups(const Actor& dialog) {
  AddHeader(dialog, "Powerups");
  // A power-up is offered in its first product alone. `front` needs a list that is not empty, so
  // each unlocked power-up must have a product.
  for (const std::string& powerup : UnlockedPowerups()) AddItem(dialog, ProductsOf(powerup).front());
  AddItem(dialog, ProductsOf("ContinueToken").front());
}

struct Shelf {
  const char* tab;
  std::string_view filterTag;  // the empty one shows all others
  void (*add)(const Actor& dialog);
};
// The order here is that of the tabs and also of the sections under ALL. ALL has no `add` of its
// own. A further shelf also needs its `FilterButton` among the buttons of the dialog class.
constexpr Shelf kShelves[] = {
    {"ALL", ""},
    {"GOLD", "Gold", AddGold},
    {"LIVES", "Lives", AddLives},
    {"POWERUPS", "Powerups", AddPowerups},
};

void Refill(const Actor& dialog) {
  const std::string filter = dialog["filterTag"].String();
  ListOf(dialog).RemoveRows();
  for (const Shelf& shelf : kShelves) {
    // An empty filter lets each shelf through, so `add` is tested first: ALL has none to call.
    // With "Gold" just AddGold runs.
    if (shelf.add && (filter.empty() || filter == shelf.filterTag)) shelf.add(dialog);
  }
}

void OpenTab(Actor dialog, Actor tab) {
  SelectTab(tab);
  // This must come before Refill, which reads the filter from the dialog.
  dialog["filterTag"] = tab["filterTag"];
  Refill(dialog);
}

const DialogClass shop("ShopDialog", {
    .open = [](Actor dialog) {
      SetSeen("NewsFeed", "ShopButton");
      OpenTab(dialog, dialog["FilterPanel"]["FilterButton1"]);
    },
    .buttons = {{"FilterButton1", OpenTab}, {"FilterButton2", OpenTab}, {"FilterButton3", OpenTab},
                {"FilterButton4", OpenTab}},
});

}  // namespace

TEMPLATE(ShopDialog) {
  const Value dialog = TabbedDialog("Rillane Shop");
  for (int i = 0; const Shelf& shelf : kShelves) {
    const Value tab = TabButton("ShopTabButton", shelf.tab, i, std::ssize(kShelves));
    // The position counts from 0 and the name from 1: the line above uses `i` before it is raised
    // here, so the first tab has position 0 and is `FilterButton1`.
    dialog["FilterPanel"].Set(Format("FilterButton%d", {++i}), With(tab, Table{{"filterTag", shelf.filterTag}}));
  }
  return dialog;
}

SCRIPT(Present_ShopDialog, Actor dialog) {
  for (const Actor& row : ListedRows(dialog)) {
    // SparkleRow waits after each row, and a tab tapped meanwhile clears the list, so a row is
    // checked before its tag is read. Headers and pack rows do not have the tag.
    if (row && Value(row.tag) == "ShopDialogItem") SparkleRow(row, "ShopItemImage");
  }
}
