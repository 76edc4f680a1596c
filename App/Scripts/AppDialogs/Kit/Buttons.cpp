// The buttons that dialogs share, so that they look, sound and answer keys alike everywhere.

#include "App/Scripts/AppDialogs/Kit/Buttons.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Defines the button templates that dialogs name as resources and the functions that set buttons
// at a dialog's foot. The templates form chains, from a small base look to special ones such as
// the price button, so a change to a base shows in all that derive from it. The functions place a
// button by name and give it keys, and the `Foot` makers join such buttons with the space they
// need. Where a function takes `more`, it is laid on last and can replace the defaults.
MODULE(AppDialogs)

TEMPLATE(DialogButton) {
  // The base of the cross, the shop tabs and most foot buttons; its width limit of 74 holds for
  // them unless they set their own.
  return Table{{"resource", "AppButtonSmall"}, {"image", "ButtonPlastic_Small_Orange.png"}, {"textWidthLimit", 74}};
}

TEMPLATE(DialogSmallButton) {
  return Table{{"resource", "AppButtonMedium"}, {"image", "ButtonPlastic_Small_Orange.png"}, {"textWidthLimit", 70}};
}

TEMPLATE(DialogSmallerButton) {
  return Table{{"resource", "AppMenuSmallSignButton"}, {"image", "ButtonPlastic_Small_Orange.png"}};
}

// The next two derive from this one, so its look reaches three names, and `PriceButton` as well.
TEMPLATE(BigDialogButton) { return Table{{"resource", "AppButtonLarge_green"}}; }
TEMPLATE(EndGameDialogButton) { return Table{{"resource", "BigDialogButton"}}; }
TEMPLATE(EndGameDialogBiggerButton) { return Table{{"resource", "BigDialogButton"}, {"clickOffset", {0, 4}}}; }

TEMPLATE(EndGameDialogBigButton) {
  return Table{
      {"resource", "AppMenuSmallSignButton"},
      {"image", "ButtonPlastic_Short_Green.png"},
      {"textColor", "Rillane_BrightYellow"},
      {"textRolloverColor", "Rillane_White"},
      {"textHighlightColor", "Rillane_DarkGreen"},
      {"textHighlightAlpha", 255},
      {"textShadowColor", "Rillane_DarkGreen"},
      {"textShadowOffset", {1, 2}},
      {"font", "AppButtonFont"},
      {"textWidthLimit", 175},
      {"clickSound", "glossy_click_26.ogg"},
  };
}

// The cross in a dialog's corner. It takes the place of the engine's button of this name.
TEMPLATE(CancelButton) {
  // Takes the escape key and closes the dialog. A dialog with another button for escape should
  // leave the cross out, as `ClaimFoot` does.
  return Table{
      {"resource", "DialogButton"},
      {"image", "Btn_Exit.png"},
      {"text", ""},
      {"alpha", 255},
      {"shortcutKey", "C"},
      {"escapeKey", true},
      {"buttonClosesDialog", true},
      {"alignment", TopRight},
      {"alignmentOffset", {-10, 8}},
      {"zorder", 10},
      {"clickSound", "glossy_click_05.ogg"},
  };
}

// Its dialog shows the gold bar for a price in gold, and the other two for a price that was cut.
TEMPLATE(PriceButton) {
  // The three children start hidden, so a dialog that does nothing more shows a plain price. The
  // crossing out is a slash, stretched and turned to lie over the text, and the altered price
  // hangs above the button's upper edge.
  return Table{
      {"resource", "BigDialogButton"},
      {"image", "ButtonPlastic_Longer_Green.png"},
      {"alignment", MidBottom},
      {"enterKey", true},
      {"shortcutKey", "a"},
      {"buttonClosesDialog", true},
      {"clickSound", "coin_magic_05.ogg"},
      {"GoldIcon", PlacedImage("Gold_1bar.png", MidRight, {-8, -2}, Table{{"extraScale", 0.7}, {"visible", false}})},
      {"CrossOut_Price", Placed("AppTitleDialogLabel_bigger", Center, Point{}, Table{
          {"text", "/"},
          {"shadowAlpha", 0},
          {"highlightAlpha", 0},
          {"alpha", 200},
          {"extraScale", {1.5, 1.2}},
          {"rotationAngle", Degrees(15)},
          {"zorder", 10},
          {"visible", false},
      })},
      {"AlteredPrice", Placed("AppTitleDialogLabel_bigger", MidBottom, {-20, 20}, Table{
          {"alignTo", MidTop},
          {"wrapLimit", 250},
          {"rotationAngle", Degrees(-15)},
          {"visible", false},
      })},
  };
}

// Hidden until its dialog has written the price on it.
TEMPLATE(BuyNowButton) {
  // Shadow and highlight are both red and lie one step to opposite sides, {1, 1} and {-1, -1},
  // which gives the white figures a red edge all round.
  return Table{
      {"resource", "EndGameDialogBigButton"},
      {"image", "Button_GiftPack_Blank.png"},
      {"text", "???"},
      {"textColor", "White"},
      {"textShadowColor", "Red"},
      {"textShadowOffset", {1, 1}},
      {"textShadowAlpha", 255},
      {"textHighlightColor", "Red"},
      {"textHighlightOffset", {-1, -1}},
      {"textWidthLimit", 80},
      {"textAlignmentOffset", {0, -15}},
      {"alignment", MidBottom},
      {"zorder", 2},
      {"visible", false},
      {"BuyNow", PlacedText("AppTitleDialogLabel_big", "Buy Now!", Center, {0, 20}, Table{
          {"font", FontOfSize("DialogTitleFont", 32)},
          {"wrapLimit", 250},
          {"fgColor", "White"},
          {"shadowColor", "Red"},
          {"shadowAlpha", 255},
          {"highlightColor", "Red"},
          {"highlightAlpha", 255},
      })},
  };
}

TEMPLATE(AppChallengeFriendsButton) {
  // Keeps what the base button does and hides its icon, so the text has the whole width.
  return Table{
      {"resource", "ChallengeFriendsButton"},
      {"text", STRINGS("Challenge Friend")},
      {"font", "AppButtonFont"},
      {"textWidthLimit", 200},
      {"textAlignmentOffset", {0, -5}},
      {"icon", Table{{"visible", false}}},
  };
}

namespace {

// Both states of a tab set the same properties, so applying one leaves nothing of the other
// behind. A property added for one state must be added for the other.
Value TabLook(const char* image, const char* letters, const char* edge) {
  return Table{
      {"image", image},
      {"textColor", letters},
      {"textRolloverColor", letters},
      {"textHighlightColor", edge},
      {"textHighlightAlpha", 255},
      {"textShadowColor", edge},
      {"textShadowOffset", {1, 2}},
  };
}

}  // namespace

TEMPLATE(ShopTabButton) {
  // Called twice: once for the look that a tab starts with, and once for the table to which it
  // returns when another tab is chosen. Both must agree, or a tab would look different after its
  // first use.
  const auto deselected = [] { return TabLook("shopTabUp.png", "Rillane_White", "Rillane_DarkBrown"); };
  return With(deselected(), Table{
      {"resource", "DialogButton"},
      {"font", FontOfSize("DialogBoldFont", 16)},
      {"textWidthLimit", 53},
      {"selectedProperties", TabLook("shopTabDown.png", "Rillane_DarkBrown", "Rillane_White")},
      {"deselectedProperties", deselected()},
  });
}

// It has no state of its own: its owner shows frame 1 while it is ticked.
TEMPLATE(AppCheckBox) {
  // With `useFrames` off the button does not change frames by itself when pressed, which leaves
  // the frame free to mean ticked or not.
  return Table{
      {"resource", "Button"},
      {"image", "boxCheck.png"},
      {"useFrames", false},
      {"font", "ButtonFont"},
      {"clickSound", "Click5.ogg"},
  };
}

// The badge on a button that counts what is new behind it. Its owner shows it and sets the number with SetScore.
TEMPLATE(NewMarker) {
  return Table{{"resource", "NotificationCircle"}, {"zorder", 25}, {"layer", 2}, {"visible", false}};
}

// At a dialog's foot

Value FootButton(const char* base, const std::string& key, double x, const Value& more) {
  // Sets a button on the common foot line, x from the middle. It closes the dialog unless `more`
  // says otherwise.
  return With(PlacedText(base, key, MidBottom, {x, kFootY}, Table{{"buttonClosesDialog", true}}), more);
}

// Enter and escape both lead here, which suits a dialog with nothing to decide.
Value OkayButton(double x) {
  return FootButton("DialogButton", "Okay", x, Table{{"enterKey", true}, {"escapeKey", true}, {"shortcutKey", "o"}});
}

// The button stands 6 higher than `ButtonFrame` and in front of it, so the frame shows around it.
// Both are measured from the dialog's lower edge and should be moved together.
Value FramedButton(const std::string& key, const Value& more) {
  return With(PlacedText("EndGameDialogBigButton", key, MidBottom, {0, -20}, Table{
      {"image", "ButtonPlastic_Long_Green.png"},
      {"font", FontOfSize("MapButtonFont", 40)},
      {"textWidthLimit", 150},
      {"buttonClosesDialog", true},
      {"zorder", 2},
  }), more);
}

Value ButtonFrame() {
  return PlacedImage("ButtonPlastic_Long_WoodOutline.png", MidBottom, {0, -14}, Table{{"zorder", 1}});
}

// `back` names the child for the previous page, as dialogs differ in that. The buttons are not
// made with `FootButton`, because turning a page must not close the dialog.
Foot PagesFoot(const char* back) {
  const auto turn = [](const char* key, double x, const char* shortcut) {
    return PlacedText("DialogButton", key, MidBottom, {x, kFootY}, Table{{"shortcutKey", shortcut}});
  };
  return {Table{{"NextButton", turn("Next", 100, "N")}, {back, turn("Prev", -100, "P")}}};
}

Foot OkayFoot(const char* name) { return {Table{{name, OkayButton()}}}; }

Foot YesNoFoot() {
  // The key is passed as a property name, so that yes answers to enter and no to escape. At 132
  // wide and 72 from the middle, the buttons end at -6 and 6, which leaves a gap of 12.
  const auto answer = [](const char* text, double x, const char* key, const char* shortcut) {
    return FootButton("EndGameDialogBigButton", text, x, Table{
        {"size", {132, 52}},
        {"font", FontOfSize("AppButtonFont", 32)},
        {"textWidthLimit", 100},
        {key, true},
        {"shortcutKey", shortcut},
    });
  };
  return {Table{
      {"YesButton", answer("Yes", -72, "enterKey", "Y")},
      {"NoButton", answer("No", 72, "escapeKey", "N")},
  }, kLargeFoot};
}

// The frame is always called `ButtonBevel`, while the button gets the caller's name, by which its
// dialog handles the click.
Foot FramedFoot(const char* name, const std::string& key, const Value& more) {
  return {Table{{"ButtonBevel", ButtonFrame()}, {name, FramedButton(key, more)}}, kLargeFoot};
}

// Escape claims as well, so the prize cannot be passed over by closing the dialog. The keys are
// laid under `more`, so a caller can still change them.
Foot ClaimFoot(const char* name, const std::string& key, const Value& more) {
  const Value keys = Table{{"enterKey", true}, {"escapeKey", true}, {"shortcutKey", "c"}};
  const Foot foot = FramedFoot(name, key, With(keys, more));
  // Takes the cross away, since it would answer to escape too and close the dialog without the
  // claim.
  foot.buttons.Set("CancelButton", kNoChild);
  return foot;
}

Value OpensDialog(const char* name) {
  // Keeps the bare pointer, not a copy of the text, so the name must last as long as the button; a
  // literal does.
  return MakeFunction([name](Actor self, Value event) {
    if (event["button"] != self) return false;
    ShowDialog(name, {}, /*pausesGame=*/true);
    return true;
  });
}
