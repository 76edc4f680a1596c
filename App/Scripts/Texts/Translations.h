// The texts that are too many to be read when the game starts: what is said in the scenes, and the levels' titles. Their
// translations lie where their English words are, so that whoever changes those sees what else must change: beside
// Land10.scenes Land10.translations, and all titles in Titles.translations. Below each English text such a file has a line
// for every other language:
//
//     Do you like my boat?
//         de Gefällt dir mein Boot?
//         es ¿Te gusta mi barco?
//
// A file is read when one of its texts is first asked for.
#pragma once

#include <string>
#include <vector>

// The text in the player's language. One that is missing stays English, and is a fault.
std::string Translation(const std::string& file, const std::string& english);

bool HasTranslation(const std::string& file, const std::string& english, const std::string& language);
std::vector<std::string> EnglishTexts(const std::string& file);  // that it translates

// In a series such as "Balloon Bop 3" the title is translated once, and its number stays.
std::string LevelTitle(const std::string& english);
bool HasLevelTitle(const std::string& english, const std::string& language);
