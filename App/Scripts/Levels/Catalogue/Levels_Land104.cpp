// The land of jails and starstones, and of barrels that leave ice.
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Starstones.h"

// Builds levels around jails and starstones, adding ice, chests and barrels in changing
// combinations. A picture or a named pattern says where things lie, PutStarstones puts linked
// stones on the patterns named after their colours, and BarrelsOfFun brings barrels whose contents
// the level then fills in. Those contents are found by the name BarrelMix alone, so the barrels
// and the mix must agree on it. Most levels are won when no starstone, jail, ice or chest is left.
MODULE(Levels_Land104)

namespace {

// The mix "BarrelMix", for the barrels that come with the spins.
MixData BarrelsOfFun(Level& level, Node frequencies) {
  // The barrels only hold the name of the mix, so they can be placed before it has anything in it.
  // The caller has to fill the mix that is returned, either by chaining or through AddInColors.
  level.Placement(Barrel("BarrelMix"), frequencies);
  return level.Mix("BarrelMix");
}

}  // namespace

// Both kinds of jail count for the goal, and the double ones take two hits.
LEVEL(TrappedGems, .spins = 5, .gems = 5, .features = "hasJailedSquares", .stars = {50000, 1000000, 2000000}) {
  level.Put("_Jails2", DoubleJail());
  level.Put("_Jails1", Jail());
  level.GemsRemain("Jail");
}

// Two chests at the top have to come down past the jails.
LEVEL(BarredDrop, .spins = 4, .gems = 4, .features = "hasJailedSquares hasChests", .stars = {50000, 900000, 1800000}) {
  // Each chest has two jails in its own column: one in the bar across row 3 and another in row 5.
  // Opening the bar alone doesn't clear the way.
  level.Picture({"..C.C..",
                 ".......",
                 ".......",
                 ".jjjjj.",
                 ".......",
                 "..j.j.."}, {{"C", "_Chests", Chest()}, {"j", "_Jails", Jail()}});
  level.GemsRemain("Chest");
}

// Jails hold the gems that are needed to break the stones; only the stones count.
LEVEL(BreakingBlocks, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasJailedSquares hasStones",
      .stars = {100000, 1250000, 2500000}) {
  level.Put("_Stones", Rock(1));
  level.Put("_Jails1", Jail());
  level.Put("_Jails2", DoubleJail());
  level.GemsRemain("Stone").Verb("");
}

// A stone with a bomb in it sits in a cage of four jails.
LEVEL(LimestoneLockup, .spins = 4, .gems = 5, .features = "hasJailedSquares hasStones hasBombs hasMissingSquares",
      .stars = {25000, 450000, 900000}) {
  // The jails lie above, below and on both sides of B, so at least one has to be opened before a
  // match can form next to it. B needs the most hits of the three stones and is lost after 18
  // turns, so it can't be left for last.
  level.Picture({"##...##",
                 ".......",
                 ".......",
                 "...j...",
                 "..jBj..",
                 ".o.j.o.",
                 ".......",
                 "#.....#"},
                {{"j", "_Jails", Jail()}, {"o", "_Stone", Stone(1)}, {"B", "_BombedStone", Stone(3).TurnsToLoss(18)},
                 {"#", "_MissingSquares"}});
  level.MissingSquares("_MissingSquares");
  level.GemsRemain("Stone").Verb("");
}

// Each corner holds two starstones of one colour that touch only diagonally.
LEVEL(CornerStars, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasLinks",
      .stars = {50000, 400000, 800000}) {
  level.Picture({".b..g.",
                 "b....g",
                 "......",
                 "......",
                 "......",
                 "p....r",
                 ".p..r."}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"r", "_Red"}});
  // The star becomes the colour's name, so Blue gives the link BlueLink on the pattern _Blue.
  PutStarstones(level, {Blue, Green}, "*Link");
  // Purple and red use the same naming but start out in jails, which makes the lower corners the
  // harder half.
  PutJailedStarstones(level, {Purple, Red}, "*Link");
  ConnectJailedStarstones(level);
}

// One pair of blue starstones lies at the two ends of a row, six columns wide.
LEVEL(SemestralStars, .board = Board::Regular, .spins = 4, .gems = 4,
      .features = "hasLinks hasJailedSquares hasMissingSquares", .stars = {25000, 250000, 500000}) {
  level.Pattern("_Blue", {{0, 2}, {5, 2}});
  level.MissingSquares("Row_0_6");
  PutStarstones(level, {Blue}, "*Link");
  // The four jails fill the row below the stars, between their columns. It is the same from both
  // sides: green ones outside, and inside a purple and a red one that each take an extra hit.
  level.Put({1, 3}, Jail().Color(Green));
  level.Put({2, 3}, Jail().Color(Purple).ExtraHits(1));
  level.Put({3, 3}, Jail().Color(Red).ExtraHits(1));
  level.Put({4, 3}, Jail().Color(Green));
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

// Three colours of starstones are to be linked, and the jails are only in the way.
LEVEL(JailsInTheSky, .spins = 4, .gems = 4, .features = "hasLinks hasJailedSquares hasMissingSquares",
      .stars = {50000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  level.Put("_Jails", Jail().ExtraHits(0));
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

// Red starstones sit within a ring of jails, with blue and green ones outside it.
LEVEL(CageMatch, .spins = 3, .gems = 4, .features = "hasLinks hasJailedSquares", .stars = {50000, 2500000, 5000000}) {
  // The ring has eight single jails and four double ones at its corners, so 8 + 2 * 4 = 16 hits
  // would open all of it. Since only starstones count, a gap that lets the three red ones be
  // joined is enough.
  level.Picture({".......",
                 ".Jj.jJ.",
                 ".j.r.j.",
                 "..r.r..",
                 ".j...j.",
                 ".Jj.jJ.",
                 "b.....g",
                 ".b...g."},
                {{"j", "_1HitJails", Jail()}, {"J", "_2HitJails", DoubleJail()}, {"r", "_RedStarstones"},
                 {"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}});
  // These patterns are called _RedStarstones and so on, so the fourth argument has to give their
  // form; the default would look for _Red.
  PutStarstones(level, {Red, Blue, Green}, "*Links", "_*Starstones");
  level.GemsRemain("Starstone");
}

// With two spins, the starstones have to do much of the work for the chests.
LEVEL(CosmicTreasure, .spins = 2, .gems = 4,
      .features = "hasLinks hasJailedSquares hasMissingSquares hasMissingReels hasChests",
      .stars = {50000, 1000000, 2000000}) {
  // Every chest stands above two starstones of one colour, in rows 3 and 5 of its own column.
  // Joining such a pair takes two pieces out from under the chest.
  level.Picture({"#.....#",
                 ".......",
                 ".C.C.C.",
                 ".b.g.r.",
                 ".......",
                 ".b.g.r.",
                 "..j.j..",
                 "#.....#"},
                {{"#", "_Missing"}, {"C", "_Chests"}, {"b", "_Blue"}, {"g", "_Green"}, {"r", "_Red"}, {"j", "_Jails"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  PutStarstones(level, {Blue, Green, Red}, "*Link");
  level.Put("_Jails", DoubleJail());
  level.Put("_Chests", Chest());
  // Counts what has the Treasure flag, so chests count and the starstones left over do not.
  level.GemsRemain("Chest").Filter({With(Specials::Treasure)});
}

// Eight cells of ice form a diamond in the middle, and the level is won when no ice is left.
LEVEL(IceCrossing, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasMissingSquares hasIce",
      .stars = {50000, 175000, 350000}) {
  level.Picture({"#....#",
                 "......",
                 "..**..",
                 ".****.",
                 "..**..",
                 "......",
                 "#....#"}, {{"*", "_Ice", Ice()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Ice.singular");
}

// Blue starstones make the tip of an arrow, green and red ones its two sides.
LEVEL(InterstellarArrow, .spins = 4, .gems = 4,
      .features = "hasLinks hasMissingSquares hasMissingReels hasChests hasIce hasBarrelsOfFun",
      .stars = {1000000, 2500000, 5000000}) {
  // Only the upper five rows are drawn; the rows below are left to ordinary gems.
  level.Picture({".......",
                 "...b...",
                 "..b.b..",
                 ".g...r.",
                 "g.g.r.r"}, {{"b", "_Blue"}, {"g", "_Green"}, {"r", "_Red"}});
  MixData barrels = BarrelsOfFun(level, {1, 1, 1, 1, 1, 1});
  // Both calls add to the one BarrelMix. It ends up with four burst gems of weight 2, four ices
  // and one wild, so bursts are favoured over ice in any colour.
  AddInColors(barrels, 4, "*", With(Specials::VerticalSplash | Specials::AreaSplash).Weight(2));
  AddInColors(barrels, 4, "Ice*", Ice()).Add(Gem(Wild).Name("Wild"));
  PutStarstones(level, {Blue, Green, Red}, "*Link");
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

// Ice and double jails lie about, and the barrels can bring more ice, but none of it has to be
// gone at the end.
LEVEL(TrappedStars, .spins = 2, .gems = 4, .features = "hasLinks hasChests hasIce hasJailedSquares hasBarrelsOfFun",
      .stars = {100000, 700000, 1400000}) {
  MixData barrels = BarrelsOfFun(level, {1, 1, 1, 1, 1});
  AddInColors(barrels, 4, "*", With(Specials::HorizontalSplash));
  AddInColors(barrels, 4, "Ice*", Ice());
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  level.Put("_Jails", DoubleJail());
  level.Put("_Ice", Ice());
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

// A wall of jails parts the board, and no pair of starstones is split by it.
LEVEL(SplitSpace, .spins = 5, .gems = 5,
      .features = "hasLinks hasMissingSquares hasIce hasJailedSquares hasBarrelsOfFun",
      .stars = {200000, 450000, 900000}) {
  // The jails fill column 3 from row 1 to row 6. Blue and purple lie to the left of it, green and
  // red to the right, and the two stones of each pair are one cell apart, at columns 0 and 2 or 4
  // and 6.
  level.Picture({".......",
                 "...j...",
                 "b.bjg.g",
                 "...j...",
                 "...j...",
                 "p.pjr.r",
                 "...j..."}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"r", "_Red"}, {"j", "_Jails"}});
  // The last row is taken away, which is why the picture has seven rows.
  level.MissingSquares("Row_7_Large");
  MixData barrels = BarrelsOfFun(level, {2, 2, 2, 2});
  AddInColors(barrels, 4, "Ice*", Ice());
  AddInColors(barrels, 4, "Jail*", Jail());
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link");
  level.Put("_Jails", Jail());
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

// The chest lies buried in a mountain of all that the land has.
LEVEL(Amalgamountain, .title = "Amalga-Mountain", .spins = 4, .gems = 5,
      .features = "hasLinks hasIce hasJailedSquares hasBarrelsOfFun", .stars = {100000, 750000, 1500000}) {
  // One burst gem for each of four colours and a wild one. Bursts that go up and down suit a
  // mountain whose chest lies under a jail.
  BarrelsOfFun(level, {1, 1, 1, 1, 1}).Each({1, 2, 3, 4, Wild}, With(Specials::VerticalSplash));
  level.SpreadSpeed("Ice", {0, 1});
  PutStarstones(level, {Green, Red}, "*Link");
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...*...",
                 "..*j*..",
                 ".*j.j*.",
                 ".jgggj.",
                 "*jrrrj*"}, {{"j", "_Jails", Jail()}, {"*", "_Ice", Ice()}, {"g", "_Green"}, {"r", "_Red"}});
  // This is the gap the picture leaves in row 5. There are jails to the left, to the right and
  // above, and below it a green and a red starstone stand between the chest and the bottom.
  level.Put({3, 5}, Chest());
  level.GetGem(1, "Chest");
}

// Here the starstones are a means: only the coverage has to go.
LEVEL(CloudyGate, .spins = 5, .gems = 4,
      .features = "hasCoverage hasLinks hasJailedSquares hasBarrelsOfFun hasIce hasMissingSquares hasMissingReels",
      .stars = {300000, 2000000, 4000000}) {
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_6_Large");
  MixData barrels = BarrelsOfFun(level, {1, 1, 1});
  AddInColors(barrels, 4, "Ice*", Ice());
  // A second set of ices in the same four colours, which also burst along their row. The mix thus
  // has eight entries, half of them with a burst.
  AddInColors(barrels, 4, "IceHorizontal*", Ice().Specials(Specials::HorizontalSplash));
  // The gate is made of eleven covered cells: three bars of three in rows 2, 4 and 6, and one cell
  // between each two bars. The jails at the sides of those single cells are not covered, but they
  // hinder matches there.
  level.Picture({"##...##",
                 ".......",
                 ".b+++g.",
                 ".bj+jg.",
                 "..+++..",
                 ".pj+jr.",
                 ".p+++r.",
                 "#.....#"},
                {{"+", "_CloudySquares", Coverage(2)}, {"j", "_Jails", Jail()}, {"#", "_MissingSquares"},
                 {"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"},
                 {"r", "_RedStarstones"}});
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Links", "_*Starstones");
  level.ClearPatterns();
}

// The chest rests on a pillar of starstones, in the column without a slot.
LEVEL(StarPillar, .spins = 3, .gems = 4,
      .features = "hasLinks hasIce hasJailedSquares hasBarrelsOfFun hasSteel hasMissingReels hasMissingSquares",
      .stars = {100000, 1000000, 2000000}) {
  level.MissingReels("Reel_3_Large");
  // In spite of its name, the pattern _Steel marks four cells that are missing; no steel is put on
  // them.
  level.MissingSquares("_Steel");
  // Filled directly and not through BarrelsOfFun, because the barrels here lie on the board from
  // the start and don't come with the spins.
  AddInColors(level.Mix("BarrelMix"), 4, "Ice*", Ice());
  PutStarstones(level, {Blue, Green, Red}, "*Link");
  // The pillar takes up column 3 from row 1 to row 6, two stones each of blue, green and red. With
  // the chest on top in row 0, all three pairs lie between it and the bottom.
  level.Picture({".......",
                 "...b...",
                 "#..b..#",
                 ".j.g.j.",
                 "...g...",
                 ".B.r.B.",
                 "...r...",
                 "#.....#"},
                {{"j", "_Jails", Jail()}, {"B", "_Barrels", Barrel("BarrelMix").ExtraHits(1)}, {"#", "_Steel"},
                 {"b", "_Blue"}, {"g", "_Green"}, {"r", "_Red"}});
  level.Put({3, 0}, Chest());
  level.GetGem(1, "Chest");
}

// Side paths

// What leaves column 1 falls through column 3, and then through column 5.
LEVEL(StarstoneCycling, .spins = 4, .gems = 5, .features = "hasMissingSquares hasMissingReels hasLinks hasPortals",
      .stars = {100000, 500000, 1000000}) {
  // The two stones of each pair have one column between them. Red is the pair around column 3,
  // which has no slot of its own.
  level.Picture({"#.....#",
                 ".......",
                 "b.b.g.g",
                 ".......",
                 ".......",
                 "..r.r..",
                 ".......",
                 "#.....#"},
                {{"#", "_MissingSquares"}, {"b", "_BlueStarstones"}, {"r", "_RedStarstones"},
                 {"g", "_GreenStarstones"}});
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_3_Large");
  // Column 3 has no slot but is fed from the foot of column 1. Each portal starts in the bottom
  // row and ends in the top row, so a piece has a whole column to fall through again.
  level.Portal({1, 7}, {3, 0}, "Blue");
  level.Portal({3, 7}, {5, 0}, "Blue");
  PutStarstones(level, {Blue, Red, Green}, "*Links", "_*Starstones");
  level.GemsRemain("Starstone");
}

// Nineteen cells of ice fill the lower half, and bursts that go up and down drill into it.
LEVEL(IceDrilling, .spins = 6, .gems = 4,
      .features = "hasMissingSquares hasMissingReels hasIce hasJailedSquares hasBarrelsOfFun",
      .stars = {250000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_1_5_Large");
  // Jails that burst and plain burst gems both work along a column. They matter most for columns 1
  // and 5, which have no slots, so that their ice has to be reached from elsewhere.
  BarrelsOfFun(level, {1, 0, 1, 0, 1})
      .Each({1, 2, 3, 4}, Jail().Bursting(Specials::VerticalSplash).Name("Jail "))
      .Each({1, 2, 3, 4}, With(Specials::VerticalSplash).Name("VerticalSplash"));
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "*.*.*.*",
                 "*******",
                 "#*****#",
                 "##***##"}, {{"*", "_Ice", Ice()}, {"#", "_Missing"}});
  level.GemsRemain("Ice.singular");
}

// The two starstones are too far apart for a match, but not for a wave along the bottom row.
LEVEL(BlockingBars, .spins = 6, .gems = 5,
      .features = "hasLinks hasIce hasJailedSquares hasMakers hasMissingSquares hasBarrelsOfFun",
      .stars = {100000, 1250000, 2500000}) {
  level.MissingSquares("_Missing");
  // The makers turn out jails that burst over an area when they open, so what blocks the board
  // also helps to clear it.
  level.Mix("MakerMix").Each({1, 2, 3, 4, 5}, Jail().Bursting(Specials::AreaSplash).Name("Jail "));
  const PieceData burst = With(Specials::HorizontalSplash).Name("Horizontal Splash ");
  // Colours 1 to 4 get a weight of 3 and the fifth keeps the default, so bursts come mostly in the
  // first four. Ice is then added in all five.
  MixData barrels = BarrelsOfFun(level, {1, 1, 1}).Each({1, 2, 3, 4}, burst.Weight(3)).Each({5}, burst);
  AddInColors(barrels, 5, "Ice*", Ice());
  // Called directly since the stones go on a ready-made pattern, while PutStarstones would look
  // for one named after the colour.
  level.Starstones("BlueLink", Blue, "Corners_Bottom_Large");
  level.Picture({".M...M.",
                 ".......",
                 ".......",
                 "#..*..#",
                 "#.j.j.#"},
                {{"M", "_Makers", Maker("MakerMix")}, {"*", "_Ice", Ice()},
                 {"j", "_Jails", Jail().Bursting(Specials::AreaSplash)}, {"#", "_Missing"}});
  // In the end game the makers are given plain gems, which don't block the bottom row.
  level.EndGame().Mix("MakerMix").Each({1, 2, 3, 4, 5}, PieceData().Name("Gem"));
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}
