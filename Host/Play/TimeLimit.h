// The time that a level gives. It passes only while the player can play, and the board's rules know nothing of it.
#pragma once

#include "Host/Actor/Actor.h"

class TimeLimit {
 public:
  // Shows the panels of what limits the level: the spins, the time or both.
  TimeLimit(const Actor& views, const Value& definition, int spins);

  void PassTick();
  bool IsUp() const { return isSet_ && SecondsLeft() == 0; }

 private:
  int SecondsLeft() const;

  Actor labels_;
  bool isSet_;
  int left_;  // in milliseconds
};

// 0 = no limit.
int SecondsOf(const Value& definition);
