/*
 * Tells whether instant hints are on, and flips them by storing the present state as the "off"
 * flag.
 */
#include "Host/Managers/Rings.h"

#include "Host/Managers/PlayerManager.h"

namespace {

constexpr const char* kIsOff = "HintRingIsOff";

}  // namespace

bool HasInstantHints() { return ThePlayer().Owned(kHintRing) > 0 && !ThePlayer().Section("Options").Get(kIsOff); }

void SwitchInstantHints() {
  ThePlayer().Section("Options").Set(kIsOff, HasInstantHints());
  SavePlayersSoon();
}
