#include "Host/Managers/Events/Contest.h"

#include <algorithm>
#include <cmath>

#include "Host/Board/Bursts.h"
#include "Host/Board/Commands.h"
#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Core/Error.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Account/Rivals.h"
#include "Host/Managers/Player/CardRecord.h"

namespace {

// Land 1's hidden slots that play on that screen, without the copies of other levels.
std::vector<LevelSpot> SlotsOn(std::string_view screen) {
  std::vector<LevelSpot> slots;
  for (LevelSpot spot{1, 1}; const Value entry = spot.Entry(); ++spot.number) {
    const bool isCopy = entry["alias"] || LevelSpot::Of(entry["definitionName"].View()) != spot;
    if (entry["gameScreenResource"].View().starts_with(screen) && !isCopy) slots.push_back(spot);
  }
  return slots;
}

// The mountain's levels stand in arcs of five. The tournament takes the lab's, half of the list further on.
std::vector<LevelSpot> LevelsOf(Metric metric, int64_t round) {
  const std::string screen = metric == Metric::Crowns ? "GameScreen_KOM" : "GameScreen_LabLevel";
  const std::vector<LevelSpot> slots = SlotsOn(screen);
  const size_t count = metric == Metric::Crowns ? kMountainFlags : 1, rounds = slots.size() / count;
  if (rounds == 0) throw Error("too few levels are played on " + screen + " for an event");
  const size_t shift = metric == Metric::Bursts ? rounds / 2 : 0;
  const auto first = slots.begin() + (static_cast<size_t>(round) + shift) % rounds * count;
  return {first, first + count};
}

// The scores of the best rival and of the one in the middle of the field.
struct Field {
  double best, middle;
};

// Levels differ too much for their stars alone to make a contest: of some every win passes the third, of others none
// comes near. So a good win of the simple player reaches the middle, and the top is well above his best.
Field FieldOfLab(LevelSpot spot) {
  constexpr uint64_t kGames = 45;  // with fewer, chance would make some weeks' prizes far harder than others'
  const auto level = board::FindLevel(spot.Entry()["definitionName"].String());
  std::vector<double> wins;
  for (uint64_t seed = 1; seed <= kGames; ++seed) {
    board::Game game = board::NewGame(level, {.seed = seed});
    board::PlayToTheEnd(game);
    if (game.won) wins.push_back(static_cast<double>(game.score));
  }
  const double thirdStar = static_cast<double>(level->stars[2]);
  if (wins.empty()) return {thirdStar, thirdStar / 2};
  std::ranges::sort(wins);
  return {std::clamp(thirdStar, 1.5 * wins.back(), 2 * wins.back()), wins[wins.size() * 2 / 3]};
}

// The bursts of a game of the simple player, if he wins it.
int BurstsOfWin(board::Game game) {
  constexpr int kMostCommands = 2000;  // in an easy level free spins may never end
  int made = 0;
  for (int command = 0; command < kMostCommands && game.phase == board::Phase::Playing; ++command) {
    const auto cell = board::BestMove(game);
    const board::Bursts bursts = board::CountBursts(cell ? board::Play(game, *cell) : board::Spin(game));
    made += bursts.byMatches + bursts.inEndGame;
  }
  return game.won ? made : 0;
}

// Levels differ in how many bursts they bring. Four usual wins reach the middle, and ten the top.
Field FieldOfTournament(LevelSpot spot) {
  constexpr uint64_t kGames = 30;
  const auto level = board::FindLevel(spot.Entry()["definitionName"].String());
  int bursts = 0, wins = 0;
  for (uint64_t seed = 1; seed <= kGames; ++seed) {
    const int made = BurstsOfWin(board::NewGame(level, {.seed = seed}));
    bursts += made;
    wins += made > 0;
  }
  const double usual = std::max(1.0, static_cast<double>(bursts) / std::max(1, wins));
  return {10 * usual, 4 * usual};
}

// A flag's first crown is much easier to win than its others.
Field FieldOf(Metric metric, LevelSpot level) {
  if (metric == Metric::Bursts) return FieldOfTournament(level);
  return metric == Metric::Crowns ? Field{3 * kMountainFlags, 5.5} : FieldOfLab(level);
}

// Each has a share of the way from the last place to the first, and stands somewhere within it.
std::vector<Standing> MakeRivals(Field field, int64_t seed) {
  const double steepness = std::log2(std::max(field.best, 1.0) / std::max(field.middle, 1.0));
  Random random(static_cast<uint64_t>(seed));
  auto names = kRivals;
  std::vector<Standing> rivals;
  for (int place = 0, count = std::ssize(names); place < count; ++place) {
    std::swap(names[place], names[place + random.Below(count - place)]);
    const double share = place == 0 ? 1 : 1 - (place + random.Fraction()) / count;
    const double points = std::round(field.best * std::pow(share, steepness));
    const int score = static_cast<int>(std::clamp<double>(points, 1, kMostOwned));
    rivals.push_back({place + 1, names[place], score, false});
  }
  return rivals;
}

}  // namespace

Contest::Contest(Metric metric, int64_t round, int64_t firstDay)
    : round(round), levels(LevelsOf(metric, round)), rivals(MakeRivals(FieldOf(metric, levels[0]), firstDay)) {}
