// Levels that try one thing each. Developer builds have them, and no spot of the map.
#include "App/Scripts/Levels/Levels.h"

// Defines small levels that exercise the board, its mixes, its events and its goals. The LEVEL
// line gives the fixed settings, such as spins, gems and star scores, and the body then fills in
// the level object. Pieces go straight onto the board with Put, or wait in a named Entry until an
// event on a mix runs it. Mixes, entries and events find one another by string alone, so a name
// built in one place must be spelt the same in the others. The totem and torch levels share small
// helpers that tie together counting, removal and group number.
MODULE(Levels_test)

// Coverage and plain scoring

// Columns that need one to five matches.
LEVEL(PatternIntensityTest, .title = "PatternIntensityTest", .land = 1, .board = Board::Unsaid, .spins = 1, .gems = 0,
      .features = "hasCoverage", .stars = {100, 200, 300}, .oneMoreSpin = false) {
  // The column names count from 0 while the matches count from 1, so Column_0 needs one match and
  // Column_4 needs five.
  for (int matches = 1; matches <= 5; ++matches) {
    level.Put("Column_" + std::to_string(matches - 1), Coverage(matches));
  }
  level.ClearPatterns();
}

LEVEL(EasyTestLevel, .title = "EasyTestLevel", .land = 1, .board = Board::Unsaid, .spins = 1, .gems = 0,
      .features = "hasCoverage", .stars = {100, 200, 300}, .oneMoreSpin = false) {
  level.Put("TestPattern1", Coverage());
  level.ClearPatterns();
}

LEVEL(FirstScore, .land = 1, .board = Board::Unsaid, .spins = 8, .gems = 0, .stars = {10000, 20000, 30000},
      .expectedScore = 10000) {
  level.Set("tricks", nullptr);
  level.Set("boosts", nullptr);
  level.Finish();
}

LEVEL(ColoredPattern1, .title = "Colored Rows", .land = 1, .spins = 5, .gems = 6, .stars = {50000, 500000, 1000000}) {
  level.Put("Row_2_Large", Gem(Red));
  level.Put("Row_3_Large", Gem(Orange));
  level.Put("Row_4_Large", Gem(Yellow));
  level.Put("Row_5_Large", Gem(Green));
  level.Put("Row_0_6_Large", Gem(Blue));
  level.Put("Row_1_7_Large", Gem(Purple));
  level.Finish();
}

// Limits of time, alone and beside the spins

LEVEL(TimeTest, .land = 1, .board = Board::Regular, .seconds = 60, .gems = 5, .stars = {10000, 100000, 200000}) {
  level.Finish();
}

LEVEL(TimeAndSpinsTest, .land = 1, .spins = 20, .seconds = 90, .gems = 5, .features = "treasureChest",
      .stars = {10000, 100000, 200000}) {
  level.GetGem(5, "Chest");
}

// Safes, gem eaters

LEVEL(SafesTest2, .title = "Safes Test 2", .land = 21, .board = Board::Regular, .spins = 10, .gems = 4,
      .features = "hasSwitches", .stars = {25000, 50000, 75000}, .expectedScore = 100000) {
  level.Mix("Superwild").Add(SuperWild());
  // The name given here is the stem of the step mixes: the piece put on the board below spawns
  // from "Safe1_Step1", so renaming a safe means changing its SpawnTypes too. The goal of two
  // safes equals the two pieces put on the board.
  level.FixedSafe("Safe1", {1, 2, 3, 4, 2, 3}, "Superwild");
  level.RandomSafe("Safe2", {{1, 2}, {3, 4}, {1, 2}}, "Superwild");
  level.Put({1, 2}, Gem(Purple).Specials(Specials::Safe).SpawnTypes("Safe1_Step1"));
  level.Put({4, 2}, With(Specials::Safe).SpawnTypes("Safe2_Step1"));
  level.GetGem(2, "Safe");
}

// A boulder comes every seven moves, and the bottom row eats what can be eaten.
LEVEL(GemEaterDelayTest, .land = 1, .spins = 5, .gems = 0, .features = "hasGemEaters hasSteelBoulders hasInedibleGems",
      .stars = {100000, 200000, 300000}) {
  // The delay starts at 0, so the first boulder need not wait. Once one has been emitted, the
  // event raises the delay to 7 and resets, so that the same count of one can trigger it again for
  // the next boulder.
  level.Mix("Steel Boulders")
      .Add(With(Specials::SteelBoulder).MatchFlags(0).Name("Steel Boulder"))
      .Delay(0)
      .Event(EmitCount(1).NewDelay(7).Reset());
  level.BoardMixes("Steel Boulders");
  MixData gems = level.BoardPieceMix();
  for (int color = Blue; color <= Yellow; ++color) {
    gems.Add(Gem(color).Name("Piece" + std::to_string(color)).Weight(2));
  }
  // The armored pieces go into the same mix as the plain gems. The suffix keeps the names apart:
  // color 1 gives "Piece1" above and "Piece1 Inedible" here.
  for (int color = Blue; color <= Yellow; ++color) {
    gems.Add(Armor().Color(color).Name("Piece" + std::to_string(color) + " Inedible"));
  }
  level.Put("Row_7_Large", Eater(1));
  level.EatGem(3, "Cannonball");
}

// Totems and torches whose drivers are written by hand

namespace {

// Describes a piece by its icon alone, with the group number in the icon's name. The same
// description serves to count the solved pieces and to remove them, so both steps agree on which
// pieces are meant.
PieceData RightIn(int group) { return PieceData().Icon("Icon_TotemRight" + std::to_string(group)); }

EventData WhenRight(int group, const char* comparator, int count) {
  return Population(comparator, count, RightIn(group)).NewDelay(-1);
}

// Only defines the entry; an event must run it by name. It covers the whole board with Nothing,
// and the filter limits that to pieces showing the group's icon, so other groups stay where they
// are.
void RemoveWhenRight(Level& level, const std::string& entry, int group) {
  level.Entry(entry, level.WholeBoard(), Nothing).Filter(RightIn(group));
}

}  // namespace

// The third group comes when both others are solved, whichever is the first.
LEVEL(TotemTest2, .title = "Totem Test 2", .land = 21, .board = Board::Regular, .spins = 10, .gems = 4,
      .features = "hasSwitches", .stars = {25000, 50000, 75000}, .expectedScore = 100000) {
  const Value third = List{"AddTotem3Piece1", "AddTotem3Piece2", "AddTotem3Piece3", "AddTotem3Piece4"};
  // Solving a group does two things at once: it runs that group's removal entry and moves the goal
  // on by one. The goal of 3 at the end of this level relies on one such step from each group.
  const auto solve = [](int group, int count) {
    return WhenRight(group, "equals", count).Patterns("RemoveTotem" + std::to_string(group)).IncrementGoal();
  };
  // The two cooldowns belong to the two events in order, and -1 switches an event off. At first
  // only the solving event is live; when it fires, {-1, 0} turns it off and arms the second, which
  // waits for the other group. If group 1 is solved first, this driver later sees two right in
  // group 2 and adds the third group. The other driver then waits for four right in group 1, which
  // has already been removed, so the third group isn't added twice.
  level.Mix("Totem1MatchDriver")
      .Cooldowns({0, -1})
      .Event(solve(1, 4).SetCooldowns({-1, 0}))
      .Event(WhenRight(2, "equals", 2).Patterns(third).Cooldown(-1));
  level.Mix("Totem2MatchDriver")
      .Cooldowns({0, -1})
      .Event(solve(2, 2).SetCooldowns({-1, 0}))
      .Event(WhenRight(1, "equals", 4).Patterns(third).Cooldown(-1));
  level.Mix("Totem3MatchDriver").Event(solve(3, 4).Cooldown(-1));

  // The last argument is the group. Totems 1 to 4, 5 to 6 and 7 to 10 make groups of 4, 2 and 4,
  // the counts the drivers compare with "equals". A fifth totem in group 1 without a new count
  // would let the group be solved with one still wrong.
  level.TotemMixes("End", 4, "Totem1", 1);
  level.TotemMixes("Line", 2, "Totem2", 1);
  level.TotemMixes("Curve", 3, "Totem3", 1);
  level.TotemMixes("End", 1, "Totem4", 1);
  level.TotemMixes("End", 3, "Totem5", 2);
  level.TotemMixes("End", 1, "Totem6", 2);
  level.TotemMixes("End", 4, "Totem7", 3);
  level.TotemMixes("T", 2, "Totem8", 3);
  level.TotemMixes("End", 3, "Totem9", 3);
  level.TotemMixes("End", 1, "Totem10", 3);

  for (const int group : {1, 2, 3}) {
    RemoveWhenRight(level, "RemoveTotem" + std::to_string(group), group);
  }
  // The third group reuses cells {1, 4} and {2, 4}, where Totem3 and Totem4 of the first group
  // begin.
  level.Entry("AddTotem3Piece1", {1, 4}, "Totem9_stage2").AddPieces();
  level.Entry("AddTotem3Piece2", {2, 4}, "Totem8_stage1").AddPieces();
  level.Entry("AddTotem3Piece3", {3, 4}, "Totem10_stage2").AddPieces();
  level.Entry("AddTotem3Piece4", {2, 3}, "Totem7_stage1").AddPieces();

  level.Put({1, 2}, "Totem1_stage3");
  level.Put({1, 3}, "Totem2_stage1");
  level.Put({1, 4}, "Totem3_stage3");
  level.Put({2, 4}, "Totem4_stage2");
  level.Put({4, 6}, "Totem5_stage4");
  level.Put({5, 6}, "Totem6_stage1");
  level.TriggerEvents(3, "Totem", "Totems", "Restore");
  level.EndGame().Mix("SpawnTotem3").Set("newDelay", -1);  // as callers know it; the level has no such mix
}

// Four bars, two at a time, that come again and again while the chests fall.
LEVEL(TotemTest3, .title = "Totem Test 3", .land = 33, .spins = 10, .gems = 5, .features = "treasureChest",
      .stars = {10000, 15000, 20000}) {
  const auto bar = [](int number) { return "TotemBar" + std::to_string(number); };
  const auto addEntry = [&](int number, int piece) { return "Add_" + bar(number) + "_Piece" + std::to_string(piece); };
  for (int number = 1; number <= 4; ++number) {
    // Steps two bars on and wraps round: 1 gives 3, 2 gives 4, 3 gives 1 and 4 gives 2. Bars thus
    // alternate within the pairs 1 and 3, and 2 and 4, which keeps two in play. Cooldown(0) leaves
    // the event live, so the cycle can repeat.
    const int next = (number + 1) % 4 + 1;
    level.Mix(bar(number) + "MatchDriver")
        .Event(WhenRight(number, "equals", 2)
                   .Cooldown(0)
                   .Patterns({"Remove" + bar(number), addEntry(next, 1), addEntry(next, 2)}));
  }
  for (int number = 1; number <= 4; ++number) {
    level.TotemMixes("End", 3, bar(number) + "_Piece1", number);
    level.TotemMixes("End", 1, bar(number) + "_Piece2", number);
    RemoveWhenRight(level, "Remove" + bar(number), number);
  }
  // Every piece gets an entry, since each bar returns later, but only bars 1 and 2 are also put on
  // the board at the start. For example, place(3, 1, {0, 2}, 3) ties "Add_TotemBar3_Piece1" to the
  // mix "TotemBar3_Piece1_stage3" and puts nothing down yet.
  const auto place = [&](int number, int piece, Place cell, int stage) {
    const std::string mix = bar(number) + "_Piece" + std::to_string(piece) + "_stage" + std::to_string(stage);
    level.Entry(addEntry(number, piece), cell, mix);
    if (number <= 2) level.Put(cell, mix);
  };
  place(3, 1, {0, 2}, 3);
  place(3, 2, {1, 2}, 3);
  place(4, 1, {4, 5}, 2);
  place(4, 2, {5, 5}, 3);
  place(1, 1, {1, 5}, 1);
  place(1, 2, {2, 5}, 2);
  place(2, 1, {5, 2}, 3);
  place(2, 2, {6, 2}, 4);
  level.GetGem(5, "Chest");
}

namespace {

// The caller's event decides when torches go. All three are in group 1, so the 1 in "RemoveTorch1"
// is the group and not a torch: the entry clears whichever torches are right at that moment.
// Cooldown(0) keeps the event live, which matters when they are solved one by one.
void ThreeTorches(Level& level, const EventData& event) {
  level.Mix("Torch1MatchDriver").Event(event.Cooldown(0).Patterns("RemoveTorch1"));
  for (const char* torch : {"Torch1", "Torch2", "Torch3"}) level.TotemMixes("Torch", 4, torch, 1);
  RemoveWhenRight(level, "RemoveTorch1", 1);
  level.Put({2, 2}, "Torch1_stage1");
  level.Put({4, 4}, "Torch2_stage2");
  level.Put({3, 5}, "Torch3_stage3");
  level.Put("FullBoardSmall", Coverage(2));
  level.ClearPatterns();
}

}  // namespace

// Each torch goes as soon as it burns.
LEVEL(TotemTorchTest1, .title = "Torch Individual Match Test", .land = 1, .board = Board::Regular, .spins = 10,
      .gems = 6, .stars = {12000, 15000, 175000}, .tricks = 10, .boosts = 10) {
  ThreeTorches(level, WhenRight(1, "greater", 0));
}

// They go when all three burn.
LEVEL(TotemTorchTest2, .title = "Torch Multiple Match Test", .land = 1, .board = Board::Regular, .spins = 10, .gems = 6,
      .stars = {12000, 15000, 175000}, .tricks = 10, .boosts = 10) {
  // With two torches right the count is 2 and nothing goes; the third brings it to 3, and one
  // removal clears them all.
  ThreeTorches(level, WhenRight(1, "equals", 3));
}

// Totems and torches with the usual drivers

LEVEL(TotemMacroTest, .title = "Totem Test 4", .land = 21, .board = Board::Regular, .spins = 10, .gems = 4,
      .features = "hasSwitches", .stars = {25000, 50000, 75000}, .expectedScore = 100000) {
  // Each Totems call makes one group, so the goal below is 2. The cells, shapes and stages are
  // those of the first two groups in TotemTest2, which makes the two levels easy to compare.
  level.Totems(ByNumber, {{{1, 2}, "End", 4, 3}, {{1, 3}, "Line", 2, 1}, {{1, 4}, "Curve", 3, 3},
                          {{2, 4}, "End", 1, 2}});
  level.Totems(ByNumber, {{{4, 6}, "End", 3, 4}, {{5, 6}, "End", 1, 1}});
  level.TriggerEvents(2, "Totem", "Totems", "Restore");
}

LEVEL(EndGameTotemTest, .title = "Endgame Totem Test", .land = 41, .board = Board::Regular, .spins = 5, .gems = 3,
      .features = "hasTorches hasStones", .stars = {40000, 500000, 1000000}) {
  level.Put("FullBoardSmall", Jail().Color(Blue));
  level.Put({1, 0}, With(0).CancelSpecials(0));
  level.Torches({{{1, 6}, 3}, {{2, 6}, 3}});
  level.GemsRemain("Jail").Verb("");
}

// Random spots that must fit

LEVEL(RetryPatternTest, .land = 5, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasStones",
      .stars = {150000, 300000, 600000}, .expectedScore = 100000, .tricks = 4, .boosts = 4) {
  level.Entry("MakeRandomCrate", "PatternSet_RandomSpot_Bottom", Crate()).AddPieces().Filter(With(0).Retry());
  level.Entry("placeOneWinged", "PatternSet_RandomSpot_Bottom", "WingedGems").Filter(With(0).Retry());
  // No spot can meet this filter, so the entry tries the case where retrying never finds a place.
  level.Entry("wasteTime", "PatternSet_RandomSpot_Bottom", "WingedGems")
      .Filter(PieceData().MatchFlags(1234567).Retry());  // which no piece has
  level.Mix("WingedGems").Each({1, 2, 3, 4, 5}, Wings());
  // The delay of -1 keeps this mix from emitting pieces; it exists to carry the event. One firing
  // runs all three entries, and Cooldown(0) leaves it ready for the next.
  level.Mix("EventDriver")
      .Delay(-1)
      .Event(GetGem(PieceData()).Patterns({"MakeRandomCrate", "placeOneWinged", "wasteTime"}).Cooldown(0));
  level.Finish();
}

// Lanterns, colours, starstones

LEVEL(PaperLanterns, .land = 42, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasBalloons",
      .stars = {10000, 20000, 30000}) {
  level.Put("Row_3", Lantern());
  level.GemsRemain("Lantern").Filter(With(Specials::Balloon)).Verb("Pop");
}

LEVEL(EmptyLanterns, .land = 42, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasBalloons",
      .stars = {10000, 20000, 30000}) {
  // Built by hand with the lantern's skin but no match flags. It still has the Balloon special,
  // which is what the goal's filter looks for.
  level.Put("Row_3", With(Specials::Balloon).SkinVariant("Lantern").MatchFlags(0));
  level.GemsRemain("Lantern").Filter(With(Specials::Balloon)).Verb("Pop");
}

// Barrels with a chest or a burst gem in each.
LEVEL(MakeColorsTest, .title = "Testing MakeColors", .land = 1, .spins = 7, .gems = 5, .stars = {10000, 50000, 100000},
      .tricks = 10, .boosts = 10) {
  const PieceData areaBurst = With(Specials::AreaSplash).Name("AreaBurst");
  level.Mix("Test").Add(Chest().Name("blah"));
  level.Mix("AreaBursts").Colors({1, 2, 3, 4, 5, 6, 7}, areaBurst);
  level.Mix("HandVBursts")
      .Colors({1, 2, 3}, With(Specials::HorizontalSplash).Name("hbursts"))
      .Colors({4, 5, 6}, With(Specials::VerticalSplash).Name("vbursts"));
  // One chest entry stands beside six area bursts, one for each color from 1 to 6, and the barrels
  // below draw on this mix by name.
  level.Mix("ChestMix").Add(Chest().Name("chests")).Colors({1, 2, 3, 4, 5, 6}, areaBurst);
  level.Put("Fill_Bottom_2_Large", Barrel("ChestMix"));
  level.GetGem(7, "Chest").Verb("");
}

LEVEL(MakeStarstonesTest, .title = "Starstone macro test", .land = 35, .spins = 3, .gems = 3,
      .features = "hasLinks hasMissingSquares hasBarrels", .stars = {160000, 410000, 1000000}) {
  level.MissingSquares("ObserveStars_MissingSquares");
  level.Starstones("Blue Link", Blue, "ObserveStars_Link1");
  level.JailedStarstones("Jailed Green Link", Green, "ObserveStars_Link2");
  level.Starstones("Purple Link", Purple, "ObserveStars_Link3");
  // The filter asks for the Link special and no color, so one goal can cover the blue, green and
  // purple stones.
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

// Mixes that hand over to one another, so that the colours come in turn.
LEVEL(BoardEventTest1, .title = "Every Color Boards Test", .land = 12, .board = Board::Regular, .spins = 7, .gems = 5,
      .stars = {300000, 500000, 700000}, .tricks = 9, .boosts = 9) {
  const auto alternator = [](int color) { return "Alternator" + std::to_string(color); };
  // Only Blue starts with delay 0; the rest idle at -1. After one piece, a mix sets its own delay
  // to -1 and the next one's to 0. The next is color % 5 + 1, so 1 hands over to 2 and 5 back to
  // 1, which holds only while Blue to Yellow run from 1 to 5. Both events wait for the same count
  // of one, so the first passes Reset(false) and leaves the reset to the second.
  for (int color = Blue; color <= Yellow; ++color) {
    level.Mix(alternator(color))
        .Add(Gem(color).Name("Gem" + std::to_string(color)))
        .Delay(color == Blue ? 0 : -1)
        .Event(EmitCount(1).NewDelay(-1).Reset(false))
        .Event(EmitCount(1).NewDelay(0).TargetMix(alternator(color % 5 + 1)).Reset());
  }
  level.BoardMixes({"Alternator1", "Alternator2", "Alternator3", "Alternator4", "Alternator5"});
  level.Finish();
}
