// Gifts on Path: for a few days a crate of prizes waits at a level that the player hasn't reached yet.
#pragma once

#include <string>
#include <vector>

#include "Host/Core/Record.h"

struct CratePrize {
  const char* thing;
  int amount;
};

class GiftsOnPathManager {
 public:
  std::string GetNFIconAssetName() const { return "Path_Crate.png"; }
  std::string GetNFDescriptionText() const;
  std::string GetTimeRemainingText() const;

  int CrateLevel() const;  // on the main path; 0 once the crate was opened
  bool CanOpenCrate() const;
  const std::vector<CratePrize>& Prizes() const;
  bool OpenCrate();  // gives the prizes, unless it is still locked

 private:
  Record& Stored() const;
};

extern GiftsOnPathManager* GOP_EVENT_MGR;
