#include "Host/Map/MapView.h"

#include "Host/Actor/PointerEvent.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Services/Downloads.h"

namespace {

// As the map's scripts know it.
Value ProgressSpot(PathPlace place) {
  return Table{{"type", place.isGate ? 1 : 0}, {"index", place.isGate ? LandOfLevel(place.level) : place.level}};
}

int LandOf(PathPlace place) { return LandOfLevel(std::max(place.level, 1)); }

// Of the token and the spot beside it, on the whole map.
Rect SurroundingsOf(const Actor& token) { return {Point(token.position) - Point{0, 10}, {120, 60}}; }

bool IsUnderClouds(PathPlace place) { return !place.isGate && NeedsDownload(LandOf(place)); }

}  // namespace

MapView* TheMap() { return dynamic_cast<MapView*>(CurrentScreenObject()); }

void MapView::OnShown() {
  area_ = FindChild("ScrollableArea", true);
  content_ = area_["scrollableBackground"];
  token_ = content_["PlayerToken"];
  content_.size = {Width(), MapHeight()};
  for (const char* paths : {"LevelPathLocations", "GatePathLocations"}) content_[paths]["PathLocations"] = new Record;
  ShowCard();
  ScrollToToken();
  NeedTicks();
}

void MapView::OnTick() {
  KeepLandsNearView();
  ShowReturnButton();
  if (std::exchange(hadDialog_, TopDialog()) && !TopDialog()) ShowCard();
}

// The view

Rect MapView::View() const { return {Point(content_.position) * -1, Size()}; }

void MapView::CenterOn(double y) {
  for (const char* motion : {"SlowDownToStop", "AnimateToScrollPosition"}) area_.KillTaggedScripts(motion);
  area_["scrollPosition"] = Point{0, std::round(Height() / 2 - y)};
  KeepLandsNearView();
}

void MapView::ScrollTo(int land, Rect rect) { CenterOn(LandPosition(land).y + CenterOf(rect).y); }
void MapView::ScrollTo(LevelSpot spot) { ScrollTo(spot.Land(), LandLayout::Of(spot.Land()).RectOf(spot)); }
void MapView::ScrollToToken() { CenterOn(CenterOf(SurroundingsOf(token_)).y); }
int MapView::LandInView() const { return LandAt(CenterOf(View()).y); }

// Clear of the bars at the top and the bottom.
bool MapView::IsInPlainView(double y) const { return std::abs(y - CenterOf(View()).y) < Height() / 2 - 100; }

void MapView::KeepLandsNearView() {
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

LandView& MapView::Land(int land) {
  const auto [entry, isNew] = lands_.try_emplace(land, content_, land);
  if (isNew) entry->second.ShowCard(tokenAt_);
  return entry->second;
}

void MapView::ShowReturnButton() {
  const Rect token = SurroundingsOf(token_);
  const bool isInView = token.Common(View()).size.y > 0 || IsBusy();
  const Side side = isInView ? Side::None : token.position.y < View().position.y ? Side::Above : Side::Below;
  if (std::exchange(returnButtonPoints_, side) == side) return;
  const Actor button = FindChild("ReturnToSpotButton", true);
  if (isInView) StartScript(button, "HideReturnToSpotButton");
  else StartScript(button, "ShowReturnToSpotButton", {side == Side::Above, LandOf(tokenAt_)});
}

// The card and the token

void MapView::ShowCard() {
  isQueueAwake = true;
  if (!IsBusy()) PutToken(TokenAt());
  for (const auto& [land, view] : lands_) view.ShowCard(tokenAt_);
}

void MapView::PutToken(PathPlace place) {
  tokenAt_ = place;
  token_.position = TokenPosition(place);
  token_.visible = place.level > 0;
  token_.Call("DressFor", {ProgressSpot(place)});
  if (IsUnderClouds(place)) StartScript(this, "Preshow_WaitingForDownload", {Land(LandOf(place)).Clouds()});
}

Actor MapView::ActorOf(PathPlace place) {
  const LandView& land = Land(LandOf(place));
  return place.isGate ? land.Gate() : place.level == 0 ? land.Sign() : land.ActorOf({place.level});
}

void MapView::MoveToken(PathPlace from, PathPlace to) {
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

void MapView::ShowOpened(LevelSpot spot) {
  const Busy busy(*this);
  const LandView& land = Land(spot.Land());
  const Actor opened = land.ActorOf(spot);
  if (!IsInPlainView(land.actor.position.y + opened.center.y)) {
    AwaitScript(this, "DelayedScrollToNextSpot", {0, 500, opened});
  }
  land.Reveal(spot);
  AwaitScript(this, "SecretTunnelUnlockAnimation", {opened["MainButton"]});
}

// A drag that has begun ends, and without a fling.
void MapView::CountBusy(int change) {
  busy_ += change;
  if (!IsAlive()) return;
  area_.active = !IsBusy();
  Root()->FindDirectChild("Shield")->SetVisible(IsBusy());
  area_.object().OnPointer({PointerEvent::Cancel, {}, {}});
  area_.KillTaggedScripts("SlowDownToStop");
}
