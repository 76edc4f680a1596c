// Land 67: safes, water, and vaults that a key of their colour opens.
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Safes.h"

// Describes levels built around safes and vaults. A safe gets a list of colour steps and the name
// of a mix, and once opened it brings a piece from that mix: a prize, a gem or a key. A key opens
// the vaults of its colour, so the order of play follows from which key lies behind which vault,
// and moving one piece can break that order. Small helpers fill the common mixes and set the
// vaults for several colours. They work by agreed names, which the levels must spell the same way
// in their pictures and safes.
MODULE(Levels_Land67)

namespace {

// The name is also the stem for a safe's first stage, as in "Safe1_Step0", so safes with different
// steps or prizes in one level need different numbers.
std::string Safe(int number) { return "Safe" + std::to_string(number); }

// Holds a single kind of piece. Levels that want the prize in several colours fill "PrizeMix"
// through AddInColors instead.
void PrizeMix(Level& level, const PieceData& prize) { level.Mix("PrizeMix").Delay(0).Add(prize); }
PieceData WildBurst() { return Gem(Wild).Name("Wild").Specials(Specials::AreaSplash | Specials::VerticalSplash); }

// Fills "Gems" with colours 1 to 5, each with the traits of the given piece: none by default, area
// bursts in one level and rings in another.
void GemsMix(Level& level, const PieceData& gem = {}) { level.Mix("Gems").Delay(0).Each({1, 2, 3, 4, 5}, gem); }

// Each colour's on the level's pattern "_BlueVaults" or its like.
void Vaults(Level& level, std::initializer_list<int> colors) {
  // Blue needs a pattern called "_BlueVaults". A level whose patterns are named otherwise has to
  // call level.Vaults itself.
  for (const int color : colors) level.Vaults(color, "_" + std::string(ColorName(color)) + "Vaults");
}

}  // namespace

// The gems for the first two steps lie ready beside the safe.
LEVEL(SoloSafe, .spins = 2, .gems = 4, .features = "hasSafes hasMissingSquares hasMissingReels",
      .stars = {15000, 70000, 140000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  PrizeMix(level, SuperWild().Name("Superwild"));
  // The first two steps, 3 and 1, are the purple and blue gems that the picture sets in columns 2
  // and 4, on either side of the safe. Changing the steps means changing the picture.
  PutFixedSafe(level, "Safe1", {3, 3}, {3, 1, 4, 2, 3, 4}, "PrizeMix");
  level.Picture({"-------",
                 "-.....-",
                 "-.p.b.-",
                 "-.p.b.-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-------"}, {{"p", "_Purple", Gem(Purple)}, {"b", "_Blue", Gem(Blue)}, {"-", "_Missing"}});
  level.GetGem(1, "Safe");
}

LEVEL(TwinSafecrack, .board = Board::Regular, .spins = 3, .gems = 5, .features = "hasSafes",
      .stars = {50000, 850000, 1700000}) {
  PrizeMix(level, WildBurst());
  PutFixedSafe(level, "Safe1", {1, 3}, {2, 1, 3, 4, 5, 2, 1, 3}, "PrizeMix");
  PutFixedSafe(level, "Safe2", {4, 3}, {2, 5, 4, 3, 1}, "PrizeMix");
  level.GetGem(2, "Safe");
}

LEVEL(Undercover, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasSafes hasCoverage hasMissingSquares",
      .stars = {50000, 1100000, 2200000}) {
  level.Picture("_Missing", {"XXXXXX",
                             "X.....",
                             "......",
                             "......",
                             "......",
                             "X.....",
                             "XXXXXX"});
  level.MissingSquares("_Missing");
  PrizeMix(level, SuperWild().Name("Superwild"));
  // The goal counts this coverage. The safes stand on covered cells, but opening them matters for
  // the super wilds they bring, not for a count.
  level.Put("Fill_Bottom_7", Coverage(3));
  int safes = 0;
  for (const Place cell : {Place{2, 1}, {4, 1}, {1, 2}, {1, 4}, {2, 5}, {4, 5}}) {
    // The number goes up before the name is made, so the six safes are Safe1 to Safe6.
    PutRandomSafe(level, Safe(++safes), cell, SafeSteps(3, 5), "PrizeMix");
  }
  level.ClearPatterns();
}

// A block of three by three safes, the longest in its middle.
LEVEL(Secure, .spins = 6, .gems = 6, .features = "hasSafes hasMissingSquares", .stars = {50000, 550000, 1100000}) {
  level.MissingSquares("Corners_All_Large");
  AddInColors(level.Mix("PrizeMix").Delay(0), 6, "*A", With(Specials::AreaSplash));
  // Steps for the block, row by row: 3 at the corners, 2 at the sides and 5 in the middle.
  constexpr int kSteps[] = {3, 2, 3, 2, 5, 2, 3, 2, 3};
  for (int i = 0; i < 9; ++i) {
    // The remainder of i by 3 picks the column and the quotient the row: i = 4 gives {3, 4} with
    // five steps, and i = 8 gives {4, 5}.
    PutRandomSafe(level, Safe(i + 1), {2 + i % 3, 3 + i / 3}, SafeSteps(kSteps[i], 6), "PrizeMix");
  }
  level.GetGem(9, "Safe");
}

// The chest is in the top safe, and must fall through all the others.
LEVEL(WallSafes, .spins = 7, .gems = 5, .features = "hasSafes hasStones hasMissingReels",
      .stars = {50000, 2000000, 4000000}) {
  // Eight safes fill column 3 from row 0 to row 7, so it has no reel.
  level.MissingReels("Reel_3");
  level.Mix("ChestMix").Delay(0).Add(Chest().Name("Chest"));
  AddInColors(level.Mix("PrizeMix").Delay(0), 5, "*A", With(Specials::AreaSplash));
  for (int row = 0; row < 8; ++row) {
    // The safe at row 0 draws from "ChestMix", and the seven below it bring bursts. The chest can
    // come down only as those open.
    PutRandomSafe(level, Safe(row + 1), {3, row}, SafeSteps(2, 5), row == 0 ? "ChestMix" : "PrizeMix");
  }
  level.Put("_Stone", Stone(1));
  level.GetGem(1, "Chest");
}

LEVEL(Pier, .board = Board::Regular, .spins = 6, .gems = 6, .features = "hasCrates hasStones hasAmber",
      .stars = {10000, 175000, 350000}) {
  level.Picture({"......",
                 "......",
                 ".c..c.",
                 "......",
                 "wwwwww"}, {{"c", "_Crate", Crate()}, {"w", "_Amber"}});
  // The stones form the row right above the dew and shut it off from the gems overhead.
  level.Put("Row_3", Stone(1));
  level.Put("_Amber", Dew());
  level.GemsRemain("Dewdrop");
}

LEVEL(FloatingSafes, .board = Board::Regular, .spins = 5, .gems = 6, .features = "hasSafes hasAmber hasCrates",
      .stars = {25000, 400000, 800000}) {
  PrizeMix(level, Gem(Wild).Name("Wild"));
  // Given a pattern instead of a cell, the call puts the safe on each of its cells, here {1, 2}
  // and {4, 2}.
  PutRandomSafe(level, "Safe1", "_Safes", SafeSteps(2, 5), "PrizeMix");
  level.Picture({"......",
                 "#....#",
                 ".s..s."}, {{"#", "_Stone", Stone(1)}, {"s", "_Safes"}});
  level.Put("Fill_Bottom_4", Dew());
  level.GemsRemain("Dewdrop");
}

LEVEL(SunkenSafes, .spins = 10, .gems = 6, .features = "hasSafes hasAmber hasChests",
      .stars = {50000, 350000, 700000}) {
  PrizeMix(level, Chest().Name("Chest"));
  // The pattern has four cells, two in row 5 and two in row 6, and a chest from each makes up the
  // goal of 4.
  PutRandomSafe(level, "Safe1", "_Safes", SafeSteps(3, 6), "PrizeMix");
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "wwwwwww",
                 "wswwwsw",
                 "wwswsww"}, {{"w", "_Amber", Dew()}, {"s", "_Safes"}});
  level.GetGem(4, "Chest");
}

LEVEL(AlwaysBlue, .spins = 6, .gems = 4, .features = "hasSafes hasAmber hasMissingSquares hasMissingReels",
      .stars = {50000, 600000, 1200000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  PrizeMix(level, WildBurst());
  // Eight steps, all of colour 1, which is blue. The safe sits in the hole that the picture leaves
  // in a ring of eight dewdrops.
  PutFixedSafe(level, "Safe1", {3, 4}, {1, 1, 1, 1, 1, 1, 1, 1}, "PrizeMix");
  level.Picture({"--...--",
                 "-.....-",
                 "-.....-",
                 "-.www.-",
                 "-.w.w.-",
                 "-.www.-",
                 "-.....-",
                 "--...--"}, {{"w", "_Amber", Dew()}, {"-", "_Missing"}});
  level.GetGem(1, "Safe");
}

// The chests stand on water beyond a gap, which the bursts out of the safes cross.
LEVEL(WaterWard, .spins = 4, .gems = 5,
      .features = "hasSafes hasAmber hasChests hasMissingSquares hasMissingReels hasSteel",
      .stars = {50000, 375000, 750000}) {
  // The reels of columns 0 to 2 are missing, but of the squares just column 2 is. Columns 0 and 1
  // are left as an island without reels.
  level.Picture("_Reels", {"XXX...."});
  level.MissingReels("_Reels");
  level.MissingSquares("Column_2_Large");
  AddInColors(level.Mix("PrizeMix").Delay(0), 5, "* Burst", With(Specials::HorizontalSplash | Specials::AreaSplash));
  // The safes at {3, 6} and {4, 6} share row 6 with the chests at {0, 6} and {1, 6}. The
  // horizontal bursts from the safes need that common row to reach the chests.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "##.....",
                 ".......",
                 "cc.ss..",
                 "ww....."}, {{"c", "_Chests", Chest()}, {"#", "_Steel"}, {"s", "_Safes"}, {"w", "_Amber"}});
  PutRandomSafe(level, "Safe1", "_Safes", SafeSteps(2, 5), "PrizeMix");
  level.Put("_Amber", Dew());
  level.Put("_Steel", Steel());
  level.GetGem(2, "Chest");
}

LEVEL(RingSurprise, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasMissingReels hasMissingSquares",
      .stars = {15000, 225000, 450000}, .expectedScore = 100000) {
  level.MissingReels("Reel_0_5");
  level.MissingSquares("Border");
  // Counts through the colour values, so the colours from Blue to Yellow must be consecutive. Each
  // gets its own placement and name, such as "Ring Blue".
  for (int color = Blue; color <= Yellow; ++color) {
    level.Placement(Ring().Color(color).Name("Ring " + std::string(ColorName(color))), {1, 1, 1});
  }
  level.GetGem(35, "Ring");
}

// An arch of safes, each of which begins one colour later than the one before.
LEVEL(PieceByPiece, .board = Board::Regular, .spins = 7, .gems = 5, .features = "hasSafes",
      .stars = {250000, 1200000, 2400000}, .expectedScore = 100000) {
  level.Pattern("_Stones", {{2, 5}, {3, 5}, {2, 6}, {3, 6}});
  PrizeMix(level, Barrel().Name("RingBoulder").Ringed().ExtraHits(1));
  int i = 0;
  // The cells go up column 1, along row 4 and down column 4, around the four stones in the middle.
  for (const Place cell : {Place{1, 6}, {1, 5}, {1, 4}, {2, 4}, {3, 4}, {4, 4}, {4, 5}, {4, 6}}) {
    // The colours wrap round after 5: i = 0 gives 1, 2, 3, i = 3 gives 4, 5, 1, and i = 5 begins
    // again with 1, 2, 3.
    PutFixedSafe(level, Safe(i + 1), cell, {i % 5 + 1, (i + 1) % 5 + 1, (i + 2) % 5 + 1}, "PrizeMix");
    ++i;
  }
  level.Put("_Stones", Stone(2).Ringed());
  // Eight boulders out of the safes and four ringed stones make twelve. The filter asks for no
  // extra hits left, so a boulder with its additional hit still on does not match.
  level.GetGem(12, "Ring").Filter(Ring().ExtraHits(0));
}

// The rings are the chests in the row of safes, and two boulders in the empty space below it.
LEVEL(SpareChange, .board = Board::Regular, .spins = 7, .gems = 5, .features = "hasRings hasBoulders hasSafes",
      .stars = {100000, 1000000, 2000000}, .expectedScore = 100000) {
  PrizeMix(level, Chest().Name("Treasure").Ringed());
  level.Placement(Barrel().Name("Ring Boulder").ExtraHits(1), {1, 1, 1, 1, 2});
  // Six chests from a row of six safes and the two boulders in the corners make up the goal of 8.
  PutRandomSafe(level, "Safe1", "Row_3", SafeSteps(3, 5), "PrizeMix");
  level.Put("Corners_Bottom", Barrel().Ringed().ExtraHits(1));
  // Has to follow the put of the boulders: the filter picks plain gems, so the two corners stay
  // while the rest of the space is emptied.
  level.Put("Fill_Bottom_3", Nothing).Filter(PieceData().Icon(""));
  level.GetGem(8, "Ring").Filter(Ring().ExtraHits(0));
}

// No slot brings the rings' colour.
LEVEL(CornerRings, .spins = 6, .gems = 5, .features = "hasSafes hasPatternGems", .stars = {50000, 500000, 1000000}) {
  level.MissingSquares("_MissingSquares");
  AddInColors(level.Mix("VerticalMix").Delay(0), 5, "Vertical*", With(Specials::VerticalSplash));
  AddInColors(level.Mix("HorizontalMix").Delay(0), 5, "Horizontal*", With(Specials::HorizontalSplash));
  // The safes with vertical bursts stand right under the rings at {0, 0} and {6, 0}. The three
  // with horizontal bursts fill the middle of the same row.
  PutFixedSafe(level, "Safe1", {0, 1}, {1, 2, 3, 4, 1, 5, 4, 2}, "VerticalMix");
  PutFixedSafe(level, "Safe2", {6, 1}, {2, 3, 4, 5, 1, 2, 1, 3}, "VerticalMix");
  PutFixedSafe(level, "Safe3", {2, 1}, {3, 4, 5, 1, 3}, "HorizontalMix");
  PutFixedSafe(level, "Safe4", {3, 1}, {4, 5, 1, 4, 2}, "HorizontalMix");
  PutFixedSafe(level, "Safe5", {4, 1}, {5, 1, 2, 4, 3}, "HorizontalMix");
  level.Picture({"o-...-o"}, {{"o", "_Rings", Ring().Color(Orange)}, {"-", "_MissingSquares"}});
  level.GetGem(2, "Ring");
}

// Each key frees the next one, and the last the chest.
LEVEL(ComboLock, .title = "Combination Lock", .spins = 2, .gems = 4,
      .features = "hasBedrock hasColoredKeyGems hasChests", .stars = {50000, 1000000, 2000000}) {
  // The blue key at {2, 3} lies free. Blue vaults close all four sides of the green key at {4, 2},
  // green ones close the purple key at {2, 7} from above and both sides, and the purple row lies
  // under the chest at {4, 4}. Moving a key without its vaults breaks the chain.
  level.Picture({".......",
                 "....b..",
                 "...b.b.",
                 "....b..",
                 ".......",
                 "...ppp.",
                 "..g....",
                 ".g.g..."}, {{"b", "_BlueVaults"}, {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}});
  level.MissingReels("Reel_5_6_Large");
  level.Put({4, 4}, Chest());
  Vaults(level, {Blue, Green, Purple});
  level.Put({2, 3}, VaultKey(Blue));
  level.Put({4, 2}, VaultKey(Green));
  level.Put({2, 7}, VaultKey(Purple));
  level.GemsRemain("Chest");
}

LEVEL(VaultRescue, .spins = 6, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasChests hasSafes",
      .stars = {10000, 325000, 650000}) {
  level.Picture({"-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-.bbb.-"}, {{"-", "_MissingSquares"}, {"b", "_BlueVaults"}});
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_MissingSquares");
  level.Put({3, 2}, Chest());
  Vaults(level, {Blue});
  // The safe stands right below the chest and holds the key to the blue vaults, one of which lies
  // at the foot of the same column. KeyMix returns the name of the mix, which the safe takes as
  // its prize.
  PutFixedSafe(level, "Safe1", {3, 3}, {1, 2, 3, 4, 2, 3}, KeyMix(level, Blue));
  level.GemsRemain("Chest");
}

// The safes in the middle hold the keys to those in the corners.
LEVEL(CornerVaults, .spins = 6, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasSafes",
      .stars = {150000, 890000, 1780000}) {
  level.Picture({".g..b..",
                 "g....b.",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "p....r.",
                 ".p..r.."},
                {{"b", "_BlueVaults"}, {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}, {"r", "_RedVaults"}});
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(3.5));
  level.MissingReels("Reel_6_Large");
  level.MissingSquares("Column_6_Large");
  Vaults(level, {Blue, Green, Purple, Red});
  GemsMix(level);
  // Ties a colour's two safes together: the middle one holds the key, and the corner one lies
  // behind that key's vaults. For Blue the corner is {5, 0}, shut in by {4, 0} and {5, 1}, with
  // column 6 missing on its right. Adding 4 keeps the two sets of names apart as long as these
  // colours are 1 to 4.
  const auto pair = [&](int color, Place middle, Place corner) {
    PutRandomSafe(level, Safe(color), middle, SafeSteps(3, 5, color), KeyMix(level, color));
    PutRandomSafe(level, Safe(color + 4), corner, SafeSteps(3, 5, color), "Gems");
  };
  pair(Blue, {3, 3}, {5, 0});
  pair(Green, {2, 3}, {0, 0});
  pair(Purple, {2, 4}, {0, 7});
  pair(Red, {3, 4}, {5, 7});
  level.GetGem(8, "Safe");
}

// The keys open one another's vaults, and the last of them the door over the thickest coverage.
LEVEL(VaultDoor, .spins = 7, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasSafes",
      .stars = {100000, 2350000, 4700000}) {
  Vaults(level, {Blue, Green, Purple, Red});
  GemsMix(level);
  PutRandomSafe(level, "Safe1", {0, 3}, SafeSteps(3, 5, Blue), "Gems");
  PutRandomSafe(level, "Safe2", {6, 3}, SafeSteps(3, 5, Green), "Gems");
  PutRandomSafe(level, "Safe3", {0, 7}, SafeSteps(3, 5, Purple), "Gems");
  PutRandomSafe(level, "Safe4", {6, 7}, SafeSteps(3, 5, Red), "Gems");
  // The letter b feeds two patterns, the coverage and the blue vaults, so the door and the
  // coverage under it share their cells.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..~~~..",
                 "...g...",
                 "r.g.g.p",
                 ".r.g.p.",
                 "..bbb.."},
                {{"b", "_Clouds", Coverage(3)}, {"~", "_Clouds2", Coverage(2)}, {"b", "_BlueVaults"},
                 {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}, {"r", "_RedVaults"}});
  // Green at {3, 2} lies free and opens the four vaults round the red key at {3, 5}. Red opens {0,
  // 5} and {1, 6} next to the purple key, purple opens {6, 5} and {5, 6} next to the blue key, and
  // blue opens the door in row 7.
  level.Put({6, 6}, VaultKey(Blue));
  level.Put({3, 2}, VaultKey(Green));
  level.Put({0, 6}, VaultKey(Purple));
  level.Put({3, 5}, VaultKey(Red));
  level.ClearPatterns();
}

LEVEL(UndergroundSafes, .spins = 8, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasSafes",
      .stars = {75000, 1000000, 2000000}) {
  // The three gaps in row 7 are for Safe4 to Safe6, which the vaults close from above and from
  // both sides. Safe5 lies behind green alone, Safe4 between blue and green, Safe6 between green
  // and purple. The keys are in the three upper safes.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "bbgggpp",
                 "b.g.g.p"}, {{"b", "_BlueVaults"}, {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}});
  Vaults(level, {Blue, Green, Purple});
  GemsMix(level, With(Specials::AreaSplash));
  PutRandomSafe(level, "Safe1", {0, 2}, SafeSteps(2, 5), KeyMix(level, Blue));
  PutRandomSafe(level, "Safe2", {4, 1}, SafeSteps(2, 5), KeyMix(level, Green));
  PutRandomSafe(level, "Safe3", {6, 3}, SafeSteps(2, 5), KeyMix(level, Purple));
  PutRandomSafe(level, "Safe4", {1, 7}, SafeSteps(3, 5), "Gems");
  PutRandomSafe(level, "Safe5", {3, 7}, SafeSteps(3, 5), "Gems");
  PutRandomSafe(level, "Safe6", {5, 7}, SafeSteps(3, 5), "Gems");
  level.GetGem(6, "Safe");
}

// A column of safes, each of which begins in the colour of its key.
LEVEL(LayeredProtection, .spins = 4, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasSafes",
      .stars = {50000, 290000, 580000}) {
  level.Picture({".......",
                 ".......",
                 "p.....p",
                 "g.....g",
                 "b.....b",
                 "r.....r",
                 "y.....y"},
                {{"b", "SafetyDepositBox_BlueVaults"}, {"g", "SafetyDepositBox_GreenVaults"},
                 {"p", "SafetyDepositBox_PurpleVaults"}, {"r", "SafetyDepositBox_RedVaults"},
                 {"y", "SafetyDepositBox_YellowVaults"}});
  GemsMix(level);
  int safes = 0;
  // The colours come in the order of the picture's rows, so each safe stands in the row of the
  // vaults its key opens: the first, purple, at {3, 2}, and the fifth, yellow, at {3, 6}.
  for (const int color : {Purple, Green, Blue, Red, Yellow}) {
    ++safes;
    level.Vaults(color, "SafetyDepositBox_" + std::string(ColorName(color)) + "Vaults");
    PutRandomSafe(level, Safe(safes), {3, safes + 1}, SafeSteps(2, 5, color), KeyMix(level, color));
  }
  // Counts vaults, not safes; a safe matters here for the key inside it.
  level.GemsRemain("Vault").Verb("Remove");
}

LEVEL(ProtectedRings, .spins = 8, .gems = 4,
      .features = "hasBedrock hasColoredKeyGems hasPatternGems hasStones hasCrates",
      .stars = {50000, 1750000, 3500000}) {
  level.MissingReels("Reel_0_6_Large");
  Vaults(level, {Blue, Green, Purple});
  // No key stands over its own vaults: purple is above the blue ones, blue above the green and
  // green above the purple. The crates in row 3 lie right on top of the three keys.
  level.Put({1, 4}, VaultKey(Purple));
  level.Put({3, 4}, VaultKey(Blue));
  level.Put({5, 4}, VaultKey(Green));
  level.Picture({".......",
                 ".......",
                 ".......",
                 "#c#c#c#",
                 ".......",
                 "bbgggpp",
                 "bogogop",
                 "bbgggpp"},
                {{"#", "_Stones", Stone(1)}, {"c", "_Crates", Crate()}, {"o", "_Rings", Ring()}, {"b", "_BlueVaults"},
                 {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}});
  level.GemsRemain("Ring");
}

// Behind the vaults, eight safes stand around the last ring.
LEVEL(TheSurprise, .spins = 9, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasPatternGems",
      .stars = {50000, 900000, 1800000}) {
  // Columns 2 to 4 below the blue vaults form a room for the eight safes of the loop and the ring
  // at {3, 6}. The other two rings sit at the edges, one behind green vaults and one behind
  // purple.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "..bbb..",
                 "gg...pp",
                 "og.o.po",
                 "gg...pp"}, {{"b", "_BlueVaults"}, {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}, {"o", "_Rings"}});
  Vaults(level, {Blue, Green, Purple});
  level.Put({3, 1}, VaultKey(Blue));
  level.Put({5, 2}, VaultKey(Green));
  level.Put({1, 2}, VaultKey(Purple));
  GemsMix(level);
  int safes = 0;
  for (const Place cell : {Place{2, 5}, {3, 5}, {4, 5}, {2, 6}, {4, 6}, {2, 7}, {3, 7}, {4, 7}}) {
    PutRandomSafe(level, Safe(++safes), cell, SafeSteps(3, 5), "Gems");
  }
  level.Put("_Rings", Ring());
  level.GemsRemain("Ring");
}

LEVEL(FalseWall, .spins = 8, .gems = 5,
      .features = "hasBedrock hasColoredKeyGems hasSafes hasPatternGems hasBarrels hasAmber",
      .stars = {30000, 600000, 1200000}) {
  level.MissingSquares("Row_0_7_Large");
  Vaults(level, {Blue, Green, Purple});
  GemsMix(level);
  PutRandomSafe(level, "Safe1", {1, 6}, SafeSteps(2, 5), KeyMix(level, Blue));
  PutRandomSafe(level, "Safe2", {2, 6}, SafeSteps(2, 5), KeyMix(level, Green));
  PutRandomSafe(level, "Safe3", {3, 6}, SafeSteps(2, 5), KeyMix(level, Purple));
  // The boulders in the corner lie under three layers, blue, green and purple from the top. A
  // further purple vault at {4, 6} closes them off on the left.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "....bbb",
                 "w...ggg",
                 "ww..ppp",
                 "w...poo"},
                {{"w", "_Amber", Dew()}, {"o", "_Boulders", Barrel().Ringed().ExtraHits(1)}, {"b", "_BlueVaults"},
                 {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}});
  level.GemsRemain("Ring");
}

LEVEL(WaterRingCan, .spins = 8, .gems = 5,
      .features = "hasBedrock hasColoredKeyGems hasSafes hasPatternGems hasAmber hasChests",
      .stars = {10000, 200000, 400000}) {
  level.MissingReels("Reel_0_6_Large");
  level.Vaults(Blue, "_BlueVaults");
  // The red vaults lie on the pattern called "_GreenVaults". The helper Vaults would look for
  // "_RedVaults", so this level makes the calls one by one.
  level.Vaults(Red, "_GreenVaults");
  level.Vaults(Purple, "_PurpleVaults");
  GemsMix(level);
  // Each safe stands right under a vault in row 4, but the outer keys are crossed: purple is below
  // the blue vault and blue below the purple one. Red is below its own.
  PutRandomSafe(level, "Safe1", {2, 5}, SafeSteps(2, 5), KeyMix(level, Purple));
  PutRandomSafe(level, "Safe2", {3, 5}, SafeSteps(2, 5), KeyMix(level, Red));
  PutRandomSafe(level, "Safe3", {4, 5}, SafeSteps(2, 5), KeyMix(level, Blue));
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..ooo..",
                 "..brp..",
                 ".......",
                 "w.....w",
                 "wwwwwww"},
                {{"w", "_Amber", Dew()}, {"o", "_Rings", Chest().Ringed()}, {"b", "_BlueVaults"}, {"r", "_GreenVaults"},
                 {"p", "_PurpleVaults"}});
  level.GemsRemain("Ring");
}

LEVEL(SmashIt, .spins = 7, .gems = 5, .features = "hasBedrock hasColoredKeyGems hasSafes hasPatternGems hasAmber",
      .stars = {40000, 900000, 1800000}) {
  Vaults(level, {Blue, Green, Purple, Red});
  GemsMix(level);
  PutRandomSafe(level, "Safe1", {4, 1}, SafeSteps(2, 5), KeyMix(level, Green));
  PutRandomSafe(level, "Safe2", {5, 3}, SafeSteps(2, 5), KeyMix(level, Blue));
  PutRandomSafe(level, "Safe3", {2, 7}, SafeSteps(2, 5), KeyMix(level, Purple));
  PutRandomSafe(level, "Safe4", {1, 5}, SafeSteps(2, 5, Red), KeyMix(level, Red));
  // Vaults of a single colour close off each boulder, as green does at {0, 0}, so no key has to
  // wait for another.
  level.Picture({"og.....",
                 "gg.....",
                 ".......",
                 "...b...",
                 "..bob..",
                 "..bbb..",
                 "r.....p",
                 "or...po"},
                {{"o", "_Rings", Barrel().Ringed()}, {"b", "_BlueVaults"}, {"g", "_GreenVaults"},
                 {"p", "_PurpleVaults"}, {"r", "_RedVaults"}});
  level.GemsRemain("Ring");
}

// Side levels

LEVEL(RedGreen, .title = "Red Wire, Green Wire", .spins = 7, .gems = 4, .features = "hasSafes",
      .stars = {50000, 450000, 900000}) {
  level.MissingSquares("_Missing");
  // Four colours to match .gems; GemsMix would add a fifth.
  level.Mix("Gems").Delay(0).Each({1, 2, 3, 4});
  // In column 1 the safes shorten from six steps to two going down, and all of them end in green.
  // Column 5 has the same lengths with the colours swapped and ends in red, so the two safes of a
  // row begin with opposite colours.
  PutFixedSafe(level, "Safe1", {1, 3}, {Red, Green, Red, Green, Red, Green}, "Gems");
  PutFixedSafe(level, "Safe2", {1, 4}, {Green, Red, Green, Red, Green}, "Gems");
  PutFixedSafe(level, "Safe3", {1, 5}, {Red, Green, Red, Green}, "Gems");
  PutFixedSafe(level, "Safe4", {1, 6}, {Green, Red, Green}, "Gems");
  PutFixedSafe(level, "Safe5", {1, 7}, {Red, Green}, "Gems");
  PutFixedSafe(level, "Safe6", {5, 3}, {Green, Red, Green, Red, Green, Red}, "Gems");
  PutFixedSafe(level, "Safe7", {5, 4}, {Red, Green, Red, Green, Red}, "Gems");
  PutFixedSafe(level, "Safe8", {5, 5}, {Green, Red, Green, Red}, "Gems");
  PutFixedSafe(level, "Safe9", {5, 6}, {Red, Green, Red}, "Gems");
  PutFixedSafe(level, "Safe10", {5, 7}, {Green, Red}, "Gems");
  level.GetGem(10, "Safe");
}

// Safes on every other cell of five rows: the top three hold the rings, all others bombs.
LEVEL(RiskyBusiness, .board = Board::Regular, .spins = 8, .gems = 5, .features = "hasSafes hasPatternGems hasBombs",
      .stars = {200000, 800000, 1600000}) {
  level.Mix("Gems").Delay(0).Add(Chest().Ringed());
  level.Mix("Bombs").Delay(0).Each({1, 2, 3, 4, 5}, Bomb(16));
  // Defines safes without putting them on the board; the loop below does that by name. Safe1 to
  // Safe3 hold the ringed chests.
  for (int safe = 1; safe <= 15; ++safe) level.RandomSafe(Safe(safe), SafeSteps(2, 5), safe <= 3 ? "Gems" : "Bombs");
  constexpr int kFirstSafeOfRow[] = {1, 4, 7, 10, 10};
  for (int row = 0; row < 5; ++row) {
    // Shifts the columns from row to row: row 0 uses 1, 3 and 5, row 1 uses 0, 2 and 4. Row 0
    // begins with Safe1, so the rings end up at {1, 0}, {3, 0} and {5, 0}. "_Step0" is the closed
    // safe with its first step.
    for (int i = 0; i < 3; ++i) level.Put({2 * i + (row + 1) % 2, row}, Safe(kFirstSafeOfRow[row] + i) + "_Step0");
  }
  level.GetGem(3, "Ring");
}

// The bombs stand beyond a gap, for waves and for the super wilds out of the disco balls.
LEVEL(DefusalParty, .spins = 3, .gems = 4, .features = "hasSafes hasBombs hasColoredKeyGems hasBedrock",
      .stars = {250000, 1000000, 2000000}) {
  // Column 4 is a wall from top to bottom: green for rows 0 to 2, purple for 3 and 4, blue for 5
  // to 7. Behind it column 5 is missing, and column 6 holds the bombs.
  level.Picture({"....g..",
                 "....g..",
                 "....g..",
                 "....p..",
                 "....p..",
                 "....b..",
                 "....b..",
                 "....b.."}, {{"b", "_BlueVaults"}, {"g", "_GreenVaults"}, {"p", "_PurpleVaults"}});
  level.MissingReels("Reel_5_6_Large");
  level.MissingSquares("Column_5_Large");
  level.Put({2, 2}, KeyMix(level, Green));
  level.Put({2, 4}, KeyMix(level, Purple));
  GemsMix(level);
  // The disco balls ask for this mix as "Superwild"; "Super" is the name of the piece inside it.
  level.Mix("Superwild").Delay(0).Add(SuperWild().Name("Super"));
  level.RandomSafe("Safe1", SafeSteps(2, 4, Green), "GreenKey");
  level.RandomSafe("Safe2", SafeSteps(2, 4, Purple), "PurpleKey");
  PutRandomSafe(level, "Safe3", {2, 6}, SafeSteps(2, 4, Blue), KeyMix(level, Blue));
  level.Put("Column_6_Large", Bomb(35));
  Vaults(level, {Blue, Green, Purple});
  level.Placement(DiscoBall("Superwild"), {2, 5, 5}, true);
  // The goal of 8 is the whole of column 6, one bomb in each row.
  level.GetGem(8, "Bomb").Filter(PieceData().SpreadSpecials(0).HasCountdown());
}

// The rings are in the disco balls.
LEVEL(ThatDiscoRing, .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasSafes hasBombs hasColoredKeyGems hasBedrock", .stars = {200000, 500000, 1000000}) {
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "r....p",
                 "r....p"}, {{"r", "_RedVaults"}, {"p", "_PurpleVaults"}});
  // Fills "Gems" with rings in five colours, because the disco balls below draw from that mix.
  GemsMix(level, Ring());
  PutRandomSafe(level, "Safe1", {0, 3}, SafeSteps(2, 4, Red), KeyMix(level, Red));
  PutRandomSafe(level, "Safe2", {5, 3}, SafeSteps(2, 4, Purple), KeyMix(level, Purple));
  Vaults(level, {Red, Purple});
  level.Placement(DiscoBall("Gems"), {3, 3, 3, 3, 3}, true);
  level.GetGem(8, "Ring");
}

// Three safes of the row hold chests, the others stones.
LEVEL(ThreeOfSeven, .title = "Three of Seven", .spins = 7, .gems = 5, .features = "hasSafes",
      .stars = {250000, 900000, 1800000}, .expectedScore = 100000) {
  PrizeMix(level, Chest().Name("Chest"));
  level.Mix("BlahMix").Delay(0).Add(Stone(1).Name("Stone"));
  level.RandomSafe("Safe1", SafeSteps(4, 5), "PrizeMix");
  level.RandomSafe("Safe2", SafeSteps(4, 5), "BlahMix");
  // Stone safes fill the row first, and the random three then take chest safes, so this put has to
  // come before that one. Both kinds have four steps out of five colours, so the number of steps
  // does not tell them apart.
  level.Put("Row_5_Large", "Safe2_Step0").Filter(With(0));
  level.Put("Row_4_6_Large", Dew());
  level.Put("PatternSet_RandomThreeOfSeven", "Safe1_Step0");
  level.GetGem(3, "Chest");
}
