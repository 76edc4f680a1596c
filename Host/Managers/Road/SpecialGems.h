// The special gems: some levels turn the gems of a colour into a currency, which opens the gates.
#pragma once

#include <array>
#include <vector>

#include "Host/Board/Events.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"

// In the order of a gate's sockets.
inline constexpr std::array kSpecialGems = {"SpecialGreen", "SpecialBlue", "SpecialRed"};

// As the bar of special gems has them.
struct GemOnBar {
  const char *kind, *color, *button;
};
inline constexpr GemOnBar kGemsOnBar[] = {
    {"SpecialRed", "Red", "SpecialGemButton1"},
    {"SpecialBlue", "Blue", "SpecialGemButton2"},
    {"SpecialGreen", "Green", "SpecialGemButton3"},
};

// The kinds that the level places, each with what one gem of it yields. Settings can say it for any level.
std::vector<Goods> SpecialGemsAt(LevelSpot spot);

// To and from the board's counts by colour.
board::SpecialGems ByColor(const std::vector<Goods>& gems);
std::vector<Goods> ByKind(const board::SpecialGems& counts);

// Whether he has ever had one.
bool HasSeenSpecialGems();
