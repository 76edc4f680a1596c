// For those who tune levels: the simple player plays one many times, and the log proposes scores for its stars.
//
//   call SimulateLevel "BossBattle" 200

#include <algorithm>

#include "Host/Board/Goals.h"
#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"

// Plays a level many times and logs how often each goal is met and how scores are spread.
// SimulateLevel checks its input, wraps a Simulator in a record of functions and starts the
// Simulate script with it on the current screen. The script plays until IsDone and only then asks
// for results, because the fractions and percentiles count on the full number of games having been
// played.
MODULE(MapScreen)

namespace {

constexpr int kGoals = 4;  // the level's own, and its three stars

// Progress is what was done of the level's own goal, and the score for a star.
class Simulator {
 public:
  Simulator(std::shared_ptr<const board::Definition> level, int games) : level_(std::move(level)), games_(games) {}

  bool IsDone() const { return std::ssize(runs_) >= games_; }

  void SimulateOnce() {
    // The seeds are 1, 2, 3 and so on, so the games of one simulation differ in seed, while a
    // second simulation goes through the same seeds.
    board::Game game = board::NewGame(level_, {.seed = runs_.size() + 1});
    board::PlayToTheEnd(game);
    // A win counts as the whole goal. A lost game with 40 to go at most and 12 left counts as 28.
    runs_.push_back({game.won, game.mostToGo - (game.won ? 0 : board::GoalLeft(game)), game.score});
  }

  double GetSuccessFraction(int goal) const {
    // Goal 0 needs no score, so a win is enough; goals 1 to 3 read stars 0 to 2 and need the win
    // as well.
    const int64_t needed = goal == 0 ? 0 : level_->stars.at(goal - 1);
    const auto succeeds = [needed](const Run& run) { return run.isWon && run.score >= needed; };
    return static_cast<double>(std::ranges::count_if(runs_, succeeds)) / games_;
  }

  int64_t GetPercentileProgress(int goal, double fraction) const {
    std::vector<int64_t> progress;
    // Only goal 0 is treated apart, so the three star columns of a percentile line are alike.
    for (const Run& run : runs_) progress.push_back(goal == 0 ? run.done : run.score);
    std::ranges::sort(progress);
    // Takes the nearest rank: with 200 games and fraction 0.25, 49.75 rounds to index 50.
    // Fractions 0 and 1 give the lowest and the highest run.
    return progress.at(std::lround(fraction * (games_ - 1)));
  }

 private:
  struct Run {
    bool isWon;
    int done;
    int64_t score;
  };

  std::shared_ptr<const board::Definition> level_;
  int games_;
  std::vector<Run> runs_;
};

std::string ForEachGoal(const char* gap, const std::function<Value(int goal)>& value) {
  std::string line = ToText(value(0));
  for (int goal = 1; goal < kGoals; ++goal) line += gap + ToText(value(goal));
  return line;
}

std::string Percentile(const Value& simulator, int percent) {
  const double fraction = percent / 100.0;
  return NumberText(fraction) + "    " +
         ForEachGoal("     ", [&](int goal) { return simulator["GetPercentileProgress"].Call({goal, fraction}); });
}

}  // namespace

// The simulator is a record of functions, named like the methods above.
SCRIPT(Simulate, Actor, Value simulator) {
  const std::string rule(38, '-');
  LogLine(rule);
  for (int runs = 1; !simulator["IsDone"].Call({}); ++runs) {
    simulator["SimulateOnce"].Call({});
    // Pausing after every fifth game gives the rest of the program a turn during a long
    // simulation.
    if (runs % 5 == 0) ScriptBreak();
  }
  logprint("Done!\nGoal Fractions:\n");
  LogLine(ForEachGoal("    ", [&](int goal) { return simulator["GetSuccessFraction"].Call({goal}); }));
  logprint("\nPercentiles:\n");
  for (const int percent : {0, 1}) LogLine(Percentile(simulator, percent));
  for (int percent = 5; percent <= 95; percent += 5) LogLine(Percentile(simulator, percent));
  for (const int percent : {99, 100}) LogLine(Percentile(simulator, percent));
  logprint(rule + "\n \n" + rule + "\nGOAL SETTINGS RECOMMENDED\n");
  // About three runs in four reach the score at 25 percent, half reach the one at 50, and one in
  // twenty the one at 95. Lost games are counted too.
  LogLine("Star 1: " + Percentile(simulator, 25));
  LogLine("Star 2: " + Percentile(simulator, 50));
  LogLine("Star 3: " + Percentile(simulator, 95));
  LogLine(rule);
}

FUNCTION(void, SimulateLevel, std::string name, int games) {
  const auto level = board::FindLevel(name);
  if (!level) throw Error("there is no level " + name);
  // With at least one game, the division by games and the index games - 1 are both valid.
  if (games < 1) throw Error("a simulation can't have " + std::to_string(games) + " games");
  // Each function holds a share of the simulator, which keeps it alive while the script runs on
  // after this call has returned.
  const auto simulator = std::make_shared<Simulator>(level, games);
  const Value functions = Table{
      {"IsDone", [simulator] { return simulator->IsDone(); }},
      {"SimulateOnce", [simulator] { simulator->SimulateOnce(); }},
      {"GetSuccessFraction", [simulator](int goal) { return simulator->GetSuccessFraction(goal); }},
      {"GetPercentileProgress",
       [simulator](int goal, double fraction) { return simulator->GetPercentileProgress(goal, fraction); }},
  };
  RunScriptWithParams(CurrentScreen(), "Simulate", functions);
}
