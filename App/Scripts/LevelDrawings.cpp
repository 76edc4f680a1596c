/*
 * Chooses which variant of a level's own patterns is used. While playing, `DrawingOf` just looks
 * the level up in a fixed table. The table is made beforehand from the console:
 * `PrintLevelDrawings` tries the drawings of each level through `FindDrawing`, which has
 * `CountWins` play whole games, and logs the rows to be pasted in.
 */
#include "App/Scripts/LevelDrawings.h"

#include <algorithm>
#include <memory>

#include "App/Scripts/LevelPatterns.h"
#include "App/Scripts/Levels.h"
#include "App/Scripts/RillanePatterns.h"
#include "Host/Board/Player.h"
#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"

namespace {

struct Row {
  std::string_view level;
  int drawing;
};

// Sorted by name. `PrintLevelDrawings` of the console writes these rows.
// clang-format off
constexpr Row kRows[] = {
    {"Precious", 1},
};
// clang-format on

constexpr int kGames = 100;
// Ten wins in the hundred games of `kGames`, so one in ten is enough.
constexpr int kEnoughWins = 10;
constexpr int kMostDrawings = 16;

// The first drawing with which the level can be won often enough, else the best one.
int FindDrawing(const std::string& level) {
  // Starting at -1 lets drawing 0 count even without a win. With wins of 3, 7, 7 and 12, `best`
  // goes from 0 to 1, stays there on the tie, and becomes 3, where the search stops.
  int best = 0, mostWins = -1;
  for (int drawing = 0; drawing < kMostDrawings && mostWins < kEnoughWins; ++drawing) {
    const int wins = CountWins(level, drawing, kGames);
    if (wins > mostWins) {
      best = drawing;
      mostWins = wins;
    }
  }
  if (mostWins == 0) LogLine("// " + level + " was never won");
  return best;
}

// Of the named levels, or of all.
void PrintLevelDrawings(Rest names) {
  std::vector<std::string> levels = WrittenLevels();
  if (!names.values.empty()) {
    levels.clear();
    for (const Value& name : names.values) levels.push_back(name.String());
  }
  // `DrawingOf` searches by halves, so the rows must come out sorted.
  std::ranges::sort(levels);
  for (const std::string& level : levels) {
    const Value record = GlobalRecord("LevelDefs_Original").Get(level);
    if (DrawLevelPatterns(level, record, 0).empty()) continue;
    // Drawing 0 gets no row, because `DrawingOf` answers 0 for a level it doesn't find.
    if (const int drawing = FindDrawing(level)) {
      LogLine("    {\"" + level + "\", " + std::to_string(drawing) + "},");
    }
  }
}

const Publish publishing{{"PrintLevelDrawings", PrintLevelDrawings}, {"CountWins", CountWins}};

}  // namespace

int DrawingOf(std::string_view level) {
  // The search gives the first row not less than the name, which may be another level or the end;
  // hence both checks.
  const auto* const row = std::ranges::lower_bound(kRows, level, {}, &Row::level);
  return row != std::end(kRows) && row->level == level ? row->drawing : 0;
}

int CountWins(const std::string& level, int drawing, int games) {
  const Value record = GlobalRecord("LevelDefs_Original").Get(level);
  const LevelPatterns own = DrawLevelPatterns(level, record, drawing);
  const auto definition = std::make_shared<const board::Definition>(
      board::ReadDefinition(level, record, [&](std::string_view name, bool isPatternSet) {
        const auto pattern = own.find(name);
        return pattern == own.end() ? FindPatterns(name, isPatternSet)
                                    : std::vector{pattern->second.FilledCells()};
      }));
  int wins = 0;
  // Seeds run from 1 to `games`, so drawings are compared on the same seeds and a count can be
  // repeated.
  for (int seed = 1; seed <= games; ++seed) {
    board::Game game = board::StartGame(definition, {.seed = uint64_t(seed)});
    board::PlayToTheEnd(game);
    wins += game.won;
  }
  return wins;
}
