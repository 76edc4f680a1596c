// The two rings, which are bought once and for good. One adds a life to the most that come back; with the other, hints
// come at once.
#pragma once

#include <string_view>

inline constexpr const char* kLifeRing = "LifeRing";
inline constexpr const char* kHintRing = "HintRing";

int UnlockLevelOfRing(std::string_view ring);

// He has that ring, and has not switched it off.
bool HasInstantHints();
void SwitchInstantHints();
