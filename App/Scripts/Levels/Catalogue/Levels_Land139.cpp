// The levels of land 139: totems, then jails, dragonflies and crates.

#include "App/Scripts/Levels/Recipes.h"

// Defines levels from three kinds of parts: totems given piece by piece, winged pieces supplied
// during play, and obstacles painted with Picture. A Totems call describes one totem, whose pieces
// must lie side by side and be turned to face each other. WingedGems sets up the supply and hands
// back its mix, which the level then fills. Where the goal is TriggerEvents, its number equals the
// count of Totems calls, so a totem added or removed means changing both. Squares are {column,
// row} from the top left, and named rows, reels and corners end in _Large on the default 7 by 8
// board.
MODULE(Levels_Land139)

namespace {

// The first hit takes the wings and the rest of the coat, and leaves what they carried.
PieceData Dragonfly(board::Specials carried = 0, board::Specials coat = 0) {
  // The wings always belong to the coat, so a bare Dragonfly() loses them at the first hit too. A
  // flag passed both as carried and as coat would not survive, since the whole coat is cancelled.
  coat |= Specials::Winged;
  // Dragonfly(Specials::VerticalSplash, Specials::Jailed), for example, starts with Winged, Jailed
  // and VerticalSplash. The first two are in the cancelled set, so a gem with a vertical burst
  // stays behind.
  return Wings().Specials(coat | carried).CancelSpecials(coat).With("wingVariant", "Dragonfly");
}

PieceData WildDragonfly() { return Dragonfly().Color(Wild).Name("Winged Gem Wild"); }
// Shares only the wing variant with Dragonfly. It sets no carried part or coat of its own.
PieceData FlyingCrate() { return Winged(Specials::Crates).With("wingVariant", "Dragonfly"); }

// With each match a piece of the returned mix starts from the bottom row.
MixData WingedGems(Level& level, const char* places = "PatternSet_RandomSpot_Bottom") {
  // The supply knows its pieces by the name of their mix, which must be the same here and in the
  // return line. Callers have to fill that mix, or there is nothing to place.
  level.Supply("placeOneWinged", places, "WingedGems", 0);
  // The returned mix is a handle into the level, so the pieces that callers chain on to it reach
  // the supply although they drop the result.
  return level.Mix("WingedGems").Delay(0);
}

}  // namespace

LEVEL(StoneArtifacts, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasTotems",
      .stars = {10000, 400000, 800000}) {
  // The first number after the shape is its turn. For an End, 3 is the left tip, 1 the right, 4
  // the top and 2 the bottom. A Line lies flat with 1 and stands upright with 2.
  level.Totems({{{1, 2}, "End", 3, 2}, {{2, 2}, "Line", 1, 1}, {{3, 2}, "Line", 1, 1}, {{4, 2}, "End", 1, 2}});
  // A Curve joins two neighbours: turn 3 joins above and right, turn 2 above and left. So {0, 6}
  // links {0, 5} to {1, 6}, and the totem on the next line is the mirror image.
  level.Totems({{{0, 5}, "End", 4, 2}, {{0, 6}, "Curve", 3}, {{1, 6}, "End", 1, 3}});
  level.Totems({{{5, 5}, "End", 4, 2}, {{5, 6}, "Curve", 2}, {{4, 6}, "End", 3, 1}});
  level.TriggerEvents(3);
}

// Each chest lies on top of a totem.
LEVEL(AncientTreasure, .spins = 3, .gems = 4, .features = "hasTotems hasChests hasMissingReels",
      .stars = {200000, 1800000, 3600000}) {
  level.MissingReels("Reel_0_6_Large");
  // Fills column 0 from row 2 to the floor, as its twin does in column 6. The middle totem is
  // shorter and ends in row 4, with open squares below it.
  level.Totems({{{0, 2}, "End", 4}, {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 2}, {{0, 5}, "Line", 2, 1},
                {{0, 6}, "Line", 2, 2}, {{0, 7}, "End", 2}});
  level.Totems({{{6, 2}, "End", 4}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 2}, {{6, 5}, "Line", 2, 1},
                {{6, 6}, "Line", 2, 2}, {{6, 7}, "End", 2}});
  level.Totems({{{3, 2}, "End", 4, 3}, {{3, 3}, "Line", 2, 1}, {{3, 4}, "End", 2, 1}});
  level.Picture({".......",
                 "X..X..X"}, {{"X", "_Chests", Chest()}});
  level.GemsRemain("Chest");
}

LEVEL(RunicBridge, .spins = 4, .gems = 6, .features = "hasTotems hasMissingReels hasMissingSquares",
      .stars = {10000, 800000, 1600000}) {
  level.Picture("_Missing", {"XX...XX",
                             "X.....X",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X",
                             "XX.X.XX"});
  level.MissingSquares("_Missing");
  // Column 3 has no slot, the totem takes its rows 2 to 6, and the square under the totem, {3, 7},
  // is missing.
  level.MissingReels("Reel_3_Large");
  level.Totems({{{3, 2}, "End", 4, 3}, {{3, 3}, "Line", 2, 1}, {{3, 4}, "Line", 2, 1}, {{3, 5}, "Line", 2, 1},
                {{3, 6}, "End", 2, 2}});
  level.TriggerEvents(1);
}

LEVEL(AlternatingPuzzles, .spins = 4, .gems = 5, .features = "hasTotems hasMissingSquares hasMissingReels",
      .stars = {10000, 300000, 600000}) {
  level.Picture("_Missing", {"X.....X",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X"});
  level.MissingSquares("_Missing");
  // All three totems have a piece in column 3, in rows 2, 4 and 6, so the column without a slot is
  // the one they share.
  level.MissingReels("Reel_3_Large");
  level.Totems({{{1, 2}, "End", 3, 2}, {{2, 2}, "Line", 1, 1}, {{3, 2}, "End", 1, 2}});
  level.Totems({{{3, 4}, "End", 3, 2}, {{4, 4}, "Line", 1, 3}, {{5, 4}, "End", 1, 4}});
  level.Totems({{{1, 6}, "End", 3, 1}, {{2, 6}, "Line", 1, 3}, {{3, 6}, "End", 1, 3}});
  level.TriggerEvents(3);
}

LEVEL(TieredJails, .spins = 3, .gems = 4, .features = "hasJailedSquares", .stars = {50000, 1400000, 2800000},
      .tricks = 133) {
  // Nine jails in tiers of 1, 3 and 5. Each tier has an open row above and below it, so gems can
  // get next to every jail.
  level.Picture({".......",
                 ".......",
                 "...X...",
                 ".......",
                 "..XXX..",
                 ".......",
                 ".XXXXX."}, {{"X", "_Jails", DoubleJail()}});
  level.GemsRemain("Jail");
}

// The totem walls the jails in.
LEVEL(BarredBlock, .spins = 4, .gems = 4, .features = "hasTotems hasJailedSquares",
      .stars = {50000, 1000000, 2000000}) {
  // Listed from the right tip: along row 4 to {2, 4}, then down to the floor. Curve 4 joins right
  // and below; its counterpart, Curve 1, joins left and below.
  level.Totems({{{6, 4}, "End", 1, 3}, {{5, 4}, "Line", 1, 1}, {{4, 4}, "Line", 1, 1}, {{3, 4}, "Line", 1, 1},
                {{2, 4}, "Curve", 4}, {{2, 5}, "Line", 2, 1}, {{2, 6}, "Line", 2, 1}, {{2, 7}, "End", 2}});
  // The jails at {3, 5} to {5, 5} lie right under the bar and beside the upright part, which
  // leaves them open from below and from the right.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...XXX."}, {{"X", "_Jails", DoubleJail()}});
  level.GemsRemain("Jail");
}

LEVEL(HangingJails, .spins = 5, .gems = 5, .features = "hasTotems hasJailedSquares", .stars = {20000, 100000, 200000}) {
  level.Totems({{{2, 0}, "End", 3, 2}, {{3, 0}, "Line", 1, 1}, {{4, 0}, "End", 1, 2}});
  // The seven jails don't count for the goal, they only get in the way: {3, 1} hangs right below
  // the middle piece of the totem at {3, 0}.
  level.Picture({".......",
                 ".X.X.X.",
                 ".X.X.X.",
                 "...X..."}, {{"X", "_Jails", DoubleJail()}});
  level.TriggerEvents(1);
}

// Two totems lie around the jail in each corner.
LEVEL(CurvesAndCorners, .spins = 5, .gems = 4, .features = "hasTotems hasJailedSquares",
      .stars = {100000, 1400000, 2800000}) {
  level.Totems({{{0, 5}, "End", 3, 2}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Curve", 1}, {{2, 6}, "Line", 2, 1},
                {{2, 7}, "End", 2}});
  // Mirrors the totem above: column c becomes 6 - c, so End 3 turns into End 1 and Curve 1 into
  // Curve 4, while upright pieces keep their turn. The inner pair below follows the same rule.
  level.Totems({{{6, 5}, "End", 1, 2}, {{5, 5}, "Line", 1, 2}, {{4, 5}, "Curve", 4}, {{4, 6}, "Line", 2, 1},
                {{4, 7}, "End", 2}});
  level.Totems({{{0, 6}, "End", 3, 2}, {{1, 6}, "Curve", 1}, {{1, 7}, "End", 2, 3}});
  level.Totems({{{6, 6}, "End", 1, 2}, {{5, 6}, "Curve", 4}, {{5, 7}, "End", 2, 4}});
  level.Put("Corners_Bottom_Large", DoubleJail());
  level.GemsRemain("Jail");
}

LEVEL(MetalGrate, .spins = 5, .gems = 4, .features = "hasTotems hasJailedSquares hasMissingSquares hasChests",
      .stars = {50000, 100000, 200000}) {
  level.MissingSquares("_Missing");
  level.Totems({{{2, 3}, "End", 4, 1}, {{2, 4}, "Line", 2, 3}, {{2, 5}, "End", 2, 3}});
  level.Totems({{{4, 3}, "End", 4, 1}, {{4, 4}, "Line", 2, 3}, {{4, 5}, "End", 2, 2}});
  // From column 1 to 5, row 4 reads jail, totem, jail, totem, jail, which bars the way down. The
  // chests rest on the tops of the totems, at {2, 2} and {4, 2}, and are the whole goal.
  level.Picture({"#.....#",
                 ".......",
                 "..c.c..",
                 ".......",
                 ".j.j.j.",
                 ".......",
                 ".......",
                 "#.....#"}, {{"j", "_Jails", DoubleJail()}, {"c", "_Chests", Chest()}, {"#", "_Missing"}});
  level.GemsRemain("Chest");
}

LEVEL(WingedJewels, .spins = 5, .gems = 6, .features = "hasWingedGems hasMissingSquares",
      .stars = {10000, 150000, 300000}) {
  level.Picture("_Missing", {"XX...XX",
                             "X.....X"});
  level.MissingSquares("_Missing");
  // The list has one number for each gem colour and must follow .gems, which is 6 here. The wild
  // one is added apart, as it belongs to no colour.
  WingedGems(level).Each({1, 2, 3, 4, 5, 6}, Dragonfly().Name("Winged Gem ")).Add(WildDragonfly());
  level.GetGem(15, "Dragonfly");
}

// No dragonfly starts until the totem along the floor is solved.
LEVEL(FloorBlockade, .spins = 3, .gems = 5, .features = "hasTotems hasWingedGems", .stars = {50000, 550000, 1100000},
      .tricks = 133) {
  WingedGems(level).Each({1, 2, 3, 4, 5}, Dragonfly().Name("Winged Gem ")).Add(WildDragonfly());
  // Takes all seven squares of row 7, the row where WingedGems places its pieces, so the supply
  // finds no free square there while the totem stands.
  level.Totems({{{0, 7}, "End", 3}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1, 1}, {{3, 7}, "Line", 1, 2},
                {{4, 7}, "Line", 1, 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1}});
  level.GetGem(10, "Dragonfly");
}

LEVEL(CarriedBursts, .spins = 3, .gems = 4, .features = "hasTotems hasWingedGems hasMissingSquares",
      .stars = {50000, 300000, 600000}, .tricks = 133) {
  level.Picture("_Missing", {"XX...XX",
                             "X.....X",
                             "...X...",
                             "X.....X",
                             "...X..."});
  level.MissingSquares("_Missing");
  WingedGems(level).Each({1, 2, 3, 4}, Dragonfly(Specials::VerticalSplash).Name("Winged Vertical Gem "));
  // Spans row 3 from one missing square to the other. The squares above and below its middle
  // piece, {3, 2} and {3, 4}, are missing as well, so no gem can lie next to that piece.
  level.Totems({{{1, 3}, "End", 3}, {{2, 3}, "Line", 1, 2}, {{3, 3}, "Line", 1, 2}, {{4, 3}, "Line", 1, 2},
                {{5, 3}, "End", 1}});
  level.TriggerEvents(1);
}

LEVEL(FlipOver, .spins = 5, .gems = 5, .features = "hasTotems hasSteelBoulders hasWingedGems",
      .stars = {30000, 400000, 800000}) {
  WingedGems(level).Each({1, 2, 3, 4, 5}, Dragonfly(Specials::VerticalSplash).Name("Winged Vertical Gem "));
  // The fifth value names a piece. It is optional: in this land only FlipOver and CagedBursts give
  // it.
  level.Totems({{{0, 3}, "End", 3, 3, "Totem2a"}, {{1, 3}, "Line", 1, 2, "Totem2b"}, {{2, 3}, "End", 1, 2, "Totem2c"}});
  level.Totems({{{4, 3}, "End", 3, 2, "Totem3a"}, {{5, 3}, "Line", 1, 2, "Totem3b"}, {{6, 3}, "End", 1, 1, "Totem3c"}});
  level.Totems({{{3, 5}, "End", 4, 1, "Totem4a"}, {{3, 6}, "End", 2, 3, "Totem4b"}});
  // Each ball starts two rows above the middle of a side totem, {1, 1} over {1, 3} and {5, 1} over
  // {5, 3}. The totem in column 3 has none above it.
  level.Picture({".......",
                 ".X...X."}, {{"X", "_Cannonballs", With(Specials::SteelBoulder).MatchFlags(0)}});
  level.TriggerEvents(3);
}

// The two rows above the floor start empty, and fill through the gap between the upper totems.
LEVEL(FillTheGap, .spins = 4, .gems = 4, .features = "hasTotems hasSteelBoulders hasWingedGems",
      .stars = {200000, 1200000, 2400000}) {
  WingedGems(level).Each({1, 2, 3, 4}, Dragonfly(Specials::VerticalSplash).Name("Winged Vertical Gem "));
  // Together with the next totem this closes row 4 but for {3, 4}. The chest starts in the same
  // column, at {3, 1}, so its way down leads through that opening.
  level.Totems({{{0, 4}, "End", 3}, {{1, 4}, "Line", 1, 2}, {{2, 4}, "End", 1, 1}});
  level.Totems({{{4, 4}, "End", 3, 2}, {{5, 4}, "Line", 1, 2}, {{6, 4}, "End", 1}});
  level.Totems({{{0, 7}, "End", 3}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1, 1}, {{3, 7}, "Line", 1, 2},
                {{4, 7}, "Line", 1, 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1}});
  level.Picture({".......",
                 "...c...",
                 ".......",
                 "S.....S"}, {{"S", "_Steel", Steel()}, {"c", "_Chests", Chest()}});
  // Rows 5 and 6 lie between the upper totems in row 4 and the floor totem in row 7, so emptying
  // them removes no totem piece.
  level.Put("Row_5_6_Large", Nothing);
  level.GemsRemain("Chest");
}

LEVEL(WoodenBox, .spins = 4, .gems = 5, .features = "hasMissingSquares hasCrates", .stars = {20000, 300000, 600000}) {
  // The 14 crates form a closed ring around six squares, {2, 3} to {4, 4}. Leaving out one crate
  // would open it.
  level.Picture({"#.....#",
                 ".......",
                 ".xxxxx.",
                 ".x...x.",
                 ".x...x.",
                 ".xxxxx.",
                 ".......",
                 "#.....#"}, {{"x", "_Crates", Crate()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Crate");
}

LEVEL(CratesOfArtifacts, .spins = 4, .gems = 4, .features = "hasCrates hasTotems",
      .stars = {200000, 1200000, 2400000}) {
  level.Totems({{{2, 4}, "End", 3, 3}, {{3, 4}, "Line", 1, 2}, {{4, 4}, "End", 1, 2}});
  level.Totems({{{0, 6}, "End", 3, 2}, {{1, 6}, "Line", 1, 2}, {{2, 6}, "End", 1, 1}});
  level.Totems({{{4, 6}, "End", 3, 3}, {{5, 6}, "Line", 1, 2}, {{6, 6}, "End", 1, 1}});
  level.Totems({{{6, 2}, "End", 4, 1}, {{6, 3}, "End", 2, 3}});
  level.Totems({{{0, 2}, "End", 4, 2}, {{0, 3}, "End", 2, 2}});
  // Three crates lie on the totem in row 4. The other two stand in column 3, and the lower one, at
  // {3, 6}, plugs the opening between the two totems of that row.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 ".......",
                 "...X...",
                 "...X..."}, {{"X", "_Crates", Crate()}});
  level.TriggerEvents(5);
}

LEVEL(WoodPyramid, .spins = 8, .gems = 5, .features = "hasTotems hasCrates hasChests",
      .stars = {50000, 200000, 400000}) {
  level.Totems({{{1, 3}, "End", 4, 1}, {{1, 4}, "Line", 2, 3}, {{1, 5}, "End", 2, 3}});
  level.Totems({{{5, 3}, "End", 4, 1}, {{5, 4}, "Line", 2, 3}, {{5, 5}, "End", 2, 2}});
  // Nine crates in rows of 1, 3 and 5, with the chest on top at {3, 4}. Below it, column 3 has a
  // crate in each of the rows 5, 6 and 7, so three crates bar its way to the floor.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...c...",
                 "...x...",
                 "..xxx..",
                 ".xxxxx."}, {{"x", "_Crates", Crate()}, {"c", "_Chests", Chest()}});
  level.GemsRemain("Chest");
}

LEVEL(AncientLayers, .board = Board::Regular, .spins = 4, .gems = 6, .features = "hasTotems hasCrates",
      .stars = {10000, 400000, 800000}) {
  // Closes row 5 from edge to edge, so the crates in row 6 lie shut in beneath it.
  level.Totems({{{0, 5}, "End", 3}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Line", 1, 2}, {{3, 5}, "Line", 1, 2},
                {{4, 5}, "Line", 1, 1}, {{5, 5}, "End", 1}});
  // The smaller board has seven rows, so row 6 is its last, and its area names go without _Large.
  level.Put("Row_6", Crate());
  level.GemsRemain("Crate");
}

LEVEL(ArchWay, .title = "Archway", .spins = 4, .gems = 5, .features = "hasTotems hasCrates hasMissingSquares",
      .stars = {30000, 500000, 1000000}) {
  level.MissingSquares({3, 6});
  level.Totems({{{2, 4}, "End", 3, 2}, {{3, 4}, "Line", 1, 1}, {{4, 4}, "End", 1, 2}});
  // Starts at its right tip: {1, 5} joins {0, 5}, where Curve 4 turns down to {0, 6}. The next
  // totem is its mirror image, with Curve 1 at {6, 5}.
  level.Totems({{{1, 5}, "End", 1, 2}, {{0, 5}, "Curve", 4, 3}, {{0, 6}, "End", 2}});
  level.Totems({{{5, 5}, "End", 3, 2}, {{6, 5}, "Curve", 1, 1}, {{6, 6}, "End", 2}});
  // The seven crates close round the totem in row 4: three on top of it, one at each end, and one
  // below each of its tips.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 ".X...X.",
                 "..X.X.."}, {{"X", "Archway_Crates", Crate()}});
  level.GemsRemain("Crate");
}

// A crate counts once it has lost its wings.
LEVEL(FlyingCrates, .spins = 5, .gems = 5, .features = "hasWingedGems hasMissingSquares hasJailedSquares hasCrates",
      .stars = {40000, 600000, 1200000}) {
  level.Picture({"#.....#",
                 ".......",
                 ".j.j.j."}, {{"j", "_Jails", DoubleJail()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // As `Level::Supply` does it, but its driver names a delay of its own.
  level.Mix("EventDriver").Delay(-1).Cooldowns({0}).Event(
      GetGem(PieceData()).NewDelay(-1).Patterns("placeOneWinged").Cooldown(0));
  // The mix holds flying crates alone, so each piece that the supply draws from it is one.
  level.Mix("WingedGems").Add(FlyingCrate().Name("WingedCrates"));
  // The entry must have the same name as the pattern in the driver's event, and its last name must
  // match the mix filled above. That is how the event finds both the place and the piece.
  level.Entry("placeOneWinged", "PatternSet_RandomSpot_Bottom", "WingedGems").Filter(With(0).Retry());
  // The end game has an "EventDriver" mix of its own, so the delay has to be set there again.
  level.EndGame().Mix("EventDriver").Delay(-1);
  level.GetGem(10, "Crate");
}

LEVEL(BuriedMist, .spins = 4, .gems = 4, .features = "hasCrates hasTotems hasCoverage hasWingedGems hasJailedSquares",
      .stars = {200000, 1200000, 2400000}) {
  level.MissingSquares("_Missing");
  // The bottom row of this board has only columns 2 to 4, so the supply gets a narrower set of
  // places than the default.
  WingedGems(level, "PatternSet_RandomSpot_Bottom_CenterThree")
      .Each({1, 2, 3, 4}, Dragonfly(Specials::VerticalSplash, Specials::Jailed).Name("Winged Vertical Gem "))
      .Add(WildDragonfly());
  level.Totems({{{2, 3}, "End", 3, 3}, {{3, 3}, "Line", 1, 2}, {{4, 3}, "End", 1, 2}});
  // The goal is the three clouded squares in row 5. They are covered from above twice over, by the
  // crates in row 4 and the totem in row 3.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".xxxxx.",
                 "..www..",
                 ".......",
                 "##...##"}, {{"x", "_Crates", Crate()}, {"w", "_Cloudy", Coverage(4)}, {"#", "_Missing"}});
  level.ClearPatterns();
}

// The chest must get through crates, a totem and a jail.
LEVEL(BlockedDrop, .spins = 4, .gems = 4, .features = "hasTotems hasCrates hasChests hasJailedSquares",
      .stars = {40000, 400000, 800000}) {
  level.MissingSquares("_Missing");
  // Pieces needn't be listed in order along the totem: the right foot at {4, 7} comes before the
  // Line and the Curve that lead to it. Together they form an arch over {3, 7}.
  level.Totems({{{2, 7}, "End", 2}, {{2, 6}, "Curve", 4, 3}, {{4, 7}, "End", 2}, {{3, 6}, "Line", 1},
                {{4, 6}, "Curve", 1, 2}});
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 "..xxx..",
                 "...x..."}, {{"x", "_Crates", Crate()}, {"#", "_Missing"}});
  // From row 3 down, column 3 then holds the chest, two crates, the Line of the totem and the
  // jail, so there is no free square below the chest.
  level.Put({3, 3}, Chest());
  level.Put({3, 7}, DoubleJail());
  level.GetGem(1, "Chest");
}

LEVEL(CagedBursts, .board = Board::Regular, .spins = 3, .gems = 4,
      .features = "hasCrates hasTotems hasMissingSquares hasMissingReels hasWingedGems hasJailedSquares",
      .stars = {100000, 400000, 800000}, .tricks = 133) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5");
  // The bursts run sideways because the totem can't be reached from above: column 5 has no slot,
  // its top three squares are missing, and a wall of crates in column 4 stands in front.
  WingedGems(level)
      .Each({1, 2, 3, 4}, Dragonfly(Specials::HorizontalSplash, Specials::Jailed).Name("Winged Horizontal Gem "))
      .Add(WildDragonfly());
  level.Totems({{{5, 3}, "End", 4, 4, "Totem1_End2"}, {{5, 4}, "Line", 2, 1, "Totem1_Line1"},
                {{5, 5}, "Line", 2, 1, "Totem1_Line2"}, {{5, 6}, "End", 2, 1, "Totem1_End1"}});
  level.Picture({".....#",
                 ".....#",
                 ".....#",
                 "....x.",
                 "....x.",
                 "....x.",
                 "....x."}, {{"x", "_Crates", Crate()}, {"#", "_Missing"}});
  level.TriggerEvents(1);
}

LEVEL(ToweringFog, .board = Board::Regular, .spins = 6, .gems = 4,
      .features = "hasCrates hasTotems hasMissingSquares hasWingedGems hasJailedSquares",
      .stars = {800000, 1600000, 3200000}) {
  // Uses Wings() directly, so Dragonfly's coat and wing variant aren't set on these gems.
  WingedGems(level).Each({1, 2, 3, 4}, Wings().Bursting(Specials::AreaSplash).Name("Winged Gem "));
  // Takes columns 1 to 4 of the bottom row, so until it is solved the supply has only {0, 6} and
  // {5, 6} to place winged gems on.
  level.Totems({{{1, 6}, "End", 3, 4}, {{2, 6}, "Line", 1, 1}, {{3, 6}, "Line", 1, 1}, {{4, 6}, "End", 1, 2}});
  level.Totems({{{2, 4}, "End", 3, 1}, {{3, 4}, "End", 1, 4}});
  // Two of the eight clouded squares, {2, 6} and {3, 6}, are totem squares as well: coverage can
  // share a square with another piece. Both count for the goal.
  level.Picture({"......",
                 "..ww..",
                 "..ww..",
                 ".jwwj.",
                 "......",
                 ".xxxx.",
                 "..ww.."}, {{"x", "_Crates", Crate()}, {"w", "_Cloudy", Coverage(4)}, {"j", "_Jails", DoubleJail()}});
  level.ClearPatterns();
}

LEVEL(JumpingDragonflies, .spins = 3, .gems = 5, .features = "hasTotems hasWingedGems hasCrates hasJailedSquares",
      .stars = {60000, 390000, 780000}, .tricks = 133) {
  // The winged jails carry nothing. Their coat is wings and jail together, so the first hit leaves
  // a plain gem.
  WingedGems(level)
      .Each({1, 2, 3, 4, 5}, Dragonfly(0, Specials::Jailed).Name("Winged Jail "))
      .Add(FlyingCrate().Name("Winged Crates").Weight(3));
  // The three totems differ only in their row: 6, 4 and 2. Columns 0 and 6 stay open beside them,
  // as do the rows between.
  level.Totems({{{1, 6}, "End", 3}, {{2, 6}, "Line", 1, 2}, {{3, 6}, "Line", 1, 2}, {{4, 6}, "Line", 1, 2},
                {{5, 6}, "End", 1}});
  level.Totems({{{1, 4}, "End", 3}, {{2, 4}, "Line", 1, 2}, {{3, 4}, "Line", 1, 2}, {{4, 4}, "Line", 1, 2},
                {{5, 4}, "End", 1}});
  level.Totems({{{1, 2}, "End", 3}, {{2, 2}, "Line", 1, 2}, {{3, 2}, "Line", 1, 2}, {{4, 2}, "Line", 1, 2},
                {{5, 2}, "End", 1}});
  level.TriggerEvents(3);
}

// Only the bursts out of the barrels reach the totem beyond the gap.
LEVEL(BurstingBarrels, .spins = 7, .gems = 5, .features = "hasTotems hasBarrelsOfFun hasMissingSquares",
      .stars = {200000, 1200000, 2400000}) {
  level.MissingSquares("Row_6_Large");
  // Both stay const: Weight, Color and Name return changed copies, so the lines below can derive
  // coloured and wild pieces from the same base.
  const PieceData burst = With(Specials::VerticalSplash), barrel = ColorBarrel("ColorMix").Weight(3.5);
  // Five colours at 2.5 make 12.5, and the wild burst adds 3.5. Of the total of 16 the wild one
  // has about 22 percent.
  AddInColors(level.Mix("ColorMix"), 5, "*", burst.Weight(2.5)).Add(burst.Color(Wild).Name("Wild").Weight(3.5));
  // The barrels come in four colours and wild, although the level has five gem colours. Each keeps
  // the weight of 3.5, which makes 17.5 beside the usual gems.
  AddInColors(level.AddToReelPieceMix(), 4, "*Barrel", barrel).Add(barrel.Color(Wild).Name("WildBarrel"));
  level.Totems({{{0, 7}, "End", 3}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1, 1}, {{3, 7}, "Line", 1, 2},
                {{4, 7}, "Line", 1, 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1}});
  level.TriggerEvents(1);
}

LEVEL(PuzzlingCross, .spins = 8, .gems = 5, .features = "hasTotems", .stars = {100000, 650000, 1300000}) {
  // The Cross at {3, 1} joins all four sides. Three arms are just an End next to it, and the lower
  // one runs through two Lines to {3, 4}.
  level.Totems({{{2, 1}, "End", 3, 4}, {{3, 0}, "End", 4, 4}, {{4, 1}, "End", 1, 4}, {{3, 4}, "End", 2, 1},
                {{3, 3}, "Line", 2, 1}, {{3, 1}, "Cross", 1, 1}, {{3, 2}, "Line", 2, 2}});
  // The chests start on the tips of the side arms, {2, 0} over {2, 1} and {4, 0} over {4, 1}. Only
  // they count for the goal, but the totem blocks their columns.
  level.Picture({"..c.c..",
                 ".......",
                 ".......",
                 ".......",
                 ".j...j.",
                 "..x.x.."}, {{"c", "_Chests", Chest()}, {"j", "_Jails", DoubleJail()}, {"x", "_Crates", Crate()}});
  level.GemsRemain("Chest");
}

LEVEL(AncientCrates, .spins = 3, .gems = 4, .features = "hasTotems hasCrates", .stars = {100000, 1300000, 2600000},
      .tricks = 133) {
  level.Totems({{{0, 4}, "End", 3, 2}, {{1, 4}, "Line", 1, 1}, {{2, 4}, "End", 1, 2}});
  level.Totems({{{0, 7}, "End", 3, 2}, {{1, 7}, "Line", 1, 3}, {{2, 7}, "End", 1, 4}});
  level.Totems({{{4, 3}, "End", 3, 1}, {{5, 3}, "Line", 1, 3}, {{6, 3}, "End", 1, 3}});
  level.Totems({{{4, 6}, "End", 3, 1}, {{5, 6}, "Line", 1, 3}, {{6, 6}, "End", 1, 3}});
  // Two totems keep to columns 0 to 2 and two to columns 4 to 6, which leaves column 3 as the open
  // shaft. The crate at {3, 5} stands in it.
  level.Picture({".......",
                 ".......",
                 "X.....X",
                 ".......",
                 ".......",
                 "...X..."}, {{"X", "_Crates", Crate()}});
  level.TriggerEvents(4);
}

LEVEL(RunicTowers, .spins = 6, .gems = 4, .features = "hasTotems hasMissingSquares hasMissingReels",
      .stars = {200000, 1900000, 3800000}) {
  // Together with the middle totem this uses up column 3: missing squares in rows 0 to 2, totem
  // pieces in rows 3 to 7.
  level.Picture("_Missing", {"...X...",
                             "...X...",
                             "...X..."});
  // The reels without slots are the three columns that the totems stand in, so slots remain over
  // columns 1, 2, 4 and 5.
  level.MissingReels("Reel_0_3_6_Large");
  level.MissingSquares("_Missing");
  // Eight pieces, one for each row, so this tower and its twin in column 6 reach from the top to
  // the floor.
  level.Totems({{{0, 0}, "End", 4}, {{0, 1}, "Line", 2, 1}, {{0, 2}, "Line", 2, 2}, {{0, 3}, "Line", 2, 1},
                {{0, 4}, "Line", 2, 2}, {{0, 5}, "Line", 2, 1}, {{0, 6}, "Line", 2, 2}, {{0, 7}, "End", 2}});
  level.Totems({{{6, 0}, "End", 4}, {{6, 1}, "Line", 2, 1}, {{6, 2}, "Line", 2, 2}, {{6, 3}, "Line", 2, 1},
                {{6, 4}, "Line", 2, 2}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "Line", 2, 2}, {{6, 7}, "End", 2}});
  level.Totems({{{3, 3}, "End", 4, 3}, {{3, 4}, "Line", 2, 1}, {{3, 5}, "Line", 2, 1}, {{3, 6}, "Line", 2, 1},
                {{3, 7}, "End", 2, 1}});
  level.TriggerEvents(3);
}
