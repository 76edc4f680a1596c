// A game that is played for one of the timed events, from its start dialog to the dialog that tells what it brought.
// It counts for the round in which it began, also when that ends meanwhile.
#pragma once

#include "Host/Managers/Events/EventManager.h"

// Opens the level's start dialog, or offers lives or tickets to a player who has none.
void OfferEventGame(EventManager& event, int flag);

// They are told of every game, and know those that were offered.
void BeginEventGame(LevelSpot spot);
void SettleEventGame(const GameReport& report);
void EndEventGame();  // when the play screen is left

// The event that the game in play, or the one that has just ended, is played for. Null for any other game.
EventManager* EventOfGame();

// Whether another try at its level would still count.
bool IsRoundOfGameOn();

// After the end dialog of an event's game: what it earned, and how the player stands now.
void ShowEventClaim();

// Tries again what could not be posted.
void PostEventScores();
