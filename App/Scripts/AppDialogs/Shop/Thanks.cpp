// The thanks for a purchase with money, and the question whether the game is fun. Both show a gift.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Prompts.h"
#include "Host/Guide/Publisher.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Two dialogs share a gift overlay, which GiftOverlay lays out and ShowGift fills and shows. The
// thanks dialog gets its gift as it opens, and is then presented with sounds and confetti. The
// ratings prompt has three panels, one visible at a time: Yes or No leads through ShowAnswer to
// the matching panel, where a gift or a mascot appears. The buttons on those panels hand over to
// Publisher.
MODULE(AppDialogs)

namespace {

Value Line(const char* key, double y, const Value& more = Table{{"widthLimit", 264}}) {
  return TextAt("AppDialogDataLabel", key, y, more);
}

// The height follows from the picture's side. With 58 the overlay is 114 high, the picture fills
// 28 to 86, and the texts lie at 14 and 100, each 14 from its edge.
Value GiftOverlay(double y, double side, const char* bottomKey) {
  return Placed("Actor", MidTop, {0, y}, Table{
      {"size", {240, side + 56}},
      {"GiftTextTop", Line("", 14)},
      {"GiftImage", GoodsPicture(side, Center, {})},
      {"GiftTextBottom", Line(bottomKey, side + 42)},
  });
}

void ShowGift(const Actor& dialog, const Goods& gift) {
  const Actor overlay = dialog["GiftOverlay"];
  // The ratings prompt starts with its overlay hidden, so filling it would not be enough.
  overlay.visible = true;
  overlay["GiftTextTop"].text = Format(STRINGS("Shop.YouGet"), {NameOf(gift.thing), Int2Comma(gift.amount)});
  overlay["GiftImage"].image = ImageOf(gift.thing);
}

const DialogClass thanks("ThanksForBuyingDialog", {
    .open = [](Actor dialog, std::string thing, int amount) { ShowGift(dialog, {thing, amount}); },
});

}  // namespace

TEMPLATE(ThanksForBuyingDialog) {
  return TitledDialog("Big Thanks!", Table{
      {"character", PlacedImage("Character_GemHold.png", MidTop, {0, 62}, Table{{"scripts", {"DialogButtonGroove"}}})},
      {"text", Line("Thank you for supporting Rillane!", 218, Wrapped(270, 48))},
      {"GiftOverlay", GiftOverlay(244, 58, "Shop.NoMoneyTaken")},
  }, OkayFoot("okayButton"));
}

SCRIPT(Present_ThanksForBuyingDialog, Actor dialog) {
  PlaySound("Boxing_Bell2.ogg");
  ScriptDelay(500, "DialogTimers");
  PlaySound("slot_machine_win_03.ogg");
  CheerWithConfetti(dialog);
}

// The ratings prompt

namespace {

// `panel` must name a panel with a child `Mascot`, since that is shown when there is no gift.
void ShowAnswer(const Actor& dialog, const char* panel) {
  dialog["HavingFunPanel"].visible = false;
  dialog[panel].visible = true;
  // The gift is asked for once an answer is given, whichever it is. The overlay and the mascot
  // share a middle: the overlay starts at 86 and is 116 + 56 = 172 high, so its middle is at 172,
  // where the mascot's is. Showing both would lay one over the other.
  if (const std::optional<Goods> gift = RewardFeedback()) ShowGift(dialog, *gift);
  else dialog[panel]["Mascot"].visible = true;
}

const DialogClass ratingsPrompt("RatingsPromptDialog", {
    .buttons = {
        {"YesButton", [](Actor dialog) { ShowAnswer(dialog, "ThanksPanel"); }},
        {"NoButton", [](Actor dialog) { ShowAnswer(dialog, "SorryPanel"); }},
        {"RateUsButton", [] { Publisher::Rating_MainMenuRateApp(); }},
        {"GetHelpButton", [] { Publisher::ShowSupport(Language()); }},
    },
});

// The panels have the same size and lie in the same place, so just one of them may be visible at a
// time.
Value Panel(bool visible, const Value& children) {
  return With(Table{{"resource", "Actor"}, {"size", {325, 425}}, {"visible", visible}}, children);
}

Value FiveStars() {
  const Value stars = Placed("Actor", MidTop, {0, 200});
  for (int i = 1; i <= 5; ++i) {
    // Subtracting 3 centers the row: the stars lie at -80, -40, 0, 40 and 80. At a width of 36
    // that leaves gaps of 4.
    stars.Set(Format("Heart%d", {i}),
              PlacedImage("StarSmall.png", Center, {40.0 * (i - 3), 0}, Table{{"size", {36, 36}}}));
  }
  return stars;
}

Value Plea(const char* key) { return Line(key, 316, Wrapped(280, 56, Table{{"font", FontOfSize("DialogFont", 18)}})); }

// In the place of a gift, which is given once.
Value Mascot(const char* image) { return Hidden(PlacedImage(image, Center, {0, 172}, Table{{"alignTo", MidTop}})); }

// They lead to another panel.
Value Answers() {
  const Value answers = YesNoFoot().buttons;
  // If these buttons closed the dialog, the panel with the answer would never be seen.
  for (const char* name : {"YesButton", "NoButton"}) answers[name].Set("buttonClosesDialog", false);
  return answers;
}

Value LongButton(const char* key) {
  return FootButton("BigDialogButton", key, 0, Table{{"image", "ButtonPlastic_Longer_Green.png"}});
}

}  // namespace

// The question's panel starts visible and the two others hidden. `GiftOverlay` belongs to the
// dialog and not to a panel, so either answer can show it, and it stays when the question's panel
// is hidden. The names of the buttons must match those in the dialog class above.
TEMPLATE(RatingsPromptDialog) {
  return TitledDialog({"", "titleText", "XButton"}, Table{
      {"DialogInsert", DialogInsert(62, 226)},
      {"HavingFunPanel", Panel(true, With(Answers(), Table{
          {"PlayerFeedbackText", DialogHeading("Player Feedback")},
          {"HavingFunText", PlacedText("AppTitleDialogLabel", "Having Fun?", MidTop, {0, 110},
                                       Table{{"widthLimit", 200}})},
          {"Hearts", FiveStars()},
      }))},
      {"ThanksPanel", Panel(false, Table{
          {"ThanksText", DialogHeading("Thanks!")},
          {"Mascot", Mascot("Character_GemHold.png")},
          {"RateUsText", Plea("Rate us on the App Store")},
          {"RateUsButton", LongButton("Be a Hero")},
      })},
      {"SorryPanel", Panel(false, Table{
          {"SorryText", DialogHeading("Sorry to hear that")},
          {"Mascot", Mascot("Dedizo_Customer_Support.png")},
          {"ContactUsText", Plea("RatingsPromptDialog_ContactUsText")},
          {"GetHelpButton", LongButton("RatingsPromptDialog_GetHelpButton")},
      })},
      {"GiftOverlay", With(GiftOverlay(86, 116, "for letting us know."), Table{{"visible", false}})},
  });
}
