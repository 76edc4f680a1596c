// Land 74, a festival of lights: lanterns that rise, torches, lasers and disco balls.
#include "App/Scripts/Levels/Lasers.h"
#include "App/Scripts/Levels/Recipes.h"

// Builds the levels of one land. A LEVEL header gives the board, spins, gem colours and star
// scores; the body then fills the level object and ends with its goal. Patterns and piece mixes
// are shared by name: a picture or helper defines a name, and puts, makers, supplies and lasers
// refer to it, so the spelling must agree in both places. The helpers at the top fill the lantern
// and laser mixes, and the side levels at the end draw on the same helpers.
MODULE(Levels_Land74)

namespace {

using Weights = std::initializer_list<int>;  // of the colours, from blue on

// Gives the first weight to blue and each further weight to the next colour, one entry apiece. A
// zero still adds an entry, so {1, 1, 1, 1, 1, 0} lists six colours and {1, 1, 1, 1, 1} lists
// five. The mix comes in by value and several callers drop the result, so the code relies on a
// MixData copy writing to the level's own mix.
MixData AddByWeights(MixData mix, Weights weights, const PieceData& piece) {
  int color = Blue;
  for (const int weight : weights) mix.Each({color++}, piece.Weight(weight));
  return mix;
}

// Fills the mix named Lanterns, which pictures, puts, makers and supplies draw on. It is returned
// so that a level can add to it, as RingGather does with plain pieces.
MixData LanternMix(Level& level, Weights weights, board::Specials splash = 0) {
  return AddByWeights(level.Mix("Lanterns"), weights, Lantern().Bursting(splash));
}

// The supply finds its lanterns through the name of the mix, so the level must call LanternMix as
// well. The levels make the two calls in either order.
void SupplyLanterns(Level& level, int rest, bool alsoInEndGame = false) {
  level.Supply("placeOneLantern", "PatternSet_RandomSpot_Bottom", "Lanterns", rest, alsoInEndGame);
}

// What follows a laser in the end game fires nothing.
void DisarmLasers(Level& level, const std::string& mix, int color, const std::string& skin) {
  // The 0 stands where armed lasers pass kAcross or kDown, and it is what takes the shot away. It
  // goes to the end-game side of the mix, so the entries for normal play stay armed.
  level.EndGame().Mix(mix).Delay(0).Add(Laser(0, mix, skin).Name("Laser").Color(color));
}

// Lasers that come back in any colour, and in the end game in the last. Returns one, to be put on the board.
PieceData Lasers(Level& level, const std::string& mix, board::Specials splash, Weights weights, int lastColor,
                 const std::string& skin) {
  // Each laser names the mix it belongs to, and its follower is drawn from there. The chain holds
  // only while these entries and the piece returned below carry the same mix name.
  AddByWeights(level.Mix(mix).Delay(0), weights, Laser(splash, mix).Name("Laser"));
  DisarmLasers(level, mix, lastColor, skin);
  return Laser(splash, mix, skin);
}

// The mix name is fixed, so all lasers put from this piece share one mix. Lasers that shoot down
// need a mix of their own, as in TurnOnTheLights.
PieceData HorizontalLasers(Level& level) {
  return Lasers(level, "LaserH", kAcross, {1, 1, 1, 1, 1, 0}, Green, "LaserH");
}

// Takes the closed reels as a picture of one row, so "X.....X" shuts the first and the last of
// seven. The level itself must define _MissingSquares; some levels do so before this call and
// others after it.
void MissingSquaresAndReels(Level& level, std::string_view reels) {
  level.Picture("_MissingReels", {reels});
  level.MissingReels("_MissingReels");
  level.MissingSquares("_MissingSquares");
}

}  // namespace

LEVEL(ColorfulStairway, .board = Board::Regular, .spins = 6, .gems = 6, .features = "hasBalloons hasStones",
      .stars = {10000, 200000, 400000}) {
  LanternMix(level, {1, 1, 1, 1, 1, 1});
  // The lanterns run from column 5 in row 1 down to column 0 in row 6, one in each column. They
  // are drawn from the mix, in which the six colours weigh the same.
  level.Picture({"......",
                 ".....X",
                 "....X.",
                 "...X..",
                 "..X...",
                 ".X....",
                 "X....."}, {{"X", "_Lanterns", "Lanterns"}});
  level.GemsRemain("Lantern");
}

// Yellow lanterns wait under a row of stones.
LEVEL(RiseThemUp, .title = "Raise Them Up", .spins = 6, .gems = 5, .features = "hasBalloons hasStones",
      .stars = {100000, 300000, 600000}) {
  level.Picture({"-.....-",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".#####.",
                 ".ooooo.",
                 "-ooooo-"}, {{"-", "_Missing"}, {"#", "_Stones"}, {"o", "_Lanterns"}});
  level.MissingSquares("_Missing");
  level.Property("overrideBoardPieceMix", OverrideWithGoalTarget(Yellow));
  level.Put("_Stones", Stone());
  // The picture places ten of these and the goal asks for 20 yellow, so even if all ten count, as
  // many again must come in play.
  level.Put("_Lanterns", Lantern().Color(Yellow).Icon("Icon_GoalTarget"));
  level.GetGem(20, "Yellow").Verb("Match");
}

LEVEL(SignalTheFestival, .spins = 8, .gems = 5, .features = "hasTorches hasStones",
      .stars = {100000, 550000, 1100000}) {
  MissingSquaresAndReels(level, "X.....X");
  // Cells are {column, row}, counted from 0 at the top left. The torches stand in rows 1 and 6, on
  // either side of the single stone that the picture draws there in column 3.
  level.Torches({{{2, 1}}, {{4, 1}}, {{2, 6}}, {{4, 6}}});
  level.Picture({"-.....-",
                 "-..#..-",
                 "-.....-",
                 "-#####-",
                 "-#####-",
                 "-.....-",
                 "-..#..-",
                 "-.....-"}, {{"#", "_Stones", Stone()}, {"-", "_MissingSquares"}});
  level.GemsRemain("Torch");
}

// Torches and steel keep the lanterns down.
LEVEL(LetThemFly, .board = Board::Regular, .spins = 7, .gems = 5, .features = "hasBalloons hasSteel hasTorches",
      .stars = {100000, 700000, 1400000}) {
  LanternMix(level, {1, 1, 1, 1, 1, 0});
  // With the steel in columns 1 and 4, these torches in columns 0, 2, 3 and 5 close the whole of
  // row 5. Leaving one out would open a way up for the lanterns in row 6.
  level.Torches({{{0, 5}}, {{2, 5}}, {{3, 5}}, {{5, 5}}});
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 "......",
                 ".#..#.",
                 "..oo.."}, {{"#", "_Steel", Steel()}, {"o", "_Lanterns", "Lanterns"}});
  level.GemsRemain("Lantern");
}

// The lanterns stand behind a wall of torches.
LEVEL(InStorage, .board = Board::Regular, .spins = 5, .gems = 4, .features = "hasBalloons hasTorches",
      .stars = {300000, 775000, 1550000}) {
  MissingSquaresAndReels(level, "X.....");
  LanternMix(level, {1, 1, 1, 1, 0, 0});
  // One torch stands beside each lantern, in rows 2 to 4. The lanterns' column has no reel and
  // loses its top and bottom cells, so it has room only from row 1 to row 5.
  level.Torches({{{1, 4}}, {{1, 3}}, {{1, 2}}});
  level.Picture({"--....",
                 "......",
                 "o.....",
                 "o.....",
                 "o.....",
                 "......",
                 "--...."}, {{"o", "_Lanterns", "Lanterns"}, {"-", "_MissingSquares"}});
  level.GemsRemain("Lantern");
}

LEVEL(UncageIllumination, .spins = 4, .gems = 5, .features = "hasBalloons hasStones hasTorches",
      .stars = {50000, 550000, 1100000}) {
  LanternMix(level, {1, 1, 1, 1, 1});
  // These three enclose the lantern at the bottom of column 3 on the left, on the right and above.
  // The two lanterns in row 4 are caged the same way by stones, with just the cell below them
  // free.
  level.Torches({{{2, 7}}, {{4, 7}}, {{3, 6}}});
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".#...#.",
                 "#o#.#o#",
                 ".......",
                 ".......",
                 "...o..."}, {{"o", "_Lanterns", "Lanterns"}, {"#", "_Stones", Stone(1)}});
  level.GemsRemain("Lantern");
}

// The lanterns that keep coming are bursts, which reach the torches on both sides.
LEVEL(LanternsAndLights, .board = Board::Regular, .spins = 2, .gems = 5, .features = "hasBalloons hasTorches",
      .stars = {50000, 100000, 200000}) {
  // This level draws no picture, so the pattern that MissingSquaresAndReels asks for by name is
  // made here from the cells of a ready-made one.
  level.Pattern("_MissingSquares", level.CellsOf("Corners_Top"));
  MissingSquaresAndReels(level, "X....X");
  SupplyLanterns(level, 1, true);
  // The burst runs along a row. The torches stand at both ends of rows 1 and 5, under closed
  // reels, so a lantern that bursts in one of these rows is in line with two of them.
  LanternMix(level, {1, 1, 1, 1, 0, 0}, Specials::HorizontalSplash);
  level.Torches({{{0, 1}}, {{5, 1}}, {{0, 5}}, {{5, 5}}});
  level.GemsRemain("Torch");
}

// No slot brings orange, so the lasers on both sides must take it. Each keeps its colour.
LEVEL(BurstDown, .board = Board::Regular, .spins = 5, .gems = 4,
      .features = "hasLasers hasMissingSquares hasMissingReels", .stars = {150000, 650000, 1300000}) {
  level.MissingReels("Reel_0_5");
  level.MissingSquares("Row_0_6");
  level.AddToBoardPieceMix().Each({Orange}, PieceData().Weight(0.5));
  level.Property("overrideBoardPieceMix", OverrideWithGoalTarget(Orange, 13));
  // A wild weighs 0.5 against 10 for each of the three colours, a twentieth as much. Orange is
  // absent here and comes through the board mix above.
  level.ReelPieceMix().Each({Green, Purple, Red}, PieceData().Weight(10)).Add(Gem(Wild).Name("Wild").Weight(0.5));
  // Gives each laser a mix that holds nothing but itself, so its follower has the same colour; in
  // one shared mix the colours could change. The laser is const, so Name yields a changed copy for
  // the mix and the piece put on the board stays unnamed.
  const auto putLaser = [&](const char* mix, Place cell, int color) {
    const PieceData laser = Laser(kAcross, mix).Color(color);
    level.Mix(mix).Delay(0).Add(laser.Name("Laser"));
    level.Put(cell, laser);
    DisarmLasers(level, mix, color, "LaserH");
  };
  // Together the five calls give one laser to each row from 1 to 5, by turns on the right and on
  // the left.
  putLaser("Laser1", {0, 2}, Green);
  putLaser("Laser2", {5, 5}, Purple);
  putLaser("Laser3", {0, 4}, Red);
  putLaser("Laser4", {5, 3}, Green);
  putLaser("Laser5", {5, 1}, Purple);
  level.GetGem(15, "Orange").Verb("Match");
}

// The lanterns have no colour; only the lasers below them light them.
LEVEL(ColumnsOfFire, .title = "Columns of Fire", .spins = 6, .gems = 6,
      .features = "hasLasers hasBalloons hasMissingSquares", .stars = {200000, 800000, 1600000}) {
  level.Picture({"-o-o-o-",
                 ".o.o.o.",
                 ".......",
                 ".......",
                 ".......",
                 ".L.L.L."}, {{"-", "_MissingSquares"}, {"o", "_Balloons"}, {"L", "_Lasers"}});
  level.MissingSquares("_MissingSquares");
  // Called just to fill the mix and its end game. The returned piece is dropped, since the next
  // line puts one with IsGemSpawner instead, which still names LaserV and so gets its followers
  // from here.
  Lasers(level, "LaserV", kDown, {1, 1, 1, 1, 1, 1}, Red, "LaserV");
  level.Put("_Lasers", Laser(kDown, "LaserV").IsGemSpawner());
  level.Put("_Balloons", With(Specials::Balloon).MatchFlags(0).SkinVariant("Lantern"));
  // The lanterns here are bare balloons with a lantern's skin and do not come from Lantern(), so
  // the goal looks for the balloon special.
  level.GemsRemain("Lantern").Filter(With(Specials::Balloon));
}

// Beyond a gap, the torches block the shaft in which a maker lets lanterns rise.
LEVEL(PartyBlockers, .title = "Party Blockers!", .spins = 9, .gems = 5, .features = "hasBalloons hasMakers hasLasers",
      .stars = {750000, 1500000, 3000000}) {
  level.Picture({"..L..-.",
                 ".....-o",
                 ".....-o",
                 "..L..-.",
                 ".....-o",
                 ".....-o",
                 "..L..-.",
                 ".o.o.-M"}, {{"-", "_MissingSquares"}, {"o", "_Lanterns"}, {"L", "_Lasers"}, {"M", "_Maker"}});
  MissingSquaresAndReels(level, ".....XX");
  LanternMix(level, {1, 1, 1, 1, 1, 0});
  // The torches fill the cells that the picture leaves free in column 6, in rows 0, 3 and 6. The
  // lasers stand in the same three rows, so their shots cross the missing column 5 and meet them.
  level.Torches({{{6, 0}}, {{6, 3}}, {{6, 6}}});
  level.Put("_Lanterns", "Lanterns");
  level.Put("_Lasers", HorizontalLasers(level));
  level.Put("_Maker", FlippedMaker("Lanterns"));
  // A delay of -1 stops the mix, so the maker lets no more lanterns rise in the end game. The
  // picture places six and the goal needs eight, so at least two more have to come before the
  // level is won.
  level.EndGame().Mix("Lanterns").Delay(-1);
  level.GetGem(8, "Lantern");
}

// Only waves reach the torches in the corners.
LEVEL(TurnOnTheLights, .spins = 6, .gems = 5, .features = "hasBalloons hasStones hasMakers hasTorches hasLasers",
      .stars = {300000, 500000, 1000000}) {
  level.Picture({".-.H.-.",
                 "-.....-",
                 "#M...M#",
                 ".......",
                 "V.....V"},
                {{"-", "_MissingSquares"}, {"H", "_HLasers"}, {"V", "_VLasers"}, {"M", "_Makers"}, {"#", "_Stones"}});
  MissingSquaresAndReels(level, "...X...");
  // The coloured entries and the orange one below are all built from this piece, so they share the
  // vertical splash. The orange one is listed with a weight of 0.
  const PieceData lantern = Lantern().Bursting(Specials::VerticalSplash);
  AddInColors(level.Mix("Lanterns"), 5, "*L", lantern)
      .Add(lantern.Color(Orange).Name("OrangeL").Weight(0))
      .Each({1, 2, 3, 4, 5}, PieceData().Weight(2));
  // Each torch stands in a top corner whose neighbours beside and below it are missing squares.
  // The laser in row 0 is in line with both, and those in columns 0 and 6 with one each.
  level.Torches({{{6, 0}}, {{0, 0}}});
  level.Put("_HLasers", HorizontalLasers(level));
  // LaserH and LaserV are separate mixes, so a laser is followed by one that shoots the same way.
  level.Put("_VLasers", Lasers(level, "LaserV", kDown, {1, 1, 1, 1, 1, 0}, Green, "LaserV"));
  level.Put("_Makers", Maker("Lanterns"));
  level.Put("_Stones", Rock(1));
  level.EndGame().Mix("Lanterns").Delay(-1);
  level.GemsRemain("Torch");
}

// The ring is in the disco ball, which stands on a torch.
LEVEL(DroppingTheBall, .board = Board::Regular, .spins = 4, .gems = 5,
      .features = "hasLasers hasCoconuts hasMissingReels hasMissingSquares hasTorches",
      .stars = {50000, 240000, 480000}) {
  level.Picture({"-.....",
                 "-.....",
                 "-.....",
                 "-.....",
                 "o.....",
                 "...L..",
                 "....L."}, {{"-", "_MissingSquares"}, {"o", "_Coconut"}, {"L", "_HLasers"}});
  MissingSquaresAndReels(level, "X.....");
  AddByWeights(level.Mix("CoconutMix"), {2, 2, 2, 2, 2, 0}, Ring());
  // Each torch shares its row with a laser: in row 5 they stand in columns 0 and 3, in row 6 in
  // columns 1 and 4.
  level.Torches({{{0, 5}}, {{1, 6}}});
  level.Put("_HLasers", HorizontalLasers(level));
  level.Put("_Coconut", DiscoBall("CoconutMix"));
  level.GetGem(1, "Ring");
}

LEVEL(DodgingLanterns, .spins = 7, .gems = 5, .features = "hasChests hasMissingReels hasMissingSquares hasTorches",
      .stars = {100000, 650000, 1300000}) {
  MissingSquaresAndReels(level, "X.....X");
  SupplyLanterns(level, 1);
  LanternMix(level, {1, 1, 1, 1, 0, 0}, Specials::HorizontalSplash);
  // The torches in row 2 stop lanterns that rise in columns 4 and 5 at row 3, the row of both
  // chests, so a burst there points at them. Those in row 4 stop columns 1 and 2 already at row 5.
  level.Torches({{{1, 4}}, {{2, 4}}, {{4, 2}}, {{5, 2}}});
  level.Picture({"-.....-",
                 "-.....-",
                 "-.....-",
                 "-.cc..-",
                 "-.....-",
                 "-.....-",
                 "-.....-",
                 "-.....-"}, {{"c", "_Chests", Chest()}, {"-", "_MissingSquares"}});
  level.EndGame().Mix("Lanterns").Delay(-1);
  level.GemsRemain("Chest");
}

// Side levels

// Two rows of lanterns with a countdown, and a laser in each.
LEVEL(BurstingLight, .spins = 3, .gems = 6, .features = "hasLasers hasBalloons hasBombs hasMissingReels",
      .stars = {200000, 950000, 1900000}) {
  level.Picture({"oooLooo",
                 ".......",
                 "oooLooo"}, {{"o", "_Bombs"}, {"L", "_Lasers"}});
  level.MissingReels("Reel_0_6_Large");
  level.Put("_Lasers", Lasers(level, "LaserH", kAcross, {1, 1, 1, 1, 1, 1}, Green, "LaserH"));
  level.Put("_Bombs", With(Specials::Balloon).SkinVariant("Lantern").TurnsToLoss(30));
  // The goal is called Bomb but the pieces are balloons, so the filter asks for a balloon that
  // also has a countdown. Twelve match at the start, six in each row.
  level.GemsRemain("Bomb").Filter(With(Specials::Balloon).HasCountdown());
}

LEVEL(Flare, .board = Board::Regular, .spins = 8, .gems = 5, .features = "hasLasers hasCoverage hasTorches",
      .stars = {250000, 900000, 1800000}) {
  level.Picture({"-.....",
                 "....3.",
                 ".22H3.",
                 "....3.",
                 ".3H33.",
                 "....V.",
                 "-....-"},
                {{"-", "_Coverage_Missing"}, {"H", "_HLasers"}, {"V", "_VLasers"}, {"3", "_Coverage"},
                 {"2", "_Coverage2"}});
  level.MissingSquares("_Coverage_Missing");
  // Each torch is in line with a laser: three with the horizontal ones in rows 2 and 4, and the
  // one at the top of column 4 with the vertical one. The covered cells also lie in those two rows
  // or that column.
  SharedTorches(level, 4, {{{0, 4}, 1, 1}, {{5, 4}, 2, 1}, {{4, 0}, 1, 2}, {{2, 2}, 1, 2}});
  level.Put("_HLasers",
            Lasers(level, "Horizontal Color Changing Laser", kAcross, {1, 1, 1, 1, 1}, Blue, ""));
  level.Put("_VLasers",
            Lasers(level, "Vertical Color Changing Laser", kDown, {1, 1, 1, 1, 1}, Blue, ""));
  level.Put("_Coverage", Coverage(3));
  level.Put("_Coverage2", Coverage(2));
  level.ClearPatterns();
}

// The disco ball on the torches holds a boulder with the ring.
LEVEL(TheLastDiscoBall, .spins = 5, .gems = 4, .features = "hasBalloons hasTorches hasCoconuts",
      .stars = {500000, 2000000, 4000000}) {
  LanternMix(level, {1, 1, 1, 1, 0, 0});
  // The boulder is the only entry, so its weight has no rival. The ring is two steps away: first
  // the ball has to open, then the boulder.
  level.Mix("CoconutMix").Add(Barrel().Name("Boulder").Ringed().Weight(2));
  level.Torches({{{2, 4}}, {{3, 5}}, {{3, 3}}, {{4, 4}}});
  level.Picture({".......",
                 ".......",
                 "...d...",
                 ".......",
                 ".......",
                 "#.....#",
                 ".......",
                 "o.....o"},
                {{"o", "_Lanterns", "Lanterns"}, {"d", "_Coconut", DiscoBall("CoconutMix")}, {"#", "_Steel", Steel()}});
  level.GetGem(1, "Ring");
}

LEVEL(RingGather, .spins = 4, .gems = 5, .features = "hasBalloons hasMissingReels hasMakers hasPatternGems",
      .stars = {200000, 1000000, 2000000}) {
  level.MissingReels("Reel_0_6_Large");
  // Each colour has a lantern of weight 1 beside a plain piece of weight 11, so by weight one
  // piece in twelve is a lantern.
  LanternMix(level, {1, 1, 1, 1, 1}).Delay(1).Each({1, 2, 3, 4, 5}, PieceData().Weight(11));
  SupplyLanterns(level, 2);
  // Ring and plain piece weigh 11 each, so by weight half of what the makers give bears a ring.
  AddInColors(level.Mix("Rings").Delay(1), 5, "R*", Ring().Weight(11)).Each({1, 2, 3, 4, 5}, PieceData().Weight(11));
  level.Picture({".M.M.M.",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..o.o.."}, {{"M", "_Makers", Maker("Rings")}, {"o", "_Lanterns", Lantern()}});
  level.EndGame().Mix("Rings").Delay(-1);
  level.GetGem(15, "Ring");
}
