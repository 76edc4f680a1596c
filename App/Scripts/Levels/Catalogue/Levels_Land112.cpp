// The land of snow: ice, its makers, and torches.
#include "App/Scripts/Levels/Recipes.h"

// Sets up the snow boards: pictures and coordinates place ice, torches, stones and coverage, and
// the last call of a body makes one of them, or rings, chests or elevators, the goal. Ice makers
// have their own call, so a picture may mark their square but does not fill it. A torch is given
// as a place and a number. Levels with makers or switches change what falls during play through
// events and named entries, and those names have to agree.
MODULE(Levels_Land112)

LEVEL(DriftingSnow, .spins = 3, .gems = 4, .features = "hasIce hasMissingSquares", .stars = {50000, 300000, 600000}) {
  level.MissingSquares("_Missing");
  level.Put("_Ice", Ice());
  level.GemsRemain("Ice.singular");
}

LEVEL(IceSled, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasIce hasCoverage",
      .stars = {50000, 550000, 1100000}) {
  // The key "+*" joins two characters under one pattern, so the coverage also lies under the ice.
  // That makes 11 covered squares, 5 of them with ice. The maker set below at {5, 4} is next to
  // the ice at {4, 4}.
  level.Picture({"......",
                 "......",
                 "......",
                 ".+++..",
                 ".+++*.",
                 ".****."}, {{"*", "_Ice", Ice()}, {"+*", "_Pattern"}});
  level.IceMaker({5, 4});
  level.Put("_Pattern", Coverage(2));
  level.ClearPatterns();
}

// The barrels hold wilds.
LEVEL(LightTheArea, .spins = 6, .gems = 6, .features = "hasTorches hasBarrelsOfFun", .stars = {25000, 250000, 500000}) {
  // The only entry is a wild, whatever its name says, so each barrel filled from "Gems" can give
  // nothing else.
  level.Mix("Gems").Delay(0).Add(Gem(Wild).Name("Blue"));
  // The torches stand in row 4, which is covered from edge to edge. The covered squares under them
  // count towards the goal like the rest, 17 in all with those under the four barrels.
  level.Torches({{{0, 4}, 1}, {{3, 4}, 1}, {{6, 4}, 2}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".+B+B+.",
                 "+++++++",
                 ".+B+B+."}, {{"B", "_Barrels", Barrel("Gems")}, {"+B", "_Cloudy", Coverage(1)}});
  level.ClearPatterns();
}

LEVEL(SplitEntrance, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasTorches hasIce",
      .stars = {50000, 300000, 600000}) {
  level.MissingSquares("_Missing");
  // The torches stand in the only columns that lead down to the ice. Columns 2 and 3 are blocked
  // in row 3 and columns 0 and 5 from row 4 on, so gems fall through {1, 3} and {4, 3}.
  level.Torches({{{1, 3}, 1}, {{4, 3}, 1}});
  level.Picture({"......",
                 "......",
                 "......",
                 "..##..",
                 "#****#",
                 "#****#",
                 "##**##"}, {{"*", "_Ice", Ice()}, {"#", "_Missing"}});
  level.GemsRemain("Ice.singular");
}

LEVEL(FullBorder, .spins = 3, .gems = 4, .features = "hasTorches hasBarrels hasIce hasIceMakers",
      .stars = {30000, 500000, 1000000}) {
  // Each torch fills a gap in the ice along the side columns, where ice lies in rows 1, 3, 4 and
  // 6. The picture leaves these squares as dots, and they have to stay free.
  level.Torches({{{0, 2}, 1}, {{0, 5}, 1}, {{6, 2}, 1}, {{6, 5}, 1}});
  level.Picture({".B...B.",
                 "*.....*",
                 ".......",
                 "*.....*",
                 "*.....*",
                 ".......",
                 "*.....*",
                 ".B*I*B."}, {{"*", "_Ice", Ice()}, {"B", "_Boulders", Barrel()}, {"I", "_IceMaker"}});
  level.IceMaker("_IceMaker");
  level.GemsRemain("Torch");
}

LEVEL(MeltingIce, .board = Board::Regular, .spins = 2, .gems = 4,
      .features = "hasTorches hasIce hasIceMakers hasMissingSquares", .stars = {50000, 600000, 1200000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{1, 4}, 1}, {{4, 4}, 1}});
  // In columns 1 and 4 a torch in row 4 stands over ice in row 5, and that over an ice maker in
  // row 6. The squares beside the ice and the makers are missing, so they can be reached only from
  // above.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 "#*##*#",
                 "#I##I#"}, {{"*", "_Ice", Ice()}, {"#", "_Missing"}, {"I", "_IceMakers"}});
  level.IceMaker("_IceMakers");
  level.GemsRemain("Ice.singular").Filter(Ice().SkinVariant("Default"));
}

LEVEL(Signage, .spins = 5, .gems = 5, .features = "hasTorches hasIce hasIceMakers", .stars = {50000, 600000, 1200000}) {
  // Places may be given by name as well as by coordinates: "Spot_1_2" is column 1, row 2. The four
  // torches stand on the ends of the two wide covered rows.
  level.Torches({{"Spot_1_2", 1}, {"Spot_1_4", 1}, {"Spot_5_2", 1}, {"Spot_5_4", 1}});
  level.Picture({".......",
                 ".......",
                 ".+++++.",
                 "..+++..",
                 ".+++++.",
                 "...x...",
                 "...x...",
                 "..*I*.."},
                {{"*", "_Ice", Ice()}, {"x", "_Crates", Crate()}, {"+", "_Cloudy", Coverage(1)}, {"I", "_IceMaker"}});
  level.IceMaker("_IceMaker");
  level.ClearPatterns();
}

LEVEL(Ramparts, .spins = 9, .gems = 4,
      .features = "hasTorches hasStones hasBarrels hasMissingSquares hasPatternGems hasSteel",
      .stars = {250000, 500000, 1000000}) {
  level.MissingSquares("_Missing");
  // The loop makes the mixes for both torches, and the two Put calls below refer to them by names
  // that begin with "Torch1" and "Torch3". A torch left out of this list would leave its Put
  // without a mix.
  for (const char* torch : {"Torch1", "Torch3"}) level.TotemMixes("Torch", 4, torch, 1);
  level.TotemDriver(1, 2);
  level.Put({0, 3}, "Torch1_stage2");
  level.Put({6, 3}, "Torch3_stage1");
  level.Picture({"#.....#",
                 ".......",
                 "..B.B..",
                 ".SSSSS.",
                 ".ooooo.",
                 "+++++++",
                 "+++++++",
                 "+++++++"},
                {{"S", "_Steel", Steel()}, {"o", "_Stone", Stone()}, {"B", "_Boulders", Barrel()},
                 {"+", "_Rings", Ring()}, {"#", "_Missing"}});
  // The three bottom rows hold 21 rings, so the goal can be met with one still on the board.
  level.GetGem(20, "Ring");
}

// Once a maker has given its first gem, only rings fall.
LEVEL(CollectionTroubles, .spins = 4, .gems = 5, .features = "hasTorches hasIce hasStones hasCrates hasIceMakers",
      .stars = {20000, 350000, 700000}) {
  level.BoardMixes({"Gems", "RingMix"});
  // The board starts with this mix running and "RingMix" held at -1. Neither changes by itself;
  // the makers' events below switch them over.
  level.Mix("Gems").Delay(0).Each({1, 2, 3, 4, 5});
  // Both events wait for the makers' first gem. One sets "Gems" to -1 and stops it, the other sets
  // "RingMix" to 0 and starts it. They belong together: without the first, gems would go on
  // falling among the rings, and without the second nothing would fall.
  level.Mix("MakerMix")
      .Delay(0)
      .Each({1, 2, 3, 4, 5})
      .Event(EmitCount(1).NewDelay(-1).TargetMix("Gems").Reset(false))
      .Event(EmitCount(1).NewDelay(0).TargetMix("RingMix").Reset(false));
  level.Mix("RingMix").Delay(-1).Each({1, 2, 3, 4, 5}, Ring().Weight(10));
  level.Torches({{{1, 3}, 1}, {{5, 3}, 1}, {{3, 0}, 3}});
  level.Picture({"M.....M",
                 ".......",
                 ".......",
                 ".......",
                 "...*...",
                 ".o*.*o.",
                 "...*..."}, {{"o", "_Stone", Stone()}, {"*", "_Ice", Ice()}, {"M", "_Makers", Maker("MakerMix")}});
  level.IceMaker({3, 5});
  // No ring is drawn on the board and the makers give plain gems, so the ten must come from
  // "RingMix", which runs only after a maker has given a gem.
  level.GetGem(10, "Ring");
}

LEVEL(FrostedWindow, .spins = 2, .gems = 4, .features = "hasTorches hasIce hasStones",
      .stars = {50000, 1000000, 2000000}) {
  level.Torches({{{0, 3}, 1}, {{6, 3}, 1}, {{0, 7}, 1}, {{6, 7}, 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...o...",
                 "..*o*..",
                 "..*o*.."}, {{"o", "_Stone", Stone()}, {"*", "_Ice", Ice()}});
  level.GemsRemain("Torch");
}

// The chest on the tower is a ring too.
LEVEL(TowerDrop, .spins = 2, .gems = 3,
      .features = "hasIce hasPatternGems hasMissingSquares hasMissingReels hasChests hasStones",
      .stars = {250000, 900000, 1800000}) {
  level.Picture({"##...##",
                 "#..o..#",
                 "...*...",
                 "..o*o..",
                 "...*...",
                 "..o*o.."}, {{"*", "_Ice", Ice().Ringed()}, {"o", "_Stone", Rock()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  // The chest stands at the top of column 3, above a stone and four ringed squares of ice. With
  // those it makes five rings, all of which have to go. The column has no reel, so no gem is
  // played into it from the slots.
  level.Put({3, 0}, Chest().Ringed());
  level.GemsRemain("Ring");
}

// Two of the three chests lie on torches.
LEVEL(ToweringTorches, .spins = 3, .gems = 4, .features = "hasTorches hasIce hasStones hasChests",
      .stars = {100000, 800000, 1600000}) {
  // The torches are right below the chests at {0, 3} and {3, 2}. The third chest, at {6, 1}, rests
  // on a stone instead.
  level.Torches({{{0, 4}, 1}, {{3, 3}, 1}});
  level.Picture({".......",
                 "......C",
                 "...C..o",
                 "C.....*",
                 "......o",
                 "o..*...",
                 "*..o..."}, {{"o", "_Stone", Stone()}, {"*", "_Ice", Ice()}, {"C", "_Chests", Chest()}});
  level.GetGem(3, "Chest");
}

LEVEL(FortAvalanche, .spins = 2, .gems = 4, .features = "hasTorches hasIce hasStones hasCrates hasIceMakers",
      .stars = {100000, 500000, 1000000}) {
  // Both torches stand in the covered block of three by three, in its bottom row. The ice lies
  // directly under that row, with its maker below at {3, 7}.
  level.Torches({{{2, 5}, 1}, {{4, 5}, 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".x+++x.",
                 ".o+++o.",
                 ".o+++o.",
                 "..***.."},
                {{"o", "_Stone", Stone()}, {"*", "_Ice", Ice()}, {"+", "_Cloudy", Coverage(1)},
                 {"x", "_Crates", Crate()}});
  level.IceMaker({3, 7});
  level.ClearPatterns();
}

// Side paths

// The torches stand apart, for the makers' bursts to light them from the sides.
LEVEL(Ignition, .spins = 3, .gems = 4, .features = "hasTorches hasMakers hasMissingSquares",
      .stars = {700000, 1250000, 2500000}) {
  // The squares above, below and beside {2, 4} and {4, 4} are missing, so no gem can lie next to a
  // torch there.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..###..",
                 ".#.#.#.",
                 "..###.."}, {{"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The four bursts carry the same weight, so each colour is equally likely; at 4 x 0.25 the
  // weights sum to 1. The end game replaces the mix with plain gems in the same four colours.
  AddInColors(level.Mix("Bursts").Delay(0), 4, "*HBurst", With(Specials::HorizontalSplash).Weight(0.25));
  level.Torches({{{2, 4}, 1}, {{4, 4}, 2}});
  level.Put("Corners_Top_Large", Maker("Bursts"));
  level.EndGame().Mix("Bursts").Delay(0).Each({1, 2, 3, 4});
  level.GemsRemain("Torch");
}

LEVEL(SnowCone, .spins = 5, .gems = 6, .features = "hasIce hasCrates hasPatternGems hasIceMakers",
      .stars = {50000, 400000, 800000}) {
  level.Picture({".......",
                 ".......",
                 "...+...",
                 "..+++..",
                 "..***..",
                 "..x.x..",
                 "...x..."}, {{"x", "_Crates", Crate()}, {"+", "_Rings", Ring()}, {"*", "_Ice", Ice()}});
  level.SpreadSpeed("Ice", {2});
  // The maker is shut in, with crates at its left, right and underside and ice above it.
  level.IceMaker({3, 5});
  level.GemsRemain("Ring").Verb("");
}

LEVEL(FrozenFlame, .board = Board::Regular, .spins = 4, .gems = 4, .features = "hasTorches hasIce hasStones",
      .stars = {200000, 850000, 1700000}) {
  level.Torches({{{0, 6}, 2}, {{5, 6}, 2}, {{0, 0}, 3}, {{5, 0}, 3}});
  level.Put("_Ice", Ice());
  level.Put("_Stones", Rock(1));
  level.GemsRemain("Torch");
}

// Every hit on the switch freezes four gems.
LEVEL(SuddenFreeze, .spins = 4, .gems = 4, .features = "hasTorches hasIce hasSwitches hasMissingSquares",
      .stars = {250000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  // The last argument is the name of the entry that a hit fires. It is declared on the next line,
  // and the link is by name alone.
  const PieceData toggle = ReturningSwitch(level, "Hit1", "Switch_Toggle1", "WoodSwitch_Toggle", "Freeze");
  // One random spot and three additional ones make the four pieces of ice for a hit.
  level.Entry("Freeze", "PatternSet_RandomSpot_FullBoard", Ice()).Filter(With(0).Retry()).RandomAdditionalPositions(3);
  level.Torches({{{1, 2}, 1}, {{5, 2}, 1}, {{1, 5}, 1}, {{5, 5}, 1}});
  level.Put({3, 3}, toggle);
  // The end game has its own "Freeze" on an empty pattern with a blank piece, so a switch hit by
  // the closing bursts adds no ice. Under another name it would leave the normal entry in force.
  level.EndGame().Entry("Freeze", "BigEmptyPattern", PieceData()).AddPieces();
  level.GemsRemain("Torch");
}

LEVEL(ColdLift, .spins = 3, .gems = 4, .features = "hasTorches hasIce hasElevators hasMissingSquares",
      .stars = {100000, 400000, 800000}) {
  level.Set("resource", "GameScreen_Land83");
  level.MissingSquares("Corners_All_Large");
  level.Torches({{{1, 0}, 1}, {{5, 0}, 1}, {{1, 6}, 1}, {{5, 6}, 1}});
  level.Picture({".......",
                 ".......",
                 "...*...",
                 "..*.*..",
                 "...*...",
                 ".......",
                 ".......",
                 ".E...E."}, {{"*", "_Ice", Ice()}, {"E", "_Elevators"}});
  level.IceMaker({3, 3});
  level.Put("_Elevators", FancyElevator().SkinVariant("MagicFancyElevator"));
  // Both elevators start in row 7, in columns 1 and 5. The torches at rows 0 and 6 stand in those
  // same columns, above them.
  level.GetGem(2, "Elevator");
}
