// Continue tokens that help a player over his first lost levels, once for each player.
#pragma once

// For who runs out of spins without one. Tells whether he got it now.
bool GiveFirstToken();
bool IsFirstTokenUnused();

// Three more, when he has used it.
bool GiveMoreTokens();
