// Modules of the engine's list that define nothing, and why. A file that names one of them adds to it as to any other.

#include "Host/System/Module.h"

namespace {

const bool declared = Module::Declare({
    "EngineStrings",  // the few texts of the engine are translated in the game's tables
    "AppStoreIDs",    // the store is a stand-in, which needs none
    "Enums",          // the alignments are constants of Host/Actor/Alignment.h
    "Keys",           // the key codes are constants of Host/Widgets/Keys.h
    "Particle",       // there is one particle system, that of hgeparticle
});

}  // namespace
