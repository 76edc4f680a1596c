// King of the Mountain, the last two mountains.
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Safes.h"
#include "App/Scripts/Levels/Starstones.h"

// Each block builds one level: it draws the board, takes away squares and reels, lays starstones,
// safes, vines or torches, and sets the goal last. Names tie the calls together, since a place
// drawn by Picture and a mix filled by Mix are both used again by string. A casino safe joins
// three things, its place, the colours of its steps in order and the mix that comes out of it.
// Many levels rest on how the pieces stand to each other, so moving one can open or close a way.
MODULE(Levels_KOM)

// Starstruck

LEVEL(Starstruck1, .spins = 5, .gems = 5, .features = "hasMissingSquares hasLinks", .stars = {50000, 800000, 1600000}) {
  level.Picture({"##...##",
                 "#..a..#",
                 "..a.a..",
                 ".......",
                 ".......",
                 ".b...c.",
                 "b.b.c.c",
                 "#..#..#"}, {{"#", "_Missing"}, {"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple}, "* Link", "_Links@");
  level.GemsRemain("Starstone");
}

LEVEL(Starstruck2, .spins = 2, .gems = 4, .features = "hasMissingSquares hasMissingReels hasLinks",
      .stars = {1000000, 3000000, 6000000}) {
  level.Picture({"#.....#",
                 "#.aaa.#",
                 "#..o..#",
                 "#.bbb.#",
                 "#..o..#",
                 "#.ccc.#",
                 "#.....#",
                 "##...##"},
                {{"#", "_Missing"}, {"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}, {"abco", "_Cloudy"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  PutStarstones(level, {Green, Purple, Red}, "*Link", "_Links@");
  // The key abco draws _Cloudy over the nine starstones and the two squares between their rows, so
  // 11 squares get coverage. The goal asks for the coverage, not for the starstones.
  level.Put("_Cloudy", Coverage(2));
  level.ClearPatterns();
}

// Each colour stands in one row on both sides of a gap, which the barrels' bursts cross.
LEVEL(Starstruck3, .spins = 5, .gems = 5, .features = "hasMissingSquares hasMissingReels hasLinks",
      .stars = {50000, 1250000, 2500000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..b#b..",
                 ".......",
                 "..c#c..",
                 ".......",
                 "..d#d.."}, {{"#", "_Missing"}, {"b", "_LinksB"}, {"c", "_LinksC"}, {"d", "_LinksD"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  // These are the pieces that come out of a broken barrel, a horizontal burst in one of five
  // colours.
  level.SpawnGemOnBreak().Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("* Horizontal"));
  level.Placement(Barrel().IsGemSpawner(), {1, 1, 0, 1, 0, 1, 2, 2});
  // The letters here start at B, while PutStarstones begins with A, so each colour is laid by its
  // own call with its place written out.
  level.Starstones("Green Link", Green, "_LinksB");
  level.Starstones("Purple Link", Purple, "_LinksC");
  level.Starstones("Yellow Link", Yellow, "_LinksD");
  level.GemsRemain("Starstone");
}

LEVEL(Starstruck4, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasLinks",
      .stars = {200000, 700000, 1400000}) {
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 "aabbcc",
                 ".oooo."}, {{"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}, {"o", "_Cloudy"}, {"o", "_Clear"}});
  PutJailedStarstones(level, {Blue, Green, Purple}, "*Link", "_Links@");
  // The letter o has two names because its squares get two things, the coverage and Nothing, which
  // leaves them empty. They lie in the bottom row, under a full row of jailed starstones that
  // parts them from the gems above.
  level.Put("_Cloudy", Coverage(2));
  level.Put("_Clear", Nothing);
  level.ClearPatterns();
}

LEVEL(Starstruck5, .spins = 2, .gems = 4, .features = "hasMissingSquares hasMissingReels hasBombs hasLinks",
      .stars = {100000, 1250000, 2500000}) {
  level.Picture({"#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#",
                 "#.bbb.#",
                 "#aaocc#",
                 "#so.os#",
                 "##sss##"},
                {{"o", "_Bombs", Bomb(30)}, {"#", "_Missing"}, {"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"},
                 {"s", "_Stones"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  PutStarstones(level, {Blue, Green, Purple}, "* Link", "_Links@");
  level.Put("_Stones", Rock(2));
  level.GemsRemain("Bomb").Filter(With(Specials::Valuable | Specials::CantCover)).Verb("");
}

// Swinging Vines

LEVEL(SwingingVines1, .spins = 1, .gems = 4, .features = "hasVines", .stars = {10000, 150000, 300000}) {
  level.Picture({"X.X.X.X",
                 "X.....X",
                 "X.....X"}, {{"X", "_Vines", Vines()}});
  // The targets and the goal below name the same colour and have to be changed together.
  level.GoalTargets(Blue);
  level.GetGem(25, "Blue");
}

LEVEL(SwingingVines3, .spins = 5, .gems = 4, .features = "hasVineGenerators hasCoverage hasStones",
      .stars = {500000, 2000000, 4000000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "g.....g",
                 ".......",
                 ".s.s.s.",
                 "sssssss",
                 ".sssss."}, {{"g", "_VineGenerators", VineGenerator()}, {"s", "_Stones", Rock()}});
  // This second layer goes on squares that already have a rock, so the goal takes in the same 15
  // squares: 3, 7 and 5 in the last three rows.
  level.Put("_Stones", Coverage(1));
  level.ClearPatterns();
}

// The chests lie on a net of vines with nothing below it.
LEVEL(SwingingVines4, .spins = 2, .gems = 4, .features = "hasVines hasChests", .stars = {10000, 450000, 900000}) {
  // The net is row 5, closed over all seven columns, with one more vine at each end of row 4. The
  // chests in row 3 have an open square between them and the net, so a hole in column 2 or 4 gives
  // the chest above it a way down.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..c.c..",
                 "v.....v",
                 "vvvvvvv",
                 "ooooooo",
                 "ooooooo"},
                {{"v", "SwingingVines2_Vines", Vines()}, {"o", "SwingingVines2_Clear", Nothing},
                 {"c", "SwingingVines2_Chests", Chest()}});
  level.GetGem(2, "Chest");
}

// Summit Safety

LEVEL(SummitSafety1, .spins = 5, .gems = 4, .features = "hasSafes hasChests hasStones hasMissingSquares",
      .stars = {150000, 1000000, 2000000}) {
  level.MissingSquares("Border_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("Chest").Add(Chest().Name("Chest").Weight(2));
  // The left and the middle safe ask for the same colours, 1, 2, 1, 2, 1, and the right one for
  // the reverse, so where they want a 1 it wants a 2. Each holds one chest, and the goal needs all
  // three.
  PutCasinoSafes(level, {{{3, 2}, {1, 2, 1, 2, 1}, "Chest"},
                         {{2, 2}, {1, 2, 1, 2, 1}, "Chest"},
                         {{4, 2}, {2, 1, 2, 1, 2}, "Chest"}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..XXX.."}, {{"X", "_Stones", Rock(2)}});
  level.GetGem(3, "Chest");
}

// The two short safes beside the way are better left shut.
LEVEL(SummitSafety2, .spins = 5, .gems = 5, .features = "hasSafes hasChests hasIce",
      .stars = {75000, 900000, 1800000}) {
  // The place given to an ice maker has to be that of the safe it comes out of: 4, 2 for IceMakerA
  // and 2, 2 for IceMakerB. If a safe in the list below moves, its mix has to move too.
  IceMakerMix(level, "IceMakerA", {4, 2});
  IceMakerMix(level, "IceMakerB", {2, 2});
  level.Mix("Chest").Add(Chest().Name("Chest").Weight(2));
  // The chest takes five steps and each ice maker two. The middle safe begins with 1 and 2, which
  // is also all that the left one needs to open.
  PutCasinoSafes(level, {{{3, 1}, {1, 2, 3, 4, 5}, "Chest"},
                         {{2, 2}, {1, 2}, "IceMakerB"},
                         {{4, 2}, {2, 1}, "IceMakerA"}});
  level.GetGem(1, "Chest");
}

// A stair of safes, with a chest on each step.
LEVEL(SummitSafety3, .spins = 5, .gems = 4, .features = "hasSafes hasChests hasMissingSquares hasMissingReels",
      .stars = {150000, 900000, 1800000}) {
  level.Picture({"....###",
                 ".....##",
                 "......#",
                 "...c..#",
                 "....c.#",
                 ".....c#",
                 "......#",
                 ".....##"}, {{"c", "_Chests", Chest()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  level.Mix("Wild").Add(Gem(Wild));
  // Each safe stands right below a chest: the one at 3, 4 carries the chest at 3, 3, and so on
  // down the stair.
  PutCasinoSafes(level, {{{3, 4}, {1, 2, 1, 2, 1}, "Wild"},
                         {{4, 5}, {1, 2, 1, 2, 1}, "Wild"},
                         {{5, 6}, {2, 1, 2, 1, 2}, "Wild"}});
  level.GetGem(3, "Chest");
}

// All safes begin alike, so the mountain opens from the top down.
LEVEL(SummitSafety4, .spins = 8, .gems = 5,
      .features = "hasSafes hasIce hasLava hasVines hasCoverage hasMissingSquares",
      .stars = {500000, 1000000, 2000000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...i...",
                 "..1j1..",
                 "#.2l2.#",
                 "##3v3##"},
                {{"#", "_MissingSquares"}, {"i", "_IceSafes1"}, {"j", "_IceSafes2"}, {"l", "_LavaSafes"},
                 {"v", "_VineSafes"}, {"1", "_Stones1"}, {"2", "_Stones2"}, {"3", "_Stones3"}});
  level.MissingSquares("_MissingSquares");
  level.SpreadSpeed("Ice", {1, 0});
  level.SpreadSpeed("Lava", {0, 1});
  level.SpreadSpeed("Vines", {1, 0});
  level.Mix("IceMix").Colors({3, 4, 5}, Ice().Name("Ice"));
  level.Mix("LavaMix").Add(Lava());
  level.Mix("VineMix").Colors({1, 2, 3}, Vines().Name("Vine"));
  level.Mix("StoneMix").Add(Stone(2));
  level.Put("Fill_Bottom_3_Large", Coverage(1));
  // Each longer list begins with the shorter ones. After 4 and 5 the top safe and _Stones1 are
  // done; a 2 then finishes _IceSafes2 and _Stones2, and a 1 the lava safe and _Stones3, while the
  // vine safe at the bottom still wants 5 and 3. A step changed in one list has to be changed in
  // the others that share it, or the order from the top down is lost.
  PutCasinoSafes(level, {{"_IceSafes1", {4, 5}, "IceMix"},
                         {"_IceSafes2", {4, 5, 2}, "IceMix"},
                         {"_LavaSafes", {4, 5, 2, 1}, "LavaMix"},
                         {"_VineSafes", {4, 5, 2, 1, 5, 3}, "VineMix"},
                         {"_Stones1", {4, 5}, "StoneMix"},
                         {"_Stones2", {4, 5, 2}, "StoneMix"},
                         {"_Stones3", {4, 5, 2, 1}, "StoneMix"}});
  level.ClearPatterns();
}

// The switch under the safes scatters lava and vines.
LEVEL(SummitSafety5, .spins = 5, .gems = 5, .features = "hasIce hasSwitches hasStones hasSafes",
      .stars = {75000, 1000000, 2000000}) {
  const char* anywhere = "PatternSet_RandomSpot_FullBoard";
  level.MissingSquares("Corners_All_Large");
  // One random spot and three more make four squares of lava; the entry below makes three of
  // vines. The filter With(0) takes pieces without specials, and Retry() looks for another spot
  // when one does not fit.
  level.Entry("Lava", anywhere, Lava()).AddPieces().RandomAdditionalPositions(3).Filter(With(0).Retry());
  level.Entry("Vines", anywhere, With(Specials::Vines)).RandomAdditionalPositions(2).Filter(With(0).Retry());
  level.Mix("Superwild").Add(SuperWild());
  // The last safe is shut in by the other three and by the switch below it, and it has the longest
  // list, six steps against four.
  PutCasinoSafes(level, {{{3, 5}, {4, 1, 3, 5}, "Superwild"},
                         {{2, 6}, {4, 2, 5, 1}, "Superwild"},
                         {{4, 6}, {4, 3, 1, 2}, "Superwild"},
                         {{3, 6}, {4, 5, 1, 3, 1, 2}, "Superwild"}});
  level.Put({3, 7}, ReturningSwitch(level, "Toggle1", "Switch_Toggle1", "Switch1_Toggle", {"Vines", "Lava"}));
  // In the end game the switch is followed by one with the same look that names its own mix but no
  // entries, so it scatters nothing more.
  level.EndGame().Mix("Toggle1").Delay(0).Add(Switch("Switch1_Toggle", "Toggle1").Name("Switch_Toggle1"));
  level.GetGem(4, "Safe");
}

// Light The Path

LEVEL(LightThePath1, .spins = 4, .gems = 5, .features = "hasTorches hasMissingSquares hasMissingReels",
      .stars = {50000, 175000, 350000}) {
  level.Picture("_Missing", {"...X...",
                             ".......",
                             "...X...",
                             ".......",
                             "...X...",
                             ".......",
                             "...X...",
                             "X..X..X"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  // Torches and missing squares take turns down column 3, so each torch is cut off above and below
  // and meets gems only at its sides.
  level.Torches({{{3, 1}}, {{3, 3}}, {{3, 5}}});
  level.GemsRemain("Torch");
}

LEVEL(LightThePath2, .spins = 4, .gems = 4, .features = "hasTorches hasMissingSquares",
      .stars = {500000, 1250000, 2500000}) {
  level.MissingSquares("Corners_All_Large");
  level.Torches({{{1, 3}, 2}, {{2, 3}, 2}, {{3, 3}, 2}, {{4, 3}, 2}, {{5, 3}, 2}});
  level.GemsRemain("Torch");
}

// The gems fall past the walled-in chests, and these past the gems once their floor is gone.
LEVEL(LightThePath3, .spins = 5, .gems = 4, .features = "hasTorches hasChests hasPortals",
      .stars = {250000, 1750000, 3500000}) {
  // In each column a gem that leaves row 2 comes out in row 6 and so jumps over the chests in row
  // 4. What leaves row 5 comes out in row 7, which takes a falling chest past the gems in row 6.
  for (int x = 0; x < 7; ++x) level.Portal(Point(x, 2), Point(x, 6), "1");
  for (int x = 0; x < 7; ++x) level.Portal(Point(x, 5), Point(x, 7), "1");
  level.Torches({{{2, 3}, 1}, {{3, 3}, 2}, {{4, 3}, 3}, {{2, 5}, 4}, {{3, 5}, 1}, {{4, 5}, 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".X...X.",
                 ".......",
                 ".X...X."}, {{"X", "_Stones", Rock(1)}});
  level.Put("Row_4_Large", Chest());
  level.GemsRemain("Chest");
}

LEVEL(LightThePath4, .spins = 6, .gems = 4, .features = "hasTorches hasMissingSquares hasGiftBoxes hasLava hasStones",
      .stars = {75000, 600000, 1200000}) {
  // Weight() is called on a const piece and leaves it as it was, so GiftMix1 holds the stone at
  // weight 2 and GiftMix2 the plain one.
  const PieceData stone = Rock().Name("Stone");
  level.SpreadSpeed("Lava", {0, 1});
  level.Mix("GiftMix1").Delay(0).Add(stone.Weight(2));
  level.Mix("GiftMix2").Delay(0).Add(stone);
  level.Mix("GiftMix3").Delay(0).Add(Lava().Name("Lava"));
  level.Torches({{{1, 3}, 1}, {{1, 5}, 2}, {{3, 1}, 3}, {{5, 3}, 4}, {{5, 5}, 1}});
  // Opening a box brings something new into the way: another stone from those drawn as 1 or 2,
  // lava from the 3 in the bottom row. The two drawn as 2 stand between the upper and the lower
  // torch of columns 1 and 5.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".2.1.2.",
                 ".......",
                 ".......",
                 "1..3..1"},
                {{"1", "LightThePath5_Gifts1", Stone(1).SpawnTypes("GiftMix1")},
                 {"2", "LightThePath5_Gifts2", Stone().SpawnTypes("GiftMix2")},
                 {"3", "LightThePath5_Gifts3", Stone(2).SpawnTypes("GiftMix3")}});
  level.GemsRemain("Torch");
}

// The chest lies on a torch.
LEVEL(LightThePath5, .spins = 5, .gems = 4, .features = "hasTorches hasSteel hasLava",
      .stars = {50000, 1000000, 2000000}) {
  // With the two pieces of steel, the torches close row 5 from column 1 to column 5. The chest at
  // 3, 4 rests on the middle one and stays up until that torch goes.
  level.Torches({{{1, 3}, 1}, {{1, 5}, 2}, {{3, 5}, 4}, {{5, 5}, 2}, {{5, 3}, 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..x.x..",
                 ".......",
                 "l.....l"}, {{"x", "LightThePath4_Steel", Steel()}, {"l", "LightThePath4_Lava"}});
  level.Put({3, 4}, Chest());
  level.Put("LightThePath4_Lava", Lava());
  level.GetGem(1, "Chest");
}

// Rocky Mountain

// The chests lie on vaults, whose key is in jail.
LEVEL(RockyMountain1, .spins = 4, .gems = 4,
      .features = "hasBedrock hasColoredKeyGems hasJailedSquares hasChests hasStones hasMissingReels",
      .stars = {100000, 500000, 1000000}) {
  level.MissingReels("Reel_0_6_Large");
  // The vaults and the key have to share one colour, here yellow. The place is named before the
  // picture below draws it.
  level.Vaults(Yellow, "_Vaults");
  // A chest has two floors to get through: the vaults of row 5 and, below them, the stones that
  // fill row 6.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "..c.c..",
                 ".vvvvv.",
                 "sssssss"}, {{"c", "_Chests", Chest()}, {"s", "_Stones", Rock()}, {"v", "_Vaults"}});
  level.Put({3, 2}, VaultKey(Yellow).Specials(Specials::Jailed).CancelSpecials(Specials::Jailed_ColorKeyGem));
  level.GetGem(2, "Chest");
}
