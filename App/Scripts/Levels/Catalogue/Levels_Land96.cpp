// Land 96: a temple of torches and totems, with safes, lasers and jails.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Safes.h"

// Declares the levels of one land as data, with two helpers for mixes that several levels set up
// alike. A body fills its mixes, puts pieces and totems on cells of {column, row} counted from the
// top left, and ends with the goal. Much of the play runs through mix names: a safe is built with
// the name of the mix it leaves behind and goes on the board as its Step0, and a laser is built
// with the name of the mix that supplies the next laser. Those strings have to agree within a
// level.
MODULE(Levels_Land96)

namespace {

// Fills the mix called Normal Gem with one entry for each colour given. The callers pass that
// exact name to their safes as the contents, so the name here and the strings there go together.
void NormalGems(Level& level, std::initializer_list<int> colors) {
  level.Mix("Normal Gem").Each(colors, PieceData().Name("Normal"));
}

// Lasers that keep all their colours in the end game. Returns one, to be put on the board.
PieceData Lasers(Level& level, const std::string& mix, board::Specials direction, std::initializer_list<int> colors) {
  // Each laser is built with the name of this same mix, so the one after it comes from here again
  // and keeps the direction. CrissCross uses two names instead, to alternate.
  MixData lasers = level.Mix(mix);
  for (const int color : colors) lasers.Add(JungleLaser(direction, mix).Color(color).Name(LaserName(color)));
  // The end game refills the mix under the same name with disarmed lasers, one for each colour, so
  // a laser that fires then is followed by a disarmed one.
  level.EndGame().Mix(mix).Delay(0).Each(colors, Disarmed(JungleLaser(direction, mix)).Name("Laser"));
  // The laser for the board gets no colour here, unlike the entries of the mix, and is marked as a
  // gem spawner.
  return JungleLaser(direction, mix).IsGemSpawner();
}

}  // namespace

LEVEL(LightsAtTheGates, .spins = 4, .gems = 4, .features = "hasTorches hasStones", .stars = {40000, 1000000, 2000000}) {
  level.Torches({{{1, 1}, 1}, {{5, 1}, 1}, {{1, 5}, 2}, {{5, 5}, 2}, {{3, 3}, 2}});
  level.Picture({".......",
                 ".......",
                 "X.....X",
                 "X.....X",
                 "X.....X",
                 ".......",
                 "...X...",
                 "..XXX.."}, {{"X", "_Stones", Stone()}});
  level.Put("Corners_All_Large", Stone(1));
  level.GemsRemain("Torch");
}

// One totem along three edges. Four pieces want a hit, and four others must not get one.
LEVEL(CurvedWall, .spins = 3, .gems = 5, .features = "hasMissingReels hasTorches", .stars = {100000, 500000, 1000000}) {
  level.MissingReels("Reel_0_6_Large");
  level.Totems({{{0, 0}, "End", 4, 0, "Totem1"},
                {{0, 1}, "Line", 2, 2, "Totem2"},
                {{0, 2}, "Line", 2, 0, "Totem3"},
                {{0, 3}, "Line", 2, 0, "Totem4"},
                {{0, 4}, "Line", 2, 2, "Totem5"},
                {{0, 5}, "Line", 2, 1, "Totem6"},
                {{0, 6}, "Line", 2, 0, "Totem7"},
                {{0, 7}, "Curve", 3, 0, "Totem8"},
                {{1, 7}, "Line", 1, 0, "Totem9"},
                {{2, 7}, "Line", 1, 2, "Totem10"},
                {{3, 7}, "Line", 1, 0, "Totem11"},
                {{4, 7}, "Line", 1, 2, "Totem12"},
                {{5, 7}, "Line", 1, 0, "Totem13"},
                {{6, 7}, "Curve", 2, 0, "Totem14"},
                {{6, 0}, "End", 4, 0, "Totem16"},
                {{6, 1}, "Line", 2, 2, "Totem17"},
                {{6, 2}, "Line", 2, 0, "Totem18"},
                {{6, 3}, "Line", 2, 0, "Totem19"},
                {{6, 4}, "Line", 2, 2, "Totem20"},
                {{6, 5}, "Line", 2, 1, "Totem21"},
                {{6, 6}, "Line", 2, 0, "Totem22"}});
  // The count equals the number of totems, and each Totems call makes one: 1 here, 2 in OutOfPhase
  // and Brackets, 3 in StairSteps. Joining or splitting the calls would put the goal out of step.
  level.TriggerEvents(1);
}

// The chest has to pass a row of torches and a totem.
LEVEL(HiddenRoom, .spins = 6, .gems = 5, .features = "hasTorches hasStones", .stars = {100000, 1500000, 3000000}) {
  // The chest at {3, 2} rests on the middle torch. Below that, the totem fills the whole of row 7
  // and is the last bar on its way down.
  level.Torches({{{2, 3}, 1}, {{3, 3}, 2}, {{4, 3}, 1}});
  level.Totems(ByNumber, {{{0, 7}, "End", 3, 4}, {{1, 7}, "Line", 1}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "Line", 1},
                          {{4, 7}, "Line", 1, 2}, {{5, 7}, "Line", 1}, {{6, 7}, "End", 1, 1}});
  level.Put({3, 2}, Chest());
  level.GetGem(1, "Chest");
}

LEVEL(RiddleChamber, .spins = 5, .gems = 4,
      .features = "hasTotems hasTorches hasStones hasCoverage hasMissingReels hasMissingSquares",
      .stars = {1250000, 2000000, 4000000}) {
  // The single hole lies between the two torches and just below the covered cell at {3, 3}.
  level.MissingSquares({3, 4});
  level.MissingReels("Reel_0_6_Large");
  level.Totems(ByType, {{{1, 0}, "End", 1}, {{0, 0}, "Curve", 4}, {{0, 1}, "Line", 2}, {{0, 2}, "Line", 2},
                        {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 1}, {{0, 5}, "Line", 2, 1}, {{0, 6}, "Line", 2, 1},
                        {{0, 7}, "End", 2}});
  level.Totems(ByType, {{{5, 0}, "End", 3}, {{6, 0}, "Curve", 1}, {{6, 1}, "Line", 2}, {{6, 2}, "Line", 2},
                        {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "Line", 2, 1},
                        {{6, 7}, "End", 2}});
  level.Torches({{{2, 4}, 1}, {{4, 4}, 1}});
  // The percent sign stands in both legend entries, so its three cells in row 6 get a crate as
  // well as coverage. That makes 8 crates and 13 covered cells. Two of these, {0, 7} and {6, 7},
  // lie under the bottom ends of the totems, so the goal depends on the totems too.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...1...",
                 ".......",
                 ".11111.",
                 ".1%%%1.",
                 "1xxxxx1"}, {{"x%", "_Stones", Crate()}, {"1%", "_Patterns", Coverage()}});
  level.ClearPatterns();
}

// The safes stand in the column that has no slot.
LEVEL(SafeStack, .spins = 10, .gems = 5, .features = "hasChests hasSafes hasMissingReels",
      .stars = {900000, 1400000, 2800000}) {
  // The column has eight rows, so eight safes are put, and their mix holds nothing but a chest.
  // The goal of 8 therefore takes the chest of each safe.
  level.Pattern("_Safes", level.CellsOf("Column_3_Large"));
  level.MissingReels("Reel_3_Large");
  level.Mix("Treasures").Add(Chest());
  CasinoSafeMixes(level, "TreasureSafes", 3, 5, "Treasures");
  level.Put("_Safes", "TreasureSafes_Step0");
  level.GetGem(8, "Chest");
}

// A totem rings the safe.
LEVEL(LithicSafes, .spins = 3, .gems = 5, .features = "hasTotems hasSafes", .stars = {50000, 1200000, 2400000}) {
  level.Mix("Treasures").Add(Chest());
  CasinoSafeMixes(level, "Safe1", 3, 5, "Treasures");
  // Eight pieces close the ring around {3, 3}. The list jumps from {3, 4} to {4, 3} and later back
  // to {3, 2}, so the cells and turns shape the ring, not the order of the entries.
  level.Totems({{{2, 2}, "Curve", 4},
                {{2, 3}, "Line", 2, 1},
                {{2, 4}, "Curve", 3},
                {{3, 4}, "Line", 1, 1},
                {{4, 3}, "Line", 2, 3},
                {{4, 4}, "Curve", 2},
                {{3, 2}, "Line", 1, 2},
                {{4, 2}, "Curve", 1}});
  level.Put({3, 3}, "Safe1_Step0");
  level.GetGem(1, "Chest");
}

// The torches stand behind two columns of safes.
LEVEL(FireSafety, .spins = 4, .gems = 5, .features = "hasTorches hasSafes hasStones hasMissingReels hasMissingSquares",
      .stars = {100000, 700000, 1400000}) {
  level.MissingReels("Reel_0_1_5_6_Large");
  NormalGems(level, {1, 2, 3, 4});
  CasinoSafeMixes(level, "Safe1", 4, 5, "Normal Gem");
  // Slots stand over columns 2 to 4 only, so no gems drop into the torches' columns 0 and 6. Each
  // torch faces a safe on its inner side, as {0, 1} faces {1, 1}.
  level.Torches({{{0, 1}, 1}, {{0, 3}, 1}, {{6, 1}, 1}, {{6, 3}, 1}});
  level.Put("Column_1_5_Large", "Safe1_Step0");
  level.GemsRemain("Torch");
}

LEVEL(PillarsOfSafety, .spins = 7, .gems = 5, .features = "hasTorches hasSafes hasSteel hasStones",
      .stars = {150000, 1200000, 2400000}) {
  level.MissingReels("Reel_0_6_Large");
  NormalGems(level, {1, 2, 3, 4, 5});
  // FixedSafe takes its colours one by one, nine here against two for the inner safes of
  // MoltenSafes. What goes on the board is again the name with _Step0.
  level.FixedSafe("Safe1", {2, 1, 5, 3, 4, 5, 3, 2, 1}, "Normal Gem", kCasinoSafe);
  level.Torches({{{0, 7}, 1}, {{2, 7}, 1}, {{4, 7}, 1}, {{6, 7}, 1}});
  // Steel at {3, 3} caps the stack of four safes in column 3, so gems falling in that column stop
  // above it. Along row 7, safes in columns 1, 3 and 5 alternate with the torches.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...#...",
                 "...s...",
                 "...s...",
                 "...s...",
                 ".s.s.s."}, {{"s", "_Safes", "Safe1_Step0"}, {"#", "_Steel", Steel()}});
  level.GemsRemain("Torch");
}

// The chest from the safe at the top lands on a torch.
LEVEL(BurningFloor, .spins = 6, .gems = 5,
      .features = "hasTorches hasSafes hasStones hasChests hasMissingReels hasMissingSquares",
      .stars = {100000, 550000, 1100000}) {
  // The chest comes down column 3 from the safe at {3, 0}, so the middle stone at {3, 4} stops it
  // first and the torch at {3, 7} after that.
  level.Pattern("_Stones", {{2, 4}, {3, 4}, {4, 4}});
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("Treasures").Add(Chest());
  CasinoSafeMixes(level, "Safe1", 4, 5, "Treasures");
  level.Torches({{{1, 7}, 1}, {{3, 7}, 1}, {{5, 7}, 1}});
  level.Put({3, 0}, "Safe1_Step0");
  level.Put("_Stones", Rock(1));
  level.GetGem(1, "Chest");
}

LEVEL(AncientLasers, .spins = 4, .gems = 4, .features = "hasChests hasLasers hasMissingSquares hasMissingReels",
      .stars = {300000, 1000000, 2000000}) {
  level.Picture({".......",
                 "..V.V..",
                 "-.....-",
                 "-.....-",
                 "-.ooo.-",
                 "-.ooo.-",
                 "-.....-",
                 "--...--"}, {{"V", "_VLasers"}, {"o", "_Stones"}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  // The upright lasers stand in columns 2 and 4, in line with the outer rocks of rows 4 and 5. The
  // chest rests on the rocks of column 3, which those lines miss.
  level.Put("_VLasers", JungleLasers(level, "LaserV", kDown, {1, 2, 3, 4}, Red));
  level.Put("Corners_Top_Large", JungleLasers(level, "LaserH", kAcross, {1, 2, 3, 4}, Red));
  level.Put("_Stones", Rock(3));
  level.Put({3, 3}, Chest());
  level.GetGem(1, "Chest");
}

// Four lasers aim at the torch, through its walls.
LEVEL(LonelyTorch, .spins = 6, .gems = 6, .features = "hasTorches hasLasers hasMissingSquares hasStones",
      .stars = {100000, 300000, 600000}) {
  // Each laser shares a line with the torch at {3, 3}: two stand in row 3 and two in column 3. The
  // four stones next to the torch, which lie in those lines, are Stone(2), while the ones on the
  // diagonals are Stone(1).
  level.Picture({"-..V..-",
                 ".......",
                 "..121..",
                 "H.2.2.H",
                 "..121..",
                 ".......",
                 "...V...",
                 "-.....-"},
                {{"-", "_Missing"}, {"H", "_LasersH"}, {"V", "_LasersV"}, {"2", "_Stones"}, {"1", "_Stones2"}});
  level.MissingSquares("_Missing");
  level.Torches({{{3, 3}, 1}});
  level.Put("_LasersH", Lasers(level, "LaserH", kAcross, {1, 2, 3, 4, 5, 6}));
  level.Put("_LasersV", Lasers(level, "LaserV", kDown, {1, 2, 3, 4, 5, 6}));
  level.Put("_Stones", Stone(2));
  level.Put("_Stones2", Stone(1));
  level.TriggerEvents(1, "Torch", "Torches", "Ignite");
}

// A laser turns a piece of both totems, and where one is right the other is wrong.
LEVEL(OutOfPhase, .title = "Out of Phase", .spins = 6, .gems = 6, .features = "hasTotems hasLasers hasMissingReels",
      .stars = {300000, 700000, 1400000}, .expectedScore = 100000) {
  level.Pattern("_Lasers", {{3, 1}, {3, 2}, {3, 3}, {3, 4}, {3, 5}, {3, 6}});
  level.MissingReels("Reel_0_3_6_Large");
  // The last value of the lines differs between the two totems in each of rows 1 to 6: row 1 has 2
  // on the left and 1 on the right, row 6 has 1 and 2. The lasers stand in column 3 of the same
  // rows, so a shot across meets one piece of either totem.
  level.Totems(ByNumber, {{{0, 0}, "End", 4}, {{0, 1}, "Line", 2, 2}, {{0, 2}, "Line", 2, 3}, {{0, 3}, "Line", 2, 2},
                          {{0, 4}, "Line", 2, 3}, {{0, 5}, "Line", 2, 2}, {{0, 6}, "Line", 2, 1}, {{0, 7}, "End", 2}});
  level.Totems(ByNumber, {{{6, 0}, "End", 4}, {{6, 1}, "Line", 2, 1}, {{6, 2}, "Line", 2, 2}, {{6, 3}, "Line", 2, 1},
                          {{6, 4}, "Line", 2, 2}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "Line", 2, 2}, {{6, 7}, "End", 2}});
  level.Put("_Lasers", Lasers(level, "LaserH", kAcross, {1, 2, 3, 4, 5, 6}));
  level.TriggerEvents(2);
}

// The only coverage lies under the cross, which goes with the ring around it. Portals lead gems past the lasers.
LEVEL(StoneShield, .spins = 4, .gems = 4,
      .features = "hasTotems hasLasers hasMissingSquares hasCoverage hasPortals hasSteel",
      .stars = {100000, 350000, 700000}) {
  level.Pattern("_LasersH", {{0, 3}, {6, 3}});
  level.MissingSquares("LonelyTorch_Missing");
  // Each portal joins the cell above a side laser to the cell below it: the laser at {0, 3} stands
  // between {0, 2} and {0, 4}, where it would otherwise dam the column.
  level.Portal({0, 2}, {0, 4}, "1");
  level.Portal({6, 2}, {6, 4}, "1");
  level.Put({3, 3}, Coverage(3));
  level.Put("_LasersH", Lasers(level, "LaserH", kAcross, {1, 2, 3, 4}));
  level.Put({3, 6}, Lasers(level, "LaserV", kDown, {1, 2, 3, 4}));
  // The cross belongs to the same Totems call as the pieces around it, so they count as one totem.
  // It stands at {3, 3}, where the row of the side lasers meets the column of the lower one.
  level.Totems(ByNumber, {{{1, 2}, "End", 4}, {{1, 4}, "Line", 2, 2}, {{1, 5}, "Curve", 3}, {{2, 5}, "Line", 1, 1},
                          {{4, 5}, "Line", 1, 3}, {{3, 5}, "Line", 1, 2}, {{5, 5}, "Curve", 2}, {{5, 4}, "Line", 2, 1},
                          {{5, 3}, "Line", 2, 1}, {{1, 3}, "Line", 2, 2}, {{5, 2}, "End", 4}, {{3, 3}, "Cross", 1, 1}});
  level.ClearPatterns();
}

// The bombs on the shelf are of a colour that no gem has: it takes the lasers, once the totems are gone.
LEVEL(BombShelf, .board = Board::Regular, .spins = 6, .gems = 5,
      .features = "hasTotems hasLasers hasMissingSquares hasPortals", .stars = {100000, 450000, 900000},
      .expectedScore = 100000) {
  level.MissingSquares("Corners_Top");
  // The makers at {0, 1} and {5, 1} feed the outer columns. At row 6 their gems pass through the
  // portals and come out at {2, 3} and {3, 3}, just under the fences of row 2.
  level.Portal({0, 6}, {2, 3}, "1");
  level.Portal({5, 6}, {3, 3}, "1");
  level.Mix("Normal mix").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Weight(2));
  level.Totems(ByNumber, {{{1, 1}, "End", 3, 4}, {{2, 1}, "End", 1, 2}});
  level.Totems(ByNumber, {{{3, 1}, "End", 3, 4}, {{4, 1}, "End", 1, 2}});
  // Columns 1 to 4 are built alike: a bomb in row 0, a totem piece in row 1, a fence in row 2 and
  // an upright laser in row 6. The totem piece thus lies in the line between the laser and its
  // bomb.
  level.Picture({".bbbb.",
                 "m....m",
                 ".ffff.",
                 "......",
                 "......",
                 "......",
                 ".VVVV."},
                {{"V", "_Lasers", Lasers(level, "LaserV", kDown, {1, 2, 3, 4, 5})}, {"f", "_Fences", Fence()},
                 {"b", "_Bombs", Bomb(30).Color(Orange).Icon("Icon_GoalTarget")},
                 {"m", "_Makers", Maker("Normal mix")}});
  level.GemsRemain("Bomb").Filter(With(Specials::Valuable | Specials::CantCover));
}

LEVEL(Sapphires, .spins = 7, .gems = 5, .features = "hasJailedSquares hasChests", .stars = {50000, 400000, 800000}) {
  // Each of the five chests rests on a jail, such as {3, 2} on {3, 3} and {1, 4} on {1, 5}, and
  // the goal takes all five. The jails are given Blue here, while BarredFlames sets no colour.
  level.Picture({".......",
                 ".......",
                 "...c...",
                 "..cjc..",
                 ".cjjjc.",
                 ".jjjjj.",
                 "..jjj..",
                 "...j..."}, {{"j", "_Jails", DoubleJail().Color(Blue)}, {"c", "_Chests", Chest()}});
  level.GetGem(5, "Chest");
}

LEVEL(BarredFlames, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasTorches hasJailedSquares",
      .stars = {25000, 200000, 400000}) {
  level.Torches({{{1, 4}, 1}, {{4, 4}, 1}});
  // Four jails stand around each torch, one on each side: {1, 3}, {0, 4}, {2, 4} and {1, 5} for
  // the torch at {1, 4}.
  level.Picture({"......",
                 "......",
                 "......",
                 ".X..X.",
                 "X.XX.X",
                 ".X..X."}, {{"X", "_Jails", DoubleJail()}});
  level.GemsRemain("Torch");
}

// The coverage lies under the serpent's arch, in a cell that stays empty until the serpent is gone.
LEVEL(SerpentGlyph, .spins = 4, .gems = 5, .features = "hasJailedSquares hasTotems hasCoverage hasMissingReels",
      .stars = {75000, 600000, 1200000}) {
  level.MissingReels("Reel_3_Large");
  // The line bars each column above row 7: in row 6 for all columns but the middle one, and in row
  // 4 for column 3. While it stands, gems can't drop to the bottom row.
  level.Totems(ByNumber, {{{0, 6}, "End", 3, 2}, {{1, 6}, "Line", 1, 2}, {{2, 6}, "Curve", 2}, {{2, 5}, "Line", 2, 1},
                          {{2, 4}, "Curve", 4, 3}, {{3, 4}, "Line", 1, 2}, {{4, 4}, "Curve", 1, 4},
                          {{4, 5}, "Line", 2, 1}, {{4, 6}, "Curve", 3}, {{5, 6}, "Line", 1, 2}, {{6, 6}, "End", 1, 4}});
  level.Picture({"j.....j",
                 "...b...",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...2..."},
                {{"b", "_Jails", DoubleJail().Color(Blue)}, {"j", "_Jails2", DoubleJail()},
                 {"2", "_Pattern", Coverage(2)}});
  // The picture has already given this cell its coverage. Putting Nothing on it afterwards leaves
  // a covered square without a gem, so there is nothing on it to match at the start.
  level.Put("_Pattern", Nothing);
  level.ClearPatterns();
}

LEVEL(TrappedLight, .spins = 9, .gems = 5, .features = "hasTorches hasJailedSquares",
      .stars = {700000, 1900000, 3800000}) {
  // Columns 0 and 6 keep only the torch cells in rows 3 and 5. Even the cell between them is gone,
  // so each torch has a single neighbour, such as {1, 3} for {0, 3}, and that one is jailed.
  level.Picture("_Missing", {"X.....X",
                             "X.....X",
                             "X.....X",
                             ".......",
                             "X.....X",
                             ".......",
                             "X.....X",
                             "X.....X"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_1_5_6_Large");
  level.Torches({{{0, 3}, 1}, {{0, 5}, 1}, {{6, 3}, 1}, {{6, 5}, 1}});
  level.Put("Column_1_5_Large", DoubleJail());
  level.GemsRemain("Torch");
}

LEVEL(CacheOfGold, .spins = 4, .gems = 4, .features = "hasTotems hasTorches hasJailedSquares",
      .stars = {800000, 1900000, 3800000}) {
  level.MissingReels("Reel_0_6_Large");
  level.Totems(ByType, {{{0, 1}, "End", 4, 4}, {{0, 2}, "Line", 2, 2}, {{0, 3}, "Line", 2, 1}, {{0, 4}, "End", 2, 2}});
  level.Totems(ByType, {{{6, 1}, "End", 4, 4}, {{6, 2}, "Line", 2, 2}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "End", 2, 2}});
  level.Torches({{{3, 6}, 1}, {{3, 7}, 2}});
  level.Totems({{{6, 6}, "End", 4, 2, "Totem3_End1"},
                {{6, 7}, "Curve", 2, 0, "Totem3_Curve1"},
                {{5, 7}, "End", 3, 3, "Totem3_End2"}});
  level.Totems({{{0, 6}, "End", 4, 2, "Totem4_End1"},
                {{0, 7}, "Curve", 3, 0, "Totem4_Curve1"},
                {{1, 7}, "End", 1, 1, "Totem4_End2"}});
  // Each chest starts on a jail and meets a second bar at the foot of its column: a totem end at
  // {1, 7} or {5, 7}, or the two torches in column 3.
  level.Picture({".......",
                 ".......",
                 ".c.c.c.",
                 ".j.j.j."}, {{"c", "_Chests", Chest()}, {"j", "_Jails", DoubleJail()}});
  level.GetGem(3, "Chest");
}

// A chain: the safe leaves a laser, which fires the one above it, which breaks the jail under the chest.
LEVEL(SuspendedTreasure, .spins = 4, .gems = 4, .features = "hasLasers hasChests hasMissingReels hasMissingSquares",
      .stars = {100000, 500000, 1000000}) {
  // Row 1 keeps only its end cells, for the laser at {0, 1} and the jail at {6, 1}, so a shot
  // across has nothing in between. The chest at {6, 0} stands straight above that jail.
  level.Picture("_Missing", {"XXXXXX.",
                             ".XXXXX.",
                             "XXXXXX."});
  level.MissingSquares("_Missing");
  // Safe1 takes its contents from this mix. The laser is upright, so from the safe's cell at {0,
  // 7} its line runs up column 0 to the laser at {0, 1}.
  level.Mix("Laser").Add(JungleLaser(kDown, "Laser").Color(Wild));
  level.EndGame().Mix("Laser").Add(Disarmed(JungleLaser(kDown, "Laser")).Color(Wild));
  const PieceData laser = JungleLasers(level, "LaserH", kAcross, {1, 2, 3, 4}, Red);
  CasinoSafeMixes(level, "Safe1", 4, 4, "Laser");
  level.Put({0, 7}, "Safe1_Step0");
  level.Put({6, 1}, DoubleJail());
  level.Put({0, 1}, laser);
  level.Put({6, 0}, Chest());
  level.GetGem(1, "Chest");
}

// Each safe leaves a laser that aims at a torch.
LEVEL(FireAtFire, .spins = 4, .gems = 4,
      .features = "hasLasers hasSafes hasMissingReels hasMissingSquares hasJailedSquares hasTorches",
      .stars = {400000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // The call is made for the mixes it sets up, and the piece it returns is not used. Both safes
  // name Laser V as their contents, so without this call they would have no lasers to leave.
  JungleLasers(level, "Laser V", kDown, {1, 2, 3, 4}, Red);
  for (const char* safe : {"LaserSafe1", "LaserSafe2"}) CasinoSafeMixes(level, safe, 3, 4, "Laser V");
  level.Put({0, 7}, "LaserSafe1_Step0");
  level.Put({6, 7}, "LaserSafe2_Step0");
  // Columns 0 and 6 keep only their top and bottom cells, a torch above and a safe below. A laser
  // left by a safe therefore has an empty line to its torch.
  level.Picture({".-----.",
                 "--...--",
                 "-.....-",
                 "-.jjj.-",
                 "-.....-",
                 "-.....-",
                 "-.....-"}, {{"j", "_Jails", DoubleJail()}, {"-", "_Missing"}});
  level.Torches({{{0, 0}, 1}, {{6, 0}, 1}});
  level.GemsRemain("Torch");
}

// The safe's laser fires the one between the torches.
LEVEL(TorchZapping, .spins = 6, .gems = 4,
      .features = "hasLasers hasSafes hasMissingReels hasMissingSquares hasJailedSquares hasTorches",
      .stars = {75000, 550000, 1100000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  const PieceData laser = JungleLasers(level, "Laser H", kAcross, {1, 2, 3, 4}, Red);
  JungleLasers(level, "Laser V", kDown, {1, 2, 3, 4}, Wild);
  CasinoSafeMixes(level, "LaserSafe1", 3, 4, "Laser V");
  level.Put({3, 4}, "LaserSafe1_Step0");
  // Jails stand right above and below the safe at {3, 4}. The laser it leaves shares column 3 with
  // the one at {3, 0}, and row 0 holds nothing else but the torches at its two ends.
  level.Picture({".--.--.",
                 "-------",
                 ".......",
                 "...j...",
                 ".......",
                 "...j..."}, {{"j", "_Jails", DoubleJail()}, {"-", "_Missing"}});
  level.Torches({{{0, 0}, 1}, {{6, 0}, 1}});
  level.Put({3, 0}, laser);
  level.GemsRemain("Torch");
}

// The safe with the chest stands on a totem, out of the slots' reach.
LEVEL(ColumnOfCarvings, .spins = 7, .gems = 4,
      .features = "hasTorches hasSafes hasJailedSquares hasMissingReels hasMissingSquares",
      .stars = {500000, 1400000, 2800000}) {
  level.Pattern("_Jails", {{2, 6}, {4, 6}, {0, 3}, {6, 3}});
  level.MissingSquares("Row_7_Large");
  // Without slots over columns 2 to 4, no gems drop onto the safe at {3, 0}. The totem below it
  // fills column 3 from row 1 to row 6, and row 7 is missing, so the chest has no way down while
  // the totem stands.
  level.MissingReels("Reel_2_3_4_Large");
  level.Mix("ChestMix").Delay(0).Add(Chest().Name("Chest"));
  level.FixedSafe("Safe1", {Green, Blue}, "ChestMix", kCasinoSafe);
  level.Totems(ByNumber, {{{3, 1}, "End", 4}, {{3, 6}, "End", 2}, {{3, 3}, "Line", 2, 1}, {{3, 5}, "Line", 2, 1},
                          {{3, 4}, "Line", 2, 1}, {{3, 2}, "Line", 2, 1}});
  level.Put({3, 0}, "Safe1_Step0");
  level.Put("_Jails", DoubleJail());
  level.GetGem(1, "Chest");
}

// The torches lie beyond a gap, each under a laser.
LEVEL(ReachForTheFlames, .spins = 7, .gems = 4,
      .features = "hasLasers hasSafes hasMissingSquares hasJailedSquares hasTorches",
      .stars = {400000, 800000, 1600000}) {
  level.MissingSquares("_Missing");
  const PieceData laser = JungleLasers(level, "Laser V", kDown, {1, 2, 3, 4}, Wild);
  level.Mix("ChestMix").Delay(0).Add(Chest().Name("Chest"));
  // The safes hold chests, but the goal looks at the torches, so opening them is not what wins the
  // level.
  CasinoSafeMixes(level, "Safe1", 3, 4, "ChestMix");
  // Row 6 is missing throughout and parts the torches of row 7 from the rest. Each laser of row 2
  // has a jail at row 5 and a torch at row 7 in its own column, so its line runs through both.
  level.Picture({".......",
                 ".......",
                 "V..V..V",
                 ".......",
                 ".s...s.",
                 "j..j..j",
                 "-------",
                 ".--.--."},
                {{"s", "_Safes", "Safe1_Step0"}, {"j", "_Jails", DoubleJail()}, {"V", "_Lasers"}, {"-", "_Missing"}});
  SharedTorches(level, 2, {{{0, 7}, 1, 1}, {{6, 7}, 2, 1}, {{3, 7}, 2, 1}});
  level.Put("_Lasers", laser);
  level.GemsRemain("Torch");
}

// Safes shield the totem from the lasers, and leave jailed gems that do the same.
LEVEL(GlyphicChamber, .spins = 8, .gems = 5,
      .features = "hasTotems hasSafes hasChests hasMissingSquares hasMissingReels",
      .stars = {300000, 600000, 1200000}) {
  level.MissingSquares("_Missing");
  const PieceData laser = JungleLasers(level, "Laser V", kDown, {1, 2, 3, 4, 5}, Wild);
  level.Mix("JailMix").Each({1, 2, 3, 4, 5}, Jail());
  CasinoSafeMixes(level, "Safe1", 2, 4, "JailMix");
  // Lasers and safes share columns 0, 1, 5 and 6: the laser at {0, 2} has the safe at {0, 5} and
  // the totem end at {0, 7} below it. The totem pieces in columns 2 to 4 have no laser above them,
  // and their entries leave out the last value.
  level.Picture({".......",
                 ".......",
                 "V.....V",
                 ".V...V.",
                 ".......",
                 "ss...ss",
                 "-------"}, {{"s", "_Safes", "Safe1_Step0"}, {"V", "_Lasers"}, {"-", "_Missing"}});
  level.Totems(ByNumber, {{{0, 7}, "End", 3, 2}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1}, {{3, 7}, "Line", 1},
                          {{4, 7}, "Line", 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1, 3}});
  level.Put("_Lasers", laser);
  level.TriggerEvents(1);
}

// The side path

// The laser in the middle fires along its column and its row in turn.
LEVEL(CrissCross, .spins = 2, .gems = 5, .features = "hasLasers hasMissingSquares hasMissingReels hasJailedSquares",
      .stars = {250000, 450000, 900000}) {
  level.MissingSquares("Row_7_Large");
  level.MissingReels("Reel_3_Large");
  // The two mixes name each other, so an upright laser is followed by a flat one and that by an
  // upright one. The first on the board is upright: its line holds the jails at {3, 1} and {3, 5},
  // and the next one's holds {1, 3} and {5, 3}.
  level.Mix("LaserV").Delay(0).Each({1, 2, 3, 4, 5}, JungleLaser(kDown, "LaserH").Name("Laser"));
  level.Mix("LaserH").Delay(0).Each({1, 2, 3, 4, 5}, JungleLaser(kAcross, "LaserV").Name("Laser"));
  level.Put({3, 3}, JungleLaser(kDown, "LaserH").IsGemSpawner());
  level.Picture({".......",
                 "...X...",
                 ".......",
                 ".X...X.",
                 ".......",
                 "...X..."}, {{"X", "_Jails", Jail()}});
  level.EndGame().Mix("LaserV").Delay(0).Add(Disarmed(JungleLaser(kDown, "LaserV")).Name("Laser").Color(Red));
  level.GemsRemain("Jail").Filter(With(Specials::Jailed));
}

LEVEL(FireCircle, .spins = 4, .gems = 4, .features = "hasTorches hasMissingSquares hasMissingReels",
      .stars = {300000, 1000000, 2000000}) {
  level.Picture("_Missing", {"XX...XX",
                             "X.....X",
                             ".......",
                             ".......",
                             ".......",
                             "X.....X",
                             "XX...XX",
                             "XXXXXXX"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Four torches stand at the ends of column 3 and row 3, and the fifth where the two cross. Row 7
  // is missing, so {3, 6} is the foot of its column.
  level.Torches({{{3, 0}, 1}, {{0, 3}, 2}, {{3, 3}, 2}, {{3, 6}, 3}, {{6, 3}, 2}});
  level.GemsRemain("Torch");
}

// The outer safes are better left shut: they hold lava.
LEVEL(MoltenSafes, .spins = 3, .gems = 4, .features = "hasTorches hasSafes hasStones hasChests",
      .stars = {500000, 2250000, 4500000}) {
  NormalGems(level, {1, 2, 3, 4});
  level.Mix("LavaMix").Add(Lava());
  level.FixedSafe("Safe1", {Green, Blue}, "Normal Gem", kCasinoSafe);
  // Only the lists and the mix names tell the safes apart: the inner ones, in columns 2 and 4,
  // take two colours and leave normal gems, and the outer ones, in columns 0 and 6, take four and
  // leave lava.
  level.FixedSafe("Safe2", {Green, Blue, Purple, Red}, "LavaMix", kCasinoSafe);
  level.Totems(ByNumber, {{{0, 7}, "End", 3, 4}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1}, {{3, 7}, "Line", 1},
                          {{4, 7}, "Line", 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1, 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "2.1.1.2"}, {{"1", "_Safes1", "Safe1_Step0"}, {"2", "_Safes2", "Safe2_Step0"}});
  level.Put({3, 3}, Chest());
  // The chest rests on this stone, and the totem along the whole of row 7 is a second bar below
  // it.
  level.Put({3, 4}, Stone(3));
  level.GetGem(1, "Chest");
}

// Three steps of totems above a row of lasers.
LEVEL(StairSteps, .spins = 8, .gems = 5, .features = "hasTorches hasMissingSquares",
      .stars = {300000, 1500000, 3000000}) {
  level.Picture("_Missing", {"....XXX",
                             ".....XX",
                             "......X"});
  level.MissingSquares("_Missing");
  // The three totems are one shape, moved each time by two columns and two rows: their top ends
  // are {1, 0}, {3, 2} and {5, 4}. Each has two columns to itself, so an upright laser in row 7
  // meets one totem at most. The one in column 1 meets two pieces, the one in column 2 a single
  // piece, and the one in column 0 none.
  level.Totems(ByNumber, {{{1, 0}, "End", 4}, {{1, 1}, "Curve", 3, 1}, {{2, 1}, "End", 1, 3}});
  level.Totems(ByNumber, {{{3, 2}, "End", 4}, {{3, 3}, "Curve", 3, 1}, {{4, 3}, "End", 1, 3}});
  level.Totems(ByNumber, {{{5, 4}, "End", 4}, {{5, 5}, "Curve", 3, 1}, {{6, 5}, "End", 1, 3}});
  level.Put("Row_7_Large", Lasers(level, "LaserV", kDown, {1, 2, 3, 4, 5}));
  level.TriggerEvents(3);
}

LEVEL(Brackets, .spins = 4, .gems = 4, .features = "hasTorches hasSafes hasStones hasChests",
      .stars = {2500000, 7000000, 14000000}) {
  level.Pattern("_Safes1", {{3, 3}, {3, 4}});
  // The slots left are columns 2 to 4, clear of the totems, which take columns 0 and 1 on one side
  // and 5 and 6 on the other.
  level.MissingReels("Reel_0_1_5_6_Large");
  NormalGems(level, {1, 2, 3, 4});
  CasinoSafeMixes(level, "Safe1", 4, 4, "Normal Gem");
  // Ten pieces form a bracket that opens towards the middle, with its ends at {1, 0} and {1, 7},
  // and the second call mirrors it. The totems of RiddleChamber lack the lower hook and end at row
  // 7.
  level.Totems(ByType, {{{1, 0}, "End", 1}, {{0, 0}, "Curve", 4}, {{0, 1}, "Line", 2, 1}, {{0, 2}, "Line", 2, 1},
                        {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 1}, {{0, 5}, "Line", 2, 1}, {{0, 6}, "Line", 2, 1},
                        {{0, 7}, "Curve", 3}, {{1, 7}, "End", 1}});
  level.Totems(ByType, {{{5, 0}, "End", 3}, {{6, 0}, "Curve", 1}, {{6, 1}, "Line", 2, 1}, {{6, 2}, "Line", 2, 1},
                        {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "Line", 2, 1},
                        {{6, 7}, "Curve", 2}, {{5, 7}, "End", 3}});
  level.Put("_Safes1", "Safe1_Step0");
  level.TriggerEvents(2);
}
