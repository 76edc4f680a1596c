// The haunted house: cobwebs, torches, jails and windows.
#include "App/Scripts/Levels/Recipes.h"

// Each LEVEL block builds one board: its header sets the spins, gem count and star scores, and its
// body lays squares, patterns and pieces, then ends with the goal. Positions are {column, row},
// counted from zero at the top left. A Picture draws the same grid in letters, and its legend ties
// letters to a named set of squares, with or without a piece to put there. Other calls reach those
// squares by name, and several Puts may share a square, as cobwebs under a torch do. A regular
// board has 6 columns and 7 rows; the large one has 7 and 8.
MODULE(Levels_Land44)

LEVEL(Cobwebs, .board = Board::Regular, .spins = 7, .gems = 6, .features = "hasCoverage",
      .stars = {100000, 900000, 1800000}) {
  level.Cobwebs();
  level.Put("Fill_Top_7", Coverage(1));
  level.ClearPatterns();
}

// A ghost with thick eyes, and a hole for its mouth.
LEVEL(Ghost, .title = "Ghost!", .board = Board::Regular, .spins = 7, .gems = 6,
      .features = "hasMissingSquares hasCoverage", .stars = {50000, 250000, 500000}) {
  // The eyes, at {1, 1} and {3, 1}, have coverage 3 where the rest of the body has 1. Column 2 of
  // row 3 is a dot because that square is taken away below as the mouth.
  level.Picture({".ccc..",
                 "cCcCc.",
                 "ccccc.",
                 "cc.cc.",
                 "ccccc.",
                 "ccccc.",
                 "c.c.c."}, {{"c", "_Cobwebs1", Coverage(1)}, {"C", "_Cobwebs2", Coverage(3)}});
  level.Cobwebs();
  level.MissingSquares({2, 3});
  level.ClearPatterns();
}

// The cobwebs can't cross the stones, and the cellar under them is empty.
LEVEL(ItMoves, .title = "It Moves!!!", .board = Board::Regular, .spins = 5, .gems = 5,
      .features = "hasCoverage hasStones", .stars = {100000, 1000000, 2000000}, .oneMoreSpin = true) {
  level.Picture({"......",
                 "..cc..",
                 "..cc..",
                 "......",
                 "......",
                 "..cc.."}, {{"c", "_Cobwebs", Coverage(2)}});
  level.Cobwebs();
  // Row 4 lies between the webs drawn in rows 1 and 2 and those in row 5. The second Put adds only
  // the mark that keeps spreading patterns out, so it must name the same row as the stones, or the
  // barrier and its look come apart.
  level.Put("Row_4", Stone(3));
  level.Put("Row_4", PieceData().SpreadingPatternsDeadzones());
  // The bottom two rows here are 5 and 6, so the lower pair of webs in the picture lies inside the
  // emptied part.
  level.Put("Fill_Bottom_2", Nothing);
  level.ClearPatterns();
}

LEVEL(HiddenWebs, .board = Board::Regular, .spins = 5, .gems = 5, .features = "hasCoverage hasStones",
      .stars = {100000, 600000, 1200000}) {
  level.Cobwebs();
  level.Put("Row_0_6", Coverage(2));
  // Row 6 is in the set above as well, so these stones share their squares with webs, while row 0
  // has webs alone.
  level.Put("Row_6", Stone(2));
  level.ClearPatterns();
}

// A spider of stone on its strand, with the first cobwebs under its body.
LEVEL(CreepyCrawlies, .spins = 5, .gems = 5, .features = "hasCoverage hasStones hasMissingReels",
      .stars = {150000, 800000, 1600000}) {
  // Columns 0 and 6 stay blank in the drawing because their reels are taken away below. The body
  // is the hardest part: it has Stone(2) against Stone(1) for the legs, and a match requirement of
  // 3 besides.
  level.Picture({"...s...",
                 "...s...",
                 ".l.s.l.",
                 "..lBl..",
                 "..lBl..",
                 ".l...l."},
                {{"B", "_Body", Stone(2).MatchRequirement(3)}, {"l", "_Legs", Stone(1)}, {"s", "_Strand", Stone()}});
  level.Cobwebs();
  level.MissingReels("Reel_0_6_Large");
  level.ClearPatterns();
}

LEVEL(SpookyArcade, .spins = 2, .gems = 3, .features = "hasCoverage hasMissingSquares hasMissingReels",
      .stars = {100000, 800000, 1600000}) {
  // The dashes fill columns 0 and 6 from top to bottom, where the side reels go, and also cut
  // single squares out of the middle, such as {2, 3} and {4, 3}. They place no piece and only give
  // MissingSquares its name.
  level.Picture({"--...--",
                 "-.ccc.-",
                 "-ccccc-",
                 "-c-c-c-",
                 "-ccccc-",
                 "-ccccc-",
                 "-ccccc-",
                 "-c-c-c-"}, {{"c", "_Cobwebs", Coverage(1)}, {"-", "_Missing"}});
  level.Cobwebs();
  level.MissingReels("MissingLargeSideReels");
  level.MissingSquares("_Missing");
  level.ClearPatterns();
}

LEVEL(AfraidOfTheDark, .title = "Afraid of the Dark", .board = Board::Regular, .spins = 5, .gems = 5,
      .features = "hasTorches", .stars = {20000, 825000, 1650000}) {
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(1));
  SharedTorches(level, 4, {{{2, 2}, 1, 1}, {{3, 2}, 2, 1}, {{1, 5}, 1, 1}, {{4, 5}, 1, 1}});
  level.GemsRemain("Torch");
}

LEVEL(ShadowySecret, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasTorches hasCoverage",
      .stars = {30000, 690000, 1380000}) {
  level.Cobwebs();
  SharedTorches(level, 4, {{{2, 3}, 1, 1}, {{3, 3}, 2, 1}, {{2, 4}, 1, 1}, {{3, 4}, 1, 1}});
  // The webs make a ring round the 2 by 2 block of torches: coverage 2 above and below it, in rows
  // 2 and 5, and 1 at its sides, in columns 1 and 4. If a torch moves, the ring has to be redrawn.
  level.Picture({"......",
                 "......",
                 "..CC..",
                 ".c..c.",
                 ".c..c.",
                 "..CC.."}, {{"c", "_Cobwebs1", Coverage(1)}, {"C", "_Cobwebs2", Coverage(2)}});
  level.ClearPatterns();
}

LEVEL(WellLit, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasTorches hasCoverage",
      .stars = {100000, 900000, 1800000}) {
  level.Cobwebs();
  SharedTorches(level, 4, {{{1, 1}, 1, 2}, {{1, 5}, 2, 2}, {{4, 1}, 1, 2}, {{4, 5}, 1, 2}});
  // Both letters give the same coverage and differ only in the name of their set. The corners of
  // the drawn block, such as {1, 1} and {4, 5}, are dots because the torches stand there.
  level.Picture({"......",
                 "..aa..",
                 ".abba.",
                 ".abba.",
                 ".abba.",
                 "..aa.."}, {{"a", "_Cobwebs1", Coverage(1)}, {"b", "_Cobwebs2", Coverage(1)}});
  level.ClearPatterns();
}

// The torches are the doors of an empty cave.
LEVEL(CobwebCave_Updated, .title = "Cobweb Cave", .spins = 6, .gems = 5, .features = "hasTorches hasCoverage hasSteel",
      .stars = {200000, 1000000, 2000000}) {
  // Row 5 is a wall with no gap: steel in columns 1, 2, 4 and 5, torches in 0, 3 and 6. Only the
  // steel is marked against spreading patterns, so the webs' way down leads through the torch
  // squares. The letters carry no pieces here; the Puts below fill their sets.
  level.Picture({".......",
                 ".......",
                 ".......",
                 "...c...",
                 "..ccc..",
                 ".tt.tt.",
                 "...c..."}, {{"t", "CobwebCave_Steel"}, {"c", "CobwebCave_Cobwebs"}});
  level.Cobwebs();
  level.Torches({{{0, 5}, 1}, {{3, 5}, 1}, {{6, 5}, 1}});
  level.Put("CobwebCave_Steel", Steel().SpreadingPatternsDeadzones());
  level.Put("CobwebCave_Cobwebs", Coverage(2));
  level.Put("Fill_Bottom_2_Large", Nothing);
  level.ClearPatterns();
}

LEVEL(SpideryIsles, .spins = 5, .gems = 4, .features = "hasTorches hasCoverage hasMissingReels hasMissingSquares",
      .stars = {100000, 2500000, 5000000}) {
  // Only the columns matter in this one-row picture, which names 0 and 6 for MissingReels.
  level.Picture({"r.....r"}, {{"r", "_Reels"}});
  level.Cobwebs();
  level.MissingReels("_Reels");
  // _Missing is drawn only further down: a set may be named before the Picture that defines it.
  level.MissingSquares("_Missing");
  level.Mix("NormalMix").Delay(0).Each({Blue, Purple, Red, Yellow}, PieceData().Weight(11));
  level.AddToBoardPieceMix().Each({1, 2, 3, 4}, With(Specials::HorizontalSplash).Name("Burst"));
  level.Torches({{"Spot_2_5", 1}, {"Spot_3_5", 3}, {"Spot_4_5", 2}});
  level.Put("FullBoardLarge", Coverage(1));
  // Row 2 is all dashes and parts the board into two islands: 3 by 2 squares on top, and a wider
  // one below that narrows from five squares to three. The torches fill row 5 of the lower one,
  // right above the squares that _Clear empties.
  level.Picture({"--...--",
                 "--...--",
                 "-------",
                 "-.....-",
                 "-.....-",
                 "--...--",
                 "--eee--",
                 "-------"}, {{"e", "_Clear", Nothing}, {"-", "_Missing"}});
  // The end game gets four plain colours, as many as .gems, without the splash pieces added to the
  // board mix above.
  level.EndGame().BoardPieceMix().Each({1, 2, 3, 4});
  level.ClearPatterns();
}

LEVEL(TheWallsHaveEyes, .title = "The Walls have Eyes", .board = Board::Regular, .spins = 4, .gems = 5,
      .features = "hasJailedSquares", .stars = {30000, 480000, 960000}) {
  level.Picture({"......",
                 ".j..j.",
                 "jJ..Jj",
                 ".j..j.",
                 "......",
                 "..jj.."}, {{"j", "_Jails1", Jail()}, {"J", "_Jails2", DoubleJail()}});
  // The filter goes by the Jailed flag and not by a kind of jail, so single and double jails can
  // count alike: 8 squares of j and 2 of J make 10.
  level.GemsRemain("Jail").Filter(With(Specials::Jailed));
}

LEVEL(ReachingOut, .board = Board::Regular, .spins = 7, .gems = 5, .features = "hasJailedSquares hasCoverage",
      .stars = {275000, 1300000, 2600000}) {
  level.Cobwebs();
  level.MissingReels("Reel_0_5");
  // Jails and webs share the two columns that lose their reels above, so these webs have to be
  // reached from the four columns between.
  level.Put("Column_0_5", Jail());
  level.Put("Column_0_5", Coverage(1));
  level.ClearPatterns();
}

LEVEL(SpidersNest, .title = "Spider's Nest", .board = Board::Regular, .spins = 5, .gems = 5,
      .features = "hasJailedSquares hasCoverage", .stars = {200000, 1600000, 3200000}) {
  level.Cobwebs();
  level.Put("FullBoardSmall", Coverage(1));
  level.Picture({"......",
                 "......",
                 "......",
                 "..jj..",
                 "..jj.."}, {{"j", "_Jails", Jail()}});
  // Keep this after the full-board Put, which gives the same four squares coverage 1.
  level.Put("_Jails", Coverage(3).ExtraHits(1));
  level.ClearPatterns();
}

// Bursts in jails help with the sweeping.
LEVEL(TidyingUp, .spins = 7, .gems = 6, .features = "hasJailedSquares hasCoverage",
      .stars = {200000, 900000, 1800000}) {
  // The key "cb" puts two letters in one set, so the four b squares get a web as well as a burst.
  // The jails at j, and the dot between them at {3, 5}, start without one.
  level.Picture({".......",
                 "ccccccc",
                 "cbcccbc",
                 "ccccccc",
                 "ccccccc",
                 "ccj.jcc",
                 "cbcccbc",
                 ".ccccc."}, {{"cb", "_Patterns", Coverage(1)}, {"j", "_Jails"}, {"b", "_Bursts"}});
  level.Cobwebs();
  level.Put("Corners_All_Large", PieceData().SpreadingPatternsDeadzones());
  level.Put("_Jails", Jail());
  const PieceData jail = DoubleJail();
  // The const jail is a template: each Specials call yields a separate piece and leaves it
  // unchanged. Jailed is named beside the splash flags so that the flags passed still include the
  // jail.
  level.Put("_Bursts", jail.Specials(Specials::AreaSplash | Specials::Jailed));
  level.Put({3, 5}, jail.Specials(Specials::AreaSplash | Specials::VerticalSplash | Specials::Jailed));
  level.ClearPatterns();
}

LEVEL(SpookyLights, .board = Board::Regular, .spins = 4, .gems = 5, .features = "hasTorches hasJailedSquares",
      .stars = {50000, 400000, 800000}, .tricks = 41, .boosts = 41) {
  level.Torches({{{1, 5}, 1}, {{4, 5}, 1}});
  // Each torch is shut in on four sides: the one at {1, 5} by jails at {1, 4}, {0, 5}, {2, 5} and
  // {1, 6}, the one at {4, 5} likewise. Moving a torch means redrawing its cage.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 ".j..j.",
                 "j.jj.j",
                 ".j..j."}, {{"j", "_Jails", DoubleJail()}});
  level.GemsRemain("Torch");
}

LEVEL(SpookierLights, .board = Board::Regular, .spins = 6, .gems = 5,
      .features = "hasTorches hasJailedSquares hasCoverage", .stars = {1000, 950000, 1900000}, .tricks = 41,
      .boosts = 41) {
  level.Cobwebs();
  level.Torches({{{1, 5}, 1}, {{4, 5}, 1}});
  // The cages of SpookyLights are open here on the outer side, at {0, 5} and {5, 5}, and the jails
  // are single. In return there are webs under the jails, and thicker ones under the torches.
  level.Picture({"......",
                 "......",
                 "......",
                 "......",
                 ".j..j.",
                 "..jj..",
                 ".j..j."}, {{"j", "_Jails", Jail()}});
  level.Put("_Jails", Coverage(1));
  level.Put({1, 5}, Coverage(2));
  level.Put({4, 5}, Coverage(2));
  level.ClearPatterns();
}

LEVEL(HauntedHouse, .spins = 7, .gems = 4, .features = "treasureChest hasSteelGlass",
      .stars = {300000, 5000000, 10000000}) {
  level.Picture({"...w...",
                 ".......",
                 ".ww.ww.",
                 ".ww.ww.",
                 ".......",
                 ".w...w.",
                 ".w.w.w.",
                 "...w..."}, {{"w", "_Windows"}});
  level.SteelGlass("_Windows", "Silver");
  level.GetGem(5, "Chest");
}

LEVEL(ScatteredWindows, .board = Board::Regular, .spins = 6, .gems = 5, .features = "hasSteelGlass hasCoverage",
      .stars = {150000, 1000000, 2000000}) {
  level.Picture({"......",
                 ".w....",
                 "....w.",
                 "..w...",
                 "....w.",
                 ".w....",
                 "...w.."}, {{"w", "_Windows"}});
  level.Cobwebs();
  level.MultiplyReelPieceMix().Add(PieceData().Name("Wild").Weight(1));
  level.SteelGlass("_Windows", "Silver");
  // This takes in the six squares behind glass too, so ClearPatterns also waits for the webs
  // there.
  level.Put("FullBoardSmall", Coverage(2));
  level.ClearPatterns();
}

LEVEL(EnterTheHouse, .spins = 3, .gems = 6, .features = "hasTorches hasSteelGlass", .stars = {10000, 250000, 500000}) {
  level.Picture({".......",
                 "..ww...",
                 "..ww...",
                 ".......",
                 ".....ww",
                 ".....ww",
                 "ww.....",
                 "ww....."}, {{"w", "_Windows"}});
  SharedTorches(level, 1, {{{5, 1}, 1, 1}, {{1, 3}, 1, 1}, {{4, 6}, 1, 3}});
  level.SteelGlass("_Windows", "Silver");
  level.GemsRemain("Torch");
}

// The cobwebs begin under the torches in the corners.
LEVEL(YouMustGetOut, .title = "You Must Get Out!!!", .board = Board::Regular, .spins = 7, .gems = 5,
      .features = "hasTorches hasSteelGlass hasJailedSquares", .stars = {100000, 500000, 1000000}) {
  level.Cobwebs();
  level.OverrideReelPieceMix().Add(Gem(Wild).Name("Wild").Weight(8));
  level.SteelGlass("_Windows", "Silver");
  SharedTorches(level, 1, {{{5, 6}, 1, 3}, {{5, 0}, 1, 1}, {{0, 6}, 1, 3}, {{0, 0}, 1, 2}});
  // These are the four torch squares again, columns 0 and 5 in rows 0 and 6, so the two lists must
  // change together.
  level.Put("Corners_All", Coverage(2));
  level.Picture({"......",
                 "......",
                 "......",
                 "..jj..",
                 "..ww.."}, {{"j", "_Jails", Jail()}, {"w", "_Windows"}});
  level.ClearPatterns();
}

LEVEL(SomethingSticky, .board = Board::Regular, .spins = 5, .gems = 6, .features = "hasAmber hasChests",
      .stars = {40000, 500000, 1000000}) {
  level.Picture({"......",
                 "......",
                 ".c..c.",
                 "......",
                 "..aa..",
                 ".a..a."}, {{"c", "_Chests"}, {"a", "_Amber"}});
  level.Cobwebs();
  // The amber leaves a plain chest.
  const board::Specials chestInAmber = (Specials::Treasure | Specials::Amber) & ~Specials::SplashImmune;
  // The mask takes the SplashImmune bit out of the flags that the chest has while in amber,
  // whichever of the two flags brought it. AugmentSpecials names that same bit, and CancelSpecials
  // names the amber, for the chest that is left afterwards.
  level.Put("_Chests", Chest().Specials(chestInAmber).CancelSpecials(Specials::Amber_treasure)
                           .AugmentSpecials(Specials::SplashImmune));
  level.Put("_Amber", Amber());
  // Two is also the number of chests drawn, at {1, 2} and {4, 2}, so neither can be spared.
  level.GetGem(2, "Chest");
}
