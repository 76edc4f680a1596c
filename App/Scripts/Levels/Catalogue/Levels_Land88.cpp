#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land88)

LEVEL(AcrossTheSky, .spins = 4, .gems = 4, .features = "hasLinks hasStones hasMissingSquares",
      .intro = "Land88_AcrossTheSky", .stars = {40000, 350000, 1500000}) {
  level.MissingSquares("Row_2_5_Large");
  level.Starstones("BlueLink", Blue, "_StarstonesA");
  level.JailedStarstones("GreenLink", Green, "_StarstonesB");
  level.Starstones("PurpleLink", Purple, "_StarstonesC");
  level.GemsRemain("Starstone").Filter({With(Specials::Link), With(Specials::Jailed)});
}
