#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land57)

// The switch between the torches brings the ring, and locks and bombs with it.
LEVEL(Precious, .spins = 5, .gems = 5,
      .features = "hasSwitches hasTorches hasBombs hasMarkedGems hasLocks hasMissingSquares",
      .stars = {50000, 350000, 700000}) {
  level.MissingSquares("_MissingSquares");
  const PieceData toggle =
      Switch("DungeonSwitch_Toggle", "Switch", {"ClearRing", "Switch_Locks", "Switch_Bombs", "Switch_Ring"});
  level.Mix("LockMix").Delay(0).Add(Lock().Name("Lock"));
  level.Mix("BombMix").Delay(0).Each({1, 2, 3, 4, 5}, Bomb(8).Name("Bomb"));
  level.Mix("RingMix").Delay(0).Each({1, 2, 3, 4, 5}, Ring().Name("Ring"));
  level.Mix("Switch").Delay(0).Add(toggle.Name("Switch"));
  level.Mix("StandardMix").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Name("Color"));
  level.Entry("Switch_Locks", "_Locks", "LockMix").AddPieces();
  level.Entry("Switch_Bombs", "_Bombs", "BombMix").AddPieces();
  level.Entry("Switch_Ring", {3, 0}, "RingMix").AddPieces();
  level.Entry("ClearRing", "FullBoardLarge", "StandardMix").Filter(Ring());
  for (const char* torch : {"Torch1", "Torch2", "Torch3"}) level.TotemMixes("Torch", 4, torch, 1);
  level.TotemDriver(1, 3);
  level.Put({3, 6}, "Torch1_stage2");
  level.Put({4, 7}, "Torch2_stage2");
  level.Put({2, 7}, "Torch2_stage2");
  level.Put({3, 7}, toggle);
  level.GetGem(1, "Ring");
}
