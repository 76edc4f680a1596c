/*
 * Makes a request from a level's name or number, finds the record and the board rules behind it,
 * and opens the play screen with it. `For` and `Rules` throw for an unknown level, and `PlayLevel`
 * for a missing screen.
 */
#include "Host/Play/PlayRequest.h"

#include "Host/Board/Levels.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/ScreenObject.h"

PlayRequest PlayRequest::For(const Value& level, uint64_t seed) {
  const LevelSpot spot = level.IsNumber() ? LevelSpot{level.Integer()} : LevelSpot::Of(level.View());
  // A number with an entry is replaced by that entry's definition name. Without one the number
  // itself is looked up as a name, and the check below decides.
  const Value name = level.IsNumber() && spot.Entry() ? spot.Entry()["definitionName"] : level;
  const PlayRequest request{.definitionName = ToText(name), .spot = spot, .start = {.seed = seed}};
  if (!request.Definition().IsRecord()) throw Error("there is no level " + ToText(level));
  return request;
}

Value PlayRequest::Definition() const { return GlobalRecord("LevelDefs").Get(definitionName); }

std::shared_ptr<const board::Definition> PlayRequest::Rules() const {
  const auto rules = challengeDay ? DailyChallenge::GameOf(*challengeDay).rules : board::FindLevel(definitionName);
  if (!rules) throw Error("there is no level " + definitionName);
  return rules;
}

void PlayLevel(const PlayRequest& request) {
  const Value spot = request.spot.Entry(), definition = request.Definition();
  const bool isLarge = static_cast<bool>(definition["Features"]["largeBoard"]);
  const Value screen = spot ? spot["gameScreenResource"] : ToText(definition["resource"]) + (isLarge ? "_large" : "");
  if (!SwitchToScreen(screen) || !CurrentScreenObject()->HasMethod("Play")) {
    throw Error("the level " + request.definitionName + " has no play screen " + ToText(screen));
  }
  // Comes after the check of the screen, so a level without one is never entered, and before
  // `Play`, whose scripts can then ask for the current level.
  EnterLevel(request.spot);
  CurrentScreenObject()->Call("Play", {Carried<PlayRequest>(request)});
}
