// The tombs: totem puzzles, and switches that turn stone, steel and lava into each other.
#include "App/Scripts/Levels/Recipes.h"

// Builds levels around totems and switches. A switch carries the names of entries, and a flip runs
// them: each entry puts a mix, or nothing, on a pattern, often only where a filter matches. Toggle
// makes switches that lead from one mix to the next, StopToggle swaps those mixes for steel in the
// end game, and Transmute writes the entries that turn one kind into another. All of this is tied
// together by names, so a switch, its entries and their mixes must be changed together.
MODULE(Levels_Land108)

namespace {

// More than a look: QuickFlip counts its switches by this skin, and StopToggle gives it to the
// steel that replaces a switch.
constexpr const char* kSwitch = "EgyptSwitch_Toggle";

// SwappingMetal finds this steel again by its skin, so the name here and the filter there must
// stay the same.
PieceData EgyptSteel() { return Steel("EgyptSteel"); }
// Toggle and StopToggle both get their names here, which is how the end game hits the right mixes.
// States count from 1.
std::string ToggleMix(size_t state) { return "Toggle" + std::to_string(state); }

// A switch that goes round its states, "Toggle1" and so on, each with its named entries. Returns it in the first.
PieceData Toggle(Level& level, std::initializer_list<Node> states) {
  // Builds the switch for one state, with the mix of the following state as its successor. With
  // two states, 1 % 2 + 1 is 2 and 2 % 2 + 1 is 1, so it goes round; with a single state it leads
  // to itself. At least one state is needed, since the count is a divisor and the list is read at
  // state - 1.
  const auto inState = [&](size_t state) {
    return Switch(kSwitch, ToggleMix(state % states.size() + 1), states.begin()[state - 1]);
  };
  // Every state becomes a mix of one piece, so a flip always leads to exactly one switch. The
  // names are the same on each call, so a level can have many copies of one toggle but not two
  // different ones.
  for (size_t state = 1; state <= states.size(); ++state) {
    level.Mix(ToggleMix(state)).Delay(0).Add(inState(state).Name("Switch_" + ToggleMix(state)));
  }
  return inState(1);
}

// In the end game the switch turns to steel when it comes to one of its first so many states.
void StopToggle(Level& level, size_t states) {
  // Only the listed states stop the switch. With fewer than the toggle has, it goes on flipping in
  // the end game until it comes round to one of them.
  for (size_t state = 1; state <= states; ++state) {
    level.EndGame().Mix(ToggleMix(state)).Delay(0).Add(Steel(kSwitch).Name("Switch_" + ToggleMix(state)));
  }
}

// A named entry by which all pieces of a kind turn into those of the mix.
void Transmute(Level& level, const std::string& entry, board::Specials kind, const std::string& mix) {
  // The filter goes by kind over the full board, so pieces that arrived or moved during play are
  // changed too, not only those placed at the start.
  level.Entry(entry, "FullBoardLarge", mix).Filter(With(kind));
}

}  // namespace

// Five switches that do nothing but flip, which is itself the goal.
LEVEL(QuickFlip, .spins = 4, .gems = 5, .features = "hasSwitches hasMissingSquares",
      .stars = {200000, 400000, 800000}) {
  level.MissingSquares("_Missing");
  // Two states without entries: a flip only leads to the other state and changes nothing else on
  // the board.
  const PieceData toggle = Toggle(level, {{}, {}});
  // Only the first place spells out its type. The list takes its element type from it, and the
  // bare braces after it are converted.
  for (const Place place : {Place{1, 2}, {1, 6}, {3, 4}, {5, 2}, {5, 6}}) level.Put(place, toggle);
  // Both states are covered, so any switch turns to steel at its first flip in the end game.
  StopToggle(level, 2);
  // With five switches, 30 means six flips each if they are shared evenly, so the switches have to
  // come back after a flip.
  level.GetGem(30, "Switch").Filter(PieceData().SkinVariant(kSwitch));
}

// Three totems, two of them in the same row. In this file the number after the kind follows the
// place of the piece: an End has 3 at the left, 1 at the right, 4 at the top and 2 at the bottom,
// and a Line has 1 in a row and 2 in a column.
LEVEL(Engravings, .spins = 3, .gems = 4, .features = "hasTotems hasMissingSquares", .stars = {10000, 350000, 700000}) {
  level.MissingSquares("_Missing");
  level.Totems({{{1, 3}, "End", 3, 2}, {{2, 3}, "Line", 1, 2}, {{3, 3}, "Line", 1, 1}, {{4, 3}, "Line", 1, 1},
                {{5, 3}, "End", 1, 4}});
  level.Totems({{{0, 5}, "End", 3, 2}, {{1, 5}, "End", 1, 4, "Totem2c"}});
  level.Totems({{{5, 5}, "End", 3, 4}, {{6, 5}, "End", 1, 2}});
  // One event for each totem. The other levels with this goal keep to that too, so a totem added
  // or removed changes the number.
  level.TriggerEvents(3);
}

// The switch inside the ring of totems turns the boulders into chests. Two of them lie on totems.
LEVEL(AncientTreasury, .spins = 5, .gems = 5, .features = "hasTotems hasChests hasSwitches hasMissingReels",
      .stars = {50000, 2000000, 4000000}) {
  // The first and last boulder rest on the top ends of the outer totems, the middle one lies under
  // the ring. Three boulders for a goal of two chests leave one to spare, but at least one must
  // come down from a totem.
  level.Pattern("_SteelBoulders", {{0, 1}, {3, 5}, {6, 1}});
  level.MissingReels("Reel_0_6_Large");
  level.Mix("Treasures").Add(Chest());
  Transmute(level, "MakeChest", Specials::SteelBoulder, "Treasures");
  // Eight pieces fill all the squares around {3, 3}, so the switch there is shut in on every side.
  level.Totems({{{2, 2}, "Curve", 4}, {{2, 3}, "Line", 2, 1}, {{2, 4}, "Curve", 3}, {{3, 4}, "Line", 1, 1},
                {{4, 3}, "Line", 2, 3}, {{4, 4}, "Curve", 2}, {{3, 2}, "Line", 1, 2}, {{4, 2}, "Curve", 1}});
  level.Put({3, 3}, Switch(kSwitch, "", "MakeChest"));
  level.Put("_SteelBoulders", With(Specials::SteelBoulder).MatchFlags(0));
  level.Totems({{{6, 2}, "End", 4, 2}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 1}, {{6, 5}, "Line", 2, 1},
                {{6, 6}, "Line", 2, 1}, {{6, 7}, "End", 2}});
  level.Totems({{{0, 2}, "End", 4, 2}, {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 1}, {{0, 5}, "Line", 2, 1},
                {{0, 6}, "Line", 2, 1}, {{0, 7}, "End", 2}});
  level.GetGem(2, "Chest");
}

// The switch at the top turns the lowest piece of both totems.
LEVEL(Antechamber, .spins = 4, .gems = 5, .features = "hasTotems hasSwitches hasMissingSquares",
      .stars = {50000, 450000, 900000}) {
  // The bottom row keeps only columns 1 and 5, just enough for the feet of the two totems.
  level.Pattern("_Missing", {{0, 7}, {2, 7}, {3, 7}, {4, 7}, {6, 7}});
  level.MissingSquares("_Missing");
  // The number in a piece's name is that of its totem and the letter its position in the list, so
  // "Totem1d" is the fourth piece of the first totem, at {1, 7}.
  const Value turns = GetTotemRotatePatterns({"Totem1d", "Totem2d"});
  level.Put({3, 0}, ReturningSwitch(level, "Toggle1", "Switch1", "Switch1_Toggle", turns).SkinVariant(kSwitch));
  level.Totems({{{1, 4}, "End", 4, 1}, {{1, 5}, "Line", 2, 1}, {{1, 6}, "Line", 2, 2}, {{1, 7}, "End", 2, 3}});
  level.Totems({{{5, 4}, "End", 4, 2}, {{5, 5}, "Line", 2, 1}, {{5, 6}, "Line", 2, 2}, {{5, 7}, "End", 2, 3}});
  // The entries that turn the two feet. The spot is written out as column 1, row 7, so it has to
  // be changed by hand when the totem moves.
  level.Entries(MakeTotemRotatePatterns("End", "Totem1d", "Spot_1_7_Large", 4, 2));
  level.Entries(MakeTotemRotatePatterns("End", "Totem2d", "Spot_5_7_Large", 4, 2));
  level.TriggerEvents(2);
}

// Nothing falls past the two shelves, so the switch refills the rows under them.
LEVEL(MissingShelf, .board = Board::Regular, .spins = 3, .gems = 5, .features = "hasTotems hasSwitches",
      .stars = {10000, 125000, 250000}, .expectedScore = 100000) {
  // The five colors of the board, kept in a mix of their own so that the stamp below can draw from
  // it.
  level.Mix("Normal Mix").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Name("Gem"));
  // Rows 4 and 6 lie right under the totems in rows 3 and 5. These span all six columns, so gems
  // from above cannot get there.
  level.Entry("GemStamp", "Row_4_6", "Normal Mix").AddPieces();
  // A single state leads back to itself, so the switch can refill the rows again and again.
  level.Put({5, 2}, Toggle(level, {"GemStamp"}));
  level.Totems({{{0, 3}, "End", 3}, {{1, 3}, "Line", 1, 2}, {{2, 3}, "Line", 1, 1}, {{3, 3}, "Line", 1, 2},
                {{4, 3}, "Line", 1, 4}, {{5, 3}, "End", 1}});
  level.Totems({{{0, 5}, "End", 3}, {{1, 5}, "Line", 1, 2}, {{2, 5}, "Line", 1, 1}, {{3, 5}, "Line", 1, 2},
                {{4, 5}, "Line", 1, 2}, {{5, 5}, "End", 1}});
  StopToggle(level, 1);
  level.TriggerEvents(2);
}

// The switch in the middle of the cross takes all stones away.
LEVEL(Intersection, .spins = 3, .gems = 4,
      .features = "hasTotems hasCoverage hasSwitches hasMissingReels hasMissingSquares",
      .stars = {300000, 1000000, 2000000}) {
  level.MissingReels("Reel_3_Large");
  level.MissingSquares("_Missing");
  // There is no filter, so this goes by place and not by kind: it empties the squares marked o,
  // six in all.
  level.Entry("Clearstone", "_Stones", Nothing);
  // The first arm of the cross. The other three follow below, and all four end next to the switch
  // at {3, 4}.
  level.Totems({{{3, 0}, "End", 4}, {{3, 1}, "Line", 2, 1}, {{3, 2}, "Line", 2, 2}, {{3, 3}, "End", 2}});
  level.Put({3, 4}, Switch(kSwitch, "", "Clearstone"));
  level.Picture({"#.....#",
                 "o++.++o",
                 "o++.++o",
                 ".......",
                 ".......",
                 ".......",
                 ".o...o.",
                 "#.....#"}, {{"o", "_Stones", Rock(2)}, {"#", "_Missing"}, {"+", "_Pattern"}});
  level.Totems({{{0, 4}, "End", 3, 3}, {{1, 4}, "Line", 1, 2}, {{2, 4}, "End", 1, 1}});
  level.Totems({{{4, 4}, "End", 3, 3}, {{5, 4}, "Line", 1, 2}, {{6, 4}, "End", 1, 1}});
  level.Totems({{{3, 5}, "End", 4}, {{3, 6}, "Line", 2, 1}, {{3, 7}, "End", 2}});
  level.Put("_Pattern", Coverage(2));
  // The goal is the coverage on the eight + squares. The totems do not count here and only stand
  // in the way.
  level.ClearPatterns();
}

// The lower totem and the steel at both its ends fill row 6 completely, which parts the lava in
// row 7 from the rest of the board.
LEVEL(MoltenChamber, .spins = 4, .gems = 4, .features = "hasTotems hasSteel hasLava",
      .stars = {25000, 250000, 500000}) {
  level.Totems({{{1, 6}, "End", 3}, {{2, 6}, "Line", 1, 2}, {{3, 6}, "Line", 1, 1}, {{4, 6}, "Line", 1, 1},
                {{5, 6}, "End", 1}});
  level.Totems({{{2, 4}, "End", 3}, {{3, 4}, "Line", 1, 2}, {{4, 4}, "End", 1}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 "S.....S",
                 ".......",
                 ".......",
                 "S.....S",
                 "~~~~~~~"}, {{"~", "_Lava", Lava()}, {"S", "_Steel", EgyptSteel()}});
  level.TriggerEvents(2);
}

// The switch melts the totem's casing and hardens it again. It must spare itself and the totem, which are stones too.
LEVEL(EncasedTotem, .spins = 4, .gems = 4, .features = "hasTotems hasSteel hasSwitches hasStones hasLava",
      .stars = {25000, 100000, 200000}) {
  // Everything but column 3. The switch at {3, 2} and the totem below it are both in that column,
  // so the entries cannot reach them although the filter for stone would match.
  level.Pattern("_Board", ~board::Cells::Column(3));
  level.Mix("Lava").Add(Lava().Name("lava").Weight(10));
  level.Mix("Stone").Add(Stone().Name("stone").Weight(10));
  level.Entry("MakeLava", "_Board", "Lava").Filter(With(Specials::Stone));
  // Takes any lava outside column 3, not only the ten squares of the casing, so lava found
  // elsewhere hardens as well.
  level.Entry("MakeStone", "_Board", "Stone").Filter(With(Specials::Lava));
  level.Put({3, 2}, Toggle(level, {"MakeLava", "MakeStone"})).AddPieces();
  level.Totems(ByType, {{{3, 3}, "End", 4, 4}, {{3, 4}, "Line", 2, 3}, {{3, 5}, "Line", 2, 3}, {{3, 6}, "Line", 2, 3},
                        {{3, 7}, "End", 2}});
  // The stones line both sides of the totem in columns 2 and 4. The steel beside the lowest ones
  // passes neither filter and stays as it is.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..o.o..",
                 "..o.o..",
                 "..o.o..",
                 "..o.o..",
                 ".So.oS."}, {{"o", "_Stone", Stone()}, {"S", "_Steel", Steel()}});
  StopToggle(level, 2);
  level.TriggerEvents(1);
}

// The chest lies on the totem. The switch moves the steel between the totem's middle and its ends.
LEVEL(SwappingMetal, .spins = 3, .gems = 5, .features = "hasTotems hasSteel hasSwitches",
      .stars = {10000, 450000, 900000}) {
  level.Mix("Steel").Add(EgyptSteel().Name("steel").Weight(10));
  level.Entry("Steel1", "_Steel1", PieceData().MatchFlags(0)).ReplacePieces("Steel").AddPieces();
  level.Entry("Steel2", "_Steel2", "Steel").AddPieces();
  // Goes by skin, so it takes the steel of either set wherever it is and leaves the chest and the
  // gems alone.
  level.Entry("ClearSteel", "FullBoardLarge", Nothing).Filter(PieceData().SkinVariant("EgyptSteel"));
  // Clearing comes first in both states, as it would otherwise wipe out the steel just put down.
  // The board starts with the first set, so the first flip has to bring the second.
  level.Put({3, 0}, Toggle(level, {{"ClearSteel", "Steel2"}, {"ClearSteel", "Steel1"}})).AddPieces();
  level.Totems(ByType, {{{1, 3}, "End", 3, 4}, {{2, 3}, "Line", 1, 3}, {{3, 3}, "Line", 1, 3}, {{4, 3}, "Line", 1, 3},
                        {{5, 3}, "End", 1, 3}});
  // The 1 squares are in columns 2 and 4 and hold steel from the start. The 2 squares, at the ends
  // in columns 1 and 5, are only named and wait for a flip.
  level.Picture({".......",
                 ".......",
                 ".21.12.",
                 ".......",
                 ".21.12."}, {{"1", "_Steel1", EgyptSteel()}, {"2", "_Steel2"}});
  level.Put({3, 2}, Chest());
  StopToggle(level, 2);
  level.GetGem(1, "Chest");
}

// Lava and steel trade places with every flip, around two upright totems.
LEVEL(MoltenSteel, .spins = 6, .gems = 4, .features = "hasTotems hasSteel hasLava hasSwitches",
      .stars = {50000, 900000, 1800000}) {
  level.Mix("Steel").Add(EgyptSteel());
  level.Mix("Lava").Add(Lava());
  Transmute(level, "MakeSteel", Specials::Lava, "Steel");
  Transmute(level, "MakeLava", Specials::Steel, "Lava");
  // The level starts with lava, so the state that makes steel comes first. The other way round,
  // the first flip would find no steel to melt.
  level.Put({3, 0}, Toggle(level, {"MakeSteel", "MakeLava"}));
  level.Put("_Lava", Lava());
  // The names are given by hand here, and the totems count as 2 and 3 although they are the first
  // and second on the level.
  level.Totems({{{5, 3}, "End", 4, 0, "Totem2a"}, {{5, 4}, "Line", 2, 1, "Totem2b"}, {{5, 5}, "Line", 2, 1, "Totem2c"},
                {{5, 6}, "Line", 2, 1, "Totem2d"}, {{5, 7}, "End", 2, 0, "Totem2e"}});
  level.Totems({{{1, 3}, "End", 4, 0, "Totem3a"}, {{1, 4}, "Line", 2, 1, "Totem3b"}, {{1, 5}, "Line", 2, 1, "Totem3c"},
                {{1, 6}, "Line", 2, 1, "Totem3d"}, {{1, 7}, "End", 2, 0, "Totem3e"}});
  StopToggle(level, 2);
  level.TriggerEvents(2);
}

// The switch jumps about. One flip turns the boulders to steel, the next melts them.
LEVEL(DangerousBoulders, .spins = 4, .gems = 5, .features = "hasTotems hasSteel hasSwitches",
      .stars = {50000, 400000, 800000}) {
  level.Mix("Steel").Add(EgyptSteel().Name("steel").Weight(10));
  level.Mix("Lava").Add(Lava().Name("lava").Weight(10));
  level.Placement(Barrel(), {1, 1, 1, 1, 1, 1});
  // The order matters: lava is made before steel. The first flip finds no steel to melt and then
  // turns the boulders to steel; the second melts that steel. With the two swapped, one flip would
  // take the boulders all the way to lava.
  const PieceData roaming = Switch(kSwitch, "", {"Switch", "MakeLava", "MakeSteel"});
  // The switch names this entry and the entry puts down the same switch, which is how it turns up
  // at a new spot after each flip.
  level.Entry("Switch", "PatternSet_RandomSpot_FullBoard", roaming).AddPieces();
  Transmute(level, "MakeLava", Specials::Steel, "Lava");
  Transmute(level, "MakeSteel", Specials::Barrels, "Steel");
  level.Put({3, 4}, roaming).AddPieces();
  level.EndGame().Property("additionalNamedPatterns", List{Table{{"entryName", "Switch"}}});
  level.GetGem(15, "Lava.singular");
}

// Three flips each uncover one totem, and the fourth brings all steel back.
LEVEL(Mehen, .spins = 5, .gems = 4, .features = "hasTotems hasSteel hasLava hasSwitches hasMissingReels",
      .stars = {25000, 900000, 1800000}) {
  level.MissingReels("Reel_0_6_Large");
  // The inner braces make the last three names one state, so there are four states and not six.
  // From the fourth it goes round to the first.
  level.Put({3, 4}, Toggle(level, {"ClearSteel1", "ClearSteel2", "ClearSteel3", {"Steel1", "Steel2", "Steel3"}}));
  level.Mix("Steel").Add(EgyptSteel().Name("steel").Weight(10));
  // Each group of three steel squares lies right beside one totem: the 1s next to column 0, the 2s
  // next to column 6 and the 3s above row 7.
  level.Picture({".......",
                 ".......",
                 ".1...2.",
                 ".1...2.",
                 ".1...2.",
                 ".......",
                 "~.333.~"}, {{"~", "_Lava", Lava()}, {"1", "_Steel1"}, {"2", "_Steel2"}, {"3", "_Steel3"}});
  // From "Steel1" the loop makes the entries "Steel1" and "ClearSteel1" on the pattern "_Steel1",
  // the names that the toggle above uses. The type is written out as a string because the list
  // holds plain literals, and two of those cannot be joined with a plus.
  for (const std::string steel : {"Steel1", "Steel2", "Steel3"}) {
    level.Entry(steel, "_" + steel, "Steel").AddPieces();
    level.Entry("Clear" + steel, "_" + steel, Nothing);
    level.Put("_" + steel, Steel());
  }
  level.Totems({{{1, 7}, "End", 3}, {{2, 7}, "Line", 1, 2}, {{3, 7}, "Line", 1, 2}, {{4, 7}, "Line", 1, 2},
                {{5, 7}, "End", 1}});
  level.Totems({{{6, 1}, "End", 4}, {{6, 2}, "Line", 2, 1}, {{6, 3}, "Line", 2, 1}, {{6, 4}, "Line", 2, 1},
                {{6, 5}, "End", 2}});
  level.Totems({{{0, 1}, "End", 4}, {{0, 2}, "Line", 2, 1}, {{0, 3}, "Line", 2, 1}, {{0, 4}, "Line", 2, 1},
                {{0, 5}, "End", 2}});
  // Only the first state stops the switch. If the end game finds it in state 2, it still clears
  // two groups and brings all steel back before it turns to steel itself.
  StopToggle(level, 1);
  level.TriggerEvents(3);
}

// Side paths

LEVEL(DangerousPuzzle, .board = Board::Regular, .spins = 7, .gems = 4, .features = "hasTotems hasLava hasIce",
      .stars = {200000, 700000, 1400000}) {
  // Lava and ice get the same values here, so a change to one alone makes them spread differently.
  level.SpreadSpeed("Lava", {1, 2});
  level.SpreadSpeed("Ice", {1, 2});
  level.Totems(ByType, {{{1, 5}, "End", 3, 4}, {{2, 5}, "Line", 1, 2}, {{3, 5}, "Line", 1, 2}, {{4, 5}, "End", 1, 2}});
  level.Put("_Lava", Lava());
  level.Put("_Ice", Ice());
  level.TriggerEvents(1);
}

// The coverage is what the lasers in two corners sweep. They turn with every spin.
LEVEL(BlastRing, .spins = 5, .gems = 4, .features = "hasLasers hasMissingSquares hasMissingReels hasCoverage",
      .stars = {25000, 250000, 500000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Does two jobs: it adds an entry for each corner with a laser of this direction, and returns
  // such a laser for the start. "H" gives the mix "LaserH", the skin "DungeonLaserH" and the
  // entries "LeftLaserH" and "RightLaserH".
  const auto lasers = [&](const std::string& way, board::Specials splash) {
    const std::string mix = "Laser" + way, skin = "Dungeon" + mix;
    level.Entry("Left" + mix, {0, 7}, Laser(splash, mix, skin));
    level.Entry("Right" + mix, {6, 0}, Laser(splash, mix, skin));
    return level.LaserMix(mix, splash, {1, 2, 3, 4}, skin);
  };
  // Both calls are needed for their entries too. Two directions in two corners make the four that
  // the driver below names.
  level.Put({0, 7}, lasers("H", Specials::HorizontalSplash));
  level.Put({6, 0}, lasers("V", Specials::VerticalSplash));
  // Each list holds one cooldown per event, in the order of the events, and -1 keeps an event off.
  // Each event turns itself off and the other one on, so they take turns and never run together.
  level.Mix("EventDriver")
      .Cooldowns({0, -1})
      .Event(Spin().Patterns({"LeftLaserH", "RightLaserV"}).SetCooldowns({-1, 1}))
      .Event(Spin().Patterns({"LeftLaserV", "RightLaserH"}).SetCooldowns({0, -1}));
  // The coverage runs round the whole border but for {0, 7} and {6, 0}, where the lasers stand.
  // Each side is swept by one laser in one of its two directions.
  level.Picture({"++++++.",
                 "+.....+",
                 "+.....+",
                 "+..#..+",
                 "+..#..+",
                 "+.....+",
                 "+.....+",
                 ".++++++"}, {{"+", "_Pattern", Coverage(2)}, {"#", "_Missing"}});
  level.ClearPatterns();
}

// The chests wait on portals that lead to where the outer totems stand.
LEVEL(BurningDrop, .spins = 5, .gems = 4, .features = "hasTotems hasSwitches hasLava hasChests hasSteel",
      .stars = {50000, 200000, 400000}) {
  // The exits are the bottom corners, where each outer totem has an end piece. Until it is gone,
  // the square under the portal is taken.
  level.Portal({0, 0}, {0, 7}, "Blue");
  level.Portal({6, 0}, {6, 7}, "Red");
  // Puts lava back on the three middle squares at every flip, so hitting the switch costs the
  // player what was cleared there.
  level.Entry("LavaStamp", "_Lava", "Lava").AddPieces();
  level.Put({3, 7}, Toggle(level, {"LavaStamp"}));
  level.Mix("Lava").Add(Lava());
  level.Picture({".......",
                 "S.....S",
                 "S.....S",
                 "S.~~~.S",
                 "S.....S"}, {{"S", "_Steel", EgyptSteel()}, {"~", "_Lava"}});
  level.Put("Corners_Top_Large", Chest());
  level.Put("_Lava", Lava());
  // Two pieces only, so the second is named by hand. By its position it would get another letter
  // than d.
  level.Totems({{{0, 7}, "End", 3, 1}, {{1, 7}, "End", 1, 3, "Totem1d"}});
  level.Totems({{{5, 7}, "End", 3, 1}, {{6, 7}, "End", 1, 2, "Totem2d"}});
  StopToggle(level, 1);
  level.GetGem(2, "Chest");
}

// The switch in the corner turns the seven squares of steel into chests.
LEVEL(PhilosophersStone, .title = "Philosophers' Stone", .spins = 6, .gems = 4,
      .features = "hasSwitches hasBarrels hasSteel hasChests", .stars = {500000, 2500000, 5000000}) {
  level.Mix("Treasures").Add(Chest());
  // Any steel on the board counts, so it does not matter where the seven squares are when the
  // switch is hit.
  Transmute(level, "MakeChest", Specials::Steel, "Treasures");
  level.Placement(Barrel(), {1, 3, 4, 5});
  level.Put({0, 0}, Switch(kSwitch, "", "MakeChest"));
  // The steel forms an arch over three boulders with an extra hit. Its number must match the goal
  // below, which asks for all seven chests and leaves none to spare.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...S...",
                 "..SBS..",
                 ".SB.BS.",
                 ".S...S."}, {{"S", "_Steel", EgyptSteel()}, {"B", "_Boulders", Barrel().ExtraHits(1)}});
  level.GetGem(7, "Chest");
}
