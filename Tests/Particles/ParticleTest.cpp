/*
 * Plays particle effects on a small screen with two layers and judges them by what is drawn or by
 * how many particles a layer holds. The usual path is Show, then an effect started at the target,
 * then Wait to let it run, then Middle or Count. Positions are compared with a tolerance because
 * the particles scatter. The last tests drive the editor's screen and its functions.
 */
#include "Host/Particles/ParticleLayer.h"

#include <gmock/gmock.h>

#include "Host/Actor/Template.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/Game.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/Input.h"
#include "OrvoEngine/Scripts/ParticleEditor.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/hgeparticle.h"
#include "Tests/GameTest.h"
#include "Tests/Graphics/TestPictures.h"

class ParticleTest : public GameTest {
 protected:
  // The target's middle is at 120, 210, from which most expected places are reckoned. The second
  // layer stands away from the origin, so an effect that forgot its layer's position would show in
  // the wrong place.
  ParticleTest() {
    DefineTemplate(
        "ParticleTestScreen",
        Table{
            {"class", "Screen"},
            {"Target", Table{{"class", "Actor"}, {"position", {100, 200}}, {"size", {40, 20}}}},
            {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}}},
            {"moved", Table{{"class", "hgeParticleLayer"}, {"position", {30, 50}}, {"tag", "movedLayer"}}},
        });
  }

  // Has to run before screen and target are used, as they are empty until then.
  void Show() {
    SwitchToScreen("ParticleTestScreen");
    screen = CurrentScreenObject();
    target = screen.FindChild("Target");
  }

  size_t Count(const char* layer) {
    // The cast to a reference throws if the named child is not a particle layer.
    return dynamic_cast<ParticleLayer&>(screen.FindChild(layer).object()).CountParticles();
  }

  // The middle of all that can be seen on the black screen, or {-1, -1}.
  static Point Middle() {
    const auto canvas = Canvas::InMemory(ScreenSize(), 1);
    DrawGame(*canvas);
    const Pixels pixels(*canvas);
    Point sum;
    int count = 0;
    for (int y = 0; y < ScreenSize().y; ++y) {
      for (int x = 0; x < ScreenSize().x; ++x) {
        // Whatever is not pure black counts with equal weight, however faint it is.
        if (pixels.At(x, y) == Color{0, 0, 0}) continue;
        // Half a unit is added because the middle of a pixel lies there, not at its corner.
        sum = sum + Point{x + 0.5, y + 0.5};
        ++count;
      }
    }
    return count ? sum * (1.0 / count) : Point{-1, -1};
  }

  static void ExpectNear(Point point, Point expected, double distance) {
    EXPECT_NEAR(point.x, expected.x, distance);
    EXPECT_NEAR(point.y, expected.y, distance);
  }

  Actor screen, target;
};

TEST_F(ParticleTest, AnEffectPlaysAtItsPlaceWhateverTheLayer) {
  Show();
  // The place is the location on the target plus the offset: TopLeft is 100, 200, and 0, -20 leads
  // to 100, 180. An empty location means the middle, and a coordinate missing from the offset
  // counts as 0.
  const struct {
    Value location, layer, offset;
    Point place;
  } cases[] = {
      {{}, {}, {}, {120, 210}},
      {"TopLeft", false, List{0, -20}, {100, 180}},
      {{}, screen.FindChild("moved"), Table{{"x", 5}, {"y", -3}}, {125, 207}},
      {{}, {}, Table{{"x", 50}}, {170, 210}},
  };
  for (const auto& row : cases) {
    const Emitter emitter = FireParticle(target, "Shine1", row.location, row.layer, row.offset);
    Wait(100);
    ExpectNear(Middle(), row.place, 2);
    // Takes the particles away at once, or those of this row would shift the middle found for the
    // next.
    emitter.Stop(true);
    ExpectNear(Middle(), {-1, -1}, 0);
  }
}

TEST_F(ParticleTest, DropsFall) {
  Show();
  for (int i = 0; i < 10; ++i) FireParticle(target, "BalloonRed");  // those of one may all begin upwards
  Wait(500);
  EXPECT_GT(Middle().y, 220);
}

TEST_F(ParticleTest, WithoutScreenLayerOrEffectNothingStartsAndTheLogSaysWhy) {
  EXPECT_FALSE(FireParticle(CreateInstance(Table{{"class", "Actor"}}), "Shine1"));
  EXPECT_EQ(Log(),
            "fault: StartParticleEmitterFromFile(): Couldn't start an emitter as a screen to display one "
            "on couldn't be found.\n");
  Show();
  // Log() gives only what was written since it was last asked, so each check sees its own message
  // alone.
  EXPECT_FALSE(StartParticleEmitterFromFile({.file = "Wobble.orvo_particle", .position = {}}));
  EXPECT_EQ(Log(), "fault: There is no particle effect \"Wobble.orvo_particle\".\n");
  screen.FindChild("hgeParticleLayer").Destroy();
  KillAllParticleEmitters();
  EXPECT_EQ(Log(),
            "fault: KillAllParticleEmitters(): Couldn't kill all emitters as the current screen doesn't "
            "have an hgeParticleLayer attached to it.\n");
}

TEST_F(ParticleTest, KillingAllLeavesOtherLayersAlone) {
  Show();
  FireParticle(target, "ObjectSparkle1");
  FireParticle(target, "ObjectSparkle1", {}, screen.FindChild("moved"));
  Wait(500);
  // Reaches the screen's hgeParticleLayer only. Another layer has to be emptied by its own
  // ClearLayer.
  KillAllParticleEmitters();
  EXPECT_EQ(Count("hgeParticleLayer"), 0u);
  EXPECT_GT(Count("moved"), 0u);
  screen.FindChild("moved").Call("ClearLayer");
  EXPECT_EQ(Count("moved"), 0u);
}

TEST_F(ParticleTest, ATrailStaysWhereItsActorWas) {
  Show();
  // Runs the same course in the default layer and in the one found by its tag.
  for (const Value& tag : {Value(), Value("movedLayer")}) {
    target.position = {100, 200};
    target["trail"] = Table{
        {"class", "hgeParticleSystemActor"}, {"file", "BigBrightTrail"}, {"alignment", "Center"}, {"targetTag", tag}};
    Wait(200);
    ExpectNear(Middle(), {120, 210}, 6);
    // Pausing stops new particles but leaves those in the air, which must stay at the old place
    // when the actor moves and then die out.
    target["trail"].Call("Pause");
    target.position = {200, 300};
    Wait(64);
    ExpectNear(Middle(), {120, 210}, 6);
    Wait(1000);
    ExpectNear(Middle(), {-1, -1}, 0);
    target["trail"].Call("Unpause");
    Wait(200);
    ExpectNear(Middle(), {220, 310}, 6);
    // Without its actor the trail gets no new particles, and the old ones are gone within the
    // second.
    target["trail"].Destroy();
    Wait(1000);
    ExpectNear(Middle(), {-1, -1}, 0);
  }
}

TEST_F(ParticleTest, ParametersChangeARunningEffect) {
  Show();
  const Emitter emitter = FireParticle(target, "ObjectSparkle1");
  emitter.Set("nEmission", 500);
  Wait(320);
  EXPECT_GT(Count("hgeParticleLayer"), 100u);
  // A number that is none and a misspelt name are both refused with an error.
  EXPECT_THROW(emitter.Set("nEmission", std::nan("")), Error);
  EXPECT_THROW(emitter.Set("nEmision", 5), Error);
}

TEST_F(ParticleTest, EffectsLeaveTheChancesOfTheGameAlone) {
  Show();
  // The same seed must give the same number with and without an effect in between, so the
  // particles may not draw from the game's own chances.
  SeedRandom(7);
  const int alone = RandomInteger(0, 1000000);
  SeedRandom(7);
  FireParticle(target, "StarBurst2");
  Wait(320);
  EXPECT_EQ(RandomInteger(0, 1000000), alone);
}

TEST_F(ParticleTest, TheTestScreenPlaysSamplesAndLeadsBack) {
  Show();
  SwitchToScreen("ParticleEditorScreen");
  // click and Count search in this member, so it has to follow the change of screen.
  screen = CurrentScreenObject();
  EXPECT_TRUE(GlobalRecord("APP").Get("NoPauseOnFocusLoss"));
  const auto click = [&](const char* button) {
    // Sends a real press and release to the button's middle, then gives the screen time to act.
    const Point center = screen.FindChild(button).GetGlobalPoint(Center);
    SendPointer({PointerEvent::Down, center, {}});
    SendPointer({PointerEvent::Up, center, {}});
    Wait(100);
  };
  click("hge_9");
  click("Burst_1");
  EXPECT_THAT(Log(), testing::HasSubstr("particle effect Burst_1.orvo_particle {image = "));
  EXPECT_GT(Count("hgeParticleLayer"), 0u);
  click("ClearAll");
  EXPECT_EQ(Count("hgeParticleLayer"), 0u);
  // Leaving the editor has to lead back to the screen before it and take back the flag it set in
  // APP.
  SendKey(KeyNamed("escape"));
  EXPECT_EQ(CurrentScreen().name, "ParticleTestScreen");
  EXPECT_FALSE(GlobalRecord("APP").Get("NoPauseOnFocusLoss"));
}

TEST_F(ParticleTest, AnEditorsParametersShapeTheDefaultEffect) {
  ParticleEditor_UpdateEmitter(Table{{"nEmission", 1}});  // without a screen nothing happens
  Show();
  ParticleEditor_StartEmitterFromParams(Table{{"nEmission", 2000}});
  Wait(100);
  EXPECT_NEAR(Count("hgeParticleLayer"), 120, 1);
  // The editor's emitter has a place of its own, away from the target.
  ExpectNear(Middle(), {200, 300}, 5);
  EXPECT_THROW(ParticleEditor_UpdateEmitter(Table{{"nEmission", "many"}}), Error);
}
