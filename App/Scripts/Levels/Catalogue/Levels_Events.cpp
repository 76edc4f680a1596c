/*
 * Sets up small levels that try out one mechanism each, mostly by mixes whose events switch them
 * on and off. A delay of 0 lets a mix give pieces and -1 stops it; a list of mixes is gone through
 * in order, so the last one fills in while those before it are off.
 */
#include "App/Scripts/Levels/Levels.h"

MODULE(Levels_Events)

// Level Lab

// Makers give ice and vines while the board has none, else plain gems.
LEVEL(Minilab1, .title = "Double Trouble", .land = 1, .hiddenScreen = "GameScreen_LabLevel", .spins = 4, .gems = 3,
      .features = "hasIce hasMissingReels hasMissingSquares hasMakers", .stars = {100000, 150000, 200000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3");
  level.Mix("NormalMix")
      .Colors({1, 2, 3}, PieceData().Name("Gem").Weight(30))
      .Colors({7}, PieceData().Name("Wilds").Weight(10))
      .Colors({1, 2, 3, 7}, With(Specials::HorizontalSplash | Specials::AreaSplash).Name("HBurst"));
  // Builds a mix that gives one piece and stops, until the board has no piece with that coat. The
  // first event sets the delay to 0, and the second sets it to -1 after one piece.
  const auto oneAtATime = [&](const char* name, const PieceData& piece, board::Specials coat) {
    level.Mix(name)
        .Delay(0)
        .Event(Population("less", 1, WithCoat(coat)).NewDelay(0))
        .Event(EmitCount(1).Reset().NewDelay(-1))
        .Colors({1, 2, 3}, piece);
  };
  oneAtATime("IceMix", Ice().CancelSpecials(Specials::Ice).Name("Ice"), Specials::Ice);
  oneAtATime("VineMix", Vines().Name("Vines"), Specials::Vines);
  level.Put("_Maker1", Maker({"IceMix", "NormalMix"}));
  level.Put("_Maker2", Maker({"VineMix", "NormalMix"}));
}

// All slots are wild on the first spin and on every fourth one after it.
LEVEL(BonusLab1, .title = "Bonus Lab 1", .land = 1, .hiddenScreen = "GameScreen_LabLevel", .board = Board::Regular,
      .spins = 4, .gems = 5, .stars = {225000, 275000, 350000}) {
  // After six wilds, one for each slot, the mix stops and arms the first spin event. Each spin
  // event arms the next, and the third starts the mix again.
  level.Mix("Wilds")
      .Add(Gem(Wild).Name("Wild"))
      .Cooldowns({0, -1, -1, -1})
      .Event(EmitCount(6).NewDelay(-1).Reset().SetCooldowns({0, 1, -1, -1}))
      .Event(Spin().SetCooldowns({0, -1, 1, -1}))
      .Event(Spin().SetCooldowns({0, -1, -1, 1}))
      .Event(Spin().NewDelay(0).SetCooldowns({0, -1, -1, -1}));
  level.ReelMixes({"Wilds", "ReelDefaultMix"});
}

// Every few spins all safes fall back by one step.
LEVEL(GrowerLab3, .title = "Safe Dialer", .land = 1, .hiddenScreen = "GameScreen_LabLevel", .spins = 8, .gems = 4,
      .features = "hasSafes", .stars = {100000, 200000, 300000}) {
  level.MissingReels("Reel_3_Large");
  // From the first step on, so that no safe falls twice.
  for (int step = 1; step <= 3; ++step) {
    // A safe that falls from step 2 to step 1 does so after the entry for step 1 has run. Running
    // them from the top down would drop it again at once.
    level.Entry("BackToLevel" + std::to_string(step), "FullBoardLarge", "Safe1_Step" + std::to_string(step - 1))
        .Filter(PieceData().ExtraSpawns(step + 1));
  }
  const Value fallBack = List{"BackToLevel1", "BackToLevel2", "BackToLevel3"};
  level.Mix("EventPatternDriver")
      .Add(Barrel().Name("Barrels").IsGemSpawner().Weight(2))
      .Cooldowns({3})
      .Event(Population("greater", 0, {With(0)}).Patterns(fallBack).Cooldown(3));
  level.Mix("NormalGem").Each({1, 2, 3, 4}, PieceData().Name("Normal"));
  level.RandomSafe("Safe1", {{1, 2, 3, 4}, {1, 2, 3, 4}, {1, 2, 3, 4}, {1, 2, 3, 4}}, "NormalGem");
  level.Put("Column_3_Large", "Safe1_Step0");
  level.GetGem(7, "Safe");
}

LEVEL(HighSeas, .land = 1, .hiddenScreen = "GameScreen_LabLevel", .board = Board::Regular, .spins = 7, .gems = 5,
      .stars = {200000, 1100000, 2200000}) {
  // Extra weight for blue, as a hundred are wanted.
  level.AddToBoardPieceMix().Add(Gem(Blue).Name("Blue").Weight(25));
  level.GoalTargets(Blue);
  level.GetGem(100, "Blue");
}
