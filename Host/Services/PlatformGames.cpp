#include "Host/Services/PlatformGames.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"

// An empty list gives true, and isReady plays no part, so callers check that themselves.
bool PlatformGames::Offers(const Value& listOfFeatures) const {
  const std::vector<Value> wanted = As<std::vector<Value>>(listOfFeatures);
  return std::all_of(wanted.begin(), wanted.end(), [&](const Value& feature) {
    return std::find(features.begin(), features.end(), feature.View()) != features.end();
  });
}

// Returned by reference, so a change to it holds for later callers too.
PlatformGames& Platform() {
  static PlatformGames games;
  return games;
}

void OrvoGameCenter_ShowLeaderboard(std::optional<std::string> name) {
  ShowOutsidePage(Translated("Leaderboards") + (name ? " (" + *name + ")" : ""));
}

void OrvoGameCenter_ShowFriendAddUI() { ShowOutsidePage(Translated("Add Friends")); }

static const Publish publishing{{"OrvoGameCenter_ShowLeaderboard", OrvoGameCenter_ShowLeaderboard},
                                {"OrvoGameCenter_ShowFriendAddUI", OrvoGameCenter_ShowFriendAddUI}};
