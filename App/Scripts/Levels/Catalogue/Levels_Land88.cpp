// Land 88: starstones, all of a colour to be hit at once, among amber, steel glass, locks and targets.
#include "App/Scripts/Levels/Recipes.h"
#include "App/Scripts/Levels/Starstones.h"

// Builds the levels of one land, one LEVEL block each, most of them about linked starstones. A
// picture names the cells, the starstone helpers turn each colour's cells into one linked group,
// and further calls add amber, glass, locks or targets to cells of their own or to the same ones.
// The helpers find cells by name, so they may run before or after the picture. Plain starstones go
// with a goal of their own; where ConnectJailedStarstones is called, it comes last and takes the
// place of one.
MODULE(Levels_Land88)

namespace {

// Legends of letter and pattern only, with no piece, as PutStarstones lays the stones afterwards.
// The colour in the pattern name has to be the one the helper fills into "_*Starstones"; if the
// two differ, the drawn cells stay without starstones.
const Legend kBlue = {"B", "_BlueStarstones"};
const Legend kGreen = {"G", "_GreenStarstones"};
const Legend kPurple = {"P", "_PurpleStarstones"};
const Legend kRed = {"R", "_RedStarstones"};
const Legend kYellow = {"Y", "_YellowStarstones"};
const Legend kOrange = {"O", "_OrangeStarstones"};

// A locked gift with the land's golden skin. Levels that want a tougher target chain ExtraHits to
// the result.
PieceData GoldTarget(const std::string& mix) { return LockedGift(mix).SkinVariant("LockedGift_JungleGold"); }

}  // namespace

LEVEL(Constlation, .title = "Cons-T-lation", .spins = 10, .gems = 5,
      .features = "hasMissingReels hasMissingSquares hasLinks", .stars = {50000, 500000, 1000000}) {
  // The missing squares cut the lower five rows to three columns, which makes the T. Blue lies
  // across the bar with three cells between its stones, green down the stem with two.
  level.Picture({".......",
                 ".B...B.",
                 ".......",
                 "--...--",
                 "--.G.--",
                 "--...--",
                 "--...--",
                 "--.G.--"}, {kBlue, kGreen, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // The star stands for each colour's name in turn: Blue gives the link "BlueLink" on the cells
  // "_BlueStarstones".
  PutStarstones(level, {Blue, Green}, "*Link", "_*Starstones");
  level.GemsRemain("Starstone");
}

// The regular board is six columns by seven rows. Pictures for it are six wide, and its ready-made
// patterns go without the "_Large" ending.
LEVEL(StarryField, .board = Board::Regular, .spins = 4, .gems = 4,
      .features = "hasLinks hasStones hasMissingSquares hasMissingReels", .stars = {300000, 650000, 1300000}) {
  level.Picture({"......",
                 "......",
                 ".B.B..",
                 "......",
                 "..G.G.",
                 ".P.P..",
                 "oo..oo"}, {kBlue, kGreen, kPurple, {"o", "_Stone"}});
  level.MissingSquares("Row_0");
  level.MissingReels("Reel_0_5");
  level.Put("_Stone", Rock(1));
  PutStarstones(level, {Blue, Green, Purple}, "*Link", "_*Starstones");
  level.GemsRemain("Starstone");
}

LEVEL(TangledStars, .spins = 6, .gems = 5, .features = "hasLinks", .stars = {600000, 1200000, 2400000}) {
  // Each colour has three stones in a bent line, such as blue at {1, 1}, {2, 2} and {1, 3}, so one
  // straight run of gems cannot take in all three.
  level.Picture({".......",
                 ".B...G.",
                 "..B.G..",
                 ".B.Y.G.",
                 "..Y.Y..",
                 ".P...R.",
                 "..P.R..",
                 ".P...R."}, {kBlue, kGreen, kPurple, kRed, kYellow});
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "*Link", "_*Starstones");
  level.GemsRemain("Starstone");
}

LEVEL(AcrossTheSky, .spins = 4, .gems = 4, .features = "hasLinks hasStones hasMissingSquares",
      .stars = {40000, 350000, 1500000}) {
  level.Picture({".......",
                 ".A.A...",
                 ".......",
                 ".......",
                 "..B.B..",
                 ".......",
                 ".......",
                 "...C.C."}, {{"A", "_StarstonesA"}, {"B", "_StarstonesB"}, {"C", "_StarstonesC"}});
  // The numbers in such a name are single rows, here 2 and 5, not a range. They split the board
  // into three bands with one pair in each.
  level.MissingSquares("Row_2_5_Large");
  // Written out colour by colour, since only the green pair is jailed. The cells therefore have
  // lettered names rather than the colour legends.
  level.Starstones("BlueLink", Blue, "_StarstonesA");
  level.JailedStarstones("GreenLink", Green, "_StarstonesB");
  level.Starstones("PurpleLink", Purple, "_StarstonesC");
  ConnectJailedStarstones(level);
}

LEVEL(LookAtTheSky, .spins = 4, .gems = 6, .features = "hasAmber", .stars = {200000, 850000, 1700000}) {
  level.Picture({".......",
                 ".......",
                 "..XXX..",
                 ".X...X.",
                 "X..X..X",
                 ".X...X.",
                 "..XXX.."}, {{"X", "_Amber", Amber()}});
  // Thirteen pieces of amber, a ring of twelve and one in the middle, and all have to go.
  level.GemsRemain("Amber");
}

// Amber holds the gems that join the green and the red starstones.
LEVEL(TheAmberTemple, .spins = 5, .gems = 5, .features = "hasLinks hasAmber", .stars = {200000, 900000, 1800000}) {
  level.Picture({".......",
                 ".......",
                 "..B.B..",
                 ".......",
                 ".a...a.",
                 ".G...R.",
                 ".g...r.",
                 "oG.o.Ro"},
                {kBlue, kGreen, kRed, {"a", "_Amber"}, {"g", "_AmberGreen"}, {"r", "_AmberRed"}, {"o", "_Stones"}});
  // Jailed and plain starstones need separate calls, but both use the same names for links and
  // cells, so a colour belongs in one list only.
  PutJailedStarstones(level, {Blue, Green}, "*Link", "_*Starstones");
  PutStarstones(level, {Red}, "*Link", "_*Starstones");
  level.Put("_Amber", Amber());
  // This amber lies between the two green starstones of column 1, in rows 5 and 7. Its colour must
  // be theirs, or the gem set free would not complete the line; the red side works the same way.
  level.Put("_AmberGreen", Amber().Color(Green));
  level.Put("_AmberRed", Amber().Color(Red));
  level.Put("_Stones", Rock(1));
  ConnectJailedStarstones(level);
}

LEVEL(TowersOfGold, .spins = 2, .gems = 4, .features = "hasLinks hasAmber hasChests",
      .stars = {200000, 850000, 1700000}) {
  // The pattern is drawn further down. Its name has a capital S in "Stones" and must be written so
  // in both places.
  level.Starstones("BlueLink", Blue, "_StarStonesA");
  level.Starstones("RedLink", Red, "_StarStonesC");
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".c...c.",
                 ".A...C.",
                 ".A...C.",
                 ".a...a."},
                {{"a", "_Amber", Amber()}, {"c", "_Chests", Chest()}, {"A", "_StarStonesA"}, {"C", "_StarStonesC"}});
  // Both chests are needed. Each sits on top of a tower, above two starstones and a piece of
  // amber.
  level.GetGem(2, "Chest");
}

LEVEL(StarryReflection, .spins = 4, .gems = 5, .features = "hasLinks hasAmber", .stars = {500000, 1250000, 2500000}) {
  // Blue and green mirror each other across the line between rows 3 and 4: row 1 answers row 6,
  // and row 2 answers row 5.
  level.Picture({".......",
                 "...B...",
                 "..B.B..",
                 "aa...aa",
                 "aa...aa",
                 "..G.G..",
                 "...G..."}, {kBlue, kGreen, {"a", "_Amber"}});
  PutStarstones(level, {Blue, Green}, "*Link", "_*Starstones");
  level.Put("_Amber", Amber());
  level.GemsRemain("Starstone");
}

LEVEL(WhenTheStarsAlign, .spins = 9, .gems = 5, .features = "hasMissingReels hasMissingSquares hasLinks hasAmber",
      .stars = {100000, 750000, 1500000}) {
  // Each colour keeps to one column, with its stones in rows 3 and 5. One fitting gem in row 4
  // joins a pair.
  level.Picture({"-.....-",
                 "-.....-",
                 ".......",
                 ".BGPRY.",
                 ".......",
                 ".BGPRY.",
                 "-.....-",
                 "-aaaaa-"}, {kBlue, kGreen, kPurple, kRed, kYellow, {"a", "_Amber"}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "*Link", "_*Starstones");
  level.Put("_Amber", Amber());
  level.GemsRemain("Starstone");
}

LEVEL(TheGlassTemple, .spins = 4, .gems = 4, .features = "hasMissingReels hasMissingSquares hasCoverage hasSteelGlass",
      .stars = {300000, 1000000, 2000000}) {
  level.Picture({"--...--",
                 "-.....-",
                 ".......",
                 ".......",
                 ".......",
                 ".=.=.=.",
                 "-=.=.=-",
                 "-=.=.=-"}, {{"-", "_MissingSquares"}, {"=", "_Glass"}});
  level.MissingSquares("_MissingSquares");
  level.MissingReels("Reel_0_6_Large");
  level.SteelGlass("_Glass");
  // Covers the rows the glass stands in, so some of the coverage lies in cells that also have
  // glass. Cobwebs() is not called here, unlike in the levels of land 85 that lay coverage.
  level.Put("Fill_Bottom_3_Large", Coverage(2));
  level.ClearPatterns();
}

LEVEL(CrystalStars, .spins = 6, .gems = 5, .features = "hasLinks hasSteelGlass", .stars = {100000, 1250000, 2500000}) {
  level.Picture({".......",
                 ".A=.=B.",
                 "..A.B..",
                 "...=...",
                 "...=...",
                 "..C.D..",
                 ".C=.=D."},
                {{"A", "_StarstonesA"}, {"B", "_StarstonesB"}, {"C", "_StarstonesC"}, {"D", "_StarstonesD"},
                 {"=", "_Glass"}});
  level.SteelGlass("_Glass");
  // The @ stands for a letter, given out in the order of the colours: Blue goes to A, Green to B,
  // Purple to C and Red to D. Reordering the list therefore moves the colours to other corners.
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_Starstones@");
  level.GemsRemain("Starstone");
}

LEVEL(GlassySky, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasMissingReels hasLinks hasSteelGlass",
      .stars = {250000, 500000, 1000000}) {
  // The pairs lie on diagonals that point to the centre, and the top and bottom rows are glass
  // from side to side.
  level.Picture({"======",
                 ".B..G.",
                 "..BG..",
                 "......",
                 "..PR..",
                 ".P..R.",
                 "======"}, {kBlue, kGreen, kPurple, kRed, {"=", "_Windows"}});
  level.MissingReels("Reel_0_5");
  level.SteelGlass("_Windows");
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_*Starstones");
  level.GemsRemain("Starstone");
}

// The starstones of a colour lie two gems apart, one of them under glass.
LEVEL(AFarStretch, .spins = 3, .gems = 4, .features = "hasMissingReels hasMissingSquares hasLinks hasSteelGlass",
      .stars = {200000, 2000000, 4000000}) {
  level.Picture({".......",
                 ".......",
                 ".B=.B..",
                 ".......",
                 ".......",
                 ".G.=G.."}, {kBlue, kGreen, {"=", "_Windows"}});
  // With the last column gone, columns 0 to 5 remain, and the stones in 1 and 4 lie evenly about
  // the middle. Joining a pair in a straight line takes four cells, two of them free.
  level.MissingSquares("Column_6_Large");
  level.MissingReels("Reel_6_Large");
  level.SteelGlass("_Windows");
  PutStarstones(level, {Blue, Green}, "*Link", "_*Starstones");
  level.GemsRemain("Starstone");
}

LEVEL(StarsAndSteel, .spins = 7, .gems = 4, .features = "hasMissingSquares hasLinks hasSteelGlass hasSteel",
      .stars = {250000, 500000, 1000000}) {
  level.Picture({".......",
                 "..=.=..",
                 "#B...B#",
                 "..=.=..",
                 "#.....#"}, {kBlue, {"#", "_Steel"}, {"=", "_Windows"}});
  // Leaves rows 0 to 4, which is why the picture has only five.
  level.MissingSquares("Fill_Bottom_3_Large");
  level.SteelGlass("_Windows");
  // Takes a list even for a single colour; the names are filled in as usual.
  PutJailedStarstones(level, {Blue}, "*Link", "_*Starstones");
  level.Put("_Steel", Steel());
  ConnectJailedStarstones(level);
}

LEVEL(LocksAndTargets, .spins = 6, .gems = 5, .features = "hasLockedGifts hasLocks",
      .stars = {700000, 1250000, 2500000}) {
  level.Picture({".......",
                 ".......",
                 "..t.t..",
                 ".......",
                 ".......",
                 ".lllll."}, {{"t", "_Targets", GoldTarget("ChestMix")}, {"l", "_Locks", Lock()}});
  level.Mix("ChestMix").Delay(0).Add(Chest().Name("Chest"));
  // Each of the two targets holds one chest, so both must be opened.
  level.GetGem(2, "Chest");
}

// The target between two starstones leaves a wild there.
LEVEL(Stargets, .spins = 3, .gems = 5, .features = "hasLinks hasLockedGifts", .stars = {100000, 500000, 1000000}) {
  level.Picture({".......",
                 ".B...G.",
                 ".t...t.",
                 ".B...G.",
                 ".......",
                 "..P.R..",
                 "..t.t..",
                 "..P.R.."}, {kBlue, kGreen, kPurple, kRed, {"t", "_Targets"}});
  // A wild goes with any colour, so this one mix serves the targets of all four pairs.
  level.Mix("TargetMix").Add(Gem(Wild).Name("Wild"));
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_*Starstones");
  level.Put("_Targets", GoldTarget("TargetMix"));
  level.GemsRemain("Starstone");
}

LEVEL(BridgeOfStars, .spins = 3, .gems = 4, .features = "hasLinks hasLockedGifts hasMissingReels hasMissingSquares",
      .stars = {50000, 900000, 1800000}) {
  level.Picture({"-.....-",
                 ".......",
                 ".......",
                 "..AtA..",
                 ".......",
                 ".......",
                 "-.B.B.-",
                 "--...--"}, {{"A", "_StarstonesA"}, {"B", "_StarstonesB"}, {"t", "_TargetsA"}, {"-", "_Missing"}});
  level.MissingSquares("_Missing");
  level.MissingReels("Reel_0_6_Large");
  // The target lies between the two blue starstones, so the gem it leaves at {3, 3} closes their
  // line. Its colour must follow the link's if that is changed.
  level.Mix("TargetMixBlue").Add(Gem(Blue).Name("BlueGem"));
  level.JailedStarstones("BlueLink", Blue, "_StarstonesA");
  level.Starstones("RedLink", Red, "_StarstonesB");
  // One hit more than the targets of Stargets need.
  level.Put("_TargetsA", GoldTarget("TargetMixBlue").ExtraHits(1));
  ConnectJailedStarstones(level);
}

LEVEL(Barricade, .spins = 6, .gems = 5, .features = "hasLinks hasLocks", .stars = {50000, 590000, 1180000}) {
  level.Starstones("YellowLink", Yellow, "_StarStones");
  // The line between the two starstones runs down column 3 through the locked row, so the lock at
  // {3, 4} is in its way. Locks fill the row from side to side, each with two extra hits.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...Y...",
                 "lllllll",
                 ".......",
                 "...Y..."}, {{"l", "_Locks", Lock().ExtraHits(2)}, {"Y", "_StarStones"}});
  level.GemsRemain("Starstone");
}

LEVEL(TempleTargets, .spins = 4, .gems = 5, .features = "hasLinks hasLockedGifts", .stars = {200000, 500000, 1000000}) {
  // Five pairs, each lying in a row with a target in the one cell between its stones.
  level.Picture({".......",
                 "..YtY..",
                 ".......",
                 "BtB.GtG",
                 ".......",
                 ".......",
                 "PtP.RtR"}, {kBlue, kGreen, kPurple, kRed, kYellow, {"t", "_Targets"}});
  // One wild for all targets again, so the mix need not know which colours lie beside it.
  level.Mix("TargetMix").Add(Gem(Wild).Name("Wild"));
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "*Link", "_*Starstones");
  level.Put("_Targets", GoldTarget("TargetMix"));
  level.GemsRemain("Starstone");
}

// Rows of locks and of amber under glass take turns.
LEVEL(CrystalAndAmber, .spins = 8, .gems = 5, .features = "hasSteelGlass hasAmber hasLocks",
      .stars = {400000, 1500000, 3000000}) {
  // Rows 5 and 7 get both glass and amber, so the two calls must name the same rows. The locks
  // take rows 4 and 6, which puts one locked row above each amber row.
  level.SteelGlass("Row_5_7_Large");
  level.Put("Row_5_7_Large", Amber());
  level.Put("Row_4_6_Large", Lock());
  level.GemsRemain("Amber");
}

// The targets hold chests in amber, which waves can hit until it is off.
LEVEL(NestOfStars, .spins = 3, .gems = 4, .features = "hasLinks hasLockedGifts hasAmber",
      .stars = {200000, 500000, 1000000}) {
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 "..t.t..",
                 ".B...G.",
                 ".B...G.",
                 "...PP.."}, {kBlue, kGreen, {"P", "_PurpleStarStones"}, {"t", "_Targets"}});
  // The parentheses matter: & binds tighter than |, so without them the mask would work on Amber
  // alone and Treasure could still bring SplashImmune in. The piece thus starts open to waves.
  // When the amber goes, CancelSpecials names what is taken off and AugmentSpecials puts
  // SplashImmune back for the bare chest.
  const PieceData amberChest = Chest()
      .Specials((Specials::Treasure | Specials::Amber) & ~Specials::SplashImmune)
      .CancelSpecials(Specials::Amber_treasure)
      .AugmentSpecials(Specials::SplashImmune);
  level.Mix("TargetChestMix").Add(amberChest.Name("AmberChest"));
  PutStarstones(level, {Blue, Green}, "*Link", "_*Starstones");
  // Purple is jailed, so it is laid apart from the list above, on a pattern of its own rather than
  // through kPurple.
  level.JailedStarstones("PurpleLink", Purple, "_PurpleStarStones");
  level.Put("_Targets", GoldTarget("TargetChestMix").ExtraHits(2));
  // The chests are the goal, not the starstones, so ConnectJailedStarstones is not called even
  // though purple is jailed.
  level.GetGem(2, "Chest");
}

LEVEL(WindowToTheStars, .spins = 4, .gems = 5, .features = "hasLinks hasSteelGlass hasLocks hasAmber",
      .stars = {100000, 250000, 500000}) {
  // Glass closes the stars in from below and from the sides. The cell between them, {3, 6}, is
  // glass as well, and the one way in without glass from above is {3, 5}.
  level.Picture({".......",
                 ".......",
                 ".......",
                 ".......",
                 ".......",
                 ".==.==.",
                 ".=B=B=.",
                 ".=====."}, {{"B", "_Stars"}, {"=", "_Glass"}});
  level.SteelGlass("_Glass");
  level.Starstones("BlueLink", Blue, "_Stars");
  // A full row of locks right above the window.
  level.Put("Row_4_Large", Lock());
  level.GemsRemain("Starstone");
}

LEVEL(Interlinks, .spins = 9, .gems = 5, .features = "hasLinks hasSteelGlass hasAmber",
      .stars = {250000, 500000, 1000000}) {
  level.Picture({".......",
                 ".B.aG..",
                 "..aB.G.",
                 ".Ba.aG.",
                 ".Pa.aR.",
                 ".P.Ra..",
                 "..Pa.R."}, {kBlue, kGreen, kPurple, kRed, {"a", "_Amber"}});
  // The same eight cells get glass here and amber below, so one letter in the picture stands for
  // both layers.
  level.SteelGlass("_Amber");
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_*Starstones");
  level.Put("_Amber", Amber());
  level.GemsRemain("Starstone");
}

// The targets inside the diamond leave gems in amber, which join its starstones.
LEVEL(BrightDiamond, .spins = 4, .gems = 5, .features = "hasLinks hasSteelGlass hasLockedGifts hasAmber",
      .stars = {50000, 300000, 600000}) {
  level.Picture({".......",
                 ".......",
                 "...B...",
                 "..G.R..",
                 ".P...P.",
                 "..G.R..",
                 "...=..."}, {kBlue, kGreen, kPurple, kRed, {"=", "_Windows"}});
  level.SteelGlass("_Windows");
  // The gem keeps its colour inside the amber, so once freed it can join the starstones of that
  // colour.
  level.Mix("TargetMixBlue").Add(Amber().Color(Blue).Name("BlueGem"));
  level.Mix("TargetMixPurple").Add(Amber().Color(Purple).Name("PurpleGem"));
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_*Starstones");
  // These cells are dots in the picture and must be moved by hand if the diamond is. Blue then
  // runs down column 3 from the starstone in row 2, and purple along row 4 between its two
  // starstones. Both lines still lack the same cell, {3, 4}.
  level.Put({3, 3}, GoldTarget("TargetMixBlue"));
  level.Put({2, 4}, GoldTarget("TargetMixPurple"));
  level.Put({4, 4}, GoldTarget("TargetMixPurple"));
  level.Put({3, 5}, GoldTarget("TargetMixBlue"));
  level.GemsRemain("Starstone");
}

// Every target holds a bomb.
LEVEL(AstralAmber, .spins = 8, .gems = 4, .features = "hasLinks hasSteelGlass hasAmber hasLockedGifts",
      .stars = {150000, 2800000, 5600000}) {
  level.SteelGlass("_Windows");
  // Four colours at equal weight, so each has one chance in four. The bomb left between two
  // starstones need not be of their colour.
  AddInColors(level.Mix("TargetMixBombs").Delay(0), 4, "*B", Bomb(15).Weight(3));
  // A, B and C follow the order of the list, so B is green here and not blue as in other levels'
  // pictures.
  PutStarstones(level, {Blue, Green, Purple}, "*Link", "_Stars@");
  level.Picture({".......",
                 "..A.A..",
                 ".=.A.=.",
                 "a.....a",
                 ".B...C.",
                 ".t.a.t.",
                 ".B.a.C.",
                 "==aaa=="},
                {{"t", "_Targets", GoldTarget("TargetMixBombs")}, {"a", "_Amber", Amber()}, {"A", "_StarsA"},
                 {"B", "_StarsB"}, {"C", "_StarsC"}, {"=", "_Windows"}});
  level.GemsRemain("Starstone");
}

// The side path

// Whichever of the three targets is left to the last gets the chest.
LEVEL(ThirdTimesACharm, .title = "Third Time's A Charm", .spins = 3, .gems = 5,
      .features = "hasLinks hasSteelGlass hasLockedGifts hasAmber hasChests", .stars = {15000, 980000, 1960000}) {
  level.SteelGlass("_Windows");
  // Knows a target by its special alone, whatever mix it holds, so it finds the replacement as
  // well as the first three.
  const PieceData anyTarget = With(Specials::Locked_Gift);
  // Covers the whole board, but the filter leaves only targets to be replaced, each by a piece
  // from "TargetChest".
  level.Entry("replaceTargets", "FullBoardLarge", "TargetChest").Filter(anyTarget.Retry());
  // This mix is here for its event, not to give pieces, and its own delay is -1. With three
  // targets, opening two leaves a count of 1, which is less than 2, and the last one is swapped
  // for a target with a chest. The swap leaves the count at 1, so the condition still holds
  // afterwards; keep that in mind before changing the cooldown of -1.
  level.Mix("EventDriver")
      .Delay(-1)
      .Cooldowns({0})
      .Event(Population("less", 2, {anyTarget}).NewDelay(-1).Cooldown(-1).Patterns("replaceTargets"));
  // The three starting targets draw from this mix, so those opened early leave only amber.
  AddInColors(level.Mix("TargetMix"), 5, "*Gem", Amber());
  // A target within a mix: the piece that takes the place of the last one brings "ChestMix" with
  // it.
  level.Mix("TargetChest").Add(GoldTarget("ChestMix").Name("Target"));
  level.Mix("ChestMix").Add(Chest().Name("Chest"));
  level.Picture({".......",
                 ".......",
                 ".......",
                 "..t.t..",
                 "...t...",
                 "=.=.=.=",
                 ".a.a.a."}, {{"t", "_Targets", GoldTarget("TargetMix")}, {"a", "_Amber", Amber()}, {"=", "_Windows"}});
  level.GetGem(1, "Chest");
}

// The colours lie far apart: it takes the super wilds that fall.
LEVEL(RainbowNebula, .spins = 8, .gems = 6, .features = "hasLinks", .stars = {300000, 2500000, 5000000}) {
  // The gaps grow from one cell for red and green to three for orange and blue and five for yellow
  // and purple, whose stones lie at the two ends of a row.
  level.Picture({".......",
                 "..R.R..",
                 ".O...O.",
                 "Y.....Y",
                 ".......",
                 "..G.G..",
                 ".B...B.",
                 "P.....P"}, {kBlue, kGreen, kPurple, kRed, kYellow, kOrange});
  // The six colours make 6 x 10 = 60 and the super wild adds 3.33, so about one piece in 19 is a
  // super wild.
  level.BoardPieceMix()
      .Each({1, 2, 3, 4, 5, 6}, PieceData().Weight(10))
      .Add(SuperWild().Name("SuperWild").Weight(3.33));
  PutJailedStarstones(level, {Blue, Green, Purple, Red, Yellow, Orange}, "*Link", "_*Starstones");
  ConnectJailedStarstones(level);
}

// The starstones of two colours cross at one cell.
LEVEL(CrossingConstellations, .board = Board::Regular, .spins = 7, .gems = 5,
      .features = "hasLinks hasSteelGlass hasLockedGifts hasAmber", .stars = {100000, 1250000, 2500000}) {
  // Blue and green share the gap at {1, 2}, purple and red the one at {4, 2}. A gem of a single
  // colour there serves one pair, so the two take turns.
  level.Picture({"......",
                 ".G..R.",
                 "B.BP.P",
                 ".G..R.",
                 "..==..",
                 ".t..t.",
                 ".Y.Y.."}, {kBlue, kGreen, kPurple, kRed, kYellow, {"t", "_Targets"}, {"=", "_Windows"}});
  level.SteelGlass("_Windows");
  // The burst is set on the amber itself, and the colour is added where the mix needs it.
  const PieceData amberBurst = Amber().Bursting(Specials::HorizontalSplash);
  level.Mix("TargetMix").Add(amberBurst.Color(Blue).Name("BlueGem"));
  PutStarstones(level, {Blue, Green, Purple, Red, Yellow}, "*Link", "_*Starstones");
  level.Put("_Targets", GoldTarget("TargetMix"));
  level.GemsRemain("Starstone");
}

// The stones of the bridge count down, and so do those in the targets.
LEVEL(BombBridge, .board = Board::Regular, .spins = 8, .gems = 5,
      .features = "hasLinks hasStones hasLockedGifts hasBombs hasChests", .stars = {350000, 750000, 1500000}) {
  level.Picture({"......",
                 "......",
                 "......",
                 "..cc..",
                 "BBooGG",
                 "......",
                 "t....t"}, {kBlue, kGreen, {"t", "_Targets"}, {"o", "_Stones"}, {"c", "_Chests"}});
  // One recipe for the bridge and the targets, so a change to the countdown or the toughness
  // reaches both.
  const PieceData bombStone = Rock(1).TurnsToLoss(10);
  level.Mix("TargetMix").Add(bombStone.Name("BombStone"));
  PutStarstones(level, {Blue, Green}, "*Link", "_*Starstones");
  level.Put("_Targets", GoldTarget("TargetMix"));
  level.Put("_Stones", bombStone);
  // The chests lie right on top of the two bridge stones, and both are needed for the goal.
  level.Put("_Chests", Chest());
  level.GetGem(2, "Chest");
}

// Each flip of the switch lays gems of the next colour between its starstones, and amber into the windows.
LEVEL(GuidedByTheStars, .title = "Guided by the Stars", .spins = 4, .gems = 5,
      .features = "hasLinks hasSteelGlass hasAmber hasSwitches", .stars = {500000, 1250000, 2500000}) {
  // Each pair lies along its own edge of the board with three cells between its stones, and the
  // small letters mark those cells. Pattern names are a colour and "Gems", as entryOf builds them.
  level.Picture({"BbbbB..",
                 "......G",
                 "P.=.=.g",
                 "p.....g",
                 "p.....g",
                 "p.=.=.G",
                 "P......",
                 "..RrrrR"},
                {kBlue, kGreen, kPurple, kRed, {"b", "_BlueGems"}, {"g", "_GreenGems"}, {"p", "_PurpleGems"},
                 {"r", "_RedGems"}, {"=", "_Windows"}});
  level.SteelGlass("_Windows");
  level.Entry("Amber", "_Windows", Amber()).AddPieces();
  const auto mixOf = [](int color) { return "Switch" + std::to_string(color); };
  // With std::string on one side the + also works if ColorName returns a plain C string.
  const auto entryOf = [](int color) { return ColorName(color) + std::string("Gems"); };
  // In the end game it only turns, also the one that has lain there since before.
  level.EndGame().Entries(List{Table{{"entryName", "Amber"}}});
  for (const int color : {1, 2, 3, 4}) {
    level.Entry(entryOf(color), "_" + entryOf(color), Gem(color)).AddPieces();
    level.EndGame().Entries(List{Table{{"entryName", entryOf(color)}}});
    // The second argument names the mix of the following switch. color % 4 + 1 takes 1, 2, 3, 4 to
    // 2, 3, 4, 1, so after the fourth colour the round starts again.
    const PieceData toggle = Switch("Switch1_Toggle", mixOf(color % 4 + 1)).Name(mixOf(color));
    level.Mix(mixOf(color)).Delay(0).Add(toggle.MatchPatterns({"Amber", entryOf(color)}));
    // The bare toggle without MatchPatterns, so switches that arrive in the end game have nothing
    // to lay either.
    level.EndGame().Mix(mixOf(color)).Delay(0).Add(toggle);
  }
  PutStarstones(level, {Blue, Green, Purple, Red}, "*Link", "_*Starstones");
  // The first switch is written by hand and must match what the loop builds for the first colour:
  // it lays the blue gems and hands over to "Switch2". If the order of colours changes, change
  // this too.
  level.Put({3, 4}, Switch("Switch1_Toggle", "Switch2", {"Amber", "BlueGems"}));
  level.GemsRemain("Starstone");
}
