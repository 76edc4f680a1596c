// Land 40: tornadoes, which carry their piece away when they have counted down.
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Recipes.h"

MODULE(Levels_Land40)

// The burst gems in the tornadoes are there for the barrels, but not for long.
LEVEL(TornadoCountry, .spins = 5, .gems = 4, .features = "hasTornadoes hasBarrels", .stars = {90000, 250000, 450000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...t...",
                 ".t...t.",
                 "oo.t.oo",
                 "ooo.ooo",
                 "ooooooo"},
                {{"o", "_Barrels", Barrel().SkinVariant("Barrel")},
                 {"t", "_Tornadoes", InTornado({}, 0, 10)}});
  level.GemsRemain("Barrel");
}
