// The levels of the year's feasts, each on the play screen of its occasion.
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Safes.h"
#include "App/Scripts/Levels/Starstones.h"

// Describes one level per block: the heading has the fixed numbers, and the body fills the board,
// the mixes that pieces are drawn from, and the goal. Pictures give names to groups of cells, by
// column and then row from the top left, and may put pieces on them at once. Mixes, entries and
// patterns find each other by name alone, so a name has to be spelled alike wherever it is used. A
// switch sets off entries by such names, and `EndGame` replaces what should behave otherwise once
// the play is over.
MODULE(Levels_Events)

namespace {

// For orange gems on a board of five colours, which only a wild can match.
void FirstSpinWild(Level& level) {
  // The event waits for one piece and then sets the delay to -1, so the mix gives a single wild.
  level.Mix("FirstSpinWild").Delay(0).Event(EmitCount(1).NewDelay(-1)).Add(Gem(Wild).Name("Wild"));
  // The wild's mix stands before the usual one, which supplies the reels after it.
  level.ReelMixes({"FirstSpinWild", "ReelDefaultMix"});
}

}  // namespace

LEVEL(LightsInTheSky, .hiddenScreen = "GameScreen_NewYear", .spins = 6, .gems = 4,
      .features = "hasCoverage hasSteel hasMissingReels hasMissingSquares", .stars = {200000, 900000, 1800000}) {
  level.Picture({"#c...c#",
                 "ccc.ccc",
                 ".c.c.c.",
                 "..ccc..",
                 "...c...",
                 "x.....x",
                 "x.x...x",
                 "xxx.xxx"}, {{"x", "_Roofs", Steel()}, {"c", "_Lights", Coverage(3)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  // The reels go with the two missing corners at the top of columns 0 and 6.
  level.MissingReels("Reel_0_6_Large");
  level.ClearPatterns();
}

// Each flip of the switch lets the makers favour the next of the safes' three colours, and empties the board for it.
LEVEL(MardiGras, .hiddenScreen = "GameScreen_MardiGras", .spins = 3, .gems = 5,
      .features = "hasMakers hasSafes hasSwitches", .stars = {250000, 400000, 800000}) {
  // The dot at {3, 2} is the place of the switch, and the top row is that of the makers. Like the
  // safes, they are left out of "_Clear", or clearing the colours would take them away too.
  level.Picture({".......",
                 "ooooooo",
                 "ooo.ooo",
                 "ooooooo",
                 "ooooooo",
                 "ooooooo",
                 "oSoSoSo",
                 "ooooooo"}, {{"S", "_Safes"}, {"o", "_Clear"}});
  const PieceData gem = PieceData().Name("*Gem");
  // A flip does two things: it sets off the entries for `color`, and it puts a switch from the mix
  // of `next` in the old one's place.
  const auto toggle = [](const std::string& color, const std::string& next) {
    return Switch("Switch1_Toggle", "Switch" + next, {"Makers" + color, "ClearColors"});
  };
  level.ReelPieceMix()
      .Each({Blue}, gem)
      .Each({Green, Purple}, gem.Weight(2))
      .Each({Red}, gem)
      .Each({Yellow}, gem.Weight(2))
      .Add(Gem(Wild).Name("Wild").Weight(0.25));
  level.Supply("placeOneBalloon", "PatternSet_RandomSpot_Bottom", "Balloons", 0);
  level.Mix("Balloons").Delay(0).Each({Green, Purple, Yellow}, Balloon().Name("*Balloon"));
  level.Mix("MakerMixDefault").Each({Purple}).Each({Blue, Green, Red, Yellow}, gem);
  // The favoured colour has weight 11 and is left out of the second list, where the other four
  // keep their usual weight. The next two mixes follow the same pattern.
  level.Mix("MakerMixPurple").Each({Purple}, PieceData().Weight(11)).Each({Blue, Green, Red, Yellow}, gem);
  level.Mix("MakerMixGreen").Each({Green}, PieceData().Weight(11)).Each({Blue, Purple, Red, Yellow}, gem);
  level.Mix("MakerMixYellow").Each({Yellow}, PieceData().Weight(11)).Each({Blue, Green, Purple, Red}, gem);
  level.Mix("Chest").Add(Chest().Name("Treasure Chest"));
  level.Entry("ClearColors", "_Clear", Nothing).Filter(With(0));
  const std::string ring[] = {"Green", "Purple", "Yellow"};
  for (int i = 0; i < 3; ++i) {
    const std::string mix = "Switch" + ring[i], makers = "Makers" + ring[i];
    // The remainder closes the ring: Green leads to Purple, Purple to Yellow, and for Yellow (2 +
    // 1) % 3 is 0, which leads back to Green.
    level.Mix(mix).Add(toggle(ring[i], ring[(i + 1) % 3]).Name(mix));
    level.Entry(makers, "Row_0_Large", Maker("MakerMix" + ring[i])).AddPieces();
    // In the end game the switch names its own mix as the next and sets off no entries, so a flip
    // changes nothing more.
    level.EndGame().Mix(mix).Add(Switch("Switch1_Toggle", mix).Name("SwitchNone1"));
    level.EndGame().Entries(List{Table{{"entryName", makers}}});
  }
  const Value colors = List{Green, Purple, Yellow};
  PutCasinoSafe(level, "_Safes", {colors, colors, colors, colors}, "Chest");
  level.Put("Row_0_Large", Maker("MakerMixDefault"));
  level.Put({3, 2}, toggle("Yellow", "Purple"));
  // The picture has three safes, at columns 1, 3 and 5 of row 6, and each is filled from the mix
  // "Chest"; the goal needs all three.
  level.GetGem(3, "Chest");
}

LEVEL(SummerDay, .hiddenScreen = "GameScreen_Summer", .spins = 5, .gems = 6,
      .features = "hasCoverage hasVines hasStones", .stars = {50000, 300000, 600000}) {
  // The legend gives pieces as well as names, so the picture alone sets the board. The sun has 3 +
  // 5 + 5 + 3 = 16 covered cells.
  level.Picture({".......",
                 "..ccc..",
                 ".ccccc.",
                 ".ccccc.",
                 "..ccc..",
                 ".......",
                 "v.....v",
                 "vvs.svv"},
                {{"c", "_Sun", Coverage(1)}, {"v", "_Vines", Vines().Color(Green)}, {"s", "_Stones", Rock(1)}});
  level.ClearPatterns();
}

// What leaves the left half at the bottom falls on into the right one.
LEVEL(SunnyDay, .hiddenScreen = "GameScreen_Summer", .spins = 8, .gems = 5,
      .features = "hasPortals hasMissingSquares hasMissingReels hasCoconuts", .stars = {100000, 700000, 1400000}) {
  // Column 3 is missing from top to bottom and splits the board. The left half keeps rows 0 to 6
  // and the right half rows 1 to 7, which the portals below count on.
  level.Picture("_Missing", {"...XXXX",
                             "...X...",
                             "...X...",
                             "...X...",
                             "...X...",
                             "...X...",
                             "...X...",
                             "XXXX..."});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3_Large");
  // Each entrance is the lowest cell of a left column, and its exit the highest cell four columns
  // on: {0, 6} leads to {4, 1}, and {2, 6} to {6, 1}.
  for (const Point entrance : {Point{0, 6}, Point{1, 6}, Point{2, 6}}) {
    level.Portal(entrance, {entrance.x + 4, 1}, "Yellow");
  }
  // The name given here is the one that the goal of 50 counts, so the two must agree.
  level.AddToBoardPieceMix().Add(Gem(Yellow).Name("Yellow").Weight(25));
  level.GoalTargets(Yellow);
  level.Mix("SuperWildsMix").Delay(0).Add(SuperWild().Name("Super Wild"));
  level.Placement(Coconut("SuperWildsMix"), {1});
  level.GetGem(50, "Yellow");
}

LEVEL(BurstsOfLight, .title = "Bursts of Light", .hiddenScreen = "GameScreen_July4", .spins = 5, .gems = 5,
      .features = "hasLinks hasLockedGifts hasAmber hasMissingSquares", .stars = {1000000, 2750000, 5500000}) {
  // The pattern is named before the picture below draws it.
  level.MissingSquares("_Missing");
  MixData bursts = level.Mix("BurstsMix");
  // Three bursts for each of five colours make 15 entries. The plain gems that follow have weight
  // 2, and the obstacles 0.5 each.
  for (const int color : {1, 2, 3, 4, 5}) {
    bursts.Each({color}, With(Specials::HorizontalSplash).Name("Horizontal Splash "))
        .Each({color}, With(Specials::VerticalSplash).Name("Vertical Splash "))
        .Each({color}, With(Specials::AreaSplash).Name("Area Splash "));
  }
  bursts.Each({1, 2, 3, 4, 5}, PieceData().Weight(2))
      .Add(Barrel().Name("Boulder").Weight(0.5))
      .Add(Crate().Name("Crate").Weight(0.5))
      .Add(Rock(1).Name("Stone").Weight(0.5));
  level.Mix("WildMix").Add(SuperWild().Name("SuperWild"));
  // The four colours belong to the patterns "_Stars1" to "_Stars4" of the picture; a fifth would
  // need a "_Stars5" there.
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_Stars#");
  level.Picture({"#mmmmm#",
                 ".......",
                 "1.....2",
                 "1.....2",
                 ".......",
                 "3.....4",
                 "3.....4",
                 "#.....#"},
                {{"m", "_Makers", Maker("BurstsMix")}, {"#", "_Missing"}, {"1", "_Stars1"}, {"2", "_Stars2"},
                 {"3", "_Stars3"}, {"4", "_Stars4"}});
  level.Put({3, 5}, LockedGift("WildMix"));
  // Same value as in `FirstSpinWild` after its one wild: the makers give nothing more in the end
  // game.
  level.EndGame().Mix("BurstsMix").Delay(-1);
  level.GetGem(100, "Burst");
}

LEVEL(Pyrotechnics, .hiddenScreen = "GameScreen_July4", .spins = 7, .gems = 4,
      .features = "hasLinks hasBalloons hasMakers hasMissingSquares", .stars = {1000000, 2000000, 4000000}) {
  // Only the upper four rows are drawn. Each kind of link has three cells in a small triangle,
  // such as {3, 0}, {2, 1} and {4, 1}.
  level.Picture({"...1...",
                 "..1.1..",
                 ".2...3.",
                 "2.2.3.3"}, {{"1", "_Links"}, {"2", "_Links2"}, {"3", "_Links3"}});
  level.MissingSquares("Corners_Top_Large");
  level.Mix("Balloons").Delay(0).Each({1, 2, 3, 4}, Balloon().Name("* Balloon").Weight(6));
  level.Starstones("RedLink", Blue, "_Links");
  level.Starstones("GreenLink", Green, "_Links2");
  level.Starstones("PurpleLink", Purple, "_Links3");
  level.Put("Row_7_Large", FlippedMaker("Balloons"));
  level.EndGame().Mix("Balloons").Delay(-1);
  level.GemsRemain("Starstone");
}

// A pumpkin with torches for eyes and teeth.
LEVEL(JackOLantern, .title = "Jack-O-Lantern", .hiddenScreen = "GameScreen_Halloween", .spins = 4, .gems = 5,
      .features = "hasTorches hasOrangeGems", .stars = {130000, 790000, 1580000}) {
  FirstSpinWild(level);
  // A torch is a place and the stage it starts at. The four places are the dots in rows 3 and 6 of
  // the picture, so a torch that moves needs its dot moved as well.
  level.Torches({{{2, 3}, 1}, {{4, 3}, 2}, {{2, 6}, 1}, {{4, 6}, 3}});
  level.Picture({"bbbggbb",
                 "bbbgbbb",
                 "booooob",
                 "oo.o.oo",
                 "ooooooo",
                 "ooooooo",
                 "oo.o.oo",
                 "booooob"},
                {{"o", "_Oranges", Gem(Orange)}, {"b", "_Blues", Gem(Blue)}, {"g", "_Greens", Gem(Green)}});
  level.GemsRemain("Torch");
}

// The chest lies in the gift between the torches.
LEVEL(CreepyCarousel, .hiddenScreen = "GameScreen_Halloween", .spins = 7, .gems = 5,
      .features = "hasTorches hasGiftBoxes hasChests hasStones hasBarrels hasOrangeGems",
      .stars = {200000, 1250000, 2500000}) {
  // The weights 12, 6 and 6 make half of these gifts boulders, a quarter crates and a quarter
  // stones.
  level.Mix("GiftMix1")
      .Delay(0)
      .Add(Barrel().Name("Boulder").Weight(12))
      .Add(Crate().Name("Crate").Weight(6))
      .Add(Rock(1).Name("Stone").Weight(6));
  level.Mix("GiftMix2").Delay(0).Add(Chest().Name("Chest"));
  FirstSpinWild(level);
  // The torches stand above, left, right and below {3, 3}, where the gift with "GiftMix2" goes. No
  // other mix here holds a chest, and the goal asks for one.
  level.Torches({{{3, 2}, 1}, {{2, 3}, 2}, {{4, 3}, 1}, {{3, 4}, 3}});
  level.Picture({".......",
                 "..ooo..",
                 ".oo.oo.",
                 "oo...oo",
                 ".oo.oo.",
                 "..ooo..",
                 ".......",
                 "g.g.g.g"}, {{"g", "_Gifts", GiftBox("GiftMix1", "Spooky", 2).IsGemSpawner()}, {"o", "_Oranges"}});
  level.Put({3, 3}, GiftBox("GiftMix2", "Spooky", 2).IsGemSpawner());
  // The legend names the orange cells without a piece, so this line has to fill them.
  level.Put("_Oranges", Gem(Orange));
  level.GetGem(1, "Chest");
}

// Two makers pour bursts into a horn, one every other move.
LEVEL(Cornucopia, .hiddenScreen = "GameScreen_MothersDay", .spins = 7, .gems = 6,
      .features = "hasCoverage hasMakers hasMissingSquares hasMissingReels", .stars = {800000, 1650000, 3300000}) {
  // Both horns' mixes share this shape: area bursts in all six colours, and line bursts in six
  // colours whose direction is the parameter, twelve entries in all. `Reset` starts the count
  // again after each piece, so the pause of 2 keeps returning.
  const auto burstMix = [&](const char* mix, board::Specials line, const char* name) {
    level.Mix(mix)
        .Delay(0)
        .Event(EmitCount(1).NewDelay(2).Reset())
        .Each({4, 5, 6, 1, 2, 3}, With(Specials::AreaSplash).Name("*A"))
        .Each({4, 5, 6, 1, 2, 3}, With(line).Name(name));
    level.EndGame().Mix(mix).Delay(-1);
  };
  level.MissingSquares("Cornicopia_Missing");
  level.MissingReels("Reel_0_6_Large");
  burstMix("BurstMix1", Specials::HorizontalSplash, "*H");
  burstMix("BurstMix2", Specials::VerticalSplash, "*V");
  level.Put({2, 0}, Maker("BurstMix1"));
  level.Put({4, 0}, Maker("BurstMix2"));
  // Nine cells in the middle are covered. The names in the legend are those that `MissingSquares`
  // was given above, and must keep the same spelling.
  level.Picture({"#.....#",
                 "#.....#",
                 "#.ccc.#",
                 "#.ccc.#",
                 "#.ccc.#",
                 "##....#",
                 "##....#",
                 "####..."}, {{"c", "Cornicopia_Cloudy", Coverage(5)}, {"#", "Cornicopia_Missing"}});
  level.ClearPatterns();
}

// Three flips bring three torches each, and wall the switch in until they burn. The fourth turns all gems into rings.
LEVEL(Menorah, .hiddenScreen = "GameScreen_Hanukkah", .spins = 5, .gems = 4,
      .features = "hasTorches hasSwitches hasSteel hasSteelGlass hasPatternGems", .stars = {200000, 1750000, 3500000}) {
  // The four cells enclose {3, 3}, the place of the switch, on all its sides.
  level.Picture("_Steel", {".......",
                           ".......",
                           "...X...",
                           "..X.X..",
                           "...X..."});
  const char* skin = "JapanSwitch_Toggle";
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(0.75));
  level.SteelGlass({3, 3});
  // In the first round the second and third torch wait until the first one burns.
  const EventData firstBurns = Population("equals", 1, {PieceData().Icon("Icon_TotemRight1")});
  level.Mix("EventPatternDriver").Event(firstBurns.Patterns({"Torch2", "Torch3"}).Cooldown(-1).NewDelay(-1));
  // The switch put on the board sets off the first torch and the steel and turns into "Switch1",
  // which brings torches 4 to 6, then "Switch2" with 7 to 9, then "Switch3", which sets off the
  // rings and stays itself.
  level.Mix("Switch1").Add(Switch(skin, "Switch2", {"Torch4", "Torch5", "Torch6", "Steel"}).Name("next switch"));
  level.Mix("Switch2").Add(Switch(skin, "Switch3", {"Torch7", "Torch8", "Torch9", "Steel"}).Name("next switch"));
  level.Mix("Switch3").Add(Switch(skin, "Switch3", "Rings").Name("next switch"));
  level.Entry("Steel", "_Steel", Steel()).AddPieces();
  level.Entry("RemoveSteel", "_Steel", Nothing);
  // Three torches to a round, in order. {3, 5} occurs in the second and the third round, which
  // works because the rounds follow one another.
  const Torch torches[] = {{{3, 0}, 1}, {{5, 7}, 1}, {{1, 7}, 1}, {{2, 5}, 1}, {{3, 5}, 3},
                           {{4, 5}, 2}, {{1, 1}, 1}, {{3, 5}, 1}, {{5, 3}, 3}};
  for (int i = 0; i < 9; ++i) {
    // For i = 4 this is "Torch2_stage3": 4 % 3 + 1 is 2, and the fifth torch starts at 3. Its
    // entry is called "Torch5", the name that "Switch1" sets off.
    const std::string mix = "Torch" + std::to_string(i % 3 + 1) + "_stage" + std::to_string(torches[i].start);
    level.Entry("Torch" + std::to_string(i + 1), torches[i].place, mix).AddPieces();
  }
  level.Entry("Rings", "FullBoardLarge", Ring()).Filter(With(0));
  for (const char* torch : {"Torch1", "Torch2", "Torch3"}) level.TotemMixes("Torch", 4, torch, 1);
  // "RemoveSteel" is the entry above that empties the steel's cells, which frees the switch for
  // the next flip.
  level.TotemDriver(1, 3, "RemoveSteel");
  level.Put({3, 3}, Switch(skin, "Switch1", {"Torch1", "Steel"}));
  // In the end game the last switch no longer sets off "Rings".
  level.EndGame().Mix("Switch3").Add(Switch(skin, "Switch3").Name("next switch"));
  level.GetGem(8, "Ring");
}

LEVEL(RoastingChestnuts, .hiddenScreen = "GameScreen_Christmas", .spins = 5, .gems = 5,
      .features = "hasTorches hasIce hasCoconuts", .stars = {200000, 850000, 1700000}) {
  // The legend only names the cells; the `Put` calls below fill them. The picture ends at row 6
  // and leaves row 7 to the crates.
  level.Picture({"ggggggg",
                 "g.a.a.g",
                 ".......",
                 ".......",
                 "...r...",
                 "..rrr..",
                 ".rrrrr."}, {{"a", "_Acorns"}, {"r", "_Fire"}, {"g", "_Green"}});
  level.Mix("Red Mix").Delay(0).Add(Gem(Red).Name("RedArea"));
  // Two of the torches stand right below the acorns, at {2, 2} and {4, 2}, and the others at the
  // two edges of the same row, all on cells that the picture leaves free.
  level.Torches({{{2, 2}, 1}, {{4, 2}, 2}, {{0, 2}, 1}, {{6, 2}, 3}});
  level.Put("_Acorns", Coconut("Red Mix").SkinVariant("Acorn"));
  level.Put("Row_7_Large", Crate());
  level.Put("_Fire", Gem(Red));
  level.Put("_Green", Gem(Green));
  level.GemsRemain("Acorn");
}
