#include "Host/Managers/QuickQuestManager.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

// A player who has won one star in each of the first four levels.
class QuickQuest : public GameTest {
 protected:
  QuickQuest() : levels_(FindGlobal("Levels")) {
    const Value levels = new Record;
    PLAYER_MGR->ClearCurrentPlayer();
    for (int level = 1; level <= 9; ++level) {
      const std::string name = "Quest" + std::to_string(level);
      levels.AsRecord().Append(Table{{"definitionName", name}});
      if (level <= 4) Player1().KeepResult(name, {1, 100});
    }
    Globals().Set("Levels", levels);
  }
  ~QuickQuest() override { Globals().Set("Levels", levels_); }

  static Player& Player1() { return *PLAYER_MGR->GetCurrentPlayer(1); }
  static int LevelAt(int index) { return std::stoi(QQ_MGR->GetLevelNumberAsStringForIndex(index)); }

 private:
  const Value levels_;
};

}  // namespace

TEST_F(QuickQuest, IsWonWithANewStarInEachOfItsLevels) {
  ASSERT_EQ(QQ_MGR->GetNumLevelsTotal(), 3);
  Player1().currentLevel = LevelAt(0);
  EXPECT_TRUE(QQ_MGR->ShouldCurrentLevelShowIcon());
  EXPECT_EQ(QQ_MGR->GetCurrentLevelStarToWin(), LevelAt(0) <= 4 ? 2 : 1);
  QQ_MGR->OnLevelWon(LevelAt(0), QQ_MGR->GetCurrentLevelStarToWin() - 1);
  EXPECT_FALSE(QQ_MGR->IsLevelCompleteForIndex(0));
  for (int index = 0; index < 3; ++index) {
    EXPECT_FALSE(QQ_MGR->IsComplete());
    QQ_MGR->OnLevelWon(LevelAt(index), 3);
    EXPECT_EQ(QQ_MGR->GetAnimationInIndex(), index);
  }
  EXPECT_TRUE(QQ_MGR->IsComplete());
  QQ_MGR->OnLevelWon(LevelAt(2), 3);
  EXPECT_EQ(Player1().Owned("Gold"), 10);
}

TEST_F(QuickQuest, EndsAfterADay) {
  const int level = LevelAt(0);
  EXPECT_FALSE(QQ_MGR->ResetIfAppropriate());
  SetDeviceTime(DeviceTime() + 24 * 3600);
  EXPECT_EQ(QQ_MGR->GetTimeRemainingAsString(), "00:00:00");
  QQ_MGR->OnLevelWon(level, 3);
  EXPECT_FALSE(QQ_MGR->IsLevelCompleteForIndex(0));
  EXPECT_TRUE(QQ_MGR->ResetIfAppropriate());
  EXPECT_EQ(QQ_MGR->GetTimeRemainingAsString(), "24:00:00");
}
