/*
 * Plays the quest of three levels through QQ_MGR, from its start to its prize or its end after 24
 * hours. The fixture leaves exactly three levels short of stars, so the choice of levels is known
 * beforehand. ResetIfAppropriate starts a quest and has to succeed before the levels can be asked
 * for.
 */
#include "Host/Managers/Events/QuickQuestManager.h"

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

// A player who has three stars in the first twenty levels, but for one star in 4, 9 and 15.
class QuickQuest : public GameTest {
 protected:
  QuickQuest() {
    // A new player has no levels to improve yet, so no quest starts. EXPECT is used because ASSERT
    // doesn't compile in a constructor.
    EXPECT_FALSE(QQ_MGR->ResetIfAppropriate());
    Debug_ReachLevel(21);
    for (int level = 1; level <= 20; ++level) {
      if (level != 4 && level != 9 && level != 15) ThePlayer().KeepResult({level}, {3, 100});
    }
    EXPECT_TRUE(QQ_MGR->ResetIfAppropriate());
  }

  // std::stoi throws on text without a number, so a missing level fails the test.
  static int LevelAt(int index) { return std::stoi(QQ_MGR->GetLevelNumberAsStringForIndex(index)); }
};

}  // namespace

TEST_F(QuickQuest, IsWonWithANewStarInEachOfItsLevels) {
  ASSERT_EQ(QQ_MGR->GetNumLevelsTotal(), 3);
  EXPECT_EQ((std::vector{LevelAt(0), LevelAt(1), LevelAt(2)}), (std::vector{4, 9, 15}));
  ThePlayer().EnterLevel({LevelAt(0)});
  EXPECT_TRUE(QQ_MGR->ShouldCurrentLevelShowIcon());
  EXPECT_EQ(QQ_MGR->GetCurrentLevelStarToWin(), 2);
  // The level has one star and needs a second; winning it with one again must not count.
  QQ_MGR->OnLevelWon(LevelAt(0), QQ_MGR->GetCurrentLevelStarToWin() - 1);
  EXPECT_FALSE(QQ_MGR->IsLevelCompleteForIndex(0));
  for (int index = 0; index < 3; ++index) {
    EXPECT_FALSE(QQ_MGR->IsComplete());
    QQ_MGR->OnLevelWon(LevelAt(index), 3);
    EXPECT_EQ(QQ_MGR->GetAnimationInIndex(), index);
  }
  EXPECT_TRUE(QQ_MGR->IsComplete());
  // Winning a level again after the end pays no second prize: 50 gold and 10 make 60.
  QQ_MGR->OnLevelWon(LevelAt(2), 3);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 60);
}

TEST_F(QuickQuest, EndsAfterADay) {
  // The level is read while the quest runs, to be tried again once the time is up.
  const int level = LevelAt(0);
  EXPECT_FALSE(QQ_MGR->ResetIfAppropriate());
  SetDeviceTime(DeviceTime() + 24 * 3600);
  EXPECT_EQ(QQ_MGR->GetTimeRemainingAsString(), "00:00:00");
  EXPECT_EQ(QQ_MGR->StarToWin(level), 0);
  QQ_MGR->OnLevelWon(level, 3);
  EXPECT_FALSE(QQ_MGR->IsLevelCompleteForIndex(0));
  EXPECT_TRUE(QQ_MGR->ResetIfAppropriate());
  EXPECT_EQ(QQ_MGR->GetTimeRemainingAsString(), "24:00:00");
}
