// Every setting that site.cfg may hold. In these patterns of the shell, +([0-9]) is a number. What site.cfg says under
// any other name is reported, since nothing reads it.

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
      "GoldEnabled", "GoldAward_Challenge_Star[123]", "PayToWinChallenge", "WelcomePack_PercentOff",
      "GiftPack_PercentOff_GiftPack", "OfferPack_ShowOffline", "IAP_InfiniteLivesWithMaxLivesBest",
      "StarRank+([0-9])_requirement", "StarRank+([0-9])_reward", "Life+([0-9])_value", "VIPBonusScore+([0-9])_value",
      "Gift+([0-9])_@(value|name|description|image)",
      "PlaceSpecialGem_@(Level|SideLevel)+([0-9_])", "MultiplySpecialGem_@(Level|SideLevel)+([0-9_])",
      "BaseCost_Gate+([0-9])_[123]_@(Type|Amount)", "Gate_+([0-9])_Replays",

      // Levels
      "Max_Unlocked_Land", "ForceMaxLands", "OldLand2", "LevelDefs_*", "World+([0-9])Tricks_Trick[123]",
      "TricksDefault_Trick2_OneMoreSpin",

      // For developers
      "StandIn_@(Store|SignIn|Friends|Video|Scores|Support|Download)",
      "AlwaysShowTutorial", "RateLevels", "DebugSaleTags", "Debug_ShowAllDigSpots", "IsShowFloorDemo",
      "ShowDebugUIInDemo",
  });
}
