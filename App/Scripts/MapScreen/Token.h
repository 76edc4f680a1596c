// The player's token on the map, and the places that it goes to.
#pragma once

#include "Host/Actor/Actor.h"

// Scripts get it as a record with `type` and `index`, or as "nospot" for the place where the token waits for a land.
struct ProgressSpot {
  enum Type { Level, Gate, NoSpot } type;
  int index = 0;  // the level's number, or that of the land that the gate leads into
};

template <>
struct Converter<ProgressSpot> {
  static ProgressSpot From(const Value& value);
};

// The mascot's costume follows the season and the story.
void DressToken(Actor token, ProgressSpot spot);

bool GetMoveUnderGroundTo(ProgressSpot spot);  // else it walks there

// On the whole map.
Point GetTokenRestPoint(ProgressSpot spot, const Actor& spotActor);

// Digs or walks, and returns when the token has arrived.
void MoveTokenToNextSpot(const Actor& screen, ProgressSpot from, const Actor& fromActor, ProgressSpot to,
                         const Actor& toActor);
