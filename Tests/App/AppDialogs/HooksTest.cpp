// The hooks of dialogs whose class runs more than the usual ones, or with other data.

#include "Host/Core/Format.h"
#include "Host/Play/Outing.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

// Puts recording scripts in place of the named hooks of dialogs, or looks the hooks up, to check
// that they exist, in which order they run and what they are given. The recorders are defined
// before the dialog opens, since the first hooks run while it does.
class HooksTest : public ClickingTest {};

TEST_F(HooksTest, ASideLevelIsKnownByItsLandFirst) {
  std::string told;
  DefineScript("Preshow_StartSideLevelDialog", MakeFunction([&](Actor, int land, int number, int stars) {
                 told = Format("%d-%d: %d", {land, number, stars});
               }));
  ThePlayer().KeepResult({2, 3}, {.stars = 1});
  ShowStartDialog({2, 3});
  // The spot {2, 3} is number 2 in land 3, so the hook gets 3, then 2, then the one star kept
  // above.
  EXPECT_EQ(told, "3-2: 1");
  EXPECT_EQ(TextOf("LevelNumber"), "3-2");
}

TEST_F(HooksTest, EveryStateOfTheTipsHasItsThreeScripts) {
  for (const char* state : {"PresentRillaneGameTips", "WaitForUserResponseRillaneGameTips", "PreviousGameTip",
                            "NextGameTip", "CleanupDialogRillaneGameTips"}) {
    for (const std::string moment : {"Preshow_", "Present_", "Leave_"}) EXPECT_TRUE(HasScript(moment + state)) << state;
  }
}

TEST_F(HooksTest, TheTipsWaitForThePlayerBetweenTwoPages) {
  std::string order;
  const std::pair<const char*, const char*> hooks[] = {
      {"Preshow_WaitForUserResponseRillaneGameTips", "wait, "},
      {"Leave_WaitForUserResponseRillaneGameTips", "go on, "},
      {"Leave_NextGameTip", "next, "},
      {"Leave_CleanupDialogRillaneGameTips", "end"}};
  for (const auto& [hook, sign] : hooks) {
    DefineScript(hook, MakeFunction([&order, sign](Actor) { order += sign; }));
  }
  Open("RillaneGameTipsDialog");
  Click({"NextButton", "SkipButton"});
  // NextButton ends the first wait and leads through "next" to a second one, which SkipButton ends
  // without another "next".
  EXPECT_EQ(order, "wait, go on, next, wait, go on, end");
}
