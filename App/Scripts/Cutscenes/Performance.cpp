/*
 * Plays a scene from start to end: the cast is created, each role is adjusted once, the steps run
 * in order, and the cast is destroyed. Members are looked up by name through the line player, so
 * nothing here works before SetupCutscene has recorded the running scene. Each step goes to one
 * helper, and how long that helper takes to return sets the pace.
 */
#include "App/Scripts/Cutscenes/Performance.h"

#include <algorithm>
#include <cmath>

#include "App/Scripts/Cutscenes/Cast.h"
#include "App/Scripts/Cutscenes/LinePlayer.h"
#include "Host/Script/ScriptObject.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"

namespace {

constexpr double kHalfAFace = 45;

// On a narrow screen the outer places would cut a face in two. Who stands wholly outside is meant to call from there.
void KeepFaceInView(const Actor& member) {
  // With a stage 320 wide the edge is 160. A figure 100 wide at x = 150 is moved to 160 - 45 =
  // 115, while one at 220 lies beyond 160 + 50 and stays.
  const double edge = member.parent().width / 2;
  const Point place = member.alignmentOffset;
  if (std::abs(place.x) > edge + member.width / 2) return;
  const Point step = {std::clamp(place.x, kHalfAFace - edge, edge - kHalfAFace) - place.x, 0};
  member.alignmentOffset = place + step;
  // The line player places a bubble by the sum of place and `offset`, so taking the step off again
  // leaves the bubble where the scene wanted it.
  member["offset"] = As<Point>(member["offset"]) - step;
}

void Prepare(const Role& role) {
  const Actor member = CastMember(role.name);
  if (role.place) member.alignmentOffset = *role.place;
  if (role.bubble) member["offset"] = *role.bubble;
  if (role.isMirrored) Mirror(member);
  if (role.hangs) member["bubbleFlipY"] = true;
  // Comes last, because it corrects both the place and the bubble's offset set above.
  KeepFaceInView(member);
}

// An earlier exit may have left it anywhere.
void ReturnToPlace(const Actor& member) { member.alignmentOffset = Point(member.alignmentOffset); }

void Take(const SceneStep& step) {
  const Actor member = step.who.empty() ? Actor() : CastMember(step.who);
  const char* const wait = step.waits ? "wait" : "nowait";
  switch (step.action) {
    case SceneStep::Say:
      return Speak(step.who);
    case SceneStep::Enter:
      ReturnToPlace(member);
      return SlideOn(member, step.milliseconds, step.edge, wait);
    case SceneStep::Leave:
      return SlideOff(member, step.milliseconds, step.edge, wait);
    case SceneStep::FadeIn:
      return FadeIn(member, step.milliseconds);
    case SceneStep::FadeOut:
      return FadeOut(member, step.milliseconds);
    case SceneStep::SparkleIn:
      return FadeInUnicorn(member, step.milliseconds);
    case SceneStep::HoldStill:
      return KillCharacterScripts(member);
    case SceneStep::Bounce:
      FindScript("JelloLanding_squash").Call({member});
      return;
    case SceneStep::PutJarDown:
      member.Call("HideJar");
      // The jar is a cast member of its own; the rehearsal in SceneFile.cpp refuses this step when
      // the cast lacks it.
      CastMember("HummingbirdJar").visible = true;
      return;
    case SceneStep::GatherButterflies:
      return HangButterflies(member);
    case SceneStep::Chime:
      return PlaySound("sparkle_little.ogg");
    case SceneStep::Pause:
      return ScriptDelay(step.milliseconds);
  }
}

}  // namespace

void Perform(const Scene& scene, const Actor& screen) {
  std::vector<std::string> names;
  for (const Role& role : scene.cast) names.push_back(role.name);
  SetupCutscene(screen, scene.name, names);
  std::ranges::for_each(scene.cast, Prepare);
  std::ranges::for_each(scene.steps, Take);
  DestroyCutsceneActors();
}
