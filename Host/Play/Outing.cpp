/*
 * Takes the player from a level's start dialog through payment to the play screen, and from the
 * end dialog back to where he set out. `Journey` holds the begun game between payment and start,
 * and `PlayBegunGameFrom` turns it into a `PlayRequest`. When the game is over, `EndOuting` gets a
 * request again and either begins anew from it or hands over to `ComeBack`. `ComeBack` leaves a
 * `Homecoming` in `lastHomecoming`, which the next screen collects with `TakeHomecoming`.
 */
#include "Host/Play/Outing.h"

#include <algorithm>
#include <climits>
#include <utility>

#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Awards.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Downloads.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kMainStartDialog = "StartQuestGameDialog";
constexpr const char* kSideStartDialog = "StartSideLevelDialog";

// `look` picks the template, and `name` is what the dialog is called on the screen. Several kinds
// share a look, so `AwaitPresentation` must be given the name.
struct EndDialog {
  GameKind kind;
  const char* look;
  const char* name;
};
// `EndOuting` uses the row that it finds without a check, so a kind of game that can end there
// needs its row here.
constexpr EndDialog kEndDialogs[] = {
    {GameKind::Level, "RillaneEndGameDialog_Level", "GameOverDialog_Level"},
    {GameKind::LabEvent, "RillaneEndGameDialog_Level", "GameOverDialog_LabEvent"},
    {GameKind::Mountain, "RillaneEndGameDialog_Level", "GameOverDialog_VadIEvent"},
    {GameKind::TreasureCave, "RillaneEndGameDialog_TreasureCave", "GameOverDialog_TreasureCave"},
    {GameKind::Challenge, "RillaneEndGameDialog_Challenge", "GameOverDialog"},
};

struct BoostName {
  std::string_view name;
  board::Boost boost;
};
constexpr BoostName kBoosts[] = {
    {"MultiplierBonus", board::Boost::MultiplierBonus},
    {"StartBurst", board::Boost::StartBurst},
    {"SpinSaver", board::Boost::SpinSaver},
    {"LuckyWilds", board::Boost::LuckyWilds},
    {"WildBoard", board::Boost::WildBoard},
    {"BetterBurst", board::Boost::BetterBurst},
};

std::optional<Homecoming> lastHomecoming;

// The seed is drawn anew on each call, so a retry doesn't repeat the seed of the game before.
PlayRequest RequestFor(LevelSpot spot) {
  return {.definitionName = spot.Entry()["definitionName"].String(),
          .spot = spot,
          .start = {.seed = static_cast<uint64_t>(RandomInteger(1, INT_MAX)),
                    .gemYield = ByColor(SpecialGemsAt(spot)),
                    .rankBonus = BonusScore()}};
}

// The seed comes with the day's game instead of being drawn. Spot, gem yield and rank bonus keep
// their defaults.
PlayRequest RequestForChallenge(int64_t day) {
  const DailyChallenge::Game game = DailyChallenge::GameOf(day);
  return {.definitionName = game.rules->name, .challengeDay = day, .start = {.seed = game.seed}};
}

void LeaveLevel() {
  EnterLevel({});
  EndEventGame();
}

// False, and back on that screen with nothing paid, when the level can't be built.
bool PlayBegunGameFrom(const std::string& returnScreen) {
  // `Journey::Begin` or `Journey::BeginChallenge` must have succeeded before; coming here without
  // a begun game is an error in the caller.
  const std::optional<Journey::Begun> game = Journey::BegunGame();
  if (!game) throw Error("no game was begun");
  PlayRequest request = game->challengeDay ? RequestForChallenge(*game->challengeDay) : RequestFor(game->spot);
  request.returnScreen = returnScreen;
  for (const std::string& boost : game->boosts) request.start.boosts.push_back(BoostNamed(boost));
  // `PlayLevel` may fail after it has already switched screens, so the way back calls off the
  // game, clears the current level and then switches to the old screen.
  if (Guarded("The level", request.definitionName, [&] { PlayLevel(request); })) return true;
  Journey::CallOff();
  LeaveLevel();
  SwitchToScreen(returnScreen);
  return false;
}

void LeaveForBegunGame(const char* reason) {
  ScreenObject& screen = *CurrentScreenObject();
  if (screen.HasMethod("StartGame")) screen.Leave(reason);
  else PlayBegunGame();
}

// Until the dialog has played what it has to tell and nothing else lies over it, or until it was closed.
void AwaitPresentation(const std::string& dialog) {
  // The test comes before the first wait, so a dialog that is already gone costs no tick. Any
  // other dialog on top keeps this waiting, as does a running script tagged, for example,
  // `Present_GameOverDialog`.
  for (;; NextTick()) {
    const Actor top = CurrentScreenObject()->TopDialog();
    if (!top || (Value(top.name) == dialog && !top.HasTaggedScript("Present_" + dialog))) return;
  }
}

// Without a life he may buy some first.
bool BeginAgain(const PlayRequest& request) {
  const LevelSpot spot = request.spot;
  // The challenge has no spot, so it must be handled before the test of the entry, which would
  // turn it down.
  if (request.challengeDay) return Journey::BeginChallenge({});
  if (!spot.Entry()) return false;
  if (TellIfEventIsOver(spot)) {
    AwaitNoDialog();
    return false;
  }
  // Boosts belong to one game only: a retry starts with none. If the first attempt fails, the one
  // after the dialog decides.
  if (Journey::Begin(spot, {})) return true;
  AwaitDialog(spot.Kind() == GameKind::Mountain ? "NoMoreLivesDialog" : "MoreLivesNowDialog");
  return Journey::Begin(spot, {});
}

}  // namespace

board::Boost BoostNamed(const std::string& name) {
  const auto row = std::ranges::find(kBoosts, name, &BoostName::name);
  if (row == std::end(kBoosts)) throw Error("there is no boost " + name);
  return row->boost;
}

void ShowStartDialog(LevelSpot spot) {
  // The dialog gets this same function as its callback, so the check for the download runs again
  // before the start dialog shows.
  if (NeedsDownload(spot.Land())) {
    return ShowDialog("DownloadProgressDialog", {spot.Land(), MakeFunction([spot] { ShowStartDialog(spot); })});
  }
  const char* const look = spot.IsCaveLevel() ? "StartQuestGameDialog_TreasureCave" : "StartQuestGameDialog";
  const int stars = ThePlayer().ResultOf(spot).stars;
  const bool isOfQuest = QuickQuest::StarToWin(spot) > 0;
  // `sideLand` 0 means the main path. Its hooks get three values, so level 12 with 2 stars and no
  // quest gives 12, 2, false; a side level's get seven, with the land in front.
  if (!spot.sideLand) {
    CurrentScreenObject()->StartDialog(look, kMainStartDialog, false, {spot.number, stars, isOfQuest});
    return;
  }
  const GameKind kind = spot.Kind();
  CurrentScreenObject()->StartDialog(
      look, kSideStartDialog, false,
      {spot.sideLand, spot.number, stars, isOfQuest, kind == GameKind::LabEvent, kind == GameKind::TreasureCave,
       kind == GameKind::Mountain});
}

bool IsStartDialogShown() {
  const ScreenObject& screen = *CurrentScreenObject();
  return screen.IsDialogDisplaying(kMainStartDialog) || screen.IsDialogDisplaying(kSideStartDialog);
}

bool SetOut(LevelSpot spot, const std::vector<std::string>& boosts) {
  // Tested before `Begin`, so that nothing is paid for an event that is over. The answer is still
  // true, because false stands for a missing life alone.
  if (TellIfEventIsOver(spot)) return true;
  if (!Journey::Begin(spot, boosts)) {
    ShowDialog("NoMoreLivesDialog");
    return false;
  }
  LeaveForBegunGame("StartQuestGame");
  return true;
}

void SetOutForChallenge(const std::vector<std::string>& boosts) {
  if (Journey::BeginChallenge(boosts)) LeaveForBegunGame("Challenge");
}

// The result can be dropped: after a failure the player is already back on the screen whose name
// is passed here.
void PlayBegunGame() { PlayBegunGameFrom(CurrentScreenObject()->name.String()); }

void EndOuting(const PlayRequest& request, const EndGameStats& stats) {
  // The dialog and this function share one carried copy. What the dialog's scripts write into its
  // `then` is read below, once the dialog has closed; `stats` itself stays as it was.
  const Carried<EndGameStats> shown(stats);
  const EndDialog& dialog = *std::ranges::find(kEndDialogs, stats.kind, &EndDialog::kind);
  CurrentScreenObject()->StartDialog(TemplateOfDialog(dialog.look), dialog.name, false, {shown});
  if (EventOfGame()) {
    // The claim waits until the end dialog has finished presenting, and `AwaitNoDialog` then waits
    // for both to be closed.
    AwaitPresentation(dialog.name);
    ShowEventClaim();
  }
  AwaitNoDialog();
  if (IsDebugUIAllowed() && Config().Get("RateLevels")) AwaitDialog("RateLevelDialog", {request.definitionName});
  // A retry that can't begin, for want of a life or because the event is over, falls through to
  // the normal way home. One that begins but can't be built has already been sent to the return
  // screen, so both cases inside return.
  if (shown->then == AfterGame::Retry && BeginAgain(request)) {
    if (PlayBegunGameFrom(request.returnScreen)) StartScript(CurrentScreenObject(), "RestartGame");
    return;
  }
  ComeBack(request, {request.spot, stats.stars > 0, shown->then == AfterGame::Onward});
}

void ComeBack(const PlayRequest& request, const Homecoming& homecoming) {
  // Stored before the exit script starts, so that the screen it leads to finds it.
  lastHomecoming = homecoming;
  LeaveLevel();
  RunHook("Leave_", CurrentScreenObject()->HookName(), *CurrentScreenObject(), {});
  StartScript(CurrentScreenObject(), "ExitToReturnScreen", {request.returnScreen});
}

// Empties the store as it reads, so a second call gets nothing.
std::optional<Homecoming> TakeHomecoming() { return std::exchange(lastHomecoming, {}); }

bool SwitchPlayers() {
  const int player = PlayerOfAccount();
  if (player == 0) {
    SignOut();
    return false;
  }
  // The begun game, the level and the homecoming belong to the player before, so they are cleared
  // while he is still the current one.
  if (Journey::BegunGame()) Journey::CallOff();
  LeaveLevel();
  TakeHomecoming();
  SetCurrentPlayerByPlayerIndex(player, 1);
  KeepChoiceOfPlayer();
  Authentication_FinalizeRemotePlayerSwitch();
  return true;
}

// Scripts pass the number first and the land second, as `LevelSpot` is filled; the start dialog's
// hooks get them the other way round.
static const Publish publishing{{"ShowStartDialog", [](int number, int sideLand) {
                                   ShowStartDialog({number, sideLand});
                                 }}};
