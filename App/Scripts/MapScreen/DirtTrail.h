// What shows of the token while it digs.
#pragma once

#include "Host/Actor/Actor.h"

// As long as it lives, soil flies from the digger, and mounds rise and sink behind it in the colours of the land.
class DirtTrail {
 public:
  DirtTrail(const Actor& digger, const Actor& land);
  DirtTrail(const DirtTrail&) = delete;
  ~DirtTrail();

 private:
  Actor digger_;
};
