// Help bubbles: the stock templates, and the scripts that show single bubbles and sequences out of the table
// `HelpScripts`. The game replaces most of the templates.

#include "OrvoEngine/Scripts/NoteManager.h"

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(NoteManager)

ON_LOAD {
  const std::pair<const char*, int> constants[] = {
      {"BUBBLE_POINT_NONE", BUBBLE_POINT_NONE},
      {"BUBBLE_POINT_LEFT", BUBBLE_POINT_LEFT},
      {"BUBBLE_POINT_RIGHT", BUBBLE_POINT_RIGHT},
      {"BUBBLE_POINT_DOWN", BUBBLE_POINT_DOWN},
      {"BUBBLE_POINT_UP", BUBBLE_POINT_UP},
      {"BUBBLE_POINT_VERTICAL", BUBBLE_POINT_VERTICAL},
      {"BUBBLE_POINT_HORIZONTAL", BUBBLE_POINT_HORIZONTAL},
      {"BUBBLE_ALL_BUTTONS_ON", BUBBLE_ALL_BUTTONS_ON},
      {"BUBBLE_NEXT_BUTTON_OFF", BUBBLE_NEXT_BUTTON_OFF},
      {"BUBBLE_BACK_BUTTON_OFF", BUBBLE_BACK_BUTTON_OFF},
      {"BUBBLE_ALL_BUTTONS_OFF", BUBBLE_ALL_BUTTONS_OFF},
      {"BUBBLE_OKAY_BUTTON_ON", BUBBLE_OKAY_BUTTON_ON},
  };
  for (const auto& [name, value] : constants) Globals().Set(name, value);
}

// The parts of a bubble

namespace {

constexpr double kTop = 42, kMiddle = 38, kBottom = 42;  // heights of the pieces of its body
constexpr double kOverlap = 18;                          // by which the middle pieces lie over the top one
constexpr Point kSize{278, kTop + 3 * kMiddle - kOverlap + kBottom};
constexpr double kButtonOffset = -14;

Value Placed(const char* resource, const Value& alignment, Point offset) {
  return Table{{"resource", resource}, {"alignment", alignment}, {"alignmentOffset", offset}};
}

Value BubbleButton(const Value& alignment, Point offset) {
  const Value button = Placed("NoteBubbleButton", alignment, offset);
  button.Set("clickSound", "click2.ogg");
  return button;
}

// An invisible row; its buttons by name.
Value ButtonRow(std::initializer_list<std::pair<const char*, const char*>> buttons) {
  const Value row = Placed("Actor", MidBottom, {0, kButtonOffset});
  row.Set("size", Point{kSize.x, 4});
  row.Set("color", "Green");
  row.Set("alpha", 0);
  row.Set("zorder", 5);
  for (const auto& [name, resource] : buttons) row.Set(name, Table{{"resource", resource}});
  return row;
}

Value Arrow(double degrees, const Value& alignment, const Value& alignTo, Point offset, const char* script) {
  const Value arrow = Placed("Actor", alignment, offset);
  arrow.Set("alignTo", alignTo);
  arrow.Set("image", "objBubble.White.Arrow.png");
  arrow.Set("rotationAngle", Degrees(degrees));
  arrow.Set("zorder", 3);
  arrow.Set("scripts", List{script});
  return arrow;
}

// It covers the seam between an arrow and the body.
Value Blocker(Point size, const Value& edge, Point offset) {
  const Value blocker = Placed("Actor", edge, offset);
  blocker.Set("alignTo", edge);
  blocker.Set("size", size);
  blocker.Set("color", "#fffaf0");  // as the body is drawn
  blocker.Set("zorder", 4);
  return blocker;
}

Value BodyPiece(const char* image, double y, int zorder = 0) {
  return Table{{"resource", "Actor"}, {"image", image}, {"position", Point{0, y}}, {"zorder", zorder}};
}

Value Transparent(Point size, double y = 0) {
  return Table{{"resource", "Actor"}, {"alpha", 0}, {"size", size}, {"position", Point{0, y}}};
}

Value Body() {
  const Value middle = Transparent({kSize.x, 3 * kMiddle}, kTop);
  for (int i = 0; i < 3; ++i) {
    middle.Set("piece_" + std::to_string(i + 1), BodyPiece("objBubble.Long.White.Middle.png", i * kMiddle));
  }
  const Value body = Transparent(kSize);
  body.Set("top", BodyPiece("objBubble.Long.White.Top.png", 0, 1));
  body.Set("middle_pieces", middle);
  body.Set("bottom", BodyPiece("objBubble.Long.White.Bottom.png", kSize.y - kBottom, 1));
  return body;
}

}  // namespace

TEMPLATE(TINYFont) { return Table{{"resource", "Font"}, {"fontName", "dabd____.ttf"}, {"fontSize", 14}}; }

TEMPLATE(NoteBubbleLabel) {
  return Table{{"resource", "Label"}, {"font", "NoteBubbleFont"}, {"showBackground", false}, {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"}};
}

TEMPLATE(NoteBubbleButton) {
  return Table{{"resource", "Button"}, {"image", "btnPin.png"}, {"font", "ButtonBubbleFontSmall"}, {"textColor", "Black"}};
}
TEMPLATE(NoteBubbleLeftButton) { return BubbleButton(MidLeft, {10, kButtonOffset}); }
TEMPLATE(NoteBubbleCenterButton) { return BubbleButton(MidBottom, {0, kButtonOffset}); }
TEMPLATE(NoteBubbleCenterBottomButton) { return BubbleButton(MidBottom, {0, kButtonOffset}); }
TEMPLATE(NoteBubbleRightButton) { return BubbleButton(MidRight, {-10, kButtonOffset}); }

TEMPLATE(NoteBubbleButtonSet) { return ButtonRow({{"leftButton", "NoteBubbleLeftButton"}, {"rightButton", "NoteBubbleRightButton"}}); }
TEMPLATE(NoteBubbleButtonSet0) { return ButtonRow({}); }
TEMPLATE(NoteBubbleButtonSet1) { return ButtonRow({{"centerButton", "NoteBubbleRightButton"}}); }
TEMPLATE(NoteBubbleButtonSet3) {
  return ButtonRow({{"leftButton", "NoteBubbleLeftButton"}, {"centerButton", "NoteBubbleCenterButton"}, {"rightButton", "NoteBubbleRightButton"}});
}

TEMPLATE(NoteBubbleCloseButton) {
  return Table{
      {"resource", "Button"},      {"image", "btnClose.Circle.png"},   {"clickSound", "click2.ogg"},
      {"highlightSound", "TinyClick.ogg"}, {"shortcutKey", "x"},       {"escapeKey", true},
      {"alignment", TopRight},     {"alignmentOffset", {-8, 10}},      {"text", ""},
      {"zorder", 6},
  };
}

TEMPLATE(NoteBubbleMainText) {
  return Table{{"resource", "Label"}, {"font", "NoteBubbleFont"}, {"textColor", "Black"}, {"alignment", Center}, {"alignTo", Center}, {"centerWrap", true}};
}

// A button, so that the text can be tapped.
TEMPLATE(NoteBubbleMainTextContainer) {
  return Table{
      {"resource", "Button"},      {"useFrames", false}, {"image", ""},           {"alpha", 0},
      {"clickOffset", {0, 0}},     {"text", ""},         {"size", kSize - Point{20, 20}}, {"alignment", Center},
      {"zorder", 5},               {"MainText", Table{{"resource", "NoteBubbleMainText"}}},
  };
}

TEMPLATE(NoteBubbleArrowRight) { return Arrow(0, MidRight, MidLeft, {7, 0}, "PointRight"); }
TEMPLATE(NoteBubbleArrowLeft) { return Arrow(180, MidLeft, MidRight, {-7, 0}, "PointLeft"); }
TEMPLATE(NoteBubbleArrowTop) { return Arrow(-90, MidTop, MidBottom, {0, -12}, "PointUp"); }
TEMPLATE(NoteBubbleArrowBottom) { return Arrow(90, MidBottom, MidTop, {0, 12}, "PointDown"); }

TEMPLATE(LargeNoteBubble) {
  return Table{
      {"resource", "Actor"},
      {"class", "NoteBubble"},
      {"zorder", 101},
      {"cornerMargin", {17, 17}},
      {"size", kSize},
      {"body", Body()},
      {"BubbleCloseButton", Table{{"resource", "NoteBubbleCloseButton"}}},
      {"bubbleArrowRightBlocker", Blocker({10, 35}, MidLeft, {7, 0})},
      {"bubbleArrowLeftBlocker", Blocker({10, 35}, MidRight, {-7, 0})},
      {"bubbleArrowTopBlocker", Blocker({35, 10}, MidTop, {0, 7})},
      {"bubbleArrowBottomBlocker", Blocker({35, 10}, MidBottom, {0, -7})},
      {"bubbleArrowRight", Table{{"resource", "NoteBubbleArrowRight"}}},
      {"bubbleArrowLeft", Table{{"resource", "NoteBubbleArrowLeft"}}},
      {"bubbleArrowTop", Table{{"resource", "NoteBubbleArrowTop"}}},
      {"bubbleArrowBottom", Table{{"resource", "NoteBubbleArrowBottom"}}},
      {"MainTextContainer", Table{{"resource", "NoteBubbleMainTextContainer"}}},
  };
}

void BobForever(Actor arrow, Point by) {
  const Point home = arrow.position;
  for (;;) {
    SlideAndWait(arrow, home + by, arrowPointTime);
    SlideAndWait(arrow, home, arrowPointTime);
  }
}

SCRIPT(PointRight, Actor arrow) { BobForever(arrow, {arrowPointSpan, 0}); }
SCRIPT(PointLeft, Actor arrow) { BobForever(arrow, {-arrowPointSpan, 0}); }
SCRIPT(PointUp, Actor arrow) { BobForever(arrow, {0, -arrowPointSpan}); }
SCRIPT(PointDown, Actor arrow) { BobForever(arrow, {0, arrowPointSpan}); }

// One bubble

namespace {

struct Pointing {
  explicit Pointing(NoteManager& manager) : manager(manager) { manager.isPointing = true; }
  ~Pointing() { manager.isPointing = false; }
  NoteManager& manager;
};

// Works on a copy, with room around the text for the buttons below it.
bool DoShowNoteBubble(NoteManager* noteManager, const Value& params) {
  const Value bubble = DeepCopy(params);
  const bool hasNoButtons = params["button_states"] == Value(BUBBLE_ALL_BUTTONS_OFF);
  bubble.Set("text", "\n" + params["text"].String() + (hasNoButtons ? "\n" : "\n\n"));
  const bool wasShown = PointOutAndWait(noteManager, bubble);
  if (wasShown) PlaySound("pop3.ogg");
  return wasShown;
}

// Nothing, and logged, when the table has no such entry.
Value FindHelp(const Value& category, const Value& key) {
  const Value entries = GlobalRecord("HelpScripts").Get(category);
  const Value entry = entries.IsRecord() ? entries[key] : Value();
  if (entry.IsNone()) {
    LogLine("ERROR: Help script: HelpScripts." + ToText(category) + "." + ToText(key) + "does not exist. Did you spell it wrong?");
  }
  return entry;
}

// -1 leaves the entry's own place.
void SetPosition(const Value& entry, double x, double y) {
  if (x != -1) entry.Set("position", Point{x, y});
}

void ShowEntry(NoteManager* noteManager, const Value& entry) {
  DoShowNoteBubble(noteManager, entry);
  PlaySound("pop3.ogg");
}

}  // namespace

FUNCTION(bool, PointOutAndWait, NoteManager* noteManager, Value params) {
  LogLine("Text = " + params["text"].String());
  const Results place = GetGlobalAlignmentPoint(params);
  if (place.first.IsNone()) {
    LogLine("WARNING: An invalid alignment point was specified.\n\terror = \"" + ToText(place.second) + "\"\n\talignmentTarget = \"" +
            ToText(params["alignmentTarget"]) + "\"");
    return false;
  }
  const Pointing pointing(*noteManager);
  noteManager->PointOutWithNext(params["text"].String(), As<Point>(place.first), GetParam(params, "direction", BUBBLE_POINT_NONE).Integer(),
                                GetParam(params, "button_states", BUBBLE_ALL_BUTTONS_OFF).Integer(), params["resourceName"]);
  while (noteManager->IsNoteBubbleVisible()) ScriptBreak();
  return true;
}

FUNCTION(bool, CanPointOut, Value params) { return !GetGlobalAlignmentPoint(params).first.IsNone(); }

SCRIPT(ShowOneHelpBubble, NoteManager* noteManager, Value noteHelp, Value noteSubHelp) {
  const Value entry = FindHelp(noteHelp, noteSubHelp);
  if (entry) DoShowNoteBubble(noteManager, entry);
}

SCRIPT(PointOutOneThing, NoteManager* noteManager, Value noteHelp, Value noteSubHelp, double spotx, double spoty) {
  const Value entry = FindHelp(noteHelp, noteSubHelp);
  if (!entry) return;
  SetPosition(entry, spotx, spoty);
  ShowEntry(noteManager, entry);
}

SCRIPT(PointOutOneThingWithOkay, NoteManager* noteManager, Value noteHelp, Value noteSubHelp, double spotx, double spoty) {
  const Value entry = FindHelp(noteHelp, noteSubHelp);
  if (!entry) return;
  SetPosition(entry, spotx, spoty);
  entry.Set("button_states", BUBBLE_OKAY_BUTTON_ON);
  ShowEntry(noteManager, entry);
}

SCRIPT(PointOutFormatted, NoteManager* noteManager, Value noteHelp, Value noteSubHelp, double spotx, double spoty, Value formatArg) {
  LogLine("PointOutFormatted " + ToText(noteHelp) + " " + ToText(noteSubHelp));
  const Value entry = DeepCopy(FindHelp(noteHelp, noteSubHelp));
  if (!entry) return;
  entry.Set("text", Format(entry["text"].String(), {formatArg}));
  SetPosition(entry, spotx, spoty);
  ShowEntry(noteManager, entry);
}

// Sequences

// The first entry is never looked at, so the second bubble has no way back either.
FUNCTION(bool, IsFirstHelp, Value helpSource, int helpIndex) {
  for (int i = helpIndex; i > 1; --i) {
    if (CanPointOut(helpSource[i])) return false;
  }
  return true;
}

FUNCTION(bool, IsLastHelp, Value helpSource, int helpIndex) {
  const int length = static_cast<int>(helpSource.AsRecord().Length());
  for (int i = helpIndex; i <= length; ++i) {
    if (CanPointOut(helpSource[i])) return false;
  }
  return true;
}

namespace {

int ButtonStatesOf(const Value& list, int index) {
  const bool isFirst = IsFirstHelp(list, index - 1), isLast = IsLastHelp(list, index + 1);
  if (isFirst && isLast) return BUBBLE_OKAY_BUTTON_ON;
  if (isFirst) return BUBBLE_BACK_BUTTON_OFF;
  return isLast ? BUBBLE_NEXT_BUTTON_OFF : BUBBLE_ALL_BUTTONS_ON;
}

// The next place in the list, or 0 at the end of the sequence.
int AdvanceHelpIndex(const NoteManager& noteManager, int index, int length) {
  const std::string& pressed = noteManager.lastButtonPressed;
  LogLine("AdvanceHelpIndex. Last button pressed = " + pressed);
  if (pressed == "backButton") return index - 1;
  if (pressed == "nextButton" || pressed.empty()) return index < length ? index + 1 : 0;
  PlaySound("pop3.ogg");
  return 0;
}

}  // namespace

// Entries whose place is not on the screen are passed over, in the direction of the last step.
SCRIPT(ShowHelpBubbleSequence, NoteManager* noteManager, Value noteHelp) {
  noteManager->lastButtonPressed = "";
  LogLine("ShowHelpBubbleSequence " + (noteHelp.IsText() ? noteHelp.String() : "<unnamed>"));
  const Value list = noteHelp.IsText() ? GlobalRecord("HelpScripts").Get(noteHelp) : noteHelp;
  const int length = list.IsRecord() ? static_cast<int>(list.AsRecord().Length()) : 0;
  if (length == 0) return LogLine("There is no help to show under " + Literal(noteHelp) + ".");
  int failures = 0;
  for (int index = 1; index > 0 && failures < length; index = AdvanceHelpIndex(*noteManager, index, length)) {
    const Value bubble = DeepCopy(list[index]);
    if (bubble["button_states"].IsNone()) bubble.Set("button_states", ButtonStatesOf(list, index));
    failures = DoShowNoteBubble(noteManager, bubble) ? 0 : failures + 1;
  }
}
