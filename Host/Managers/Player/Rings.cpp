/*
 * One flag in the player's options holds the hints back, so a ring that was never switched off
 * works from the start.
 */
#include "Host/Managers/Player/Rings.h"

#include "Host/Managers/Player/ThePlayer.h"

static constexpr const char* kIsOff = "HintRingIsOff";

int UnlockLevelOfRing(std::string_view ring) { return ring == kHintRing ? 10 : 20; }

bool HasInstantHints() { return ThePlayer().Owned(kHintRing) > 0 && !ThePlayer().Section("Options").Get(kIsOff); }

void SwitchInstantHints() { ThePlayer().Section("Options").Set(kIsOff, HasInstantHints()); }
