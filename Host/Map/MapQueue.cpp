/*
 * Runs the map's own events one at a time, from a single script. Run looks at each tick whether
 * the map is free and the queue awake, and then lets TakeStep show the first thing that is due. A
 * step that showed nothing puts the queue to sleep, until MapView::ShowCard wakes it. ComeHome
 * sets where to go on and whether an offer may come, so it has to act before Run gets to those
 * steps.
 */
#include "Host/Map/MapQueue.h"

#include <algorithm>
#include <utility>

#include "Host/Guide/AccountPrompts.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Map/Finds.h"
#include "Host/Map/MapView.h"
#include "Host/Map/Taps.h"
#include "Host/Map/Unasked.h"
#include "Host/Map/UnknownShows.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/Showing.h"
#include "Host/Widgets/Input.h"

namespace {

struct Milestone {
  int level;
  const char* dialog;
};
constexpr Milestone kMilestones[] = {
    {500, "Level500Dialog"},   {FirstLevelOfLand(50), "Land50Dialog"},
    {1000, "Level1000Dialog"}, {FirstLevelOfLand(100), "Land100Dialog"},
    {3000, "Level3000Dialog"},
};

// At the gate before level 21 this is 20, at level 21 it is 21.
int LastLevelPassed(PathPlace place) { return place.isGate ? place.level - 1 : place.level; }

void BookMilestones(PathPlace from, PathPlace to) {
  for (const auto& [level, dialog] : kMilestones) {
    // The start is left out and the end counts. A move from 499 to 500 books the dialog of 500,
    // and the next move, from 500 to the gate or level behind it, does not book it again. A long
    // jump books each milestone on its way.
    if (LastLevelPassed(from) < level && level <= LastLevelPassed(to)) ShowLater("Milestone", dialog);
  }
}

// Where Next leads from there: a cave's level back into its cave. Number 0 where a chain of tunnels ends.
LevelSpot SpotAfter(LevelSpot spot) {
  if (spot.IsCaveLevel()) return spot;
  if (!spot.IsTunnel()) return {spot.number + 1};
  const std::vector<LevelSpot> tunnels = TunnelsOf(spot.Land());
  // The next tunnel is the one that hangs on this one.
  const auto next = std::ranges::find(tunnels, spot, HangsOn);
  return next == tunnels.end() ? LevelSpot{} : *next;
}

}  // namespace

void MapQueue::ComeHome() {
  const std::optional<Homecoming> from = TakeHomecoming();
  if (!from) return;
  if (from->spot.Entry() && from->spot.sideLand != 1) map_.ScrollTo(from->spot);
  if (from->goesOn) destination_ = SpotAfter(from->spot);
  // After a lost game no offer comes up on this visit. Without a homecoming the flag stays as it
  // was.
  mayOffer_ = from->isWon;
}

void MapQueue::Run() {
  DropUnknownShows();
  if (QuickQuest::Renew()) map_.ShowCard();
  GiftsOnPath::Renew();
  PostEventScores();
  for (;;) {
    NextTick();
    // After a step that showed something the queue starts again from the top, so a find that has
    // come up meanwhile goes before the later steps.
    if (map_.isQueueAwake && IsMapFree()) map_.isQueueAwake = TakeStep();
  }
}

// The tap that closes a bubble may go on to what that has pointed at.
bool MapQueue::IsMapFree() const {
  const bool isLeaving = Actor(map_).HasTaggedScript("Leave_MapScreen");
  return !map_.TopDialog() && !map_.IsBusy() && !NOTE_MGR().IsNoteBubbleVisible() && !IsPressing() && !isLeaving;
}

bool MapQueue::TakeStep() {
  // The chain ends at the first step that showed something. Going on to the next level is late in
  // it, so what is due on the map is not skipped by leaving it.
  return HasShown(ShowFinds) || HasShown([&] { return FollowProgress(); }) || HasShown([&] { return ShowOpened(); }) ||
         ShowUnasked() || HasShown([&] { return GoOn(); }) || HasShown(ShowUnlockedBoost);
}

// A token that is far behind makes only its last move. It goes to a gate before that opens, and he who has passed one
// plays on.
bool MapQueue::FollowProgress() {
  // OpenIfFree can change the card, so it is asked only when the token has nowhere to go, and the
  // token's place is read afresh below.
  if (TokenAt() == TokenBelongsAt() && !(Gates::Waiting() && Gates::OpenIfFree())) return false;
  const PathPlace from = TokenAt(), to = TokenBelongsAt();
  // From level 12 to level 15 only the way from 14 to 15 is played. The milestones below still get
  // the whole way.
  map_.MoveToken(to.Previous(), to);
  if (to.Previous().isGate) destination_ = {to.level};
  BookMilestones(from, to);
  return true;
}

bool MapQueue::ShowOpened() {
  if (!NextToShow("Tunnel")) return false;
  const double before = map_.HeightInView();
  while (const Value opened = NextToShow("Tunnel")) {
    const LevelSpot spot = {opened["number"].Integer(), opened["sideLand"].Integer()};
    if (spot.Entry()) map_.ShowOpened(spot);
    // Also for a spot without an entry, which is not shown. Otherwise NextToShow would give it
    // again and the loop would not end.
    MarkShown("Tunnel");
  }
  map_.ReturnTo(before);
  return true;
}

bool MapQueue::ShowUnasked() {
  if (ShowOwed()) {
    mayOffer_ = false;
  } else if (mayTeach_ && ShowFirstTimeLesson()) {
    mayTeach_ = mayOffer_ = false;
    if (NOTE_MGR().IsNoteBubbleVisible()) DropDestination();  // it asks for a tap on something else
  } else {
    // The flag is cleared before the offer is sought, so there is one try, even if it finds
    // nothing to show.
    return std::exchange(mayOffer_, false) && ShowOffer();
  }
  return true;
}

bool MapQueue::GoOn() {
  // Taken out first, so that a destination is followed once, whether or not it turns out to be
  // open.
  const LevelSpot next = std::exchange(destination_, {});
  if (next.number == 0) return false;
  if (IsOpen(next)) {
    map_.ScrollTo(next);
    TapSpot(next);
  } else if (Gates::Waiting()) {
    ShowDialog("UnlockMoreLevelsDialog");
  }
  return true;
}
