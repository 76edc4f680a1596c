/*
 * Plays dialogs and scripts against the top bar on a small screen and checks what the bar shows,
 * where it lies and when it leaves. Opening a dialog runs its intro script, which brings the bar,
 * and closing it runs the exit script, which takes the bar away or gives it back as it was. Other
 * scripts dress the bar for stars, join it with the bar of special gems or celebrate a gain. Since
 * all of these run over time, the waits decide whether a test sees a finished slide or steps into
 * the middle of one.
 */
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Tests/App/InLanguage.h"
#include "Tests/GameTest.h"
#include "Tests/Pictures.h"

class TopBarTest : public GameTest {
 protected:
  TopBarTest() {
    Define("BarScreen", Table{{"class", "Screen"},
                              {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}}},
                              {"TopBar", Table{{"resource", "TopBar"}, {"visible", false}}},
                              {"TopBar_SpecialGems", Table{{"resource", "TopBar_SpecialGems"}}}});
    Define("BarDialog", Table{{"resource", "Dialog"},
                              {"introScriptName", "DropDialog_TopBar"},
                              {"dialogExitScriptName", "RaiseDialog_TopBar"}});
    // The player is cleared before the screen is made, so that the bar is built from a new
    // player's lives and gems.
    ClearThePlayer();
    SwitchToScreen("BarScreen");
    bar = Actor(CurrentScreenObject()).FindChild("TopBar");
  }
  // The mode is a global and would otherwise last into the next test.
  ~TopBarTest() override { isTicketMode = false; }

  static void Open(const char* name) {
    CurrentScreenObject()->StartDialog("BarDialog", name, false);
    // Long enough for the bar to finish its slide, so tests that want to catch it on the way call
    // StartDialog or StopDialog themselves.
    Wait(1000);
  }
  static void Close(const char* name) {
    CurrentScreenObject()->StopDialog(name);
    Wait(1000);
  }

  Actor bar;
};

// Only the last dialog to close may restore the bar. After "Second" closes, it must still look as
// it does in a dialog, without the add badge. Both starting states are tried, because a bar that
// was visible before has to stay.
TEST_F(TopBarTest, NestedDialogsLeaveTheBarAsTheyFoundIt) {
  for (const bool isShown : {false, true}) {
    bar.visible = isShown;
    const Point home = bar.position;
    const Actor addBadge = bar["LivesButton"]["AddButton"];
    Open("First");
    Open("Second");
    EXPECT_TRUE(bar.visible);
    EXPECT_FALSE(addBadge.visible);
    Close("Second");
    EXPECT_TRUE(bar.visible);
    EXPECT_FALSE(addBadge.visible);
    Close("First");
    EXPECT_EQ(bar.visible, isShown);
    EXPECT_EQ(bar.position, home);
    EXPECT_TRUE(addBadge.visible);
  }
}

TEST_F(TopBarTest, ADialogThatOpensWhileTheBarLeavesGetsItBack) {
  Open("First");
  CurrentScreenObject()->StopDialog("First");
  // After 40 ms the bar is still on its way out. The second dialog must bring it back, yet
  // remember it as hidden and not as the visible bar it met.
  Wait(40);
  Open("Second");
  EXPECT_TRUE(bar.visible);
  Close("Second");
  EXPECT_FALSE(bar.visible);
}

TEST_F(TopBarTest, ALevelsDressGoesWithTheLastDialogAlsoWhenThatHasAnother) {
  const Actor lives = bar["LivesButton"];
  const Point home = bar.position;
  const std::string onMap = ToText(lives.image);
  bar.RunScript("ShowTopBarWithStarsFromDialog");
  Open("Shop");
  EXPECT_NE(ToText(lives.image), onMap);
  // The stars' dress is put on before the dialog opens and given up while it is still open, so the
  // two do not nest. The map's image and place must be back once the dialog has closed too.
  bar.RunScript("HideTopBarWithStarsFromDialog");
  Close("Shop");
  EXPECT_EQ(ToText(lives.image), onMap);
  EXPECT_FALSE(bar["StarCardRankButton"].visible);
  EXPECT_EQ(bar.position, home);
}

TEST_F(TopBarTest, BarsSideBySideGoBackToTheirPlaces) {
  const Actor gems = Actor(CurrentScreenObject()).FindChild("TopBar_SpecialGems");
  // Writes the four places into one text, so that a single comparison covers them all and a
  // failure prints them.
  const auto places = [&] {
    std::string text;
    for (const char* button : {"SpecialGemButton1", "SpecialGemButton2", "SpecialGemButton3"}) {
      text += Literal(gems[button].GetGlobalPoint(TopLeft)) + " ";
    }
    return text + Literal(bar["GoldButton"].GetGlobalPoint(TopLeft));
  };
  const std::string before = places();
  bar.AddScript("CombineResourcesTopBar");
  Wait(500);
  EXPECT_TRUE(bar.visible && gems.visible);
  EXPECT_NE(places(), before);
  bar.AddScript("RevertCombinedTopBar");
  Wait(500);
  EXPECT_FALSE(bar.visible || gems.visible);
  bar["StarCardRankButton"].visible = false;  // which the dialog decides
  // The layout is made again without the star button, since the places noted before were those of
  // a bar that did not show it.
  bar.Call("LayOut");
  EXPECT_EQ(places(), before);
}

TEST_F(TopBarTest, TellsWhatIsLeftAndCelebratesWhatIsWonOnlyWhereItIsSeen) {
  const Actor button = bar["LivesButton"], time = button["LivesButtonIcon"]["NextLifeLabel"];
  const auto amount = [&] { return std::string(button["livesAmountLabel"].text); };
  Wait(100);
  EXPECT_EQ(amount(), "5");
  EXPECT_EQ(std::string(time.text), "Full");
  lives.Spend();
  Wait(100);
  EXPECT_EQ(amount(), "4");
  EXPECT_EQ(std::string(time.text), Countdown(lives.TimeToNext()));
  // The first life is added while the bar is hidden and must cause no scaling, the second while it
  // is shown. The longer wait at the end lets one celebration finish before the next round.
  for (const bool isShown : {false, true}) {
    bar.visible = isShown;
    lives.Add(1);
    Wait(100);
    EXPECT_EQ(button.IsScaling(), isShown);
    Wait(1000);
  }
  lives.MakeInfinite(3600);
  Wait(100);
  EXPECT_EQ(amount(), "∞");
  EXPECT_EQ(std::string(time.text), Countdown(lives.TimeToInfiniteEnd()));
}

TEST_F(TopBarTest, TicketsTakeThePlaceOfLivesInTheMountainEvent) {
  isTicketMode = true;
  tickets.Spend();
  Open("Dialog");
  EXPECT_EQ(Value(bar["LivesButton"].image), "HUD_Tickets.png");
  EXPECT_EQ(std::string(bar["LivesButton"]["livesAmountLabel"].text), std::to_string(tickets.Count()));
}

TEST_F(TopBarTest, TheCrownsOfTheMountainEventTakeThePlaceOfStars) {
  isTicketMode = true;
  kingOfTheMountain.AddScore(7);
  bar.RunScript("ShowTopBarWithStarsFromDialog");
  Wait(1000);
  SavePicture("top bar on the mountain");
  EXPECT_EQ(Value(bar["LivesButton"].image), "HUD_Tickets.png");
  EXPECT_EQ(Value(bar["StarCardRankButton"].image), "HUD_MountainLeaders.png");
  EXPECT_EQ(bar["StarCardRankButton"]["NewMarker"].score, 7.0);
}

// The gems take room beside the gold, which moves to the right when they appear. Stars and gems
// exclude each other, so showing the stars hides the gems and hiding them brings the gems back.
TEST_F(TopBarTest, SpecialGemsShowOnceTheyWereSeenButNotBesideTheStars) {
  const Actor gems = bar["SpecialGemsButton"], stars = bar["StarCardRankButton"];
  Wait(100);
  EXPECT_FALSE(gems.visible);
  const double goldAlone = bar["GoldButton"].position.x;
  SetSeen("SpecialGems", "SpecialRed");
  Wait(100);
  EXPECT_TRUE(gems.visible);
  EXPECT_GT(bar["GoldButton"].position.x, goldAlone);
  bar.RunScript("ShowTopBarWithStarsFromDialog");
  Wait(500);
  EXPECT_TRUE(stars.visible && !gems.visible);
  bar.RunScript("HideTopBarWithStarsFromDialog");
  Wait(500);
  EXPECT_TRUE(gems.visible && !stars.visible);
}

TEST_F(TopBarTest, AHideWithoutAShowOnlyWarns) {
  bar.visible = true;
  bar.RunScript("HideTopBarFromDialog");
  Wait(500);
  EXPECT_TRUE(bar.visible);
  EXPECT_NE(Log().find("Warning: HideTopBarFromDialog was called when show was never called."), std::string::npos);
  // A show of the special gems followed by a hide must also leave the bar visible, as it was
  // before the pair.
  for (const char* other : {"ShowSpecialGemsTopBar", "HideTopBarFromDialog"}) bar.RunScript(other);
  Wait(500);
  EXPECT_TRUE(bar.visible);
}

TEST_F(TopBarTest, WonSpecialGemsBringTheirBarOnlyForTheCelebration) {
  const Actor gems = Actor(CurrentScreenObject()).FindChild("TopBar_SpecialGems");
  const Actor counter = gems["SpecialGemButton2"]["NewMarker"];
  counter.RunScript("Animate_GettingSpecialGems");
  // At 900 ms the celebration is under way, with the bar up and the counter scaling. A second
  // later the bar must have gone by itself, without any hide script.
  Wait(900);
  EXPECT_TRUE(gems.visible);
  EXPECT_TRUE(counter.IsScaling());
  Wait(1000);
  EXPECT_FALSE(gems.visible);
}

TEST_F(TopBarTest, TheWordForFullLiesOnItsButtonInEveryLanguage) {
  bar.visible = true;
  const Actor word = bar.FindChild("NextLifeLabel");
  for (const std::string& language : SupportedLanguages()) {
    const InLanguage in(language);
    Wait(100);
    const Rect place = word.GlobalRect();
    // The common part of two rectangles is as large as the first only if the first lies wholly
    // within the second, so a word that sticks out on any side fails.
    EXPECT_EQ(place.Common(bar["LivesButton"].GlobalRect()).size, place.size) << language;
  }
}

TEST_F(TopBarTest, LeavesWithTheLastOfTwoDialogsHoweverSoonTheSecondCloses) {
  // The second dialog starts 32 ms after the first began to close and is closed after these times,
  // from at once to well into its intro. Whatever the overlap, the bar must be gone in the end.
  for (const int open : {0, 16, 40, 400}) {
    const Actor screen = CurrentScreenObject();
    const Actor first = screen.StartDialog("OptionsDialog");
    Wait(1000);
    first.Call("Close");
    Wait(32);
    const Actor second = screen.StartDialog("OptionsDialog");
    Wait(open);
    second.Call("Close");
    Wait(2000);
    EXPECT_FALSE(bar.visible) << open;
  }
}

TEST_F(TopBarTest, ItsScreenCanGoWhileItSlidesOff) {
  Open("First");
  CurrentScreenObject()->StopDialog("First");
  Wait(80);
  // Makes sure that the slide is really under way, as the switch of screens would otherwise test
  // nothing. No check follows, since what matters is that the switch goes through.
  ASSERT_TRUE(bar["isLeaving"]);
  SwitchToScreen("BarScreen");
}
