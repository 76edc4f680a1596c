// Each day one of the player's power-ups, in turn, is sold once in a larger amount for its usual price.
#pragma once

#include "Host/Managers/Shop/Products.h"

struct DailyDeal {
  Product product;
  int regularAmount;
  Once once;  // stamped with the day
};

DailyDeal DealOfToday();

// For a player who has come far enough, until he has bought it.
bool IsDailyDealOn();
