// What must not get lost: a save that the disk refuses is told to the player and tried again until it works, also while
// the game stands still.
#pragma once

#include "Host/System/TimeOfDay.h"

// One kind of thing that is saved when it changes, such as the players' cards.
class Saving {
 public:
  // `write` writes what has changed, and returns false, with the reason in the log, when the disk refuses. It is called
  // with the next tick after `isWanted` was set.
  Saving(bool& isWanted, bool (*write)());

  void Now();

  // For every kind: saves what is wanted, and every few seconds what failed. Called with every tick, and by a window
  // that stands still.
  static void Continue();
  static bool Finish();  // the same at once, before the game ends; false when the disk still refuses something

 private:
  static bool HasFailed(const Saving* saving) { return saving->hasFailed_; }

  bool& isWanted_;
  bool (*const write_)();
  bool hasFailed_ = false;
  Seconds triedAt_ = 0;
};
