// Points and special gems that were won on the board: a number shows on the piece, flies to its counter and vanishes in
// it. The play flow starts them on the play screen's layer of flashes and can wait for their end by tag.

#include <cctype>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Geometry.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppScoreFlash)

namespace {

// Drawn at twice its size, so that it stays sharp when it grows.
Value Flash(const char* font) {
  return Table{
      {"resource", "Actor"},
      {"class", "BitmapFontLabel"},
      {"fontName", font},
      {"xAdvanceOffset", -1},
      {"color", "Yellow"},
      {"layer", 20},
      {"scalingPoint", Center},
      {"extraScale", 0.5},
  };
}

}  // namespace

TEMPLATE(AppScoreFlash) { return Flash("ScoreFlash.fnt"); }
TEMPLATE(AppScoreFlash42) { return Flash("ScoreFlash42.fnt"); }

namespace {

constexpr struct {
  const char* given;
  const char* score;
  const char* specialGems;
} kColors[] = {
    {"Blue", "ScoreFlash_Blue", "ScoreFlash_Blue_Special"},
    {"Green", "ScoreFlash_Green", "ScoreFlash_Green_Special"},
    {"Red", "ScoreFlash_Red", "ScoreFlash_Red_Special"},
    {"Purple", "ScoreFlash_Purple", "Purple"},
    {"Yellow", "ScoreFlash_Yellow", "Yellow"},
    {"Orange", "ScoreFlash_Orange", "Orange"},
};

Value FlashColor(const Value& given, bool isSpecial) {
  if (given.IsNone()) return "White";
  for (const auto& row : kColors) {
    if (given == row.given) return isSpecial ? row.specialGems : row.score;
  }
  return given;
}

// Only letters and digits have a picture in the font. What marks the thousands is of several bytes in some languages.
std::string FlashText(const Value& score) {
  std::string text;
  for (const unsigned char byte : score.IsNumber() ? Int2Comma(score.Number()) : ToText(score)) {
    const bool isWithinCharacter = (byte & 0xC0) == 0x80;
    if (!isWithinCharacter) text += std::isalnum(byte) ? static_cast<char>(byte) : ' ';
  }
  return text;
}

struct FlashPlace {
  Value target;          // an actor or a point on the screen
  bool isAbove = false;  // by half the flash's height
};

// Shows the flash within the width of its parent and waits until its script has ended.
void RunFlash(const Actor& parent, const Value& properties, const Value& score, const FlashPlace& place,
              const char* script) {
  const Actor flash = CreateInstance(properties);
  flash.text = FlashText(score);
  const Point size = Point(flash.size) * Point(flash.extraScale);
  Point center = IsPoint(place.target) ? As<Point>(place.target) : Actor(place.target).GetGlobalPoint(Center);
  center.x = std::min(std::max(center.x, size.x / 2), parent.width - size.x / 2);
  if (place.isAbove) center.y -= size.y / 2;
  parent.AddChild(flash);
  flash.SetGlobalPoint(Center, center);
  RunScriptWithParams(flash, script);
  WaitForTaggedScriptCompletion(flash, script);
}

// The play screen's views, or none on another screen.
Actor GameViews() {
  ActorObject* const root = CurrentScreenObject() ? CurrentScreenObject()->Root() : nullptr;
  return root ? Actor(root).FindChild("AllGameViews", false) : Actor();
}

}  // namespace

// Shows a score at an actor or a point, and ends when the flash is gone. Colour and template may be left out.
SCRIPT(RillaneScoreFlash, Actor parentActor, Value alignmentTarget, Value rawScore, Value color, Value resource) {
  const Value flash = Table{
      {"resource", resource.IsNone() ? Value("AppScoreFlash") : resource},
      {"color", FlashColor(color, false)},
  };
  RunFlash(parentActor, flash, rawScore, {alignmentTarget}, "InnerScoreFlashScript");
}

// The same for special gems of one kind, which are added to their counter.
SCRIPT(RillaneSpecialGemFlash, Actor parentActor, Value alignmentTarget, Value rawScore, Value color,
       Value specialGemType) {
  const Value flash = Table{
      {"resource", "AppScoreFlash"},
      {"color", FlashColor(color, true)},
      {"specialGemType", specialGemType},
      {"extraSpecials", rawScore},
  };
  RunFlash(parentActor, flash, rawScore, {alignmentTarget, true}, "InnerSpecialGemFlashScript");
}

namespace {

void FlyTo(const Actor& flash, const Value& target) { InterpolateGlobalPoint(flash, Center, target, 150); }

// For a flash that has nowhere to go.
void FadeInPlace(const Actor& flash) {
  Interpolate(flash, "alpha", 0, 200);
  flash.Destroy();
}

// Where the first score label stood that a flash found in this run. All later ones fly there too.
Value ScoreLabelPlace() {
  if (const Value known = Globals().Get("SlideTargetPoint")) return known;
  const Actor views = GameViews();
  const Actor label = views ? views.FindChild("ScoreContainer").FindChild("ScoreLabel") : Actor();
  if (label) Globals().Set("SlideTargetPoint", label.GetGlobalPoint(Center));
  return Globals().Get("SlideTargetPoint");
}

Actor FindGemCounter(const Value& specialGemType) {
  const Actor views = GameViews();
  const Actor panel = views ? views.FindChild("SpecialGemPanel") : Actor();
  if (!panel) return {};
  for (const Actor& counter : panel.children()) {
    if (counter["specialGemType"].AsValue() == specialGemType) return counter;
  }
  return {};
}

// Of several flashes that arrive together only the first is heard.
struct PickupSound {
  PickupSound() {
    if (!isHeard) PlaySound("Pickup_Coins06.ogg");
    isHeard = true;
  }
  ~PickupSound() { isHeard = false; }
  static inline bool isHeard = false;
};

}  // namespace

SCRIPT(InnerScoreFlashScript, Actor flash) {
  ScriptDelay(400);
  const Value target = ScoreLabelPlace();
  if (target.IsNone()) return FadeInPlace(flash);
  FlyTo(flash, target);
  FadeOut(flash, 250);
  ScaleOut(flash, Point{0, 0}, 250);
  ScriptDelay(250);
  flash.Destroy();
}

SCRIPT(InnerSpecialGemFlashScript, Actor flash) {
  ScriptDelay(550);
  const Actor counter = FindGemCounter(flash["specialGemType"]);
  if (!counter) {
    LogFault("There is no counter for the special gems " + Literal(flash["specialGemType"]) + ".");
    return FadeInPlace(flash);
  }
  FlyTo(flash, counter.GetGlobalPoint(Center));
  FadeOut(flash, 250);
  const PickupSound sound;
  const Actor label = counter["SpecialGem_label"];
  label.Call("SetScore", {label.score + flash["extraSpecials"].Number(), false});
  ScaleOut(flash, Point{0, 0}, 250);
  if (!counter["isPopping"]) {
    counter["isPopping"] = true;
    PopKeepScale(counter);
  }
  ScriptDelay(250);
  flash.Destroy();
}
