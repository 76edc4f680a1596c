// The course of a purchase.

#include "App/Scripts/AppDialogs/Shop/Buying.h"

#include "App/Scripts/AppDialogs/Shop/Confirmation.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Guide/Actions.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/Store.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

namespace {

// The name of a child label and the key of the text it shows.
struct Status {
  const char* label;
  const char* text;
};
constexpr Status kUsingGold = {"ProgressLabel", "Using Gold..."};
constexpr Status kNoMoneySpent = {"CancelledLabel", "Your purchase has been canceled and no money was spent."};
constexpr Status kNoGoldSpent = {"CancelledLabel_Gold", "Your purchase has been canceled and no gold was spent."};
// `ShowStatus` compares addresses, so what it is given must be one of these or null.
constexpr const Status* kStatuses[] = {&kUsingGold, &kNoMoneySpent, &kNoGoldSpent};

// Shows one status in place of the description; null hides them all and brings the description
// back.
void ShowStatus(const Actor& dialog, const Status* shown) {
  // The dialog may be gone by now. One without the progress label was built without
  // `PurchaseLabels`, and its description is left alone.
  if (!dialog || !dialog.FindChild(kUsingGold.label)) return;
  for (const Status* status : kStatuses) {
    if (const Actor label = dialog.FindChild(status->label)) label.visible = status == shown;
  }
  if (const Actor description = dialog.FindChild("TextLabel")) description.visible = !shown;
}

// The animation with particles needs a dialog that has a layer for them; elsewhere a simpler one
// runs.
void Celebrate(const Actor& actor) {
  const Actor dialog = DialogOf(actor.object());
  if (dialog && dialog["hgeParticles"]) AddScriptWithParams(actor, "Animate_GettingShopItem_dialog", dialog);
  else actor.AddScript("Animate_GettingTricks");
}

// The player may have left the dialog while the store was asked.
void Deliver(const Actor& dialog, const Product& product, const BuyOptions& options) {
  ShowStatus(dialog, nullptr);
  if (options.shownOn) Celebrate(options.shownOn);
  // Before the close, since the screen is reached through the dialog.
  if (dialog) AddScriptWithParams(dialog.screen(), "PurchaseWasMade", product.goods.thing);
  if (dialog && !options.staysOpen) {
    const bool isLowest = Actor(CurrentScreenObject()->Dialogs().front()) == dialog;  // else a start dialog shows it
    // The picture flies from the dialog, so it has to start before the dialog closes.
    if (isLowest && IsPowerup(product.goods.thing)) SendHome(dialog.FindChild("PowerupImage"), product.goods);
    dialog.Call("Close");
  }
  // Runs even if the player has left the dialog, because the goods are already booked.
  if (options.then) options.then();
}

void PayMoney(const Actor& dialog, const Product& product, const BuyOptions& options) {
  // The answer may come after this function has returned, so the callback captures by value what
  // it needs.
  const bool hasBegun = BuyWithMoney({.gives = {product.goods}, .once = options.once}, [=](Answer answer) {
    if (answer == Answer::Yes) Deliver(dialog, product, options);
    else ShowStatus(dialog, &kNoMoneySpent);
  });
  // Clears the message that an earlier canceled try may have left.
  if (hasBegun) ShowStatus(dialog, nullptr);
}

void PayGold(const Actor& dialog, const Product& product, const BuyOptions& options) {
  if (!BeginPurchase()) return;
  // At a price of 90 a player with 60 gold lacks 30 and is offered that; one with exactly 90 goes
  // on.
  if (const int missing = product.gold - ThePlayer().Owned("Gold"); missing > 0) {
    // Each way out after `BeginPurchase` has to end the purchase, or the next one couldn't begin.
    // Here it ends before the gold dialog, which may start its own.
    EndPurchase();
    return OfferGold(missing);
  }
  const auto decide = [=](bool isConfirmed) {
    EndPurchase();
    const auto trade = [&] { return options.trade ? options.trade() : BuyWithGold(product, options.once); };
    // The trade is tried only after a yes. If it doesn't come to `Done`, the player gets the same
    // message as after a no.
    if (isConfirmed && trade() == Traded::Done) Deliver(dialog, product, options);
    else ShowStatus(dialog, &kNoGoldSpent);
  };
  // Must come before the question, which may call `decide` at once; otherwise "Using Gold..."
  // would cover the outcome.
  ShowStatus(dialog, &kUsingGold);
  ConfirmGoldPurchase(product, decide);
}

}  // namespace

bool Buy(const Actor& dialog, const Product& product, const BuyOptions& options) {
  // A product without a price in gold is sold for money.
  if (product.gold > 0) PayGold(dialog, product, options);
  else PayMoney(dialog, product, options);
  return true;
}

void ShowPrice(const Actor& button, const std::string& price) {
  // An empty price means the store gave none.
  button.text = price.empty() ? STRINGS("Offline") : price;
  button.active = !price.empty();
}

void ShowPrice(const Actor& button, const Product& product) {
  ShowPrice(button, PriceTextOf(product));
  if (button["GoldIcon"]) button["GoldIcon"].visible = product.gold > 0;
}

// The labels share one place and start hidden, as `ShowStatus` shows at most one at a time.
Value PurchaseLabels(const Value& alignment, Point offset, Point room) {
  const Value labels = Table{};
  for (const Status* status : kStatuses) {
    labels.Set(status->label, PlacedText("AppDialogLabel", status->text, Center, offset, Wrapped(room.x, room.y, Table{
        {"alignTo", alignment},
        {"font", FontOfSize("DialogBoldFont", status == &kUsingGold ? 24 : 18)},
        {"zorder", 1},
        {"visible", false},
    })));
  }
  return labels;
}

Value StrikeThrough(double width) {
  return Placed("Actor", Center, Point{},
                Table{{"color", "Rillane_Canvas_Red"}, {"size", {width, 4}}, {"rotationAngle", Degrees(-18)}});
}

Value BevelledPriceButton(const Value& more) {
  // `more` is merged last, so a caller can move or resize the gold icon.
  return With(Placed("PriceButton", MidBottom, {0, -20}, Table{
      {"image", "ButtonPlastic_Long_Green.png"},
      {"textColor", "Rillane_BrightYellow"},
      {"textHighlightColor", "Rillane_DarkGreen"},
      {"textHighlightAlpha", 255},
      {"textShadowColor", "Rillane_DarkGreen"},
      {"textShadowOffset", {1, 2}},
      {"zorder", 2},
      {"GoldIcon", Table{{"extraScale", 1.3}, {"alignmentOffset", {-30, -2}}}},
  }), more);
}
