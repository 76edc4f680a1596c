#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land83)

LEVEL(AncientLift, .spins = 3, .gems = 4, .features = "hasMissingSquares hasMissingReels hasElevators hasStones",
      .intro = "Land83_AncientLift", .stars = {400000, 650000, 1300000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(2));
  level.Supply("placeOneElevator", "PatternSet_RandomSpot_AncientLift", "ElevatorMix", 2);
  level.Mix("ElevatorMix")
      .Add(FancyElevator().Name("elevator").SkinVariant("MagicFancyElevator"))
      .Add(FreightElevator("StoneMix").Name("elevator2").SkinVariant("MagicFreightElevator"));
  level.Mix("StoneMix").Add(Stone(2).Name("Stone").Weight(12));
  level.GetGem(6, "Elevator").Filter(PieceData().HasSpecials(Specials::MatchAtTop));
}
