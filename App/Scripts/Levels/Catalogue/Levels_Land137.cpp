// The levels of land 137: ice and torches, then tornadoes and barrels with something in them.

#include "App/Scripts/Levels/Recipes.h"

// Defines one level per LEVEL block: the arguments set the limits and scores, the body lays out
// the board, fills the mixes that new pieces are drawn from and ends with the goal. Squares are
// {column, row}, counted from 0 at the top left; the default board is 7 by 8 and Board::Regular 6
// by 7. Picture marks squares under a name, and other calls use that name, before or after it. A
// barrel holds just the name of a mix, so a body that places full barrels must also fill
// "BarrelMix".
MODULE(Levels_Land137)

namespace {

// Levels fill their own "BarrelMix", which is how this one recipe yields ice in TorchTrio and lava
// in MoltenColumn.
PieceData FullBarrel() { return Barrel("BarrelMix"); }
PieceData TornadoBarrel() { return InTornado(FullBarrel(), Specials::Barrels, 6); }
// The piece and the special that goes with it are passed separately, here Chest() with
// Specials::Treasure, so change both together.
PieceData TornadoChest() { return InTornado(Chest(), Specials::Treasure, 8); }
// Starts from an empty piece because AddInColors, through which its users add it, supplies the
// colour.
PieceData TornadoBurst() { return InTornado({}, Specials::HorizontalSplash, 6); }

// Leaves out the ice makers, by their look.
void MeltAllIce(Level& level) { level.GemsRemain("Ice.singular").Filter(Ice().SkinVariant("Default")); }

}  // namespace

// The third star score is twice the second, here 500000 and 1000000, in every level of this land.
LEVEL(IceCracking, .spins = 10, .gems = 6, .features = "hasIce hasMissingSquares", .stars = {40000, 500000, 1000000}) {
  // A legend entry gives a letter a set name and, with a third value, a piece to put there: i lays
  // ice on 16 squares, while # only names the four corners for MissingSquares. A dot leaves its
  // square alone.
  level.Picture({"#.....#",
                 ".......",
                 "..iii..",
                 ".iiiii.",
                 ".iiiii.",
                 "..iii..",
                 ".......",
                 "#.....#"}, {{"i", "_Ice", Ice()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Ice.singular");
}

LEVEL(FrostTiers, .board = Board::Regular, .spins = 6, .gems = 6, .features = "hasIce hasStones",
      .stars = {50000, 450000, 900000}) {
  // Ice and stone alternate, so the 12 pieces of ice lie in three layers of 2, 4 and 6. The stone
  // between them doesn't count for the goal.
  level.Picture({"......",
                 "......",
                 "..ii..",
                 "..ss..",
                 ".iiii.",
                 ".ssss.",
                 "iiiiii"}, {{"i", "_Ice", Ice()}, {"s", "_Stone", Stone(1)}});
  level.GemsRemain("Ice.singular");
}

// The chest hangs under an ice maker, which freezes its way.
LEVEL(FrozenGap, .spins = 4, .gems = 5, .features = "hasIce hasMissingSquares hasChests",
      .stars = {100000, 400000, 800000}) {
  level.MissingSquares("_Missing");
  // The Picture below has a dot at {3, 3} and so keeps the chest. Under it, column 3 holds ice in
  // rows 4 and 5 and is open in rows 6 and 7.
  level.Put({3, 3}, Chest());
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 "..i.i..",
                 "..iii..",
                 ".iiiii.",
                 "#.....#",
                 "##...##"}, {{"i", "_Ice", Ice()}, {"#", "_Missing"}});
  level.IceMaker({3, 2});
  level.GetGem(1, "Chest");
}

LEVEL(FlickeringFlames, .board = Board::Regular, .spins = 8, .gems = 5, .features = "hasTorches hasMissingSquares",
      .stars = {100000, 300000, 600000}) {
  // In this form each X joins the set named first, and no piece is put down.
  level.Picture("_Missing", {"..XX..",
                             "......",
                             "......",
                             "......",
                             "......",
                             "......",
                             "X....X"});
  level.MissingSquares("_Missing");
  level.Torches({{{0, 1}, 1}, {{5, 1}, 1}, {{1, 4}, 2}, {{4, 4}, 2}});
  level.GemsRemain("Torch");
}

LEVEL(FrostAndFlame, .spins = 8, .gems = 5, .features = "hasTorches hasIce", .stars = {350000, 1000000, 2000000}) {
  level.Torches({{{2, 4}, 1}, {{4, 4}, 1}, {{0, 7}, 2}, {{6, 7}, 2}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..X.X..",
                 ".XXXXX."}, {{"X", "_Ice", Ice()}});
  // Sits above the hollow at {3, 6} in the ice. The goal is the torches, so the ice needn't be
  // cleared to win.
  level.IceMaker({3, 5});
  level.GemsRemain("Torch");
}

// Torches and steel shut the ice in.
LEVEL(TorchLocks, .spins = 10, .gems = 5, .features = "hasTorches hasIce hasSteel hasMissingSquares",
      .stars = {75000, 1500000, 3000000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{0, 2}, 1}, {{6, 2}, 1}, {{2, 5}, 2}, {{4, 5}, 2}});
  // The ice fills columns 2 to 4 of the two lowest rows, with missing squares on both sides. The
  // steel at {3, 5} closes the lid between the torches at {2, 5} and {4, 5}.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...S...",
                 "##iii##",
                 "##iii##"}, {{"i", "_Ice", Ice()}, {"S", "_Steel", Steel()}, {"#", "_Missing"}});
  level.GemsRemain("Ice.singular");
}

// Won while its ice maker stands.
LEVEL(SnowySteps, .spins = 2, .gems = 3, .features = "hasTorches hasIce hasSteel hasMissingReels",
      .stars = {900000, 2000000, 4000000}) {
  // Both letters only name squares here, and the Put calls below fill them. The ice lies wholly
  // under the diagonal where column plus row is 7.
  level.Picture({".......",
                 ".......",
                 ".....S.",
                 ".....ii",
                 "...Siii",
                 "...iii.",
                 ".Siii..",
                 ".iii..."}, {{"i", "_Ice"}, {"S", "_Steel"}});
  level.MissingReels("Reel_5_6_Large");
  // Torches and steel take turns on that diagonal, with steel at {5, 2}, {3, 4} and {1, 6}. Moving
  // one of them leaves a hole in the wall above the ice.
  level.Torches({{{6, 1}, 1}, {{4, 3}, 1}, {{2, 5}, 2}, {{0, 7}, 2}});
  level.Put("_Ice", Ice());
  level.IceMaker({6, 7});
  level.Put("_Steel", Steel());
  // The ice levels without an ice maker, such as TorchLocks, call GemsRemain directly. Here the
  // maker at {6, 7} would count too.
  MeltAllIce(level);
}

LEVEL(TrickyTorches, .spins = 5, .gems = 4, .features = "hasTorches hasIce hasMissingSquares",
      .stars = {20000, 500000, 1000000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{3, 2}, 1}, {{0, 4}, 1}, {{6, 4}, 2}, {{3, 7}, 2}});
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "i.....i",
                 "ii...ii"}, {{"i", "_Ice", Ice()}, {"#", "_Missing"}});
  // IceMaker takes a named set as well as a square. These corners are in row 7, which the
  // seven-row Picture above doesn't reach.
  level.IceMaker("Corners_Bottom_Large");
  level.GemsRemain("Torch");
}

LEVEL(WindStorm, .spins = 4, .gems = 4, .features = "hasTornadoes hasChests hasBarrels hasMissingSquares",
      .stars = {40000, 200000, 400000}) {
  level.MissingSquares("_Missing");
  level.Placement(Barrel(), {1, 1, 1});
  // No chest is on the board at the start, so the three for the goal depend on this placement.
  level.Placement(TornadoChest(), {1, 3});
  level.GetGem(3, "Chest");
}

// The torches stand beyond the slots, in reach of the bursts out of the barrels.
LEVEL(RemoteFlames, .spins = 10, .gems = 4,
      .features = "hasTorches hasTornadoes hasBarrelsOfFun hasMissingSquares hasMissingReels",
      .stars = {500000, 3300000, 6600000}) {
  // Column 6 lacks rows 1, 3, 5 and 7, so each torch below stands alone between two gaps.
  level.Picture("_Missing", {".....XX",
                             "......X",
                             ".......",
                             "......X",
                             ".......",
                             "......X",
                             ".......",
                             ".....XX"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  // The bursts run sideways because the torches are in column 6, which has no slot: one let off in
  // row 2 can reach {6, 2}.
  AddInColors(level.Mix("BarrelMix"), 4, "*", TornadoBurst());
  level.Placement(FullBarrel(), {1, 1, 1, 1, 1, 1, 1});
  level.Torches({{{6, 2}, 1}, {{6, 4}, 1}, {{6, 6}, 2}});
  level.GemsRemain("Torch");
}

LEVEL(TorchTrio, .spins = 4, .gems = 5,
      .features = "hasTorches hasIce hasBarrelsOfFun hasMissingSquares hasMissingReels",
      .stars = {20000, 500000, 1000000}) {
  AddInColors(level.Mix("BarrelMix"), 5, "*Ice", Ice());
  level.Torches({{{1, 3}, 1}, {{5, 3}, 1}, {{3, 4}, 2}});
  // Each torch stands right above a barrel: {1, 3} over {1, 4}, {5, 3} over {5, 4} and {3, 4} over
  // {3, 5}.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".b...b.",
                 "..bbb..",
                 ".......",
                 ".I...I."}, {{"b", "_Barrels", FullBarrel()}, {"I", "_IceMakers"}});
  level.IceMaker("_IceMakers");
  level.GemsRemain("Torch");
}

// All ice comes out of barrels, which don't stay for long.
LEVEL(WindyBarrels, .spins = 7, .gems = 5, .features = "hasBarrelsOfFun hasTornadoes hasIce",
      .stars = {200000, 400000, 800000}) {
  level.Picture("_Missing", {"X.....X",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X"});
  level.MissingSquares("_Missing");
  // MixData is a handle on the level's mix, not a copy: the next line adds to barrels and drops
  // the result, yet the mix keeps the pieces.
  const MixData barrels = AddInColors(level.Mix("BarrelMix"), 5, "*Ice", Ice().Weight(2));
  AddInColors(barrels, 5, "*", With(Specials::HorizontalSplash));
  level.Placement(TornadoBarrel(), {1, 1, 2, 1, 2, 1, 2, 2});
  level.GetGem(20, "Ice.singular");
}

// One gap between the torches lets chests out. The others wait until these are lit.
LEVEL(TroublesomeWinds, .spins = 5, .gems = 4,
      .features = "hasTorches hasIce hasChests hasTornadoes hasBarrelsOfFun hasMissingSquares hasMissingReels",
      .stars = {100000, 950000, 1900000}) {
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  // No Ice() goes in, despite the name: each entry is a vertical burst that spreads ice.
  AddInColors(level.Mix("BarrelMix"), 4, "*Ice", With(Specials::VerticalSplash).SpreadSpecials(Specials::Ice));
  level.Placement(FullBarrel(), {1, 1, 2, 1, 2, 1, 2, 2});
  level.Placement(TornadoChest(), {1, 3});
  level.Torches({{{1, 7}, 3}, {{3, 7}, 2}, {{5, 7}, 2}});
  // From column 1 to 5, row 7 reads torch, steel, torch, gap, torch. Without the steel at {2, 7}
  // there would be a second way out beside {4, 7}.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..X...."}, {{"X", "_Steel", Steel()}});
  level.GetGem(3, "Chest");
}

LEVEL(BlockedTorches, .board = Board::Regular, .spins = 6, .gems = 3,
      .features = "hasTorches hasIce hasBarrelsOfFun hasMissingSquares", .stars = {150000, 600000, 1200000}) {
  level.MissingSquares("_Missing");
  // Columns 1 and 4 each have barrels in rows 2 and 4 and torches in rows 3 and 5, so one vertical
  // burst can pass two torches.
  AddInColors(level.Mix("BarrelMix"), 3, "*", With(Specials::VerticalSplash));
  level.Torches({{{1, 3}, 1}, {{4, 3}, 1}, {{1, 5}, 2}, {{4, 5}, 2}});
  level.Picture({"#....#",
                 "......",
                 ".b..b.",
                 "..bb..",
                 ".b..b.",
                 "......",
                 "I....I"}, {{"b", "_Barrels", FullBarrel()}, {"#", "_Missing"}, {"I", "_Icemakers"}});
  level.IceMaker("_Icemakers");
  level.GemsRemain("Torch");
}

LEVEL(GroundFrost, .spins = 2, .gems = 3,
      .features = "hasBarrelsOfFun hasTornadoes hasIce hasMissingSquares hasTorches",
      .stars = {100000, 950000, 1900000}, .oneMoreSpin = false) {
  level.MissingSquares("_Missing");
  // PieceData calls return a changed copy, so the const burst can be the base of both the coloured
  // entries and the wild one.
  const PieceData burst = With(Specials::VerticalSplash);
  AddInColors(level.Mix("BarrelMix"), 3, "*", burst).Add(burst.Color(Wild).Name("Red"));
  level.Placement(TornadoBarrel(), {1, 1, 2, 1});
  level.Torches({{{0, 5}, 3}, {{6, 5}, 3}, {{3, 5}, 3}});
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".iiiii.",
                 "iii.iii"}, {{"i", "_Ice", Ice()}, {"#", "_Missing"}});
  // Takes the only dot in the bottom row, and so starts with ice to its left, to its right and
  // above.
  level.IceMaker({3, 7});
  MeltAllIce(level);
}

// The slots hold nothing but barrels, and each leaves ice where it was played.
LEVEL(FrozenReels, .spins = 4, .gems = 5, .features = "hasBarrelsOfFun hasIce hasMissingSquares hasMissingReels",
      .stars = {10000, 300000, 600000}) {
  level.MissingSquares("Border_Large");
  level.MissingReels("Reel_0_6_Large");
  // ReelPieceMix is filled from nothing, while AddToReelPieceMix, as in StormSlinger, keeps the
  // usual gems. The barrels name a mix that the next line fills.
  AddInColors(level.ReelPieceMix(), 5, "*Barrel", ColorBarrel("BarrelMix"));
  AddInColors(level.Mix("BarrelMix"), 5, "*Ice", Ice());
  level.GetGem(20, "Ice.singular");
}

// Most slot gems blow away after two moves.
LEVEL(StormSlinger, .spins = 2, .gems = 4,
      .features = "hasBarrelsOfFun hasTornadoes hasIce hasMissingSquares hasTorches",
      .stars = {30000, 650000, 1300000}) {
  level.Picture("_Missing", {".......",
                             ".......",
                             ".......",
                             "X.....X",
                             "X.....X"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Four colours at 15 bring a weight of 60 to the usual gems that stay in the mix.
  AddInColors(level.AddToReelPieceMix(), 4, "*T", PieceData().TurnsToVanish(2).Weight(15));
  level.Torches({{{0, 0}, 3}, {{6, 0}, 3}, {{0, 7}, 3}, {{6, 7}, 3}});
  level.IceMaker({3, 3});
  level.GemsRemain("Torch");
}

LEVEL(DenseClouds, .spins = 7, .gems = 5, .features = "hasBarrelsOfFun hasIce hasLava hasCoverage",
      .stars = {300000, 1100000, 2200000}) {
  const MixData barrels = AddInColors(level.Mix("BarrelMix"), 5, "*", TornadoBurst());
  // Adds to the mix that already has the bursts. The five ices weigh 10 together, the lava 3.
  AddInColors(barrels, 5, "*Ice", Ice().Weight(2)).Add(Lava().Name("Lava").Weight(3));
  level.Placement(FullBarrel(), {1, 1, 2, 1, 2, 1, 2, 2});
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 ".XXXXX.",
                 "..XXX.."}, {{"X", "_Clouds", Coverage(3)}});
  level.ClearPatterns();
}

LEVEL(IceSlide, .spins = 7, .gems = 6, .features = "hasBarrelsOfFun hasTornadoes hasIce hasMissingSquares hasTorches",
      .stars = {100000, 1400000, 2800000}) {
  // The only entry in this mix, so its weight of 2 matters only once another is added.
  level.Mix("BarrelMix").Add(InTornado(Gem(Wild), 0, 1).Name("Wild").Weight(2));
  level.Placement(FullBarrel(), {1, 1, 2, 1});
  level.Torches({{{6, 3}, 3}, {{4, 5}, 3}, {{2, 7}, 3}, {{6, 7}, 4}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".....XX",
                 ".....XX",
                 "...XX.X",
                 "...XXX."}, {{"X", "_Ice", Ice()}});
  // Fills the hole in the ice, which touches it on all four sides.
  level.IceMaker({5, 6});
  level.GemsRemain("Torch");
}

// The barrels down the middle are full of lava.
LEVEL(MoltenColumn, .spins = 7, .gems = 4, .features = "hasTorches hasIce hasLava hasChests hasBarrelsOfFun",
      .stars = {200000, 2800000, 5600000}) {
  level.Mix("BarrelMix").Add(Lava().Name("Lava"));
  level.Torches({{{1, 2}, 3}, {{5, 2}, 3}, {{1, 6}, 3}, {{5, 6}, 4}});
  // Column 3 is a dot in each row of the Picture below, so the barrels stay.
  level.Put("Column_3_Large", FullBarrel());
  level.Picture({"c.c.c.c",
                 ".......",
                 ".......",
                 ".......",
                 "iii.iii"}, {{"c", "_Chests", Chest()}, {"i", "_Ice", Ice()}});
  // Needs every chest that the Picture puts down, all four in the top row.
  level.GetGem(4, "Chest");
}
