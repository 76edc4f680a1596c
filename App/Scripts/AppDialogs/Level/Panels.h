// What the dialogs before and after a game share: a main panel between the top bar and a leaderboard.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Account/Leaderboards.h"
#include "Host/Managers/Lands/LevelSpot.h"

inline constexpr Point kMainPanelSize = {313, 356};
double LeaderboardHeight();

// The whole template. `mainPanel` holds the children of `MainPanel` beside its close button, `leaderboard` names the
// template of `TopTenPanel`.
Value TwoPanelDialog(const Value& mainPanel, const char* leaderboard, const Value& more = {});

// At the main panel's lower edge.
Value PlayButton();
Value PlayButtonBevel();

// The flag in the main panel's corner, and what it and the `LevelNamePanel` say of a level.
Value LevelNumberPanel(const Value& more = {});
void ShowLevelTitle(const Actor& dialog, LevelSpot spot, const std::string& levelName);

// A small white number in a circle, on a corner of its parent. It is hidden until it has one.
Value NumberBadge(const char* corner, Point offset);

// Fills the dialog's `TopTenPanel`, of either kind.
void ShowLeaderboard(const Actor& dialog, const Leaderboard& board);
Leaderboard LeaderboardOf(LevelSpot spot, int thirdStarScore);
