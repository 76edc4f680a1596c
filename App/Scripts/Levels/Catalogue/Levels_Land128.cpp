// The levels of land 128: torches, then lanterns, targets and jails.

#include "App/Scripts/Levels/Levels.h"

// Sets up board levels by running calls on a Level: a body names patterns of squares, fills mixes,
// puts pieces down and ends with the goal. Names carry the data from call to call. A picture ties
// letters to a pattern and often to a piece, and MissingSquares, Put and IceMaker pick a pattern
// up by its name; a mix filled in one call is named by makers and targets in another, so spellings
// must agree. Squares are {column, row} from {0, 0} at the top left. Levels without .board are
// seven columns by eight rows, the others six by seven.
MODULE(Levels_Land128)

namespace {

// Fills the mix "Balloon" with one lantern for each color from Blue up to and including colors. A
// level that uses LanternMaker or LockedGift("Balloon") has to call this, because both refer to
// the mix by name only. The callers pass the same number as their .gems, so change the two
// together.
void LanternMix(Level& level, int colors, const PieceData& lantern = Lantern()) {
  MixData mix = level.Mix("Balloon").Delay(0);
  for (int color = Blue; color <= colors; ++color) mix.Each({color}, lantern.Name("Balloon "));
}

// Fills "Balloon" again, this time on level.EndGame(), with plain gems in place of lanterns. The
// makers keep naming the same mix, so they need no change of their own. The callers pass the
// number they gave to LanternMix, which keeps the two mixes in the same colors.
void NoLanternsInEndGame(Level& level, int colors) {
  MixData mix = level.EndGame().Mix("Balloon");
  for (int color = Blue; color <= colors; ++color) mix.Each({color}, PieceData().Name("Gem"));
}

// The first argument has to stay the name that LanternMix fills, or the makers would refer to a
// mix without lanterns.
PieceData LanternMaker() { return FlippedMaker("Balloon", "JapanFlippedMaker"); }

// Gives the level a mix of the one piece, and returns the target that leaves it.
PieceData TargetWith(Level& level, const char* mix, const PieceData& content) {
  // The mix gets a single entry, so there is nothing to choose between when the target draws from
  // it. A level with two kinds of target needs two mix names, as in TorchTopper.
  level.Mix(mix).Delay(0).Add(content);
  // The target holds the name of the mix and not the content, so a piece added to that mix later
  // would also become a possible content.
  return LockedGift(mix);
}

}  // namespace

LEVEL(OuterTorches, .board = Board::Normal, .spins = 4, .gems = 4, .features = "hasTorches hasMissingSquares",
      .stars = {150000, 450000, 900000}) {
  // The first string is row 0, so the two X squares are {5, 0} and {0, 6}. The torches at {0, 0}
  // and {5, 6} take the two corners that are left.
  level.Picture("_Missing", {".....X",
                             "......",
                             "......",
                             "......",
                             "......",
                             "......",
                             "X....."});
  level.MissingSquares("_Missing");
  // Pattern names without "_Large" go with the six-column boards; the seven-column levels use
  // names such as "Reel_0_6_Large".
  level.MissingReels("Reel_0_5");
  level.Torches({{{0, 0}, 1}, {{5, 2}, 2}, {{0, 4}, 3}, {{5, 6}, 3}});
  level.GemsRemain("Torch");
}

LEVEL(BlockedStones, .spins = 8, .gems = 5, .features = "hasTorches hasSteel hasStones",
      .stars = {250000, 1000000, 2000000}) {
  level.Torches({{{1, 6}, 1}, {{3, 6}, 2}, {{5, 6}, 3}});
  // The picture leaves dots where the torches stand. In row 6 torches at columns 1, 3 and 5
  // alternate with stones at 2 and 4, and each torch has a stone right below it in row 7.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "x.s.s.x",
                 "...s...",
                 "..s.s..",
                 ".s.s.s."}, {{"x", "_Steel", Steel("JapanSteel")}, {"s", "_Stone", Rock(1)}});
  // The squares hold Rock(1) and not Stone(1), and the goal filters on the skin variant "Stone".
  // Check this filter when the piece in the picture changes.
  level.GemsRemain("Stone").Filter(PieceData().SkinVariant("Stone"));
}

LEVEL(TorchDonut, .spins = 7, .gems = 5, .features = "hasTorches hasStones hasMissingSquares",
      .stars = {25000, 150000, 300000}) {
  // The pattern is named here before the picture below draws it, while LiftedTreasure does it the
  // other way round. What matters is that the name matches the one in the legend.
  level.MissingSquares("_Missing");
  level.Torches({{{1, 1}, 1}, {{5, 1}, 2}, {{1, 6}, 3}, {{5, 6}, 2}});
  // Six stones form a ring around the two missing squares {3, 3} and {3, 4}.
  level.Picture({".......",
                 ".......",
                 "...s...",
                 "..s#s..",
                 "..s#s..",
                 "...s..."}, {{"s", "_Stone", Stone(1)}, {"#", "_Missing"}});
  level.GemsRemain("Torch");
}

LEVEL(SurroundingFlames, .spins = 8, .gems = 5, .features = "hasTorches hasStones hasMissingSquares",
      .stars = {25000, 200000, 400000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // One torch stands in the middle of each edge: {3, 0} at the top, {0, 3} and {6, 3} at the sides
  // and {3, 7} at the bottom. The picture must leave these squares as dots.
  level.Torches({{{3, 0}, 1}, {{0, 3}, 2}, {{6, 3}, 3}, {{3, 7}, 2}});
  level.Picture({"#.....#",
                 ".......",
                 "..s.s..",
                 "...#...",
                 "..s.s..",
                 ".......",
                 ".......",
                 "#.....#"}, {{"s", "_Stone", Stone(1)}, {"#", "_Missing"}});
  level.GemsRemain("Torch");
}

LEVEL(WellLitSteps, .spins = 5, .gems = 4, .features = "hasBalloons hasStones hasSteel hasMissingReels",
      .stars = {10000, 400000, 800000}) {
  // Each of the five lanterns has one stone on its left and one above it. The lantern at {4, 5},
  // for example, has stones at {3, 5} and {4, 4}. Steel fills the corner behind the steps.
  level.Picture({".......",
                 ".......",
                 "......s",
                 ".....sl",
                 "....slx",
                 "...slxx",
                 "..slxxx",
                 ".slxxxx"},
                {{"l", "_Lanterns", Lantern()}, {"x", "_Steel", Steel("JapanSteel")}, {"s", "_Stones", Stone(1)}});
  level.MissingReels("Reel_6_Large");
  level.GemsRemain("Lantern");
}

// The torches stand on the makers of lanterns.
LEVEL(BlockingTorches, .spins = 5, .gems = 4, .features = "hasTorches hasBalloons hasMissingSquares",
      .stars = {100000, 500000, 1000000}) {
  level.MissingSquares("_Missing");
  // This has to give the level its "Balloon" mix, since the makers in the bottom row only name it.
  LanternMix(level, 4);
  level.Torches({{{1, 6}, 1}, {{3, 6}, 2}, {{5, 6}, 3}});
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "#mm.mm#"}, {{"m", "_Makers", LanternMaker()}, {"#", "_Missing"}});
  // The goal is a fixed count because makers supply the lanterns and the picture holds none.
  // Levels that draw their lanterns, such as WellLitSteps, use GemsRemain instead.
  level.GetGem(15, "Lantern").Filter(With(Specials::Balloon));
}

LEVEL(RisingRainbow, .spins = 5, .gems = 4, .features = "hasTorches hasBalloons hasSteel",
      .stars = {50000, 700000, 1400000}) {
  level.Torches({{{0, 3}, 1}, {{6, 3}, 2}, {{3, 5}, 3}});
  // The picture holds nine lanterns, and they are the goal; the torches are only in the way. Steel
  // fills {0, 7} and {6, 7}, below the lowest lanterns of the two outer columns.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..lll..",
                 ".l...l.",
                 "l.....l",
                 "l.....l",
                 "x.....x"}, {{"l", "_Balloons", Lantern()}, {"x", "_Steel", Steel("JapanSteel")}});
  level.GemsRemain("Lantern");
}

LEVEL(LotsOfLanterns, .spins = 4, .gems = 6, .features = "hasTorches hasBalloons hasMakers",
      .stars = {10000, 400000, 800000}) {
  LanternMix(level, 6);
  level.Torches({{{0, 5}, 1}, {{6, 5}, 2}, {{3, 3}, 3}});
  // Makers fill the whole bottom row, so every column has one.
  level.Put("Row_7_Large", LanternMaker());
  // The 6 repeats the number given to LanternMix above, which is also .gems.
  NoLanternsInEndGame(level, 6);
  level.GemsRemain("Torch");
}

LEVEL(FireAndGold, .spins = 7, .gems = 5, .features = "hasTorches hasBalloons hasChests hasMissingSquares",
      .stars = {50000, 150000, 300000}) {
  level.MissingSquares("_Missings");
  level.Torches({{{2, 4}, 1}, {{4, 4}, 2}, {{0, 6}, 3}, {{6, 6}, 3}});
  // The chests at {2, 0} and {4, 0} stand in the same columns as the torches at {2, 4} and {4, 4},
  // with a lantern at the foot of each of these columns.
  level.Picture({"#.c.c.#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".l...l.",
                 ".......",
                 "#.l.l.#"}, {{"l", "_Balloons", Lantern()}, {"c", "_Treasure", Chest()}, {"#", "_Missings"}});
  // The 2 equals the number of chests in the picture, so both are needed; a chest added or removed
  // there calls for a new count here.
  level.GetGem(2, "Chest");
}

LEVEL(LiftedTreasure, .spins = 7, .gems = 4, .features = "hasMissingSquares hasTargets hasChests hasStones hasBarrels",
      .stars = {50000, 1400000, 2800000}) {
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 "..ttt..",
                 ".......",
                 "..ttt..",
                 ".......",
                 "##...##"}, {{"t", "_Targets", LockedGift("GiftMix")}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // TargetWith adds one piece only, so this mix of three is filled by hand. LockedGift("GiftMix")
  // in the picture refers to it by name, and the picture may come first.
  level.Mix("GiftMix").Delay(0).Add(Stone().Name("Stone")).Add(Barrel().Name("Boulder")).Add(Gem(Wild).Name("Wild"));
  // The chest goes right above {3, 3}, the middle target of the upper row.
  level.Put({3, 2}, Chest());
  level.GemsRemain("Chest");
}

LEVEL(ClearAPath, .board = Board::Normal, .spins = 5, .gems = 3, .features = "hasTorches hasTargets hasMissingSquares",
      .stars = {400000, 1200000, 2400000}) {
  level.MissingSquares("_Missing");
  const PieceData target = TargetWith(level, "TargetMix", Gem(Wild).Name("Wild"));
  // Together with the targets at {2, 3} and {3, 3}, the torches at columns 0, 1, 4 and 5 fill row
  // 3 from edge to edge.
  level.Torches({{{0, 3}, 1}, {{5, 3}, 2}, {{1, 3}, 2}, {{4, 3}, 2}});
  level.Picture({"#....#",
                 "......",
                 "......",
                 "..tt..",
                 ".t..t.",
                 "t.tt.t",
                 "#....#"}, {{"t", "_Targets", target}, {"#", "_Missing"}});
  level.GemsRemain("Target");
}

// The chests come out of targets.
LEVEL(TorchTopper, .spins = 7, .gems = 5, .features = "hasTorches hasTargets hasStones",
      .stars = {250000, 900000, 1800000}) {
  // The name "Chest" is what the goal below counts, so the two must match.
  const PieceData withChest = TargetWith(level, "TargetMix1", Chest().Name("Chest"));
  const PieceData withStone = TargetWith(level, "TargetMix2", Stone().Name("Stone"));
  level.Torches({{{1, 1}, 1}, {{5, 1}, 2}, {{3, 4}, 1}});
  // Case matters in the legend: the three small t squares leave chests, while the single T leaves
  // a stone and adds nothing to the goal.
  level.Picture({".......",
                 ".......",
                 "...T...",
                 ".......",
                 "s.....s",
                 "...t...",
                 ".......",
                 ".t...t."}, {{"s", "_Stone", Stone()}, {"t", "_Targets1", withChest}, {"T", "_Targets2", withStone}});
  // The 3 equals the number of small t squares, so each of those targets has to be opened.
  level.GetGem(3, "Chest");
}

LEVEL(TargetTomb, .spins = 4, .gems = 4, .features = "hasTorches hasTargets hasMissingSquares",
      .stars = {10000, 900000, 1800000}) {
  level.MissingSquares("_Missing");
  const PieceData target = TargetWith(level, "TargetMix", Gem(Wild).Name("Wild"));
  level.Torches({{{3, 2}, 1}, {{3, 5}, 2}, {{0, 7}, 1}, {{6, 7}, 1}});
  // Targets stand on both sides of the torches at {3, 2} and {3, 5}, and right above those at {0,
  // 7} and {6, 7}. The picture stops at row 6, as row 7 needs nothing but its torches.
  level.Picture({"#.....#",
                 ".......",
                 "..t.t..",
                 ".......",
                 ".......",
                 "..t.t..",
                 "t.....t"}, {{"t", "_Targets", target}, {"#", "_Missing"}});
  level.GemsRemain("Torch");
}

LEVEL(SteelCorridor, .spins = 6, .gems = 3, .features = "hasTorches hasTargets hasMissingSquares hasStones hasSteel",
      .stars = {1000000, 4000000, 8000000}) {
  // This adds wild gems to the pieces of the reels and not to those of the targets, which draw on
  // "TargetMix" and leave stones.
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(1.5));
  level.MissingSquares("_Missing");
  const PieceData target = TargetWith(level, "TargetMix", Stone().Name("Stone"));
  // The three torches close the gap between the steel at {1, 4} and {5, 4}.
  level.Torches({{{2, 4}, 1}, {{3, 4}, 2}, {{4, 4}, 1}});
  level.Picture({"#.....#",
                 ".......",
                 "..t.t..",
                 ".x.t.x.",
                 ".x...x.",
                 ".xt.tx.",
                 "...t...",
                 "#.....#"}, {{"t", "_Targets", target}, {"x", "_Steel", Steel("JapanSteel")}, {"#", "_Missing"}});
  level.GemsRemain("Target");
}

LEVEL(JailedPathway, .board = Board::Regular, .spins = 6, .gems = 4, .features = "hasJailedSquares hasMissingSquares",
      .stars = {100000, 500000, 1000000}) {
  // The jails form one unbroken path of 12 squares, winding from {1, 1} to {4, 5}; a jail taken
  // away would break it or shorten an end.
  level.Picture({"....##",
                 ".jjj..",
                 "...j..",
                 ".jjj..",
                 ".j....",
                 ".jjjj.",
                 "##...."}, {{"j", "_Jails", Jail()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Jail");
}

// The torches stand on coverage of their own.
LEVEL(ToriiTorches, .spins = 7, .gems = 5, .features = "hasTorches hasJailedSquares",
      .stars = {250000, 4000000, 8000000}) {
  // Both torches are set up by hand in group 1, the same group that TotemDriver names below. The
  // string in torch is the stem of the piece names used further on, as in "Torch1_stage1".
  for (const char* torch : {"Torch1", "Torch2"}) level.TotemMixes("Torch", 4, torch, 1);
  level.TotemDriver(1, 2);
  // The torch squares {2, 1} and {4, 1} are the gaps in row 1 of the picture below. They get
  // Coverage(2) here, so an X there would give them coverage twice.
  level.Put({2, 1}, Coverage(2)).ReplacePieces("Torch1_stage1");
  level.Put({4, 1}, Coverage(2)).ReplacePieces("Torch2_stage1");
  level.Picture({".......",
                 "XX.X.XX",
                 ".X...X.",
                 ".XXXXX.",
                 ".X...X.",
                 ".X...X.",
                 ".X...X."}, {{"X", "_Pattern", Coverage()}});
  // A picture has one letter for each square, so jails on squares that already have coverage need
  // a second picture. All five jail squares are also X squares in the first one, where X stands
  // for coverage.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 ".......",
                 ".......",
                 ".X...X."}, {{"X", "_Jails", Jail()}});
  level.ClearPatterns();
}

LEVEL(BarredPillars, .spins = 6, .gems = 5, .features = "hasTorches hasJailedSquares hasChests",
      .stars = {300000, 1800000, 3600000}) {
  level.Torches({{{3, 1}, 1}, {{1, 4}, 2}, {{5, 4}, 3}});
  // The chest at {3, 0} stands right on the torch at {3, 1}. The other two are two rows above the
  // torches of their columns, whose lower sides are closed by jails.
  level.Picture({"...c...",
                 ".......",
                 ".c...c.",
                 "...j...",
                 "...j...",
                 ".j...j.",
                 ".j...j."}, {{"j", "_Jails", Jail()}, {"c", "_Chests", Chest()}});
  level.GemsRemain("Chest").Filter(List{With(Specials::Treasure)});
}

LEVEL(JailedTorches, .spins = 6, .gems = 5, .features = "hasTorches hasJailedSquares",
      .stars = {150000, 900000, 1800000}) {
  level.Torches({{{3, 0}, 1}, {{1, 7}, 2}, {{5, 7}, 3}});
  // The jails leave a way in to each torch. The one at {1, 7} has jails above it and on its left,
  // but {2, 7} is open; the one at {3, 0} has a jail below it and open squares on both sides.
  level.Picture({".......",
                 "..XXX..",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".X...X.",
                 "X.....X"}, {{"X", "_Jails", DoubleJail()}});
  level.GemsRemain("Torch");
}

LEVEL(SteelColumns, .spins = 2, .gems = 4, .features = "hasTorches hasJailedSquares hasSteel",
      .stars = {400000, 1000000, 2000000}) {
  level.Torches({{{0, 3}, 1}, {{6, 3}, 2}});
  // The torches at {0, 3} and {6, 3} stand on the jails at {0, 4} and {6, 4}, which in turn stand
  // on steel. The goal counts jails, five in all, and not torches.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..jjj..",
                 "jx...xj",
                 "xx...xx",
                 "xx...xx",
                 "xx...xx"}, {{"j", "_Jails", Jail()}, {"x", "_Steel", Steel("JapanSteel")}});
  level.GemsRemain("Jail");
}

LEVEL(LanternLift, .board = Board::Regular, .spins = 6, .gems = 4,
      .features = "hasBalloons hasLockedGifts hasJailedSquares", .stars = {50000, 1200000, 2400000}) {
  // One jail for each of four colors, so TargetWith, which adds a single piece, does not fit here.
  level.Mix("JailMix").Delay(0).Each({1, 2, 3, 4}, Jail());
  level.Put("Row_6", Lantern());
  // The V has exactly one target in each of the six columns, so each lantern of row 6 has one
  // target above it.
  level.Picture({"......",
                 "......",
                 "......",
                 "X....X",
                 ".X..X.",
                 "..XX.."}, {{"X", "_Targets", LockedGift("JailMix")}});
  level.GemsRemain("Lantern");
}

// No gem falls to the torches until the row of targets is open.
LEVEL(LightTheFlame, .spins = 8, .gems = 4,
      .features = "hasTorches hasJailedSquares hasMissingSquares hasBalloons hasLockedGifts",
      .stars = {250000, 1250000, 2500000}) {
  // The whole of row 4 is missing, right below the row of targets. The picture further down must
  // leave both rows as dots.
  level.MissingSquares("Row_4_Large");
  level.Mix("JailMix").Delay(0).Each({1, 2, 3, 4}, Jail());
  level.Torches({{{1, 7}, 1}, {{3, 7}, 2}, {{5, 7}, 2}});
  level.Put("Row_3_Large", LockedGift("JailMix"));
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "X.....X"}, {{"X", "_Balloons", Lantern()}});
  level.GemsRemain("Torch");
}

LEVEL(ColumnOfLight, .spins = 4, .gems = 4, .features = "hasTorches hasJailedSquares hasBalloons",
      .stars = {50000, 1500000, 3000000}) {
  const PieceData target = TargetWith(level, "WildMix", Gem(Wild).Name("Wild"));
  // The torches, targets and jails fill all eight squares of column 3. From the top they are
  // torch, target, jail, torch, torch, jail, target, torch, so the dots at rows 0, 3, 4 and 7 of
  // the picture are not free.
  level.Torches({{{3, 0}, 1}, {{3, 3}, 2}, {{3, 4}, 2}, {{3, 7}, 2}});
  level.Picture({".......",
                 "...t...",
                 "...j...",
                 ".......",
                 ".......",
                 "...j...",
                 "...t...",
                 ".l...l."}, {{"t", "_Targets", target}, {"l", "_Balloons", Lantern()}, {"j", "_Jails", Jail()}});
  level.GemsRemain("Torch");
}

LEVEL(FieryCorners, .spins = 4, .gems = 4, .features = "hasTorches hasJailedSquares hasBalloons hasCoverage",
      .stars = {600000, 2000000, 4000000}) {
  level.MissingSquares("_Missing");
  const PieceData target = TargetWith(level, "WildMix", Gem(Wild).Name("Wild"));
  // The torches at {3, 3}, {1, 5} and {5, 5} each stand right on a target. The goal is the 12
  // cloudy squares and not the torches.
  level.Torches({{{3, 3}, 2}, {{5, 5}, 2}, {{1, 5}, 2}, {{3, 7}, 2}});
  level.Picture({"#.....#",
                 ".......",
                 "...~...",
                 "..~.~..",
                 ".~~t~~.",
                 "..~j~..",
                 ".t~~~t.",
                 "#.....#"},
                {{"t", "_Targets", target.MatchRequirement(2)}, {"~", "_Cloudy", Coverage()}, {"j", "_Jails", Jail()},
                 {"#", "_Missing"}});
  level.ClearPatterns();
}

LEVEL(GleamingWall, .spins = 4, .gems = 5,
      .features = "hasTorches hasBalloons hasJailedSquares hasLockedGifts hasMakers",
      .stars = {150000, 1500000, 3000000}) {
  LanternMix(level, 5);
  // This "JailMix" holds one jail of the color Wild, unlike the mixes of that name in LanternLift
  // and LightTheFlame, which hold four colored ones. Mix names belong to their level.
  const PieceData target = TargetWith(level, "JailMix", Jail().Color(Wild).Name("Wild"));
  level.Torches({{{0, 6}, 1}, {{6, 6}, 2}, {{3, 6}, 2}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".t.t.t.",
                 ".......",
                 ".......",
                 "..m.m.."}, {{"m", "_Makers", LanternMaker()}, {"t", "_Targets", target}});
  // Without this the makers would have no end-game mix of gems under the name "Balloon". The 5 has
  // to follow the LanternMix call above.
  NoLanternsInEndGame(level, 5);
  level.GemsRemain("Torch");
}

// Five torches must burn at once.
LEVEL(ShiningDiamond, .spins = 4, .gems = 4, .features = "hasTorches hasBalloons hasJailedSquares hasLockedGifts",
      .stars = {10000, 350000, 700000}) {
  LanternMix(level, 4);
  level.Torches({{{3, 1}, 1}, {{6, 4}, 2}, {{3, 4}, 1}, {{0, 4}, 2}, {{3, 7}, 2}});
  // The targets name the mix "Balloon", so LanternMix serves them as it serves makers in other
  // levels. They open into lanterns, in addition to the two at {0, 7} and {6, 7}.
  level.Picture({".......",
                 ".......",
                 "..t.t..",
                 ".j...j.",
                 ".......",
                 ".j...j.",
                 "..t.t..",
                 "l.....l"},
                {{"j", "_Jails", DoubleJail()}, {"t", "_Targets", LockedGift("Balloon")},
                 {"l", "_Ballooons", Lantern()}});
  level.GemsRemain("Torch");
}

// The side path

LEVEL(CloudBlockade, .board = Board::Normal, .spins = 4, .gems = 4,
      .features = "hasBalloons hasMissingSquares hasJailedSquares", .stars = {900000, 4000000, 8000000}) {
  // Here the legend gives the jails and lanterns names only, and the Put calls below fill them.
  // Each of the eight jails has a lantern right below it.
  level.Picture({"#....#",
                 "......",
                 ".jjjj.",
                 ".llll.",
                 "jj..jj",
                 "ll..ll",
                 "#....#"}, {{"#", "_Missing"}, {"j", "_Jails"}, {"l", "_Lanterns"}});
  level.MissingSquares("_Missing");
  level.Put("_Lanterns", Lantern().MatchRequirement(1));
  level.Put("_Jails", Jail().MatchRequirement(1));
  level.ClearPatterns();
}

// The torches lie under a row each of jails, targets and lanterns.
LEVEL(BuriedDeep, .spins = 2, .gems = 4,
      .features = "hasTorches hasJailedSquares hasBalloons hasLockedGifts hasMissingSquares",
      .stars = {100000, 850000, 1700000}) {
  level.Picture("_Missing", {"XX...XX",
                             "X.....X"});
  level.MissingSquares("_Missing");
  const PieceData target = TargetWith(level, "WildMix", Gem(Wild).Name("Wild"));
  level.Torches({{{1, 7}, 1}, {{3, 7}, 2}, {{5, 7}, 2}});
  // The order of these calls is not the order on the board: from the top come jails in row 4,
  // targets in row 5, lanterns in row 6 and the torches in row 7.
  level.Put("Row_5_Large", target);
  level.Put("Row_6_Large", Lantern());
  level.Put("Row_4_Large", Jail());
  level.GemsRemain("Torch");
}

// Every lantern carries a burst up to the torches.
LEVEL(RisingBursts, .spins = 8, .gems = 4,
      .features = "hasTorches hasJailedSquares hasBalloons hasLockedGifts hasMissingSquares",
      .stars = {400000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  // The third argument replaces the plain lantern in every color of the mix. The makers are in
  // columns 1, 3 and 5 and the torches in 0 and 6, so no lantern starts in the column of a torch.
  LanternMix(level, 4, Lantern().Bursting(Specials::AreaSplash));
  level.Torches({{{0, 4}, 1}, {{6, 4}, 2}});
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "#m.m.m#"}, {{"m", "_Makers", LanternMaker()}, {"#", "_Missing"}});
  NoLanternsInEndGame(level, 4);
  level.GemsRemain("Torch");
}

LEVEL(FrostAndFire, .spins = 6, .gems = 6, .features = "hasTorches hasIce", .stars = {200000, 1200000, 2400000}) {
  level.Torches({{{3, 1}, 1}, {{0, 6}, 2}, {{6, 6}, 3}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...i...",
                 "..iii..",
                 "..iIi.."}, {{"i", "_Ice", Ice()}, {"I", "_IceMakers"}});
  level.IceMaker("_IceMakers");
  level.GemsRemain("Torch");
}

LEVEL(BlockedCorners, .spins = 6, .gems = 4, .features = "hasTorches hasJailedSquares hasBalloons hasCoverage",
      .stars = {100000, 1200000, 2400000}) {
  const PieceData target = TargetWith(level, "WildMix", Gem(Wild).Name("Wild"));
  level.Torches({{{0, 0}, 1}, {{6, 0}, 2}, {{0, 7}, 2}, {{6, 7}, 2}});
  // Each target touches a corner torch diagonally, as {1, 1} does {0, 0}. In the middle, six jails
  // close off the two stones on all sides.
  level.Picture({".......",
                 ".t...t.",
                 "...j...",
                 "..jsj..",
                 "..jsj..",
                 "...j...",
                 ".t...t.",
                 "..l.l.."},
                {{"t", "_Targets", target}, {"j", "_Jails", Jail()}, {"l", "_Balloons", Lantern()},
                 {"s", "_Stone", Stone(1)}});
  level.GemsRemain("Torch");
}
