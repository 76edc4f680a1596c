// Land 38: butterflies, gems that fly one cell upwards with every move.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land38)

LEVEL(OutoftheJar, .title = "Out of the Jar", .spins = 5, .gems = 5, .features = "hasWingedGems hasMissingSquares",
      .stars = {40000, 120000, 200000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "#.....#",
                 "...w...",
                 "..w.w..",
                 ".w.w.w.",
                 "#.w.w.#"}, {{"w", "_Butterflies", Wings()}, {"#", "_Jar"}});
  level.MissingSquares("_Jar");
  level.GemsRemain("Butterfly");
}

// Those that aren't caught on the way gather at the narrow top.
LEVEL(Convergence, .spins = 5, .gems = 4, .features = "hasWingedGems hasMissingSquares",
      .stars = {90000, 250000, 450000}) {
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 "...w...",
                 "w.w.w.w",
                 ".w.w.w.",
                 "w.w.w.w"}, {{"w", "_Butterflies", Wings()}, {"#", "_Sky"}});
  level.MissingSquares("_Sky");
  level.GemsRemain("Butterfly");
}
