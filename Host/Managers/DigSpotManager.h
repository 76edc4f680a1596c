// Gold that is dug up on the map. The player takes it as it is, or watches a video to double it; either way it is paid
// once.
#pragma once

class DigSpotManager {
 public:
  // Asks the player how he wants it.
  void FindGold(int amount);

  void CollectGold();
  void ShowRV();  // shows a rewarded video, then pays and closes the dialog

  bool hasVideo = true;

 private:
  void Pay(int times);

  int found_ = 0;
};

extern DigSpotManager* DIG_SPOT_MGR;
