// Land 33: safes, which open step by step in the colours of their combinations.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Safes.h"

// Builds the levels around safes, each of which has a combination and the name of a mix that
// supplies its content once it is open. Helpers such as PutCasinoSafes, CasinoSafeMixes and
// FixedSafe make the mixes for the steps, and a safe is laid on the board under its name with
// "_Step0" added. The content is often more than a prize: it may be a laser, or a switch whose
// entries change the board and bring further safes. Because these links are strings, the names of
// safes, mixes, entries and picture patterns have to be changed together.
MODULE(Levels_Land33)

LEVEL(CodenameRainbow, .spins = 6, .gems = 6, .features = "hasSafes hasMissingSquares hasMissingReels",
      .stars = {25000, 100000, 200000}) {
  // The picture only names the cells; MissingSquares below takes them out. Columns 0 and 6 go
  // completely, columns 1 and 5 in the top and bottom rows.
  level.Picture("_MissingSquares", {"XX...XX",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "XX...XX"});
  level.AddToReelPieceMix().Add(Gem(Wild).Name("Wilds"));
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_MissingSquares");
  level.Mix("Superwild").Add(SuperWild());
  // Seven steps: the six colours in rainbow order and then Wild, which the gems added to the reels
  // can supply.
  PutCasinoSafes(level, {{{3, 3}, {Red, Orange, Yellow, Green, Blue, Purple, Wild}, "Superwild"}});
  level.GetGem(1, "Safe");
}

// Safes stand between the lasers and the stones.
LEVEL(LaserProof, .spins = 5, .gems = 4,
      .features = "hasLasers hasSafes hasStones hasMissingReels hasSteel hasCoverage",
      .stars = {400000, 1000000, 2500000}, .expectedScore = 100000) {
  // Rows 2, 4 and 6 are built alike: laser in column 0, safe in column 5, stone in column 6.
  // Moving one of them to another row breaks the line of fire.
  level.Picture({"x.....x",
                 ".......",
                 "h....Ss",
                 ".......",
                 "h....Ss",
                 ".......",
                 "h....Ss",
                 "x.....x"}, {{"x", "_Steel", Steel()}, {"S", "_Safes"}, {"h", "_Lasers"}, {"s", "_Stones"}});
  level.MissingReels("Reel_0_6_Large");
  // The laser names the mix it stands in, so a laser can follow a laser.
  level.Mix("LaserH").Each({1, 2, 3, 4}, Laser(kAcross, "LaserH").Name("Laser"));
  // The safes hold just a normal gem, so that what is left in the cell after opening no longer
  // bars the way to the stone.
  level.Mix("Normal Gem").Each({1, 2, 3, 4}, PieceData().Name("Normal"));
  PutCasinoSafe(level, "_Safes", SafeSteps(4, 4), "Normal Gem");
  level.Put("_Lasers", Laser(kAcross, "LaserH"));
  level.Put("_Stones", Rock(2).MatchRequirement(2));
  // In the end game the mix of the same name holds a laser made with 0 where the others have
  // kAcross.
  level.EndGame().Mix("LaserH").Add(Laser(0, "LaserH", "LaserH").Color(Blue));
  level.ClearPatterns();
}

// Matches seldom reach into the corners, but the coconuts' super wilds do.
LEVEL(RemoteSafe, .spins = 4, .gems = 5, .features = "hasMissingSquares hasSafes hasCoconuts",
      .stars = {250000, 500000, 750000}, .expectedScore = 100000) {
  // The gap in the middle of the top two rows cuts the corners off from each other, leaving two
  // cells on each side in row 0 and three in row 1.
  level.Picture("_Missing", {"..XXX..",
                             "...X...",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             ".......",
                             "XXXXXXX"});
  level.MissingSquares("_Missing");
  // Coconuts and safes both draw from this mix, so a change here alters the tool and the prize
  // together.
  level.Mix("Superwild Mix").Delay(0).Add(SuperWild().Name("Superwild"));
  level.Placement(Coconut("Superwild Mix"), {0, 1, 2, 5}, true);
  PutCasinoSafe(level, "Corners_Top_Large", SafeSteps(4, 5), "Superwild Mix");
  level.GetGem(2, "Safe");
}

// Eight safes down the left column, each with one step more than the one above.
LEVEL(RemoteSafe2, .spins = 8, .gems = 5, .features = "hasLasers hasSafes hasMissingReels hasMissingSquares",
      .stars = {500000, 2000000, 3000000}, .expectedScore = 100000) {
  level.MissingReels("Reel_0_1_Large");
  level.MissingSquares("Column_1_Large");
  level.ReelPieceMix().Each({1, 2, 3, 4, 5}).Add(Gem(Wild).Name("Wild").Weight(3));
  level.Mix("Treasure Chest").Add(Chest().Name("Treasure Chest"));
  // One list serves all the safes and grows by a colour on each turn of the loop. It starts with
  // Yellow, so the first safe already has two steps.
  const Value colors = List{Yellow};
  for (int safe = 1; safe <= 8; ++safe) {
    // The colours run 1 to 5 and start again: safe 5 adds 5, safe 6 adds 1. Safe 8 ends with nine
    // steps, Yellow and then 1, 2, 3, 4, 5, 1, 2, 3. The colour has to be added before FixedSafe
    // is called, or each safe would be one step short.
    colors.AsRecord().Append((safe - 1) % 5 + 1);
    const std::string name = "Safe" + std::to_string(safe);
    level.FixedSafe(name, colors, "Treasure Chest", kCasinoSafe);
    // Safe 1 goes to row 0 and safe 8 to row 7, which fills the column and matches the goal of 8.
    level.Put({0, safe - 1}, name + "_Step0");
  }
  level.GetGem(8, "Safe");
}

// The safes come through SafesInSlots instead of standing on fixed cells, so the name Safe1 must
// be the same in both calls. What they hold is a simple wild gem, although the piece is called
// Superwild.
LEVEL(SafePlacer, .board = Board::Regular, .spins = 9, .gems = 4, .features = "hasSafes",
      .stars = {800000, 1200000, 1600000}, .expectedScore = 100000) {
  level.Mix("Superwild Mix").Add(Gem(Wild).Name("Superwild"));
  CasinoSafeMixes(level, "Safe1", 5, 4, "Superwild Mix");
  SafesInSlots(level, "Safe1", 4, 5);
  level.GetGem(24, "Safe");
}

// The bombs lie behind a fence. The safe holds a switch, whose every flip sets a laser up in the next bomb's row.
LEVEL(SideShooter, .title = "Shoot the Bomb", .spins = 7, .gems = 5,
      .features = "hasSafes hasLasers hasFences hasSwitches hasMissingReels", .stars = {500000, 1000000, 1500000}) {
  // Sets the number of lasers and switches as well as the goal, and must equal the number of rows
  // with a "b" in the picture.
  constexpr int kBombs = 7;
  // The goal filters by the same pair of flags that the bombs are given, so both uses have to stay
  // together.
  constexpr board::Specials kBomb = Specials::Stone | Specials::Valuable;
  level.MissingReels("Reel_5_6_Large");
  const PieceData laser = level.LaserMix("LaserH", kAcross, {Wild}, "LaserH").Color(Wild);
  // Makes a chain of switches: flipping Switch0 sets off laser0_on, which lays a laser at (3, 0),
  // and brings Switch1 for row 1. In row 6 the test 7 < 7 fails, so no Switch7 is asked for.
  for (int row = 0; row < kBombs; ++row) {
    const std::string entry = "laser" + std::to_string(row) + "_on";
    const std::string next = row + 1 < kBombs ? "Switch" + std::to_string(row + 1) : "";
    level.Entry(entry, {3, row}, laser).AddPieces();
    level.Mix("Switch" + std::to_string(row)).Add(Switch("Switch1_Toggle", next, entry).Name("Switch"));
  }
  // The board starts without a switch. The first comes out of this safe, so no laser appears
  // before it is open.
  PutCasinoSafe(level, {1, 4}, SafeSteps(3, 5), "Switch0");
  // The fence fills column 5 and turns below the last bomb at (6, 7), which closes off the bombs'
  // column from the side and from below.
  level.Picture({".....fb",
                 ".....fb",
                 ".....fb",
                 ".....fb",
                 ".....fb",
                 ".....fb",
                 ".....fb",
                 ".....ff"}, {{"f", "_Fences", Fence()}, {"b", "_Bombs", Stone().Specials(kBomb).TurnsToLoss(35)}});
  level.GetGem(kBombs, "Bomb").Filter(With(kBomb)).Verb("Shoot");
}

namespace {

// A row of steel with one fence in it. Each flip of the row's switch moves the fence `step` columns on, in a ring.
void LockRow(Level& level, int row, int step, Place switchPlace) {
  // Adding 7 before the remainder keeps the column in the range 0 to 6 when a step of -1 leaves
  // the left edge: -1 becomes 6. In C++, -1 % 7 would be -1 and give a name that no entry has.
  const auto named = [=](const char* word, int column) {
    return word + std::to_string(row) + "_" + std::to_string((column + 7) % 7);
  };
  // Makes the switch for the moment when the fence stands in `column`. It puts steel back there,
  // opens a fence at column + step and names the switch for that new place as its successor. In
  // row 1 with step -1, the switch for column 3 sets off replaceSteel1_3 and replaceFence1_2, then
  // gives way to switch1_2.
  const auto switchAt = [&](int column) {
    return Switch("Switch1_Toggle", named("switch", column + step),
                  {named("replaceSteel", column), named("replaceFence", column + step)});
  };
  // All seven positions are made in advance, since the ring can bring the fence to each of them.
  for (int column = 0; column < 7; ++column) {
    level.Entry(named("replaceSteel", column), {column, row}, Steel());
    level.Entry(named("replaceFence", column), {column, row}, Fence());
    level.Entry(named("switch", column), switchPlace, switchAt(column));
    level.Mix(named("switch", column)).Add(switchAt(column).Name("switch"));
  }
  // The fence starts in column 3, and the first switch must be the one for column 3, or the flip
  // would put steel in the wrong cell. The cell belongs to the steel of the picture, so LockRow is
  // called after that steel is put down.
  level.Put({3, row}, Fence());
  level.Put(switchPlace, switchAt(3));
}

}  // namespace

// A laser reaches the gem above it only while the fences of both rows stand in its column.
LEVEL(CombiLock, .title = "Combination Lock", .spins = 8, .gems = 5,
      .features = "hasPortals hasFences hasLasers hasSteel hasOrangeGems hasSteelGlass hasSwitches hasJailedSquares",
      .stars = {300000, 500000, 1200000}) {
  // The two gems lie in columns 3 and 4 of the top row, with lasers below them in the same
  // columns. The pattern for "go" joins the gems' cells with the two open ones beside them.
  level.Picture({"xgxoogx",
                 "xxxxxxx",
                 "xxxxxxx",
                 ".......",
                 ".......",
                 ".......",
                 "...vv..",
                 "...vv.."},
                {{"x", "CombiLockSteel"}, {"o", "CombiLockSafe"}, {"v", "CombiLockLaser"}, {"go", "CombiLockWindows"}});
  const PieceData laser = Laser(kDown, "LaserV").Color(Wild);
  level.Mix("LaserV").Delay(0).Add(laser.Name("Laser"));
  level.Put("CombiLockSteel", Steel());
  // The rows turn in opposite directions from column 3. For the gem in column 4, row 2 needs one
  // flip, while row 1 goes the long way round, 2, 1, 0, 6, 5, 4, and needs six.
  LockRow(level, 1, -1, {0, 3});
  LockRow(level, 2, 1, {6, 3});
  level.Put("CombiLockLaser", laser);
  level.Put("CombiLockSafe", Gem(Orange).Icon("Icon_GoalTarget"));
  // Goes on the same cells as the orange gems, and after them, so that the jail closes around a
  // gem that is already there.
  level.Put("CombiLockSafe", DoubleJail());
  // The portals carry gems from the top row past the two rows of steel to row 3, which could not
  // be fed otherwise.
  level.Portal({1, 0}, {1, 3}, "1");
  level.Portal({5, 0}, {5, 3}, "1");
  level.SteelGlass("CombiLockWindows");
  level.EndGame().Mix("LaserV").Delay(0).Add(Disarmed(laser).Name("Laser"));
  level.GetGem(2, "Orange").Filter(Gem(Orange).Specials(0));
}

// The alternating combinations make the player choose between colours 1 and 2. Two safes bring ice
// makers, each mix made with the cell where its safe stands, and the third brings a vine
// generator.
LEVEL(GreenOrBlue_Updated, .title = "Green or Blue?", .board = Board::Regular, .spins = 5, .gems = 4,
      .features = "hasSafes hasVineGenerators hasIce hasLasers", .stars = {150000, 300000, 600000},
      .expectedScore = 100000) {
  IceMakerMix(level, "IceMakerA", {1, 1});
  IceMakerMix(level, "IceMakerB", {4, 5});
  level.Mix("VineMaker").Add(VineGenerator());
  PutCasinoSafes(level, {{{1, 1}, {1, 2, 1, 2, 1}, "IceMakerA"},
                         {{4, 5}, {1, 2, 1, 2, 1}, "IceMakerB"},
                         {{4, 1}, {2, 1, 2, 1, 2}, "VineMaker"}});
  // Lays a second copy of the third safe, which got the name Safe3 from its place in the list. It
  // makes four safes, as many as the goal asks for; reordering the list would change which safe is
  // copied.
  level.Put({1, 5}, "Safe3_Step0");
  level.GetGem(4, "Safe");
}

// The chest lies on a stone in a cellar. The lower safe's laser reaches it, unless the portal's gems freeze in its way.
LEVEL(HiddenSafe, .title = "Underground Infiltration", .spins = 6, .gems = 3,
      .features = "hasSteel hasFences hasLasers hasIce hasChests hasStones hasMissingReels",
      .stars = {350000, 700000, 1500000}, .expectedScore = 100000) {
  // The bottom row is the laser's path: from the safe through the fence at column 3, the open cell
  // at 2 and the fence at 1 to the stone at 0. The chest lies in the cell above that stone, under
  // a roof of steel.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "xxxx...",
                 ".x.x...",
                 "sfof..."},
                {{"x", "_Steel", Steel()}, {"f", "_Fence", Fence()}, {"s", "_Stone", Stone(3)}, {"o", "_Clear"}});
  const PieceData laser = Laser(kAcross, "Laser", "LaserH").Color(Wild);
  level.MissingReels("Reel_3_Large");
  level.Mix("Laser").Add(laser);
  PutCasinoSafe(level, {1, 4}, SafeSteps(6, 3), "Laser");
  // A second safe with the same combination and content, under the name Safe1 that the call above
  // gave. This one stands in the bottom row, in line with the stone.
  level.Put({5, 7}, "Safe1_Step0");
  level.IceMaker({2, 6});
  level.Put({0, 6}, Chest());
  // The cell where the portal comes out starts empty; gems arrive there from (2, 4), below the ice
  // maker at (2, 6).
  level.Put("_Clear", Nothing);
  level.Portal({2, 4}, {2, 7}, "1");
  level.EndGame().Mix("Laser").Add(Disarmed(laser));
  level.GetGem(1, "Chest").Verb("Open");
}

// Each safe holds a switch that brings the next. The fourth turns the lava and ice of the third into bursts, if they
// are there by then.
LEVEL(SafeBelt_Updated, .title = "Order Matters", .spins = 7, .gems = 5,
      .features = "hasSafes hasLava hasIce hasBombs hasStones hasSwitches", .stars = {500000, 650000, 800000},
      .expectedScore = 100000) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".a...b.",
                 ".aa.bb."}, {{"a", "SafeBelt_1A"}, {"b", "SafeBelt_1B"}});
  level.Pattern("TestCoverage2", level.CellsOf("FullBoardLarge"));
  constexpr board::Specials kCross = Specials::HorizontalSplash | Specials::VerticalSplash;
  // Makes a safe that holds a switch, which in turn sets off the given entries. The mix Switch_1
  // and the entry Switch_1 share a name but are separate things: the safe asks for the mix, the
  // switch for the entry.
  const auto safe = [&](const std::string& number, int steps, Node entries) {
    level.Mix("Switch_" + number).Add(Switch("Switch1_Toggle", "", entries));
    CasinoSafeMixes(level, "Safe" + number, steps, 4, "Switch_" + number);
  };
  // Defines an entry that stays without effect until a switch names it, so the order of these
  // calls is not the order of play.
  const auto lay = [&](const char* name, Place place, const Change& change) {
    level.Entry(name, place, change).AddPieces();
  };
  // Opening Safe1 walls in its corner, leaves a stone with 12 turns on the cell where the safe
  // stood and brings Safe3 two rows higher. Safe2 does the same on its side and brings Safe4.
  safe("1", 1, {"Switch_1", "Switch_1B", "Switch_1C"});
  lay("Switch_1", "SafeBelt_1A", Stone(1));
  lay("Switch_1B", {2, 4}, Stone().TurnsToLoss(12));
  lay("Switch_1C", {2, 2}, "Safe3_Step0");

  safe("2", 2, {"Switch_2", "Switch_2B", "Switch_2C"});
  lay("Switch_2", "SafeBelt_1B", Stone());
  lay("Switch_2B", {4, 4}, Stone(1).TurnsToLoss(15));
  lay("Switch_2C", {4, 2}, "Safe4_Step0");

  safe("3", 2, {"Switch_3", "Switch_3B"});
  level.Mix("IceMix").Colors({1, 2, 3, 4, 5}, Ice().CancelSpecials(Specials::Ice).Name("Ice"));
  lay("Switch_3", "Column_6_Large", Lava());
  lay("Switch_3B", "Column_0_Large", "IceMix");

  safe("4", 3, {"Switch_4", "Switch_4B", "Switch_4C", "Switch_4_Safe1", "Switch_4_Safe2", "Switch_4_Safe3"});
  // The filters pick out cells that hold lava or ice at the moment of the flip. If Safe4 is opened
  // before Safe3, neither has been laid by Safe3 yet and these two entries find none of it.
  level.Entry("Switch_4", "TestCoverage2", Gem(Red).Specials(Specials::AreaSplash)).Filter(With(Specials::Lava));
  level.Entry("Switch_4B", "TestCoverage2", With(kCross).SpreadSpecials(0).CancelSpecials(0))
      .Filter(WithCoat(Specials::Ice));
  lay("Switch_4C", {4, 2}, Gem(Wild).Specials(Specials::ClearKeyColorOnMatch | Specials::AreaSplash | kCross));
  lay("Switch_4_Safe1", {3, 7}, "Safe5_Step0");
  lay("Switch_4_Safe2", {3, 5}, "Safe6_Step0");
  lay("Switch_4_Safe3", {3, 3}, "Safe7_Step0");

  // The last three safes differ only in the row of stones they lay, and each row is the one in
  // which the safe stands: 7, 5 and 3.
  for (const std::string number : {"5", "6", "7"}) safe(number, 3, "Switch_" + number);
  lay("Switch_5", "Row_7_Large", Stone());
  lay("Switch_6", "Row_5_Large", Stone(1));
  lay("Switch_7", "Row_3_Large", Stone());

  // Only the first two safes are laid at the start; the other five come by way of switches. The
  // goal of 7 therefore needs both branches and all three safes from the fourth.
  level.Put({2, 4}, "Safe1_Step0");
  level.Put({4, 4}, "Safe2_Step0");
  level.GetGem(7, "Switch").Verb("");
}

// Three floors of safes lie above the bombs.
LEVEL(SafeBombs, .title = "Down We Go", .spins = 9, .gems = 4,
      .features = "hasBombs hasBalloons hasSafes hasMissingSquares", .stars = {900000, 1200000, 2000000},
      .expectedScore = 100000) {
  // The board narrows like a funnel, from seven safes in row 4 to five, then three, and the three
  // bombs at the bottom.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "ccccccc",
                 "#bbbbb#",
                 "##aaa##",
                 "##ooo##"}, {{"#", "_Missing"}, {"o", "_Bombs"}, {"a", "_SafeA"}, {"b", "_SafeB"}, {"c", "_SafeC"}});
  // The pattern has the name of the safe with an underscore in front, so the letters in the
  // picture must keep to that form.
  const auto floor = [&](const std::string& name, int steps, int color) {
    CasinoSafeMixes(level, name, steps, 4, "WildBomb");
    level.Put("_" + name, FirstSafeStep(name, color, steps));
  };
  level.MissingSquares("_Missing");
  level.Mix("WildBomb").Add(Balloon().Color(Wild).TurnsToLoss(99));
  // These have 27 turns, against 99 for the balloons from the safes, so the bombs set the pace of
  // the level.
  level.Put("_Bombs", Stone(3).TurnsToLoss(27));
  // The steps rise with the depth: two on the top floor, three in the middle and four right above
  // the bombs.
  floor("SafeA", 4, Red);
  floor("SafeB", 3, Purple);
  floor("SafeC", 2, Green);
  level.EndGame().Mix("WildBomb").Add(Balloon().Color(Wild).CancelSpecials(Specials::Balloon_Obstacle));
  level.GemsRemain("Stone").Verb("");
}

// Each layer's combination begins with the whole one of the layer around it.
LEVEL(ShrinkingSafes, .spins = 5, .gems = 5, .features = "hasSafes hasIce hasVines", .stars = {600000, 800000, 1000000},
      .expectedScore = 100000) {
  // There are 23 safes in the outer layer, four in the second and one in the middle, 28 in all.
  // The goal of 25 cannot be met from the outer layer alone.
  level.Picture({".......",
                 ".......",
                 "..111..",
                 ".11211.",
                 ".12.21.",
                 ".11211.",
                 ".11111.",
                 ".11111."}, {{"1", "_SafeLayer1"}, {"2", "_SafeLayer2"}});
  constexpr board::Specials kEverySplash = Specials::HorizontalSplash | Specials::VerticalSplash | Specials::AreaSplash;
  level.Mix("LavaMix").Add(Lava());
  level.Mix("VineMix").Colors({1, 2, 3, 4, 5}, Vines().Name("Vine"));
  level.Mix("Superwild").Add(Gem(Wild).Specials(Specials::ClearKeyColorOnMatch | kEverySplash));
  // Every combination starts with 2, 1, so the first matches can move all three layers on. The
  // inner ones go on with 5, 3, 4, and the middle safe adds 2, 5, 1. A change to an outer
  // combination has to be carried inwards to keep this.
  PutCasinoSafes(level, {{"_SafeLayer1", {2, 1}, "LavaMix", "SafeLayer1"},
                         {"_SafeLayer2", {2, 1, 5, 3, 4}, "VineMix", "SafeLayer2"},
                         {{3, 4}, {2, 1, 5, 3, 4, 2, 5, 1}, "Superwild", "SafeLayer3"}});
  level.GetGem(25, "Safe");
}

// Ten safes, each with a ring on another kind of piece.
LEVEL(GatheringSupplies, .spins = 6, .gems = 4,
      .features = "hasSafes hasRings hasBarrelsOfFun hasCrates hasBarrels hasStones hasGiftBoxes hasCoconuts "
                  "hasBalloons",
      .stars = {200000, 1000000, 2000000}) {
  // Puts the ring on the piece as it goes into the mix, so that each of the ten safes yields one
  // ring and the goal of 10 needs them all.
  const auto ringed = [&](const char* mix, const PieceData& piece) { level.Mix(mix).Add(piece.Ringed()); };
  ringed("Superwild", SuperWild());
  ringed("Boulder", Barrel().ExtraHits(1));
  ringed("Stone", Stone(2));
  ringed("Chest", Chest());
  ringed("Barrel", Gem(Wild).Specials(Specials::ColorBarrels).SpawnTypes("Wild"));
  ringed("Wild_Ring", Gem(Wild));
  ringed("Crate", Crate());
  ringed("Gift", Stone(1).SpawnTypes("Wild"));
  ringed("Coconut", Coconut("Wild"));
  ringed("Balloon", Balloon().Color(Wild));
  // This mix has no ring because barrel, gift and coconut draw on it when they break; otherwise
  // they would bring rings beyond the ten. Wild_Ring is the one a safe holds.
  level.Mix("Wild").Add(Gem(Wild));
  PutCasinoSafes(level, {{{0, 0}, {3, 2, 1}, "Barrel"},
                         {{6, 0}, {2, 1, 2}, "Chest"},
                         {{4, 1}, {1, 4, 3, 2, 1}, "Boulder"},
                         {{1, 2}, {4, 1, 3, 1, 2}, "Coconut"},
                         {{3, 3}, {2, 3, 2, 4, 1}, "Wild_Ring"},
                         {{3, 4}, {1, 2, 4, 2, 3}, "Balloon"},
                         {{5, 5}, {4, 3, 1, 3, 4}, "Gift"},
                         {{2, 6}, {3, 1, 2, 4, 3}, "Superwild"},
                         {{0, 7}, {1, 4, 2, 1, 3}, "Stone"},
                         {{6, 7}, {3, 2, 3, 4, 1}, "Crate"}});
  level.GetGem(10, "Ring").Filter(Ring().ExtraHits(0).CancelSpecials(0));
}

// The chests wait behind a fence, which only the safes' bursts cross.
LEVEL(HatchingAPlan, .title = "Hatching a Plan", .spins = 6, .gems = 4,
      .features = "hasSafes hasFences hasChests hasMissingReels hasMakers", .stars = {100000, 1000000, 2000000}) {
  level.MissingReels("Reel_0_1_Large");
  // The maker's pace depends on the board: the first event sets the delay to 0 when fewer than
  // three chests are left, the second changes it again after one chest. The picture starts with
  // three, so the first event waits until one is gone. The goal is 4, so at least one chest must
  // come from here.
  level.Mix("ChestMix")
      .Delay(1)
      .Event(Population("less", 3, With(Specials::Treasure)).NewDelay(0).SetCooldowns(1))
      .Event(EmitCount(1).NewDelay(-1).Reset())
      .Add(Chest().Name("Chest").Weight(2));
  for (const int color : {1, 2, 3, 4}) {
    // The names come from ColorName, and the safes below spell them out, so the two must agree.
    level.Mix(ColorName(color) + std::string("BurstGemMix")).Add(Gem(color).Specials(Specials::HorizontalSplash));
  }
  level.Put({0, 0}, Maker("ChestMix"));
  // The tiers grow from four steps to five and six. The safes in rows 1 to 3 are level with the
  // chests that the picture puts down, where a burst along the row can reach them.
  PutCasinoSafes(level, {{{6, 0}, {4, 2, 1, 3}, "GreenBurstGemMix", "Tier1Safe1"},
                         {{6, 1}, {2, 1, 4, 2}, "RedBurstGemMix", "Tier1Safe2"},
                         {{6, 2}, {3, 4, 2, 1}, "GreenBurstGemMix", "Tier1Safe3"},
                         {{6, 3}, {1, 3, 1, 4}, "PurpleBurstGemMix", "Tier1Safe4"},
                         {{2, 3}, {2, 4, 3, 2, 1}, "BlueBurstGemMix", "Tier2Safe2"},
                         {{2, 4}, {3, 2, 3, 1, 3}, "PurpleBurstGemMix", "Tier2Safe3"},
                         {{2, 5}, {4, 1, 3, 2, 3}, "BlueBurstGemMix", "Tier2Safe4"},
                         {{2, 6}, {1, 3, 2, 4, 2}, "RedBurstGemMix", "Tier2Safe5"},
                         {{6, 6}, {3, 1, 2, 3, 4, 2}, "BlueBurstGemMix", "Tier3Safe1"},
                         {{6, 7}, {4, 2, 4, 1, 2, 3}, "GreenBurstGemMix", "Tier3Safe2"}});
  level.Picture({".f.....",
                 "cf.....",
                 "cf.....",
                 "cf.....",
                 ".f.....",
                 ".f.....",
                 ".f.....",
                 ".f....."}, {{"c", "_Chests", Chest()}, {"f", "_Fences", Fence()}});
  level.GetGem(4, "Chest");
}
