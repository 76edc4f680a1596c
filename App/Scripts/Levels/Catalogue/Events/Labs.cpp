// Levels of the Level Lab, each of which tries out one idea. Those with safes and starstones have files of their own.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Recipes.h"

// Builds the boards of a set of levels: each LEVEL header gives figures such as spins, gem colours
// and star scores, and its body lays out squares, the mixes that supply pieces, and the goal.
// Strings tie a body together. Pictures turn letters into named places, mixes and entries are
// stored under names, and makers, switches and reels refer to those names, so a rename has to
// reach each use. A mix with a delay of 0 hands out pieces, one with -1 is stopped, and events
// move a mix between the two. Squares are given as {column, row}, with row 0 at the top.
MODULE(Levels_Events)

LEVEL(PompeiiFive, .title = "Escape!", .spins = 5, .gems = 4, .stars = {40000, 250000, 400000}, .expectedScore = 100000,
      .tricks = 21, .boosts = 21) {
  // The lava starts as a wedge with its tip in row 5. Rock stands on both sides of it in rows 6
  // and 7, so the tip is the open end.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...l...",
                 ".sllls.",
                 "sslllss"}, {{"s", "_stone", Rock(2).MatchRequirement(1)}, {"l", "_lava", Lava()}});
  level.GemsRemain("Lava.singular");
}

// Lasers above the chests clear their way down.
LEVEL(LaserLab, .spins = 4, .gems = 4, .stars = {50000, 100000, 300000}, .tricks = 25, .boosts = 25) {
  // Each v stands over two chests, in columns 2 and 4. The chests in columns 1 and 5 have no laser
  // above them.
  level.Picture({".......",
                 "..v.v..",
                 ".......",
                 ".cc.cc.",
                 "..c.c..",
                 ".......",
                 ".......",
                 "h.....h"}, {{"v", "_LasersV", "LaserV"}, {"h", "_LasersH", "LaserH"}, {"c", "_Chests", Chest()}});
  // "LaserV" names the mix here, its use in the picture and an argument of the laser itself, so
  // the three must change together. The same holds for "LaserH".
  level.Mix("LaserV").Delay(0).Each({1, 2, 3, 4}, Laser(kDown, "LaserV").Name("Laser"));
  level.Mix("LaserH").Delay(0).Each({1, 2, 3, 4}, Laser(kAcross, "LaserH").Name("Laser"));
  // Six is the number of chests drawn, four in row 3 and two in row 4.
  level.GetGem(6, "Chest");
}

// Mini-labs: each maker gives one hazard while the board has little of it, else plain gems.

namespace {

// Leaves the colour open, since callers hand the piece to Colors() together with the list of
// colours.
PieceData Plain(double weight) { return PieceData().Name("Gem").Weight(weight); }
PieceData HBurst() { return With(Specials::HorizontalSplash | Specials::AreaSplash).Name("HBurst"); }

// Starts the mix running and lets it stop itself: after "dose" pieces the EmitCount event sets the
// delay to -1, and the Population event sets it back to 0 once fewer than "fewerThan" pieces on
// the board match "hazard". With the defaults of 1 and 1, one piece comes and the next waits until
// no match is left. "hazard" serves only for counting. The mix is returned empty, and the caller
// has to add the pieces it gives.
MixData HazardMix(Level& level, const char* name, const PieceData& hazard, int fewerThan = 1, int dose = 1) {
  return level.Mix(name)
      .Delay(0)
      .Event(Population("less", fewerThan, hazard).NewDelay(0))
      .Event(EmitCount(dose).Reset().NewDelay(-1));
}

// Ice and vines are counted apart, each by its own coat, so clearing one of them restarts only its
// own mix.
void IceAndVineMixes(Level& level) {
  HazardMix(level, "IceMix", WithCoat(Specials::Ice))
      .Colors({1, 2, 3}, Ice().CancelSpecials(Specials::Ice).Name("Ice"));
  HazardMix(level, "VineMix", WithCoat(Specials::Vines)).Colors({1, 2, 3}, Vines().Name("Vines"));
}

void LavaMix(Level& level) { HazardMix(level, "LavaMix", With(Specials::Lava)).Add(Lava().Name("Lava")); }

// The first mix goes to "_Maker1", the second to "_Maker2" and so on, so the order of the list
// must follow the digits in the level's picture. Each maker lists its hazard mix first and
// "NormalMix" second, and thus gives plain pieces while the hazard mix is stopped. The level
// itself has to define "NormalMix".
void HazardMakers(Level& level, std::initializer_list<const char*> mixes) {
  int number = 0;
  for (const char* mix : mixes) level.Put("_Maker" + std::to_string(++number), Maker({mix, "NormalMix"}));
}

}  // namespace

LEVEL(Minilab1, .title = "Double Trouble", .spins = 4, .gems = 3,
      .features = "hasIce hasMissingReels hasMissingSquares hasMakers", .stars = {100000, 150000, 200000}) {
  // The gap fills column 3 from top to bottom and splits the board into two halves, one fed by ice
  // makers and the other by vine makers. Reel_3 is taken out to match it.
  level.Picture({"111#222",
                 "...#...",
                 "...#...",
                 "...#...",
                 "...#...",
                 "...#...",
                 "...#...",
                 "...#..."}, {{"#", "_Missing"}, {"1", "_Maker1"}, {"2", "_Maker2"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_3");
  level.Mix("NormalMix")
      .Colors({1, 2, 3}, Plain(30))
      .Colors({Wild}, Plain(10).Name("Wilds"))
      .Colors({1, 2, 3, Wild}, HBurst());
  IceAndVineMixes(level);
  HazardMakers(level, {"IceMix", "VineMix"});
}

LEVEL(Minilab2, .title = "Triple Trouble", .spins = 6, .gems = 3,
      .features = "hasIce hasVines hasLava hasMakers hasMissingSquares", .stars = {150000, 175000, 210000}) {
  // Only the top three rows are drawn. The gaps in columns 2 and 4 part the three groups of makers
  // there, and the rows below stay joined.
  level.Picture({"11#2#33",
                 "..#.#..",
                 "..#.#.."}, {{"#", "_Missing"}, {"1", "_Maker1"}, {"2", "_Maker2"}, {"3", "_Maker3"}});
  level.MissingSquares("_Missing");
  level.Mix("NormalMix")
      .Colors({1, 2, 3, Wild}, Plain(30))
      .Colors({1, 2, 3, Wild}, HBurst())
      .Colors({1, 2, 3, Wild}, With(Specials::VerticalSplash | Specials::AreaSplash).Name("VBurst"));
  IceAndVineMixes(level);
  LavaMix(level);
  HazardMakers(level, {"IceMix", "VineMix", "LavaMix"});
  // For the end game the normal mix is set up with plain gems alone, without the two kinds of
  // splash.
  level.EndGame().Mix("NormalMix").Colors({1, 2, 3, Wild}, Plain(10));
}

LEVEL(Minilab3, .title = "Quadruple Trouble", .spins = 4, .gems = 3,
      .features = "hasIce hasVines hasLava hasBombs hasMissingReels hasMissingSquares hasMakers",
      .stars = {550000, 750000, 1000000}) {
  // One row is enough to place the four makers, because the gap in the middle uses the ready-made
  // names of column 3 and reel 3.
  level.Picture({"12...34"}, {{"1", "_Maker1"}, {"2", "_Maker2"}, {"3", "_Maker3"}, {"4", "_Maker4"}});
  level.MissingSquares("Column_3_Large");
  level.MissingReels("Reel_3");
  level.Mix("NormalMix").Colors({1, 2, 3, Wild}, Plain(30)).Colors({1, 2, 3, Wild}, HBurst());
  IceAndVineMixes(level);
  // Bombs are counted by their countdown, whatever their colour. The mix gives two pieces at a
  // time and starts again when fewer than four countdowns are left. Plain gems and splashes come
  // from this mix too and use up the dose, so a dose of two need not hold two bombs.
  HazardMix(level, "BombMix", PieceData().HasCountdown(), 4, 2)
      .Colors({1, 2, 3, Wild}, Plain(15))
      .Colors({1, 2, 3, Wild}, Bomb(10).Name("Bomb").Weight(15))
      .Colors({1, 2, 3, Wild}, HBurst());
  LavaMix(level);
  // The order differs from that of the calls above: bombs go to "_Maker2" and vines to "_Maker4".
  HazardMakers(level, {"IceMix", "BombMix", "LavaMix", "VineMix"});
  // BombMix is reset along with NormalMix, since it has a maker of its own that would otherwise
  // still have bombs to give.
  for (const char* mix : {"NormalMix", "BombMix"}) level.EndGame().Mix(mix).Colors({1, 2, 3, Wild}, Plain(10));
}

// Bonus labs: all slots are wild on the first spin, and again after a run of ordinary ones.

namespace {

// The spin events count the run off: each arms the next, and the last switches the wilds on.
void WildSpins(Level& level, int slots, int run) {
  // Builds one cooldown for each event of the mix, in the order in which the events are added
  // below. Entry 0 belongs to the EmitCount event and is 0 in every list. Entries 1 to "run"
  // belong to the spin events: 1 for the armed one, -1 for the rest. With a run of 3, arming(2)
  // gives {0, -1, 1, -1}, and arming(0) arms no spin event.
  const auto arming = [=](int armed) {
    const Value cooldowns = List{0};
    // The const covers only the Value itself, so the list behind it can still grow.
    for (int spin = 1; spin <= run; ++spin) cooldowns.AsRecord().Append(spin == armed ? 1 : -1);
    return cooldowns;
  };
  MixData wilds = level.Mix("Wilds");
  // No spin event is armed at the start, so the count of emitted wilds has to come first.
  wilds.Add(Gem(Wild).Name("Wild")).Cooldowns(arming(0));
  // Once every slot has had its wild, the mix stops and the first spin event is armed. "slots"
  // must equal the width of the board: a smaller number would stop the wilds partway through the
  // spin, a larger one would let them run into the next.
  wilds.Event(EmitCount(slots).NewDelay(-1).Reset().SetCooldowns(arming(1)));
  // With a run of 3 this adds two events, which arm the second and the third. Adding them in
  // another order would break the match with the cooldown lists.
  for (int spin = 1; spin < run; ++spin) wilds.Event(Spin().SetCooldowns(arming(spin + 1)));
  // The last event reopens the mix and disarms all spin events, which brings back the state at the
  // start, so the cycle repeats.
  wilds.Event(Spin().NewDelay(0).SetCooldowns(arming(0)));
  // "Wilds" is listed first so that it wins while it runs. The default mix fills the slots while
  // it is stopped.
  level.ReelMixes({"Wilds", "ReelDefaultMix"});
}

}  // namespace

// The regular board is six columns wide, hence six slots. Three spin events separate one set of
// wilds from the next.
LEVEL(BonusLab1, .board = Board::Regular, .spins = 4, .gems = 5, .stars = {225000, 275000, 350000}) {
  WildSpins(level, 6, 3);
}

// The larger board has seven slots, and the run here is four.
LEVEL(BonusLab2, .spins = 7, .gems = 6, .features = "hasOrangeGems", .stars = {560000, 600000, 725000}) {
  WildSpins(level, 7, 4);
}

// Singles

// Each flip turns all red gems into lava.
LEVEL(SpreaderLab1, .title = "Fire Starter", .spins = 6, .gems = 5, .features = "hasSwitches hasLava",
      .stars = {100000, 200000, 300000}) {
  level.MultiplyReelPieceMix().Add(Gem(Red).Name("Red").Weight(0.9));
  // The entry spans the full board, and the filter narrows it to red gems. Without the filter a
  // flip would turn everything to lava.
  level.Entry("MakeLava", "FullBoardLarge", Lava()).Filter(Gem(Red));
  level.Put({3, 7}, ReturningSwitch(level, "Toggle1", "Switch1", "Switch1_Toggle", "MakeLava"));
  level.GetGem(50, "Lava.singular");
}

LEVEL(DietRillane, .spins = 2, .gems = 4, .stars = {50000, 600000, 1200000}) {
  // The same letter is listed twice, so one drawing names two places: the squares to remove and
  // the reels to remove. Columns 0 and 6 lose both.
  level.Picture({"#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#",
                 "#.....#"}, {{"#", "_Missing"}, {"#", "_Reels"}});
  level.MissingSquares("_Missing");
  level.MissingReels("_Reels");
  level.GoalTargets(Red);
  level.GetGem(40, "Red");
}

// A boulder counts at its second hit, unless the bottom row eats it first.
LEVEL(GravelSmasher, .spins = 6, .gems = 4, .stars = {50000, 3000000, 6000000}) {
  level.Put("Row_7_Large", Eater());
  // One extra hit means that a boulder takes two hits to break.
  level.AddToBoardPieceMix().Add(Barrel().ExtraHits(1).Name("Boulders").Weight(35));
  // The end game gets gems of the four colours and no new boulders.
  level.EndGame().BoardPieceMix().Each({1, 2, 3, 4});
  // The filter takes only boulders with no extra hit left, so the first hit, which uses up the
  // extra one, does not count.
  level.GetGem(20, "Boulder").Filter(With(Specials::Barrels).ExtraHits(0)).Verb("Break");
}

LEVEL(HighSeas, .board = Board::Regular, .spins = 7, .gems = 5, .stars = {200000, 1100000, 2200000}) {
  level.AddToBoardPieceMix().Add(Gem(Blue).Name("Blue").Weight(25));
  level.GoalTargets(Blue);
  level.GetGem(100, "Blue");
}

LEVEL(AdvancedLeverPulling, .spins = 4, .gems = 5, .features = "hasSwitches", .stars = {75000, 315000, 630000}) {
  level.MissingReels("Reel_0_6_Large");
  // The empty last argument is where SpreaderLab1 names its entry. Here a flip sets off no entry
  // and matters only for the goal.
  level.Put("Column_0_6_Large", ReturningSwitch(level, "Toggle1", "Switch_Toggle1", "Switch1_Toggle", {}));
  level.GetGem(50, "Switch");
}

// Each flip takes the stones away and lays the next of three layouts.
LEVEL(Stonecutting, .spins = 2, .gems = 5, .features = "hasSwitches hasStones", .stars = {20000, 500000, 1000000},
      .boosts = 30) {
  // The key "123" matches any of the three digits, so "_NotStone" is the union of the three
  // layouts. The square {3, 3} carries no digit, which keeps the switch placed there out of reach
  // of both clearing and laying.
  level.Picture({"2.....2",
                 "3.3.3.3",
                 "2.1.1.2",
                 "3.....3",
                 "2.1.1.2",
                 "3.2.2.3",
                 "1121211",
                 "3232323"}, {{"1", "_Stones1"}, {"2", "_Stones2"}, {"3", "_Stones3"}, {"123", "_NotStone"}});
  // A switch of phase n lays layout n and gives way to the switch of the next phase: 1 leads to 2,
  // 2 to 3, and 3 back to 1, as 3 % 3 + 1 is 1. "ClearStone" has to come before the new layout, or
  // it would take the fresh stones away as well.
  const auto toggle = [](int phase) {
    const std::string next = "TurnOn" + std::to_string(phase % 3 + 1), stones = "Stone" + std::to_string(phase);
    return Switch("Switch1_Toggle", next, {"ClearStone", stones});
  };
  // The filter removes stones only, so gems that lie on these squares stay.
  level.Entry("ClearStone", "_NotStone", Nothing).Filter(With(Specials::Stone));
  for (int phase = 1; phase <= 3; ++phase) {
    const std::string number = std::to_string(phase);
    level.Entry("Stone" + number, "_Stones" + number, Stone().ExtraHits(0)).AddPieces();
    // Each mix holds a single piece, the switch of its phase, so the switch that follows a flip is
    // fixed.
    level.Mix("TurnOn" + number).Delay(0).Add(toggle(phase).Name("Switch_On" + number));
  }
  // The first flip lays layout 1. Until then the board has no stones.
  level.Put({3, 3}, toggle(1));
  level.GetGem(30, "Stone").Filter(With(Specials::Stone).With("spawnTypes", new Record));
}

LEVEL(RockSlide, .spins = 4, .gems = 4, .features = "hasMissingReels hasSteel hasBarrels",
      .stars = {500000, 2600000, 5200000}, .tricks = 9, .boosts = 9) {
  level.Picture({".......",
                 "X.....X",
                 "X.....X",
                 "X.....X",
                 "X.....X",
                 "XX...XX",
                 "XX...XX",
                 "XXX.XXX"}, {{"X", "_Boulders", Barrel()}});
  level.MissingReels("Reel_0_6_Large");
  // The picture leaves the top corners free for this steel, and the boulders begin one row below.
  level.Put("Corners_Top_Large", Steel());
  level.Placement(With(Specials::Barrels), {1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1});
  level.Placement(AnyGem(15).Specials(Specials::AreaSplash), {6});
}

// The barrels must reach the eaters whole.
LEVEL(FeedMe, .spins = 6, .gems = 5,
      .features = "hasMissingReels hasMakers hasGemEaters hasBarrelsOfFun hasSteel hasFences",
      .stars = {100000, 500000, 1000000}) {
  // Makers and eaters share columns 1, 3 and 5, so a barrel that falls straight down ends at an
  // eater. Fences and steel fill the rest of the bottom row.
  level.Picture({".m.m.m.",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "x.....x",
                 "xefefex"},
                {{"m", "_Makers", Maker("MakerMix")}, {"e", "_Eaters", Eater()}, {"x", "_Steel", Steel()},
                 {"f", "_Fences", Fence()}});
  level.MissingReels("Reel_0_6_Large");
  // A barrel that is broken open draws on "BurstMix", which is filled in the next statement.
  level.Mix("MakerMix").Each({1, 2, 3, 4, 5}).Add(Barrel("BurstMix").Name("Barrel").Weight(4));
  level.Mix("BurstMix").Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("Burst"));
  level.EndGame().Mix("MakerMix").Each({1, 2, 3, 4, 5});
  level.EatGem(8, "Barrel").Verb("");
}

// One target under four layers.
LEVEL(DisasterLayers, .spins = 5, .gems = 5, .features = "hasLava hasVines hasAmber hasIce hasLocks",
      .stars = {75000, 1100000, 2200000}) {
  // The gap in the bottom row, at {3, 7}, is left for the target, and amber, ice, lava and vines
  // rise around it as a pyramid.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "...a...",
                 "..aia..",
                 ".ai.ia.",
                 "ilv.vli"},
                {{"a", "_Amber", Amber().Bursting(Specials::VerticalSplash)}, {"i", "_Ice", Ice()},
                 {"l", "_Lava", MultiLava().ExtraHits(1)}, {"v", "_Vines", Vines()}});
  level.Mix("WildMix").Add(Gem(Wild).Name("Wild"));
  level.Put({3, 7}, LockedGift("WildMix").ExtraHits(1));
  level.GemsRemain("Target");
}

// Its ice melts away after three moves.
LEVEL(IceMaker, .board = Board::Regular, .spins = 10, .gems = 6, .features = "hasGemEaters hasIce",
      .stars = {50000, 500000, 1000000}) {
  // One value serves both the ice laid at the start and the ice from the makers, so the limit of
  // three moves holds for both.
  const PieceData ice = Ice().TurnsToVanish(3);
  level.SpreadSpeed("Ice", {2});
  level.Mix("IceMix").Delay(0).Each({1, 2, 3, 4, 5, 6}, ice.Specials(Specials::Tornado).Name("*B"));
  level.Put("Row_6", FlippedMaker("IceMix"));
  level.Put("Row_4_5", ice);
  level.GetGem(30, "Ice.singular");
}

// Colour labs: one colour to collect, and a hazard that spreads fast.

// The makers run while there are fewer than three pieces of lava, and stop at more than three.
LEVEL(ColorLab1, .title = "Red Hot", .spins = 3, .gems = 4,
      .features = "hasLava hasMissingReels hasMissingSquares hasMakers", .stars = {100000, 1000000, 2000000},
      .tricks = 4) {
  level.Picture("_MissingSquares", {"X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X",
                                    "X.....X"});
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_6_Large");
  level.SpreadSpeed("Lava", {2, 3});
  // The mix starts stopped because row 6 already holds lava. At exactly three pieces neither event
  // applies and the mix keeps its state: rising from two to three it still runs, and four stop it,
  // while falling from four to three it stays stopped until two are left.
  level.Mix("LavaMix")
      .Delay(-1)
      .Event(Population("less", 3, With(Specials::Lava)).NewDelay(0))
      .Event(Population("greater", 3, With(Specials::Lava)).NewDelay(-1))
      .Add(Lava().Name("Lava"));
  level.Put("Row_6_Large", Lava());
  level.Put("Row_7_Large", FlippedMaker("LavaMix"));
  level.EndGame().Mix("LavaMix").Delay(-1);
  level.GoalTargets(Red);
  level.GetGem(50, "Red");
}

LEVEL(ColorLab2, .title = "Ice Blue", .spins = 3, .gems = 5, .features = "hasIce", .stars = {100000, 700000, 1400000},
      .tricks = 4) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "ii...ii",
                 "mii.iim"}, {{"i", "_Ice", Ice().Color(Blue)}, {"m", "_IceMakers"}});
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(2.5));
  level.SpreadSpeed("Ice", {2, 1, 2});
  level.IceMaker("_IceMakers");
  level.GoalTargets(Blue, 14);
  // The ice in this level is blue too. The filter accepts blue gems only while they carry no
  // spreading special.
  level.GetGem(50, "Blue").Filter(Gem(Blue).SpreadSpecials(0));
}

LEVEL(ColorLab3, .title = "Jungle Green", .spins = 3, .gems = 4,
      .features = "hasVines hasVineGenerators hasMissingReels hasMissingSquares", .stars = {100000, 1000000, 2000000},
      .tricks = 4) {
  // Column 3 is closed at the top and bottom but open in rows 2 to 5, where the two halves meet.
  level.Picture({"...#...",
                 "...#...",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "v..#..v",
                 "gv.#.vg"},
                {{"v", "_Vines", Vines()}, {"g", "_VineMakers", VineGenerator()}, {"#", "_MisingSquares"}});
  level.MissingSquares("_MisingSquares");
  level.MissingReels("Reel_3_Large");
  level.MultiplyReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(2));
  level.SpreadSpeed("Vines", {2});
  level.GoalTargets(Green, 14, 14);
  level.GetGem(50, "Green").Filter(Gem(Green).CancelSpecials(0));
}
