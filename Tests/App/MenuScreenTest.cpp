/*
 * Drives the running menu screen and checks what its actors show. The fixture opens the menu for
 * each test; the test then changes a setting, the sign-in state, the sharing or the land, lets the
 * game's clock run with Wait, and finds actors by name under the current screen. All of that state
 * is global and shared with the game, so the fixture's destructor resets it. The last test needs
 * no menu and builds a score row of its own.
 */
#include "Host/Core/Globals.h"
#include "Host/Managers/SignIn.h"
#include "Host/Managers/Social.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

class MenuScreenTest : public GameTest {
 protected:
  MenuScreenTest() { Show(); }
  // A failed ASSERT leaves a test before its own last lines, so the reset stands here, where it
  // runs in any case. A test that changes another setting has to add it to this list.
  ~MenuScreenTest() override {
    Sharing() = {};
    for (const char* level : {"Base", "PlayerChoice"}) DebugUnsetAuth(level);
    for (const char* setting : {"HolidayMenu", "XmasAssets", "ZIZAAssets", "DedizoCostume"}) Config().Set(setting, {});
  }

  static void Show() {
    SwitchToScreen("MenuScreen");
    Wait(100);
  }
  static Actor Find(const char* name) { return Actor(CurrentScreenObject()).FindChild(name); }
  static std::string ImageOf(const char* name) { return Value(Find(name).image).String(); }

  static void SetSignIn(const char* status) {
    for (const char* level : {"Base", "PlayerChoice"}) DebugSetAuth(level, status);
  }

  static void Refresh(int land) {
    CurrentScreenObject()->Refresh({12, land});
    Wait(100);
  }

  // The actor counts itself, so one without children gives 1.
  static int CountActors(const Actor& actor) {
    int count = 1;
    for (const Actor& child : actor.children()) count += CountActors(child);
    return count;
  }
};

TEST_F(MenuScreenTest, AnHourOfIdlingLeavesNothingBehind) {
  Wait(60'000);  // by then every sparkler has its sparkle
  // The first count waits for the minute above, or effects that are still being set up would look
  // like leaks. The scripts are counted across the whole game and not just below the screen.
  const int actors = CountActors(CurrentScreenObject()), scripts = ScriptObject::CountAlive();
  Wait(3'600'000);
  EXPECT_EQ(CountActors(CurrentScreenObject()), actors);
  EXPECT_EQ(ScriptObject::CountAlive(), scripts);
}

TEST_F(MenuScreenTest, EveryButtonAnswersAndTheMenuComesBack) {
  std::vector<std::string> names;
  for (const char* name : {"OptionsButton", "HelpButton", "shareButton", "playQuestButton"}) {
    ASSERT_TRUE(Find(name).IsGloballyVisible()) << name;
    Find(name).Call("Click");
    Wait(1000);
    ScreenObject& screen = *CurrentScreenObject();
    // A button may answer with a dialog over the menu or with another screen in its place; either
    // will do.
    EXPECT_TRUE(screen.TopDialog() || screen.name != "MenuScreen") << name;
    // Undo whichever answer came, so that the next name is looked up on a bare menu.
    if (screen.name != "MenuScreen") Show();
    else screen.StopDialog(screen.TopDialog());
    Wait(1000);
    EXPECT_FALSE(CurrentScreenObject()->TopDialog()) << name;
    EXPECT_FALSE(Find("loadingLayer").visible) << name;
  }
}

TEST_F(MenuScreenTest, LowerSignsCloseTheGapsOfHiddenOnes) {
  // Each hidden sign takes 45 off both offsets: the share button stands at 265 with both signs
  // shown, at 220 with one hidden and at 175 with neither. Its offset is checked even while it is
  // hidden itself. The awards button keeps 10 more throughout.
  constexpr struct {
    bool canShare, isSignedIn;
    double share, awards;
  } cases[] = {{true, false, 265, 275}, {true, true, 220, 230}, {false, false, 220, 230}, {false, true, 175, 185}};
  for (const auto& expected : cases) {
    Sharing().isAvailable = expected.canShare;
    SetSignIn(expected.isSignedIn ? "Ready" : "NotReady");
    Show();
    EXPECT_EQ(Find("shareButton").visible, expected.canShare);
    EXPECT_EQ(Find("facebookConnectButton").visible, !expected.isSignedIn);
    EXPECT_EQ(Find("shareButton").alignmentOffset, (Point{5, expected.share}));
    EXPECT_EQ(Find("awardsButton").alignmentOffset, (Point{5, expected.awards}));
  }
}

TEST_F(MenuScreenTest, ThePlaySignWaitsWhileThePlayerSignsIn) {
  const Actor play = Find("playQuestButton");
  SetSignIn("Authenticating");
  // No Wait comes first, so the sign must be disabled by the time SetSignIn returns.
  EXPECT_FALSE(play.active);
  EXPECT_EQ(ImageOf("playQuestButton"), "PlayButton_EN_disabled.png");
  EXPECT_FALSE(play.HasTaggedScript("WiggleLoop"));
  // Each of these states lets the player start, and going through three of them must still leave a
  // single wiggle, not one for each change.
  for (const char* status : {"NotReady", "Ready", "NotReady"}) SetSignIn(status);
  Wait(100);
  EXPECT_TRUE(play.active);
  EXPECT_EQ(ImageOf("playQuestButton"), "PlayButton_EN.png");
  EXPECT_EQ(play.GetTaggedScriptCount("WiggleLoop"), 1);
}

TEST_F(MenuScreenTest, LooksFollowLandSeasonAndCostume) {
  // An empty setting means that the land alone decides. The two rows for Christmas share land 12
  // to show that the settings are independent: HolidayMenu swaps the sky and leaves body and post,
  // while XmasAssets swaps body and post and leaves the sky at Land12_Menu.jpg.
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
    // Cleared before the next row, which must see no setting but its own.
    if (*expected.setting) Config().Set(expected.setting, {});
  }
}

TEST_F(MenuScreenTest, DevelopersStepThroughAllSkies) {
  const Actor screen = CurrentScreenObject();
  const auto step = [&](const char* direction) {
    screen.RunScript(std::string("AppMenuScreen_Debug_") + direction + "Background");
    return FindGlobal("MenuScreen_backgroundIndex").Integer();
  };
  // Without an index, a step back lands on 150, and the step forward from there comes round to 1.
  Globals().Set("MenuScreen_backgroundIndex", {});
  EXPECT_EQ(step("Previous"), 150);
  EXPECT_EQ(step("Next"), 1);
  EXPECT_EQ(step("Next"), 2);
  EXPECT_EQ(ImageOf("Bkg_sky"), "Rillane_Lake.jpg");
}

TEST_F(MenuScreenTest, AScoreRowGlowsOnceForThePlayerAlone) {
  const Actor row = CreateInstance("AppScoreRow"), panel = row["highlightPanel"];
  // The second call repeats the first, and must not start a second highlighter beside the one that
  // runs.
  for (int i = 0; i < 2; ++i) row.Call("SetValues", {Table{{"isCurrentPlayer", true}}});
  Wait(100);
  EXPECT_TRUE(panel.visible);
  EXPECT_EQ(panel.GetTaggedScriptCount("AppScoreRowHighlighter"), 1);
  row.Call("SetValues", {Table{{"isCurrentPlayer", false}}});
  EXPECT_FALSE(panel.visible);
  EXPECT_FALSE(panel.HasTaggedScript("AppScoreRowHighlighter"));

  const Actor score = row["gameScore"];
  // Numbers, and texts that read as numbers, get commas between their thousands; other text stays
  // as it is.
  for (const auto& [value, text] :
       {std::pair<Value, const char*>{1234567, "1,234,567"}, {"12 stars", "12 stars"}, {"2500", "2,500"}}) {
    score.Call("SetValue", {value});
    EXPECT_EQ(std::string(score.text), text);
  }
}
