// The dialogs that the menu leads to, by the clicks of a player.

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

namespace {

using testing::HasSubstr;

// Puts the menu screen up and gives it half a second, so that the first Click of a test can name a
// button of the menu. The tests then walk through dialogs by button names and read the result from
// the top dialog, the player's goods, the account or a saved file; those that call ShowDialog open
// their dialog above the menu.
class OptionsTest : public ClickingTest {
 protected:
  OptionsTest() {
    SwitchToScreen("MenuScreen");
    Wait(500);
  }
};

}  // namespace

TEST_F(OptionsTest, EachButtonLeadsWhereItSays) {
  const std::pair<const char*, const char*> ways[] = {
      {"CreditsButton", "CreditsDialog"},
      {"SupportButton", "TechSupportDialog"},
      {"PrivacyPolicyButton", "StandInDialog"},
      {"TermsOfServiceButton", "StandInDialog"},
      {"HelpButton", ""},  // the options make way for the tour
      {"MenuButton", ""}};
  for (const auto& [button, dialog] : ways) {
    // Entered anew for each pair, so that what the last button opened does not stand over
    // OptionsButton.
    SwitchToScreen("MenuScreen");
    Click({"OptionsButton", button});
    EXPECT_EQ(TopName(), dialog) << button;
  }
}

TEST_F(OptionsTest, VolumesAndHintsAreKept) {
  Click({"OptionsButton", "MusicVolumeScrollbar", "AllowHintsCheckBox", "CancelButton"});
  // The dialog was left by CancelButton, yet both changes are expected in the file: here Cancel
  // closes and takes nothing back.
  EXPECT_THAT(*ReadDataFile("settings.cfg"), HasSubstr("music_volume = 50"));
  EXPECT_THAT(*ReadDataFile("settings.cfg"), HasSubstr("showHint = false"));
}

TEST_F(OptionsTest, OnlyTheResetButtonResets) {
  // Asks for the player at each call, so the count after the reset is that of whoever is the
  // player then.
  const auto hammers = [] { return ThePlayer().Owned("Hammer"); };
  Trade({.gives = {{"Hammer", 2}}});
  AllowDebugUI(false);
  Click({"OptionsButton"});
  AllowDebugUI(true);
  Top()["ToggleUIButton"].visible = false;
  Click({"ClearPlayerButton", "CancelButton"});
  EXPECT_EQ(hammers(), 2);
  Click({"ClearPlayerButton", "YesButton"});
  EXPECT_EQ(hammers(), 0);
  EXPECT_EQ(TopName(), "");
}

TEST_F(OptionsTest, ANewPlayerTakesOverTheAccountAndItsGold) {
  SignIn();
  Wait(1000);
  const std::string account = AccountOfPlayer();
  ShowDialog("ConfirmPlayerDeletionDialog");
  Wait(1000);
  Click({"YesButton"});
  EXPECT_EQ(AccountOfPlayer(), account);
  EXPECT_EQ(Owned("Gold"), 70);
}

TEST_F(OptionsTest, DeletingTheAccountAsksTwiceAndKeepsTheProgress) {
  Click({"OptionsButton"});
  EXPECT_FALSE(Seen("DeleteAccountButton")) << "there is no account yet";
  Click({"facebookConnectButton", "DeleteAccountButton"});
  EXPECT_EQ(TopName(), "AccountDeleteConfirmPanel");
  // The second question has a button of the same name. The first yes must leave the player signed
  // in; the second signs him out but leaves his gold.
  Click({"YesDeleteButton"});
  EXPECT_TRUE(IsSignedIn());
  Click({"YesDeleteButton"});
  EXPECT_EQ(TopName(), "AccountDeleteTakeSomeTimePanel");
  EXPECT_FALSE(IsSignedIn());
  EXPECT_EQ(AccountOfPlayer(), "");
  EXPECT_EQ(ThePlayer().Owned("Gold"), 70);
}

TEST_F(OptionsTest, DiagnosticsGoIntoAFileWithoutTheAccount) {
  Click({"OptionsButton", "facebookConnectButton", "SupportButton", "SendDataButton", "SendInfoButtonA"});
  // The label's text is the name of the saved file. If there is none, the check for the level
  // fails, so the check for what must be absent cannot pass alone.
  const std::string saved = ReadDataFile(Top().FindVisibleChild("UploadIDLabel").text).value_or("");
  EXPECT_THAT(saved, HasSubstr("level: 1"));
  EXPECT_THAT(saved, testing::Not(HasSubstr("local")));
}

TEST_F(OptionsTest, SharingLeadsToAnInvitation) {
  CurrentScreenObject()->Call("ShowShareSequence", {});
  Wait(1000);
  Click({"limitedShareButton", "AddFriendButton", "ConnectButton", "InviteFriendsButton", "CheckAllButton",
         "AcceptButton"});
  EXPECT_THAT(std::string(Top()["text"].text), HasSubstr("made-up"));
}

TEST_F(OptionsTest, ANameIsKeptUnlessItIsBlankAndHasSixteenLettersAtMost) {
  // What is typed and what is then shown. Blank names come first, while the name is still Player.
  // The last has 18 letters and keeps 16, which are 48 bytes in UTF-8, so letters are counted and
  // not bytes.
  const std::pair<const char*, const char*> names[] = {
      {"   ", "Player"},
      {"\u200B\u3164", "Player"},  // invisible letters
      {" Дарья ", "Дарья"},
      {"山田太郎山田太郎山田太郎山田太郎山田", "山田太郎山田太郎山田太郎山田太郎"}};
  ShowDialog("PlayerDialog");
  Wait(1000);
  for (const auto& [typed, kept] : names) {
    Click({"EditButton"});
    Top()["enterName"].text = "";
    SendText(typed);
    Click({"OkayButton"});
    EXPECT_EQ(std::string(Top()["playerName"].text), kept);
  }
}

TEST_F(OptionsTest, TipsStayWithinTheirSet) {
  // 99 is past the end and lands on the last tip: one step back gives index 12. Going forward
  // again must also clear the ten pictures of tip 12.
  ShowDialog("RillaneGameTipsDialog", {"gameTips", 99});
  Wait(1000);
  EXPECT_FALSE(Top()["NextButton"].visible);
  Click({"PreviousButton"});
  EXPECT_EQ(Top()["index"].Integer(), 12);
  EXPECT_EQ(Top()["ImageHolder"].children().size(), 10u);
  Click({"NextButton"});
  EXPECT_EQ(Top()["ImageHolder"].children().size(), 0u);

  ShowDialog("RillaneGameTipsDialog", {"noSuchTips"});
  Wait(1000);
  Click({"SkipButton", "SkipButton"});
  EXPECT_EQ(TopName(), "");
  ExpectFault("noSuchTips");
}

TEST_F(OptionsTest, AnOffersButtonComesWithItsDialogAndOpensNoSecond) {
  const Actor screen = CurrentScreenObject()->Root();
  screen["pack"] = Resource("WelcomePackButton");
  Wait(1000);
  EXPECT_FALSE(screen["pack"].visible);
  // Without these seven results the pack is not due and its button stays hidden.
  for (int level = 1; level < 8; ++level) ThePlayer().KeepResult({level}, {1, 100});
  welcomePack.StartIfDue();
  Wait(1000);
  EXPECT_TRUE(screen["pack"].visible);
  EXPECT_EQ(TopName(), "WelcomePackDialog");
  EXPECT_EQ(CurrentScreenObject()->Dialogs().size(), 1u);
}
