// Modules of the engine's list that hold nothing yet. One with a file of its own takes its name over.

#include "Host/Core/Module.h"

static const Module empty(std::vector<std::string>{
    "EngineStrings", "AppStoreIDs", "Enums", "Keys", "Particle", "TopScoreViewManager"});
