// Land 1: the first matches, burst gems and wilds, then coverage. The lessons of its levels hand over pieces for
// certain cells, which must be there and free: see App/Scripts/Help/Lessons/Tutorials.cpp.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land1)

LEVEL(FTUE1, .title = "First Find", .board = Board::Regular, .spins = 8, .gems = 5, .stars = {110000, 300000, 550000}) {
  level.GetGem(15, "Yellow");
}

LEVEL(FTUE2, .title = "Red Hill", .board = Board::Regular, .spins = 9, .gems = 5, .features = "hasMissingSquares",
      .stars = {70000, 200000, 350000}) {
  level.Picture("_Sky", {"X....X"});
  level.MissingSquares("_Sky");
  level.GetGem(30, "Red");
}

LEVEL(FTUE3, .title = "Wild Peak", .board = Board::Regular, .spins = 8, .gems = 5, .features = "hasMissingSquares",
      .stars = {50000, 130000, 250000}) {
  level.Picture("_Sky", {"XX..XX",
                         "X....X"});
  level.MissingSquares("_Sky");
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(4));
  level.GetGem(30, "Purple");
}

// With four colours big groups are common.
LEVEL(FTUE4, .title = "Bursting Slope", .board = Board::Regular, .spins = 7, .gems = 4, .features = "hasMissingSquares",
      .stars = {60000, 180000, 300000}) {
  level.Picture("_Sky", {"XX....",
                         "X....."});
  level.MissingSquares("_Sky");
  level.GetGem(45, "Green");
}

// Three burst gems lie in the stream's bed, one of each kind.
LEVEL(FTUE5, .title = "Little Stream", .board = Board::Regular, .spins = 9, .gems = 4, .features = "hasMissingSquares",
      .stars = {130000, 350000, 650000}) {
  level.Picture("_Banks", {"....XX",
                           ".....X",
                           "......",
                           "......",
                           "......",
                           "X.....",
                           "XX...."});
  level.MissingSquares("_Banks");
  level.Put({1, 1}, With(Specials::VerticalSplash));
  level.Put({2, 3}, With(Specials::HorizontalSplash));
  level.Put({4, 5}, With(Specials::AreaSplash));
  level.GetGem(40, "Blue");
}

LEVEL(SimpleCoverage1, .title = "Clear the Path", .board = Board::Regular, .spins = 9, .gems = 5,
      .features = "hasCoverage", .stars = {150000, 400000, 750000}) {
  level.Picture({"......",
                 "...XX.",
                 "...XX.",
                 "..XX..",
                 ".XXX..",
                 ".XXX..",
                 "......"}, {{"X", "_Path", Coverage()}});
  level.ClearPatterns();
}

LEVEL(SimpleCoverage2, .title = "Lonely Corners", .board = Board::Regular, .spins = 9, .gems = 5,
      .features = "hasCoverage", .stars = {110000, 300000, 550000}) {
  level.Picture({"XX..XX",
                 "X....X",
                 "......",
                 "......",
                 "......",
                 "X....X",
                 "XX..XX"}, {{"X", "_Corners", Coverage()}});
  level.ClearPatterns();
}

// Each burst gem lies in the line that it can clear.
LEVEL(SimpleCoverage3, .title = "Crossroads", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasCoverage hasMissingSquares", .stars = {70000, 190000, 350000}) {
  level.Picture({"#.cc.#",
                 "..cc..",
                 "..cc..",
                 "cccccc",
                 "cccccc",
                 "..cc..",
                 "#.cc.#"}, {{"c", "_Roads", Coverage()}, {"#", "_Corners"}});
  level.MissingSquares("_Corners");
  level.Put({2, 1}, With(Specials::VerticalSplash));
  level.Put({4, 4}, With(Specials::HorizontalSplash));
  level.ClearPatterns();
}

// Its few spins go a long way with the Spin Saver.
LEVEL(SimpleCoverage4, .title = "Paw Print", .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasCoverage",
      .stars = {30000, 90000, 170000}) {
  level.Picture({"......",
                 ".X..X.",
                 "X....X",
                 "..XX..",
                 ".XXXX.",
                 ".XXXX.",
                 "......"}, {{"X", "_Paw", Coverage()}});
  level.ClearPatterns();
}

LEVEL(BigBoard2, .title = "The Last Hill", .spins = 8, .gems = 5, .features = "hasCoverage hasMissingSquares",
      .stars = {90000, 250000, 450000}) {
  level.Picture({"##...##",
                 "#.....#",
                 ".......",
                 "...c...",
                 "..ccc..",
                 ".ccccc.",
                 "ccccccc",
                 "ccccccc"}, {{"c", "_Hill", Coverage()}, {"#", "_Sky"}});
  level.MissingSquares("_Sky");
  level.ClearPatterns();
}
