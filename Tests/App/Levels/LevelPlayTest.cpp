// Levels at play, with their real definitions.
#include <gmock/gmock.h>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"
#include "App/Scripts/Levels/RillanePatterns.h"
#include "Host/Board/Falling.h"
#include "Host/Board/Levels.h"
#include "Host/Board/ReadDefinition.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Survey.h"
#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "Tests/Board/Boards.h"
#include "Tests/Board/Follower.h"
#include "Tests/GameTest.h"

using board::Cell;
using board::Cells;

namespace {

class LevelPlayTest : public GameTest {};

using OwnCells = std::map<std::string, Cells>;

// The level with these cells in place of what is drawn for its own patterns, which may change.
std::shared_ptr<const board::Definition> WithCells(const std::string& level, const OwnCells& own) {
  const auto find = [&](std::string_view name, bool isPatternSet) {
    for (const auto& [suffix, cells] : own) {
      if (name == level + "_" + suffix) return std::vector{BoardPattern{cells, true}.FilledCells()};
    }
    return FindPatterns(name, isPatternSet);
  };
  return std::make_shared<const board::Definition>(
      board::ReadDefinition(level, GlobalRecord("LevelDefs").Get(level), find));
}

// In each round a few obstacles, which the next switch clears away.
OwnCells BossCells() {
  const Cells stones = {{0, 6}, {6, 6}};
  const Cells steel = {{0, 7}, {6, 7}};
  OwnCells cells = {{"Balloons1", {{1, 7}}}, {"Balloons2", {{5, 7}}}};
  for (const std::string round : {"1", "2", "3"}) {
    cells.insert({{"Stones" + round, stones}, {"Steel" + round, steel}, {"Clear" + round, stones | steel}});
  }
  return cells;
}

// Each hangs on a rule of the board, without which it is hardly ever won, or always.
TEST_F(LevelPlayTest, ASimplePlayerWinsAsOftenAsTheRulesLet) {
  struct Case {
    const char* level;
    int percent;
    OwnCells cells;
  };
  const Cells corners = {{0, 0}, {6, 0}, {0, 7}, {6, 7}};
  const Cells bottom = {{2, 7}, {3, 7}, {4, 7}};
  const Case cases[] = {
      // The added blues survive what replaces the plain one.
      {"HighSeas", 78},
      // A switch's successor comes after its patterns are laid.
      {"BossBattle", 99, BossCells()},
      // Super wilds open safes that no wave can hit.
      {"RemoteSafe2", 80},
      // Lasers fire lasers.
      {"LaserStack", 94, {{"Missing", corners}, {"Lasers", {{3, 2}, {3, 3}, {3, 4}, {3, 5}}}}},
      // It is won before the ice maker freezes its neighbours again.
      {"SnowySteps", 99, {{"Ice", {{1, 7}, {2, 6}, {3, 5}, {4, 4}}}, {"Steel", {{6, 6}}}}},
      // Waves pass the fences, and freed gems stay free.
      {"EnclosedIvy", 42},
      // Lava takes neither torch nor chest.
      {"FourFlames", 84, {{"Missing", corners}, {"Lava", bottom}, {"Chests", {{1, 0}, {5, 0}}}}},
      // Elevators rise before gems fall, and only into empty cells.
      {"ToTheTop", 68, {{"Missing", corners}, {"Elevators", bottom}}},
      // Starstones go when all of a colour are hit in one move.
      {"AcrossTheSky",
       98,
       {{"StarstonesA", {{1, 1}, {2, 1}}}, {"StarstonesB", {{3, 3}, {3, 4}}}, {"StarstonesC", {{4, 6}, {5, 6}}}}},
      // Chests that soon vanish are placed within the board, and don't have to fall through all of it.
      {"WindStorm", 97, {{"Missing", corners}}},
      // The driver that turns the safes back rests for spins, not for moves.
      {"GrowerLab3", 91},
      // The driver that brings elevators rests for moves, not for spins.
      {"AncientLift", 54, {{"Missing", corners}}},
  };
  for (const Case& each : cases) {
    EXPECT_NEAR(board::CountWon(WithCells(each.level, each.cells), 100), each.percent, 15) << each.level;
  }
}

// The pieces of a kind that patterns lay in a game of the simple player.
struct Laid {
  int move;
  Cell cell;
};
std::vector<Laid> LaidInPlay(std::shared_ptr<const board::Definition> level, bool (*test)(const board::Piece& piece)) {
  std::vector<Laid> laid;
  board::Game game = board::NewGame(std::move(level), {.seed = 1});
  const auto note = [&](const std::vector<board::AppliedPattern>& patterns) {
    for (const board::AppliedPattern& pattern : patterns) {
      for (const auto& [cell, removed, added] : pattern.changes) {
        if (test(added)) laid.push_back({game.moves, cell});
      }
    }
  };
  while (game.phase == board::Phase::Playing) {
    const std::optional<Cell> move = board::BestMove(game);
    const board::Events events = move ? board::Play(game, *move) : board::Spin(game);
    for (const board::Match& match : board::Of<board::Match>(events)) note(match.patterns);
    for (const board::PatternsApplied& applied : board::Of<board::PatternsApplied>(events)) note(applied.patterns);
  }
  return laid;
}

TEST_F(LevelPlayTest, AnElevatorComesEveryThirdMove) {
  const std::vector<Laid> elevators = LaidInPlay(WithCells("AncientLift", {{"Missing", {}}}),
                                                 [](const board::Piece& piece) { return piece.Is(board::MatchAtTop); });
  EXPECT_EQ(elevators.at(0).move, 1);
  EXPECT_EQ(elevators.at(1).move, 4);
}

TEST_F(LevelPlayTest, EachSwitchOfTheBossLeavesTheGiftWithTheNextOne) {
  const auto isGift = [](const board::Piece& piece) {
    return !piece.spawnTypes.IsEmpty() && piece.spawnTypes.begin()->Text().starts_with("Switch");
  };
  std::vector<Cell> gifts;
  for (const Laid& gift : LaidInPlay(WithCells("BossBattle", BossCells()), isGift)) gifts.push_back(gift.cell);
  EXPECT_EQ(gifts, (std::vector<Cell>{{3, 4}, {3, 7}, {3, 5}}));
}

TEST_F(LevelPlayTest, TheLasersOfTheBlastRingTurnWithEverySpin) {
  board::Game game = board::NewGame(board::FindLevel("BlastRing"), {.seed = 1});
  std::string left, right;
  for (int spin = 0; spin < 4; ++spin) {
    board::SettleAndRunEvents(game, board::EventPass::Spin);
    left += game.pieces[{0, 7}].Is(board::HorizontalSplash) ? 'H' : 'V';
    right += game.pieces[{6, 0}].Is(board::HorizontalSplash) ? 'H' : 'V';
  }
  EXPECT_EQ(left, "HVHV");
  EXPECT_EQ(right, "VHVH");
}

TEST_F(LevelPlayTest, SafesFallBackOneStepAfterThreeSpinsOfRest) {
  board::Game game = board::NewGame(board::FindLevel("GrowerLab3"), {.seed = 1});
  for (int y = 0; y < 4; ++y) game.pieces[{3, y}] = board::DrawFrom(game, {"Safe1_Step" + std::to_string(y)});
  std::vector<std::string> steps;
  for (int spin = 0; spin < 5; ++spin) {
    board::SettleAndRunEvents(game, board::EventPass::Spin);
    steps.emplace_back();
    for (int y = 0; y < 4; ++y) steps.back() += std::to_string(game.pieces[{3, y}].extraSpawns);
  }
  EXPECT_EQ(steps, (std::vector<std::string>{"1234", "1234", "1234", "1123", "1123"}));
}

TEST_F(LevelPlayTest, MixesThatHandOverGiveTheirColoursInARing) {
  board::Game game = board::NewGame(board::FindLevel("BoardEventTest1"), {.seed = 1});
  std::map<uint32_t, board::Colors> byAge;
  for (const Cell cell : game.present) byAge[game.pieces[cell].id] = game.pieces[cell].matchFlags;
  int drawn = 0;
  for (const auto& [id, color] : byAge) EXPECT_EQ(color, 1u << drawn++ % 5) << id;
  EXPECT_EQ(drawn, game.present.Count());
}

TEST_F(LevelPlayTest, WildsFillTheSlotsWithEveryFourthSpin) {
  board::Game game = board::NewGame(board::FindLevel("BonusLab1"), {.seed = 1});
  game.spinsLeft = 10;
  std::vector<int> wildSpins;
  for (int spin = 1; spin <= 9; ++spin) {
    board::Spin(game);
    if (std::ranges::count(game.slots, board::kWild, &board::Piece::matchFlags) == 6) wildSpins.push_back(spin);
    game.slots = {};  // or they would have to be played first
  }
  EXPECT_EQ(wildSpins, (std::vector{1, 5, 9}));
}

TEST_F(LevelPlayTest, TheThirdTotemComesWhicheverOfTwoIsSolvedFirst) {
  using Group = std::map<std::string, int>;  // the right stage of each mix
  const Group large = {{"Totem1", 4}, {"Totem2", 2}, {"Totem3", 3}, {"Totem4", 1}};
  const Group small = {{"Totem5", 3}, {"Totem6", 1}};
  for (const std::vector<Group>& order : {std::vector{large, small}, std::vector{small, large}}) {
    board::Game game = board::NewGame(board::FindLevel("TotemTest2"), {.seed = 1});
    const auto cellsOf = [&](const std::string& mix) {
      return board::PiecesWhere(game, [&](const board::Piece& piece) {
        return !piece.spawnTypes.IsEmpty() && piece.spawnTypes.begin()->Text().starts_with(mix + "_");
      });
    };
    for (const Group& group : order) {
      EXPECT_TRUE(cellsOf("Totem7").IsEmpty());
      for (const auto& [mix, stage] : group) {
        for (const Cell cell : cellsOf(mix))
          game.pieces[cell] = board::DrawFrom(game, {mix + "_stage" + std::to_string(stage)});
      }
      board::SettleAndRunEvents(game, board::EventPass::Move);
    }
    EXPECT_EQ(game.eventsCounted, 2);
    EXPECT_EQ(cellsOf("Totem7").Count(), 1);
  }
}

// Whether the first board still shows some of what an entry does.
bool LeavesATrace(const board::Definition& level, size_t index) {
  constexpr int kMark = 12345;
  const auto marked = std::make_shared<board::Definition>(level);
  board::PatternEntry& entry = marked->initialPatterns[index];
  entry.piece.initialTurnsToVanish = kMark;  // by which no rule goes
  const board::Game game = board::NewGame(marked, {.seed = 1});
  const auto isMarked = [](const board::Piece& piece) { return piece.initialTurnsToVanish == kMark; };
  if (!board::PiecesWhere(game, isMarked).IsEmpty()) return true;
  const Cells changed = entry.clearPieces ? game.present : entry.matchRequirement ? board::CoverageLeft(game) : Cells();
  return std::ranges::any_of(entry.pattern, [&](Cells cells) { return !(cells & changed).IsEmpty(); });
}

TEST_F(LevelPlayTest, EachInitialEntryOfAWrittenLevelLeavesATrace) {
  for (const std::string& name : WrittenLevels()) {
    const auto level = board::FindLevel(name);
    for (size_t entry = 0; entry < level->initialPatterns.size(); ++entry) {
      EXPECT_TRUE(LeavesATrace(*level, entry)) << name << ", entry " << entry + 1;
    }
  }
}

// A level would pay nothing for a colour that is on none of its first boards.
TEST_F(LevelPlayTest, EachLevelDealsTheSpecialGemsThatItPromises) {
  MakeLevelOrder(143).Visit([](const Spot& spot) {
    const LevelSpot place{spot.number, spot.kind == SpotKind::MainPath ? 0 : spot.land};
    const board::SpecialGems promised = ByColor(SpecialGemsAt(place));
    const auto level = board::FindLevel(spot.definitionName);
    board::Colors dealt = 0;
    for (const uint64_t seed : {1, 2, 3, 4}) {
      const board::Game game = board::NewGame(level, {.seed = seed});
      for (const Cell cell : game.present) dealt |= game.pieces[cell].matchFlags;
    }
    for (int color = 0; color < board::kGemColors; ++color) {
      EXPECT_TRUE(!promised[color] || (dealt >> color & 1)) << spot.definitionName;
    }
  });
}

TEST_F(LevelPlayTest, NoWrittenLevelHangsOrTellsAViewSomethingElse) {
  for (const std::string& name : WrittenLevels()) {
    SCOPED_TRACE(name);
    board::Game game = board::NewGame(board::FindLevel(name), {.seed = 1});
    board::PlayAndFollow(game, 1000);
    ASSERT_EQ(game.phase, board::Phase::Over);
  }
}

TEST_F(LevelPlayTest, TheConsolePlaysOneGameOrMany) {
  const std::string game = RunConsoleLine("play HighSeas 1");
  EXPECT_THAT(
      game, testing::MatchesRegex("won with .*: spins [1-7] of 7 and .* free, moves .*, score .*, goal left 0"));
  EXPECT_EQ(RunConsoleLine("play HighSeas 1"), game);
  EXPECT_NE(RunConsoleLine("play HighSeas 3"), game);
  const std::string name = RunConsoleLine("get Levels.33.definitionName");
  EXPECT_EQ(RunConsoleLine("play 33 1"), RunConsoleLine("play " + name + " 1"));
  EXPECT_THAT(RunConsoleLine("play HighSeas * 5"), testing::MatchesRegex("won [1-5] of 5"));
  EXPECT_THROW(RunConsoleLine("play HighSeas * 0"), Error);
  EXPECT_THROW(RunConsoleLine("play Nowhere"), Error);
}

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

// --gtest_random_seed=N breaks others in other ways.
TEST_F(LevelPlayTest, BrokenDefinitionsCanBePlayed) {
  constexpr int kDefinitions = 300;
  const std::vector<std::string>& levels = WrittenLevels();
  const uint64_t first = GTEST_FLAG_GET(random_seed) * kDefinitions;
  for (uint64_t seed = first; seed < first + kDefinitions && !HasFailure(); ++seed) {
    const std::string& name = levels[Random(seed).Below(levels.size())];
    SCOPED_TRACE(name + " broken with " + std::to_string(seed));
    const Value broken = Breaker(seed).Break(GlobalRecord("LevelDefs_Original").Get(name));
    board::Game game = board::NewGame(
        std::make_shared<const board::Definition>(board::ReadDefinition(name, broken, FindPatterns)), {.seed = seed});
    board::PlayAndFollow(game, 80);
  }
  ExpectFault("");
}

}  // namespace
