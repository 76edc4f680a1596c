// The pictures of what each kind of game has to win: stars, medals, flasks, chests or crowns.
#pragma once

#include <string>

#include "Host/Managers/Lands/LevelSpot.h"

// The first that applies.
GameKind KindOfGame(bool isLevelGame, bool isLabEventGame, bool isTreasureCaveLevel, bool isMountainGame);

// The Christmas or campaign picture while its setting is on and it exists, else the plain one. Either may be "".
std::string Seasonal(const std::string& plain, const std::string& xmas, const std::string& campaign);

// Stars count from 1 to 3.
std::string UnlitMeterStar(GameKind kind);
std::string LitMeterStar(GameKind kind, int star);
std::string StarBesideItsScore(GameKind kind, int star);
std::string GoalImage(GameKind kind, int star, bool isWon);  // the large one of the dialogs
