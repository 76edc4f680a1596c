// Land 2: crates, gaps in the board, and bursts that are aimed. No level asks for the same as the one before. The lessons
// count on certain cells: see App/Scripts/Help/Lessons/Tutorials.cpp.
#include "App/Scripts/Levels/Levels.h"

// Draws each board as a picture of letters, cuts the water out of it and sets one goal. A key of
// two letters, such as "Xc", lets a square belong to two areas at once, and that is how coverage
// comes to lie under a crate. MissingSquares has to follow for the water, since the picture only
// names that area. Levels about bursts also add pieces to the mix of the reels, in as many colours
// as .gems says.
MODULE(Levels_Land2)

LEVEL(SimpleCrateCoverage1, .title = "Driftwood", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasCrates", .stars = {100000, 250000, 500000}) {
  // Twelve crates in a heap, 2 + 4 + 6, with its top in the middle.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "..XX..",
                 ".XXXX.",
                 "XXXXXX"}, {{"X", "_Crates", Crate()}});
  level.GemsRemain("Crate");
}

// The crate in the corner is walled in by the others, and is the hammer's. It hides no square, which the hammer would leave.
LEVEL(SimpleCrateCoverage2, .title = "Under the Planks", .board = Board::Regular, .spins = 9, .gems = 5,
      .features = "hasCrates hasCoverage", .stars = {110000, 300000, 550000}) {
  // "X" is in both keys and gives a crate on coverage, "c" gives coverage alone, and "x" gives a
  // crate alone. The "x" in the corner has crates above and beside it. Written as "X", it would
  // put coverage there too.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "X.....",
                 "XXcc.X",
                 "xXXcXX"}, {{"xX", "_Crates", Crate()}, {"Xc", "_Shore", Coverage()}});
  level.ClearPatterns();
}

LEVEL(SimpleCrateCoverage3, .title = "The Keel", .board = Board::Regular, .spins = 9, .gems = 5,
      .features = "hasCrates hasMissingSquares", .stars = {120000, 350000, 600000}) {
  // The crates climb higher on the right than on the left, and the two corners below are water, so
  // the lowest row has only four squares.
  level.Picture({"......",
                 "......",
                 ".....X",
                 "X....X",
                 "X...XX",
                 ".XXXXX",
                 "#XXXX#"}, {{"X", "_Crates", Crate()}, {"#", "_Water"}});
  level.MissingSquares("_Water");
  level.GemsRemain("Crate");
}

// A gem on the wrong shore is of no use until it is shifted.
LEVEL(CoverageEmpty1, .title = "Two Shores", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasMissingSquares", .stars = {30000, 70000, 110000}) {
  // This form of Picture takes one area name and marks it with "X". The lake fills the two middle
  // columns in the upper four rows; below it the shores meet.
  level.Picture("_Lake", {"..XX..",
                          "..XX..",
                          "..XX..",
                          "..XX.."});
  level.MissingSquares("_Lake");
  // A single count for both colours: 20 red and 30 green will do.
  level.GetGem(50, "Red or Green");
}

// The stones are super wilds, from shore to shore, and crates lie on both.
LEVEL(CoverageEmpty2, .title = "Stepping Stones", .board = Board::Regular, .spins = 9, .gems = 5,
      .features = "hasCrates hasMissingSquares", .stars = {170000, 320000, 550000}) {
  level.Picture({"....XX",
                 "s...#X",
                 "....s.",
                 ".s#...",
                 "..s..s",
                 "#X.s.X",
                 "sXXX#s"}, {{"s", "_Stones", SuperWild()}, {"X", "_Crates", Crate()}, {"#", "_Water"}});
  level.MissingSquares("_Water");
  // The eight crates are the goal. The super wilds don't count and may be used up or left.
  level.GemsRemain("Crate");
}

// The hull takes two coats.
LEVEL(CoverageEmpty3, .title = "Wet Paint", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasCoverage hasMissingSquares", .stars = {60000, 180000, 300000}) {
  // Sail and hull are separate areas because the number of coats is set for a whole area. The sail
  // has 9 squares with one coat and the hull 8 with two, which makes 25 coats to clear.
  level.Picture({"..1...",
                 "..11..",
                 "..111.",
                 "..1...",
                 "122221",
                 ".2222.",
                 "#....#"}, {{"1", "_Sail", Coverage()}, {"2", "_Hull", Coverage(2)}, {"#", "_Water"}});
  level.MissingSquares("_Water");
  level.ClearPatterns();
}

// Each of the lesson's three burst gems reaches some of the cargo.
LEVEL(BigCrateBoard1, .title = "Loud Cargo", .spins = 8, .gems = 5, .features = "hasCrates",
      .stars = {140000, 400000, 700000}) {
  level.Picture({".......",
                 ".......",
                 "..X.X..",
                 ".......",
                 "..XXX..",
                 ".XXXXX.",
                 ".XXXXX.",
                 "..XXXX."}, {{"X", "_Crates", Crate()}});
  level.GemsRemain("Crate");
}

// The crates lie in rows, and the slots bring gems that clear a row.
LEVEL(HorizontalBursts, .title = "The Mast", .spins = 6, .gems = 4, .features = "hasCrates",
      .stars = {90000, 250000, 450000}) {
  level.Picture({".......",
                 ".......",
                 "....XXX",
                 "...XXXX",
                 "...XXXX",
                 "...XXXX",
                 "..XXXXX",
                 "..XXXXX"}, {{"X", "_Crates", Crate()}});
  // Each makes one burst for each listed colour. The four colours go with .gems = 4; Reeds has
  // five and lists Yellow too.
  level.AddToReelPieceMix().Each({Blue, Green, Purple, Red}, With(Specials::HorizontalSplash).Name("*Burst").Weight(2));
  // Counts the bursts, not the crates, so the level can end with crates still on the board.
  level.GetGem(6, "Row Burst");
}

// Bursts that clear a column reach across the water.
LEVEL(VerticalBursts, .title = "Up and Down", .spins = 6, .gems = 4, .features = "hasCrates hasMissingSquares",
      .stars = {90000, 250000, 450000}) {
  // The water lies right above the crates of columns 2 to 4 and cuts them off from the gems higher
  // up. Only columns 1 and 5 are open all the way down.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..###..",
                 ".XXXXX.",
                 ".XXXXX."}, {{"X", "_Crates", Crate()}, {"#", "_Water"}});
  level.MissingSquares("_Water");
  level.AddToReelPieceMix().Each({Blue, Green, Purple, Red}, With(Specials::VerticalSplash).Name("*Burst").Weight(2));
  level.GemsRemain("Crate");
}

LEVEL(BigCrateBoard4, .title = "Number Twelve", .spins = 7, .gems = 4,
      .features = "hasCrates hasCoverage hasMissingSquares", .stars = {110000, 300000, 550000}) {
  // The key "Xc" spreads coverage over the whole boat, mast and hull, while "X" alone puts crates
  // on the hull. Coverage on the hull therefore lies under crates.
  level.Picture({"...c...",
                 "...cc..",
                 "...ccc.",
                 "...c...",
                 "X..c..X",
                 "XXXXXXX",
                 "#XXXXX#",
                 "##XXX##"}, {{"X", "_Hull", Crate()}, {"Xc", "_Boat", Coverage()}, {"#", "_Water"}});
  level.MissingSquares("_Water");
  level.ClearPatterns();
}

// The side paths

LEVEL(CoverageEmpty2_side, .title = "Lily Pond", .board = Board::Regular, .spins = 6, .gems = 5,
      .features = "hasCoverage hasMissingSquares", .stars = {40000, 110000, 200000}) {
  // The lilies are a ring of 12 squares around a pond of four, so no gem can cross the middle.
  level.Picture({"......",
                 ".cccc.",
                 ".c##c.",
                 ".c##c.",
                 ".cccc.",
                 "......",
                 "......"}, {{"c", "_Lilies", Coverage()}, {"#", "_Pond"}});
  level.MissingSquares("_Pond");
  level.ClearPatterns();
}

LEVEL(BigCrateBoard1_side, .title = "The Jetty", .spins = 7, .gems = 5, .features = "hasCrates",
      .stars = {150000, 400000, 750000}) {
  // The deck in row 4 closes off the squares between the legs from above.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".XXXXX.",
                 ".X.X.X.",
                 ".X.X.X.",
                 ".X.X.X."}, {{"X", "_Crates", Crate()}});
  level.GemsRemain("Crate");
}

LEVEL(BigCrateBoard4_side, .title = "Number Eleven", .spins = 8, .gems = 5, .features = "hasCrates hasCoverage",
      .stars = {170000, 450000, 850000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...X...",
                 "...X...",
                 "..XXX..",
                 ".XXXXX.",
                 "XXXXXXX"}, {{"X", "_Wreck", Crate()}});
  // The picture has already put crates on this area. The second Put adds coverage to the same 17
  // squares, with the same result as a letter in two keys.
  level.Put("_Wreck", Coverage());
  level.ClearPatterns();
}

LEVEL(VerticalBursts_side, .title = "Reeds", .spins = 5, .gems = 5, .features = "hasCoverage",
      .stars = {70000, 200000, 350000}) {
  // The reeds stand in columns 1, 3 and 5 and are 6, 7 and 5 squares high, so one burst along a
  // column can reach a whole reed.
  level.Picture({".......",
                 "...X...",
                 ".X.X...",
                 ".X.X.X.",
                 ".X.X.X.",
                 ".X.X.X.",
                 ".X.X.X.",
                 ".X.X.X."}, {{"X", "_Reeds", Coverage()}});
  level.AddToReelPieceMix().Each({Blue, Green, Purple, Red, Yellow},
                                 With(Specials::VerticalSplash).Name("*Burst").Weight(3));
  level.ClearPatterns();
}
