// The small pictures that stand for what a level is played with.

#include "App/Scripts/AppDialogs/Level/FeatureIcons.h"

#include "Host/System/Module.h"

// Turns a feature's name into an image file, first by a fixed table and then by a numbered pattern
// for the spin modes.
MODULE(AppDialogs)

namespace {

constexpr int kMostSpinsWithIcon = 20;

struct Icon {
  const char* image;
  // Left out, the second name repeats the first, so a row with one name matches just that.
  std::string_view feature, otherName = feature;
};
constexpr Icon kIcons[] = {
    {"PowerupCrates.png", "hasCrates", "crates"},
    {"PowerupEasyDiamonds.png", "hasDiamondMode", "easyDiamonds"},
    {"PowerupJailedSquares.png", "hasJailedSquares", "jailedSquares"},
    {"PowerupMissingSquares.png", "hasMissingSquares", "missingSquares"},
    {"PowerupCoverage.png", "hasCoverage", "coverage"},
    {"PowerupTreasureChest.png", "hasChests", "treasureChest"},
    {"Boost_LuckyWilds.png", "LuckyWilds"},
    {"PowerupOrangeGems.png", "gemTypes6"},
    {"PowerupLargeBoard.png", "largeBoard"},
    {"PowerupVines.png", "hasVines"},
    {"PowerupBarrels.png", "hasBarrels"},
    {"PowerupSteel.png", "hasSteel"},
    {"PowerupStones.png", "hasStones"},
    {"PowerupBombs.png", "hasBombs"},
};

}  // namespace

FUNCTION(std::string, GetPowerupImage, std::string feature) {
  for (const Icon& icon : kIcons) {
    if (feature == icon.feature || feature == icon.otherName) return icon.image;
  }
  // The whole name is compared: "modeSpins7" gives "PowerupSpin7.png", while "modeSpins21" is past
  // the limit and gives "", as an unknown name does.
  for (int spins = 1; spins <= kMostSpinsWithIcon; ++spins) {
    if (feature == "modeSpins" + std::to_string(spins)) return "PowerupSpin" + std::to_string(spins) + ".png";
  }
  return "";
}
