// Land 1: the first matches, burst gems and wilds, then coverage. Each level asks for something else than the one before.
// The lessons of its levels hand over pieces for certain cells, which must be there and free: see
// App/Scripts/Help/Lessons/Tutorials.cpp.
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land1)

LEVEL(FTUE1, .title = "First Find", .board = Board::Regular, .spins = 8, .gems = 5, .stars = {110000, 300000, 550000}) {
  level.GetGem(15, "Yellow");
}

// Big matches pay, and here only points count.
LEVEL(FTUE2, .title = "Red Hill", .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasMissingSquares",
      .stars = {40000, 80000, 130000}) {
  level.Picture("_Sky", {"X....X"});
  level.MissingSquares("_Sky");
  level.Finish();
}

LEVEL(FTUE3, .title = "Wild Peak", .board = Board::Regular, .spins = 8, .gems = 5, .features = "hasMissingSquares",
      .stars = {50000, 130000, 250000}) {
  level.Picture("_Sky", {"XX..XX",
                         "X....X"});
  level.MissingSquares("_Sky");
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(4));
  level.GetGem(30, "Purple");
}

// With four colours the big groups that make bursts are common.
LEVEL(FTUE4, .title = "Bursting Slope", .board = Board::Regular, .spins = 7, .gems = 4, .features = "hasMissingSquares",
      .stars = {120000, 300000, 500000}) {
  level.Picture("_Sky", {"XX....",
                         "X....."});
  level.MissingSquares("_Sky");
  level.GetGem(5, "Burst").Verb("Fire");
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

// No more yellow gems fall, but the slots bring some to match those in the corners.
LEVEL(SimpleCoverage2, .title = "Lonely Corners", .board = Board::Regular, .spins = 9, .gems = 5,
      .stars = {250000, 600000, 900000}) {
  level.Picture({"XX..XX",
                 "X....X",
                 "......",
                 "......",
                 "......",
                 "X....X",
                 "XX..XX"}, {{"X", "_Corners", Gem(Yellow)}});
  level.MultiplyBoardPieceMix().Add(PieceData().Name("Yellow").Weight(0));
  level.MultiplyReelPieceMix().Add(PieceData().Name("Yellow").Weight(3));
  level.GemsRemain("Yellow");
}

// On each road lie the bursts that clear it.
LEVEL(SimpleCoverage3, .title = "Crossroads", .board = Board::Regular, .spins = 8, .gems = 4,
      .features = "hasMissingSquares", .stars = {160000, 400000, 650000}) {
  level.Picture({"#....#",
                 "..|...",
                 "......",
                 "-....-",
                 "......",
                 "...|..",
                 "#....#"}, {{"|", "_Up", With(Specials::VerticalSplash)}, {"-", "_Across", With(Specials::HorizontalSplash)},
                             {"#", "_Corners"}});
  level.MissingSquares("_Corners");
  level.GetGem(8, "Burst").Verb("Fire");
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

// Its slots are full of wilds.
LEVEL(BigBoard2, .title = "The Last Hill", .spins = 8, .gems = 5, .features = "hasMissingSquares",
      .stars = {200000, 450000, 650000}) {
  level.Picture("_Sky", {"XX...XX",
                         "X.....X"});
  level.MissingSquares("_Sky");
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(8));
  level.GetGem(12, "Wild");
}
