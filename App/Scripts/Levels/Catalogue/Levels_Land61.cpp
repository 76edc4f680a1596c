// Land 61, a tomb: rings among stones, torches and totems.
#include "App/Scripts/Levels/Recipes.h"

// Describes levels whose goals largely ask for rings. A ring can be a gem made with Ring(), or a
// chest or stone marked with Ringed(), and the goal "Ring" takes in both. Totems come as groups of
// neighbouring pieces, one call for each group, and together with torches and stones they shut in
// the cells that the pictures fill with rings. The cell lists and the pictures therefore have to
// be changed in step. Switches work through entry names, and in one level the switch itself passes
// from mix to mix.
MODULE(Levels_Land61)

namespace {

constexpr const char* kToggle = "EgyptSwitch_Toggle";

}  // namespace

LEVEL(CollectingRings, .board = Board::Regular, .spins = 2, .gems = 5, .stars = {10000, 330000, 660000}) {
  // Eight rings, laid out in the shape of a ring. GemsRemain is given no number, so the picture
  // can change without a count to adjust.
  level.Picture({"......",
                 "......",
                 "..XX..",
                 ".X..X.",
                 ".X..X.",
                 "..XX.."}, {{"X", "_Rings", Ring()}});
  level.GemsRemain("Ring");
}

// Rings fall with the gems; the board starts without any.
LEVEL(FallingRings, .spins = 5, .gems = 6, .features = "hasRings", .stars = {25000, 450000, 1800000}) {
  AddInColors(level.AddToBoardPieceMix(), 6, "*Rings", Ring().Weight(2));
  level.Put("FullBoardLarge", PieceData().Icon(""));
  level.GetGem(20, "Ring");
}

LEVEL(LightingTheWay, .spins = 8, .gems = 6, .features = "hasTorches", .stars = {100000, 1750000, 3500000}) {
  SharedTorches(level, 2, {{{1, 1}, 1, 1}, {{5, 1}, 2, 1}, {{1, 6}, 1, 2}, {{5, 6}, 1, 2}});
  level.GemsRemain("Torch");
}

// The torches are the doors of the tomb.
LEVEL(Entombed, .spins = 7, .gems = 4, .features = "hasTorches hasStones hasPatternGems hasMissingReels",
      .stars = {100000, 900000, 1800000}, .expectedScore = 100000) {
  level.MissingReels("Reel_2_3_4_Large");
  // The row of rings is shut in: these torches close its two ends, and the stones in rows 2 and 4
  // lie above and below it.
  level.Torches({{{1, 3}, 1}, {{5, 3}, 1}});
  level.Picture({".......",
                 ".......",
                 "..###..",
                 "..ooo..",
                 "..###.."}, {{"#", "_Stones", Stone(3)}, {"o", "_Rings", Ring()}});
  level.GemsRemain("Ring");
}

// A chest stands on each torch, and counts as a ring.
LEVEL(TorchlitTreasure, .spins = 6, .gems = 6, .features = "hasTorches hasChests hasPatternGems hasStones",
      .stars = {20000, 200000, 400000}) {
  // The three chests supply three of the ten rings asked for, so seven have to come from this mix.
  level.AddToBoardPieceMix().Each({1, 2, 3, 4, 5}, Ring().Name("Rings").Weight(0.75));
  SharedTorches(level, 2, {{{1, 1}, 1, 1}, {{5, 2}, 2, 1}, {{3, 6}, 1, 2}});
  // Each chest is one cell above a torch, as {5, 1} is over {5, 2}. A torch that moves must take
  // its chest along.
  for (const Place cell : {Place{1, 0}, {5, 1}, {3, 5}}) level.Put(cell, Chest().Ringed());
  level.Put("_Stones", Stone(2).Icon(""));
  level.GetGem(10, "Ring");
}

LEVEL(MiniTotems, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasTotems",
      .stars = {20000, 250000, 500000}) {
  // One call makes one totem, and the goal of 5 events matches the five calls. In the upright
  // pairs the upper End has 4 as its first number and the lower one 2; in the flat pair the left
  // has 3 and the right 1.
  level.Totems({{{1, 1}, "End", 4, 2}, {{1, 2}, "End", 2, 1}});
  level.Totems({{{4, 1}, "End", 4, 2}, {{4, 2}, "End", 2, 1}});
  level.Totems({{{1, 4}, "End", 4, 2}, {{1, 5}, "End", 2, 4}});
  level.Totems({{{4, 4}, "End", 4, 4}, {{4, 5}, "End", 2, 1}});
  level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "End", 1, 4}});
  level.TriggerEvents(5);
}

// The rings lie in the corners behind the totems.
LEVEL(HiddenGold, .board = Board::Regular, .spins = 8, .gems = 4,
      .features = "hasTotems hasMissingSquares hasMarkedGems", .stars = {100000, 1000000, 2000000}) {
  level.Pattern("_Rings", {{0, 5}, {0, 6}, {5, 5}, {5, 6}});
  level.MissingSquares("Row_0");
  // Runs from {0, 4} to {1, 4} and down to {1, 6}, which walls off the rings at {0, 5} and {0, 6}.
  // The next call mirrors it for column 5.
  level.Totems({{{0, 4}, "End", 3, 2}, {{1, 4}, "Curve", 1, 4}, {{1, 5}, "Line", 2, 1}, {{1, 6}, "End", 2, 4}});
  level.Totems({{{5, 4}, "End", 1, 4}, {{4, 4}, "Curve", 4, 1}, {{4, 5}, "Line", 2, 3}, {{4, 6}, "End", 2, 1}});
  level.Put("_Rings", Ring());
  level.GemsRemain("Ring");
}

LEVEL(TreasureAltar, .spins = 5, .gems = 5, .features = "hasTotems hasMissingSquares hasMarkedGems",
      .stars = {15000, 300000, 600000}) {
  level.Totems({{{2, 2}, "End", 3, 2}, {{3, 2}, "Line", 1, 4}, {{4, 2}, "End", 1, 2}});
  level.Totems({{{1, 5}, "End", 4, 2}, {{1, 6}, "Curve", 3, 1}, {{2, 6}, "Line", 1, 2}, {{3, 6}, "End", 1, 3}});
  level.Totems({{{5, 4}, "End", 4, 3}, {{5, 5}, "Line", 2, 1}, {{5, 6}, "End", 2, 3}});
  // The three rings rest on the flat totem in row 2. The two ringed stones count as well, so five
  // pieces have to go.
  level.Picture({".......",
                 "..ooo..",
                 ".......",
                 "...#...",
                 ".......",
                 "..#...."}, {{"o", "_Rings", Ring()}, {"#", "_Stone", Stone(1).Ringed()}});
  level.GemsRemain("Ring");
}

LEVEL(PyramidOfTheRing, .spins = 6, .gems = 4, .features = "hasTotems hasMissingSquares hasMarkedGems",
      .stars = {50000, 900000, 1800000}) {
  level.Totems({{{3, 1}, "End", 4, 3}, {{2, 2}, "End", 3, 4}, {{3, 2}, "T", 2, 2}, {{4, 2}, "End", 1, 2}});
  level.Totems({{{1, 4}, "End", 3, 2}, {{2, 4}, "End", 1, 3}});
  level.Totems({{{4, 4}, "End", 3, 1}, {{5, 4}, "End", 1, 4}});
  level.Totems({{{0, 6}, "End", 3, 2}, {{1, 6}, "End", 1, 4}});
  level.Totems({{{5, 6}, "End", 3, 4}, {{6, 6}, "End", 1, 2}});
  // The top ring rests on the totem at {3, 1}, the ringed stone at {3, 4} lies between two totems,
  // and stone, ring and stone fill row 6 between two more.
  level.Picture({"...o...",
                 ".......",
                 ".......",
                 ".......",
                 "...#...",
                 ".......",
                 "..#o#.."}, {{"o", "_Rings", Ring()}, {"#", "_Stone", Stone(1).Ringed()}});
  level.GemsRemain("Ring");
}

// The switch under the stones marks the gems above them as rings.
LEVEL(Mastaba, .spins = 8, .gems = 5, .features = "hasStones hasPatternGems hasSwitches hasTorches",
      .stars = {50000, 1250000, 2500000}) {
  level.Picture({".......",
                 ".......",
                 ".ooooo.",
                 "..ooo..",
                 ".......",
                 "..111..",
                 ".22.22.",
                 "33...33"},
                {{"1", "_Layer1", Stone(1)}, {"2", "_Layer2", Stone(1)}, {"3", "_Layer3", Stone(2)}, {"o", "_Rings"}});
  // "_Rings" has five cells in row 2 and three in row 3, so one use of the switch brings up to
  // eight rings, and the goal of 16 takes at least two.
  level.Entry("Refill", "_Rings", Ring()).AddPieces();
  level.Put({3, 7}, ReturningSwitch(level, "TurnOn1", "Switch_On0", kToggle, "Refill"));
  level.Torches({{{0, 4}, 1}, {{6, 4}, 1}});
  // Redefines the entry for the end game with a plain piece, so a switch set off then brings no
  // rings.
  level.EndGame().Entry("Refill", "BigEmptyPattern", PieceData()).AddPieces();
  level.GetGem(16, "Ring").Filter(Ring().SpreadSpecials(0));
}

// The switch on top turns three pieces of the lighthouse at once, and goes with it.
LEVEL(Pharos, .spins = 9, .gems = 5, .features = "hasPatternGems hasTotems hasSwitches hasStones",
      .stars = {50000, 425000, 850000}, .expectedScore = 100000) {
  // The letters follow the order of the Totems list below: b, c and e are its second, third and
  // fifth pieces, at {2, 4}, {3, 3} and {4, 4}.
  const Value turns = GetTotemRotatePatterns({"Totem1b", "Totem1c", "Totem1e"});
  level.Put({3, 0}, ReturningSwitch(level, "Toggle1", "Switch1", kToggle, turns));
  level.Entry("RemoveSwitch", {3, 0}, Nothing);
  level.Totems({{{2, 5}, "End", 2, 2},
                {{2, 4}, "Curve", 4, 1},
                {{3, 3}, "End", 4, 2},
                {{3, 4}, "T", 2},
                {{4, 4}, "Curve", 1, 3},
                {{4, 5}, "End", 2, 2}}, "RemoveSwitch");
  // The last argument repeats the piece's first number from the list above: 4 for {2, 4}, 4 for
  // {3, 3} and 1 for {4, 4}. Keep the two in step.
  level.Entries(MakeTotemRotatePatterns("Curve", "Totem1b", "Spot_2_4_Large", 4, 4));
  level.Entries(MakeTotemRotatePatterns("End", "Totem1c", "Spot_3_3_Large", 4, 4));
  level.Entries(MakeTotemRotatePatterns("Curve", "Totem1e", "Spot_4_4_Large", 4, 1));
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...o...",
                 "..#o#..",
                 "..###.."}, {{"#", "_Layer1", Stone(2)}, {"o", "_Rings", Stone().Ringed()}});
  level.GemsRemain("Ring");
}

// Side levels

// Totems and stones make the ring, and the coverage lies under the totems.
LEVEL(OneBigRing, .board = Board::Regular, .spins = 9, .gems = 5, .features = "hasSwitches hasStones hasCoverage",
      .stars = {100000, 900000, 1800000}) {
  level.Totems(ByNumber, {{{5, 3}, "End", 4, 1}, {{5, 4}, "End", 2, 4}});
  level.Totems(ByNumber, {{{2, 1}, "End", 3, 4}, {{3, 1}, "End", 1, 4}});
  level.Totems(ByNumber, {{{0, 3}, "End", 4, 3}, {{0, 4}, "End", 2, 3}});
  level.Totems(ByNumber, {{{2, 6}, "End", 3, 1}, {{3, 6}, "End", 1, 3}});
  // The eight coverage cells are exactly the cells of the four totems above, so a totem that moves
  // needs its coverage moved too. The goal looks at the coverage, not at the stones.
  level.Picture({"......",
                 "..~~..",
                 ".#..#.",
                 "~....~",
                 "~....~",
                 ".#..#.",
                 "..~~.."}, {{"#", "_Stones", Stone(2)}, {"~", "_Patterns", Coverage(3)}});
  level.ClearPatterns();
}

// The switch brings stones, then torches, then bombs, and only from the fourth time on rings.
LEVEL(61_Side4, .title = "Cursed Switch", .spins = 9, .gems = 5,
      .features = "hasPatternGems hasSwitches hasStones hasBombs", .stars = {75000, 850000, 1700000}) {
  level.Picture({".......",
                 ".t...t.",
                 "..+.+..",
                 ".b#.#b.",
                 "..+#+..",
                 ".t...t."}, {{"#", "_Stones"}, {"t", "_Torches"}, {"+", "_TorchStones"}, {"b", "_StoneBombs"}});
  // The second argument names the mix for the next switch, the third what this one brings. The
  // switch at {3, 3} brings "Stones" and leads to "Switch1", this one leads to "Switch2", and so
  // on.
  level.Mix("Switch1").Add(Switch(kToggle, "Switch2", {"TorchSet", "TorchStones"}).Name("next switch"));
  level.Mix("Switch2").Add(Switch(kToggle, "Switch3", "StoneBombs").Name("next switch"));
  // Names its own mix as the next one, so the switch goes on bringing rings for the rest of the
  // level.
  level.Mix("Switch3").Add(Switch(kToggle, "Switch3", "Rings").Name("next switch"));
  // The filter limits the stones to plain gems. The later stones, bombs and rings have it too, but
  // not the torches, which take their cells whatever stands there.
  level.Entry("Stones", "_Stones", Stone(1)).Filter(With(0)).AddPieces();
  level.Entry("TorchSet", "_Torches", "Torch1_stage1").AddPieces();
  level.Entry("TorchStones", "_TorchStones", Stone(1)).Filter(With(0)).AddPieces();
  level.Entry("StoneBombs", "_StoneBombs", Stone(1).TurnsToLoss(21)).Filter(With(0)).AddPieces();
  level.Entry("Rings", "FullBoardLarge", Ring()).Filter(With(0));
  level.TotemMixes("Torch", 4, "Torch1", 1);
  // Takes the number of torches from the picture, four at present, so the picture has to be drawn
  // before this call.
  level.TotemDriver(1, level.CellsOf("_Torches").Count());
  level.Put({3, 3}, Switch(kToggle, "Switch1", "Stones"));
  level.GetGem(20, "Ring");
}

// A vein of soft stones with rings runs through hard ones.
LEVEL(DiggingForRings, .spins = 8, .gems = 5, .features = "hasPatternGems hasStones",
      .stars = {50000, 400000, 800000}) {
  // The vein has seven stones, from {1, 4} to {4, 7}, and each touches the next by a side. The
  // cells marked 2 and 3 get the same Stone(2).
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "2oo2222",
                 "22oo222",
                 "333oo33",
                 "3333o33"},
                {{"o", "_RingPath", Stone().Ringed()}, {"2", "_StoneHit2", Stone(2)}, {"3", "_StoneHit3", Stone(2)}});
  level.GemsRemain("Ring");
}
