// The engine's stock dialogs with their host classes.

#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Game.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Settings.h"
#include "Host/Widgets/Input.h"
#include "OrvoEngine/Scripts/ActorEditorScreen.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "Tests/GameTest.h"

// Opens the dialogs on a blank screen and works them as a player would, with clicks and keys, then
// checks what they hand back or change. Page sums up the login dialog in one word, as that dialog
// changes its pages while the sign-in goes on.
class StockDialogsTest : public GameTest {
 protected:
  StockDialogsTest() {
    Define("Blank", Table{{"resource", "Screen"}, {"screenShouldPromptForPlayerChoice", true}});
    SwitchToScreen("Blank");
    screen = CurrentScreen();
  }

  Actor Open(const char* name, const std::vector<Value>& data = {}) const {
    // The cast is unchecked, so screen has to be a live handle of a real screen. The wait lets the
    // dialog settle before a test clicks; what happens within those 500 ms can't be seen through
    // this method.
    const Actor dialog(static_cast<ScreenObject&>(screen.object()).StartDialog(name, name, false, data));
    Wait(500);
    return dialog;
  }

  // The page of the login dialog that the player sees, or "".
  std::string Page() const {
    const Actor dialog = screen.GetTopDialog("LoginProgressDialog");
    // A dialog that has stopped may still exist for a while, but the player is done with it, so it
    // counts as none.
    if (!dialog || dialog.Call("IsStopped")) return "";
    for (const Actor& child : dialog.children()) {
      const std::string name = ToText(child.name);
      // The five characters of page_ are cut off: page_loginFailed gives loginFailed. A dialog
      // without a visible page gives "none", which keeps it apart from no dialog at all.
      if (name.starts_with("page_") && child.visible) return name.substr(5);
    }
    return "none";
  }

  Actor screen;
};

TEST_F(StockDialogsTest, TheInboxTellsWhichMessagesWereTicked) {
  const Value rows =
      List{Table{{"title", "Ada"}}, Table{{"title", "Bruno"}, {"checked", true}}, Table{{"title", "Carla"}}};
  for (const char* name : {"MessagesDialog", "PlayerSelectorDialog"}) {
    SCOPED_TRACE(name);
    std::string accepted;
    // Gets the ticked rows as places counted from 1. Bruno comes ticked and the click adds Ada,
    // hence {1, 2}.
    const Value accept = MakeFunction([&](Value ticked) { accepted += Literal(ticked); });
    const Actor dialog = Open(name, {rows, accept});
    std::vector<Actor> boxes;
    for (const Actor& row : dialog.FindChild("ScrollableArea")["scrollableBackground"].children()) {
      boxes.push_back(row["checkBox"]);
    }
    // Ends the test here if rows are missing, since boxes[0] would then reach outside the vector.
    ASSERT_EQ(boxes.size(), 3u);
    boxes[0].Call("Click");
    SendKey(KeyNamed("Return"));  // the first button of the two with this key
    EXPECT_EQ(accepted, "{1, 2}");
    EXPECT_TRUE(dialog.Call("IsStopped"));

    // The answer of this second dialog is appended to the first one's, so an answer given twice
    // would show as well.
    Open(name, {rows, accept})["CheckAllButton"].Call("Click");
    screen.GetTopDialog(name)["AcceptButton"].Call("Click");
    EXPECT_EQ(accepted, "{1, 2}{1, 2, 3}");
    Wait(500);
  }
}

TEST_F(StockDialogsTest, PagesTurnAndEnd) {
  const auto page = [](const char* text) -> Value { return Table{{"resource", "Label"}, {"text", text}}; };
  Define("Paged", Table{{"resource", "CreditsDialog"}, {"pages", List{page("one"), page("two")}}});
  const Actor dialog = Open("Paged");
  // Reads the page through the dialog each time, as turning may put another actor in its place.
  const auto shown = [&]() -> std::string { return dialog["pageContent"]["page"].text; };
  EXPECT_EQ(shown(), "one");
  EXPECT_FALSE(dialog["PrevButton"].active);
  dialog["NextButton"].Call("Click");
  EXPECT_EQ(shown(), "two");
  // The last page is the end: Next doesn't wrap around to the first.
  dialog["NextButton"].Call("Click");
  EXPECT_EQ(shown(), "two");
  dialog["PrevButton"].Call("Click");
  EXPECT_EQ(shown(), "one");
}

TEST_F(StockDialogsTest, TheLoginDialogFollowsTheSignIn) {
  RaveConnect();
  EXPECT_EQ(Page(), "authenticating");
  EXPECT_TRUE(screen.GetTopDialog("LoginProgressDialog"));
  Wait(1000);
  EXPECT_EQ(Page(), "");  // the account went to the player in play

  RaveConnect();  // signs out
  // The setting decides how the sign-in ends: Fail leads to the failure page, and Other, further
  // down, to an account that isn't the player's.
  Config().Set("StandIn_SignIn", "Fail");
  RaveConnect();
  Wait(1000);
  EXPECT_EQ(Page(), "loginFailed");
  screen.GetTopDialog("LoginProgressDialog").FindChild("FailedLoginOkayButton").Call("Click");
  Wait(100);
  EXPECT_FALSE(screen.GetTopDialog("LoginProgressDialog"));

  Config().Set("StandIn_SignIn", "Other");
  // The name contains a placeholder on purpose. Were the filled text searched again, the old
  // player's name could turn up inside the new one's.
  signInService.otherAccount.name = "Zoe ${OldPlayer}";
  RaveConnect();
  Wait(1000);
  ASSERT_EQ(Page(), "playerChoice");
  const Actor page = screen.GetTopDialog("LoginProgressDialog")["page_playerChoice"];
  const std::string text = page["DescLabel"].text;
  // A name is only a name.
  EXPECT_NE(text.find("Another player (\"Zoe ${OldPlayer}\") is connected now"), std::string::npos) << text;
  EXPECT_EQ(std::string(page["SwitchPlayersNowButton"].text), "Switch To New Player");
  EXPECT_FALSE(page["LoginButton"].visible);
  page["SwitchPlayersNowButton"].Call("Click");
  EXPECT_EQ(AccountOfPlayer(), "other");
}

TEST_F(StockDialogsTest, ALoginThatEndsWithinATickIsNeverSeen) {
  const Actor dialog = screen.StartDialog("LoginProgressDialog");
  EXPECT_FALSE(dialog.visible);
  // Closed in the same tick in which it was started. A dialog that showed itself at once would
  // flash up here.
  dialog.Call("Close");
  EXPECT_FALSE(dialog.visible);
  Wait(TICK_INTERVAL);
  EXPECT_FALSE(dialog);
}

TEST_F(StockDialogsTest, WhoLogsOutOfAnotherAccountMayGoOnAsALocalPlayer) {
  // The player is tied to an account before anyone signs in. The sign-in then brings a different
  // one, and the choice is put to the player instead of being settled silently.
  ThePlayer().Set("RemotePlayerID", "mine");
  RaveConnect();
  Wait(1000);
  const Actor page = screen.GetTopDialog("LoginProgressDialog")["page_playerChoice"];
  // Logging out doesn't close the page but changes what it offers. Nobody is signed in now, so the
  // switch leads to a local player and leaves the account empty.
  page["LogoutButton"].Call("Click");
  EXPECT_EQ(Page(), "playerChoice");
  EXPECT_TRUE(page["LoginButton"].visible);
  EXPECT_EQ(std::string(page["SwitchPlayersNowButton"].text), "Switch To Local Player");
  page["SwitchPlayersNowButton"].Call("Click");
  EXPECT_EQ(AccountOfPlayer(), "");
}

TEST_F(StockDialogsTest, PlaceholdersGiveNamesOrVanish) {
  const auto fill = [](const char* text) -> std::string {
    // The label carries a text for needsLogin only. Where that state doesn't hold, as before the
    // player has a remote id, it ends up empty.
    const Actor label = CreateInstance(Table{{"resource", "Label"}, {"text_needsLogin", text}});
    FindGlobal("LoginProgressText_UpdateAppearance").Call({label});
    return label.text;
  };
  const Player player = ThePlayer();
  EXPECT_EQ(fill("The ids are the same."), "");
  player.Set("RemotePlayerID", "mine");
  // The three closed placeholders vanish, while the open ${ at the end stays as it is.
  EXPECT_EQ(fill("a${OldPlayer}b${NewPlayer}c${Other}d${"), "abcd${");
  const Value name = player.Get("Name");
  player.Set("Name", "100%s");
  // A filled placeholder brings its own space in front, so the sentence has no gap where one
  // vanishes. The %s in the name isn't taken for a format.
  EXPECT_EQ(fill("You${OldPlayer} go on${AsOldPlayer}"), "You (\"100%s\") go on as \"100%s\"");
  player.Set("Name", name);
}

TEST_F(StockDialogsTest, ThePreviewShowsAnyPageAndText) {
  // Returns the text as a string of its own, which matters where two previews are compared: the
  // second may replace the actor that the first one read.
  const auto preview = [](const std::string& arguments) -> std::string {
    RunConsoleLine("call EditLoginProgress " + arguments);
    return Editing()["page_playerChoice"]["DescLabel"].text;
  };
  EXPECT_NE(preview("playerChoice needsLogout").find("(\"Fake Player\")"), std::string::npos);
  EXPECT_TRUE(Editing().FindVisibleChild("LogoutButton"));
  // The prefix text_ may be left out.
  EXPECT_EQ(preview("playerChoice text_needsLogin"), preview("playerChoice needsLogin"));
  EXPECT_TRUE(Editing().FindVisibleChild("LoginButton"));
  EXPECT_EQ(preview("playerChoice other"), "");
  // No page has this name. The preview still runs, but it shows no text, and the log says why.
  preview("other");
  EXPECT_FALSE(Editing().FindVisibleChild("DescLabel"));
  EXPECT_NE(Log().find("Can't find a page named, 'other'"), std::string::npos);
  EXPECT_THROW(preview("5"), Error);
  Edit();
  EditStop();
}

TEST_F(StockDialogsTest, TheQuitDialogPromisesOnlyWhatIsTrue) {
  for (const bool saves : {true, false}) {
    const Actor dialog = Open("AreYouSureQuitDialog", {saves});
    EXPECT_EQ(dialog["saveLabel"].visible, saves);
    EXPECT_EQ(dialog["noSaveLabel"].visible, !saves);
    // The key n declines: the dialog goes and the game stays. Without it the first round's dialog
    // would still be open in the second.
    SendKey(KeyNamed("n"));
    Wait(500);
    EXPECT_FALSE(dialog);
    EXPECT_FALSE(IsQuitting());
  }
}
