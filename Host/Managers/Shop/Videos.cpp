/*
 * Lets a video start only while none is running and today's count is below three. The count goes
 * up only when the service answers Yes.
 */
#include "Host/Managers/Shop/Videos.h"

#include "Host/Managers/Player/DailyCount.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

namespace {

constexpr const char* kWatched = "Videos";
constexpr int kVideosADay = 3;

bool isShowing = false;

}  // namespace

bool CanWatchVideo() { return CountOfToday(kWatched) < kVideosADay; }

void WatchVideo(std::function<void(bool)> done) {
  if (isShowing) return done(false);
  if (!CanWatchVideo()) {
    TellOnSheet(Translated("Video.NoMoreToday"));
    return done(false);
  }
  isShowing = true;
  Request(Service::Video, [done](Answer answer) {
    isShowing = false;
    if (answer != Answer::Yes) return done(false);
    // The count rises before `done` runs, so a `done` that asks CanWatchVideo already finds this
    // video counted.
    const OneWrite write;
    RaiseCountOfToday(kWatched);
    done(true);
  });
}

void GiveContinueForVideo() { Trade({.gives = {{"ContinueToken", 1}}}); }
