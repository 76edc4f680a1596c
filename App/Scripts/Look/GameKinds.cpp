/*
 * Maps a kind of game to the file names of its rewards, small ones for the meter and large ones
 * for the dialogs. KindOfGame makes the kind from four flags, and the picture functions choose by
 * it. Lab events go through Seasonal, so that the settings can change their look. Plain levels are
 * the default case of the switches.
 */
#include "App/Scripts/Look/GameKinds.h"

#include "Host/System/ModuleFiles.h"
#include "Host/System/Settings.h"

// Outside a level game the other three flags are not looked at. A lab event wins over a treasure
// cave, and the cave over the mountain.
GameKind KindOfGame(bool isLevelGame, bool isLabEventGame, bool isTreasureCaveLevel, bool isMountainGame) {
  if (!isLevelGame) return GameKind::Challenge;
  if (isLabEventGame) return GameKind::LabEvent;
  if (isTreasureCaveLevel) return GameKind::TreasureCave;
  return isMountainGame ? GameKind::Mountain : GameKind::Level;
}

// Christmas goes before the campaign when both could apply. With the Christmas setting on but no
// such picture, the campaign still gets its turn.
std::string Seasonal(const std::string& plain, const std::string& xmas, const std::string& campaign) {
  if (Config().Get("XmasAssets") == true && !xmas.empty() && HasResourceInfo(xmas)) return xmas;
  if (Config().Get("ZIZAAssets") == true && !campaign.empty() && HasResourceInfo(campaign)) return campaign;
  return plain;
}

std::string UnlitMeterStar(GameKind kind) {
  switch (kind) {
    case GameKind::Challenge: return "Medal_small_off.png";
    case GameKind::LabEvent: return Seasonal("LabLevel_MeterFlask_Slot.png", "", "BreastCancer_Meter_Slot.png");
    case GameKind::TreasureCave: return "GamePanel_ScoreMeter_Chest_Silver.png";
    case GameKind::Mountain: return "GamePanel_ScoreMeter_Crown_Silver.png";
    default: return "GamePanel_ScoreMeter_Star_Silver.png";
  }
}

std::string LitMeterStar(GameKind kind, int star) {
  constexpr const char* kMedals[] = {"Medal_small_bronze.png", "Medal_small_silver.png", "Medal_small_gold.png"};
  const std::string flask = "LabLevel_MeterFlask_" + std::to_string(star);
  switch (kind) {
    // Star 1 takes bronze at index 0 and star 3 gold at index 2; the caller keeps the star in that
    // range.
    case GameKind::Challenge: return kMedals[star - 1];
    case GameKind::LabEvent:
      return Seasonal(flask + ".png", flask + "_xmas.png", "BreastCancer_Meter_" + std::to_string(star) + ".png");
    case GameKind::TreasureCave: return "GamePanel_ScoreMeter_Chest.png";
    case GameKind::Mountain: return "GamePanel_ScoreMeter_Crown_Gold.png";
    default: return "GamePanel_ScoreMeter_Star_Gold.png";
  }
}

// A level takes the large star of the dialogs and a mountain the silver crown; the other kinds
// take what the lit meter shows.
std::string StarBesideItsScore(GameKind kind, int star) {
  if (kind == GameKind::Level) return "StarBig_achieved.png";
  return kind == GameKind::Mountain ? UnlitMeterStar(kind) : LitMeterStar(kind, star);
}

std::string GoalImage(GameKind kind, int star, bool isWon) {
  struct Pictures {
    std::string medal, heart, crown;
  };
  static const Pictures kByStar[] = {
      {"Medal_big_bronze.png", "BreastCancer_Heart_Bronze.png", "Goal_CrownLeft"},
      {"Medal_big_silver.png", "BreastCancer_Heart_Silver.png", "Goal_CrownMiddle"},
      {"Medal_big_gold.png", "BreastCancer_Heart_Gold.png", "Goal_CrownRight"},
  };
  // Looked up before the switch, so the star must be 1 to 3 for every kind, even one whose picture
  // does not depend on it.
  const Pictures& own = kByStar[star - 1];
  const std::string flask = "LabLevel_Flask_" + std::to_string(star);
  switch (kind) {
    case GameKind::Challenge: return isWon ? own.medal : "Medal_big_off.png";
    case GameKind::LabEvent:
      return isWon ? Seasonal(flask + ".png", flask + "_xmas.png", own.heart)
                   : Seasonal("LabLevel_Flask_Slot.png", "", "BreastCancer_Heart_Slot.png");
    case GameKind::TreasureCave:
      return isWon ? "treasureCave_chest_LargeGold.png" : "treasureCave_chest_LargeClosed.png";
    // Star 2, not yet won, gives "Goal_CrownMiddle_Slot.png".
    case GameKind::Mountain: return own.crown + (isWon ? ".png" : "_Slot.png");
    default: return isWon ? "StarBig_achieved.png" : "StarBig_off.png";
  }
}
