// The game's texts in the player's language.
#pragma once

#include <string>
#include <vector>

#include "Host/Core/Value.h"

// The text of a key in the current language, else the given default, else the English text, else the key,
// since most keys are the English text themselves.
std::string STRINGS(const std::string& key);
std::string STRINGS(const std::string& key, const std::string& otherwise);

// The code of one of SupportedLanguages. It holds for the whole run.
const std::string& Language();
bool IsGameInEnglish();

// Whoever keeps texts outside the tables tells MissingTexts of those that a language lacks.
using Lacking = std::vector<std::string> (*)(const std::string& language);
bool AddToMissingTexts(Lacking lacking);

// Register the tables by language, the engine's first.
void EngineStrings(Value tables);
void AppStrings(Value tables);
