// Help bubbles: the stock templates, and the scripts that show single bubbles and sequences out of the table
// `HelpScripts`. The game replaces most of the templates.

#include "OrvoEngine/Scripts/NoteManager.h"

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(NoteManager)

ON_LOAD {
  // As globals, the constants can be used by name in script tables such as the entries of
  // `HelpScripts`. The manager goes in as a pointer, so scripts and native code work on the same
  // object.
  const std::pair<const char*, Value> globals[] = {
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
      {"arrowPointSpan", arrowPointSpan},
      {"arrowPointTime", arrowPointTime},
      {"NOTE_MGR", &NOTE_MGR()},
  };
  for (const auto& [name, value] : globals) Globals().Set(name, value);
}

// The buttons of a bubble. The note manager adds the row that a bubble's state asks for.

namespace {

constexpr double kTop = 42, kMiddle = 38, kBottom = 42;  // heights of the pieces of a bubble's body
constexpr double kOverlap = 18;                          // by which the bottom piece covers the middle ones
// The height is 42 + 3 * 38 - 18 + 42 = 180, so a bubble measures 278 by 180. The pieces of the
// body, the button rows and the text container are all laid out from these numbers; change them
// here and not in the templates.
constexpr Point kSize{278, kTop + 3 * kMiddle - kOverlap + kBottom};
constexpr double kButtonOffset = -14;

Value RowButton(const char* alignment, double x) {
  return Table{
      {"resource", "NoteBubbleButton"},
      {"alignment", alignment},
      {"alignmentOffset", {x, kButtonOffset}},
      {"clickSound", "click2.ogg"},
  };
}

}  // namespace

// The row is transparent and 4 high. It serves as a holder as wide as the bubble, to whose ends
// and middle the buttons are aligned. Each pair gives the name of the child and the template it is
// made from; the two are independent.
Value BubbleButtonRow(double dy, std::initializer_list<std::pair<const char*, const char*>> buttons) {
  const Value row = Table{
      {"resource", "Actor"},
      {"name", "NoteBubbleButtonSet"},
      {"size", {kSize.x, 4}},
      {"color", "Green"},
      {"alpha", 0},
      {"alignment", MidBottom},
      {"alignmentOffset", {0, dy}},
  };
  // An empty row stays at the default zorder, as it has nothing to lift above the body.
  if (buttons.size() > 0) row.Set("zorder", 5);
  for (const auto& [name, resource] : buttons) row.Set(name, Table{{"resource", resource}});
  return row;
}

TEMPLATE(NoteBubbleButton) {
  return Table{
      {"resource", "Button"},
      {"image", "btnPin.png"},
      {"font", "ButtonBubbleFontSmall"},
      {"textColor", "Black"},
  };
}

// The offsets of 10 and -10 keep the outer buttons that far inside the ends of the row.
TEMPLATE(NoteBubbleLeftButton) { return RowButton(MidLeft, 10); }
TEMPLATE(NoteBubbleCenterButton) { return RowButton(MidBottom, 0); }
TEMPLATE(NoteBubbleCenterBottomButton) { return RowButton(MidBottom, 0); }
TEMPLATE(NoteBubbleRightButton) { return RowButton(MidRight, -10); }

// The set without a number has two buttons; the others have as many as their number says.
TEMPLATE(NoteBubbleButtonSet) {
  return BubbleButtonRow(kButtonOffset, {
      {"leftButton", "NoteBubbleLeftButton"},
      {"rightButton", "NoteBubbleRightButton"},
  });
}
TEMPLATE(NoteBubbleButtonSet0) { return BubbleButtonRow(kButtonOffset, {}); }
// The name and the place differ here: the child is called centerButton, but its template puts it
// at the right end.
TEMPLATE(NoteBubbleButtonSet1) { return BubbleButtonRow(kButtonOffset, {{"centerButton", "NoteBubbleRightButton"}}); }
TEMPLATE(NoteBubbleButtonSet3) {
  return BubbleButtonRow(kButtonOffset, {
      {"leftButton", "NoteBubbleLeftButton"},
      {"centerButton", "NoteBubbleCenterButton"},
      {"rightButton", "NoteBubbleRightButton"},
  });
}

// The x key and the escape key are both tied to it. Its zorder of 6 puts it above the text
// container at 5, which reaches almost to the bubble's corners and would otherwise lie over it.
TEMPLATE(NoteBubbleCloseButton) {
  return Table{
      {"resource", "Button"},
      {"image", "btnClose.Circle.png"},
      {"text", ""},
      {"clickSound", "click2.ogg"},
      {"highlightSound", "TinyClick.ogg"},
      {"shortcutKey", "x"},
      {"escapeKey", true},
      {"alignment", TopRight},
      {"alignmentOffset", {-8, 10}},
      {"zorder", 6},
  };
}

// Its text

TEMPLATE(TINYFont) { return Table{{"resource", "Font"}, {"fontName", "dabd____.ttf"}, {"fontSize", 14}}; }

TEMPLATE(NoteBubbleLabel) {
  return Table{
      {"resource", "Label"},
      {"font", "NoteBubbleFont"},
      {"showBackground", false},
      {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"},
  };
}

TEMPLATE(NoteBubbleMainText) {
  return Table{
      {"resource", "Label"},
      {"font", "NoteBubbleFont"},
      {"textColor", "Black"},
      {"centerWrap", true},
      {"alignment", Center},
      {"alignTo", Center},
  };
}

// A button, so that the text can be tapped.
TEMPLATE(NoteBubbleMainTextContainer) {
  // Measures 258 by 160 and is centred, so it leaves 10 free on every side of the bubble. Without
  // image, frames or alpha, the button itself cannot be seen; its child carries the text.
  return Table{
      {"resource", "Button"},
      {"image", ""},
      {"text", ""},
      {"useFrames", false},
      {"alpha", 0},
      {"clickOffset", {0, 0}},
      {"size", kSize - Point{20, 20}},
      {"alignment", Center},
      {"zorder", 5},
      {"MainText", Table{{"resource", "NoteBubbleMainText"}}},
  };
}

// Its body and arrows. An arrow is named after the side towards which it bobs, not the one that it hangs from.

namespace {

// `alignment` is the point of the arrow that is placed, and `edge` the point of the bubble where
// it goes. The right arrow puts its right middle 7 inside the bubble's left edge, so it hangs
// outside and points in. The script is attached by name and makes it bob.
Value Arrow(double degrees, const char* alignment, const char* edge, Point offset, const char* script) {
  return Table{
      {"resource", "Actor"},
      {"image", "objBubble.White.Arrow.png"},
      {"rotationAngle", Degrees(degrees)},
      {"alignment", alignment},
      {"alignTo", edge},
      {"alignmentOffset", offset},
      {"zorder", 3},
      {"scripts", {script}},
  };
}

// It covers the seam between an arrow and the body.
Value Blocker(Point size, const char* edge, Point offset) {
  // Its own edge meets the same edge of the bubble, so it lies within the body. For the right
  // arrow it covers 7 to 17 from the left, just where the arrow ends at rest. With zorder 4
  // against the arrow's 3, it hides the tip as the arrow bobs further in.
  return Table{
      {"resource", "Actor"},
      {"color", "White"},
      {"size", size},
      {"alignment", edge},
      {"alignTo", edge},
      {"alignmentOffset", offset},
      {"zorder", 4},
  };
}

// The position counts from the top of the parent, so pieces are stacked by giving each the sum of
// the heights above it.
Value BodyPiece(const char* image, double y, int zorder = 0) {
  return Table{{"resource", "Actor"}, {"image", image}, {"position", {0, y}}, {"zorder", zorder}};
}

}  // namespace

TEMPLATE(NoteBubbleArrowRight) { return Arrow(0, MidRight, MidLeft, {7, 0}, "PointRight"); }
TEMPLATE(NoteBubbleArrowLeft) { return Arrow(180, MidLeft, MidRight, {-7, 0}, "PointLeft"); }
TEMPLATE(NoteBubbleArrowTop) { return Arrow(-90, MidTop, MidBottom, {0, -12}, "PointUp"); }
TEMPLATE(NoteBubbleArrowBottom) { return Arrow(90, MidBottom, MidTop, {0, 12}, "PointDown"); }

// A bubble gets all four arrows, since its direction is not known until PointOutAndWait passes it
// on.
Value WithStockArrows(const Value& bubble) {
  const Value arrows = Table{
      {"bubbleArrowRightBlocker", Blocker({10, 35}, MidLeft, {7, 0})},
      {"bubbleArrowLeftBlocker", Blocker({10, 35}, MidRight, {-7, 0})},
      {"bubbleArrowTopBlocker", Blocker({35, 10}, MidTop, {0, 7})},
      {"bubbleArrowBottomBlocker", Blocker({35, 10}, MidBottom, {0, -7})},
      {"bubbleArrowRight", Table{{"resource", "NoteBubbleArrowRight"}}},
      {"bubbleArrowLeft", Table{{"resource", "NoteBubbleArrowLeft"}}},
      {"bubbleArrowTop", Table{{"resource", "NoteBubbleArrowTop"}}},
      {"bubbleArrowBottom", Table{{"resource", "NoteBubbleArrowBottom"}}},
  };
  return JoinTables({{bubble, arrows}});
}

// The top piece spans 0 to 42, the middle ones start at 42, 80 and 118 and end at 156, and the
// bottom one spans 138 to 180. It thus covers the last 18 of the middle, which needs its higher
// zorder. The two holders are transparent and only group the pieces.
TEMPLATE(LargeNoteBubble) {
  return WithStockArrows(Table{
      {"resource", "Actor"},
      {"class", "NoteBubble"},
      {"zorder", 101},
      {"cornerMargin", {17, 17}},
      {"size", kSize},
      {"body", Table{
          {"resource", "Actor"},
          {"size", kSize},
          {"alpha", 0},
          {"top", BodyPiece("objBubble.Long.White.Top.png", 0, 1)},
          {"middle_pieces", Table{
              {"resource", "Actor"},
              {"position", {0, kTop}},
              {"alpha", 0},
              {"piece_1", BodyPiece("objBubble.Long.White.Middle.png", 0)},
              {"piece_2", BodyPiece("objBubble.Long.White.Middle.png", kMiddle)},
              {"piece_3", BodyPiece("objBubble.Long.White.Middle.png", 2 * kMiddle)},
          }},
          {"bottom", BodyPiece("objBubble.Long.White.Bottom.png", kSize.y - kBottom, 1)},
      }},
      {"BubbleCloseButton", Table{{"resource", "NoteBubbleCloseButton"}}},
      {"MainTextContainer", Table{{"resource", "NoteBubbleMainTextContainer"}}},
  });
}

void BobForever(Actor arrow, Point by) {
  // Remembered once, so every swing returns to the same place and the arrow does not drift.
  const Point home = arrow.position;
  // Never returns by itself; the bobbing lasts until the script is ended from outside. One round
  // takes twice arrowPointTime.
  for (;;) {
    SlideAndWait(arrow, home + by, arrowPointTime);
    SlideAndWait(arrow, home, arrowPointTime);
  }
}

SCRIPT(PointRight, Actor arrow) { BobForever(arrow, {arrowPointSpan, 0}); }
SCRIPT(PointLeft, Actor arrow) { BobForever(arrow, {-arrowPointSpan, 0}); }
// Up is negative, because y grows downwards.
SCRIPT(PointUp, Actor arrow) { BobForever(arrow, {0, -arrowPointSpan}); }
SCRIPT(PointDown, Actor arrow) { BobForever(arrow, {0, arrowPointSpan}); }

// One bubble

namespace {

// Also a script that is killed while its bubble is up has stopped pointing.
struct Pointing {
  explicit Pointing(NoteManager& manager) : manager(manager) { manager.isPointing = true; }
  ~Pointing() { manager.isPointing = false; }
  NoteManager& manager;
};

// Works on a copy, with room around the text for the buttons below it.
bool DoShowNoteBubble(NoteManager* noteManager, const Value& params) {
  if (!params["text"]) return false;  // there is nothing to say about it
  // The entry belongs to the caller, often to `HelpScripts` itself. Without the copy the line
  // breaks added below would pile up with every showing.
  const Value bubble = DeepCopy(params);
  const bool hasNoButtons = params["button_states"] == Value(BUBBLE_ALL_BUTTONS_OFF);
  // The text is centred, so one break before it and two after it move it up by half a line, off
  // the buttons. Without buttons it has one on each side and stays in the middle.
  bubble.Set("text", "\n" + params["text"].String() + (hasNoButtons ? "\n" : "\n\n"));
  // Returns after the bubble has gone, so the sound marks its closing. It stays silent here when
  // no place was found.
  const bool wasShown = PointOutAndWait(noteManager, bubble);
  if (wasShown) PlaySound("pop3.ogg");
  return wasShown;
}

// Nothing, and logged, when the table has no such entry.
Value FindHelp(const Value& category, const Value& key) {
  const Value entries = GlobalRecord("HelpScripts").Get(category);
  // An unknown category gives none instead of a record, so both kinds of miss end in the same log
  // line.
  const Value entry = entries.IsRecord() ? entries[key] : Value();
  if (entry.IsNone()) {
    LogLine("ERROR: Help script: HelpScripts." + ToText(category) + "." + ToText(key) +
            "does not exist. Did you spell it wrong?");
  }
  return entry;
}

// -1 leaves the entry's own place.
void SetPosition(const Value& entry, double x, double y) {
  // x alone decides: when it is -1, y is ignored as well.
  if (x != -1) entry.Set("position", Point{x, y});
}

void ShowEntry(NoteManager* noteManager, const Value& entry) {
  DoShowNoteBubble(noteManager, entry);
  PlaySound("pop3.ogg");
}

}  // namespace

// Shows one bubble and holds the script until it is gone. The result tells whether it was shown at
// all, which is how a sequence knows that it has to pass over an entry.
FUNCTION(bool, PointOutAndWait, NoteManager* noteManager, Value params) {
  const std::string text = GetParam(params, "text", "").String();
  const int direction = GetParam(params, "direction", BUBBLE_POINT_NONE).Integer();
  const int buttonStates = GetParam(params, "button_states", BUBBLE_ALL_BUTTONS_OFF).Integer();
  LogLine("Text = " + text);
  // The place is worked out before the manager is touched, so a failure leaves no bubble and no
  // flag behind.
  const auto [place, error] = GetGlobalAlignmentPoint(params);
  if (!place) {
    LogLine("WARNING: An invalid alignment point was specified.");
    LogLine("\terror = \"" + ToText(error) + "\"");
    LogLine("\talignmentTarget = \"" + ToText(params["alignmentTarget"]) + "\"");
    return false;
  }
  // Raised before the bubble appears and lowered on the way out, after the wait below. That wait
  // looks once per tick, so this function must be called from a script.
  const Pointing pointing(*noteManager);
  noteManager->PointOutWithNext(text, As<Point>(place), direction, buttonStates, params["resourceName"]);
  while (noteManager->IsNoteBubbleVisible()) ScriptBreak();
  return true;
}

// The same test of the place as in PointOutAndWait, but it shows and logs nothing. The buttons of
// a sequence rely on it to agree with what can be shown.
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

SCRIPT(PointOutOneThingWithOkay, NoteManager* noteManager, Value noteHelp, Value noteSubHelp, double spotx,
       double spoty) {
  const Value entry = FindHelp(noteHelp, noteSubHelp);
  if (!entry) return;
  SetPosition(entry, spotx, spoty);
  // Replaces whatever button states the entry names, as there is nothing to go on or back to.
  entry.Set("button_states", BUBBLE_OKAY_BUTTON_ON);
  ShowEntry(noteManager, entry);
}

SCRIPT(PointOutFormatted, NoteManager* noteManager, Value noteHelp, Value noteSubHelp, double spotx, double spoty,
       Value formatArg) {
  LogLine("PointOutFormatted " + ToText(noteHelp) + " " + ToText(noteSubHelp));
  // A copy, because the filled-in text would otherwise overwrite the pattern, and the next call
  // would find no placeholder left.
  const Value entry = DeepCopy(FindHelp(noteHelp, noteSubHelp));
  if (!entry) return;
  entry.Set("text", Format(entry["text"].String(), {formatArg}));
  SetPosition(entry, spotx, spoty);
  ShowEntry(noteManager, entry);
}

// Sequences

// The first entry is never looked at, so the second bubble has no way back either.
FUNCTION(bool, IsFirstHelp, Value helpSource, int helpIndex) {
  // The caller passes the index before its own, and the search runs down from there to 2. For
  // bubble 3 entry 2 is tried; for bubbles 1 and 2 the loop does not run and the answer is true.
  for (int i = helpIndex; i > 1; --i) {
    if (CanPointOut(helpSource[i])) return false;
  }
  return true;
}

FUNCTION(bool, IsLastHelp, Value helpSource, int helpIndex) {
  const int length = static_cast<int>(helpSource.AsRecord().Length());
  // Called with the index after the caller's own. For the last bubble that is past the end, so the
  // loop does not run and the answer is true.
  for (int i = helpIndex; i <= length; ++i) {
    if (CanPointOut(helpSource[i])) return false;
  }
  return true;
}

namespace {

int ButtonStatesOf(const Value& list, int index) {
  // Entries without a place count as absent. In a list of four whose fourth cannot be placed,
  // bubble 3 already loses its Next button. In a list of one, both are true and the bubble gets
  // Okay.
  const bool isFirst = IsFirstHelp(list, index - 1), isLast = IsLastHelp(list, index + 1);
  if (isFirst && isLast) return BUBBLE_OKAY_BUTTON_ON;
  if (isFirst) return BUBBLE_BACK_BUTTON_OFF;
  return isLast ? BUBBLE_NEXT_BUTTON_OFF : BUBBLE_ALL_BUTTONS_ON;
}

// The next place in the list, or 0 at the end of the sequence.
int AdvanceHelpIndex(const NoteManager& noteManager, int index, int length) {
  const std::string& pressed = noteManager.lastButtonPressed;
  LogLine("AdvanceHelpIndex. Last button pressed = " + pressed);
  // Back from the first entry gives 0, which ends the sequence just as running past the end does.
  if (pressed == "backButton") return index - 1;
  // No button pressed counts as Next. That is how the sequence moves on when its first entries
  // cannot be shown.
  if (pressed == "nextButton" || pressed.empty()) return index < length ? index + 1 : 0;
  PlaySound("pop3.ogg");  // Close or Okay
  return 0;
}

}  // namespace

// Entries whose place is not on the screen are passed over, in the direction of the last step.
SCRIPT(ShowHelpBubbleSequence, NoteManager* noteManager, Value noteHelp) {
  // A button left over from an earlier bubble would steer the first step if entry 1 could not be
  // shown. Within the sequence it is kept on purpose: after Back, an entry that is passed over
  // leads further back.
  noteManager->lastButtonPressed = "";
  LogLine("ShowHelpBubbleSequence " + (noteHelp.IsText() ? noteHelp.String() : "<unnamed>"));
  // A text names a list in `HelpScripts`; anything else is taken as the list itself.
  const Value list = noteHelp.IsText() ? GlobalRecord("HelpScripts").Get(noteHelp) : noteHelp;
  // A missing list gets length 0, so it ends in the same log line as an empty one.
  const int length = list.IsRecord() ? static_cast<int>(list.AsRecord().Length()) : 0;
  if (length == 0) return LogFault("There is no help to show under " + Literal(noteHelp) + ".");
  int failures = 0;
  for (int index = 1; index > 0; index = AdvanceHelpIndex(*noteManager, index, length)) {
    const Value bubble = DeepCopy(list[index]);
    // States that the entry names itself win. The others are worked out anew at each step, since
    // what is on the screen may have changed; they go into the copy, so the list does not keep
    // them.
    if (bubble["button_states"].IsNone()) bubble.Set("button_states", ButtonStatesOf(list, index));
    // Counts failures in a row; a bubble that was shown sets it back to 0.
    failures = DoShowNoteBubble(noteManager, bubble) ? 0 : failures + 1;
    // As many failures in a row as there are entries means that nothing can be shown, so the
    // sequence gives up.
    if (failures == length) return;
  }
}
