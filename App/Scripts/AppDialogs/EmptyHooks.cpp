// Scripts that do nothing, since the game's classes do what there is to do at these moments. Those of screens and
// dialogs run all the same, so that who wants more there defines them anew. The others are there for callers.

#include "Host/Script/ScriptObject.h"
#include "Host/System/Module.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kHooks[] = {
    // The menu, the map and the play screen
    "AnimateMove", "ChallengeReady", "GateTapped", "Leave_GameScreen", "Present_Begin_EndGame_BurstGems_Secondary",
    "Present_GameOverAnimation", "Present_GameScreen", "Present_MapScreen", "Preshow_FinishGameIntroIntro",
    "Preshow_ShowProgressAnimation", "RemoveLockedGiftAnimation", "SlideOff_SpinAgainButton", "TrickClicked",
    "TrickUnClicked",

    // Dialogs
    "Present_AreYouSureQuitDialog_Android", "Preshow_AreYouSureQuitDialog_Android",
    "Present_AskFriendsDialog", "Preshow_AskFriendsDialog",
    "Present_AskFriendsDialog_levels", "Preshow_AskFriendsDialog_levels",
    "Present_GetMoreLivesDialog", "Preshow_GetMoreLivesDialog",
    "Present_LoginPromptDialog", "Preshow_LoginPromptDialog",
    "Present_MoreLivesNowDialog", "Preshow_MoreLivesNowDialog",
    "Present_NoMoreLivesDialog", "Preshow_NoMoreLivesDialog",
    "Present_NotificationsDialog", "Preshow_NotificationsDialog",
    "Present_RateLevelDialog", "Preshow_RateLevelDialog",
    "Present_ThanksForConnectingDialog", "Preshow_ThanksForConnectingDialog",
    "Present_UnlockMoreLevelsDialog", "Preshow_UnlockMoreLevelsDialog", "Update_UnlockMoreLevelsDialog",
    "Present_UnlockNowDialog", "Preshow_UnlockNowDialog",
    "Present_WelcomeToDailyChallengeDialog", "Preshow_WelcomeToDailyChallengeDialog",
    "Present_WelcomeToStarCardRankDialog", "Preshow_WelcomeToStarCardRankDialog",
    "Preshow_GoldDialog", "Preshow_JumpDialog", "Preshow_PennlowGoldGiftDialog", "Preshow_ShopDialog",
    "Preshow_StreakDialog", "Preshow_ThanksForBuyingDialog",

    // The states of the game tips, but for what shows a page
    "Present_PresentRillaneGameTips", "Leave_PresentRillaneGameTips",
    "Preshow_WaitForUserResponseRillaneGameTips", "Present_WaitForUserResponseRillaneGameTips",
    "Leave_WaitForUserResponseRillaneGameTips",
    "Present_PreviousGameTip", "Leave_PreviousGameTip",
    "Present_NextGameTip", "Leave_NextGameTip",
    "Preshow_CleanupDialogRillaneGameTips", "Present_CleanupDialogRillaneGameTips",
    "Leave_CleanupDialogRillaneGameTips",
};

}  // namespace

ON_LOAD {
  for (const char* hook : kHooks) DefineScript(hook, MakeFunction([] {}));
  for (const std::string hook : {"Preshow_", "Present_"}) {
    DefineScript(hook + "LoginRepromptDialog", hook + "LoginPromptDialog");
  }
}
