#include <ranges>

#include "App/Scripts/Levels/Levels.h"
#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Core/Globals.h"
#include "Tests/GameTest.h"

class TestLevelsTest : public GameTest {};

// What the macros give in a level is known to the number.
TEST_F(TestLevelsTest, HoldTheMixesThatTheirMacrosMake) {
  struct Case {
    const char* level;
    size_t mixes, entries;
  };
  for (const Case& c :
       {Case{"SafesTest2", 14, 0}, Case{"TotemTest2", 43, 7}, Case{"TotemTest3", 36, 12},
        Case{"TotemTorchTest1", 13, 1}, Case{"TotemTorchTest2", 13, 1}, Case{"TotemMacroTest", 26, 2},
        Case{"MakeColorsTest", 4, 0}, Case{"MakeStarstonesTest", 5, 0}, Case{"EndGameTotemTest", 9, 1}}) {
    SCOPED_TRACE(c.level);
    const Value properties = GlobalRecord("LevelDefs_Original").Get(c.level)["Properties"];
    EXPECT_EQ(properties["additionalNamedMixes"].AsRecord().Length(), c.mixes);
    const Value entries = properties["additionalNamedPatterns"];
    EXPECT_EQ(entries ? entries.AsRecord().Length() : 0, c.entries);
  }
  std::vector<size_t> pieces;
  const Value mixes = GlobalRecord("LevelDefs").Get("MakeColorsTest")["Properties"]["additionalNamedMixes"];
  for (const Value& mix : mixes.AsRecord().List()) pieces.push_back(mix.AsRecord().Length());
  EXPECT_EQ(pieces, (std::vector<size_t>{1, 7, 6, 7}));
}

TEST_F(TestLevelsTest, StandOnNoSpot) {
  const auto isTest = [](const std::string& level) { return level.find("Test") != level.npos; };
  for (const std::string& level : WrittenLevels() | std::views::filter(isTest)) {
    EXPECT_TRUE(GlobalRecord("LevelDefs").Get(level)) << level;
    EXPECT_FALSE(GlobalRecord("Level_Names_To_Spots").Get(level)) << level;
  }
}

// Each of these fails when a rule that it is made for is broken.
TEST_F(TestLevelsTest, CanBeWon) {
  for (const char* level :
       {"EasyTestLevel", "SafesTest2", "GemEaterDelayTest", "TotemTest2", "TotemTest3", "TotemTorchTest1",
        "TotemTorchTest2", "TotemMacroTest", "EndGameTotemTest", "PaperLanterns", "MakeStarstonesTest"}) {
    EXPECT_GT(board::CountWon(board::FindLevel(level), 30, 1), 0) << level;
  }
}
