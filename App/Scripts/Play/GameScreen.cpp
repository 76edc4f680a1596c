// The play screen, and what other screens take from it: the pictures of the lands.

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

MODULE(GameScreen)

namespace {

std::string OwnBackground(int land) {
  switch (land) {
    case 1: return "Bkg_sky.jpg";
    case 2: return "Rillane_Lake.jpg";
    case 3: return "Purple_Mountain.jpg";
    case 4: return "Land4_Sapphire_MENU.jpg";
    case 5: return "Land5_Jungle_Menu.jpg";
    case 6: return "Aztec_Lost_City.jpg";
    case 7: return "Volcano.jpg";
    case 8: return "Diamond_Glacier.jpg";
    case 9: return "LAND_9_Beach_Menu.jpg";
    case 10: return "Land10_Hidden_Temple_Menu.jpg";
    case 15: return "LAND15_Menu.jpg";
    default: return "Land" + std::to_string(land) + "_Menu.jpg";
  }
}

// The lands from 51 on show the picture of an earlier one; only 52 has its own.
constexpr int kBackgroundsFrom51[] = {
    5,  52, 27, 28, 3,  35, 30, 39, 42, 19, 31, 16, 34, 48, 43, 36, 47, 40, 24, 41,  // 51 to 70
    11, 37, 33, 21, 32, 8,  9,  22, 13, 45, 25, 29, 14, 18, 44, 38, 4,  6,  7,  26,  // 71 to 90
    20, 23, 49, 17, 2,  10, 46, 15, 1,  50, 27, 3,  30, 52, 39, 5,  47, 31, 16, 28,  // 91 to 110
    35, 8,  19, 48, 34, 40, 43, 37, 9,  32, 11, 36, 29, 14, 24, 18, 33, 42, 22, 21,  // 111 to 130
    7,  17, 13, 25, 38, 4,  26, 44, 41, 49, 23, 20, 15, 46, 6,  10, 45, 2,  1,  50,  // 131 to 150
};

}  // namespace

ON_LOAD {
  Record& backgrounds = GlobalRecord("LandBackgroundTable");
  for (int land = 1; land <= 50; ++land) backgrounds.Append(OwnBackground(land));
  for (const int land : kBackgroundsFrom51) backgrounds.Append(OwnBackground(land));
}
