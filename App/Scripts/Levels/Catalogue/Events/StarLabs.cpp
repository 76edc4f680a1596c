// Levels of the Level Lab about starstones.
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Starstones.h"

// Lays out three levels with linked starstones in blue, green and purple. Each picture names one
// place per colour, and PutStarstones receives the colours but no places, so "_Blue", "_Green" and
// "_Purple" have to go with the colours in its list. The goal is tied either to the starstones or
// to a chest.
MODULE(Levels_Events)

LEVEL(NearbyStars, .spins = 4, .gems = 6, .features = "hasLinks hasMissingSquares hasMissingReels",
      .stars = {15000, 200000, 400000}) {
  level.Picture({"#.....#",
                 "#.b.b.#",
                 "#.....#",
                 "#.....#",
                 "#.g.g.#",
                 "#.....#",
                 "#.....#",
                 "#.p.p.#"}, {{"#", "_MissingSquares"}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}});
  level.MissingReels("Column_0_6_Large");
  level.MissingSquares("_MissingSquares");
  PutStarstones(level, {Blue, Green, Purple}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(ChestInTheStars, .title = "Chest in the Stars", .spins = 3, .gems = 5, .features = "hasLinks hasMissingSquares",
      .stars = {45000, 680000, 1360000}) {
  level.Picture({"##...##",
                 "#.bbb.#",
                 ".......",
                 "..ggg..",
                 ".......",
                 "..ppp..",
                 "#.....#",
                 "###.###"}, {{"#", "_MissingSquares"}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}});
  level.MissingSquares("_MissingSquares");
  PutStarstones(level, {Blue, Green, Purple}, "* Link");
  // The chest sits at the top of column 3, the only column still open in the bottom row.
  level.Put({3, 0}, Chest());
  level.GemsRemain("Chest");
}

LEVEL(StarTrouble, .spins = 3, .gems = 5, .features = "hasLinks hasMissingSquares hasMissingReels",
      .stars = {15000, 160000, 320000}) {
  // The square r appears under two keys: "#r" removes it along with the other missing squares, and
  // "r" alone marks the reel to take out above it.
  level.Picture({"...r...",
                 ".b...g.",
                 "..b.g..",
                 ".......",
                 ".......",
                 "...p...",
                 "..p.p..",
                 "#..#..#"},
                {{"#r", "_MissingSquares"}, {"r", "_Reel"}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}});
  level.MissingReels("_Reel");
  level.MissingSquares("_MissingSquares");
  PutStarstones(level, {Blue, Green, Purple}, "* Link");
  level.GemsRemain("Starstone");
}
