// A game that is played for one of the timed events, from its start dialog to the dialog that tells what it brought.
// It counts for the round in which it began, also when that ends meanwhile.
#pragma once

#include "Host/Managers/Events/TimedEvent.h"

// Opens the start dialog of a flag that he may play, or whatever else must come first: the event's own dialog, or lives
// or tickets for a player who has none.
void PlayEventGame(const TimedEvent& event, int flag = 1);

// For a player who let the round of an offered game end before he begins. False for any other game.
bool TellIfEventIsOver(LevelSpot spot);

// They are told of every game, and know those that were offered.
void BeginEventGame(LevelSpot spot);
void SettleEventGame(const GameReport& report);
void EndEventGame();  // when the play screen is left

// The event that the game in play, or the one that has just ended, is played for. Null for any other game.
const TimedEvent* EventOfGame();

// The round that the game of that event counts for; without one, the present round.
int64_t RoundToShow(const TimedEvent& event);

// The standings, where a level is offered or played for an event that goes by its scores. Else nobody.
std::vector<Standing> ScorersAt(LevelSpot spot);

// Whether another try at its level would still count.
bool IsRoundOfGameOn();

// After the end dialog of an event's game: what it earned, and how the player stands now.
void ShowEventClaim();

// Tries again what could not be posted.
void PostEventScores();
