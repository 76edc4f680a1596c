// The levels of land 118: totem puzzles, then barrels, rings and amber.

#include "App/Scripts/Levels/Recipes.h"

// Builds totems out of parts and combines them with barrels, rings, stones and amber. A part gives
// its square, shape and direction, and neighbouring parts have to fit each other: a horizontal
// totem runs from an "End" 3 on the left to an "End" 1 on the right, a vertical one from "End" 4
// at the top to "End" 2 at the bottom. Where TriggerEvents is the goal, its number equals the
// totems in the level. Barrels and makers name a mix that the same body has to fill.
MODULE(Levels_Land118)

namespace {

// Wraps Maker so that the makers of these levels share one look. It takes only the name of the mix
// and fills nothing, so a level that uses it must also set up a mix of that name.
PieceData RustyMaker(const char* mix) { return Maker(mix, "RustyMaker"); }

// Fills "BarrelMix" with one piece of amber per colour, named like "Blue Amber". It places no
// barrels: the level has to put or drop Barrel("BarrelMix") itself. Passing another amber, such as
// a ringed or bursting one, changes the contents for all colours, and the returned mix lets the
// caller add more, as TotemGallery does.
MixData AmberInBarrels(Level& level, int colors, const PieceData& amber = Amber()) {
  return AddInColors(level.Mix("BarrelMix"), colors, "* Amber", amber);
}

}  // namespace

LEVEL(DiagonalPuzzle, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasTotems",
      .stars = {10000, 100000, 200000}) {
  // Each call lists the parts of a single totem. This one covers {3, 0} and {4, 0}, and the next
  // two lie further down and to the left. A totem added here also raises the number in
  // TriggerEvents.
  level.Totems({{{3, 0}, "End", 3, 2}, {{4, 0}, "End", 1, 2}});
  level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "End", 1, 4}});
  level.Totems({{{1, 6}, "End", 3, 4}, {{2, 6}, "End", 1, 2}});
  level.TriggerEvents(3);
}

LEVEL(CornerConundrum, .spins = 2, .gems = 5, .features = "hasTotems", .stars = {40000, 95000, 190000}) {
  // A "Curve" joins two sides, and its number says which. Curve 1 at {6, 0} opens to the left and
  // downwards, so it takes the End 3 at {5, 0} and the End 2 at {6, 1}. Curve 3 in the next totem
  // opens upwards and to the right.
  level.Totems({{{5, 0}, "End", 3, 2}, {{6, 0}, "Curve", 1}, {{6, 1}, "End", 2, 3}});
  level.Totems({{{0, 6}, "End", 4, 2}, {{0, 7}, "Curve", 3}, {{1, 7}, "End", 1, 4}});
  level.Totems({{{3, 3}, "End", 4, 1}, {{3, 4}, "End", 2, 3}});
  level.TriggerEvents(3);
}

LEVEL(TroublesomeCeiling, .spins = 5, .gems = 4, .features = "hasTotems hasMissingSquares",
      .stars = {100000, 300000, 600000}) {
  // With a name in front, the picture needs no legend: the squares marked X all go to that one
  // pattern. It only names them, and MissingSquares removes them.
  level.Picture("_Missing", {"X.....X",
                             ".......",
                             ".......",
                             "...X...",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X"});
  level.MissingSquares("_Missing");
  // The four totems of three parts lie along the edges, two flat ones in rows 0 and 7 and two
  // upright ones in columns 0 and 6. Their squares avoid the corners, which are missing.
  level.Totems({{{2, 0}, "End", 3, 2}, {{3, 0}, "Line", 1}, {{4, 0}, "End", 1, 2}});
  level.Totems({{{2, 7}, "End", 3, 2}, {{3, 7}, "Line", 1, 3}, {{4, 7}, "End", 1, 4}});
  level.Totems({{{0, 2}, "End", 4, 1}, {{0, 3}, "Line", 2, 3}, {{0, 4}, "End", 2, 3}});
  level.Totems({{{6, 2}, "End", 4, 1}, {{6, 3}, "Line", 2, 3}, {{6, 4}, "End", 2, 2}});
  level.TriggerEvents(4);
}

LEVEL(WaveSplit, .title = "WaveSplit", .spins = 3, .gems = 4, .features = "hasTotems hasMissingSquares",
      .stars = {10000, 1000000, 2000000}) {
  level.Picture("_Missing", {".....XX",
                             "......X",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "X......",
                             "XX....."});
  level.MissingSquares("_Missing");
  level.Totems({{{0, 0}, "End", 4, 2}, {{0, 1}, "End", 2, 1}});
  // Curve 4 at {2, 2} opens to the right and downwards, towards the ends at {3, 2} and {2, 3}. The
  // next totem is its half turn, with curve 2 opening upwards and to the left.
  level.Totems({{{3, 2}, "End", 1}, {{2, 2}, "Curve", 4, 3}, {{2, 3}, "End", 2, 4}});
  level.Totems({{{4, 4}, "End", 4, 1}, {{4, 5}, "Curve", 2, 3}, {{3, 5}, "End", 3}});
  level.Totems({{{6, 6}, "End", 4, 1}, {{6, 7}, "End", 2, 3}});
  level.TriggerEvents(4);
}

// Barrels keep coming, and each holds a burst.
LEVEL(OutbackBarrels, .spins = 10, .gems = 4,
      .features = "hasBarrelsOfFun hasCoverage hasMissingSquares hasMissingReels",
      .stars = {100000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // The barrels are given the name of their mix before it is filled below. That works because the
  // mix is found by name, but the two spellings have to agree.
  level.Placement(Barrel("BarrelMix"), {1, 3, 2, 3, 2, 3, 2, 2});
  MixData bursts = level.Mix("BarrelMix");
  // The weights favour the other two kinds: the four horizontal bursts share a total of 4 x 0.25 =
  // 1, while the vertical and area bursts are added without a weight of their own.
  AddInColors(bursts, 4, "*HBurst", With(Specials::HorizontalSplash).Weight(0.25));
  bursts.Each({1, 2, 3, 4}, With(Specials::VerticalSplash).Name("VerticalSplash"));
  AddInColors(bursts, 4, "*AreaBurst", With(Specials::AreaSplash));
  level.Picture({"##...##",
                 "#.....#",
                 "..~~~..",
                 ".~~~~~.",
                 "~~~~~~~",
                 ".~~~~~.",
                 "#.~~~.#",
                 "##...##"}, {{"~", "_Cloudy", Coverage()}, {"#", "_Missing"}});
  level.ClearPatterns();
}

LEVEL(TotemicCorners, .spins = 4, .gems = 4, .features = "hasTotems hasBarrelsOfFun hasMissingSquares",
      .stars = {50000, 1500000, 3000000}) {
  level.MissingSquares("_Missing");
  // The barrels release plain gems in the level's four colours. The list has to grow with .gems if
  // a fifth colour is to come out of them.
  level.Mix("Normals").Colors({1, 2, 3, 4}, PieceData().Name("Gem"));
  level.Totems({{{1, 5}, "End", 3, 2}, {{2, 5}, "Curve", 1}, {{2, 6}, "End", 2, 3}});
  level.Totems({{{5, 5}, "End", 1, 2}, {{4, 5}, "Curve", 4}, {{4, 6}, "End", 2, 4}});
  level.Picture({"#.....#",
                 ".......",
                 "..ooo..",
                 ".o...o.",
                 ".......",
                 ".......",
                 ".o...o.",
                 "#oo.oo#"}, {{"o", "_Barrels", Barrel("Normals")}, {"#", "_Missing"}});
  // The goal is the 11 barrels in the picture. The two totems count for nothing themselves and
  // only stand in the way between them.
  level.GemsRemain("Barrel");
}

LEVEL(TumblingBarrels, .spins = 5, .gems = 4, .features = "hasChests hasTotems hasBarrelsOfFun",
      .stars = {75000, 1200000, 2400000}) {
  // These barrels break into stones, so each one cleared can leave a new obstacle. "StoneMix"
  // follows on the next line and is found by name.
  level.Placement(Barrel("StoneMix").IsGemSpawner(), {1, 2, 3, 1, 2, 3, 1, 2});
  level.Mix("StoneMix").Add(MarsStone(1).Name("Stone"));
  level.Totems({{{0, 1}, "End", 3, 1}, {{1, 1}, "End", 1, 4}});
  level.Totems({{{5, 3}, "End", 3, 4}, {{6, 3}, "End", 1, 4}});
  // This totem lies under the chest at {0, 4}, and the next one under the chest at {6, 6}. Neither
  // chest can drop until the parts below it are gone.
  level.Totems({{{0, 5}, "End", 3, 3}, {{1, 5}, "End", 1, 3}});
  level.Totems({{{5, 7}, "End", 3, 1}, {{6, 7}, "End", 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "X......",
                 ".......",
                 "......X"}, {{"X", "_Chest", Chest()}});
  level.GemsRemain("Chest");
}

// Two totems from edge to edge stand on the coverage.
LEVEL(AncientPattern, .spins = 4, .gems = 4, .features = "hasTotems hasBarrelsOfFun hasMissingSquares",
      .stars = {500000, 1000000, 2000000}) {
  AddInColors(level.Mix("BarrelMix"), 4, "*AreaBurst", With(Specials::AreaSplash));
  level.Totems({{{0, 3}, "End", 3}, {{1, 3}, "Line", 1, 2}, {{2, 3}, "Line", 1, 1}, {{3, 3}, "Line", 1, 2},
                {{4, 3}, "Line", 1, 1}, {{5, 3}, "Line", 1, 2}, {{6, 3}, "End", 1}});
  level.Totems({{{0, 5}, "End", 3}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Line", 1, 1}, {{3, 5}, "Line", 1, 2},
                {{4, 5}, "Line", 1, 1}, {{5, 5}, "Line", 1, 2}, {{6, 5}, "End", 1}});
  level.Picture({"X.....X",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".X.X.X."}, {{"X", "_Barrels", Barrel("BarrelMix")}});
  // The five bottom rows are rows 3 to 7, 35 squares in all. They include both totems, in rows 3
  // and 5, so the coverage under them can be cleared only after they break.
  level.Put("Fill_Bottom_5_Large", Coverage(2));
  level.ClearPatterns();
}

// Two halves with a totem each.
LEVEL(RockyBarrels, .spins = 3, .gems = 4, .features = "hasTotems hasBarrelsOfFun hasStones hasMissingSquares",
      .stars = {100000, 900000, 1800000}) {
  // Removing column 3 together with its reel makes two boards of three columns. The totems mirror
  // each other in columns 1 and 5, and the goal needs both, so neither half can be left alone.
  level.MissingSquares("Column_3_Large");
  level.MissingReels("Reel_3_Large");
  level.Placement(Barrel("StoneMix").IsGemSpawner(), {1, 2, 3, 2, 3, 2, 3, 2});
  level.Mix("StoneMix").Add(MarsStone().Name("Stone"));
  level.Totems({{{1, 3}, "End", 4, 1}, {{1, 4}, "Line", 2, 3}, {{1, 5}, "End", 2, 3}});
  level.Totems({{{5, 3}, "End", 4, 1}, {{5, 4}, "Line", 2, 3}, {{5, 5}, "End", 2, 2}});
  level.TriggerEvents(2);
}

// The goal needs every stone and every boulder.
LEVEL(GoldenCluster, .spins = 3, .gems = 5, .features = "hasStones hasBarrels hasPatternGems",
      .stars = {50000, 800000, 1600000}) {
  level.Picture({".......",
                 "...o...",
                 "..ooo..",
                 ".ooooo.",
                 ".sooos.",
                 ".sssss.",
                 ".sssss.",
                 "..s.s.."}, {{"s", "_Stone", MarsStone().Ringed()}, {"o", "_Boulders", Barrel().Ringed()}});
  // The picture holds 14 stones and 12 boulders, all of them ringed, which makes exactly 26.
  // Taking one away without lowering this number would put the goal out of reach.
  level.GetGem(26, "Ring");
}

// A totem around a maker of rings.
LEVEL(RingPuzzle, .spins = 3, .gems = 5, .features = "hasTotems hasMakers hasPatternGems",
      .stars = {50000, 800000, 1600000}) {
  level.Mix("MakerMix").Each({1, 2, 3, 4, 5}, Ring()).Add(Barrel().Ringed().Name("Boulder"));
  // The eight parts form a closed loop around {3, 2}, so there is no "End" among them. Clockwise
  // from the top left the curves are 4, 1, 2 and 3, each opening towards its two neighbours.
  level.Totems({{{2, 1}, "Curve", 4}, {{3, 1}, "Line", 1}, {{4, 1}, "Curve", 1}, {{4, 2}, "Line", 2, 2},
                {{4, 3}, "Curve", 2, 1}, {{3, 3}, "Line", 1, 1}, {{2, 3}, "Curve", 3, 2}, {{2, 2}, "Line", 2, 1}});
  // The maker takes the one square inside the loop. No ring is drawn on the board, so the ten for
  // the goal have to come from here.
  level.Put({3, 2}, RustyMaker("MakerMix"));
  level.EndGame().Mix("MakerMix").Delay(-1);
  level.GetGem(10, "Ring");
}

LEVEL(MetalRemoval, .board = Board::Regular, .spins = 7, .gems = 5,
      .features = "hasTotems hasMissingSquares hasPatternGems", .stars = {100000, 500000, 1000000}) {
  level.MissingSquares("_Missing");
  level.Totems({{{1, 4}, "End", 3, 1, "Totem2a"}, {{2, 4}, "Line", 1, 2, "Totem2b"}, {{3, 4}, "Line", 1, 1, "Totem2c"},
                {{4, 4}, "End", 1, 1, "Totem2d"}});
  // The stones take rows 5 and 6 in full, and the picture then lays its four rings over {1, 5} to
  // {4, 5}, part of the same squares. The order of the two calls should therefore be kept. The
  // totem lies right above the rings.
  level.Put("Row_5_6", MarsStone());
  level.Picture({"#....#",
                 "......",
                 "......",
                 "......",
                 "......",
                 ".rrrr."}, {{"r", "_Rings", Ring()}, {"#", "_Missing"}});
  level.GemsRemain("Ring").Verb("");
}

LEVEL(GoldRetrieval, .spins = 6, .gems = 4, .features = "hasTotems hasMissingReels hasPatternGems",
      .stars = {100000, 900000, 1800000}) {
  level.MissingReels("Reel_0_6_Large");
  // The side columns have no reels, and each holds a totem in rows 5 to 7 with a piece of steel on
  // top in row 4. The eight rings lie between the two.
  level.Totems({{{0, 5}, "End", 4}, {{0, 6}, "Line", 2, 1}, {{0, 7}, "End", 2, 3}});
  level.Totems({{{6, 5}, "End", 4}, {{6, 6}, "Line", 2, 1}, {{6, 7}, "End", 2, 3}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "x.....x",
                 "..r.r..",
                 ".r.x.r.",
                 ".rr.rr."}, {{"x", "_Steel", Steel("RustySteel")}, {"r", "_Rings", Ring()}});
  level.GemsRemain("Ring").Verb("");
}

// The totem shuts in the makers of rings.
LEVEL(BurstTroubles, .spins = 4, .gems = 4, .features = "hasTotems hasPatternGems hasMakers",
      .stars = {350000, 1000000, 2000000}) {
  // Two mixes are needed because only the middle three makers give rings and boulders. The outer
  // two, marked with a capital M, draw plain gems from "GemMix".
  level.Mix("MakerMix").Each({1, 2, 3, 4}, Ring()).Add(Barrel().Ringed().Name("Boulder"));
  level.Mix("GemMix").Each({1, 2, 3, 4});
  level.Totems({{{1, 1}, "End", 3}, {{2, 1}, "Line", 1, 2}, {{3, 1}, "Line", 1}, {{4, 1}, "Line", 1, 2},
                {{5, 1}, "End", 1}});
  // The makers in columns 1 to 5 of row 0 stand directly on the totem in row 1, and the squares
  // under it in row 2 begin empty. All 25 rings have to come from the makers, since none are
  // drawn.
  level.Picture({".MmmmM.",
                 ".......",
                 ".-----."},
                {{"m", "_Makers1", RustyMaker("MakerMix")}, {"M", "_Makers2", RustyMaker("GemMix")},
                 {"-", "_Clear", Nothing}});
  level.GetGem(25, "Ring");
}

LEVEL(AmberArch, .board = Board::Normal, .spins = 4, .gems = 5, .features = "hasMissingSquares hasAmber",
      .stars = {10000, 125000, 250000}) {
  level.Picture({"......",
                 "..aa..",
                 ".aaaa.",
                 "aa..aa",
                 "a....a",
                 "a.##.a",
                 "a.##.a"}, {{"a", "_Amber", Amber()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Amber");
}

LEVEL(RockArt, .spins = 5, .gems = 5, .features = "hasTotems hasAmber", .stars = {100000, 250000, 500000}) {
  level.Totems({{{0, 7}, "End", 3, 1}, {{1, 7}, "End", 1, 4}});
  level.Totems({{{5, 7}, "End", 3, 2}, {{6, 7}, "End", 1, 3}});
  // Both totems lie in the bottom row, and the amber at columns 0, 1, 5 and 6 of row 6 covers them
  // part for part.
  level.Picture({".......",
                 ".......",
                 "...X...",
                 "..X.X..",
                 ".X...X.",
                 "X..X..X",
                 "XX...XX"}, {{"X", "_Amber", Amber()}});
  level.TriggerEvents(2);
}

LEVEL(AmberRows, .spins = 5, .gems = 5, .features = "hasTotems hasAmber hasSteel", .stars = {50000, 200000, 400000}) {
  // The totem fills columns 2 to 4 of row 4, and steel holds columns 0 and 6, so the amber below
  // lies open only under columns 1 and 5. The goal counts the amber and not the totem.
  level.Totems({{{2, 4}, "End", 3, 1}, {{3, 4}, "Line", 3, 2}, {{4, 4}, "End", 1, 4}});
  level.Put("Fill_Bottom_3_Large", Amber());
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "X.....X"}, {{"X", "_Steel", Steel("RustySteel")}});
  level.GemsRemain("Amber");
}

LEVEL(BuriedPictographs, .spins = 2, .gems = 4, .features = "hasTotems hasAmber", .stars = {200000, 650000, 1300000}) {
  level.Totems({{{0, 2}, "End", 3, 4}, {{1, 2}, "End", 1, 3, "Totem1c"}});
  level.Totems({{{5, 2}, "End", 3, 2}, {{6, 2}, "End", 1, 1, "Totem2c"}});
  level.Totems({{{1, 5}, "End", 3, 1}, {{2, 5}, "End", 1, 2, "Totem3c"}});
  level.Totems({{{4, 5}, "End", 3, 2}, {{5, 5}, "End", 1, 2}});
  // Row 5 is closed from side to side: amber in columns 0, 3 and 6, and the two lower totems in
  // the pairs between them. The dots in these strings are squares taken by totems, so both lists
  // have to be read together.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...X...",
                 ".......",
                 "X..X..X",
                 "XX...XX"}, {{"X", "_Amber", Amber()}});
  level.TriggerEvents(4);
}

LEVEL(AmberCarvings, .spins = 3, .gems = 4, .features = "hasTotems hasAmber hasStones",
      .stars = {150000, 1500000, 3000000}) {
  level.Totems({{{0, 7}, "End", 3}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1, 1}, {{3, 7}, "Line", 1, 2},
                {{4, 7}, "Line", 1, 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1}});
  // Two totems of three parts take row 4 up to the amber at {3, 4}, which closes the row. The long
  // totem lies below them in row 7, and the goal asks for all three.
  level.Totems({{{0, 4}, "End", 3}, {{1, 4}, "Line", 1, 3}, {{2, 4}, "End", 1, 2}});
  level.Totems({{{4, 4}, "End", 3, 2}, {{5, 4}, "Line", 1, 3}, {{6, 4}, "End", 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".a...a.",
                 "...a...",
                 "s.....s",
                 ".a.a.a."}, {{"a", "_Amber", Amber()}, {"s", "_Stones", MarsStone(1)}});
  level.TriggerEvents(3);
}

LEVEL(BreakingBarrels, .board = Board::Regular, .spins = 5, .gems = 5,
      .features = "hasBarrelsOfFun hasAmber hasPatternGems", .stars = {40000, 700000, 1400000}) {
  level.Placement(Barrel("BarrelMix").Ringed(), {1, 3, 4, 3, 4, 3, 4, 4});
  // The barrels are ringed and so is the amber inside them, so one barrel can bring two rings:
  // first its own, then that of the amber.
  AmberInBarrels(level, 5, Amber().Ringed());
  level.GetGem(15, "Ring").Filter(Ring().CancelSpecials(0));
}

LEVEL(ToweringTotem, .spins = 3, .gems = 4, .features = "hasTotems hasBarrels hasMissingReels hasAmber",
      .stars = {40000, 1250000, 2500000}) {
  level.MissingReels("Reel_3_Large");
  level.Placement(Barrel("BarrelMix"), {1, 3, 4, 3, 4, 3, 4, 2});
  AmberInBarrels(level, 4);
  // The totem takes all eight squares of column 3, which has no reel, and so parts the board in
  // two. It is the only one, hence the single event in the goal.
  level.Totems({{{3, 0}, "End", 4, 3}, {{3, 1}, "Line", 2, 1, "Totem2a"}, {{3, 2}, "Line", 2, 1, "Totem3a"},
                {{3, 3}, "Line", 2, 1, "Totem4a"}, {{3, 4}, "Line", 2, 1, "Totem5a"}, {{3, 5}, "Line", 2, 1, "Totem6a"},
                {{3, 6}, "Line", 2, 1, "Totem7a"}, {{3, 7}, "End", 2, 2, "Totem8a"}});
  level.TriggerEvents(1);
}

// The maker fills the shaft between two totems with ringed barrels.
LEVEL(WalledOffMaker, .spins = 5, .gems = 4, .features = "hasTotems hasMakers hasBarrelsOfFun hasPatternGems",
      .stars = {700000, 3000000, 6000000}) {
  // The same piece goes into the maker's mix and onto the board, so the barrels that arrive later
  // match those at the start. Both are filled from "BarrelMix".
  const PieceData barrel = Barrel("BarrelMix").Ringed();
  level.Mix("MakerMix").Add(barrel.Name("Barrel"));
  AmberInBarrels(level, 4, Amber().Ringed());
  // The totems take rows 3 to 7 of columns 2 and 4 and leave a shaft in column 3 under the maker
  // at {3, 2}. The picture starts that shaft with five barrels, one in each row.
  level.Totems({{{2, 3}, "End", 4, 1}, {{2, 4}, "Line", 2, 3}, {{2, 5}, "Line", 2, 3}, {{2, 6}, "Line", 2, 3},
                {{2, 7}, "End", 2, 3}});
  level.Totems({{{4, 3}, "End", 4, 1}, {{4, 4}, "Line", 2, 3}, {{4, 5}, "Line", 2, 2}, {{4, 6}, "Line", 2, 2},
                {{4, 7}, "End", 2, 2}});
  level.Put({3, 2}, RustyMaker("MakerMix"));
  level.Picture({".......",
                 ".X.X.X.",
                 "X.....X",
                 "...X...",
                 "X..X..X",
                 ".X.X.X.",
                 "X..X..X",
                 ".X.X.X."}, {{"X", "_Barrels", barrel}});
  // Stopping the maker keeps new barrels from filling the board while the closing bursts clear it.
  level.EndGame().Mix("MakerMix").Delay(-1);
  level.GetGem(25, "Ring").Filter(Ring().CancelSpecials(0));
}

LEVEL(BlockingTotems, .spins = 3, .gems = 4,
      .features = "hasTotems hasMakers hasBarrelsOfFun hasBarrels hasStones hasMissingReels",
      .stars = {1500000, 3000000, 6000000}) {
  level.MissingReels("Reel_0_6_Large");
  level.Mix("BarrelMix").Add(MarsStone(1).Name("Stone"));
  // Each totem lines a side column from row 2 to the bottom, and both columns are without reels.
  // Their parts can therefore be hit only from the neighbouring column or by a burst.
  level.Totems({{{0, 2}, "End", 4, 1}, {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 3}, {{0, 5}, "Line", 2, 3},
                {{0, 6}, "Line", 2, 3}, {{0, 7}, "End", 2}});
  level.Totems({{{6, 2}, "End", 4, 1}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 3}, {{6, 5}, "Line", 2, 2},
                {{6, 6}, "Line", 2, 2}, {{6, 7}, "End", 2}});
  level.Picture({".......",
                 ".......",
                 "..o.o..",
                 "...o...",
                 ".......",
                 "...a...",
                 "..aaa..",
                 "..aaa.."}, {{"o", "_Barrels", Barrel("BarrelMix")}, {"a", "_Amber", Amber()}});
  level.TriggerEvents(2);
}

// The chests get down only when both totems are gone.
LEVEL(RowsOfRings, .spins = 5, .gems = 4, .features = "hasTotems hasBarrelsOfFun hasMissingSquares hasMissingReels",
      .stars = {1000000, 1500000, 3000000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  // The upper totem fills row 3 from edge to edge, so the amber in row 5 is cut off from falling
  // gems until it breaks. The lower one fills the bottom row, under everything else.
  level.Totems({{{0, 3}, "End", 3}, {{1, 3}, "Line", 1, 2}, {{2, 3}, "Line", 1, 2}, {{3, 3}, "Line", 1, 2},
                {{4, 3}, "Line", 1, 2}, {{5, 3}, "Line", 1, 2}, {{6, 3}, "End", 1}});
  level.Totems({{{0, 7}, "End", 3}, {{1, 7}, "Line", 1}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "Line", 1, 2},
                {{4, 7}, "Line", 1, 2}, {{5, 7}, "Line", 1}, {{6, 7}, "End", 1}});
  level.Picture({"#.c.c.#",
                 ".......",
                 ".a.a.a.",
                 ".......",
                 ".......",
                 ".a.a.a."},
                {{"a", "_Amber", Amber().Ringed()}, {"c", "_Chests", Chest().Ringed()}, {"#", "_Missing"}});
  // Six pieces of amber and two chests carry rings, eight altogether. As the chests count too,
  // breaking the amber is not enough.
  level.GemsRemain("Ring");
}

LEVEL(DiagonalSlice, .spins = 7, .gems = 4,
      .features = "hasTotems hasMissingSquares hasMissingReels hasAmber hasPatternGems hasBarrelsOfFun",
      .stars = {50000, 500000, 1000000}) {
  level.MissingReels("Reel_3_Large");
  level.MissingSquares("_Missing");
  level.Placement(Barrel("BarrelMix"), {3, 3, 3, 3, 3, 3, 3, 3});
  // The rings come only from the makers at {1, 0} and {5, 0}. The barrels hold plain amber, so
  // they add nothing to the goal of 20.
  level.Mix("MakerMix").Each({1, 2, 3, 4}, Ring());
  AmberInBarrels(level, 4);
  // The left maker stands right above this totem, which keeps its rings at the top until {1, 1} is
  // free. The right one has an open column below it.
  level.Totems({{{1, 1}, "End", 3, 2}, {{2, 1}, "End", 1, 2}});
  level.Totems({{{4, 4}, "End", 3, 2}, {{5, 4}, "End", 1, 4}});
  level.Picture({".m...m#",
                 ".......",
                 ".......",
                 "...a...",
                 "..a....",
                 ".a.....",
                 "a......",
                 "#......"}, {{"m", "_Makers", RustyMaker("MakerMix")}, {"a", "_Amber", Amber()}, {"#", "_Missing"}});
  level.EndGame().Mix("MakerMix").Delay(-1);
  level.GetGem(20, "Ring").Filter(Ring().CancelSpecials(0));
}

// The side path

// The slots deal barrels, which leave hard stones where they are played.
LEVEL(AmberWall, .board = Board::Normal, .spins = 3, .gems = 5,
      .features = "hasPatternGems hasBarrelsOfFun hasAmber hasStones", .stars = {25000, 300000, 600000}) {
  level.Mix("StoneMix").Add(MarsStone(2).Name("Stone"));
  // Four of the five colours get a barrel of weight 2 in the slots, named like "Blue Barrel". What
  // they leave behind comes from "StoneMix", so each barrel played adds a stone to clear on the
  // way to the amber.
  AddInColors(level.AddToReelPieceMix(), 4, "* Barrel", ColorBarrel("StoneMix").Weight(2));
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "XXXXXX",
                 "XXXXXX"}, {{"X", "_Amber", Amber()}});
  level.GemsRemain("Amber");
}

// One totem, a cross over the whole board.
LEVEL(LargePuzzle, .spins = 3, .gems = 4, .features = "hasTotems hasAmber hasMissingSquares hasMissingReels",
      .stars = {75000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  // The upright beam takes rows 0 to 7 of column 3 and the crossbeam columns 0 to 6 of row 5. They
  // share the "Cross" at {3, 5}, so the totem has 8 + 7 - 1 = 14 parts. The parts are listed row
  // by row, not along the beams.
  level.Totems({{{3, 0}, "End", 4}, {{3, 1}, "Line", 2, 4}, {{3, 2}, "Line", 2, 4}, {{3, 3}, "Line", 2, 3},
                {{3, 4}, "Line", 2}, {{0, 5}, "End", 3}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Line", 1},
                {{3, 5}, "Cross", 1, 1}, {{4, 5}, "Line", 1}, {{5, 5}, "Line", 1, 2}, {{6, 5}, "End", 1},
                {{3, 6}, "Line", 2}, {{3, 7}, "End", 2}});
  // The amber lies in row 6 right under the crossbeam, and most of the row below is missing. Gems
  // cannot fall onto it before parts of the totem are gone.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "aaa.aaa",
                 "###.###"}, {{"a", "_Amber", Amber()}, {"#", "_Missing"}});
  level.GemsRemain("Amber");
}

// Only the bursts out of the barrels reach the totem.
LEVEL(TotemGallery, .spins = 5, .gems = 5,
      .features = "hasTotems hasMissingReels hasMissingSquares hasBarrelsOfFun hasAmber",
      .stars = {200000, 800000, 1600000}) {
  // Column 5 is missing from top to bottom, which cuts off the five squares that remain in column
  // 6, rows 2 to 6. The totem fills exactly those.
  level.Picture("_Missing", {".....XX",
                             ".....XX",
                             ".....X.",
                             ".....X.",
                             ".....X.",
                             ".....X.",
                             ".....X.",
                             ".....XX"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  level.Placement(Barrel("BarrelMix"), {1, 2, 2, 2, 2, 2, 2, 2});
  // Each of the five colours is in the mix twice, as bursting amber and as a gem with the same
  // burst. Both must be horizontal, since a vertical wave would stay on the near side of the
  // missing column.
  AmberInBarrels(level, 5, Amber().Bursting(Specials::HorizontalSplash))
      .Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash));
  level.Totems({{{6, 2}, "End", 4, 3}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1},
                {{6, 6}, "End", 2, 1}});
  level.TriggerEvents(1);
}

LEVEL(AmberBlockade, .spins = 6, .gems = 5, .features = "hasTotems hasMissingSquares hasPatternGems hasAmber",
      .stars = {250000, 600000, 1200000}) {
  level.MissingSquares("_Missing");
  level.Totems({{{2, 5}, "End", 3, 4}, {{3, 5}, "Line", 1, 1}, {{4, 5}, "End", 1, 2}});
  // Row 5 is shut: amber in columns 0, 1, 5 and 6, and the totem in columns 2 to 4. All five rings
  // lie below it and are stones, so a way has to be opened before they can be hit.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".a...a.",
                 "aa...aa",
                 ".r.r.r.",
                 "#.r.r.#"}, {{"r", "_Rings", MarsStone().Ringed()}, {"a", "_Amber", Amber()}, {"#", "_Missing"}});
  level.GemsRemain("Ring").Verb("");
}

LEVEL(PuzzlingBridges, .spins = 6, .gems = 4, .features = "hasTotems hasBarrelsOfFun hasMissingSquares hasMissingReels",
      .stars = {50000, 1000000, 2000000}) {
  level.MissingReels("Reel_0_3_6_Large");
  level.MissingSquares("_Missing");
  // Both totems run the full width, in rows 4 and 7, while the picture draws only rows 0 to 6.
  level.Totems({{{0, 4}, "End", 3}, {{1, 4}, "Line", 1, 2}, {{2, 4}, "Line", 1, 2}, {{3, 4}, "Line", 1},
                {{4, 4}, "Line", 1, 2}, {{5, 4}, "Line", 1, 2}, {{6, 4}, "End", 1}});
  level.Totems({{{0, 7}, "End", 3}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "Line", 1},
                {{4, 7}, "Line", 1, 2}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1}});
  // The stones stand in columns 0, 3 and 6, the three without reels, each right on top of a totem
  // part. The missing squares in row 5 lie in the same columns, under the upper totem.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 "s..s..s",
                 ".......",
                 "#..#..#",
                 "s..s..s"}, {{"s", "_Stones", MarsStone(1)}, {"#", "_Missing"}});
  level.TriggerEvents(2);
}
