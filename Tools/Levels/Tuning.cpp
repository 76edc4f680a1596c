#include "Tools/Levels/Tuning.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "App/Scripts/Levels/Generated/GeneratedLevels.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Tools/Levels/Curve.h"
#include "Tools/Levels/Stars.h"
#include "Tools/Levels/Trial.h"

namespace {

constexpr int kFewestSpins = 3, kMostSpins = 12;
constexpr int kAttemptsAtLonger = 3;  // before a level of the fewest spins will do
constexpr int kMostAttempts = 100;
constexpr int kProbes = 3, kGamesOfProbe = 10;
constexpr int kTrials = 2, kGamesOfTrial = 110;
constexpr int kGamesOfChallenge = 12;

constexpr double kNearEnough = 0.05;  // to the wins that are wanted
constexpr double kLeastUsed = 0.55;   // of the spins, by a usual win
constexpr double kMostAtOnce = 0.08;  // of the games, won in their first spin
constexpr double kMostInVain = 0.03;  // of the spins, without anything to play

SharedDefinition Read(const Spot& spot, const Plan& plan) {
  return ReadAlone(spot.definitionName, [&] { return BuildLevel(spot, plan.For(spot)); });
}

// Levels get shorter along the way, as the written ones do.
double SpinsWantedAt(const Spot& spot) { return std::lerp(8.0, 5.5, ProgressAt(spot)); }

// With a fraction, since the wanted wins lie between those of two whole numbers. Infinite when it would take too many.
double SpinsFor(double wins, Trial& trial) {
  for (int spins = 1; spins <= kMostSpins; ++spins) {
    const double with = trial.WinsWith(spins), without = trial.WinsWith(spins - 1);
    if (with >= wins) return spins - (with - wins) / (with - without);
  }
  return std::numeric_limits<double>::infinity();
}

// Towards a level that takes so many times the spins. False when the amount stays as it is.
bool ScaleAmount(Plan& plan, double factor) {
  const Amounts possible = plan.PossibleAmounts();
  // Of things to clear, the last few take most of the time, however many there were.
  const double scaled = plan.amount * std::pow(std::clamp(factor, 0.6, 2.0), plan.aim == Aim::Clear ? 1.5 : 1);
  const int amount = std::clamp(static_cast<int>(std::lround(scaled)), possible.least, possible.most);
  return std::exchange(plan.amount, amount) != amount;
}

// Sets the amount roughly, by a few games. False when none gives the level a fair length.
bool Probe(const Spot& spot, Plan& plan, int fewestSpins) {
  const Amounts possible = plan.PossibleAmounts();
  plan.amount = (possible.least + possible.most) / 2;
  for (int probe = 0; probe < kProbes; ++probe) {
    Trial trial(Read(spot, plan), kGamesOfProbe);
    const double spins = SpinsFor(std::min(WinsWantedAt(spot), 0.9), trial), factor = SpinsWantedAt(spot) / spins;
    if (trial.HasEndlessSpins()) return false;
    if (!ScaleAmount(plan, factor)) return fewestSpins - 0.5 < spins && spins < kMostSpins - 1;
    if (std::abs(factor - 1) < 0.3) return true;
  }
  return false;
}

int Quantile(std::vector<int> values, double share) {
  std::ranges::sort(values);
  return values[static_cast<size_t>(share * static_cast<double>(values.size()))];
}

bool EndsAsChallenge(const Spot& spot, const Plan& plan) {
  Trial trial(DailyChallenge::RulesOn(*Read(spot, plan)), kGamesOfChallenge);
  trial.WinsWith(plan.spins);
  return !trial.HasEndlessSpins();
}

struct Result {
  Plan plan;
  double flaw = std::numeric_limits<double>::infinity();  // 0 when nothing is amiss
};

// Gives the plan its stars, and says how far it is from what is wanted.
Result Judge(const Spot& spot, Plan plan, Trial& trial) {
  std::vector<int> thousands, spinsPaid;
  for (const board::Game& game : trial.EndingsWith(plan.spins)) {
    if (!game.won) continue;
    thousands.push_back(static_cast<int>(game.score / 1000));
    spinsPaid.push_back(game.spinsPaid);
  }
  if (thousands.empty() || trial.HasEndlessSpins()) return {};
  plan.thousands = StarsFor(thousands);
  if (std::ranges::max(thousands) < plan.thousands[2]) return {};
  if (spot.kind == SpotKind::MainPath && DailyChallenge::CanBeOf(spot.number) && !EndsAsChallenge(spot, plan))
    return {};
  const double miss = std::abs(static_cast<double>(thousands.size()) / kGamesOfTrial - WinsWantedAt(spot));
  const double used = static_cast<double>(Quantile(spinsPaid, 0.5)) / plan.spins;
  const double atOnce = static_cast<double>(std::ranges::count(spinsPaid, 1)) / kGamesOfTrial;
  return {plan, std::max(0.0, miss - kNearEnough) + std::max(0.0, kLeastUsed - used) / 2 +
                    std::max(0.0, atOnce - kMostAtOnce) + std::max(0.0, trial.SpinsInVain() - kMostInVain)};
}

// One spin more or less changes much in a short level, so the amount must make up the rest.
Result Try(const Spot& spot, Plan plan) {
  const double wanted = WinsWantedAt(spot);
  for (int trials = 1;; ++trials) {
    Trial trial(Read(spot, plan), kGamesOfTrial);
    const double spins = SpinsFor(wanted, trial);
    if (std::isinf(spins)) return {};
    plan.spins = std::max(kFewestSpins, static_cast<int>(std::lround(spins)));
    const bool isNear = std::abs(trial.WinsWith(plan.spins) - wanted) <= kNearEnough;
    if (isNear || trials == kTrials || !ScaleAmount(plan, plan.spins / spins)) return Judge(spot, plan, trial);
  }
}

std::optional<Plan> TuneFigures(const Spot& spot, Plan plan) {
  Probe(spot, plan, kFewestSpins);
  const Result result = Try(spot, plan);
  return std::isinf(result.flaw) ? std::nullopt : std::optional(result.plan);
}

}  // namespace

bool HasScene(const Spot& spot) {
  const std::string& level = spot.definitionName;
  return FindSceneOf(level, SceneTime::Intro) || FindSceneOf(level, SceneTime::Outtro);
}

std::optional<Plan> Tune(const Spot& spot, const Surroundings& around) {
  const Blueprint* told = HasScene(spot) ? FindBlueprint(spot.definitionName) : nullptr;
  if (told) return TuneFigures(spot, Plan::Of(*told));
  constexpr double kBornePerTry = 0.015;  // the more was tried, the less is asked
  Result best;
  for (int attempt = 0, tries = 0; best.flaw > kBornePerTry * tries; ++attempt) {
    if (attempt == kMostAttempts) return {};
    Plan plan = DrawPlan(spot, attempt, around);
    if (!Probe(spot, plan, kFewestSpins + (attempt < kAttemptsAtLonger))) continue;
    if (const Result result = Try(spot, plan); result.flaw < best.flaw) best = result;
    ++tries;
  }
  return best.plan;
}
