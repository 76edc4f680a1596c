// Land 35: starstones, which go when all of one colour are hit in one move.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land35)

// A pair, a row of three, and a pair that one gem between them joins.
LEVEL(DwarfStars, .spins = 5, .gems = 5, .features = "hasLinks", .stars = {70000, 180000, 350000}) {
  level.Picture({".......",
                 ".......",
                 ".bb....",
                 ".......",
                 "...ggg.",
                 ".......",
                 ".......",
                 ".r.r..."}, {{"b", "_Blue"}, {"g", "_Green"}, {"r", "_Red"}});
  level.Starstones("BlueLink", Blue, "_Blue");
  level.Starstones("GreenLink", Green, "_Green");
  level.Starstones("RedLink", Red, "_Red");
  level.GemsRemain("Starstone");
}
