// The multiplier's badge: how it is announced, how it pops, and the look of the display while a multiplier runs.

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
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

// Above its neighbours for as long as it is large.
SCRIPT(MultiplierPop, Actor badge) {
  AddParticles(badge, "SparkleBurst1");
  badge.layer = 1;
  PlaySound("soft_lose_02_quick_reverse.ogg");
  CorrectedPop(badge, PopTo({1.5, 1.5}, Slowed(50), Slowed(250)));
  badge.ClearLayer();
}

SCRIPT(MultiplierWork, Actor label) {
  if (label.visible) CorrectedPop(label, PopTo({1.25, 1.25}, Slowed(50), Slowed(250)));
}

void MultiplierOn(const Actor& views, int multiplier) {
  views.FindChild("ScoreContainer").image = ScoreBanner("_alt");
  if (Config().Get("Multiplier_Effect") == true) LetStreamsFlow(views.screen().FindChild("BoardFrame"), multiplier);
}

SCRIPT(MultiplierOn, Actor gameScreen, int currentMultiplier) { MultiplierOn(gameScreen, currentMultiplier); }

SCRIPT(MultiplierOff, Actor gameScreen) {
  const Actor badge = gameScreen.FindChild("MultiplierPanel");
  gameScreen.FindChild("ScoreContainer").image = ScoreBanner();
  if (badge.visible) {
    PlaySound("soft_lose_02_quick.ogg");
    badge.layer = 1;
    SlideOff(badge, Slowed(250), "top", "wait");
    badge.ClearLayer();
  }
  StopStreams(gameScreen.screen().FindChild("BoardFrame"));
}
