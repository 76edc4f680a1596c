// Gives levels by play what they lack: spins enough that they are no walls, and stars that a player can reach.
// Generated levels have these in their blueprints. A written one keeps what its definition says, unless that makes it a
// wall or no win reaches a star, and gets a row in Grades.inc for the rest.

#include <algorithm>
#include <cmath>
#include <functional>
#include <map>
#include <set>
#include <sstream>

#include "App/Scripts/Levels/Grades.h"
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Tools/Levels/BlueprintTable.h"
#include "Tools/Levels/Commands.h"
#include "Tools/Levels/Curve.h"
#include "Tools/Levels/Stars.h"
#include "Tools/Levels/Tables.h"
#include "Tools/Levels/Trial.h"

namespace {

constexpr int kGames = 100, kGamesInDoubt = 600;
constexpr double kWall = 0.40;                // a written level that is won less often gets more spins
constexpr int kMoreWilds[] = {3, 6, 12, 24};  // times as many
constexpr int kLonger = 2, kLongest = 4;      // times as many spins
constexpr int kFirstLevels = 24;              // of the main path, which may stay easy

struct Graded {
  Spot spot;
  SharedDefinition level;  // with its own figures
  bool isWritten = false;
  double ownWins = 0;

  int spins = 0;
  int wilds = 1;
  double wins = 0;
  std::array<int, 3> thousands{};  // 0 where a star is left alone
};

bool IsAfterFirstLevels(const Spot& spot) { return spot.kind == SpotKind::MainPath && spot.number > kFirstLevels; }

// For a level that is much easier than it should be. But it takes time to show what it has.
int FewerSpins(const Spot& spot, int own, Trial& trial) {
  const int fewest = std::max(2, own / 2);
  const auto miss = [&](int spins) { return std::abs(trial.WinsWith(spins) - WinsWantedAt(spot)); };
  int best = own;
  for (int spins = own - 1; spins >= fewest; --spins) {
    if (trial.WinsWith(spins) >= FewestWinsAt(spot) && miss(spins) < miss(best)) best = spins;
  }
  return best;
}

// The fewest that bring so many wins. Where more are of no use, no more.
int SpinsToWin(double wins, int own, int longest, Trial& trial) {
  const double possible = trial.WinsWith(longest * own + 1);
  const double wanted = possible < wins ? std::min(possible, kFewestWins) : wins;
  int spins = own;
  while (trial.WinsWith(spins) < wanted) ++spins;
  return spins;
}

// As the games end with so many. The last spin, which must not be wasted, is sometimes played otherwise.
double WinsAtTheEnd(int spins, Trial& trial) {
  const std::vector<board::Game> endings = trial.EndingsWith(spins);
  return static_cast<double>(std::ranges::count_if(endings, &board::Game::won)) / static_cast<double>(endings.size());
}

int SpinsFor(const Graded& graded, int longest, Trial& trial) {
  const Spot& spot = graded.spot;
  const int own = graded.level->spins;
  const double wins = WinsAtTheEnd(own, trial);
  if (graded.isWritten) return wins < kWall ? SpinsToWin(kFewestWins, own, longest, trial) : own;
  if (IsAfterFirstLevels(spot) && wins > MostWinsAt(spot)) return FewerSpins(spot, own, trial);
  return wins < FewestWinsAt(spot) ? SpinsToWin(FewestWinsAt(spot), own, longest, trial) : own;
}

std::vector<int> ThousandsOfWins(const std::vector<board::Game>& games) {
  std::vector<int> thousands;
  for (const board::Game& game : games) {
    if (game.won) thousands.push_back(static_cast<int>(game.score / 1000));
  }
  return thousands;
}

// A few games may tell by luck alone that a level is no wall, or that it needs other spins.
bool NeedsMoreGames(const Graded& graded, int longest, Trial& trial) {
  constexpr double kDoubtfulWins = 0.55;
  const int own = graded.level->spins;
  return trial.WinsWith(own) < kDoubtfulWins || SpinsFor(graded, longest, trial) != own;
}

// Of a written level. Where few wins reach its third star, it takes many games to tell whether enough do.
std::array<int, 3> StarsOfWritten(const board::Definition& level, const std::vector<int>& thousands) {
  constexpr int kManyGames = 2000;
  constexpr double kFewWins = 0.05;
  const std::array<int, 3> stars = StarsBeside(level.stars, thousands);
  if (stars[2] > 0 || ShareThatPasses(level.stars[2], thousands) >= kFewWins) return stars;
  Trial trial(std::make_shared<const board::Definition>(level), kManyGames);
  const std::array<int, 3> surer = StarsBeside(level.stars, ThousandsOfWins(trial.EndingsWith(level.spins)));
  return surer[2] > 0 ? surer : stars;
}

void Try(Graded& graded, int wilds, int longest = kLonger) {
  const int own = graded.level->spins;
  board::Definition level = *graded.level;
  if (wilds > 1) {
    const auto leave = LeaveToPlay();
    board::MultiplyWilds(level, wilds);
  }
  int games = kGames;
  const auto trialWith = [&](int spins) {
    level.spins = spins;
    return Trial(std::make_shared<const board::Definition>(level), games);
  };
  Trial trial = trialWith(own);
  if (NeedsMoreGames(graded, longest, trial)) {
    games = kGamesInDoubt;
    trial = trialWith(own);
  }
  if (wilds == 1) graded.ownWins = WinsAtTheEnd(own, trial);
  int spins = SpinsFor(graded, longest, trial);
  // Some pieces come later in a longer level, which may then need still more.
  for (int tried = own; spins > tried; spins = std::max(tried, SpinsFor(graded, longest, trial))) {
    trial = trialWith(tried = spins);
  }
  const double wins = WinsAtTheEnd(spins, trial);
  if (wins <= graded.wins) return;
  graded.spins = spins;
  graded.wilds = wilds;
  graded.wins = wins;
  const std::vector<int> thousands = ThousandsOfWins(trial.EndingsWith(spins));
  if (thousands.empty()) return;
  level.spins = spins;
  graded.thousands = graded.isWritten ? StarsOfWritten(level, thousands) : StarsFor(thousands);
}

std::vector<board::Game> PlayToTheEnd(const board::Definition& definition) {
  const auto leave = LeaveToPlay();
  const auto level = std::make_shared<const board::Definition>(definition);
  std::vector<board::Game> games;
  for (int seed = 1; seed <= kGames; ++seed) {
    games.push_back(board::NewGame(level, {.seed = uint64_t(seed)}));
    board::PlayToTheEnd(games.back());
  }
  return games;
}

// Of a level whose goal the first star is. Who reaches it plays the end game too, after which the others are fitted.
void GradeScores(Graded& graded) {
  board::Definition level = *graded.level;
  std::vector<int64_t> scores;
  for (const board::Game& game : PlayToTheEnd(level)) scores.push_back(game.score);
  std::ranges::sort(scores, std::greater());
  const auto wins = std::ranges::count_if(scores, [&](int64_t score) { return score >= level.stars[0]; });
  graded.ownWins = static_cast<double>(wins) / kGames;
  int first = 0;
  if (graded.ownWins < kWall) {
    first = InTwoDigits(static_cast<int>(scores[static_cast<size_t>(FewestWinsAt(graded.spot) * kGames)] / 1000));
    level.stars[0] = 1000 * first;
  }
  const std::vector<int> thousands = ThousandsOfWins(PlayToTheEnd(level));
  graded.wins = static_cast<double>(thousands.size()) / kGames;
  graded.thousands = StarsBeside(level.stars, thousands);
  graded.thousands[0] = first;
}

void GradeByPlay(Graded& graded) {
  const std::string& name = graded.spot.definitionName;
  graded.level = ReadAlone(
      name, [&] { return GlobalRecord("LevelDefs_Original").Get(name); }, DrawingOf(name));
  graded.isWritten = !FindBlueprint(name);
  graded.spins = graded.level->spins;
  if (graded.level->goal.kind == board::GoalKind::Finish) return GradeScores(graded);
  Try(graded, 1);
  if (!graded.isWritten) return;
  for (const int wilds : kMoreWilds) {
    if (graded.wins < kWall) Try(graded, wilds);
  }
  if (graded.wins < kWall) Try(graded, graded.wilds, kLongest);
}

// The row of a written level. What the definition says as well is left to it.
Grade RowOf(const Graded& graded) {
  const auto percent = [](double share) { return static_cast<int>(std::lround(100 * share)); };
  const auto& [first, second, third] = graded.thousands;
  return {.level = graded.spot.definitionName,
          .spins = graded.spins == graded.level->spins ? 0 : graded.spins,
          .wilds = graded.wilds == 1 ? 0 : graded.wilds,
          .thousands = {first, second, third},
          .wonBefore = percent(graded.ownWins),
          .won = percent(graded.wins)};
}

bool IsOfUse(const Grade& row) {
  return row.won < 100 * kFewestWins || row.spins > 0 || row.wilds > 0 ||
         std::ranges::any_of(row.thousands, [](int star) { return star > 0; });
}

void WriteGrades(const std::vector<Graded>& levels, const std::vector<Spot>& order) {
  std::map<std::string_view, Grade> rows;
  for (const Grade& row : Grades()) rows[row.level] = row;
  for (const Graded& graded : levels) {
    if (!FindBlueprint(graded.spot.definitionName)) rows[graded.spot.definitionName] = RowOf(graded);
  }
  std::ostringstream table;
  for (const Spot& spot : order) {
    const auto found = rows.find(spot.definitionName);
    if (found == rows.end() || !IsOfUse(found->second)) continue;
    const Grade& row = found->second;
    table << "{\"" << row.level << "\", " << row.spins << ", " << row.wilds << ", {" << row.thousands[0] << ", "
          << row.thousands[1] << ", " << row.thousands[2] << "}, " << row.wonBefore << ", " << row.won << "},\n";
  }
  WriteTable(kGradeTable, table.str());
}

void MendBlueprints(const std::vector<Graded>& levels) {
  std::map<std::string_view, const Graded*> byName;
  for (const Graded& graded : levels) byName[graded.spot.definitionName] = &graded;
  std::vector<BlueprintRow> rows = ReadBlueprints();
  for (auto& [spot, plan] : rows) {
    const auto found = byName.find(spot.definitionName);
    if (found == byName.end() || !plan) continue;
    plan->spins = found->second->spins;
    if (found->second->thousands[0] > 0) plan->thousands = found->second->thousands;
  }
  WriteBlueprints(rows);
}

std::vector<Spot> AllSpots() {
  std::vector<Spot> spots;
  std::set<std::string> known;
  MakeLevelOrder(kMostLands).Visit([&](const Spot& spot) {
    if (!spot.IsCopy() && known.insert(spot.definitionName).second) spots.push_back(spot);
  });
  return spots;
}

}  // namespace

void GradeLevels(const LevelNames& names) {
  ExpectAsBuilt(kGradeTable);
  ExpectAsBuilt(kBlueprintTable);
  const std::vector<Spot> order = AllSpots();
  std::vector<Graded> levels;
  for (const Spot& spot : order) {
    if (names.empty() || std::ranges::count(names, spot.definitionName) > 0) levels.push_back({.spot = spot});
  }
  ExpectSpots(names, levels);
  OnAllCores(levels.size(), [&](size_t i) { GradeByPlay(levels[i]); });
  WriteGrades(levels, order);
  MendBlueprints(levels);
}
