#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land118)

// A totem around a maker of rings.
LEVEL(RingPuzzle, .spins = 3, .gems = 5, .features = "hasTotems hasMakers hasPatternGems",
      .stars = {50000, 800000, 1600000}) {
  level.Mix("MakerMix").Each({1, 2, 3, 4, 5}, Ring()).Add(Barrel().Name("Boulder").Icon("Icon_Marked"));
  level.Totems({{{2, 1}, "Curve", 4},
                {{3, 1}, "Line", 1},
                {{4, 1}, "Curve", 1},
                {{4, 2}, "Line", 2, 2},
                {{4, 3}, "Curve", 2, 1},
                {{3, 3}, "Line", 1, 1},
                {{2, 3}, "Curve", 3, 2},
                {{2, 2}, "Line", 2, 1}});
  level.Put({3, 2}, Maker("MakerMix", "RustyMaker"));
  level.EndGame().Mix("MakerMix").Delay(-1);
  level.GetGem(10, "Ring");
}
