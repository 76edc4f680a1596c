/*
 * Plays the game with random input drawn from one Random, made from the caller's seed. RunMonkey
 * picks a weighted act from a table, lets a random stretch of game time pass, and at intervals
 * hands over to a Walker, which finds the map again or throws. The acts work on the screen that is
 * current at the moment. The service answers they overwrite in Config are saved before the first
 * step and put back at the end.
 */
#include "Host/Console/Monkey.h"

#include <span>

#include "Host/Board/SimplePlayer.h"
#include "Host/Console/Walker.h"
#include "Host/Core/Random.h"
#include "Host/Game.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Services/Network.h"
#include "Host/System/Settings.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/Input.h"

namespace {

constexpr int kStepsBetweenWaysBack = 300;

constexpr const char* kKeys[] = {"Escape", "Return", "Space", "Backspace", "a", "b", "c", "o", "p", "s", "u", "y"};
constexpr const char* kServices[] = {"Store", "SignIn", "Friends", "Video", "Scores", "Support"};
// "Yes" stands twice to come up twice as often; nullptr makes ChangeService store an empty Value.
constexpr const char* kAnswers[] = {"Yes", "Yes", "Cancel", "Fail", "Silent", nullptr};

std::string AnswerOf(const char* service) { return std::string("StandIn_") + service; }

const char* OneOf(Random& random, std::span<const char* const> choices) {
  return choices[random.Below(choices.size())];
}
Point AnyPlace(Random& random) { return ScreenSize() * Point{random.Fraction(), random.Fraction()}; }

// A hidden actor ends its branch, while one that is no button, or is inactive, still has its
// children searched.
void CollectButtons(ActorObject& actor, std::vector<Point>& places) {
  if (!actor.Visible()) return;
  const bool isButton = actor.actorClass->IsA(ButtonObject::kClass) && actor.active && IsWithinReach(actor);
  if (isButton && Rect{{}, ScreenSize()}.Contains(actor.GlobalCenterPoint()))
    places.push_back(actor.GlobalCenterPoint());
  for (const Ref<ActorObject>& child : actor.Children()) CollectButtons(*child, places);
}

void TapButton(Random& random) {
  std::vector<Point> places;
  CollectButtons(*CurrentScreenObject(), places);
  if (places.empty()) return;
  const Point place = places[random.Below(places.size())];
  // One time in five it taps twice, at most 59 milliseconds apart, at the same point even if the
  // first tap changed the screen.
  for (int taps = random.Below(5) == 0 ? 2 : 1; taps > 0; --taps, Pass(random.Below(60))) ClickAt(place);
}

void TapAnywhere(Random& random) { ClickAt(AnyPlace(random)); }

void Drag(Random& random) {
  const Point from = AnyPlace(random), way = AnyPlace(random) - from;
  SendPointer({PointerEvent::Down, from, {}});
  for (int step = 1; step <= 4; ++step, Pass(20)) SendPointer({PointerEvent::Move, from + way * (step / 4.0), {}});
  SendPointer({random.Below(8) == 0 ? PointerEvent::Cancel : PointerEvent::Up, from + way, {}});
}

void TurnWheel(Random& random) { SendPointer({PointerEvent::Wheel, AnyPlace(random), {0, random.Below(13) - 6.0}}); }

void PressKey(Random& random) {
  const KeyEvent key = KeyNamed(OneOf(random, kKeys));
  SendKey(key);
  if (key.IsPrintable()) SendText(std::string(1, static_cast<char>(key.key)));
}

// Or it would hardly ever win.
void PlayWell(Random& random) {
  for (int moves = random.Below(25); moves > 0; --moves, Pass(1500)) {
    // Looked up anew before each move, because the time that passes after a move can end the game
    // or open a dialog.
    const auto* const screen = dynamic_cast<GameScreenObject*>(CurrentScreenObject());
    if (!screen || !screen->Flow() || screen->TopDialog()) return;
    const AutoPlayer player;
    if (const auto cell = board::BestMove(player.Game())) player.Tap(*cell);
    else player.Click("SpinButton");
  }
}

void DrawAtAnotherSize(Random& random) { DrawGame(*Canvas::InMemory(ScreenSize(), 0.5 + random.Fraction())); }

// From a quarter of a day back to almost three quarters forward, so the clock can also run
// backwards.
void ShiftClock(Random& random) { SetDeviceTime(DeviceTime() + random.Below(kDay) - kDay / 4); }

void ChangeService(Random& random) {
  const char* const answer = OneOf(random, kAnswers);
  Config().Set(AnswerOf(OneOf(random, kServices)), answer ? Value(answer) : Value());
}

// The player's own answers come back when the monkey has gone.
class AnswersKept {
 public:
  AnswersKept() {
    for (const char* service : kServices) answers_.emplace_back(AnswerOf(service), Config().Get(AnswerOf(service)));
  }
  AnswersKept(const AnswersKept&) = delete;
  // Runs also when an Error leaves RunMonkey and is caught further up, as when the Walker gets
  // stuck.
  ~AnswersKept() {
    for (const auto& [setting, answer] : answers_) Config().Set(setting, answer);
    WriteConfig();
  }

 private:
  std::vector<std::pair<std::string, Value>> answers_;
};

void ChangeNetwork(Random& random) {
  SetNetworkStatus(random.Below(4) == 0 ? "NotAvailable" : "AvailableViaWiFiOrLAN");
}

// What is not on the card is lost.
void Kill(Random&) {
  LeaveAllScreens();
  LoadPlayers();
  SwitchToScreen("MenuScreen");
}

struct Whim {
  int timesInAThousand;
  void (*act)(Random&);
};
// The shares add up to 1000, so that no lot falls through FollowAWhim without an act. Keep the sum
// when one of them changes.
constexpr Whim kWhims[] = {
    {620, TapButton}, {90, TapAnywhere},       {60, Drag}, {30, TurnWheel},     {80, PressKey},     {85, PlayWell},
    {8, ShiftClock},  {10, DrawAtAnotherSize}, {2, Kill},  {10, ChangeService}, {5, ChangeNetwork},
};

void FollowAWhim(Random& random) {
  int lot = random.Below(1000);
  for (const Whim& whim : kWhims) {
    // A lot of 700 leaves 80 after TapButton's 620, then -10 after TapAnywhere's 90, so
    // TapAnywhere acts.
    if ((lot -= whim.timesInAThousand) < 0) return whim.act(random);
  }
}

}  // namespace

void RunMonkey(int steps, uint64_t seed) {
  Random random(seed);
  const AnswersKept kept;
  for (int step = 1; step <= steps; ++step) {
    FollowAWhim(random);
    Pass(random.Below(3) == 0 ? random.Below(100) : random.Below(1200));
    // With 700 steps this comes after 300, 600 and 700. A new Walker begins with its counts at
    // zero.
    if (step % kStepsBetweenWaysBack == 0 || step == steps) Walker().GoBackToMap();
  }
}
