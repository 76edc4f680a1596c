// Modules of the engine's list that hold nothing yet. One with a file of its own takes its name over.

#include "Host/System/Module.h"

static const bool declared = Module::Declare({
    "EngineStrings", "AppStoreIDs", "Enums", "Keys", "Particle"});
