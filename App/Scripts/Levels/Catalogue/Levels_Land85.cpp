#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land85)

// Four switches, each in a gift that the one before brings.
LEVEL(BossBattle, .spins = 6, .gems = 4, .features = "hasGiftBoxes hasSwitches hasTorches hasBombs hasBalloons",
      .stars = {1000000, 2000000, 4000000}) {
  const PieceData next = Switch("Switch1_Toggle", "").Name("next switch");
  level.Mix("Switch1").Add(next.MatchPatterns({"Stones1", "Steel1", "Gift1"}));
  level.Mix("Switch2").Add(
      next.MatchPatterns({"Clear1", "Torch1", "Torch3", "Stones2", "Steel2", "Balloons1", "Gift2"}));
  level.Mix("Switch3").Add(
      next.MatchPatterns({"ClearBombs", "Clear2", "Torch4", "Torch5", "Stones3", "Steel3", "Balloons2", "Gift3"}));
  level.Mix("Switch4").Add(next.MatchPatterns("Clear3").SpawnTypes("Switch4"));

  level.Entry("Gift1", {3, 4}, GiftBox("Switch2", "Spooky")).AddPieces();
  level.Entry("Gift2", {3, 7}, GiftBox("Switch3", "Spooky")).AddPieces();
  level.Entry("Gift3", {3, 5}, GiftBox("Switch4", "Spooky")).AddPieces();
  level.Entry("Torch1", {2, 7}, "Torch1_stage3").AddPieces();
  level.Entry("Torch3", {4, 7}, "Torch3_stage1").AddPieces();
  level.Entry("Torch4", {1, 4}, "Torch4_stage3").AddPieces();
  level.Entry("Torch5", {5, 4}, "Torch5_stage3").AddPieces();

  // Fresh pieces, so that nothing of the old ones shows through.
  const auto lay = [&](const std::string& name, const PieceData& piece) {
    level.Entry(name, "_" + name, piece).AddPieces().ReplacePieces(true);
  };
  const PieceData balloonBomb =
      With(Specials::Balloon | Specials::Valuable).CancelSpecials(Specials::Balloon_Obstacle).TurnsToLoss(30);
  lay("Stones1", Stone().SkinVariant("Stone"));
  for (const char* name : {"Stones2", "Stones3"}) lay(name, Stone(1).SkinVariant("Stone"));
  for (const char* name : {"Steel1", "Steel2", "Steel3"}) lay(name, Steel());
  for (const char* name : {"Balloons1", "Balloons2"}) lay(name, balloonBomb);
  for (const std::string name : {"Clear1", "Clear2", "Clear3"}) level.Entry(name, "_" + name, Nothing);
  level.Entry("ClearBombs", "FullBoardLarge", Nothing).Filter(PieceData().HasCountdown());

  for (const char* torch : {"Torch1", "Torch3"}) level.TotemMixes("Torch", 4, torch, 1);
  for (const char* torch : {"Torch4", "Torch5"}) level.TotemMixes("Torch", 4, torch, 2);
  level.TotemDriver(1, 2);
  level.TotemDriver(2, 2);

  level.Put({3, 4}, GiftBox("Switch1", "Spooky"));
  level.GetGem(4, "Switch");
}
