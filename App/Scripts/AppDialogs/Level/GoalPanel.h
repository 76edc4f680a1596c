// The three star goals of the dialogs before and after a game. Stars count from 1.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Managers/Lands/LevelSpot.h"

Actor GoalPanelOf(const Actor& dialog);
Actor StarGoalOf(const Actor& dialog, int star);

// As the kind of game has it: a star, a medal, a flask, a chest or a crown.
void ShowStar(const Actor& dialog, GameKind kind, int star, bool isWon);

// The stars that he holds, and on the others the gold that they will pay.
void ShowHeldStars(const Actor& dialog, GameKind kind, int held);

// The quest's cup stands on the next star to win, or on the last.
void ShowQuickQuestCup(const Actor& dialog, int held, bool isComplete);

// On the first star, if the level has a piece of a discovery.
void ShowDiscoveryPiece(const Actor& dialog, LevelSpot spot);

// What a cave's dialogs change of `MainPanel`: chests stand on level ground.
Value ChestsInARow();
