// The later levels of the land of safes.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Safes.h"

// Builds further levels around safes, along with some where locks, rings or chests are the goal.
// Safes are made as named step mixes and then laid either by the name of their first step or
// through ClosedSafe, which joins the chain at its second step. Switches and matched pieces set
// off named entries that clear or fill the cells of a pattern. A pattern may be used by a Put that
// stands above the Picture defining it, so look further down a level before taking a name for
// unknown.
MODULE(Levels_Land33)

namespace {

// A safe that stands at its first step without a mix of its own, in the colour of the gem that it is given to.
PieceData ClosedSafe(const std::string& nextMix, int steps) {
  // The piece itself serves as step 0, so `nextMix` has to be the mix of step 1, and `steps` the
  // length of the whole combination. No colour is set here: the caller adds one, or the cell's own
  // gem decides. The first colour of the named combination is therefore not used for such a safe.
  return With(Specials::Safe).SpawnTypes(nextMix).TotalSpawns(steps);
}

}  // namespace

// Each safe holds a barrel, each barrel a chest on a balloon, which only a wave pops.
LEVEL(StepByStepByStep, .title = "Step by Step by Step", .board = Board::Regular, .spins = 5, .gems = 4,
      .features = "hasSafes hasJailedSquares hasBarrelsOfFun hasBalloons", .stars = {350000, 850000, 1500000}) {
  // What each barrel gives in the end. The chest matches no colour and is immune to splashes, so
  // neither a match of its own nor a burst will free it.
  level.Mix("ChestBalloon").Add(
      With(Specials::Treasure_Balloon).MatchFlags(0).CancelSpecials(Specials::Balloon_Obstacle)
          .AugmentSpecials(Specials::SplashImmune));
  level.Mix("Superwild").Add(SuperWild());
  // Ties three stages together: the safe's mixes name the barrel's mix, and that one names
  // ChestBalloon. The barrel needs a different name for each safe, hence GreenBarrel2 and
  // BlueBarrel2.
  const auto safe = [&](const char* mix, Node combination, const char* barrel, int color) {
    level.Mix(barrel).Add(With(Specials::ColorBarrels).Color(color).SpawnTypes("ChestBalloon"));
    level.FixedSafe(mix, combination, barrel, kCasinoSafe);
  };
  safe("Safe1", {1, 3, 1, 2}, "BlueBarrel", Blue);
  safe("Safe2", {1, 1, 3, 2}, "GreenBarrel", Green);
  safe("Safe3", {1, 4, 2, 1}, "PurpleBarrel", Purple);
  safe("Safe4", {3, 2, 3, 4}, "RedBarrel", Red);
  safe("Safe5", {2, 1, 2, 3}, "GreenBarrel2", Green);
  safe("Safe6", {4, 2, 4, 3}, "BlueBarrel2", Blue);
  for (const board::Specials splash : {Specials::VerticalSplash, Specials::HorizontalSplash}) {
    level.Placement(AnyGem(15).Specials(splash), {3, 6, 9, 12, 15, 20, 23});
  }
  // Four safes are laid with one chest each, just enough for the goal of 4.
  level.Put({1, 2}, "Safe3_Step0");
  level.Put({4, 2}, "Safe4_Step0");
  level.Put({2, 4}, "Safe5_Step0");
  level.Put({3, 4}, "Safe6_Step0");
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 "j....j",
                 "J....J"}, {{"j", "_Tier1Jail", Jail()}, {"J", "_Tier2Jail", DoubleJail()}});
  level.GetGem(4, "Chest");
}

// Three walls of safes keep vines, lava and ice in; every safe that opens lets them out a little.
LEVEL(AtBay, .spins = 5, .gems = 4, .features = "hasSafes hasVineGenerators hasVines hasIce hasLava",
      .stars = {350000, 800000, 1400000}) {
  level.Mix("Superwild").Add(Gem(Wild));
  level.FixedSafe("Safe1", {1, 1, 2}, "Superwild", kCasinoSafe);
  // All the walls share one chain of mixes, and the safes in them differ only in the first colour.
  // After that step each follows the rest of Safe1, colours 1 and 2, which makes three steps, as
  // ClosedSafe is told.
  const auto wall = [&](std::initializer_list<std::pair<Place, int>> safes) {
    for (const auto& [place, color] : safes) level.Put(place, ClosedSafe("Safe1_Step1", 3).Color(color));
  };
  level.Put({3, 0}, VineGenerator());
  // Seven safes close the generator in on three sides, with the top edge of the board as the
  // fourth. With five around the lava and five around the ice there are 17, the number in the
  // goal, so no wall can stay shut.
  wall({{{2, 0}, Red}, {{2, 1}, Green}, {{2, 2}, Purple}, {{3, 2}, Red}, {{4, 2}, Purple}, {{4, 1}, Green},
        {{4, 0}, Purple}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "l.....i",
                 "ll...ii"}, {{"l", "_Lava", Lava()}, {"i", "_Ice"}});
  // Runs along the top and right of the lava corner; the edges of the board close the rest. The
  // ice corner is its mirror image.
  wall({{{0, 5}, Green}, {{1, 5}, Red}, {{2, 5}, Red}, {{2, 6}, Green}, {{2, 7}, Purple}});
  level.Put("_Ice", Ice());
  wall({{{4, 7}, Green}, {{4, 6}, Purple}, {{4, 5}, Red}, {{5, 5}, Purple}, {{6, 5}, Green}});
  level.GetGem(17, "Safe");
}

// The prisoner is in the safe, and no gem of the level has its colour.
LEVEL(SurpriseParole, .spins = 6, .gems = 4, .features = "hasStones hasJailedSquares hasSafes",
      .stars = {250000, 600000, 800000}) {
  // The mix is called Superwild but holds the orange prisoner.
  level.Mix("Superwild").Add(Jail().Color(Orange).Icon("Icon_GoalTarget"));
  level.FixedSafe("Safe1", {1, 1, 2, 3}, "Superwild", kCasinoSafe);
  for (const char* place : {"Row_4_Large", "_Stones"}) level.Put(place, Rock(2));
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "s.....s",
                 "sj...js",
                 "sj...js"}, {{"j", "_Locks", Jail()}, {"s", "_Stones"}});
  // Takes its first colour from the gem in the cell, while the steps after it follow Safe1 with 1,
  // 2, 3.
  level.Put({3, 7}, ClosedSafe("Safe1_Step1", 4));
  // The filter needs both the orange colour and the jail, so the jails on the gems at the sides do
  // not count.
  level.GetGem(1, "Orange").Filter(Gem(Orange).Specials(Specials::Jailed)).Verb("Free");
}

// Three safes stand one below the other in the middle of the cloudy cells, each a step longer than
// the one above. The goal is to clear the pattern, so the safes matter as obstacles and for the
// super wilds in them.
LEVEL(StrongArm, .spins = 10, .gems = 5, .features = "hasStones hasJailedSquares hasSafes hasCoverage",
      .stars = {300000, 750000, 1000000}) {
  level.Mix("Superwild").Add(SuperWild());
  CasinoSafeMixes(level, "Safe1", 3, 5, "Superwild");
  CasinoSafeMixes(level, "Safe2", 4, 5, "Superwild");
  CasinoSafeMixes(level, "Safe3", 5, 5, "Superwild");
  level.Picture({".......",
                 ".......",
                 "..ccc..",
                 ".jcccj.",
                 ".scccs.",
                 ".scccs.",
                 "..ccc..",
                 ".S...S."},
                {{"c", "_Cloudy", Coverage(2)}, {"j", "_Jails", Jail()}, {"s", "_Stones", Stone(1)},
                 {"S", "_Stones3", Stone(2)}});
  // The step mixes made by CasinoSafeMixes carry a number at the end, so one has to be chosen here
  // by its full name. The counts 3, 4 and 5 repeat those given to CasinoSafeMixes and must change
  // with them.
  level.Put({3, 2}, ClosedSafe("Safe1_Step1_2", 3).Color(Green));
  level.Put({3, 4}, ClosedSafe("Safe2_Step1_5", 4).Color(Yellow));
  level.Put({3, 6}, ClosedSafe("Safe3_Step1_4", 5).Color(Red));
  level.ClearPatterns();
}

// The chests get through the fence where its locks are opened.
LEVEL(Trespasser, .spins = 6, .gems = 5,
      .features = "hasSteel hasGemEaters hasChests hasLocks hasFences hasMissingReels",
      .stars = {75000, 250000, 500000}) {
  level.MissingReels("Reel_0_6_Large");
  // No chest is on the board in the picture; they come in with the new pieces, at a weight of 5.
  level.AddToBoardPieceMix().Add(Chest().Name("Chest").Weight(5));
  level.Put("Column_0_6_Large", Steel());
  // Row 4 is closed from side to side: steel in the outer columns, fence in columns 1 and 5 and
  // locks in the three between. A chest above can fall no further until a lock in its column is
  // gone.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".flllf.",
                 ".......",
                 ".e...e."},
                {{"f", "_Fence", Fence()}, {"e", "_GemEaters", PieceData().With("gemEater", true)},
                 {"l", "_Locks", Lock()}});
  level.GetGem(4, "Chest");
}

// A match beside the switch walls the locks in.
LEVEL(Hustle, .spins = 6, .gems = 3,
      .features = "hasSteel hasGemEaters hasChests hasLocks hasSwitches hasMissingReels hasMissingSquares",
      .stars = {350000, 610000, 800000}) {
  // Seven locks are spread over three rows. The one at (3, 5) lies between the two strips of three
  // cells that the switch fills with stones.
  level.Picture({".......",
                 ".l.l.l.",
                 ".......",
                 ".t.....",
                 "..sss..",
                 ".e.l.e.",
                 "..sss..",
                 ".l.l.l."},
                {{"t", "_Steel", Steel()}, {"e", "_GemEaters", PieceData().With("gemEater", true)},
                 {"l", "_Locks", Lock()}, {"s", "_Stones"}});
  level.MissingReels("MissingLargeSideReels");
  level.MissingSquares("Column_0_6_Large");
  level.Entry("Stones", "_Stones", Stone(1)).AddPieces();
  // Passes the name of the entry above as its last argument, so each flip of the switch lays the
  // stones.
  level.Put({5, 3}, ReturningSwitch(level, "Toggle1", "Switch_Toggle1", "Switch1_Toggle", "Stones"));
  level.GemsRemain("Lock").Verb("");
}

// Each wall has its pick-axe, and two of the three lie in safes.
LEVEL(SafeInside, .spins = 4, .gems = 4, .features = "hasSteel hasSafes hasBedrock hasMissingSquares hasMissingReels",
      .stars = {100000, 300000, 450000}) {
  // The red and blue walls run down the sides, and the purple one lies just under the three cells
  // in which the first pick-axe and the two safes stand.
  level.Picture({"t.....t",
                 ".......",
                 ".......",
                 "r.....b",
                 "r.ppp.b",
                 "r.....b",
                 "rr...bb"}, {{"b", "_BedrockBlue"}, {"r", "_BedrockRed"}, {"p", "_BedrockPurple"}, {"t", "_Steel"}});
  level.MissingSquares("Row_7_Large");
  level.MissingReels("Reel_0_6_Large");
  // A pick-axe is a gem that sets off a pattern when it is matched. The text must agree letter for
  // letter with the entries made in the loop below: matching the red one sets off "Remove Wall
  // Red", which empties _BedrockRed.
  const auto pickAxe = [](int color) {
    return Gem(color).Specials(Specials::CantCover).Icon("Icon_PickAxe")
        .MatchPatterns("Remove Wall " + std::string(ColorName(color)));
  };
  level.Mix("Key Red Mix").Delay(0).Add(pickAxe(Red).Name("Key Red"));
  level.Mix("Key Blue Mix").Delay(0).Add(pickAxe(Blue).Name("Key Blue"));
  level.FixedSafe("Safe1", {4, 2, 4, 2, 1}, "Key Red Mix", kCasinoSafe);
  level.FixedSafe("Safe2", {1, 3, 1, 3, 4}, "Key Blue Mix", kCasinoSafe);
  // The colour words here stand in for three names, those of the entry, the pattern and the icon,
  // and must be spelled as ColorName spells them.
  for (const std::string color : {"Blue", "Red", "Purple"}) {
    level.Entry("Remove Wall " + color, "_Bedrock" + color, Nothing);
    level.Put("_Bedrock" + color, Steel("BedRock").Icon("Icon_Gem" + color));
  }
  // The purple pick-axe is the only one that lies open at the start; the red one comes from Safe1
  // and the blue one from Safe2.
  level.Put({3, 3}, pickAxe(Purple));
  level.Put("_Steel", Steel());
  level.Put({2, 3}, "Safe1_Step0");
  level.Put({4, 3}, "Safe2_Step0");
  level.GemsRemain("Bedrock.singular");
}

// Two chests lie open and four more are in safes, which makes the six of the goal, so each safe
// has to be opened.
LEVEL(SafeTreasure, .title = "Cracking The Vault", .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasChests hasSafes", .stars = {100000, 300000, 700000}) {
  level.Mix("Treasures").Add(Chest());
  CasinoSafeMixes(level, "TreasureSafes", 3, 5, "Treasures");
  level.Picture({"......",
                 "......",
                 "..cc..",
                 "......",
                 ".s..s.",
                 "..ss.."}, {{"s", "_Safes", "TreasureSafes_Step0"}, {"c", "_Chests", Chest()}});
  level.GetGem(6, "Chest");
}

// Every safe holds a chest with a fuse.
LEVEL(DangerSafes, .title = "Dangerous Safes", .spins = 4, .gems = 4, .features = "hasBombs hasSafes hasChests",
      .stars = {200000, 450000, 1300000}) {
  // The countdown belongs to the chest in the mix, so it starts with the chest and not while the
  // safe is still shut.
  level.Mix("Bombs mix").Add(Chest().Name("Treasure Bombs").TurnsToLoss(16));
  CasinoSafeMixes(level, "BombSafe1", 3, 4, "Bombs mix");
  level.Placement(Bomb(16).MatchFlags(15).AnyOneMatchFlag(), {1, 3, 4, 5, 6, 9});
  // Eleven safes share one set of mixes, and the goal needs eight of their chests.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "s.s.s.s",
                 "sssssss"}, {{"s", "_Safes", "BombSafe1_Step0"}});
  // Asks for a chest with a countdown, so an ordinary chest would not count towards the goal.
  level.GetGem(8, "Chest").Filter(With(Specials::Treasure).HasCountdown());
}

// The jails lie beyond the gaps, in the rows of the lasers that the safes hold.
LEVEL(LaserField, .spins = 8, .gems = 4,
      .features = "hasLasers hasSafes hasMissingReels hasMissingSquares hasSteel hasJailedSquares",
      .stars = {150000, 350000, 750000}) {
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_6_Large");
  level.Mix("Laser H").Delay(0).Each({1, 2, 3, 4}, Laser(kAcross, "Laser H").Name("Laser"));
  // The safes take two, three and four steps from top to bottom. Their places are named here and
  // drawn in the picture further down.
  for (int safe = 1; safe <= 3; ++safe) {
    const std::string number = std::to_string(safe);
    level.RandomSafe("LaserSafe" + number, SafeSteps(safe + 1, 4), "Laser H", kCasinoSafe);
    level.Put("_Safe" + number, "LaserSafe" + number + "_Step0");
  }
  // Each safe shares its row with a jail at either end, across the gaps in columns 1 and 5. Three
  // rows with two jails give the goal of 6.
  level.Picture({"-.....-",
                 "t.....t",
                 "j-.1.-j",
                 "t.....t",
                 "j-.2.-j",
                 "t.....t",
                 "j-.3.-j",
                 "t.....t"},
                {{"j", "_Jails", DoubleJail()}, {"t", "_Steel", Steel()}, {"-", "_MissingSquares"}, {"1", "_Safe1"},
                 {"2", "_Safe2"}, {"3", "_Safe3"}});
  // The mix keeps its name, so the lasers that draw on it in the end game get a spent one.
  level.EndGame().Mix("Laser H").Delay(0).Add(SpentLaser(kAcross, "Laser H").Name("Laser").Color(Red));
  level.GetGem(6, "Jail").Filter(With(Specials::Jailed).ExtraHits(0));
}

// Every safe that opens sets a vine generator free.
LEVEL(JungleSafes, .spins = 4, .gems = 4, .features = "hasSafes hasVines hasVineGenerators",
      .stars = {150000, 300000, 800000}) {
  level.Mix("Vine Generator").Add(VineGenerator());
  CasinoSafeMixes(level, "VineSafes", 3, 4, "Vine Generator");
  // The four safes are the whole goal, so the player cannot avoid bringing in four generators.
  level.Picture({".......",
                 ".......",
                 ".s...s.",
                 ".......",
                 ".......",
                 ".s...s.",
                 ".......",
                 "..vvv.."}, {{"s", "_Safes", "VineSafes_Step0"}, {"v", "_Vines", Vines()}});
  level.GetGem(4, "Safe");
}

// The rings run down behind the fences, and boulders with a fuse among them.
LEVEL(GreatEscape, .title = "The Great Escape", .spins = 5, .gems = 4,
      .features = "hasRings hasBarrelsOfFun hasFences hasMakers hasMissingReels hasBarrels hasBombs",
      .stars = {300000, 500000, 700000}) {
  level.MissingReels("_MissingReel");
  // Rings in four colours and the boulder come from one mix. With a weight of 0.7 and a fuse of 8
  // turns the boulder is the rarer but pressing piece, if the rings keep a weight of 1 or more.
  AddInColors(level.Mix("Ring Mix").Delay(0), 4, "* Ring", Ring())
      .Add(Barrel().Name("Boulder Bomb").TurnsToLoss(8).Weight(0.7));
  AddInColors(level.SpawnGemOnBreak(), 4, "*BurstH", With(Specials::HorizontalSplash).Weight(2));
  AddInColors(level.SpawnGemOnBreak(), 4, "*BurstV", With(Specials::VerticalSplash));
  level.Put("Column_1_5_Large", Fence());
  // The makers stand at the top of columns 0 and 6, outside the fences in columns 1 and 5, so new
  // rings come down along the edges.
  level.Put("Corners_Top_Large", Maker("Ring Mix"));
  // There are 23 rings here, 14 along the sides and nine in the middle. The goal is 25, so at
  // least two must come from the makers.
  level.Picture({".-...-.",
                 "o.....o",
                 "o.....o",
                 "o.ooo.o",
                 "o.ooo.o",
                 "o.ooo.o",
                 "o.....o",
                 "o.....o"}, {{"o", "_Rings", Ring()}, {"-", "_MissingReel"}});
  level.Placement(Barrel().IsGemSpawner(), {1, 1, 0, 1, 0, 1, 2, 2});
  level.GetGem(25, "Ring");
}

// Each switch takes away the steel before the next one, and the last that around the safe.
LEVEL(BigHeist, .title = "First Big Heist", .spins = 4, .gems = 4,
      .features = "hasSafes hasSteel hasLocks hasJailedSquares hasSwitches", .stars = {50000, 400000, 600000}) {
  // The digits give the order of the way in: steel 1 shuts off the second switch at (6, 7), steel
  // 2 the third at (4, 5), and steel 3 surrounds the safe at (3, 7). The pattern for "123" joins
  // them, so one call can lay all the steel.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".J...J.",
                 "j...2.j",
                 "l.33.2l",
                 "..3e311",
                 "..3.31."}, {{"1", "_RemoveSteel1"}, {"2", "_RemoveSteel2"}, {"3", "_RemoveSteel3"}, {"123", "_Steel"},
                              {"J", "_Jails2"}, {"l", "_Locks"}, {"j", "_Jails1"}, {"e", "_Clear"}});
  level.Mix("Treasure Mix").Delay(0).Add(Chest().Name("Treasure"));
  CasinoSafeMixes(level, "HeistSafe", 2, 4, "Treasure Mix");
  // Each entry empties the pattern that has its name with an underscore in front.
  for (const std::string steel : {"RemoveSteel1", "RemoveSteel2", "RemoveSteel3"}) {
    level.Entry(steel, "_" + steel, Nothing);
  }
  level.Entry("MakeJails1", "_Jails2", Jail()).AddPieces();
  level.Put({3, 7}, "HeistSafe_Step0");
  level.Put("_Steel", Steel());
  level.Put({1, 7}, Switch("Switch1_Toggle", "", "RemoveSteel1"));
  level.Put({6, 7}, Switch("Switch2_Toggle", "", "RemoveSteel2"));
  // The last switch does two things: it opens the way to the safe and also jails the two gems at
  // (1, 3) and (5, 3).
  level.Put({4, 5}, Switch("Switch3_Toggle", "", {"RemoveSteel3", "MakeJails1"}));
  level.Put("_Locks", Lock());
  level.Put("_Jails1", Jail());
  level.Put("_Clear", Nothing);
  level.GetGem(1, "Safe");
}

// The switch among the safes calls up a face of stone, in three forms by turns.
LEVEL(BigStruggle, .title = "The Big Struggle", .spins = 7, .gems = 4,
      .features = "hasIce hasSwitches hasStones hasSafes", .stars = {250000, 500000, 750000}) {
  // The "x1" pattern covers the five top rows completely, 35 cells, so it can wipe any of the
  // three forms. The pictures for forms 2 and 3 mark only their own cells.
  level.Picture({"xxxxxxx",
                 "xx1x1xx",
                 "xxxxxxx",
                 "xx111xx",
                 "xxxxxxx"}, {{"x1", "_Clear"}, {"1", "_Form1"}});
  level.Picture({".......",
                 ".2e.e2.",
                 ".......",
                 "..222.."}, {{"2", "_Form2"}, {"e", "_Form2_Eyes"}});
  level.Picture({".3...3.",
                 "..E.E..",
                 ".......",
                 "..333..",
                 ".3...3."}, {{"3", "_Form3"}, {"E", "_Form3_Eyes"}});
  // The filters keep the clearing to one kind of piece, so ordinary gems in these rows stay when
  // the face changes.
  level.Entry("ClearRock", "_Clear", Nothing).Filter(With(Specials::Stone));
  level.Entry("ClearIce", "_Clear", Nothing).Filter(Ice());
  level.Entry("ClearLava", "_Clear", Nothing).Filter(With(Specials::Lava));
  level.Entry("BossForm1", "_Form1", Stone()).AddPieces();
  level.Entry("BossForm2_Eyes", "_Form2_Eyes", Lava()).AddPieces();
  level.Entry("BossForm2", "_Form2", Stone(1)).AddPieces();
  level.Entry("BossForm3_Eyes", "_Form3_Eyes", Ice()).AddPieces();
  level.Entry("BossForm3", "_Form3", Stone(2)).AddPieces();
  level.Mix("Superwild").Add(SuperWild());
  // Makes one link of the ring Toggle1, Toggle2, Toggle3 and back to Toggle1.
  const auto toggle = [&](const std::string& mix, const char* next, Node entries) {
    level.Mix(mix).Delay(0).Add(Switch("Switch1_Toggle", next, entries).Name("Switch_" + mix));
  };
  // The clearing entries come before those that build, or the new stones would go with the old.
  // Each form also clears what the eyes of the one before were made of: form 1 removes the ice of
  // form 3, and form 3 the lava of form 2.
  toggle("Toggle1", "Toggle2", {"ClearRock", "ClearIce", "BossForm1"});
  toggle("Toggle2", "Toggle3", {"ClearRock", "BossForm2", "BossForm2_Eyes"});
  toggle("Toggle3", "Toggle1", {"ClearRock", "ClearLava", "BossForm3", "BossForm3_Eyes"});
  level.FixedSafe("Safe1", {4, 1, 3, 4}, "Superwild", kCasinoSafe);
  level.FixedSafe("Safe2", {4, 2, 4, 1}, "Superwild", kCasinoSafe);
  level.FixedSafe("Safe3", {4, 3, 1, 2}, "Superwild", kCasinoSafe);
  // The longest combination, with six steps, belongs to the safe in the middle: the other three
  // stand above it and on both sides, and the switch below.
  level.FixedSafe("Safe4", {4, 4, 1, 3, 1, 2}, "Superwild", kCasinoSafe);
  level.Put({3, 5}, "Safe1_Step0");
  level.Put({2, 6}, "Safe2_Step0");
  level.Put({4, 6}, "Safe3_Step0");
  level.Put({3, 6}, "Safe4_Step0");
  // The first switch builds form 1 and hands over to Toggle2. It differs from Toggle1 in leaving
  // out ClearIce, as form 3 has not yet been on the board.
  level.Put({3, 7}, Switch("Switch1_Toggle", "Toggle2", {"ClearRock", "BossForm1"}));
  level.GetGem(4, "Safe");
}

// Six switches on the way to the safe, and each springs another trap.
LEVEL(TripWire, .spins = 7, .gems = 4,
      .features = "hasSafes hasSwitches hasLava hasAmber hasStones hasBombs hasBarrels hasBarrelsOfFun",
      .stars = {300000, 1500000, 2500000}) {
  level.Picture({".......",
                 "..bbb..",
                 ".......",
                 ".......",
                 ".aaaaa.",
                 ".......",
                 ".......",
                 "l.....l"}, {{"a", "_Amber"}, {"b", "_ColorBarrels"}, {"l", "_Lava"}});
  // Serves as a filter for gems without specials, so that most of the traps below pass over pieces
  // that an earlier trap has already changed.
  const PieceData plain = With(0);
  // Changes what is on the board when the switch is flipped; red gems that arrive later stay as
  // they are.
  level.Entry("MakeRedBombs", "FullBoardLarge", With(Specials::CantCover).TurnsToLoss(15)).Filter(plain.Color(Red));
  level.Entry("MakeBoulderBombsFromBlue", "FullBoardLarge", Barrel().TurnsToLoss(15)).Filter(plain.Color(Blue));
  // The switch at (4, 3) sets off this entry and the next together: this one takes the plain gems
  // in the row, the next those with a fuse.
  level.Entry("MakeAmber", "_Amber", Amber()).Filter(plain);
  // A bomb stays one when its amber breaks.
  level.Entry("MakeAmber2", "_Amber", Amber().CancelSpecials(Specials::Amber_bomb)).Filter(With(Specials::CantCover));
  // Row 6 is the row directly above the safe, so this trap builds the wall right in front of the
  // goal.
  level.Entry("MakeStoneWall", "Row_6_Large", Stone(1).TurnsToLoss(-1).CancelSpecials(0)).Filter(plain).AddPieces();
  level.Entry("MakeColorBarrels", "_ColorBarrels", With(Specials::ColorBarrels).IsGemSpawner().TurnsToLoss(-1))
      .Filter(plain).AddPieces();
  level.Entry("MakeLava", "_Lava", Lava()).Filter(plain).AddPieces();
  level.Mix("Superwild").Add(SuperWild());
  level.FixedSafe("Safe1", {3, 2, 4, 1}, "Superwild", kCasinoSafe);
  // Gems that come out of broken pieces carry a fuse of 10 turns, shorter than the 15 that the red
  // and blue traps give.
  level.SpawnGemOnBreak().Each({1, 2, 3, 4}, With(Specials::CantCover).TurnsToLoss(10));
  level.Put({3, 7}, "Safe1_Step0");
  const auto trap = [&](Place place, Node entries) { level.Put(place, Switch("Switch1_Toggle", "", entries)); };
  trap({5, 7}, "MakeRedBombs");
  trap({1, 7}, "MakeBoulderBombsFromBlue");
  trap({4, 3}, {"MakeAmber", "MakeAmber2"});
  trap({0, 2}, "MakeStoneWall");
  trap({6, 0}, "MakeColorBarrels");
  trap({2, 5}, "MakeLava");
  level.GetGem(1, "Safe");
}

// The chest must fall through the left half, the portals and the right half before its fuse runs out.
LEVEL(CutToTheChase, .title = "Cut to the Chase", .spins = 6, .gems = 4,
      .features = "hasPortals hasSafes hasBombs hasChests hasBarrels hasIce hasStones hasFences hasMissingReels",
      .stars = {50000, 300000, 450000}) {
  level.MissingReels("Reel_3_Large");
  // Each portal leads from the bottom of a left column to the top of the one four further on: 0 to
  // 4, 1 to 5 and 2 to 6.
  level.Portal({1, 7}, {5, 0}, "1");
  level.Portal({0, 7}, {4, 0}, "1");
  level.Portal({2, 7}, {6, 0}, "1");
  // The chest does not exist until the safe opens, so its 20 turns begin then and not with the
  // level.
  level.Mix("EscapeVehicle").Add(With(Specials::Treasure).TurnsToLoss(20));
  level.FixedSafe("Safe1", {4, 1}, "EscapeVehicle", kCasinoSafe);
  level.AddToBoardPieceMix().Add(Barrel().Name("Boulders").Weight(5));
  // From row 1 the chest has six rows to fall on the left, and after the portal the full height on
  // the right.
  level.Put({1, 1}, "Safe1_Step0");
  // The fence in column 3 keeps the halves apart, so the portals are the way across. The stones
  // leave the middle column free on the left, and the ice does so on the right, at (5, 7).
  level.Picture({"...f...",
                 "...f...",
                 "...f...",
                 "...f...",
                 "s.sf...",
                 "...f...",
                 "...f...",
                 "...fi.i"}, {{"i", "_ice", Ice()}, {"s", "_stones", Rock(1)}, {"f", "_steel", Fence()}});
  level.GetGem(1, "Chest").Verb("Open");
}
