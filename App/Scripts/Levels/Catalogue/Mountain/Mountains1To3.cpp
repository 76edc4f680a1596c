// King of the Mountain, the first three mountains. Each has six arcs of five levels with one theme.
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Safes.h"

// Each block builds one level through calls on the level it is handed: it lays pieces on the
// board, fills the mixes that other pieces draw from, and sets the goal last. The calls find one
// another by strings alone. A Picture gives a name to the squares drawn with a letter, and a safe,
// maker or stone names the mix its contents come from, so a renamed mix or place has to be renamed
// throughout its level. Places are column, then row, counted from 0 at the top left.
MODULE(Levels_KOM)

// Fall Of Acorns

namespace {

// The coconut draws on the mix called "Mix", which the second call fills with colours 1 to 5 at no
// delay, so the two strings have to stay alike. The goal is left to the caller, since its number
// differs from level to level.
void FallingAcorns(Level& level, Node frequencies) {
  level.Placement(Coconut("Mix").SkinVariant("Acorn"), frequencies);
  level.Mix("Mix").Delay(0).Each({1, 2, 3, 4, 5});
}

}  // namespace

LEVEL(FallOfAcorns1, .spins = 9, .gems = 5, .features = "hasCoconuts", .stars = {50000, 1000000, 2000000}) {
  FallingAcorns(level, {1, 2, 1, 2, 1, 2, 1, 2});
  level.GetGem(15, "Acorn");
}

LEVEL(FallOfAcorns2, .spins = 7, .gems = 5, .features = "hasCoconuts hasMissingSquares",
      .stars = {100000, 600000, 1200000}) {
  level.MissingSquares("_Missing");
  FallingAcorns(level, {1, 1, 1, 1});
  level.GetGem(7, "Acorn");
}

// Safekeeping

LEVEL(Safekeeping1, .spins = 6, .gems = 4, .features = "hasMissingSquares hasSafes hasStones hasChests",
      .stars = {100000, 250000, 500000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_3_6_Large");
  level.Mix("Treasure Chest").Add(Chest().Name("Treasure Chest"));
  // The mix named here holds a single piece, so the one chest of the goal comes from this safe. It
  // stands straight above the topmost of the four stones.
  PutCasinoSafe(level, {3, 4}, SafeSteps(4, 4), "Treasure Chest");
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 ".......",
                 ".......",
                 "...s...",
                 "#.sss.#",
                 "##.#.##"}, {{"s", "_Stone", Rock(2)}, {"#", "_Missing"}});
  level.GetGem(1, "Chest");
}

// The safe holds the key to the vaults.
LEVEL(Safekeeping2, .spins = 6, .gems = 5, .features = "hasSafes hasBedrock", .stars = {400000, 1000000, 2000000}) {
  // Matching the key runs the entry RemoveBedrock1, which puts Nothing on the squares named
  // _Vaults, so one match opens all 13 vaults. Key, entry and picture have to agree on these two
  // names.
  level.Mix("Key").Add(VaultKey(Blue).MatchPatterns("RemoveBedrock1").Name("Key"));
  level.Entry("RemoveBedrock1", "_Vaults", Nothing);
  PutCasinoSafe(level, {3, 6}, SafeSteps(3, 5), "Key");
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "X.....X",
                 "XX...XX",
                 "XXXXXXX"}, {{"X", "_Vaults", Steel("BedRock_Vault").Icon("Icon_GemBlue_Vault")}});
  level.GemsRemain("Vault").Filter(PieceData().Icon("Icon_GemBlue_Vault"));
}

LEVEL(Safekeeping3, .board = Board::Regular, .spins = 3, .gems = 4, .features = "hasSafes hasCoverage",
      .stars = {300000, 2000000, 4000000}) {
  level.Mix("Burst Mix").Each({1, 2, 3, 4}, With(Specials::AreaSplash).Name("* Area"));
  CasinoSafeMixes(level, "Safe1", 4, 4, "Burst Mix");
  SafesInSlots(level, "Safe1", 4, 5);
  level.Put("Fill_Bottom_7", Coverage(2));
  level.ClearPatterns();
}

// Only a wave through the fence reaches the stone with the chest, and the safe holds one.
LEVEL(Safekeeping4, .spins = 4, .gems = 5, .features = "hasSafes hasSteel hasChests hasFences hasGiftBoxes",
      .stars = {50000, 450000, 900000}) {
  level.Mix("VerticalBurst").Each({1, 2, 3, 4, 5}, With(Specials::VerticalSplash).Name("VerticalBurst"));
  level.Mix("ChestMix").Add(Chest().Name("Chest"));
  PutCasinoSafe(level, {3, 4}, SafeSteps(3, 5), "VerticalBurst");
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..X.X..",
                 "..X.X..",
                 "..X.X.."}, {{"X", "_Steel", Steel()}});
  // A shaft runs down column 3 between the two steel walls: the safe in row 4, the fence in row 5,
  // the stone in row 6 and an empty square in row 7. The safe's vertical burst thus starts in line
  // with the stone.
  level.Put({3, 5}, Fence());
  level.Put({3, 6}, Stone().SpawnTypes("ChestMix"));
  level.Put({3, 7}, Nothing);
  level.GetGem(1, "Chest");
}

// A board full of blue safes, and a blue gem in the third slot to begin with.
LEVEL(Safekeeping5, .spins = 4, .gems = 4, .features = "hasMissingReels hasSafes hasLava hasMissingSquares",
      .stars = {800000, 3500000, 7000000}) {
  const auto slotMix = [&](const char* name) { return level.Mix(name).Delay(0); };
  // The mix gives one piece, and its event then sets the delay to -1, which takes it out of turn.
  // The builder is returned so that each caller can add its own pieces.
  const auto single = [&](const char* name) {
    return slotMix(name).InOrder().Event(EmitCount(1).NewDelay(-1).Reset());
  };
  const PieceData gem = PieceData().Weight(11), wild = PieceData().Weight(2);
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("Row_0_Large");
  for (const char* name : {"Gem1", "Gem2"}) single(name).Each({1, 2, 3, 4}, gem).Each({Wild}, wild);
  single("Gem3").Each({Blue}, gem);
  slotMix("NormalReelMix").Each({1, 2, 3, 4}, gem).Each({Wild}, wild);
  // The order counts: the three mixes of one piece each come first, the third of them blue, and
  // NormalReelMix, which has no such event, takes over after them.
  level.ReelMixes({"Gem1", "Gem2", "Gem3", "NormalReelMix"});
  level.Mix("SafeMix1").Each({1, 2, 3, 4}, PieceData().Name("Gem"));
  level.Mix("SafeMix2").Add(Lava().Name("Lava"));
  level.Mix("SafeMix3").Each({Wild});
  level.Picture({".......",
                 "11bbb11",
                 "1111111",
                 "1111111",
                 "2111112",
                 "2113112",
                 "2131312",
                 "2313132"}, {{"b", "_Blue", Gem(Blue)}, {"1", "_Safes1"}, {"2", "_Safes2"}, {"3", "_Safes3"}});
  // One list of steps serves all three passes and grows at the end of each, after the safe has
  // been made. Safe1 is made with the list from SafeSteps(1, 1), Safe2 with one more step and
  // Safe3 with two, so the 3s low in the middle take longest.
  const Value steps = SafeSteps(1, 1);
  for (const std::string number : {"1", "2", "3"}) {
    level.RandomSafe("Safe" + number, steps, "SafeMix" + number, kCasinoSafe);
    level.Put("_Safes" + number, "Safe" + number + "_Step0");
    steps.AsRecord().Append(List{1, 2, 3, 4});
  }
  // The picture holds 32 squares of 1, 8 of 2 and 6 of 3, 46 safes in all, so five may stay shut.
  level.GetGem(41, "Safe");
}

// Breaking Boulder

LEVEL(BreakingBoulder1, .spins = 5, .gems = 5, .features = "hasBarrels hasSteel", .stars = {10000, 200000, 400000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...1...",
                 "..121..",
                 ".12221.",
                 "x12x21x"},
                {{"1", "_Boulders1", Barrel()}, {"2", "_Boulders2", Barrel().ExtraHits(1)}, {"x", "_Steel", Steel()}});
  level.GemsRemain("Boulder").Verb("Break");
}

// Lighting Your Way

LEVEL(LightingYourWay1, .spins = 2, .gems = 5, .features = "hasTorches hasMissingReels hasMissingSquares",
      .stars = {10000, 150000, 300000}) {
  level.Picture("_Missing", {"XX.....",
                             "X......",
                             "X......",
                             "X.....X",
                             "X.....X",
                             "......X",
                             "......X",
                             ".....XX"});
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.Torches({{{5, 1}, 1}, {{1, 6}, 3}});
  level.GemsRemain("Torch");
}

// The torches are stones too, and go only when all burn.
LEVEL(LightingYourWay2, .spins = 6, .gems = 4, .features = "hasSteel hasTorches hasStones",
      .stars = {150000, 500000, 1000000}) {
  level.Torches({{{3, 4}}, {{1, 4}}, {{5, 4}}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "X.X.X.X"}, {{"X", "_Steel", Steel()}});
  // Row 4 is closed from side to side, steel on the even columns and torches on the odd ones, so
  // the stones in the three rows below are shut off until the torches go.
  level.Put("Fill_Bottom_3_Large", Rock());
  level.GemsRemain("Stone").Verb("");
}

LEVEL(LightingYourWay3, .spins = 4, .gems = 4, .features = "hasTorches hasSafes hasMissingReels hasMissingSquares",
      .stars = {100000, 1000000, 2000000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("Column_0_6_Large");
  level.Mix("Treasures").Add(Chest());
  level.Torches({{{3, 2}}, {{2, 3}}, {{4, 3}}, {{3, 4}}});
  PutCasinoSafe(level, {3, 3}, SafeSteps(5, 4), "Treasures");
  level.GetGem(1, "Chest");
}

LEVEL(LightingYourWay4, .spins = 6, .gems = 4, .features = "hasStones hasTorches",
      .stars = {175000, 1000000, 2000000}) {
  // The digit is the layer, and the loop below makes it the strength, from Rock(1) outside to
  // Rock(3) in the middle of the bottom row. The loop puts the names together from
  // LightingYourWay3_Layer and the digit, so they have to match those given here. The gap at
  // column 3, row 6 is for the last torch.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...1...",
                 "..121..",
                 ".12.21.",
                 "1233321"},
                {{"1", "LightingYourWay3_Layer1"}, {"2", "LightingYourWay3_Layer2"}, {"3", "LightingYourWay3_Layer3"}});
  level.Torches({{{3, 1}}, {{1, 4}}, {{5, 4}}, {{3, 6}}});
  for (int layer = 1; layer <= 3; ++layer) {
    level.Put("LightingYourWay3_Layer" + std::to_string(layer), Rock(layer));
  }
  level.GemsRemain("Torch");
}

LEVEL(LightingYourWay5, .spins = 6, .gems = 4, .features = "hasTorches hasMakers",
      .stars = {500000, 2000000, 4000000}) {
  const PieceData gem = PieceData().Weight(3), bomb = FloorBomb().Name("Bomb");
  level.Mix("MakerMix").Delay(0).Each({1, 2, 3, 4}, gem).Add(Chest().Name("Treasure")).Each({1, 2, 3, 4}, bomb);
  // Each torch stands straight below a maker, in columns 0, 2, 4 and 6, and so in the way of what
  // the maker gives.
  level.Torches({{{0, 1}, 3}, {{2, 1}, 3}, {{4, 1}, 3}, {{6, 1}, 3}});
  level.Picture({"m.m.m.m",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "ss...ss"}, {{"m", "_Makers", Maker("MakerMix")}, {"s", "_Stone", Rock(2)}});
  level.EndGame().Mix("MakerMix").Delay(0).Each({1, 2, 3, 4}, gem);
  level.GetGem(5, "Chest");
}

// Spider Silk

namespace {

// Coverage serves as the web: one layer goes on the squares of the place, and ClearPatterns makes
// its removal the goal. In the levels below, the place is a name that Picture has drawn before the
// call. Its squares may hold other pieces as well, as the stones of SpiderSilk2 do.
void SweepCobwebs(Level& level, Place place) {
  level.Cobwebs();
  level.Put(place, Coverage(1));
  level.ClearPatterns();
}

}  // namespace

LEVEL(SpiderSilk1, .board = Board::Normal, .spins = 8, .gems = 6, .features = "hasMissingSquares",
      .stars = {100000, 1000000, 2000000}) {
  level.Picture("_Cobweb", {"......",
                            ".X..X.",
                            "..XX..",
                            "..XX..",
                            ".X..X."});
  level.MissingSquares("Row_6");
  SweepCobwebs(level, "_Cobweb");
}

LEVEL(SpiderSilk2, .spins = 8, .gems = 5, .features = "hasMissingReels hasMissingSquares hasStones",
      .stars = {150000, 950000, 1900000}) {
  level.Picture({"#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#",
                 "#..s..#",
                 "#.sss.#",
                 "#.s.s.#",
                 "##...##"}, {{"s", "_Stones", Rock()}, {"#", "_Missing"}});
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  SweepCobwebs(level, "_Stones");
}

LEVEL(SpiderSilk3, .spins = 4, .gems = 4, .features = "hasTorches hasMissingReels hasMissingSquares hasSteelGlass",
      .stars = {350000, 1000000, 2000000}) {
  // A key of several letters names the squares of them all: gc gives the web seven squares, four
  // of them also under steel glass. The first torch stands on the lowest of the seven.
  level.Picture({".......",
                 ".......",
                 ".a...a.",
                 "..ggg..",
                 "..cgc..",
                 "...c...",
                 ".......",
                 "s..s..s"}, {{"g", "_Glass"}, {"a", "_Amber"}, {"s", "_Stone"}, {"gc", "_Pattern"}});
  level.SteelGlass("_Glass");
  level.Torches({{{3, 5}}, {{1, 7}}, {{5, 7}}});
  level.Put("_Amber", Amber().Bursting(Specials::VerticalSplash));
  level.Put("_Stone", Rock(1));
  SweepCobwebs(level, "_Pattern");
}

// The web hangs where there are no slots, but the bursts reach it.
LEVEL(SpiderSilk4, .spins = 3, .gems = 5, .features = "hasMissingReels hasMissingSquares hasStones",
      .stars = {250000, 1000000, 2000000}) {
  level.Picture({"....###",
                 ".....##",
                 "....ccs",
                 "....ccs",
                 "....ccs",
                 "....ccs",
                 ".....##",
                 "....###"}, {{"s", "_Stones", Rock()}, {"#", "_Missing"}, {"c", "_Cobweb"}});
  level.MissingReels("Fill_Reel_Right_3_Large");
  level.MissingSquares("_Missing");
  // The goal lies in columns 4 and 5, which have no reels. These gems carry both specials at once,
  // and the horizontal wave can run along the row into the web.
  level.Placement(AnyGem(31).Specials(Specials::HorizontalSplash | Specials::AreaSplash), {3, 2, 5});
  SweepCobwebs(level, "_Cobweb");
}
