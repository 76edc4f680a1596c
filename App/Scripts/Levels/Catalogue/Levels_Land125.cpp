// The levels of land 125: starstones, then ice, portals and dew.

#include "App/Scripts/Levels/Starstones.h"

// Declares a run of puzzle levels, each a header of board, spins, gems and three rising star
// scores, then a body of calls on level. Picture draws the board and its legend turns characters
// into named patterns; the other calls put holes, starstones, ice, dew or chests on those patterns
// by name. Squares are written {column, row}, counted from zero at the top left, so the large
// board ends at row 7. A leading underscore marks a pattern from the level's own legend. Every
// body closes with its goal: GemsRemain, GetGem or ClearPatterns.
MODULE(Levels_Land125)

LEVEL(FunkyStars, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasLinks hasMissingSquares",
      .stars = {200000, 700000, 1400000}) {
  // Each string is a row and each character a column, so rows stay six characters wide on this
  // board and seven on the large one. A dot has no legend entry and marks nothing.
  level.Picture({"#....#",
                 ".B.B..",
                 "......",
                 "...G.G",
                 "......",
                 "R.R...",
                 "#R...#"}, {{"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"}, {"R", "_Red"}});
  level.MissingSquares("_Missing");
  // No squares are passed, because the helper works them out from the colour: Blue goes on the
  // pattern _Blue. A colour listed here therefore needs a legend entry of that name.
  PutStarstones(level, {Blue, Green, Red}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(SpaceDoughnut, .spins = 8, .gems = 6, .features = "hasLinks hasMissingSquares",
      .stars = {250000, 750000, 1500000}) {
  // The hole is two rows of three, columns 2 to 4 of rows 3 and 4. Those six squares and the four
  // corners share one character, so a single MissingSquares call cuts them all.
  level.Picture({"#.....#",
                 "..B.B..",
                 "G.....P",
                 "..###..",
                 "G.###.P",
                 ".......",
                 "R.R.Y.Y",
                 "#.....#"},
                {{"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"}, {"R", "_Red"},
                 {"Y", "_Yellow"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(DeepSpace, .spins = 9, .gems = 5, .features = "hasLinks hasMissingSquares", .stars = {250000, 600000, 1200000}) {
  level.Picture({"#.....#",
                 ".B.B...",
                 ".......",
                 "#...G.G",
                 ".......",
                 "P.P...#",
                 ".......",
                 "#..R.R#"}, {{"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"}, {"R", "_Red"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(StarryDiamond, .spins = 8, .gems = 5, .features = "hasMissingSquares hasLinks",
      .stars = {150000, 1300000, 2600000}) {
  // The missing corners narrow the last row to columns 2 to 4, and the three red starstones fill
  // all of it. The yellow pair stands upright in column 3, the others being level or along the
  // sides.
  level.Picture({"##...##",
                 "#.B.B.#",
                 ".......",
                 "G.....P",
                 "G..Y..P",
                 "...Y...",
                 "#.....#",
                 "##RRR##"},
                {{"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"}, {"Y", "_Yellow"},
                 {"R", "_Red"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(FloatingIce, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasIce",
      .stars = {25000, 250000, 500000}) {
  // The legend entry for ice carries a piece as well as a name, so the twelve ice squares are
  // filled by the drawing itself and need no Put call. The missing squares have only a name and
  // still need the call below.
  level.Picture({"......",
                 "..ii..",
                 ".iiii.",
                 ".iiii.",
                 "..ii..",
                 "......",
                 "#....#"}, {{"i", "_Ice", Ice()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Ice.singular");
}

// All ice comes from the two makers.
LEVEL(BlockedFrost, .spins = 9, .gems = 5, .features = "hasLinks hasIce hasMissingSquares hasMissingReels",
      .stars = {300000, 1200000, 2400000}) {
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "..GGG..",
                 ".......",
                 "..RRR.."}, {{"#", "_Missing"}, {"G", "_Green"}, {"R", "_Red"}});
  level.MissingSquares("_Missing");
  // The outer columns get no slots, though their squares remain apart from the two top corners.
  // The ice makers sit at the foot of those same columns.
  level.MissingReels("Reel_0_6_Large");
  PutStarstones(level, {Green, Red}, "*Link");
  level.IceMaker("Corners_Bottom_Large");
  // The goal counts ice collected, not ice left, since none is drawn at the start. Thirty pieces
  // over nine spins is more than three a spin, so changing the spins or the number of makers
  // shifts the difficulty sharply.
  level.GetGem(30, "Ice.singular");
}

LEVEL(FrozenGold, .spins = 8, .gems = 4, .features = "hasLinks hasIce hasMissingSquares hasChests",
      .stars = {350000, 1000000, 2000000}) {
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".BB.GG.",
                 "...i...",
                 "..iii..",
                 "..PPP..",
                 "#.....#"}, {{"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"}, {"i", "_Ice"}, {"P", "_Purple"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  level.Put("_Ice", Ice());
  // The chest starts in column 3 with ice below it at rows 4 and 5 and a purple starstone at row
  // 6. Moving it to another column would change what stands in its way.
  level.Put({3, 2}, Chest());
  level.GetGem(1, "Chest");
}

LEVEL(IceSlope, .board = Board::Regular, .spins = 7, .gems = 5, .features = "hasLinks hasIce hasMissingSquares",
      .stars = {40000, 175000, 350000}) {
  level.Picture({"....##",
                 "R....#",
                 "......",
                 "R..G.G",
                 "ii....",
                 "iii.P.",
                 "#iii.P"}, {{"#", "_Missing"}, {"R", "_Red"}, {"G", "_Green"}, {"i", "_Ice"}, {"P", "_Purple"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Red, Green, Purple}, "*Link");
  level.Put("_Ice", Ice());
  // Only starstones count here. The eight ice squares are an obstacle along the lower left and do
  // not have to be cleared for the goal.
  level.GemsRemain("Starstone");
}

LEVEL(IcyPlunge, .spins = 4, .gems = 4, .features = "hasLinks hasIce hasMissingSquares hasChests",
      .stars = {50000, 600000, 1200000}) {
  // These two calls use pattern names that the Picture below defines, so the link between them is
  // the name alone. Renaming a legend entry means changing it here too.
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link");
  level.Picture({"#cc.cc#",
                 ".......",
                 ".BB.GG.",
                 ".......",
                 "i.....i",
                 ".PP.RR.",
                 "i..i..i",
                 "#.....#"},
                {{"i", "_Ice", Ice()}, {"c", "_Chest", Chest()}, {"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"},
                 {"P", "_Purple"}, {"R", "_Red"}});
  // The count must match the four chests in the top row. Each chest column, 1, 2, 4 and 5, holds
  // one starstone at row 2 and another at row 5, while the ice keeps to columns 0, 3 and 6.
  level.GetGem(4, "Chest");
}

// The outer columns stand apart, and empty into the middle.
LEVEL(WarpingBoulders, .spins = 5, .gems = 4, .features = "hasMissingSquares hasBoulders hasPortals hasMissingReels",
      .stars = {25000, 400000, 800000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "X.X.X.X",
                 "...X...",
                 "..X.X..",
                 "...X..."}, {{"X", "_Boulders", Barrel().ExtraHits(1)}});
  // With columns 1 and 5 gone, columns 0 and 6 touch nothing beside them, so the portals are their
  // way out. The drawing has no boulder in either missing column and should keep it so.
  level.MissingSquares("Column_1_5_Large");
  level.MissingReels("Reel_0_1_5_6_Large");
  // A portal takes its entrance first and its exit second. A boulder from {0, 4} goes down to {0,
  // 7}, comes out at {2, 0} and carries on down column 2, where more boulders lie.
  level.Portal({0, 7}, {2, 0}, "Blue");
  level.Portal({6, 7}, {4, 0}, "Blue");
  level.GemsRemain("Boulder");
}

LEVEL(FlashingTower, .spins = 2, .gems = 4, .features = "hasPortals hasMissingReels hasLinks",
      .stars = {50000, 1200000, 2400000}) {
  level.Picture({".......",
                 "..B.B..",
                 "..B.B..",
                 "G.G....",
                 "....P.P",
                 ".G.....",
                 ".....P."}, {{"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"}});
  level.MissingReels("Reel_3_Large");
  // What leaves the bottom of column 2 comes back at the top of column 4, so one fall passes both
  // blue pairs. Column 3 between them has squares but no slot.
  level.Portal({2, 7}, {4, 0}, "Blue");
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  level.GemsRemain("Starstone");
}

// The chests start on the portals, which end above two rows of stones.
LEVEL(ArcticWall, .spins = 3, .gems = 4, .features = "hasPortals hasLinks hasChests hasStones",
      .stars = {100000, 1500000, 3000000}) {
  level.Picture({".......",
                 ".......",
                 ".BB.PP."}, {{"B", "_Blue"}, {"P", "_Purple"}});
  level.Portal({0, 0}, {2, 4}, "Blue");
  level.Portal({6, 0}, {4, 4}, "Green");
  PutStarstones(level, {Blue, Purple}, "*Link");
  level.Put("Corners_Top_Large", Chest());
  // The rocks cover rows 5 and 6 from side to side, right under the portal exits at row 4. A chest
  // that comes through still has both rows below it, with row 7 open underneath.
  level.Put("Row_5_6_Large", Rock(1));
  level.GetGem(2, "Chest");
}

LEVEL(SkyFlash, .spins = 3, .gems = 4, .features = "hasPortals hasLinks", .stars = {300000, 3500000, 7000000}) {
  level.Picture({".......",
                 ".B.B...",
                 "....G.G",
                 ".......",
                 ".P.P...",
                 "....R.R"}, {{"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"}, {"R", "_Red"}});
  // Both portals move their column three to the right, 1 to 4 and 2 to 5. They share the label
  // Blue, so it is the squares in each call that pair an entrance with its exit, not the label.
  level.Portal({1, 7}, {4, 0}, "Blue");
  level.Portal({2, 7}, {5, 0}, "Blue");
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link");
  level.GemsRemain("Starstone");
}

LEVEL(CelestialGates, .spins = 4, .gems = 5, .features = "hasPortals hasLinks hasMissingSquares",
      .stars = {50000, 700000, 1400000}) {
  level.Picture({"#.....#",
                 ".G.....",
                 ".......",
                 ".G...P.",
                 ".......",
                 "...#.P.",
                 "..R.R..",
                 "...R..#"}, {{"#", "_Missing"}, {"G", "_Green"}, {"P", "_Purple"}, {"R", "_Red"}});
  level.MissingSquares("_Missing");
  // The two portals form a chain. A piece leaving {0, 7} appears at {3, 2}, drops to {3, 4}, where
  // the missing square {3, 5} ends the column, and goes on to {5, 0} above the purple starstones.
  // Moving that missing square would break the chain.
  level.Portal({0, 7}, {3, 2}, "Blue");
  level.Portal({3, 4}, {5, 0}, "Purple");
  PutStarstones(level, {Green, Purple, Red}, "*Link");
  level.GemsRemain("Starstone");
}

LEVEL(ShiningPool, .board = Board::Regular, .spins = 6, .gems = 4, .features = "hasAmber hasMissingSquares",
      .stars = {40000, 400000, 800000}) {
  level.Picture({"#....#",
                 "......",
                 "..dd..",
                 ".dddd.",
                 "dddddd",
                 ".dddd.",
                 "#.dd.#"}, {{"d", "_Dew", Dew()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The goal counts pieces by the name Dewdrop, not by the pattern name _Dew. In the header, dew
  // comes under the hasAmber feature.
  level.GemsRemain("Dewdrop");
}

LEVEL(ReflectiveWater, .spins = 7, .gems = 5, .features = "hasLinks hasAmber", .stars = {100000, 1000000, 2000000}) {
  level.Picture({".......",
                 ".B...G.",
                 "B.B.G.G",
                 ".......",
                 "ddddddd",
                 "P.P.R.R",
                 ".P...R."},
                {{"B", "_BlueLinks"}, {"G", "_GreenLinks"}, {"d", "_Dew"}, {"P", "_PurpleLinks"}, {"R", "_RedLinks"}});
  // The last argument replaces the usual pattern name, and the star in it stands for the colour,
  // so Blue goes on _BlueLinks. The full row of dew at row 4 parts the blue and green groups from
  // the purple and red.
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_*Links");
  level.Put("_Dew", Dew());
  level.GemsRemain("Starstone");
}

LEVEL(SealedDew, .spins = 2, .gems = 4, .features = "hasLinks hasAmber", .stars = {100000, 450000, 900000}) {
  level.Picture({".......",
                 "1.1.2.2",
                 ".......",
                 "..ddd..",
                 "..ddd..",
                 ".33.44."}, {{"1", "_Link1"}, {"2", "_Link2"}, {"d", "_Dew"}, {"3", "_Link3"}, {"4", "_Link4"}});
  // Here the mark # stands for the colour's place in the list, counted from one: Blue goes on
  // _Link1, Green on _Link2, Purple on _Link3 and Red on _Link4. Reordering the list would swap
  // the colours on the board.
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_Link#");
  level.Put("_Dew", Dew());
  level.GemsRemain("Starstone");
}

LEVEL(CornerPools, .spins = 5, .gems = 4, .features = "hasLinks hasAmber hasMissingSquares",
      .stars = {400000, 3000000, 6000000}) {
  level.Picture({"dd...dd",
                 "d.B.B.d",
                 ".......",
                 "...#...",
                 ".G.#.P.",
                 ".G...P.",
                 "d.....d",
                 "dd...dd"}, {{"d", "_Dew"}, {"B", "_Blue"}, {"#", "_Missing"}, {"G", "_Green"}, {"P", "_Purple"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  // Red has no pattern in the drawing. Its starstone is added to the mixes instead, unlike the
  // other three colours, which begin on the board.
  level.Mixes(MakeStarstone("RedLink", Red));
  level.Put("_Dew", Dew());
  level.GemsRemain("Starstone");
}

LEVEL(AstralBarrier, .spins = 5, .gems = 5, .features = "hasLinks hasAmber hasMissingSquares hasCoverage",
      .stars = {100000, 800000, 1600000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "BB...RR",
                 "..PPP..",
                 ".ddddd."}, {{"B", "_Blue"}, {"R", "_Red"}, {"P", "_Purple"}, {"d", "_Dew"}});
  PutStarstones(level, {Blue, Purple, Red}, "*Link");
  // The match requirement is set only in levels that end with ClearPatterns. Levels that count
  // starstones or chests put down plain dew.
  level.Put("_Dew", Dew().MatchRequirement(2));
  level.ClearPatterns();
}

// The chest goes down a column that has no slot, then through the portal and down once more.
LEVEL(FrozenWater, .spins = 4, .gems = 4,
      .features = "hasMissingSquares hasChests hasIce hasAmber hasPortals hasMissingReels",
      .stars = {75000, 550000, 1100000}) {
  level.MissingSquares("Column_1_Large");
  level.MissingReels("Reel_0_1_Large");
  level.Portal({0, 7}, {2, 0}, "Blue");
  level.Put({0, 0}, Chest());
  // The maker's square, {6, 5}, is left as a dot in the drawing, just above the ice at {6, 6}. The
  // chest's route, column 0 and then column 2, starts free of both ice and dew.
  level.IceMaker({6, 5});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...dd..",
                 "....dd.",
                 ".....ii",
                 "....iii"}, {{"i", "_Ice", Ice()}, {"d", "_Water", Dew()}});
  level.GetGem(1, "Chest");
}

LEVEL(IcyStars, .spins = 3, .gems = 4, .features = "hasIce hasAmber hasPortals hasLinks hasChests",
      .stars = {50000, 2000000, 4000000}) {
  // The chests in the top corners enter at row 5 and come out on the same row, in columns 2 and 4.
  // That brings them in below the green and red starstones of rows 2 and 4, which they never have
  // to pass.
  level.Portal({0, 5}, {2, 5}, "Blue");
  level.Portal({6, 5}, {4, 5}, "Blue");
  PutStarstones(level, {Green, Red}, "*Link");
  level.Put("Corners_Top_Large", Chest());
  level.IceMaker({3, 7});
  level.Picture({".......",
                 ".......",
                 "..GGG..",
                 ".......",
                 "..RRR..",
                 "...d...",
                 "...i...",
                 ".i...i."}, {{"i", "_Ice", Ice()}, {"d", "_Dew", Dew()}, {"G", "_Green"}, {"R", "_Red"}});
  level.GetGem(2, "Chest");
}

LEVEL(SnowPillar, .spins = 3, .gems = 4, .features = "hasIce hasAmber hasPortals hasLinks hasCoverage",
      .stars = {100000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  // Row 5 is the lowest square of the outer columns, because rows 6 and 7 are missing there. The
  // entrances must move if those missing squares do.
  level.Portal({0, 5}, {1, 0}, "Blue");
  level.Portal({6, 5}, {4, 0}, "Blue");
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  level.Picture({".......",
                 ".B.i.G.",
                 "...i...",
                 ".B.i.G.",
                 "...i...",
                 "..ddd..",
                 "#.P.P.#",
                 "#..P..#"},
                {{"i", "_Ice", Ice()}, {"d", "_Dew", Dew()}, {"B", "_Blue"}, {"G", "_Green"}, {"#", "_Missing"},
                 {"P", "_Purple"}});
  level.GemsRemain("Starstone");
}

LEVEL(AstralIce, .spins = 3, .gems = 4, .features = "hasIce hasAmber hasLinks", .stars = {600000, 2000000, 4000000}) {
  // The blue starstones go on a pattern named for another colour, which the helper cannot work
  // out, so this call names the pattern itself.
  level.Starstones("BlueLink", Blue, "_Red");
  PutStarstones(level, {Green, Purple}, "*Link");
  level.Picture({"...R...",
                 "..R.R..",
                 ".......",
                 ".G.i.P.",
                 "..did..",
                 ".G.d.P."},
                {{"d", "_Dew", Ice()}, {"i", "_Ice", Dew()}, {"R", "_Red"}, {"G", "_Green"}, {"P", "_Purple"}});
  level.GemsRemain("Starstone");
}

LEVEL(FreezingAngles, .spins = 4, .gems = 4, .features = "hasIce hasAmber hasPortals hasLinks hasCoverage",
      .stars = {50000, 1750000, 3500000}) {
  level.MissingSquares("_Missing");
  level.Portal({1, 7}, {5, 3}, "Blue");
  PutStarstones(level, {Red, Green, Purple}, "*Link");
  level.Picture({".....##",
                 ".RR...#",
                 ".......",
                 "..GG...",
                 "i......",
                 "ii..PP.",
                 "#i...dd",
                 "#....dd"},
                {{"i", "_Ice", Ice()}, {"d", "_Dew", Dew()}, {"#", "_Missing"}, {"R", "_Red"}, {"G", "_Green"},
                 {"P", "_Purple"}});
  // A second drawing is needed because one character can name only one thing per square, and {1,
  // 5} has both ice and cover. The two drawings lie over each other, so their rows and columns
  // must stay in step.
  level.Picture({".......",
                 ".......",
                 "...XX..",
                 "....X..",
                 ".X.....",
                 ".XX....",
                 "...XX..",
                 "..XXX.."}, {{"X", "_Cloudy", Coverage()}});
  level.ClearPatterns();
}

// Only the three left columns have slots.
LEVEL(ArcticAsterism, .spins = 3, .gems = 5, .features = "hasIce hasAmber hasPortals hasLinks hasMissingReels",
      .stars = {100000, 350000, 700000}) {
  level.Picture({".......",
                 "BB.....",
                 "..GG...",
                 "....i..",
                 "PP..ii.",
                 "..YYiii",
                 "....iii"}, {{"B", "_Blue"}, {"G", "_Green"}, {"i", "_Ice"}, {"P", "_Purple"}, {"Y", "_Yellow"}});
  level.MissingReels("Fill_Reel_Right_4_Large");
  // Column 4 has no slot of its own, so this portal feeds it from the foot of column 0. Pieces
  // arrive at {4, 0}, above the ice that fills rows 3 to 6 of that column.
  level.Portal({0, 7}, {4, 0}, "Blue");
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  // Red is placed by hand because its squares are named _Yellow. Adding Red to the list above
  // would look for _Red, which this drawing lacks.
  level.Starstones("RedLink", Red, "_Yellow");
  level.Put("_Ice", Ice());
  level.GemsRemain("Starstone");
}

// The side path

LEVEL(IcyBorder, .spins = 6, .gems = 5, .features = "hasIce hasMissingSquares hasAmber hasCoverage",
      .stars = {50000, 400000, 800000}) {
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 "..ddd..",
                 "i.ddd.i",
                 "i.ddd.i",
                 "i.....i"}, {{"i", "_Ice", Ice()}, {"d", "_Dew", Dew().MatchRequirement(1)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The drawing stops at row 6, leaving row 7 for the makers. They sit directly under the ice in
  // columns 0 and 6.
  level.IceMaker("Corners_Bottom_Large");
  level.ClearPatterns();
}

LEVEL(UniversalCold, .spins = 3, .gems = 5, .features = "hasIce hasMissingSquares hasLinks",
      .stars = {100000, 300000, 600000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // The reels are given the mix by name, and the chain below fills it. In each of the five colours
  // a splash weighs 2 against 11 for a plain gem.
  level.ReelMixes("ReelMix");
  level.Mix("ReelMix")
      .Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("B").Weight(2))
      .Each({1, 2, 3, 4, 5}, PieceData().Name("").Weight(11))
      .Add(Gem(Wild).Name("wild").Weight(5));
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  level.Picture({"#.....#",
                 ".BB.GG.",
                 ".......",
                 ".......",
                 ".PP.RR.",
                 ".......",
                 "i.....i",
                 "I#...#I"},
                {{"i", "_Ice", Ice()}, {"#", "_Missing"}, {"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"},
                 {"R", "_Red"}, {"I", "_IceMakers"}});
  // The makers have their own character, apart from the ice, because this call takes a pattern and
  // not a piece. Missing squares at {1, 7} and {5, 7} shut them in at the foot of the outer
  // columns.
  level.IceMaker("_IceMakers");
  level.GemsRemain("Starstone");
}

// The makers' bursts reach the starstones beyond the missing row.
LEVEL(MakingConnections, .spins = 3, .gems = 5, .features = "hasIce hasMissingSquares hasLinks",
      .stars = {300000, 2500000, 5000000}) {
  // The middle maker stands in column 3, in line with the green starstone at {3, 7}. Row 6 is cut
  // away between them, so the vertical splash matters most here.
  level.Picture({".m.m.m.",
                 ".......",
                 ".......",
                 "i.....i",
                 ".BB.RR.",
                 "i.....i",
                 ".......",
                 "...G..."}, {{"m", "_Makers"}, {"i", "_Ice"}, {"B", "_Blue"}, {"R", "_Red"}, {"G", "_Green"}});
  // This base is constant and used twice, so the coloured and the wild bursts both start from the
  // same plain splash and add their own name and weight.
  const PieceData burst = With(Specials::VerticalSplash);
  // The weight is part of the shared piece, so changing it alters both the mix below and the end
  // game mix. At 8 it equals a coloured burst, making the two equally likely within a colour.
  const PieceData gem = PieceData().Name("").Weight(8);
  level.MissingSquares("Row_6_Large");
  level.Mix("MakerMix")
      .Each({1, 2, 3, 4, 5}, burst.Name("B").Weight(8))
      .Add(burst.Color(Wild).Name("bwild").Weight(9))
      .Each({1, 2, 3, 4, 5}, gem);
  PutStarstones(level, {Blue, Green, Red}, "* Link");
  level.Put("_Ice", Ice());
  level.Put("_Makers", Maker("MakerMix"));
  // The end game has its own version of the makers' mix, with plain gems in four colours and a
  // wild but no bursts.
  level.EndGame().Mix("MakerMix").Delay(-1).Each({1, 2, 3, 4}, gem).Add(Gem(Wild).Name("wild").Weight(5));
  level.GemsRemain("Starstone");
}

LEVEL(StarryBlockers, .spins = 5, .gems = 4, .features = "hasIce hasMissingSquares hasAmber hasCoverage",
      .stars = {200000, 850000, 1700000}) {
  level.Picture({"#.....#",
                 ".......",
                 ".BB.PP.",
                 ".......",
                 ".ddddd.",
                 "..iii..",
                 ".......",
                 "#.....#"}, {{"#", "_Missing"}, {"B", "_Blue"}, {"P", "_Purple"}, {"d", "_Dew"}, {"i", "_Ice"}});
  level.MissingSquares("_Missing");
  // This names the piece Ice, with no underscore, so it applies to the kind of piece and not to
  // the squares drawn as _Ice.
  level.SpreadSpeed("Ice", {0, 1});
  PutStarstones(level, {Blue, Purple}, "* Link");
  level.Put("_Ice", Ice().MatchRequirement(1));
  level.Put("_Dew", Dew().MatchRequirement(1));
  level.ClearPatterns();
}

LEVEL(OuterAndInner, .board = Board::Regular, .spins = 7, .gems = 6, .features = "hasLinks hasMissingSquares",
      .stars = {50000, 300000, 600000}) {
  level.Picture({"B....G",
                 "B....G",
                 "..PP..",
                 "......",
                 "..RR.."}, {{"B", "_Blue"}, {"G", "_Green"}, {"P", "_Purple"}, {"R", "_Red"}});
  // The regular board uses the bare name, where the large one adds _Large. Row 6 is its last row,
  // so the level plays on six rows, and the drawing leaves out the empty row 5.
  level.MissingSquares("Row_6");
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  level.GemsRemain("Starstone");
}
