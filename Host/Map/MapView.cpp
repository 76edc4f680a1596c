/*
 * Holds the scrolling map: the lands near the view, the token, the friends, and the button that
 * leads back to the token. OnShown finds the actors and shows the card; OnTick then builds and
 * drops lands as the player scrolls. ShowCard is the one way to redraw after a change, and it also
 * wakes the MapQueue. That queue calls MoveToken and ShowOpened, which wait for their animations
 * and hold a Busy meanwhile, so that no land is dropped and no tap gets in between.
 */
#include "Host/Map/MapView.h"

#include "Host/Actor/Events.h"
#include "Host/Actor/PointerEvent.h"
#include "Host/Core/Format.h"
#include "Host/Core/Guarded.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Downloads.h"
#include "Host/Services/Social.h"

namespace {

// As the map's scripts know it.
Value ProgressSpot(PathPlace place) {
  // A gate is given by its land, a level by its own number: the gate before level 21 becomes type
  // 1 with its land as index.
  return Table{{"type", place.isGate ? 1 : 0}, {"index", place.isGate ? LandOfLevel(place.level) : place.level}};
}

// Level 0, before the first level, counts to land 1.
int LandOf(PathPlace place) { return LandOfLevel(std::max(place.level, 1)); }

constexpr double kTopBars = 50, kNavigationBar = 66;

// Of the token and the spot beside it, on the whole map.
Rect SurroundingsOf(const Actor& token) { return {Point(token.position) - Point{0, 10}, {120, 60}}; }

// A gate stays clear of the clouds of its own land, so the token can always stand at it.
bool IsUnderClouds(PathPlace place) { return !place.isGate && NeedsDownload(LandOf(place)); }

}  // namespace

// Null while another screen is shown.
MapView* TheMap() { return dynamic_cast<MapView*>(CurrentScreenObject()); }

void MapView::OnShown() {
  area_ = FindChild("ScrollableArea", true);
  content_ = area_["scrollableBackground"];
  token_ = content_["PlayerToken"];
  content_.size = {Width(), MapHeight()};
  // Each LandView writes its path points into these, so they must be there before ShowCard builds
  // the first land.
  for (const char* paths : {"LevelPathLocations", "GatePathLocations"}) content_[paths]["PathLocations"] = new Record;
  ShowCard();
  ScrollToToken();
  NeedTicks();
  const char* const signIn = "ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE";
  SetFreeField(signIn, MakeFunction([this](Value) { ShowCard(); }));
  EventHub().AddObserver(signIn, *this);
}

void MapView::OnTick() {
  KeepLandsNearView();
  ShowReturnButton();
  // True just on the tick after the last dialog has closed. What was done in it may have changed
  // the card.
  if (std::exchange(hadDialog_, TopDialog()) && !TopDialog()) ShowCard();
}

// The view

Rect MapView::View() const { return {Point(content_.position) * -1, Size()}; }

// The content moves against the view: with a height of 480, y 1000 gives 240 - 1000 = -760, and
// the view then spans 760 to 1240.
Point MapView::ScrolledTo(double y) const { return {0, std::round(Height() / 2 - y)}; }

void MapView::CenterOn(double y) {
  // A motion still running would carry the map away again from the new position.
  for (const char* motion : {"SlowDownToStop", "AnimateToScrollPosition", "SpringToPosition"}) {
    area_.KillTaggedScripts(motion);
  }
  area_["scrollPosition"] = ScrolledTo(y);
  KeepLandsNearView();
}

void MapView::ScrollTo(int land, Rect rect) { CenterOn(LandPosition(land).y + CenterOf(rect).y); }
void MapView::ScrollTo(LevelSpot spot) { ScrollTo(spot.Land(), LandLayout::Of(spot.Land()).RectOf(spot)); }
void MapView::ScrollToToken() { CenterOn(CenterOf(SurroundingsOf(token_)).y); }
double MapView::HeightInView() const { return CenterOf(View()).y; }
int MapView::LandInView() const { return LandAt(HeightInView()); }

// Clear of the bars at the top and the bottom.
bool MapView::IsInPlainView(double y) const { return std::abs(y - HeightInView()) < Height() / 2 - 100; }

void MapView::KeepLandsNearView() {
  const double top = View().position.y;
  // Reaches one screen beyond either end of the view. Lower lands have the greater y, so the
  // bottom gives the lowest number.
  const int lowest = LandAt(top + 2 * Height()), highest = LandAt(top - Height());
  for (int land = lowest; land <= highest; ++land) Land(land);
  // Running animations hold actors of these lands, so none is destroyed until they are over.
  if (IsBusy()) return;
  std::erase_if(lands_, [&](const auto& entry) {
    const bool isFar = entry.first < lowest || entry.first > highest;
    if (isFar) entry.second.actor.Destroy();
    return isFar;
  });
}

LandView& MapView::Land(int land) {
  // Builds the land only if it is not there. A new one gets the card at once, since ShowCard
  // reaches only the lands that exist.
  const auto [entry, isNew] = lands_.try_emplace(land, content_, land);
  if (isNew) entry->second.ShowCard(tokenAt_);
  return entry->second;
}

void MapView::ShowReturnButton() {
  const Rect token = SurroundingsOf(token_), view = View();
  const Rect betweenBars{view.position + Point{0, kTopBars}, view.size - Point{0, kTopBars + kNavigationBar}};
  // While an animation runs the token counts as in view, which hides the button.
  const bool isInView = token.Common(betweenBars).size.y > 0 || IsBusy();
  const Side side = isInView ? Side::None : token.position.y < CenterOf(view).y ? Side::Above : Side::Below;
  // The scripts start only when the side changes, not at each tick. From above to below is a
  // change too, and shows the button anew with the other direction.
  if (std::exchange(returnButtonPoints_, side) == side) return;
  const Actor button = FindChild("ReturnToSpotButton", true);
  button["Step"].text = Format(Translated("Level %s"), {tokenAt_.level});
  if (isInView) StartScript(button, "HideReturnToSpotButton");
  else StartScript(button, "ShowReturnToSpotButton", {side == Side::Above, LandOf(tokenAt_)});
}

Actor MapView::NextStep() {
  if (HasWonLastLevel()) return {};
  // The token is out of view, so the way back to it comes before anything beside it.
  if (returnButtonPoints_ != Side::None) return FindChild("ReturnToSpotButton", true);
  if (IsUnderClouds(tokenAt_)) return Land(LandOf(tokenAt_)).Clouds()["DownloadButton"];
  return tokenAt_.isGate ? ActorOf(tokenAt_) : ActorOf(tokenAt_)["MainButton"];
}

// The card and the token

void MapView::ShowCard() {
  isQueueAwake = true;
  // During MoveToken the token is where the animation has put it, not yet where the card says.
  if (!IsBusy()) PutToken(TokenAt());
  // After PutToken, since the gates go by tokenAt_.
  for (const auto& [land, view] : lands_) view.ShowCard(tokenAt_);
  ShowFriends();
}

void MapView::ShowFriends() {
  const Actor friends = content_["Friends"];
  // All are made afresh, so repeated calls do not pile them up.
  friends.DestroyAllChildren();
  for (const auto& [name, level] : FriendsOnMap()) {
    const Actor token = CreateInstance("FriendToken");
    token["Picture"].image = PhotoOf(name);
    token["Name"].text = name;
    token.position = TokenPosition({level});
    friends.AddChild(token);
  }
}

void MapView::PutToken(PathPlace place) {
  tokenAt_ = place;
  token_.position = TokenPosition(place);
  // Before the first level there is no token to be seen.
  token_.visible = place.level > 0;
  token_.Call("DressFor", {ProgressSpot(place)});
  if (IsUnderClouds(place)) StartScript(this, "Preshow_WaitingForDownload", {Land(LandOf(place)).Clouds()});
}

Actor MapView::ActorOf(PathPlace place) {
  const LandView& land = Land(LandOf(place));
  // At level 0 the land's sign stands in, as there is no such level to look up.
  return place.isGate ? land.Gate() : place.level == 0 ? land.Sign() : land.ActorOf({place.level});
}

void MapView::MoveToken(PathPlace from, PathPlace to) {
  const Busy busy(*this);
  // Called directly, because ShowCard leaves the token alone while the map is busy.
  PutToken(from);
  ShowCard();
  if (!IsInPlainView(TokenPosition(from).y) || !IsInPlainView(TokenPosition(to).y)) ScrollToToken();
  const std::vector<Value> move = {ProgressSpot(from), ActorOf(from), ProgressSpot(to), ActorOf(to)};
  // The gate bursts while tokenAt_ is still before it. Only then does the new tokenAt_ let
  // ShowCard draw the land behind it as open, ahead of the token's walk.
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
  AwaitScript(this, "DelayedScrollToNextSpot", {0, 500, opened});  // in the middle no button lies over it
  // After the scroll, so that the player sees it change, and before the animation, which plays on
  // the open picture.
  land.Reveal(spot);
  AwaitScript(this, "SecretTunnelUnlockAnimation", {opened["MainButton"]});
}

// Any drag ends it.
void MapView::ReturnTo(double height) {
  constexpr double kPartPerTick = 0.2;
  // Does nothing if the height is in plain view already, and does not wait for the motion to end.
  if (!IsInPlainView(height)) StartScript(area_, "SpringToPosition", {ScrolledTo(height), kPartPerTick, 0, 0, 0});
}

// A drag that has begun ends, and without a fling.
void MapView::CountBusy(int change) {
  // A count and not a flag, so that one busy stretch may lie within another.
  busy_ += change;
  // The change still counts on a screen that is gone, but its actors are no longer touched.
  if (!IsAlive()) return;
  Guarded("The shield of", this, [this] {
    area_.active = !IsBusy();
    Root()->FindDirectChild("Shield")->SetVisible(IsBusy());
    area_.object().OnPointer({PointerEvent::Cancel, {}, {}});
    area_.KillTaggedScripts("SlowDownToStop");
  });
}
