// The game's button styles.

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"

// Registers the templates from which the game's buttons are made. The framed ones differ in a few
// values and come from a table when the module is loaded. The others are written out, and several
// name another template as their resource and state just what differs. A change to a base such as
// AppMenuSignButton or the row AppMenuBigButton therefore reaches the styles built on it.
MODULE(AppButtons)

namespace {

// Also set as a global below, so a change here reaches users of GlobalTextColor as well as these
// buttons.
constexpr const char* kTextColor = "Rillane_DarkBrown";
constexpr const char* kTextRolloverColor = "Rillane_DarkBlue";  // readable on wood and paper
constexpr const char* kClick = "glossy_click_16.ogg";

// Buttons that show a frame of their picture for each state. Their letters keep their color.
struct FramedButton {
  const char* name;
  const char* image;
  int fontSize;
  int textWidthLimit;
};

// A new row is enough for a new template. The names AppButtonSmall and AppMenuBigButton are used
// as resources further down, so those rows must keep them.
constexpr FramedButton kFramedButtons[] = {
    {"AppButtonSmall",         "SmallWhiteButton.png",             20,  70},
    {"AppButtonMediumSmall",   "button_mediumsmall_white.png",     22, 104},
    {"AppButtonMedium",        "button_medium_white.png",          24, 116},
    {"AppButtonLarge",         "button_big_white.png",             30, 174},
    {"AppButtonLarge_green",   "ButtonPlastic_Long_Green.png",     30, 182},
    {"AppWhiteButton_small",   "WhiteButton_small.png",            18,  68},
    {"AppMenuButton",          "Button.png",                       22, 104},
    {"AppSmallMenuButton",     "Button.small.png",                 18,  72},
    {"AppMenuBigButton",       "ButtonPlastic_Long_Green.png",     30, 174},
    {"AppMenuBiggerButton",    "ButtonPlastic_Huge_Green.png",     34, 244},
};

// The icon stands at the middle of the left side, 10 in from the edge, and measures at most 32 by
// 32. Buttons that carry it have to make room in their own text settings.
Value BigButtonIcon(const char* image) {
  return Table{
      {"resource", "Actor"},
      {"image", image},
      {"maxDimensions", {32, 32}},
      {"alignment", MidLeft},
      {"alignmentOffset", {10, -2}},
  };
}

}  // namespace

ON_LOAD {
  Globals().Set("GlobalTextColor", kTextColor);
  Globals().Set("GlobalTextRolloverColor", kTextRolloverColor);
  for (const FramedButton& button : kFramedButtons) {
    // No rollover color is given here; a style built on a row can add one, as
    // AppMenuSmallSignButton does.
    DefineTemplate(button.name, Table{
        {"name", button.name},
        {"resource", "Button"},
        {"image", button.image},
        {"font", FontOfSize("AppButtonFont", button.fontSize)},
        {"textColor", kTextColor},
        {"textWidthLimit", button.textWidthLimit},
        {"clickSound", kClick},
        {"clickOffset", {1, 1}},
    });
  }
}

// Picture, font and sound come from the row AppMenuBigButton. The text moves 16 to the side and
// its limit drops from 174 to 144, which makes room for the icon.
TEMPLATE(AppMenuBigButton_arrow_heart) {
  return Table{
      {"resource", "AppMenuBigButton"},
      {"textWidthLimit", 144},
      {"textAlignmentOffset", {16, 0}},
      {"Heart", BigButtonIcon("Heart.png")},
  };
}
// Has the same text settings as the heart button, since both share the icon's layout; change them
// together.
TEMPLATE(AppMenuBigButton_arrow_genericsocial) {
  return Table{
      {"resource", "AppMenuBigButton"},
      {"textWidthLimit", 144},
      {"textAlignmentOffset", {16, 0}},
      {"SocialIcon", BigButtonIcon("shareAddFriend.png")},
  };
}

// Buttons that look the same in every state.

TEMPLATE(AppButton) {
  // The text limit of 110 leaves 10 of the width of 120 free.
  return Table{
      {"resource", "Button"},
      {"image", ""},
      {"size", {120, 30}},
      {"useFrames", false},
      {"color", "White"},
      {"font", FontOfSize("AppButtonFont", 24)},
      {"textColor", kTextColor},
      {"textRolloverColor", kTextRolloverColor},
      {"textWidthLimit", 110},
      {"textAlignmentOffset", {0, 0}},
      {"clickSound", kClick},
      {"clickOffset", {2, 2}},
  };
}

// The base of the two medium sign styles. Shadow and highlight are offset by one in opposite
// directions, so the letters get a dark and a light edge; changing one offset alone upsets that.
TEMPLATE(AppMenuSignButton) {
  return Table{
      {"resource", "Button"},
      {"image", "PlayButton_blank.png"},
      {"useFrames", false},
      {"alpha", 255},
      {"font", FontOfSize("AppButtonFont", 44)},
      {"textColor", kTextColor},
      {"textRolloverColor", kTextRolloverColor},
      {"shadowColor", "Rillane_White"},
      {"shadowOffset", {1, 1}},
      {"shadowAlpha", 150},
      {"highlightColor", "Panel_LightBrown"},
      {"highlightOffset", {-1, -1}},
      {"highlightAlpha", 125},
      {"textWidthLimit", 160},
      {"textAlignmentOffset", {0, 0}},
      {"clickSound", kClick},
      {"clickOffset", {2, 2}},
  };
}
// Colors, shadow, highlight and click settings come from AppMenuSignButton. The font goes down
// from 44 to 24 and the text limit from 160 to 140.
TEMPLATE(AppMenuMediumSignButton) {
  return Table{
      {"resource", "AppMenuSignButton"},
      {"image", "ConnectButton_blank.png"},
      {"font", FontOfSize("AppButtonFont", 24)},
      {"textWidthLimit", 140},
  };
}
// Third in the chain: picture and font 24 come from the medium style, the rest from the large one.
// The text limit of 105 fits the width of 110.
TEMPLATE(AppMenuMediumSmallSignButton) {
  return Table{{"resource", "AppMenuMediumSignButton"}, {"size", {110, 30}}, {"textWidthLimit", 105}};
}
// Built on the framed AppButtonSmall and not on the sign styles, so it has font size 20, a text
// limit of 70 and a click offset of 1, without shadow or highlight.
TEMPLATE(AppMenuSmallSignButton) {
  return Table{
      {"resource", "AppButtonSmall"},
      {"image", "ShareButton_blank.png"},
      {"textRolloverColor", kTextRolloverColor},
  };
}

// A plain actor and not a button. Both alignments are the top left corner, so the offset alone
// moves it, by 30 along the width.
TEMPLATE(ButtonArrow) {
  return Table{
      {"resource", "Actor"},
      {"image", "ButtonArrow.png"},
      {"alignment", TopLeft},
      {"alignTo", TopLeft},
      {"alignmentOffset", {30, 0}},
      {"zorder", 10},
  };
}
