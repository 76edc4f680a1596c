// The multiplier's badge: how it is announced, how it pops, and the look of the display while a multiplier runs.

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(AppGameAnimations)

namespace {

// Particles that flow around the board, the denser the higher the multiplier.
struct Stream {
  const char* field;  // of the board's frame, which keeps the emitter while it flows
  const char* effect;
  const char* point;
};
constexpr Stream kStreams[] = {
    {"ScreenParticle1", "Stream1_toBottom", MidBottom},
    {"ScreenParticle2", "Stream1_toTop", MidTop},
    {"ScreenParticle3", "Stream1_toLeft", MidLeft},
    {"ScreenParticle4", "Stream1_toRight", MidRight},
};
constexpr int kDensestStream = 20;

void LetStreamsFlow(const Actor& frame, int multiplier) {
  for (const auto& [field, effect, point] : kStreams) {
    if (!frame[field]) frame[field] = FireParticle(frame, effect, point, frame["hgeParticleLayer"]);
    Emitter(frame[field].AsValue()).Set("nEmission", std::min(multiplier, kDensestStream));
  }
}

void StopStreams(const Actor& frame) {
  for (const Stream& stream : kStreams) {
    Emitter(frame[stream.field].AsValue()).Stop(false);
    frame[stream.field] = Value();
  }
}

Value Banner(const std::string& look) {
  const std::string name = "GamePanel_ScoreMeter_Banner" + look;
  return Layout({.iphone4 = name + "_medium.png", .otherwise = name + ".png"});
}

// Above its neighbours for as long as it is large.
void PopInFront(const Actor& actor) {
  AddParticles(actor, "SparkleBurst1");
  actor.layer = 1;
  PlaySound("soft_lose_02_quick_reverse.ogg");
  CorrectedPop(actor, PopTo({1.5, 1.5}, Slowed(50), Slowed(250)));
  actor.ClearLayer();
}

}  // namespace

// A large copy of the badge flies out with the new text, and back.
void AnnounceMultiplier(const Actor& views, const std::string& text) {
  const Actor copy = views["FloatText"], badge = views["MultiplierPanel"];
  // Kept on the copy, since the next announcement may begin while it flies.
  if (!copy["savePosition"]) copy["savePosition"] = Point(copy.position);
  const Point home = As<Point>(copy["savePosition"]), atBadge = Point(badge.position) - Point{20, 20};
  const double time = Slowed(250);
  copy["MultiplierLabel"].text = text;
  badge.visible = false;
  copy.position = atBadge;
  copy.visible = true;

  ScaleTo(copy, Point{1, 1}, time);
  MoveAndWait(copy, home + Point{0, 120}, time);
  ScriptDelay(time);
  ScaleTo(copy, Point{0.5, 0.5}, time);
  MoveAndWait(copy, atBadge, time);

  badge["MultiplierLabel"].text = text;
  badge.visible = true;
  badge.AddScript("MultiplierPop");
  copy.visible = false;
  copy.position = home;
}

SCRIPT(AnnounceMultiplier, Actor views, std::string text) { AnnounceMultiplier(views, text); }

SCRIPT(MultiplierPop, Actor badge) { PopInFront(badge); }

SCRIPT(MultiplierUp, Actor badge) {
  if (badge.visible) {
    ScriptDelay(Slowed(1000));
    Pop(badge, PopTo({1.5, 1.5}, Slowed(50), Slowed(250)));
    AddParticles(badge, "SparkleBurst1");
  } else {
    ScriptDelay(Slowed(1400));
    badge.visible = true;
    PopInFront(badge);
  }
}

SCRIPT(MultiplierWork, Actor label) {
  if (label.visible) CorrectedPop(label, PopTo({1.25, 1.25}, Slowed(50), Slowed(250)));
}

void MultiplierOn(const Actor& views, int multiplier) {
  const char* const small = "GamePanel_Circle_alt_medium.png";
  views.FindChild("ScoreContainer").image = Banner("_alt");
  views.FindChild("MultiplierPanel").image =
      Layout({.iphone4 = small, .ipad = small, .otherwise = "GamePanel_Circle_alt.png"});
  if (Config().Get("Multiplier_Effect") == true) LetStreamsFlow(views.screen().FindChild("BoardFrame"), multiplier);
}

SCRIPT(MultiplierOn, Actor gameScreen, int currentMultiplier) { MultiplierOn(gameScreen, currentMultiplier); }

SCRIPT(MultiplierOff, Actor gameScreen) {
  const Actor badge = gameScreen.FindChild("MultiplierPanel");
  gameScreen.FindChild("ScoreContainer").image = Banner("");
  if (badge.visible) {
    PlaySound("soft_lose_02_quick.ogg");
    badge.layer = 1;
    SlideOff(badge, Slowed(250), "top", "wait");
    badge.image = Layout({.iphone4 = "GamePanel_Circle_medium.png", .otherwise = "GamePanel_Circle.png"});
    badge.ClearLayer();
  }
  StopStreams(gameScreen.screen().FindChild("BoardFrame"));
}
