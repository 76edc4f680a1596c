// Levels of the Level Lab about safes.
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Safes.h"

// Sets up levels around safes, which are registered under a name, pass through numbered steps and
// then open into pieces of a given mix. SafeSteps takes the number of steps and the number of
// colours. A safe can be put on the board, as PutRandomSafe and PrizeSafes do, or be sent through
// the slots. Its steps are pieces named after it, such as "Safe1_Step0", and other code can use
// these names to place a safe or set it back. The mix named as its contents must be defined in the
// same level.
MODULE(Levels_Events)

LEVEL(SafeLab1, .title = "Safe in the Lab", .spins = 4, .gems = 4, .features = "hasSafes hasIce",
      .stars = {200000, 300000, 1000000}, .tricks = 17, .boosts = 17) {
  // The same ice lies on the board at the start and comes out of the safes, so a change here
  // affects both.
  const PieceData ice = Ice().CancelSpecials(Specials::Ice);
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(1.4));
  level.Mix("IceMix").Each({1, 2, 3, 4}, ice.Name("*Ice"));
  PutRandomSafe(level, "IceSafes", "Corners_All_Large", SafeSteps(2, 4), "IceMix");
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..XXX..",
                 "..XXX.."}, {{"X", "_Ice", ice}});
  level.GetGem(4, "Safe");
}

// The safes come in the slots, and each holds a hazard.
LEVEL(SafeLab2, .title = "Safe in the Lab 2", .spins = 7, .gems = 5,
      .features = "hasOrangeGems hasIce hasVines hasBalloons hasBombs hasLava", .stars = {500000, 800000, 1000000},
      .tricks = 17, .boosts = 17) {
  level.Mix("DangerMix")
      .Add(Ice().CancelSpecials(Specials::Ice).Color(Blue).Name("BlueIce"))
      .Add(Vines().Color(Green).Name("GreenVines"))
      .Add(Bomb(13).Color(Purple).Name("PurpleBombs"))
      .Add(Lava().Name("RedLava"))
      .Add(Balloon().Color(Yellow).Name("YellowBalloon"));
  // This only registers the safe. The next call brings it into the slots under the same name.
  level.RandomSafe("SurpiseSafes", SafeSteps(2, 5), "DangerMix");
  SafesInSlots(level, "SurpiseSafes", 5, 2);
  level.GetGem(10, "Safe");
}

// Four hazards in four places. A flip of any corner moves each of them one place on.
LEVEL(SafeLab3, .title = "Safe in the Lab 3", .spins = 8, .gems = 4,
      .features = "hasIce hasBombs hasVines hasLava hasSwitches hasSteel hasSafes", .stars = {500000, 1250000, 2500000},
      .tricks = 17, .boosts = 17) {
  // The order matters: hazard i starts at place i + 1, and the switches work out its later places
  // from the same index.
  const std::pair<std::string, PieceData> hazards[] = {
      {"Lava", Lava()}, {"Ice", Ice().Color(Blue)}, {"Vines", Vines().Color(Green)}, {"Bomb", Bomb(10).Color(Purple)}};
  // Wraps a running number into the places 1 to 4, so 4 stays 4 and 5 becomes 1. It needs a number
  // of at least 1, because 0 would give "0", a place that does not exist.
  const auto place = [](int number) { return std::to_string((number - 1) % 4 + 1); };
  // A flip clears the hazards and all corners, then lays the switches of the next phase and each
  // hazard one place further on. The two clearing entries come first, or they would wipe out what
  // the others lay. At phase 4 lava goes to place 2, ice to 3, vines to 4 and the bomb to 1.
  const auto toggle = [&](int phase) {
    const Value entries = List{"Clear", "ClearSwitch", "Switch" + place(phase + 1)};
    for (int i = 0; i < 4; ++i) entries.AsRecord().Append(hazards[i].first + place(phase + 2 + i));
    return Switch("Switch1_Off", "SwitchMix" + place(phase + 1), entries);
  };
  level.Mix("SuperWildsMix").Delay(0).Add(SuperWild().Name("Super Wild"));
  level.Entry("Clear", "_Clear", Nothing);
  level.Entry("ClearSwitch", "Corners_All_Large", Nothing);
  for (int phase = 1; phase <= 4; ++phase) {
    const std::string number = place(phase);
    level.Mix("SwitchMix" + number).Delay(0).Add(toggle(phase));
    // All four corners get the new switch, not just the one that was flipped, so they stay in the
    // same phase.
    level.Entry("Switch" + number, "Corners_All_Large", "SwitchMix" + number).AddPieces();
    // Any hazard can land in any place, which makes sixteen entries, from "Lava1" to "Bomb4".
    for (const auto& [name, hazard] : hazards) level.Entry(name + number, "_Danger" + number, hazard).AddPieces();
  }
  PutRandomSafe(level, "SurpiseSafes", "_Safes", SafeSteps(3, 4), "SuperWildsMix");
  // Phase 4 fits the opening layout, with lava at 1, ice at 2, vines at 3 and the bomb at 4. Its
  // flip leads to phase 1.
  level.Put("Corners_All_Large", toggle(4));
  level.Picture({".......",
                 ".......",
                 ".1.S.2.",
                 "..S.S..",
                 "...S...",
                 ".4...3.",
                 ".......",
                 "...x..."},
                {{"x", "_Steel", Steel()}, {"S", "_Safes"}, {"1", "_Danger1"}, {"2", "_Danger2"}, {"3", "_Danger3"},
                 {"4", "_Danger4"}, {"1234", "_Clear"}});
  for (int i = 0; i < 4; ++i) level.Put("_Danger" + place(i + 1), hazards[i].second);
  level.GetGem(4, "Safe");
}

// Every few spins all safes fall back by one step.
LEVEL(GrowerLab3, .title = "Safe Dialer", .spins = 8, .gems = 4, .features = "hasSafes",
      .stars = {100000, 200000, 300000}) {
  level.MissingReels("Reel_3_Large");
  // From the first step on, so that no safe falls twice.
  for (int step = 1; step <= 3; ++step) {
    // A safe at a given step is recognised by its extra spawns, one more than the step number.
    // Step 2 has three and is replaced by "Safe1_Step1". In the reverse order a safe at step 3
    // would match again after each fall and drop to step 0 at once.
    level.Entry("BackToLevel" + std::to_string(step), "FullBoardLarge", "Safe1_Step" + std::to_string(step - 1))
        .Filter(PieceData().ExtraSpawns(step + 1));
  }
  const Value fallBack = List{"BackToLevel1", "BackToLevel2", "BackToLevel3"};
  // The condition asks merely for more than zero matching pieces, so the cooldown sets the pace.
  // Cooldowns({3}) holds back the first fall, and Cooldown(3) spaces out the later ones.
  level.Mix("EventPatternDriver")
      .Add(Barrel().Name("Barrels").IsGemSpawner().Weight(2))
      .Cooldowns({3})
      .Event(Population("greater", 0, {With(0)}).Patterns(fallBack).Cooldown(3));
  level.Mix("NormalGem").Each({1, 2, 3, 4}, PieceData().Name("Normal"));
  // The name "Safe1" and the four steps, 0 to 3, must agree with the entries above.
  PutRandomSafe(level, "Safe1", "Column_3_Large", SafeSteps(4, 4), "NormalGem");
  level.GetGem(7, "Safe");
}

namespace {

// Two steps are the default, so a list may give the square alone, as in {{2, 2}}, or add a number,
// as in {{3, 7}, 4}.
struct PrizeSafe {
  Place place;
  int steps = 2;
};

// "Safe1", "Safe2" and so on, of five colours, which open into pieces of "PrizeMix".
void PrizeSafes(Level& level, std::initializer_list<PrizeSafe> safes) {
  // The numbers follow the order of the list. Each safe is registered under a name of its own and
  // then placed at its first step.
  int number = 0;
  for (const PrizeSafe& safe : safes) {
    const std::string mix = "Safe" + std::to_string(++number);
    level.RandomSafe(mix, SafeSteps(safe.steps, 5), "PrizeMix");
    level.Put(safe.place, mix + "_Step0");
  }
}

}  // namespace

// The lower half stays empty until the line of safes has a gap.
LEVEL(SafetyLine, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasSafes",
      .stars = {100000, 3000000, 6000000}) {
  level.Mix("PrizeMix").Delay(0).Add(Gem(Wild).Specials(Specials::AreaSplash).Name("Wild"));
  // Six safes in row 3 span all six columns, so nothing passes until one of them opens.
  PrizeSafes(level, {{{0, 3}, 4}, {{1, 3}, 4}, {{2, 3}, 4}, {{3, 3}, 4}, {{4, 3}, 4}, {{5, 3}, 4}});
  // The coverage takes in four rows, one more than the three that are emptied next.
  level.Put("Fill_Bottom_4", Coverage(3));
  level.Put("Fill_Bottom_3", Nothing);
  level.ClearPatterns();
}

// Each layer of safes holds the gems back from the next.
LEVEL(SafeLayers, .spins = 8, .gems = 5, .features = "hasSafes hasMissingSquares hasMissingReels",
      .stars = {10000, 100000, 200000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_MissingSquares");
  level.Mix("PrizeMix").Delay(0).Add(Gem(Wild).Name("Wild"));
  // Row 2 is closed by five safes, row 5 by three, and the square {3, 7} by one that takes four
  // steps. These nine are the number the goal asks for.
  PrizeSafes(level, {{{2, 2}}, {{3, 2}}, {{4, 2}}, {{2, 5}}, {{3, 5}}, {{4, 5}}, {{3, 7}, 4}, {{1, 2}}, {{5, 2}}});
  // The squares marked o start empty, and gems reach them only past the safes above.
  level.Picture({"#.....#",
                 "#.....#",
                 "#.....#",
                 "#ooooo#",
                 "#ooooo#",
                 "##...##",
                 "#ooooo#",
                 "#oo.oo#"}, {{"o", "_Clear", Nothing}, {"#", "_MissingSquares"}});
  level.GetGem(9, "Safe");
}

// The coverage under the safes is reached only by letting their bombs out.
LEVEL(NotSoSafe, .spins = 4, .gems = 5, .features = "hasSafes hasBombs hasFloorBombs",
      .stars = {300000, 1780000, 3560000}) {
  level.Mix("PrizeMix")
      .Delay(0)
      .Each({1, 2, 3, 4, 5}, Bomb(12).Name("Bomb "))
      .Each({1, 2, 3, 4, 5}, FloorBomb().Name("Floor Bomb ").Weight(0.5));
  PrizeSafes(level,
             {{{1, 2}}, {{2, 1}}, {{3, 2}}, {{4, 1}}, {{5, 2}}, {{1, 4}}, {{2, 5}}, {{3, 4}}, {{4, 5}}, {{5, 4}}});
  level.Put("Fill_Bottom_8_Large", Coverage(1));
  level.ClearPatterns();
}
