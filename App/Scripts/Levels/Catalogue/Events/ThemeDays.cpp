// The levels of days that are given to a theme, from books to pirates, each on the play screen of its day.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Safes.h"
#include "App/Scripts/Levels/Starstones.h"
#include "Host/Core/Globals.h"

// Declares each level as a LEVEL block: the fields in its head carry the screen, spins and star
// scores, and the body fills the board. Pictures turn letters into named patterns of cells, and
// the calls around them refer to patterns, mixes and entries by plain strings, so a changed name
// must change at both ends. Such a call may stand before the picture that draws its cells, as in
// Lighthouse. Longer chains run from a piece to the mix it names and on to the next piece. Each
// body closes with the goal: GetGem, GemsRemain or ClearPatterns.
MODULE(Levels_Events)

// Down and up and down again: disco balls leave switches that call elevators, these leave switches that bring safes,
// and the safes hold the chests.
LEVEL(ScrapingTheSky, .hiddenScreen = "GameScreen_SkyscraperDay", .spins = 5, .gems = 4,
      .features = "hasElevators hasCoconuts hasSwitches hasSafes hasBombs hasSteel hasChests",
      .stars = {100000, 2300000, 4600000}) {
  const char* skin = "SilverSwitch_Toggle";
  // The chain starts here, and each link is found by its string: ElevatorSwitch gives the switch
  // that runs MakeElevator and MakeSteel, the elevators name SafeSwitch, its switch runs
  // MakeSafes, and those safes draw on SafeMix. One misspelt name would cut off everything after
  // it, chests included.
  const PieceData discoBall = DiscoBall("ElevatorSwitch").IsGemSpawner();
  level.MissingReels("Reel_0_6_Large");
  level.Entry("MakeElevator", "_Elevators", FreightElevator("SafeSwitch")).AddPieces().ReplacePieces(true);
  level.Entry("MakeSteel", "_Steel", Steel()).AddPieces().ReplacePieces(true);
  level.Entry("MakeSafes", "PatternSet_RandomSpot_NearBottomMiddle", "Safe1_Step0").Filter(With(0).Retry());
  level.Mix("SafeMix").Delay(0).Add(Chest().Name("Chest"));
  level.Mix("SafeSwitch").Delay(0).Add(Switch(skin, "", "MakeSafes").Name("Switch"));
  level.Mix("ElevatorSwitch").Delay(0).Add(Switch(skin, "", {"MakeElevator", "MakeSteel"}).Name("Switch"));
  level.RandomSafe("Safe1", SafeSteps(3, 4), "SafeMix");
  // Columns 1 and 5 of the top row are free in the picture; the bombs take columns 0 and 6 beside
  // them.
  level.Put({1, 0}, discoBall);
  level.Put({5, 0}, discoBall);
  // Only b brings a piece with it. The e and x cells are just named, so that MakeElevator and
  // MakeSteel have a place to put theirs once a switch runs them.
  level.Picture({"b.....b",
                 ".......",
                 "..e.e..",
                 ".......",
                 "x.....x",
                 "x.....x",
                 "x.....x",
                 "x.....x"}, {{"b", "_Bombs", Bomb(40)}, {"e", "_Elevators"}, {"x", "_Steel"}});
  level.GetGem(2, "Chest");
}

// Lasers for masts, over a hull of coverage.
LEVEL(SetSail, .title = "Set Sail!", .hiddenScreen = "GameScreen_PirateDay", .spins = 6, .gems = 5,
      .stars = {150000, 445000, 890000}) {
  // A key of several letters covers the cells of each of them. The r in both top corners thus
  // counts for _MissingSquares as well as for _MissingReels, while a # is only a missing square.
  // The hull is 5 + 5 + 3 = 13 cells.
  level.Picture({"r#...#r",
                 "#.....#",
                 "#..v..#",
                 "#v...v#",
                 "#.....#",
                 ".ccccc.",
                 "#ccccc#",
                 "##ccc##"}, {{"#r", "_MissingSquares"}, {"r", "_MissingReels"}, {"v", "_Lasers"}, {"c", "_Hull"}});
  level.MissingReels("_MissingReels");
  level.MissingSquares("_MissingSquares");
  // Each laser is handed the name of the very mix that it comes from, so the mix and this string
  // have to stay the same.
  level.Mix("LaserSpawn").Each({1, 2, 3, 4, 5}, Laser(kDown, "LaserSpawn", "LaserV").Name("Laser"));
  level.Put("_Lasers", "LaserSpawn");
  level.Put("_Hull", Coverage(2));
  level.ClearPatterns();
}

// The storm takes every chest that isn't down in fifteen moves.
LEVEL(RedPlanet, .hiddenScreen = "GameScreen_RedPlanetDay", .spins = 6, .gems = 4, .features = "hasLasers hasCoverage",
      .stars = {250000, 350000, 700000}) {
  // The lasers stand in columns 0 and 6, which have no slots, and point across rows 4 and 5 into
  // the middle of the board.
  level.Picture({"##...##",
                 "#...c.#",
                 ".cc....",
                 ".cc....",
                 "h...c.h",
                 "h.....h",
                 "#.....#",
                 "##...##"}, {{"#", "_Missing"}, {"h", "_Lasers"}, {"c", "_Craters"}});
  const PieceData chest = Chest().Specials(Specials::Treasure | Specials::Tornado).TurnsToVanish(15);
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  // The three ones add up to the three chests of the goal, so a change to either number should be
  // weighed against the other.
  level.Placement(chest.SkinVariant("MarsChest"), {1, 1, 1});
  level.Placement(Barrel().ExtraHits(1).SkinVariant("MarsBoulder"), {1, 1, 1, 1, 2, 1, 2, 1, 3, 1, 3, 1, 1, 4});
  level.Put("_Lasers", level.LaserMix("LaserH", kAcross, {1, 2, 3, 4}, "LaserH"));
  level.Put("_Craters", Coverage(1));
  level.GetGem(3, "Chest");
}

// Three chests lie in a shrine whose doors are torches, and more of them between and in the targets below it.
LEVEL(OldArtifacts, .hiddenScreen = "GameScreen_OldRock", .spins = 3, .gems = 3,
      .features = "hasTotems hasTargets hasVineGenerators hasTornadoes hasChests",
      .stars = {2000000, 9000000, 18000000}, .oneMoreSpin = false) {
  // The c cells already hold four chests, three in row 3 and one at column 3 of row 6, which is as
  // many as the goal wants. Those from the two locked gifts are to spare. The r only marks column
  // 3 as the one without a slot, and o keeps the cell under the shrine's floor empty at the start.
  level.Picture({"...g...",
                 ".......",
                 ".......",
                 "..ccc..",
                 ".......",
                 "...o...",
                 ".t.c.t.",
                 "s..r..s"},
                {{"t", "_Targets", LockedGift("ChestMix").SkinVariant("LockedGift_Jungle").ExtraHits(2)},
                 {"g", "_Vines", VineGenerator().TurnsToVanish(34)}, {"c", "_Treasure", Chest()},
                 {"s", "_Stone", Stone(2)}, {"o", "_Blank", Nothing}, {"r", "_Reel"}});
  level.MissingReels("_Reel");
  // In a multiplying mix the weight is a factor: 0.66 makes wilds in the slots about a third
  // rarer, and 1 would change nothing.
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(0.66));
  level.Mix("ChestMix").Delay(0).Add(Chest().Name("Chest"));
  // The totems build a shrine open at the top: walls in columns 1 and 5 from row 0 to row 3, and a
  // floor in row 4 from column 2 to column 4. The three chests of row 3 rest on that floor. The
  // corners at columns 1 and 5 of row 4 are left for the torches, so these cells must be moved
  // together.
  level.Totems(ByNumber, {{{1, 0}, "End", 4, 3}, {{1, 1}, "Line", 2, 2}, {{1, 2}, "Line", 2, 2},
                          {{1, 3}, "End", 2, 1}});
  level.Totems(ByNumber, {{{2, 4}, "End", 3, 4}, {{3, 4}, "Line", 1, 2}, {{4, 4}, "End", 1, 1}});
  level.Totems(ByNumber, {{{5, 0}, "End", 4, 4}, {{5, 1}, "Line", 2, 2}, {{5, 2}, "Line", 2, 2},
                          {{5, 3}, "End", 2, 1}});
  level.Torches({{{1, 4}, 1}, {{5, 4}, 1}});
  level.GetGem(4, "Chest");
}

// The mess is heaped in the lower half, and what has to go is the coverage beneath it, not the
// pieces themselves.
LEVEL(CleanYourRoom, .title = "Clean Your Room!", .hiddenScreen = "GameScreen_CleanYourRoomDay", .spins = 5, .gems = 5,
      .features = "hasCoverage hasCrates hasStones hasGiftBoxes hasSafes", .stars = {700000, 2000000, 4000000}) {
  // The key k1g lays coverage under the crates, the single-hit rock and the gift, five cells in
  // all, in addition to the pieces these letters bring. The rocks marked 2 have none under them,
  // so they may stay when the level is won.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...k...",
                 "..kgk..",
                 "...1..2",
                 ".....22"},
                {{"k", "_Crate", Crate()}, {"1", "_Stones1", Rock(1)}, {"2", "_Stones2", Rock(3)},
                 {"g", "_Gifts", Stone(2).SpawnTypes("WildMix")}, {"k1g", "_Pattern", Coverage(2)}});
  // Again a factor, here for a third more wilds than the slots would have.
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(1.33));
  level.Mix("Superwild Mix").Add(SuperWild().Name("Superwild"));
  level.Mix("WildMix").Add(Gem(Wild).Name("Wild"));
  // The safe goes on the same cell as this coverage, in the bottom left corner. As the goal is to
  // clear the coverage, this corner has to be worked on too, and the superwild from the safe comes
  // along the way.
  level.Put({0, 7}, Coverage(4));
  PutCasinoSafe(level, {0, 7}, SafeSteps(3, 5), "Superwild Mix");
  level.ClearPatterns();
}

// The key to the vaults comes when no stone is left, and torches are stones.
LEVEL(TheTalesOfRillane, .title = "The Tales of Rillane", .hiddenScreen = "GameScreen_WorldBookDay", .spins = 6,
      .gems = 5, .features = "hasMissingReels hasCrates hasStones hasBedrock hasTorches",
      .stars = {100000, 800000, 1600000}) {
  // True once fewer than one stone is on the board. At the start there are six: the two rocks of
  // the picture and the four torches in the corners.
  const EventData noStones = Population("less", 1, {With(Specials::Stone)});
  level.MissingReels("Reel_0_6_Large");
  // The event runs the entry Key, which puts a piece of Key Mix at column 3 of row 4. The delay of
  // -1 then turns the driver off; otherwise a board that stays without stones could go on asking
  // for keys.
  level.Mix("EventPatternDriver").Event(noStones.Cooldown(-1).NewDelay(-1).Patterns("Key"));
  // Matching the key runs RemoveBedrock1, and that entry puts Nothing on the two vault cells. This
  // is how the vaults go, so the entry's name and this one must agree.
  level.Mix("Key Mix").Delay(0).Add(VaultKey(Yellow).MatchPatterns("RemoveBedrock1").Name("Key"));
  for (const char* mix : {"Gem1", "Gem2"}) {
    // Each of the two mixes gives one yellow gem and is then turned off by its new delay of -1.
    // Two mixes therefore make two yellow gems, and from then on the slots fall through to
    // NormalReelMix.
    level.Mix(mix).Delay(0).InOrder().Event(EmitCount(1).NewDelay(-1).Reset()).Each({Yellow}, PieceData().Weight(11));
  }
  // Five colours at 11 and the wild at 2 make 57, so about one slot in 28 is wild.
  level.Mix("NormalReelMix").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Weight(11)).Each({Wild}, PieceData().Weight(2));
  // The order is the order of choice: a mix further back is used only when those before it are
  // turned off.
  level.ReelMixes({"Gem1", "Gem2", "NormalReelMix"});
  level.Entry("RemoveBedrock1", "_Vaults", Nothing);
  level.Entry("Key", {3, 4}, "Key Mix").AddPieces();
  level.Picture({".yyyyy.",
                 ".......",
                 "..k.k..",
                 "..s.s..",
                 ".......",
                 ".......",
                 "...v...",
                 ".yyvyy."},
                {{"k", "_Crates", Crate()}, {"s", "_Stones", Rock(1)},
                 {"v", "_Vaults", Steel("BedRock_Vault").Icon("Icon_GemYellow_Vault")}, {"y", "_Yellow"}});
  // The torches stand in columns 0 and 6, which have no slots. The yellow gems drawn next to each
  // corner give matches a way to reach them.
  level.Torches({{{0, 0}, 2}, {{0, 7}, 2}, {{6, 0}, 2}, {{6, 7}, 2}});
  level.Put("_Yellow", Gem(Yellow));
  // The driver may have turned itself off by then, so a delay of 0 turns it on again for the end
  // game.
  level.EndGame().Mix("EventPatternDriver").Delay(0);
  level.GemsRemain("Vault");
}

// Rings turn up on anything that flies, ticks or spreads.
LEVEL(ChaosChaos, .title = "Chaos, Chaos!", .hiddenScreen = "GameScreen_Chaos", .spins = 5, .gems = 4,
      .features = "hasPatternGems hasBombs hasBarrels hasWingedGems hasIce hasLava hasVines",
      .stars = {150000, 900000, 1800000}) {
  // Nine rings are there from the start, three each on ice, vines and wings; the lava has none.
  // The other eleven of the goal's twenty must come from the bombs, the barrels and whatever else
  // brings them during play.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".w.w.w.",
                 "i.....v",
                 "iilllvv"},
                {{"i", "_Ice", Ice().Ringed()}, {"l", "_Lava", Lava()}, {"v", "_Vines", Vines().Ringed()},
                 {"w", "_Wings", Wings().Ringed()}});
  // 15 is 1111 in binary, which makes four match flags, and AnyOneMatchFlag settles on one of them
  // for each bomb.
  level.Placement(Bomb(15).MatchFlags(15).AnyOneMatchFlag().Ringed(), {1}, true);
  level.Placement(Barrel().Ringed(), {2, 1}, true);
  level.GetGem(20, "Ring");
}

// No slot reaches the chests' columns; the lasers in the barrels do.
LEVEL(Asterism, .hiddenScreen = "GameScreen_AstroDay", .spins = 6, .gems = 5,
      .features = "hasLinks hasMissingSquares hasChests hasBarrelsOfFun", .stars = {500000, 1400000, 2800000}) {
  level.Picture({".......",
                 "bb...gg",
                 ".......",
                 "pp...rr",
                 "#.....#",
                 "#y...o#",
                 "#y...o#",
                 "##...##"},
                {{"#", "_Missing"}, {"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"},
                 {"r", "_RedStarstones"}, {"y", "_YellowStarstones"}, {"o", "_OrangeStarstones"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_1_5_6_Large");
  level.Mix("BarrelMix").Delay(0).Each({1, 2, 3, 4, 5}, Laser(kAcross, "").Name("Laser"));
  // The star stands for the name of the colour: Blue looks for the pattern _BlueStarstones. Each
  // colour in the list thus needs a pattern of that name in the picture.
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow, Orange}, "* Link", "_*Starstones");
  level.Put("Corners_Top_Large", Chest().SkinVariant("MarsChest"));
  // What a matched barrel leaves comes from BarrelMix, and that is a laser that fires across. This
  // is what carries a match from the middle columns out to the sides.
  level.Placement(AnyGem(31).Specials(Specials::ColorBarrels).IsGemSpawner().SpawnTypes("BarrelMix"), {1, 1});
  level.EndGame().Mix("BarrelMix").Delay(0).Add(Laser(0, "", "LaserH").Color(Green).Name("Laser"));
  level.GemsRemain("Chest");
}

// The lamp is reached only by matches that begin beside the tower.
LEVEL(Lighthouse, .hiddenScreen = "GameScreen_LighthouseDay", .spins = 7, .gems = 5,
      .features = "hasMissingReels hasSteelGlass hasTorches hasStones hasSteel", .stars = {100000, 600000, 1200000}) {
  level.MissingReels("Reel_2_3_4_Large");
  level.SteelGlass("_Glass");
  // The torch at column 3 of row 1 has glass to its left, to its right and above it, and a stone
  // below. It also stands in one of the three columns without slots.
  level.Torches({{{3, 1}, 1}});
  level.Picture({".ggggg.",
                 "..g.g..",
                 "..sss..",
                 "...s...",
                 "..sss..",
                 "..sss..",
                 "..xxx..",
                 ".xxxxx."}, {{"s", "_Stone", Stone(2)}, {"x", "_Steel", Steel()}, {"g", "_Glass"}});
  level.GemsRemain("Torch");
}

// Three bands of starstones make up the rocket, and its nose is the chest.
LEVEL(RocketShip, .hiddenScreen = "GameScreen_Chaos", .spins = 6, .gems = 4,
      .features = "hasLinks hasJailedSquares hasMissingSquares hasMissingReels", .stars = {250000, 600000, 1200000}) {
  level.Picture({"###.###",
                 "##...##",
                 "#.bbb.#",
                 "#.....#",
                 "#jgggj#",
                 "#.....#",
                 ".jpppj.",
                 ".#...#."}, {{"#", "_Missing"}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"j", "_Jails"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // With no fourth argument the patterns are the plain colour names, _Blue, _Green and _Purple, as
  // the picture has them.
  PutStarstones(level, {Blue, Green, Purple}, "*Link");
  level.Put("_Jails", Jail().ExtraHits(0));
  // The only cell of the top row that isn't missing. All three bands of starstones cross this
  // column below it, so the chest has them in its way down.
  level.Put({3, 0}, Chest());
  level.GetGem(1, "Chest");
}

// Twenty rocks fill the sides and the floor, but purple gems are what counts.
LEVEL(Minerals, .hiddenScreen = "GameScreen_CollectRocksDay", .spins = 4, .gems = 4,
      .features = "hasBarrels hasMissingReels hasStones", .stars = {100000, 450000, 900000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "X.....X",
                 "X.....X",
                 "XX...XX",
                 "XX.X.XX",
                 "XXXXXXX"}, {{"X", "_Stones", Rock(2)}});
  level.MissingReels("Reel_0_6_Large");
  level.GoalTargets(Purple);
  // Both barrel lists are read side by side: in their second place each gives one, so a boulder
  // and a plain barrel come together there.
  level.Placement(Barrel().SkinVariant("MarsBoulder"), {1, 1, 1});
  level.Placement(Barrel(), {0, 1, 0});
  level.GetGem(30, "Purple");
}

// Balloons are made at the bottom and have crates and glass above them on their way up.
LEVEL(SoaringBalloons, .hiddenScreen = "GameScreen_BalloonsAroundTheWorldDay", .spins = 9, .gems = 5,
      .features = "hasBalloons hasCrates hasSteelGlass", .stars = {1000000, 1250000, 2500000}) {
  level.Picture({"ggg.ggg",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".kk.kk.",
                 ".......",
                 ".mmmmm."}, {{"m", "_Makers", FlippedMaker("Balloon")}, {"k", "_Crates", Crate()}, {"g", "_Glass"}});
  const PieceData burst = Balloon().Bursting(Specials::HorizontalSplash);
  level.SteelGlass("_Glass");
  // Plain balloons have a weight of 5 and those that burst keep the default weight. Both kinds
  // have a delay of 0, so the makers can use the mix from the start.
  level.Mix("Balloon")
      .Delay(0)
      .Each({1, 2, 3, 4, 5}, burst.Name("* Balloon Horizontal"))
      .Each({1, 2, 3, 4, 5}, Balloon().Name("* Balloon").Weight(5));
  // A delay of -1 turns the mix off, so the end game gets no new balloons from it.
  level.EndGame().Mix("Balloon").Delay(-1);
  // The two kinds of balloon have different names, so they are counted by their coat, which they
  // share.
  level.GetGem(50, "Balloon").Filter(WithCoat(Specials::Balloon));
}

// Four groups of three starstones lie along a diagonal, while barrels that take an extra hit get
// in between.
LEVEL(AsteroidBelt, .hiddenScreen = "GameScreen_Chaos", .spins = 3, .gems = 5, .features = "hasLinks hasBarrels",
      .stars = {30000, 880000, 1760000}) {
  level.Picture({".......",
                 ".....rr",
                 "....p.r",
                 "...pp..",
                 "..gg...",
                 "b.g....",
                 "bb....."}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"r", "_Red"}});
  level.Placement(Barrel().ExtraHits(1), {1, 1, 1, 1, 1, 1, 1, 1}, true);
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  level.GemsRemain("Starstone");
}

// A matched barrel comes back blue, then red again.
LEVEL(RepeatingYourself, .spins = 5, .gems = 6, .features = "hasSteel hasFences hasBarrelsOfFun hasPortals",
      .stars = {10000, 900000, 1650000}) {
  // This piece is a pattern for both barrels: the blue one below is the same piece with another
  // colour and the other mix. Each names the mix of the other, and that closes the circle.
  const PieceData red = Gem(Red).Specials(Specials::ColorBarrels).SpawnTypes("SpawnBlueBarrel");
  level.MissingSquares("_Missing");
  level.Placement(Barrel(), {1, 1, 1, 1, 1, 1, 1}, true);
  level.Mix("SpawnRedBarrel").Add(red.Name("RedBarrel"));
  level.Mix("SpawnBlueBarrel").Add(red.Color(Blue).SpawnTypes("SpawnRedBarrel").Name("BlueBarrel"));
  level.Picture({".......",
                 ".......",
                 ".......",
                 "#######",
                 "#######",
                 ".......",
                 "bbbbbbb",
                 "bbbbbbb"}, {{"b", "_Barrels", red}, {"#", "_Missing"}});
  // Rows 3 and 4 are missing, so only the portals feed the lower part. Each column comes out one
  // further right, 0 into 1 and so on, and the modulo brings column 6 back to 0.
  for (int x = 0; x < 7; ++x) level.Portal(Point(x, 2), Point((x + 1) % 7, 5), "1");
  // Only 14 barrels lie on the board, so the goal of 100 depends on matched ones coming back. The
  // filter takes the flag that both colours have, not one of the names.
  level.GetGem(100, "Barrel").Filter(With(Specials::ColorBarrels)).Verb("");
}

// Seventeen vines ring the free middle, while fifty green gems are to be found.
LEVEL(Rainforest, .hiddenScreen = "GameScreen_Land38", .spins = 7, .gems = 4, .features = "hasVines hasMissingSquares",
      .stars = {5000, 800000, 1300000}, .boosts = 5) {
  level.Picture({"#vv.vv#",
                 "vv...vv",
                 "v.....v",
                 ".......",
                 ".......",
                 "v.....v",
                 "#v...v#",
                 "##vvv##"}, {{"v", "_Vines", Vines()}, {"#", "_Missing"}});
  level.Set("tricks", FindGlobal("TricksDefault"));
  level.MissingSquares("_Missing");
  level.GoalTargets(Green, 13, 12);
  level.GetGem(50, "Green").Filter(Gem(Green).CancelSpecials(0));
}

// Three spins only, but special pieces come in from five lists at once.
LEVEL(AstralChaos, .hiddenScreen = "GameScreen_Chaos", .spins = 3, .gems = 6,
      .features = "hasLinks hasBombs hasFloorBombs", .stars = {15000, 200000, 400000}, .oneMoreSpin = false) {
  // Each colour has one pair of starstones, and the two already lie side by side. The picture
  // leaves out the bottom row, as a picture need not be as tall as the board.
  level.Picture({".......",
                 ".bb..g.",
                 ".....g.",
                 ".......",
                 ".......",
                 ".r.....",
                 ".r..pp."}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"r", "_Red"}});
  const PieceData any = AnyGem(63);
  // Read place by place, the five lists give 1+1+1+1+1 = 5 pieces, then 0+1+1+2+2 = 6, then
  // 0+1+1+1+3 = 6. The bombs' list climbs by one each time, so later places are mostly bombs.
  level.Placement(any.Specials(Specials::AreaSplash), {1, 0, 0, 0, 0});
  level.Placement(any.Specials(Specials::HorizontalSplash), {1, 1, 1, 1, 1});
  level.Placement(any.Specials(Specials::VerticalSplash), {1, 1, 1, 1, 1});
  level.Placement(any.Specials(Specials::FloorBomb), {1, 2, 1, 2, 1, 2, 1, 2, 1, 2, 1, 2, 1, 2, 1, 2, 1});
  level.Placement(Bomb(10).MatchFlags(63).AnyOneMatchFlag(), {1, 2, 3, 4, 5, 6, 7, 8, 9, 10});
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  level.GemsRemain("Starstone");
}
