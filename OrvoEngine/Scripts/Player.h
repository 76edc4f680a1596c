// The records of players, as their cards keep them and `Players` holds them.
#pragma once

#include "Host/Core/Value.h"

// With the fields of `overrides` in place of the usual ones. Without a `guid` among them it gets a fresh id.
Value CreatePlayer(Value overrides);

// An id that no known player has.
Value CreatePlayerGuid();

// Looks among the four players, other people's, then the dummies. With no match: nothing, or an error.
Value GetPlayerWithGuid(Value guid, bool noError);

// Whether there is no record, or one without a name or an id.
bool IsCardEmpty(Value player);

// Players that stand for indexes where nobody plays.
Value CreateDummyPlayersTable();
