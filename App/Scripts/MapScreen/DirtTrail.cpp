/*
 * Lays a trail behind a digging actor for as long as a DirtTrail object lives. The constructor
 * hangs a soil emitter on the digger and starts a script there, which watches how far the digger
 * has moved and has a mound added to the land's dirt layer at each step. A mound then runs a
 * script of its own that swells, sinks and removes it. Since mounds belong to the land and not to
 * the digger, those already laid can finish sinking after the destructor has cleared the digger.
 */
#include "App/Scripts/MapScreen/DirtTrail.h"

#include <numbers>

#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Map/LandLayout.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(MapScreen)

namespace {

constexpr double kMoundSpacing = 5;
constexpr int kLeafyLand = 38;
// Channels run from 0 to 255. ThrowLeaves makes one emitter for each colour.
constexpr Color kLeafColors[] = {{126, 147, 77}, {110, 129, 65}, {88, 103, 51}, {142, 153, 80}, {54, 85, 42}};

std::string OfSoil(const char* format, const Actor& land) {
  return Format(format, {ArtOfLand(land["landNumber"].Integer())});
}

// The table becomes an actor once it is stored under the name, so the parent is read again to
// return that actor. Emitters on one parent need different names, hence LeafToss1 to LeafToss5.
Actor AddEmitter(const Actor& parent, const std::string& name, const std::string& effect) {
  parent[name] = Table{{"class", "hgeParticleSystemActor"}, {"file", effect}, {"targetTag", "MapParticleLayer"}};
  return parent[name];
}

void ThrowLeaves(const Actor& mound) {
  int number = 0;
  for (const Color color : kLeafColors) {
    const Emitter leaves = AddEmitter(mound, Format("LeafToss%d", {++number}), "LeafToss")["info"].AsValue();
    // Brings the channels to fractions: red 126 becomes 126 / 256, about 0.49. Start and end
    // differ in alpha alone, so a leaf keeps its colour while it fades.
    const auto withAlpha = [&](int alpha) -> Value {
      return Table{
          {"alpha", alpha}, {"red", color.red / 256.0}, {"green", color.green / 256.0}, {"blue", color.blue / 256.0}};
    };
    leaves.Set("colorStart", withAlpha(1));
    leaves.Set("colorEnd", withAlpha(0));
  }
}

// It faces back the way that the digger came, and lies under the mounds before it.
void AddMound(const Actor& land, Point from, Point to, int number) {
  // The digger's position is made relative to the land, as the mound hangs in a layer of the land.
  // The angle is 0 for digging straight up; for digging to the right, atan2 gives 180 degrees and
  // the mound is turned by 90.
  const Actor mound = CreateInstance(Table{
      {"resource", "Actor"},
      {"position", to - land.position + Point{0, 14}},
      {"rotationAngle", Degrees(std::atan2(from.y - to.y, from.x - to.x) * 180 / std::numbers::pi - 90)},
      {"zorder", -number},
      {"dirtImage", PlacedImage(OfSoil("Mound_Land%d.png", land), Center)},
  });
  land["dirtLayer"].AddChild(mound);
  // Numbers start at 1, so mounds 7, 14, 21 and so on throw leaves.
  if (land["landNumber"].Integer() == kLeafyLand && number % 7 == 0) ThrowLeaves(mound);
  mound.RunScript("AddDirtToPath");
}

}  // namespace

ON_LOAD { SetGlobal("debuggingDirt", false); }  // true keeps the mounds

// A mound's whole life, about one second: 100 ms to swell, 200 to settle, 200 at rest, 500 to
// sink. The last ScaleTo has no "wait", so shrinking and fading run together.
SCRIPT(AddDirtToPath, Actor mound) {
  mound.extraScale = {0.4, 0.4};
  ScaleTo(mound, Point{1.2, 1.2}, 100, "wait");
  if (FindGlobal("debuggingDirt")) return;
  ScaleTo(mound, Point{0.8, 0.8}, 200, "wait");
  ScriptDelay(200);
  ScaleTo(mound, Point{0.2, 0.2}, 500);
  FadeOutAndDestroy(mound, 500);
}

SCRIPT(LeaveDirtPathActors, Actor digger, Actor land) {
  Point last = digger.position;
  // The pause sits in the loop's header so that the continue below passes through it too;
  // otherwise a digger at rest would keep the script spinning. The loop has no end of its own and
  // runs until the digger's scripts are killed.
  for (int mounds = 0;; ScriptBreak()) {
    // The distance counts from the last mound, not from the last pass, so slow movement adds up. A
    // long jump still gives one mound: moving 20 in one pass does not lay four.
    if (Distance(digger.position, last) < kMoundSpacing) continue;
    AddMound(land, last, digger.position, ++mounds);
    last = digger.position;
  }
}

DirtTrail::DirtTrail(const Actor& digger, const Actor& land) : digger_(digger) {
  AddEmitter(digger, "ThrowSoilContinuous", OfSoil("SoilLand%d", land)).position = {0, 3};
  AddScriptWithParams(digger, "LeaveDirtPathActors", land);
}

DirtTrail::~DirtTrail() {
  // The digger may be gone before its trail, and then nothing is left to stop.
  if (!digger_) return;
  // This ends all scripts of the digger, and the next line destroys all its children, not just
  // what the trail added. Whatever else should go on there has to be started after the trail's
  // end. The scripts go first, so none runs on with its children missing.
  digger_.KillAllScripts();
  digger_.DestroyAllChildren();
}
