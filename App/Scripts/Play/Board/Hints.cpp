// The board's answers to a player who is stuck or taps the wrong thing, and the shimmer of wild gems.

#include <algorithm>

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Shows hints, answers wrong taps and cycles the pictures of wild gems. HintAnimation leaves two
// traces, the child `CurrentHintAnimation` and the tag "HintGem", and RemoveHint finds its work by
// these alone. The bad-move scripts beep and flash a cross or a highlight. The wild gem scripts
// share one endless cross-fade, whose order and timing come from global tweaks.
MODULE(AppGameAnimations)

SCRIPT(HintAnimation, Actor views, Point center, Actor dimmed) {
  // Each row pairs a point of the arrow with the opposite side to align to, and an offset of 20
  // outward. One picture serves all four, turned by the degrees.
  constexpr struct {
    const char *name, *script, *point, *side;
    Point offset;
    double degrees;
  } kArrows[] = {
      {"ArrowWheel_top", "PointUp", MidBottom, MidTop, {0, -20}, 0},
      {"ArrowWheel_right", "PointRight", MidLeft, MidRight, {20, 0}, 90},
      {"ArrowWheel_bottom", "PointDown", MidTop, MidBottom, {0, 20}, 180},
      {"ArrowWheel_left", "PointLeft", MidRight, MidLeft, {-20, 0}, 270},
  };
  const Value hint = Table{{"class", "hgeParticleSystemActor"}, {"file", "FirstHint.orvo_particle"},
                           {"position", center}, {"layer", 3}};
  for (const auto& [name, script, point, side, offset, degrees] : kArrows) {
    hint.Set(name, PlacedImage("HintArrow.png", point, offset, Table{
        {"alignTo", side}, {"rotationAngle", Degrees(degrees).AsValue()}, {"scripts", {script}}}));
  }
  views["CurrentHintAnimation"] = hint;
  // A gem that is not fully opaque is left untagged, so RemoveHint will not raise it to 255
  // afterwards.
  if (dimmed && dimmed.alpha == 255.0) {
    dimmed.tag = "HintGem";
    dimmed.object().RampAlpha(128, 500);
  }
}

SCRIPT(RemoveHint, Actor views) {
  DestroyChild(views, "CurrentHintAnimation");
  if (const Actor dimmed = views.object().FindTagged("HintGem", false)) {
    dimmed.tag = Value();
    dimmed.alpha = 255;
  }
}

namespace {

// The ramp runs on its own and does not hold the script. The actor stays visible at alpha 0
// afterwards.
void FlashAndFade(const Actor& actor, double alpha, double milliseconds) {
  actor.visible = true;
  actor.alpha = alpha;
  actor.object().RampAlpha(0, milliseconds);
}

// The red cross over a slot that can be seen.
Actor CrossOver(const Actor& views, int column) {
  // Gives an empty actor where the slot is missing or hidden; the callers then leave out the
  // cross.
  const Actor slot = CellAt(views["AllSlotsCells"], column, 0);
  return slot && slot.visible ? Actor(slot["RedX"]) : Actor();
}

}  // namespace

SCRIPT(BadMove_SpinNeeded_Animation, Actor views) {
  const double swell = Value(ConfigPick({.EnableSmallSpinButton = 1.1, .otherwise = 1.2})).Number();
  PlaySound("metalbeep.ogg");
  PopToRest(views["SpinButton"], {swell, swell}, 150, 150);
}

SCRIPT(BadMove_SlotGem_Animation, Actor views, int column) {
  PlaySound("metalbeep.ogg");
  if (const Actor cross = CrossOver(views, column)) FlashAndFade(cross, 255, 400);
}

SCRIPT(BadMove_NoSlotPiece_Animation, Actor views, Actor highlight, int column) {
  constexpr double kFadeTime = 200;
  const Actor cross = CrossOver(views, column);
  PlaySound("metalbeep.ogg");
  highlight.color = "Red";
  FlashAndFade(highlight, 128, kFadeTime);
  if (!cross) return;
  // The cross stands at full strength while the highlight fades for 200, and then fades for 200
  // itself.
  cross.visible = true;
  cross.alpha = 255;
  ScriptDelay(kFadeTime);
  FlashAndFade(cross, 255, kFadeTime);
}

namespace {

double Tweak(const char* name, double otherwise, double least, double most) {
  const Value value = FindGlobal(std::string("GameUITweaks.") + name);
  const std::optional<double> number = value.IsNone() ? std::nullopt : ReadNumber(ToText(value));
  // Both bounds are allowed. A missing, unreadable or outlying number gives the default: a cycle
  // time of 0 lies below 1 and becomes 600.
  return number && *number >= least && *number <= most ? *number : otherwise;
}

// The list must not be empty, as the random bounds end at its last index. A rotation keeps the
// sequence and changes only the start; an unknown word is logged and leaves the order alone.
void Order(std::vector<const char*>& images, const char* tweak) {
  const Value order = FindGlobal(std::string("GameUITweaks.") + tweak);
  if (!order.IsText() || order == "random start") {
    std::ranges::rotate(images, images.begin() + RandomInteger(0, std::ssize(images) - 1));
  } else if (order == "random sort") {
    // A Fisher-Yates shuffle: place `last` takes one of the pictures not yet settled, itself
    // included.
    for (int last = std::ssize(images) - 1; last > 0; --last) std::swap(images[last], images[RandomInteger(0, last)]);
  } else if (order != "uniform") {
    LogFault("WARNING: image order, <" + order.String() + ">, is of an unknown value.");
  }
}

// Each picture fades in over the one before. The first fade begins part of the way, so that no two gems are in step.
void CycleImages(const Actor& view, std::vector<const char*> images, const char* orderTweak) {
  Order(images, orderTweak);
  view["GemCycleImage"] = Filling("");
  const Actor next = view["GemCycleImage"];
  double alpha =
      RandomReal(Tweak("wildcard_random_start_A", 20, 0, 255), Tweak("wildcard_random_start_B", 230, 0, 255));
  // The view's alpha is looked at between fades only, so a view that has faded out ends the loop
  // after the current fade.
  for (size_t shown = 0; view.alpha > 0; ++shown, alpha = 0) {
    // The rate stays even: a start at alpha 51 has four fifths of the way to go and takes 480 of
    // 600. Later rounds start from 0 and take the full time.
    const double time = Tweak("wildcard_cycle_time_ms", 600, 1, 1e6) * (1 - alpha / 255);
    view.image = images[shown % images.size()];
    // The picture that has just become opaque on top moves to the view below before the top one is
    // cleared, so the change does not show.
    next.image = images[(shown + 1) % images.size()];
    next.alpha = alpha;
    next.object().RampAlpha(255, time);
    ScriptDelay(time);
  }
  next.Destroy();
}

}  // namespace

SCRIPT(WildGemImageCycle, Actor view) {
  CycleImages(view, {"Wildgem1.png", "Wildgem2.png", "Wildgem3.png", "Wildgem4.png"}, "wildcard_image_order");
}

SCRIPT(SuperWildGemImageCycle, Actor view) {
  CycleImages(view, {"superWildgem1.png", "superWildgem2.png", "superWildgem4.png", "superWildgem4.png"},
              "superWildcard_image_order");
}
