/*
 * Plays levels with an automatic player, does something useless or out of turn, and checks which
 * help the note bubble gives. Said is the common step: it waits, then reads the bubble, and an
 * empty text means that nothing was said. Expected texts are mostly looked up by their keys. What
 * the player owns and has already seen is set before the level opens, as it decides which help
 * comes.
 */
#include <gmock/gmock.h>

#include "Host/Board/Plays.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Settings.h"
#include "Host/Widgets/Input.h"
#include "Tests/Pictures.h"
#include "Tests/Play/PlayTest.h"

using board::kSlotRow;
using testing::HasSubstr;

namespace {

class BoardHelpTest : public PlayTest {
 protected:
  // When the game has had time to answer.
  static std::string Said() {
    // Counts on across all tests in the run, so the pictures do not overwrite one another. The 10
    // makes the numbers start at 11, and silence uses none up.
    static int pictures = 0;
    Wait(4000);
    if (!NOTE_MGR().IsNoteBubbleVisible()) return "";
    SavePicture("board help " + std::to_string(++pictures + 10));
    return Find("MainText").text;
  }
  static auto Says(const char* key) { return HasSubstr(Translated(key)); }
};

}  // namespace

TEST_F(BoardHelpTest, WhoSkipsTheFirstLessonIsToldEachThingOnce) {
  const AutoPlayer player = Open(1);
  SendKey(KeyNamed("s"));
  EXPECT_THAT(Said(), Says("Tip.Spin"));
  player.Tap({0, 0});  // refused, while the lesson's slot gems still wait for the spin
  player.AwaitTurn();
  player.Click("SpinButton");
  EXPECT_THAT(Said(), Says("Help.FirstMatch"));
  player.Tap(*board::BestMove(player.Game()));
  EXPECT_EQ(Said(), "");
}

TEST_F(BoardHelpTest, SlotsAndEmptyColumnsExplainThemselves) {
  const AutoPlayer player = Open(21);
  player.PlayOne();
  const board::Cell move = *board::BestMove(player.Game());
  // The same tap is explained in two ways, one after the other.
  for (const char* text : {"Help.DontTapSlots", "FindColumnAboveReelHelp"}) {
    player.Tap({move.x, kSlotRow});
    EXPECT_THAT(Said(), Says(text));
  }
  // The checks below expect the cell at move to be empty now, so this match has to be the one that
  // BestMove found above.
  player.PlayOne();
  player.Tap({move.x, kSlotRow});
  EXPECT_THAT(Said(), Says("FindColumnAboveReelHelp_EMPTY"));
  player.Tap(move);
  EXPECT_THAT(Said(), Says("CellEmptyHelp"));
  // The second tap on the empty cell is met with silence, as that help was given just before.
  player.Tap(move);
  EXPECT_EQ(Said(), "");
}

TEST_F(BoardHelpTest, ALockedTrickTellsItsLevelAndIsKept) {
  Give("Shifter", 1);
  const AutoPlayer player = Open(11);
  player.PlayOne();
  player.Click("Trick3Container");
  EXPECT_THAT(Said(), HasSubstr("14"));
  EXPECT_FALSE(Find("TrickLauncherPanel").visible);
}

TEST_F(BoardHelpTest, AWrongPickIsExplainedAndTheTrickStaysArmed) {
  Debug_ReachLevel(25);
  for (const char* trick : {"SuperMatch", "Hammer"}) Give(trick, 1);
  // Marks the trick's use as already seen before the level is opened.
  SetSeen("UsePowerup", "SuperMatch", true);
  const AutoPlayer player = Open(24);
  player.PlayOne();
  player.Click("Trick2Container");
  EXPECT_THAT(Said(), HasSubstr("most common"));
  player.Tap({0, kSlotRow});
  EXPECT_THAT(Said(), Says("Help.PickOnBoard"));
  player.Tap({1, 3});
  EXPECT_THAT(Said(), Says("Help.PickOneColor"));
  player.Click("Trick1Container");
  EXPECT_THAT(Said(), Says("Help.OneTrick"));
  // Only this pick is a valid one. That it spends the SuperMatch shows that it stayed armed
  // through all the wrong picks.
  player.Tap({0, 0});
  player.AwaitTurn();
  EXPECT_EQ(ThePlayer().Owned("SuperMatch"), 0);
}

TEST_F(BoardHelpTest, TheSmallSpinButtonTellsThatATrickComesFirst) {
  Config().Set("EnableSmallSpinButton", true);
  Debug_ReachLevel(25);
  Give("SuperMatch", 1);
  for (const char* category : {"UsePowerup", "IntroduceTrick"}) SetSeen(category, "SuperMatch");
  const AutoPlayer player = Open(24);
  // Plays until the board offers no match, so that a spin would be the natural next move.
  do player.PlayOne();
  while (!board::Plays(player.Game()).IsEmpty());
  player.AwaitTurn();
  const int spins = player.Game().spinsTaken;
  player.Click("Trick2Container");
  Wait(1000);
  // The trick is armed, so the spin is refused and spinsTaken must not move.
  player.Click("SpinButton");
  EXPECT_THAT(Said(), Says("Help.TrickBeforeSpin"));
  EXPECT_EQ(player.Game().spinsTaken, spins);
  // A second click on the trick puts it away, after which the same button spins.
  player.Click("Trick2Container");
  player.AwaitTurn();
  player.Click("SpinButton");
  player.AwaitTurn();
  EXPECT_GT(player.Game().spinsTaken, spins);
}

TEST_F(BoardHelpTest, ALessonLeavesTheSmallSpinButtonFree) {
  Config().Set("EnableSmallSpinButton", true);
  const AutoPlayer player = Open(12);
  player.PlayOne();
  EXPECT_EQ(player.Game().spinsTaken, 1);
}

TEST_F(BoardHelpTest, WhoTapsAheadIsToldNothingOfWhatHeHasDone) {
  Debug_ReachLevel(25);
  Give("Shifter", 1);
  SetSeen("UsePowerup", "Shifter", true);
  const AutoPlayer player = Open(24);
  player.PlayOne();
  player.Click("Trick3Container");
  EXPECT_THAT(Said(), Says("Help.Shifter.From"));
  player.Tap({0, kSlotRow});
  // Both taps come within the 4000 that Said waits, so the help for the second pick has no time to
  // appear, and afterwards it is no longer needed.
  Wait(500);
  player.Tap({1, kSlotRow});
  EXPECT_EQ(Said(), "");
  EXPECT_EQ(ThePlayer().Owned("Shifter"), 0);
}

TEST_F(BoardHelpTest, HelpInTheOptionsToursTheScreenAndTheLevelGoesOn) {
  const AutoPlayer player = Open(21);
  player.Click("MenuButton");
  Wait(1000);
  Actor(CurrentScreenObject()).GetTopDialog()["HelpButton"].Call("Click");
  int stops = 0;
  // Return leads on to the next stop, and the loop ends at the first silence. Said waits anew each
  // time.
  for (; !Said().empty(); ++stops) SendKey(KeyNamed("Return"));
  EXPECT_EQ(stops, 11);
  // The level has to be playable again once the tour is over.
  EXPECT_TRUE(player.PlayOne());
}
