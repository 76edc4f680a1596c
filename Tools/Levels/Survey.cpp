// Tells how the game goes for the simple player, as it is built and set: the levels band by band, and the levels and
// lands that are walls.

#include <algorithm>
#include <cstdio>
#include <map>
#include <numeric>

#include "App/Scripts/Levels/Generated/Blueprints.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Levels.h"
#include "Host/Board/Start.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Tools/Levels/Commands.h"
#include "Tools/Levels/Curve.h"
#include "Tools/Levels/Trial.h"

namespace {

constexpr uint64_t kFirstSeed = 1001;  // beyond those of the other commands
constexpr int kGames = 24;
constexpr int kGamesInDoubt = 400;
constexpr double kDoubtfulWins = 0.55, kTooFewWins = 0.4;
constexpr double kStepBetweenLands = 0.15;
constexpr int kLandsInBand = 15;

// What the games of one level add up to. withStars[n] counts those that ended with exactly n
// stars, so its four counts add up to played. Wins needs at least one game.
struct Games {
  int played = 0;
  int endless = 0;
  int withStars[4] = {};
  int won = 0;
  double spinsUsed = 0;  // the sum of the wins' shares

  double Wins() const { return static_cast<double>(won) / played; }
};

struct Surveyed {
  Spot spot;
  SharedDefinition level;
  Games games;
  Games challenges;
};

// The seeds start at 1001 for each level and each challenge anew. A game whose free spins don't
// end is left where it stands, yet counts as played and, if it is won by then, as won.
void PlayOne(const SharedDefinition& level, Games& games) {
  board::Game game = board::NewGame(level, {.seed = kFirstSeed + games.played++});
  bool ends = true;
  while (ends && game.phase == board::Phase::Playing) ends = PlaySpin(game);
  games.endless += !ends;
  ++games.withStars[board::Stars(game)];
  if (!game.won) return;
  ++games.won;
  games.spinsUsed += static_cast<double>(game.spinsPaid) / level->spins;
}

// A level that seems too hard, or gave no third star, gets more games.
void Play(Surveyed& each) {
  Games& games = each.games;
  const auto isInDoubt = [&] { return games.Wins() < kDoubtfulWins || games.withStars[3] == 0; };
  // Doubt is asked after each game from the 24th on: 13 wins of 24 are 0.54 and call for more, 14
  // are 0.58 and end it if a third star was seen. A level still in doubt stops at 400 games.
  while (games.played < kGames || (games.played < kGamesInDoubt && isInDoubt())) {
    PlayOne(each.level, games);
  }
  if (each.spot.kind != SpotKind::MainPath || !DailyChallenge::CanBeOf(each.spot.number)) return;
  const SharedDefinition challenge = DailyChallenge::RulesOn(*each.level);
  while (each.challenges.played < kGames) PlayOne(challenge, each.challenges);
}

std::vector<Surveyed> LevelsNamed(const LevelNames& names) {
  std::vector<Surveyed> levels;
  // A survey of all levels skips copies. Named levels are sought in as many lands as there can be,
  // copies included.
  MakeLevelOrder(names.empty() ? kLandsByDefault : kMostLands).Visit([&](const Spot& spot) {
    if (names.empty() ? spot.IsCopy() : std::ranges::count(names, spot.definitionName) == 0) return;
    levels.push_back({spot, board::FindLevel(spot.definitionName)});
  });
  ExpectSpots(names, levels);
  return levels;
}

// A main path level counts in two bands: land 17 falls in lands 16 to 30, and level number 7 in
// place 2 of its wave. The padding of %3d lets the map, which sorts by text, put lands 16 before
// lands 106.
std::vector<std::string> BandsOf(const Spot& spot) {
  if (!FindBlueprint(spot.definitionName)) return {"written"};
  if (spot.kind == SpotKind::SidePath) return {"side paths"};
  if (spot.kind != SpotKind::MainPath) return {"events"};
  const int first = (spot.land - 1) / kLandsInBand * kLandsInBand + 1;
  char lands[40];
  std::snprintf(lands, sizeof lands, "lands %3d to %3d", first, first + kLandsInBand - 1);
  return {lands, Format("place %d in wave", {(spot.number - 1) % 5 + 1})};
}

// The columns wanted and won weigh every level alike, whatever its number of games. Spins and
// stars are set against all wins of the band, so levels in doubt, with more games, can weigh more
// there. Two stars means exactly two.
void TellBands(const std::vector<Surveyed>& levels) {
  struct Sums {
    int levels = 0, won = 0, twoStars = 0, threeStars = 0;
    double wanted = 0, wins = 0, lowest = 1, spinsUsed = 0;
  };
  std::map<std::string, Sums> bands;
  for (const Surveyed& each : levels) {
    for (const std::string& band : BandsOf(each.spot)) {
      Sums& sums = bands[band];
      ++sums.levels;
      sums.wanted += WinsWantedAt(each.spot);
      sums.wins += each.games.Wins();
      sums.lowest = std::min(sums.lowest, each.games.Wins());
      sums.won += each.games.won;
      sums.spinsUsed += each.games.spinsUsed;
      sums.twoStars += each.games.withStars[2];
      sums.threeStars += each.games.withStars[3];
    }
  }
  std::printf("in per cent       levels  wanted     won  lowest  spins used  two stars  three stars\n");
  for (const auto& [band, sums] : bands) {
    const double won = std::max(1, sums.won);
    std::printf("%-16s %7d %7.0f %7.0f %7.0f %11.0f %10.0f %12.0f\n", band.c_str(), sums.levels,
                100 * sums.wanted / sums.levels, 100 * sums.wins / sums.levels, 100 * sums.lowest,
                100 * sums.spinsUsed / won, 100 * sums.twoStars / won, 100 * sums.threeStars / won);
  }
}

void TellOutliers(const Surveyed& each) {
  const Games& games = each.games;
  const char* name = each.spot.definitionName.c_str();
  // Such a level never left doubt in Play, so its figure rests on 400 games. So does the line
  // about three stars.
  if (games.Wins() < kTooFewWins) {
    std::printf("%s (%s, land %d): won %d of %d with %d spins\n", name, FindBlueprint(name) ? "generated" : "written",
                each.spot.land, games.won, games.played, each.level->spins);
  }
  if (games.withStars[3] == 0) std::printf("%s: never three stars\n", name);
  if (const int endless = games.endless + each.challenges.endless) {
    std::printf("%s (land %d): free spins went on and on in %d games\n", name, each.spot.land, endless);
  }
}

// Those where the main path suddenly gets much harder, or has been.
void TellSteepLands(const std::vector<Surveyed>& levels) {
  // One empty place on either side of the lands. The average of an empty land is 0 / 0, not a
  // number, and no comparison with it holds, so the edges and lands without levels stay silent.
  std::vector<std::vector<double>> wins(kMostLands + 2);
  for (const Surveyed& each : levels) {
    if (each.spot.kind == SpotKind::MainPath) wins[each.spot.land].push_back(each.games.Wins());
  }
  const auto average = [&](int land) {
    return std::accumulate(wins[land].begin(), wins[land].end(), 0.0) / static_cast<double>(wins[land].size());
  };
  for (int land = 1; land <= kMostLands; ++land) {
    for (const int other : {land - 1, land + 1}) {
      // The harder land gets the line: 0.60 beside 0.80 is below 0.65 and is told.
      if (average(land) < average(other) - kStepBetweenLands) {
        std::printf("land %d: won %.0f of 100 games, and %.0f in land %d\n", land, 100 * average(land),
                    100 * average(other), other);
      }
    }
  }
}

void TellChallenges(const std::vector<Surveyed>& levels) {
  int played = 0, medals = 0, gold = 0;
  for (const Surveyed& each : levels) {
    played += each.challenges.played;
    medals += each.challenges.won;
    gold += each.challenges.withStars[3];
  }
  // A win is a medal and three stars are gold. Where no challenge was played there is no line.
  if (played > 0) std::printf("daily challenge: a medal in %d of %d games, gold in %d\n", medals, played, gold);
}

}  // namespace

void SurveyLevels(const LevelNames& names) {
  std::vector<Surveyed> levels = LevelsNamed(names);
  // Each call writes only to its own entry, and the telling starts after the playing, so the lines
  // keep the order of the levels.
  OnAllCores(levels.size(), [&](size_t i) { Play(levels[i]); });
  TellBands(levels);
  std::ranges::for_each(levels, TellOutliers);
  // A few named levels don't make up a land's average, so lands are compared only in a survey of
  // all.
  if (names.empty()) TellSteepLands(levels);
  TellChallenges(levels);
}
