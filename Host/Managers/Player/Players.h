// The four players as a whole: read from their cards at the start, and saved whenever one has changed.
#pragma once

// Anew. What was not saved is gone.
void LoadPlayers();

// A card that can't be written is reported and tried again later.
void SavePlayers();

// The player in play is also that of the next start.
void KeepChoiceOfPlayer();

// Makes a new player in place of the one in play, without touching what other sites keep of him.
void ClearThePlayer();
