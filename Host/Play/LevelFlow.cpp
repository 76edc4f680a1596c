#include "Host/Play/LevelFlow.h"

#include <algorithm>

#include "Host/Board/Commands.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Plays.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/FreeTokens.h"
#include "Host/Managers/Player/Rings.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Managers/Shop/Videos.h"
#include "Host/Play/Audit.h"
#include "Host/Play/Outing.h"
#include "Host/Play/PlayStats.h"
#include "Host/Play/TrickInput.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"

using board::Events;
using board::Phase;

namespace {

Actor AddViews(const Actor& screen) {
  screen["RootActor"]["AllGameViews"] = Resource("RillaneGameViewsIPhone");
  return screen["RootActor"]["AllGameViews"];
}

bool IsTournament() { return EventOfGame() == &burstTournament; }

// Waits for a dialog that gets the subject, and a function to call for yes.
bool Agrees(const char* dialog, const Value& subject) {
  const auto agrees = std::make_shared<bool>(false);
  AwaitDialog(dialog, {subject, MakeFunction([agrees] { *agrees = true; })});
  return *agrees;
}

constexpr const char* kScene = "Scene";

// At a show the first moves are told slowly, for those who look on.
void SlowDown(int move) {
  const Value factors = FindGlobal("DemoSlowingTable");
  SetGlobal("DemoAnimationSlowingFactor", factors[std::clamp<int>(move, 1, factors.AsRecord().Length())]);
}

// A trick is explained at its first tap. One that has no target can't be given up, so he is asked every time.
bool IsMeant(board::Trick trick, const std::string& name) {
  if (NeedsTarget(trick) && HasSeen("UsePowerup", name)) return true;
  const bool agrees = Agrees("UsePowerupDialog", name);
  SetSeen("UsePowerup", name);
  return agrees;
}

}  // namespace

LevelFlow::LevelFlow(const Actor& screen, PlayRequest request)
    : screen_(screen),
      views_(AddViews(screen)),
      request_(std::move(request)),
      definition_(request_.Definition()),
      plan_(LessonPlan::For(request_)),
      game_(board::NewGame(request_.Rules(), plan_.Deal(request_.start), &boosted_)),
      stats_(PlayStats(request_, *game_.definition)),
      board_(views_, game_, request_),
      hud_(views_, game_, definition_),
      player_(views_, board_, hud_, stats_, game_.score),
      input_(board_),
      time_(views_, definition_, game_.definition->spins),
      wasWonBefore_(ThePlayer().ResultOf(request_.spot).stars > 0),
      lesson_(plan_, views_, game_, board_, hud_, input_),
      help_(board_, game_),
      report_{.spot = request_.spot, .challengeDay = request_.challengeDay} {
  if (request_.challengeDay) {
    hud_.ShowChallenge(game_.definition->stars[0], DailyChallenge::ResultOf(*request_.challengeDay).score);
  }
  input_.everyTick = [this] { PassTick(); };
  SetGlobal("DemoAnimationSlowingFactor", 1);
  StartScript(views_, "Preshow_StartingNewGame", {screen_, stats_, hud_.Goal().Task(), hud_.Goal().Limit()});
}

void LevelFlow::Run() {
  TellEndings();  // of the level before, if the game was closed after it
  TellOpening();
  Open();
  while (game_.phase != Phase::Over) {
    const Events events = NextCommand();
    if (events.empty()) continue;
    Book(events);
    Tell(events);
  }
  Close();
  TellEndings();
  EndOuting(request_, settled_);
}

void LevelFlow::Leave() {
  lesson_.End();
  views_.KillAllScripts();
  StopLoopingSounds();
  views_["NoMoreSpinsPanel"].visible = false;
  board::Finish(game_);
  Settle();
  AwaitScript(views_, "SlideAndClearGameScreen_LeaveLevel", {screen_});
  ComeBack(request_, {request_.spot, game_.won});
}

// ---- The beginning and the end

// A scene is told once: not to a player who tries its level again, nor to one who has won it.
void LevelFlow::TellOpening() const {
  const Value scene = definition_["introScript"];
  if (!scene || !HasStory() || HasSeen(kScene, scene.View())) return;
  AwaitScript(screen_, "PlayScene", {/*isIntro=*/true, scene, LevelOfScene()});
  SetSeen(kScene, scene.View());
}

void LevelFlow::TellEndings() const {
  if (request_.challengeDay) return;
  while (const Value ending = NextToShow(kScene)) {
    AwaitScript(screen_, "PlayScene", {/*isIntro=*/false, ending[1], ending[2]});
    MarkShown(kScene);
  }
}

// With the win, which leaves no other sign that it is still to be told.
void LevelFlow::BookEnding() const {
  if (!game_.won || !HasStory()) return;
  if (const Value scene = definition_["outtroScript"]) ShowLater(kScene, List{scene, LevelOfScene()});
  if (const Value opening = definition_["introScript"]) SetSeen(kScene, opening.View(), false);
}

void LevelFlow::Open() {
  if (plan_.steps.empty()) {
    AwaitScript(views_, "StartingNewGame", {screen_, stats_["isLevelGame"]});
    PresentBoosts();
    AwaitScript(views_, "Present_FinishGameIntroIntro",
                {screen_, hud_.Goal().Task(), hud_.Goal().Limit(), stats_["isLevelGame"], stats_});
  } else {
    lesson_.Open();
    PresentBoosts();
  }
  StartScript(views_, "Playing");
}

// A lesson presents the one that it brings.
void LevelFlow::PresentBoosts() {
  using enum board::Boost;
  if (game_.multiplier > 1 && plan_.boost != MultiplierBonus) AwaitScript(views_, "Present_MultiplierBonus");
  const Value bursts = new Record;
  for (const board::Changed& change : EventsOf<board::Changed>(boosted_)) {
    const bool isStillThere = board_.Book().contains(change.piece.id);
    if (isStillThere && change.piece.Is(board::kBursts)) bursts.AsRecord().Append(board_.EntryOf(change.piece.id).view);
  }
  if (bursts[1]) AwaitScript(views_, "Present_StartBurst", {bursts});
  if (game_.spinSavers > 0 && plan_.boost != SpinSaver) AwaitScript(views_, "Present_SpinSaver");
}

// Before anything of the end is shown, so that neither leaving nor closing the window loses a win.
void LevelFlow::Settle() {
  views_["MenuButton"].active = false;
  report_.result = {board::Stars(game_), ClampedScore(game_.score)};
  report_.specialGems = ByKind(game_.specialGems);
  const OneWrite write;
  BookEnding();
  settled_ = Journey::Settle(report_);
  settled_.levelName = ToText(definition_["levelName"]);
  settled_.mainGoalText = hud_.Goal().Task();
  settled_.isScoreTheGoal = game_.definition->goal.kind == board::GoalKind::Finish;
  std::ranges::transform(game_.definition->stars, settled_.starScores.begin(), ClampedScore);
}

// A challenge that falls short of its target is no defeat.
void LevelFlow::Close() const {
  views_.KillTaggedScripts("Playing");
  if (game_.won || !request_.challengeDay) {
    AwaitScript(screen_, "Present_GameOver", {game_.won, Value(), views_, stats_["isKingOfTheMountainGame"]});
  }
  AwaitScript(
      views_, request_.challengeDay ? "SlideAndClearGameScreen_challenge" : "SlideAndClearGameScreen_level", {screen_});
}

// ---- A turn

// None where the wish came to nothing.
Events LevelFlow::NextCommand() {
  if (time_.IsUp()) return RunOutOfTime();
  const bool isLastWord = request_.challengeDay && Config().Get("PayToWinChallenge") != true;
  if (game_.phase == Phase::OutOfSpins && isLastWord) return board::Finish(game_);
  if (game_.phase == Phase::Playing && !board::CanGoOn(game_)) return board::ForgoSpins(game_);
  lesson_.Lead();
  OfferWhatIsDue();
  Introduce();
  const Wish wish = input_.Next([this](int waited) { HintAfter(waited); });
  StartScript(views_, "RemoveHint");
  switch (wish.kind) {
    case Wish::Tap:
      return Tap(wish);
    case Wish::Spin:
      return Spin();
    case Wish::Trick:
      return UseTrick(wish.trick);
    case Wish::Continue:
      return Continue();
    case Wish::EndGame:
      return GoesOnForBursts() ? Continue() : EndGame();
    case Wish::DebugEnd:
      return EndAsDeveloper(wish.stars);
    default:
      return {};
  }
}

// Time stands still while something else than the board asks for the player.
void LevelFlow::PassTick() {
  if (game_.phase != Phase::Playing || screen_.IsDialogDisplaying() || NOTE_MGR().IsNoteBubbleVisible()) return;
  time_.PassTick();
  if (time_.IsUp()) input_.Interrupt();
}

// A tap in the last moment may have used up the spins, too.
Events LevelFlow::RunOutOfTime() {
  WithdrawOffers();
  return board::CallTime(game_);
}

void LevelFlow::Book(const Events& events) {
  ++commands_;
  lesson_.Hear(events);
  Tally(report_, events);
  stats_.Set("eventScore", IsTournament() ? report_.burstsMade + report_.endGameBursts : game_.score);
  if (game_.phase == Phase::Over) Settle();
}

void LevelFlow::Tell(const Events& events) {
  if (Config().Get("IsShowFloorDemo") == true) SlowDown(game_.moves);
  player_.Play(events);
  const auto* refused = std::get_if<board::Refused>(&events[0]);
  if (refused && !lesson_.IsOn()) help_.ExplainRefusal(*refused);
  const std::string occasion =
      Format("level %s, seed %d, command %d", {request_.definitionName, request_.start.seed, commands_});
  Guarded("The audit", [&] { Audit(game_, board_, hud_, occasion); });
}

void LevelFlow::OfferWhatIsDue() {
  hud_.ShowTricks();
  if (game_.phase == Phase::OutOfSpins) {
    const bool isContinueOfUse = board::IsContinueOfUse(game_);
    stats_.Set("isContinueOfUse", isContinueOfUse);
    if (isContinueOfUse) GiveFirstToken();
    hud_.JudgeTricks(game_);
    hud_.ShowContinuePrice();
    return AwaitScript(views_, "ShowOutOfSpinsPanel", {stats_});
  }
  if (isSpinOffered_ || !board::Plays(game_).IsEmpty()) return;
  const Actor button = views_["SpinButton"];
  const bool isBack = std::exchange(spinIntroduced_, game_.spinsTaken) == game_.spinsTaken;  // after a trick
  if (isBack) button.Call("AnimateIn");
  else AwaitScript(button, "SpinButtonIntroduction", {game_.spinsLeft, views_, game_.spinsTaken});
  AwaitScript(button, "SpinButton_Present", {screen_, views_});
  isSpinOffered_ = true;
  button.active = true;
}

// They cover cells that a trick may be aimed at, but for the small spin button.
void LevelFlow::WithdrawOffers() {
  if (game_.phase == Phase::OutOfSpins) AwaitScript(views_, "HideOutOfSpinsPanel");
  if (!std::exchange(isSpinOffered_, false) || Config().Get("EnableSmallSpinButton") == true) return;
  views_["SpinButton"].active = false;
  views_["SpinButton"].visible = false;
}

// The first land's levels tell what a lesson hasn't.
void LevelFlow::Introduce() const {
  if (!input_.WantsHelp() || NOTE_MGR().IsNoteBubbleVisible() || screen_.IsDialogDisplaying()) return;
  const LevelSpot level = CurrentLevel();
  if (game_.phase == Phase::OutOfSpins) help_.IntroduceContinueToken();
  else if (level.number > 0 && !level.sideLand && level.Land() == 1) help_.IntroduceFeature();
}

void LevelFlow::HintAfter(int waited) const {
  const int patience = HasInstantHints() ? TICK_INTERVAL : 5000 / TICK_INTERVAL * TICK_INTERVAL;
  if (waited != patience || game_.phase != Phase::Playing || lesson_.IsOn()) return;
  if (Config().Get("showHint") != true) return;
  if (const auto cell = board::BestMove(game_)) {
    StartScript(views_, "HintAnimation", {board_.CenterOf(*cell), board_.ViewAt(*cell)});
  }
}

// ---- The commands

// An early tap counts only if it plays the gem that the player saw, and is no bad move when it doesn't.
Events LevelFlow::Tap(const Wish& wish) {
  const int column = wish.place.x;
  if (game_.phase != Phase::Playing) return {};
  if (wish.isEarly && (game_.slots[column].id != wish.slotGem || !board::Plays(game_).Has(wish.place))) return {};
  if (isSpinOffered_) return {board::Refused{board::Refusal::SpinNeeded, wish.place}};
  if (wish.place.y != board::kSlotRow) return board::Play(game_, wish.place);
  if (!lesson_.IsOn()) help_.ExplainSlot(column);
  if (!game_.slots[column]) return board::Play(game_, wish.place);
  StartScript(views_, "BadMove_SlotGem_Animation", {column});
  return {};
}

Events LevelFlow::Spin() {
  if (!std::exchange(isSpinOffered_, false)) return {};
  views_["SpinButton"].active = false;
  AwaitScript(screen_, "SlideSpinButtonDown");
  return board::Spin(game_);
}

// He is told why not, or offered some.
bool LevelFlow::HasTrick(board::Trick trick, const std::string& name) const {
  if (hud_.IsLocked(name)) {
    ShowBubble("trickBubbles", name, hud_.TrickButton(name), UnlockLevelOf(name));
    return false;
  }
  if (game_.phase == Phase::OutOfSpins && !board::IsOfUse(game_, trick)) {
    ShowBubble("trickBubbles", "OfNoUse", hud_.TrickButton(name));
    return false;
  }
  if (name == hud_.lentTrick || ThePlayer().Owned(name) > 0) return true;
  AwaitDialog("BuyPowerupDialog_MultiplePricePoints", {name});
  return false;
}

// Nothing when he gives it up.
std::optional<std::vector<board::Cell>> LevelFlow::Aim(board::Trick trick, const std::string& name) {
  if (name != hud_.lentTrick && !IsMeant(trick, name)) return std::nullopt;
  WithdrawOffers();
  hud_.ShowTricks(name);
  return TrickInput(views_, board_, input_, help_, game_, trick, name).Aim();
}

// It is paid when the model has taken it.
Events LevelFlow::UseTrick(const std::string& name) {
  const std::optional<board::Trick> trick = board::TrickNamed(name);
  if (!trick) LogFault("There is no trick " + name + ".");
  if (!trick || !HasTrick(*trick, name)) return {};
  if (game_.spinsTaken == 0) return {board::Refused{board::Refusal::SpinNeeded}};
  const auto targets = Aim(*trick, name);
  if (!targets) return {};
  const int uses = game_.tricksUsed;
  const Events events = board::UseTrick(game_, *trick, *targets);
  if (game_.tricksUsed > uses && name != hud_.lentTrick) Trade({.takes = {{name, 1}}});
  if (!board::Plays(game_).IsEmpty()) StartScript(views_["SpinButton"], "SpinButton_Withdraw");
  hud_.ShowTricks();
  return events;
}

// For a player with neither a token nor the gold. A video gives him a token.
void LevelFlow::OfferWayToContinue(int missingGold) {
  if (CanWatchVideo() && !std::exchange(wasVideoOffered_, true)) AwaitDialog("RewardedVideoContinueDialog");
  else OfferGold(missingGold);
  AwaitNoDialog();
  if (ThePlayer().Owned("ContinueToken") > 0) hud_.WelcomeContinueToken();
}

Events LevelFlow::Continue() {
  if (game_.phase != Phase::OutOfSpins) return {};
  const int price = ProductsOf("ContinueToken")[0].gold, missingGold = price - ThePlayer().Owned("Gold");
  if (ThePlayer().Owned("ContinueToken") == 0 && missingGold > 0) OfferWayToContinue(missingGold);
  const int tokens = ThePlayer().Owned("ContinueToken");
  if (Trade({.takes = {tokens > 0 ? Goods{"ContinueToken", 1} : Goods{"Gold", price}}}) != Traded::Done) return {};
  AwaitScript(views_, tokens > 0 ? "HideOutOfSpinsPanel_ContinueToken" : "HideOutOfSpinsPanel", {tokens - 1});
  StartScript(screen_, "ShowNoMoreSpinsDialog_SpinsAdded");
  StartScript(views_["RemainingSpinsContainer"], "Animate_GettingSpins");
  if (tokens > 0 && GiveMoreTokens()) ShowBubble("ContinueToken", "ThreeMoreTokens");
  return board::Continue(game_);
}

// A game of the tournament keeps its bursts only when it is won, so he is asked once more.
bool LevelFlow::GoesOnForBursts() {
  if (!IsTournament() || report_.burstsMade == 0 || !board::IsContinueOfUse(game_)) return false;
  if (std::exchange(wasAskedAboutBursts_, true)) return false;
  return Agrees("BurstTournamentContinueDialog", report_.burstsMade);
}

Events LevelFlow::EndGame() {
  WithdrawOffers();
  StartScript(screen_, "ShowNoMoreSpinsDialog_GameOver");
  return board::Finish(game_);
}

Events LevelFlow::EndAsDeveloper(int stars) {
  game_.won = stars > 0;
  if (game_.won) game_.score = game_.definition->stars[stars - 1];
  hud_.ScoreLabel().Call("SetScore", {game_.score, true});
  return EndGame();
}
