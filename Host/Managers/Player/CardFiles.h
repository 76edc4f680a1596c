// The files of the four players' cards. One that can't be read is never written over, and for one that is damaged or
// gone the save before it steps in.
#pragma once

#include <string>

#include "Host/Core/Function.h"

std::string GetPlayerCardFullPath(int index);

// The records that all sites keep on the card. False when there is no card, or none that can be read.
Value LoadCard(const std::string& path);

// Puts the player's record on his card, beside those of other sites. False when it can't be written now.
bool SaveCard(int index, const Value& player);

// Tells the player in play what was wrong with his card when it was read, if anything was.
void TellOfCard(int index);

// As at the start: what was read and written is forgotten.
void ForgetCards();

// For the backups of cards: true, or false and the reason. The copy is whole or not there at all.
Results CopyFile(std::string source, std::string destination);

// This game's name among the sites.
inline constexpr const char* kSite = "rillane";
