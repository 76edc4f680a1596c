// The levels of land 129: lasers among totems, fences and vines.

#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"

// Sets up levels around lasers, totems, fences, vines and chests, each as a run of calls on a
// Level that ends with the goal. In most laser levels a helper fills the mix "LaserV" or "LaserH",
// and the board then takes either the piece it returns or the name of the mix as a string. Totems
// are lists of parts on neighboring squares; in levels that end with TriggerEvents, its number
// equals the totems on the board, so the two change together. Coverage may come in a second
// picture laid over the first. Squares are {column, row}, counted from the top left.
MODULE(Levels_Land129)

namespace {

// Both give the level their mix, and return a laser to be put on the board.
PieceData VerticalLasers(Level& level, int endGameColor = Red) {
  // The four colors are fixed, which fits the callers, all of them levels with .gems = 4. A level
  // with five gems would need a colors parameter like the one below.
  return JungleLasers(level, "LaserV", kDown, {1, 2, 3, 4}, endGameColor);
}
// Works like VerticalLasers, but with a list of colors that the caller can set. The levels with
// .gems = 5 pass {1, 2, 3, 4, 5}; they have to spell out Red as well, because colors comes after
// it.
PieceData HorizontalLasers(Level& level, int endGameColor = Red, std::initializer_list<int> colors = {1, 2, 3, 4}) {
  return JungleLasers(level, "LaserH", kAcross, colors, endGameColor);
}

PieceData RopeFence() { return Fence("RopeFence"); }

}  // namespace

LEVEL(LaserStack, .spins = 3, .gems = 4, .features = "hasLasers hasMissingSquares",
      .stars = {150000, 900000, 1800000}) {
  // VerticalLasers is called inside the legend. Arguments are evaluated before the call they
  // belong to, so the mix "LaserV" is filled by the time Picture runs.
  level.Picture({"##...##",
                 "#.....#",
                 "..LLL..",
                 ".......",
                 "..LLL..",
                 ".......",
                 "#.LLL.#",
                 "##...##"}, {{"L", "_Lasers", VerticalLasers(level)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The picture has nine lasers and the goal asks for 20, so those on the board at the start are
  // not enough.
  level.GetGem(20, "Laser");
}

// The lasers stand over a block of stones.
LEVEL(NaturalBlock, .spins = 5, .gems = 4, .features = "hasLasers hasStones", .stars = {100000, 450000, 900000}) {
  // The block is five columns wide, but the lasers stand over columns 1, 3 and 5 only; the stones
  // in columns 2 and 4 have none above them.
  level.Picture({".......",
                 ".......",
                 ".L.L.L.",
                 ".......",
                 ".......",
                 ".sssss.",
                 ".sssss.",
                 ".sssss."}, {{"L", "_Lasers", VerticalLasers(level)}, {"s", "_Stone", Stone()}});
  level.GemsRemain("Stone");
}

// Each laser sweeps one side of the board.
LEVEL(RevolvingClear, .spins = 5, .gems = 4, .features = "hasLasers hasCoverage", .stars = {150000, 550000, 1100000}) {
  // The legend only names the squares of the second kind of laser, and the Put below fills them.
  // Leave out that call and the pattern "_LasersH" has no lasers.
  level.Picture({".......",
                 ".|.....",
                 ".....=.",
                 ".......",
                 ".......",
                 ".=.....",
                 ".....|."}, {{"|", "_LasersV", VerticalLasers(level)}, {"=", "_LasersH"}});
  level.Put("_LasersH", HorizontalLasers(level));
  // Every cloudy square lies in line with a laser: in column 1 or 5 with a vertical one, or in row
  // 2 or 5 with a horizontal one. Moving a laser therefore means moving its line of coverage too.
  level.Picture({".X...X.",
                 ".......",
                 "XXXX..X",
                 ".X...X.",
                 ".X...X.",
                 "X..XXXX",
                 ".......",
                 ".X...X."}, {{"X", "_Cloudy", Coverage()}});
  level.ClearPatterns();
}

// The lasers shoot over the gap.
LEVEL(SplitReach, .spins = 6, .gems = 4, .features = "hasLasers hasTotems hasMissingSquares hasMissingReels",
      .stars = {100000, 400000, 800000}) {
  // Column 3 loses both its squares and its reel, which splits the board into two halves of three
  // columns.
  level.MissingSquares("Column_3_Large");
  level.MissingReels("Reel_3_Large");
  const PieceData laser = HorizontalLasers(level);
  // In the totems here, an "End" takes 3 at the left, 1 at the right, 4 at the top and 2 at the
  // bottom. This one lies flat, with 3 and then 1; the next one stands upright, with 4 and then 2.
  level.Totems({{{0, 1}, "End", 3, 2}, {{1, 1}, "End", 1, 4}});
  level.Totems({{{5, 3}, "End", 4, 3}, {{5, 4}, "End", 2, 1}});
  level.Totems({{{0, 6}, "End", 3, 1}, {{1, 6}, "End", 1, 4}});
  // Each laser faces a totem part across the gap in its own row. The one at {5, 1} is in line with
  // the totem at {0, 1} and {1, 1}, and the one at {1, 3} with the part at {5, 3}.
  level.Picture({".......",
                 ".....X.",
                 ".......",
                 ".X.....",
                 ".X.....",
                 ".......",
                 ".....X."}, {{"X", "_Lasers", laser}});
  level.TriggerEvents(3);
}

LEVEL(DeepForest, .spins = 6, .gems = 4, .features = "hasTotems hasVines", .stars = {100000, 550000, 1100000}) {
  level.Totems({{{0, 4}, "End", 3, 2}, {{1, 4}, "End", 1, 4}});
  level.Totems({{{5, 4}, "End", 3, 2}, {{6, 4}, "End", 1, 3}});
  // A totem of three parts has a "Line" between its ends. The parts have to be on neighboring
  // squares, here columns 2 to 4 of row 7, which the picture does not reach.
  level.Totems({{{2, 7}, "End", 3}, {{3, 7}, "Line", 1, 2}, {{4, 7}, "End", 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...X...",
                 "..XXX..",
                 "X.....X"}, {{"X", "_Vines", Vines()}});
  level.TriggerEvents(3);
}

LEVEL(VineClearing, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasVines hasLasers",
      .stars = {75000, 300000, 600000}) {
  // Each laser shares its row with four vines: the one at {0, 3} has them on its right, the one at
  // {5, 5} on its left.
  level.Picture({"......",
                 "......",
                 "......",
                 "Lvvvv.",
                 "......",
                 ".vvvvL"}, {{"L", "_Lasers", HorizontalLasers(level)}, {"v", "_Vines", Vines()}});
  level.GemsRemain("Vine");
}

// The chests rest on vines.
LEVEL(LeafyTreasure, .spins = 6, .gems = 4, .features = "hasVines hasChests hasMissingSquares",
      .stars = {100000, 400000, 800000}) {
  level.Picture({"#c.c.c#",
                 ".......",
                 ".vvvvv.",
                 ".......",
                 ".......",
                 "..v.v..",
                 ".......",
                 "#.....#"}, {{"v", "_Vines", Vines()}, {"c", "_Chests", Chest()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Chest");
}

LEVEL(DenseFoliage, .spins = 7, .gems = 5, .features = "hasVines hasVineGenerators hasCoverage",
      .stars = {75000, 500000, 1000000}) {
  // The generators are in the bottom corners, and each is shut in by two vines. The one at {0, 7}
  // has a vine above it at {0, 6} and one beside it at {1, 7}.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "v.....v",
                 "Vv...vV"}, {{"v", "_Vines", Vines()}, {"V", "_VineGenerators", VineGenerator()}});
  level.Picture({".......",
                 ".......",
                 "..XXX..",
                 ".XXXXX.",
                 ".XXXXX.",
                 ".XXXXX.",
                 "..XXX.."}, {{"X", "_Cloudy", Coverage()}});
  level.ClearPatterns();
}

LEVEL(BuriedLasers, .spins = 5, .gems = 4, .features = "hasLasers hasVines hasStones",
      .stars = {150000, 650000, 1300000}) {
  // In columns 1, 3 and 5 a vine at row 5 lies between an upper laser at row 3 and a lower one at
  // row 6.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".L.L.L.",
                 "..s.s..",
                 ".v.v.v.",
                 ".L.L.L.",
                 "v.v.v.v"},
                {{"L", "_Lasers", VerticalLasers(level)}, {"v", "_Vines", Vines()}, {"s", "_Stone", Stone()}});
  // Only six lasers are drawn, so most of the 20 have to come during play.
  level.GetGem(20, "Laser");
}

LEVEL(TotemTroubles, .board = Board::Regular, .spins = 7, .gems = 5, .features = "hasTotems hasMissingSquares",
      .stars = {50000, 275000, 550000}) {
  // The missing squares cut off the top right and bottom left corners. The upright totems at {0,
  // 0} and {5, 5} use the other two.
  level.Picture("_Missing", {"....XX",
                             ".....X",
                             "......",
                             "......",
                             "......",
                             "X.....",
                             "XX...."});
  level.MissingSquares("_Missing");
  level.Totems({{{0, 0}, "End", 4, 2}, {{0, 1}, "End", 2, 2}});
  level.Totems({{{2, 2}, "End", 3, 2}, {{3, 2}, "End", 1, 4}});
  level.Totems({{{2, 4}, "End", 3, 4}, {{3, 4}, "End", 1, 2}});
  level.Totems({{{5, 5}, "End", 4, 1}, {{5, 6}, "End", 2, 2}});
  level.TriggerEvents(4);
}

LEVEL(PreciseShot, .spins = 4, .gems = 4, .features = "hasTotems hasMissingSquares hasStones hasLasers",
      .stars = {200000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  const PieceData laser = VerticalLasers(level);
  // The curve at {1, 7} joins the part on its left, {0, 7}, to the one above it, {1, 6}. The
  // second totem mirrors this on the right with a curve at {5, 7}.
  level.Totems({{{0, 7}, "End", 3, 2}, {{1, 7}, "Curve", 2, 3}, {{1, 6}, "End", 4, 1}});
  level.Totems({{{5, 6}, "End", 4, 2}, {{5, 7}, "Curve", 3, 4}, {{6, 7}, "End", 1, 2}});
  // The lasers stand in columns 0 and 6, each above an end of a totem in row 7.
  level.Picture({"...#...",
                 ".......",
                 ".......",
                 "L.....L",
                 ".......",
                 ".......",
                 ".......",
                 "...s..."}, {{"s", "_Stone", Stone()}, {"L", "_Lasers", laser}, {"#", "_Missing"}});
  level.TriggerEvents(2);
}

// Only the first and the last of its four totems are on the board.
LEVEL(TotemStages, .spins = 3, .gems = 4, .features = "hasTotems hasMissingSquares hasMissingReels hasStones hasLasers",
      .stars = {900000, 1700000, 3400000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  const PieceData laser = VerticalLasers(level);
  // All four groups get their mixes and driver, although only groups 1 and 4 are put on the board
  // below. Each totem has two parts, a and b, and the group number ties them to their driver.
  for (int group = 1; group <= 4; ++group) {
    const std::string mix = "Totem" + std::to_string(group);
    level.TotemMixes("End", 3, mix + "a", group);
    level.TotemMixes("End", 1, mix + "b", group);
    level.TotemDriver(group, 2);
  }
  // The piece name is the name of the mix followed by "_stage" and a number, so a change to the
  // names in the loop has to be made here too.
  level.Put({0, 0}, "Totem1a_stage2");
  level.Put({1, 0}, "Totem1b_stage2");
  // The two parts of this totem start at different stages, 1 and 2, while those of the first totem
  // both start at 2.
  level.Put({5, 7}, "Totem4a_stage1");
  level.Put({6, 7}, "Totem4b_stage2");
  level.Picture({".....##",
                 "......#",
                 ".......",
                 "LL...LL",
                 "...s...",
                 "..s.s..",
                 "#......",
                 "##....."}, {{"s", "_Stone", Stone(1)}, {"L", "_Lasers", laser}, {"#", "_Missing"}});
  // The count covers the two totems on the board and not the four groups set up in the loop.
  level.TriggerEvents(2);
}

LEVEL(PuzzlingPrecision, .board = Board::Regular, .spins = 6, .gems = 4,
      .features = "hasTotems hasMissingSquares hasLasers", .stars = {150000, 400000, 800000}) {
  level.MissingSquares("_Missing");
  const PieceData laser = HorizontalLasers(level);
  level.Totems({{{5, 3}, "End", 4, 2}, {{5, 4}, "Line", 2, 1}, {{5, 5}, "Line", 2, 2}, {{5, 6}, "End", 2, 2}});
  level.Totems({{{0, 0}, "End", 4, 2}, {{0, 1}, "Line", 2, 3}, {{0, 2}, "End", 2, 4}});
  // The lasers in rows 0 and 1 are in line with the first two parts of the totem in column 0.
  // Those in rows 3 and 4 do the same for the totem in column 5.
  level.Picture({"...L.#",
                 "...L..",
                 "......",
                 "..L...",
                 "..L...",
                 "......",
                 "#....."}, {{"L", "_Lasers", laser}, {"#", "_Missing"}});
  level.TriggerEvents(2);
}

// The chest waits on a totem in a column without a slot. The two lasers in the corner are always blue.
LEVEL(LaserConundrum, .spins = 7, .gems = 4, .features = "hasTotems hasMissingSquares hasLasers",
      .stars = {250000, 650000, 1300000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_6_Large");
  // These lasers are built by hand, since they go into "LaserV" but carry the name "LaserH".
  // VerticalLasers is not called, so both the normal and the end-game mix have to be filled here.
  const PieceData vertical = JungleLaser(kDown, "LaserH").Name("Laser");
  level.Mix("LaserV").Delay(0).Each({1, 2, 3, 4}, vertical);
  level.EndGame().Mix("LaserV").Delay(0).Add(Disarmed(vertical).Color(Red).SpawnTypes("LaserV"));
  const PieceData laser = HorizontalLasers(level);
  // A mix of its own keeps these lasers blue; in "LaserH" they would share the four colors of the
  // others.
  const PieceData blue = JungleLaser(kAcross, "LaserH2").Color(Blue);
  level.Mix("LaserH2").Delay(0).Add(blue.Name("Laser1"));
  // The end-game version changes the color to Red and names "LaserH" as its spawn type, so it
  // leads back to the common mix and not to "LaserH2".
  level.EndGame().Mix("LaserH2").Delay(0).Add(
      blue.Name("Laser").Specials(Specials::Laser).Color(Red).SpawnTypes("LaserH"));
  // The totem has six parts, in rows 1 to 6. The lasers drawn below are in rows 1, 2 and 4, and
  // the blue one at {0, 6} is in line with the last part.
  level.Totems({{{6, 1}, "End", 4, 2}, {{6, 2}, "Line", 2, 1}, {{6, 3}, "Line", 2, 2}, {{6, 4}, "Line", 2, 1},
                {{6, 5}, "Line", 2, 2}, {{6, 6}, "End", 2, 4}});
  level.Picture({"#......",
                 "..L....",
                 "...L...",
                 ".......",
                 "...L...",
                 ".......",
                 ".......",
                 "...ss.."}, {{"L", "_Lasers", laser}, {"#", "_Missing"}, {"s", "_Stone"}});
  // Both blue lasers are put down as gem spawners, which the lasers of the picture are not.
  level.Put({0, 6}, blue.IsGemSpawner());
  level.Put({0, 7}, blue.IsGemSpawner());
  level.Put("_Stone", Stone());
  level.Put({6, 0}, Chest());
  level.GemsRemain("Chest");
}

// Shots pass the fences that keep matches from the totems.
LEVEL(FencedIn, .spins = 6, .gems = 4, .features = "hasFences hasTotems hasLasers", .stars = {50000, 350000, 700000}) {
  const PieceData laser = HorizontalLasers(level);
  level.Totems({{{0, 2}, "End", 4, 3}, {{0, 3}, "End", 2}});
  level.Totems({{{6, 2}, "End", 4, 3}, {{6, 3}, "End", 2}});
  level.Totems({{{2, 6}, "End", 3, 2}, {{3, 6}, "Line", 1}, {{4, 6}, "End", 1, 4}});
  // Fences stand at the inner side, above and below each of the two side totems. The totem in row
  // 6 has fences below all three parts but above its ends only, so {3, 5} is open.
  level.Picture({".......",
                 "f.....f",
                 ".fL.Lf.",
                 ".f...f.",
                 "f.....f",
                 "..f.f..",
                 ".......",
                 "..fff.."}, {{"L", "_Lasers", laser}, {"f", "_Fences", RopeFence()}});
  level.TriggerEvents(3);
}

LEVEL(ForestFences, .spins = 6, .gems = 4, .features = "hasFences hasVines hasLasers",
      .stars = {200000, 700000, 1400000}) {
  // In columns 1, 3 and 5 the order from the top is laser, fence, vine, so each vine lies in line
  // with a laser that shoots down past the fence.
  level.Picture({".......",
                 ".......",
                 ".L.L.L.",
                 ".......",
                 ".......",
                 ".f.f.f.",
                 ".v.v.v."},
                {{"L", "_Lasers", VerticalLasers(level)}, {"f", "_Fences", RopeFence()}, {"v", "_Vines", Vines()}});
  level.GemsRemain("Vine");
}

LEVEL(WoodlandMist, .spins = 7, .gems = 5, .features = "hasFences hasCoverage", .stars = {75000, 400000, 800000}) {
  // Five fences and 20 cloudy squares make up a full block of five by five. One picture is enough,
  // because no square needs both.
  level.Picture({".......",
                 ".......",
                 ".f~~~f.",
                 ".~~~~~.",
                 ".~~f~~.",
                 ".~~~~~.",
                 ".f~~~f."}, {{"f", "_Fences", RopeFence()}, {"~", "_Cloudy", Coverage()}});
  level.ClearPatterns();
}

// Each laser drills down a shaft between fences.
LEVEL(StoneDrill, .spins = 6, .gems = 4, .features = "hasFences hasStones hasLasers",
      .stars = {150000, 600000, 1200000}) {
  // The nine stones stand three deep under the lasers in columns 1, 3 and 5. Fences fill the other
  // columns of rows 6 and 7, so the stones there have one on either side.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".L.L.L.",
                 ".......",
                 ".s.s.s.",
                 "fsfsfsf",
                 "fsfsfsf"},
                {{"L", "_Lasers", VerticalLasers(level)}, {"f", "_Fences", RopeFence()}, {"s", "_Stone", Stone()}});
  level.GemsRemain("Stone");
}

// The chests lie in the crown of a tree of vines.
LEVEL(TreetopTreasure, .spins = 6, .gems = 4, .features = "hasFences hasVines hasChests",
      .stars = {100000, 400000, 800000}) {
  // Each chest rests on a vine: {3, 0} on {3, 1}, {2, 1} on {2, 2} and {4, 1} on {4, 2}.
  level.Picture({"...c...",
                 "..cvc..",
                 ".vvvvv.",
                 "..vvv..",
                 "...v...",
                 ".......",
                 "f.....f",
                 "ff...ff"}, {{"f", "_Fences", RopeFence()}, {"v", "_Vines", Vines()}, {"c", "_Chests", Chest()}});
  level.GemsRemain("Chest");
}

// All vines lie under a row of fences, which only waves cross.
LEVEL(EnclosedIvy, .spins = 10, .gems = 5, .features = "hasFences hasVines hasTotems",
      .stars = {300000, 1200000, 2400000}) {
  // The two totems fill row 5 except for {3, 5}, which is the only square of that row they leave
  // free above the fences.
  level.Totems({{{0, 5}, "End", 3, 2}, {{1, 5}, "Line", 1, 1}, {{2, 5}, "End", 1, 3}});
  level.Totems({{{4, 5}, "End", 3, 2}, {{5, 5}, "Line", 1, 3}, {{6, 5}, "End", 1, 4}});
  level.Put("Row_6_Large", RopeFence());
  level.Put("Row_7_Large", Vines());
  level.Placement(AnyGem(31).Specials(Specials::VerticalSplash), {1, 1, 1, 1, 1});
  level.GemsRemain("Vine");
}

// Each chest stands on a totem.
LEVEL(TrappedTotems, .spins = 5, .gems = 4, .features = "hasFences hasVines hasTotems hasChests hasLasers",
      .stars = {600000, 1300000, 2600000}) {
  // The returned laser is not needed, but the call is: it fills the mix "LaserH", which the
  // picture names as a string. Green replaces the default end-game color.
  HorizontalLasers(level, Green);
  level.Picture({".......",
                 "..L.L..",
                 "..L.L..",
                 ".......",
                 "..f.f..",
                 "...v...",
                 "..vvv.."}, {{"L", "_Lasers", "LaserH"}, {"f", "_Fences"}, {"v", "_Vines"}});
  // The fifth value, "Totem1c", is given for the lower end only, and each totem has a name of its
  // own there.
  level.Totems({{{0, 1}, "End", 4, 2}, {{0, 2}, "End", 2, 3, "Totem1c"}});
  level.Totems({{{6, 1}, "End", 4, 2}, {{6, 2}, "End", 2, 3, "Totem2c"}});
  level.Put("_Fences", RopeFence());
  level.Put("_Vines", Vines());
  level.Put("Corners_Top_Large", Chest());
  // "Corners_Top_Large" covers two squares, {0, 0} and {6, 0}, so the goal needs both chests.
  level.GetGem(2, "Chest");
}

LEVEL(BarrierTotem, .spins = 4, .gems = 4, .features = "hasFences hasVines hasTotems hasCoverage hasLasers",
      .stars = {300000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  VerticalLasers(level, Green);
  level.Picture({"#.....#",
                 ".......",
                 ".L.L.L.",
                 ".......",
                 "v.....v",
                 ".......",
                 "f.....f",
                 "#.....#"}, {{"L", "_Lasers", "LaserV"}, {"#", "_Missing"}, {"v", "_Vines"}, {"f", "_Fences"}});
  // With seven parts the totem reaches from edge to edge and parts rows 6 and 7 from the rest of
  // the board. Eight of the 14 cloudy squares lie below it.
  level.Totems({{{0, 5}, "End", 3}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Line", 1, 1}, {{3, 5}, "Line", 1, 2},
                {{4, 5}, "Line", 1, 1}, {{5, 5}, "Line", 1, 2}, {{6, 5}, "End", 1}});
  level.Put("_Fences", RopeFence());
  level.Put("_Vines", Vines());
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 "..XXX..",
                 ".......",
                 ".XXXXX.",
                 "..XXX.."}, {{"X", "_Cloudy", Coverage()}});
  level.ClearPatterns();
}

LEVEL(OvergrownChests, .board = Board::Regular, .spins = 2, .gems = 4,
      .features = "hasVines hasVineGenerators hasTotems hasLasers hasChests", .stars = {25000, 100000, 200000}) {
  VerticalLasers(level, Green);
  // The legend here gives the chests and generators names only; the Put calls below fill them.
  // Each generator is right below the outer end of a totem in row 5.
  level.Picture({"......",
                 ".L..L.",
                 "......",
                 ".ccc..",
                 "......",
                 "......",
                 "V....V"}, {{"L", "_Lasers", "LaserV"}, {"c", "_Chests"}, {"V", "_VineGenerators"}});
  level.Totems({{{2, 2}, "End", 3, 4}, {{3, 2}, "End", 1, 3}});
  level.Totems({{{0, 5}, "End", 3}, {{1, 5}, "End", 1, 3}});
  level.Totems({{{4, 5}, "End", 3, 2}, {{5, 5}, "End", 1}});
  level.Put("_Chests", Chest());
  level.Put("_VineGenerators", VineGenerator());
  level.GetGem(3, "Chest");
}

LEVEL(FencesAndFoliage, .spins = 6, .gems = 4, .features = "hasFences hasVines hasTotems hasLasers",
      .stars = {150000, 1200000, 2400000}) {
  HorizontalLasers(level, Green);
  // The only laser stands in row 7, between the lower ends of the side totems at {0, 7} and {6,
  // 7}. The middle totem is above it and so not in its row.
  level.Put({3, 7}, "LaserH");
  level.Totems({{{3, 5}, "End", 4, 2}, {{3, 6}, "End", 2, 1}});
  level.Totems({{{0, 5}, "End", 4, 1}, {{0, 6}, "Line", 4, 1}, {{0, 7}, "End", 2, 3}});
  level.Totems({{{6, 5}, "End", 4, 1}, {{6, 6}, "Line", 2, 1}, {{6, 7}, "End", 2, 3}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 "f..v..f",
                 "..vvv.."}, {{"f", "_Fences", RopeFence()}, {"v", "_Vines", Vines()}});
  level.TriggerEvents(3);
}

LEVEL(MurkyForest, .spins = 5, .gems = 4,
      .features = "hasFences hasVines hasTotems hasLasers hasVineGenerators hasCoverage",
      .stars = {100000, 900000, 1800000}) {
  VerticalLasers(level, Green);
  // The generator at {3, 7} is closed in by vines above it and on both sides.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "..L.L..",
                 ".......",
                 "f..v..f",
                 "f.vVv.f"}, {{"L", "_Lasers", "LaserV"}, {"f", "_Fences"}, {"v", "_Vines"}, {"V", "_VineGenerators"}});
  level.Totems({{{0, 1}, "End", 4, 2}, {{0, 2}, "End", 2, 1}});
  level.Totems({{{3, 1}, "End", 4, 1}, {{3, 2}, "Line", 4, 1}, {{3, 3}, "End", 2, 3}});
  level.Totems({{{6, 1}, "End", 4, 1}, {{6, 2}, "End", 2, 1}});
  level.Put("_Fences", RopeFence());
  level.Put("_Vines", Vines());
  level.Put("_VineGenerators", VineGenerator());
  // This second picture lies over squares that are already in use: row 2 covers a part of all
  // three totems. Row 4 leaves out {2, 4} and {4, 4}, where the lasers stand.
  level.Picture({".......",
                 ".......",
                 "XXXXXXX",
                 ".XXXXX.",
                 ".X.X.X.",
                 ".XXXXX."}, {{"X", "_Cloudy", Coverage()}});
  level.ClearPatterns();
}

// The side path

LEVEL(TotemWrapUp, .spins = 3, .gems = 4, .features = "hasTotems hasMissingSquares hasStones hasLasers",
      .stars = {50000, 700000, 1400000}) {
  level.Totems({{{3, 2}, "End", 3, 2}, {{4, 2}, "Line", 3, 2}, {{5, 2}, "Line", 3, 2}, {{6, 2}, "End", 1, 1}});
  level.Totems({{{0, 6}, "End", 3, 2}, {{1, 6}, "Line", 3, 4}, {{2, 6}, "Line", 3, 2}, {{3, 6}, "End", 1, 2}});
  // The generator is halfway between the totems, in the one column they share: both have an end in
  // column 3, at rows 2 and 6.
  level.Put({3, 4}, VineGenerator());
  level.TriggerEvents(2);
}

LEVEL(TightShot, .spins = 4, .gems = 5, .features = "hasLasers hasStones hasCoverage",
      .stars = {50000, 350000, 700000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "f.L.L.f",
                 ".......",
                 "f.L.L.f"},
                {{"L", "_Lasers", HorizontalLasers(level, Red, {1, 2, 3, 4, 5})}, {"f", "_Fence", RopeFence()}});
  // The cloudy squares of rows 3 and 5 are in line with the lasers, but the three in row 4 are
  // not, so lasers that stay in their rows do not reach them.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".X.X.X.",
                 "..XXX..",
                 ".X.X.X."}, {{"X", "_Cloudy", Coverage(2)}});
  level.ClearPatterns();
}

LEVEL(TallTotem, .spins = 4, .gems = 4, .features = "hasTotems hasMissingSquares hasLasers",
      .stars = {400000, 800000, 1600000}) {
  level.MissingReels("Reel_0_Large");
  const PieceData laser = HorizontalLasers(level);
  // The totem takes all eight squares of column 0, the same column that loses its reel above.
  level.Totems({{{0, 0}, "End", 4, 2}, {{0, 1}, "Line", 2, 1}, {{0, 2}, "Line", 2, 2}, {{0, 3}, "Line", 2, 1},
                {{0, 4}, "Line", 2, 2}, {{0, 5}, "Line", 2, 4}, {{0, 6}, "Line", 2, 4}, {{0, 7}, "End", 2}});
  // The two lasers are in rows 1 and 3, so at the start they are in line with two of the eight
  // parts.
  level.Picture({".......",
                 "...L...",
                 ".......",
                 "....L..",
                 ".......",
                 "......f",
                 "......f",
                 ".....ff"}, {{"L", "_Lasers", laser}, {"f", "_Fence", RopeFence()}});
  level.Put({1, 7}, VineGenerator());
  level.TriggerEvents(1);
}

LEVEL(DodgingLasers, .spins = 5, .gems = 5, .features = "hasTotems hasMissingSquares hasStones hasLasers",
      .stars = {50000, 1500000, 3000000}) {
  const PieceData laser = HorizontalLasers(level, Red, {1, 2, 3, 4, 5});
  level.Totems({{{0, 1}, "End", 4, 2}, {{0, 2}, "Line", 2, 2}, {{0, 3}, "Line", 2, 2}, {{0, 4}, "End", 2, 1}});
  level.Totems({{{6, 1}, "End", 4, 2}, {{6, 2}, "Line", 2, 3}, {{6, 3}, "Line", 2, 2}, {{6, 4}, "End", 2, 2}});
  // The lasers in rows 1 and 4 are in line with the top and bottom ends of both totems; the "Line"
  // parts in rows 2 and 3 have none in their rows.
  level.Picture({".......",
                 "...L...",
                 ".......",
                 ".......",
                 "...L...",
                 ".......",
                 "...v...",
                 "..v.v.."}, {{"L", "_Lasers", laser}, {"v", "_Vines", Vines()}});
  // This square is a dot in the picture, with vines above it and on both sides.
  level.Put({3, 7}, VineGenerator());
  level.TriggerEvents(2);
}

LEVEL(StoneTargets, .spins = 5, .gems = 4, .features = "hasLasers hasMissingSquares",
      .stars = {100000, 600000, 1200000}) {
  // The five lasers are spread over two rows so that each of the columns 1 to 5 has exactly one
  // above its two stones.
  level.Picture({"#.....#",
                 ".......",
                 ".L.L.L.",
                 "..L.L..",
                 ".......",
                 ".......",
                 ".sssss.",
                 "#sssss#"}, {{"L", "_Lasers", VerticalLasers(level)}, {"s", "_Stone", Stone(1)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Stone");
}
