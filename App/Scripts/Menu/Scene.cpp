// The menu's scene: the mascot with his boombox under the sky of the player's land, and the loops that bring it to
// life.

#include "App/Scripts/Look/Groove.h"
#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Describes the menu's scene as one nested table and keeps it moving with endless scripts.
// `Scene()` puts the pieces together, a piece names its loops under `scripts`, and the loops
// further down work on the actor they are handed. They share no variables: what a loop needs from
// outside it reads from its own actor, as the notes do with `driftOrder`. `ShowSky` runs when the
// sky spawns and can be called again with another picture.
MODULE(MenuScreen)

using namespace menu;

namespace {

// The mascot's parts are drawn on one canvas, so they fit when they lie on his body.
Value MascotPart(const char* image, int zorder, const Value& scripts = {}) {
  return Table{{"resource", "Actor"}, {"image", image}, {"zorder", zorder}, {"scripts", scripts}};
}

// The arms, eyes and mouth are children of the body, so they move with it, and the arms add a
// `Groove` of their own. The left arm's zorder of -1 puts it behind the body. The closed mouth
// lies over the open one, so hiding it opens the mouth. `Character_Shadow` in `Scene()` uses the
// same x offsets, 45 or 35, and has to change with these.
Value Mascot() {
  return Table{
      {"resource", "Actor"},
      {"image", "Dedizo_Animate_Menu_BODY.png"},
      {"alignment", BottomLeft},
      {"alignmentOffset", Layout({.iphone5 = {45, -44}, .iphoneX = {45, -44}, .ipad = {45, -44},
                                  .otherwise = {35, -44}})},
      {"zorder", 3},
      {"scripts", {"Groove"}},
      {"eyeLids", Table{
          {"resource", "Actor"},
          {"image", "Dedizo_Animate_Menu_Eyelids_Closed.png"},
          {"zorder", 2},
          {"visible", false},
          {"scripts", {"Blink"}},
      }},
      {"eyes", MascotPart("Dedizo_Animate_Menu_EYES.png", 1)},
      {"mouth", Table{
          {"resource", "Actor"},
          {"image", "Dedizo_Animate_Menu_Mouth_3.png"},
          {"zorder", 1},
          {"mouthClosed", MascotPart("Dedizo_Animate_Menu_Mouth_1.png", 2, List{"HideAndSeek"})},
      }},
      {"rightArm", MascotPart("Dedizo_Animate_Menu_Right_Arm_Gem-Hold.png", 1, List{"Groove"})},
      {"leftArm", MascotPart("Dedizo_Animate_Menu_Left_Arm_Pick.png", -1, List{"Groove"})},
  };
}

// `driftOrder` is a wait in milliseconds that `DriftUp` reads from the actor, so it must be set on
// each note that runs that script.
Value MusicNote(double driftOrder) {
  return Table{
      {"resource", "Actor"},
      {"image", "RadioMusicNote.png"},
      {"alignment", MidTop},
      {"alignmentOffset", {0, 0}},
      {"zorder", 10},
      {"driftOrder", driftOrder},
      {"scripts", {"DriftUp"}},
  };
}

Value Radio() {
  return Table{
      {"resource", "Actor"},
      {"image", "Boombox.png"},
      {"alignment", MidBottom},
      {"alignmentOffset", {-110, -60}},
      {"zorder", 2},
      {"scripts", {"Beat"}},
      {"Shadow", Picture("RadioShadow.png", BottomLeft, {-10, 10}, 2)},
      {"RadioMusicNote1", MusicNote(0)},
      {"RadioMusicNote2", MusicNote(800)},
      {"RadioMusicNote3", MusicNote(2400)},
  };
}

// Both glows of the scene lie in the same place and turn at the same speed, so they stay aligned
// and differ only in alpha and blending.
Value Glow(int alpha, const char* shader) {
  return Table{
      {"resource", "Actor"},
      {"image", "Glow.png"},
      {"alpha", alpha},
      {"shaderType", shader},
      {"alignment", MidBottom},
      {"alignmentOffset", {-55, -6}},
      {"zorder", 1},
      {"OnPostSpawn", [](Actor self) { RotateAtSpeed(self, Revolutions(0.025)); }},
  };
}

}  // namespace

// Android's screens differ in height, so there a copy of the sky is stretched over it.
void menu::ShowSky(const Actor& sky, const Value& image) {
  sky.image = image;
  if (!IsAndroid()) return;
  const Actor copy = sky["AndroidGameBackground"];
  copy.image = image;
  // This has to follow the new image: the copy has `resizeOnSetImage`, so setting a picture gives
  // it that picture's size and undoes an earlier stretch.
  MatchHeightToScreen(copy);
}

// The table is read at each call, so it must be set before the scene is built.
Value menu::DefaultSky() { return FindGlobal("LandBackgroundTable")[1]; }

Value menu::Scene() {
  // The height that the sky's scale is measured against: with the iphoneX layout, a screen 852
  // points high gives 852 / 568 = 1.5.
  constexpr double kSceneHeight = 568;
  // The outer actor has alpha 0, and `Bkg_sky` inside it is the sky that shows. That one passes
  // its own image to `ShowSky` on spawning, which changes nothing on it but fills and stretches
  // the Android copy.
  return Table{
      {"resource", "Actor"},
      {"image", DefaultSky()},
      {"alpha", 0},
      {"alignment", Center},
      // On the shortest phones it stands higher, so that the mascot and the signs are clear of the buttons below.
      {"alignmentOffset", Layout({.iphone4 = {0, -32}, .androidShort = {0, -28}, .otherwise = {0, 0}})},
      {"zorder", -4},
      {"scripts", Layout({.android = List{}, .otherwise = {"SparkleRandomly"}})},
      {"Bkg_sky", Table{
          {"resource", "Actor"},
          {"image", DefaultSky()},
          // Only the sky grows to a tall phone's height: the signs would be wider than its screen.
          {"extraScale", Layout({.iphoneX = ScreenSize().y / kSceneHeight, .otherwise = 1})},
          {"alignment", Center},
          {"zorder", -3},
          {"scripts", {"SparkleRandomly"}},
          {"OnPostSpawn", [](Actor self) { ShowSky(self, self.image); }},
          {"AndroidGameBackground", Table{
              {"resource", "Actor"},
              {"image", DefaultSky()},
              {"resizeOnSetImage", true},
              {"alignment", Center},
              {"alignTo", Center},
              {"zorder", 0},
              {"visible", Layout({.android = true, .otherwise = false})},
          }},
      }},
      {"Character_Shadow", Table{
          {"resource", "Actor"},
          {"image", "DedizoShadow.png"},
          {"alignment", BottomLeft},
          {"alignmentOffset", Layout({.iphone5 = {45, -35}, .iphoneX = {45, -36}, .ipad = {45, -35},
                                      .otherwise = {35, -35}})},
          {"zorder", 2},
      }},
      {"Character_GemHold", Mascot()},
      {"Radio", Radio()},
      {"Glow", Glow(200, "SHADERTYPE_ADDITIVEALPHABLEND")},
      {"Glow2", Glow(100, "SHADERTYPE_BLENDCOMBINEDALPHA")},
      {"Sign", Sign()},
  };
}

// The mascot's body and both arms name this script, so a change of these values alters all three.
SCRIPT(Groove, Actor actor) { Groove(actor, {.swell = {1, 1.05}, .lean = 6, .timers = "default"}); }

SCRIPT(Bop, Actor actor) {
  actor.scalingPoint = Point{50, 118};
  for (;;) {
    // Each round starts from the exact normal size, so nothing left over from the last scaling can
    // add up.
    actor.extraScale = {1, 1};
    ScaleTo(actor, List{1, 1.025}, 200);
    ScriptDelay(200);
    ScaleTo(actor, List{1, 1}, 400);
    ScriptDelay(400);
    ScriptDelay(0);
  }
}

SCRIPT(Beat, Actor actor) {
  for (;;) {
    // The pop takes 100 + 50 ms, less than the wait of 250 ms after it, so one is over before the
    // next begins.
    Pop(actor, Table{{"expandTo", {1.1, 1.1}}, {"expandTime", 100}, {"shrinkTime", 50}});
    ScriptDelay(250);
  }
}

// Rises and fades, again and again, each time after its `driftOrder` in milliseconds.
SCRIPT(DriftUp, Actor actor) {
  constexpr double kPointsPerSecond = 40;
  const Point start = actor.position, destination = {start.x, -75};
  // The time follows from the distance, so the speed stays the same wherever the note starts: from
  // y = 5 it is 80 points to -75, which at 40 points a second takes 2000 ms.
  const double time = std::abs(start.y - destination.y) * 1000 / kPointsPerSecond;
  actor.visible = false;
  for (;;) {
    // The wait comes in every round, not just the first. Notes with 0, 800 and 2400 therefore have
    // rounds of different length and keep shifting against each other.
    ScriptDelay(actor["driftOrder"].Number());
    actor.visible = true;
    FadeOut(actor, time);
    actor.SlideTo(destination, time);
    // Fade and slide run side by side while the script waits here. Without this wait the note
    // would jump back to its start at once.
    ScriptDelay(time);
    actor.position = start;
    actor.visible = false;
  }
}

SCRIPT(MorningNight, Actor actor) {
  for (;;) {
    ScriptDelay(5000);
    // The fade goes on during the wait below: 5 seconds of fading in, 5 at full strength, then 5
    // of fading out. The wait at the top of the loop covers that last fade, so the next round
    // begins just as it ends.
    FadeIn(actor["backgroundImage2"], 5000);
    ScriptDelay(10000);
    FadeOut(actor["backgroundImage2"], 5000);
  }
}

TEMPLATE(SpotLight) {
  return Table{
      {"resource", "Actor"},
      {"image", "SpotLight.png"},
      {"rotationPoint", MidBottom},
      {"rotationAngle", Degrees(0)},
      {"alignment", MidBottom},
      {"alignTo", MidBottom},
      {"alignmentOffset", Layout({.ipad = {100, 0}, .otherwise = {50, 0}})},
      {"zorder", 2},
      {"scripts", {"SpotLight"}},
  };
}

// Sweeps to one side, as far to the other, and back.
SCRIPT(SpotLight, Actor actor) {
  for (;;) {
    const double arc = RandomInteger(2, 5) * (RandomInteger(0, 1) ? 2 : -2);
    const double time = RandomInteger(4000, 6000);
    // The three speeds last equally long and add up to zero, so the light ends where it began and
    // the rounds don't drift. An arc of 6 gives 3, -6 and 3. "wait" holds the script until each
    // turn is done.
    for (const double speed : {arc / 2, -arc, arc / 2}) RotateAtSpeed(actor, Degrees(speed), time, "wait");
  }
}

TEMPLATE(BackgroundStars) {
  return Table{{"resource", "Actor"}, {"image", "Starshine.png"}, {"zorder", 1}, {"visible", false}};
}

SCRIPT(BackgroundStars, Actor actor) {
  for (;;) {
    actor.visible = true;
    ScriptDelay(100);
    actor.visible = false;
    // The random pause keeps several stars from flashing in step.
    ScriptDelay(RandomInteger(1000, 2000));
  }
}
