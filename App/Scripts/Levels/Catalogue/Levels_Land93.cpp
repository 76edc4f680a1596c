#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Land93)

LEVEL(ToTheTop, .spins = 5, .gems = 5, .features = "hasMissingSquares hasElevators hasBarrels",
      .intro = "Land93_ToTheTop", .stars = {50000, 950000, 1900000}) {
  level.MissingSquares("_Missing");
  level.Placement(Barrel(), {1, 1, 1, 1});
  level.Put("_Elevators", FancyElevator().SkinVariant("ConstructionFancyElevator"));
  level.GemsRemain("Elevator");
}
