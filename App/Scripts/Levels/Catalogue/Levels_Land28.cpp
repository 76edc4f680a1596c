// Land 28: glass, on which no gem can be played.
#include "App/Scripts/Levels/Levels.h"

// Marks an area in three of the levels and hands it to SteelGlass; the same area can hold coverage
// or chests as well. The last level has no glass but a row of makers, fed by a list of mixes that
// switch on and off with the number of gems of each colour on the board.
MODULE(Levels_Land28)

LEVEL(WindowRows, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasSteelGlass",
      .stars = {100000, 200000, 300000}, .expectedScore = 100000) {
  // Glass and open rows take turns, so each row of glass has an open row above and below it.
  level.Picture("_Glass", {"......",
                           "XXXXXX",
                           "......",
                           "XXXXXX",
                           "......",
                           "XXXXXX"});
  level.SteelGlass("_Glass");
  // Finish stands where other levels set a goal; this one names no piece to collect or clear.
  level.Finish();
}

LEVEL(HiddenCloud, .spins = 5, .gems = 5, .features = "hasSteelGlass hasCoverage", .stars = {100000, 300000, 500000},
      .expectedScore = 100000) {
  // Glass and coverage share one area: 12 squares with two coats each, none of which can be played
  // on directly.
  level.Picture({".......",
                 ".......",
                 "..XX...",
                 ".XXXXX.",
                 ".XXXXX."}, {{"X", "_Glass", Coverage(2)}});
  level.SteelGlass("_Glass");
  level.ClearPatterns();
}

LEVEL(NoTouchTreasure, .spins = 7, .gems = 5, .features = "hasSteelGlass hasTreasure", .stars = {50000, 200000, 400000},
      .expectedScore = 100000) {
  // "c" is in both keys, so the three chests lie on glass like the rest of columns 2 to 4.
  level.Picture({"..ggg..",
                 "..ggg..",
                 "..gcg..",
                 "..cgc..",
                 "..ggg..",
                 "..ggg..",
                 "..ggg..",
                 "..ggg.."}, {{"c", "_Treasure", Chest()}, {"gc", "_Glass"}});
  // The same three columns get no reels. Glass and reels have to be changed together.
  level.MissingReels("Reel_2_3_4_Large");
  level.SteelGlass("_Glass");
  level.GetGem(3, "Chest");
}

namespace {

// A mix that is on while the board holds at least so many pieces of its colour. Returns its name.
std::string ImbalanceMix(Level& level, int color, int threshold) {
  // Colour and threshold are both in the name, as in Imbalance_2_10, so no two pairs share a mix.
  const std::string name = "Imbalance_" + std::to_string(color) + "_" + std::to_string(threshold);
  // A delay of -1 is off and 0 is on. With threshold 8, a population of 7 is "less" than 8 and
  // switches off, while 8 is "greater" than 7 and switches on. Without the - 1, a count of exactly
  // 8 would set off neither event.
  level.Mix(name)
      .Delay(-1)
      .Event(Population("less", threshold, Gem(color)).NewDelay(-1))
      .Event(Population("greater", threshold - 1, Gem(color)).NewDelay(0))
      .Each({color}, PieceData().Name("Gem"));
  return name;
}

}  // namespace

// The more of a colour the board holds, the more of it the makers give.
LEVEL(ColorImbalance, .spins = 2, .gems = 4, .features = "hasMakers", .stars = {1000000, 1300000, 3000000},
      .expectedScore = 100000) {
  const Value mixes = new Record;
  // 21 thresholds in four colours make 84 mixes. With 20 gems of a colour, those from 8 to 20 are
  // on, seven in all; with fewer than 8, none is.
  for (int threshold = 8; threshold <= 48; threshold += 2) {
    for (const int color : {1, 2, 3, 4}) mixes.AsRecord().Append(ImbalanceMix(level, color, threshold));
  }
  // Has no events and stays on, so the makers have something to give while all the others are off.
  level.Mix("Regular Mix").Delay(0).Each({1, 2, 3, 4}, PieceData().Name("Gem "));
  mixes.AsRecord().Append("Regular Mix");
  // Comes last because the list has to be complete when the makers get it.
  level.Put("Row_0_Large", Maker(mixes));
  level.Finish();
}
