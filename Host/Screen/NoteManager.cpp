#include "Host/Screen/NoteManager.h"

#include <algorithm>

#include "Host/Actor/Actor.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Showing.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"

namespace {

constexpr int kLayer = DialogObject::kLayer + 50;
constexpr Point kTextMargin{20, 15};  // of a text that its template doesn't limit, beside the close button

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

class NoteBubbleObject final : public ActorObject {
 public:
  NoteBubbleObject() { rolloverable = true; }

  Point cornerMargin;  // that an arrow keeps from the bubble's corners
  int buttonStates = BUBBLE_ALL_BUTTONS_OFF;

  void SetText(const std::string& text) {
    const Actor container = Actor(this)["MainTextContainer"];
    const Actor label = container["MainText"];
    if (label["wrapLimit"].Number() == 0) label["wrapLimit"] = container.width - 2 * kTextMargin.x;
    if (label["heightLimit"].Number() == 0) label["heightLimit"] = container.height - 2 * kTextMargin.y;
    label.text = text;
  }

  // The row of buttons comes from a template, so that the game can have its own.
  void AddButtons() {
    const bool hasOkay = buttonStates == BUBBLE_OKAY_BUTTON_ON, hasNone = buttonStates == BUBBLE_ALL_BUTTONS_OFF;
    const Actor row = CreateInstance(hasOkay   ? "NoteBubbleButtonSet1"
                                     : hasNone ? "NoteBubbleButtonSet0"
                                               : "NoteBubbleButtonSet");
    row.name = "NoteBubbleButtonSet";
    AddChild(&row.object());
    const auto caption = [&](const char* button, const char* text, bool isOn) {
      if (!row[button]) return;
      row[button].text = Translated(text);
      row[button].visible = isOn;
    };
    caption("leftButton", "Back", buttonStates != BUBBLE_BACK_BUTTON_OFF);
    caption("rightButton", "Next", buttonStates != BUBBLE_NEXT_BUTTON_OFF);
    caption("centerButton", "Okay", true);
  }

  // The tip of the arrow lies on the place; near the edge of the screen the arrow moves along the bubble.
  void PointAt(Point place, int direction) {
    const ArrowRow* pointing = nullptr;
    for (const ArrowRow& row : kArrows) {
      if (row.direction == direction && FindDirectChild(row.arrow)) pointing = &row;
      else Hide(row);
    }
    if (!pointing) {
      SetCenterPoint(place);
      return KeepOnScreen();
    }
    ActorObject& arrow = *FindDirectChild(pointing->arrow);
    const auto missing = [&] {
      const Rect rect = arrow.GlobalRect();
      return place - (rect.position + rect.size * pointing->tip);
    };
    SetPosition(Position() + missing());
    KeepOnScreen();
    MoveAlongEdge(*pointing, arrow, missing());
  }

  bool OnClickWithin(ActorObject& button) override {
    static const std::pair<Value, const char*> reports[] = {
        {"leftButton", "backButton"},
        {"rightButton", "nextButton"},
        {"centerButton", "okayButton"},
        {"BubbleCloseButton", "closeButton"}};
    // A tap on the text goes on.
    std::string pressed = buttonStates == BUBBLE_OKAY_BUTTON_ON ? "okayButton" : "nextButton";
    for (const auto& [name, report] : reports) {
      if (button.name == name) pressed = report;
    }
    NOTE_MGR().lastButtonPressed = pressed;
    Destroy();
    return true;
  }

 private:
  void Hide(const ArrowRow& row) {
    for (const char* name : {row.arrow, row.blocker}) {
      if (ActorObject* part = FindDirectChild(name)) part->SetVisible(false);
    }
  }

  void KeepOnScreen() {
    const Point room = ScreenSize() - Size();
    SetPosition({Within(Position().x, 0, room.x), Within(Position().y, 0, room.y)});
  }

  void MoveAlongEdge(const ArrowRow& row, ActorObject& arrow, Point by) {
    const Rect rect = arrow.GlobalRect();
    const Point first = GlobalPosition() + cornerMargin, last = first + Size() - cornerMargin * 2 - rect.size;
    const Point moved = row.isVertical ? Point{Within(rect.position.x + by.x, first.x, last.x) - rect.position.x, 0}
                                       : Point{0, Within(rect.position.y + by.y, first.y, last.y) - rect.position.y};
    arrow.SetAlignmentOffset(arrow.AlignmentOffset() + moved);
    if (ActorObject* blocker = FindDirectChild(row.blocker))
      blocker->SetAlignmentOffset(blocker->AlignmentOffset() + moved);
  }
};

const ActorClass bubbleClass("NoteBubble", &ActorObject::kClass,
                             [] { return static_cast<ActorObject*>(new NoteBubbleObject); },
                             {FieldRow<&NoteBubbleObject::cornerMargin>("cornerMargin")});

}  // namespace

void NoteManager::PointOutWithNext(const std::string& text, Point place, int direction, int buttonStates,
                                   const Value& resourceName) {
  HideNoteBubble();
  const Ref<ActorObject> built = BuildActor(resourceName.IsNone() ? Value("LargeNoteBubble") : resourceName);
  if (!built->actorClass->IsA(bubbleClass)) throw Error(Literal(resourceName) + " is no template of a help bubble");
  bubble_ = built;
  auto& bubble = static_cast<NoteBubbleObject&>(*built);
  bubble.layer = kLayer;
  bubble.buttonStates = buttonStates;
  CurrentScreenObject()->AddChild(&bubble);
  bubble.SetText(text);
  bubble.AddButtons();
  bubble.PointAt(place, SettleDirection(direction, place));
}

bool NoteManager::IsNoteBubbleVisible() const { return bubble_ && bubble_->IsAlive(); }

void NoteManager::HideNoteBubble() {
  if (bubble_) bubble_->Destroy();
  bubble_ = {};
}

NoteManager& NOTE_MGR() {
  static const Ref<NoteManager>& manager = *new Ref<NoteManager>(new NoteManager);
  return *manager;
}

NoteManager* Converter<NoteManager*>::From(const Value& value) {
  auto* const manager = dynamic_cast<NoteManager*>(value.ObjectOrNull());
  if (!manager) throw Error("the note manager was expected, not " + Literal(value));
  return manager;
}

void ShowHelp(std::string script, Rest arguments) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) return LogLine("There is no screen for the help of " + script + ".");
  const Ref<ScriptObject> running = new ScriptObject(script);
  running->parameters = std::move(arguments.values);
  running->parameters.insert(running->parameters.begin(), &NOTE_MGR());
  running->Start(*screen, false);
}

static const Publish publishing{{"ShowHelp", ShowHelp}};
