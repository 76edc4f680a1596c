#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land144)

LEVEL(FourFlames, .spins = 4, .gems = 3, .features = "hasTorches hasLava hasChests hasMissingSquares",
      .intro = "Land144_FourFlames", .stars = {500000, 5300000, 10600000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{1, 3}, 1}, {{5, 3}, 2}, {{1, 6}, 2}, {{5, 6}, 2}});
  level.Put("_Lava", MultiLava());
  level.Put("_Chests", Chest());
  level.GemsRemain("Chest");
}
