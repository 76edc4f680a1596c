#include "Host/Screen/NoteManager.h"

#include <algorithm>
#include <utility>

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr int kLayer = kDialogLayer + 50;
constexpr Point kTextMargin{22, 11};  // within the bubble: room for its frame and for an arrow at its side
constexpr double kSmallestFont = 8;

// The arrows are named after the side towards which they move, and the blockers after the edge that they lie at.
struct ArrowRow {
  int direction;
  const char* arrow;
  const char* blocker;  // covers the seam between the arrow and the bubble
  Point tip;            // of the arrow's place on the screen
  bool isVertical;
};
constexpr ArrowRow kArrows[] = {
    {BUBBLE_POINT_LEFT, "bubbleArrowRight", "bubbleArrowRightBlocker", {0, 0.5}, false},
    {BUBBLE_POINT_RIGHT, "bubbleArrowLeft", "bubbleArrowLeftBlocker", {1, 0.5}, false},
    {BUBBLE_POINT_DOWN, "bubbleArrowTop", "bubbleArrowBottomBlocker", {0.5, 1}, true},
    {BUBBLE_POINT_UP, "bubbleArrowBottom", "bubbleArrowTopBlocker", {0.5, 0}, true},
};

int SettleDirection(int direction, Point place) {
  const Point middle = ScreenSize() * 0.5;
  if (direction == BUBBLE_POINT_VERTICAL) return place.y > middle.y ? BUBBLE_POINT_DOWN : BUBBLE_POINT_UP;
  if (direction == BUBBLE_POINT_HORIZONTAL) return place.x > middle.x ? BUBBLE_POINT_RIGHT : BUBBLE_POINT_LEFT;
  return direction;
}

double Within(double value, double least, double most) { return std::max(least, std::min(value, most)); }

double Bottom(const Rect& rect) { return rect.position.y + rect.size.y; }

class NoteBubbleObject final : public ActorObject {
 public:
  NoteBubbleObject() { rolloverable = true; }

  Point cornerMargin;  // that an arrow keeps from the bubble's corners

  // The row of buttons comes from a template, so that the game can have its own.
  void AddButtons(int states) {
    hasOkay_ = states == BUBBLE_OKAY_BUTTON_ON;
    const char* rowTemplate = "NoteBubbleButtonSet";
    if (hasOkay_) rowTemplate = "NoteBubbleButtonSet1";
    if (states == BUBBLE_ALL_BUTTONS_OFF) rowTemplate = "NoteBubbleButtonSet0";
    const Actor row = CreateInstance(rowTemplate);
    row.name = "NoteBubbleButtonSet";
    AddChild(&row.object());
    const auto caption = [&](const char* button, const char* text, bool isOn) {
      if (!row[button]) return;
      row[button].text = Translated(text);
      row[button].visible = isOn;
    };
    caption("leftButton", "Back", states != BUBBLE_BACK_BUTTON_OFF);
    caption("rightButton", "Next", states != BUBBLE_NEXT_BUTTON_OFF);
    caption("centerButton", "Okay", true);
    Actor(this)["escapeButton"] = Table{{"class", "Button"}, {"escapeKey", true}};
  }

  // A long text shrinks and moves up until it is within the bubble and above its buttons. The empty lines that
  // scripts put around it may lie anywhere.
  void SetText(const std::string& text) {
    const Actor label = Actor(this)["MainTextContainer"]["MainText"];
    const double widest = Width() - 2 * kTextMargin.x;
    if (label.wrapLimit == 0 || label.wrapLimit > widest) label.wrapLimit = widest;
    label["heightLimit"] = 0;
    const double top = GlobalPosition().y + kTextMargin.y;
    double bottom = Bottom(GlobalRect()) - kTextMargin.y;
    for (const Rect& button : ButtonPlaces()) bottom = std::min(bottom, button.position.y);

    const std::string upToLastWord = text.substr(0, text.find_last_not_of('\n') + 1);
    label.text = upToLastWord.substr(std::min(text.find_first_not_of('\n'), upToLastWord.size()));
    while (label.height > bottom - top && label.fontSize > kSmallestFont) label.fontSize = label.fontSize - 1;
    const double wordsHeight = label.height;
    label.text = upToLastWord;
    const double emptyAbove = label.height - wordsHeight;
    label.text = text;
    const double wordsTop = label.globalPosition.y + emptyAbove;
    label.alignmentOffset =
        Point(label.alignmentOffset) + Point{0, Within(wordsTop, top, bottom - wordsHeight) - wordsTop};
  }

  // The tip of the arrow lies on the place; near the edge of the screen the arrow moves along the bubble.
  void PointAt(Point place, int direction) {
    const ArrowRow* pointing = nullptr;
    for (const ArrowRow& row : kArrows) {
      if (row.direction == direction && FindDirectChild(row.arrow)) pointing = &row;
      else Hide(row);
    }
    if (!pointing) return MoveOnScreen(place - CenterPoint());
    ActorObject& arrow = *FindDirectChild(pointing->arrow);
    const auto missing = [&] {
      const Rect rect = arrow.GlobalRect();
      return place - (rect.position + rect.size * pointing->tip);
    };
    MoveOnScreen(missing());
    MoveAlongEdge(*pointing, arrow, missing());
    if (direction == BUBBLE_POINT_DOWN) HangBelowButtons(arrow);
  }

  // A tap beside the bubble closes it, and goes on to what lies there.
  bool OnPointer(const PointerEvent& event) override {
    if (event.kind != PointerEvent::Down) return ActorObject::OnPointer(event);
    const bool isWithin = CollidesWithGlobalPoint(event.position);
    NOTE_MGR().CloseNoteBubble("closeButton");
    return isWithin;
  }

  bool OnClickWithin(ActorObject& button) override {
    static const std::pair<Value, const char*> reports[] = {
        {"leftButton", "backButton"},         {"rightButton", "nextButton"},   {"centerButton", "okayButton"},
        {"BubbleCloseButton", "closeButton"}, {"escapeButton", "closeButton"},
    };
    std::string pressed = hasOkay_ ? "okayButton" : "nextButton";  // a tap on the text goes on
    for (const auto& [name, report] : reports) {
      if (button.name == name) pressed = report;
    }
    NOTE_MGR().CloseNoteBubble(pressed);
    return true;
  }

 private:
  // On the screen. They may hang over the bubble's lower edge.
  std::vector<Rect> ButtonPlaces() {
    std::vector<Rect> places;
    for (const Actor& button : Actor(this)["NoteBubbleButtonSet"].children()) {
      if (button.visible) places.push_back(button.GlobalRect());
    }
    return places;
  }

  void Hide(const ArrowRow& row) {
    for (const char* name : {row.arrow, row.blocker}) {
      if (ActorObject* part = FindDirectChild(name)) part->SetVisible(false);
    }
  }

  // As far as the bubble and its buttons stay on the screen.
  void MoveOnScreen(Point by) {
    Point size = Size();
    for (const Rect& button : ButtonPlaces()) size.y = std::max(size.y, Bottom(button) - GlobalPosition().y);
    const Point wanted = Position() + by, last = ScreenSize() - size;
    SetPosition({Within(wanted.x, 0, last.x), Within(wanted.y, 0, last.y)});
  }

  void MoveAlongEdge(const ArrowRow& row, ActorObject& arrow, Point by) {
    const Rect rect = arrow.GlobalRect();
    const Point first = GlobalPosition() + cornerMargin, last = first + Size() - cornerMargin * 2 - rect.size;
    const Point moved = row.isVertical ? Point{Within(rect.position.x + by.x, first.x, last.x) - rect.position.x, 0}
                                       : Point{0, Within(rect.position.y + by.y, first.y, last.y) - rect.position.y};
    arrow.SetAlignmentOffset(arrow.AlignmentOffset() + moved);
    if (ActorObject* blocker = FindDirectChild(row.blocker)) {
      blocker->SetAlignmentOffset(blocker->AlignmentOffset() + moved);
    }
  }

  // Where a button would cover the arrow, the bubble rises and leaves the arrow where it is.
  void HangBelowButtons(ActorObject& arrow) {
    const Rect place = arrow.GlobalRect();
    for (const Rect& button : ButtonPlaces()) {
      if (const Point covered = button.Common(place).size; covered.x == 0 || covered.y == 0) continue;
      const Point down{0, Bottom(button) - place.position.y};
      arrow.SetAlignmentOffset(arrow.AlignmentOffset() + down);
      return MoveOnScreen(down * -1);
    }
  }

  bool hasOkay_ = false;
};

const ActorClass bubbleClass("NoteBubble", &ActorObject::kClass, NewActor<NoteBubbleObject>,
                             {FieldRow<&NoteBubbleObject::cornerMargin>("cornerMargin")});

}  // namespace

void NoteManager::PointOutWithNext(const std::string& text, Point place, int direction, int buttonStates,
                                   const Value& resourceName) {
  HideNoteBubble();
  const Value name = resourceName ? resourceName : "LargeNoteBubble";
  const Value properties = FindTemplate(name);
  if (!properties || !TemplateClass(properties).IsA(bubbleClass)) {
    return LogFault("There is no help bubble " + Literal(name) + ".");
  }
  if (!CurrentScreenObject()) return LogFault("There is no screen for the help bubble " + Literal(name) + ".");
  bubble_ = BuildActor(properties);
  auto& bubble = static_cast<NoteBubbleObject&>(*bubble_);
  bubble.layer = kLayer;
  CurrentScreenObject()->AddChild(&bubble);
  bubble.AddButtons(buttonStates);
  bubble.SetText(text);
  bubble.PointAt(place, SettleDirection(direction, place));
}

bool NoteManager::IsNoteBubbleVisible() const { return bubble_ && bubble_->IsAlive(); }

void NoteManager::HideNoteBubble() {
  if (const Ref<ActorObject> bubble = std::exchange(bubble_, {})) bubble->Destroy();
  if (const auto tell = std::exchange(whenGone, {})) tell();
}

void NoteManager::CloseNoteBubble(const std::string& button) {
  lastButtonPressed = button;
  HideNoteBubble();
}

Value NoteManager::Get(const Value& key) {
  if (key == "lastButtonPressed") return lastButtonPressed;
  if (key == "isPointing") return isPointing;
  if (key == "IsNoteBubbleVisible") return MakeFunction([this] { return IsNoteBubbleVisible(); });
  if (key != "PointOutWithNext") return HostObject::Get(key);
  return MakeFunction([this](std::string text, Point place, int direction, int buttonStates, Value resourceName) {
    PointOutWithNext(text, place, direction, buttonStates, resourceName);
  });
}

NoteManager& NOTE_MGR() {
  static const Ref<NoteManager>& manager = *new Ref<NoteManager>(new NoteManager);
  return *manager;
}

void ShowHelp(std::string script, Rest arguments) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return LogFault("There is no screen for the help of " + script + ".");
  arguments.values.insert(arguments.values.begin(), &NOTE_MGR());
  ScriptObject::Start(*screen, {.script = script, .parameters = std::move(arguments.values), .withNextTick = true});
}

static const Publish publishing{{"ShowHelp", ShowHelp}};
