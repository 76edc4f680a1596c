// The game's look of the help bubbles. Most of it takes the place of the engine's templates of the same names.

#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/NoteManager.h"
#include "OrvoEngine/Scripts/Script.h"

// Builds the help bubbles from nested templates: a bubble holds a text container, which holds the
// main text, and the button sets refer to button templates by name. WithSoftArrows wraps either
// the large or the small bubble and gives its four arrows scripts that make them bob. Templates
// and scripts are joined by strings alone, so a renamed one must be changed wherever its name is
// quoted.
MODULE(AppNoteManager)

namespace {

constexpr Point kBubble = {278, 180};
// 20 less than the bubble both ways, which leaves 10 on each side when centred.
constexpr Point kText = {258, 160};
constexpr double kButtonsUp = -2;  // of the button row, from the bubble's lower edge

Value RowButton(const char* alignment, Point offset) {
  return Table{
      {"resource", "NoteBubbleButton"},
      {"alignment", alignment},
      {"alignmentOffset", offset},
      {"clickSound", "TinyClick.ogg"},
  };
}

Value MainText(Point offset, double wrapLimit, double heightLimit) {
  return Table{
      {"resource", "Label"},
      {"font", "NoteBubbleFont"},
      {"fgColor", "Rillane_Black"},
      {"alignment", Center},
      {"alignTo", Center},
      {"alignmentOffset", offset},
      {"wrapLimit", wrapLimit},
      {"heightLimit", heightLimit},
  };
}

// The text lies on a button that can't be seen.
Value TextContainer(Point size, Point offset, const char* text) {
  // The button has no picture and an alpha of 0 but keeps its full size, so a tap anywhere on the
  // text counts as a click. With enterKey set the Enter key can serve as well. The text parameter
  // is the name of a template, not the words to show.
  return Table{
      {"resource", "Button"},
      {"useFrames", false},
      {"image", ""},
      {"alpha", 0},
      {"clickOffset", {0, 0}},
      {"text", ""},
      {"enterKey", true},
      {"size", size},
      {"alignment", Center},
      {"alignmentOffset", offset},
      {"zorder", 5},
      {"MainText", Table{{"resource", text}}},
  };
}

}  // namespace

TEMPLATE(NoteBubbleButton) { return Table{{"resource", "AppButtonSmall"}, {"image", "SmallWhiteButton.png"}}; }
// The side buttons hang from the middle of the left and right edges and the centre one from the
// bottom edge, hence the 8 more: their offset is -2 + 8 = 6.
TEMPLATE(NoteBubbleLeftButton) { return RowButton(MidLeft, {10, kButtonsUp + 8}); }
TEMPLATE(NoteBubbleCenterButton) { return RowButton(MidBottom, {0, kButtonsUp}); }
TEMPLATE(NoteBubbleCenterBottomButton) { return RowButton(MidBottom, {0, kButtonsUp}); }
TEMPLATE(NoteBubbleRightButton) { return RowButton(MidRight, {-10, kButtonsUp + 8}); }

TEMPLATE(NoteBubbleButtonSet) {
  return BubbleButtonRow(kButtonsUp, {
      {"leftButton", "NoteBubbleLeftButton"},
      {"rightButton", "NoteBubbleRightButton"},
  });
}
TEMPLATE(NoteBubbleButtonSet0) { return BubbleButtonRow(kButtonsUp, {}); }
// A single button is called centerButton, but takes the template of the right one and so stands at
// the right.
TEMPLATE(NoteBubbleButtonSet1) { return BubbleButtonRow(kButtonsUp, {{"centerButton", "NoteBubbleRightButton"}}); }
TEMPLATE(NoteBubbleButtonSet3) {
  return BubbleButtonRow(kButtonsUp, {
      {"leftButton", "NoteBubbleLeftButton"},
      {"centerButton", "NoteBubbleCenterButton"},
      {"rightButton", "NoteBubbleRightButton"},
  });
}

// The wrap limit of 250 fits into the container's width of 258.
TEMPLATE(NoteBubbleMainText) { return MainText({0, 5}, 250, 230); }
TEMPLATE(NoteBubbleMainTextContainer) { return TextContainer(kText, {0, 10}, "NoteBubbleMainText"); }

// The large bubble

TEMPLATE(LargeNoteBubble) {
  return WithStockArrows(Table{
      {"resource", "Actor"},
      {"class", "NoteBubble"},
      {"zorder", 101},
      {"cornerMargin", {16, 16}},
      {"size", kBubble},
      {"DialogCharacter", Table{{"resource", "DialogCharacter"}, {"alignmentOffset", {40, 10}}, {"zorder", 1}}},
      {"body", Table{
          {"resource", "Actor"},
          {"size", kBubble},
          {"alpha", 0},
          {"body", Table{{"resource", "Actor"}, {"image", "Bubble.png"}}},
      }},
      {"BubbleCloseButton", Table{
          {"resource", "NoteBubbleCloseButton"},
          {"image", "Btn_Exit.png"},
          {"alignmentOffset", {-6, 6}},
          {"visible", false},
      }},
      {"MainTextContainer", Table{{"resource", "NoteBubbleMainTextContainer"}}},
  });
}

namespace {

// With an alpha of 0 and visible off, a blocker draws nothing, yet the bubble still has a child of
// that name.
Value HiddenBlocker(Point size, Point offset) {
  return Table{{"resource", "Actor"}, {"size", size}, {"alignmentOffset", offset}, {"alpha", 0}, {"visible", false}};
}

Value SoftArrow(Point offset, const char* script) {
  return Table{
      {"resource", "Actor"},
      {"image", "objBubble.Soft.Arrow.png"},
      {"alignmentOffset", offset},
      {"scripts", {script}},
  };
}

// Softer arrows, which need nothing to cover their edges.
Value WithSoftArrows(const char* base) {
  // The arrows get their scripts by name, each matching its direction. The text container is only
  // overridden, so it keeps the size and place that the base gave it, and the text gets
  // NoteBubbleFont in both kinds of bubble.
  return Table{
      {"resource", base},
      {"bubbleArrowRightBlocker", HiddenBlocker({14, 35}, {7, 0})},
      {"bubbleArrowRight", SoftArrow({21, 0}, "AppPointRight")},
      {"bubbleArrowLeftBlocker", HiddenBlocker({14, 35}, {-7, 0})},
      {"bubbleArrowLeft", SoftArrow({-21, 0}, "AppPointLeft")},
      {"bubbleArrowTopBlocker", HiddenBlocker({35, 14}, {0, 7})},
      {"bubbleArrowTop", SoftArrow({0, 10}, "AppPointUp")},
      {"bubbleArrowBottomBlocker", HiddenBlocker({35, 14}, {0, -7})},
      {"bubbleArrowBottom", SoftArrow({0, 10}, "AppPointDown")},
      {"MainTextContainer", Table{
          {"class", "override"},
          {"MainText", Table{{"class", "override"}, {"font", "NoteBubbleFont"}}},
      }},
  };
}

}  // namespace

TEMPLATE(AppNoteBubble) { return WithSoftArrows("LargeNoteBubble"); }
TEMPLATE(AppNoteBubble_noCharacter) {
  return Table{{"resource", "AppNoteBubble"}, {"DialogCharacter", Table{{"class", "override"}, {"visible", false}}}};
}

// The tutorial box with the mascot. The player can't close it.

TEMPLATE(SmallNoteBubbleMainText) { return MainText({0, 0}, 290, 138); }
// Reuses the container of the large bubble but switches it off, since an active one would take the
// player's clicks. The close button of SmallNoteBubble is inactive for the same reason, and both
// have to stay so for the box to remain open.
TEMPLATE(SmallNoteBubbleTextContainer) {
  const Value container = TextContainer({280, 87.5}, {0, -3}, "SmallNoteBubbleMainText");
  container.Set("active", false);
  return container;
}

TEMPLATE(SmallNoteBubble) {
  return Table{
      {"resource", "Actor"},
      {"class", "NoteBubble"},
      {"zorder", 101},
      {"cornerMargin", {0, 0}},
      {"image", "TutorialBox.png"},
      {"size", {320, 87.5}},
      {"MoleGuy", Table{
          {"resource", "Actor"},
          {"image", "FLIP_Dedizo_Animate_Menu_BODY_with-Eyes-Mouth.png"},
          {"alignment", MidLeft},
          {"alignTo", MidRight},
          {"alignmentOffset", {-100, 140}},
          {"nonPointingArm", Table{{"resource", "Actor"}, {"image", "FLIP_Dedizo_Animate_Menu_Right_Arm_Low.png"}}},
          {"pointingArm", Table{
              {"resource", "Actor"},
              {"image", "FLIP_Dedizo_Animate_Menu_Left_Arm_Point.png"},
              {"zorder", -1},
          }},
      }},
      {"BubbleCloseButton", Table{{"resource", "Button"}, {"image", ""}, {"active", false}}},
      {"MainTextContainer", Table{{"resource", "SmallNoteBubbleTextContainer"}}},
  };
}

// Only the picture of the pointing arm changes, to a waving one; the nested overrides leave the
// body and the other arm as they are in SmallNoteBubble.
TEMPLATE(SmallNoteBubbleWithOkay) {
  return Table{
      {"resource", "SmallNoteBubble"},
      {"MoleGuy", Table{
          {"class", "override"},
          {"pointingArm", Table{
              {"class", "override"},
              {"image", "FLIP_Dedizo_Animate_Menu_Left_Arm_Wave.png"},
              {"zorder", -1},
          }},
      }},
  };
}

TEMPLATE(SmallAppNoteBubble) { return WithSoftArrows("SmallNoteBubble"); }

// The arrows bob more gently than the engine's, whose script may still run on them.

namespace {

// How far an arrow moves from its place. It is multiplied by a direction of length 1, so
// AppPointUp with 0, -1 gives 0, -5; y grows downwards.
constexpr double appArrowPointSpan = 5;

// The engine's script has to be stopped first, or two scripts would move the same arrow at once.
// Its tag is the script's own name, so each caller must pass the one for its direction.
void Bob(const Actor& arrow, const char* engineScript, Point direction) {
  arrow.KillTaggedScripts(engineScript);
  BobForever(arrow, direction * appArrowPointSpan);
}

}  // namespace

SCRIPT(AppPointRight, Actor arrow) { Bob(arrow, "PointRight", {1, 0}); }
SCRIPT(AppPointLeft, Actor arrow) { Bob(arrow, "PointLeft", {-1, 0}); }
SCRIPT(AppPointUp, Actor arrow) { Bob(arrow, "PointUp", {0, -1}); }
SCRIPT(AppPointDown, Actor arrow) { Bob(arrow, "PointDown", {0, 1}); }

// Doesn't hide the bubble itself, so whoever starts it must have made the bubble invisible;
// otherwise the delay has no visible effect and only the sound comes late. The sound follows the
// showing, so that both are noticed together.
SCRIPT(DelayedShow, Actor bubble) {
  ScriptDelay(250);
  bubble.visible = true;
  PlaySound("pop3.ogg");
}
