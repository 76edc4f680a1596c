/*
 * Defines a level with two kinds of elevators, supplied from one mix, and a goal that counts six
 * of them.
 */
#include "App/Scripts/Levels.h"

MODULE(Levels_Land83)

LEVEL(AncientLift, .spins = 3, .gems = 4, .features = "hasMissingSquares hasMissingReels hasElevators hasStones",
      .intro = "Land83_AncientLift", .stars = {400000, 650000, 1300000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.MultiplyReelPieceMix("Wild", 2);
  // The freight elevator refers to StoneMix by name, before that mix is filled below.
  level.Mix("ElevatorMix")
      .Add(FancyElevator().SkinVariant("MagicFancyElevator"))
      .Add(FreightElevator("StoneMix").SkinVariant("MagicFreightElevator"));
  level.Mix("StoneMix").Add(Stone(2).Weight(12));
  level.Supply("ElevatorMix", "PatternSet_RandomSpot_AncientLift", 2);
  level.GetGem(6, "Elevator").Filter(PieceData().HasSpecials(Specials::MatchAtTop));
}
