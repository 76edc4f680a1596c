// When the player does nothing on the map, what comes next calls for his tap: the level or gate beside the token, or
// the button that leads back there.

#include <optional>

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Celebrations.h"
#include "Host/Core/Error.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/Widgets/Input.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(MapScreen)

namespace {

constexpr double kPatience = 4000, kPatienceAtFirst = 1000;  // milliseconds
constexpr double kBetweenCalls = 3000;

// False as soon as anything happens.
bool StaysQuiet(const Actor& area, double milliseconds) {
  constexpr double kLook = 250;
  const Point view = As<Point>(area["scrollPosition"]);
  for (double time = 0; time < milliseconds; time += kLook) {
    ScriptDelay(kLook);
    if (!TheMap()->IsAtRest() || NOTE_MGR().IsNoteBubbleVisible() || IsPressing()) return false;
    if (As<Point>(area["scrollPosition"]) != view) return false;
  }
  return true;
}

// A hand that shows a beginner where to tap, while this exists.
class Hand {
 public:
  explicit Hand(const Actor& target) {
    target["NextStepHand"] = Resource("NextStepHand");
    actor_ = target["NextStepHand"];
  }
  ~Hand() {
    if (actor_) actor_.Destroy();
  }

 private:
  Actor actor_;
};

// Tells what to do at the first gate, while this exists: above the gate, or below where the top bar leaves no room.
class GateCaption {
 public:
  explicit GateCaption(const Actor& gate) {
    const Actor screen = gate.screen();
    screen["CaptionFirstGate"] = Resource("CaptionFirstGate");
    actor_ = screen["CaptionFirstGate"];
    const double height = actor_["backgroundLayer"].height, above = gate.GetGlobalPoint(MidTop).y - height;
    const bool hasRoom = above >= screen.FindChild("GoldButton").GetGlobalPoint(MidBottom).y;
    actor_.center = {ScreenSize().x / 2, (hasRoom ? above : gate.GetGlobalPoint(MidBottom).y) + height / 2};
    actor_.RunScript("SlideSelf_FromTop");
  }
  ~GateCaption() {
    if (actor_) actor_.Destroy();
  }

 private:
  Actor actor_;
};

}  // namespace

TEMPLATE(NextStepHand) {
  return PlacedImage("TapHere.png", MidBottom, {6, 14}, Table{
      {"alignTo", MidTop},
      {"rotationPoint", MidBottom},
      {"zorder", 10},
      {"scripts", {"TapHereAction"}},
  });
}

SCRIPT(CallToNextStep, Actor screen) {
  if (!TheMap()) throw Error("only the map has a next step");
  const Actor area = screen.FindChild("ScrollableArea");
  for (;;) {
    const int level = TheMap()->TokenPlace().level;
    if (!StaysQuiet(area, level <= 1 ? kPatienceAtFirst : kPatience)) continue;
    const Actor next = TheMap()->NextStep();
    if (!next) continue;
    std::optional<Hand> hand;
    if (level <= LastLevelOfLand(1)) hand.emplace(next);
    std::optional<GateCaption> caption;
    const bool isGate = TheMap()->TokenPlace().isGate && next.name != Value("ReturnToSpotButton");
    if (isGate && !HasSeen("CaptionFirstGate", "Gate")) caption.emplace(next);
    do Wobble(next);
    while (StaysQuiet(area, kBetweenCalls));
    if (caption) SetSeen("CaptionFirstGate", "Gate");
  }
}
