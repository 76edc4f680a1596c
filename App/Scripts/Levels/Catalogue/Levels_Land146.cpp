// The levels of land 146, which lies beyond the map's end: totems, cobwebs, makers and gifts.

#include "App/Scripts/Levels/Recipes.h"

// Builds the levels from small helpers that lay totems, makers and gifts, each level ending with
// its goal. Makers and gifts find their contents by name: MixMaker() and MakerMix() meet in
// "MakerMix1", Gift() and GiftMix() in "Gift Mix", so a level must fill the mix of each kind it
// puts down. A totem's pieces go in one Totems call, with the first number fitting the piece's
// place: an end is 3 at the left, 1 at the right, 4 at the top and 2 at the bottom.
MODULE(Levels_Land146)

namespace {

// Webs go together with Cobwebs(): each level that lays Web() calls it, while the level with plain
// Coverage() clouds does not.
PieceData Web() { return Coverage(2); }
// The box holds only the name of its mix, so the contents are whatever the level adds to "Gift
// Mix". OpenPackages looks for the same name; change it in one place and the goal no longer
// matches the boxes.
PieceData Gift() { return GiftBox("Gift Mix", "Nature", 2).IsGemSpawner(); }
// A boulder starts with one extra hit, which matters to the goal of CornerClutter: it filters for
// ExtraHits(0).
PieceData Boulder() { return Barrel().ExtraHits(1); }
PieceData WildGem() { return Gem(Wild).Name("Wild"); }
PieceData MixMaker() { return Maker("MakerMix1"); }

// Delay(0) is set here so that callers need only add the contents. The mix is returned for
// chaining and has no entries from this helper.
MixData GiftMix(Level& level) { return level.Mix("Gift Mix").Delay(0); }

// Adds a burst with both splashes for each of the colours 1 to 4. The list is fixed, and the
// levels that call this have four gems; in a level with five, the fifth colour would get no burst.
void AddWideBursts(MixData mix) {
  mix.Each({1, 2, 3, 4}, With(Specials::AreaSplash | Specials::VerticalSplash).Name("Wide Burst "));
}

// The upper bound is included, so with colors at 4 the last entry is "Gem4". The mix comes by
// value and nothing is returned, so this relies on MixData standing for the level's own mix.
void AddPlainGems(MixData mix, int colors, double weight) {
  for (int color = Blue; color <= colors; ++color) {
    mix.Add(Gem(color).Name("Gem" + std::to_string(color)).Weight(weight));
  }
}

// What the makers give until the end game, in which they give plain gems of so many colours.
MixData MakerMix(Level& level, int colors) {
  // Two mixes share the name "MakerMix1", one for the end game and one for normal play. The first
  // is filled here with equal weights; the second is returned for the caller to fill, so bursts,
  // gifts or chests added to it stay out of the end game.
  AddPlainGems(level.EndGame().Mix("MakerMix1"), colors, 1);
  return level.Mix("MakerMix1");
}

// Every third piece of the makers is a burst.
void BurstMakerMix(Level& level, int colors, const char* name, board::Specials splash) {
  // The calls run from the inside out: MakerMix sets up the end game, AddInColors adds a burst in
  // each colour, then the plain gems follow with weight 2. Bursts get no weight here; at a weight
  // of 1, four colours give 4 bursts against 8 for the gems, so 4 in 12.
  AddPlainGems(AddInColors(MakerMix(level, colors), colors, name, With(splash)), colors, 2);
}

// Fills the bottom row with flipped makers that draw on "MakerMix1", so the caller must fill that
// mix through MakerMix. Like the other makers in levels with webs, they carry
// SpreadingPatternsDeadzones().
void GiftMakersInTheFloor(Level& level) {
  level.Put("Row_7_Large", FlippedMaker("MakerMix1").SpreadingPatternsDeadzones());
}

// The seven pieces take columns 0 to 6, so the row spans the whole 7 by 8 board and cuts it in
// two. It does not fit Board::Regular, which ends at column 5.
void TotemRow(Level& level, int y) {
  level.Totems({{{0, y}, "End", 3}, {{1, y}, "Line", 1, 2}, {{2, y}, "Line", 1, 1}, {{3, y}, "Line", 1, 2},
                {{4, y}, "Line", 1, 1}, {{5, y}, "Line", 1, 1}, {{6, y}, "End", 1}});
}

// The eight pieces take rows 0 to 7, so the column divides the board from top to bottom. The flag
// changes only the last number of the top piece, 4 or 0; the other pieces are the same for both
// callers.
void TotemColumn(Level& level, int x, bool topTurns) {
  level.Totems({{{x, 0}, "End", 4, topTurns ? 4 : 0}, {{x, 1}, "Line", 2, 1}, {{x, 2}, "Line", 2, 1},
                {{x, 3}, "Line", 2, 1}, {{x, 4}, "Line", 2, 1}, {{x, 5}, "Line", 2, 2}, {{x, 6}, "Line", 2, 1},
                {{x, 7}, "End", 2, 2}});
}

// Counts the pieces that spawn from "Gift Mix", which is how boxes made by Gift() are told from
// other pieces. "Package" is only the label.
void OpenPackages(Level& level) { level.GemsRemain("Package").Filter(PieceData().SpawnTypes("Gift Mix")); }

}  // namespace

LEVEL(FourPuzzles, .spins = 10, .gems = 5, .features = "hasTotems hasMissingSquares hasMissingReels",
      .stars = {10000, 100000, 200000}) {
  // With the pattern's name in front, the picture needs no legend: each X joins "_Missing". No
  // piece is laid by this form.
  level.Picture("_Missing", {"X..X..X",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  level.Totems({{{3, 2}, "End", 4, 2}, {{3, 3}, "End", 2, 2}});
  level.Totems({{{0, 3}, "End", 4, 2}, {{0, 4}, "End", 2, 3}});
  level.Totems({{{3, 6}, "End", 4, 1}, {{3, 7}, "End", 2, 2}});
  level.Totems({{{6, 3}, "End", 4, 3}, {{6, 4}, "End", 2, 1}});
  // The number equals the count of Totems calls above, one call for each totem. A totem added or
  // removed must change it too, as in the other levels that end with TriggerEvents.
  level.TriggerEvents(4);
}

// A chest lies on each shelf.
LEVEL(PuzzlingShelves, .board = Board::Regular, .spins = 10, .gems = 4, .features = "hasTotems hasChests",
      .stars = {150000, 1500000, 3000000}) {
  level.Totems({{{1, 1}, "End", 3}, {{2, 1}, "Line", 1, 2}, {{3, 1}, "Line", 1, 1}, {{4, 1}, "End", 1}});
  level.Totems({{{2, 3}, "End", 3}, {{3, 3}, "Line", 1, 3}, {{4, 3}, "End", 1, 2}});
  level.Totems({{{2, 5}, "End", 3, 2}, {{3, 5}, "Line", 1, 3}, {{4, 5}, "Line", 1, 1}, {{5, 5}, "End", 1}});
  // Each chest stands right above a totem piece: {2, 0} on {2, 1}, {3, 2} on {3, 3} and {4, 4} on
  // {4, 5}. The pattern "_Totems" marks the chests' cells; the totems themselves come from the
  // calls above.
  level.Picture({"..X...",
                 "......",
                 "...X..",
                 "......",
                 "....X."}, {{"X", "_Totems", Chest()}});
  level.GemsRemain("Chest");
}

LEVEL(AncientBox, .board = Board::Regular, .spins = 10, .gems = 4, .features = "hasTotems",
      .stars = {500000, 1000000, 2000000}) {
  level.Totems({{{0, 6}, "End", 3}, {{1, 6}, "Line", 1, 2}, {{2, 6}, "Line", 1, 1}, {{3, 6}, "Line", 1, 2},
                {{4, 6}, "Line", 1, 1}, {{5, 6}, "End", 1}});
  // Four curves close a two by two ring, going from 4 at the top left to 1, 2 and 3 clockwise.
  level.Totems({{{2, 2}, "Curve", 4, 3}, {{3, 2}, "Curve", 1, 2}, {{2, 3}, "Curve", 3, 1}, {{3, 3}, "Curve", 2, 2}});
  level.TriggerEvents(2);
}

LEVEL(ColumnsAndCorners, .spins = 10, .gems = 5, .features = "hasTotems hasMissingReels hasMissingSquares",
      .stars = {10000, 100000, 200000}) {
  // A picture may stop early; rows are counted from the top and the rest stay unmarked. The
  // missing squares end right above the three upright totems, which start at {0, 2}, {3, 1} and
  // {6, 2}.
  level.Picture("_Missing", {"X..X..X",
                             "X.....X"});
  level.MissingReels("Reel_0_3_6_Large");
  level.MissingSquares("_Missing");
  level.Totems({{{0, 2}, "End", 4, 2}, {{0, 3}, "Line", 2, 1}, {{0, 4}, "End", 2, 1}});
  level.Totems({{{3, 1}, "End", 4, 2}, {{3, 2}, "Line", 2, 1}, {{3, 3}, "Line", 2, 1}, {{3, 4}, "Line", 2, 1},
                {{3, 5}, "Line", 2, 1}, {{3, 6}, "End", 2, 2}});
  level.Totems({{{6, 2}, "End", 4, 3}, {{6, 3}, "Line", 2, 2}, {{6, 4}, "End", 2, 1}});
  level.Totems({{{0, 6}, "End", 4, 1}, {{0, 7}, "Curve", 3}, {{1, 7}, "End", 1, 2}});
  level.Totems({{{5, 7}, "End", 3, 1}, {{6, 7}, "Curve", 2}, {{6, 6}, "End", 4, 2}});
  level.TriggerEvents(5);
}

// The webs lie in an empty chamber, under a roof of stones.
LEVEL(DustyWebs, .spins = 10, .gems = 5, .features = "hasCoverage hasSteel hasStones",
      .stars = {100000, 1000000, 2000000}) {
  // A legend key may list several characters. "-w" puts the dashes and the webs into "_Clear", so
  // the chamber's ten cells are emptied together, while "_Web" has only the five in the bottom
  // row.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "SsssssS",
                 "S-----S",
                 "SwwwwwS"}, {{"w", "_Web", Web()}, {"s", "_Stones", MarsStone(3)}, {"S", "_Steel"}, {"-w", "_Clear"}});
  level.Cobwebs();
  // The stones are already laid by the picture; the bare PieceData only adds the mark to them. The
  // steel gets its piece and the mark in one step, as its legend entry has no piece.
  level.Put("_Stones", PieceData().SpreadingPatternsDeadzones());
  level.Put("_Steel", Steel().SpreadingPatternsDeadzones());
  // Emptying comes after the webs are laid. It takes away what would fill the cells, while the
  // webs stay as the layer that ClearPatterns asks for.
  level.Put("_Clear", Nothing);
  level.ClearPatterns();
}

LEVEL(OldTiles, .spins = 10, .gems = 5, .features = "hasCoverage hasTotems hasStones",
      .stars = {100000, 1000000, 2000000}) {
  level.Cobwebs();
  level.Totems({{{3, 1}, "End", 4, 2}, {{3, 2}, "Line", 2, 1}, {{3, 3}, "Line", 2, 1}, {{3, 4}, "Line", 2, 1},
                {{3, 5}, "End", 2, 1}});
  // The six webs flank the totem's three middle pieces, in columns 2 and 4 of rows 2 to 4, and the
  // stones lie right below its foot at {3, 5}.
  level.Picture({".......",
                 ".......",
                 "..w.w..",
                 "..w.w..",
                 "..w.w..",
                 ".......",
                 "..sss.."}, {{"s", "_Stones", MarsStone(3)}, {"w", "_Cobwebs", Web()}});
  level.ClearPatterns();
}

LEVEL(DustCloud, .board = Board::Regular, .spins = 10, .gems = 4, .features = "hasTotems hasCoverage",
      .stars = {100000, 1000000, 2000000}) {
  level.Cobwebs();
  level.Totems({{{0, 0}, "Curve", 4}, {{1, 0}, "End", 1, 2}, {{0, 1}, "End", 2, 2}});
  level.Totems({{{4, 0}, "Curve", 4, 2}, {{4, 1}, "Line", 2, 3}, {{4, 2}, "End", 2, 3}, {{5, 0}, "End", 1}});
  level.Totems({{{1, 3}, "End", 4, 1}, {{1, 4}, "Line", 2, 2}, {{1, 5}, "End", 2, 2}});
  level.Totems({{{5, 5}, "End", 4, 3}, {{4, 6}, "End", 3, 1}, {{5, 6}, "Curve", 2}});
  // The top row of webs is one cell shorter because {4, 2} is the foot of the second totem. The
  // patch has 2 + 3 + 3 = 8 cells.
  level.Picture({"......",
                 "......",
                 "..XX..",
                 "..XXX.",
                 "..XXX."}, {{"X", "_Cobwebs", Web()}});
  level.ClearPatterns();
}

// The arch holds bursts, which wait among the webs.
LEVEL(BurstBox, .spins = 10, .gems = 4, .features = "hasCoverage hasTotems hasStones",
      .stars = {100000, 1000000, 2000000}) {
  level.Cobwebs();
  // The legend below names "Burst Mix" in place of a piece, so the three starred cells are filled
  // from this mix. Both strings must stay the same.
  AddWideBursts(level.Mix("Burst Mix").Delay(0));
  level.Totems({{{1, 7}, "End", 2}, {{1, 6}, "Line", 2, 1}, {{1, 5}, "Line", 2, 1}, {{1, 4}, "Curve", 4},
                {{2, 4}, "Line", 3, 1}, {{3, 4}, "Line", 3, 2}, {{4, 4}, "Line", 3, 1}, {{5, 4}, "Curve", 1},
                {{5, 5}, "Line", 2, 1}, {{5, 6}, "Line", 2, 1}, {{5, 7}, "End", 2}});
  // The arch stands on columns 1 and 5 with its top in row 4, which leaves columns 2 to 4 of rows
  // 5 to 7 inside. Those nine cells hold three bursts above six webs.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..sss..",
                 ".......",
                 "..***..",
                 "..www..",
                 "..www.."}, {{"s", "_Stones", MarsStone(3)}, {"*", "_Bursts", "Burst Mix"}, {"w", "_Cobwebs", Web()}});
  level.ClearPatterns();
}

// No gem gets to the webs until the row above them is broken.
LEVEL(EmptySpaces, .spins = 10, .gems = 5, .features = "hasTotems hasMissingSquares hasMissingReels",
      .stars = {100000, 1000000, 2000000}) {
  // Gives row 5 a name of its own, so that the mark can be added to its cells later. The row is
  // closed by two totems of three pieces each and the stone at {3, 5} between them, 3 + 1 + 3 = 7
  // cells.
  level.Pattern("_DeadZone", level.CellsOf("Row_5_Large"));
  level.Cobwebs();
  level.Totems({{{0, 5}, "End", 3, 2}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "End", 1, 2}});
  level.Totems({{{4, 5}, "End", 3, 2}, {{5, 5}, "Line", 1, 3}, {{6, 5}, "End", 1, 3}});
  level.Totems({{{3, 4}, "End", 2, 1}, {{3, 3}, "End", 4, 2}});
  level.Put({3, 5}, MarsStone(3));
  // Comes after the totems and the stone, as it only adds the mark to what already closes the row.
  level.Put("_DeadZone", PieceData().SpreadingPatternsDeadzones());
  level.Put("Row_7_Large", Web());
  // Rows 6 and 7 are emptied, but the webs just laid in row 7 remain under the empty cells.
  level.Put("Row_6_7_Large", Nothing);
  level.ClearPatterns();
}

LEVEL(BlockingBoulders, .spins = 10, .gems = 5, .features = "hasMakers hasBarrels hasChests",
      .stars = {20000, 400000, 800000}) {
  // The makers' mix is built without plain gems, and chests come from nowhere else in this level.
  // Since MakerMix gives the end game plain gems only, the ten chests of the goal must come before
  // it.
  AddInColors(MakerMix(level, 5), 5, "*VBurst", With(Specials::VerticalSplash))
      .Add(Boulder().Name("Boulder").Weight(2))
      .Add(Chest().Name("Chest").Weight(2));
  level.Put("Corners_Top_Large", MixMaker());
  // The steel stands beside the makers, at {1, 0} and {5, 0}, and the six boulders are stacked at
  // the sides below them.
  level.Picture({".S...S.",
                 ".......",
                 "b.....b",
                 "bb...bb"}, {{"S", "_Steel", Steel()}, {"b", "_Boulders", Boulder()}});
  level.GetGem(10, "Chest");
}

// Only the makers' bursts reach the totem beyond the gap.
LEVEL(RemoteTiles, .spins = 10, .gems = 4, .features = "hasMakers hasTotems hasMissingSquares",
      .stars = {10000, 100000, 200000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  BurstMakerMix(level, 4, "*HBurst", Specials::HorizontalSplash);
  level.Totems({{{6, 1}, "End", 4, 3}, {{6, 2}, "Line", 2, 2}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "End", 2, 1}});
  // Column 5 is missing from top to bottom, and column 6 is open only in rows 1 to 4. Those four
  // cells are exactly the totem's, so picture and totem must move together.
  level.Picture({".m.m.##",
                 ".....#.",
                 ".....#.",
                 ".....#.",
                 ".....#.",
                 ".....##",
                 ".....##",
                 ".....##"}, {{"m", "_Makers", MixMaker()}, {"#", "_Missing"}});
  level.TriggerEvents(1);
}

// The left totem holds back the bursts that the right one needs.
LEVEL(Unblocking, .spins = 10, .gems = 4, .features = "hasMakers hasTotems hasMissingSquares hasChests",
      .stars = {150000, 1500000, 3000000}) {
  level.Picture("_Missing", {"X.....X",
                             ".....X."});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_5_6_Large");
  BurstMakerMix(level, 4, "*HBurst", Specials::HorizontalSplash);
  level.Totems({{{0, 2}, "End", 4, 3}, {{0, 3}, "Line", 2, 2}, {{0, 4}, "Line", 2, 1}, {{0, 5}, "Line", 2, 1},
                {{0, 6}, "End", 2, 1}});
  level.Totems({{{6, 2}, "End", 4, 3}, {{6, 3}, "Line", 2, 2}, {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1},
                {{6, 6}, "End", 2, 1}});
  // The maker stands on top of the left totem and the chest on top of the right one, both in row 1
  // with their totems from row 2 to row 6. The goal is the chest alone.
  level.Put({0, 1}, MixMaker());
  level.Put({6, 1}, Chest());
  level.GetGem(1, "Chest");
}

LEVEL(MoreLoot, .spins = 10, .gems = 4, .features = "hasMakers hasTotems hasMissingSquares hasChests hasStones",
      .stars = {150000, 1500000, 3000000}) {
  level.Picture("_Missing", {".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".X....."});
  level.MissingSquares("_Missing");
  BurstMakerMix(level, 4, "*HBurst", Specials::HorizontalSplash);
  // Eight pieces form a closed ring around {3, 3}, the maker's cell. Nothing leaves the ring to
  // the side while it stands.
  level.Totems({{{2, 2}, "Curve", 4, 3}, {{3, 2}, "Line", 1, 2}, {{4, 2}, "Curve", 1, 1}, {{2, 3}, "Line", 2, 1},
                {{4, 3}, "Line", 2, 1}, {{2, 4}, "Curve", 3, 1}, {{3, 4}, "Line", 3, 1}, {{4, 4}, "Curve", 2, 1}});
  level.Put({3, 3}, MixMaker());
  // The chest rests on the stone at {0, 7}. The one missing square, {1, 7}, is that stone's
  // neighbour, so no gem can lie beside it.
  level.Put({0, 6}, Chest());
  level.Put({0, 7}, MarsStone(3));
  level.GetGem(1, "Chest");
}

LEVEL(AncientDrill, .spins = 10, .gems = 4, .features = "hasMakers hasTotems hasStones",
      .stars = {10000, 100000, 200000}) {
  BurstMakerMix(level, 5, "*VBurst", Specials::VerticalSplash);
  level.Totems({{{1, 7}, "End", 3}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "Line", 1, 1}, {{4, 7}, "Line", 1, 2},
                {{5, 7}, "End", 1}});
  // The makers in columns 2 and 4 are in line with the outer two stones, and the stones cover the
  // middle three of the totem's five pieces. Vertical bursts fit this layout.
  level.Picture({"..m.m..",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..sss.."}, {{"m", "_Makers", MixMaker()}, {"s", "_Stones", MarsStone(3)}});
  level.TriggerEvents(1);
}

LEVEL(SupplyPile, .spins = 10, .gems = 4, .features = "hasStones hasBarrels hasGiftBoxes",
      .stars = {75000, 2500000, 3000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  // Each call returns the mix, so wild gems, bursts in four colours and stones all go into the
  // gifts. Wild gems and stones weigh 1.5 each; the bursts set no weight here.
  AddInColors(GiftMix(level).Add(WildGem().Weight(1.5)), 4, "*HBurst", With(Specials::HorizontalSplash))
      .Add(MarsStone(1).Name("Stone").Weight(1.5));
  // The gifts form a heap of 1 + 3 + 5 = 9 boxes, and opening them is the goal.
  level.Picture({".....##",
                 "......#",
                 ".......",
                 ".......",
                 ".......",
                 "....g..",
                 "...ggg.",
                 "..ggggg"}, {{"g", "_GiftBoxes", Gift()}, {"#", "_Missing"}});
  OpenPackages(level);
}

LEVEL(BoxedIn, .board = Board::Regular, .spins = 10, .gems = 4, .features = "hasTotems hasChests",
      .stars = {10000, 100000, 200000}) {
  // Takes the mix from the level directly, without the Delay(0) that GiftMix would set. Stones are
  // the only contents added, so an opened gift brings a new obstacle.
  level.Mix("Gift Mix").Add(MarsStone().Name("Stone"));
  level.Totems({{{3, 4}, "End", 3, 3}, {{4, 4}, "Line", 1, 3}, {{5, 4}, "End", 1, 2}});
  level.Totems({{{0, 2}, "End", 3, 2}, {{1, 2}, "Line", 1, 3}, {{2, 2}, "Curve", 1}, {{2, 3}, "Line", 2, 1},
                {{2, 4}, "Line", 2, 1}, {{2, 5}, "End", 2, 1}});
  // Two gifts stand on totem pieces, {1, 1} on {1, 2} and {3, 3} on {3, 4}. The third, {1, 3},
  // lies under the bend of the second totem.
  level.Picture({"......",
                 ".X....",
                 "......",
                 ".X.X.."}, {{"X", "_GiftBoxes", Gift()}});
  OpenPackages(level);
}

LEVEL(PuzzleRow, .spins = 10, .gems = 4, .features = "hasTotems hasMissingSquares", .stars = {10000, 100000, 200000}) {
  level.Picture("_Missing", {"X.....X"});
  level.MissingSquares("_Missing");
  GiftMix(level).Add(WildGem().Weight(1.5));
  // The totem in row 4 crosses the full width right above the gifts at the bottom, so it shields
  // them from what falls.
  TotemRow(level, 4);
  level.Put("Fill_Bottom_3_Large", Gift());
  OpenPackages(level);
}

// The boulders are in the gifts, and the gifts behind the totems.
LEVEL(CornerClutter, .spins = 10, .gems = 4, .features = "hasTotems hasGiftBoxes hasBarrels",
      .stars = {10000, 100000, 200000}) {
  GiftMix(level).Add(Boulder().Name("Boulder"));
  level.Totems({{{2, 0}, "End", 4, 2}, {{0, 1}, "End", 3}, {{1, 1}, "Line", 1, 2}, {{2, 1}, "Curve", 2}});
  level.Totems({{{5, 0}, "End", 4, 2}, {{5, 1}, "Curve", 3}, {{6, 1}, "End", 1, 3}});
  level.Totems({{{0, 6}, "End", 3, 1}, {{1, 6}, "Curve", 1, 2}, {{1, 7}, "End", 2}});
  level.Totems({{{4, 6}, "Curve", 4, 3}, {{5, 6}, "Line", 1, 1}, {{6, 6}, "End", 1, 1}, {{4, 7}, "End", 2}});
  // The six gifts fill the corners that the four totems fence off: two at the top left, one at the
  // top right, one at the bottom left and two at the bottom right.
  level.Picture({"XX....X",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "X....XX"}, {{"X", "_GiftBoxes", Gift()}});
  // Boulders come only from the gifts. The filter looks for barrels with no extra hit left, and
  // not for the one extra hit that a fresh Boulder() has.
  level.GetGem(6, "Boulder").Filter(With(Specials::Barrels).ExtraHits(0)).Verb("Break");
}

LEVEL(HighWrapping, .spins = 10, .gems = 4, .features = "hasTotems hasGiftBoxes hasChests",
      .stars = {10000, 100000, 200000}) {
  // Chests are the only contents of the gifts and lie nowhere else on the board, so the goal of
  // four depends on this line.
  GiftMix(level).Add(Chest().Name("Chest"));
  level.Totems({{{1, 0}, "End", 4, 3}, {{1, 1}, "Line", 2, 2}, {{1, 2}, "Line", 2, 1}, {{1, 3}, "Line", 2, 1},
                {{1, 4}, "End", 2, 1}});
  level.Totems({{{5, 0}, "End", 4, 3}, {{5, 1}, "Line", 2, 2}, {{5, 2}, "Line", 2, 1}, {{5, 3}, "Line", 2, 1},
                {{5, 4}, "End", 2, 1}});
  // The gifts stand in the outer columns, behind totems that run down columns 1 and 5 from row 0
  // to row 4.
  level.Picture({"X.....X",
                 "X.....X"}, {{"X", "_GiftBoxes", Gift()}});
  level.GetGem(4, "Chest");
}

LEVEL(WrappedMakers, .spins = 10, .gems = 4, .features = "hasMakers hasStones hasGiftBoxes hasCoverage",
      .stars = {10000, 1000000, 2000000}) {
  level.Cobwebs();
  // The makers give wild gems until the end game and the gifts give stones, so what helps and what
  // hinders come from different mixes.
  MakerMix(level, 4).Add(WildGem());
  GiftMix(level).Add(MarsStone().Name("Stone"));
  level.Put({3, 3}, MixMaker().SpreadingPatternsDeadzones());
  // The gap in the ring is {3, 3}, the maker's cell, so the eight gifts enclose it on all sides.
  level.Picture({".......",
                 ".......",
                 "..XXX..",
                 "..X.X..",
                 "..XXX.."}, {{"X", "_GiftBoxes", Gift()}});
  // Gifts and webs share the same eight cells. Each box must therefore be dealt with before its
  // web can be cleared.
  level.Put("_GiftBoxes", Web());
  level.ClearPatterns();
}

LEVEL(ClearTheWebs, .spins = 10, .gems = 4, .features = "hasMakers hasStones hasGiftBoxes hasCoverage",
      .stars = {10000, 1000000, 2000000}) {
  level.Cobwebs();
  // Two mixes work in a chain: the makers give gifts, and the gifts give wild gems. Without the
  // second line the boxes would have no contents set here.
  MakerMix(level, 4).Add(Gift().Name("Gift"));
  GiftMix(level).Add(WildGem());
  TotemRow(level, 4);
  GiftMakersInTheFloor(level);
  // The order matters, as both calls use the same cells: first the webs, then Nothing, which
  // empties the two rows between the totem in row 4 and the makers in row 7.
  level.Put("Row_5_6_Large", Web());
  level.Put("Row_5_6_Large", Nothing);
  level.ClearPatterns();
}

LEVEL(HorseShoe, .spins = 10, .gems = 4, .features = "hasMakers hasStones hasGiftBoxes hasCoverage",
      .stars = {150000, 1500000, 3000000}) {
  level.MissingSquares("_Missing");
  // Chests are reached in two steps, since the makers give gifts and only the gifts hold chests.
  // The goal of six relies on both mixes.
  MakerMix(level, 4).Add(Gift().Name("Gift"));
  GiftMix(level).Add(Chest().Name("Chest").Weight(2));
  // The totem is open at the top, with its arms in columns 2 and 4. The makers stand in the same
  // columns in row 0, above the arms.
  level.Totems({{{2, 3}, "End", 4, 3}, {{2, 4}, "Line", 2, 2}, {{2, 5}, "Curve", 3, 1}, {{3, 5}, "Line", 1, 2},
                {{4, 5}, "Curve", 2, 1}, {{4, 4}, "Line", 2, 1}, {{4, 3}, "End", 4, 1}});
  level.Picture({"#.m.m.#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "#.....#"}, {{"m", "_Makers", MixMaker()}, {"#", "_Missing"}});
  level.GetGem(6, "Chest");
}

LEVEL(CurvingPuzzle, .spins = 10, .gems = 4, .features = "hasMakers hasStones hasGiftBoxes hasCoverage",
      .stars = {10000, 1000000, 2000000}) {
  level.Cobwebs();
  AddWideBursts(GiftMix(level));
  level.Totems({{{0, 5}, "End", 3}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Curve", 2}, {{2, 4}, "Curve", 4, 2},
                {{3, 4}, "Line", 1, 1}, {{4, 4}, "Curve", 1, 1}, {{4, 5}, "Curve", 3}, {{5, 5}, "Line", 1, 1},
                {{6, 5}, "End", 1}});
  level.Put("Fill_Right_7_Large", Web());
  // All four gifts rest on the winding totem: {2, 3} and {4, 3} on its raised middle, {1, 4} and
  // {5, 4} on its lower ends.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..X.X..",
                 ".X...X."}, {{"X", "_Gifts", Gift()}});
  level.ClearPatterns();
}

LEVEL(FireAcross, .spins = 10, .gems = 4, .features = "hasTotems hasGiftBoxes hasMissingReels hasMakers",
      .stars = {10000, 1000000, 2000000}) {
  level.Cobwebs();
  level.MissingReels("Fill_Reel_Right_3_Large");
  AddWideBursts(GiftMix(level));
  BurstMakerMix(level, 4, "*HBurst", Specials::HorizontalSplash);
  // The column stands at 4, between the maker in column 0 and the webs and gifts in columns 5 and
  // 6. Horizontal bursts from the left meet it first.
  TotemColumn(level, 4, false);
  // The webs and the gifts are laid on the same cells, as two layers. The gifts hold wide bursts,
  // which can then clear the webs around them.
  level.Put("Column_5_6_Large", Web());
  level.Put("Column_5_6_Large", Gift());
  level.Put({0, 0}, MixMaker().SpreadingPatternsDeadzones());
  level.ClearPatterns();
}

LEVEL(LargeWeb, .spins = 10, .gems = 4, .features = "hasTotems hasGiftBoxes hasMissingReels hasMakers",
      .stars = {10000, 1000000, 2000000}) {
  level.Cobwebs();
  level.MissingSquares("_Missing");
  GiftMix(level).Add(WildGem());
  MakerMix(level, 4).Add(WildGem());
  level.Totems({{{3, 3}, "End", 4, 4}, {{3, 4}, "Line", 2, 1}, {{3, 5}, "Line", 2, 2}, {{3, 6}, "Line", 2, 1},
                {{3, 7}, "End", 2, 2}});
  // The key "wg" also puts webs under the gifts, so "_Webs" has 16 cells and "_Gifts" four of
  // them. The blank column 3 belongs to the totem.
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".ww.ww.",
                 ".wg.gw.",
                 ".ww.ww.",
                 ".wg.gw."}, {{"wg", "_Webs", Web()}, {"g", "_Gifts", Gift()}, {"#", "_Missing"}});
  // The maker stands right on the totem's upper end at {3, 3}, so what it gives has no free cell
  // below until the totem is gone.
  level.Put({3, 2}, MixMaker().SpreadingPatternsDeadzones());
  level.ClearPatterns();
}

LEVEL(WallShelves, .spins = 10, .gems = 5, .features = "hasCoverage hasChests hasSteel hasStones",
      .stars = {150000, 1500000, 3000000}) {
  // Each chest has three stones below it in its own column: for {1, 1} these are {1, 2}, {1, 4}
  // and {1, 6}. The steel outside them holds the edges of the shelves.
  level.Picture({".......",
                 ".c...c.",
                 "Ss...sS",
                 ".......",
                 "Ss...sS",
                 ".......",
                 "Ss...sS"}, {{"s", "_Stones", MarsStone(1)}, {"S", "_Steel", Steel()}, {"c", "_Chest", Chest()}});
  level.GetGem(2, "Chest");
}

LEVEL(PuzzlePillar, .spins = 10, .gems = 5, .features = "hasCoverage hasTotems hasMissingReels",
      .stars = {100000, 1000000, 2000000}) {
  level.MissingReels("Reel_3_Large");
  level.Cobwebs();
  // The pillar takes the whole of column 3, whose reel is missing, and leaves two halves of three
  // columns each. The webs touch it from both sides in rows 3 and 4.
  TotemColumn(level, 3, true);
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..X.X..",
                 "..X.X.."}, {{"X", "_Cobwebs", Web()}});
  level.ClearPatterns();
}

// The chest bursts when it reaches the bottom, and only its wave reaches the outer clouds.
LEVEL(BurstingTreasure, .spins = 10, .gems = 6, .features = "hasMissingSquares hasChests hasTotems hasCoverage",
      .stars = {10000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  GiftMix(level).Add(WildGem());
  level.Mix("MakerMix1").Add(WildGem());
  level.Totems({{{3, 1}, "End", 4, 1}, {{3, 2}, "Line", 2, 2}, {{3, 3}, "Line", 2, 1}, {{3, 4}, "End", 2}});
  // The outer clouds at {0, 7} and {6, 7} are cut off by missing squares above and beside them.
  // Both are in the bottom row, so a horizontal wave from there reaches them.
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "##www##",
                 "w#www#w"}, {{"w", "_Clouds", Coverage()}, {"#", "_Missing"}});
  // The chest starts on top of the totem, whose first piece is at {3, 1}, so it cannot fall until
  // the totem is broken.
  level.Put({3, 0}, Chest().Bursting(Specials::AreaSplash | Specials::HorizontalSplash));
  level.ClearPatterns();
}

// The totem's pieces count as stones too.
LEVEL(BurstBreak, .spins = 10, .gems = 5, .features = "hasTotems hasMissingSquares hasStones hasMissingReels hasMakers",
      .stars = {10000, 1000000, 2000000}) {
  level.MissingSquares({0, 0});
  level.MissingReels("Reel_0_1_Large");
  // The splash is AreaSplash, although the entries bear the name that goes with horizontal bursts
  // elsewhere. Area bursts suit stones right beside the totem.
  BurstMakerMix(level, 5, "*HBurst", Specials::AreaSplash);
  level.Totems({{{1, 1}, "End", 4, 1}, {{1, 2}, "Line", 2, 1}, {{1, 3}, "Line", 2, 1}, {{1, 4}, "Line", 2, 1},
                {{1, 5}, "Line", 2, 2}, {{1, 6}, "Line", 2, 1}, {{1, 7}, "End", 2, 2}});
  level.Put({1, 0}, MixMaker().SpreadingPatternsDeadzones());
  // The three stones in column 0 lie next to the totem in column 1. With its seven pieces, the
  // goal covers ten.
  level.Picture({".......",
                 ".......",
                 "X......",
                 ".......",
                 "X......",
                 ".......",
                 "X......"}, {{"X", "_Stones", MarsStone(1)}});
  level.GemsRemain("Stone");
}

// The webs hang under glass and beyond a gap, where only the bursts out of the gifts reach them.
LEVEL(HighCobwebs, .spins = 10, .gems = 4, .features = "hasMakers hasSteelGlass hasGiftBoxes hasCoverage",
      .stars = {10000, 1000000, 2000000}) {
  level.Cobwebs();
  level.MissingSquares("Row_1_Large");
  level.SteelGlass("Row_0_Large");
  // Makers in the floor give gifts, and the gifts give wide bursts. The vertical half of such a
  // burst is what crosses the missing row 1 to the webs in row 0.
  MakerMix(level, 4).Add(Gift().Name("Gift"));
  AddWideBursts(GiftMix(level));
  // The totem lies in row 6, directly above the makers in row 7.
  TotemRow(level, 6);
  GiftMakersInTheFloor(level);
  level.Put("Row_0_Large", Web());
  level.ClearPatterns();
}
