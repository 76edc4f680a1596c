// The game's module list and the groups in which its assets are loaded.

#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/System/AssetGroups.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"

// Fills the global AppScriptFiles with the names of the game's modules, in the order in which they
// are appended, and puts font, image and sound paths into the asset groups GlobalLoad and
// GameScreen. The list is made as this module loads, while the groups are filled only when
// InitAppSpecificResourceGroups is called. Level modules come from a loop over the lands, so their
// names have to follow the pattern Levels_Land with a number.
MODULE(AppSpecificResourceLoader)

namespace {

// Paths are relative to /App/Sounds/. The folder itself is not added to the group, so a sound for
// the game screen has to be listed here.
constexpr const char* kGameScreenSounds[] = {
    "BlingBling.ogg", "boulder_impact_on_stones_14.ogg", "Rillane_Fantastic.ogg", "Rillane_FreeSpin2.ogg",
    "Rillane_Outrageous.ogg", "Rillane_RightOn.ogg", "Rillane_Yeah.ogg", "Rillane_Wow2.ogg",
    "cave_rocks_crashing_05.ogg", "cave_rocks_crashing_06.ogg", "cave_rocks_crashing_07.ogg", "CLEEP_B.ogg",
    "Click1.ogg", "Click2.ogg", "Click3.ogg", "Click4.ogg", "Click5.ogg", "crate_smash_01.ogg",
    "Hit_MetalRobotPunch1.ogg", "jail_cell_door_metal_impact_09.ogg", "large_wood_break_04.ogg", "laserShot1.ogg",
    "Magic_Absorb1.ogg", "Magic_Absorb3.ogg", "Magic_CollectorStopSpinning.ogg", "iOS/Magic_CrystalBlast7.caf",
    "Magical_EnergyLoop01.ogg", "Magic_Respawn_38_short.ogg", "Move2_down.ogg", "Move2_up.ogg",
    "Mystical_EnergyGlowLoop.ogg", "paddleChargeUpLoop.ogg", "Pickup_Coins06.ogg", "pop_sparkle_01.ogg", "score1.ogg",
    "score2.ogg", "score3.ogg", "score4.ogg", "score5.ogg", "score6.ogg", "score7.ogg",
};

void Append(Record& list, std::initializer_list<const char*> names) {
  for (const char* name : names) list.Append(name);
}

}  // namespace

// Each run starts from a new Record, so loading again does not double the names.
ON_LOAD {
  // Developer builds also have the levels that nobody may see, and the verifier of them all.
  const bool isPublic = IsAppDistributionPublicRelease() || IsAppDistributionPublicBeta();
  Globals().Set("AppScriptFiles", new Record);
  Record& files = GlobalRecord("AppScriptFiles");
  Append(files, {"AppColors", "AppStrings", "AppPlayer", "NewsFeed", "DownloadMetaData", "Events", "LayoutBox",
                 "AppFonts", "AppLabels", "AppButtons", "TopBar", "AppDialogs", "AppDialogs_GooglePlay", "TodoFeed",
                 "Buildings", "DigSpots", "FeatureSet", "Levels", "Levels_KOM"});
  for (int land = 1; land <= kPlannedLands; ++land) {
    // Lands count from 1, and kPlannedLands itself is included.
    files.Append("Levels_Land" + std::to_string(land));
    // These two come right after Levels_Land60, and stay out altogether if kPlannedLands is below
    // 60.
    if (land == 60 && !isPublic) Append(files, {"Levels_unused", "Levels_test"});
  }
  // The level order reads every definition, so it stands behind all level modules.
  Append(files, {"Levels_Events", "Levels_alternate", "RillanePatterns", "RillanePatterns_Common", "KOM_Patterns",
                 "LandMap", "Map", "AppDebugScreen", "GameScreen", "MenuScreen", "MapScreen", "VadIMapScreen",
                 "AppGameViews", "AppGameAnimations", "AppScoreFlash", "AppMatchAnimations", "AppNoteManager",
                 "Tutorials", "Help", "BubbleBorder", "Cutscenes", "SpecialGemGenerator"});
  if (!isPublic) files.Append("LevelVerifier");
}

FUNCTION(void, InitAppSpecificResourceGroups) {
  AddPathsToGroup("GlobalLoad", {"/App/Fonts/", "/App/Images/"});
  AddPathsToGroup("GameScreen", {"/App/Fonts", "/App/Images/GameView_UI", "/App/Images/Particles",
                                 "/App/Images/GoodJobWords", "/OrvoEngine/Images/Particles"});
  // The entry iOS/Magic_CrystalBlast7.caf, for one, becomes
  // /App/Sounds/iOS/Magic_CrystalBlast7.caf.
  for (const char* sound : kGameScreenSounds) AddPathsToGroup("GameScreen", {std::string("/App/Sounds/") + sound});
}
