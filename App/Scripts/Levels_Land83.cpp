#include "App/Scripts/Levels.h"

MODULE(Levels_Land83)

LEVEL(AncientLift, .spins = 3, .gems = 4,
      .features = "hasMissingSquares hasMissingReels hasElevators hasStones",
      .intro = "Land83_AncientLift", .stars = {400000, 650000, 1300000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.MultiplyReelPieceMix("Wild", 2);
  // After a move that collected something an elevator comes, then none for two moves.
  level.Mix("EventDriver")
      .Delay(-1)
      .Cooldowns({0})
      .Event(GetGem(PieceData()).Patterns("placeOneElevator").Cooldown(2));
  level.Mix("ElevatorMix")
      .Add(FancyElevator().SkinVariant("MagicFancyElevator"))
      .Add(FreightElevator("StoneMix").SkinVariant("MagicFreightElevator"));
  level.Mix("StoneMix").Add(Stone(2).Weight(12));
  level.Entry("placeOneElevator", "PatternSet_RandomSpot_AncientLift", "ElevatorMix")
      .Filter(With(0).Retry());
  level.EndGame().Mix("EventDriver").Delay(-1);
  level.GetGem(6, "Elevator").Filter(PieceData().HasSpecials(Specials::MatchAtTop));
}
