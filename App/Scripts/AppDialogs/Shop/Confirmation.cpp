/*
 * Asks the player to confirm a purchase in gold, unless an earlier yes came with the box ticked.
 * `ConfirmGoldPurchase` either answers at once or opens the dialog with the goods, the price and
 * the function that takes the answer. `Fill` writes these into the dialog and leaves `answer` for
 * the buttons to call. Two seen flags last beyond the dialog: one stops the question, the other
 * only sets how the box starts out.
 */
#include "App/Scripts/AppDialogs/Shop/Confirmation.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Question.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kHideConfirmation = "HideGoldConfirmation";  // a seen flag, and its category
constexpr const char* kWasConfirmationShown = "HideGoldConfirmationDefault";

// The parameters come in the order in which `ConfirmGoldPurchase` passes them.
void Fill(Actor dialog, std::string thing, int amount, int price, Value decide) {
  const Actor box = dialog["DontShowAgainCheckBox"];
  // The box reads this flag when it spawns, so setting it here changes only how the box looks at
  // later openings.
  SetSeen(kHideConfirmation, kWasConfirmationShown, true);
  dialog["answer"] = MakeFunction([box, decide](bool isConfirmed) {
    // An unticked box stores false, so the question comes again next time.
    if (isConfirmed) SetSeen(kHideConfirmation, kHideConfirmation, box.frame != 0);
    if (decide) decide.Call({isConfirmed});
  });
  dialog["PowerupImage"].image = ImageOf(thing);
  dialog["PowerupImage"]["PurchaseQuantityLabel"].text = AmountText({thing, amount});
  dialog["ConfirmationLabel"].text = Format(STRINGS("Shop.Confirm"), {NameOf(thing), Int2Comma(price)});
}

// The name has to match the button that the template builds with `FramedFoot`.
const DialogClass confirmation("ConfirmGoldPurchaseDialog", Question("YesButton", Fill));

// It is ticked the first time, so a player who leaves it alone is asked only once. It counts only with a yes.
Value DontShowAgainCheckBox() {
  return Placed("AppCheckBox", BottomLeft, {58, -86}, Table{
      {"shortcutKey", "u"},
      {"OnPostSpawn", [](Actor box) { box.frame = !HasSeen(kHideConfirmation, kWasConfirmationShown); }},
      {"OnButtonClick", OwnClick([](Actor box) { box.frame = box.frame == 0; })},
  });
}

}  // namespace

void ConfirmGoldPurchase(const Product& product, const std::function<void(bool)>& decide) {
  // Here `decide` runs before this function returns, so a caller must have finished its own
  // preparations.
  if (HasSeen(kHideConfirmation, kHideConfirmation)) return decide(true);
  // Wrapped as a `Value` so that it can travel among the dialog's parameters.
  const Value answer = MakeFunction([decide](bool isConfirmed) { decide(isConfirmed); });
  ShowDialog("ConfirmGoldPurchaseDialog", {product.goods.thing, product.goods.amount, product.gold, answer});
}

TEMPLATE(ConfirmGoldPurchaseDialog) {
  const Foot yes = FramedFoot("YesButton", "Yes", Table{{"enterKey", true}});
  // The picture and the text are left empty because `Fill` supplies them on opening.
  return MessageDialog({.head = "Confirm Purchase",
                        .picture = {"PowerupImage", "", With(Swaying(), Table{
                            {"alignmentOffset", {-30, 114}},
                            {"PurchaseQuantityLabel", Placed("AppTitleDialogLabel", MidLeft, {6, 6}, Table{
                                {"alignTo", MidRight}, {"fontSize", 32}, {"widthLimit", 90}})},
                        })},
                        .text = {"ConfirmationLabel", "", Table{{"fontSize", 25}}},
                        .foot = {yes.buttons, 129}}, Table{
      {"PowerUpShadow", PlacedImage("PowerUpShadow.png", MidTop, {-30, 162})},
      {"DontShowAgainCheckBox", DontShowAgainCheckBox()},
      {"DontShowAgainLabel", PlacedText("AppDialogLabel", "Don't Show Again", MidLeft, {98, -102}, Table{
          {"alignTo", BottomLeft},
          {"font", FontOfSize("MapButtonFont", 20)},
          {"widthLimit", 190},
      })},
  });
}
