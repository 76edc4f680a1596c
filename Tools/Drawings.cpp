// Chooses how the patterns that belong to single levels are drawn, by letting a simple player play them:
//
//   build/drawings [LEVEL...]
//
// judges these levels, or all, writes their rows into App/Scripts/Levels/Patterns/LevelDrawings.inc, and tells which
// levels are hardly ever won with any drawing: there a definition or a pattern needs a look. A change of the board's
// rules, of the pattern generator or of the generated levels calls for a run over all.

#include <algorithm>
#include <atomic>
#include <fstream>
#include <iostream>
#include <map>
#include <thread>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"
#include "App/Scripts/Levels/Patterns/LevelPatterns.h"
#include "App/Scripts/Levels/Patterns/RillanePatterns.h"
#include "Host/Board/Player.h"
#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Game.h"
#include "Host/System/Settings.h"
#include "Tests/DataFolder.h"

namespace {

constexpr int kGames = 100;
constexpr int kEnoughWins = 25;
constexpr int kMostDrawings = 16;

struct Candidate {
  std::string level;
  std::shared_ptr<const board::Definition> definition;
  bool hasOwnPatterns = false;  // else all its drawings are the same
  int wins = 0;

  int best = 0;  // the drawing that was won most often so far
  int mostWins = -1;
};

void ReadDrawing(Candidate& candidate, int drawing) {
  const Value record = GlobalRecord("LevelDefs_Original").Get(candidate.level);
  if (!record.IsRecord()) throw Error("there is no level " + candidate.level);
  const LevelPatterns own = DrawLevelPatterns(candidate.level, record, drawing);
  candidate.hasOwnPatterns = !own.empty();
  const auto find = [&](std::string_view name, bool isPatternSet) {
    const auto pattern = own.find(name);
    return pattern == own.end() ? FindPatterns(name, isPatternSet) : std::vector{pattern->second.FilledCells()};
  };
  candidate.definition =
      std::make_shared<const board::Definition>(board::ReadDefinition(candidate.level, record, find));
}

// Definitions are read by one thread, since they come out of shared records. Games share nothing.
void PlayOnAllCores(std::vector<Candidate>& candidates) {
  std::atomic<size_t> next = 0;
  const auto play = [&] {
    for (size_t i; (i = next++) < candidates.size();) {
      candidates[i].wins = board::CountWon(candidates[i].definition, kGames, kEnoughWins);
    }
  };
  std::vector<std::jthread> threads;
  for (unsigned i = 0; i < std::thread::hardware_concurrency(); ++i) threads.emplace_back(play);
}

// Tries one drawing after another, until a level is won often enough.
std::vector<Candidate> ChooseDrawings(const std::vector<std::string>& levels) {
  std::vector<Candidate> open;
  std::vector<Candidate> chosen;
  for (const std::string& level : levels) open.push_back({.level = level});
  for (int drawing = 0; !open.empty(); ++drawing) {
    for (Candidate& candidate : open) ReadDrawing(candidate, drawing);
    PlayOnAllCores(open);
    std::vector<Candidate> next;
    for (Candidate& candidate : open) {
      if (candidate.wins > candidate.mostWins) {
        candidate.best = drawing;
        candidate.mostWins = candidate.wins;
      }
      const bool isLast = !candidate.hasOwnPatterns || drawing == kMostDrawings - 1;
      (candidate.wins >= kEnoughWins || isLast ? chosen : next).push_back(candidate);
    }
    open = std::move(next);
  }
  return chosen;
}

void WriteRows(const std::string& file, const std::map<std::string, int>& drawings) {
  std::ofstream rows(file);
  for (const auto& [level, drawing] : drawings) {
    if (drawing != 0) rows << "{\"" << level << "\", " << drawing << "},\n";
  }
  if (!rows.flush()) throw Error("could not write " + file);
}

// Written and generated ones, without the copies that the level order makes.
std::vector<std::string> AllLevels() {
  std::vector<std::string> levels;
  GlobalRecord("LevelDefs_Original").VisitKeyed([&](const Value& name, const Value&) {
    if (FindLevelHead(name.View())) levels.push_back(name.String());
  });
  return levels;
}

}  // namespace

int main(int count, char** arguments) {
  try {
    const DataFolder data;
    // With these the level order has every level that any setting can bring.
    Config().Set("ForceMaxLands", true);
    Config().Set("OldLand2", true);
    StartGame({.assets = REPOSITORY, .data = data.path, .firstScreen = ""});
    std::vector<std::string> levels(arguments + 1, arguments + count);
    if (levels.empty()) levels = AllLevels();
    std::map<std::string, int> drawings;
    for (const std::string& level : AllLevels()) drawings[level] = DrawingOf(level);
    for (const Candidate& candidate : ChooseDrawings(levels)) {
      drawings[candidate.level] = candidate.best;
      if (candidate.mostWins >= kEnoughWins) continue;
      std::cout << candidate.level << ": won " << candidate.mostWins << " of " << kGames << "\n";
    }
    WriteRows(REPOSITORY "/App/Scripts/Levels/Patterns/LevelDrawings.inc", drawings);
    EndGame();
    return 0;
  } catch (const std::exception& error) {
    std::cerr << error.what() << std::endl;
    return 1;
  }
}
