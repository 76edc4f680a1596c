// Land 85: gift boxes, and the torches, balloons and cobwebs around them.
#include "App/Scripts/Levels/Recipes.h"

// Builds the levels of one land, one LEVEL block each: a block names cells, lays pieces on them,
// fills the mixes that gifts and makers draw from, and ends with its goal. Cells, mixes and
// entries meet by string alone, so a name must be spelled alike throughout a level; the compiler
// cannot catch a slip. A legend with a third part lays that piece at once, while one with two
// parts just names cells for later calls. Coordinates are {column, row} from 0 at the top left, so
// {3, 7} is the middle of the bottom row. Number lists in mixes run from 1 to the level's .gems.
MODULE(Levels_Land85)

namespace {

// Holds the look of the land's gifts in one place, so callers choose just the mix and the extra
// hits. The mix goes in by name: some levels fill it before they make the gift, others after.
PieceData Gift(const std::string& mix, int extraHits = 0) { return GiftBox(mix, "Spooky", extraHits); }

// Torches are stones as gifts are, so the goal knows the gifts by what is in them.
void OpenGiftsAmongTorches(Level& level) {
  // Five equal weights of 2 make a total of 10, so each colour has one chance in five.
  level.Mix("Normal Mix").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Weight(2));
  level.Put("_Gifts", Gift("Normal Mix", 2).IsGemSpawner());
  // The filter must name the same mix as the gifts above. If one is renamed without the other, the
  // goal no longer finds the gifts.
  level.GemsRemain("Gift").Filter(PieceData().SpawnTypes("Normal Mix"));
}

}  // namespace

LEVEL(Unwrapping, .spins = 3, .gems = 5, .features = "hasGiftBoxes", .stars = {50000, 650000, 1300000}) {
  level.Picture({".......",
                 ".......",
                 "..X.X..",
                 "...X...",
                 "..XXX..",
                 "..XXX.."}, {{"X", "_Gifts", Gift("Area Bursts", 2).IsGemSpawner()}});
  // The gifts in the picture above already ask for this mix by name. The five entries share one
  // weight, so no colour is favoured.
  level.Mix("Area Bursts")
      .Delay(0)
      .Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("Horizontal Burst ").Weight(3));
  level.GemsRemain("Gift");
}

LEVEL(Illuminate, .spins = 6, .gems = 6, .features = "hasTorches hasMissingSquares",
      .stars = {200000, 500000, 1000000}) {
  level.MissingSquares("Row_0_7_Large");
  // The middle torch stands three rows above the outer two, which are in the first and last
  // columns.
  level.Torches({{{0, 6}, 1}, {{3, 3}, 1}, {{6, 6}, 2}});
  level.GemsRemain("Torch");
}

// Each gift lies in a nest of four torches.
LEVEL(NestledGifts, .spins = 7, .gems = 5, .features = "hasTorches hasMissingSquares hasMissingReels",
      .stars = {400000, 1250000, 2500000}) {
  // Each gift's four torches are placed by hand around it, so moving a gift here means moving its
  // torches below as well.
  level.Pattern("_Gifts", {{2, 2}, {4, 6}});
  // The cells left of, above, right of and below the gift at {2, 2}. The next call does the same
  // for {4, 6}.
  level.Torches({{{1, 2}, 4}, {{2, 1}, 3}, {{3, 2}, 2}, {{2, 3}, 2}});
  level.Torches({{{4, 5}, 2}, {{3, 6}, 3}, {{5, 6}, 3}, {{4, 7}, 4}});
  OpenGiftsAmongTorches(level);
}

LEVEL(AroundTheCorner, .spins = 10, .gems = 5, .features = "hasTorches hasMissingSquares hasMissingReels",
      .stars = {100000, 2000000, 4000000}) {
  level.Picture({"-.....-",
                 "-.....-",
                 "-.....-",
                 ".......",
                 ".......",
                 ".......",
                 "...-...",
                 ".gg-gg."}, {{"-", "_Missing"}, {"g", "_Gifts"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Row 6, columns 1, 2, 4 and 5: each torch stands right above one of the four gifts, with the
  // missing column 3 between the pairs.
  level.Torches({{{5, 6}, 1}, {{4, 6}, 1}, {{1, 6}, 2}, {{2, 6}, 2}});
  OpenGiftsAmongTorches(level);
}

// The makers give one gift with a chest at a time, and none while four chests are on their way.
LEVEL(BlockedDescent, .spins = 10, .gems = 5, .features = "hasMakers hasTorches hasGiftBoxes hasStones",
      .stars = {500000, 900000, 1800000}) {
  // With the torches below, these fill the bottom row but for column 3: torch, stone, torch, free,
  // torch, stone, torch.
  level.Pattern("_Stones", {{1, 7}, {5, 7}});
  const PieceData gems = PieceData().Name("Gem").Weight(3);
  // The mix starts at delay 0 and a new delay of -1 stops it. After one gift EmitCount stops it;
  // once no piece holding "Chests" is left, the count is 0, less than 1, and the delay goes to 1
  // for the next gift. Four chests on the board are more than 3 and stop it too.
  level.Mix("MakerMix1")
      .Delay(0)
      .Add(Gift("Chests", 1).Name("Gift Box"))
      .Event(Population("less", 1, PieceData().SpawnTypes("Chests")).NewDelay(1).Cooldown(1))
      .Event(Population("greater", 3, PieceData().HasSpecials(Specials::Treasure)).NewDelay(-1))
      .Event(EmitCount(1).NewDelay(-1));
  level.Mix("MakerMix2").Delay(0).Each({1, 2, 3, 4, 5}, gems);
  level.Mix("Chests").Delay(0).Add(Chest().Name("Treasure"));
  // The whole top row draws on both mixes, so gems from the second can still come while the first
  // is stopped.
  level.Put("Row_0_Large", Maker({"MakerMix1", "MakerMix2"}));
  level.Torches({{{6, 7}, 1}, {{4, 7}, 1}, {{0, 7}, 2}, {{2, 7}, 2}});
  level.Put("_Stones", Rock(2));
  // Same mix name, other content: in the end game the makers' first mix holds plain gems in place
  // of gifts.
  level.EndGame().Mix("MakerMix1").Delay(0).Each({1, 2, 3, 4, 5}, gems);
  // Four is also the count at which the makers stop giving gifts, by the "greater", 3 event above.
  // Change the two together, or the makers may stop short of the goal.
  level.GetGem(4, "Chest");
}

// A bomb, a boulder or a burst gem: each about as likely as the others.
LEVEL(MysteryGift, .spins = 4, .gems = 4, .features = "hasTorches hasMissingSquares hasMissingReels",
      .stars = {350000, 2000000, 4000000}) {
  level.MissingReels("Reel_0_6_Large");
  // The bombs add up to 4 x 3.25 = 13 and the boulder has 12. The burst gems are three kinds in
  // four colours, twelve entries without a weight, which at 1 apiece make 12. Adding a colour or a
  // kind shifts this balance, so the weights must be worked out again.
  level.Mix("Gift Mix")
      .Delay(0)
      .Each({1, 2, 3, 4}, Bomb(15).Name("Bomb ").Weight(3.25))
      .Add(Barrel().Name("Boulder").Weight(12))
      .Each({1, 2, 3, 4}, With(Specials::HorizontalSplash).Name("Horizontal Splash "))
      .Each({1, 2, 3, 4}, With(Specials::VerticalSplash).Name("Vertical Splash "))
      .Each({1, 2, 3, 4}, With(Specials::AreaSplash).Name("Area Splash "));
  level.Torches({{{0, 0}, 1}, {{6, 0}, 1}, {{0, 7}, 2}, {{6, 7}, 2}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 "..XXX.."}, {{"X", "_Gift", Gift("Gift Mix", 2).IsGemSpawner()}});
  // The torches in the four corners are the goal. The six gifts only supply the means, so none of
  // them has to be opened.
  level.GemsRemain("Torch");
}

LEVEL(HotAirWeballoons, .spins = 7, .gems = 5, .features = "hasCoverage hasBalloons hasTorches hasMakers",
      .stars = {500000, 1750000, 3500000}) {
  level.Cobwebs();
  // Gems take 5 x 5 = 25 of the weight. The five balloons have none set, so at 1 apiece about one
  // piece in six is a balloon.
  level.Mix("MakerMix")
      .Delay(0)
      .Each({1, 2, 3, 4, 5}, PieceData().Name("Gem").Weight(5))
      .Each({1, 2, 3, 4, 5}, Balloon().Bursting(Specials::AreaSplash).Name("AreaBurstBalloon"));
  level.Put("Row_7_Large", FlippedMaker("MakerMix"));
  // The two upper torches stand on the ends of the second cobweb row drawn below; the two lower
  // ones have no cobweb under them at the start.
  level.Torches({{{1, 1}, 1}, {{5, 1}, 3}, {{1, 5}, 2}, {{5, 5}, 2}});
  level.Picture({"..XXX..",
                 ".XXXXX.",
                 "..XXX..",
                 ".......",
                 "...X..."}, {{"X", "_Cobweb", Coverage()}});
  // A second Put on the same cells adds to what lies there, so the makers stay. This marks their
  // row as closed to the spreading cobwebs, which the goal wants cleared.
  level.Put("Row_7_Large", PieceData().SpreadingPatternsDeadzones());
  level.ClearPatterns();
}

// The cobwebs start under a row of gifts, whose balloons burst.
LEVEL(PopTheWeb, .spins = 6, .gems = 5, .features = "hasCoverage hasBalloons hasTorches hasStones hasGiftBoxes",
      .stars = {100000, 800000, 1600000}) {
  level.Pattern("_Stones", {{2, 6}, {4, 6}});
  level.Cobwebs();
  level.Mix("GiftMix").Delay(0).Each({1, 2, 3, 4, 5}, Balloon().Bursting(Specials::AreaSplash).Name("BurstBalloon"));
  level.Put("Row_7_Large", Gift("GiftMix", 1));
  // The stones take columns 2 and 4 and the torches 1, 3 and 5, so the row above the gifts is open
  // only at its two ends.
  level.Put("_Stones", Rock(1));
  SharedTorches(level, 1, {{{1, 6}, 1, 2}, {{3, 6}, 1, 2}, {{5, 6}, 1, 2}});
  // Goes onto the gift row as a further layer: the gifts laid above stay, and each of the seven
  // cells gets cobweb of strength 2.
  level.Put("Row_7_Large", Coverage(2));
  level.ClearPatterns();
}

// The only cobweb starts under the lower torch.
LEVEL(DiggingThrough, .spins = 6, .gems = 4,
      .features = "hasCoverage hasBalloons hasTorches hasCrates hasStones hasBarrels",
      .stars = {750000, 4000000, 8000000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "XX...XX",
                 "XXXXXXX",
                 "..XXX.."}, {{"X", "_Gifts", Gift("GiftMix", 1)}});
  level.Cobwebs();
  // Balloons are rare here: four entries at 1 apiece against 3 x 10 for crate, stone and boulder,
  // so 4 in 34, or about one gift in eight. There are fourteen gifts to find them in.
  level.Mix("GiftMix")
      .Delay(0)
      .Each({1, 2, 3, 4}, Balloon().Bursting(Specials::AreaSplash).Name("AreaBurstBalloon"))
      .Add(Crate().Name("Crate").Weight(10))
      .Add(Rock().Name("Stone").Weight(10))
      .Add(Barrel().Name("Boulder").Weight(10));
  level.Torches({{{3, 0}, 2}, {{3, 7}, 2}});
  // The same cell as the lower torch, right below the middle gift of the lowest gift row.
  level.Put({3, 7}, Coverage());
  level.ClearPatterns();
}

LEVEL(WrapCracklePop, .title = "Wrap, Crackle, Pop!", .spins = 3, .gems = 4,
      .features = "hasMissingSquares hasBalloons hasTorches hasGiftBoxes hasChests",
      .stars = {500000, 850000, 1700000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "g..g..g",
                 ".b...b.",
                 ".......",
                 "-..-..-"}, {{"-", "_Missing"}, {"g", "_Gifts"}, {"b", "_Balloons"}});
  // Without diagonal moves each column feeds itself. That matters in columns 0, 3 and 6, where a
  // gift, a torch and a missing square stand one below the other.
  level.Property("gemsMoveDiagonally", false);
  level.MissingSquares("_Missing");
  level.Mix("GiftMix").Delay(0).Add(Chest().Name("Chest"));
  level.Placement(AnyGem(15).Specials(Specials::VerticalSplash), {0, 3, 5, 7, 10});
  level.Put("_Gifts", Gift("GiftMix", 1));
  level.Put("_Balloons", Balloon().Bursting(Specials::HorizontalSplash | Specials::AreaSplash));
  level.Torches({{{0, 6}, 2}, {{3, 6}, 2}, {{6, 6}, 2}});
  // Three gifts, each from a mix with nothing but a chest, give just the three chests asked for.
  // Taking away a gift would put the goal out of reach.
  level.GetGem(3, "Chest");
}

// Bursting balloons rise to the cobwebs of the top row, three of which lie under torches.
LEVEL(BlockedAscent, .spins = 7, .gems = 5, .features = "hasMissingSquares hasBalloons hasTorches hasGiftBoxes",
      .stars = {200000, 950000, 1900000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "-m-m-m-"}, {{"m", "_Makers", FlippedMaker("MakerMix")}, {"-", "_Missing"}});
  level.Cobwebs();
  level.MissingSquares("_Missing");
  // This mix holds nothing but gifts, and the gifts draw from "GiftMix" in turn, so a balloon is
  // two steps away from its maker.
  level.Mix("MakerMix").Delay(0).Add(Gift("GiftMix").Name("Gift"));
  level.Mix("GiftMix")
      .Delay(0)
      .Each({1, 2, 3, 4, 5}, Balloon().Bursting(Specials::AreaSplash).Name("AreaBurstBalloon"))
      .Each({1, 2, 3, 4, 5}, Balloon().Bursting(Specials::VerticalSplash).Name("VerticalBurstBalloon"));
  // Columns 1, 3 and 5, the same as the makers', so a balloon that rises straight up ends below a
  // torch.
  level.Torches({{{1, 0}, 3}, {{3, 0}, 3}, {{5, 0}, 3}});
  level.Put("Row_0_Large", Coverage());
  // Covers the makers and the missing squares between them, so that the cobwebs cannot spread into
  // the bottom row.
  level.Put("Row_7_Large", PieceData().SpreadingPatternsDeadzones());
  level.ClearPatterns();
}

// The one balloon is in the last gift, below layers that get harder and harder.
LEVEL(BallOne, .spins = 8, .gems = 4, .features = "hasMissingSquares hasBalloons hasTorches hasGiftBoxes",
      .stars = {250000, 1000000, 2000000}) {
  level.Picture({".......",
                 ".......",
                 "ggggggg",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "--...--"}, {{"g", "_Gifts", Gift("GiftMix1")}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  // The rows of gifts use these in order from the top: crates in row 2, stones in row 4, tougher
  // stones in row 6, and the balloon at {3, 7}. The gifts toughen too, with 0, 0, 1 and 2 extra
  // hits.
  level.Mix("GiftMix1").Delay(0).Add(Crate().Name("Crate"));
  level.Mix("GiftMix2").Delay(0).Add(Rock(1).Name("Stone"));
  level.Mix("GiftMix3").Delay(0).Add(Rock(2).Name("Stone"));
  level.Mix("GiftMix4").Delay(0).Add(Balloon().Color(Wild).Name("WildBalloon"));
  level.Put("Row_4_Large", Gift("GiftMix2"));
  level.Put("Row_6_Large", Gift("GiftMix3", 1));
  level.Put({3, 7}, Gift("GiftMix4", 2));
  // Two sets of three torches, one in each gap between the gift rows. The last part of each entry
  // names that torch, so it must differ across both calls.
  level.Totems({{{0, 3}, "Torch", 4, 2, "Torch1a"},
                {{3, 3}, "Torch", 4, 2, "Torch2a"},
                {{6, 3}, "Torch", 4, 2, "Torch3a"}});
  level.Totems({{{1, 5}, "Torch", 4, 2, "Torch1b"},
                {{3, 5}, "Torch", 4, 2, "Torch2b"},
                {{5, 5}, "Torch", 4, 2, "Torch3b"}});
  level.GetGem(1, "Balloon");
}

// The side path

// A gift that is not opened in time blows away.
LEVEL(TurbulentGifts, .spins = 8, .gems = 5,
      .features = "hasMakers hasTornadoes hasGiftBoxes hasBalloons hasMissingSquares",
      .stars = {50000, 550000, 1100000}) {
  level.MissingSquares("Row_0_Large");
  // Shared by the makers' mix and the starting row. Being const, it is not changed by the calls
  // chained to it below, so a name or flag given in one use does not reach the other.
  const PieceData gift = Gift("Make Balloons", 1).TurnsToVanish(4);
  level.Mix("Make Gifts").Delay(0).Add(gift.Name("Gift Box"));
  AddInColors(level.Mix("Make Balloons").Delay(0), 5, "*Balloon", Balloon());
  level.Put("Row_7_Large", FlippedMaker("Make Gifts"));
  level.Put("Row_6_Large", gift.IsGemSpawner());
  // The starting row has seven gifts, so at one balloon a gift at least three more must come from
  // the makers, even if none blows away.
  level.GetGem(10, "Balloon").Filter(WithCoat(Specials::Balloon));
}

LEVEL(NarrowCorridor, .spins = 8, .gems = 4,
      .features = "hasMissingReels hasMissingSquares hasTorches hasCoverage hasStones hasSteel",
      .stars = {300000, 1250000, 2500000}) {
  level.Cobwebs();
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Torches({{{1, 7}, 1}, {{1, 0}, 1}, {{5, 7}, 2}, {{5, 0}, 2}});
  level.Picture({".......",
                 ".......",
                 "..111..",
                 ".#o2o#.",
                 ".#o2o#.",
                 "..111..",
                 "..111..",
                 ".1...1."},
                {{"1", "_Pattern1", Coverage(1)}, {"2", "_Pattern2", Coverage(2)}, {"#", "_Steel", Steel()},
                 {"o", "_Stone"}});
  // Added on top of the steel the picture laid, so that cobwebs cannot spread into those cells.
  level.Put("_Steel", PieceData().SpreadingPatternsDeadzones());
  level.Put("_Stone", Rock(1));
  level.ClearPatterns();
}

// Few of the gifts hold a balloon.
LEVEL(TorchCoverup, .title = "Torch Cover-up", .spins = 8, .gems = 4,
      .features = "hasBalloons hasTorches hasGiftBoxes hasMakers", .stars = {1000000, 2000000, 4000000}) {
  level.Pattern("_Makers", {{1, 7}, {3, 7}, {5, 7}});
  level.Mix("MakerMix").Delay(0).Add(Gift("GiftMix").Name("Gift"));
  // At 1 for each entry without a weight, the total is 4 + 0.5 + 2 + 4 + 4 = 14.5. Balloons have 4
  // of it, about 28 percent, so the five of the goal take some 18 gifts on average.
  level.Mix("GiftMix")
      .Delay(0)
      .Each({1, 2, 3, 4}, Balloon().Name("Balloon"))
      .Add(Lava().Name("Lava").Weight(0.5))
      .Add(Rock(1).Name("Stone").Weight(2))
      .Each({1, 2, 3, 4}, Bomb(10).Name("BombGem"))
      .Each({1, 2, 3, 4}, Amber().Name("AmberGem"));
  level.Put("_Makers", FlippedMaker("MakerMix"));
  level.Torches({{{0, 2}, 1}, {{2, 5}, 1}, {{4, 5}, 3}, {{6, 2}, 3}});
  // Declared again for the end game with no piece in it, so no gift is added there.
  level.EndGame().Mix("MakerMix").Delay(0);
  level.GetGem(5, "Balloon");
}

// All gifts look alike, but some are the steel walls of a maze. The others leave blue gems.
LEVEL(HiddenMaze, .spins = 5, .gems = 4, .features = "hasGiftBoxes hasSteel", .stars = {50000, 1000000, 2000000}) {
  // Kept in a variable so that the loop can go on adding to the same mix. The four entries are all
  // blue and differ only in name.
  MixData blues = level.Mix("GiftMix1").Delay(0);
  for (const char* name : {"Gem1", "Gem2", "Gem3", "Gem4"}) blues.Add(Gem(Blue).Name(name));
  level.Mix("GiftMix2").Delay(0).Add(Steel().Name("Steel"));
  level.Picture({".......",
                 ".......",
                 ".......",
                 "g#ggg#g",
                 "g#g#g#g",
                 "ggg#ggg",
                 "g#ggg#g"},
                {{"g", "_Gifts1", Gift("GiftMix1").IsGemSpawner()}, {"#", "_Gifts2", Gift("GiftMix2").IsGemSpawner()}});
  // Counts both kinds of gift, the 20 with blue gems and the 8 with steel, so the player has to
  // uncover the walls as well.
  level.GemsRemain("Gift");
}

// Four switches, each in a gift that the one before brings.
LEVEL(BossBattle, .spins = 6, .gems = 4, .features = "hasGiftBoxes hasSwitches hasTorches hasBombs hasBalloons",
      .stars = {1000000, 2000000, 4000000}) {
  // The common part of all four switches; each mix adds the entries its switch sets off. A mix's
  // own "Gift" entry brings the next switch: "Gift1" holds "Switch2", "Gift2" holds "Switch3" and
  // "Gift3" holds "Switch4", which brings no further gift.
  const PieceData next = Switch("Switch1_Toggle", "").Name("next switch");
  level.Mix("Switch1").Add(next.MatchPatterns({"Stones1", "Steel1", "Gift1"}));
  level.Mix("Switch2").Add(
      next.MatchPatterns({"Clear1", "Torch1", "Torch3", "Stones2", "Steel2", "Balloons1", "Gift2"}));
  // "ClearBombs" stands ahead of "Balloons2". The other way round it could take the new balloons
  // away with the old, since both have a countdown.
  level.Mix("Switch3").Add(
      next.MatchPatterns({"ClearBombs", "Clear2", "Torch4", "Torch5", "Stones3", "Steel3", "Balloons2", "Gift3"}));
  level.Mix("Switch4").Add(next.MatchPatterns("Clear3").SpawnTypes("Switch4"));

  level.Entry("Gift1", {3, 4}, Gift("Switch2")).AddPieces();
  level.Entry("Gift2", {3, 7}, Gift("Switch3")).AddPieces();
  level.Entry("Gift3", {3, 5}, Gift("Switch4")).AddPieces();
  level.Entry("Torch1", {2, 7}, "Torch1_stage3").AddPieces();
  level.Entry("Torch3", {4, 7}, "Torch3_stage1").AddPieces();
  level.Entry("Torch4", {1, 4}, "Torch4_stage3").AddPieces();
  level.Entry("Torch5", {5, 4}, "Torch5_stage3").AddPieces();

  // Fresh pieces, so that nothing of the old ones shows through.
  const auto lay = [&](const std::string& name, const PieceData& piece) {
    level.Entry(name, "_" + name, piece).AddPieces().ReplacePieces(true);
  };
  const PieceData balloonBomb =
      With(Specials::Balloon | Specials::Valuable).CancelSpecials(Specials::Balloon_Obstacle).TurnsToLoss(30);
  lay("Stones1", Rock());
  for (const char* name : {"Stones2", "Stones3"}) lay(name, Rock(1));
  for (const char* name : {"Steel1", "Steel2", "Steel3"}) lay(name, Steel());
  for (const char* name : {"Balloons1", "Balloons2"}) lay(name, balloonBomb);
  // The names are std::string here, not const char*, because "_" + name would otherwise add two
  // pointers, which does not compile.
  for (const std::string name : {"Clear1", "Clear2", "Clear3"}) level.Entry(name, "_" + name, Nothing);
  // Looks at the whole board but picks out pieces with a countdown, so balloons that have drifted
  // from where they were laid are found too.
  level.Entry("ClearBombs", "FullBoardLarge", Nothing).Filter(PieceData().HasCountdown());

  // The last argument puts the torches in the pairs they arrive in: 1 and 3 with the second
  // switch, 4 and 5 with the third.
  for (const char* torch : {"Torch1", "Torch3"}) level.TotemMixes("Torch", 4, torch, 1);
  for (const char* torch : {"Torch4", "Torch5"}) level.TotemMixes("Torch", 4, torch, 2);
  level.TotemDriver(1, 2);
  level.TotemDriver(2, 2);

  // Starts the chain. Nothing else on the board leads to a switch, and the goal of four needs
  // every link.
  level.Put({3, 4}, Gift("Switch1"));
  level.GetGem(4, "Switch");
}
