// Holds the picture against the model, after every command. A difference is a fault of the controller or of a script:
// it is logged, and mended so that the player can go on.
#pragma once

#include <string>

#include "Host/Play/BoardView.h"
#include "Host/Play/Hud.h"

// `occasion` names the level, its seed and the command.
void Audit(const board::Game& game, BoardView& board, Hud& hud, const std::string& occasion);
