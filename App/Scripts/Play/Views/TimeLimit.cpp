// The time that is left, for levels that limit it. They show it in place of the spins, or both.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Script/Clock.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Scaler.h"

MODULE(AppGameViews)

namespace {

constexpr const char* kFont = "Dozize_Rariroz.ida";

struct Place {
  const char* alignment;
  Point offset, size;
  double headerFont, bodyFont;
  Point bodyOffset;
};

// Beside the spins it stands below the score, or between spins and tricks where the board begins higher up.
Place PlaceBesideSpins() {
  constexpr double kHeight = 30;
  const bool fitsAboveBoard = BoardTop() >= 75;
  if (fitsAboveBoard) return {MidTop, {100, BoardTop() - kHeight - 8}, {70, kHeight}, 12, 16, {0, 2}};
  return {MidBottom, {6, -12}, {50, kHeight}, 12, 16, {0, 2}};
}

void ApplyLayout(Actor labels, const std::string& name) {
  if (name != "top" && name != "bottom") return;
  const Place place = name == "top" ? PlaceBesideSpins() : Place{BottomLeft, SpinsOffset(), {70, 40}, 14, 20, {0, 0}};
  labels.alignment = place.alignment;
  labels.alignmentOffset = place.offset;
  labels.size = place.size;
  labels["header"].fontSize = place.headerFont;
  labels["body"].fontSize = place.bodyFont;
  labels["body"].alignmentOffset = place.bodyOffset;
}

void SetValue(Actor labels, int seconds, bool showsEffects) {
  const Value setting = Config().Get("time_left_highlighting");
  const double threshold = setting.IsNumber() ? setting.Number() : 15;
  const Actor body = labels["body"];
  body.text = Countdown(seconds);
  body.fgColor = seconds > threshold ? "White" : "Red";
  const double now = Clock::Milliseconds();
  if (!showsEffects || labels["lastAppTickOfEffects"] == now) return;
  labels["lastAppTickOfEffects"] = now;
  if (seconds < 0 || seconds > threshold) return;
  PlaySound("click2.ogg");
  RunAs(body, "Pop", [body] { Pop(body, PopTo({1.2, 1.2}, 150, 80)); });
}

Value TimeLabel(const char* alignment, const char* key, double size) {
  return PlacedText("Label", key, alignment, {}, Table{
      {"font", FontOfSize(kFont, size)}, {"fgColor", "White"},
      {"shadowColor", "Black"}, {"shadowOffset", {1, 1}}, {"shadowAlpha", 100}, {"outlineWidth", 1.5}});
}

// It comes and goes with the level's other panels.
void Show(const Actor& panel, bool isNeeded) {
  panel["isNeeded"] = isNeeded;
  panel.visible = isNeeded;
}

// -1 spins and 0 seconds are no limit.
void ApplyLayoutForGameFeatures(Actor views, Value features) {
  const int spins = features["numSpins"].Integer(), seconds = features["timeLimitInSeconds"].Integer();
  const bool hasOnlyTime = spins == -1 && seconds > 0, hasOnlySpins = spins >= 0 && seconds == 0;
  Show(views["RemainingSpinsContainer"], !hasOnlyTime);
  Show(views["TimeLimitLabels"], !hasOnlySpins);
  if (!hasOnlySpins) views["TimeLimitLabels"].Call("ApplyLayout", {hasOnlyTime ? "bottom" : "top"});
}

}  // namespace

Value TimeLimit() {
  return Table{
      {"ApplyLayoutForGameFeatures", ApplyLayoutForGameFeatures},
      {"TimeLimitLabels", Table{
          {"resource", "Actor"},
          {"alpha", 0},
          {"layer", 9},  // on a short screen it stands where the spin button has its handle
          {"header", Hidden(TimeLabel(MidTop, "TimeLeftHeader", 14))},
          {"body", TimeLabel(MidBottom, "", 20)},
          {"ApplyLayout", ApplyLayout},
          {"SetValue", SetValue},
          {"OnPostSpawn", [](Actor self) { ApplyLayout(self, "bottom"); }},
      }},
  };
}
