// The levels of land 142: starstones, with lasers, fences and bombs.

#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Starstones.h"

// Each LEVEL block sets up one board: its head gives the spins, the gem count, the features and
// the star scores, and its body places pieces and sets the goal. Picture draws the squares as
// characters, and its legend ties a character to a named pattern. A legend entry may carry a
// piece; otherwise another call fills the pattern, before or after the picture. The calls meet
// only through the Level and these strings, so a pattern must be spelt alike in the picture and in
// the call. The functions in the unnamed namespace hold set-ups that several levels use.
MODULE(Levels_Land142)

namespace {

// A starstone that is made of the gem in its place. Its mix and its look are "Link<colour>".
PieceData LinkMix(Level& level, int color, const char* name) {
  // The colour number keeps the mixes of one level apart: colour 3 gives "Link3". This lets
  // StarGrowth call the function three times, once for each of its colours.
  const std::string mix = "Link" + std::to_string(color);
  const PieceData link = Gem(color).Specials(Specials::Link).SpawnTypes(mix).SkinVariant(mix);
  // The event tests for a population of 0 among pieces with this spawn type, so the type set on
  // the piece above and the one tested here must stay the same string. The name goes only on the
  // copy in the mix. As link is const, the caller gets the piece unnamed and may give it a name of
  // its own, as Skysplosion does.
  level.Mix(mix).Add(link.Name(name)).Event(Population("equals", 0, PieceData().SpawnTypes(mix)).NewDelay(-1));
  return link;
}

// The mix "LaserH" or "LaserV", which in the end game has red lasers that fire nothing. Returns its laser.
PieceData Lasers(Level& level, board::Specials splash, std::initializer_list<int> colors) {
  // One string names the mix and is also passed to the laser, which keeps the two tied together.
  // RemoteRed and BuriedStars rely on its value, since they place "LaserV" by name after a call
  // with kDown.
  const std::string name = LaserSkin(splash);
  const PieceData laser = Laser(splash, name, name);
  MixData mix = level.Mix(name);
  // The laser is const, so Color and Name leave it unchanged and yield new pieces. The list {1, 2,
  // 3, 4} thus adds four entries, one a colour, while the piece returned at the end has no colour
  // set here.
  for (const int color : colors) mix.Add(laser.Color(color).Name(name + ColorName(color)));
  // The 0 stands where the direction was, which is why these lasers fire nothing. They keep the
  // mix name, so squares that draw on the mix need no change for the end game.
  level.EndGame().Mix(name).Delay(0).Add(Laser(0, name).Color(Red).Name("Laser"));
  return laser;
}

// Until the end game, bursts fall among the gems.
void FallingBursts(Level& level, int colors, board::Specials splash, double weight) {
  // Here colors is a count, not a set of bits as in RainOfBombs. The bursts join the board's mix
  // with the given weight, and the end game is given plain gems instead, or bursts could keep
  // falling there.
  AddInColors(level.AddToBoardPieceMix(), colors, "*Burst", With(splash).Weight(weight));
  AddInColors(level.EndGame().BoardPieceMix(), colors, "*");
}

// Two kinds: ever more of the first, and one or two a spin of the second.
void RainOfBombs(Level& level, board::Colors colors, int firstTurns) {
  // A set of bits, one for each colour: 15 is 1 + 2 + 4 + 8 for the four gems of StarFragment, and
  // 31 adds 16 for the five of Skysplosion. AnyOneMatchFlag picks one colour out of the set for a
  // bomb.
  level.Placement(Bomb(firstTurns).MatchFlags(colors).AnyOneMatchFlag(), {1, 2, 3, 4, 5, 6, 7, 8, 9, 2});
  // Only the first kind takes its turns from the caller. StarFragment passes 10, so its two kinds
  // differ, while Skysplosion passes 15 and has the same number for both.
  level.Placement(Bomb(15).MatchFlags(colors).AnyOneMatchFlag(), {1, 2, 1, 2, 1, 1, 2, 1, 2, 3});
}

// The goal tells bombs by two flags rather than by colour, so another piece that had both flags
// would count as well. The levels that call this set no other goal.
void DefuseBombs(Level& level) { level.GemsRemain("Bomb").Filter(With(Specials::Valuable | Specials::CantCover)); }

}  // namespace

// The star scores rise, and throughout this land the third is twice the second, as 5000000 is to
// 2500000 here.
LEVEL(GlitteringStars, .spins = 4, .gems = 4, .features = "hasLinks", .stars = {100000, 2500000, 5000000}) {
  level.Picture({".......",
                 ".......",
                 ".1.1...",
                 "..1....",
                 "....2..",
                 "...2.2."}, {{"1", "_Link1"}, {"2", "_Link2"}});
  // The # is the place in the colour list, counted from 1, not the colour itself. Green is second
  // here and fills "_Link2", but in StarsAndTreasure it comes first and fills "_Link1". Changing
  // the order of a list therefore swaps colours on the board.
  PutStarstones(level, {Blue, Green}, "* Link", "_Link#");
  level.GemsRemain("Starstone");
}

LEVEL(StarCross, .spins = 3, .gems = 4, .features = "hasLinks hasMissingSquares", .stars = {200000, 700000, 1400000}) {
  level.Picture({"##...##",
                 "##.1.##",
                 "..1.1..",
                 ".......",
                 ".......",
                 "..3.3..",
                 "##.3.##",
                 "##...##"}, {{"#", "_Missing"}, {"1", "_Link1"}, {"3", "_Link3"}});
  level.MissingSquares("_Missing");
  // Two single calls, because Purple fills "_Link3" here. PutStarstones with the list {Blue,
  // Purple} would number it 2, a pattern this picture does not have.
  level.Starstones("Blue Link", Blue, "_Link1");
  level.Starstones("Purple Link", Purple, "_Link3");
  level.GemsRemain("Starstone");
}

// Board::Regular goes with pictures six squares wide. The levels that leave the board out draw
// seven, and only they use the patterns whose names end in "_Large".
LEVEL(VioletBarrier, .board = Board::Regular, .spins = 3, .gems = 4, .features = "hasLinks",
      .stars = {50000, 1800000, 3600000}) {
  // The purple row shuts off the lower part but for a gap in column 2, counted from 0. Blue lies
  // above it and Red below.
  level.Picture({"......",
                 ".1.1..",
                 "......",
                 "33.333",
                 "......",
                 "..2.2."}, {{"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  PutStarstones(level, {Blue, Red, Purple}, "* Link", "_Link#");
  level.GemsRemain("Starstone");
}

// The chests rest on the starstones.
LEVEL(StarsAndTreasure, .spins = 3, .gems = 4, .features = "hasLinks hasStones hasMissingSquares hasChests",
      .stars = {40000, 2500000, 5000000}) {
  PutStarstones(level, {Green, Purple}, "* Link", "_Link#");
  level.Picture({".......",
                 ".......",
                 ".c...c.",
                 ".1...2.",
                 ".......",
                 ".1...2.",
                 ".s...s."},
                {{"s", "_Stones", MarsStone()}, {"c", "_Chests", Chest()}, {"1", "_Link1"}, {"2", "_Link2"}});
  // The number has to agree with the picture, which draws two chests. The starstones are no part
  // of this goal; they matter because they hold the chests up.
  level.GetGem(2, "Chest");
}

LEVEL(WilyLasers, .spins = 4, .gems = 4, .features = "hasLasers hasMissingSquares hasMissingReels",
      .stars = {100000, 1900000, 3800000}) {
  level.Picture({"#.....#",
                 ".......",
                 "H.V.V.H",
                 ".......",
                 "H.....H",
                 "..V.V..",
                 ".......",
                 "#.....#"}, {{"#", "_Missing"}, {"V", "_LasersV"}, {"H", "_LasersH"}});
  level.MissingSquares("_Missing");
  // Reels are numbered like the columns, from 0 at the left, so 0 and 6 are the outer two, below
  // the horizontal lasers.
  level.MissingReels("Reel_0_6_Large");
  // The result is dropped, as this call is needed only to fill the mix "LaserV". The vertical
  // lasers are put with a piece of their own, which has that name and is also a gem spawner.
  Lasers(level, kDown, {1, 2, 3, 4});
  level.Put("_LasersV", Laser(kDown, "LaserV").IsGemSpawner());
  level.Put("_LasersH", Lasers(level, kAcross, {1, 2, 3, 4}));
  // The picture holds eight lasers, four of each direction, so at least twelve more have to come
  // into play to reach 20. The filter lists both directions because both count.
  level.GetGem(20, "Laser").Filter({With(Specials::Laser | kDown), With(Specials::Laser | kAcross)});
}

// Each laser points at the starstones of one colour.
LEVEL(RedRocks, .spins = 3, .gems = 4, .features = "hasLinks hasLasers hasStones hasMissingSquares",
      .stars = {50000, 300000, 600000}) {
  level.MissingSquares("_Missing");
  // This has to come before the picture, whose legend takes the returned piece. The lasers fire
  // along their rows: the one at the left of row 2 faces the blue starstones in columns 3 and 5.
  const PieceData laser = Lasers(level, kAcross, {1, 2, 3, 4});
  PutStarstones(level, {Blue, Green, Red}, "* Link", "_Links#");
  level.Picture({"#.....#",
                 ".......",
                 "H..1.1.",
                 ".......",
                 ".2.2..H",
                 ".......",
                 "H.3s3s.",
                 "#.sss.#"},
                {{"s", "_Stones", MarsStone(2)}, {"H", "_LasersH", laser}, {"#", "_Missing"}, {"1", "_Links1"},
                 {"2", "_Links2"}, {"3", "_Links3"}});
  level.GemsRemain("Starstone");
}

LEVEL(CanyonDig, .spins = 3, .gems = 4, .features = "hasLinks hasLasers hasStones hasMissingSquares hasChests",
      .stars = {100000, 1100000, 2200000}) {
  level.MissingSquares("_Missing");
  const PieceData laser = Lasers(level, kDown, {1, 2, 3, 4});
  PutStarstones(level, {Blue, Green, Red}, "* Link", "_Link#");
  // Columns 1, 3 and 5 are built alike, from the top: a laser, a chest, two starstones of one
  // colour with a gap between them, and a stone. A laser that fires down its column therefore
  // works on what lies in the chest's way.
  level.Picture({"#.....#",
                 ".L.L.L.",
                 ".c.c.c.",
                 ".1.2.3.",
                 ".......",
                 ".1.2.3.",
                 "#s.s.s#",
                 "#.....#"},
                {{"s", "_Stones", MarsStone(1)}, {"L", "_Lasers", laser}, {"c", "_Chests", Chest()}, {"#", "_Missing"},
                 {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.GetGem(3, "Chest");
}

// The laser at the top sets off those below it, and these hit the starstones beside them.
LEVEL(BouncingLasers, .spins = 3, .gems = 6, .features = "hasLinks hasLasers hasMissingSquares hasMissingReels",
      .stars = {20000, 500000, 1000000}) {
  level.MissingReels("Reel_3_Large");
  const PieceData horizontal = Lasers(level, kAcross, {1, 2, 3, 4, 5, 6});
  const PieceData vertical = Lasers(level, kDown, {1, 2, 3, 4, 5, 6});
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link", "_Link#");
  level.Picture({".......",
                 ".......",
                 ".......",
                 "1..H..1",
                 ".2.H.2.",
                 "3..H..3",
                 ".4.H.4.",
                 "..sss.."},
                {{"H", "_LaserH", horizontal}, {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}, {"4", "_Link4"},
                 {"s", "_Stones"}});
  // A square is given as column, then row, both from 0 at the top left. So {3, 1} lies above the
  // four horizontal lasers, which stand in rows 3 to 6 of the same column. The picture shows only
  // a dot there.
  level.Put({3, 1}, vertical);
  // The legend only names this pattern and gives it no piece, so the stones come from this call.
  level.Put("_Stones", MarsStone(1));
  level.GemsRemain("Starstone");
}

// The starstones lie far apart, and only a red match that takes both lasers hits them at once.
LEVEL(RemoteRed, .spins = 5, .gems = 4, .features = "hasLinks hasLasers hasStones hasMissingSquares",
      .stars = {50000, 400000, 800000}) {
  level.MissingSquares("_Missing");
  // Only Red goes into the mix, so the "LaserV" in the legend, a mix name in place of a piece,
  // gives red lasers alone. Columns 2 and 4 each hold a laser, then a stone, then a starstone.
  Lasers(level, kDown, {Red});
  level.Starstones("Red Link", Red, "_Links");
  level.Picture({"#.....#",
                 ".......",
                 "..L.L..",
                 ".......",
                 ".......",
                 "..s.s..",
                 "##.#.##",
                 "##1#1##"},
                {{"s", "_Stones", MarsStone(2)}, {"L", "_Lasers", "LaserV"}, {"#", "_Missing"}, {"1", "_Links"}});
  level.GemsRemain("Starstone");
}

LEVEL(FoggyFences, .spins = 3, .gems = 5, .features = "hasCoverage hasFences", .stars = {200000, 900000, 1800000},
      .oneMoreSpin = false) {
  FallingBursts(level, 5, Specials::VerticalSplash, 4.5);
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".f...f.",
                 ".fwwwf.",
                 "..www..",
                 "..fff.."}, {{"w", "_Cloudy", Coverage(3)}, {"f", "_Fences", Fence()}});
  // This takes the place of a goal that names a piece, such as GemsRemain or GetGem in other
  // levels.
  level.ClearPatterns();
}

// The red starstones lie behind the fence, in a column for a burst to run down.
LEVEL(StarBeams, .spins = 3, .gems = 6, .features = "hasLinks hasFences hasMissingSquares",
      .stars = {100000, 340000, 680000}, .oneMoreSpin = false) {
  level.Picture({"#.....#",
                 ".......",
                 ".1...3.",
                 ".......",
                 ".1...3.",
                 ".......",
                 "...2...",
                 "...2..."}, {{"#", "_Missing"}, {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.MissingSquares("_Missing");
  FallingBursts(level, 6, Specials::VerticalSplash, 3.5);
  PutJailedStarstones(level, {Blue, Red, Purple}, "* Link", "_Link#");
  // Rows count from 0 at the top, so the fence runs just above the red starstones in rows 6 and 7.
  // The picture leaves the row empty.
  level.Put("Row_5_Large", Fence());
  // This belongs with PutJailedStarstones: the levels here that place jailed starstones end with
  // it and do not call GemsRemain.
  ConnectJailedStarstones(level);
}

LEVEL(ArchOfStars, .spins = 4, .gems = 5, .features = "hasStones hasFences", .stars = {300000, 640000, 1280000}) {
  // The weight sets how common the bursts are, and 5.5 is the highest in this land; the others use
  // 4.5, 3.5 and 2.5.
  FallingBursts(level, 5, Specials::VerticalSplash, 5.5);
  PutStarstones(level, {Blue, Red, Purple}, "* Link", "_Link#");
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..f2f..",
                 ".1...3.",
                 ".f.2.f.",
                 ".1...3."}, {{"f", "_Fences", Fence()}, {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.GemsRemain("Starstone");
}

LEVEL(BringThemTogether, .spins = 4, .gems = 4, .features = "hasLinks", .stars = {200000, 420000, 840000}) {
  level.Picture({".......",
                 "..2.2..",
                 ".1...3.",
                 ".......",
                 ".1...3."}, {{"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  PutStarstones(level, {Blue, Red, Purple}, "* Link", "_Link#");
  // The picture stops at row 4, so the fence is put by itself, across the whole width.
  level.Put("Row_5_Large", Fence());
  level.GemsRemain("Starstone");
}

LEVEL(CorneredStars, .spins = 5, .gems = 5, .features = "hasLinks hasFences hasMissingSquares",
      .stars = {200000, 840000, 1680000}) {
  // The picture does not show these gaps: its top row is all dots, and the named pattern takes out
  // the corners.
  level.MissingSquares("Corners_Top_Large");
  FallingBursts(level, 4, Specials::AreaSplash, 2.5);
  PutStarstones(level, {Blue, Red, Purple}, "* Link", "_Link#");
  level.Picture({".......",
                 ".......",
                 "..2.2..",
                 ".......",
                 ".......",
                 "f.....f",
                 "1.....3",
                 "f1f.f3f"}, {{"f", "_Fences", Fence()}, {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.GemsRemain("Starstone");
}

LEVEL(ContainedBombs, .spins = 8, .gems = 5, .features = "hasStones hasBombs", .stars = {200000, 1300000, 2600000}) {
  // The stones form a bowl below and beside the bombs. The pattern names are written in full here,
  // and no other call in the level refers to them.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..ooo..",
                 ".s.o.s.",
                 "..sss.."}, {{"o", "ContainedStones_Bombs", Bomb(25)}, {"s", "ContainedStones_Stones", MarsStone(2)}});
  DefuseBombs(level);
}

LEVEL(AstralExplosion, .spins = 6, .gems = 5, .features = "hasLinks hasBombs", .stars = {500000, 1700000, 3400000}) {
  PutStarstones(level, {Blue, Green, Red}, "* Link", "_Link#");
  level.Picture({".......",
                 "..1.1..",
                 "...o...",
                 ".2o.o3.",
                 "...o...",
                 ".2...3."}, {{"o", "_Bombs", Bomb(25)}, {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.GemsRemain("Starstone");
}

LEVEL(StarWall, .spins = 3, .gems = 4, .features = "hasLinks hasBombs hasMissingReels",
      .stars = {200000, 3500000, 7000000}, .oneMoreSpin = false) {
  // In each pair of starstones one lies in column 1, which has no reel, and the other in column 2,
  // which has one.
  level.MissingReels("Reel_0_1_Large");
  PutStarstones(level, {Blue, Green, Red}, "* Link", "_Link#");
  level.Picture({".1.....",
                 "..1.o..",
                 ".2.....",
                 "..2..o.",
                 ".......",
                 ".3..o..",
                 "..3...."}, {{"o", "_Bombs", Bomb(25)}, {"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.GemsRemain("Starstone");
}

LEVEL(StarFragment, .board = Board::Regular, .spins = 4, .gems = 4, .features = "hasLinks hasBombs",
      .stars = {300000, 1800000, 3600000}) {
  level.Picture({"......",
                 "1.1...",
                 "...2.2",
                 "......",
                 "3.3...",
                 "...4.4"}, {{"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}, {"4", "_Link4"}});
  RainOfBombs(level, 15, 10);
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link", "_Link#");
  level.GemsRemain("Starstone");
}

LEVEL(CrossedConstellations, .spins = 3, .gems = 4, .features = "hasLinks hasBombs",
      .stars = {100000, 2700000, 5400000}, .oneMoreSpin = false) {
  // The pattern names are written in full and lack the last "s" of the level's name. The legend
  // spells them the same way, and a change to one has to be made in both.
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link", "CrossedConstellation_Link#");
  level.Picture({".......",
                 ".1...2.",
                 "..1.2..",
                 "...o...",
                 "..o.o..",
                 "..3.4..",
                 ".3...4."},
                {{"o", "CrossedConstellation_Bombs", Bomb(25)}, {"1", "CrossedConstellation_Link1"},
                 {"2", "CrossedConstellation_Link2"}, {"3", "CrossedConstellation_Link3"},
                 {"4", "CrossedConstellation_Link4"}});
  level.GemsRemain("Starstone");
}

// The bombs lie behind a fence, where only the lasers reach them.
LEVEL(BombBlast, .spins = 7, .gems = 5, .features = "hasLasers hasFences hasMissingSquares hasMissingReels",
      .stars = {100000, 1100000, 2200000}) {
  // Lasers is called inside the legend, so it fills its mix and supplies the piece for "L" in one
  // step. Rows 2, 4 and 6 each line up a laser, a fence and a bomb. Columns 5 and 6 have no other
  // squares and no reels.
  level.Picture({"#....##",
                 "#....##",
                 ".L...fo",
                 "#....##",
                 ".L...fo",
                 "#....##",
                 ".L...fo",
                 "#....##"},
                {{"L", "_Lasers", Lasers(level, kAcross, {1, 2, 3, 4, 5})}, {"o", "_Bombs", Bomb(25)},
                 {"f", "_Fences", Fence()}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_5_6_Large");
  DefuseBombs(level);
}

// A row of red lasers fires all at once, and digs down to the starstones.
LEVEL(BuriedStars, .spins = 5, .gems = 5, .features = "hasLinks hasLasers hasStones hasBombs hasMissingSquares",
      .stars = {200000, 300000, 600000}) {
  level.MissingSquares("_Missing");
  Lasers(level, kDown, {Red});
  level.Starstones("Red Link", Red, "_Links");
  level.Picture({"#.....#",
                 ".......",
                 ".o...o.",
                 ".......",
                 ".......",
                 ".......",
                 ".sssss.",
                 "#1#1#1#"}, {{"s", "_Stones", MarsStone(3)}, {"#", "_Missing"}, {"1", "_Links"}, {"o", "_Bombs"}});
  // The text is the name of the mix, so the call of Lasers above is needed although its result is
  // dropped. Row 5 lies right on top of the stones in row 6, and the starstones are in row 7 below
  // them.
  level.Put("Row_5_Large", "LaserV");
  level.Put("_Bombs", Bomb(18));
  level.GemsRemain("Starstone");
}

// Each laser points through the fence at the starstones of one colour.
LEVEL(RainbowLasers, .spins = 6, .gems = 5,
      .features = "hasLinks hasLasers hasFences hasBombs hasMissingSquares hasSteelGlass",
      .stars = {300000, 1100000, 2200000}) {
  // The bottom three rows are 5 to 7, which hold all the starstones, just below the fence in row
  // 4.
  level.SteelGlass("Fill_Bottom_3_Large");
  const PieceData laser = Lasers(level, kDown, {1, 2, 3, 4, 5});
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "* Link", "_Links#");
  level.Put("Row_4_Large", Fence());
  level.Picture({".......",
                 "o.....o",
                 ".......",
                 ".LLLLL.",
                 ".......",
                 ".12345.",
                 ".......",
                 ".12345."},
                {{"L", "_Lasers", laser}, {"o", "_Bombs", Bomb(15)}, {"1", "_Links1"}, {"2", "_Links2"},
                 {"3", "_Links3"}, {"4", "_Links4"}, {"5", "_Links5"}});
  level.GemsRemain("Starstone");
}

// The lasers clear the chest's way through the fence.
LEVEL(PowerBurst, .spins = 6, .gems = 5,
      .features = "hasLinks hasLasers hasChests hasFences hasMissingReels missingSquares",
      .stars = {300000, 1200000, 2400000}) {
  level.MissingReels("Reel_0_1_6_Large");
  level.MissingSquares({6, 0});
  const PieceData laser = Lasers(level, kAcross, {1, 2, 3, 4});
  PutStarstones(level, {Blue, Green, Red}, "* Link", "_Links#");
  // The chest stands at the top of column 0, and the fence fills column 1 beside it. Neither is in
  // the picture, where both columns are dots. The lasers stand in column 2, in every second row,
  // and fire across the fence.
  level.Put({0, 0}, Chest());
  level.Put("Column_1_Large", Fence());
  level.Picture({".......",
                 "..L.1.1",
                 ".......",
                 "..L.2.2",
                 ".......",
                 "..L.3.3",
                 ".......",
                 "..L...."}, {{"L", "_Lasers", laser}, {"1", "_Links1"}, {"2", "_Links2"}, {"3", "_Links3"}});
  level.GetGem(1, "Chest");
}

LEVEL(DropAndDefuse, .spins = 5, .gems = 4, .features = "hasLinks hasLasers hasChests hasBombs",
      .stars = {500000, 4400000, 8800000}) {
  const PieceData laser = Lasers(level, kAcross, {1, 2, 3, 4});
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link", "_Links#");
  level.Picture({".......",
                 "c.c.c.c",
                 "1.1.2.2",
                 ".o...o.",
                 ".......",
                 "3.3.4.4",
                 ".......",
                 "...L..."},
                {{"c", "_Treasure", Chest()}, {"o", "_Bombs", Bomb(25)}, {"L", "_Lasers", laser}, {"1", "_Links1"},
                 {"2", "_Links2"}, {"3", "_Links3"}, {"4", "_Links4"}});
  // All four chests drawn are asked for, so none can be spared. The starstones and bombs are not
  // counted.
  level.GetGem(4, "Chest");
}

LEVEL(FlashingStars, .board = Board::Regular, .spins = 10, .gems = 4,
      .features = "hasLinks hasLasers hasFences hasBombs", .stars = {400000, 600000, 1200000}) {
  const PieceData laser = Lasers(level, kDown, {1, 2, 3, 4});
  PutStarstones(level, {Blue, Green, Purple}, "* Link", "_Link#");
  // Columns 0, 2 and 5 each have a laser in row 2 and two starstones of one colour in rows 5 and
  // 6. The fence between them spans all six columns, so moving a laser to another column would
  // leave its starstones without one above.
  level.Picture({"......",
                 ".o..o.",
                 "L.L..L",
                 "......",
                 "ffffff",
                 "1.2..3",
                 "1.2..3"},
                {{"f", "_Fence", Fence()}, {"L", "_Lasers", laser}, {"o", "_Bombs", Bomb(15)}, {"1", "_Link1"},
                 {"2", "_Link2"}, {"3", "_Link3"}});
  level.GemsRemain("Starstone");
}

LEVEL(ExplosiveGaps, .spins = 4, .gems = 5, .features = "hasStones hasMissingSquares",
      .stars = {50000, 420000, 840000}) {
  // Each bomb stands right above a missing square: those of row 2 over the gaps in row 3, and
  // those of row 5 over the gaps in row 6.
  level.Picture({".......",
                 ".......",
                 ".o.o.o.",
                 ".#.#.#.",
                 ".......",
                 "o.o.o.o",
                 "#.#.#.#"}, {{"o", "_Bombs", Bomb(25)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  DefuseBombs(level);
}

LEVEL(BeamingPillars, .spins = 4, .gems = 6,
      .features = "hasLinks hasLasers hasChests hasFences hasMissingReels missingSquares",
      .stars = {200000, 1200000, 2400000}) {
  level.Picture({".......",
                 ".......",
                 "..1.1..",
                 ".......",
                 "..2.2..",
                 ".......",
                 "..3.3.."}, {{"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}});
  level.MissingReels("Reel_0_1_5_6_Large");
  level.MissingSquares("Corners_Top_Large");
  const PieceData laser = Lasers(level, kAcross, {1, 2, 3, 4, 5, 6});
  PutJailedStarstones(level, {Blue, Green, Red}, "* Link", "_Link#");
  // The lasers fill columns 1 and 5, right beside the starstones in columns 2 and 4, and fire
  // across them. Only reels 2, 3 and 4 are left, so the lasers have no reel of their own.
  level.Put("Column_1_5_Large", laser);
  ConnectJailedStarstones(level);
}

// Starstones come in the slots too, and each that is played is one more to connect.
LEVEL(Skysplosion, .spins = 3, .gems = 5, .features = "hasLinks hasBombs", .stars = {50000, 800000, 1600000},
      .oneMoreSpin = false) {
  RainOfBombs(level, 31, 15);
  const PieceData link = LinkMix(level, Blue, "Link");
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..X.X..",
                 "...X..."}, {{"X", "_Link1", link}});
  // The piece from LinkMix is used again with a new name and a weight. It keeps its spawn type, so
  // a starstone from the slots is of the same kind as the drawn ones for the event that LinkMix
  // sets up.
  level.AddToReelPieceMix().Add(link.Name("BlueLink").Weight(14));
  level.GemsRemain("Starstone");
}

LEVEL(BrokenColumns, .spins = 7, .gems = 6, .features = "hasLinks hasLasers hasFences hasMissingReels hasStones",
      .stars = {100000, 540000, 1080000}) {
  // These are the three columns that hold everything in the picture, which leaves reels 1, 2, 4
  // and 5 to play beside them.
  level.MissingReels("Reel_0_3_6_Large");
  const PieceData laser = Lasers(level, kDown, {1, 2, 3, 4, 5, 6});
  PutJailedStarstones(level, {Blue, Green, Purple, Red, Yellow, Orange}, "* Link", "_Link#");
  level.Picture({"1..2..3",
                 "1..2..3",
                 "L..L..L",
                 "f..f..f",
                 "L..L..L",
                 "4..5..6",
                 "4..5..6",
                 "s..s..s"},
                {{"f", "_Fences", Fence()}, {"s", "_Stones", MarsStone(3)}, {"L", "_Lasers", laser}, {"1", "_Link1"},
                 {"2", "_Link2"}, {"3", "_Link3"}, {"4", "_Link4"}, {"5", "_Link5"}, {"6", "_Link6"}});
  ConnectJailedStarstones(level);
}

// Each colour has one starstone more than the one above.
LEVEL(StarGrowth, .spins = 3, .gems = 5, .features = "hasLinks hasBombs", .stars = {200000, 800000, 1600000},
      .oneMoreSpin = false) {
  level.Picture({".......",
                 "..1.1..",
                 ".o...o.",
                 "..2.2..",
                 "...2...",
                 ".3.....",
                 "3.3....",
                 ".3....."}, {{"1", "_Link1"}, {"2", "_Link2"}, {"3", "_Link3"}, {"o", "_Bombs"}});
  // The picture has two blue, three green and four purple starstones. Each colour gets a mix of
  // its own from LinkMix, and the three names differ so that the pieces can be told apart.
  level.Put("_Link1", LinkMix(level, Blue, "Link"));
  level.Put("_Link2", LinkMix(level, Green, "Linka"));
  level.Put("_Link3", LinkMix(level, Purple, "Linkb"));
  level.Put("_Bombs", Bomb(25));
  level.GemsRemain("Starstone");
}
