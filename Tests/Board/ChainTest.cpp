/*
 * Checks what one move does to a drawn board: when it is refused, what it hits and in which order,
 * how far waves go, what is scored and what is left behind. Most tests lay a board to which no new
 * gems come, give single pieces their specials, play a slot's gem and compare the picture, the
 * events or the counters. Some drive Chain directly, with HitMatch or HitOnce and then Resolve, to
 * hit chosen cells without a play. Cells are {x, y} with y counted downward, so {0, 6} is the
 * lower left one.
 */
#include "Host/Board/Chain.h"

#include <gtest/gtest.h>

#include <map>

#include "Host/Board/Survey.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

// Plays, and expects that the game takes the move.
Events PlayWell(Game& game, Cell cell) {
  const Events events = Play(game, cell);
  EXPECT_TRUE(Of<Refused>(events).empty());
  return events;
}

TEST(BoardChain, RefusesWhatCannotBePlayed) {
  Definition level = StillLevel();
  // The glass lies on a blue gem among other blues, and slot 3 holds a blue too, so nothing but
  // the glass can refuse that play.
  level.steelGlass = {Cells{{3, 6}}};
  const Rows rows = {"......", "......", "......", "......", "......", ".BBBs ", "GGBBBs"};
  Game game = Lay(level, rows, "BGBBBB");
  const std::pair<Cell, Refusal> cases[] = {
      {{0, 6}, Refusal::NoMatch},  // blue on green: only two blues touch it
      {{1, 6}, Refusal::NoMatch},  // green: itself and one other
      {{3, 6}, Refusal::SteelGlass}, {{4, 5}, Refusal::CantBeCovered}, {{5, 5}, Refusal::NoPiece},
      {{0, 0}, Refusal::NoPiece},    {{6, 6}, Refusal::NoSlotGem},     {{-1, 0}, Refusal::NoSlotGem},
  };
  for (const auto& [cell, reason] : cases) {
    const std::vector<Refused> refused = Of<Refused>(Play(game, cell));
    ASSERT_EQ(refused.size(), 1u) << cell.x << ", " << cell.y;
    EXPECT_EQ(refused[0].reason, reason) << cell.x << ", " << cell.y;
  }
  // A refused play costs no move and leaves the board as it was.
  EXPECT_EQ(game.moves, 0);
  EXPECT_EQ(Picture(game), rows);
}

// A ring of eight also leaves a burst gem, where it was played.
TEST(BoardChain, HitsAStoneOnceHoweverManyPiecesTouchIt) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  Game game = Lay(level, {"......", "......", "......", "GPGPGP", "PBBBPG", "GBsBGP", "PBBBPG"}, "..G...");
  // One hit uses up the extra hit and leaves the stone standing. Were it hit once for each blue
  // around it, it would be gone.
  At(game, 2, 5).extraHits = 1;
  Deal(game, "..B...");
  const Events events = PlayWell(game, {2, 4});
  EXPECT_EQ(Picture(game), (Rows{"......", "......", "......", "G.G.GP", "P.B.PG", "G.s.GP", "PP.PPG"}));
  EXPECT_EQ(At(game, 2, 5).extraHits, 0);
  // Eight gems and the stone, the k-th hit worth 200 times k.
  EXPECT_EQ(Of<Match>(events)[0].score, 200 * 45);
}

TEST(BoardChain, EachHitIsWorthMoreThanTheOneBeforeFromThePlayedGemOutward) {
  Game game = Lay(StillLevel(), {"GPGPGP", "PGPGPG", "GPGPGP", "RRRRRG", "GPGPGP", "PGPGPG", "GPGPGP"}, "...R..");
  const Match match = Of<Match>(PlayWell(game, {3, 3}))[0];
  std::map<int, int64_t> scores;
  // The whole match lies in row 3, so x alone is enough to tell the hits apart.
  for (const HitPiece& hit : match.pieces) scores[hit.cell.x] = hit.score;
  // Nearer gems come first, and of two equally near the left one: x 2 before x 4, both one step
  // from the played gem.
  EXPECT_EQ(scores, (std::map<int, int64_t>{{3, 200}, {2, 400}, {4, 600}, {1, 800}, {0, 1000}}));
}

// A burst in the middle of a match of reds, and what its wave does in its row.
TEST(BoardChain, WavesCrossGapsAndEndAtWhatBlocksThem) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  Game game = Lay(level, {"......", "......", "......", "......", "......", "R.....", "R PsG#"}, "R.....");
  // The wave starts at x 0, crosses the missing square at 1, takes the gem at 2 and the stone at
  // 3, and ends there because a stone has BlockSplash. The gem at 4 stays.
  At(game, 0, 6).specials = HorizontalSplash;
  Deal(game, "R.....");
  At(game, 0, 4) = PieceOf('R');
  PlayWell(game, {0, 4});
  EXPECT_EQ(Picture(game)[6], ". ..G#");
}

TEST(BoardChain, BurstsOfOneMatchFireTogether) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  const Rows full = {"GPGPGP", "PGPGPG", "GPGPGP", "PGRRRG", "GPGPGP", "PGPGPG", "GPGPGP"};
  Game game = Lay(level, full, "..R...");
  // The row burst and the area burst join into one wave three rows high, which takes 3 * 6 = 18
  // pieces, the match among them.
  At(game, 3, 3).specials = HorizontalSplash;
  At(game, 4, 3).specials = AreaSplash;
  const Match match = Of<Match>(PlayWell(game, {2, 3}))[0];
  // Rows 2 to 4 are gone.
  EXPECT_EQ(match.pieces.size(), 18u);
  // The two upper rows fall by three and come to lie on the two lowest, which the wave did not
  // reach.
  EXPECT_EQ(Picture(game), (Rows{"......", "......", "......", "GPGPGP", "PGPGPG", "PGPGPG", "GPGPGP"}));
  for (const HitPiece& hit : match.pieces) {
    if (hit.splashes.empty()) continue;
    EXPECT_EQ(hit.splashes, std::vector{Reason::WideHorizontalSplash});
  }
}

TEST(BoardChain, ASuperWildReachesSafesThatNoWaveCanHit) {
  Definition level = StillLevel();
  level.mixes = {{.name = "Prize", .elements = {{.piece = {.specials = kChest}}}}};
  Game game = Lay(level, {"B.....", "......", "......", "......", "......", "......", "BBGWPR"}, "...B..");
  Piece& safe = At(game, 0, 0);
  // The safe is a blue piece with SplashImmune. The wild gets to it by its colour, from the
  // opposite corner of the board.
  safe.specials = kSafe | Valuable;
  safe.spawnTypes = {"Prize"};
  At(game, 3, 6).specials = ClearKeyColorOnMatch;
  // The bottom row now begins BBBW, so the blue of slot 3 makes a match of four.
  At(game, 2, 6) = PieceOf('B');
  PlayWell(game, {3, 6});
  EXPECT_EQ(game.collected, 1 + 4 + 1 + 1) << "the covered gem, the match, the safe, and the chest that fell out of it";
}

// What stands on the cell after one hit, and after the second.
TEST(BoardChain, CoatsComeOffOneByOne) {
  struct Case {
    const char* name;
    Piece piece;
    Specials afterFirst;
    bool isGoneAfterFirst;
  };
  // A hit takes away cancelSpecials and adds augmentSpecials: the balloon loses FallUp and
  // CantCover, keeps MatchAtBottom and gains SplashImmune. An extra hit is used up before the
  // coat, so the double jail is still a jail after the first one.
  const Case cases[] = {
      {"jail", {.matchFlags = Blue, .specials = kJail, .cancelSpecials = kJail}, 0, false},
      {"double jail", {.matchFlags = Blue, .specials = kJail, .cancelSpecials = kJail, .extraHits = 1}, kJail, false},
      {"amber around a burst",
       {.matchFlags = Blue, .specials = kJail | AreaSplash, .cancelSpecials = kJail},
       AreaSplash,
       false},
      {"balloon around a coconut",
       {.matchFlags = Blue,
        .specials = kBalloon | MatchAtBottom,
        .cancelSpecials = kBalloon,
        .augmentSpecials = SplashImmune},
       MatchAtBottom | SplashImmune,
       false},
      {"ice", {.matchFlags = Blue, .spreadSpecials = kIce, .iced = true}, 0, false},
      {"plain", {.matchFlags = Blue}, 0, true},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "BGPRGP", "BBRPGG"}, "B.....");
    Piece& piece = At(game, 1, 6);
    const uint32_t id = piece.id;
    piece = each.piece;
    // The pieces of the table have no id of their own, so the one from the board is put back.
    piece.id = id;
    // Nothing is collected at the bottom here.
    Chain chain(game, Reason::Core, {0, 6}, Blue);
    chain.HitMatch({{0, 5}, {0, 6}, {1, 6}});
    chain.Resolve();
    // Resolve lets nothing fall, so the cell of a piece that left is still empty here although a
    // gem stands above it.
    EXPECT_EQ(!At(game, 1, 6), each.isGoneAfterFirst);
    EXPECT_EQ(At(game, 1, 6).specials, each.afterFirst);
    EXPECT_EQ(At(game, 1, 6).iced, false);
  }
}

TEST(BoardChain, ALockedGiftOpensOnlyByTheGemPlayedOnIt) {
  Definition level = StillLevel();
  // The goal counts pieces with this icon and no others, so the plain blues of the matches do not
  // blur the count.
  level.goal = {GoalKind::GetGem, 100, {{.fields = {.icon = "Icon_Marked"}}}};
  level.mixes = {{.name = "Gift", .elements = {{.piece = {.specials = kStone}}}}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "BBB.BB", "GPsPsG"}, ".B..B.");
  for (const Cell gift : {Cell{2, 6}, Cell{4, 6}}) {
    game.pieces[gift].specials = kLockedGift;
    game.pieces[gift].spawnTypes = {"Gift"};
    game.pieces[gift].icon = "Icon_Marked";
  }
  // This gift takes two plays: the first uses up the extra hit, the second opens it and leaves the
  // stone of its mix.
  At(game, 4, 6).extraHits = 1;
  PlayWell(game, {1, 5});
  EXPECT_EQ(At(game, 2, 6).specials, kLockedGift) << "a match beside it does nothing";
  PlayWell(game, {4, 6});
  EXPECT_EQ(At(game, 4, 6).specials, kLockedGift) << "it takes another one";
  // The first play cleared both blues above the gift. They are laid again, since without them the
  // next gem would have no match.
  At(game, 4, 5) = PieceOf('B');
  At(game, 5, 5) = PieceOf('B');
  Deal(game, "....B.");
  PlayWell(game, {4, 6});
  EXPECT_EQ(At(game, 4, 6).specials, kStone);
  EXPECT_EQ(game.collected, 1) << "its ring went over to the gem, and counts once";
}

TEST(BoardChain, BigMatchesLeaveGems) {
  struct Case {
    Rows rows;
    char gem;
    Colors color;
    Specials specials;
  };
  // The shape decides here: eight blues lying wide leave a vertical burst, eight standing tall a
  // horizontal one, and a ring of three by three an area burst. A wild among several colours
  // leaves a wild that clears a colour, and six in a row leave nothing.
  const Case cases[] = {
      {{"......", "......", "......", "......", "......", "BBBGPG", "BBBBBG"}, 'B', Blue, VerticalSplash},
      {{"......", "BB....", "BB....", "BG....", "BP....", "BGPGPG", "BPRYGP"}, 'B', Blue, HorizontalSplash},
      {{"......", "......", "......", "......", "BBBGPG", "BGBPGP", "BBBGPG"}, 'B', Blue, AreaSplash},
      {{"......", "......", "......", "......", "RRG...", "PYGGPG", "PPBBGP"}, 'W', kWild, ClearKeyColorOnMatch},
      {{"......", "......", "......", "......", "......", "GPGPGP", "BBBBBB"}, 'B', 0, 0},
  };
  for (const Case& each : cases) {
    Game game = Lay(StillLevel(), each.rows, "");
    Deal(game, std::string(6, each.gem));
    // The wild goes onto the Y in row 5, which has red, green, purple and blue around it.
    const Match match = Of<Match>(PlayWell(game, {1, each.gem == 'W' ? 5 : 6}))[0];
    EXPECT_EQ(match.made.matchFlags, each.color);
    EXPECT_EQ(match.made.specials, each.specials);
  }
}

TEST(BoardChain, TheLastCoverageScoresAndAJailTakesNone) {
  Definition level = StillLevel();
  level.initialPatterns = {{.pattern = {Cells{{1, 6}, {2, 6}}}, .matchRequirement = 1}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "BB....", "GBBBPG"}, "B.B...");
  // The first hit on this cell opens the jail and does not reach the coverage under it.
  At(game, 2, 6).specials = At(game, 2, 6).cancelSpecials = kJail;
  game.multiplier = 2;
  EXPECT_EQ(Of<Match>(PlayWell(game, {0, 5})).at(0).coverageScore, 0);
  EXPECT_EQ(CoverageLeft(game), (Cells{{2, 6}}));
  // The first play cleared both neighbours and freed the gem at {2, 6}. With new blues beside it a
  // second play can take the coverage, and being the last it scores.
  At(game, 1, 6) = PieceOf('B');
  At(game, 3, 6) = PieceOf('B');
  EXPECT_EQ(Of<Match>(PlayWell(game, {2, 6})).at(0).coverageScore, 20000);
}

TEST(BoardChain, LasersFireOneAnotherOnce) {
  // The laser names the mix that holds it, so a laser that is hit makes way for another. That is
  // why three are collected and three still stand at the end.
  const Piece laser = {.matchFlags = Red, .specials = kLaser | VerticalSplash, .spawnTypes = {"Laser"}};
  Definition level = StillLevel();
  level.goal = {GoalKind::GetGem, 100, {{.fields = {.specials = laser.specials}}}};
  level.mixes = {{.name = "Laser", .elements = {{.piece = laser}}}};
  level.initialPatterns = {{.pattern = {Cells{{0, 0}, {0, 3}, {0, 6}}}, .replacePieces = {"Laser"}, .addPieces = true}};
  Game game = Lay(level, {"?.....", "......", "......", "?.....", "......", "......", "?RRGPG"}, "..R..B");
  const Match match = Of<Match>(PlayWell(game, {2, 6})).at(0);
  EXPECT_EQ(game.collected, 3);
  EXPECT_EQ(match.pieces.back().cell, (Cell{0, 0}));
  // Stages count from the laser that fired: from row 3 to row 0 is 3 steps, while a wave from row
  // 6 would need 6.
  EXPECT_EQ(match.pieces.back().hits.at(0).stage, 3) << "the middle one stops the first wave";
  EXPECT_EQ(CountPieces(game, level.goal.filter), 3);
}

TEST(BoardChain, SpecialGemsComeFromPiecesThatLeave) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "GGGGPB"}, "GR....");
  At(game, 3, 6).specials = At(game, 3, 6).cancelSpecials = kJail;
  game.gemYield = {5, 2};
  game.multiplier = 4;
  // Four greens are hit, but the jailed one stays. Three leave, at 2 each and times the multiplier
  // 4, which makes 24.
  EXPECT_EQ(Of<Scored>(PlayWell(game, {0, 6})).at(0).specialGems, (SpecialGems{0, 3 * 2 * 4}));
}

TEST(BoardChain, TwoSuperWildsThatGoOffTogetherClearAColorEach) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "......", "WWBBGP"}, "");
  At(game, 0, 6).specials = At(game, 1, 6).specials = ClearKeyColorOnMatch;
  // The chain has no colour of its own (0), so the wilds must find theirs. Between them they take
  // the blues and the green; had both chosen the same colour, more than the purple would be left.
  Chain chain(game, Reason::Core, {0, 6}, 0);
  for (const int x : {0, 1}) chain.HitOnce({x, 6});
  chain.Resolve();
  EXPECT_EQ(Picture(game)[6], ".....P");
}

TEST(BoardChain, ABoomerangBringsAPieceToItsSlot) {
  Game game = Lay(StillLevel(), {"......", "......", "......", "......", "......", "G.....", "BGGPRY"}, "R.....");
  game.slots[0].specials = StealOnCover | SinglePieceMove;
  At(game, 0, 5).specials = kLockedGift;
  // The boomerang too must keep off what cannot be covered. The refusal leaves it in its slot for
  // the next play.
  EXPECT_EQ(Of<Refused>(Play(game, {0, 5})).at(0).reason, Refusal::CantBeCovered);
  At(game, 0, 5).specials = 0;
  PlayWell(game, {0, 6});
  // The green above drops into the freed cell. The three greens now in a row stay, since falling
  // alone starts no match.
  EXPECT_EQ(Picture(game)[6], "GGGPRY");
  EXPECT_EQ(game.slots[0].matchFlags, Blue);
  EXPECT_EQ(game.moves, 1);
  EXPECT_EQ(game.score + game.collected, 0);
}

// Starstones come back unless all of their colour are hit in one move. Jailed ones become free
// first.
TEST(BoardChain, StarstonesGoAllAtOnce) {
  const Names jailedStone = {"Jailed Link", "Force Link"};
  const auto none = [](Names spawnTypes) {
    return MixEvent{.count = 0, .gemType = {{.fields = {.spawnTypes = spawnTypes}}}, .newDelay = -1};
  };
  const auto some = [](Names spawnTypes) {
    return MixEvent{.count = 0,
                    .comparator = Comparator::Greater,
                    .gemType = {{.fields = {.spawnTypes = spawnTypes}}},
                    .newDelay = 0};
  };
  const Piece freeStone = {.matchFlags = Blue, .specials = kFreeStarstone, .spawnTypes = {"Link"}};
  Definition level = StillLevel();
  // A stone that is hit is laid again from the first mix in its list that is on. Jailed Link goes
  // off when no jailed stone is left, and then Force Link gives free ones. Link has no such second
  // mix, so once it is off the stones are gone.
  level.mixes = {
      {.name = "Jailed Link",
       .elements = {{.piece = {.matchFlags = Blue, .specials = kJail, .spawnTypes = jailedStone}}},
       .events = {none(jailedStone)}},
      {.name = "Force Link", .elements = {{.piece = freeStone}}},
      {.name = "Link", .elements = {{.piece = freeStone}}, .events = {none({"Link"}), some({"Link"})}},
  };
  level.initialPatterns = {
      {.pattern = {Cells{{0, 6}, {1, 6}, {5, 6}}}, .replacePieces = {"Jailed Link"}, .addPieces = true}};
  Game game = Lay(level, {"......", "......", "......", "......", "......", "GBGPGP", "??BG.?"}, "");
  const auto specials = [&](int x) { return At(game, x, 6).specials; };

  Deal(game, "..B...");
  PlayWell(game, {2, 6});
  EXPECT_EQ(specials(0), kJail) << "the third was not hit";
  EXPECT_EQ(specials(1), kJail);

  const auto hitAll = [&] {
    // The hits are counted anew, so that the three stones are worth 1, 2 and 3 times 200 as in a
    // move of their own.
    game.hits = 0;
    Chain chain(game, Reason::Core, {0, 6}, Blue);
    for (int x : {0, 1, 5}) chain.HitOnce({x, 6});
    chain.Resolve();
  };
  hitAll();
  for (int x : {0, 1, 5}) EXPECT_EQ(specials(x), kFreeStarstone);
  Deal(game, "G.....");
  At(game, 0, 5) = At(game, 1, 5) = At(game, 2, 5) = PieceOf('G');
  PlayWell(game, {0, 5});  // the mix of free stones is on again after any move
  const int64_t score = game.score;
  hitAll();
  for (int x : {0, 1, 5}) EXPECT_FALSE(At(game, x, 6));
  // The multiplier applies to the hits and not to the 1000 for each stone.
  EXPECT_EQ(game.score - score, 200 * (1 + 2 + 3) * game.multiplier + 3 * 1000);
}

// The switch's entries come first, then its next state: a gift may take its place, and a cleared
// board keeps the next switch.
TEST(BoardChain, ASwitchAppliesItsEntriesBeforeItsNextState) {
  Definition level = StillLevel();
  level.gemsMoveDiagonally = false;
  const Pattern all = {Cells::Rectangle(6, 7)};
  level.mixes = {{.name = "Next", .elements = {{.piece = {.specials = kSteel}}}},
                 {.name = "Gift", .elements = {{.piece = {.specials = kStone}}}}};
  level.namedPatterns = {
      {.entryName = "Clear", .pattern = all, .clearPieces = true},
      {.entryName = "Give", .pattern = {Cells{{3, 6}}}, .replacePieces = {"Gift"}, .addPieces = true}};
  for (const bool gives : {false, true}) {
    Game game = Lay(level, {"......", "......", "......", "......", "......", "..cGPG", "BBBsGP"}, "B.....");
    Piece& lever = At(game, 3, 6);
    lever.spawnTypes = {"Next"};
    // With Clear alone the lever's cell is empty when the next state comes, and steel is laid
    // there. With Give a stone already stands on it and keeps the steel out.
    lever.matchPatterns = gives ? Names{"Clear", "Give"} : Names{"Clear"};
    Chain chain(game, Reason::Core, {0, 6}, Blue);
    // The lever is not in the match. As a stone it has SpreadAdjacent, and is hit because it
    // stands beside {2, 6}.
    chain.HitMatch({{0, 6}, {1, 6}, {2, 6}});
    chain.Resolve();
    EXPECT_EQ(Picture(game)[5], "..c...") << "a chest is never cleared in silence";
    EXPECT_EQ(Picture(game)[6], gives ? "...s.." : "...#..");
  }
}

}  // namespace
}  // namespace board
