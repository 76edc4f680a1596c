// Modules of the engine's list that hold nothing yet. One with a file of its own takes its name over.

#include "Host/Core/Module.h"

static const Module empty(std::vector<std::string>{
    "Debug", "EngineStrings", "AppStoreIDs", "Enums", "Keys",
    "Screen", "Dialog", "CommonDialogs", "Particle",
    "NoteManager", "SplashScreen", "ScoreFlash", "BuilderScreen",
    "ParticleEditor", "ParticleEditorScreen", "GameCenterViews", "Notifications",
    "TopScoreViewManager", "Gifting", "ActorEditorScreen", "DebugScreen"});
