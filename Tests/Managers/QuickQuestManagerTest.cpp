#include "Host/Managers/QuickQuestManager.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

// A player who has won one star in each of the first four levels.
class QuickQuest : public GameTest {
 protected:
  QuickQuest() {
    PLAYER_MGR->ClearCurrentPlayer();
    for (int level = 1; level <= 4; ++level) Player1().KeepResult({level}, {1, 100});
  }

  static Player& Player1() { return *PLAYER_MGR->GetCurrentPlayer(1); }
  static int LevelAt(int index) { return std::stoi(QQ_MGR->GetLevelNumberAsStringForIndex(index)); }
};

}  // namespace

TEST_F(QuickQuest, IsWonWithANewStarInEachOfItsLevels) {
  ASSERT_EQ(QQ_MGR->GetNumLevelsTotal(), 3);
  Player1().EnterLevel({LevelAt(0)});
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
  EXPECT_EQ(Player1().Owned("Gold"), 60);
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
