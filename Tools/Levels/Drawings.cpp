// Chooses how the patterns that belong to single written levels are drawn, and tells which levels are hardly ever won
// with any drawing: there a definition or a pattern needs a look, or the level more spins.

#include <algorithm>
#include <iostream>
#include <map>
#include <sstream>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/LevelDrawings.h"
#include "App/Scripts/Levels/RillanePatterns.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Tools/Levels/Commands.h"
#include "Tools/Levels/Tables.h"
#include "Tools/Levels/Workers.h"

namespace {

constexpr int kGames = 100;
constexpr int kEnoughWins = 25;
constexpr int kMostDrawings = 16;

struct Candidate {
  std::string level;
  SharedDefinition definition;
  bool hasOwnPatterns = false;  // else all its drawings are the same
  int wins = 0;

  int best = 0;  // the drawing that was won most often so far
  int mostWins = -1;
};

void ReadDrawing(Candidate& candidate, int drawing) {
  if (std::ranges::count(WrittenLevels(), candidate.level) == 0) throw Error("nobody wrote a level " + candidate.level);
  const Value record = GlobalRecord("LevelDefs_Original").Get(candidate.level);
  candidate.hasOwnPatterns = !DrawLevelPatterns(candidate.level, record, drawing).empty();
  candidate.definition = ReadAlone(
      candidate.level, [&] { return record; }, drawing);
}

// Tries one drawing after another, until a level is won often enough.
std::vector<Candidate> ChooseDrawings(const LevelNames& levels) {
  std::vector<Candidate> open;
  std::vector<Candidate> chosen;
  for (const std::string& level : levels) open.push_back({.level = level});
  for (int drawing = 0; !open.empty(); ++drawing) {
    for (Candidate& candidate : open) ReadDrawing(candidate, drawing);
    OnAllCores(open.size(), [&](size_t i) { open[i].wins = board::CountWon(open[i].definition, kGames, kEnoughWins); });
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

void WriteRows(const std::map<std::string, int>& drawings) {
  std::ostringstream rows;
  for (const auto& [level, drawing] : drawings) {
    if (drawing != 0) rows << "{\"" << level << "\", " << drawing << "},\n";
  }
  WriteTable(kDrawingTable, rows.str());
}

}  // namespace

void DrawWrittenLevels(const LevelNames& names) {
  ExpectAsBuilt(kDrawingTable);
  std::map<std::string, int> drawings;
  for (const std::string& level : WrittenLevels()) drawings[level] = DrawingOf(level);
  for (const Candidate& candidate : ChooseDrawings(names.empty() ? WrittenLevels() : names)) {
    drawings[candidate.level] = candidate.best;
    if (candidate.mostWins >= kEnoughWins) continue;
    std::cout << candidate.level << ": won " << candidate.mostWins << " of " << kGames << "\n";
  }
  WriteRows(drawings);
}
