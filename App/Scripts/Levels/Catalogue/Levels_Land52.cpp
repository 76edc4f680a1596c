// The mountains, full of barrels and totems.
#include "App/Scripts/Levels/Recipes.h"

// Barrels take what they hold from a mix given by name, which may be filled before or after the
// barrel is made, so both places must spell it alike. They are put on the board directly, or added
// by weight to the board or reel mix to arrive during play. Each Totems call describes one totem
// as a list of joined pieces, and several boards use totems as walls or supports that give way
// when solved. The goals count barrels, chests, ice, coverage or totem events.
MODULE(Levels_Land52)

namespace {

// The barrels that the board's mix brings come only later.
void StartWithPlainGems(Level& level) {
  // Fills the opening board from a mix of its own, so whatever the caller adds to the board mix is
  // not in the first layout. It needs a large board with five colours, and the name Normals must
  // stay free. Callers run it before they put down ice, steel or chests, since it covers every
  // square.
  level.Mix("Normals").Colors({1, 2, 3, 4, 5}, PieceData().Name("Gem"));
  level.Put("FullBoardLarge", "Normals");
}

}  // namespace

LEVEL(Barrels_Arc1_1, .title = "Barrel Buddies", .board = Board::Regular, .spins = 4, .gems = 6,
      .features = "hasBarrelsOfFun", .stars = {7500, 200000, 400000}) {
  level.Mix("BarrelMix").Each({1, 2, 3, 4, 5, 6});
  level.Put("Fill_Top_3", Barrel("BarrelMix"));
  level.GemsRemain("Barrel");
}

// Every barrel holds a chest, and none is there at the start.
LEVEL(Barrels_Arc1_2, .title = "Avalanche", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasBarrelsOfFun", .stars = {50000, 1000000, 2000000}) {
  level.Mix("BarrelMix").Add(Chest().Name("Chest"));
  level.AddToBoardPieceMix().Add(Barrel("BarrelMix").Name("Barrels").Weight(5));
  // The filter limits this to squares where the opening mix has dropped a barrel. Each of those
  // becomes a plain blue gem: With(0) leaves no special flags, and the empty list takes away its
  // contents. The chests then have to come from barrels that arrive later.
  level.Put("FullBoardSmall", With(0).SpawnTypes(List{}).Color(Blue)).Filter(With(Specials::Barrels));
  level.GetGem(15, "Chest");
}

LEVEL(SignPost, .board = Board::Regular, .spins = 3, .gems = 6, .features = "hasSwitches hasMissingReels",
      .stars = {10000, 350000, 700000}) {
  level.MissingReels("Reel_2");
  // The first number after the shape must fit the piece's place. In the lists here an End has 4 at
  // the top, 2 at the bottom, 3 at the left and 1 at the right, and a Line has 2 when upright and
  // 1 when level. This totem fills column 2, whose reel is gone, from row 0 to 6.
  level.Totems({{{2, 0}, "End", 4, 0, "TotemEndTop"}, {{2, 1}, "Line", 2, 2, "Totem1"},
                {{2, 2}, "Line", 2, 1, "Totem1"}, {{2, 3}, "Line", 2, 3, "Totem1"},
                {{2, 4}, "Line", 2, 3, "Totem1"}, {{2, 5}, "Line", 2, 1, "Totem1"},
                {{2, 6}, "End", 2, 0, "TotemEndBottom"}});
  level.TriggerEvents(1);
}

LEVEL(AnotherSignPost, .spins = 5, .gems = 5, .features = "hasTotems", .stars = {25000, 1750000, 3500000},
      .expectedScore = 100000) {
  // The pieces make a plus sign round the Cross at {3, 3}: column 3 from row 1 to 5, and one End
  // on either side. All seven are a single totem, which is why one event meets the goal.
  level.Totems({{{2, 3}, "End", 3, 4, "Totem1"}, {{3, 1}, "End", 4, 4, "Totem2"}, {{4, 3}, "End", 1, 4, "Totem3"},
                {{3, 5}, "End", 2, 1, "Totem4"}, {{3, 3}, "Cross", 1, 1, "Totem5"}, {{3, 4}, "Line", 2, 2, "Totem1b"},
                {{3, 2}, "Line", 2, 1, "Totem1c"}});
  level.TriggerEvents(1);
}

// The barrels above the totem break into stones.
LEVEL(TotemStones, .title = "Barrelblock", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasSwitches hasStones", .stars = {50000, 250000, 500000}, .expectedScore = 100000) {
  level.Totems({{{1, 6}, "End", 3, 2}, {{2, 6}, "Line", 1, 2}, {{3, 6}, "Line", 1, 1}, {{4, 6}, "End", 1, 4}});
  // Row 5 sets four barrels right on top of the totem's four pieces, and row 6 puts one at each
  // end of it.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "..bb..",
                 ".bbbb.",
                 "b....b"}, {{"b", "TotemBarrels", Barrel().ExtraHits(1).IsGemSpawner()}});
  level.SpawnGemOnBreak().Add(Rock(1).Name("Stone").Weight(6));
  level.TriggerEvents(1);
}

// Each barrel rests on a totem, and holds a chest.
LEVEL(FreeTheBarrels, .title = "Tiger's Nest", .spins = 8, .gems = 5, .features = "hasSwitches hasMissingReels",
      .stars = {50000, 1000000, 2000000}) {
  level.Mix("BarrelMix").Add(Chest().Name("Chests"));
  // A const template: each Color call below gives a separate barrel in that colour, with the same
  // contents.
  const PieceData barrel = ColorBarrel("BarrelMix");
  level.Put({0, 1}, barrel.Color(Blue));
  level.Put({6, 1}, barrel.Color(Purple));
  level.Put({3, 3}, barrel.Color(Red));
  level.Put({6, 7}, barrel.Color(Blue));
  level.Put({0, 7}, barrel.Color(Green));
  // The Curve at {1, 2} joins the End above it to the End on its left, and the barrel at {0, 1}
  // sits in the crook, touching both Ends. The other three curved totems hold their corner barrels
  // in the same way; only the one at {3, 3} stands on a straight totem.
  level.Totems({{{0, 2}, "End", 3, 1, "Totem1_End2"}, {{1, 1}, "End", 4, 2, "Totem1_End1"},
                {{1, 2}, "Curve", 2, 2, "Totem1_Curve"}});
  level.Totems({{{5, 1}, "End", 4, 4, "Totem2_End1"}, {{6, 2}, "End", 1, 3, "Totem2_End2"},
                {{5, 2}, "Curve", 3, 2, "Totem2_Curve"}});
  level.Totems({{{2, 4}, "End", 3, 1, "Totem3_End1"}, {{3, 4}, "Line", 1, 2, "Totem3_Line"},
                {{4, 4}, "End", 1, 1, "Totem3_End2"}});
  level.Totems({{{0, 6}, "End", 3, 3, "Totem4_End1"}, {{1, 6}, "Curve", 1, 4, "Totem4_Curve"},
                {{1, 7}, "End", 2, 1, "Totem4_End2"}});
  level.Totems({{{5, 7}, "End", 2, 2, "Totem5_End2"}, {{5, 6}, "Curve", 4, 3, "Totem5_Curve"},
                {{6, 6}, "End", 1, 4, "Totem5_End1"}});
  // Five barrels with one chest each, and no others are added, so every barrel has to be broken.
  level.GetGem(5, "Chest");
}

LEVEL(ReleaseTheBarrels, .title = "Release the Barrels", .spins = 7, .gems = 5, .features = "hasBarrelsOfFun hasIce",
      .stars = {300000, 900000, 1800000}) {
  level.Picture({"bb...bb",
                 "bb...bb",
                 "ss...ss",
                 ".......",
                 "..bbb..",
                 "..sss..",
                 ".......",
                 "ii...ii"},
                {{"i", "_Ice", Ice()}, {"s", "_Stone", Stone(1)}, {"b", "_Barrels", Barrel("BarrelMix").ExtraHits(1)}});
  level.Mix("BarrelMix").Add(Gem(Wild).Name("wild"));
  // Barrels are recognised by the mix they hold, so renaming BarrelMix means changing it here, in
  // the legend and in the Mix call. The picture starts with 11 of them: 8 at the sides and 3 in
  // the middle.
  level.GemsRemain("Barrel").Filter(PieceData().SpawnTypes("BarrelMix"));
}

LEVEL(Compression, .spins = 5, .gems = 5, .features = "hasBarrelsOfFun hasIce hasSwitches",
      .stars = {100000, 800000, 1600000}) {
  level.AddToBoardPieceMix().Add(Barrel("Bursts").Name("Barrels").Weight(15));
  StartWithPlainGems(level);
  // Three kinds of burst in five colours. The first letter of each name keeps the kinds apart
  // within the one mix.
  level.Mix("Bursts")
      .Colors({1, 2, 3, 4, 5}, With(Specials::AreaSplash).Name("abursts"))
      .Colors({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("hbursts"))
      .Colors({1, 2, 3, 4, 5}, With(Specials::VerticalSplash).Name("vbursts"));
  level.Put("Row_6_7_Large", Ice());
  // The two totems lie in row 5, right above the ice in rows 6 and 7. They cover columns 0 to 2
  // and 4 to 6, so column 3 is the only gap until one is solved.
  level.Totems({{{0, 5}, "End", 3, 1, "Totem1_End2"}, {{2, 5}, "End", 1, 2, "Totem1_End1"},
                {{1, 5}, "Line", 1, 2, "Totem1_Line"}});
  level.Totems({{{4, 5}, "End", 3, 4, "Totem2_End2"}, {{6, 5}, "End", 1, 3, "Totem2_End1"},
                {{5, 5}, "Line", 1, 1, "Totem2_Line"}});
  level.GemsRemain("Ice.singular");
}

LEVEL(Land52Arc6_1, .title = "Infinite Loop", .board = Board::Regular, .spins = 10, .gems = 5,
      .features = "hasCoverage hasIce", .stars = {75000, 600000, 1200000}) {
  level.Put("FullBoardSmall", Coverage(3));
  level.Picture({"......",
                 "......",
                 ".s..s.",
                 "..ii..",
                 ".s..s."}, {{"s", "_Stones", Stone(2)}, {"i", "_Ice", Ice()}});
  level.ClearPatterns();
}

// Every totem that is solved lets the ice into the chasm.
LEVEL(NarrowChasm, .spins = 7, .gems = 5, .features = "hasBarrelsOfFun hasIce hasSwitches hasSteel hasMissingReels",
      .stars = {200000, 700000, 1400000}) {
  level.SpreadSpeed("Ice", {2});
  level.MissingReels("_Reels");
  level.AddToBoardPieceMix().Add(Barrel("Wilds").Name("Barrels").ExtraHits(1).Weight(8));
  level.Mix("Wilds").Delay(0).Each({Wild});
  StartWithPlainGems(level);
  level.Put("Column_0_6_Large", Ice());
  // One row serves two sets: t alone puts steel at the top of columns 1 and 5, while "rt" also
  // names columns 0, 1, 5 and 6 for MissingReels. That leaves slots over columns 2 to 4 only.
  level.Picture({"rt...tr"}, {{"t", "_Steel", Steel()}, {"rt", "_Reels"}});
  // With the steel in row 0, the totems close columns 1 and 5 down to the floor: rows 1 to 3, 4
  // and 5, then 6 and 7 on each side. The ice stands behind them in columns 0 and 6, so a row left
  // out here would let it through from the start.
  level.Totems({{{1, 1}, "End", 4, 3, "Totem1_End2"}, {{1, 2}, "Line", 2, 1, "Totem1_Line"},
                {{1, 3}, "End", 2, 3, "Totem1_End1"}});
  level.Totems({{{5, 1}, "End", 4, 3, "Totem2_End2"}, {{5, 2}, "Line", 2, 1, "Totem2_Line"},
                {{5, 3}, "End", 2, 3, "Totem2_End1"}});
  level.Totems({{{1, 4}, "End", 4, 4, "Totem3_End2"}, {{1, 5}, "End", 2, 3, "Totem3_End1"}});
  level.Totems({{{5, 4}, "End", 4, 2, "Totem4_End2"}, {{5, 5}, "End", 2, 3, "Totem4_End1"}});
  level.Totems({{{1, 6}, "End", 4, 4, "Totem5_End2"}, {{1, 7}, "End", 2, 3, "Totem5_End1"}});
  level.Totems({{{5, 6}, "End", 4, 2, "Totem6_End2"}, {{5, 7}, "End", 2, 3, "Totem6_End1"}});
  // Barrels arrive with one extra hit, and the filter asks for none, so a barrel is matched only
  // once that hit is used up.
  level.GetGem(18, "Barrel").Filter(With(Specials::Barrels).ExtraHits(0));
}

LEVEL(TotemTreasure, .title = "Mountain Guide", .spins = 10, .gems = 5,
      .features = "hasChests hasTotems hasBarrelsOfFun", .stars = {100000, 450000, 900000}) {
  // The list has four entries, as many as the chests that the goal asks for; keep the two in step.
  level.Property("regularPlacements", {Chest().With("frequencies", List{3, 8, 13, 15})});
  level.AddToBoardPieceMix().Add(Barrel("Ice").Name("Barrels").Weight(7));
  level.Mix("Ice").Each({1, 2, 3, 4, 5}, Ice().Name("Ice ").Weight(3));
  level.Totems(ByNumber, {{{6, 2}, "End", 4, 1}, {{6, 3}, "End", 2, 4}});
  level.Totems(ByNumber, {{{2, 1}, "End", 3, 4}, {{3, 1}, "End", 1, 4}});
  level.Totems(ByNumber, {{{0, 5}, "End", 4, 3}, {{0, 6}, "End", 2, 3}});
  level.Totems(ByNumber, {{{1, 3}, "End", 3, 1}, {{2, 3}, "End", 1, 3}});
  level.Totems(ByNumber, {{{4, 7}, "End", 3, 2}, {{5, 7}, "End", 1, 2}});
  level.GetGem(4, "Chest");
}

// The chests wait on the upper totems; the lower ones keep the ice makers in.
LEVEL(Summit, .spins = 6, .gems = 5, .features = "hasBarrelsOfFun hasIce hasSwitches hasMissingSquares",
      .stars = {100000, 600000, 1200000}) {
  level.MissingSquares("Corners_Top_Large");
  level.AddToBoardPieceMix().Add(Barrel("IceMix").Name("Barrels").ExtraHits(1).Weight(4));
  StartWithPlainGems(level);
  level.Mix("IceMix").Colors({1, 2, 3, 4, 5}, Ice().Name("Ice"));
  // Each chest in row 0 has an upright totem right below it, in rows 1 and 2 of its column. The
  // steel in rows 5 and 6 stands over the ice makers in the bottom corners, and the lower totems
  // close their inner side, at {1, 7} and {5, 7}.
  level.Picture({"..c.c..",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "t.....t",
                 "t.....t"}, {{"c", "_Chests", Chest()}, {"t", "_Steel", Steel()}});
  level.IceMaker("Corners_Bottom_Large");
  level.Totems({{{1, 6}, "End", 4, 1, "Totem1_End2"}, {{1, 7}, "End", 2, 3, "Totem1_End1"}});
  level.Totems({{{5, 6}, "End", 4, 1, "Totem2_End2"}, {{5, 7}, "End", 2, 3, "Totem2_End1"}});
  level.Totems({{{2, 1}, "End", 4, 4, "Totem3_End2"}, {{2, 2}, "End", 2, 3, "Totem3_End1"}});
  level.Totems({{{4, 1}, "End", 4, 1, "Totem4_End2"}, {{4, 2}, "End", 2, 2, "Totem4_End1"}});
  level.GemsRemain("Chest");
}

// Every slot gem is a burst, and every barrel holds one.
LEVEL(ShootTheBarrels2, .title = "Fragile: Breakables", .spins = 3, .gems = 5, .features = "hasBarrelsOfFun",
      .stars = {4500000, 8650000, 17300000}, .oneMoreSpin = false) {
  level.Mix("BarrelMix").Colors({1, 2, 3, 4, 5, Wild}, With(Specials::AreaSplash).Name("AreaBurst"));
  // This sets the reel mix itself instead of adding to it, so the slots bring splash pieces alone,
  // wild ones included.
  level.ReelPieceMix().Each({1, 2, 3, 4, 5, Wild}, With(Specials::HorizontalSplash));
  level.AddToBoardPieceMix().Add(Barrel("BarrelMix").Name("Barrels").Weight(20));
  // The end game goes back to plain gems, with neither barrels nor bursts in the mix.
  level.EndGame().BoardPieceMix().Each({1, 2, 3, 4, 5}, PieceData().Weight(11));
  level.GetGem(175, "Barrel");
}

// The barrels come up in the slots, and leave a burst where they are played.
LEVEL(BarrelsOfBursts, .spins = 3, .gems = 5, .features = "hasCoverage hasBarrelsOfFun",
      .stars = {500000, 1600000, 3200000}) {
  const PieceData barrel = ColorBarrel("BarrelMix");
  // Wild is not among the five colours, so its barrel is added apart, and with a greater weight,
  // 5.5 against 3.5.
  AddInColors(level.AddToReelPieceMix(), 5, "*Barrel", barrel.Weight(3.5))
      .Add(barrel.Color(Wild).Name("WildBarrel").Weight(5.5));
  // Both calls below add to this one mix, which the barrels above already name: one horizontal and
  // one vertical burst for each of five colours.
  const MixData bursts = level.Mix("BarrelMix");
  AddInColors(bursts, 5, "h*", With(Specials::HorizontalSplash));
  AddInColors(bursts, 5, "v*", With(Specials::VerticalSplash));
  level.Put("FullBoardLarge", Coverage(2));
  // The four stones close the sides of the square at {3, 4}, whose coverage has to be cleared like
  // the rest.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...s...",
                 "..s.s..",
                 "...s..."}, {{"s", "_Obstacles", Stone(1)}});
  level.ClearPatterns();
}
