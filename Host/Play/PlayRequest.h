// What is to be played on the play screen.
#pragma once

#include <optional>
#include <string>

#include "Host/Board/Start.h"
#include "Host/Managers/Lands/LevelSpot.h"

struct PlayRequest {
  std::string definitionName;
  LevelSpot spot;                       // none for a developer's test level
  std::optional<int64_t> challengeDay;  // of the daily challenge, which has no spot either
  board::Start start;
  std::string returnScreen = "MenuScreen";

  // By a definition's name, or by its number on the main path. An error when there is no such level.
  static PlayRequest For(const Value& level, uint64_t seed);

  Value Definition() const;  // its record, which holds what the board's model doesn't need
  std::shared_ptr<const board::Definition> Rules() const;
};

// Leaves the current screen for the level's own. The game begins with the next tick.
void PlayLevel(const PlayRequest& request);
