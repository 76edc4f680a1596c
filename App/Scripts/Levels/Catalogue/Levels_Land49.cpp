// Land 49: floor bombs, which are harmless until they reach the bottom.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land49)

// Crates hold the bombs up, until a careless match breaks them.
LEVEL(DontLetThemFall, .title = "Don't Let Them Fall", .spins = 5, .gems = 4, .features = "hasFloorBombs hasCrates",
      .stars = {80000, 250000, 400000}) {
  level.Picture({".......",
                 ".b...b.",
                 ".X.b.X.",
                 "...X..."}, {{"X", "_Crates", Crate()}, {"b", "_Bombs", FloorBomb()}});
  level.GemsRemain("Floor Bomb");
}
