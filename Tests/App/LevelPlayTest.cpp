// Levels at play, with their real definitions.
#include "App/Scripts/Levels.h"
#include "App/Scripts/RillanePatterns.h"
#include "Host/Board/Levels.h"
#include "Host/Board/Player.h"
#include "Host/Board/ReadDefinition.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "Tests/Board/Follower.h"
#include "Tests/GameTest.h"

class LevelPlayTest : public GameTest {};

// Each hangs on a rule of the board, without which hardly a game is won.
TEST_F(LevelPlayTest, ASimplePlayerWinsAsOftenAsTheRulesLet) {
  struct Case {
    const char* level;
    int percent;
  };
  constexpr int kGames = 40;
  for (const Case& c : {
           Case{"HighSeas", 60},     // the added blues survive what replaces the plain one
           Case{"RemoteSafe2", 50},  // super wilds open safes that no wave can hit
           Case{"SnowySteps", 80},   // won before the ice maker freezes its neighbours again
           Case{"GrowerLab3", 70},   // the driver of the safes rests three spins
           Case{"AncientLift", 25},  // elevators come after the first move and the fourth
           Case{"BossBattle", 80},   // a piece's successor stands after its patterns are laid
       }) {
    const int enough = kGames * c.percent / 100;
    EXPECT_GE(board::CountWon(board::FindLevel(c.level), kGames, enough), enough) << c.level;
  }
}

namespace {

// Breaks a definition in a few places: takes values away, or puts others there that fit nowhere.
class Breaker {
 public:
  explicit Breaker(uint64_t seed) : random_(seed) {}

  Value Break(const Value& level) {
    const Value broken = DeepCopy(level);
    Collect(broken["Properties"]);
    Collect(broken["goals"]);
    for (int count = 1 + random_.Below(8); count > 0; --count) {
      const Place& place = Draw(places_);
      place.holder.Set(place.key, DrawValue());
    }
    return broken;
  }

 private:
  struct Place {
    Value holder;
    Value key;
  };

  void Collect(const Value& holder) {
    if (!holder.IsRecord()) return;
    for (const Record::Entry& entry : holder.AsRecord().Entries()) {
      places_.push_back({holder, entry.key});
      Collect(entry.value);
    }
  }

  template <class T>
  const T& Draw(const std::vector<T>& choices) {
    return choices[random_.Below(choices.size())];
  }

  Value DrawValue() {
    static const std::vector<Value> odd = {
        nullptr, true, false, "", "Nowhere", -1, 0, 0.5, 1, 2, 7, 1e9, -1e9, std::nan("")};
    if (random_.Below(2) == 0) return Draw(odd);
    const Place& place = Draw(places_);
    return DeepCopy(place.holder[place.key]);
  }

  Random random_;
  std::vector<Place> places_;
};

}  // namespace

// --gtest_random_seed=N breaks others in other ways.
TEST_F(LevelPlayTest, BrokenDefinitionsCanBePlayed) {
  constexpr int kDefinitions = 300;
  const std::vector<std::string>& levels = WrittenLevels();
  const uint64_t first = GTEST_FLAG_GET(random_seed) * kDefinitions;
  for (uint64_t seed = first; seed < first + kDefinitions && !HasFailure(); ++seed) {
    const std::string& name = levels[Random(seed).Below(levels.size())];
    SCOPED_TRACE(name + " broken with " + std::to_string(seed));
    const Value broken = Breaker(seed).Break(GlobalRecord("LevelDefs_Original").Get(name));
    board::Game game = board::StartGame(
        std::make_shared<const board::Definition>(board::ReadDefinition(name, broken, FindPatterns)), {.seed = seed});
    board::PlayAndFollow(game, 80);
  }
}
