// The later levels of land 83 and its side path: totem puzzles among vines and elevators.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"

// Builds the later levels of the land, mostly puzzles in which totems bar the way to vines, chests
// or the top of an elevator's shaft. Totem pieces are listed by cell, {column, row} from 0 at the
// top left; the first number fits a piece to its neighbours and a second, where given, is the turn
// in which it starts. Other pieces are placed by picture, pattern or cell, and the body ends with
// the goal. Two levels also replace the reel mixes with ones that count their pieces.
MODULE(Levels_Land83)

LEVEL(SproutingHall, .spins = 5, .gems = 4,
      .features = "hasVineGenerators hasCoverage hasVines hasMissingSquares hasMissingReels",
      .stars = {750000, 2000000, 4000000}, .expectedScore = 100000) {
  level.Picture({"--...--",
                 "-.....-",
                 ".......",
                 "G.....G",
                 ".......",
                 "..vvv..",
                 "..vvv..",
                 "-.....-"}, {{"G", "_Generators", VineGenerator()}, {"v", "_Pattern", Vines()}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // The picture has already put vines on the six cells of _Pattern. The coverage goes to the same
  // cells by name, so each of them holds both.
  level.Put("_Pattern", Coverage(2));
  level.ClearPatterns();
}

LEVEL(OvergrownTemple, .spins = 3, .gems = 4,
      .features = "hasTorches hasVines hasVineGenerators hasMissingReels hasMissingSquares",
      .stars = {25000, 250000, 500000}) {
  level.Picture({"--...--",
                 "-.....-",
                 "G.....G"}, {{"-", "_Missing"}, {"G", "_VineGenerators"}});
  level.Pattern("_Reels", level.CellsOf("Reel_0_6_Large"));
  level.MissingSquares("_Missing");
  level.MissingReels("_Reels");
  level.SpreadSpeed("Vines", {2});
  // The upper two torches stand two rows below the generators and one column further in, and the
  // third is at the bottom of the middle column.
  level.Torches({{{1, 4}, 1}, {{5, 4}, 3}, {{3, 7}, 2}});
  level.Put("_VineGenerators", VineGenerator());
  level.GemsRemain("Torch");
}

// The vines grow in the shelter of a bar.
LEVEL(CutAway, .spins = 4, .gems = 4, .features = "hasTotems hasVines", .stars = {750000, 1500000, 3000000}) {
  // The bar spans columns 1 to 5 of row 5, exactly as wide as the two rows of vines beneath it.
  // Its three lines start at 2 and have to come to 1, while the ends have no second number and
  // stay as they are.
  level.Totems(ByPlace, {{{1, 5}, "End", 3}, {{2, 5}, "Line", 1, 2}, {{3, 5}, "Line", 1, 2}, {{4, 5}, "Line", 1, 2},
                         {{5, 5}, "End", 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".XXXXX.",
                 ".XXXXX."}, {{"X", "_Vines", Vines()}});
  level.GemsRemain("Vine").Filter(With(Specials::Vines));
}

// Three bars make a pot, which is full of vines.
LEVEL(PottedProblem, .spins = 8, .gems = 4, .features = "hasTotems hasVines", .stars = {100000, 1500000, 3000000}) {
  level.SpreadSpeed("Vines", {0, 1});
  // The left wall is column 1, the floor row 6 and the right wall column 5. They enclose the nine
  // cells in columns 2 to 4 of rows 3 to 5, all with vines, and three more vines sit in row 2
  // above the rim.
  level.Totems(ByPlace, {{{1, 3}, "End", 4}, {{1, 4}, "Line", 2, 1}, {{1, 5}, "Line", 2, 1}, {{1, 6}, "End", 2}});
  level.Totems(ByPlace, {{{2, 6}, "End", 3}, {{3, 6}, "Line", 1, 2}, {{4, 6}, "End", 1}});
  level.Totems(ByPlace, {{{5, 6}, "End", 2}, {{5, 5}, "Line", 2, 1}, {{5, 4}, "Line", 2, 1}, {{5, 3}, "End", 4}});
  level.Picture({".......",
                 ".......",
                 ".X.X.X.",
                 "..XXX..",
                 "..XXX..",
                 "..XXX.."}, {{"X", "_Vines", Vines()}});
  level.GemsRemain("Vine");
}

// Five totems, one inside the other. The first spin brings no wild.
LEVEL(CrackingThrough, .spins = 4, .gems = 4, .features = "hasMissingReels hasTotems hasVines hasVineGenerators",
      .stars = {400000, 850000, 1700000}) {
  level.MissingReels("Reel_0_6_Large");
  // Makes a mix that shuts after a single piece: EmitCount(1) sets the delay to -1, and no other
  // event here sets it back. Five such mixes match the five reels left open.
  const auto firstGem = [&](const char* mix, std::initializer_list<int> colors) {
    level.Mix(mix).Delay(0).InOrder().Event(EmitCount(1).NewDelay(-1).Reset())
        .Each(colors, PieceData().Name("Gem").Weight(11));
  };
  for (const char* mix : {"Gem1", "Gem2", "Gem3", "Gem4"}) firstGem(mix, {1, 2, 3, 4});
  firstGem("Gem5", {1});
  level.Mix("NormalReelMix").Delay(0).Each({1, 2, 3, 4}, PieceData().Weight(11)).Add(Gem(Wild).Name("Wild").Weight(2));
  // The order counts: the wild is in the last mix alone, behind the five that give one piece each,
  // and that keeps it out of the first spin.
  level.ReelMixes({"Gem1", "Gem2", "Gem3", "Gem4", "Gem5", "NormalReelMix"});
  // The totems wind inward as a spiral: down column 6, along row 7, up column 0, along row 2 and
  // down column 5, then along row 5 and up column 1. Row 2 is closed from edge to edge, so the
  // cells inside are cut off from above until a totem goes.
  level.Totems(ByPlace, {{{6, 0}, "End", 4, 3}, {{6, 1}, "Line", 2, 1}, {{6, 2}, "Line", 2, 1}, {{6, 3}, "Line", 2, 1},
                         {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "Line", 2, 1},
                         {{6, 7}, "End", 2, 2}});
  level.Totems(ByPlace, {{{1, 7}, "End", 3}, {{2, 7}, "Line", 1, 3}, {{3, 7}, "Line", 1, 2}, {{4, 7}, "Line", 1, 1},
                         {{5, 7}, "End", 1}});
  level.Totems(ByPlace, {{{0, 2}, "End", 4, 4}, {{0, 3}, "Line", 2, 2}, {{0, 4}, "Line", 2, 2}, {{0, 5}, "Line", 2, 2},
                         {{0, 6}, "Line", 2, 1}, {{0, 7}, "End", 2, 2}});
  level.Totems(ByPlace, {{{1, 2}, "End", 3, 3}, {{2, 2}, "Line", 1, 1}, {{3, 2}, "Line", 1, 2}, {{4, 2}, "Line", 1, 1},
                         {{5, 2}, "Curve", 1, 1}, {{5, 3}, "Line", 2}, {{5, 4}, "Line", 2, 2},
                         {{5, 5}, "End", 2}});
  level.Totems(ByPlace, {{{1, 3}, "End", 4, 4}, {{1, 4}, "Line", 2}, {{1, 5}, "Curve", 3}, {{2, 5}, "Line", 1},
                         {{3, 5}, "End", 1, 4}});
  // One event for each Totems call above, so a totem added or removed changes this number too.
  level.TriggerEvents(5);
}

LEVEL(HighLights, .spins = 5, .gems = 4, .features = "hasTorches hasVines hasVineGenerators hasElevators",
      .stars = {100000, 1500000, 3000000}) {
  // The torches in columns 2 and 4 stand two rows above the elevators, in their way. Those in
  // columns 0 and 6 block neither of them.
  level.Torches({{{0, 2}, 2}, {{2, 2}, 2}, {{4, 2}, 2}, {{6, 2}, 2}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "..X.X.."}, {{"X", "_Elevators", FancyElevator()}});
  level.Put({3, 7}, VineGenerator());
  level.GemsRemain("Elevator");
}

// Two of the three chests ride in elevators that stand between a totem's legs.
LEVEL(TrappedInTotems, .title = "Trapped in Totems", .spins = 6, .gems = 4,
      .features = "hasTotems hasVines hasVineGenerators hasElevators hasChests", .stars = {300000, 1200000, 2400000}) {
  level.Pattern("_Elevators", {{2, 7}, {4, 7}});
  level.SpreadSpeed("Vines", {0, 1});
  // The chest is the only entry, so both elevators carry one. With the chest put at {3, 2} that
  // makes the three of the goal, and none can be left out.
  level.Mix("ElevatorMix").Delay(0).Add(Chest().Name("Treasure"));
  // This totem and the next bend around the top corners, {0, 0} and {6, 0}, and shut them off from
  // the side and from below.
  level.Totems(ByPlace, {{{1, 0}, "End", 4}, {{1, 1}, "Curve", 2, 3}, {{0, 1}, "End", 3}});
  level.Totems(ByPlace, {{{5, 0}, "End", 4}, {{5, 1}, "Curve", 3, 4}, {{6, 1}, "End", 1}});
  // The beam in row 6 has legs in columns 1, 3 and 5, so each elevator has a piece on either side
  // and one above it. T 4 joins left, right and below. The bar in row 3 crosses both elevators'
  // columns once more further up.
  level.Totems(ByPlace, {{{1, 7}, "End", 2}, {{1, 6}, "Curve", 4, 1}, {{2, 6}, "Line", 1, 2}, {{3, 6}, "T", 4},
                         {{3, 7}, "End", 2}, {{4, 6}, "Line", 1, 2}, {{5, 6}, "Curve", 1, 2}, {{5, 7}, "End", 2}});
  level.Totems(ByPlace, {{{2, 3}, "End", 3, 2}, {{3, 3}, "Line", 1}, {{4, 3}, "End", 1, 4}});
  level.Put({3, 2}, Chest());
  level.Put("_Elevators", FreightElevator("ElevatorMix"));
  level.Put("Corners_Top_Large", VineGenerator());
  level.GetGem(3, "Chest");
}

// Three totems that fit together lie in the elevators' way.
LEVEL(PuzzlePieces, .spins = 9, .gems = 4, .features = "hasTorches hasVines hasVineGenerators hasElevators",
      .stars = {1000000, 2000000, 4000000}) {
  level.Pattern("_Elevators", {{2, 5}, {4, 5}});
  level.SpreadSpeed("Vines", {0, 0, 1});
  // Each elevator has three totem pieces right above it, in rows 4, 3 and 2. Column 2 meets both
  // curves of the bent totem and then this bar; column 4 meets the foot of the T, the T itself and
  // then this bar.
  level.Totems(ByPlace, {{{1, 2}, "End", 3}, {{2, 2}, "Line", 1, 2}, {{3, 2}, "Line", 1, 2}, {{4, 2}, "Line", 1, 2},
                         {{5, 2}, "End", 1}});
  level.Totems(ByPlace, {{{3, 3}, "End", 3}, {{4, 3}, "T", 4, 1}, {{5, 3}, "End", 1, 4}, {{4, 4}, "End", 2}});
  level.Totems(ByPlace, {{{1, 3}, "End", 3, 1}, {{2, 3}, "Curve", 1, 1}, {{2, 4}, "Curve", 3}, {{3, 4}, "End", 1}});
  level.Put("_Elevators", FancyElevator());
  level.Put({3, 7}, VineGenerator());
  level.GemsRemain("Elevator");
}

LEVEL(TotemTowers, .spins = 5, .gems = 4, .features = "hasTotems hasMissingSquares",
      .stars = {450000, 1250000, 2500000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...v...",
                 "..v.v..",
                 "...v...",
                 ".......",
                 ".e...e."}, {{"v", "TotemTower_Vines"}, {"e", "_Elevators"}});
  level.MissingReels("Reel_0_6_Large");
  // Each tower bends inward at the top over one cell, {1, 0} here and {5, 0} on the other side.
  // Those ends close the columns in which the elevators start. Just the lines in rows 2 to 6 have
  // a second number, so they are the ones to turn.
  level.Totems(ByType, {{{1, 0}, "End", 1}, {{0, 0}, "Curve", 4}, {{0, 1}, "Line", 2}, {{0, 2}, "Line", 2, 1},
                        {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 1}, {{0, 5}, "Line", 2, 1}, {{0, 6}, "Line", 2, 1},
                        {{0, 7}, "End", 2}});
  level.Totems(ByType, {{{5, 0}, "End", 3}, {{6, 0}, "Curve", 1}, {{6, 1}, "Line", 2}, {{6, 2}, "Line", 2, 1},
                        {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1}, {{6, 6}, "Line", 2, 1},
                        {{6, 7}, "End", 2}});
  level.Put("_Elevators", FancyElevator().SkinVariant("MagicFancyElevator"));
  // The picture's four vines surround this generator, one on each side.
  level.Put({3, 4}, VineGenerator());
  level.Put("TotemTower_Vines", Vines());
  level.GetGem(2, "Elevator");
}

// The one elevator has to pass both bars.
LEVEL(BuriedTotems, .spins = 6, .gems = 4,
      .features = "hasTorches hasStones hasElevators hasVines hasMissingSquares hasMissingReels",
      .stars = {100000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  level.Totems({{{1, 3}, "End", 3, 2},
                {{2, 3}, "Line", 1, 2},
                {{3, 3}, "Line", 1, 1},
                {{4, 3}, "Line", 1, 2},
                {{5, 3}, "End", 1, 4}});
  level.Totems({{{2, 6}, "End", 3, 2}, {{3, 6}, "Line", 1, 1}, {{4, 6}, "End", 1, 3}});
  level.Picture({"--...--",
                 "-.....-",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "o.....o",
                 "-vv.vv-"}, {{"v", "_Vines", Vines()}, {"o", "_Stone", Rock(2)}, {"-", "_Missing"}});
  // The way up column 3 meets the lower bar at once, in row 6, and the upper one in row 3. On the
  // floor two vines lie on either side of the elevator.
  level.Put({3, 7}, FancyElevator().SkinVariant("MagicFancyElevator"));
  level.GetGem(1, "Elevator");
}

// The side path

// The totem lies beyond a gap, where only the lasers that the elevators bring can reach it.
LEVEL(RaiseAimFire, .title = "Raise, Aim, Fire!", .spins = 4, .gems = 5,
      .features = "hasMissingSquares hasTotems hasElevators hasLasers", .stars = {75000, 500000, 1000000}) {
  level.Pattern("_Elevators", {{1, 3}, {3, 3}, {5, 3}});
  level.MissingSquares("Row_6_Large");
  const PieceData laser = Laser(kDown, "LaserSpawn", "LaserV").Name("Laser");
  // Both mixes get the same lasers but serve different moments: ElevatorMix is what an elevator
  // leaves behind, while LaserSpawn is the mix that the laser itself names for its follower.
  for (const char* mix : {"ElevatorMix", "LaserSpawn"}) level.Mix(mix).Delay(0).Each({1, 2, 3, 4, 5}, laser);
  // The lines that start turned are in columns 1, 3 and 5, the columns of the elevators, so a shot
  // straight down from where an elevator rises meets one of them.
  level.Totems(ByNumber, {{{0, 7}, "End", 3}, {{1, 7}, "Line", 1, 2}, {{2, 7}, "Line", 1}, {{3, 7}, "Line", 1, 2},
                          {{4, 7}, "Line", 1}, {{5, 7}, "Line", 1, 2}, {{6, 7}, "End", 1}});
  level.Put("_Elevators", FreightElevator("ElevatorMix"));
  // In the end game a laser's follower comes from this one disarmed entry, so a laser that goes
  // off then is not replaced by one that can fire.
  level.EndGame().Mix("LaserSpawn").Each({1}, Disarmed(laser));
  level.TriggerEvents(1);
}

// Nothing but the ends of two bars stands in the elevator's shaft.
LEVEL(TotemObstruction, .spins = 2, .gems = 4,
      .features = "hasMissingReels hasMissingSquares hasTotems hasVines hasElevators",
      .stars = {250000, 1500000, 3000000}) {
  // The picture ends at row 5, so the rows below stay whole. Columns 5 and 6 keep just rows 4, 6
  // and 7, which makes row 4 the top of the elevator's shaft.
  level.Picture("_Missing", {".....XX",
                             ".....XX",
                             ".....XX",
                             ".....XX",
                             ".......",
                             ".....XX"});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_5_6_Large");
  level.Placement(AnyGem(15).Specials(Specials::HorizontalSplash), {1, 2, 3, 4, 5}, true);
  // In both bars the pieces in columns 2 to 4 have a second number and those in columns 5 and 6 do
  // not. What has to be turned thus lies under the open reels, while the part beyond them is
  // already in place.
  level.Totems(ByPlace, {{{2, 4}, "End", 3, 1}, {{3, 4}, "Line", 1, 2}, {{4, 4}, "Line", 1, 2}, {{5, 4}, "Line", 1},
                         {{6, 4}, "End", 1}});
  level.Totems(ByPlace, {{{2, 6}, "End", 3, 2}, {{3, 6}, "Line", 1, 2}, {{4, 6}, "Line", 1, 2}, {{5, 6}, "Line", 1},
                         {{6, 6}, "End", 1}});
  level.Put({6, 7}, FancyElevator());
  level.GemsRemain("Elevator");
}

// A spin fills only four slots.
LEVEL(BrokenLevel, .spins = 5, .gems = 4, .features = "hasTotems hasStones", .stars = {350000, 2000000, 4000000},
      .expectedScore = 100000) {
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild"));
  // The mix gives four pieces and then shuts itself with a delay of -1, until the next spin sets
  // the delay back to 0. Reset lets the count begin again. No reel is closed, so three of the
  // seven slots stay empty. By weight, wilds are 5 in 49.
  level.Mix("Scarce Reels")
      .Delay(0)
      .Event(EmitCount(4).NewDelay(-1).Reset())
      .Event(Spin().NewDelay(0))
      .Each({1, 2, 3, 4}, PieceData().Name("Gem").Weight(11))
      .Add(Gem(Wild).Name("Wild").Weight(5));
  level.ReelMixes("Scarce Reels");
  level.Totems(ByNumber, {{{0, 1}, "End", 4, 1}, {{0, 2}, "End", 2, 4}});
  level.Totems(ByNumber, {{{4, 1}, "End", 4, 1}, {{4, 2}, "Line", 2, 1}, {{4, 3}, "End", 2, 3}});
  level.Totems(ByNumber, {{{2, 3}, "End", 4, 3}, {{2, 4}, "Line", 2, 1}, {{2, 5}, "End", 2, 1}});
  level.Totems(ByNumber, {{{5, 5}, "End", 3, 1}, {{6, 5}, "End", 1, 3}});
  level.Totems(ByNumber, {{{0, 6}, "End", 4, 3}, {{1, 7}, "End", 1, 2}, {{0, 7}, "Curve", 3}});
  level.Picture({"......X",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...XX.."}, {{"X", "_Stone", Rock()}});
  // The five Totems calls above give one event each, the short ones of two pieces included.
  level.TriggerEvents(5);
}
