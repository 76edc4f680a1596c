#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land129)

LEVEL(LaserStack, .spins = 3, .gems = 4, .features = "hasLasers hasMissingSquares", .intro = "Land129_LaserStack",
      .stars = {150000, 900000, 1800000}) {
  level.MissingSquares("_Missing");
  level.Put("_Lasers", level.LaserMix("LaserV", Specials::VerticalSplash, {1, 2, 3, 4}, "JungleLaserV"));
  level.GetGem(20, "Laser");
}

// All vines lie under a row of fences, which only waves cross.
LEVEL(EnclosedIvy, .spins = 10, .gems = 5, .features = "hasFences hasVines hasTotems", .intro = "Land129_EnclosedIvy",
      .stars = {300000, 1200000, 2400000}) {
  level.Totems({{{0, 5}, "End", 3, 2}, {{1, 5}, "Line", 1, 1}, {{2, 5}, "End", 1, 3}});
  level.Totems({{{4, 5}, "End", 3, 2}, {{5, 5}, "Line", 1, 3}, {{6, 5}, "End", 1, 4}});
  level.Put("Row_6_Large", Fence("RopeFence"));
  level.Put("Row_7_Large", Vines());
  level.Placement(AnyGem(31).Specials(Specials::VerticalSplash), {1, 1, 1, 1, 1});
  level.GemsRemain("Vine");
}
