// What the templates of the play screen share: where the board stands.
#pragma once

#include <string>

#include "OrvoEngine/Scripts/Utility.h"

// Like Layout. The later phones and the desktop's window are as high as an iphone5, and take its values.
Node PlayLayout(PerDevice values);

// From the screen's top.
double BoardTop();
double SlotsTop();
inline constexpr Point kBoardSize = {300, 350};
inline constexpr double kSlotRowHeight = 58;

// Of the counter of spins, from the lower left corner.
Point SpinsOffset();

// The picture behind the score; "_alt" while a multiplier runs.
std::string ScoreBanner(const std::string& look = "");

// The larger panels of the view tree.
Value ScorePanels();
Value SpinAndTrickPanels();
Value TimeLimit();
Value ScreenExtras();
