// What `build/levels grade` found, against the levels as they were written.
#include "App/Scripts/Levels/Grades.h"

#include <gmock/gmock.h>

#include "App/Scripts/Levels/Levels.h"
#include "Tests/GameTest.h"

namespace {

using GradesTest = GameTest;

TEST_F(GradesTest, AWrittenLevelHasItsOwnSpinsUnlessTheyMakeItAWall) {
  constexpr int kWall = 40;  // of 100 games
  for (const Grade& grade : Grades()) {
    if (grade.spins == 0) continue;
    EXPECT_GT(grade.spins, FindLevelHead(grade.level)->spins) << grade.level;
    EXPECT_LE(grade.wonBefore, kWall) << grade.level;
  }
}

}  // namespace
