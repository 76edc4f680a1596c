// Land 48: dew and dark clouds.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land48)

// The drops lie in the bow that the sun will make of them.
LEVEL(LightTheWay, .title = "Light the Way", .spins = 4, .gems = 5, .features = "hasAmber hasMissingSquares",
      .stars = {30000, 90000, 150000}) {
  level.Picture({"#.....#",
                 "..ddd..",
                 ".ddddd.",
                 "dd...dd",
                 "d.....d",
                 ".......",
                 ".......",
                 "..###.."}, {{"d", "_Dew", Dew()}, {"#", "_Hill"}});
  level.MissingSquares("_Hill");
  level.GemsRemain("Dewdrop");
}
