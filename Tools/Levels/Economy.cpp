// Tells land by land what three kinds of player earn and pay on their way through the first thousand levels, by the
// rules of progress themselves. Their games are drawn from some that the simple player has played. What comes with each
// day, such as wheel and challenge, is left out.

#include <algorithm>
#include <cstdio>
#include <map>
#include <optional>

#include "Host/Board/Commands.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Levels.h"
#include "Host/Board/Start.h"
#include "Host/Core/Error.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/System/TimeOfDay.h"
#include "Tools/Levels/Commands.h"
#include "Tools/Levels/Trial.h"

namespace {

constexpr int kLastLand = LandOfLevel(1000);
// Every try at a level draws one of these, so its chance to be won comes in tenths.
constexpr int kGamesOfLevel = 10;
constexpr int kGamesADay = 24;
constexpr uint64_t kFirstSeed = 2001;  // beyond those of the other commands

struct Habits {
  const char* name;
  bool playsSideLevels;    // tunnels and caves
  bool buildsDiscoveries;  // and harvests them every day
  bool buysPasses;         // else he wins further levels at a gate
  int savings;             // gold that he doesn't spend on lost games
};
constexpr Habits kTravellers[] = {
    {"only the main path", false, false, false, 0},
    {"tunnels and caves too", true, false, true, 30},
    {"discoveries as well", true, true, true, 60},
};

struct Ending {
  LevelResult result;  // no star when it was lost
  board::SpecialGems gems;
};

struct PlayedGame {
  Ending ending;
  std::optional<Ending> continued;  // where that wins a lost game
};

using GamesOfLevels = std::map<std::string, std::vector<PlayedGame>>;

// The game is changed in place, so that PlayGame can look at its phase afterwards and play on from
// there.
Ending PlayToEnd(board::Game& game) {
  while (game.phase == board::Phase::Playing && PlaySpin(game)) continue;
  return {{board::Stars(game), static_cast<int>(game.score)}, game.specialGems};
}

PlayedGame PlayGame(const SharedDefinition& level, uint64_t seed) {
  // With a yield of one for each color the result is a plain count, which PlayOnce later
  // multiplies by what the spot really yields. So spots that share a definition can share its
  // games.
  board::SpecialGems oneOfEach;
  oneOfEach.fill(1);
  board::Game game = board::NewGame(level, {.seed = seed, .gemYield = oneOfEach});
  PlayedGame played{PlayToEnd(game), {}};
  if (game.phase != board::Phase::OutOfSpins) return played;
  board::Continue(game);
  // Kept only if it wins; a game that is lost even after one continuation looks like one that
  // can't be saved.
  if (const Ending ending = PlayToEnd(game); ending.result.stars > 0) played.continued = ending;
  return played;
}

// A copy is played like its source.
std::string DefinitionAt(LevelSpot spot) {
  const Value entry = spot.Entry();
  return (entry["alias"] ? entry["alias"] : entry["definitionName"]).String();
}

GamesOfLevels PlayLevels() {
  GamesOfLevels games;
  // Spots with the same definition fall on one entry, so it is played once.
  const auto add = [&](LevelSpot spot) { games[DefinitionAt(spot)].resize(kGamesOfLevel); };
  for (int level = 1; level <= LastLevelOfLand(kLastLand); ++level) add({level});
  for (int land = 2; land <= kLastLand; ++land) {
    std::ranges::for_each(TunnelsOf(land), add);
    std::ranges::for_each(CaveLevelsOf(land), add);
  }
  std::vector<std::pair<SharedDefinition, std::vector<PlayedGame>*>> jobs;
  // The pointers hold because the map is complete by now, and its nodes don't move anyway. Each
  // job writes to its own vector, so no lock is needed.
  for (auto& [name, played] : games) jobs.emplace_back(board::FindLevel(name), &played);
  OnAllCores(jobs.size(), [&](size_t i) {
    // Seeds start afresh for each level, from 2001 to 2010, so the results don't depend on which
    // core takes which job.
    uint64_t seed = kFirstSeed;
    for (PlayedGame& game : *jobs[i].second) game = PlayGame(jobs[i].first, seed++);
  });
  return games;
}

int GemsOwned() {
  int gems = 0;
  for (const char* kind : kSpecialGems) gems += ThePlayer().Owned(kind);
  return gems;
}

// Of one land, and the gate into it.
struct Balance {
  int gemsEarned = 0, gemsPaid = 0;
  int tightest = 0;  // what he has of the scarcest color at the gate, in per cent of its price
  int winsAtGate = 0, passes = 0;
  int goldEarned = 0, goldPaid = 0;
  int lost = 0, saved = 0;  // games

  // The field tightest is missing here because it is a minimum and no sum; Tell works it out by
  // itself.
  void operator+=(const Balance& other) {
    gemsEarned += other.gemsEarned, gemsPaid += other.gemsPaid;
    winsAtGate += other.winsAtGate, passes += other.passes;
    goldEarned += other.goldEarned, goldPaid += other.goldPaid;
    lost += other.lost, saved += other.saved;
  }
};

// Sends one kind of player through all lands, on the state that ThePlayer holds. Steps that may
// move gems or gold go through Book, which adds to the balance of the current land; Travel starts
// a new one before each gate, so a gate counts towards the land behind it.
class Traveller {
 public:
  Traveller(const Habits& habits, const GamesOfLevels& games) : habits_(habits), games_(games) {}

  std::vector<Balance> Travel() {
    std::vector<Balance> lands;
    for (int land = 1; land <= kLastLand; ++land) {
      balance_ = {};
      if (land > 1) PassGate(land);
      PlayLand(land);
      lands.push_back(balance_);
    }
    return lands;
  }

 private:
  // Compares what is owned before and after the action, so only the net change counts: 3 gems of
  // one kind gained and 5 of another paid are 2 paid. Calls must not be nested, or the same change
  // would be booked twice.
  template <class Action>
  auto Book(const Action& action) {
    const int gems = GemsOwned(), gold = ThePlayer().Owned("Gold");
    const auto result = action();
    const int moreGems = GemsOwned() - gems, moreGold = ThePlayer().Owned("Gold") - gold;
    (moreGems > 0 ? balance_.gemsEarned : balance_.gemsPaid) += std::abs(moreGems);
    (moreGold > 0 ? balance_.goldEarned : balance_.goldPaid) += std::abs(moreGold);
    return result;
  }

  bool Buy(const char* thing, int savings) {
    const Product product = ProductsOf(thing).front();
    // The savings must be left after the purchase: a price of 10 with savings of 30 calls for 40
    // gold.
    return ThePlayer().Owned("Gold") >= product.gold + savings &&
           Book([&] { return BuyWithGold(product); }) == Traded::Done;
  }

  bool Continue() {
    // A token at hand is used before one is bought, and either way it is taken by the trade that
    // follows.
    return (ThePlayer().Owned("ContinueToken") > 0 || Buy("ContinueToken", habits_.savings)) &&
           Trade({.takes = {{"ContinueToken", 1}}}) == Traded::Done;
  }

  void PlayOnce(LevelSpot spot) {
    SetDeviceTime(static_cast<double>(DeviceTime() + kDay / kGamesADay));
    if (!Journey::Begin(spot, {})) throw Error("the player has no life for " + DefinitionAt(spot));
    const PlayedGame& game = games_.at(DefinitionAt(spot))[RandomInteger(0, kGamesOfLevel - 1)];
    // The order matters, since Continue spends a token: it is asked last, when the game is lost
    // and its recorded continuation wins. So he doesn't pay in vain.
    const bool isLost = game.ending.result.stars == 0, isSaved = isLost && game.continued && Continue();
    balance_.lost += isLost;
    balance_.saved += isSaved;
    const Ending& ending = isSaved ? *game.continued : game.ending;
    board::SpecialGems gems = ByColor(SpecialGemsAt(spot));
    // A game that counted 3 gems of a color gives 6 at a spot that yields 2, and none where the
    // spot yields 0.
    for (size_t color = 0; color < gems.size(); ++color) gems[color] *= ending.gems[color];
    Book([&] { return Journey::Settle({.spot = spot, .result = ending.result, .specialGems = ByKind(gems)}); });
    Book(DigSpots::Dig);
    ThePlayer().Set("ToShow", {});  // which no map shows here
    if (habits_.buildsDiscoveries && ++gamesPlayed_ % kGamesADay == 0) VisitDiscoveries();
  }

  void Win(LevelSpot spot) {
    for (int games = 0; !IsWon(spot); ++games) {
      // Stops a loop that could go on forever, as when all ten recorded games of the level are
      // lost and none can be continued to a win.
      if (games == 1000) throw Error(DefinitionAt(spot) + " is never won");
      PlayOnce(spot);
    }
  }

  void PlayLand(int land) {
    for (int level = FirstLevelOfLand(land); level <= LastLevelOfLand(land); ++level) Win({level});
    if (!habits_.playsSideLevels) return;
    std::ranges::for_each(TunnelsOf(land), [this](LevelSpot tunnel) { Win(tunnel); });
    std::ranges::for_each(CaveLevelsOf(land), [this](LevelSpot level) { Win(level); });
    // Claimed after the loop above has won all cave levels of the land.
    Book([land] { return Caves::ClaimPrize(land); });
  }

  void VisitDiscoveries() {
    for (const Discovery& discovery : Discovery::Reached()) {
      if (discovery.CanHarvest()) Book([&] { return discovery.Harvest(); });
      if (discovery.CanBuild() || discovery.CanUpgrade()) Book([&] { return discovery.Buy(discovery.Level() + 1); });
    }
  }

  // A tunnel that he hasn't won yet, or else a level, that places what he lacks.
  LevelSpot LevelForGate(int land) const {
    std::vector<LevelSpot> levels = TunnelsOf(land - 1);
    std::erase_if(levels, [](LevelSpot tunnel) { return IsWon(tunnel) || !IsOpen(tunnel); });
    // Put behind the tunnels, from the last level down, so the search below comes to them when no
    // tunnel places the gem.
    for (int level = LastLevelOfLand(land - 1); level >= FirstLevelOfLand(land - 1); --level) levels.push_back({level});
    for (const Goods& cost : Gates::CostOf(land)) {
      if (Gates::IsSocketFilled(cost)) continue;
      for (const LevelSpot spot : levels) {
        if (std::ranges::count(SpecialGemsAt(spot), cost.thing, &Goods::thing)) return spot;
      }
    }
    return levels.front();
  }

  void PassGate(int land) {
    balance_.tightest = 999;
    for (const Goods& cost : Gates::CostOf(land)) {
      // Taken on arrival, before games at the gate add gems: 30 owned at a price of 40 give 75,
      // and the lowest kind counts. More than 999 shows as 999.
      balance_.tightest = std::min(balance_.tightest, 100 * ThePlayer().Owned(cost.thing) / cost.amount);
    }
    // Each round tries the free way first, so that no gems are paid for a gate that opens without
    // them. Then come a pass, if he buys any, and at last one more game.
    while (!Gates::OpenIfFree() && !Book(Gates::OpenWithGems)) {
      if (habits_.buysPasses && Buy("GatePass", 0)) {
        ++balance_.passes;
        continue;
      }
      const int toGo = Gates::WinsToGo();
      PlayOnce(LevelForGate(land));
      // Counts what the game took off the wins still needed: from 5 to 4 adds 1, a lost game that
      // leaves them at 5 adds 0.
      balance_.winsAtGate += toGo - Gates::WinsToGo();
    }
  }

  // Both are references, so the habits and the games must outlive the traveller.
  const Habits& habits_;
  const GamesOfLevels& games_;
  int gamesPlayed_ = 0;
  Balance balance_;
};

void Tell(const Habits& habits, const std::vector<Balance>& lands) {
  std::printf("\n%s\n", habits.name);
  std::printf(
      "      gems earned    paid  scarcest  wins there  passes  gold earned    paid  games lost  bought back\n");
  const auto tell = [](const char* name, const Balance& land) {
    std::printf("%5s %11d %7d %8d%% %11d %7d %12d %7d %11d %12d\n", name, land.gemsEarned, land.gemsPaid, land.tightest,
                land.winsAtGate, land.passes, land.goldEarned, land.goldPaid, land.lost, land.saved);
  };
  Balance sum;
  sum.tightest = 999;
  for (int land = 1; land <= kLastLand; ++land) {
    const Balance& balance = lands[land - 1];
    tell(std::to_string(land).c_str(), balance);
    sum += balance;
    // The first land has no gate, and its 0 would otherwise always be the minimum.
    if (land > 1) sum.tightest = std::min(sum.tightest, balance.tightest);
  }
  tell("all", sum);
  // Read from the live player, so this must run before ClearThePlayer makes room for the next one.
  std::printf("left: %d gems, %d gold\n", GemsOwned(), ThePlayer().Owned("Gold"));
}

}  // namespace

void TellEconomy(const LevelNames&) {
  // Played once for all three travellers, who thus draw from the same games.
  const GamesOfLevels games = PlayLevels();
  for (const Habits& habits : kTravellers) {
    const OneWrite write;
    ClearThePlayer();
    Tell(habits, Traveller(habits, games).Travel());
  }
}
