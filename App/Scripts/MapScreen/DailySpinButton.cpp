// The map's button for the wheel. It wiggles while a spin is due, and once for a player who has yet to sign in.

#include "App/Scripts/Look/Placed.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Script/ScriptObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(MapScreen)

namespace {

// The item about connecting is asked first and wins: when both items are on, the result is the
// state for a player who isn't connected. The texts returned are keys of the template below and
// have to match them.
const char* StateOfSpin() {
  if (NewsFeed::FindItem("NewsItem_DailySpinConnect").isOn()) return "StateProperties_NotConnected";
  const bool isDue = NewsFeed::FindItem("NewsItem_DailySpin").isOn();
  return isDue ? "StateProperties_SpinAvailable" : "StateProperties_SpinUnavailable";
}

// Runs after spawning and then as the button's Tick, so a change in the news shows without anyone
// calling this. The early return matters: without it each Tick would apply the state's scripts
// again.
void ShowState(Actor button) {
  const Value state = StateOfSpin();
  if (button["state"] == state) return;
  button["state"] = state;
  button.ApplyProperties(button[state]);
}

Value State(bool visible, const Value& scripts, const char* wheelScript) {
  return Table{{"visible", visible}, {"scripts", scripts}, {"Icon", Table{{"scripts", {wheelScript}}}}};
}

// Swings to 22, -22, 11, -11 and 0 degrees, each turn waiting for the one before: 120 + 4 * 60 =
// 360 ms. The angles are absolute, so it ends upright.
void Wiggle(const Actor& actor) {
  RotateTo(actor, Degrees(22), 120, "wait");
  for (const double degrees : {-22, 11, -11, 0}) RotateTo(actor, Degrees(degrees), 60, "wait");
}

}  // namespace

TEMPLATE(DailySpinButton) {
  // Icon and IconImage are separate children, so the lower picture can turn while the upper one
  // stays still. The three states only lie ready here until ShowState looks one up by its name.
  return Table{
      {"resource", "MapSideButton"},
      {"action", "PowerupWheelButton"},
      {"Icon", Table{{"image", "iconDailySpin_Bottom.png"}, {"size", {40, 40}}, {"revolutionsPerSecond", 1}}},
      {"IconImage", PlacedImage("iconDailySpin_Top.png", Center, {-33, -4},
                                Table{{"alignTo", MidRight}, {"size", {40, 40}}, {"zorder", 2}})},
      {"StateProperties_NotConnected", State(true, List{"SparkleLoop", "DailySpinAttractTimed"}, "RotateActorStop")},
      {"StateProperties_SpinUnavailable", State(false, List{"RotateActorStop"}, "RotateActorStop")},
      {"StateProperties_SpinAvailable", State(true, List{"SparkleLoop", "DailySpinAttract"}, "RotateActor")},
      {"OnPostSpawn", ShowState},
      {"Tick", ShowState},
  };
}

SCRIPT(RotateActor, Actor actor) { RotateAtSpeed(actor, Revolutions(actor["revolutionsPerSecond"].Number())); }
SCRIPT(RotateActorStop, Actor actor) { RotateTo(actor, Degrees(0), 60); }
ON_LOAD { DefineScript("DailySpinAttractStop", "RotateActorStop"); }

SCRIPT(DailySpinAttractTimed, Actor actor) {
  ScriptDelay(1000);
  Wiggle(actor);
}

SCRIPT(DailySpinAttract, Actor actor) {
  // Never ends by itself. The first wiggle comes after 1 second, each later one 5 seconds after
  // the last has finished.
  for (ScriptDelay(1000);; ScriptDelay(5000)) Wiggle(actor);
}

SCRIPT(BackAndForthWiggle, Actor actor) {
  for (;;) {
    // These amounts are relative and add up to 0 (-10 + 20 - 10), so the actor doesn't drift
    // however many rounds it makes. Each step takes 60 ms per degree, which keeps the speed even.
    for (const auto& [degrees, time] : {std::pair{-10, 600}, {20, 1200}, {-10, 600}}) {
      RotateByAmount(actor, Degrees(degrees), time, "wait");
    }
  }
}
