// The night sky: starstones, joined arc by arc by steel glass, dark gems and lava.
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Starstones.h"

// Sets up boards level by level: squares get pattern names, pieces are put on those names, mixes
// decide what falls or is dealt, and the last call of a body sets its goal. Pattern and mix names
// tie the calls together, so a renamed one has to change wherever it is used. The two helpers keep
// the dark gem levels in step with their end game, whose mixes are set separately through
// level.EndGame(). Squares are written {column, row} and counted from the top left.
MODULE(Levels_Land111)

namespace {

// Makers and their mix "DarkGems", which dries up in the end game.
MixData DarkMakers(Level& level, Place place) {
  // The maker only names its mix here. The mix is still empty when this returns, so the caller has
  // to add the gems through the result, as DarkMatter does with two rounds of AddInColors.
  level.Put(place, Maker("DarkGems"));
  // The end game has its own entry under the same name. Both must say "DarkGems", or the makers
  // would go on giving gems after the last spin.
  level.EndGame().Mix("DarkGems").Delay(-1);
  // The normal mix is what goes back to the caller, so the gems added to the result never land in
  // the end game's entry.
  return level.Mix("DarkGems").Delay(0);
}

// Gives the end game's board mix one entry per colour under the names the levels use for falling
// dark gems, but with no dark piece attached. The star stands for the colour, so 4 colours give
// "Dark Blue" and three more. The count has to equal the level's .gems, and the level's own dark
// entries have to follow the "Dark *" form for the names to meet.
void NoDarkGemsInTheEndGame(Level& level, int colors) {
  AddInColors(level.EndGame().BoardPieceMix(), colors, "Dark *");
}

}  // namespace

// A Regular board is drawn six columns wide and the default one seven, so the columns here end at
// 5. The .stars marks rise, and the third is twice the second, here 1250000 and 2500000; the other
// levels keep to that ratio too.
LEVEL(StarsAndStones, .board = Board::Regular, .spins = 6, .gems = 4, .features = "hasLinks hasStones",
      .stars = {500000, 1250000, 2500000}) {
  level.Put("_Stones", Rock(1));
  PutStarstones(level, {Red, Green, Purple}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(Astrometry, .spins = 3, .gems = 5, .features = "hasLinks hasCrates", .stars = {100000, 500000, 1000000}) {
  // The first string is row 0. A legend entry with a piece fills its squares at once, while
  // "_Blue" and "_Purple" only name theirs for the call below. The blue pair at {1, 2} and {3, 2}
  // has one crate between the two and one under each; the purple pair at {3, 5} and {5, 5} has one
  // between and one above each.
  level.Picture({".......",
                 ".......",
                 ".bxb...",
                 ".x.x...",
                 "...x.x.",
                 "...pxp."}, {{"x", "_Crates", Crate()}, {"b", "_Blue"}, {"p", "_Purple"}});
  PutStarstones(level, {Blue, Purple}, "* Link");
  ConnectJailedStarstones(level);
}

LEVEL(SkyWatch, .spins = 4, .gems = 4, .features = "hasLinks hasMissingSquares", .stars = {750000, 1250000, 2500000}) {
  level.MissingSquares("_Missing");
  PutJailedStarstones(level, {Blue, Green, Purple}, "* Link");
  ConnectJailedStarstones(level);
}

// The three pairs stand in column 3, red in rows 1 and 2, blue in 3 and 4, purple in 5 and 6, and
// that is the column whose reel is missing.
LEVEL(StaffOfStars, .spins = 2, .gems = 4, .features = "hasLinks hasMissingReels",
      .stars = {300000, 4500000, 9000000}) {
  level.Picture({".......",
                 "...r...",
                 "...r...",
                 "...b...",
                 "...b...",
                 "...p...",
                 "...p..."}, {{"b", "_LinksB"}, {"p", "_LinksP"}, {"r", "_LinkR"}});
  level.MissingReels("Reel_3_Large");
  // These patterns are not named after a full colour, so each pair is placed by its own call
  // instead of by PutStarstones. Red alone goes through the jailed form.
  level.Starstones("Blue Link", Blue, "_LinksB");
  level.Starstones("Purple Link", Purple, "_LinksP");
  level.JailedStarstones("Red Link", Red, "_LinkR");
  ConnectJailedStarstones(level);
}

LEVEL(GoldAndGlass, .spins = 4, .gems = 3,
      .features = "hasLockedGifts hasStones hasSteel hasSteelGlass hasMissingReels",
      .stars = {100000, 1500000, 3000000}) {
  level.Picture({"..C.C..",
                 ".......",
                 "..=.=..",
                 ".==.==.",
                 "..o.o..",
                 ".......",
                 ".o...o."}, {{"C", "_Chests", Chest()}, {"o", "_Stone", Rock(2)}, {"=", "_Glass"}});
  // The "=" entry in the legend carries no piece, so without this call the six marked squares
  // would stay ordinary.
  level.SteelGlass("_Glass");
  level.MissingReels("Reel_3_Large");
  level.Put({3, 1}, Steel());
  // The number has to match the chests drawn: the picture has two, at {2, 0} and {4, 0}, and no
  // mix in this level adds more.
  level.GetGem(2, "Chest");
}

LEVEL(Lucent, .board = Board::Normal, .spins = 3, .gems = 4, .features = "hasLinks hasSteelGlass",
      .stars = {75000, 750000, 1500000}) {
  level.SteelGlass("_Glass");
  PutStarstones(level, {Blue, Green, Purple}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(CrystalNebula, .board = Board::Normal, .spins = 3, .gems = 4, .features = "hasLinks hasSteelGlass",
      .stars = {50000, 300000, 600000}) {
  level.SteelGlass("_Glass");
  PutStarstones(level, {Red, Green, Purple}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(Astronomy, .spins = 2, .gems = 3, .features = "hasLinks hasSteelGlass hasMissingReels hasMissingSquares",
      .stars = {100000, 1000000, 2000000}) {
  level.SteelGlass("_Glass");
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  PutStarstones(level, {Blue, Green, Purple}, "* Link");
  level.GemsRemain("Starstone");
}

// The only yellow gems that fall are bombs.
LEVEL(StellarExplosion, .spins = 4, .gems = 3, .features = "hasLinks hasSteelGlass hasBombs hasMissingSquares",
      .stars = {1000000, 2000000, 4000000}) {
  // The glass closes around the three starstones at {3, 3}, {2, 4} and {4, 4}. Moving one of them
  // means moving the glass next to it as well.
  level.Picture({"#.....#",
                 ".......",
                 "...=...",
                 "..=y=..",
                 ".=y.y=.",
                 "..=.=..",
                 ".......",
                 "#.....#"}, {{"#", "_Missing"}, {"=", "_Glass"}, {"y", "_Yellow"}});
  level.SteelGlass("_Glass");
  level.MissingSquares("_Missing");
  // Yellow is the last of the five colours and lies beyond this level's .gems of 3, so it reaches
  // the board only through what is added here. The slots need their own entry on the next line,
  // with the same weight of 11, because the board and the reels draw from separate mixes.
  level.AddToBoardPieceMix().Add(Bomb(10).Color(Yellow).Name("Bomb5").Weight(11));
  level.AddToReelPieceMix().Add(Gem(Yellow).Name("Yellow").Weight(11));
  PutStarstones(level, {Yellow}, "* Link");
  level.GemsRemain("Starstone");
}

LEVEL(DarkNebula, .spins = 5, .gems = 4, .features = "hasDarkGems hasMissingReels hasMissingSquares",
      .stars = {10000, 700000, 1400000}) {
  level.MissingReels("Reel_0_6_Large");
  level.MissingSquares("_Missing");
  level.Put("_DarkGems", DarkCloud());
  level.GemsRemain("Dark Gem");
}

// The chests fall on two starstones that only a wave across the gap connects.
LEVEL(SkyGold, .spins = 5, .gems = 4, .features = "hasDarkGems hasMissingReels hasMissingSquares hasChests",
      .stars = {100000, 750000, 1500000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 "g.....p",
                 ".g...p.",
                 ".......",
                 ".......",
                 ".dd.dd."}, {{"g", "_Green"}, {"p", "_Purple"}, {"d", "_DarkGems"}});
  level.MissingReels("Reel_3_Large");
  // Column 3 goes completely, which leaves two halves of three columns. The green pair lies in the
  // left half and the purple pair in the right, while the blue pair in the bottom corners has one
  // starstone on each side.
  level.MissingSquares("Column_3_Large");
  level.Placement(DarkCloud().Bursting(Specials::HorizontalSplash).MatchFlags(15).AnyOneMatchFlag(), {5, 3, 3, 3, 3});
  level.Starstones("Blue Link", Blue, "Corners_Bottom_Large");
  PutStarstones(level, {Green, Purple}, "* Link");
  // The picture only names the four squares in row 7, and the pieces come from here. Their
  // horizontal burst is what can carry a hit along the row and over the missing column.
  level.Put("_DarkGems", DarkCloud().Bursting(Specials::HorizontalSplash));
  level.Put("Corners_Top_Large", Chest());
  level.GetGem(2, "Chest");
}

// The board begins without blue gems, and all that fall are dark.
LEVEL(AzureAsterism, .board = Board::Regular, .spins = 3, .gems = 4,
      .features = "hasDarkGems hasMissingReels hasMissingSquares", .stars = {200000, 650000, 1300000}) {
  // BoardPieceMix spells out the whole mix, unlike AddToBoardPieceMix, which adds to the standard
  // gems. Blue is therefore present only as "Dark Blue", and the other three colours have to be
  // listed or they would not fall at all.
  level.BoardPieceMix().Add(DarkCloud().Color(Blue).Name("Dark Blue")).Each({Green, Purple, Red});
  // The opening fill needs a mix of its own, because drawing it from the board mix would put dark
  // blue gems on the board from the start. Blue is left out of the list for the same reason.
  level.Mix("BasicGems").Delay(0).Each({Green, Purple, Red});
  level.Put("Fill_Bottom_7", "BasicGems").Filter(With(Specials::SappedGem));
  PutJailedStarstones(level, {Blue}, "* Link");
  NoDarkGemsInTheEndGame(level, 4);
  ConnectJailedStarstones(level);
}

// The coverage lies under the dark gems.
LEVEL(MolecularCloud, .board = Board::Regular, .spins = 3, .gems = 4,
      .features = "hasDarkGems hasMissingReels hasMissingSquares hasCoverage", .stars = {50000, 1000000, 2000000}) {
  level.MissingReels("Reel_0_5");
  level.MissingSquares("_Missing");
  PutJailedStarstones(level, {Blue, Green}, "* Link");
  level.Picture({"#....#",
                 "......",
                 "..dd..",
                 "b.dd.g",
                 "b.dd.g",
                 "......",
                 "#....#"}, {{"d", "_Dark", DarkCloud()}, {"#", "_Missing"}, {"b", "_Blue"}, {"g", "_Green"}});
  // The coverage goes on the same pattern as the dark gems, the six squares in columns 2 and 3 of
  // rows 2 to 4. Using one name for both keeps them aligned when the picture is changed.
  level.Put("_Dark", Coverage(2));
  level.ClearPatterns();
}

LEVEL(DarkMatter, .spins = 3, .gems = 5, .features = "hasDarkGems hasMakers hasMissingReels hasMissingSquares",
      .stars = {150000, 600000, 1200000}) {
  level.MissingReels("Reel_0_1_Large");
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Red}, "* Link");
  // The maker sits at {1, 0}, on top of the column of dark gems in rows 1 to 7. AddInColors hands
  // back the mix it filled, so the next line adds to the same one: five gems named like "Dark
  // Blue" and five named like "Dark Blue H". The suffix keeps the two sets apart.
  MixData dark = AddInColors(DarkMakers(level, {1, 0}), 5, "Dark *", DarkCloud());
  AddInColors(dark, 5, "Dark * H", DarkCloud().Bursting(Specials::HorizontalSplash).Weight(2));
  level.Picture({"#......",
                 "#d.....",
                 "#d.b.b.",
                 "#d.....",
                 "#d.....",
                 "#dr.r..",
                 "#d.....",
                 "#d....."}, {{"d", "_Dark", DarkCloud()}, {"#", "_Missing"}, {"b", "_Blue"}, {"r", "_Red"}});
  level.GemsRemain("Starstone").Filter({With(Specials::Link)});
}

LEVEL(MoltenStar, .spins = 6, .gems = 5, .features = "hasLava hasStones", .stars = {300000, 1000000, 2000000}) {
  level.Picture({".......",
                 ".......",
                 "...o...",
                 ".o~~~o.",
                 "..~~~..",
                 "..o~o.."}, {{"~", "_Lava", Lava()}, {"o", "_Stone", Rock(2)}});
  level.GemsRemain("Lava.singular");
}

LEVEL(CharredEdges, .board = Board::Regular, .spins = 2, .gems = 4, .features = "hasLava hasLinks hasStones",
      .stars = {200000, 450000, 900000}) {
  // These are the two middle squares of the bottom row: a Regular board has columns 0 to 5 and
  // rows 0 to 6. The corners beside them are left to the starstones.
  level.Pattern("_Lava", {{2, 6}, {3, 6}});
  level.Starstones("Blue Link", Blue, "Corners_Left");
  level.Starstones("Green Link", Green, "Corners_Right");
  level.Put("_Lava", Lava());
  level.GemsRemain("Starstone");
}

LEVEL(Sunset, .spins = 4, .gems = 5, .features = "hasLava hasLinks hasStones", .stars = {50000, 1000000, 2000000}) {
  level.Picture({".......",
                 ".b...g.",
                 "b.....g",
                 ".......",
                 "p.~~~.r",
                 "p.~.~.r",
                 "..~~~.."}, {{"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}, {"r", "_Red"}, {"~", "_Lava"}});
  PutStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  level.Put("_Lava", Lava());
  // The eight lava squares form a ring around {3, 5}, and this rock fills the hole in the middle.
  // If the lava in the picture is moved, this square has to move with it.
  level.Put({3, 5}, Rock(2));
  level.GemsRemain("Lava.singular");
}

LEVEL(BlazingChests, .spins = 5, .gems = 4, .features = "hasLava hasLinks hasStones hasChests hasMissingReels",
      .stars = {400000, 4000000, 8000000}) {
  level.MissingReels("Reel_0_6_Large");
  // The multiply form changes the weight of an entry the reels already have, so the piece is blank
  // and only its name counts. A weight of 2 doubles the share of "Wild" relative to the other
  // gems.
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(2));
  PutStarstones(level, {Green, Purple}, "* Link");
  // The pattern name says only where the pair goes. Its colour comes from the second argument, so
  // blue starstones can stand on "_Red", but PutStarstones, which goes by the colour, could not
  // place them there.
  level.Starstones("Blue Link", Blue, "_Red");
  level.Put("_Lava", Lava());
  level.Put("_Stones", Rock(2));
  level.Put("_Chests", Chest());
  level.GemsRemain("Chest");
}

LEVEL(Conflagrate, .spins = 2, .gems = 3, .features = "hasLava hasLinks hasStones hasMissingSquares",
      .stars = {200000, 7000000, 14000000}) {
  level.MissingSquares("_Missing");
  PutStarstones(level, {Blue, Green, Purple}, "* Link");
  level.Put("_Lava", Lava());
  level.Put("_Stones", Rock(3));
  level.GemsRemain("Starstone");
}

LEVEL(Shadowflame, .spins = 3, .gems = 4, .features = "hasDarkGems hasSteelGlass hasLava hasCoverage",
      .stars = {100000, 600000, 1200000}) {
  level.SteelGlass("Row_4_5_Large");
  level.Put("_Dark", DarkCloud());
  level.Put("_Pattern", Coverage(2));
  level.Put("_Lava", Lava());
  level.ClearPatterns();
}

LEVEL(FallingShadows, .spins = 2, .gems = 3, .features = "hasLinks hasSteelGlass hasDarkGems",
      .stars = {100000, 1600000, 3200000}) {
  level.SteelGlass("_Glass");
  // These three dark entries join the standard gems, each with a weight of 4.5. The call for the
  // end game further down repeats both the count of 3 and the name form, and the two lines have to
  // be changed together.
  AddInColors(level.AddToBoardPieceMix(), 3, "Dark *", DarkCloud().Weight(4.5));
  PutJailedStarstones(level, {Blue}, "* Link");
  NoDarkGemsInTheEndGame(level, 3);
  ConnectJailedStarstones(level);
}

LEVEL(Sunspot, .board = Board::Regular, .spins = 6, .gems = 3,
      .features = "hasDarkGems hasMakers hasLinks hasMissingReels hasMissingSquares hasSteelGlass",
      .stars = {100000, 575000, 1150000}) {
  level.MissingReels("Reel_1_4");
  level.MissingSquares("_Missing");
  level.SteelGlass("Row_2");
  PutStarstones(level, {Green, Purple}, "* Link");
  // The makers' squares are named here and drawn in the picture below, at {1, 0} and {4, 0}. Its
  // "M" entry has no piece, since DarkMakers puts them. A dark gem lies right under each, and both
  // columns are without reels.
  AddInColors(DarkMakers(level, "_Makers"), 3, "Dark *", DarkCloud());
  level.Picture({".M..M.",
                 ".d..d.",
                 "......",
                 "g.g...",
                 "...p.p",
                 "......",
                 "#.~~.#"},
                {{"d", "_Dark", DarkCloud()}, {"~", "_Lava", Lava()}, {"#", "_Missing"}, {"g", "_Green"},
                 {"p", "_Purple"}, {"M", "_Makers"}});
  level.GemsRemain("Starstone");
}

// Dark bursts fall among the gems, but the board begins without them.
LEVEL(SkyBlaze, .spins = 5, .gems = 5, .features = "hasLinks hasDarkGems hasLava",
      .stars = {100000, 1900000, 3800000}) {
  // Being const, this piece stays the same through the loop, and each turn derives its own
  // coloured, named and weighted version from it.
  const PieceData burst = DarkCloud().Bursting(Specials::VerticalSplash);
  MixData falling = level.AddToBoardPieceMix();
  for (int color = Blue; color <= Yellow; ++color) {
    // Blue, the colour of the starstones, gets 4 and each of the other four gets 2.5. The dark
    // gems thus add 4 + 4 x 2.5 = 14 to the board mix. The names follow "Dark *" so that the end
    // game call below reaches the same entries.
    falling.Add(burst.Color(color).Name(WithColor("Dark *", color)).Weight(color == Blue ? 4 : 2.5));
  }
  level.Mix("BasicGems").Delay(0).Each({1, 2, 3, 4, 5});
  PutJailedStarstones(level, {Blue}, "* Link");
  level.Put("Fill_Bottom_8_Large", "BasicGems").Filter(With(Specials::SappedGem | Specials::VerticalSplash));
  level.Put("_Lava", Lava());
  NoDarkGemsInTheEndGame(level, 5);
  ConnectJailedStarstones(level);
}

LEVEL(CelestialFlare, .spins = 5, .gems = 4, .features = "hasLinks hasLava hasSteelGlass hasMissingSquares",
      .stars = {75000, 250000, 500000}) {
  level.SteelGlass("_Glass");
  level.MissingSquares("_Missing");
  PutStarstones(level, {Purple, Red}, "* Link");
  level.Put("_Lava", Lava());
  level.GemsRemain("Starstone");
}

LEVEL(SpiralGalaxy, .spins = 6, .gems = 4, .features = "hasLinks hasLava hasSteelGlass hasDarkGems",
      .stars = {75000, 800000, 1600000}) {
  // A half turn maps the picture onto itself with the colours exchanged: purple at {5, 1}, {6, 2}
  // and {5, 3} answers red at {1, 6}, {0, 5} and {1, 4}. The glass runs in two arcs between the
  // colours, and the lava and dark gems alternate in the middle. An edit on one side needs its
  // counterpart on the other.
  level.Picture({".......",
                 "..===p.",
                 ".=...=p",
                 ".=.~dp.",
                 ".rd~.=.",
                 "r=...=.",
                 ".r===.."}, {{"=", "_Glass"}, {"p", "_Purple"}, {"r", "_Red"}, {"~", "_Lava"}, {"d", "_Dark"}});
  level.SteelGlass("_Glass");
  PutStarstones(level, {Purple, Red}, "* Link");
  level.Put("_Lava", Lava());
  level.Put("_Dark", DarkCloud());
  level.GemsRemain("Starstone");
}

// Side paths

// Most slot gems are bursts.
LEVEL(FireSteps, .spins = 7, .gems = 5, .features = "hasLava hasMissingSquares", .stars = {200000, 600000, 1200000}) {
  level.MissingSquares("_Missing");
  // Both calls reach the same reel mix, so the weights add up: 5 x 11 for the horizontal bursts
  // and 5 x 10 for the vertical ones, 105 in all on top of the plain gems.
  AddInColors(level.AddToReelPieceMix(), 5, "*HBurst", With(Specials::HorizontalSplash).Weight(11));
  AddInColors(level.AddToReelPieceMix(), 5, "*VBurst", With(Specials::VerticalSplash).Weight(10));
  level.Picture({".......",
                 ".......",
                 "......~",
                 ".....~~",
                 "....~~#",
                 "...~~##",
                 "..~~###",
                 ".~~####"}, {{"~", "_Lava", Lava()}, {"#", "_Missing"}});
  level.GemsRemain("Lava.singular");
}

// Each pair of starstones stands in one row, where the makers' bursts can reach both.
LEVEL(Alignment, .spins = 3, .gems = 3, .features = "hasDarkGems hasMakers hasLinks hasMissingReels hasMissingSquares",
      .stars = {400000, 1000000, 2000000}) {
  level.Picture({"##M.M##",
                 "#.....#",
                 "#b...b#",
                 "#.....#",
                 "#g...g#",
                 "#.....#",
                 "#p...p#",
                 "##...##"}, {{"#", "_Missing"}, {"M", "_Makers"}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"}});
  // Reels remain only in columns 2 to 4, while the starstones stand in columns 1 and 5. The makers
  // at {2, 0} and {4, 0} feed two of the columns in between.
  level.MissingReels("Reel_0_1_5_6_Large");
  level.MissingSquares("_Missing");
  PutJailedStarstones(level, {Blue, Green, Purple}, "* Link");
  const PieceData burst = DarkCloud().Bursting(Specials::HorizontalSplash).Weight(2);
  // Every colour gets a bursting dark gem of weight 2 and then a plain gem, so the makers do not
  // give bursts alone. DarkMakers has to run first, as it returns the mix that both calls fill.
  AddInColors(DarkMakers(level, "_Makers"), 3, "Dark *", burst).Each({1, 2, 3});
  ConnectJailedStarstones(level);
}

LEVEL(ThroughTheFire, .spins = 4, .gems = 3, .features = "hasLinks hasLava hasMissingSquares hasSteelGlass hasChests",
      .stars = {100000, 1500000, 3000000}) {
  level.SteelGlass("_Glass");
  level.MissingSquares("Row_3_Large");
  PutStarstones(level, {Blue, Green}, "* Link");
  level.Starstones("Purple Link", Purple, "Corners_Bottom_Large");
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "..~~~..",
                 ".b=.=g.",
                 ".b...g."}, {{"~", "_Lava", Lava()}, {"=", "_Glass"}, {"b", "_Blue"}, {"g", "_Green"}});
  level.Put("Row_0_Large", Chest());
  level.GemsRemain("Chest");
}

// Starstones come in the slots too. One that is played in vain stays on the board with the others.
LEVEL(BurningExpanse, .spins = 4, .gems = 6, .features = "hasLinks hasLava", .stars = {25000, 350000, 700000}) {
  // One piece serves the board, the slots and the mix below. The spawn type is what the population
  // count looks for, so a starstone made without "Link1" would not be counted.
  const PieceData starstone = Gem(Blue).Specials(Specials::Link).SpawnTypes("Link1").SkinVariant("Link1");
  // Once no piece of spawn type "Link1" is left on the board, the event sets the delay to -1, the
  // value that also stops the makers in DarkMakers, and this mix gives no more starstones.
  level.Mix("Link1")
      .Add(starstone.Name("Link"))
      .Event(Population("equals", 0, PieceData().SpawnTypes("Link1")).NewDelay(-1));
  level.AddToReelPieceMix().Add(starstone.Name("BlueLink").Weight(15));
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..b.b..",
                 "...b...",
                 ".......",
                 ".......",
                 ".~~~~~."}, {{"b", "_Blue", starstone}, {"~", "_Lava", Lava()}});
  level.GemsRemain("Starstone");
}

// Each flip of the switch gives the makers the next colour, and clears the rows under them for it.
LEVEL(PrismaticNebula, .spins = 6, .gems = 5, .features = "hasDarkGems hasMakers hasLinks hasSwitches",
      .stars = {600000, 2250000, 4500000}) {
  AddInColors(level.ReelPieceMix(), 5, "*Gem").Add(Gem(Wild).Name("Wild").Weight(0.25));
  level.Mix("Empty");
  level.Mix("MakerMixSuperWild").Add(SuperWild().Name("Super Wild"));
  // This entry is fired by name from the switches. It empties the 19 squares marked "c", which are
  // rows 1 and 2 and the middle five of row 3, so the starstones at both ends of row 3 are spared.
  level.Entry("ClearColors", "_Clear", Nothing);
  for (int color = Blue; color <= Yellow; ++color) {
    // The modulo closes the circle of colours. Blue is 1 and Yellow 5, so blue leads to 1 % 5 + 1
    // = 2, green, and yellow leads to 5 % 5 + 1 = 1, blue again.
    const std::string name = ColorName(color), next = ColorName(color % Yellow + 1);
    // The maker's own colour gets a weight of 11, and the inner loop adds the other four without
    // one. Skipping the own colour there keeps it from being entered twice.
    MixData gems = level.Mix("MakerMix" + name).Add(Gem(color).Name(name).Weight(11));
    for (int other = Blue; other <= Yellow; ++other) {
      if (other != color) gems.Add(Gem(other).Name(WithColor("*Gem", other)));
    }
    // A flip fires the two entries in the braces and names the mix of the switch that comes next.
    // "SwitchBlue" thus starts "MakersBlue", clears the rows and gives way to "SwitchGreen". All
    // these names are put together from the colour, so the spelling has to agree across the loop.
    const PieceData toggle = Switch("Switch1_Toggle", "Switch" + next, {"Makers" + name, "ClearColors"});
    level.Mix("Switch" + name).Add(toggle.Name("Switch" + name));
    level.Entry("Makers" + name, "Row_0_Large", Maker("MakerMix" + name)).AddPieces();
    // In the end game the favoured colour loses its lead, and all five come in equal shares from
    // whichever makers are in place at the time.
    level.EndGame().Mix("MakerMix" + name).Each({1, 2, 3, 4, 5});
  }
  // The makers begin on yellow and the switch on blue, one step further round the circle. The
  // first flip therefore always brings a new colour, and the fifth brings yellow back.
  level.Put("Row_0_Large", Maker("MakerMixYellow"));
  level.Put({3, 4}, "SwitchBlue");
  PutJailedStarstones(level, {Blue, Green, Purple, Red}, "* Link");
  PutStarstones(level, {Yellow}, "* Link");
  level.Picture({".......",
                 "ccccccc",
                 "ccccccc",
                 "bcccccg",
                 "b.d.d.g",
                 ".......",
                 ".p.y.r.",
                 ".p.y.r."},
                {{"d", "_Dark", DarkCloud()}, {"c", "_Clear"}, {"b", "_Blue"}, {"g", "_Green"}, {"p", "_Purple"},
                 {"r", "_Red"}, {"y", "_Yellow"}});
  ConnectJailedStarstones(level);
}
