#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land33)

// Eight safes down the left column, each with one step more than the one above.
LEVEL(RemoteSafe2, .title = "Remote Safe 2", .spins = 8, .gems = 5,
      .features = "hasLasers hasSafes hasMissingReels hasMissingSquares", .stars = {500000, 2000000, 3000000},
      .expectedScore = 100000) {
  level.MissingReels("Reel_0_1_Large");
  level.MissingSquares("Column_1_Large");
  level.ReelPieceMix().Each({1, 2, 3, 4, 5}).Add(Gem(Wild).Name("Wild").Weight(3));
  level.Mix("Treasure Chest").Add(Chest().Name("Treasure Chest"));
  const Value colors = List{Yellow};
  for (int safe = 1; safe <= 8; ++safe) {
    colors.AsRecord().Append((safe - 1) % 5 + 1);
    const std::string name = "Safe" + std::to_string(safe);
    level.FixedSafe(name, colors, "Treasure Chest", "CasinoSafe");
    level.Put({0, safe - 1}, name + "_Step0");
  }
  level.GetGem(8, "Safe");
}
