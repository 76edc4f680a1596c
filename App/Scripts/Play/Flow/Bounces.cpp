// Short bounces for any actor, which end where they began, and the pointing hand.

#include "App/Scripts/Play/Flow/Flow.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppGameAnimations)

namespace {

// While one bounce of an actor runs, another begins from the same home, so that none leaves it displaced.
class Home {
 public:
  explicit Home(const Actor& actor) : actor_(actor) {
    if (Count(1) == 1) actor_["bounceHome"] = Point(actor_.position);
  }
  ~Home() {
    if (actor_) Count(-1);
  }
  Point Place() const { return As<Point>(actor_["bounceHome"]); }

 private:
  int Count(int change) const {
    const int count = As<std::optional<int>>(actor_["bounces"]).value_or(0) + change;
    actor_["bounces"] = count;
    return count;
  }

  Actor actor_;
};

struct Leg {
  double down;  // from home
  double milliseconds;
};

void Bounce(const Actor& actor, std::initializer_list<Leg> legs) {
  const Home home(actor);
  for (const Leg& leg : legs) {
    actor.SlideTo(home.Place() + Point{0, leg.down}, leg.milliseconds);
    ScriptDelay(leg.milliseconds, "DialogTimers");
  }
}

}  // namespace

void HopAndReturn(const Actor& actor, double points) { Bounce(actor, {{-points, 40}, {0, 60}}); }
void DipAndReturn(const Actor& actor, double points) { Bounce(actor, {{points, 60}, {0, 100}}); }

SCRIPT(Animate_UpAndDown, Actor actor) { Bounce(actor, {{-10, 50}, {0, 200}, {4, 50}, {0, 100}}); }
SCRIPT(Animate_DownAndUp, Actor actor) { Bounce(actor, {{10, 50}, {0, 200}, {-4, 50}, {0, 100}}); }
SCRIPT(Bounce_UpAndBack, Actor actor, std::optional<double> amount) { HopAndReturn(actor, amount.value_or(6)); }
SCRIPT(Bounce_DownAndBack, Actor actor, std::optional<double> amount) { DipAndReturn(actor, amount.value_or(6)); }
SCRIPT(AnimateGoalUpdated, Actor, Actor goal) { DipAndReturn(goal, 6); }

// The fingertip reaches into the target, but leaves a small one to be seen.
SCRIPT(PointOutTap, Actor gameScreen, Value actorOrName) {
  const Actor pointer = gameScreen.FindChild("TapHerePointer");
  const Actor target = actorOrName.IsText() ? gameScreen.FindChild(actorOrName) : Actor(actorOrName);
  pointer.KillAllScripts();
  const double depth = std::clamp(target.height - 30, 8.0, 60.0);
  pointer.SetGlobalPoint(MidBottom, target.GetGlobalPoint(MidTop) + Point{4, depth});
  pointer.AddScript("TapHereAction");
  pointer.visible = true;
}

SCRIPT(PointOutTap_stop, Actor gameScreen) {
  const Actor pointer = gameScreen.FindChild("TapHerePointer");
  pointer.KillAllScripts();
  pointer.visible = false;
}
