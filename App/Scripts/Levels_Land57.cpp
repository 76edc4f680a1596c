/*
 * Defines a level around one switch, which can clear rings and lay locks, bombs and a ring in five
 * colours.
 */
#include "App/Scripts/Levels.h"

MODULE(Levels_Land57)

LEVEL(Precious, .spins = 5, .gems = 5,
      .features = "hasSwitches hasTorches hasBombs hasMarkedGems hasLocks hasMissingSquares",
      .stars = {50000, 350000, 700000}) {
  level.MissingSquares("_MissingSquares");
  // The texts in the list are the names of the entries below, so the two must be changed together.
  const PieceData toggle =
      Switch("DungeonSwitch_Toggle", "Switch", {"ClearRing", "Switch_Locks", "Switch_Bombs", "Switch_Ring"});
  level.Mix("LockMix").Add(Lock());
  level.Mix("BombMix").Each({1, 2, 3, 4, 5}, Bomb(8));
  level.Mix("RingMix").Each({1, 2, 3, 4, 5}, Ring());
  level.Mix("Switch").Add(toggle);
  level.Mix("StandardMix").Each({1, 2, 3, 4, 5});
  level.Entry("Switch_Locks", "_Locks", "LockMix").AddPieces();
  level.Entry("Switch_Bombs", "_Bombs", "BombMix").AddPieces();
  level.Entry("Switch_Ring", {3, 0}, "RingMix").AddPieces();
  // The pattern spans the board, and the filter narrows the entry to rings.
  level.Entry("ClearRing", "FullBoardLarge", "StandardMix").Filter(Ring());
  level.Torches({{{3, 6}, 2}, {{4, 7}, 2}, {{2, 7}, 2}});
  level.Put({3, 7}, toggle);
  level.GetGem(1, "Ring");
}
