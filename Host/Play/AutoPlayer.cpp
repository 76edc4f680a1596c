/*
 * Plays a level by clicking on the screen and moving the clock by hand. AwaitTurn ticks until the
 * level asks for input, PlayOne then picks one click and awaits the next turn, and PlayToTheEnd
 * repeats this. The flow's count of commands shows whether a click had any effect. A level that
 * hangs, or a click without effect, ends in an Error.
 */
#include "Host/Play/AutoPlayer.h"

#include "Host/Board/SimplePlayer.h"
#include "Host/Core/Error.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Script/Clock.h"
#include "Host/Widgets/Input.h"

namespace {

// It may lie over what is to be clicked.
void CloseBubble() {
  if (NOTE_MGR().IsNoteBubbleVisible()) SendKey(KeyNamed("Escape"));
}

// Each name brings its own leading space, so the list can follow "it runs" directly.
std::string RunningScripts(const Actor& screen) {
  std::string names;
  for (const Actor& actor : {screen, screen.FindChild("AllGameViews")}) {
    for (const Ref<ScriptObject>& script : actor.object().scripts) names += " " + script->name;
  }
  return names;
}

}  // namespace

AutoPlayer::AutoPlayer() {
  auto* const screen = dynamic_cast<GameScreenObject*>(CurrentScreenObject());
  // The cast gives null on any other screen, and a play screen may have no flow; both end here, so
  // the other methods can use flow_ unchecked.
  if (!screen || !screen->Flow()) throw Error("no level is being played");
  screen_ = screen;
  flow_ = screen->Flow();
}

void AutoPlayer::Tick() const {
  Clock::Advance(kTick);
  if (everyTick) everyTick();
}

bool AutoPlayer::AwaitTurn() const {
  // Divided by the tick's length, so that the wait covers the same game time however long a tick
  // is.
  constexpr int kMostTicks = 300'000 / TICK_INTERVAL;
  // The screen is tested before each look at it, since a tick may have closed it.
  for (int tick = 0; screen_ && !flow_->Input().IsAsking(); ++tick) {
    if (tick == kMostTicks) throw Error("the level doesn't come back to the player; it runs" + RunningScripts(screen_));
    if (Game().phase == board::Phase::Over && screen_.IsDialogDisplaying()) return false;
    // Whatever stands in the way is clicked again on each tick for as long as it is found.
    const Actor skip = screen_["RootActor"].FindVisibleChild("SkipButton", false);
    if (skip) ClickAt(skip.GetGlobalCenterPoint());
    if (const Actor question = screen_.GetTopDialog("BurstTournamentContinueDialog")) {
      ClickAt(question["ExitButton"].GetGlobalCenterPoint());
    }
    const Actor next = screen_["RootActor"]["AllGameViews"].FindVisibleChild("TutorialNextButton", false);
    if (next) ClickAt(next.GetGlobalCenterPoint());
    Tick();
  }
  CloseBubble();
  return static_cast<bool>(screen_);
}

// Works for slots too, as CellView finds both. The tick afterwards gives the level time to take
// the click.
void AutoPlayer::Tap(board::Cell place) const {
  const Actor cell = flow_->Board().CellView(place);
  if (!cell) throw Error("there is no cell " + std::to_string(place.x) + ", " + std::to_string(place.y));
  CloseBubble();
  ClickAt(cell.GetGlobalCenterPoint());
  Tick();
}

void AutoPlayer::Click(const char* buttonName) const {
  CloseBubble();
  ClickAt(screen_.FindChild(buttonName).GetGlobalCenterPoint());
  Tick();
}

// A trick takes several clicks.
void AutoPlayer::FollowPointer() const {
  constexpr int kMostClicks = 3;
  const int before = flow_->Commands();
  // The pointed place is asked for anew before each click, because it may change between the
  // clicks of one trick. The first new command ends the loop.
  for (int click = 0; click < kMostClicks && AwaitTurn() && flow_->Commands() == before; ++click) {
    ClickAt(flow_->Teaching().Pointed().GetGlobalCenterPoint());
    Tick();
  }
}

// A lesson comes first, because while it is on, its pointer decides what to click. OutOfSpins
// comes before the best move, so a finished game is ended and not played on.
bool AutoPlayer::PlayOne() const {
  if (!AwaitTurn()) return false;
  const int before = flow_->Commands();
  if (flow_->Teaching().IsOn()) FollowPointer();
  else if (Game().phase == board::Phase::OutOfSpins) Click("EndGameButton");
  else if (const auto cell = board::BestMove(Game())) Tap(*cell);
  else Click("SpinButton");
  // Awaited before the count is checked, so that a command that comes a few ticks after the click
  // still counts.
  const bool goesOn = AwaitTurn();
  if (flow_->Commands() == before) throw Error("a click brought no command after " + std::to_string(before));
  return goesOn;
}

void AutoPlayer::PlayToTheEnd() const {
  // Compared with the flow's own count, so commands given before this call use up the limit too.
  // Reaching it ends the play without an error.
  constexpr int kMostCommands = 2000;  // in an easy level free spins may never end
  while (flow_->Commands() < kMostCommands && PlayOne()) continue;
}
