// Land 83, a sealed temple, in its first levels: torches, totems and elevators.
#include "App/Scripts/Levels/Recipes.h"

MODULE(Levels_Land83)

namespace {

PieceData MagicElevator() { return FancyElevator().SkinVariant("MagicFancyElevator"); }

// Where totems stand too, the torches are told from them by their looks.
void IgniteTorchesAmongTotems(Level& level) {
  // Sets nothing but the skin, so the filter compares looks alone. The list covers the first three
  // skins, and a torch with any other look would not be matched.
  const auto stage = [](const char* skin) { return PieceData().SkinVariant(skin); };
  level.GemsRemain("Torch").Filter({stage("TotemTorch1"), stage("TotemTorch2"), stage("TotemTorch3")});
}

}  // namespace

LEVEL(TriangleOfTorches, .spins = 2, .gems = 5, .features = "hasTorches", .stars = {50000, 1000000, 2000000}) {
  level.Torches({{{3, 2}, 2}, {{1, 6}, 1}, {{5, 6}, 3}});
  level.GemsRemain("Torch");
}

LEVEL(TriTorch, .title = "Tri-Torch", .spins = 3, .gems = 5, .features = "hasTorches hasStones",
      .stars = {100000, 750000, 1500000}) {
  level.Torches({{{3, 1}, 2}, {{1, 3}, 2}, {{5, 3}, 2}});
  level.Put("_Stones", Rock(1));
  level.GemsRemain("Torch");
}

// The rows under the gate stay empty until its torches burn.
LEVEL(TorchGate, .spins = 4, .gems = 4, .features = "hasTorches hasSteel hasCoverage",
      .stars = {300000, 1500000, 3000000}) {
  // Steel in the even columns and torches in the odd ones close row 4 from edge to edge, with
  // three rows left below. A hole in either list would let pieces through before the torches burn.
  level.Pattern("_Steel", {{0, 4}, {2, 4}, {4, 4}, {6, 4}});
  level.Torches({{{1, 4}, 3}, {{3, 4}, 2}, {{5, 4}, 1}});
  level.Put("_Steel", Steel());
  level.Put("Fill_Bottom_3_Large", Coverage());
  // Goes to the same cells as the coverage just put there. Coverage is a layer of its own, so
  // these cells are covered and yet hold no piece.
  level.Put("Fill_Bottom_3_Large", Nothing);
  level.ClearPatterns();
}

LEVEL(SealedBeneath, .spins = 5, .gems = 5, .features = "hasTorches hasSteel hasPatternGems hasStones",
      .stars = {250000, 1000000, 2000000}) {
  // Together with the picture's steel in the odd columns, the torches shut row 5. The rings of the
  // goal lie two rows further down, and row 6 between them has stones under the steel.
  level.Torches({{{0, 5}}, {{2, 5}}, {{4, 5}}, {{6, 5}}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".#.#.#.",
                 ".o.o.o."}, {{"#", "_Steel", Steel()}, {"o", "_Stones", Rock(1)}});
  level.Put("Row_7_Large", Ring());
  level.GemsRemain("Ring");
}

LEVEL(DetachedWall, .spins = 3, .gems = 5, .features = "hasTotems hasMissingSquares",
      .stars = {10000, 600000, 1200000}) {
  level.MissingSquares("Corners_Top_Large");
  // The pieces are given their own names here, with Totem1 for the bar in column 1 and Totem2 for
  // the one in column 5, so the two bars share none.
  level.Totems({{{1, 3}, "End", 2, 3, "Totem1_End1"},
                {{1, 2}, "Line", 2, 1, "Totem1_Line"},
                {{1, 1}, "End", 4, 3, "Totem1_End2"}});
  level.Totems({{{5, 3}, "End", 2, 3, "Totem2_End1"},
                {{5, 2}, "Line", 2, 1, "Totem2_Line"},
                {{5, 1}, "End", 4, 3, "Totem2_End2"}});
  // The number matches the two Totems calls, so it has to change when a totem is added or taken
  // away.
  level.TriggerEvents(2);
}

// A cross, the torches between its arms, and a totem around each torch.
LEVEL(PuzzleBox, .spins = 7, .gems = 4, .features = "hasTotems hasTorches", .stars = {75000, 950000, 1900000}) {
  level.Totems(ByNumber, {{{2, 5}, "End", 3, 4}, {{3, 4}, "End", 4, 4}, {{4, 5}, "End", 1, 4}, {{3, 6}, "End", 2},
                          {{3, 5}, "Cross", 1, 1}});
  level.Totems(ByNumber, {{{1, 6}, "End", 4, 3}, {{2, 7}, "End", 1}, {{1, 7}, "Curve", 3, 3}});
  level.Totems(ByNumber, {{{5, 6}, "End", 4, 1}, {{4, 7}, "End", 3}, {{5, 7}, "Curve", 2, 2}});
  level.Totems(ByNumber, {{{1, 4}, "End", 2, 3}, {{2, 3}, "End", 1, 4}, {{1, 3}, "Curve", 4, 4}});
  level.Totems(ByNumber, {{{5, 4}, "End", 2, 1}, {{4, 3}, "End", 3, 2}, {{5, 3}, "Curve", 1, 1}});
  // Each torch has a totem piece on all four sides. The one at {2, 4}, for instance, has the cross
  // to its right and below it, and the two ends of the totem that bends at {1, 3} to its left and
  // above it.
  level.Torches({{{2, 4}}, {{2, 6}}, {{4, 6}}, {{4, 4}}});
  IgniteTorchesAmongTotems(level);
}

// Totems and torches all along the edge.
LEVEL(AncientFrame, .spins = 5, .gems = 4, .features = "hasTorches hasTotems hasCoverage hasMissingReels",
      .stars = {1500000, 4000000, 8000000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(1));
  level.Totems(ByNumber, {{{0, 1}, "End", 4, 1}, {{0, 2}, "End", 2, 4}});
  level.Totems(ByNumber, {{{2, 0}, "End", 3, 4}, {{3, 0}, "End", 1, 4}});
  level.Totems(ByNumber, {{{6, 1}, "End", 4, 1}, {{6, 2}, "Line", 2, 1}, {{6, 3}, "End", 2, 3}});
  level.Totems(ByNumber, {{{6, 5}, "End", 4, 3}, {{6, 6}, "Line", 2, 1}, {{6, 7}, "End", 2, 1}});
  level.Totems(ByNumber, {{{0, 4}, "End", 4, 3}, {{0, 5}, "End", 2, 3}});
  level.Totems(ByNumber, {{{0, 7}, "End", 3, 1}, {{1, 7}, "End", 1, 3}});
  level.Totems(ByNumber, {{{3, 7}, "End", 3, 2}, {{4, 7}, "End", 1, 2}});
  // The torches fill the holes between the totems at the sides. Column 6 is then full from row 0
  // to row 7, and column 0 from row 1 down.
  level.Torches({{{0, 3}, 1}, {{0, 6}, 4}, {{6, 4}, 1}, {{6, 0}, 1}});
  level.Put("_Pattern", Coverage());
  level.ClearPatterns();
}

// The torches stand under a totem as wide as the board.
LEVEL(TwistsAndTurns, .spins = 6, .gems = 4,
      .features = "hasTorches hasStones hasElevators hasVines hasMissingSquares hasMissingReels",
      .stars = {250000, 500000, 1000000}) {
  level.Pattern("_Missing", level.CellsOf("Column_0_6_Large"));
  // The bottom row alternates: these three cells are kept empty and the two torches stand between
  // them, so no piece lies beside a torch at the start.
  level.Pattern("_Clear", {{1, 7}, {3, 7}, {5, 7}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  level.Totems({{{1, 6}, "End", 3},
                {{2, 6}, "Line", 1, 2},
                {{3, 6}, "Line", 1, 1},
                {{4, 6}, "Line", 1, 2},
                {{5, 6}, "End", 1}});
  level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "Line", 1, 1}, {{4, 3}, "End", 1, 3}});
  level.Put("_Clear", Nothing);
  level.Torches({{{2, 7}, 2}, {{4, 7}, 2}});
  IgniteTorchesAmongTotems(level);
}

// The chests stand on a stair of totems.
LEVEL(BlindAlley, .spins = 3, .gems = 4, .features = "hasTorches hasCoverage hasStones",
      .stars = {150000, 1500000, 3000000}) {
  level.Totems({{{3, 5}, "End", 3, 3}, {{4, 5}, "Line", 1, 2}, {{5, 5}, "Line", 1, 1}, {{6, 5}, "End", 1}});
  level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "Line", 1, 1}, {{4, 3}, "End", 1, 4}});
  level.Totems({{{0, 1}, "End", 3, 3}, {{1, 1}, "End", 1, 2}});
  level.Torches({{{0, 7}, 1}, {{6, 7}, 3}, {{3, 7}, 2}});
  // Each chest is in the cell right above a totem piece: {1, 0} over the top bar, {3, 2} over the
  // middle one, {3, 4} and {6, 4} over the lowest. The goal needs all four.
  level.Picture({".X.....",
                 ".......",
                 "...X...",
                 ".......",
                 "...X..X"}, {{"X", "_Chest", Chest()}});
  level.GetGem(4, "Chest");
}

// Elevators keep coming, and those for freight leave a stone at the top.
LEVEL(AncientLift, .spins = 3, .gems = 4, .features = "hasMissingSquares hasMissingReels hasElevators hasStones",
      .stars = {400000, 650000, 1300000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(2));
  level.Supply("placeOneElevator", "PatternSet_RandomSpot_AncientLift", "ElevatorMix", 2);
  // The freight elevator names a second mix for what it leaves behind. StoneMix has a single
  // entry, so the weight of 12 there has no rival.
  level.Mix("ElevatorMix")
      .Add(MagicElevator().Name("elevator"))
      .Add(FreightElevator("StoneMix").Name("elevator2").SkinVariant("MagicFreightElevator"));
  level.Mix("StoneMix").Add(Stone(2).Name("Stone").Weight(12));
  // The two kinds of elevator differ in name and skin, so the goal filters on a special instead
  // and can count both.
  level.GetGem(6, "Elevator").Filter(PieceData().HasSpecials(Specials::MatchAtTop));
}

// The elevators wait in the column between two of the torches.
LEVEL(TorchlitColumn, .spins = 5, .gems = 5, .features = "hasTorches hasElevators",
      .stars = {150000, 800000, 1600000}) {
  // From the top, column 3 holds a torch, a free cell, these four elevators and another torch. The
  // upper torch is in their way, and the goal needs all four.
  level.Pattern("TorchLitColumn_Elevators", {{3, 2}, {3, 3}, {3, 4}, {3, 5}});
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(0.75));
  SharedTorches(level, 6, {{{6, 3}, 1, 2}, {{0, 3}, 2, 2}, {{3, 6}, 3, 2}, {{3, 0}, 4, 2}});
  level.Put("TorchLitColumn_Elevators", MagicElevator());
  level.GetGem(4, "Elevator");
}

// The totem in the elevator's shaft stands beyond a gap, which the maker's bursts cross.
LEVEL(BlockedAccess, .spins = 5, .gems = 5,
      .features = "hasTotems hasElevators hasMissingSquares hasMissingReels hasMakers",
      .stars = {150000, 550000, 1100000}) {
  // Column 0 is the shaft and the missing column 1 the gap beside it. The shaft's top cell is
  // missing too, so totem and elevator fill what is left of it, rows 1 to 7.
  level.Pattern("_MissingSquares", level.CellsOf("Column_1_Large") | level.CellsOf({0, 0}));
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_1_Large");
  AddInColors(level.Mix("BurstMix").Delay(0), 5, "*H", With(Specials::HorizontalSplash));
  level.TotemMixes("End", 4, "TotemEndTop", 1, false);
  level.TotemMixes("Line", 2, "Totem1", 1);
  level.TotemMixes("End", 2, "TotemEndBottom", 1);
  level.TotemDriver(1, 6);
  int row = 0;
  // The names are mixes from the TotemMixes calls above, and the stage is the turn in which a
  // piece starts. Both ends start at the turn given there, 4 and 2, and so do the lines in rows 2
  // and 4, but those in rows 3 and 5 start at 1 and 3.
  for (const char* mix : {"TotemEndTop_stage4", "Totem1_stage2", "Totem1_stage1", "Totem1_stage2", "Totem1_stage3",
                          "TotemEndBottom_stage2"}) {
    // The row is raised before it is used, so the six mixes land in rows 1 to 6 and row 7 stays
    // free for the elevator.
    level.Put({0, ++row}, mix);
  }
  level.Put({6, 1}, Maker("BurstMix", "JungleMaker"));
  level.Put({0, 7}, FancyElevator());
  // These entries are plain colours without the splash, so in the end game the maker's pieces no
  // longer burst.
  level.EndGame().Mix("BurstMix").Delay(0).Each({1, 2, 3, 4, 5});
  level.GetGem(1, "Elevator");
}

// A totem winds around the torches in the elevator's shaft. Only its upright lines turn.
LEVEL(TotemsTyingTorches, .spins = 6, .gems = 5, .features = "hasMissingReels hasTorches hasTotems hasElevators",
      .stars = {50000, 500000, 1000000}) {
  level.MissingReels("Reel_3_Large");
  // Curve 4 joins right and below, 3 above and right, 2 above and left, 1 left and below. A piece
  // with one number stays as it is; just the three upright lines have a second. Column 3 holds
  // lying lines in rows 0, 2, 4 and 6 and torches between them, so the elevator's way is full.
  level.Totems(ByNumber, {{{4, 0}, "End", 1}, {{3, 0}, "Line", 1}, {{2, 0}, "Curve", 4}, {{2, 1}, "Line", 2, 1},
                          {{2, 2}, "Curve", 3}, {{3, 2}, "Line", 1}, {{4, 2}, "Curve", 1}, {{4, 3}, "Line", 2, 1},
                          {{4, 4}, "Curve", 2}, {{3, 4}, "Line", 1}, {{2, 4}, "Curve", 4}, {{2, 5}, "Line", 2, 1},
                          {{2, 6}, "Curve", 3}, {{3, 6}, "Line", 1}, {{4, 6}, "End", 1}});
  level.Torches({{{3, 1}, 2}, {{3, 3}, 2}, {{3, 5}, 2}});
  level.Put({3, 7}, FancyElevator());
  level.GetGem(1, "Elevator");
}

// The elevators under the torches have more time than those with a free way.
LEVEL(RushToTheTop, .spins = 5, .gems = 4, .features = "hasTorches hasElevators", .stars = {100000, 750000, 1500000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".12121.",
                 "...1..."}, {{"1", "_Elevators1"}, {"2", "_Elevators2"}});
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Torches({{{5, 2}, 2}, {{1, 2}, 2}, {{3, 2}, 1}});
  level.Torches({{{3, 5}, 1}, {{1, 6}, 3}, {{5, 6}, 3}});
  // These are in columns 1, 3 and 5, each with a torch in row 2, and get 35 turns against 20 for
  // columns 2 and 4. The goal needs all six elevators, so none can be spared.
  level.Put("_Elevators1", MagicElevator().TurnsToLoss(35));
  level.Put("_Elevators2", MagicElevator().TurnsToLoss(20));
  level.GetGem(6, "Elevator");
}
