/*
 * Plays the quest of three levels through the functions of QuickQuest: Renew starts one, CountGame
 * marks its levels as won, and Levels and TimeLeft show its state. The fixture leaves three levels
 * short of stars, so the choice is known. A quest lasts 20 hours, and a finished one stays until
 * the map has told of it.
 */
#include "Host/Managers/Events/QuickQuest.h"

#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/GameTest.h"

namespace {

// A player who has three stars in the first twenty levels, but for one star in 4, 9 and 15.
class QuickQuestTest : public GameTest {
 protected:
  QuickQuestTest() {
    EXPECT_FALSE(QuickQuest::Renew());
    Debug_ReachLevel(21);
    for (int level = 1; level <= 20; ++level) {
      if (level != 4 && level != 9 && level != 15) ThePlayer().KeepResult({level}, {3, 100});
    }
    EXPECT_TRUE(QuickQuest::Renew());
  }

  // The index isn't checked here, so the first test asserts that there are three levels before it
  // uses them.
  static int LevelAt(int index) { return QuickQuest::Levels()[index].number; }
};

}  // namespace

TEST_F(QuickQuestTest, IsWonWithANewStarInEachOfItsLevels) {
  ASSERT_EQ(std::ssize(QuickQuest::Levels()), 3);
  EXPECT_EQ((std::vector{LevelAt(0), LevelAt(1), LevelAt(2)}), (std::vector{4, 9, 15}));
  EXPECT_EQ(QuickQuest::StarToWin({LevelAt(0)}), 2);
  // One star is what the player already has, and the quest asks for the second.
  QuickQuest::CountGame({LevelAt(0)}, 1);
  EXPECT_FALSE(QuickQuest::Levels()[0].isWon);
  for (int index = 0; index < 3; ++index) {
    EXPECT_FALSE(QuickQuest::IsComplete());
    QuickQuest::CountGame({LevelAt(index)}, 3);
    EXPECT_EQ(QuickQuest::LevelToShow(), index);
  }
  EXPECT_TRUE(QuickQuest::IsComplete());
  // The third level is won once more, and the prize of 10 gold is still paid once.
  QuickQuest::CountGame({LevelAt(2)}, 3);
  EXPECT_EQ(ThePlayer().Owned("Gold"), 60);
  SetDeviceTime(DeviceTime() + 20 * 3600);
  EXPECT_FALSE(QuickQuest::Renew()) << "the map has not told of it yet";
}

TEST_F(QuickQuestTest, EndsEarlyEnoughForANewOneEachDay) {
  const int level = LevelAt(0);
  EXPECT_FALSE(QuickQuest::Renew());
  // 20 hours instead of 24 let a player who comes at the same time each day find a new quest.
  SetDeviceTime(DeviceTime() + 20 * 3600);
  EXPECT_EQ(LongCountdown(QuickQuest::TimeLeft()), "00:00:00");
  // No star is on offer any more, yet the game counted next is still accepted.
  EXPECT_EQ(QuickQuest::StarToWin({level}), 0);
  QuickQuest::CountGame({level}, 3);  // begun in time
  EXPECT_TRUE(QuickQuest::Levels()[0].isWon);
  // One level of three is won, so there is no finished quest to tell of and the next may start.
  EXPECT_TRUE(QuickQuest::Renew());
  EXPECT_EQ(LongCountdown(QuickQuest::TimeLeft()), "20:00:00");
}
