// Short texts that rise from an actor of a dialog and fade. A new one replaces the one before under the same name.

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// The scripts differ in their Floating settings and in the look laid over the default label; Float
// does the work for all of them. It hangs the label on the actor, plays the sound, lets the label
// rise, waits and fades it out. FloatText and FloatStarText share one name, so either replaces the
// other's label.
MODULE(AppDialogs)

namespace {

struct Floating {
  const char* name;
  std::string sound = "slot_machine_win_03.ogg";
  double above = 0;  // of the actor's centre, at first
  double rise = 50;
  double riseTime = 2000, hold = 1000, fadeTime = 1500;
};

void Float(const Actor& actor, const std::string& text, const Floating& how, const Value& look) {
  // Clears the earlier label of this name before a new one takes its place.
  actor[how.name] = nullptr;
  actor[how.name] = Placed("AppDialogSmallLabel", Center, {0, -how.above}, With(Table{
      {"text", text},
      {"fgColor", "Rillane_CheckGreen_dark"},
      {"shadowColor", "Rillane_DarkBrown"},
      {"shadowOffset", {1.5, 1.5}},
      {"shadowAlpha", 255},
      {"highlightColor", "Rillane_DarkBrown"},
      {"highlightOffset", {-1, -1}},
      {"highlightAlpha", 255},
      {"zorder", 100},
      {"layer", 2002},
  }, look));
  const Actor label = actor[how.name];
  PlaySound(how.sound);
  // Up is negative: with above 40 and rise 50, the label starts 40 over the centre and ends 90
  // over it.
  label.SlideTo(Point(label.position) - Point{0, how.rise}, how.riseTime);
  if (how.hold > 0) ScriptDelay(how.hold, "DialogTimers");
  // The label can be gone after the wait, for instance when a newer one has replaced it.
  if (label) FadeOutAndDestroy(label, how.fadeTime);
}

Value TitleFont(double size, const Value& more = {}) {
  return With(Table{{"font", FontOfSize("DialogTitleFont", size)}}, more);
}

// Tone 2 plays "slot_machine_bet_02.ogg".
Floating Title(const char* name, int tone) {
  return {.name = name, .sound = Format("slot_machine_bet_0%d.ogg", {tone}), .above = 40, .hold = 500};
}

// Other names pass through unchanged as colours.
std::string ColorOfGem(const std::string& color) {
  if (color == "SpecialBlue") return "Rillane_LightBlue";
  if (color == "SpecialGreen") return "LightGreen";
  return color == "SpecialRed" ? "LightRed" : color;
}

}  // namespace

SCRIPT(FloatText, Actor actor, std::string text) { Float(actor, text, {.name = "floatText"}, {}); }
SCRIPT(FloatStarText, Actor actor, std::string text) { Float(actor, text, {.name = "floatText"}, TitleFont(20)); }

SCRIPT(ShowBoostTitle, Actor boost, std::string boostName, int boostIndex) {
  // Indexes 1 and 2 keep their own tone; others, 0 included, get the third.
  const int tone = boostIndex == 1 || boostIndex == 2 ? boostIndex : 3;
  Float(boost, STRINGS(boostName), Title("boostTitle", tone), TitleFont(26, Table{{"widthLimit", 150}}));
}

SCRIPT(ShowFeatureIconTitle, Actor actor, std::string featureName) {
  Float(actor, STRINGS(featureName), Title("featureLabel", 1), TitleFont(26, Wrapped(90, 60)));
}

SCRIPT(FlashSpecialGemReward, Actor actor, double rawScore, std::string color, double duration) {
  // With no hold, Float skips its wait and goes straight on to the fade.
  const Floating how = {.name = "flashText", .rise = 20, .riseTime = duration, .hold = 0, .fadeTime = duration};
  Float(actor, Int2Comma(rawScore), how, TitleFont(20, Table{{"fgColor", ColorOfGem(color)}}));
}
