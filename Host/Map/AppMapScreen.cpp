/*
 * Turns taps and calls by name into steps on the map. Each way to a place scrolls there first and
 * then acts as a tap on it would, so buttons, scripts and fingers share the same handling. Beside
 * this the screen runs a queue of things that happen by themselves, which may be leading the
 * player to a destination until he does something else.
 */
#include "Host/Map/AppMapScreen.h"

#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Map/Digging.h"
#include "Host/Map/Taps.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Sound.h"

namespace {

Results StartGame(ActorObject&, Arguments) {
  PlayBegunGame();
  return {};
}

}  // namespace

// Both start names run the same function, since PlayBegunGame takes nothing that would tell them
// apart.
const ActorClass AppMapScreen::kClass(
    "AppMapScreen", &ScreenObject::kClass, NewActor<AppMapScreen>, {},
    {
        {"StartGame", StartGame},
        {"StartDailyChallenge", StartGame},
        MethodRow<&AppMapScreen::DoQuit>("DoQuit"),
        MethodRow<&AppMapScreen::GoMenu>("GoMenu"),
        MethodRow<&AppMapScreen::GoToLevel>("GoToLevel"),
        MethodRow<&AppMapScreen::GoToDiscovery>("GoToDiscovery"),
        MethodRow<&AppMapScreen::GoToNextStep>("GoToNextStep"),
        MethodRow<&AppMapScreen::OnMapButton>("OnMapButton"),
        MethodRow<&AppMapScreen::ShowShareSequence>("ShowShareSequence"),
        MethodRow<&AppMapScreen::ShowHelp>("ShowHelp"),
    });

void AppMapScreen::OnShown() {
  MapView::OnShown();
  queue_.ComeHome();
  LoopSoundAsMusic("Rillane_Map.mp3");
  // The queue runs as a script of this screen, so it can wait between its steps without holding up
  // the ticks.
  Actor(this).AddScript(MakeFunction([this] { queue_.Run(); }));
  StartScript(this, "CallToNextStep");
}

void AppMapScreen::OnTick() {
  MapView::OnTick();
  // Once the start dialog is up, there is no need to be led any further.
  if (IsStartDialogShown()) queue_.DropDestination();
}

void AppMapScreen::DoQuit() { SwitchToScreen("MenuScreen"); }
void AppMapScreen::OnMapButton() { ShowDialog("JumpDialog", {LandInView()}); }
void AppMapScreen::ShowShareSequence() { ShowDialog("InviteFriendsSelectionDialog"); }
void AppMapScreen::ShowHelp() { ShowDialog("RillaneGameTipsDialog", {"gameTips"}); }

void AppMapScreen::GoToLevel(int number, std::optional<int> sideLand) {
  const LevelSpot spot{number, sideLand.value_or(0)};
  ScrollTo(spot);
  TapSpot(spot);
}

void AppMapScreen::GoToDiscovery(int land) { ScrollTo(land, LandLayout::Of(land).discovery); }

// By the card, which the token may not have followed yet.
void AppMapScreen::GoToNextStep() {
  const PathPlace next = TokenBelongsAt();
  // A gate's place also carries a level, from which its land is found.
  if (!next.isGate) return GoToLevel(next.level, {});
  const int land = LandOfLevel(next.level);
  ScrollTo(land, LandLayout::Of(land).gate);
  TapGate(land);
}

void AppMapScreen::TapToken() {
  const PathPlace token = TokenPlace();
  if (token.isGate) TapGate(LandOfLevel(token.level));
  else TapSpot({token.level});
}

bool AppMapScreen::OnClickWithin(ActorObject& clicked) {
  const Actor button = clicked;
  const Value& name = clicked.name;
  // Swallows the click: true counts it as handled, so nothing else happens while a presentation
  // keeps the map busy.
  if (IsBusy()) return true;
  // A tap on the map itself means that the player goes his own way. A click within a dialog leaves
  // the destination as it is.
  if (!DialogOf(clicked)) queue_.DropDestination();
  // Levels are asked for first, by their spot and not by name; a number of 0 means that the button
  // is no level. The rest are told apart by name, and gates and signs find their land's number on
  // their parent.
  if (const LevelSpot spot = SpotOf(button); spot.number) TapSpot(spot);
  else if (name == "CharacterMarker") TapToken();
  else if (name == "Gate") TapGate(button.parent()["landNumber"].Integer());
  else if (name == "Sign") ShowDialog("JumpDialog", {button.parent()["landNumber"]});
  else if (name == "ReturnToSpotButton") ScrollToToken();
  else if (name == kDigSpotName) DigUp(button);
  else return false;
  return true;
}
