/*
 * Sends lines to the console of a running game, checks that values it sets are read back as
 * literals, and that lines with unusable values throw Error.
 */
#include "Host/Console/Console.h"

#include "Host/Core/Error.h"
#include "Tests/GameTest.h"

class Console : public GameTest {};

TEST_F(Console, ReadsAndChangesWhatActorsAndGlobalNamesHold) {
  RunConsoleLine("screen MenuScreen");
  RunConsoleLine("set @playQuestButton.position {30, 40.5}");
  EXPECT_EQ(RunConsoleLine("get @playQuestButton.position"), "{x = 30, y = 40.5}");
  RunConsoleLine("set Config.note \"two words\"");
  EXPECT_EQ(RunConsoleLine("get Config.note"), "\"two words\"");
  RunConsoleLine("set Config.note nothing");
}

TEST_F(Console, RefusesWhatTheGameCannotLiveWith) {
  RunConsoleLine("screen MenuScreen");
  RunConsoleLine("set @playQuestButton.rotationAngle 10");
  for (const char* line :
       {"set Config {}", "call SetDeviceTime 1e18", "seed 1e18", "wait 1e18", "set @playQuestButton.rotationPoint 5"}) {
    EXPECT_THROW(RunConsoleLine(line), Error) << line;
  }
  // An Error thrown here would fail the test, so the console must still answer after the five
  // refusals.
  RunConsoleLine("tree");
}
