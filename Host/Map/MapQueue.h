// All that happens on the map by itself, one thing after the other: finds, the token's way, what has opened,
// milestones, and the dialogs that come unasked. It is worked out from the player's card.
#pragma once

#include "Host/Managers/Lands/LevelSpot.h"

class MapView;

class MapQueue {
 public:
  explicit MapQueue(MapView& map) : map_(map) {}

  // The map shows the place where he has played.
  void ComeHome();

  // The body of a script, for as long as the map is shown.
  void Run();

  // The player has chosen a way of his own.
  void DropDestination() { destination_ = {}; }

 private:
  // Each tells whether it showed something.
  bool TakeStep();
  bool FollowProgress();
  bool ShowOpened();
  bool ShowUnasked();
  bool GoOn();

  bool IsMapFree() const;

  MapView& map_;
  LevelSpot destination_;                   // where he was going when he left his last game; number 0 for nowhere
  bool mayTeach_ = true, mayOffer_ = true;  // once a visit
};
