// The gate into the next land: what it asks for, and the two ways round its price.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Shop/Buying.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Lands/LandPictures.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

// Shows the gate after the player's open land and decides which ways through it are on offer. Fill
// compares the gate's costs with what the player owns and sets the rows, texts and buttons from
// that. Gems open the gate directly, while the pass and the friends each have a dialog of their
// own that finds the gate dialog again by its name, to close it after a purchase or to fill it
// anew after the friends were asked.
MODULE(AppDialogs)

namespace {

constexpr const char* kGateDialog = "UnlockMoreLevelsDialog";
// The template has this many cost rows, WhiteBox1 to WhiteBox3. WhiteBox4 belongs to the level to
// beat, so a further cost row would need another name and place.
constexpr int kCostRows = 3;

void Mark(const Actor& label, const std::string& text, bool isMet) {
  label.text = text;
  label.parent()["CheckBox"].image = isMet ? "Check.png" : "X.png";
}

// True when he has enough of all.
bool ShowCosts(const Actor& dialog, const std::vector<Goods>& costs) {
  // Rows beyond the costs are hidden, and they are skipped before costs[row - 1] would read past
  // the end. With no costs at all the three rows vanish and the result is true, which is how a
  // free gate counts as paid for.
  for (size_t row = 1; row <= kCostRows; ++row) {
    const Actor box = dialog[Format("WhiteBox%d", {row})];
    box.visible = row <= costs.size();
    if (!box.visible) continue;
    const Goods& cost = costs[row - 1];
    // A row stays active only while its gems are lacking, since its click shows the bubble that
    // says so.
    box.active = !Gates::IsSocketFilled(cost);
    box[Format("GemTypeImage%d", {row})].image = "Gem" + cost.thing + ".png";
    Mark(box[Format("QuantityLabel%d", {row})], Int2Comma(ThePlayer().Owned(cost.thing)) + "/" + Int2Comma(cost.amount),
         Gates::IsSocketFilled(cost));
  }
  return std::ranges::all_of(costs, Gates::IsSocketFilled);
}

std::string WayWithoutGems() {
  if (Gates::HasAskedFriends()) return STRINGS("Gate.FriendsAsked");
  return Format(STRINGS("Gate.WinsToGo"), {Gates::WinsToGo()});
}

// Both the price shown and the purchase come from here, so they agree. The list of products must
// not be empty, as front() needs an element.
Product GatePass() { return ProductsOf("GatePass").front(); }

// In place of the costs he sees the gate.
void ShowFreeGate(const Actor& dialog, int land) {
  dialog["TextLabel"].text = STRINGS("Gate.Free");
  dialog["DialogInsert"].size = {250, 264};
  dialog["Gate"].image = PictureOfLand("Gate_%d.png", land);
  dialog["Gate"].visible = true;
  // The insert now reaches from 107 down to 107 + 264 = 371, so the level's row moves from 228 to
  // 316 and, being 35 high, still ends inside it at 351.
  dialog["WhiteBox4"].alignmentOffset = {0, 316};
}

void Fill(Actor dialog) {
  const int land = ThePlayer().OpenLand();
  // The costs are those of the land behind the gate, hence land + 1. A gate without costs gives
  // hasGems true, so it is never short, and once the player stands at it the button that opens it
  // with gems appears.
  const bool isAtGate = Gates::Waiting() != 0, isFree = Gates::CostOf(land + 1).empty();
  const bool hasGems = ShowCosts(dialog, Gates::CostOf(land + 1));
  const bool isShort = isAtGate && !hasGems;
  Mark(dialog["WhiteBox4"]["BeatLevelLabel"], Format(STRINGS("Beat Level %d"), {LastLevelOfLand(land)}), isAtGate);
  dialog["PaySpecialsButton"].visible = isAtGate && hasGems;
  dialog["UnlockNowButton"].visible = isShort && ThePlayer().Owned("Gold") >= GatePass().gold;
  // Reads the two buttons' visibility set just above, so it has to follow them. The hint appears
  // when neither button offers a way through and the gate is not free.
  dialog["TextLabel_bottom"].visible =
      !isFree && !dialog["PaySpecialsButton"].visible && !dialog["UnlockNowButton"].visible;
  dialog["AskFriendsButton"].visible = isShort && IsSignedIn() && HasFriends() && !Gates::HasAskedFriends();
  // A free gate is never short, so these two lines do not both write the TextLabel.
  if (isFree) ShowFreeGate(dialog, land + 1);
  if (isShort) dialog["TextLabel"].text = WayWithoutGems();
}

// The map opens the gate when no dialog is left.
void PayWithGems(Actor dialog) {
  if (Gates::OpenWithGems()) dialog.StopDialog(dialog);
}

const DialogClass gateDialog(kGateDialog, {
    .open = Fill,
    .buttons = {{"PaySpecialsButton", PayWithGems},
                {"UnlockNowButton", [] { ShowDialog("UnlockNowDialog"); }},
                {"AskFriendsButton", [] { ShowDialog("AskFriendsDialog_levels"); }}},
});

Value Text(const char* key, double y, double height, double fontSize) {
  return PlacedText("TextLabel", key, Center, {0, y},
                    Wrapped(264, height, Table{{"alignTo", MidTop}, {"fontSize", fontSize}}));
}

// Rows stand 38 apart, at 114, 152, 190 and 228 for the numbers 1 to 4, and are 35 high. The
// CheckBox keeps its size when Mark swaps the image, and Mark reaches it as a sibling of the
// label, so each content label must lie directly in the row.
Value Row(int number, const Value& content) {
  return With(Placed("Actor", MidTop, {0, 76.0 + 38 * number}, Table{
      {"size", {210, 35}},
      {"CheckBox", PlacedImage("X.png", MidLeft, {}, Table{{"size", {28, 28}}, {"resizeOnSetImage", false}})},
  }), content);
}

Value RowLabel(double x, double width) {
  return Placed("AppTitleDialogLabel", MidLeft, {x, 0}, Table{{"fontSize", 22}, {"widthLimit", width}});
}

Value CostRow(int number) {
  const Value gem = Table{{"size", {30, 30}}, {"resizeOnSetImage", false}};
  // The whole row is the button, and its children carry the row's number because ShowCosts looks
  // them up as GemTypeImage2 or QuantityLabel2.
  return Row(number, Table{
      {"resource", "Button"},
      {"image", ""},
      {"OnButtonClick", OwnClick([](Actor) { ShowBubble("MoreLevelsDialog", "NotEnoughGems"); })},
      {Format("GemTypeImage%d", {number}), PlacedImage("GemSpecialGreen.png", MidLeft, {42, 0}, gem)},
      {Format("QuantityLabel%d", {number}), RowLabel(82, 128)},
  });
}

// "Ask Friends" and "Use Specials" may both take the enter key in the gate dialog: one needs
// missing gems, the other enough of them, so Fill never shows them together.
Value GateButton(const char* key, double y, const char* shortcut, bool takesEnter) {
  return PlacedText("BigDialogButton", key, MidBottom, {0, y}, Table{
      {"image", "ButtonPlastic_Longer_Green.png"},
      {"extraScale", 0.85},
      {"enterKey", takesEnter},
      {"shortcutKey", shortcut},
      {"zorder", 2},
  });
}

}  // namespace

// It stands below both bars, and is smaller where they leave too little.
TEMPLATE(UnlockMoreLevelsDialog) {
  constexpr double kHeight = 425;
  // The dialog shrinks towards its upper edge, so its top stays below the bars. With 98 on top, a
  // screen 480 high gives (480 - 98) / 425, about 0.9, while one of 568 gives more than 1 and is
  // capped at full size.
  const double top = As<double>(Layout({.iphoneX = 160, .androidNotch = 160, .otherwise = 98}));
  return TitledDialog("Open Next Land", Table{
      {"resource", "LivesDialog"},
      {"alignment", MidTop},
      {"alignmentOffset", {0, top}},
      {"extraScale", std::min(1.0, (ScreenSize().y - top) / kHeight)},
      {"scalingPoint", MidTop},
      {"introScriptName", "DropDialog_TopBar_SpecialGems"},
      {"dialogExitScriptName", "RaiseDialog_TopBar_SpecialGems"},
      {"TextLabel", Text("Use the amount of Special Gems required to unlock this gate!", 80, 44, 18)},
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", MidTop, {0, 107}, Table{{"size", {250, 162}}})},
      {"Gate", Placed("Actor", MidTop, {0, 128}, Table{
          {"size", {174, 165}},
          {"resizeOnSetImage", false},
          {"visible", false},
      })},
      {"WhiteBox1", CostRow(1)},
      {"WhiteBox2", CostRow(2)},
      {"WhiteBox3", CostRow(3)},
      {"WhiteBox4", Row(4, Table{{"BeatLevelLabel", RowLabel(42, 168)}})},
      {"AskFriendsButton", GateButton("Ask Friends", -92, "a", true)},
      {"PaySpecialsButton", GateButton("Use Specials", -50, "p", true)},
      {"UnlockNowButton", GateButton("Bypass", -30, "u", false)},
      {"TextLabel_bottom", Text("Collect Special Gems by playing levels and using discoveries.", 345, 80, 20)},
  });
}

namespace {

bool BuyPass(Actor dialog) {
  // The screen is taken before the purchase starts, so closing the gate dialog afterwards does not
  // need the purchase dialog itself.
  return Buy(dialog, GatePass(), {.then = [screen = dialog.screen()] { screen.StopDialog(kGateDialog); }});
}

const DialogClass unlockNowDialog("UnlockNowDialog", {
    .open = [](Actor dialog) { ShowPrice(dialog["PriceButton"], GatePass()); },
    .buttons = {{"PriceButton", BuyPass}},
});

void AskFriends(Actor dialog) {
  // The friends' dialog closes on this click, so the callback holds the gate dialog instead.
  // Filling it again takes away the button for asking and changes the text once the friends count
  // as asked.
  Gates::AskFriends([gate = dialog.GetTopDialog(kGateDialog)] {
    if (gate) Fill(gate);
  });
}

const DialogClass askFriendsDialog("AskFriendsDialog_levels", {.buttons = {{"AskFriendsButton", AskFriends}}});

// The way is stored under the name in `button`, which has to be the one that the dialog's
// DialogClass handles. The Back button takes the escape key.
Value WayRound(const char* title, const char* text, const MessageParts::Part& picture, const char* button,
               const Value& way) {
  const Value back = FootButton("DialogButton", "Back", 0, Table{
      {"image", "ButtonPlastic_Small_Orange.png"}, {"escapeKey", true}, {"shortcutKey", "B"}});
  return MessageDialog({.head = title,
                        .picture = picture,
                        .text = {"TextLabel", text},
                        .foot = {Table{{button, way}, {"CancelButton", back}}, 129},
                        .hasPanel = false}, Table{{"resource", "LivesDialog"}});
}

}  // namespace

TEMPLATE(UnlockNowDialog) {
  return With(WayRound("Unlock Now", "Purchase Levels", {"Passes", "Passes.png", Swaying()},
                       "PriceButton", Placed("PriceButton", MidBottom, {0, -72})),
              PurchaseLabels(Center, {0, 28}, {250, 60}));
}

TEMPLATE(AskFriendsDialog_levels) {
  const char* const image = "Friend_big.png";
  const Value others = Table{{"Friend1", PlacedImage(image, Center, {95, 0})},
                             {"Friend3", PlacedImage(image, Center, {-95, 0})}};
  return WayRound("Ask Friends", "Ask Friends For Land", {"Friend2", image, others}, "AskFriendsButton",
                  With(GateButton("Ask Friends", -72, "a", true), Table{{"buttonClosesDialog", true}}));
}
