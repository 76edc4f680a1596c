// Land 57, a dungeon: switches, torches on the walls, locks and rings.
#include "App/Scripts/Levels/Recipes.h"

// Describes a land of levels as data: a LEVEL header gives spins, gem colours, features and star
// scores, and the body fills in the board, its pieces and the goal. Entries, mixes and patterns
// refer to one another by name, so a name can appear before the call that defines it, and a
// renaming has to touch both places. A switch carries entry names; an entry joins cells to a piece
// or a mix, and a filter narrows the cells it touches. Chains arise where an entry brings a
// further switch. Cells are written column first, then row, counted from the top left.
MODULE(Levels_Land57)

namespace {

// The switches built here and the filter in AnySwitch both use this skin name, so the goals that
// count switches depend on the two staying equal.
constexpr const char* kToggle = "DungeonSwitch_Toggle";

// Takes the entries to bring, as one name or a list. With the default there are none, which makes
// the end of a chain or a decoy.
PieceData OneTimeSwitch(Node entries = {}) { return Switch(kToggle, "", entries); }
PieceData AnySwitch() { return PieceData().SkinVariant(kToggle); }

// Draws the six different letters of the title, seven columns wide and with an empty top row. Cell
// {3, 4} is blank in all six, because the level puts its switch there; a redrawn letter has to
// keep it free.
void DungeonLetters(Level& level) {
  level.Picture("_D", {".......",
                       ".XXXX..",
                       ".X...X.",
                       ".X...X.",
                       ".X...X.",
                       ".XXXX.."});
  level.Picture("_U", {".......",
                       ".X...X.",
                       ".X...X.",
                       ".X...X.",
                       ".X...X.",
                       "..XXX.."});
  level.Picture("_N", {".......",
                       ".X...X.",
                       ".XX..X.",
                       ".X.X.X.",
                       ".X..XX.",
                       ".X...X."});
  level.Picture("_G", {".......",
                       "..XXX..",
                       ".X.....",
                       ".X..XX.",
                       ".X...X.",
                       "..XXX.."});
  level.Picture("_E", {".......",
                       ".XXXXX.",
                       ".X.....",
                       ".XXX...",
                       ".X.....",
                       ".XXXXX."});
  level.Picture("_O", {".......",
                       "..XXX..",
                       ".X...X.",
                       ".X...X.",
                       ".X...X.",
                       "..XXX.."});
}

}  // namespace

// Spells its title in stone: each switch clears the board, and brings the next letter and the next switch.
LEVEL(Dungeon, .title = "D.U.N.G.E.O.N.", .spins = 7, .gems = 4, .features = "hasStones hasSwitches",
      .stars = {30000, 1000000, 2000000}) {
  DungeonLetters(level);
  level.Entry("ClearBoard", "FullBoardLarge", Nothing);
  // D is on the board from the start and needs no entry. N comes twice in the word, but one
  // "Make_N" serves both.
  for (const std::string letter : {"U", "N", "G", "E", "O"}) {
    level.Entry("Make_" + letter, "_" + letter, Stone(1)).AddPieces();
  }
  const std::string word = "DUNGEON";
  // Builds the switch that stands in a letter and names what follows it. switchIn(0) has next = 1,
  // so it carries "ClearBoard", "Make_U" and "Switch_1". For the last letter, 6, next is 7, the
  // length of the word, and the switch carries nothing; without that test word[next] would read
  // past the last letter.
  const auto switchIn = [&](size_t letter) {
    const size_t next = letter + 1;
    if (next == word.size()) return OneTimeSwitch();
    return OneTimeSwitch({"ClearBoard", std::string("Make_") + word[next], "Switch_" + std::to_string(next)});
  };
  // Starts at 1, since switch 0 goes straight onto the board below. The entry names must match
  // those that switchIn builds.
  for (size_t letter = 1; letter < word.size(); ++letter) {
    level.Entry("Switch_" + std::to_string(letter), {3, 4}, switchIn(letter)).AddPieces();
  }
  level.Put("_D", Stone(1));
  level.Put({3, 4}, switchIn(0));
  // Seven is the starting switch plus Switch_1 to Switch_6, one for each letter of the word.
  level.GetGem(7, "Switch").Filter(AnySwitch()).Verb("Toggle");
}

// The switch brings bursts, which clear the way for the chests in the towers.
LEVEL(FortressBreaker, .spins = 4, .gems = 4,
      .features = "hasSwitches hasBombs hasChests hasStones hasMissingSquares hasMissingReels",
      .stars = {250000, 615000, 1230000}) {
  level.Picture("_Reels", {"...X..."});
  level.MissingSquares("_Missing");
  level.MissingReels("_Reels");
  level.Put({3, 1}, ReturningSwitch(level, "BurstSwitch", "Switch 1", kToggle, "AddBursts"));
  level.Mix("VBursts").Colors({1, 2, 3, 4}, With(Specials::VerticalSplash).Name("vBurst"));
  level.Entry("AddBursts", "Corners_Bottom_Large", "VBursts").AddPieces();
  level.Put("Corners_Top_Large", Chest().TurnsToLoss(35));
  // The chests at {2, 5} and {4, 5} stand on stones over three missing squares in the bottom row.
  // This call also defines "_Missing", which MissingSquares names further up.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "1.....1",
                 "..c.c..",
                 "..121..",
                 "..---.."},
                {{"c", "_Chests", Chest().TurnsToLoss(28)}, {"1", "_1Hit_Stones", Stone()},
                 {"2", "_2Hit_Stones", Stone(1)}, {"-", "_Missing"}});
  level.GemsRemain("Chest").Verb("Open");
}

LEVEL(BrightCorridor, .board = Board::Regular, .spins = 10, .gems = 5, .features = "hasTorches hasStones",
      .stars = {50000, 2100000, 4200000}) {
  // Columns 0 and 5 lose both reels and squares, so four columns remain and the torches in columns
  // 1 and 4 stand at their edges.
  level.MissingReels("Reel_0_5_Large");
  level.MissingSquares("Column_0_5_Large");
  SharedTorches(level, 4, {{{1, 0}, 1, 2}, {{4, 0}, 2, 2}, {{1, 6}, 2, 2}, {{4, 6}, 2, 2}});
  level.GemsRemain("Torch");
}

// Only the bursts that the switch brings reach the torches.
LEVEL(TorchFishing, .board = Board::Regular, .spins = 7, .gems = 5,
      .features = "hasTorches hasSwitches hasMissingSquares hasMissingReels", .stars = {50000, 375000, 750000}) {
  // Column 5 and row 5 are gone, and of row 6 columns 0, 2 and 4 remain, one cell for each torch.
  // With row 5 missing, no gem above touches a torch.
  level.Picture("TorchFishingMissing", {".....X",
                                        ".....X",
                                        ".....X",
                                        ".....X",
                                        ".....X",
                                        "XXXXXX",
                                        ".X.X.X"});
  level.MissingReels("Reel_5");
  level.MissingSquares("TorchFishingMissing");
  AddInColors(level.Mix("BurstMix").Delay(0), 5, "*Vert", With(Specials::VerticalSplash));
  const PieceData toggle = ReturningSwitch(level, "Switch1", "switch", kToggle, "PlaceBurst");
  level.Entry("PlaceBurst", "PatternSet_RandomSpot_TorchFishing", "BurstMix").AddPieces();
  level.Torches({{{0, 6}, 2}, {{2, 6}, 2}, {{4, 6}, 2}});
  level.Put({2, 0}, toggle);
  level.GemsRemain("Torch");
}

// The switch behind the torches brings the chests.
LEVEL(WellHiddenTreasure, .board = Board::Regular, .spins = 9, .gems = 5,
      .features = "hasTorches hasSwitches hasChests hasMissingSquares hasMissingReels",
      .stars = {30000, 600000, 1200000}) {
  // The missing square at {3, 5} shuts the switch at {3, 4} from below, and the torches shut its
  // other three sides. "_Treasure" gets no piece here; its cells wait for the switch.
  level.Picture({"-.....",
                 "-.....",
                 "-.ccc.",
                 "-.....",
                 "-.....",
                 "-..-..",
                 "-..-.."}, {{"-", "_Missing"}, {"c", "_Treasure"}});
  level.MissingReels("Reel_0");
  level.MissingSquares("_Missing");
  level.Mix("ChestMix").Delay(0).Add(Chest().Name("Chest"));
  // Puts chests, not a switch, on the three cells of "_Treasure", and the goal of 3 needs them
  // all.
  level.Entry("placeSwitch1", "_Treasure", "ChestMix").AddPieces();
  // The filter limits the clearing to pieces with the Stone special; without it the whole board
  // would be emptied.
  level.Entry("removeTorches", "FullBoardSmall", Nothing).Filter(With(Specials::Stone));
  SharedTorches(level, 3, {{{2, 4}, 1, 1}, {{3, 3}, 2, 1}, {{4, 4}, 1, 1}});
  level.Put({3, 4}, OneTimeSwitch({"removeTorches", "placeSwitch1"}));
  level.GetGem(3, "Chest");
}

// Each switch brings the next one, under another torch.
LEVEL(WallSconces, .spins = 5, .gems = 5, .features = "hasTorches hasSwitches hasMissingSquares",
      .stars = {10000, 375000, 750000}) {
  level.Picture("_Missing", {".......",
                             ".......",
                             "X.....X",
                             "X.....X",
                             ".......",
                             ".......",
                             ".......",
                             "XX.X.XX"});
  level.MissingSquares("_Missing");
  // The chain runs through names: the switch at {1, 3} brings "placeSwitch1" at {2, 7}, whose
  // switch brings "placeSwitch2" at {4, 7}, and that one brings "placeSwitch3" at {5, 3}, where it
  // ends. Each of these four cells lies right below a torch, so torches and switches have to move
  // together.
  level.Mix("Switch1").Delay(0).Add(OneTimeSwitch("placeSwitch2").Name("Dungeon_Switch"));
  level.Mix("Switch2").Delay(0).Add(OneTimeSwitch("placeSwitch3").Name("Dungeon_Switch"));
  level.Mix("Switch3").Delay(0).Add(OneTimeSwitch().Name("Dungeon_Switch"));
  level.Entry("placeSwitch1", {2, 7}, "Switch1").AddPieces();
  level.Entry("placeSwitch2", {4, 7}, "Switch2").AddPieces();
  level.Entry("placeSwitch3", {5, 3}, "Switch3").AddPieces();
  SharedTorches(level, 4, {{{1, 2}, 1, 1}, {{5, 2}, 2, 1}, {{2, 6}, 2, 1}, {{4, 6}, 2, 1}});
  level.Put({1, 3}, OneTimeSwitch("placeSwitch1"));
  // One starting switch and three that follow make four. The starting one has no name, so the
  // filter goes by the skin.
  level.GetGem(4, "Switch").Filter(AnySwitch());
}

LEVEL(FourLights, .board = Board::Regular, .spins = 10, .gems = 5, .features = "hasTorches hasLocks hasMissingSquares",
      .stars = {50000, 700000, 1400000}) {
  level.MissingSquares("Corners_All");
  SharedTorches(level, 4, {{{1, 1}, 1, 1}, {{5, 1}, 2, 2}, {{0, 5}, 2, 3}, {{4, 5}, 2, 1}});
  level.Put("_Locks", Lock());
  level.GemsRemain("Torch");
}

// Each switch turns a column into rings, and locks itself in again.
LEVEL(RingsOfPower, .title = "Rings of Power", .spins = 5, .gems = 5,
      .features = "hasLocks hasMarkedGems hasSwitches hasMissingSquares hasMissingReels",
      .stars = {50000, 250000, 500000}) {
  // Leaves rows 0, 2, 5 and 7 of column 0, the rows passed to ringSwitch below. Each of these
  // cells then has a single neighbour, in column 1, which starts out locked.
  level.Pattern("_Missing", {{0, 1}, {0, 3}, {0, 4}, {0, 6}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  level.Put("Column_1_Large", Lock());
  // Sets up one switch with its two entries. The number becomes part of their names, so it must
  // differ between calls. ringSwitch("3", 2, "Column_4_Large") locks {1, 2}, beside its switch at
  // {0, 2}, and puts rings in column 4.
  const auto ringSwitch = [&](const std::string& number, int row, const char* column) {
    const std::string addLock = "AddLock" + number, addRings = "AddRings" + number;
    level.Entry(addLock, {1, row}, Lock()).AddPieces();
    level.Entry(addRings, column, Ring()).Filter(With(0).Icon("")).AddPieces();
    level.Put({0, row}, ReturningSwitch(level, "Switch" + number, "Switch " + number, kToggle, {addLock, addRings}));
  };
  ringSwitch("1", 0, "Column_3_Large");
  ringSwitch("2", 7, "Column_6_Large");
  ringSwitch("3", 2, "Column_4_Large");
  ringSwitch("4", 5, "Column_5_Large");
  // Four columns of eight cells give at most 32 rings when each switch is used once, so 30 takes
  // nearly a full round or a switch used again.
  level.GetGem(30, "Ring");
}

// The switch between the torches brings the ring, and locks and bombs with it.
LEVEL(Precious, .spins = 5, .gems = 5,
      .features = "hasSwitches hasTorches hasBombs hasMarkedGems hasLocks hasMissingSquares",
      .stars = {50000, 350000, 700000}) {
  level.MissingSquares("_MissingSquares");
  level.Mix("LockMix").Delay(0).Add(Lock().Name("Lock"));
  level.Mix("BombMix").Delay(0).Each({1, 2, 3, 4, 5}, Bomb(8).Name("Bomb"));
  level.Mix("RingMix").Delay(0).Each({1, 2, 3, 4, 5}, Ring().Name("Ring"));
  // The new ring has to come after "ClearRing", which swaps rings on the board for plain gems, or
  // it would be swapped away too. The clearing also keeps unused rings from piling up.
  const PieceData toggle =
      ReturningSwitch(level, "Switch", "Switch", kToggle, {"ClearRing", "Switch_Locks", "Switch_Bombs", "Switch_Ring"});
  level.Mix("StandardMix").Delay(0).Each({1, 2, 3, 4, 5}, PieceData().Name("Color"));
  level.Entry("Switch_Locks", "_Locks", "LockMix").AddPieces();
  level.Entry("Switch_Bombs", "_Bombs", "BombMix").AddPieces();
  level.Entry("Switch_Ring", {3, 0}, "RingMix").AddPieces();
  level.Entry("ClearRing", "FullBoardLarge", "StandardMix").Filter(Ring());
  SharedTorches(level, 3, {{{3, 6}, 1, 2}, {{4, 7}, 2, 2}, {{2, 7}, 2, 2}});
  level.Put({3, 7}, toggle);
  level.GetGem(1, "Ring");
}

// A maker fills the left column with bursts, whose waves cross the gap once the locks are open.
LEVEL(AcrossTheGap, .title = "Across the Gap", .spins = 3, .gems = 4,
      .features = "hasTorches hasMakers hasLocks hasMissingReels hasMissingSquares",
      .stars = {100000, 5000000, 10000000}, .oneMoreSpin = false) {
  level.Picture("AcrossGap_MissingReels", {"....XXX"});
  // Removes the squares of columns 4 and 5, while the reels of columns 4 to 6 are missing. Column
  // 6 is left as an island without a reel, and the torches stand on it.
  level.Pattern("AcrossGap_MissingSquares", level.CellsOf("Column_4_5_Large"));
  level.MissingReels("AcrossGap_MissingReels");
  level.MissingSquares("AcrossGap_MissingSquares");
  AddInColors(level.Mix("HorizontalMix").Delay(0), 4, "* Horizontal", With(Specials::HorizontalSplash));
  const PieceData lit = PieceData().Icon("Icon_TotemRight1");
  // Watches for three pieces with the lit icon, then calls on "RemoveTorch1", which clears the
  // pieces with that icon. The 3 has to equal the number of torches put in the loop below.
  level.Mix("Torch1MatchDriver").Event(Population("equals", 3, lit).NewDelay(-1).Cooldown(0).Patterns("RemoveTorch1"));
  level.Entry("RemoveTorch1", "FullBoardLarge", Nothing).Filter(lit);
  level.Put("Column_0_Large", With(Specials::HorizontalSplash));
  // Follows the put of the bursts, whose column includes {0, 0}, so that the maker takes the top
  // cell.
  level.Put({0, 0}, Maker("HorizontalMix")).AddPieces();
  level.Put("Column_1_Large", Lock());
  // The torches land on {6, 2}, {6, 4} and {6, 6}. TotemMixes needs the same prefix that the
  // "_stage1" name is built on.
  for (const int torch : {1, 2, 3}) {
    const std::string mix = "Torch" + std::to_string(torch);
    level.TotemMixes("Torch", 4, mix, 1);
    level.Put({6, 2 * torch}, mix + "_stage1");
  }
  level.EndGame().Mix("HorizontalMix").Delay(-1);
  level.GemsRemain("Torch");
}

// The switch turns the shelf under the chests into orange gems, which no slot brings.
LEVEL(LootSpot, .spins = 5, .gems = 4,
      .features = "hasSwitches hasChests hasMarkedGems hasMissingReels hasMissingSquares hasOrangeGems",
      .stars = {50000, 500000, 1000000}) {
  // The steel shelf is the row right below the three chests. The chests are Ringed, which is how a
  // goal of three rings counts them.
  level.Picture({"--...--",
                 "-.....-",
                 "-.ccc.-",
                 "-.###.-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "--...--"},
                {{"#", "_Shelf", Steel("DungeonSteel")}, {"c", "_Chests", Chest().Ringed()}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("OrangeMix").Delay(0).Each({Orange});
  level.Entry("OpenShelf", "_Shelf", "OrangeMix");
  level.Put({3, 7}, OneTimeSwitch("OpenShelf"));
  level.GetGem(3, "Ring");
}

// Side levels

// The torches are walled in, and each switch turns two of them.
LEVEL(Mechanism, .spins = 3, .gems = 6, .features = "hasSwitches hasTorches hasSteel", .stars = {5000, 400000, 800000},
      .oneMoreSpin = false) {
  level.Torches({{{0, 7}, 4}, {{3, 7}, 3}, {{6, 7}, 1}});
  level.Entries(MakeTotemRotatePatterns("Torch", "Torch1", "Spot_0_7_Large"));
  level.Entries(MakeTotemRotatePatterns("Torch", "Torch2", "Spot_3_7_Large"));
  level.Entries(MakeTotemRotatePatterns("Torch", "Torch3", "Spot_6_7_Large"));
  // Makes a switch that turns two torches together. The pairs are 1 and 2, 1 and 3, 2 and 3, so
  // each torch answers to two switches and none turns by itself. The torch names must match those
  // given to MakeTotemRotatePatterns.
  const auto turning = [&](const std::string& name, const char* first, const char* second) {
    return ReturningSwitch(level, name + "Mix", name, kToggle, GetTotemRotatePatterns({first, second}));
  };
  level.Put({1, 3}, turning("Switch1", "Torch1", "Torch2"));
  level.Put({3, 0}, turning("Switch2", "Torch1", "Torch3"));
  level.Put({5, 3}, turning("Switch3", "Torch2", "Torch3"));
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "X..X..X",
                 ".XX.XX."}, {{"X", "_Steel", Steel("DungeonSteel")}});
  level.GemsRemain("Torch");
}

// Only one of the switches brings a ring; then all come back, and another may be the real one.
LEVEL(Decoy, .spins = 6, .gems = 6, .features = "hasSwitches hasMarkedGems", .stars = {25000, 425000, 850000}) {
  // The order matters: decoys on the whole pattern, then the real switch over one of them, then
  // the ring. "AddRealSwitch" draws from a mix that holds this same piece, so the round can
  // repeat.
  const PieceData real = OneTimeSwitch({"AddAllSwitches", "AddRealSwitch", "AddRing"});
  level.Mix("RealSwitchMix").Delay(0).Add(real.Name("RealSwitch"));
  level.Mix("FakeSwitchMix").Delay(0).Add(OneTimeSwitch().Name("FakeSwitch"));
  level.Mix("RingMix").Delay(0).Each({1, 2, 3, 4, 5, 6}, Ring().Name("Ring"));
  level.Entry("AddAllSwitches", "_Switches", "FakeSwitchMix").AddPieces();
  level.Entry("AddRealSwitch", "PatternSet_Decoy_RealSwitch", "RealSwitchMix").AddPieces();
  // The spot is random and could fall on a switch just put back; the filter asks for a plain gem
  // instead.
  level.Entry("AddRing", "PatternSet_RandomSpot_FullBoard", "RingMix").AddPieces().Filter(With(0).Retry());
  level.Put("_Switches", OneTimeSwitch());
  level.Put("PatternSet_Decoy_RealSwitch", real);
  // One ring comes with each real switch, so the real one has to be found five times.
  level.GetGem(5, "Ring");
}
