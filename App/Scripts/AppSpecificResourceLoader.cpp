// The game's module list and the groups in which its assets are loaded.

#include "Host/Core/Globals.h"
#include "Host/Core/Module.h"
#include "Host/System/AssetGroups.h"
#include "Host/System/Device.h"

MODULE(AppSpecificResourceLoader)

namespace {

constexpr int kLevelModules = 150;

void Append(Record& list, std::initializer_list<const char*> names) {
  for (const char* name : names) list.Append(name);
}

}  // namespace

ON_LOAD {
  // Developer builds also have the levels that nobody may see, and the verifier of them all.
  const bool isPublic = IsAppDistributionPublicRelease() || IsAppDistributionPublicBeta();
  Record& files = GlobalRecord("AppScriptFiles");
  Append(files, {"AppColors", "AppStrings", "AppPlayer", "NewsFeed", "DownloadMetaData", "Events", "LayoutBox",
                 "AppFonts", "AppLabels", "AppButtons", "TopBar", "AppDialogs", "AppDialogs_GooglePlay", "TodoFeed",
                 "Buildings", "DigSpots", "FeatureSet", "Levels", "Levels_KOM"});
  for (int land = 1; land <= kLevelModules; ++land) {
    files.Append("Levels_Land" + std::to_string(land));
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
                                 "/App/Images/GoodJobWords", "/OrvoEngine/Images/Particles",
                                 "/App/Sounds/BlingBling.ogg", "/App/Sounds/boulder_impact_on_stones_14.ogg",
                                 "/App/Sounds/Rillane_Fantastic.ogg", "/App/Sounds/Rillane_FreeSpin2.ogg",
                                 "/App/Sounds/Rillane_Outrageous.ogg", "/App/Sounds/Rillane_RightOn.ogg",
                                 "/App/Sounds/Rillane_Yeah.ogg", "/App/Sounds/Rillane_Wow2.ogg",
                                 "/App/Sounds/cave_rocks_crashing_05.ogg", "/App/Sounds/cave_rocks_crashing_06.ogg",
                                 "/App/Sounds/cave_rocks_crashing_07.ogg", "/App/Sounds/CLEEP_B.ogg",
                                 "/App/Sounds/Click1.ogg", "/App/Sounds/Click2.ogg", "/App/Sounds/Click3.ogg",
                                 "/App/Sounds/Click4.ogg", "/App/Sounds/Click5.ogg", "/App/Sounds/crate_smash_01.ogg",
                                 "/App/Sounds/Hit_MetalRobotPunch1.ogg",
                                 "/App/Sounds/jail_cell_door_metal_impact_09.ogg", "/App/Sounds/large_wood_break_04.ogg",
                                 "/App/Sounds/laserShot1.ogg", "/App/Sounds/Magic_Absorb1.ogg",
                                 "/App/Sounds/Magic_Absorb3.ogg", "/App/Sounds/Magic_CollectorStopSpinning.ogg",
                                 "/App/Sounds/iOS/Magic_CrystalBlast7.caf", "/App/Sounds/Magical_EnergyLoop01.ogg",
                                 "/App/Sounds/Magic_Respawn_38_short.ogg", "/App/Sounds/Move2_down.ogg",
                                 "/App/Sounds/Move2_up.ogg", "/App/Sounds/Mystical_EnergyGlowLoop.ogg",
                                 "/App/Sounds/paddleChargeUpLoop.ogg", "/App/Sounds/Pickup_Coins06.ogg",
                                 "/App/Sounds/pop_sparkle_01.ogg", "/App/Sounds/score1.ogg", "/App/Sounds/score2.ogg",
                                 "/App/Sounds/score3.ogg", "/App/Sounds/score4.ogg", "/App/Sounds/score5.ogg",
                                 "/App/Sounds/score6.ogg", "/App/Sounds/score7.ogg"});
}
