// Gifts on Path: for a few days a crate of prizes waits at a level that the player hasn't reached yet. Once that level
// is won the crate is his, however long he takes to open it.
#pragma once

#include <string>
#include <vector>

#include "Host/Managers/Player/Trade.h"

namespace GiftsOnPath {

// Takes away the crate of a round that is over, and sets down that of the present one.
void Renew();

bool IsOn();  // a crate of this round waits on the path
std::string GetTimeRemainingText();

int CrateLevel();  // on the main path; 0 when there is no crate
bool CanOpenCrate();
bool OpenCrate();  // gives the prizes, unless it is still locked
const std::vector<Goods>& Prizes();

bool IsWelcomeDue();  // once a round
void ShowWelcomeDialog();

}  // namespace GiftsOnPath
