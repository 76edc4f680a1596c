// King of the Mountain, the fourth to the seventh mountain.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Safes.h"
#include "App/Scripts/Levels/Starstones.h"

// Each block builds one level: Picture names squares by letter, other calls put pieces on those
// names, and the last call sets the goal or joins up the starstones. Starstones, lasers, makers
// and locked targets find their places and mixes by string, so the names have to agree within a
// level. A laser changes on the board by naming the mix that its successor comes from. What
// follows EndGame() applies to the close of the level, where a mix is filled again with tamer
// pieces or switched off.
MODULE(Levels_KOM)

// Twinkling Stars

LEVEL(TwinklingStars1, .board = Board::Regular, .spins = 5, .gems = 4,
      .features = "hasMissingReels hasMissingSquares hasLinks", .stars = {50000, 300000, 600000}) {
  level.Picture({"#....#",
                 ".a....",
                 "a.a...",
                 "....b.",
                 "...b.b",
                 ".c....",
                 "#.c..#"}, {{"#", "_Missing"}, {"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}});
  level.MissingReels("Reel_0_5");
  level.MissingSquares("_Missing");
  // Colours and letters pair up in order: the @ becomes A for Blue, B for Green and C for Purple,
  // and the * stands for the colour. The picture therefore needs one letter for each colour in the
  // list, starting at A with none left out.
  PutStarstones(level, {Blue, Green, Purple}, "*Link", "_Links@");
  level.GemsRemain("Starstone");
}

LEVEL(TwinklingStars2, .spins = 4, .gems = 6, .features = "hasLinks", .stars = {25000, 500000, 1000000}) {
  level.Picture({".......",
                 ".aa.bb.",
                 ".......",
                 ".......",
                 ".cc.dd.",
                 ".......",
                 ".......",
                 ".ee.ff."},
                {{"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}, {"d", "_LinksD"}, {"e", "_LinksE"},
                 {"f", "_LinksF"}});
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow, Orange}, "*Link", "_Links@");
  level.GemsRemain("Starstone");
}

// Each colour stands in one column, for the vertical bursts.
LEVEL(TwinklingStars3, .spins = 4, .gems = 5, .features = "hasLinks hasMissingSquares",
      .stars = {250000, 400000, 800000}) {
  level.Picture({"#..#..#",
                 ".......",
                 ".a...d.",
                 ".......",
                 ".a...d.",
                 "..b.c..",
                 ".......",
                 "#.b#c.#"},
                {{"#", "_Missing"}, {"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}, {"d", "_LinksD"}});
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_Links@");
  level.AddToBoardPieceMix().Each({1, 2, 3, 4, 5}, With(Specials::VerticalSplash).Name("VerticalSplash"));
  level.EndGame().BoardPieceMix().Each({1, 2, 3, 4, 5}, PieceData().Name("Gem").Weight(3));
  level.GemsRemain("Starstone");
}

// The starstones stand in the columns of the lasers, which change their colours with every shot.
LEVEL(TwinklingStars4, .spins = 5, .gems = 5, .features = "hasLinks hasLasers", .stars = {250000, 1500000, 3000000}) {
  level.Picture({".......",
                 "a.b.c.d",
                 "a...c.d",
                 ".......",
                 ".#...#.",
                 ".......",
                 "..b...."},
                {{"#", "_Missing"}, {"a", "_LinksA"}, {"b", "_LinksB"}, {"c", "_LinksC"}, {"d", "_LinksD"}});
  // Each row is one laser, and next is the mix that takes its place after a shot. The first five
  // form a ring, from red to yellow, green, blue, purple and back to red, while PurpleLaser2
  // follows itself and shoots across. Column -1 keeps blue off the board until a green laser has
  // shot. The order of the fields has to match the names in the loop's binding.
  const struct {
    const char* mix;
    int color;
    const char* next;
    int column;  // -1: none stands there at the start
    board::Specials splash = Specials::VerticalSplash;
  } lasers[] = {{"RedLaser", Red, "YellowLaser", 0},
                {"YellowLaser", Yellow, "GreenLaser", 2},
                {"GreenLaser", Green, "BlueLaser", 4},
                {"BlueLaser", Blue, "PurpleLaser", -1},
                {"PurpleLaser", Purple, "RedLaser", 6},
                {"PurpleLaser2", Purple, "PurpleLaser2", 3, Specials::HorizontalSplash}};
  level.MissingSquares("_Missing");
  for (const auto& [mix, color, next, column, splash] : lasers) {
    const PieceData laser = Laser(splash, next).Color(color);
    const char* skin = splash == Specials::VerticalSplash ? "LaserV" : "LaserH";
    level.Mix(mix).Delay(0).Add(laser.Name(mix));
    // The end game's laser has 0 for its splash and so no burst. Its skin is named outright, from
    // the splash the laser had before, so that it keeps its look.
    level.EndGame().Mix(mix).Delay(0).Add(Laser(0, next, skin).Color(color).Name(mix));
    if (column >= 0) level.Put({column, 4}, laser.IsGemSpawner());
  }
  level.Put("Row_3_5_Large", Rock(2));
  PutStarstones(level, {Blue, Green, Red, Yellow}, "* Link", "_Links@");
  ConnectJailedStarstones(level);
}

// The locked lasers turn with every shot.
LEVEL(TwinklingStars5, .spins = 6, .gems = 5,
      .features = "hasMissingReels hasMissingSquares hasLinks hasLasers hasDarkGems",
      .stars = {50000, 450000, 900000}) {
  level.Picture({"#.....#",
                 "11.....",
                 "......#",
                 "66...22",
                 "#......",
                 ".....33",
                 "#55....",
                 "#..44.#"},
                {{"#", "_Missing"}, {"1", "_Links1"}, {"2", "_Links2"}, {"3", "_Links3"}, {"4", "_Links4"},
                 {"5", "_Links5"}, {"6", "_Links6"}});
  // The two directions name each other's mix: a laser that shoots across is followed by one from
  // VLaser, which shoots down and is followed by one from HLaser. Name() is called on const pieces
  // further down, so the originals stay unnamed and can still be put on the board themselves.
  const PieceData across = LockedLaser(kAcross, "VLaser", "LockedLaserH");
  const PieceData down = LockedLaser(kDown, "HLaser", "LockedLaserV");
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.Mix("HLaser").Delay(0).Add(across.Name("HorizontalLaser"));
  level.Mix("VLaser").Delay(0).Add(down.Name("VerticalLaser"));
  level.Put({1, 5}, across);
  level.Put({3, 3}, down);
  level.Put({5, 1}, across);
  // The digits of the picture are the colour numbers, so the place is made from the number itself:
  // colour 3 lies on _Links3. Green and yellow start in jail and need another call, while the rest
  // lie free.
  for (const int color : {1, 2, 3, 4, 5, 6}) {
    const std::string mix = ColorName(color) + std::string(" Link"), place = "_Links" + std::to_string(color);
    if (color == Green || color == Yellow) level.JailedStarstones(mix, color, place);
    else level.Starstones(mix, color, place);
  }
  level.Placement(DarkCloud().MatchFlags(31).AnyOneMatchFlag(), {2, 2, 2, 2, 2});
  // Each mix now names itself and has direction 0, so in the end game the lasers neither turn nor
  // shoot.
  level.EndGame().Mix("HLaser").Delay(0).Add(LockedLaser(0, "HLaser", "LockedLaserH").Name("HorizontalLaser"));
  level.EndGame().Mix("VLaser").Delay(0).Add(LockedLaser(0, "VLaser", "LockedLaserV").Name("VerticalLaser"));
  // Comes after the loop, when both jailed colours have been laid.
  ConnectJailedStarstones(level);
}

// Mountain Carvings

// The coverage under the totem is reached only when it is solved.
LEVEL(MountainCarvings1, .spins = 9, .gems = 4, .features = "hasTotems hasStones hasCoverage hasMissingReels",
      .stars = {500000, 725000, 1450000}) {
  level.MissingReels("Reel_2_3_4_Large");
  // The six pieces fill column 3 from row 1 to row 6, the same squares as the letter c below. In
  // the totems of this arc the first number of an End goes with its side: 4 at the top, 2 at the
  // bottom, 3 at the left and 1 at the right.
  level.Totems({{{3, 1}, "End", 4, 0, "Totem2"},
                {{3, 6}, "End", 2, 0, "Totem4"},
                {{3, 3}, "Line", 2, 1, "Totem5"},
                {{3, 5}, "Line", 2, 1, "Totem6"},
                {{3, 4}, "Line", 2, 1, "Totem7"},
                {{3, 2}, "Line", 2, 1, "Totem8"}});
  level.Picture({".......",
                 "...c...",
                 "...c...",
                 "...c...",
                 "...c...",
                 "...c...",
                 "..scs..",
                 ".sssss."},
                {{"s", "MountainCarvings2_Stones", Rock(1)}, {"sc", "MountainCarvings2_Pattern", Coverage(1)}});
  level.ClearPatterns();
}

LEVEL(MountainCarvings2, .board = Board::Regular, .spins = 4, .gems = 4, .features = "hasTotems hasMissingSquares",
      .stars = {200000, 400000, 800000}) {
  level.MissingSquares("Row_6");
  level.Totems({{{2, 0}, "End", 3, 1}, {{3, 0}, "End", 1, 3}});
  level.Totems({{{0, 2}, "End", 4, 2}, {{0, 3}, "End", 2, 4}});
  level.Totems({{{5, 2}, "End", 4, 2}, {{5, 3}, "End", 2, 4}});
  level.Totems({{{2, 5}, "End", 3, 1}, {{3, 5}, "End", 1, 3}});
  // One event for each Totems call above, so this number has to change with the number of totems.
  level.TriggerEvents(4);
}

// No match reaches the curves in the corners: the switch turns them.
LEVEL(MountainCarvings3, .spins = 5, .gems = 5, .features = "hasMissingSquares hasTotems hasSwitches",
      .stars = {25000, 1000000, 2000000}) {
  // The two ids have to be those that the rotation entries below are built with, or the switch has
  // nothing to run. Each of those entries also repeats its curve's square and, as its last number,
  // the curve's first: 4 for the corner at 0, 0 and 2 for the one at 6, 6.
  const Value turns = GetTotemRotatePatterns({"Totem2a", "Totem2b"});
  // Without row 7 the board is seven by seven, which makes 6, 6 its bottom right corner and 3, 3,
  // where the switch goes, its middle.
  level.MissingSquares("Row_7_Large");
  level.Totems(ByPlace, {{{0, 1}, "End", 2, 4}, {{0, 0}, "Curve", 4, 1}, {{1, 0}, "End", 1, 3}});
  level.Totems(ByPlace, {{{5, 6}, "End", 3, 1}, {{6, 6}, "Curve", 2, 4}, {{6, 5}, "End", 4, 2}});
  level.Entries(MakeTotemRotatePatterns("Curve", "Totem2a", "Spot_0_0_Large", 4, 4));
  level.Entries(MakeTotemRotatePatterns("Curve", "Totem2b", "Spot_6_6_Large", 4, 2));
  level.Put({3, 3}, ReturningSwitch(level, "Switch", "Switch_On1", "Switch1_Toggle", turns));
  level.TriggerEvents(2);
}

// Each totem stops a maker of lava up.
LEVEL(MountainCarvings4, .spins = 4, .gems = 5, .features = "hasTotems hasMakers hasLava",
      .stars = {50000, 500000, 1000000}, .oneMoreSpin = true) {
  const board::Cell makers[] = {{1, 1}, {3, 0}, {5, 1}};
  level.Mix("MakerMix").Delay(0).Add(Lava().Name("Lava"));
  for (const auto& [x, y] : makers) {
    // The totem hangs straight below its maker and is four squares long: for the maker at 3, 0 it
    // fills rows 1 to 4. Where a piece has two numbers, they differ only in the bottom End.
    level.Totems({{{x, y + 1}, "End", 4},
                  {{x, y + 2}, "Line", 2, 2},
                  {{x, y + 3}, "Line", 2, 2},
                  {{x, y + 4}, "End", 2, 4}});
  }
  for (const auto& [x, y] : makers) level.Put({x, y}, Maker("MakerMix"));
  level.EndGame().Mix("MakerMix").Delay(0).Each({1, 2, 3, 4});
  level.GetGem(15, "Lava.singular");
}

LEVEL(MountainCarvings5, .spins = 5, .gems = 4, .features = "hasTotems", .stars = {1000000, 3000000, 6000000}) {
  // This totem stands on the pile of stones, with its T right above the top one. The Ends at 2, 6
  // and 4, 6 of the other two totems shut that stone in from both sides.
  level.Totems({{{3, 4}, "End", 4, 2}, {{3, 5}, "T", 2}, {{2, 5}, "End", 3, 1}, {{4, 5}, "End", 1, 3}});
  level.Totems({{{2, 6}, "End", 1, 1}, {{1, 6}, "Curve", 4, 2}, {{1, 7}, "Curve", 2}, {{0, 7}, "End", 3, 1}});
  level.Totems({{{4, 6}, "End", 3, 3}, {{5, 6}, "Curve", 1, 3}, {{5, 7}, "Curve", 3}, {{6, 7}, "End", 1, 3}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "...X...",
                 "..XXX.."}, {{"X", "_Stones", Rock(1)}});
  level.TriggerEvents(3);
}

// Window Wumbo

LEVEL(WindowWumbo1, .spins = 5, .gems = 5, .features = "hasSteelGlass hasChests", .stars = {10000, 1250000, 2500000}) {
  level.Picture({".......",
                 "...X...",
                 ".X...X."}, {{"X", "_Chests", Chest()}});
  level.SteelGlass("Fill_Top_5_Large");
  level.GetGem(3, "Chest");
}

LEVEL(WindowWumbo5, .spins = 4, .gems = 4, .features = "hasSafes hasSteelGlass hasBombs hasChests",
      .stars = {300000, 700000, 1400000}) {
  // The glass parts the bombs in the outer columns from the middle in rows 1 to 6, but leaves rows
  // 0 and 7 open.
  level.Picture("_Glass", {".......",
                           ".X...X.",
                           ".X...X.",
                           ".X...X.",
                           ".X...X.",
                           ".X...X.",
                           ".X...X."});
  level.SteelGlass("_Glass");
  level.Mix("Treasure Chest").Add(Chest().Name("Treasure Chest"));
  PutCasinoSafe(level, {3, 0}, SafeSteps(3, 4), "Treasure Chest");
  level.Put("Column_0_6_Large", Bomb(25));
  level.GetGem(1, "Chest");
}

// Boomerang Boom

// The boomerangs fetch the makers' bursts, whose waves reach the coverage behind the fence.
LEVEL(BoomerangBoom1, .spins = 6, .gems = 5,
      .features = "hasMakers hasBoomerangs hasCoverage hasFences hasMissingReels hasMissingSquares",
      .stars = {200000, 1000000, 2600000}) {
  // The letter c stands in two keys because its squares need two things: Coverage(2) to clear, and
  // Nothing to leave them empty. No gem lies there to be matched, and columns 5 and 6 have no
  // reels either, so the coverage has to be reached along the rows.
  level.Picture({"m....##",
                 ".....fc",
                 ".....fc",
                 ".....fc",
                 ".....fc",
                 ".....fc",
                 ".....fc",
                 ".....fc"},
                {{"c", "_Pattern", Coverage(2)}, {"m", "_Makers", Maker("BurstMix", "RustyMaker")},
                 {"c", "_Clear", Nothing}, {"f", "_Fence", Fence()}, {"#", "_Missing"}});
  level.MissingReels("Fill_Reel_Right_2_Large");
  level.MissingSquares("_Missing");
  level.AddToReelPieceMix().Add(Boomerang().MatchFlags(0).Name("Boomerang").Weight(50));
  level.Mix("BurstMix").Each({1, 2, 3, 4, 5}, With(Specials::HorizontalSplash).Name("*HorizontalBurst").Weight(0.2));
  // A delay of -1 shuts the mix off, so the maker gives no bursts in the end game.
  level.EndGame().Mix("BurstMix").Delay(-1);
  level.ClearPatterns();
}

// Targeting Locks

// The makers' chests come to rest on targets, which open into vines.
LEVEL(TargetingLocks3, .spins = 9, .gems = 5, .features = "hasLocks hasLockedGifts hasMakers hasVines",
      .stars = {50000, 500000, 1000000}) {
  // Makers and targets share columns 1, 3 and 5, so a chest that falls straight down meets a
  // target in row 4. The locks stand in the columns between them, two rows lower.
  level.Picture({".m.m.m.",
                 ".......",
                 ".......",
                 ".......",
                 ".t.t.t.",
                 ".......",
                 "l.l.l.l"},
                {{"m", "_Makers", Maker("MakerMix")}, {"t", "_Targets", LockedGift("TargetMix")},
                 {"l", "_Gates", Lock()}});
  level.Mix("MakerMix").Delay(0).Each({1, 2, 3, 4, 5}).Add(With(Specials::Treasure).Name("Chest").Weight(0.25));
  level.Mix("TargetMix").Each({1, 2, 3, 4, 5}, Vines().Name("*Vine"));
  level.GetGem(3, "Chest");
}

LEVEL(TargetingLocks4, .spins = 6, .gems = 5, .features = "hasSafes hasLocks", .stars = {100000, 900000, 1800000}) {
  level.Mix("SafeMix").Each({Wild});
  // One call lays all three safes drawn as S, and the goal needs every one. The place is named
  // here before the picture draws it. Locks close the safes in, four around the upper one and
  // three around each of those on the bottom row.
  PutCasinoSafe(level, "TargetingLocks3_Safes", SafeSteps(3, 5), "SafeMix");
  level.Picture({".......",
                 ".......",
                 "...l...",
                 "..lSl..",
                 "...l...",
                 ".......",
                 ".l...l.",
                 "lSl.lSl"}, {{"l", "TargetingLocks3_Locks", Lock()}, {"S", "TargetingLocks3_Safes"}});
  level.GetGem(3, "Safe");
}

// Timely Tornadoes

LEVEL(TimelyTornadoes1, .spins = 4, .gems = 5, .features = "hasTornadoes hasMissingSquares hasMissingReels",
      .stars = {150000, 300000, 600000}) {
  level.Picture("_Missing", {".......",
                             ".......",
                             "X.....X",
                             "X.....X",
                             "X.....X",
                             "XX...XX",
                             "XX...XX",
                             "XXX.XXX"});
  const PieceData blue = Gem(Blue).Specials(Specials::Tornado).TurnsToVanish(6).Icon("Icon_GoalTarget");
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Blue weighs 2.5 and the other four colours 1.5 each, 8.5 together, so about 29 in 100 of these
  // pieces are blue. Each such blue gem is gone after six turns, while the plain gems of the end
  // game stay.
  level.BoardPieceMix().Add(blue.Name("TBlue").Weight(2.5)).Each({2, 3, 4, 5}, PieceData().Weight(1.5));
  level.Property("overrideReelPieceMix", OverrideWithGoalTarget(Blue));
  level.EndGame().BoardPieceMix().Each({1, 2, 3, 4, 5});
  level.GetGem(30, "Blue").Verb("Match");
}

// Bursts lie between the stones, for fifteen moves.
LEVEL(TimelyTornadoes2, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasTornadoes hasStones",
      .stars = {700000, 1450000, 2900000}) {
  level.Picture({"......",
                 "......",
                 "......",
                 ".2222.",
                 "......",
                 ".2..2.",
                 "..11.."}, {{"1", "_Stone1"}, {"2", "_Stone2"}});
  level.Put("Row_2", Rock(2));
  level.Put("_Stone1", Rock(3));
  // Despite its name this place holds the bursts: four right below the stones of row 2, and two
  // that touch the stones of the bottom row at a corner.
  level.Put("_Stone2", With(Specials::AreaSplash | Specials::Tornado).TurnsToVanish(15));
  level.GemsRemain("Stone").Verb("");
}

// The makers give bursts that soon blow away, and now and then a bomb.
LEVEL(TimelyTornadoes5, .spins = 8, .gems = 5, .features = "hasStones hasBombs hasTornadoes hasMakers hasCrates",
      .stars = {200000, 1000000, 2000000}) {
  level.Picture({".m.m.m.",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "kkkkkkk",
                 "sssssss",
                 "sssssss"},
                {{"m", "_Makers", Maker("MakerMix")}, {"k", "_Crates", Crate()}, {"s", "_Stones", Rock(1)}});
  const PieceData burst = With(Specials::VerticalSplash | Specials::Tornado).TurnsToVanish(5);
  // Within each colour a plain gem weighs 16 and a burst 3, so gems come more than five times as
  // often. The bombs are given no weight here and keep the default. The bursts are vertical,
  // towards the crates and the two rows of stones at the bottom.
  level.Mix("MakerMix")
      .Each({1, 2, 3, 4, 5}, PieceData().Weight(16))
      .Each({1, 2, 3, 4, 5}, burst.Name("Burst").Weight(3))
      .Each({1, 2, 3, 4, 5}, Bomb(15).Name("Bomb"));
  level.EndGame().Mix("MakerMix").Each({1, 2, 3, 4, 5});
  level.GemsRemain("Stone");
}
