// Land 37: boomerangs, which fetch a gem from the board into their slot. Their lessons lay out the middle of the
// board's lower half.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land37)

namespace {

// A colour in the slots has the weight 11.
void Boomerangs(Level& level, double weight) {
  level.AddToReelPieceMix().Add(Boomerang().Name("Boomerang").MatchFlags(0).Weight(weight));
}

}  // namespace

LEVEL(BasicBoomerangs2, .title = "There and Back", .spins = 6, .gems = 5, .features = "hasBoomerangs hasMissingSquares",
      .stars = {70000, 200000, 350000}) {
  level.Picture("_Sky", {"XX...XX",
                         "X.....X"});
  level.MissingSquares("_Sky");
  Boomerangs(level, 10);
  level.GetGem(30, "Red");
}

// The barrels lie where few matches come by themselves.
LEVEL(OpalBarrel, .title = "Opal Barrels", .spins = 5, .gems = 5, .features = "hasBoomerangs hasBarrels",
      .stars = {60000, 170000, 300000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "X.....X",
                 "X.....X",
                 "X....XX",
                 "XX...XX"}, {{"X", "_Barrels", Barrel().SkinVariant("Opal")}});
  Boomerangs(level, 8);
  level.GemsRemain("Barrel");
}

LEVEL(OutbackSiege, .spins = 5, .gems = 5, .features = "hasBoomerangs hasBarrels", .stars = {50000, 140000, 250000}) {
  level.Picture({".......",
                 "..XXX..",
                 ".X...X.",
                 "X.....X",
                 "X.....X",
                 "X.....X",
                 ".X...X.",
                 "..XXX.."}, {{"X", "_Barrels", Barrel().SkinVariant("Barrel")}});
  Boomerangs(level, 8);
  level.GemsRemain("Barrel");
}

// A boomerang gives the column of a bomb the colour that it needs.
LEVEL(SafetyFirst, .spins = 6, .gems = 4, .features = "hasBoomerangs hasBombs", .stars = {200000, 550000, 1000000}) {
  level.Picture({".......",
                 "..X.X..",
                 ".......",
                 "X.....X",
                 ".......",
                 ".....X."}, {{"X", "_Bombs", Bomb(25)}});
  Boomerangs(level, 8);
  level.GemsRemain("Bomb");
}
