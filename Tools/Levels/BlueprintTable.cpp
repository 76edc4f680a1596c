/*
 * Builds one row for each generated level, tunes the rows that are open and writes the table anew.
 * A row without a plan is what all steps understand as open: Open takes plans away, TuneOpen fills
 * them in, and TuneGeneratedLevels counts those still empty as failed. Plans that are kept come
 * from FindBlueprint and not from the table's text, so ExpectAsBuilt has to pass before the rows
 * are read.
 */
#include "Tools/Levels/BlueprintTable.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Tools/Levels/Commands.h"
#include "Tools/Levels/Tables.h"
#include "Tools/Levels/Tuning.h"
#include "Tools/Levels/Workers.h"

namespace {

using Row = BlueprintRow;

// In the order of play. A name that stands at two spots is made for the first.
std::vector<Row> GeneratedSpots() {
  std::set<std::string> defined(WrittenLevels().begin(), WrittenLevels().end());
  std::vector<Row> rows;
  const auto add = [&](const Spot& spot) {
    // The set starts with the written levels, so insert fails for these as well as for names met
    // before.
    if (!spot.IsCopy() && defined.insert(spot.definitionName).second) rows.push_back({spot});
  };
  // The main path of this order goes first, because the first spot to bring a name keeps it; the
  // longer order adds what is left.
  MakeLevelOrder(2, true).Visit([&](const Spot& spot) {
    if (spot.kind == SpotKind::MainPath) add(spot);
  });
  MakeLevelOrder(FindGlobal("TotalLands_Maximum").Integer()).Visit(add);
  return rows;
}

std::optional<Plan> BuiltPlan(const Spot& spot) {
  const Blueprint* blueprint = FindBlueprint(spot.definitionName);
  return blueprint ? std::optional(Plan::Of(*blueprint)) : std::nullopt;
}

// Without names all but those that a scene speaks of.
void Open(const LevelNames& names, std::vector<Row>& rows) {
  for (Row& row : rows) {
    if (names.empty() && !HasScene(row.spot)) row.plan.reset();
  }
  // Rows that had no plan to begin with stay open too, even if no name asks for them.
  for (const std::string& name : names) {
    const auto row = std::ranges::find(rows, name, [](const Row& each) { return each.spot.definitionName; });
    if (row == rows.end()) throw Error("there is no generated level " + name);
    row->plan.reset();
  }
}

// Serves as heading in the table and as the key by which TuneOpen cuts the rows. Mountain spots
// fall under "Events" as well.
std::string HeadingOf(const Spot& spot) {
  const std::string land = std::to_string(spot.land);
  if (spot.kind == SpotKind::MainPath) return "Land " + land;
  return spot.kind == SpotKind::SidePath ? "Side paths of land " + land : "Events";
}

void TuneOpenOfLand(std::vector<Row>& rows, size_t first, size_t end) {
  for (size_t i = first; i < end; ++i) {
    if (rows[i].plan) continue;
    Surroundings around;
    // For i = 0, i - 1 wraps round to the largest size_t, which the comparison with rows.size()
    // turns away.
    for (const size_t other : {i - 1, i + 1}) {
      if (other < rows.size() && rows[other].plan) around.beside.push_back(*rows[other].plan);
    }
    for (size_t other = first; other < end; ++other) {
      if (rows[other].plan) around.ofLand.push_back(*rows[other].plan);
    }
    rows[i].plan = Tune(rows[i].spot, around);
  }
}

// Those without a plan, and every other land first, so that none is tuned while its neighbour is. The events' levels
// are cut into stretches of a land's length.
void TuneOpen(std::vector<Row>& rows) {
  constexpr size_t kLongestLand = 25;
  std::vector<size_t> starts;
  for (size_t i = 0; i < rows.size(); ++i) {
    const bool isNew = i == 0 || HeadingOf(rows[i].spot) != HeadingOf(rows[i - 1].spot);
    // A heading with 60 rows from row 100 on gets starts at 100, 125 and 150.
    if (isNew || i - starts.back() == kLongestLand) starts.push_back(i);
  }
  starts.push_back(rows.size());
  for (const size_t first : {0, 1}) {
    // Five stretches have six starts: the first round does 6 / 2 = 3 jobs, for 0, 2 and 4, the
    // second 5 / 2 = 2, for 1 and 3.
    OnAllCores((starts.size() - first) / 2, [&](size_t job) {
      const size_t land = first + 2 * job;
      TuneOpenOfLand(rows, starts[land], starts[land + 1]);
    });
  }
}

}  // namespace

std::vector<BlueprintRow> ReadBlueprints() {
  std::vector<Row> rows = GeneratedSpots();
  for (Row& row : rows) row.plan = BuiltPlan(row.spot);
  return rows;
}

void WriteBlueprints(const std::vector<BlueprintRow>& rows) {
  std::ostringstream table;
  std::string heading;
  for (const auto& [spot, plan] : rows) {
    if (!plan) continue;
    if (heading != HeadingOf(spot)) table << "// " << (heading = HeadingOf(spot)) << "\n";
    table << "{\"" << spot.definitionName << "\", " << (plan->board == Board::Large ? "Large" : "Regular") << ", "
          << plan->gems << ", " << plan->spins << ", " << (plan->aim == Aim::Clear ? "Clear" : "Collect") << ", "
          << plan->amount << ", \"" << plan->themes << "\", {" << plan->thousands[0] << ", " << plan->thousands[1]
          << ", " << plan->thousands[2] << "}},\n";
  }
  WriteTable(kBlueprintTable, table.str());
}

void TuneGeneratedLevels(const LevelNames& names) {
  ExpectAsBuilt(kBlueprintTable);
  std::vector<Row> rows = ReadBlueprints();
  Open(names, rows);
  TuneOpen(rows);
  std::string failed;
  for (Row& row : rows) {
    if (row.plan) continue;
    failed += " " + row.spot.definitionName;
    // A failed level falls back on its built plan; if it had none, WriteBlueprints leaves it out.
    row.plan = BuiltPlan(row.spot);
  }
  // Written before the error is thrown, so that one failure doesn't cost the plans that were
  // found.
  WriteBlueprints(rows);
  if (!failed.empty()) throw Error("no blueprint was found for" + failed);
}
