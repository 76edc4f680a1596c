// What the dialogs before and after a game share: a main panel between the top bar and a leaderboard.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Player.h"
#include "Host/Managers/Scores.h"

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

// A holder with the label `score`, which its method `SetScore` fills through the text of that key.
Value ScoreLine(const char* format, double y, double fontSize, const Value& onLabel = {});

// The method of end dialogs that gives the share button its text, and shows it.
void InitScoreSharing(Actor dialog, Value text);

// Fills the dialog's `TopTenPanel`, of either kind.
void ShowLeaderboard(const Actor& dialog, const Leaderboard& board);
Leaderboard LeaderboardOf(LevelSpot spot, int thirdStarScore);
