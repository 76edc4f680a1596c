// The night sky: starstones, lasers and lava.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Starstones.h"

// Declares the levels of this land one after another, each as a LEVEL block whose header gives
// board, spins, gem colours and star values and whose body fills in level. A body draws its cells
// as a picture that turns letters into named patterns, and other calls put pieces on those
// patterns or on single cells. Where lasers are used, mixes decide which piece follows a spent
// one. The last call of each body sets the goal: GemsRemain, ClearPatterns or
// ConnectJailedStarstones. Pattern names with a leading underscore recur with different cells from
// level to level, so each picture must supply its own.
MODULE(Levels_Land56)

LEVEL(56_Arc1_1, .title = "Vulpine Clusters", .board = Board::Regular, .spins = 2, .gems = 5, .features = "hasLinks",
      .stars = {10000, 200000, 400000}) {
  // Strings run from the top row down, and cells count as {column, row} from the top left, so the
  // blue pair here is {1, 1} and {2, 1}. Regular boards are six columns wide, the default board
  // seven. Rows below the last string still exist; they just get no pattern.
  level.Picture({"......",
                 ".bb...",
                 "......",
                 "....g.",
                 "....g.",
                 ".pp..."}, {{"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"}});
  // The asterisk stands for the colour name in both strings, so Blue is set up as "Blue Link" on
  // "_BlueStarstones". Each colour in the list therefore needs a pattern of that exact spelling.
  PutStarstones(level, {Blue, Green, Purple}, "* Link", "_*Starstones");
  level.GemsRemain("Starstone");
}

// The gem that connects two starstones must be played between them.
LEVEL(56_Arc1_2, .title = "Interstellar", .spins = 5, .gems = 5, .features = "hasLinks",
      .stars = {100000, 2000000, 4000000}) {
  // A stone fills the very cell that joins each pair: blue stands at {2, 1} and {4, 1} with the
  // stone at {3, 1}. That cell is taken until the stone is gone.
  level.Picture({".......",
                 "..bsb..",
                 ".......",
                 ".g...p.",
                 ".s...s.",
                 ".g...p.",
                 "..rsr.."}, {{"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"},
                              {"r", "_RedStarstones"}, {"s", "_Stones"}});
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link", "_*Starstones");
  level.Put("_Stones", Stone(1));
  level.GemsRemain("Starstone");
}

// Each pair shares a row or a column, along which a burst from the slots can hit both.
LEVEL(FarAwayStars, .spins = 5, .gems = 5, .features = "hasLinks", .stars = {100000, 600000, 1200000}) {
  level.Picture({"..p.y..",
                 "b.....b",
                 ".......",
                 "r.....r",
                 "o.....o",
                 ".......",
                 "g.....g",
                 "..p.y.."}, {{"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"},
                              {"r", "_RedStarstones"}, {"y", "_YellowStarstones"}, {"o", "_OrangeStarstones"}});
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow, Orange}, "* Link", "_*Starstones");
  // Two directions times five colours give ten extra pieces, named by direction letter and colour.
  // Only the first element spells out std::pair, because the list takes its type from it and
  // converts the second pair of braces.
  for (const auto& [splash, prefix] : {std::pair{kAcross, "h"}, {kDown, "v"}}) {
    for (int color = Blue; color <= Yellow; ++color) {
      // prefix is a plain char pointer, so the other operand has to be a std::string for the plus
      // sign to join text.
      const std::string name = prefix + std::string(ColorName(color));
      // Red weighs 4 and the other four colours 1 each, which makes 8 per direction and 16 in all,
      // so half of the added burst weight is red.
      level.AddToReelPieceMix().Add(Gem(color).Specials(splash).Name(name).Weight(color == Red ? 4 : 1));
    }
  }
  level.AddToReelPieceMix().Add(Gem(Wild).Name("MoreWilds").Weight(3));
  level.GemsRemain("Starstone");
}

// Designated initialisers must follow the order of declaration in C++, so a new field in a header
// has to keep the sequence title, board, spins, gems, features, stars. Across these levels the
// third star value is twice the second.
LEVEL(56_Arc2_1, .title = "Stellar Layers", .board = Board::Regular, .spins = 3, .gems = 5, .features = "hasLinks",
      .stars = {25000, 900000, 1800000}) {
  level.Picture({"......",
                 ".bb...",
                 "...gg.",
                 "......",
                 ".pp...",
                 "...rr."}, {{"b", "56_2_1_BlueStarstones"}, {"g", "56_2_1_GreenStarstones"},
                             {"p", "56_2_1_PurpleStarstones"}, {"r", "56_2_1_RedStarstones"}});
  PutJailedStarstones(level, {Blue, Green, Purple, Red}, "* Link", "56_2_1_*Starstones");
  ConnectJailedStarstones(level);
}

// The chests rest on the starstones.
LEVEL(TreasureInTheStars, .title = "Treasure in the Stars", .spins = 10, .gems = 5, .features = "hasLinks hasTreasure",
      .stars = {50000, 1000000, 2000000}) {
  // Each chest stands on a column of three starstones. The green column sits one row higher than
  // the others, in rows 2 to 4 instead of 3 to 5, which lifts the middle chest to row 1. The goal
  // names the chests alone, so the starstones matter only as what holds them up.
  level.Picture({".......",
                 "...c...",
                 ".c.g.c.",
                 ".b.g.p.",
                 ".b.g.p.",
                 ".b...p."}, {{"b", "TreasureStars_BlueStarstones"}, {"g", "TreasureStars_GreenStarstones"},
                              {"p", "TreasureStars_PurpleStarstones"}, {"c", "TreasureStars_Chests"}});
  PutJailedStarstones(level, {Blue, Green, Purple}, "* Link", "TreasureStars_*Starstones");
  level.Put("TreasureStars_Chests", Chest());
  level.GemsRemain("Chest");
}

LEVEL(StarsAndClouds, .title = "Stars and Clouds", .spins = 6, .gems = 5, .features = "hasCoverage hasLinks",
      .stars = {100000, 2250000, 4500000}) {
  level.Picture({".......",
                 ".......",
                 "..s.s..",
                 ".......",
                 "..ggg..",
                 ".......",
                 "b.....p",
                 "bb...pp"}, {{"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"},
                              {"s", "_Stones"}});
  PutJailedStarstones(level, {Blue, Green, Purple}, "* Link", "_*Starstones");
  level.Put("_Stones", Stone(1));
  // The fill takes the bottom five of eight rows, 3 to 7, so all the starstones lie within the
  // covered part and the two stones in row 2 sit just above it. The goal is this coverage, not the
  // starstones.
  level.Put("Fill_Bottom_5_Large", Coverage(2));
  level.ClearPatterns();
}

// Four lasers in a ring: each fires the next.
LEVEL(LaserChain, .board = Board::Regular, .spins = 2, .gems = 5, .features = "hasCoverage hasLasers",
      .stars = {300000, 1600000, 3200000}) {
  // A laser clears its whole line in both directions, which closes the ring: the vertical one at
  // {1, 1} hits {1, 5}, that one fires along row 5 to {4, 5}, that one up column 4 to {4, 1}, and
  // that one along row 1 back to {1, 1}. Moving one laser off its row or column breaks the chain.
  level.Picture({".c..c.",
                 "cVccHc",
                 ".c..c.",
                 ".c..c.",
                 ".c..c.",
                 "cHccVc",
                 ".c..c."},
                {{"c", "_Clouds", Coverage(3)}, {"V", "_Lasers_Vert", LaserSpawner(kDown, "LaserVert")},
                 {"H", "_Lasers_Horiz", LaserSpawner(kAcross, "LaserHoriz")}});
  // The string given to a laser names the mix its successor is drawn from. Here each mix names
  // itself, so a laser keeps its direction while its colour is drawn anew from 1 to 5.
  level.Mix("LaserVert").Delay(0).Each({1, 2, 3, 4, 5}, Laser(kDown, "LaserVert").Name("Laser"));
  level.Mix("LaserHoriz").Delay(0).Each({1, 2, 3, 4, 5}, Laser(kAcross, "LaserHoriz").Name("Laser"));
  // The same mix names are filled again for the end game, this time with spent lasers, so a laser
  // fired then is not followed by another live one.
  level.EndGame().Mix("LaserVert").Delay(0).Add(SpentLaser(kDown, "LaserVert").Name("Laser").Color(Red));
  level.EndGame().Mix("LaserHoriz").Delay(0).Add(SpentLaser(kAcross, "LaserHoriz").Name("Laser").Color(Blue));
  level.ClearPatterns();
}

// A laser in every row, and at its end a starstone.
LEVEL(LaserPride, .spins = 1, .gems = 5, .features = "hasLinks hasLasers hasMissingSquares hasMissingReels",
      .stars = {200000, 1240000, 2480000}) {
  level.Picture({".......",
                 "b......",
                 "......g",
                 "r......",
                 "......y",
                 "p......",
                 "o......"}, {{"b", "_BlueStarstones"}, {"g", "_GreenStarstones"}, {"p", "_PurpleStarstones"},
                              {"r", "_RedStarstones"}, {"y", "_YellowStarstones"}, {"o", "_OrangeStarstones"}});
  // Rows 0 and 7 go, leaving rows 1 to 6 for six starstones and six lasers. The starstones stand
  // in columns 0 and 6, which have no reel.
  level.MissingSquares("Row_0_7_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("LaserHoriz").Delay(0).Each({1, 2, 3, 4, 5}, Laser(kAcross, "LaserHoriz").Name("Laser"));
  // The template is const, so each Color call below yields a recoloured piece and leaves this one
  // as it was.
  const PieceData laser = LaserSpawner(kAcross, "LaserHoriz");
  // Each laser has the colour of the starstone in its row: red at {2, 3} faces the red starstone
  // at {0, 3}. Orange is not among the five gem colours, so its row 6 gets a wild laser instead.
  level.Put({2, 3}, laser.Color(Red));
  level.Put({2, 6}, laser.Color(Wild));
  level.Put({4, 4}, laser.Color(Yellow));
  level.Put({3, 2}, laser.Color(Green));
  level.Put({4, 1}, laser.Color(Blue));
  level.Put({3, 5}, laser.Color(Purple));
  PutJailedStarstones(level, {Blue, Green, Purple, Red, Yellow, Orange}, "* Link", "_*Starstones");
  AddInColors(level.EndGame().Mix("LaserHoriz").Delay(0), 5, "*Laser", SpentLaser(kAcross, "LaserHoriz"));
  ConnectJailedStarstones(level);
}

// Every pair of starstones lies in the line of a laser.
LEVEL(LightBridges, .spins = 3, .gems = 5, .features = "hasLinks hasLasers", .stars = {250000, 3150000, 6300000}) {
  level.Picture({".......",
                 ".b...b.",
                 ".......",
                 ".......",
                 ".r.Y.r.",
                 ".....g.",
                 "p......",
                 "p....g."}, {{"Y", "_YellowLasers"}, {"b", "_BlueStarstones"}, {"g", "_GreenStarstones"},
                              {"p", "_PurpleStarstones"}, {"r", "_RedStarstones"}});
  // A LaserCycle takes the place of the mix lines that other levels write out by hand; one is
  // needed per direction, and its Spawner gives the starting piece in a chosen colour.
  const LaserCycle across(level, kAcross, "Horiz", ""), down(level, kDown, "Vert", "");
  // Position matters here, not colour. The across lasers at {3, 1} and {3, 4} span the blue and
  // the red pair, and the down lasers in columns 5 and 0 run through the green and the purple
  // pair. The down laser at {3, 6} crosses both across lasers, so one shot of it can set off two
  // bridges.
  level.Put({6, 0}, down.Spawner(Purple));
  level.Put("Spot_0_0", down.Spawner(Red));
  level.Put("_YellowLasers", across.Spawner(Yellow));
  level.Put({5, 3}, down.Spawner(Green));
  level.Put({3, 6}, down.Spawner(Blue));
  level.Put({3, 1}, across.Spawner(Blue));
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link", "_*Starstones");
  ConnectJailedStarstones(level);
}

// The lasers dig for the starstones under the gap.
LEVEL(LaserMine, .spins = 6, .gems = 5, .features = "hasLinks hasLasers hasStones hasMissingSquares",
      .stars = {100000, 680000, 1360000}) {
  // The starstones stand in columns 1, 3 and 5, walled in by rocks and cut off by the missing row
  // 4. The five lasers take columns 1 to 5, one each, so red, yellow and purple are the ones above
  // starstones: red over green, yellow over red, purple over blue.
  level.Picture({".......",
                 ".......",
                 ".R...P.",
                 ".......",
                 ".......",
                 "sssssss",
                 "sgsrsbs",
                 "sgsrsbs"}, {{"R", "_RedLaser"}, {"P", "_PurpleLaser"}, {"r", "_RedStarstones"},
                              {"g", "_GreenStarstones"}, {"b", "_BlueStarstones"}, {"s", "_Stones"}});
  level.MissingSquares("Row_4_Large");
  AddInColors(level.Mix("Lasers").Delay(0), 5, "*Laser", Laser(kDown, "Lasers"));
  const PieceData laser = LaserSpawner(kDown, "Lasers");
  level.Put("_RedLaser", laser.Color(Red));
  level.Put("Spot_3_1", laser.Color(Yellow));
  level.Put("Spot_2_3", laser.Color(Green));
  level.Put("Spot_4_3", laser.Color(Blue));
  level.Put("_PurpleLaser", laser.Color(Purple));
  PutStarstones(level, {Red, Green, Blue}, "* Link", "_*Starstones");
  level.Put("_Stones", Rock(1));
  AddInColors(level.EndGame().Mix("Lasers").Delay(0), 5, "*Laser", SpentLaser(kDown, "Lasers"));
  ConnectJailedStarstones(level);
}

LEVEL(FireTogether, .board = Board::Regular, .spins = 4, .gems = 5,
      .features = "hasLinks hasLasers hasStones hasMissingSquares", .stars = {50000, 500000, 1000000}) {
  // Each starstone stands alone in row 6, below a missing row and a row of rocks. The seven lasers
  // placed here leave no column without one; the starstones in columns 1, 3 and 4 lie under the
  // blue, the purple and the green laser.
  level.Picture({"......",
                 "......",
                 "R....R",
                 "......",
                 "......",
                 "......",
                 ".y.or."}, {{"R", "_RedLasers"}, {"y", "_YellowStarstones"}, {"o", "_OrangeStarstones"},
                             {"r", "_RedStarstones"}});
  level.MissingSquares("Row_5");
  const LaserCycle lasers(level, kDown, "Laser", "Laser");
  level.Put("_RedLasers", lasers.Spawner(Red));
  level.Put({2, 0}, lasers.Spawner(Yellow));
  level.Put({4, 1}, lasers.Spawner(Green));
  level.Put({1, 1}, lasers.Spawner(Blue));
  level.Put({3, 0}, lasers.Spawner(Purple));
  PutJailedStarstones(level, {Yellow, Orange, Red}, "* Link", "_*Starstones");
  level.Put("Row_4", Rock(1));
  ConnectJailedStarstones(level);
}

LEVEL(WireTogether, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasLinks hasLasers hasMissingSquares",
      .stars = {50000, 500000, 1000000}) {
  // Missing row 5 splits the blue and the green pair, one starstone above and one below. The blue
  // laser at {3, 3} has both blues in its column and the purple one at {5, 2} both greens. The
  // reds lie side by side in columns 0 and 1, so they take two shots, from the red laser and the
  // other purple one.
  level.Picture({".....g",
                 ".P....",
                 ".....P",
                 "......",
                 "...b..",
                 "......",
                 "rr.b.g"}, {{"P", "_PurpleLasers"}, {"b", "_BlueStarstones"}, {"g", "_GreenStarstones"},
                             {"r", "_RedStarstones"}});
  level.MissingSquares("Row_5");
  const LaserCycle lasers(level, kDown, "Laser", "Laser");
  level.Put({0, 3}, lasers.Spawner(Red));
  level.Put({2, 2}, lasers.Spawner(Yellow));
  level.Put({4, 1}, lasers.Spawner(Green));
  level.Put({3, 3}, lasers.Spawner(Blue));
  level.Put("_PurpleLasers", lasers.Spawner(Purple));
  PutStarstones(level, {Blue, Green, Red}, "* Link", "_*Starstones");
  ConnectJailedStarstones(level);
}

LEVEL(LavaValley, .spins = 2, .gems = 4, .features = "hasLava hasMissingSquares", .stars = {200000, 850000, 1700000}) {
  // A third entry in the legend puts a piece on the pattern at once, as for the lava; without it
  // the letter only names cells, and the missing squares need their own call.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "-l...l-",
                 "-ll.ll-",
                 "--lll--"}, {{"l", "_Lava", Lava()}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Lava.singular");
}

// The gems start as a rainbow.
LEVEL(RedShift, .spins = 7, .gems = 5, .features = "hasLinks hasLava", .stars = {200000, 1500000, 3000000}) {
  // Each pair of starstones flanks a row of gems in its own colour: blue around the 1s, red around
  // the 4s, yellow around the 5s. The 3s run between the bottom corners, where the purple pair
  // goes. The green row has no starstones.
  level.Picture({"l.....l",
                 ".b111b.",
                 "..222..",
                 ".r444r.",
                 ".......",
                 ".y555y.",
                 ".......",
                 ".33333."}, {{"1", "_1"}, {"2", "_2"}, {"3", "_3"}, {"4", "_4"}, {"5", "_5"}, {"b", "_Blue"},
                              {"r", "_Red"}, {"y", "_Yellow"}, {"l", "_Lava"}});
  // The pattern name is built from the number of the colour, so the digits in the picture must
  // match the values from Blue to Yellow, 1 to 5.
  for (int color = Blue; color <= Yellow; ++color) level.Put("_" + std::to_string(color), Gem(color));
  level.Starstones("Blue", Blue, "_Blue");
  level.Starstones("Purple", Purple, "Corners_Bottom_Large");
  PutStarstones(level, {Red, Yellow}, "*");
  level.Put("_Lava", Lava());
  level.GemsRemain("Starstone");
}

// A wall of starstones holds the lava back.
LEVEL(SuperHot, .spins = 6, .gems = 5, .features = "hasLinks hasLava hasMissingSquares hasMissingReels",
      .stars = {50000, 425000, 850000}) {
  // Columns 1 to 5 each have a pair of starstones directly on top of the lava, so no lava cell is
  // open from above. The outer pairs sit one row higher because the lava reaches up to row 6
  // there.
  level.Picture({"-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-b...g-",
                 "-byprg-",
                 "-lyprl-",
                 "-lllll-"}, {{"-", "_Missing"}, {"b", "_Blue"}, {"g", "_Green"}, {"y", "_Yellow"}, {"r", "_Red"},
                              {"p", "_Purple"}, {"l", "_Lava"}});
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  // Jailed and plain starstones alternate along the wall: blue, purple and green in columns 1, 3
  // and 5 are jailed, yellow and red in columns 2 and 4 are not.
  PutJailedStarstones(level, {Blue, Green}, "*");
  PutStarstones(level, {Yellow, Red}, "*");
  level.JailedStarstones("Purple", Purple, "_Purple");
  level.Put("_Lava", Lava());
  level.GemsRemain("Lava.singular");
}

LEVEL(BoilingStars, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasLinks hasLava",
      .stars = {25000, 550000, 1100000}) {
  // These calls name patterns that the picture defines only further down, so a pattern name need
  // not exist yet when a call uses it. Without a pattern argument, PutJailedStarstones falls back
  // on the underscore and the colour name.
  level.Starstones("Blue Link", Blue, "_Blue");
  PutJailedStarstones(level, {Green, Purple}, "* Link");
  level.Picture({"......",
                 "..bb..",
                 "......",
                 ".g..p.",
                 ".g..p.",
                 "......",
                 "llllll"}, {{"l", "_Lava", Lava()}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}});
  ConnectJailedStarstones(level);
}

LEVEL(Steam, .spins = 8, .gems = 5, .features = "hasCoverage hasLinks hasLava", .stars = {200000, 1200000, 2400000}) {
  // Two blue, three green and two purple starstones fill row 6 from edge to edge and seal off the
  // lava row below. The goal is the clouds in columns 1, 3 and 5.
  level.Picture({".......",
                 ".c.c.c.",
                 ".c.c.c.",
                 ".c.c.c.",
                 ".c.c.c.",
                 ".......",
                 "bbgggpp",
                 "lllllll"}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"l", "_Lava"}, {"c", "_Cloudy"}});
  PutJailedStarstones(level, {Blue, Green, Purple}, "*");
  level.Put("_Lava", Lava());
  level.Put("_Cloudy", Coverage(2));
  level.ClearPatterns();
}

LEVEL(LaserPlate, .board = Board::Regular, .spins = 3, .gems = 5, .features = "hasLockedLasers",
      .stars = {50000, 400000, 800000}) {
  // The lasers own columns 1 and 4 and rows 2 and 4. Capital C marks the four cells where two of
  // these lines cross, and these get three layers; lower-case c lies on one line only and gets
  // two. Moving a laser means redrawing both letters.
  level.Picture({"......",
                 ".V..c.",
                 ".CccCH",
                 ".c..c.",
                 "HCccC.",
                 ".c..V."}, {{"H", "_HLasers"}, {"V", "_VLasers"}, {"C", "_Patterns"}, {"c", "_Patterns2"}});
  level.Put("_HLasers", LockedLasers(level, kAcross).MatchRequirement(0));
  level.Put("_VLasers", LockedLasers(level, kDown).MatchRequirement(0));
  level.Put("_Patterns", Coverage(3));
  level.Put("_Patterns2", Coverage(2));
  level.ClearPatterns();
}

// The laser in the middle turns with every shot.
LEVEL(Quasar, .spins = 6, .gems = 6, .features = "hasLockedLasers hasLinks hasStones",
      .stars = {25000, 500000, 1000000}) {
  // The laser at {3, 4} is where column 3, with the blue and red pairs, meets row 4, with the
  // yellow and green pairs. As it turns after each shot, it takes one shot each way to hit all
  // four.
  level.Picture({"...b...",
                 "...r...",
                 ".s...s.",
                 ".......",
                 "yg...gy",
                 ".......",
                 ".s.r.s.",
                 "...b..."}, {{"b", "_BlueStones"}, {"r", "_RedStones"}, {"g", "_GreenStones"}, {"y", "_YellowStones"},
                              {"s", "_Stones"}});
  const PieceData laser = RotatingLockedLasers(level);
  // "_*Stones" reaches the coloured patterns, which hold starstones in spite of their names; plain
  // "_Stones" is a pattern of its own and receives the real stones below.
  PutStarstones(level, {Blue, Red, Green, Yellow}, "* Link", "_*Stones");
  level.Put({3, 4}, laser);
  level.Put("_Stones", Stone(3));
  level.GemsRemain("Starstone");
}

LEVEL(DistantStar, .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasLockedLasers hasLinks hasMissingSquares", .stars = {50000, 500000, 1000000}) {
  // Only {1, 0} and {4, 0} exist above the missing row 1, and each pair is split by it. The lasers
  // at {1, 6} and {4, 6} share the columns of the red and the yellow pair, so they must stay in
  // columns 1 and 4.
  level.Picture({"-r--y-",
                 "------",
                 ".r..y."}, {{"-", "_Missing"}, {"r", "_RedStones"}, {"y", "_YellowStones"}});
  level.MissingSquares("_Missing");
  const PieceData laser = LockedLasers(level, kDown);
  PutStarstones(level, {Red, Yellow}, "* Link", "_*Stones");
  level.Put({1, 6}, laser);
  level.Put({4, 6}, laser);
  level.GemsRemain("Starstone");
}

// Only the lasers reach the lava beyond the gap.
LEVEL(JumpCannon, .spins = 7, .gems = 5, .features = "hasLockedLasers hasLava hasMissingSquares hasMissingReels",
      .stars = {50000, 450000, 900000}) {
  // The three lasers stand in columns 1, 3 and 5, the same columns as the lava in rows 0 and 1,
  // and fire up across the missing row 2.
  level.Picture({"-l-l-l-",
                 "-l-l-l-",
                 "-------",
                 ".......",
                 ".......",
                 ".V...V.",
                 "...V..."},
                {{"V", "_TargetLasers", LockedLasers(level, kDown)}, {"l", "_Lava", Lava()}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.GemsRemain("Lava.singular");
}

LEVEL(StellarRotation, .spins = 3, .gems = 5, .features = "hasLockedLasers hasLinks hasMissingSquares",
      .stars = {80000, 1020000, 2040000}) {
  level.Picture({"...r...",
                 ".......",
                 "...r...",
                 ".......",
                 ".......",
                 "gg...yy",
                 ".......",
                 "..bb..."}, {{"r", "_RedStarstones"}, {"y", "_YellowStarstones"}, {"g", "_GreenStarstones"},
                              {"b", "_BlueStarstones"}});
  // Multiply scales the weight that wilds already have on the reels, here to 0.7 of it, where
  // AddToReelPieceMix would add a further entry.
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(0.7));
  const PieceData laser = RotatingLockedLasers(level);
  PutStarstones(level, {Red, Yellow, Green, Blue}, "* Link", "_*Starstones");
  // The four gems surround the laser at {3, 5}, each on the side of its own starstones: red above,
  // green to the left, yellow to the right, blue below.
  level.Put({3, 6}, Gem(Blue));
  level.Put({2, 5}, Gem(Green));
  level.Put({4, 5}, Gem(Yellow));
  level.Put({3, 4}, Gem(Red));
  level.Put({3, 5}, laser);
  level.GemsRemain("Starstone");
}

// All lasers turn with every shot.
LEVEL(MajorLasers, .spins = 7, .gems = 6, .features = "hasLockedLasers hasLasers hasCoverage",
      .stars = {200000, 1600000, 3200000}) {
  // Every cloud lies in column 1, 3 or 5 or in row 2, 4 or 6. The four lasers at the corners of
  // the inner square serve the outer lines and the locked one the middle column and row, so no
  // cloud is out of reach once the lasers have turned.
  level.Picture({".c.c.c.",
                 ".c.c.c.",
                 "cVcccVc",
                 ".c.c.c.",
                 "ccc.ccc",
                 ".c.c.c.",
                 "cVcccVc",
                 ".c.c.c."}, {{"c", "_Clouds", Coverage(2)}, {"V", "_Lasers", "LaserV"}});
  const PieceData locked = RotatingLockedLasers(level);
  // Each mix names the other one, and that makes the lasers turn: a piece from LaserV fires down
  // and is followed by one from LaserH, which fires across and is followed by one from LaserV. All
  // six gem colours are listed, to match the level's gems.
  level.Mix("LaserV").Delay(0).Each({1, 2, 3, 4, 5, 6}, Laser(kDown, "LaserH"));
  level.Mix("LaserH").Delay(0).Each({1, 2, 3, 4, 5, 6}, Laser(kAcross, "LaserV"));
  level.EndGame().Mix("LaserV").Add(SpentLaser(kDown, "LaserV"));
  level.EndGame().Mix("LaserH").Add(SpentLaser(kAcross, "LaserH"));
  level.Put({3, 4}, locked);
  level.ClearPatterns();
}

// The locked laser fires both lasers at once, and these hit all four corners.
LEVEL(56_Arc6_2, .title = "Shooting Starstones", .board = Board::Regular, .spins = 3, .gems = 5,
      .features = "hasLinks hasLasers", .stars = {25000, 150000, 300000}) {
  // The returned piece is dropped on purpose here; the call is needed for what it sets up in
  // level, the mix that the picture names as LockedLaserH.
  LockedLasers(level, kAcross);
  RandomLasers(level, "VerticalLasers", kDown, {1, 2, 3, 4, 5});
  level.JailedStarstones("Blue Link", Blue, "Corners_Top");
  level.JailedStarstones("Green Link", Green, "Corners_Bottom");
  level.Picture({"......",
                 "......",
                 "......",
                 "V.H..V",
                 "......",
                 "......",
                 ".t..t."},
                {{"V", "56_6_2_Lasers", "VerticalLasers"}, {"H", "56_6_2_LockedLasers", "LockedLaserH"},
                 {"t", "56_6_2_Steel", Steel()}});
  ConnectJailedStarstones(level);
}

// The locked laser fires the two at the edges, and only they reach the orange corners.
LEVEL(JustKeepShooting, .spins = 5, .gems = 5,
      .features = "hasMissingReels hasMissingSquares hasLasers hasLinks hasLava hasLockedLasers",
      .stars = {100000, 1800000, 3600000}) {
  level.Picture({".......",
                 "-.....-",
                 "-.bbb.-",
                 "l.....l",
                 "s.....s",
                 "V.....V",
                 "-.....-",
                 "....gg-"}, {{"-", "_MissingSquares"}, {"b", "_BlueStarstones"}, {"g", "_GreenStarstones"},
                              {"V", "_VLasers"}, {"l", "_Lava"}, {"s", "_Stones"}});
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_MissingSquares");
  LockedLasers(level, kAcross);
  RandomLasers(level, "VerticalLasers", kDown, {1, 2, 3, 4, 5});
  RandomLasers(level, "HorizontalLasers", kAcross, {1, 2, 3, 4, 5});
  level.JailedStarstones("Orange Link", Orange, "Corners_Top_Large");
  PutJailedStarstones(level, {Blue, Green}, "* Link", "_*Starstones");
  level.Put("_VLasers", "VerticalLasers");
  // This laser is fired by a chain: the locked one at {3, 5} sweeps row 5 and hits the vertical
  // laser at {0, 5}, which runs down column 0 to {0, 7}, and this one then sweeps row 7 to the
  // green pair at {4, 7} and {5, 7}.
  level.Put({0, 7}, "HorizontalLasers");
  level.Put({3, 5}, "LockedLaserH");
  level.Put("_Lava", Lava());
  level.Put("_Stones", Stone(1));
  ConnectJailedStarstones(level);
}

LEVEL(JustKeepShooting2, .title = "Just Keep Shooting 2", .spins = 7, .gems = 4,
      .features = "hasMissingReels hasMissingSquares hasLasers hasLinks hasLava hasLockedLasers",
      .stars = {200000, 720000, 1440000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_MissingSquares");
  RotatingLockedLasers(level);
  RandomLasers(level, "VerticalLasers", kDown, {1, 2, 3, 4});
  RandomLasers(level, "HorizontalLasers", kAcross, {1, 2, 3, 4});
  PutJailedStarstones(level, {Red, Purple, Blue, Green}, "* Link", "_*Starstones");
  // The two directions of the locked laser at {3, 4} do different work. Across, it fires the
  // vertical lasers in columns 0 and 6, which hold the red and the purple pair. Down, it fires the
  // horizontal lasers at {3, 1} and {3, 6}, whose rows hold the blue and the green pair.
  level.Picture({"r-...-p",
                 "-b.H.b-",
                 "-.....-",
                 "l.....l",
                 "V..K..V",
                 "-.....-",
                 "-g.H.g-",
                 "r-...-p"},
                {{"V", "_VLasers", "VerticalLasers"}, {"K", "_LockedLasers", "LockedLaserH"},
                 {"H", "_HLasers", "HorizontalLasers"}, {"l", "_Lava", Lava()}, {"-", "_MissingSquares"},
                 {"r", "_RedStarstones"}, {"p", "_PurpleStarstones"}, {"b", "_BlueStarstones"},
                 {"g", "_GreenStarstones"}});
  ConnectJailedStarstones(level);
}

// Three rings of starstones, each around the cell that connects it.
LEVEL(Overlay, .board = Board::Regular, .spins = 3, .gems = 4, .features = "hasLinks",
      .stars = {50000, 300000, 600000}) {
  // Each ring is three starstones above, left and right of one free cell: {1, 2} for blue, {4, 3}
  // for purple and {2, 5} for red.
  level.Picture({"......",
                 ".b....",
                 "b.b.p.",
                 "...p.p",
                 "..r...",
                 ".r.r.."}, {{"b", "_Blue"}, {"p", "_Purple"}, {"r", "_Red"}});
  PutStarstones(level, {Blue, Purple, Red}, "* Link");
  ConnectJailedStarstones(level);
}

LEVEL(TreasureStars2, .title = "Sky Sparkles", .spins = 3, .gems = 4,
      .features = "hasLinks hasChests hasMissingReels hasMissingSquares", .stars = {100000, 1000000, 2000000}) {
  // The chests start in the top corners, so each has two pairs in its way: green and blue in
  // column 0, red and purple in column 6.
  level.Picture({".......",
                 "gg...rr",
                 ".......",
                 ".......",
                 "b.....p",
                 "b.....p"}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"r", "_Red"}});
  level.MissingReels("Reel_0_3_6_Large");
  level.MissingSquares("Column_3_Large");
  // These bursts clear sideways, which helps in columns 0 and 6, where no reel stands.
  AddInColors(level.AddToBoardPieceMix(), 4, "h*", With(kAcross).Weight(2));
  level.JailedStarstones("Blue", Blue, "_Blue");
  level.Starstones("Green", Green, "_Green");
  level.JailedStarstones("Purple", Purple, "_Purple");
  level.Starstones("Red", Red, "_Red");
  level.Put("Corners_Top_Large", Chest());
  // The end game gets a mix of its own with the four plain colours, so the bursts added above do
  // not carry over.
  level.EndGame().BoardPieceMix().Each({Red, Blue, Green, Purple});
  level.GemsRemain("Chest");
}

// The chests must pass three pairs of starstones, each in the row of a laser.
LEVEL(SkyGlitter, .spins = 5, .gems = 4, .features = "hasLinks hasChests hasMissingReels hasMissingSquares hasLasers",
      .stars = {100000, 2500000, 5000000}) {
  level.Picture({"...-...",
                 "b..Y..b",
                 "-.....-",
                 "-.....-",
                 "p..Y..p",
                 "-.....-",
                 "-.....-",
                 "...Y..."}, {{"-", "_Missing"}, {"b", "_Blue"}, {"p", "_Purple"}, {"Y", "_Lasers"}});
  level.MissingReels("Reel_0_3_6_Large");
  level.MissingSquares("_Missing");
  AddInColors(level.AddToBoardPieceMix(), 4, "a*", With(Specials::AreaSplash).Weight(0.75));
  level.JailedStarstones("Blue", Blue, "_Blue");
  level.JailedStarstones("Green", Green, "Corners_Bottom_Large");
  level.JailedStarstones("Purple", Purple, "_Purple");
  // Yellow lies outside the four gem colours of this level, and the mix offers nothing else, so a
  // laser never shares its colour with a starstone here.
  level.Mix("LaserH").Colors({Yellow}, Laser(kAcross, "LaserH").Name("hLasers"));
  level.Put("Corners_Top_Large", Chest());
  level.Put("_Lasers", Laser(kAcross, "LaserH").Color(Yellow));
  level.EndGame().Mix("LaserH").Add(SpentLaser(kAcross, "LaserH"));
  level.EndGame().BoardPieceMix().Each({Red, Blue, Green, Purple});
  level.GemsRemain("Chest");
}

// Each pair of starstones shares a row, for the bursts that fall in later.
LEVEL(BinaryStars, .title = "Sky Fire", .spins = 5, .gems = 5,
      .features = "hasLinks hasLava hasMissingSquares hasMissingReels hasFences", .stars = {125000, 2900000, 5800000}) {
  // A legend key may list several letters, and a letter may belong to several patterns. The x
  // cells are both "_Reels" and part of "_Missing", so the top corners mark the columns without a
  // reel and are missing squares as well.
  level.Picture({"x.....x",
                 ".......",
                 "..b.b..",
                 ".......",
                 "..y.y..",
                 ".......",
                 "..r.r..",
                 "-l...l-"}, {{"x", "_Reels"}, {"x-", "_Missing"}, {"b", "_Blue"}, {"y", "_Yellow"}, {"r", "_Red"},
                              {"l", "_Lava"}});
  level.MissingReels("_Reels");
  level.MissingSquares("_Missing");
  AddInColors(level.AddToBoardPieceMix(), 5, "h*", With(kAcross).Weight(0.7));
  level.Put({3, 0}, Fence());
  PutJailedStarstones(level, {Blue, Yellow, Red}, "*");
  level.Put("_Lava", Lava());
  // The opening fill has its own source and a filter on the across burst, so the h pieces added to
  // the board mix above do not govern it.
  level.Put("FullBoardLarge", "BasicGems").Filter(With(kAcross));
  ConnectJailedStarstones(level);
}
