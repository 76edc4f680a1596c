/*
 * Defines a level as a chain of four switches. The first gift lies on the board from the start,
 * and the first three switches name an entry that lays the next gift. Along with it they name the
 * stones, steel, torches and balloons of their round and the clearing of the round before.
 */
#include "App/Scripts/Levels.h"

MODULE(Levels_Land85)

// Four switches, each in a gift that the one before brings.
LEVEL(BossBattle, .spins = 6, .gems = 4, .features = "hasGiftBoxes hasSwitches hasTorches hasBombs hasBalloons",
      .stars = {1000000, 2000000, 4000000}) {
  const char* const skin = "Switch1_Toggle";
  level.Mix("Switch1").Add(Switch(skin, "", {"Stones1", "Steel1", "Gift1"}));
  level.Mix("Switch2").Add(Switch(skin, "", {"Clear1", "Torch1", "Torch3", "Stones2", "Steel2", "Balloons1", "Gift2"}));
  level.Mix("Switch3").Add(
      Switch(skin, "", {"ClearBombs", "Clear2", "Torch4", "Torch5", "Stones3", "Steel3", "Balloons2", "Gift3"}));
  level.Mix("Switch4").Add(Switch(skin, "Switch4", "Clear3"));

  for (const int torch : {1, 3, 4, 5}) {
    // Torches 1 and 3 pass 1 and torches 4 and 5 pass 2, the same numbers that the two drivers
    // below begin with.
    level.TotemMixes("Torch", 4, "Torch" + std::to_string(torch), torch < 4 ? 1 : 2);
  }
  level.TotemDriver(1, 2);
  level.TotemDriver(2, 2);
  level.Entry("Torch1", {2, 7}, "Torch1_stage3").AddPieces();
  level.Entry("Torch3", {4, 7}, "Torch3_stage1").AddPieces();
  level.Entry("Torch4", {1, 4}, "Torch4_stage3").AddPieces();
  level.Entry("Torch5", {5, 4}, "Torch5_stage3").AddPieces();

  level.Entry("Gift1", {3, 4}, GiftBox("Switch2", "Spooky")).AddPieces();
  level.Entry("Gift2", {3, 7}, GiftBox("Switch3", "Spooky")).AddPieces();
  level.Entry("Gift3", {3, 5}, GiftBox("Switch4", "Spooky")).AddPieces();

  // Fresh pieces, so that nothing of the old ones shows through.
  const auto lay = [&](const std::string& name, const PieceData& piece) {
    // The pattern has the entry's name after an underscore: "Stones2" is laid on "_Stones2".
    level.Entry(name, "_" + name, piece).AddPieces().ReplacePieces(true);
  };
  // Switch 1 lays round 1, switch 2 clears it with "Clear1" and lays round 2, and switch 4 just
  // clears round 3.
  for (const int round : {1, 2, 3}) {
    const std::string number = std::to_string(round);
    lay("Stones" + number, Stone(round == 1 ? 0 : 1).SkinVariant("Stone"));
    lay("Steel" + number, Steel());
    level.Entry("Clear" + number, "_Clear" + number, Nothing);
  }
  const PieceData balloonBomb =
      With(Specials::Balloon | Specials::Valuable).CancelSpecials(Specials::Balloon_Obstacle).TurnsToLoss(30);
  lay("Balloons1", balloonBomb);
  lay("Balloons2", balloonBomb);
  // Goes over the whole board, but the filter limits it to pieces with a countdown.
  level.Entry("ClearBombs", "FullBoardLarge", Nothing).Filter(PieceData().HasCountdown());

  level.Put({3, 4}, GiftBox("Switch1", "Spooky"));
  // Matches the four switches of the chain.
  level.GetGem(4, "Switch");
}
