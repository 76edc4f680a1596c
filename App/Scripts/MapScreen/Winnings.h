// What a dialog on the maps pays flies from its picture to where the player finds it from then on.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Player/Trade.h"

// After so many milliseconds, while the dialog may close. Call it when the goods are booked, before the next tick: gold
// lands on its counter, which shows no sooner that he has more. "Award" and "StarCard" are goods too; they go to his
// profile. On a screen without the maps' bars nothing flies.
void SendHome(const Actor& picture, const Goods& goods, double delay = 0);
