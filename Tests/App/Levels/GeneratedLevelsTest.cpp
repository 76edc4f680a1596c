// The table of blueprints against the level order, the themes and the board. Where these fail after a change to one
// of them, `build/levels tune` mends the table.
#include <gmock/gmock.h>

#include <map>
#include <set>

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "App/Scripts/Levels/Generated/Blueprints.h"
#include "App/Scripts/Levels/Generated/Themes.h"
#include "App/Scripts/Levels/Generated/Titles.h"
#include "App/Scripts/Levels/Generated/Words.h"
#include "App/Scripts/Levels/Grades.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Tests/GameTest.h"

namespace {

class GeneratedLevelsTest : public GameTest {
 protected:
  // Built anew for each test, as each test gets its own fixture.
  const LevelOrder order_ = MakeLevelOrder(145);
};

TEST_F(GeneratedLevelsTest, TheTableHasARowForEachLevelThatNobodyWrote) {
  std::set<std::string> unwritten, rows;
  // The second order can hold levels that the first lacks, and their rows belong to the same
  // table.
  for (const LevelOrder& order : {order_, MakeLevelOrder(2, true)}) {
    order.Visit([&](const Spot& spot) {
      // A copy plays the definition of another spot and needs no row of its own.
      if (!spot.IsCopy()) unwritten.insert(spot.definitionName);
    });
  }
  for (const std::string& level : WrittenLevels()) unwritten.erase(level);
  for (const Blueprint& row : Blueprints()) rows.emplace(row.level);
  std::vector<std::string> inOneOnly;
  // Needs both ranges sorted, which std::set guarantees. It catches both mistakes: a level without
  // a row, and a row whose level is gone or has been written by hand.
  std::ranges::set_symmetric_difference(unwritten, rows, std::back_inserter(inOneOnly));
  EXPECT_THAT(inOneOnly, testing::IsEmpty());
}

TEST_F(GeneratedLevelsTest, NothingComesBeforeTheLevelThatIntroducesIt) {
  order_.Visit([](const Spot& spot) {
    const Blueprint* row = FindBlueprint(spot.definitionName);
    // Spots of other kinds are let off, as their numbers aren't compared with the levels that
    // introduce things.
    if (!row || (spot.kind != SpotKind::MainPath && spot.kind != SpotKind::SidePath)) return;
    for (const Theme* theme : ThemesNamed(row->themes)) {
      // A side path is reached through the level it branches from, so the larger number counts: a
      // spot numbered 3 with branchOrigin 40 may use a theme that starts at 38.
      EXPECT_LE(theme->firstLevel, std::max(spot.number, spot.branchOrigin)) << row->level << ": " << theme->name;
    }
  });
}

// Unless scenes speak of both.
TEST_F(GeneratedLevelsTest, NoGoalComesTwiceInARow) {
  const auto hasScene = [](std::string_view level) {
    return FindSceneOf(level, SceneTime::Intro) || FindSceneOf(level, SceneTime::Outtro);
  };
  const Blueprint* before = nullptr;
  for (const Spot& spot : order_.levels) {
    const Blueprint* row = FindBlueprint(spot.definitionName);
    // Both neighbours need a scene to be excused; one isn't enough.
    if (row && before && !(hasScene(row->level) && hasScene(before->level))) {
      // The first theme of a row is its goal. Themes are compared by address, since each stands
      // once in the table.
      EXPECT_NE(ThemesNamed(row->themes)[0], ThemesNamed(before->themes)[0]) << spot.definitionName;
    }
    // Null after a level without a row, so two generated levels with a written one between them
    // aren't compared.
    before = row;
  }
}

// One level for each kind of goal.
TEST_F(GeneratedLevelsTest, ABoardAsksForTheAmountOfItsRow) {
  std::set<std::pair<const Theme*, Aim>> seen;
  for (const Spot& spot : MakeLevelOrder(143).levels) {
    const Blueprint* row = FindBlueprint(spot.definitionName);
    // emplace reports whether the pair is new. A theme with the same aim is tried on its first
    // level and skipped after that, which keeps the number of boards small.
    if (!row || !seen.emplace(ThemesNamed(row->themes)[0], row->aim).second) continue;
    const board::Game game = board::NewGame(board::FindLevel(spot.definitionName), {.seed = 1});
    // Allows a difference of one between the board and its row.
    EXPECT_NEAR(board::GoalLeft(game), row->amount, 1) << row->level;
  }
}

TEST_F(GeneratedLevelsTest, TheSimplePlayerWinsMostAtFirstAndEveryOtherGameInTheEnd) {
  struct Case {
    int firstLevel, percent;
  };
  constexpr int kGames = 100;
  // The first number is where the stretch starts, the second the wins expected in 100 games.
  for (const Case& stretch : {Case{36, 89}, Case{3100, 62}}) {
    int won = 0, threeStars = 0;
    // `played` grows where a game is started, below the check for a row, so levels without one are
    // passed over and don't count. Each generated level is played once.
    for (int played = 0, level = stretch.firstLevel; played < kGames; ++level) {
      const std::string& name = order_.levels.at(level - 1).definitionName;
      if (!FindBlueprint(name)) continue;
      // The seeds run from 5000 to 5099 in both stretches, so a failure can be repeated exactly.
      board::Game game = board::NewGame(board::FindLevel(name), {.seed = uint64_t(5000 + played++)});
      board::PlayToTheEnd(game);
      won += game.won;
      threeStars += board::Stars(game) == 3;
    }
    EXPECT_NEAR(won, stretch.percent, 13) << "from level " << stretch.firstLevel;
    // A fifth of the wins should bring three stars, give or take an eighth. Both divisions drop
    // the remainder: 89 wins expect 17, with 11 to either side.
    EXPECT_NEAR(threeStars, won / 5, won / 8) << "from level " << stretch.firstLevel;
  }
}

TEST_F(GeneratedLevelsTest, TitlesAreForPlayers) {
  std::map<std::string, std::string> titles;
  order_.Visit([&](const Spot& spot) {
    // A definition that stands on several spots keeps the title of the last one visited.
    if (FindBlueprint(spot.definitionName)) titles[spot.definitionName] = TitleOf(spot);
  });
  const std::pair<const char*, const char*> cases[] = {
      {"GemJailScore3_Updated", "Early Release"},
      {"TowerToTheClouds", "Tower to the Clouds"},
      {"OutofStock", "Out of Stock"},
      {"FoolsGold", "Fool's Gold"},
      {"1359", "Prize Counter"},
  };
  // operator[] makes an empty title for a level that has no row, and the comparison fails on that.
  for (const auto& [level, title] : cases) EXPECT_EQ(titles[level], title);
  std::set<std::pair<int, std::string>> seen;  // with their lands
  order_.Visit([&](const Spot& spot) {
    const auto title = titles.find(spot.definitionName);
    // The first land is left out of the check for repeats.
    if (spot.land == 1 || title == titles.end()) return;
    EXPECT_TRUE(seen.emplace(spot.land, title->second).second) << title->second << " stands twice in a land";
  });
  for (const auto& [level, title] : titles) {
    // Traces of working names: a title made straight from a definition's name would still hold
    // them.
    for (const char* ofWorkshop : {"_", "Coverage", "Intro", "Tutorial", "Updated", "Remove ", "Land "}) {
      EXPECT_EQ(title.find(ofWorkshop), title.npos) << level << ": " << title;
    }
    EXPECT_THAT(title, testing::Not(testing::ContainsRegex("[0-9][0-9]$"))) << level;  // only a place on the map
  }
}

// One of two coats, or of two numbers, would hide the other.
TEST_F(GeneratedLevelsTest, WhatLiesOnAGemCanBeSeen) {
  for (const Spot& spot : MakeLevelOrder(143).levels) {
    if (!FindBlueprint(spot.definitionName)) continue;
    const auto level = board::FindLevel(spot.definitionName);
    // The pieces are drawn by chance, so three openings of each level are looked at.
    for (const uint64_t seed : {1, 2, 3}) {
      const board::Game game = board::NewGame(level, {.seed = seed});
      for (const board::Cell cell : game.present) {
        const board::Piece& piece = game.pieces[cell];
        // No coat, and no number that counts down to a loss.
        const bool isBare = piece.cancelSpecials == 0 && piece.turnsToLoss < 0;
        EXPECT_TRUE(isBare || !piece.iced) << spot.definitionName << ": ice";
        // Stricter than bare: a tornado also needs a color beneath it and no splash, while ice may
        // lie on anything bare.
        const bool isPlain = isBare && piece.matchFlags && !piece.Is(board::kSplashes);
        EXPECT_TRUE(isPlain || piece.turnsToVanish < 0) << spot.definitionName << ": a tornado";
      }
    }
  }
}

// What only stands in the way is scenery, also in titles, and so is what the player hasn't met.
TEST_F(GeneratedLevelsTest, ALevelHasThePiecesThatItsTitleNames) {
  order_.Visit([](const Spot& spot) {
    const Blueprint* row = FindBlueprint(spot.definitionName);
    if (!row) return;
    const bool isOfLands = spot.kind == SpotKind::MainPath || spot.kind == SpotKind::SidePath;
    const std::vector<const Theme*> themes = ThemesNamed(row->themes);
    const std::string title = TitleOf(spot);
    for (const std::string_view word : SplitAtBlanks(title)) {
      for (const Theme& theme : Themes()) {
        // Themes are named in the plural and titles often in the singular, so "Switch" must find
        // "Switches". The comparison takes whole words, and parts of words don't count.
        const bool isNamed =
            theme.name == word || theme.name == std::string(word) + "s" || theme.name == std::string(word) + "es";
        if (!isNamed || !theme.counted || !theme.feature || theme.name == "Coverage") continue;
        // For the lands a title may name what comes later; the piece must be missing then, as an
        // earlier test demands.
        if (isOfLands && theme.firstLevel > std::max(spot.number, spot.branchOrigin)) continue;
        // Exactly once: zero means that the title promises too much, two that the row lists a
        // theme twice.
        EXPECT_EQ(std::ranges::count(themes, &theme), 1) << spot.definitionName << ", \"" << title << "\"";
      }
    }
  });
}

// The main path in parts, since it takes some seconds.
class MainPathTest : public GameTest, public testing::WithParamInterface<int> {
 public:
  // Both the step of the loop and the number of test instances, so the two can't drift apart.
  static constexpr int kParts = 8;
};

// So few games may miss the figure by chance, but not by so much.
TEST_P(MainPathTest, NoLevelIsMuchHarderThanItsFigure) {
  constexpr int kGames = 20, kUsualWins = 50, kChance = 30;  // the last two in 100 games
  std::map<std::string_view, int> figures;
  // The keys are views into the table of grades and don't own their text.
  for (const Grade& grade : Grades()) figures[grade.level] = grade.won;
  const LevelOrder order = MakeLevelOrder(143);
  // Part 3 takes the indexes 3, 11, 19 and so on. Together the parts cover each level once, and
  // each part has early and late ones.
  for (size_t i = GetParam(); i < order.levels.size(); i += kParts) {
    const std::string& name = order.levels[i].definitionName;
    const auto figure = figures.find(name);
    // A level without a grade is held to the usual 50.
    const int wins = figure == figures.end() ? kUsualWins : figure->second;
    // A figure of 50 asks for 20 * (50 - 30) / 100 = 4 wins. At 33 the division gives 0 and below
    // 30 it can go negative, so at least one win is always asked for: no level may be hopeless.
    const int fewest = std::max(1, kGames * (wins - kChance) / 100);
    EXPECT_GE(board::CountWon(board::FindLevel(name), kGames, fewest), fewest) << name;
  }
}

// Range leaves out its end, which gives the parts 0 to 7.
INSTANTIATE_TEST_SUITE_P(Part, MainPathTest, testing::Range(0, MainPathTest::kParts));

}  // namespace
