// Gives levels by play what they lack: spins enough that they are no walls, and stars that a player can reach.
// Generated levels have these in their blueprints. Written ones keep the figures of their definitions, and get a row in
// Grades.inc.

#include <algorithm>
#include <cmath>
#include <fstream>
#include <functional>
#include <map>
#include <set>

#include "App/Scripts/Levels/Grades.h"
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Tools/Levels/BlueprintTable.h"
#include "Tools/Levels/Commands.h"
#include "Tools/Levels/Curve.h"
#include "Tools/Levels/Stars.h"
#include "Tools/Levels/Trial.h"

namespace {

constexpr int kGames = 100, kGamesInDoubt = 300;
constexpr double kDoubtfulWins = 0.55;
constexpr int kMoreWilds[] = {3, 6, 12, 24};  // times as many
constexpr int kLonger = 2, kLongest = 4;      // times as many spins
constexpr int kFirstLevels = 24;              // of the main path, which may stay easy

struct Graded {
  Spot spot;
  SharedDefinition level;  // with its own figures
  double ownWins = 0;

  int spins = 0;
  int wilds = 1;
  double wins = 0;
  std::array<int, 3> thousands{};  // 0 where its stars are left alone
};

bool IsAfterFirstLevels(const Spot& spot) { return spot.kind == SpotKind::MainPath && spot.number > kFirstLevels; }

// For a level that is much easier than it should be. But it takes time to show what it has.
int FewerSpins(const Spot& spot, int own, Trial& trial) {
  const int fewest = std::max(2, own / 2);
  const auto miss = [&](int spins) { return std::abs(trial.WinsWith(spins) - WinsWantedAt(spot)); };
  int best = own;
  for (int spins = own - 1; spins >= fewest; --spins) {
    if (miss(spins) < miss(best)) best = spins;
  }
  return best;
}

// The fewest with which the level is as easy as it should be, else no wall. Where more are of no use, no more.
int SpinsFor(const Spot& spot, int own, int longest, Trial& trial) {
  if (IsAfterFirstLevels(spot) && trial.WinsWith(own) > MostWinsAt(spot)) return FewerSpins(spot, own, trial);
  if (trial.WinsWith(own) >= FewestWinsAt(spot)) return own;
  const double possible = trial.WinsWith(longest * own + 1);
  const double wanted = possible < FewestWinsAt(spot) ? std::min(possible, kFewestWins) : FewestWinsAt(spot);
  int spins = own;
  while (trial.WinsWith(spins) < wanted) ++spins;
  return spins;
}

std::array<int, 3> StarsAfter(const std::vector<board::Game>& games) {
  std::vector<int> thousands;
  for (const board::Game& game : games) {
    if (game.won) thousands.push_back(static_cast<int>(game.score / 1000));
  }
  return StarsFor(std::move(thousands));
}

bool HasGradedStars(const Spot& spot) { return spot.kind == SpotKind::SidePath || IsAfterFirstLevels(spot); }

void Try(Graded& graded, int wilds, int longest = kLonger) {
  const int own = graded.level->spins;
  board::Definition level = *graded.level;
  board::MultiplyWilds(level, wilds);
  int games = kGames;
  const auto trialWith = [&](int spins) {
    level.spins = spins;
    return Trial(std::make_shared<const board::Definition>(level), games);
  };
  Trial trial = trialWith(own);
  if (trial.WinsWith(own) < kDoubtfulWins) {
    games = kGamesInDoubt;
    trial = trialWith(own);
  }
  if (wilds == 1) graded.ownWins = trial.WinsWith(own);
  int spins = SpinsFor(graded.spot, own, longest, trial);
  // Some pieces come later in a longer level, which may then need still more.
  for (int tried = own; spins > tried; spins = std::max(tried, SpinsFor(graded.spot, own, longest, trial))) {
    trial = trialWith(tried = spins);
  }
  const double wins = trial.WinsWith(spins);
  if (wins <= graded.wins) return;
  graded.spins = spins;
  graded.wilds = wilds;
  graded.wins = wins;
  if (HasGradedStars(graded.spot)) graded.thousands = StarsAfter(trial.EndingsWith(spins));
}

// Of a level whose goal that star is.
void GradeFirstStar(Graded& graded) {
  std::vector<int64_t> scores;
  for (const board::Game& game : Trial(graded.level, kGames).EndingsWith(graded.spins)) scores.push_back(game.score);
  std::ranges::sort(scores, std::greater());
  const int64_t own = graded.level->stars[0];
  graded.ownWins =
      static_cast<double>(std::ranges::count_if(scores, [&](int64_t score) { return score >= own; })) / kGames;
  graded.wins = std::max(graded.ownWins, FewestWinsAt(graded.spot));
  if (graded.wins == graded.ownWins) return;
  graded.thousands[0] = InTwoDigits(static_cast<int>(scores[static_cast<size_t>(graded.wins * kGames)] / 1000));
}

void GradeByPlay(Graded& graded) {
  const std::string& name = graded.spot.definitionName;
  graded.level = ReadAlone(
      name, [&] { return GlobalRecord("LevelDefs_Original").Get(name); }, DrawingOf(name));
  graded.spins = graded.level->spins;
  if (graded.level->goal.kind == board::GoalKind::Finish) return GradeFirstStar(graded);
  Try(graded, 1);
  if (FindBlueprint(name)) return;
  for (const int wilds : kMoreWilds) {
    if (graded.wins < kFewestWins) Try(graded, wilds);
  }
  if (graded.wins < kFewestWins) Try(graded, graded.wilds, kLongest);
}

// The row of a written level. What the definition says as well is left to it.
Grade RowOf(const Graded& graded) {
  const auto percent = [](double share) { return static_cast<int>(std::lround(100 * share)); };
  Grade row{.level = graded.spot.definitionName,
            .spins = graded.spins == graded.level->spins ? 0 : graded.spins,
            .wilds = graded.wilds == 1 ? 0 : graded.wilds,
            .wonBefore = percent(graded.ownWins),
            .won = percent(graded.wins)};
  for (int star = 0; star < 3; ++star) {
    const int64_t own = graded.level->stars[star], score = 1000 * int64_t{graded.thousands[star]};
    const bool isReached = star == 0 && own < score;
    if (own != score && !isReached) row.thousands[star] = graded.thousands[star];
  }
  return row;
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
  const std::string path = REPOSITORY "/App/Scripts/Levels/Grades.inc";
  std::ofstream file(path);
  for (const Spot& spot : order) {
    const auto found = rows.find(spot.definitionName);
    if (found == rows.end() || !IsOfUse(found->second)) continue;
    const Grade& row = found->second;
    file << "{\"" << row.level << "\", " << row.spins << ", " << row.wilds << ", {" << row.thousands[0] << ", "
         << row.thousands[1] << ", " << row.thousands[2] << "}, " << row.wonBefore << ", " << row.won << "},\n";
  }
  if (!file.flush()) throw Error("could not write " + path);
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
  const std::vector<Spot> order = AllSpots();
  std::vector<Graded> levels;
  for (const Spot& spot : order) {
    if (names.empty() || std::ranges::count(names, spot.definitionName) > 0) levels.push_back({.spot = spot});
  }
  OnAllCores(levels.size(), [&](size_t i) { GradeByPlay(levels[i]); });
  WriteGrades(levels, order);
  MendBlueprints(levels);
}
