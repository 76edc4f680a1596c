// The levels of land 144: lava that grows stronger, with torches, ice and tornadoes.

#include "App/Scripts/Levels/Recipes.h"

// Builds a run of puzzle levels, each a block of calls that dresses one board and ends with its
// goal. A picture turns characters into named patterns; its legend lays a piece on them at once or
// leaves that to a later Put. A name may be used before the picture that draws it, as several
// levels do with "_Missing". Cells are {column, row}, counted from zero at the top left: 6 by 7 on
// Board::Regular, 7 by 8 otherwise. Torch cells stay blank in the pictures, so the two must be
// changed together.
MODULE(Levels_Land144)

namespace {

// Callers choose only the splash and the frequencies; the gem, AnyGem(15), and the 5 stay the
// same. That 5 stands where StormAndFlame passes its turns to InTornado.
void TornadoBursts(Level& level, board::Specials splash, Node frequencies) {
  level.Placement(InTornado(AnyGem(15), splash, 5), frequencies, true);
}

}  // namespace

LEVEL(OozingLava, .board = Board::Regular, .spins = 6, .gems = 4, .features = "hasMissingSquares hasLava",
      .stars = {100000, 600000, 1200000}) {
  level.Picture({"#....#",
                 "......",
                 "......",
                 "..ll..",
                 ".llll.",
                 ".llll.",
                 "#.ll.#"}, {{"l", "_Lava", MultiLava().ExtraHits(0)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The filter, not the label, decides what counts, so the goal is the twelve cells of MultiLava
  // drawn above.
  level.GemsRemain("Lava.singular").Filter(With(Specials::MultiLava)).Verb("Remove");
}

LEVEL(MoltenChest, .spins = 4, .gems = 4, .features = "hasMissingSquares hasLava hasStones hasChests",
      .stars = {200000, 2000000, 4000000}) {
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "..sss..",
                 ".lllll.",
                 "#.lll.#"}, {{"l", "_Lava", MultiLava().ExtraHits(0)}, {"s", "_Stones", Stone(1)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // {3, 4} is the cell right above the middle stone of the picture, {3, 5}, and that stone has
  // lava under it at {3, 6} and {3, 7}. Moving the chest to another column changes what lies in
  // its way.
  level.Put({3, 4}, Chest());
  level.GetGem(1, "Chest");
}

LEVEL(CozyTorches, .spins = 3, .gems = 5, .features = "hasTorches", .stars = {10000, 800000, 1600000}) {
  // The torches are laid through Totems here, with a name for each piece, where the other levels
  // use Torches. The goal below asks for "Torch", without the numbers.
  level.Totems({{{2, 1}, "Torch", 4, 1, "Torch1"}, {{4, 1}, "Torch", 4, 1, "Torch2"}, {{0, 7}, "Torch", 4, 2, "Torch5"},
                {{6, 7}, "Torch", 4, 2, "Torch6"}});
  level.GemsRemain("Torch");
}

LEVEL(BurningFlames, .board = Board::Regular, .spins = 4, .gems = 3, .features = "hasTorches hasStones hasLava",
      .stars = {40000, 1000000, 2000000}) {
  level.Torches({{{1, 2}, 1}, {{4, 2}, 1}, {{1, 6}, 2}, {{4, 6}, 2}});
  // Each stone in row 4 stands between the upper and the lower torch of its column, and the lava
  // fills the two columns between the lower torches.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 ".s..s.",
                 "..ll..",
                 "..ll.."}, {{"s", "_Stones", Stone(1)}, {"l", "_Lava", MultiLava().ExtraHits(1)}});
  level.GemsRemain("Torch");
}

LEVEL(MoltenTorches, .board = Board::Regular, .spins = 4, .gems = 4, .features = "hasTorches hasLava hasMissingSquares",
      .stars = {50000, 700000, 1400000}) {
  // "Corners_Top" is not drawn by the level, so it has no leading underscore. Such names end in
  // "_Large" on the 7 by 8 board and lack that ending on the regular one.
  level.MissingSquares("Corners_Top");
  level.Torches({{{0, 4}, 1}, {{5, 4}, 2}, {{1, 6}, 2}, {{4, 6}, 2}});
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 "......",
                 "..XX.."}, {{"X", "_Lava", MultiLava()}});
  level.GemsRemain("Torch");
}

// The clouds lie under the lava in the corners.
LEVEL(CloudyCorners, .spins = 3, .gems = 3,
      .features = "hasTorches hasLava hasCoverage hasMissingReels hasMissingSquares hasSteel",
      .stars = {100000, 3000000, 6000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  level.Torches({{{1, 2}, 2}, {{5, 2}, 2}, {{2, 5}, 2}, {{4, 5}, 2}});
  level.Picture({"ll...ll",
                 "l.....l",
                 ".......",
                 "#.....#",
                 "#..S..#",
                 ".......",
                 "l.....l",
                 "ll...ll"}, {{"l", "_Lava", MultiLava()}, {"#", "_Missing"}, {"S", "_Steel"}});
  // The twelve lava cells get a second layer by the same pattern name, so lava and cloud always
  // cover the same cells. ClearPatterns has clouds to clear only because of this line.
  level.Put("_Lava", Coverage());
  level.Put("_Steel", Steel());
  level.ClearPatterns();
}

LEVEL(FourFlames, .spins = 4, .gems = 3, .features = "hasTorches hasLava hasChests hasMissingSquares",
      .stars = {500000, 5300000, 10600000}) {
  // The legend gives names alone, so nothing lies on these cells until the Put calls below fill
  // "_Lava" and "_Chests".
  level.Picture({"#.....#",
                 ".......",
                 ".c...c.",
                 ".......",
                 ".......",
                 "...l...",
                 "...l...",
                 "#.lll.#"}, {{"c", "_Chests"}, {"l", "_Lava"}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The first two torches stand right under the chests: {1, 3} under {1, 2} and {5, 3} under {5,
  // 2}. They are obstacles, as the goal counts chests and not torches.
  level.Torches({{{1, 3}, 1}, {{5, 3}, 2}, {{1, 6}, 2}, {{5, 6}, 2}});
  level.Put("_Lava", MultiLava());
  level.Put("_Chests", Chest());
  level.GemsRemain("Chest");
}

LEVEL(InTheStorm, .spins = 5, .gems = 4, .features = "hasTorches hasIce hasTornadoes hasMissingSquares",
      .stars = {200000, 4000000, 8000000}) {
  level.MissingSquares("_Missing");
  TornadoBursts(level, Specials::VerticalSplash, {1, 0, 0, 0, 0});
  level.Torches({{{0, 6}, 1}, {{6, 6}, 2}, {{3, 7}, 2}});
  // The gaps in the ice are the torches' cells: columns 0 and 6 in row 6, column 3 in row 7.
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "i.....i",
                 ".iiiii.",
                 "iii.iii"}, {{"i", "_Ice", Ice()}, {"#", "_Missing"}});
  level.GemsRemain("Torch");
}

LEVEL(BuriedFrost, .board = Board::Regular, .spins = 3, .gems = 3, .features = "hasTorches hasLava hasIce",
      .stars = {200000, 2500000, 5000000}) {
  level.Torches({{{1, 3}, 1}, {{4, 3}, 2}, {{0, 6}, 2}, {{5, 6}, 2}});
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 ".llll.",
                 ".liil."}, {{"l", "_Lava", MultiLava()}, {"i", "_Ice"}});
  // The pattern "_Ice" holds ice makers here, not Ice(). They sit at {2, 6} and {3, 6}, with lava
  // to the left, to the right and above.
  level.IceMaker("_Ice");
  level.GemsRemain("Torch");
}

LEVEL(WinterVortex, .spins = 6, .gems = 4, .features = "hasStones hasLava hasIce hasChests hasTornadoes",
      .stars = {100000, 2000000, 8000000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "s.....s",
                 "ll...ll"}, {{"l", "_Lava", MultiLava().ExtraHits(1)}, {"s", "_Stones"}});
  // These tornadoes are the level's only source of chests that is set up here, and the goal asks
  // for three, so the two lines depend on each other.
  level.Placement(InTornado(Chest(), Specials::Treasure, 10), {1, 3, 4, 4}, true);
  level.Put("Row_4_5_Large", Ice());
  level.Put("_Stones", Stone(3));
  level.GetGem(3, "Chest");
}

LEVEL(TorchBlast, .spins = 6, .gems = 4, .features = "hasTorches hasLava hasTornadoes hasIce hasMissingSquares",
      .stars = {500000, 1500000, 3000000}) {
  level.MissingSquares("_Missing");
  TornadoBursts(level, Specials::HorizontalSplash, {1, 0, 0, 0, 0});
  level.Torches({{{6, 1}, 1}, {{0, 4}, 1}, {{3, 7}, 2}});
  // Each torch has its own barrier: lava left of and below {6, 1}, ice above and to the right of
  // {0, 4}, and lava over {3, 7} in row 6.
  level.Picture({"#.....#",
                 ".....l.",
                 ".....ll",
                 "ii.....",
                 ".i.....",
                 ".......",
                 "..lll.."}, {{"l", "_Lava", MultiLava()}, {"#", "_Missing"}, {"i", "_Ice"}});
  level.IceMaker("Corners_Bottom_Large");
  level.Put("_Ice", Ice());
  level.GemsRemain("Torch");
}

LEVEL(HeatedRoad, .spins = 6, .gems = 4, .features = "hasTorches hasLava hasTornadoes hasIce hasMissingSquares",
      .stars = {100000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  TornadoBursts(level, Specials::VerticalSplash, {1, 0, 1, 0, 1});
  level.Torches({{{4, 3}, 1}, {{2, 4}, 1}, {{5, 5}, 2}, {{2, 7}, 2}});
  // Barriers touch three of the torches from the side: ice right of {4, 3}, ice left of {2, 4} and
  // lava right of {2, 7}.
  level.Picture({"##.....",
                 "#......",
                 ".......",
                 ".....ii",
                 "ii.....",
                 "......#",
                 "...ll.#",
                 "...ll##"}, {{"l", "_Lava", MultiLava()}, {"i", "_Ice", Ice()}, {"#", "_Missing"}});
  level.GemsRemain("Torch");
}

// The steel around the ice maker blows away, one block after another.
LEVEL(StormAndFlame, .spins = 5, .gems = 4, .features = "hasTorches hasStones hasLava",
      .stars = {100000, 2300000, 4600000}) {
  level.Torches({{{3, 3}, 1}, {{0, 5}, 1}, {{6, 5}, 2}, {{0, 7}, 2}, {{6, 7}, 2}});
  const auto steel = [](int turns) { return InTornado(Steel(), Specials::Steel, turns); };
  // The four steel blocks are the direct neighbours of the ice maker at {3, 6}. Their turns rise
  // in steps of four, so it opens on the right after 4, on the left after 8, above after 12 and
  // below after 16. Equal numbers would open several sides at once.
  level.Put({3, 5}, steel(12));
  level.Put({2, 6}, steel(8));
  level.Put({4, 6}, steel(4));
  level.Put({3, 7}, steel(16));
  level.IceMaker({3, 6});
  level.Picture({"l.....l",
                 ".......",
                 ".......",
                 ".......",
                 "...i..."}, {{"i", "_Ice", Ice()}, {"l", "_Lava", MultiLava()}});
  level.GemsRemain("Torch");
}

LEVEL(ElementalBarriers, .board = Board::Regular, .spins = 3, .gems = 4,
      .features = "hasIce hasLava hasMissingSquares hasTornadoes hasTorches hasMissingReels",
      .stars = {1000000, 4000000, 8000000}, .oneMoreSpin = false) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_1");
  TornadoBursts(level, Specials::HorizontalSplash, {1, 0, 0, 0, 0});
  level.Torches({{{0, 0}, 1}, {{0, 3}, 2}, {{0, 6}, 2}});
  // Each torch in column 0 has missing squares as its neighbours above and below, which leaves one
  // way in, from the right. That cell holds the barrier: ice at {1, 0}, lava at {1, 3}, ice at {1,
  // 6}.
  level.Picture({".i....",
                 "#.....",
                 "#.....",
                 ".l....",
                 "#.....",
                 "#.....",
                 ".i...."}, {{"l", "_Lava", MultiLava().ExtraHits(0)}, {"i", "_Ice", Ice()}, {"#", "_Missing"}});
  level.GemsRemain("Torch");
}
