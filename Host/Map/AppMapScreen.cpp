#include "Host/Map/AppMapScreen.h"

#include "Host/Actor/PointerEvent.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Downloads.h"
#include "Host/System/Sound.h"

namespace {

Results StartGame(ActorObject&, Arguments) {
  PlayBegunGame();
  return {};
}

// As the map's scripts know it.
Value ProgressSpot(PathPlace place) {
  return Table{{"type", place.isGate ? 1 : 0}, {"index", place.isGate ? LandOfLevel(place.level) : place.level}};
}

int LandOf(PathPlace place) { return LandOfLevel(std::max(place.level, 1)); }

// Of the token and the spot beside it, on the whole map.
Rect SurroundingsOf(const Actor& token) { return {Point(token.position) - Point{0, 10}, {120, 60}}; }

bool IsUnderClouds(PathPlace place) { return !place.isGate && NeedsDownload(LandOf(place)); }

void TellWhyClosed(LevelSpot spot, const Actor& actor) {
  const LevelSpot before = HangsOn(spot);
  if (spot.IsCaveLevel()) {
    ShowBubble("TreasureCaveBubble", "CaveLocked", actor, before.number);
  } else if (spot.IsTunnel() && before.IsTunnel()) {
    ShowBubble("SecretTunnels", "TunnelLocked", actor, ToText(before.sideLand) + "-" + ToText(before.number));
  } else if (spot.IsTunnel()) {
    ShowBubble("SecretTunnels", "LevelLocked", actor, before.number);
  } else if (spot.Land() > ThePlayer().OpenLand()) {
    ShowBubble("LevelBubble", "GateLocked", actor, spot.Land());
  } else if (HoldsPiece(spot)) {
    ShowBubble("LevelBubble", "GetDiscoveryPiece", actor, spot.number);
  } else {
    ShowBubble("LevelBubble", "LevelLocked", actor, before.number);
  }
}

}  // namespace

const ActorClass AppMapScreen::kClass(
    "AppMapScreen", &ScreenObject::kClass, NewActor<AppMapScreen>, {},
    {
        {"StartGame", StartGame},
        {"StartDailyChallenge", StartGame},
        MethodRow<&AppMapScreen::DoQuit>("DoQuit"),
        MethodRow<&AppMapScreen::GoMenu>("GoMenu"),
        MethodRow<&AppMapScreen::GoToLevel>("GoToLevel"),
        MethodRow<&AppMapScreen::OnMapButton>("OnMapButton"),
        MethodRow<&AppMapScreen::ShowShareSequence>("ShowShareSequence"),
        MethodRow<&AppMapScreen::ShowHelp>("ShowHelp"),
    });

AppMapScreen* TheMap() { return dynamic_cast<AppMapScreen*>(CurrentScreenObject()); }

void AppMapScreen::OnShown() {
  area_ = FindChild("ScrollableArea", true);
  content_ = area_["scrollableBackground"];
  token_ = content_["PlayerToken"];
  content_.size = {Width(), MapHeight()};
  for (const char* paths : {"LevelPathLocations", "GatePathLocations"}) content_[paths]["PathLocations"] = new Record;
  ShowCard();
  ScrollToToken();
  NeedTicks();
  LoopSoundAsMusic("Rillane_Map.mp3");
  Actor(this).AddScript(MakeFunction([this] { queue_.Run(); }));
}

void AppMapScreen::OnTick() {
  KeepLandsNearView();
  ShowReturnButton();
  if (IsStartDialogShown()) queue_.DropDestination();
  if (std::exchange(hadDialog_, TopDialog()) && !TopDialog()) ShowCard();
}

void AppMapScreen::DoQuit() { SwitchToScreen("MenuScreen"); }
void AppMapScreen::OnMapButton() { ShowDialog("JumpDialog", {LandAt(CenterOf(View()).y)}); }
void AppMapScreen::ShowShareSequence() { ShowDialog("InviteFriendsSelectionDialog"); }
void AppMapScreen::ShowHelp() { ShowDialog("RillaneGameTipsDialog", {"gameTips"}); }

// The view

Rect AppMapScreen::View() const { return {Point(content_.position) * -1, Size()}; }

void AppMapScreen::CenterOn(double y) {
  for (const char* motion : {"SlowDownToStop", "AnimateToScrollPosition"}) area_.KillTaggedScripts(motion);
  area_["scrollPosition"] = Point{0, std::round(Height() / 2 - y)};
  KeepLandsNearView();
}

void AppMapScreen::ScrollTo(int land, Rect rect) { CenterOn(LandPosition(land).y + CenterOf(rect).y); }
void AppMapScreen::ScrollTo(LevelSpot spot) { ScrollTo(spot.Land(), LandLayout::Of(spot.Land()).RectOf(spot)); }
void AppMapScreen::ScrollToToken() { CenterOn(CenterOf(SurroundingsOf(token_)).y); }

// Clear of the bars at the top and the bottom.
bool AppMapScreen::IsInPlainView(double y) const { return std::abs(y - CenterOf(View()).y) < Height() / 2 - 100; }

void AppMapScreen::KeepLandsNearView() {
  const double top = View().position.y;
  const int lowest = LandAt(top + 2 * Height()), highest = LandAt(top - Height());
  for (int land = lowest; land <= highest; ++land) Land(land);
  if (IsBusy()) return;
  std::erase_if(lands_, [&](const auto& entry) {
    const bool isFar = entry.first < lowest || entry.first > highest;
    if (isFar) entry.second.actor.Destroy();
    return isFar;
  });
}

LandView& AppMapScreen::Land(int land) {
  const auto [entry, isNew] = lands_.try_emplace(land, content_, land);
  if (isNew) entry->second.ShowCard(tokenAt_);
  return entry->second;
}

void AppMapScreen::ShowReturnButton() {
  const Rect token = SurroundingsOf(token_);
  const bool isInView = token.Common(View()).size.y > 0 || IsBusy();
  const Side side = isInView ? Side::None : token.position.y < View().position.y ? Side::Above : Side::Below;
  if (std::exchange(returnButtonPoints_, side) == side) return;
  const Actor button = FindChild("ReturnToSpotButton", true);
  if (isInView) StartScript(button, "HideReturnToSpotButton");
  else StartScript(button, "ShowReturnToSpotButton", {side == Side::Above, LandOf(tokenAt_)});
}

// The card and the token

void AppMapScreen::ShowCard() {
  queue_.Wake();
  if (!IsBusy()) PutToken(TokenAt());
  for (const auto& [land, view] : lands_) view.ShowCard(tokenAt_);
}

void AppMapScreen::PutToken(PathPlace place) {
  tokenAt_ = place;
  token_.position = TokenPosition(place);
  token_.visible = place.level > 0;
  token_.Call("DressFor", {ProgressSpot(place)});
  if (IsUnderClouds(place)) StartScript(this, "Preshow_WaitingForDownload", {Land(LandOf(place)).Clouds()});
}

Actor AppMapScreen::ActorOf(PathPlace place) {
  const LandView& land = Land(LandOf(place));
  return place.isGate ? land.Gate() : place.level == 0 ? land.Sign() : land.ActorOf({place.level});
}

void AppMapScreen::MoveToken(PathPlace from, PathPlace to) {
  const Busy busy(*this);
  PutToken(from);
  ShowCard();
  if (!IsInPlainView(TokenPosition(from).y) || !IsInPlainView(TokenPosition(to).y)) ScrollToToken();
  const std::vector<Value> move = {ProgressSpot(from), ActorOf(from), ProgressSpot(to), ActorOf(to)};
  if (from.isGate) AwaitScript(this, "Present_ShowLandUnlockedAnimation", move);
  tokenAt_ = to;
  ShowCard();
  if (from.level == 0) {
    AwaitScript(this, "DigToFirstLevel", {ActorOf(from), ActorOf(to)});
  } else if (IsUnderClouds(to)) {
    const Actor button = Land(LandOf(to)).Clouds()["DownloadButton"];
    AwaitScript(this, "Present_ProgressingToMissingLand", {ProgressSpot(from), ActorOf(from), button});
  } else {
    AwaitScript(this, "Present_ShowProgressAnimation", move);
  }
  PutTokenAt(to);
}

void AppMapScreen::ShowOpened(LevelSpot spot) {
  const Busy busy(*this);
  const LandView& land = Land(spot.Land());
  const Actor opened = land.ActorOf(spot);
  if (!IsInPlainView(land.actor.position.y + opened.center.y)) {
    AwaitScript(this, "DelayedScrollToNextSpot", {0, 500, opened});
  }
  land.Reveal(spot);
  AwaitScript(this, "SecretTunnelUnlockAnimation", {opened["MainButton"]});
}

// Taps

void AppMapScreen::CountBusy(int change) {
  busy_ += change;
  if (!IsAlive()) return;
  area_.active = !IsBusy();
  Root()->FindDirectChild("Shield")->SetVisible(IsBusy());
  area_.object().OnPointer({PointerEvent::Cancel, {}, {}});  // a drag that has begun ends, and without a fling
  area_.KillTaggedScripts("SlowDownToStop");
}

void AppMapScreen::Tap(LevelSpot spot) {
  if (!IsOpen(spot)) TellWhyClosed(spot, Land(spot.Land()).ActorOf(spot));
  else if (spot.IsCaveLevel()) ShowDialog("TreasureCaveDialog", {spot.sideLand});
  else ShowStartDialog(spot);
}

void AppMapScreen::GoToLevel(int number) {
  ScrollTo(LevelSpot{number});
  Tap({number});
}

// His friends may have answered while he stood there.
void AppMapScreen::TapGate(int land) {
  const int open = ThePlayer().OpenLand();
  if (land > open + 1) ShowBubble("LevelBubble", "LevelLocked", Land(land).Gate(), LastLevelOfLand(land - 1));
  else if (land <= open || Gates::OpenIfFree()) queue_.Wake();
  else ShowDialog("UnlockMoreLevelsDialog");
}

bool AppMapScreen::OnClickWithin(ActorObject& clicked) {
  const Actor button = clicked;
  const Value& name = clicked.name;
  if (IsBusy()) return true;
  if (!DialogOf(clicked)) queue_.DropDestination();
  if (const LevelSpot spot = SpotOf(button); spot.number) Tap(spot);
  else if (name == "CharacterMarker" && tokenAt_.isGate) TapGate(LandOf(tokenAt_));
  else if (name == "CharacterMarker") Tap({tokenAt_.level});
  else if (name == "Gate") TapGate(button.parent()["landNumber"].Integer());
  else if (name == "Sign") ShowDialog("JumpDialog", {button.parent()["landNumber"]});
  else if (name == "ReturnToSpotButton") ScrollToToken();
  else return false;
  return true;
}
