// Land 93: a building site, whose elevators rise past torches, gem eaters and bombs.
#include "App/Scripts/Levels/Recipes.h"

// Declares the levels of one land as data: a body draws the board, fills the mixes that later
// pieces come from, and ends with the goal. Cells are {column, row}, with row 0 at the top, and
// each string of a Picture is a row read downwards. Strings tie the calls together: a pattern
// drawn under a name is put or removed by that name, and a freight elevator names the mix it
// carries, so a rename must reach both ends. The elevator helpers give the whole land one skin.
MODULE(Levels_Land93)

namespace {

PieceData Elevator() { return FancyElevator().SkinVariant("ConstructionFancyElevator"); }
// The cargo is the name of a mix, not a piece, so the level has to fill a mix of that name, as
// LiftAndLight does with StoneMix.
PieceData Freight(const std::string& cargo) { return FreightElevator(cargo).SkinVariant("ConstructionElevator"); }

PieceData FloorBombOf(board::Colors colors) { return AnyGem(colors).Specials(Specials::FloorBomb); }

}  // namespace

// Here and in the levels below, the third star score is twice the second, as 1900000 is twice
// 950000. Change the two together to keep that.
LEVEL(ToTheTop, .spins = 5, .gems = 5, .features = "hasMissingSquares hasElevators hasBarrels",
      .stars = {50000, 950000, 1900000}) {
  // A legend entry with a piece also puts it on the drawn cells. One without, such as the dashes,
  // only names them, which is why MissingSquares has to follow.
  level.Picture({"--...--",
                 "-.....-",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..e.e..",
                 "...e..."}, {{"e", "_Elevators", Elevator()}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.Placement(Barrel(), {1, 1, 1, 1});
  level.GemsRemain("Elevator");
}

LEVEL(TwoBuildings, .spins = 6, .gems = 5, .features = "hasMissingSquares hasMissingReels hasElevators hasStones",
      .stars = {75000, 225000, 450000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".o...o.",
                 ".......",
                 ".......",
                 ".......",
                 ".e...e."}, {{"e", "_Elevators", Elevator()}, {"o", "_Stones", Rock(3)}});
  level.MissingSquares("Column_3_Large");
  level.MissingReels("Reel_3_Large");
  level.GetGem(2, "Elevator");
}

LEVEL(TorchlitTower, .spins = 7, .gems = 4, .features = "hasTorches hasStones hasMissingReels",
      .stars = {50000, 1250000, 2500000}) {
  level.MissingReels("Reel_3_Large");
  // The torches take the gaps beside single stones: rows 1 and 5 of the picture have a stone in
  // column 3 only, and torches stand in columns 2 and 4.
  SharedTorches(level, 4, {{{2, 1}, 1, 1}, {{4, 1}, 2, 1}, {{2, 5}, 1, 2}, {{4, 5}, 1, 2}});
  level.Picture({".......",
                 "...X...",
                 "..XXX..",
                 "..XXX..",
                 "..XXX..",
                 "...X...",
                 "..XXX..",
                 ".XXXXX."}, {{"X", "_Stones", Rock(1)}});
  level.GemsRemain("Torch");
}

// A torch stands on each maker of elevators.
LEVEL(BlockedLift, .spins = 6, .gems = 5, .features = "hasElevators hasMakers hasBombs hasMissingSquares hasTorches",
      .stars = {100000, 500000, 1000000}) {
  level.Pattern("_Makers", {{1, 6}, {3, 6}, {5, 6}});
  level.MissingSquares("Row_7_Large");
  level.Mix("ElevatorMix").Delay(0).Event(EmitCount(1).NewDelay(1)).Add(Elevator().Name("Elevator"));
  level.Mix("GemMix").Each({1, 2, 3, 4, 5});
  level.Put("_Makers", FlippedMaker({"ElevatorMix", "GemMix"}));
  level.Torches({{{1, 5}, 1}, {{3, 5}, 2}, {{5, 5}, 2}});
  // The makers draw on both mixes, so the end game has to change both delays. With only one
  // changed, the other would keep its normal delay.
  for (const char* mix : {"ElevatorMix", "GemMix"}) level.EndGame().Mix(mix).Delay(-1);
  level.GetGem(5, "Elevator");
}

// Three slots only: the outer torches are for the burst gems that the elevators carry up.
LEVEL(ExplosiveReach, .spins = 8, .gems = 5, .features = "hasElevators hasMakers hasMissingSquares hasTorches",
      .stars = {900000, 1700000, 3400000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_1_5_6_Large");
  // In each colour a vertical burst gem has weight 3 against 11 for the plain gem, so about 3
  // pieces in 14 are burst gems. The end game mix further down lists the plain ones alone.
  AddInColors(level.BoardPieceMix(), 5, "*V", With(Specials::VerticalSplash).Weight(3))
      .Each({1, 2, 3, 4, 5}, PieceData().Weight(11));
  level.Mix("ElevatorMix").Delay(0).Add(Freight("BurstMix").Name("Elevator").Weight(2)).Each({1, 2, 3, 4, 5});
  level.Mix("BurstMix").Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash | Specials::AreaSplash));
  level.Picture({"-.....-",
                 ".......",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-m...m-",
                 "--...--"}, {{"m", "_Makers", FlippedMaker("ElevatorMix")}, {"-", "_Missing"}});
  level.Torches({{{0, 1}, 1}, {{6, 1}, 1}, {{3, 7}, 2}});
  level.EndGame().BoardPieceMix().Each({1, 2, 3, 4, 5}, PieceData().Weight(11));
  level.EndGame().Mix("ElevatorMix").Delay(-1);
  level.GemsRemain("Torch");
}

// Each elevator that arrives leaves a stone in the top row.
LEVEL(LiftAndLight, .title = "Lift & Light", .spins = 8, .gems = 5, .features = "hasTorches hasElevators",
      .stars = {100000, 1000000, 2000000}) {
  // Columns 0 and 6 exist only in rows 2 and 4, where the torches stand. Each torch thus has one
  // neighbour, such as {1, 2} for the one at {0, 2}.
  level.Picture({"-.....-",
                 "-.....-",
                 ".......",
                 "-.....-",
                 ".......",
                 "-.....-",
                 "-.e.e.-",
                 "-e.e.e-"}, {{"e", "_Elevators", Freight("StoneMix")}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("StoneMix").Delay(0).Add(Stone(2).Name("Stones"));
  level.Torches({{{0, 2}, 1}, {{6, 2}, 3}, {{0, 4}, 2}, {{6, 4}, 1}});
  level.GemsRemain("Torch");
}

// The elevator is walled in by torches, and counts down.
LEVEL(RiskyRise, .spins = 4, .gems = 5,
      .features = "hasTorches hasStones hasElevators hasMissingReels hasMissingSquares",
      .stars = {75000, 350000, 700000}) {
  level.Pattern("_Stones", {{1, 4}, {3, 3}, {5, 4}});
  level.MissingSquares("Column_0_6_Large");
  level.MissingReels("Reel_0_6_Large");
  level.Torches({{{3, 6}, 1}, {{2, 7}, 2}, {{4, 7}, 2}});
  level.Put("_Stones", Rock(1));
  level.Put({3, 7}, Elevator().TurnsToLoss(40));
  level.GetGem(1, "Elevator");
}

// Floor bombs lie on rafters of crates, above the eaters.
LEVEL(RicketyRafters, .spins = 3, .gems = 5, .features = "hasCrates hasGemEaters hasFloorBombs hasStones",
      .stars = {25000, 730000, 1460000}) {
  // Ten floor bombs are drawn, three in row 2 and seven in row 3, and the goal asks for seven
  // eaten. The crates of row 4 keep them from the eaters of row 6.
  level.Picture({".......",
                 ".......",
                 ".b.b.b.",
                 "bbbbbbb",
                 "xxxxxxx",
                 ".......",
                 "3211123",
                 "ooooooo"},
                {{"o", "_Stone", Stone(3)}, {"x", "_Crates", Crate()}, {"b", "_FloorBombs", FloorBomb()},
                 {"1", "_Eaters", Eater()}, {"2", "_Eaters2", Eater(1)}, {"3", "_Eaters3", Eater(1, 1)}});
  level.Placement(FloorBombOf(31), {0, 1, 1, 1}, true);
  level.EatGem(7, "Floor Bomb");
}

LEVEL(TorchBlockade, .spins = 4, .gems = 4,
      .features = "hasTorches hasStones hasElevators hasMissingReels hasMissingSquares",
      .stars = {250000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.Placement(FloorBombOf(15), {1, 1, 1, 1});
  level.Torches({{{0, 6}, 1}, {{6, 6}, 2}});
  level.Picture({"-.....-",
                 "-.....-",
                 "-.....-",
                 ".......",
                 "1.....1",
                 ".......",
                 "..111..",
                 "eoooooe"},
                {{"o", "_Stone", Stone(1)}, {"e", "_Elevators", Elevator()}, {"1", "_Eaters", Eater(2)},
                 {"-", "_Missing"}});
  level.GetGem(2, "Elevator");
}

// The last column is a fuse: move by move an eater makes room for the elevator, whose bomb nothing can defuse.
LEVEL(TenseTorches, .spins = 4, .gems = 5, .features = "hasTorches hasElevators hasBombs hasGemEaters",
      .stars = {250000, 500000, 1000000}) {
  level.MissingSquares("Column_5_Large");
  level.MissingReels("Reel_5_6_Large");
  const PieceData bomb = Bomb(18).Specials(Specials::SteelBoulder | Specials::Valuable).MatchFlags(0);
  level.Mix("BombMix").Delay(0).Add(bomb.Name("Bombs"));
  level.Put({6, 7}, Freight("BombMix"));
  level.Torches({{{2, 2}, 4}, {{3, 3}, 1}, {{2, 4}, 2}, {{1, 3}, 3}});
  // Seven eaters fill the column above the elevator, and the delay grows with the height: {6, 6}
  // gets 0, {6, 5} gets 1 and {6, 0} gets 6. That opens the shaft from the bottom up, just ahead
  // of the elevator.
  for (int delay = 0; delay <= 6; ++delay) level.Put({6, 6 - delay}, Eater(10000, delay));
  level.GemsRemain("Torch");
}

// The chests go up in elevators before they can come down.
LEVEL(RaceToTheDrop, .title = "Race to the Drop", .spins = 7, .gems = 5,
      .features = "hasElevators hasBombs hasChests hasStones hasMissingSquares", .stars = {75000, 200000, 400000}) {
  level.MissingSquares("_MissingSquares");
  level.Mix("ChestMix").Add(Chest().Name("Chests"));
  // Each elevator stands under a torch at row 5, which bars its climb. They start at row 6 because
  // row 7 is missing in columns 1 and 5.
  for (const int column : {1, 5}) level.Put({column, 6}, Freight("ChestMix").TurnsToLoss(30));
  level.Picture({"--...--",
                 "--...--",
                 ".......",
                 ".......",
                 "...1...",
                 "...2...",
                 "...2...",
                 "--...--"}, {{"1", "_1HitStone", Stone()}, {"2", "_2HitStone", Stone(1)}, {"-", "_MissingSquares"}});
  level.Torches({{{1, 5}, 2}, {{3, 1}, 1}, {{5, 5}, 2}});
  level.GetGem(2, "Chest");
}

LEVEL(TorchTroubles, .spins = 3, .gems = 5, .features = "hasTorches hasElevators hasBombs",
      .stars = {10000, 900000, 1800000}) {
  level.Placement(FloorBombOf(15), {1, 1, 1, 1});
  level.Torches({{{2, 7}, 1}, {{4, 7}, 3}, {{0, 2}, 3}, {{6, 2}, 4}});
  // The goal counts torches, not the elevator. Its limit of 25 turns is a clock on the level, and
  // the eater at {3, 4} stands in its column.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...1...",
                 ".......",
                 ".......",
                 "11.e.11"}, {{"e", "_Elevators", Elevator().TurnsToLoss(25)}, {"1", "_Eaters", Eater(1)}});
  level.GemsRemain("Torch");
}

// Each elevator brings a floor bomb that only the eaters can take. The stones keep it off the floor.
LEVEL(Backfilling, .spins = 4, .gems = 5, .features = "hasStones hasElevators hasGemEaters",
      .stars = {60000, 450000, 900000}) {
  level.Pattern("BackFilling_Stone", level.CellsOf("Row_7_Large"));
  // This description serves twice: with match flags and a name as the cargo, and bare as the
  // filter of the goal, which then goes by the two specials alone.
  const PieceData bomb = With(Specials::SteelBoulder | Specials::FloorBomb);
  level.Mix("BombMix").Add(bomb.MatchFlags(0).Name("Floor Bomb 1").Weight(2));
  level.Put("BackFilling_Stone", Stone(3));
  // Seven elevators bring one bomb each and the goal wants seven, so each of those bombs has to be
  // eaten.
  level.Put("Row_3_Large", Freight("BombMix").TurnsToLoss(25));
  level.Put("Row_6_Large", Eater(3, 1));
  level.Put("Row_5_Large", Eater(3, 2));
  level.EatGem(7, "Floor Bomb").Filter(bomb);
}

// The side path

// Torches hold two chests up and the elevator with the third down.
LEVEL(Firefall, .spins = 4, .gems = 4,
      .features = "hasMissingReels hasMissingSquares hasElevators hasChests hasTorches",
      .stars = {100000, 1250000, 2500000}) {
  level.Picture("OuterRing_large_noTop", {".......",
                                          "X.....X",
                                          "X.....X",
                                          "X.....X",
                                          "X.....X",
                                          "X.....X",
                                          "X.....X",
                                          "XXXXXXX"});
  level.MissingSquares("OuterRing_large_noTop");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("ElevatorMix").Delay(0).Add(Chest().Name("Treasure"));
  level.Put({3, 6}, Freight("ElevatorMix"));
  level.Put({1, 0}, Chest());
  level.Put({5, 0}, Chest());
  level.Torches({{{1, 1}, 1}, {{5, 1}, 1}, {{3, 5}, 3}});
  level.GetGem(3, "Chest");
}

// The switch empties one half and shuts it with steel, and opens the other.
LEVEL(HalfAndRaise, .title = "Half and Raise", .spins = 3, .gems = 3,
      .features = "hasSwitches hasElevators hasTorches hasMissingReels hasMissingSquares",
      .stars = {25000, 75000, 150000}) {
  // The dashes split the board in two, and the one open cell between them, {3, 4}, is for the
  // switch. The steel lies in row 0, where it roofs a half against new gems.
  level.Picture({"lll-rrr",
                 "...-...",
                 "...-...",
                 "...-...",
                 ".......",
                 "...-...",
                 "...-...",
                 "...-..."},
                {{"-", "HalfALevel_Missing"}, {"l", "HalfALevel_LeftSteel"}, {"r", "HalfALevel_RightSteel"}});
  level.MissingSquares("HalfALevel_Missing");
  level.MissingReels("Reel_3_Large");
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild"));

  // Each switch names the mix of its opposite, so a hit leaves the other one in its place and the
  // pair can go back and forth.
  const PieceData on = Switch("Switch1_On", "Switch 1 Off");
  const PieceData off = Switch("Switch1_Off", "Switch 1 On");
  const Value shutLeft = List{"Clear Left Gems", "Place Left Steel", "Clear Right Steel"};
  const Value shutRight = List{"Clear Right Gems", "Place Right Steel", "Clear Left Steel"};
  level.Mix("Switch 1 On").Delay(0).Add(on.MatchPatterns(shutLeft).Name("Switch1"));
  level.Mix("Switch 1 Off").Delay(0).Add(off.MatchPatterns(shutRight).Name("Switch1"));
  // In the end game the switches carry no match patterns, so they still turn but no longer shut or
  // open a half.
  level.EndGame().Mix("Switch 1 On").Delay(0).Add(on);
  level.EndGame().Mix("Switch 1 Off").Delay(0).Add(off);

  // The filter takes gems without specials and three kinds of burst gem. Torches and an elevator
  // share the half and have to outlast the clearing, since the goal needs both elevators.
  const Value gems =
      List{With(0), With(Specials::AreaSplash), With(Specials::HorizontalSplash), With(Specials::VerticalSplash)};
  for (const std::string side : {"Left", "Right"}) {
    const std::string steel = "HalfALevel_" + side + "Steel";
    level.Entry("Clear " + side + " Gems", "Fill_" + side + "_3_Large", Nothing).Filter(gems);
    level.Entry("Clear " + side + " Steel", steel, Nothing);
    level.Entry("Place " + side + " Steel", steel, Steel()).AddPieces();
    level.EndGame().Entries(List{Table{{"entryName", "Clear " + side + " Gems"}},
                                 Table{{"entryName", "Clear " + side + " Steel"}},
                                 Table{{"entryName", "Place " + side + " Steel"}}});
  }

  for (const char* torch : {"Torch1", "Torch2", "Torch3", "Torch4"}) level.TotemMixes("Torch", 4, torch, 1);
  level.TotemDriver(1, 4);
  level.Put({3, 4}, off.MatchPatterns(shutRight));
  // The left half starts shut, and the first switch is the one that shuts the right, so the first
  // hit opens the left. This emptying has to come before the torches and the elevator of that
  // half, which are then laid on it with AddPieces.
  level.Put("Fill_Left_3_Large", Nothing);
  level.Put("HalfALevel_LeftSteel", Steel()).AddPieces();
  level.Put({1, 1}, "Torch1_stage1").AddPieces();
  level.Put({5, 1}, "Torch2_stage1");
  level.Put({1, 6}, "Torch3_stage1").AddPieces();
  level.Put({5, 6}, "Torch4_stage1");
  level.Put({1, 7}, Elevator()).AddPieces();
  level.Put({5, 7}, Elevator());
  level.GetGem(2, "Elevator");
}
