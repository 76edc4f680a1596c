/*
 * Keeps the number of videos watched and its day in the player's "Videos" section. A number stored
 * under another day counts as 0, so nothing has to be reset at midnight.
 */
#include "Host/Managers/Videos.h"

#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/Trade.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr int kVideosADay = 3;

bool isShowing = false;

Record& Stored() { return ThePlayer().Section("Videos"); }

int64_t WatchedToday() { return WholeNumber(Stored(), "day") == Today() ? WholeNumber(Stored(), "watched") : 0; }

}  // namespace

bool CanWatchVideo() { return WatchedToday() < kVideosADay; }

void WatchVideo(std::function<void(bool)> done) {
  if (isShowing) return;
  if (!CanWatchVideo()) {
    TellOnSheet(Translated("Video.NoMoreToday"));
    return done(false);
  }
  isShowing = true;
  Request(Service::Video, [done](Answer answer) {
    isShowing = false;
    if (answer != Answer::Yes) return done(false);
    const OneWrite write;
    // Must come before the day is set. With 3 left from yesterday, WatchedToday gives 0 here and 1
    // is stored; with today's date already set it would give 3.
    Stored().Set("watched", WatchedToday() + 1);
    Stored().Set("day", Today());
    done(true);
  });
}
