// The to-do feed: a list of things that the player can do next, a row each, with a title, a button and small icons
// that show the progress. The classes TodoFeedPanel and TodoFeedRow fill it.

#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(TodoFeed)

namespace {

constexpr Point kRow = {284, 70};
constexpr double kHeight = 350, kGap = 7;  // which cuts off the fifth row, so that he sees that there are more
constexpr double kTellingWidth = 144, kTellingMiddle = -56;  // of a row's left half, with the title above the slots
constexpr double kSlot = 24;

}  // namespace

ON_LOAD { Globals().Set("kTodoFeedWidth", kRow.x); }

TEMPLATE(TodoFeedPanel) {
  return Table{
      {"resource", "Actor"},
      {"class", "TodoFeedPanel"},
      {"ScrollableArea", Table{
          {"resource", "Actor"},
          {"class", "ScrollableArea"},
          {"DisplayDimensions", {kRow.x, kHeight}},
          {"horizontalScrollLocked", true},
          {"SlowFraction", 0.95},
          {"stoppingVelocity", 1},
          {"alignment", Center},
          {"zorder", 21},
      }},
  };
}

TEMPLATE(TodoFeedRow) {
  return Table{
      {"resource", "Actor"},
      {"class", "TodoFeedRow"},
      {"size", kRow},
      {"alpha", 0},
      {"ActionButton", Table{
          {"resource", "Button"},
          {"image", "TodoButton_Canvas.png"},
          {"size", kRow},
          {"zorder", 22},
          {"clickSound", "glossy_click_08.ogg"},
          {"useFrames", false},
          {"textCenterWrap", true},
          {"tapImage", Table{
              {"resource", "EndGameDialogBigButton"},
              {"image", "ButtonPlastic_Shop_Short.png"},
              {"alignment", Center},
              {"alignmentOffset", {73, -1}},
              {"textWidthLimit", 92},
              {"textHeightLimit", 38},
              {"font", FontOfSize("MapButtonFont", 20)},
              {"rolloverable", false},
          }},
          {"title", Table{
              {"resource", "Label"},
              {"alignment", Center},
              {"alignmentOffset", {kTellingMiddle, -14}},
              {"fgColor", "Rillane_DarkBrown"},
              {"font", FontOfSize("AppButtonFont", 17)},
              {"centerWrap", true},
              {"wrapLimit", kTellingWidth},
              {"widthLimit", kTellingWidth},
              {"heightLimit", 36},
          }},
          {"slotsNode", Table{
              {"resource", "Actor"},
              {"size", {kTellingWidth, kSlot}},
              {"alignment", Center},
              {"alignmentOffset", {kTellingMiddle, 14}},
          }},
      }},
  };
}

// What the slots of a row can show. They keep their size, whatever the picture's.

TEMPLATE(TodoSlot) {
  return Table{
      {"resource", "Actor"},
      {"alignment", Center},
      {"size", {1.18 * kSlot, 1.18 * kSlot}},
      {"resizeOnSetImage", false},
  };
}

TEMPLATE(TodoSlot_StarOff) {
  return Table{
      {"resource", "TodoSlot"},
      {"image", "StarBig_off.png"},
      {"goldSprite", Table{
          {"resource", "Actor"},
          {"alignment", Center},
          {"size", {1.60 * kSlot, 1.45 * kSlot}},
          {"image", "Gold_1bar.png"},
          {"resizeOnSetImage", false},
      }},
  };
}
TEMPLATE(TodoSlot_StarOn) { return Table{{"resource", "TodoSlot"}, {"image", "StarBig_achieved.png"}}; }
TEMPLATE(TodoSlot_QuickQuest) {
  return Table{
      {"resource", "TodoSlot"},
      {"OnPostSpawn", [](Actor slot) {
         slot.image = QuickQuest::GetImagePath(false, 0.53);
       }},
  };
}
TEMPLATE(TodoSlot_DailyChallengeOn) { return Table{{"resource", "TodoSlot"}, {"image", "Medal_big_bronze.png"}}; }
TEMPLATE(TodoSlot_DailyChallengeOff) { return Table{{"resource", "TodoSlot"}, {"image", "Medal_big_off.png"}}; }
TEMPLATE(TodoSlot_Workers) {
  return Table{{"resource", "TodoSlot"}, {"image", "Explorer_DarkTeal_0b555c.png"}, {"size", {kSlot, kSlot}}};
}
TEMPLATE(TodoSlot_HarvestDiscoveries) {
  return Table{{"resource", "TodoSlot"}, {"image", "Explorer_DarkTeal_0b555c.png"}};
}
TEMPLATE(TodoSlot_BuildDiscoveries) {
  return Table{{"resource", "TodoSlot"}, {"image", "Explorer_DarkTeal_0b555c.png"}, {"maxDimensions", {50, 50}}};
}
TEMPLATE(TodoSlot_LabEvent) {
  return Table{
      {"resource", "TodoSlot"},
      {"OnPostSpawn", [](Actor slot) { slot.image = levelLab.kind.icon; }},
  };
}
TEMPLATE(TodoSlot_TreasureCaveOn) {
  return Table{{"resource", "TodoSlot"}, {"image", "treasureCave_chest_completed.png"}};
}
TEMPLATE(TodoSlot_TreasureCaveOff) { return Table{{"resource", "TodoSlot"}, {"image", "treasureCave_chest.png"}}; }

TEMPLATE(TodoFeedCheckBox) { return Table{{"resource", "Actor"}, {"size", {kSlot, kSlot}}}; }

// Draws the eye to an actor: a wiggle, then five seconds of rest. TodoAttractStop straightens the actor after its
// wiggle was ended.
SCRIPT(TodoAttract, Actor actor) {
  if (RunsTwice(actor, "TodoAttract")) return;
  constexpr struct {
    double degrees, milliseconds;
  } kTurns[] = {{-22, 120}, {22, 60}, {-11, 60}, {11, 60}, {0, 60}};
  constexpr double kRest = 2500;
  for (;;) {
    ScriptDelay(kRest);
    for (const auto& turn : kTurns) RotateTo(actor, Degrees(turn.degrees), turn.milliseconds, "wait");
    ScriptDelay(kRest);
  }
}

SCRIPT(TodoAttractStop, Actor actor) {
  if (RunsTwice(actor, "TodoAttractStop")) return;
  RotateTo(actor, Degrees(0), 60);
  ScaleTo(actor, List{1, 1}, 60);
}

// Whoever shows the feed gives it the rows, as records with `title`, `buttonText`, `slots` (the templates of the small
// icons) and `action`, a function that gets the row when it is tapped. The first row draws the eye until then.

namespace {

class TodoFeedRowObject : public ActorObject {
 public:
  void SetValues(const Value& values) {
    const Actor button = Button();
    button["title"].text = values["title"];
    button["tapImage"].text = values["buttonText"];
    action = values["action"];
    const std::vector<Value> slots = As<std::vector<Value>>(values["slots"]);
    for (size_t i = 0; i < slots.size(); ++i) AddSlot(button["slotsNode"], slots[i], i, slots.size());
  }

  Actor Button() { return Actor(this)["ActionButton"]; }

  Value action;

 private:
  // Side by side under the title, and smaller when there are many.
  static void AddSlot(const Actor& strip, const Value& name, size_t index, size_t count) {
    const Actor slot = CreateInstance(name);
    const double step = std::min<double>(slot.width, strip.width / count);
    slot.extraScale = Point{1, 1} * (step / slot.width);
    slot.alignmentOffset = {(index - (count - 1) / 2.0) * step, 0};
    strip.AddChild(slot);
  }
};

class TodoFeedPanelObject : public ActorObject {
 public:
  void SetRows(std::vector<Value> rows) {
    auto& area = static_cast<ScrollableAreaObject&>(Actor(this)["ScrollableArea"].object());
    area.RemoveRows();
    for (const Value& values : rows) {
      const Ref<ActorObject> row = BuildActor("TodoFeedRow");
      static_cast<TodoFeedRowObject&>(*row).SetValues(values);
      area.AddRow(*row, kGap);
    }
    attracting_ =
        rows.empty() ? Actor() : static_cast<TodoFeedRowObject&>(*area.Content().Children()[0]).Button()["tapImage"];
    if (attracting_) attracting_.AddScript("TodoAttract");
  }

  bool OnClickWithin(ActorObject& button) override {
    auto* const row = dynamic_cast<TodoFeedRowObject*>(button.parent);
    if (!row) return false;
    if (attracting_) {
      attracting_.KillTaggedScripts("TodoAttract");
      attracting_.AddScript("TodoAttractStop");
    }
    row->action.Call({row});
    return true;
  }

 private:
  Actor attracting_;
};

const ActorClass rowClass("TodoFeedRow", &ActorObject::kClass, NewActor<TodoFeedRowObject>, {},
                          {MethodRow<&TodoFeedRowObject::SetValues>("SetValues")});
const ActorClass panelClass("TodoFeedPanel", &ActorObject::kClass, NewActor<TodoFeedPanelObject>, {},
                            {MethodRow<&TodoFeedPanelObject::SetRows>("SetRows")});

}  // namespace
