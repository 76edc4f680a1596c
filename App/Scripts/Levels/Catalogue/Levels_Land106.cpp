// The jungle: vines, torches, gift boxes and butterflies.
#include "App/Scripts/Levels/Recipes.h"

// Each level body puts pieces on squares or named patterns, fills mixes from which gifts, makers
// and entries draw, and ends with its goal. The parts find each other by name alone, so the text
// in a piece, an entry and a mix has to agree letter for letter. Butterflies come by two ways: an
// entry that swaps them in on random spots, or makers that give them out. The helpers at the top
// wrap both ways, and a delay of -1 shuts a mix or a driver off, which several levels use in the
// end game.
MODULE(Levels_Land106)

namespace {

// The gift holds only the name of a mix, so what it leaves is decided by whatever the level adds
// under that name. Extra hits are 0 unless the level asks for more.
PieceData Gift(const std::string& mix, int extraHits = 0) { return GiftBox(mix, "Nature", extraHits).IsGemSpawner(); }
// Takes the name of a mix too, so the kind of butterfly can change without touching the maker.
PieceData ButterflyMaker(const std::string& mix) { return FlippedMaker(mix, "JungleFlippedMaker"); }

// Every other move, a piece of "WingedGems" takes the place of one that passes the filter. Returns the driver.
MixData PlaceWinged(Level& level, Place places, Node filter) {
  // The entry does nothing by itself: the driver below calls it by this name. It also only names
  // "WingedGems", so a level that uses this helper has to fill that mix.
  level.Entry("placeOneWinged", places, "WingedGems").Filter(filter);
  // The cooldown of 1 after each event is what makes it every other move. The driver is returned
  // so that a level can still change its start, as GenerousGifts does.
  return level.Mix("EventDriver").Delay(-1).Event(GetGem(PieceData()).Patterns("placeOneWinged").Cooldown(1));
}

// A gift that leaves a maker of butterflies. While one of them flies, which its marker tells, the maker rests.
void ButterflyNest(Level& level, const std::string& side, Place place, const std::string& marker) {
  // The side keeps the mixes of several nests apart: "Left" gives "LeftWingedGems" and
  // "LeftMakerMix". Two nests with the same side on one level would share their mixes.
  const std::string butterflies = side + "WingedGems", maker = side + "MakerMix";
  // The mix is ready at delay 0, and as soon as more than 0 pieces with the marker are on the
  // board the delay becomes 1. Each nest needs a marker of its own, or the butterflies of one
  // would hold back another.
  AddInColors(level.Mix(butterflies).Delay(0), 4, "Winged Gem *", Wings().Icon(marker))
      .Event(Population("greater", 0, PieceData().Icon(marker)).NewDelay(1));
  // This is the middle of a chain of names: the gift draws from this mix, gets the maker, and the
  // maker draws from the butterflies.
  level.Mix(maker).Delay(0).Add(ButterflyMaker(butterflies).Name("Maker"));
  level.Put(place, Gift(maker));
  // Shuts off the butterflies and not the maker mix, so a maker that already stands on the board
  // has nothing more to give in the end game.
  level.EndGame().Mix(butterflies).Delay(-1);
}

// Only pieces that are mobile and in movement group 0 count, so the goal goes by how a piece moves
// and not by its color or icon. It works for butterflies of any mix.
void RescueButterflies(Level& level, int count) {
  const PieceData flying = PieceData().HasSpecials(Specials::Mobile).With("movementGroup", 0);
  level.GetGem(count, "Butterfly").Filter(flying).Verb("Rescue");
}

}  // namespace

// The coverage lies under the vines.
LEVEL(SwayingVines, .spins = 3, .gems = 4, .features = "hasCoverage hasVines", .stars = {150000, 850000, 1700000}) {
  // The rows of a picture count from the top and the letters from the left, both from 0, so the
  // first v is at {2, 1}. The legend gives the eight squares a name as well as their vines.
  level.Picture({".......",
                 "..v..v.",
                 "..v..v.",
                 ".v..v..",
                 ".v..v.."}, {{"v", "_Vines", Vines()}});
  // Uses the name from the picture, so the coverage follows when a v is moved there.
  level.Put("_Vines", Coverage(2));
  level.ClearPatterns();
}

// Two rows of stones and vines in a checkerboard cross the board, five of each.
LEVEL(JungleWall, .spins = 6, .gems = 4, .features = "hasStones hasVines hasMissingSquares hasMissingReels",
      .stars = {200000, 900000, 1800000}) {
  // The # has a name but no piece in the legend. It only marks the corners, and they become holes
  // through the call for missing squares below.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 ".......",
                 ".ovovo.",
                 ".vovov.",
                 ".......",
                 "#.....#"}, {{"v", "_Vines", Vines()}, {"o", "_Stones", Rock(1)}, {"#", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // This goal takes a kind and no number, so it needs no change when vines are added to the
  // picture or taken away.
  level.GemsRemain("Vine");
}

// The Regular board is six columns wide, as the six-letter rows of SecretGrotto show. Columns
// therefore end at 5 here and not at 6.
LEVEL(TroublesomeTorches, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasTorches",
      .stars = {50000, 500000, 1000000}) {
  level.Torches({{{0, 6}, 1}, {{2, 3}, 1}, {{3, 3}, 2}, {{5, 0}, 2}});
  level.GemsRemain("Torch");
}

// Four torches stand among vines. Only the torches are the goal, so the vines are there to hinder.
LEVEL(EntangledTorches, .spins = 2, .gems = 4, .features = "hasTorches hasVines", .stars = {100000, 750000, 1500000}) {
  level.Torches({{{0, 0}, 1}, {{3, 3}, 1}, {{3, 4}, 2}, {{6, 7}, 2}});
  level.Put("_Vines", Vines());
  level.GemsRemain("Torch");
}

LEVEL(ClearTheDebris, .spins = 6, .gems = 4, .features = "hasTorches hasVines hasStones",
      .stars = {75000, 1000000, 2000000}) {
  level.Torches({{{5, 3}, 1}, {{2, 4}, 1}, {{1, 6}, 2}, {{5, 7}, 2}});
  level.Put("_Vines", Vines());
  // Zero is set outright, so these stones do not depend on what Rock gives by default.
  level.Put("_Stones", Rock().ExtraHits(0));
  level.GemsRemain("Torch");
}

// The two chests start in the top row, with torches on a diagonal below them and vines near the
// bottom. Torches and vines are obstacles only, as the goal asks for chests.
LEVEL(ChestHolders, .spins = 6, .gems = 4, .features = "hasTorches hasVines hasChests",
      .stars = {150000, 2500000, 5000000}) {
  level.MissingSquares("_Missing");
  level.SpreadSpeed("Vines", {1, 0});
  // The first and last torch stand in the corners {0, 0} and {6, 7}. The picture cuts away the
  // other two corners, so a torch must not be moved there.
  level.Torches({{{0, 0}, 1}, {{2, 3}, 1}, {{4, 5}, 2}, {{6, 7}, 2}});
  level.Picture({"..C.C.#",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "v.....v",
                 "Gv...v.",
                 "#......"},
                {{"v", "_Vines", Vines()}, {"C", "_Treasure", Chest()}, {"G", "_Generators", VineGenerator()},
                 {"#", "_Missing"}});
  level.GemsRemain("Chest");
}

// The goal is the coverage in the shape of a tower. The vines grow inside it, and all four torches
// stand on covered squares.
LEVEL(VerdantTower, .spins = 3, .gems = 3, .features = "hasTorches hasVines hasVineGenerators hasCoverage",
      .stars = {600000, 1000000, 2000000}) {
  level.MissingReels("Reel_3_Large");
  level.MissingSquares("_Missing");
  level.SpreadSpeed("Vines", {1, 0, 1});
  level.Torches({{{2, 1}, 1}, {{4, 1}, 1}, {{2, 6}, 2}, {{4, 6}, 2}});
  // A legend key may hold several letters: "+v" takes in both the + and the v squares. The three v
  // squares thus get a vine and coverage, and a new v is covered without further work.
  level.Picture({"#.....#",
                 "#.+.+.#",
                 "#.+++.#",
                 "..+v+..",
                 "..+v+..",
                 "..+v+..",
                 "..+.+.."}, {{"v", "_Vines", Vines()}, {"+v", "_Coverage", Coverage(1)}, {"#", "_Missing"}});
  // The generator stands in the middle column under the vines, outside the coverage.
  level.Put({3, 7}, VineGenerator());
  level.ClearPatterns();
}

// The only oranges on the board are butterflies. They count once they have lost their wings.
LEVEL(FlutteringGems, .spins = 4, .gems = 5, .features = "hasWingedGems hasOrangeGems",
      .stars = {100000, 1500000, 3000000}) {
  level.Supply("placeOneWinged", "PatternSet_RandomSpot_Bottom", "WingedGems", 0);
  // The supply above draws from this mix by name. Its one entry is orange, so no other color of
  // butterfly can come from it.
  level.Mix("WingedGems").Delay(0).Add(Wings().Color(Orange).Name("Winged Gem Orange"));
  level.AddToReelPieceMix().Add(Gem(Orange).Name("Orange").Weight(11));
  level.GetGem(3, "Orange").Filter(Gem(Orange).CancelSpecials(0));
}

// The butterflies carry bursts, half of the eight entries along a row and half over an area, to
// help with the torches.
LEVEL(Illumination, .spins = 2, .gems = 4, .features = "hasTorches hasVines hasStones",
      .stars = {25000, 900000, 1800000}) {
  level.Supply("placeOneWinged", "PatternSet_RandomSpot_Bottom", "WingedGems", 0);
  level.Mix("WingedGems")
      .Delay(0)
      .Each({1, 2, 3, 4}, Wings().Bursting(Specials::HorizontalSplash).Name("Horizontal "))
      .Each({1, 2, 3, 4}, Wings().Bursting(Specials::AreaSplash).Name("Area "));
  // The gifts below draw from this mix, so each opened gift leaves another obstacle, a barrel with
  // one extra hit.
  level.Mix("Boulders").Delay(0).Add(Barrel().ExtraHits(1).Name("Boulder"));
  level.Torches({{{1, 1}, 1}, {{5, 1}, 1}, {{1, 5}, 2}, {{5, 5}, 2}});
  level.Put("_Gifts", Gift("Boulders", 2));
  level.GemsRemain("Torch");
}

// A torch sits on each nest, and the butterflies get out only when all three burn.
LEVEL(TerribleThicket, .spins = 6, .gems = 4,
      .features = "hasMissingSquares hasVines hasTorches hasGiftBoxes hasWingedGems",
      .stars = {600000, 2500000, 5000000}) {
  // The vines stand in columns 0, 2, 4 and 6, between the columns of the three nests.
  level.Picture({"#.....#",
                 ".......",
                 ".......",
                 "v.v.v.v"}, {{"v", "_Vines", Vines()}, {"#", "_MissingSquares"}});
  level.MissingSquares("_MissingSquares");
  level.SpreadSpeed("Vines", {1, 0});
  level.Torches({{{1, 6}, 2}, {{3, 6}, 2}, {{5, 6}, 2}});
  // Each nest gets its own side and its own icon, so that each counts and rests for its own
  // butterflies only.
  ButterflyNest(level, "Left", {1, 7}, "Icon_Blank1");
  ButterflyNest(level, "Center", {3, 7}, "Icon_Blank2");
  ButterflyNest(level, "Right", {5, 7}, "Icon_Blank3");
  RescueButterflies(level, 3);
}

// The gifts leave orange vines, which only wilds and waves remove.
LEVEL(SecretGrotto, .board = Board::Regular, .spins = 6, .gems = 4,
      .features = "hasMissingSquares hasVines hasTorches hasGiftBoxes hasWingedGems hasOrangeGems",
      .stars = {300000, 1250000, 2500000}) {
  // The o has no piece here, only a name. The gifts are put on those six squares further down, by
  // the same name.
  level.Picture({"#....#",
                 "......",
                 "......",
                 ".o..o.",
                 "oo..oo",
                 "......",
                 "#....#"}, {{"o", "_Gifts"}, {"#", "_MissingSquares"}});
  level.MissingSquares("_MissingSquares");
  level.SpreadSpeed("Vines", {1, 0});
  PlaceWinged(level, "PatternSet_RandomSpot_Bottom_NoSides", {With(0)});
  // The two kinds of butterfly are the two remedies for the orange vines: one wild, and four
  // colored ones that burst over an area. Without this mix the player would get neither from the
  // butterflies.
  MixData winged = level.Mix("WingedGems").Delay(0).Add(Wings().Color(Wild).Name("Winged Gem Wild").Weight(2));
  AddInColors(winged, 4, "Winged Gem * Area", Wings().Bursting(Specials::AreaSplash));
  level.Mix("VineMix").Delay(0).Add(Vines().Color(Orange).Name("Vines"));
  level.Torches({{{0, 3}, 2}, {{5, 3}, 2}});
  level.Put("_Gifts", Gift("VineMix", 1));
  // The mix is shut off, so the driver, which goes on, finds no butterfly to place in the end
  // game.
  level.EndGame().Mix("WingedGems").Delay(-1);
  level.GemsRemain("Torch");
}

// All vines come out of flying gifts, and so do up to three generators.
LEVEL(GenerousGifts, .board = Board::Regular, .spins = 3, .gems = 4,
      .features = "hasVines hasVineGenerators hasGiftBoxes hasWingedGems", .stars = {100000, 300000, 600000}) {
  // The driver has one event, so the list has one cooldown. At 0 the first gift does not have to
  // wait.
  PlaceWinged(level, "PatternSet_RandomSpot_Bottom", With(0).Retry()).Cooldowns({0});
  // The event at the end caps the generators. With two on the board, 2 is not greater than 2 and
  // the mix stays open; with three it gets the delay -1 and closes.
  MixData generators = level.Mix("VineGeneratorMix").Delay(0).Add(VineGenerator().Name("Vine Generator").Weight(4));
  AddInColors(generators, 4, "* Vines", Vines())
      .Event(Population("greater", 2, With(Specials::VineGenerator)).NewDelay(-1));
  // The same vines without a generator or a cap. The gifts name both mixes, so they still have
  // vines to give when the other one is closed.
  AddInColors(level.Mix("VineMix").Delay(0), 4, "* Vines", Vines());
  const PieceData gift = Winged(Specials::Stone).SkinVariant("Nature").SpawnTypes({"VineGeneratorMix", "VineMix"});
  level.Mix("WingedGems").Delay(0).Add(gift.Name("Winged Gifts"));
  level.EndGame().Mix("WingedGems").Delay(-1);
  level.GetGem(15, "Vine");
}

// Two makers in the bottom corners send out the butterflies to be rescued, while gifts and a
// generator add vines.
LEVEL(ThroughTheGreen, .spins = 5, .gems = 4,
      .features = "hasTorches hasVines hasWingedGems hasMissingSquares hasVineGenerators hasMissingReels",
      .stars = {300000, 850000, 1700000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // Both makers draw from this one mix. There is no marker and no resting as in ButterflyNest.
  level.Mix("WingedGems").Delay(0).Each({1, 2, 3, 4}, Wings().Name("Winged Gem "));
  // Four of the eight entries are plain gems, so an opened gift does not have to leave a vine.
  level.Mix("VineMix").Delay(0).Each({1, 2, 3, 4}, Vines().Name("Vines ")).Each({1, 2, 3, 4}, PieceData().Name("Gem"));
  level.Torches({{{0, 3}, 1}, {{6, 3}, 1}});
  level.Put({3, 3}, VineGenerator());
  level.Put("Corners_Bottom_Large", ButterflyMaker("WingedGems"));
  level.Picture({"##...##",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "..o.o..",
                 ".......",
                 "...#..."}, {{"o", "_Gifts", Gift("VineMix", 1)}, {"#", "_Missing"}});
  level.EndGame().Mix("WingedGems").Delay(-1);
  RescueButterflies(level, 2);
}

// Side paths

// The outer butterflies must be rescued before they fly into the gem eaters.
LEVEL(PathOfBoxes, .spins = 3, .gems = 3,
      .features = "hasMissingReels hasMissingSquares hasWingedGems hasMakers hasGiftBoxes hasGemEaters",
      .stars = {200000, 1000000, 2000000}) {
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  ButterflyNest(level, "Left", {1, 7}, "Icon_Blank1");
  ButterflyNest(level, "Center", {3, 7}, "Icon_Blank2");
  ButterflyNest(level, "Right", {5, 7}, "Icon_Blank3");
  // The eaters stand in columns 1 and 5, straight above the outer nests. Column 3 has none, so the
  // way of the center butterflies is clear of them.
  level.Picture({"#.....#",
                 ".......",
                 ".E...E.",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 "#.....#"}, {{"E", "_Eaters", Eater()}, {"#", "_Missing"}});
  RescueButterflies(level, 6);
}

// The chests fly upwards until a wave takes their wings.
LEVEL(BlockedButterflies, .spins = 7, .gems = 4,
      .features = "hasVines hasTorches hasGiftBoxes hasWingedGems hasMissingReels hasChests",
      .stars = {700000, 2500000, 5000000}) {
  level.MissingReels("Reel_0_6_Large");
  PlaceWinged(level, "PatternSet_BlockedButterflies", {With(0)});
  // Immunity to splashes is added to the specials of the winged chest and does not replace them.
  const PieceData chest = Winged(Specials::Treasure_Winged).AugmentSpecials(Specials::SplashImmune);
  level.Mix("WingedGems").Delay(0).Add(chest.With("wingVariant", "Dragonfly").Name("WingedChest"));
  level.Mix("VineMix").Delay(0).Each({1, 2, 3, 4}, Vines().Name("Vines "));
  // The bursts are the waves that the chests wait for. The last call adds the four colors once
  // more as plain gems, so a gift may also leave one without a burst.
  AddInColors(level.Mix("BurstMix").Delay(0), 4, "*HBurst", With(Specials::HorizontalSplash).Weight(2))
      .Each({1, 2, 3, 4});
  level.Torches({{{0, 7}, 2}, {{6, 7}, 2}});
  // The four outer gifts hold the helpful bursts, the two inner ones vines, and those take an
  // extra hit.
  level.Picture({".......",
                 ".......",
                 "o.....o",
                 "..O.O..",
                 "o.....o"}, {{"o", "_Gifts1", Gift("BurstMix")}, {"O", "_Gifts2", Gift("VineMix", 1)}});
  // Here the driver itself is stopped and not the mix, which also ends the placing of new chests.
  level.EndGame().Mix("EventDriver").Delay(-1);
  level.GetGem(2, "Chest");
}
