// Land 70, a dig in a volcanic cave: totems and torches, coloured barrels, lava and cobwebs.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"

// Builds the levels of one land, each LEVEL giving its board, spins and star scores in the header
// and then filling in the board. A body cuts the board to shape, lays pieces and mixes, and ends
// with the call that sets its goal, such as TriggerEvents, ClearPatterns, GemsRemain or GetGem.
// Cells are {column, row} counted from 0 at the top left, on 7 by 8 squares, or 6 by 7 with
// Board::Regular. Patterns, mixes and entries find each other by their strings alone, so a name
// has to change everywhere in its level at once. The helpers at the top serve several levels, and
// CoverTotems depends on being called after the totems are laid.
MODULE(Levels_Land70)

namespace {

// Both switch levels hand this to ReturningSwitch, and MoltenSwitch also looks for it as a skin
// variant to find its switch again, so the two uses must stay the same string.
constexpr const char* kToggle = "Switch1_Toggle";

// Keeps the colour of the gem, and leaves what the level spawns on a break.
PieceData BarrelOfGem() { return With(Specials::ColorBarrels).IsGemSpawner(); }

// A totem across row 4, whose ends start in these stages.
void TotemWall(Level& level, int left, int right) {
  // The first number after the type is the way the piece faces: an End is 3 at the left, 1 at the
  // right, 4 at the top and 2 at the bottom, and a Line here is 1 because it runs across. The last
  // number is the starting stage. Seven pieces span the full width of the large board, so this
  // does not fit Board::Regular.
  level.Totems({{{0, 4}, "End", 3, left},
                {{1, 4}, "Line", 1, 2},
                {{2, 4}, "Line", 1, 2},
                {{3, 4}, "Line", 1, 1},
                {{4, 4}, "Line", 1, 2},
                {{5, 4}, "Line", 1, 3},
                {{6, 4}, "End", 1, right}});
}

// The cells of the entries so far, which lay totems, need three matches once those are gone.
void CoverTotems(Level& level) {
  // Walks the list as it stands at the moment of the call. A totem laid afterwards would get no
  // coverage, and any other entry already in the list would get it too, so the callers place this
  // between their Totems calls and their Picture.
  for (const Value& entry : As<std::vector<Value>>(level.Properties()["additionalInitialPatterns"])) {
    // The coverage goes into the totem's own entry instead of a second entry for the same cells.
    Change(Coverage(3)).ApplyTo(entry);
  }
}

}  // namespace

LEVEL(TorchTriad, .board = Board::Regular, .spins = 2, .gems = 5, .features = "hasTorches",
      .stars = {5000, 15000, 30000}) {
  // The missing column and the missing reel go together, and leave five columns with the torches
  // placed evenly about column 2.
  level.MissingSquares("Column_5");
  level.MissingReels("Reel_5");
  level.Torches({{{0, 2}, 1}, {{2, 4}, 2}, {{4, 2}, 1}});
  level.GemsRemain("Torch");
}

LEVEL(ThreeOfAKind, .title = "Three of a Kind", .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasTotems",
      .stars = {100000, 250000, 500000}) {
  // Each Totems call lays one whole totem, here two pieces side by side. The three calls match the
  // 3 given to TriggerEvents below, so a totem added or removed means changing that number.
  level.Totems(ByNumber, {{{0, 6}, "End", 3, 2}, {{1, 6}, "End", 1, 4}});
  level.Totems(ByNumber, {{{2, 3}, "End", 3, 3}, {{3, 3}, "End", 1, 4}});
  level.Totems(ByNumber, {{{4, 6}, "End", 3, 4}, {{5, 6}, "End", 1, 2}});
  level.TriggerEvents(3);
}

LEVEL(WallTorches, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasTorches",
      .stars = {100000, 350000, 700000}) {
  // This form of Picture names one pattern and marks its cells with X. The marks leave four open
  // squares in the outer columns, {0, 1}, {0, 4}, {5, 2} and {5, 5}, and the torches below stand
  // in exactly these, so the two have to be moved together.
  level.Picture("_MissingSquares", {"X....X",
                                    ".....X",
                                    "X.....",
                                    "X....X",
                                    ".....X",
                                    "X.....",
                                    "X....X"});
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_5");
  level.Torches({{{0, 1}, 1}, {{0, 4}, 2}, {{5, 2}, 1}, {{5, 5}, 3}});
  level.GemsRemain("Torch");
}

// The third torch stands under the totem.
LEVEL(BlockedTorch, .spins = 3, .gems = 5, .features = "hasTorches hasTotems", .stars = {75000, 600000, 1200000}) {
  level.Pattern("_MissingSquares", {{0, 7}, {6, 7}});
  level.MissingSquares("_MissingSquares");
  level.Torches({{{1, 3}, 1}, {{3, 7}, 2}, {{5, 3}, 1}});
  level.Totems(ByNumber, {{{2, 6}, "End", 3, 4}, {{3, 6}, "Line", 1, 2}, {{4, 6}, "End", 1, 1}});
  // One totem and one set of torches make 2, whereas the three torches are not counted one by one.
  level.TriggerEvents(2);
}

// Five totems, with only two spins.
LEVEL(TotemBlockade, .spins = 2, .gems = 3, .features = "hasTotems hasSteel", .stars = {150000, 450000, 900000}) {
  // This form of Picture takes a legend: the characters, a pattern name, and the piece to lay
  // there. The bottom row is laid with Nothing so that it starts empty.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "ooooooo"}, {{"#", "_Steel", Steel()}, {"o", "_OpenSpace", Nothing}});
  // A picture may have fewer rows than the board. This single row marks columns 0 and 6 for the
  // reels.
  level.Picture("_Reel", {"X.....X"});
  level.MissingReels("_Reel");
  level.Totems(ByNumber, {{{1, 0}, "End", 4, 3}, {{1, 1}, "Line", 2, 2}, {{1, 2}, "End", 2, 1}});
  level.Totems(ByNumber, {{{2, 3}, "End", 3, 4}, {{3, 3}, "Line", 1, 2}, {{4, 3}, "End", 1, 1}});
  level.Totems(ByNumber, {{{5, 0}, "End", 4, 4}, {{5, 1}, "Line", 2, 2}, {{5, 2}, "End", 2, 1}});
  level.Totems(ByNumber, {{{1, 6}, "End", 3, 2}, {{2, 6}, "End", 1, 1}});
  level.Totems(ByNumber, {{{4, 6}, "End", 3, 2}, {{5, 6}, "End", 1, 1}});
  level.TriggerEvents(5);
}

// The torches lie on top of the totems.
LEVEL(LayeredPuzzles, .spins = 5, .gems = 5, .features = "hasTotems hasSteel", .stars = {400000, 1600000, 3200000}) {
  // The torches fill row 6 directly above the four totem pieces in row 7, column for column.
  level.Torches({{{0, 6}, 3}, {{1, 6}, 2}, {{5, 6}, 1}, {{6, 6}, 4}});
  level.Totems({{{0, 7}, "End", 3, 1, "Totem1"}, {{1, 7}, "End", 1, 2, "Totem3"}});
  level.Totems({{{5, 7}, "End", 3, 4, "Totem4"}, {{6, 7}, "End", 1, 2, "Totem6"}});
  // Two totems and the set of torches make 3.
  level.TriggerEvents(3);
}

// Orange comes only in barrels, and counts once it is out of them.
LEVEL(CitrineBarrels, .spins = 5, .gems = 6, .features = "hasBarrelsOfFun hasOrangeGems",
      .stars = {25000, 400000, 800000}) {
  // The barrels below refer to this mix by name through SpawnTypes, and it holds nothing but
  // orange, so an orange barrel cannot give another colour.
  level.Mix("Orange").Delay(0).Each({Orange}, PieceData().Weight(11));
  // The barrel entry weighs 10 against 11 for the plain colours, so it is slightly rarer than any
  // one of them. Plain orange is left out, since listing it here would let it arrive without a
  // barrel.
  level.BoardPieceMix()
      .Each({Orange}, BarrelOfGem().SpawnTypes("Orange").Weight(10))
      .Each({1, 2, 3, 4, 5}, PieceData().Weight(11));
  // A barrel is orange as well, so the filter asks for pieces that are not spawners. Without it
  // the barrels themselves would match the goal.
  level.GetGem(20, "Orange").Filter(Gem(Orange).With("isGemSpawner", false)).Verb("");
}

LEVEL(LateralTotems, .spins = 9, .gems = 5, .features = "hasTotems hasBarrelsOfFun hasMissingSquares hasMissingReels",
      .stars = {500000, 1200000, 2400000}, .expectedScore = 100000) {
  // Only {0, 0}, {0, 1} and {6, 5} to {6, 7} stay open in the outer columns, and the two totems
  // fill those five squares exactly.
  level.Picture("_MissingSquares", {"......X",
                                    "......X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X......",
                                    "X......",
                                    "X......"});
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_6_Large");
  // The mix is named here before it is filled on the next line. Other levels do it the other way
  // round, as the tie is the name and not the order.
  FallingBarrels(level, 5, "Bursts");
  level.Mix("Bursts").Delay(0).Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("Horizontal Splash "));
  level.Totems(ByType, {{{0, 1}, "End", 2, 1}, {{0, 0}, "End", 4, 4}});
  level.Totems({{{6, 5}, "End", 4, 3, "Totem2_End1"},
                {{6, 6}, "Line", 2, 1, "Totem2_Line"},
                {{6, 7}, "End", 2, 4, "Totem2_End2"}});
  level.TriggerEvents(2);
}

// Under the totem lie barrels full of wilds.
LEVEL(CoveredBarrels, .spins = 10, .gems = 5, .features = "hasTotems hasCoverage",
      .stars = {400000, 1900000, 3800000}) {
  // This decides what the barrels below turn into, as BarrelOfGem carries no contents of its own.
  level.SpawnGemOnBreak().Add(Gem(Wild).Name("Wild"));
  TotemWall(level, 2, 3);
  level.Put("Fill_Bottom_3_Large", BarrelOfGem().MatchRequirement(3));
  level.ClearPatterns();
}

LEVEL(LithicShelves, .spins = 3, .gems = 4,
      .features = "hasTotems hasStones hasTorches hasBarrelsOfFun hasMissingReels",
      .stars = {500000, 4500000, 9000000}) {
  level.MissingReels("Reel_0_6_Large");
  // The four colours match the level's .gems = 4 and weigh the same, so a broken barrel favours
  // none of them.
  level.SpawnGemOnBreak().Each({1, 2, 3, 4}, PieceData().Weight(11));
  level.Totems({{{1, 4}, "End", 4, 4, "Totem1_End2"},
                {{1, 5}, "Line", 2, 1, "Totem1_Line1"},
                {{1, 6}, "Line", 2, 1, "Totem1_Line1"},
                {{1, 7}, "End", 2, 1, "Totem1_End1"}});
  level.TotemMixes("Line", 2, "Totem1_Line2", 1);
  level.Totems({{{5, 4}, "End", 4, 4, "Totem2_End2"},
                {{5, 5}, "Line", 2, 1, "Totem2_Line1"},
                {{5, 6}, "Line", 2, 1, "Totem2_Line2"},
                {{5, 7}, "End", 2, 3, "Totem2_End1"}});
  level.Torches({{{0, 3}, 1}, {{6, 3}, 2}});
  // Barrels and stones alternate between the two totems, in rows 3 to 6. The two barrels in the
  // bottom corners stand behind the totems in columns 1 and 5, with a torch at the head of each
  // outer column. That makes eight barrels for the goal.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..bbb..",
                 "..###..",
                 "..bbb..",
                 "..###..",
                 "b.....b"}, {{"#", "_Stone", Stone()}, {"b", "_Barrels", BarrelOfGem()}});
  level.GemsRemain("Barrel").Filter(With(Specials::ColorBarrels));
}

LEVEL(LavaPlay, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasLava hasCoverage",
      .stars = {250000, 575000, 1150000}) {
  level.MissingReels("Reel_0_5");
  level.Put("_Lava", Lava());
  level.Put("_Coverage", Coverage());
  level.ClearPatterns();
}

LEVEL(FloodedRoom, .spins = 7, .gems = 5, .features = "hasTotems hasLava", .stars = {100000, 700000, 1400000}) {
  level.SpreadSpeed("Lava", {2});
  level.Totems(ByNumber, {{{1, 7}, "End", 3, 1}, {{2, 7}, "End", 1, 2}});
  level.Totems(ByNumber, {{{4, 7}, "End", 3, 2}, {{5, 7}, "End", 1, 1}});
  level.Put("_Lava", Lava());
  // Only the two totems count here. The lava is in the way but is no part of the goal.
  level.TriggerEvents(2);
}

// Totems and stones are the chamber's roof.
LEVEL(LavaChamber, .spins = 9, .gems = 5, .features = "hasTotems hasLava hasStones",
      .stars = {100000, 1500000, 3000000}) {
  level.Totems(ByNumber, {{{1, 4}, "End", 3, 1}, {{2, 4}, "End", 1, 2}});
  level.Totems(ByNumber, {{{4, 4}, "End", 3, 2}, {{5, 4}, "End", 1, 3}});
  // A character may appear in more than one legend entry: L is in both "L" and "~L", so those
  // three cells get lava and coverage, while ~ gets coverage alone. In row 4 the ~ cells, columns
  // 1, 2, 4 and 5, are the very cells of the totems, and the rocks fill the gaps between them.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "#~~#~~#",
                 ".......",
                 ".~~~~~.",
                 ".~LLL~."}, {{"L", "_Lava", Lava()}, {"~L", "_Coverage", Coverage()}, {"#", "_Stone", Rock(2)}});
  level.ClearPatterns();
}

// The torches are a cup with lava in it and under it.
LEVEL(TorchContainers, .board = Board::Regular, .spins = 10, .gems = 4, .features = "hasTorches hasLava",
      .stars = {1000000, 2000000, 4000000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{1, 4}, 1}, {{2, 5}, 2}, {{3, 5}, 2}, {{4, 4}, 3}});
  // The lava in row 4 lies between the outer torches and on top of the inner two, and the rest
  // lies right below those in row 6. "_Missing" has no piece in the legend, since it only names
  // cells for the MissingSquares call above.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "..LL..",
                 "......",
                 "-.LL.-"}, {{"L", "_Lava", Lava()}, {"-", "_Missing"}});
  level.GemsRemain("Lava.singular").Verb("Remove");
}

LEVEL(LavaFlow, .spins = 7, .gems = 4, .features = "hasTotems hasLava", .stars = {100000, 1500000, 3000000}) {
  level.MissingSquares("_Missing");
  level.Totems(ByNumber, {{{0, 6}, "End", 3, 4}, {{1, 6}, "Line", 1, 1}, {{2, 6}, "End", 1, 2}});
  level.Totems(ByNumber, {{{4, 6}, "End", 3, 1}, {{5, 6}, "Line", 1, 2}, {{6, 6}, "End", 1, 1}});
  // Each half of the lava in row 7 is roofed by a totem of the same three columns, and the missing
  // squares in column 3 part the halves. Neither totem opens the way to the other side's lava.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...-...",
                 "LLL-LLL"}, {{"L", "_Lava", Lava()}, {"-", "_Missing"}});
  level.GemsRemain("Lava.singular").Verb("Remove");
}

LEVEL(CreepyCobwebs, .board = Board::Regular, .spins = 9, .gems = 6, .features = "hasCoverage hasMissingSquares",
      .stars = {100000, 400000, 800000}) {
  level.Cobwebs();
  level.MissingSquares("Row_0_6");
  level.Put("_Pattern", Coverage());
  level.ClearPatterns();
}

// The cobwebs grow in the empty space under the totem, and no further.
LEVEL(HiddenAlcove, .spins = 7, .gems = 4, .features = "hasTotems hasCoverage hasMissingSquares",
      .stars = {200000, 900000, 1800000}) {
  level.Cobwebs();
  level.MissingSquares("RainbowCycle_Makers");
  TotemWall(level, 2, 3);
  // The bottom row is where the webbing starts, and the rows from 5 down are laid with Nothing to
  // give it room to grow.
  level.Put("Row_7_Large", Coverage());
  level.Put("Fill_Bottom_3_Large", Nothing);
  // Marks the totem's row as closed to spreading patterns. Without it the cobwebs could grow
  // through row 4 into the upper board and add to what must be cleared.
  level.Put("Row_4_Large", PieceData().SpreadingPatternsDeadzones());
  level.ClearPatterns();
}

LEVEL(TheArtifact, .spins = 7, .gems = 5, .features = "hasTotems hasCoverage hasMissingSquares",
      .stars = {200000, 2500000, 5000000}) {
  level.Cobwebs();
  level.MissingSquares("Row_7_Large");
  // Two bent totems close round the square {3, 3}: this one covers its left and upper sides, and
  // the next its right and lower sides. A Curve is numbered by its corner, 4 for top left and 2
  // for bottom right.
  level.Totems(ByNumber, {{{2, 3}, "End", 2, 4}, {{2, 2}, "Curve", 4, 1}, {{3, 2}, "End", 1, 2}});
  level.Totems(ByNumber, {{{3, 4}, "End", 3, 1}, {{4, 4}, "Curve", 2, 2}, {{4, 3}, "End", 4, 1}});
  level.Put("_Pattern", Coverage());
  level.ClearPatterns();
}

LEVEL(Dusting, .spins = 9, .gems = 4, .features = "hasTotems hasStones hasOrangeGems hasMissingSquares",
      .stars = {1000000, 2500000, 5000000}) {
  // Two of these patterns, "_Pattern" and "_Stone", get their pieces from the Put calls further
  // down. "_Pattern2" gets its coverage here and an orange gem later, so its two cells hold both.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...#...",
                 ".......",
                 "3.....3",
                 "--...--",
                 "--222--"}, {{"3", "_Pattern2", Coverage(3)}, {"-", "_Missing"}, {"2", "_Pattern"}, {"#", "_Stone"}});
  level.Cobwebs();
  level.MissingSquares("_Missing");
  level.Put("_Pattern2", Gem(Orange).Specials(Specials::VerticalSplash));
  // With the next but one, this shuts in the orange gems at {6, 5} and {0, 5}: each has a totem
  // piece above it, another beside it and a missing square below. The totem between them spans the
  // three open squares of row 6, over the coverage in row 7.
  level.Totems({{{5, 4}, "Curve", 4, 3, "Totem2b"},
                {{6, 4}, "End", 1, 3, "Totem2c"},
                {{5, 5}, "End", 2, 2, "Totem2d"}});
  level.Totems({{{2, 6}, "End", 3, 2, "Totem3a"}, {{3, 6}, "Line", 3, 1, "Totem3b"}, {{4, 6}, "End", 1, 3, "Totem3c"}});
  level.Totems({{{1, 4}, "Curve", 1, 1, "Totem4b"},
                {{0, 4}, "End", 3, 1, "Totem4c"},
                {{1, 5}, "End", 2, 2, "Totem4d"}});
  level.Put("_Pattern", Coverage(2));
  level.Put("_Stone", Rock(2));
  level.ClearPatterns();
}

LEVEL(DecayingPuzzle, .spins = 5, .gems = 5, .features = "hasTorches hasTotems hasCoverage hasMissingSquares",
      .stars = {75000, 550000, 1100000}) {
  level.Cobwebs();
  level.MissingSquares("_Missing");
  level.Totems(ByNumber, {{{2, 2}, "End", 4, 4}, {{2, 3}, "Line", 2, 1}, {{2, 4}, "End", 2, 4}});
  level.Totems(ByNumber, {{{1, 7}, "End", 3, 1}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "End", 1, 1}});
  level.Torches({{{5, 1}, 2}, {{5, 6}, 1}});
  // The diagonal crosses pieces laid above: {5, 1} also holds a torch, and {2, 4} the lower end of
  // the upright totem. Moving either changes which webbed cells are blocked at the start.
  level.Picture({"......~",
                 ".....~.",
                 "....~..",
                 "...~...",
                 "..~...."}, {{"~", "_Pattern", Coverage()}});
  level.ClearPatterns();
}

LEVEL(BurnedWebbing, .spins = 8, .gems = 5, .features = "hasBarrelsOfFun hasLava", .stars = {300000, 500000, 1000000}) {
  level.Cobwebs();
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Put("_Lava", Lava());
  level.Put("_Pattern", Coverage());
  // Lava is the only entry, so its weight changes nothing and whatever is drawn from this mix is
  // lava.
  level.Mix("LavaMix").Delay(0).Add(Lava().Name("Lava").Weight(12));
  FallingBarrels(level, 5, "LavaMix");
  level.ClearPatterns();
}

LEVEL(Potsherds, .spins = 5, .gems = 4, .features = "hasBarrelsOfFun hasCoverage hasTotems",
      .stars = {1000000, 6500000, 13000000}) {
  level.Cobwebs();
  FallingBarrels(level, 4, "Bursts");
  MixData bursts = level.Mix("Bursts").Delay(0);
  // Going colour by colour keeps the three splashes of one colour next to each other in the mix.
  // The first of each three goes without AnyOneMatchFlag and the other two carry it, so the order
  // within the chain matters.
  for (int color = Blue; color <= Red; ++color) {
    bursts.Each({color}, With(Specials::HorizontalSplash).Name("Horizontal Splash "))
        .Each({color}, With(Specials::VerticalSplash).Name("Vertical Splash ").AnyOneMatchFlag())
        .Each({color}, With(Specials::AreaSplash).Name("Area Splash ").AnyOneMatchFlag());
  }
  level.Totems(ByNumber, {{{0, 1}, "End", 4, 1}, {{0, 2}, "End", 2, 4}});
  level.Totems(ByNumber, {{{2, 0}, "End", 3, 4}, {{3, 0}, "End", 1, 4}});
  level.Totems(ByNumber, {{{5, 1}, "End", 4, 1}, {{5, 2}, "Line", 2, 1}, {{5, 3}, "End", 2, 3}});
  level.Totems(ByNumber, {{{6, 4}, "End", 4, 3}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "End", 2, 1}});
  // Comes after the last totem, so all ten totem cells are covered, and before the picture, whose
  // six cells ask for a single layer.
  CoverTotems(level);
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 "..XXX.."}, {{"X", "_Pattern", Coverage()}});
  level.ClearPatterns();
}

// All lava comes out of barrels.
LEVEL(EruptingExcavation, .spins = 8, .gems = 6, .features = "hasBarrelsOfFun hasLava",
      .stars = {50000, 350000, 700000}) {
  // Lava and boulder weigh 12 each, so about half of what the mix gives counts towards the 30 lava
  // asked for.
  level.Mix("LavaMix").Delay(0).Add(Lava().Name("Lava").Weight(12)).Add(Barrel().Name("Boulder").Weight(12));
  FallingBarrels(level, 6, "LavaMix");
  level.GetGem(30, "Lava.singular").Verb("Mine");
}

LEVEL(Caldera, .board = Board::Regular, .spins = 6, .gems = 5,
      .features = "hasBarrelsOfFun hasCoverage hasTotems hasLava", .stars = {500000, 1000000, 2000000}) {
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(5));
  level.Cobwebs();
  FallingBarrels(level, 4, "Wilds");
  level.Mix("Wilds").Delay(0).Add(Gem(Wild).Name("Wild"));
  // Written out in full because TotemWall has seven pieces and this board only six columns.
  level.Totems(ByNumber, {{{0, 4}, "End", 3, 1}, {{1, 4}, "Line", 1, 4}, {{2, 4}, "Line", 1, 4}, {{3, 4}, "Line", 1, 4},
                          {{4, 4}, "Line", 1, 1}, {{5, 4}, "End", 1, 1}});
  // Has to stay below the totem and above the picture, for the two cells in row 3 take plain
  // coverage.
  CoverTotems(level);
  level.Picture({"L....L",
                 "......",
                 "......",
                 "..~~.."}, {{"~", "_Pattern", Coverage()}, {"L", "_Lava", Lava()}});
  level.ClearPatterns();
}

// The chest stands on one of four torches.
LEVEL(TheWayOut, .spins = 7, .gems = 5, .features = "hasTorches hasStones hasChests",
      .stars = {100000, 650000, 1300000}) {
  level.MissingSquares("_Missing");
  AddInColors(level.AddToBoardPieceMix(), 4, "* Vertical", With(Specials::VerticalSplash));
  level.Torches({{{1, 5}, 1}, {{3, 1}, 3}, {{4, 6}, 2}, {{6, 4}, 1}});
  level.Put("_Stones", Rock(2));
  // This is the square right above the torch at {3, 1}, so the two coordinates belong together.
  level.Put({3, 0}, Chest());
  level.GetGem(1, "Chest");
}

// Side levels

// The switch inside the totem pours the lava and then goes, so it must pour all that the goal asks for.
LEVEL(MoltenSwitch, .spins = 10, .gems = 5, .features = "hasSwitches hasLava hasTotems",
      .stars = {400000, 1500000, 3000000}) {
  // The pattern has 2 + 7 + 7 = 16 cells and the goal asks for 15 lava, which leaves one to spare.
  // Taking away two cells would put the goal out of reach of a single pour.
  level.Picture("_Pattern", {".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X",
                             "XXXXXXX",
                             "XXXXXXX"});
  const PieceData toggle = ReturningSwitch(level, "Toggle1", "Switch_Toggle1", kToggle, "Place Lava");
  // Watches the board for more than one lava piece. Before the pour there is none and the switch
  // stays. Once the lava is down the count passes 1, and "RemoveSwitch" runs.
  level.Mix("Switch Remove")
      .Delay(0)
      .Event(Population("greater", 1, With(Specials::Lava)).Patterns("RemoveSwitch").NewDelay(0));
  level.Entry("Place Lava", "_Pattern", Lava()).AddPieces();
  // The entry lays Nothing over the full board, and the filter is what limits it to the switch.
  // Without the filter it would reach the other pieces as well.
  level.Entry("RemoveSwitch", "FullBoardLarge", Nothing).Filter(PieceData().SkinVariant(kToggle));
  // The eight pieces form a closed ring round {3, 3}, where the switch is put below. The corners
  // are Curve 4, 3, 2 and 1, going from the top left down and round to the top right.
  level.Totems({{{2, 2}, "Curve", 4, 3},
                {{2, 3}, "Line", 2, 2},
                {{2, 4}, "Curve", 3, 2},
                {{3, 4}, "Line", 1, 1},
                {{4, 3}, "Line", 2, 3},
                {{4, 4}, "Curve", 2, 1},
                {{3, 2}, "Line", 1, 2},
                {{4, 2}, "Curve", 1, 1}});
  level.Put({3, 3}, toggle);
  level.GetGem(15, "Lava.singular").Verb("Mine");
}

// The switch winds the bombs under the totem up again.
LEVEL(TotemicBombs, .spins = 8, .gems = 5, .features = "hasSwitches hasBombs hasTotems",
      .stars = {150000, 2500000, 5000000}) {
  const PieceData toggle = ReturningSwitch(level, "Toggle1", "Switch_Toggle1", kToggle, "Reload All Bombs");
  // Runs over the whole board but the filter picks out pieces with a countdown, which are set to
  // 5. The bombs start at 3, so the switch gives them more turns than they had at first.
  level.Entry("Reload All Bombs", "FullBoardLarge", PieceData().TurnsToLoss(5))
      .Filter(PieceData().HasCountdown().Retry());
  TotemWall(level, 0, 0);  // its ends never turn
  level.Put("Fill_Bottom_3_Large", Bomb(3));
  level.Put({3, 1}, toggle);
  level.GemsRemain("Bomb").Filter(With(Specials::Valuable | Specials::CantCover));
}

// The totem stands beyond a gap, with a laser for each piece that turns.
LEVEL(LaserRange, .spins = 6, .gems = 5, .features = "hasTotems hasLava", .stars = {450000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  // The laser carries the name of the mix that the next line fills, so both must say "LaserH".
  const PieceData laser = JungleLaser(kAcross, "LaserH");
  level.Mix("LaserH").Delay(0).Each({1, 2, 3, 4}, laser.Name("L"));
  // The pieces in rows 2 and 4 are given no stage. The lasers in the picture stand in rows 1, 3
  // and 5, level with the pieces that have one, so a change of stages here means moving the
  // lasers.
  level.Totems(ByNumber, {{{6, 1}, "End", 4, 1}, {{6, 2}, "Line", 2}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2},
                          {{6, 5}, "End", 2, 3}});
  // Column 5 is missing from top to bottom, and column 6 is open only in rows 1 to 5, which the
  // totem fills. No gem can come to stand next to it.
  level.Picture({".....--",
                 "..L..-.",
                 ".....-.",
                 "..L..-.",
                 ".....-.",
                 "..L..-.",
                 ".....--",
                 ".....--"}, {{"L", "_Lasers", laser}, {"-", "_Missing"}});
  // For the end of the game the same mix name gets a disarmed blue laser, so the name has to
  // follow the one used above.
  level.EndGame().Mix("LaserH").Delay(0).Add(Disarmed(laser).Color(Blue));
  level.TriggerEvents(1);
}
