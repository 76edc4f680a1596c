/*
 * Steers the game by looking at the current screen and sending pointer and key events. WinUpTo and
 * GoBackToMap set whether levels are wanted and state a goal; GoOnUntil then alternates between
 * TakeStep, which picks one action, and a short stretch of game time until the goal holds. No
 * route is kept: each step judges the screen afresh. The counts of idle steps and of games without
 * progress decide when to give up with an Error.
 */
#include "Host/Console/Walker.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Map/MapView.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Script/Clock.h"
#include "Host/Widgets/Input.h"
#include "Host/Widgets/Keys.h"

namespace {

constexpr int kStepTime = 8 * TICK_INTERVAL;
// Ten minutes of game time, counted in steps, without a finished game.
constexpr int kMostIdleSteps = 600'000 / kStepTime;
constexpr int kTimeForAnswers = 11'000;  // of a service that was asked, which would come in the middle of a move
constexpr int kMostGamesForALevel = 1000;

// The first that shows is pressed. Any other dialog is answered with Escape.
struct Choice {
  std::string_view dialog;  // the end of its name
  const char* button;
  bool leadsToALevel = false;
};
// Order counts: GameOverDialog_Level stands twice, so RetryButton is tried only where
// MapButton_big doesn't show.
constexpr Choice kChoices[] = {
    {"StartQuestGameDialog", "OkayButton", true},  {"GameOverDialog_Level", "MapButton_big", true},
    {"GameOverDialog_Level", "RetryButton", true}, {"UnlockMoreLevelsDialog", "PaySpecialsButton", true},
    {"GoPEventClaimDialog", "OKButton"},           {"ResultsDialog", "ClaimButton"},
};

void Click(const Actor& actor) { ClickAt(actor.GetGlobalCenterPoint()); }

void WaitForALife() {
  if (!lives.HasAny()) SetDeviceTime(DeviceTime() + lives.TimeToNext());
}

// The flashes of the goal and the stars stay until they are tapped, and may lie one upon the other.
void TapFlashesAway() {
  for (int taps = 0; taps < 4; ++taps, Pass(4 * kStepTime)) ClickAt(ScreenSize() * Point{0.01, 0.5});
}

// With the wheel, until it is clear of the bars.
void ClickOnMap(const Actor& actor) {
  constexpr double kNearEnough = 120;
  const Point middle = ScreenSize() * 0.5;
  const double below = actor.GetGlobalCenterPoint().y - middle.y;
  // A place 300 below the middle gets one wheel turn of -1 and no click; a later step looks again,
  // until it is within 120.
  if (std::abs(below) < kNearEnough) Click(actor);
  else SendPointer({PointerEvent::Wheel, middle, {0, below > 0 ? -1.0 : 1.0}});
}

// The last level before the gate that places what he lacks; none when he lacks nothing.
std::optional<LevelSpot> LevelForGemsOfGate(int land) {
  for (const Goods& cost : Gates::CostOf(land)) {
    if (Gates::IsSocketFilled(cost)) continue;
    // Downward, so if levels 24 and 27 both have the gem, 27 is chosen. When no level has it, the
    // land's last one is the answer.
    for (int level = LastLevelOfLand(land - 1); level >= FirstLevelOfLand(land - 1); --level) {
      if (std::ranges::count(SpecialGemsAt({level}), cost.thing, &Goods::thing)) return LevelSpot{level};
    }
    return LevelSpot{LastLevelOfLand(land - 1)};
  }
  return {};
}

std::string Whereabouts() {
  const ScreenObject& screen = *CurrentScreenObject();
  const std::string dialog = screen.TopDialog() ? ", in " + ToText(screen.TopDialog()->name) : "";
  return Format("stuck at level %d, on %s%s", {ThePlayer().ReachedLevel(), ToText(screen.name), dialog});
}

}  // namespace

void Pass(int milliseconds) { Clock::Advance(FromMilliseconds(milliseconds)); }

void Walker::WinUpTo(int level) {
  if (!LevelSpot{level}.Entry()) throw Error("there is no level " + std::to_string(level));
  wantsLevels_ = true;
  GoOnUntil([level] {
    // The start dialog counts as arrival too: otherwise TakeStep would press its OkayButton and go
    // into a level beyond the goal.
    return IsWon({level}) && TheMap() && (TheMap()->IsAtRest() || TheMap()->IsDialogDisplaying("StartQuestGameDialog"));
  });
}

void Walker::GoBackToMap() {
  wantsLevels_ = false;
  Pass(kTimeForAnswers);
  GoOnUntil([] { return TheMap() && TheMap()->IsAtRest() && !NOTE_MGR().IsNoteBubbleVisible(); });
}

void Walker::GoOnUntil(const std::function<bool()>& isThere) {
  while (!isThere()) {
    // Both counts belong to the Walker and run on from one call to the next. A finished game sets
    // idleSteps_ back, and a higher reached level the other.
    if (++idleSteps_ > kMostIdleSteps || gamesSinceProgress_ > kMostGamesForALevel) throw Error(Whereabouts());
    TakeStep();
    Pass(kStepTime);
  }
}

void Walker::TakeStep() {
  const Actor screen = CurrentScreenObject();
  const auto* const playScreen = dynamic_cast<GameScreenObject*>(CurrentScreenObject());
  const std::shared_ptr<LevelFlow> flow = playScreen ? playScreen->Flow() : nullptr;
  // A note bubble or a dialog is dealt with before the game or the map beneath it. When nothing
  // fits, the step does nothing and time passes.
  if (NOTE_MGR().IsNoteBubbleVisible()) ClickAt({1, 1});
  else if (const Actor dialog = screen.GetTopDialog()) AnswerDialog(dialog);
  else if (flow && flow->Input().isTrickArmed) SendKey(KeyNamed("Escape"));
  else if (flow && flow->Game().phase != board::Phase::Over) PlayGame();
  else if (TheMap() && TheMap()->IsAtRest()) ChooseOnMap(*TheMap());
  else if (const Actor sign = screen.FindVisibleChild("playQuestButton")) Click(sign);
  else if (const Actor button = screen.FindVisibleChild("MapButton"); button && !TheMap()) Click(button);
}

void Walker::AnswerDialog(const Actor& dialog) {
  if (onDialog) onDialog(dialog);
  for (const Choice& choice : kChoices) {
    if (!ToText(dialog.name).ends_with(choice.dialog) || (choice.leadsToALevel && !wantsLevels_)) continue;
    if (choice.leadsToALevel) WaitForALife();
    // A button that doesn't show lets the search go on to later choices; when none is left, Escape
    // answers.
    if (const Actor button = dialog.FindVisibleChild(choice.button)) return Click(button);
  }
  SendKey(KeyNamed("Escape"));
}

void Walker::PlayGame() {
  const int reached = ThePlayer().ReachedLevel();
  const AutoPlayer player;
  if (!wantsLevels_) TapFlashesAway();
  player.PlayToTheEnd();
  // An unfinished game isn't counted and leaves idleSteps_ running, so that a row of them still
  // ends in the Error.
  if (player.Game().phase != board::Phase::Over) return;
  ++games_;
  losses_ += !player.Game().won;
  idleSteps_ = 0;
  gamesSinceProgress_ = ThePlayer().ReachedLevel() > reached ? 0 : gamesSinceProgress_ + 1;
}

void Walker::ChooseOnMap(MapView& map) {
  const Actor back = Actor(map).FindVisibleChild("ReturnToSpotButton");
  const bool isShown = back && back.GetGlobalCenterPoint().x > 0;  // it hides beyond the edge
  if (isShown && !Gates::Waiting()) return Click(back);
  // Zero means that no gate waits, and the level reached is next. Otherwise the click goes to a
  // level for a gem that is lacking, or to the gate itself once LevelForGemsOfGate finds nothing
  // lacking.
  const int gate = Gates::Waiting();
  const std::optional<LevelSpot> level = gate ? LevelForGemsOfGate(gate) : LevelSpot{ThePlayer().ReachedLevel()};
  ClickOnMap(level ? map.Land(level->Land()).ActorOf(*level) : map.Land(gate).Gate());
}
