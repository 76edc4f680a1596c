#include "App/Scripts/AppDialogs/Shop/Confirmation.h"

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kHideConfirmation = "HideGoldConfirmation";  // a seen flag, and its category
constexpr const char* kWasConfirmationShown = "HideGoldConfirmationDefault";

void FillConfirmation(Actor dialog, std::string thing, int amount, int price, Value decide) {
  dialog["decide"] = decide;
  dialog["PowerupImage"].image = ImageOf(thing);
  dialog["PowerupImage"]["PurchaseQuantityLabel"].text = AmountText({thing, amount});
  dialog["ConfirmationLabel"].text = Format(STRINGS("Shop.Confirm"), {NameOf(thing), Int2Comma(price)});
}

void Decide(const Actor& dialog, bool isConfirmed) {
  const Value decide = dialog["decide"];
  dialog["decide"] = nullptr;
  if (decide) decide.Call({isConfirmed});
}

const DialogClass confirmation("ConfirmGoldPurchaseDialog", {
    .open = FillConfirmation,
    .buttons = {{"YesButton", [](Actor dialog) { Decide(dialog, true); }}},
    .close = [](Actor dialog) { Decide(dialog, false); },
});

void HideConfirmation(const Actor& box, bool isHidden) {
  box.frame = isHidden;
  SetSeen(kHideConfirmation, kHideConfirmation, isHidden);
}

// It is ticked the first time, so a player who leaves it alone is asked only once.
Value DontShowAgainCheckBox() {
  return Placed("AppCheckBox", BottomLeft, {58, -86}, Table{
      {"shortcutKey", "u"},
      {"OnPostSpawn", [](Actor box) {
         if (HasSeen(kHideConfirmation, kWasConfirmationShown)) return;
         SetSeen(kHideConfirmation, kWasConfirmationShown, true);
         HideConfirmation(box, true);
       }},
      {"OnButtonClick",
       OwnClick([](Actor box) { HideConfirmation(box, !HasSeen(kHideConfirmation, kHideConfirmation)); })},
  });
}

}  // namespace

void ConfirmGoldPurchase(const Product& product, const std::function<void(bool)>& decide) {
  if (HasSeen(kHideConfirmation, kHideConfirmation)) return decide(true);
  const Value answer = MakeFunction([decide](bool isConfirmed) { decide(isConfirmed); });
  ShowDialog("ConfirmGoldPurchaseDialog", {product.goods.thing, product.goods.amount, product.gold, answer});
}

TEMPLATE(ConfirmGoldPurchaseDialog) {
  return TitledDialog("ConfirmGoldPurchaseDialog", "Confirm Purchase", Table{
      {"DialogInsert", DialogInsert(60, 236)},
      {"PowerUpShadow", PlacedImage("PowerUpShadow.png", MidTop, {-30, 170})},
      {"PowerupImage", GoodsPicture(100, MidTop, {-30, 78}, Table{
          {"scripts", {"DialogButtonGroove"}},
          {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel", MidLeft, {6, 6},
                                           Table{{"alignTo", MidRight}, {"widthLimit", 90}})},
      })},
      {"ConfirmationLabel", Placed("AppDialogBoldLabel", Center, {0, 30},
                                   Wrapped(230, 80, Table{{"font", FontOfSize("DialogFont", 25)}}))},
      {"DontShowAgainCheckBox", DontShowAgainCheckBox()},
      {"DontShowAgainLabel", PlacedText("AppDialogLabel", "Don't Show Again", MidLeft, {98, -102}, Table{
          {"alignTo", BottomLeft},
          {"font", FontOfSize("MapButtonFont", 20)},
          {"widthLimit", 190},
      })},
      {"ButtonBevel", ButtonBevel()},
      {"YesButton", BevelledButton("Yes", Table{{"enterKey", true}})},
  });
}
