#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Record.h"
#include "Host/System/Module.h"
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

// One that shared its name with a spot would be played there, in developers' builds only.
TEST_F(TestLevelsTest, StandOnNoSpot) {
  const Value all = FindGlobal("LevelDefs_Original"), tests = new Record;
  SetGlobal("LevelDefs_Original", tests);
  Module::Find("Levels_test")->Run();
  SetGlobal("LevelDefs_Original", all);
  EXPECT_GT(tests.AsRecord().Count(), 10);
  tests.AsRecord().VisitKeyed([](const Value& level, const Value&) {
    EXPECT_FALSE(GlobalRecord("Level_Names_To_Spots").Get(level)) << level.String();
  });
}

// Each of these fails when a rule that it is made for is broken.
TEST_F(TestLevelsTest, CanBeWon) {
  for (const char* level :
       {"EasyTestLevel", "SafesTest2", "GemEaterDelayTest", "TotemTest2", "TotemTest3", "TotemTorchTest1",
        "TotemTorchTest2", "TotemMacroTest", "EndGameTotemTest", "PaperLanterns", "MakeStarstonesTest"}) {
    EXPECT_GT(board::CountWon(board::FindLevel(level), 30, 1), 0) << level;
  }
}
