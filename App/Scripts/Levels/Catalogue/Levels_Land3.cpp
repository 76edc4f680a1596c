// Land 3: chests, which open at the bottom of the board.
#include "App/Scripts/Levels/Levels.h"

// Sets up levels on the regular board, six columns by seven rows. Most bodies draw a shape, cut it
// out or cover it, and then set the goal; a chest level can do with the goal alone.
MODULE(Levels_Land3)

LEVEL(Dropping1, .title = "Treasure Chest", .board = Board::Regular, .spins = 9, .gems = 5, .features = "treasureChest",
      .stars = {200000, 400000, 600000}, .expectedScore = 100000) {
  level.GetGem(3, "Chest");
}

LEVEL(Dropping3, .title = "Drop 6", .board = Board::Regular, .spins = 13, .gems = 5,
      .features = "treasureChest hasMissingSquares", .stars = {150000, 200000, 400000}, .expectedScore = 100000) {
  // The window is two squares wide and leaves row 0 open above it.
  level.Picture("TopWindow", {"......",
                              "..XX..",
                              "..XX.."});
  level.MissingSquares("TopWindow");
  level.GetGem(6, "Chest");
}

LEVEL(CrossBoardCoverage1, .title = "X Marks Spot", .board = Board::Regular, .spins = 10, .gems = 5,
      .features = "hasCoverage hasMissingSquares", .stars = {90000, 100000, 120000}) {
  // The arms of the cross would run on into the corners, but those are cut out. That leaves ten
  // squares with two coats each.
  level.Picture({"#....#",
                 ".c..c.",
                 "..cc..",
                 "..cc..",
                 "..cc..",
                 ".c..c.",
                 "#....#"}, {{"c", "FourCorners_pattern_small", Coverage(2)}, {"#", "FourCorners_small"}});
  level.MissingSquares("FourCorners_small");
  level.ClearPatterns();
}

LEVEL(GemCollect4_side, .title = "Lattice", .board = Board::Regular, .spins = 8, .gems = 5,
      .stars = {50000, 250000, 300000}, .expectedScore = 100000) {
  level.Picture("Lattice", {"......",
                            ".X..X.",
                            "......",
                            "..XX..",
                            "......",
                            ".X..X."});
  level.MissingSquares("Lattice");
  // The colour is given twice, here as a constant and in the goal as a name. Change both together.
  level.GoalTargets(Blue);
  level.GetGem(20, "Blue");
}

// One burst along the shelf brings all chests down.
LEVEL(CrateBlockDrop1, .title = "Top Shelf", .board = Board::Regular, .spins = 7, .gems = 5,
      .features = "hasChests hasCrates", .stars = {90000, 250000, 450000}) {
  // The chests stand on the shelf at columns 1 and 3, each right above a crate.
  level.Picture({"......",
                 "......",
                 ".c.c..",
                 ".XXXX."}, {{"X", "_Shelf", Crate()}, {"c", "_Chests", Chest()}});
  // Only the two chests count; crates may remain.
  level.GemsRemain("Chest");
}

// A long run of free spins from the first one on pays well.
LEVEL(HardPattern, .title = "Twice Over", .board = Board::Regular, .spins = 8, .gems = 5, .features = "hasCoverage",
      .stars = {120000, 300000, 600000}) {
  // The outline has 12 squares with two coats and the inside 8 with one, so 32 coats in all. The
  // digits match the coats.
  level.Picture({"......",
                 ".2..2.",
                 "212212",
                 "211112",
                 ".2112.",
                 "..22.."}, {{"1", "_Inside", Coverage()}, {"2", "_Outline", Coverage(2)}});
  level.ClearPatterns();
}
