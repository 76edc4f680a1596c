// The bars and buttons around the map.

#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Shop/Wheel.h"
#include "Tests/Map/OnMapTest.h"

class MapButtonsTest : public OnMapTest {
 protected:
  // Each test starts from level 3, and the numbers expected below build on that.
  MapButtonsTest() { OpenAt(3); }

  static Actor BarButton(const char* name) { return Find("NavigationBar").FindChild(name); }
};

TEST_F(MapButtonsTest, TheBarGoesFromDialogToDialogAndBackToTheMap) {
  // Each row is a tap and the name of the dialog on top after it. The rows depend on their order,
  // because no row resets what the one before has left. The second tap on ShopButton must leave
  // its dialog open, the first MapButton closes what is open, and a MapButton tapped with nothing
  // open brings JumpDialog, which the tap on ShopButton then leaves in place.
  const std::pair<const char*, const char*> steps[] = {
      {"ShopButton", "ShopDialog"},
      {"ShopButton", "ShopDialog"},
      {"NewsButton", "NewsDialog"},
      {"MapButton", ""},
      {"OptionsButton", "OptionsDialog"},
      {"PlayerButton", "RillanePlayerDialog"},
      {"MapButton", ""},
      {"MapButton", "JumpDialog"},
      {"ShopButton", "JumpDialog"},
  };
  for (const auto& [button, dialog] : steps) {
    ClickOn(BarButton(button));
    EXPECT_EQ(TopName(), dialog) << button;
    // A dialog must replace the one before and not lie on top of it, which the top name alone
    // would not show.
    EXPECT_LE(TheMap()->Dialogs().size(), 1u) << button;
  }
}

TEST_F(MapButtonsTest, ASwipeSelectsTheNextButtonUntilItsDialogCloses) {
  const auto isSelected = [](const char* name) -> bool { return BarButton(name)["label"].visible; };
  Drag(BarButton("MapButton").GetGlobalCenterPoint(), {-40, 0});
  Wait(1000);
  EXPECT_EQ(TopName(), "ShopDialog");
  EXPECT_TRUE(isSelected("ShopButton") && !isSelected("MapButton"));
  DismissAll();
  EXPECT_TRUE(isSelected("MapButton") && !isSelected("ShopButton"));
}

TEST_F(MapButtonsTest, NewsCountUntilTheyAreRead) {
  const Actor unread = BarButton("NewsButton")["Icon"]["NewMarker"];
  // The score is kept as a number before the click, since the actor itself shows the current one
  // afterwards.
  const double before = unread.score;
  EXPECT_TRUE(unread.visible);
  ClickOn(BarButton("NewsButton"));
  EXPECT_LT(unread.score, before);
}

TEST_F(MapButtonsTest, TheOptionsLeadToTheMenu) {
  ClickOn(BarButton("OptionsButton"));
  ClickOn(Top().FindVisibleChild("MenuButton"));
  EXPECT_EQ(CurrentScreenObject()->name, "MenuScreen");
}

TEST_F(MapButtonsTest, GoldShowsAtOnceAndGemsWhenNoDialogCountsThemUp) {
  const Actor gold = Find("TopBar")["GoldButton"]["NewMarker"];
  const Actor red = Find("TopBar_SpecialGems")["SpecialGemButton1"]["NewMarker"];
  // The dialog has to be open before the trade, for it is what holds the gems back while the gold
  // counts at once.
  ClickOn(BarButton("OptionsButton"));
  Trade({.gives = {{"Gold", 7}, {"SpecialRed", 30}}});
  Wait(1000);
  // The 7 given make 57 on top of the 50 the player starts with.
  EXPECT_EQ(gold.score, 57);
  EXPECT_EQ(red.score, 0);
  DismissAll();
  EXPECT_EQ(red.score, 30);

  Wait(2000);  // until their bar has gone again
  ClickOn(Find("SpecialGemsButton"));
  // The parent of the marker is SpecialGemButton1, which answers with a note bubble.
  ClickOn(red.parent());
  EXPECT_TRUE(NOTE_MGR().IsNoteBubbleVisible());
  NOTE_MGR().HideNoteBubble();
  ClickOn(Find("SpecialGemsButton"));
  EXPECT_FALSE(Find("TopBar_SpecialGems").visible);
}

TEST_F(MapButtonsTest, TheSpinButtonIsThereUntilTheWheelWasSpun) {
  const Actor button = Find("JumpDailySpinButton");
  EXPECT_TRUE(button.visible && !button["Icon"].IsRotating());
  SignIn();
  Wait(5000);
  DismissAll();
  EXPECT_TRUE(button.visible && button["Icon"].IsRotating());
  // The click goes to the icon, so the rotating part has to pass it on to the button.
  ClickOn(button["Icon"]);
  EXPECT_EQ(TopName(), "PowerupWheelDialog");
  SpinWheel();
  DismissAll();
  EXPECT_FALSE(button.visible);
}

TEST_F(MapButtonsTest, DevelopersGoForthAndBackAlongThePath) {
  Find("DebugKeysButton").visible = true;
  ClickOn(Find("DebugKeysButton"));
  // The steps go on from level 3. A gate button stops at the first level of a land, so 4 goes to
  // 11 and 21, and from 20 back to 11 and 1. At level 1 another step back changes nothing.
  const std::pair<const char*, int> steps[] = {
      {"NextLevelButton", 4},     {"NextGateButton", 11},    {"NextGateButton", 21},    {"PreviousLevelButton", 20},
      {"PreviousGateButton", 11}, {"PreviousGateButton", 1}, {"PreviousLevelButton", 1}};
  for (const auto& [button, level] : steps) {
    Tap(Find(button));
    EXPECT_EQ(ThePlayer().ReachedLevel(), level) << button;
    EXPECT_EQ(Point(Find("PlayerToken").position), TokenPosition({level})) << button;
  }
}

TEST_F(MapButtonsTest, TheCountersCelebrateAGainOnceAndNoPayment) {
  const Actor gold = Find("TopBar")["GoldButton"]["NewMarker"], gems = Find("TopBar_SpecialGems");
  Trade({.gives = {{"Gold", 30}, {"SpecialRed", 5}, {"SpecialBlue", 5}}});
  // After 400 ms the celebration must still be running, and 3 seconds later it must be over.
  Wait(400);
  EXPECT_TRUE(gold.HasTaggedScript("Animate_GettingGold"));
  EXPECT_TRUE(gems.visible);
  Wait(3000);
  EXPECT_FALSE(gems.visible);
  EXPECT_EQ(gold.score, double(ThePlayer().Owned("Gold")));
  // Without a payment that went through, the missing animation below would prove nothing.
  ASSERT_EQ(Trade({.takes = {{"Gold", 10}}}), Traded::Done);
  Wait(100);
  EXPECT_FALSE(gold.HasTaggedScript("Animate_GettingGold"));
}
