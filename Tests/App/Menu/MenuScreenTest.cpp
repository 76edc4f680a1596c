/*
 * Tries the main menu: its signs and buttons, the pictures it takes from land, season, language
 * and costume, and the scripts that keep it moving. The constructor shows the menu, and tests that
 * change something the menu reads while it is built show it again, while others refresh it or wait
 * for it to follow by itself. Sign-in and sharing are states shared with the rest of the program,
 * so the destructor puts them back. Several tests repeat a call on purpose, to find scripts or
 * badges that pile up.
 */
#include <map>
#include <set>

#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Services/Social.h"
#include "Host/System/Settings.h"
#include "Tests/App/AppDialogs/ClickingTest.h"
#include "Tests/App/InLanguage.h"

class MenuScreenTest : public ClickingTest {
 protected:
  MenuScreenTest() { Show(); }
  ~MenuScreenTest() override {
    Sharing() = {};
    for (const char* level : {"Base", "PlayerChoice"}) DebugUnsetAuth(level);
  }

  static void Show() {
    SwitchToScreen("MenuScreen");
    Wait(100);
  }
  static std::string ImageOf(const char* name) { return Value(Find(name).image).String(); }

  static void SetSignIn(const char* status) {
    // Both levels always get the same status, so the menu never sees them disagree.
    for (const char* level : {"Base", "PlayerChoice"}) DebugSetAuth(level, status);
  }

  static void Refresh(int land) {
    CurrentScreenObject()->Refresh({12, land});
    Wait(100);
  }

  static int CountActors(const Actor& actor) {
    // The actor counts itself, so one without children gives 1.
    int count = 1;
    for (const Actor& child : actor.children()) count += CountActors(child);
    return count;
  }
};

TEST_F(MenuScreenTest, AnHourOfIdlingLeavesNothingBehind) {
  Wait(60'000);  // by then every sparkler has its sparkle
  // The figures are taken only after the first minute, when the menu has all it needs. Any growth
  // in the hour after that is a leak.
  const int actors = CountActors(CurrentScreenObject()), scripts = ScriptObject::CountAlive();
  Wait(3'600'000);
  EXPECT_EQ(CountActors(CurrentScreenObject()), actors);
  EXPECT_EQ(ScriptObject::CountAlive(), scripts);
}

TEST_F(MenuScreenTest, EveryButtonAnswersAndTheMenuComesBack) {
  for (const char* name : {"OptionsButton", "HelpButton", "shareButton", "playQuestButton"}) {
    ASSERT_TRUE(Find(name).IsGloballyVisible()) << name;
    Find(name).Call("Click");
    Wait(1000);
    // The screen is looked up after the click, since the click may have changed it.
    ScreenObject& screen = *CurrentScreenObject();
    // An answer is a dialog, a note bubble or another screen, whichever the button has.
    EXPECT_TRUE(screen.TopDialog() || NOTE_MGR().IsNoteBubbleVisible() || screen.name != "MenuScreen") << name;
    if (screen.name != "MenuScreen") Show();
    else screen.StopDialog(screen.TopDialog());
    Wait(1000);
    // The current screen is asked for anew, because Show may have replaced the one above.
    EXPECT_FALSE(CurrentScreenObject()->TopDialog()) << name;
    EXPECT_FALSE(Find("loadingLayer").visible) << name;
  }
}

TEST_F(MenuScreenTest, ACustomGameLeavesTheProgressAlone) {
  CONFIG::Store("enable_all_game_types", true);
  // The menu is built again so that it takes the setting into account.
  Show();
  ASSERT_TRUE(Find("playOtherGamesButton").visible);
  Find("playOtherGamesButton").Call("Click");
  Wait(1000);
  EXPECT_TRUE(Find("AllGameViews"));
  // Level 0 is no level of the path, so a result there can't count as progress.
  EXPECT_EQ(CurrentLevel().number, 0);
}

TEST_F(MenuScreenTest, OnlyTheWayToTheMapShowsTheLoadingSign) {
  // Leaving this way is the counterpart: it must not show the sign.
  CurrentScreenObject()->Leave("DoQuit");
  EXPECT_FALSE(Find("loadingLayer").visible);
  Show();
  Find("playQuestButton").Call("Click");
  bool wasShown = false;
  // The sign may be up for a short time only, so it is looked for in each of the first ticks and
  // not once at the end.
  for (int tick = 0; tick < 4 && !wasShown; ++tick, Wait(32)) wasShown = Find("loadingLayer").visible;
  EXPECT_TRUE(wasShown);
}

TEST_F(MenuScreenTest, TheRatingSignShowsWhileItIsSwitchedOnAndThePlayerHasNotRated) {
  ClearThePlayer();
  const Actor sign = Find("PLWRatingButton");
  // Only a real true shows the sign. The text "perhaps" hides it again, and the last true brings
  // it back for the click. The menu is not rebuilt in between, so the sign has to follow the
  // setting by itself.
  for (const Value& setting : {Value(false), Value(true), Value("perhaps"), Value(true)}) {
    CONFIG::Store("RateButton_Enabled", setting);
    EXPECT_EQ(sign.visible, setting == true) << Literal(setting);
  }
  // The setting is still true here, so it is the click that takes the sign away.
  sign.Call("Click");
  Wait(1000);
  EXPECT_FALSE(sign.visible);
}

TEST_F(MenuScreenTest, LowerSignsCloseTheGapsOfHiddenOnes) {
  // The key is the number of hidden signs. One hidden sign comes about in two ways, without
  // sharing or signed in, and both must put awardsButton at the same height.
  std::map<int, std::set<double>> placesByHiddenSigns;
  for (const bool canShare : {true, false}) {
    for (const bool isSignedIn : {false, true}) {
      Sharing().isAvailable = canShare;
      SetSignIn(isSignedIn ? "Ready" : "NotReady");
      Show();
      EXPECT_EQ(Find("shareButton").visible, canShare);
      EXPECT_EQ(Find("facebookConnectButton").visible, !isSignedIn);
      placesByHiddenSigns[!canShare + isSignedIn].insert(Find("awardsButton").position.y);
    }
  }
  for (const auto& [hidden, places] : placesByHiddenSigns) EXPECT_EQ(places.size(), 1) << hidden;
  // A smaller y is further up: each hidden sign lets the ones below move up.
  EXPECT_GT(*placesByHiddenSigns[0].begin(), *placesByHiddenSigns[1].begin());
  EXPECT_GT(*placesByHiddenSigns[1].begin(), *placesByHiddenSigns[2].begin());
}

TEST_F(MenuScreenTest, ThePlaySignWaitsWhileThePlayerSignsIn) {
  const Actor play = Find("playQuestButton");
  SetSignIn("Authenticating");
  EXPECT_FALSE(play.active);
  EXPECT_EQ(ImageOf("playQuestButton"), "PlayButton_EN_disabled.png");
  EXPECT_FALSE(play.HasTaggedScript("WiggleLoop"));
  // The status changes several times so that a wiggle started at each change, and not just once,
  // would be counted below.
  for (const char* status : {"NotReady", "Ready", "NotReady"}) SetSignIn(status);
  Wait(100);
  EXPECT_TRUE(play.active);
  EXPECT_EQ(ImageOf("playQuestButton"), "PlayButton_EN.png");
  EXPECT_EQ(play.GetTaggedScriptCount("WiggleLoop"), 1);
}

TEST_F(MenuScreenTest, WithAnotherPlayersAccountAnotherCardIsPlayedAlsoAfterTheNextStart) {
  // The card on the device belongs to the account "local" and has 3 stars in level 1, by which it
  // is recognised at the end.
  ThePlayer().Set("RemotePlayerID", "local");
  ThePlayer().KeepResult({1}, {3, 1000});
  // The setting decides whose account the sign-in yields: "Other" another player's, "Yes" the
  // first one's.
  Config().Set("StandIn_SignIn", "Other");
  Click({"facebookConnectButton", "SwitchPlayersNowButton"});
  // Saving and loading stand for the next start of the app. The other card must still be the one
  // in use.
  SavePlayers();
  LoadPlayers();
  EXPECT_EQ(AccountOfPlayer(), "other");
  EXPECT_EQ(ThePlayer().StarsOfLevel(1), 0);
  SignOut();
  Config().Set("StandIn_SignIn", "Yes");
  Click({"facebookConnectButton", "SwitchPlayersNowButton"});
  EXPECT_EQ(ThePlayer().StarsOfLevel(1), 3);
}

TEST_F(MenuScreenTest, LooksFollowLandSeasonAndCostume) {
  // Each setting changes only its own part: HolidayMenu the sky, XmasAssets the body and the post,
  // DedizoCostume the body. Land 65 borrows the sky of land 43, and land 0 looks like land 1.
  const struct {
    int land;
    const char *setting, *value;
    const char *sky, *body, *post;
  } cases[] = {
      {1, "", "", "Bkg_sky.jpg", "Dedizo_Animate_Menu_BODY.png", "sign_post.png"},
      {51, "", "", "Land5_Jungle_Menu.jpg", "Rad_Azuvizurev.png", "sign_post.png"},
      {65, "", "", "Land43_Menu.jpg", "Dedizo_Animate_Menu_BODY.png", "sign_post.png"},
      {0, "", "", "Bkg_sky.jpg", "Dedizo_Animate_Menu_BODY.png", "sign_post.png"},
      {12, "HolidayMenu", "Christmas", "Christmas_BK.jpg", "Dedizo_Animate_Menu_BODY.png", "sign_post.png"},
      {12, "XmasAssets", "yes", "Land12_Menu.jpg", "Dedizo_Animate_Menu_BODY_Xmas.png", "Rillane_Sign_Post_xmas.png"},
      {25, "", "", "Land25_Menu.jpg", "Dedizo_Space_small_Body.png", "sign_post.png"},
      {34, "DedizoCostume", "Frankenstein", "Land34_Menu.jpg", "Dedizo_Halloween_Frank_Body.png", "sign_post.png"},
  };
  for (const auto& expected : cases) {
    if (*expected.setting) Config().Set(expected.setting, expected.value);
    Refresh(expected.land);
    EXPECT_EQ(ImageOf("Bkg_sky"), expected.sky);
    EXPECT_EQ(ImageOf("Character_GemHold"), expected.body);
    EXPECT_EQ(ImageOf("Signpost"), expected.post);
    // The setting is cleared again so that it doesn't colour the next row.
    if (*expected.setting) Config().Set(expected.setting, {});
  }
}

TEST_F(MenuScreenTest, TheCampaignLookWinsOverSanta) {
  Config().Set("DedizoCostume", "Santa");
  Config().Set("ZIZAAssets", true);
  Refresh(1);
  EXPECT_EQ(ImageOf("Character_GemHold"), "Dedizo_BreastCancer_Body.png");
  EXPECT_EQ(ImageOf("rightArm"), "Dedizo_BreastCancer_RightArm.png");
  EXPECT_FALSE(Find("eyeLids").HasTaggedScript("Blink"));
}

TEST_F(MenuScreenTest, RefreshingAddsNoBlinkAndTheOtherFigureStandsStill) {
  // Each land comes twice in a row, since a doubled script would show only at a repeated refresh.
  for (const int land : {1, 1, 51, 51}) {
    Refresh(land);
    EXPECT_EQ(Find("eyeLids").GetTaggedScriptCount("Blink"), 1);
    EXPECT_EQ(Find("Character_GemHold").HasTaggedScript("Groove"), land == 1);
  }
}

TEST_F(MenuScreenTest, OtherLanguagesGetBlankSigns) {
  for (const auto& [language, banner] :
       {std::pair{"de", "Menu_Banner_blank.png"}, {"ja", "JA_Menu_Banner_blank.png"}}) {
    // The language holds until the end of the round, and the menu must be shown within it to get
    // its texts and pictures.
    const InLanguage in(language);
    Show();
    EXPECT_EQ(ImageOf("Sign"), banner);
    EXPECT_EQ(ImageOf("playQuestButton"), "PlayButton_blank.png");
    EXPECT_NE(std::string(Find("playQuestButton").text), "");
  }
}

TEST_F(MenuScreenTest, TheMascotRocksThreeDegreesToEitherSide) {
  double least = 0, most = 0;
  // The 300 ticks make 9.6 seconds, enough for the swing to reach both ends.
  for (int tick = 0; tick < 300; ++tick) {
    Wait(32);
    const double degrees = Angle(Find("Character_GemHold").rotationAngle).degrees;
    least = std::min(least, degrees);
    most = std::max(most, degrees);
  }
  EXPECT_NEAR(least, -3, 0.01);
  EXPECT_NEAR(most, 3, 0.01);
}

TEST_F(MenuScreenTest, ABadgeComesOnceAndEntersOnlyWhereItIsSeen) {
  const Actor item = Find("HelpButton");
  item["newOffset"] = Point{4, 5};
  for (const bool isShown : {false, true}) {
    item.visible = isShown;
    const size_t children = item.children().size();
    // The second call must find the badge there and add no other.
    for (int i = 0; i < 2; ++i) FindGlobal("MarkAsNew").Call({item});
    ASSERT_EQ(item.children().size(), children + 1);
    const Actor badge = item["NewMarker"];
    EXPECT_EQ(badge.alignmentOffset, (Point{4, 5}));
    badge.RunScript("NewMarkerScript");
    Wait(1000);
    // The entrance runs in both cases, but on a hidden item the badge has to stay hidden.
    EXPECT_EQ(badge.visible, isShown);
    EXPECT_EQ(badge.extraScale, (Point{1, 1}));
    for (int i = 0; i < 2; ++i) FindGlobal("MarkAsOld").Call({item});
    EXPECT_EQ(item.children().size(), children);
  }
}

TEST_F(MenuScreenTest, TheChallengesBarFillsAndItsTickMarkComesBack) {
  const Actor screen = CurrentScreenObject();
  screen.RunScript("UpdateChallenge");
  // After 10 ticks the bar is about half full, 17 of 34, and after 11 more it is full. Until then
  // the button stays inactive.
  Wait(550 + 10 * 32);
  EXPECT_FALSE(Find("StartChallengeButton").active);
  EXPECT_NEAR(Find("ProgressBar").width, 17, 2);
  Wait(11 * 32);
  EXPECT_EQ(Find("ProgressBar").width, 34.0);
  const Actor button = Find("StartChallengeButton");
  EXPECT_TRUE(button.active);
  EXPECT_FALSE(button["Progress"].visible || button["CheckMark"].visible);
  screen.RunScript("BeatenChallenge");
  Wait(600);
  EXPECT_TRUE(button["CheckMark"].visible);
}

TEST_F(MenuScreenTest, DevelopersStepThroughAllSkies) {
  const Actor screen = CurrentScreenObject();
  const auto step = [&](const char* direction) {
    screen.RunScript(std::string("AppMenuScreen_Debug_") + direction + "Background");
    return FindGlobal("MenuScreen_backgroundIndex").Integer();
  };
  // Without an index a step back starts at the last sky, 150, and from there a step forward goes
  // round to 1.
  Globals().Set("MenuScreen_backgroundIndex", {});
  EXPECT_EQ(step("Previous"), 150);
  EXPECT_EQ(step("Next"), 1);
  EXPECT_EQ(step("Next"), 2);
  EXPECT_EQ(ImageOf("Bkg_sky"), "Rillane_Lake.jpg");
}

TEST_F(MenuScreenTest, AScoreRowGlowsOnceForThePlayerAlone) {
  const Actor row = CreateInstance("AppScoreRow"), panel = row["highlightPanel"];
  // The values are set twice, as for a row that is used again, and only one highlighter may run.
  for (int i = 0; i < 2; ++i) row.Call("SetValues", {Table{{"isCurrentPlayer", true}}});
  Wait(100);
  EXPECT_TRUE(panel.visible);
  EXPECT_EQ(panel.GetTaggedScriptCount("AppScoreRowHighlighter"), 1);
  row.Call("SetValues", {Table{{"isCurrentPlayer", false}}});
  EXPECT_FALSE(panel.visible);
  EXPECT_FALSE(panel.HasTaggedScript("AppScoreRowHighlighter"));

  const Actor score = row["gameScore"];
  // Numbers get separators even when they come as text, so "2500" becomes "2,500". Text that is no
  // number stays as it is.
  for (const auto& [value, text] :
       {std::pair<Value, const char*>{1234567, "1,234,567"}, {"12 stars", "12 stars"}, {"2500", "2,500"}}) {
    score.Call("SetValue", {value});
    EXPECT_EQ(std::string(score.text), text);
  }
}
