// Lava that takes several hits, ice that spreads, and torches.
#include "App/Scripts/Levels/Recipes.h"

// Lava, ice and torches stand in the player's way on these boards, and the goal is to be rid of
// one of them or, in DiamondNooks, of the coverage. Pictures and torch lists share one grid,
// {column, row} from the top left, so a torch belongs on a square that the picture leaves as a
// dot. Where ice or lava spreads, SpreadSpeed sets its pace by name, apart from the squares where
// it starts.
MODULE(Levels_Land46)

LEVEL(SparklingLava, .board = Board::Regular, .spins = 5, .gems = 6, .features = "hasLava",
      .stars = {100000, 400000, 800000}, .expectedScore = 100000) {
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "..ll..",
                 ".llll.",
                 "..ll.."}, {{"l", "_MultiLava", MultiLava().ExtraHits(0)}});
  level.GemsRemain("Lava.singular").Filter(With(Specials::MultiLava)).Verb("Remove");
}

LEVEL(DiamondNooks, .spins = 4, .gems = 5, .features = "hasLava hasMissingSquares hasMissingReels",
      .stars = {80000, 900000, 1800000}, .expectedScore = 100000) {
  // Columns 0 and 6 lose their reels and all their squares but one, the nook at row 2 that holds
  // lava a. The key "bc" puts both letters in _Patterns, so the b squares get lava and coverage
  // together, while a has lava alone.
  level.Picture({"-.....-",
                 "-.....-",
                 "ac...ca",
                 "-.....-",
                 "-.....-",
                 "-c...c-",
                 "-b...b-",
                 "--...--"}, {{"-", "_MissingSquares"}, {"a", "_Lava2"}, {"b", "_Lava3"}, {"bc", "_Patterns"}});
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_MissingSquares");
  for (const char* lava : {"_Lava2", "_Lava3"}) level.Put(lava, MultiLava().ExtraHits(0));
  level.Put("_Patterns", Coverage(2));
  level.ClearPatterns();
}

LEVEL(TownSquare, .spins = 5, .gems = 5, .features = "hasTorches", .stars = {175000, 1000000, 2000000}) {
  level.Torches({{{0, 0}, 4}, {{0, 7}, 2}, {{3, 0}, 2}, {{3, 7}, 4}, {{6, 0}, 4}, {{6, 7}, 2}});
  level.GemsRemain("Torch");
}

LEVEL(TheTwinsPrank, .title = "The Twins' Prank", .spins = 5, .gems = 5, .features = "hasTorches hasIce",
      .stars = {50000, 1100000, 2200000}) {
  level.SpreadSpeed("Ice", {2});
  level.Torches({{{2, 3}, 1}, {{4, 3}, 2}, {{2, 5}, 3}, {{4, 5}, 2}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "i.....i"}, {{"i", "TheTwinsPrank", Ice()}});
  level.GemsRemain("Torch");
}

LEVEL(TrapTheTwins, .title = "Trap the Twins", .spins = 6, .gems = 4, .features = "hasTorches hasIce hasMissingSquares",
      .stars = {50000, 650000, 1300000}) {
  level.SpreadSpeed("Ice", {2});
  level.MissingSquares("_Missing");
  level.Torches({{{3, 2}, 3}, {{1, 4}, 3}, {{5, 4}, 3}, {{3, 6}, 3}});
  // The ice is fenced in. The dashes at columns 2 and 4 of rows 3 and 5 close its corners, and the
  // torches at {3, 2}, {1, 4}, {5, 4} and {3, 6} stand at the four ways out. Only {3, 3} and {3,
  // 5} are free beside it, so a shifted dash or torch opens the trap.
  level.Picture({"-.....-",
                 ".......",
                 ".......",
                 "..-.-..",
                 "..iii..",
                 "..-.-..",
                 ".......",
                 "-.....-"}, {{"i", "_Ice", Ice()}, {"-", "_Missing"}});
  level.GemsRemain("Ice");
}

LEVEL(TheHighGround, .spins = 6, .gems = 5, .features = "hasTorches hasLava", .stars = {150000, 350000, 700000}) {
  SharedTorches(level, 5, {{{6, 4}, 1, 2}, {{0, 4}, 2, 2}, {{3, 5}, 3, 1}, {{1, 6}, 4, 3}, {{5, 6}, 4, 3}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "l..l..l"}, {{"l", "_Lava1", MultiLava().ExtraHits(0)}});
  // The bottom row gets one extra hit, the three pieces above it none. The torches at {1, 6} and
  // {5, 6} stand directly on this row.
  level.Put("Row_7_Large", MultiLava().ExtraHits(1));
  level.GemsRemain("Torch");
}

LEVEL(SurroundTheTwins, .spins = 5, .gems = 4, .features = "hasTorches hasLava hasIce hasMissingSquares",
      .stars = {40000, 350000, 700000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{1, 3}, 3}, {{4, 1}, 3}, {{2, 6}, 3}, {{5, 4}, 3}});
  // The lower half is the upper half turned round: {x, y} goes with {6 - x, 7 - y}, so ice at {4,
  // 0} answers ice at {2, 7}. The torches keep to this too, as {4, 1} and {2, 6} show, and each of
  // those two stands on the one open square beside the lone ice.
  level.Picture({"----i--",
                 "...l...",
                 "..iii..",
                 "..l....",
                 "....l..",
                 "..iii..",
                 "...l...",
                 "--i----"}, {{"l", "_Lava", MultiLava().ExtraHits(0)}, {"i", "_Ice", Ice()}, {"-", "_Missing"}});
  level.GemsRemain("Ice").Filter({Ice()}).Verb("Clear");
}

// The burst at the bottom of the shaft can clear what no slot reaches.
LEVEL(FireInTheHole, .title = "Fire in the Hole", .spins = 4, .gems = 6,
      .features = "hasLava hasMissingSquares hasMissingReels", .stars = {50000, 550000, 1100000},
      .expectedScore = 100000) {
  level.Picture({"--.....",
                 "--.....",
                 "--.....",
                 "--.....",
                 "--.....",
                 "l-.....",
                 ".......",
                 "....ll."}, {{"l", "_Lava", Lava()}, {"-", "_Missing"}});
  level.MissingReels("Reel_0_1_Large");
  level.MissingSquares("_Missing");
  level.SpreadSpeed("Lava", {1});
  // The shaft is column 0, open only from row 5 down. The burst at its foot works along the
  // column, which brings it to the lava at {0, 5}, two squares up.
  level.Put({0, 7}, With(Specials::VerticalSplash));
  level.GemsRemain("Lava.singular");
}
