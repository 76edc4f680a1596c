// Gifts on Path: for a few days a crate of prizes waits at a level that the player hasn't reached yet. Once that level
// is won the crate is his, however long he takes to open it.
#pragma once

#include <string>
#include <vector>

#include "Host/Managers/Player/Trade.h"

class GiftsOnPathManager {
 public:
  // Takes away the crate of a round that is over, and sets down that of the present one.
  void Renew();

  bool IsOn() const;  // a crate of this round waits on the path

  std::string GetNFIconAssetName() const { return "Path_Crate.png"; }
  std::string GetNFDescriptionText() const;
  std::string GetTimeRemainingText() const;

  int CrateLevel() const;  // on the main path; 0 when there is no crate
  bool CanOpenCrate() const;
  const std::vector<Goods>& Prizes() const;
  bool OpenCrate();  // gives the prizes, unless it is still locked

  bool IsWelcomeDue() const;  // once a round
  void ShowWelcomeDialog();
};

extern GiftsOnPathManager* GOP_EVENT_MGR;
