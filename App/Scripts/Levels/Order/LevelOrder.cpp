/*
 * Expands short rows of level names into lists of spots. A row's text goes through Words, which
 * splits it and opens the ranges, and each resulting word becomes one Spot, numbered by its
 * position in the list built so far. The order of names in a row therefore decides the numbers,
 * and inserting a name renumbers what follows it. Nothing is kept between calls.
 */
#include "App/Scripts/Levels/Order/LevelOrder.h"

#include <algorithm>
#include <map>
#include <ranges>
#include <sstream>

#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Levels/Order/OrderRows.h"

namespace {

constexpr std::string_view kOlderLand2 = "SimpleCrateCoverage1..3 CoverageEmpty1..3 BigCrateBoard1..4";

struct Word {
  std::string name;
  int place = 0;  // the number after "@"
  int piece = 0;  // the number after "+"
};

// Off the end, with its mark. 0 where there is none.
int TakeNumber(std::string& word, char mark) {
  const size_t at = word.find(mark);
  if (at == word.npos) return 0;
  // stoi stops at the first character that is no digit, and throws if no number follows the mark.
  const int number = std::stoi(word.substr(at + 1));
  word.resize(at);
  return number;
}

std::vector<Word> Words(std::string_view text) {
  std::vector<Word> words;
  std::istringstream stream{std::string(text)};
  for (Word word; stream >> word.name;) {
    // The "+" goes first because it stands last: "Crabgrass@3+1" gives 1 and leaves "Crabgrass@3",
    // which then gives 3. Taking "@" first would cut off the "+1" as well.
    word.piece = TakeNumber(word.name, '+');
    word.place = TakeNumber(word.name, '@');
    const size_t dots = word.name.find("..");
    if (dots == word.name.npos) {
      words.push_back(word);
      continue;
    }
    const int last = std::stoi(word.name.substr(dots + 2));
    // In "Lab1..3" the dots are at 4 and the last non-digit before them is at 2, so the stem is
    // "Lab" and the numbers run from 1 to 3. The words of a range share one place and piece.
    const std::string stem = word.name.substr(0, word.name.find_last_not_of("0123456789", dots - 1) + 1);
    for (int number = std::stoi(word.name.substr(stem.size())); number <= last; ++number) {
      word.name = stem + std::to_string(number);
      words.push_back(word);
    }
  }
  return words;
}

Spot MakeLevel(const Word& level, int number, int land) {
  return {level.name, SpotKind::MainPath, land, number, 0, ""};
}

Spot MakeSidePathLevel(const Word& level, int index, int land, int branchOrigin, SpotKind kind = SpotKind::SidePath) {
  return {level.name, kind, land, index, branchOrigin, ""};
}

Spot StaffPickLevel(const std::string& source, int slot) {
  return {source + "_Copy", SpotKind::StaffPick, 1, slot, 1, source};
}

Spot RerunLevel(const std::string& source, int slot, int copyNumber) {
  return {source + "_Copy" + std::to_string(copyNumber), SpotKind::Rerun, 1, slot, 1, source};
}

Spot MakeSidePathTreasureCaveLevel(const std::string& source, int index, int land, int branchOrigin) {
  return {source + "_TreasureCave", SpotKind::TreasureCave, land, index, branchOrigin, source};
}

// Counts from 1, so it has to be called before the new spot is added.
int NextNumber(const std::vector<Spot>& spots) { return static_cast<int>(spots.size()) + 1; }

std::vector<Spot> HiddenSlots() {
  std::vector<Spot> slots;
  // Counted across all runs: the second rerun of Lab1 is Lab1_Copy2, even if it stands in another
  // run.
  std::map<std::string, int> reruns;
  for (const SlotRun& run : SlotRuns()) {
    for (const Word& word : Words(run.names)) {
      const int slot = NextNumber(slots);
      if (run.kind == SpotKind::StaffPick) slots.push_back(StaffPickLevel(word.name, slot));
      else if (run.kind == SpotKind::Rerun) slots.push_back(RerunLevel(word.name, slot, ++reruns[word.name]));
      else slots.push_back(MakeSidePathLevel(word, slot, 1, 1, run.kind));
    }
  }
  return slots;
}

std::vector<Spot> SidePathsAndCave(const LandRow& row) {
  std::vector<Spot> spots;
  const int first = FirstLevelOfLand(row.land), last = first + LevelsInLand(row.land) - 1;
  for (const Word& word : Words(row.sidePaths)) {
    // The place counts from 1 within the land: if the land starts at level 51, "@3" means level
    // 53.
    spots.push_back(MakeSidePathLevel(word, NextNumber(spots), row.land, first + word.place - 1));
  }
  for (const Word& word : Words(row.cave)) {
    // The copies are numbered on from the side paths, and branch off the land's last level.
    spots.push_back(MakeSidePathTreasureCaveLevel(word.name, NextNumber(spots), row.land, last));
  }
  return spots;
}

}  // namespace

void LevelOrder::Visit(const std::function<void(const Spot&)>& visit) const {
  std::ranges::for_each(levels, visit);
  for (const std::vector<Spot>& land : sideLevels) std::ranges::for_each(land, visit);
}

std::vector<std::string> PieceLevelsOfLand(int land) {
  std::map<int, std::string> levels;
  for (const std::string_view names : {LandRows()[land - 1].path, LandRows()[land - 1].sidePaths}) {
    for (const Word& word : Words(names)) {
      // The map sorts by piece. If two levels name the same piece, the later one stays, and side
      // paths are read after the main path.
      if (word.piece) levels[word.piece] = word.name;
    }
  }
  const auto names = std::views::values(levels);
  return {names.begin(), names.end()};
}

LevelOrder MakeLevelOrder(int lands, bool olderLand2) {
  LevelOrder order;
  for (const LandRow& row : LandRows().first(lands)) {
    for (const Word& word : Words(row.land == 2 && olderLand2 ? kOlderLand2 : row.path)) {
      order.levels.push_back(MakeLevel(word, NextNumber(order.levels), row.land));
    }
    // Each land adds a list, even an empty one, so that land n stays at index n - 1.
    order.sideLevels.push_back(row.land == 1 ? HiddenSlots() : SidePathsAndCave(row));
  }
  return order;
}

// The order as the game reads it. There are thousands of spots, so each record is made when it is first read.
