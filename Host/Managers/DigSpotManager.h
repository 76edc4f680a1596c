// Gold that is dug up on the map. The player takes it as it is, or watches a video to double it; either way it is paid
// once.
#pragma once

class DigSpotManager {
 public:
  // Asks the player how he wants it.
  void FindGold(int amount);

  void CollectGold();
  void ShowRV();  // shows a rewarded video, then pays and closes the dialog

 private:
  void Pay(int times);

  int found_ = 0;
  int finds_ = 0;  // a video doubles only the find that it was watched for
};

extern DigSpotManager* DIG_SPOT_MGR;
