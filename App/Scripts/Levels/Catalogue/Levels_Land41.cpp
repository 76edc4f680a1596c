// The ruins, with their torches and totems.
#include <algorithm>

#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"

// Defines the levels of one land, whose goals are to light torches, solve totems, break locks,
// clear coverage or collect pieces such as chests. A level body fills its board through calls on
// `level`: Picture ties letters to named patterns, and later calls such as Put, MissingSquares and
// Entry reach the same cells by that name. Makers, lasers and switches find their mixes by name
// too, so a string that changes in one place has to change in the others. Each body ends with the
// call that sets its goal. Two helpers serve the levels in which lasers or a single switch turn
// the torches and totems.
MODULE(Levels_Land41)

namespace {

// Lasers that keep their colour, down the right column from `row` on.
void LaserColumn(Level& level, int row, std::initializer_list<int> colors) {
  const auto mixOf = [](int color) { return ColorName(color) + std::string("Laser"); };
  // The laser names the mix of its own colour, and the loop below puts nothing but a laser of that
  // colour into it. That is how the colour is kept.
  const auto laserOf = [&](int color) { return JungleLaser(kAcross, mixOf(color)).Color(color); };
  // The loop runs over the colour values from Blue up to the largest one in the list, so colours
  // in between get a mix even if they aren't listed, and one that is listed twice still gets a
  // single mix. The list must not be empty, because std::max needs at least one element.
  for (int color = Blue; color <= std::max(colors); ++color) {
    const PieceData laser = laserOf(color).Name(LaserName(color));
    level.Mix(mixOf(color)).Add(laser);
    // The end game has a mix of the same name, which holds the disarmed form of the same laser.
    level.EndGame().Mix(mixOf(color)).Add(Disarmed(laser));
  }
  // One laser per entry, from `row` downwards: with row 2 and five colours, as in BurstingWall,
  // they fill rows 2 to 6 of column 6. The caller's list therefore has to follow the order of the
  // rows.
  for (const int color : colors) level.Put({6, row++}, laserOf(color));
}

// Groups of totems that name their mixes, and a switch that turns them all by one stage.
void Turnstile(Level& level, Place place, std::initializer_list<std::initializer_list<Totem>> groups) {
  // Collects the mixes of all groups, not just of one, since the switch at the end has to reach
  // every totem. A totem given to this helper needs a mix name of its own for that.
  std::vector<Value> mixes;
  for (const auto& group : groups) {
    level.Totems(group);
    for (const Totem& totem : group) {
      // The spot is named for the large board, so the helper fits only levels that keep the
      // default board, not those with Board::Regular.
      const std::string spot = totem.place.PatternName("", /*isLargeBoard=*/true);
      // Entries that take this totem through its 4 stages at this spot. They are filed under its
      // mix name, by which the switch finds them below.
      level.Entries(MakeTotemRotatePatterns(totem.type, totem.mix, spot, 4, totem.right));
      mixes.push_back(totem.mix);
    }
  }
  // Comes last because the list of mixes must be complete. The names of the switch and its toggle
  // are fixed, so a level has room for one Turnstile call only.
  level.Put(place, ReturningSwitch(level, "Toggle1", "Switch1", "Switch1_Toggle", GetTotemRotatePatterns(mixes)));
}

}  // namespace

LEVEL(Torched, .board = Board::Regular, .spins = 5, .gems = 6, .features = "hasTorches hasStones",
      .stars = {20000, 950000, 1900000}) {
  // Places are column first, then row, both counted from 0 at the top left. {1, 4} and {4, 4} thus
  // stand right on top of the stones that the picture draws in row 5.
  level.Torches({{{1, 4}, 1}, {{4, 4}, 1}});
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 ".s..s.",
                 "ss..ss"}, {{"s", "_Stones", Stone()}});
  level.GemsRemain("Torch");
}

LEVEL(TorchlitPath, .board = Board::Regular, .spins = 6, .gems = 6, .features = "hasTorches hasStones",
      .stars = {40000, 500000, 1000000}) {
  // The four torches stand on the four stones of the picture: {1, 1} above the stone in row 2, {1,
  // 5} above the one in row 6, and the same in column 4.
  SharedTorches(level, 4, {{{1, 1}, 1, 1}, {{4, 1}, 2, 1}, {{1, 5}, 1, 2}, {{4, 5}, 1, 2}});
  level.Picture({"......",
                 "......",
                 ".s..s.",
                 "......",
                 "......",
                 "......",
                 ".s..s."}, {{"s", "_Stones", Stone()}});
  level.GemsRemain("Torch");
}

LEVEL(Entryway, .spins = 4, .gems = 5, .features = "hasTorches hasStones", .stars = {25000, 900000, 1800000}) {
  // The spots are named by column and row, so the torches stand inside the doorway, in columns 2
  // and 4, next to the stone posts in columns 1 and 5.
  SharedTorches(level, 4, {{"Spot_2_3", 1, 1}, {"Spot_4_3", 2, 2}, {"Spot_2_5", 1, 3}, {"Spot_4_5", 2, 1}});
  level.Picture({".......",
                 "..sss..",
                 ".s...s.",
                 ".s...s.",
                 ".s...s.",
                 ".s...s.",
                 ".s...s.",
                 "ss...ss"}, {{"s", "_Stones", Stone()}});
  level.GemsRemain("Torch");
}

LEVEL(TotemPuzzle, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasSwitches",
      .stars = {50000, 450000, 900000}, .expectedScore = 100000) {
  // The number after the shape follows from where the piece sits in its totem: an upper end has 4
  // and a lower end 2, a left end 3 and a right end 1. A piece that moves to another side of its
  // totem needs the number of that side.
  level.Totems(ByNumber, {{{0, 2}, "End", 4, 3}, {{0, 3}, "End", 2, 3}});
  level.Totems(ByNumber, {{{5, 2}, "End", 4, 1}, {{5, 3}, "End", 2, 1}});
  level.Totems(ByNumber, {{{2, 6}, "End", 3, 2}, {{3, 6}, "End", 1, 2}});
  // One event for each Totems call above. The pieces of one call form one totem, so the count is 3
  // here and not 6.
  level.TriggerEvents(3);
}

LEVEL(CrossAndEnds, .title = "Cross and Ends", .spins = 7, .gems = 5, .stars = {50000, 3500000, 7000000},
      .expectedScore = 100000) {
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(1.1));
  // The four ends point at the cross in {3, 3}: the one on its left has 3, the one above 4, the
  // one on its right 1 and the one below 2.
  level.Totems(ByNumber, {{{2, 3}, "End", 3, 4}, {{3, 2}, "End", 4, 4}, {{4, 3}, "End", 1, 4}, {{3, 4}, "End", 2, 2},
                          {{3, 3}, "Cross", 1, 1}});
  // A curve with 3 joins the end above it to the end on its right. Its mirror image in the other
  // corner has 2 and joins the one above to the one on its left.
  level.Totems(ByNumber, {{{0, 6}, "End", 4, 3}, {{1, 7}, "End", 1, 2}, {{0, 7}, "Curve", 3}});
  level.Totems(ByNumber, {{{6, 6}, "End", 4, 1}, {{5, 7}, "End", 3, 2}, {{6, 7}, "Curve", 2}});
  level.TriggerEvents(3);
}

LEVEL(WallOfTotems, .title = "Wall of Totems", .spins = 4, .gems = 4, .stars = {75000, 4000000, 8000000},
      .expectedScore = 100000) {
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(1));
  level.Totems(ByNumber, {{{0, 1}, "End", 4, 1}, {{0, 2}, "End", 2, 4}});
  level.Totems(ByNumber, {{{2, 0}, "End", 3, 4}, {{3, 0}, "End", 1, 4}});
  // A line between two ends has 2 when the totem stands upright, as here, and 1 when it lies flat.
  level.Totems(ByNumber, {{{4, 1}, "End", 4, 1}, {{4, 2}, "Line", 2, 1}, {{4, 3}, "End", 2, 3}});
  level.Totems(ByNumber, {{{2, 4}, "End", 4, 3}, {{2, 5}, "Line", 2, 1}, {{2, 6}, "End", 2, 1}});
  level.Totems(ByNumber, {{{0, 5}, "End", 4, 3}, {{0, 6}, "End", 2, 3}});
  level.Totems(ByNumber, {{{5, 5}, "End", 3, 1}, {{6, 5}, "End", 1, 3}});
  level.Totems(ByNumber, {{{4, 7}, "End", 3, 2}, {{5, 7}, "End", 1, 2}});
  // Has to match the number of totems: seven calls above, seven events.
  level.TriggerEvents(7);
}

LEVEL(BiggestOneYet, .spins = 3, .gems = 6, .features = "hasTotems hasMissingReels", .stars = {10000, 450000, 900000},
      .expectedScore = 100000) {
  level.MissingReels("Reel_3_Large");
  // All six pieces, in rows 1 to 6 of column 3, belong to one call, so the whole column is a
  // single event.
  level.Totems(ByNumber, {{{3, 1}, "End", 4, 2}, {{3, 2}, "Line", 2, 2}, {{3, 3}, "Line", 2, 1}, {{3, 4}, "Line", 2, 1},
                          {{3, 5}, "Line", 2, 2}, {{3, 6}, "End", 2, 4}});
  level.TriggerEvents(1);
}

LEVEL(Colonnade, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasStones hasCoverage hasMissingSquares",
      .stars = {30000, 725000, 1450000}) {
  level.Picture({"-....-",
                 "......",
                 "ss..ss",
                 ".S..S.",
                 ".S..S.",
                 ".S..S.",
                 "ss..ss"}, {{"S", "_Stone2", Coverage(2)}, {"s", "_Stone1", Stone()}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  // The cells of "_Stone2" already have their coverage from the picture, whose key takes one piece
  // for a letter. The stone for the same six cells is therefore added by the pattern's name.
  level.Put("_Stone2", Stone(1));
  level.ClearPatterns();
}

LEVEL(StonePorch, .spins = 5, .gems = 5, .features = "hasStones hasCoverage hasMissingSquares",
      .stars = {100000, 650000, 1300000}) {
  level.MissingSquares("_Missing");
  level.Put("Fill_Bottom_4_Large", Coverage(2));
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "-.....-",
                 "-.....-",
                 "-.sss.-",
                 "--sss--"}, {{"s", "_Stone", Stone().ExtraHits(0)}, {"-", "_Missing"}});
  level.ClearPatterns();
}

LEVEL(LightTheDarkness, .board = Board::Regular, .spins = 4, .gems = 6, .features = "hasTorches hasStones",
      .stars = {30000, 350000, 700000}) {
  level.Torches({{{1, 1}, 1}, {{4, 5}, 1}});
  // The torches' own cells get the heavier coverage here. The picture below leaves exactly these
  // two cells blank, at {1, 1} and {4, 5}, so that its Coverage(1) doesn't go there as well.
  level.Put({1, 1}, Coverage(2));
  level.Put({4, 5}, Coverage(2));
  level.Picture({".c....",
                 "c.c...",
                 ".cc...",
                 "..cc..",
                 "...cc.",
                 "...c.c",
                 "....c."}, {{"c", "_Pattern", Coverage(1)}});
  level.ClearPatterns();
}

LEVEL(FollowTheLight, .spins = 4, .gems = 4, .features = "hasTorches hasCoverage",
      .stars = {200000, 2500000, 5000000}) {
  // The empty cells lie in row 5, right below the middle of the lower totem, which spans columns 1
  // to 5 of row 4. The letter "c" has no piece; it only names its cells for the Put further down.
  level.Picture({".......",
                 ".......",
                 ".c...c.",
                 ".ccccc.",
                 ".......",
                 "..eee.."}, {{"e", "_Empty", Nothing}, {"c", "_Pattern"}});
  level.Put("_Empty", Coverage(2));
  level.Totems({{{1, 0}, "End", 3, 1}, {{2, 0}, "Line", 1, 2}, {{3, 0}, "Line", 1, 1}, {{4, 0}, "Line", 1, 2},
                {{5, 0}, "End", 1, 4}});
  level.Totems({{{1, 4}, "End", 3, 2}, {{2, 4}, "Line", 1, 2}, {{3, 4}, "Line", 1, 1}, {{4, 4}, "Line", 1, 2},
                {{5, 4}, "End", 1, 3}});
  level.Put("_Pattern", Coverage(2));
  level.ClearPatterns();
}

LEVEL(WatchYourStep, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasTorches hasCoverage",
      .stars = {80000, 600000, 1200000}) {
  level.Totems({{{1, 6}, "End", 3, 2}, {{2, 6}, "Line", 1, 2}, {{3, 6}, "Line", 1, 1}, {{4, 6}, "End", 1, 4}});
  level.Totems({{"Spot_2_4_Large", "End", 3, 2}, {"Spot_3_4_Large", "Line", 1, 1}, {"Spot_4_4_Large", "End", 1, 4}});
  level.Totems({{"Spot_3_2_Large", "End", 3, 4}, {"Spot_4_2_Large", "End", 1, 2}});
  level.Picture({"......",
                 "......",
                 "...cc.",
                 "...cc.",
                 ".s...s"}, {{"c", "_Pattern", Coverage(2)}, {"s", "_Stones", Stone(1)}});
  level.ClearPatterns();
}

// The door is empty until its frame of totems falls.
LEVEL(OpenTheDoor, .board = Board::Regular, .spins = 4, .gems = 4, .features = "hasTorches hasCoverage hasStones",
      .stars = {250000, 1000000, 2000000}) {
  level.Picture({"......",
                 "......",
                 "......",
                 "..cc..",
                 "..ee..",
                 "..ee..",
                 "..ee.."}, {{"e", "_Empty", Nothing}, {"c", "_Pattern"}});
  level.Put("_Empty", Coverage(2));
  // The lintel lies in row 3 across columns 2 and 3, right above the empty cells of the door, and
  // the two upright totems stand on either side of them in rows 4 to 6.
  level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "End", 1, 2}});
  level.Totems({{{1, 4}, "End", 4, 2}, {{1, 5}, "Line", 2, 1}, {{1, 6}, "End", 2, 3}});
  level.Totems({{{4, 4}, "End", 4, 1}, {{4, 5}, "Line", 2, 3}, {{4, 6}, "End", 2, 4}});
  level.Torches({{{1, 3}, 1}, {{4, 3}, 3}});
  // These are the two cells of the lintel itself, so its coverage and its totem share their
  // places.
  level.Put("_Pattern", Coverage(2));
  level.ClearPatterns();
}

LEVEL(PuzzleChamber, .title = "The Puzzle Chamber", .spins = 7, .gems = 5,
      .features = "hasTorches hasCoverage hasStones", .stars = {200000, 1200000, 2400000}) {
  level.Picture({".......",
                 "..ccc..",
                 "..ccc..",
                 "..s.s..",
                 ".......",
                 ".......",
                 ".......",
                 "...e..."}, {{"e", "_Empty", Nothing}, {"c", "_Pattern"}, {"s", "_Stone"}});
  level.Put("_Empty", Coverage(2));
  // A curve with 4 joins the piece on its right to the one below. The curve of the third totem is
  // the mirror image: it has 1 and joins left and below.
  level.Totems({{{5, 4}, "Curve", 4, 3, "Totem2b"}, {{6, 4}, "End", 1, 3, "Totem2c"},
                {{5, 5}, "End", 2, 2, "Totem2d"}});
  // The line in the middle lies in {3, 6}, right above the one empty cell of the picture, {3, 7}.
  level.Totems({{{2, 6}, "End", 3, 2, "Totem3a"}, {{3, 6}, "Line", 3, 1, "Totem3b"}, {{4, 6}, "End", 1, 3, "Totem3c"}});
  level.Totems({{{1, 4}, "Curve", 1, 1, "Totem4b"}, {{0, 4}, "End", 3, 1, "Totem4c"},
                {{1, 5}, "End", 2, 2, "Totem4d"}});
  level.Torches({{{0, 0}, 1}, {{6, 0}, 3}, {{3, 4}, 2}});
  level.Put("_Pattern", Coverage(1));
  level.Put("_Stone", Rock().ExtraHits(0).MatchRequirement(1));
  level.ClearPatterns();
}

// The locks draw a torch.
LEVEL(TorchLock, .board = Board::Regular, .spins = 4, .gems = 4, .features = "hasLocks",
      .stars = {150000, 700000, 1400000}) {
  level.Picture({"......",
                 "...l..",
                 "..ll..",
                 ".l..l.",
                 "..ll..",
                 "..ll..",
                 "..ll.."}, {{"l", "TorchLock", Lock()}});
  level.GemsRemain("Lock").Verb("");
}

LEVEL(LockedRing, .board = Board::Regular, .spins = 10, .gems = 5, .features = "hasLocks hasTorches",
      .stars = {300000, 550000, 1100000}) {
  level.Torches({{{0, 5}, 2}, {{1, 6}, 2}, {{4, 6}, 4}, {{5, 5}, 4}});
  level.Picture({"......",
                 "..ll..",
                 ".l..l.",
                 "l....l",
                 "......",
                 "......",
                 "l....l"}, {{"l", "_Locks", Lock()}});
  level.GemsRemain("Lock").Verb("");
}

LEVEL(LockedSconces, .spins = 8, .gems = 5, .features = "hasLocks hasTorches", .stars = {100000, 550000, 1100000}) {
  // The locks crowd around the torches: the one at {3, 0} has a lock on its left, on its right and
  // below. Only the torches count towards the goal, so locks may be left over.
  level.Torches({{{3, 0}, 1}, {{3, 4}, 2}, {{0, 4}, 3}, {{6, 4}, 4}});
  level.Picture({"..l.l..",
                 "...l...",
                 ".......",
                 ".......",
                 ".l...l.",
                 "l..l..l"}, {{"l", "_Locks", Lock()}});
  level.GemsRemain("Torch");
}

// A bowl of locks, which fills when the torches on its rim are lit.
LEVEL(JustAddGems, .spins = 9, .gems = 4, .features = "hasLocks hasTorches hasMissingSquares",
      .stars = {400000, 750000, 1300000}) {
  level.MissingSquares("_Missing");
  level.Torches({{{2, 5}, 1}, {{3, 5}, 3}, {{4, 5}, 2}});
  // The empty cells are in row 6, columns 2 to 4, each right below one of the three torches in row
  // 5.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".l...l.",
                 "-leeel-",
                 "--lll--"}, {{"l", "_Locks", Lock()}, {"e", "_Empty", Nothing}, {"-", "_Missing"}});
  level.GemsRemain("Lock").Verb("");
}

// A face, whose eyes and nose each give one piece a move.
LEVEL(OutOfThePast, .title = "Out of the Past", .board = Board::Regular, .spins = 7, .gems = 4,
      .features = "hasMissingReels hasMissingSquares hasMakers", .stars = {30000, 200000, 400000}) {
  level.MissingSquares("_Missing");
  // The first entry has to spell out std::pair. The braces of the second have no type by
  // themselves and take it from the first.
  for (const auto& [mix, color] : {std::pair{"Nose", Green}, {"Eyes", Blue}}) {
    // The mix starts without a delay. After one piece the event sets the delay to 1, and Reset
    // starts the count again, so the event can come round for the next piece.
    level.Mix(mix).Delay(0).Event(EmitCount(1).NewDelay(1).Reset()).Each({color}).Add(Barrel().Name("Boulder"));
    // A delay of -1 stops the mix, so the makers give nothing more in the end game.
    level.EndGame().Mix(mix).Delay(-1);
  }
  level.Picture({"-....-",
                 ".1..1.",
                 "......",
                 "..22..",
                 "......",
                 "......",
                 "-....-"}, {{"2", "_Makers2", Maker("Nose")}, {"1", "_Makers1", Maker("Eyes")}, {"-", "_Missing"}});
  level.GetGem(15, "Boulder").Verb("Break");
}

LEVEL(BlockedSecrets, .board = Board::Regular, .spins = 7, .gems = 4, .features = "hasChests hasMakers hasTorches",
      .stars = {100000, 350000, 700000}) {
  // A picture starts at the top row and may be shorter than the board. This one has a single row,
  // the ceiling.
  level.Picture({"mmmmmm"}, {{"m", "_Makers", Maker("Chest Mix")}});
  // The four colours weigh 2 each, 8 together, against 0.7 for the chest: about 8 in 100 pieces
  // from the makers are chests.
  level.Mix("Chest Mix").Delay(0).Each({1, 2, 3, 4}, PieceData().Weight(2)).Add(Chest().Name("Chest").Weight(0.7));
  level.Totems({{{0, 1}, "End", 3, 2}, {{1, 1}, "End", 1, 3}});
  level.Totems({{{2, 3}, "End", 3, 4}, {{3, 3}, "End", 1, 2}});
  level.Totems({{{4, 5}, "End", 3, 1}, {{5, 5}, "End", 1, 4}});
  level.GetGem(10, "Chest");
}

// The makers run only while the lever between the totems is on.
LEVEL(HiddenLever, .spins = 7, .gems = 5, .features = "hasChests hasSwitches hasMakers hasTorches",
      .stars = {100000, 600000, 1200000}) {
  // The lever is two switches that replace each other. The off switch draws from "TurnOn1", which
  // holds only the on switch, and that one draws from "TurnOff1", which brings back the off
  // switch. Each also names the entry that changes the lights of the makers.
  const PieceData off = Switch("Switch1_Off", "TurnOn1", "Maker Lights On");
  level.Mix("TurnOn1").Delay(0).Add(Switch("Switch1_On", "TurnOff1", "Maker Lights Off").Name("Switch_On1"));
  level.Mix("TurnOff1").Delay(0).Add(off.Name("Switch_Off1"));
  const auto gemsWhileOn = [](MixData mix) {
    // The skin is what the events count, so it must be the same as that of the switch in
    // "TurnOn1".
    const PieceData on = PieceData().SkinVariant("Switch1_On");
    // Two events cover both cases: with an on switch on the board the delay is 0 and the mix runs,
    // with none it is -1 and the mix rests. Since the lever starts off, the makers rest at first
    // in spite of Delay(0).
    return mix.Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Weight(2))
        .Event(Population("greater", 0, on).NewDelay(0)).Event(Population("equals", 0, on).NewDelay(-1));
  };
  // Chests weigh 3 against 10 for the five colours, so about 23 in 100 pieces are chests.
  gemsWhileOn(level.Mix("Chest Mix")).Add(Chest().Name("Chest").Weight(3));
  // In the end game the lever still rules the makers, but the mix has no chests, just the colours.
  gemsWhileOn(level.EndGame().Mix("Chest Mix"));
  level.Entry("Maker Lights On", "_Makers", PieceData().Icon("Icon_Maker_On"));
  level.Entry("Maker Lights Off", "_Makers", PieceData().Icon("Icon_Maker_Off"));
  // The lever starts off, which is why the makers in the picture below start with the icon for
  // off. Its cell has a totem piece on all four sides.
  level.Put("Spot_3_4", off);
  level.Picture({"mm...mm"}, {{"m", "_Makers", Maker("Chest Mix").Icon("Icon_Maker_Off")}});
  level.Totems({{{2, 4}, "End", 2, 4}, {{2, 3}, "Curve", 4, 2}, {{3, 3}, "End", 1, 3}});
  level.Totems({{{4, 4}, "End", 4, 2}, {{4, 5}, "Curve", 2, 1}, {{3, 5}, "End", 3, 4}});
  level.GetGem(5, "Chest");
}

// Each maker gives its next chest only when the last one has left the board.
LEVEL(DangerChamber, .spins = 4, .gems = 5, .features = "hasChests hasMakers hasMissingReels hasMissingSquares",
      .stars = {100000, 400000, 800000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares({3, 6});
  level.Mix("Normal Gems").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Weight(2));
  for (int maker = 0; maker < 3; ++maker) {
    // The icon carries the maker's number, so that the mix can tell its own chest from those of
    // the other two.
    const std::string number = std::to_string(maker + 1), mix = "Chest Mix " + number, icon = "Icon_Blank" + number;
    // After one chest the delay of -1 stops the mix. When no piece with this icon is on the board,
    // the second event sets it back to 0. With one icon for all three, a chest of one maker would
    // hold up the others.
    level.Mix(mix).Delay(0).Add(Chest().Name("Chest").Icon(icon))
        .Event(EmitCount(1).NewDelay(-1)).Event(Population("equals", 0, PieceData().Icon(icon)).NewDelay(0));
    // The makers go to columns 0, 3 and 6 of the top row. The second mix gives them gems to drop
    // while the chest mix rests.
    level.Put({3 * maker, 0}, Maker({mix, "Normal Gems"}));
  }
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..s.s.."}, {{"s", "_Stone", Stone()}});
  // This totem and the next two stand in rows 1 and 2, right below the three makers.
  level.Totems({{{0, 1}, "End", 4, 4, "Totem1a"}, {{0, 2}, "End", 2, 3, "Totem1c"}});
  level.Totems({{{3, 1}, "End", 4, 3, "Totem2a"}, {{3, 2}, "End", 2, 1, "Totem2c"}});
  level.Totems({{{6, 1}, "End", 4, 3, "Totem3a"}, {{6, 2}, "End", 2, 2, "Totem3c"}});
  level.Totems({{{0, 6}, "End", 4, 2}, {{0, 7}, "End", 2, 2}});
  level.Totems({{{2, 7}, "End", 3, 2}, {{3, 7}, "Line", 1}, {{4, 7}, "End", 1, 4}});
  level.Totems({{{6, 6}, "End", 4, 3}, {{6, 7}, "End", 2, 2}});
  // One more chest than there are makers, so at least one maker has to give a second.
  level.GetGem(4, "Chest");
}

LEVEL(TotemBoulders1, .title = "Collapsing Ruins", .spins = 5, .gems = 5, .features = "hasTorches hasBarrels",
      .stars = {100000, 750000, 1500000}) {
  level.AddToBoardPieceMix().Add(Barrel().Name("Boulders").Weight(14));
  // The board starts from a mix of the five colours alone, so the boulders come only with the
  // pieces that fall in later.
  level.Mix("BasicGems").Delay(0).Each({1, 2, 3, 4, 5});
  level.Put("FullBoardLarge", "BasicGems");
  level.Torches({{{6, 3}, 1}, {{5, 7}, 1}, {{1, 7}, 1}, {{0, 3}, 1}});
  // The name must be the one under which the boulders were added above. The weight of 0 keeps new
  // ones out of the end game.
  level.EndGame().OverrideBoardPieceMix().Add(PieceData().Name("Boulders").Weight(0));
  level.GemsRemain("Torch");
}

// The first two totems that are solved each set makers of boulders into the ceiling.
LEVEL(TotemBoulders2, .title = "Boulder Run", .spins = 9, .gems = 4, .features = "hasTotems hasBarrels hasCrates",
      .stars = {100000, 500000, 1000000}) {
  // The letters only name cells here, columns 1 and 5 for the first pattern and column 3 for the
  // second. The makers come with the entries below, when a totem calls them.
  level.Picture({".1.2.1."}, {{"1", "_Makers1"}, {"2", "_Makers2"}});
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("SomeBoulders").Delay(0).Each({1, 2, 3, 4}).Add(Barrel().Name("Boulders").Weight(0.6));
  level.Mix("SomeDoubleBoulders").Delay(0).Each({1, 2, 3, 4})
      .Add(Barrel().Name("DoubleBoulders").ExtraHits(1).Weight(0.6));
  level.Entry("CreateMakers1", "_Makers1", Maker("SomeBoulders"));
  level.Entry("CreateMakers2", "_Makers2", Maker("SomeDoubleBoulders"));
  level.Put("Fill_Bottom_5_Large", Stone());
  // The last argument is the name of the entry that the solved totem sets off. The third totem has
  // none and only counts for the goal.
  level.Totems({{{2, 3}, "End", 3, 2}, {{3, 3}, "Line", 1, 1}, {{4, 3}, "End", 1, 4}}, "CreateMakers1");
  level.Totems({{{2, 5}, "End", 3, 2}, {{3, 5}, "Line", 1, 1}, {{4, 5}, "End", 1, 4}}, "CreateMakers2");
  level.Totems({{{1, 7}, "End", 3, 2}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "Line", 1, 1}, {{4, 7}, "Line", 1, 2},
                {{5, 7}, "End", 1, 4}});
  // For the end game both mixes are laid out again with the colours alone, so makers that are
  // already in place go on dropping gems but no boulders.
  for (const char* mix : {"SomeBoulders", "SomeDoubleBoulders"}) level.EndGame().Mix(mix).Delay(0).Each({1, 2, 3, 4});
  level.TriggerEvents(3);
}

// Only the torch counts. The totem above it brings the ceiling down.
LEVEL(FinalTorch, .title = "Temple Seal", .spins = 7, .gems = 4, .features = "hasTorches hasTotems hasBarrels",
      .stars = {200000, 900000, 1800000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Waits until the third totem, which names this entry, is solved.
  level.Entry("MakeBoulderCeiling", "Row_0_1_Large", Barrel().ExtraHits(1)).Filter(With(0));
  level.Torches({{{3, 7}, 1}});
  // The torch at {3, 7} is walled in: Stone(2) lies above it and Stone(1) on its left and right.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "11...11",
                 "-1...1-",
                 "-12321-",
                 "--2.2--"},
                {{"1", "_Stone1", Stone()}, {"2", "_Stone2", Stone(1)}, {"3", "_Stone3", Stone(2)}, {"-", "_Missing"}});
  // The closing `false` keeps a totem out of the goal. All four have it, so the one event counted
  // at the end is the torch.
  level.Totems({{{0, 3}, "End", 3, 2, "Totem1a"}, {{1, 3}, "End", 1, 3, "Totem1b"}}, {}, false);
  level.Totems({{{5, 3}, "End", 3, 2, "Totem2a"}, {{6, 3}, "End", 1, 2, "Totem2b"}}, {}, false);
  level.Totems({{{2, 5}, "End", 3, 4, "Totem3a"}, {{3, 5}, "Line", 1, 2, "Totem3b"}, {{4, 5}, "End", 1, 1, "Totem3c"}},
                "MakeBoulderCeiling", false);
  level.Totems({{{3, 0}, "End", 4, 3, "Totem4a"}, {{3, 1}, "End", 2, 4, "Totem4b"}}, {}, false);
  level.EndGame().OverrideBoardPieceMix().Add(PieceData().Name("Boulders").Weight(0));
  level.TriggerEvents(1, "Torch", "Torches", "Ignite");
}

// Across the gap, each laser turns the piece of the totem in its row.
LEVEL(BurstingWall, .spins = 3, .gems = 5, .features = "hasTotems hasLasers hasMissingSquares hasMissingReels",
      .stars = {20000, 350000, 700000}) {
  // Column 6 has squares only in rows 2 to 6, just enough for the five lasers. Column 1 is the gap
  // that parts them from the totem in column 0.
  level.Picture({"--....-",
                 ".-....-",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 ".-....-"}, {{"-", "Land41_Side1a_MissingSquares"}});
  level.MissingSquares("Land41_Side1a_MissingSquares");
  level.MissingReels("Reel_0_1_6_Large");
  // The ends in rows 1 and 7 have no laser in their rows. Only the five lines between them do, and
  // these share the mix "Totem1".
  level.Totems({{{0, 1}, "End", 4, 0, "TotemEndTop"}, {{0, 2}, "Line", 2, 2, "Totem1"},
                {{0, 3}, "Line", 2, 1, "Totem1"}, {{0, 4}, "Line", 2, 2, "Totem1"},
                {{0, 5}, "Line", 2, 3, "Totem1"}, {{0, 6}, "Line", 2, 4, "Totem1"},
                {{0, 7}, "End", 2, 0, "TotemEndBottom"}});
  LaserColumn(level, 2, {Blue, Green, Purple, Red, Blue});
  level.TriggerEvents(1);
}

// Across the gap, each laser feeds the torch in its row.
LEVEL(BurningWall, .spins = 9, .gems = 6, .features = "hasTorches hasLasers hasMissingSquares hasMissingReels",
      .stars = {100000, 325000, 650000}) {
  level.Picture({"--.....",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 ".-.....",
                 "--....."}, {{"-", "Land41_Side1b_MissingSquares"}});
  level.MissingSquares("Land41_Side1b_MissingSquares");
  level.MissingReels("Reel_0_1_6_Large");
  // The torches fill rows 1 to 6 of column 0, the only squares it has. The lasers below start at
  // row 1 with six colours, so that each torch has one in its row.
  SharedTorches(level, 1, {{{0, 1}, 1, 4}, {{0, 2}, 1, 2}, {{0, 3}, 1, 3}, {{0, 4}, 1, 2}, {{0, 5}, 1, 3},
                           {{0, 6}, 1, 3}});
  LaserColumn(level, 1, {Yellow, Blue, Green, Purple, Red, Orange});
  level.GemsRemain("Torch");
}

// The switch turns all four torches at once.
LEVEL(TorchTurning, .spins = 2, .gems = 5, .features = "hasTorches hasSwitches", .stars = {10000, 60000, 120000}) {
  // The torches stand in the four corners and form one group, while the goal counts them one by
  // one.
  Turnstile(level, {3, 4}, {{{{0, 0}, "Torch", 4, 4, "Torch1"}, {{6, 0}, "Torch", 4, 2, "Torch2"},
                             {{0, 7}, "Torch", 4, 3, "Torch3"}, {{6, 7}, "Torch", 4, 4, "Torch4"}}});
  level.GemsRemain("Torch");
}

LEVEL(Turnstile1, .title = "Spinning Pillars", .spins = 7, .gems = 5,
      .features = "hasTotems hasSwitches hasMissingSquares hasStones", .stars = {100000, 1000000, 2000000}) {
  level.Picture({"-.....-",
                 ".......",
                 ".......",
                 ".......",
                 "...s...",
                 "s.....s"}, {{"s", "_Stone", Stone(1)}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  // Three groups make three totems, hence the three events below, but the one switch turns all
  // seven pieces. A move that helps one totem may turn another away.
  Turnstile(level, {3, 0}, {
      {{{3, 5}, "End", 4, 2, "Totem1a"}, {{3, 6}, "Line", 2, 2, "Totem1b"}, {{3, 7}, "End", 2, 1, "Totem1c"}},
      {{{0, 6}, "End", 4, 3, "Totem2a"}, {{0, 7}, "End", 2, 3, "Totem2b"}},
      {{{6, 6}, "End", 4, 1, "Totem3a"}, {{6, 7}, "End", 2, 4, "Totem3b"}},
  });
  level.TriggerEvents(3);
}

LEVEL(Turnstile2, .title = "Turnstile", .spins = 7, .gems = 5, .features = "hasTotems hasSwitches hasMissingSquares",
      .stars = {100000, 600000, 1200000}) {
  // The missing square lies under the T at {3, 6}, between the two lower ends. The T joins left,
  // right and above, so nothing has to connect there.
  level.MissingSquares({3, 7});
  Turnstile(level, {3, 0}, {
      {{{2, 7}, "End", 2, 1, "Totem1a"}, {{2, 6}, "Curve", 4, 1, "Totem1b"}, {{3, 5}, "End", 4, 3, "Totem1c"},
       {{3, 6}, "T", 2, 3, "Totem1d"}, {{4, 6}, "Curve", 1, 1, "Totem1e"}, {{4, 7}, "End", 2, 4, "Totem1f"}},
      {{{0, 2}, "End", 4, 2, "Totem2a"}, {{0, 3}, "End", 2, 3, "Totem2b"}},
      {{{6, 2}, "End", 4, 2, "Totem3a"}, {{6, 3}, "End", 2, 3, "Totem3b"}},
  });
  level.TriggerEvents(3);
}
