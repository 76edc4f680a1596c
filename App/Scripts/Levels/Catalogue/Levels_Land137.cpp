#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land137)

// Won while its ice maker stands, whose look the goal leaves out.
LEVEL(SnowySteps, .spins = 2, .gems = 3, .features = "hasTorches hasIce hasSteel hasMissingReels",
      .stars = {900000, 2000000, 4000000}) {
  level.MissingReels("Reel_5_6_Large");
  level.Torches({{{6, 1}, 1}, {{4, 3}, 1}, {{2, 5}, 2}, {{0, 7}, 2}});
  level.Put("_Ice", Ice());
  level.IceMaker({6, 7});
  level.Put("_Steel", Steel());
  level.GemsRemain("Ice.singular").Filter(Ice().SkinVariant("Default"));
}

LEVEL(WindStorm, .spins = 4, .gems = 4, .features = "hasTornadoes hasChests hasBarrels hasMissingSquares",
      .intro = "Land137_WindStorm", .stars = {40000, 200000, 400000}) {
  level.MissingSquares("_Missing");
  level.Placement(Barrel(), {1, 1, 1});
  level.Placement(Chest().Specials(Specials::Treasure | Specials::Tornado).TurnsToVanish(8), {1, 3});
  level.GetGem(3, "Chest");
}
