// Every setting that site.cfg may hold. A * stands for a number, or for the name of a level, a service or a gift. What
// site.cfg says under any other name is reported, since nothing reads it.

#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/System/Module.h"

MODULE(AppSpecificResourceLoader)

ON_LOAD {
  SetGlobal("SettingNames", List{
      // The player's own, as they are at first
      "sfx_volume", "music_volume", "showHint", "LocalNotifications_PlayerEnabledForFullLives",

      // What the game shows
      "enable_fan_page", "enable_more_games", "enable_tell_a_friend", "enable_all_game_types", "RateButton_Enabled",
      "RingStore_Enabled", "EnableSmallSpinButton", "EnableCCLayout", "Multiplier_Effect",
      "Map_ShowAllSpecialGems", "Map_ShowSpecialGemsWhenEncountered", "OptionsDialog.ShowNotificationsButton",
      "LoginProgressDialog.ShowCancelButton", "LocalNotifications_AllowedForFullLives", "ShareLink", "MinimumBuild",
      "HolidayMenu", "DedizoCostume", "XmasAssets", "ZIZAAssets", "time_left_highlighting",

      // What players earn and pay
      "GoldEnabled", "GoldAward_Challenge_Star*", "PayToWinChallenge", "WelcomePack_PercentOff",
      "GiftPack_PercentOff_*", "IAP_InfiniteLivesWithMaxLivesBest",
      "StarRank*_requirement", "StarRank*_reward", "Life*_value", "VIPBonusScore*_value",
      "Gift*_value", "Gift*_name", "Gift*_description", "Gift*_image",
      "PlaceSpecialGem_*", "MultiplySpecialGem_*", "BaseCost_Gate*_Type", "BaseCost_Gate*_Amount", "Gate_*_Replays",

      // Levels
      "Max_Unlocked_Land", "ForceMaxLands", "OldLand2", "LevelDefs_*", "World*Tricks_Trick*",
      "TricksDefault_Trick2_OneMoreSpin",

      // For developers
      "StandIn_*", "AlwaysShowTutorial", "RateLevels", "DebugSaleTags", "Debug_ShowAllDigSpots", "IsShowFloorDemo",
      "ShowDebugUIInDemo",
  });
}
