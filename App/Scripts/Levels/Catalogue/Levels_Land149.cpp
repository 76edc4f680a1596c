// Hills of amber, with torches, barrels and targets. The land lies beyond the map, so only the console reaches it.
#include "App/Scripts/Levels/Recipes.h"

// Builds the boards of one land out of named areas, pieces and mixes. Each level marks areas, puts
// pieces on them, fills any mixes that its barrels and targets draw from, and ends with the goal.
// The helpers share the names "BarrelMix", "TargetMix" and "_Targets", so a level that uses them
// has to fill or draw what goes by those names. Users are joined to areas and mixes by string
// alone, and some levels name one before they draw or fill it. Pictures are seven columns wide, or
// six where .board is Board::Regular.
MODULE(Levels_Land149)

namespace {

// These take one hit more than the plain barrels of BarrelsWithEachSpin. Both kinds draw on
// "BarrelMix", so a level with either has to fill it.
PieceData StoutBarrel() { return Barrel("BarrelMix").ExtraHits(1); }
// A piece that goes into a mix through Add carries a Name in all levels here. Pieces that go
// straight onto the board through Put carry none.
PieceData AmberWild() { return Amber().Color(Wild).Name("AmberWild"); }
// DropChests counts by this same word, so the two must change together.
PieceData NamedChest() { return Chest().Name("Chest"); }

// Returns the mix of which they leave a piece.
MixData PutTargets(Level& level, const std::string& mix = "TargetMix") {
  // The gift is given the name of the mix, not its pieces, so callers can fill the mix after this
  // call. All targets of a level share that one mix.
  level.Put("_Targets", LockedGift(mix).SkinVariant("LockedGift_Jungle"));
  return level.Mix(mix);
}

// Colours stop at 4 even in levels with .gems = 5, such as BarrelSiding, so no barrel there leaves
// amber of a fifth colour.
void AmberInBarrels(Level& level) { level.Mix("BarrelMix").Each({1, 2, 3, 4}, Amber()); }
void BarrelsWithEachSpin(Level& level) { level.Placement(Barrel("BarrelMix"), {1, 1, 2, 1, 1, 1, 2, 2}); }

// The filter narrows the count to chests that have the Treasure special; the name alone is not
// enough.
void DropChests(Level& level, int count) { level.GetGem(count, "Chest").Filter({With(Specials::Treasure)}); }

}  // namespace

LEVEL(AmberKnoll, .spins = 10, .gems = 5, .features = "hasAmber hasMissingSquares", .stars = {10000, 100000, 200000}) {
  // A letter with a piece both names the area and fills it: 1 + 3 + 5 + 7 makes 16 pieces of
  // amber. A letter without one, such as "#", only names the area, and MissingSquares has to cut
  // it out afterwards.
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 "...a...",
                 "..aaa..",
                 ".aaaaa.",
                 "aaaaaaa"}, {{"a", "_Amber", Amber()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Amber");
}

LEVEL(StickyStones, .spins = 10, .gems = 5, .features = "hasAmber hasStones hasMissingSquares",
      .stars = {100000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  level.Put("_Amber", Amber());
  level.Put("_Stones", Rock(1));
  // The goal goes by "Stone", though the pieces come from Rock(). The amber is not counted and is
  // only in the way.
  level.GemsRemain("Stone");
}

LEVEL(HillTower, .spins = 10, .gems = 5, .features = "hasAmber hasStones hasMissingSquares",
      .stars = {40000, 500000, 1000000}) {
  level.MissingSquares("_Missing");
  level.Put("_Amber", Amber());
  level.Put("_Stones", Rock(1));
  // The same pieces as in StickyStones, with the goal turned round: here the amber counts and the
  // stones hinder.
  level.GemsRemain("Amber");
}

LEVEL(AmberBranches, .spins = 10, .gems = 5, .features = "hasAmber hasCoverage", .stars = {40000, 500000, 1000000}) {
  level.Put("_Amber", Amber());
  level.Put("_Cloudy", Coverage(2));
  // This goal names no piece. It is met by the coverage, so amber may be left over.
  level.ClearPatterns();
}

LEVEL(BarrelSiding, .spins = 10, .gems = 5, .features = "hasBarrelsOfFun hasAmber", .stars = {40000, 500000, 1000000}) {
  AmberInBarrels(level);
  level.Put("Column_0_6_Large", StoutBarrel());
  // Counts the barrels themselves, not the amber they leave.
  level.GetGem(12, "Barrel");
}

LEVEL(SmashAndMatch, .spins = 10, .gems = 5, .features = "hasBarrelsOfFun hasStones",
      .stars = {40000, 500000, 1000000}) {
  // Colours 1 to 5 match .gems = 5. The barrels leave bursts here instead of amber, as a help
  // against the stones.
  level.Mix("BarrelMix").Each({1, 2, 3, 4, 5}, With(Specials::AreaSplash));
  level.Put("_Barrels", StoutBarrel());
  level.Put("_Stones", Rock(1));
  level.GemsRemain("Stone");
}

LEVEL(DroppingAmber, .spins = 10, .gems = 5, .features = "hasAmber hasChests", .stars = {40000, 500000, 1000000}) {
  level.Put("_Amber", Amber());
  level.Put("_Chests", Chest());
  DropChests(level, 4);
}

LEVEL(WoodenLayers, .spins = 10, .gems = 5, .features = "hasBarrelsOfFun hasAmber hasCoverage",
      .stars = {40000, 500000, 1000000}) {
  AmberInBarrels(level);
  level.Put("Row_4_6_Large", StoutBarrel());
  level.Put("Row_5_Large", Coverage(2));
  // Only the coverage between the barrels counts. The barrels and their amber stand in the way of
  // it.
  level.ClearPatterns();
}

LEVEL(BountifulAmber, .spins = 10, .gems = 5, .features = "hasBarrelsOfFun hasAmber",
      .stars = {40000, 500000, 1000000}) {
  AmberInBarrels(level);
  BarrelsWithEachSpin(level);
  level.Put("_Amber", Amber());
  // Amber from the board and amber out of the barrels go into the same count.
  level.GetGem(18, "Amber");
}

LEVEL(BlockedTargets, .spins = 10, .gems = 5, .features = "hasLockedGifts hasStones",
      .stars = {40000, 500000, 1000000}) {
  PutTargets(level).Add(Gem(Wild).Name("Wild"));
  level.Put("_Stones", Rock(1));
  level.GemsRemain("Target");
}

LEVEL(AmberCasing, .spins = 10, .gems = 5, .features = "hasLockedGifts hasAmber", .stars = {40000, 500000, 1000000}) {
  PutTargets(level).Add(AmberWild());
  level.Put("_Amber", Amber());
  // The amber on the board and the wild amber inside the targets both stay out of this goal.
  level.GemsRemain("Target");
}

LEVEL(GleamingTargets, .spins = 10, .gems = 5, .features = "hasLockedGifts hasChests",
      .stars = {40000, 500000, 1000000}) {
  PutTargets(level).Add(NamedChest());
  DropChests(level, 4);
}

LEVEL(ContainedAmber, .spins = 10, .gems = 5, .features = "hasLockedGifts hasAmber hasMissingSquares",
      .stars = {40000, 500000, 1000000}) {
  level.MissingSquares("_Missing");
  // No amber is put on the board itself, so the three pieces of the goal have to come out of the
  // targets.
  PutTargets(level).Each({1, 2, 3, 4, 5}, Amber());
  level.GetGem(3, "Amber");
}

LEVEL(AmberRoots, .spins = 10, .gems = 5, .features = "hasAmber hasVines", .stars = {40000, 500000, 1000000}) {
  level.Put("_Amber", Amber());
  level.Put("Row_7_Large", Vines());
  level.GemsRemain("Amber");
}

LEVEL(LightTheTorches, .spins = 10, .gems = 4, .features = "hasTorches hasMissingSquares",
      .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  // Each torch is {{column, row}, number}, counted from 0 at the top left. On the board of 7 by 8
  // these are the middle and the four corners, so check them whenever "_Missing" changes.
  level.Torches({{{3, 3}, 1}, {{0, 0}, 1}, {{6, 0}, 2}, {{0, 7}, 2}, {{6, 7}, 2}});
  level.GemsRemain("Torch");
}

LEVEL(AmberSconces, .spins = 10, .gems = 4, .features = "hasTorches hasMissingSquares hasAmber",
      .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{1, 3}, 1}, {{5, 3}, 1}, {{3, 5}, 2}, {{1, 7}, 2}, {{5, 7}, 2}});
  level.Put("_Amber", Amber());
  level.GemsRemain("Torch");
}

LEVEL(HillDig, .spins = 10, .gems = 4, .features = "hasTorches hasMissingSquares hasAmber",
      .stars = {40000, 1000000, 2000000}) {
  // The gaps leave a shaft three columns wide, with nine pieces of amber in it. The letters only
  // name areas here; the Put calls below fill them.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "oo...oo",
                 "##aaa##",
                 "##aaa##",
                 "##aaa##"}, {{"a", "_Amber"}, {"o", "_Stones"}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // Columns 2 to 4 of row 4 are the mouth of the shaft, between the stones, so the torches stand
  // right above the amber.
  level.Torches({{{2, 4}, 1}, {{3, 4}, 1}, {{4, 4}, 2}});
  level.Put("_Amber", Amber());
  level.Put("_Stones", Rock(1));
  level.GemsRemain("Amber");
}

// The chests lie on the upper torches.
LEVEL(TorchedTreasure, .board = Board::Regular, .spins = 10, .gems = 5,
      .features = "hasTorches hasMissingSquares hasAmber hasChests", .stars = {10000, 200000, 400000}) {
  level.Torches({{{2, 1}, 1}, {{3, 1}, 1}, {{2, 6}, 2}, {{3, 6}, 2}});
  level.Put("_Amber", Amber());
  level.Picture({"..XX.."}, {{"X", "_Chests", Chest()}});
  // Both chests of the picture are needed.
  DropChests(level, 2);
}

LEVEL(StoneBarrier, .spins = 10, .gems = 4, .features = "hasTorches hasMissingSquares hasAmber",
      .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{1, 3}, 1}, {{5, 3}, 1}, {{0, 7}, 2}, {{6, 7}, 2}});
  level.Put("_Amber", Amber());
  // The stones part the two torches in row 3 from the two in row 7.
  level.Put("Row_5_Large", Rock(1));
  level.GemsRemain("Torch");
}

// Targets hold barrels, and barrels hold chests.
LEVEL(Containment, .spins = 10, .gems = 4,
      .features = "hasTorches hasMissingSquares hasBarrelsOfFun hasChests hasLockedGifts",
      .stars = {40000, 1000000, 2000000}) {
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 "..T.T..",
                 "...T..."}, {{"#", "_Missing"}, {"T", "_Targets"}});
  level.MissingSquares("_Missing");
  // The chain is tied together by names: "TargetMix" holds a barrel, that barrel names
  // "BarrelMix", and this puts the chest into it.
  level.Mix("BarrelMix").Add(NamedChest());
  level.Torches({{{3, 2}, 1}, {{1, 4}, 1}, {{5, 4}, 2}});
  PutTargets(level).Add(Barrel("BarrelMix").Name("Barrels"));
  // Three targets leave three barrels and these leave three chests, so no target can be passed
  // over.
  DropChests(level, 3);
}

LEVEL(StickyDrop, .spins = 10, .gems = 4, .features = "hasTorches hasBarrelsOfFun hasChests hasLockedGifts",
      .stars = {40000, 1000000, 2000000}) {
  AmberInBarrels(level);
  BarrelsWithEachSpin(level);
  // The torches frame the two targets in column 3: two on each side, and one at row 2, right below
  // them.
  level.Torches({{{2, 0}, 2}, {{4, 0}, 2}, {{2, 1}, 2}, {{4, 1}, 2}, {{3, 2}, 2}});
  PutTargets(level).Add(NamedChest());
  level.Picture({"...T...",
                 "...T...",
                 ".......",
                 ".......",
                 ".a...a.",
                 ".......",
                 ".o...o."}, {{"a", "_Amber", Amber()}, {"o", "_Stones", Rock(1)}, {"T", "_Targets"}});
  // One chest for each of the two targets. The barrels draw on the other mix and leave only amber.
  DropChests(level, 2);
}

LEVEL(HilltopTorches, .spins = 10, .gems = 4, .features = "hasTorches hasBarrelsOfFun hasAmber hasLockedGifts",
      .stars = {40000, 1000000, 2000000}) {
  level.Mix("BarrelMix").Add(AmberWild());
  // The torches form a roof with its ridge at column 3, row 1. Each row down moves one column
  // outwards on both sides, to columns 0 and 6 in row 4.
  level.Torches({{{3, 1}, 2}, {{2, 2}, 2}, {{4, 2}, 2}, {{1, 3}, 2}, {{5, 3}, 2}, {{0, 4}, 2}, {{6, 4}, 2}});
  PutTargets(level).Add(Gem(Wild).Name("Wild"));
  level.Put("_Amber", Amber());
  level.Put("_Barrels", StoutBarrel());
  level.GemsRemain("Amber");
}

// A comma and an ampersand can't stand in an identifier, so this level needs its .title.
LEVEL(LightDigAndOpen, .title = "Light, Dig & Open", .spins = 10, .gems = 4,
      .features = "hasTorches hasMissingSquares hasAmber hasLockedGifts hasStones",
      .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{2, 3}, 2}, {{4, 3}, 2}, {{1, 4}, 2}, {{5, 4}, 2}});
  PutTargets(level).Add(NamedChest());
  // The two targets in column 3 are closed in by amber above, and by amber and stones at their
  // sides. Both have to be opened, since the goal is two chests.
  level.Picture({"##...##",
                 ".......",
                 ".......",
                 ".......",
                 "...a...",
                 "..aTa..",
                 "..oTo.."},
                {{"a", "_Amber", Amber()}, {"o", "_Stones", Rock(1)}, {"#", "_Missing"}, {"T", "_Targets"}});
  DropChests(level, 2);
}

// All amber is in the barrels.
LEVEL(StackedBarrels, .board = Board::Regular, .spins = 10, .gems = 4,
      .features = "hasTorches hasBarrelsOfFun hasAmber", .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  AmberInBarrels(level);
  level.Torches({{{2, 2}, 2}, {{3, 2}, 2}, {{1, 3}, 2}, {{4, 3}, 2}});
  level.Picture({"#....#",
                 "......",
                 "......",
                 "......",
                 "..BB..",
                 ".BBBB.",
                 "oBBBBo"}, {{"B", "_Barrels", StoutBarrel()}, {"o", "_Stones", Rock(1)}, {"#", "_Missing"}});
  // The picture has 2 + 4 + 4 = 10 barrels with one piece each, so two of them can be left.
  level.GetGem(8, "Amber");
}

LEVEL(TopOfTheHill, .board = Board::Regular, .spins = 10, .gems = 4, .features = "hasTorches hasBarrelsOfFun hasAmber",
      .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  AmberInBarrels(level);
  level.Torches({{{2, 3}, 2}, {{3, 3}, 3}, {{1, 4}, 2}, {{4, 4}, 3}});
  // The picture below ends at row 5, so the barrels share no square with it.
  level.Put("Row_6", StoutBarrel());
  PutTargets(level).Add(NamedChest());
  level.Picture({"#....#",
                 "o....o",
                 "......",
                 "T....T",
                 "T....T",
                 "T....T"}, {{"o", "_Stones", Rock(1)}, {"#", "_Missing"}, {"T", "_Targets"}});
  // Six targets hold a chest each, so two can stay shut.
  DropChests(level, 4);
}

// Side paths

LEVEL(GrassyHill, .spins = 10, .gems = 4, .features = "hasVines hasStones", .stars = {20000, 290000, 580000}) {
  level.Put("_Vines", Vines());
  level.Put("_Stones", Rock(1));
  level.GemsRemain("Vine");
}

LEVEL(TargetColumns, .spins = 10, .gems = 4,
      .features = "hasTorches hasMissingSquares hasBarrelsOfFun hasAmber hasLockedGifts",
      .stars = {40000, 1000000, 2000000}) {
  // Three columns of four make 12 targets. Each leaves a barrel and that leaves wild amber, but
  // the goal is met once the targets are gone.
  level.Picture({"#.....#",
                 ".......",
                 ".T.T.T.",
                 ".T.T.T.",
                 ".T.T.T.",
                 ".T.T.T.",
                 ".......",
                 "#.....#"}, {{"#", "_Missing"}, {"T", "_Targets"}});
  level.MissingSquares("_Missing");
  level.Mix("BarrelMix").Add(AmberWild());
  PutTargets(level).Add(Barrel("BarrelMix").Name("Barrels"));
  level.GemsRemain("Target");
}

LEVEL(BuriedTorches, .spins = 10, .gems = 4, .features = "hasTorches hasMissingSquares hasAmber hasStones hasCoverage",
      .stars = {150000, 1000000, 2000000}) {
  level.Picture({"#.....#",
                 ".......",
                 "...o...",
                 ".......",
                 ".o.a.o.",
                 "a..a..a",
                 "oa.o.ao",
                 "...a..."}, {{"a", "_Amber"}, {"o", "_Stones"}, {"#", "_Missing"}});
  // The coverage needs a picture of its own because it overlaps amber and stones as well as open
  // squares. All five torches lie under it, for instance the one at column 3, row 3.
  level.Picture("_Cloudy", {".......",
                            ".......",
                            "...X...",
                            "..XXX..",
                            ".X.X.X.",
                            "XXX.XXX",
                            "XX...XX",
                            "XX...XX"});
  level.MissingSquares("_Missing");
  level.Torches({{{3, 3}, 1}, {{1, 5}, 1}, {{5, 5}, 2}, {{0, 7}, 4}, {{6, 7}, 4}});
  level.Put("_Amber", Amber());
  level.Put("_Stones", Rock(1));
  level.Put("_Cloudy", Coverage(2));
  level.ClearPatterns();
}

LEVEL(BarrelBursts, .spins = 10, .gems = 4, .features = "hasTorches hasMissingSquares hasBarrelsOfFun hasAmber",
      .stars = {40000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  MixData bursts = level.Mix("BarrelMix");
  // The barrels leave amber that bursts along a column or along a row. Each call adds one set in
  // four colours, as .gems = 4, and the two sets go by different names.
  AddInColors(bursts, 4, "*Amber", Amber().Bursting(Specials::VerticalSplash));
  AddInColors(bursts, 4, "*HAmber", Amber().Bursting(Specials::HorizontalSplash));
  BarrelsWithEachSpin(level);
  level.Torches({{{3, 3}, 2}, {{1, 6}, 2}, {{5, 6}, 2}});
  level.GemsRemain("Torch");
}

LEVEL(SpreadAmber, .spins = 10, .gems = 4, .features = "hasLockedGifts hasMissingSquares hasAmber",
      .stars = {10000, 200000, 400000}) {
  level.MissingSquares("_Missing");
  // The specials are flags, so a single prize carries both.
  const PieceData prize = With(Specials::AreaSplash | Specials::HorizontalSplash).Weight(0.5);
  // Passes its own mix name instead of the default; the targets and the returned mix both go by
  // "PrizeMix".
  AddInColors(PutTargets(level, "PrizeMix").Delay(0), 4, "* Horizontal Big", prize);
  level.Put("_Amber", Amber());
  level.GemsRemain("Amber");
}
