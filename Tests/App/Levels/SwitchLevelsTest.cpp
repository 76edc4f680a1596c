// Levels whose switches work through a round of states, which their definitions compute.
#include <gmock/gmock.h>

#include "Host/Board/Levels.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/Survey.h"
#include "Host/Board/Tricks.h"
#include "Tests/Board/Boards.h"
#include "Tests/GameTest.h"

namespace board {
namespace {

class SwitchLevelsTest : public GameTest {};

// The fixed seed gives every run the same board, and one spin is made before a test reads or hits
// anything.
Game Begin(const char* level) {
  Game game = NewGame(FindLevel(level), {.seed = 1});
  Spin(game);
  return game;
}

// With the hammer, after which nothing spreads or counts down.
void Hit(Game& game, Cell cell) { ASSERT_THAT(Of<Refused>(UseTrick(game, Trick::Hammer, {cell})), testing::IsEmpty()); }

// Joins the columns of the first '*' in rows 1 and 2, so "63" means column 6 in row 1 and column 3
// in row 2. A row without one would give npos, a long number that matches no case.
std::string FenceColumns(const Game& game) {
  const Rows rows = Picture(game);
  return std::to_string(rows[1].find('*')) + std::to_string(rows[2].find('*'));
}

std::string MakersMix(const Game& game) { return std::string(game.pieces[{1, 0}].spawnBelowTypes.begin()->Text()); }

// Clockwise from the upper left place.
std::string Hazards(const Game& game) {
  std::string hazards;
  for (const Cell cell : {Cell{1, 2}, Cell{5, 2}, Cell{5, 5}, Cell{1, 5}}) {
    // The order of the tests decides for a piece with more than one trait: one that spreads and is
    // iced counts as 'l'. "liv." has 'l' at {1, 2}, 'i' at {5, 2}, 'v' at {5, 5} and none of these
    // at {1, 5}.
    const Piece& piece = game.pieces[cell];
    hazards += piece.Is(SpreadAndConsume) ? 'l' : piece.iced ? 'i' : piece.Is(SpreadCancelSpecials) ? 'v' : '.';
  }
  return hazards;
}

// The first state is read before any hit, so a list of eight takes seven hits. The lists of
// CombiLock run until the start comes back: one switch moves the mark in row 1 leftwards from 3 to
// 0 and on to 6, the other moves the mark in row 2 rightwards from 6 to 0.
TEST_F(SwitchLevelsTest, EachFlipBringsTheNextStateOfTheRound) {
  struct Case {
    const char* level;
    Cell toggle;
    std::string (*state)(const Game& game);
    std::vector<std::string> states;
  };
  const Case cases[] = {
      {"CombiLock", {0, 3}, FenceColumns, {"33", "23", "13", "03", "63", "53", "43", "33"}},
      {"CombiLock", {6, 3}, FenceColumns, {"33", "34", "35", "36", "30", "31", "32", "33"}},
      {"RainbowCycle", {3, 7}, MakersMix, {"Red", "Orange", "Yellow", "Green", "Blue", "Purple", "Red", "Orange"}},
      {"MardiGras",
       {3, 2},
       MakersMix,
       {"MakerMixDefault", "MakerMixYellow", "MakerMixPurple", "MakerMixYellow", "MakerMixGreen", "MakerMixPurple"}},
      // The bomb is left out, since it falls.
      {"SafeLab3", {0, 0}, Hazards, {"liv.", ".liv", "v.li", "iv.l", "liv.", ".liv"}},
  };
  for (const Case& each : cases) {
    Game game = Begin(each.level);
    std::vector<std::string> states = {each.state(game)};
    while (states.size() < each.states.size()) {
      Hit(game, each.toggle);
      states.push_back(each.state(game));
    }
    EXPECT_EQ(states, each.states) << each.level;
  }
}

// It was laid before, with entries that the end game's own switches don't have.
TEST_F(SwitchLevelsTest, TheSwitchAmongTheStarsLaysNothingInTheEndGame) {
  Game game = Begin("GuidedByTheStars");
  const Names entries = game.pieces[{3, 4}].matchPatterns;
  const auto countChanged = [&] {
    Events events;
    game.events = &events;
    // The result comes through game.events, which points at a local and so must be reset before
    // the lambda returns. An event is expected even if nothing changes, since at(0) throws without
    // one.
    ApplyPatterns(game, EntryNames(entries.begin(), entries.end()));
    game.events = nullptr;
    const PatternsApplied applied = Of<PatternsApplied>(events).at(0);
    size_t changed = 0;
    for (const AppliedPattern& pattern : applied.patterns) changed += pattern.changes.size();
    return changed;
  };
  game.phase = Phase::EndGameBurstGems;
  EXPECT_EQ(countChanged(), 0u);
  // The same entries must change something in play, which shows that the zero came from the phase
  // and not from entries without effect.
  game.phase = Phase::Playing;
  EXPECT_GT(countChanged(), 0u);
}

TEST_F(SwitchLevelsTest, TheMenorahFreesItsSwitchAfterEachOfThreeRoundsOfTorches) {
  constexpr Cell kSwitch = {3, 3};
  Game game = Begin("Menorah");
  const auto marked = [&](std::string_view icon) {
    return PiecesWhere(game, [&](const Piece& piece) { return piece.icon.Text() == icon; });
  };
  for (int round = 1; round <= 3; ++round) {
    Hit(game, kSwitch);
    ASSERT_EQ(Picture(game)[3].substr(2, 3), "#s#") << round;
    Cells lit;
    // Marked pieces are looked up anew after each hit, since a hit can change the icons. The limit
    // of nine turns ends the loop if the marks never run out, and the count of three then fails.
    for (int turn = 0; turn < 9 && !marked("Icon_TotemWrong").IsEmpty(); ++turn) {
      lit.Add(marked("Icon_TotemWrong").First());
      Hit(game, marked("Icon_TotemWrong").First());
    }
    EXPECT_EQ(lit.Count(), 3) << round;
    ASSERT_EQ(Picture(game)[3].find('#'), std::string::npos) << round;
    EXPECT_TRUE(marked("Icon_Marked").IsEmpty()) << round;
  }
  // After the third round the switch is free again, and this fourth hit brings the many marks that
  // were absent after each round.
  Hit(game, kSwitch);
  EXPECT_GE(marked("Icon_Marked").Count(), 8);
}

}  // namespace
}  // namespace board
