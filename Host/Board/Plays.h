// Where slot gems can be played.
#pragma once

#include <optional>

#include "Host/Board/Groups.h"

namespace board {

// Nothing where it can be, at any time of the game.
std::optional<Refusal> WhyNotPlay(const Game& game, const Matcher& matcher, Cell cell);

Cells Plays(const Game& game);        // none unless the game waits for one
int PlayableSlots(const Game& game);  // how many gems have a match, whatever the phase

}  // namespace board
