/*
 * Drives the whole map screen as a player would, by taps, drags and waiting, and checks what is
 * shown: the token, dialogs, gates, captions, friends and lands. Most tests set up the player's
 * card and open the map at a level, then find actors by name below the screen. Scripts and
 * animations move on during Wait, so the waits decide what has already happened when a check runs.
 * Actors are looked up again after the map has changed, unless a test wants to see that an old one
 * is gone.
 */
#include <gmock/gmock.h>

#include <map>
#include <set>

#include "Host/Core/Globals.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Account/Friends.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/Outing.h"
#include "Host/System/Settings.h"
#include "Tests/Map/OnMapTest.h"
#include "Tests/Pictures.h"

namespace {

using testing::HasSubstr;

class AppMapScreenTest : public OnMapTest {
 protected:
  // The value grows as the view moves up the road to higher levels.
  static double Scrolled() { return Find("scrollableBackground").position.y; }
  static Point Middle() { return ScreenSize() * 0.5; }

  static int CountLands() {
    return std::ranges::count_if(Find("scrollableBackground").children(), [](const Actor& child) {
      // An actor that isn't found converts to false, so this counts the children that carry a land
      // number.
      return static_cast<bool>(child["landNumber"]);
    });
  }

  static void TapSpot(LevelSpot spot) {
    // Lands far from the view don't exist, so the spot has to be scrolled to before its actor is
    // asked for.
    TheMap()->ScrollTo(spot);
    Tap(TheMap()->Land(spot.Land()).ActorOf(spot));
    Wait(1000);
  }
};

}  // namespace

TEST_F(AppMapScreenTest, ThePlaySignLeadsOverTheMapIntoTheFirstLevel) {
  SwitchToScreen("MenuScreen");
  Wait(3000);
  Tap(Find("playQuestButton"));
  Wait(200);
  ASSERT_TRUE(TheMap());
  EXPECT_FALSE(Find("PlayerToken").visible);  // it has yet to dig its way there
  DismissAll();
  EXPECT_EQ(TokenAt(), PathPlace{1});

  // Two quick taps must open one dialog, not two on top of each other.
  for (int taps = 0; taps < 2; ++taps) Tap(Find("CharacterMarker"));
  EXPECT_EQ(TheMap()->Dialogs().size(), 1u);
  Wait(1000);
  Tap(Top().FindVisibleChild("OkayButton"));
  Wait(1000);
  EXPECT_EQ(AutoPlayer().Game().definition->name, "FTUE1");
}

TEST_F(AppMapScreenTest, WhoDoesNothingIsShownWhatComesNext) {
  SwitchToScreen("MapScreen");
  DismissAll();
  Wait(2000);
  const Actor hand = Find("NextStepHand");
  ASSERT_TRUE(hand);
  // The tap goes to the lower end of the hand, where it points at the level, and has to pass
  // through to it.
  Tap(hand.GetGlobalPoint(MidBottom));
  Wait(1000);
  EXPECT_EQ(TopName(), "StartQuestGameDialog");
  // The handle turns false once its actor is gone from the screen.
  EXPECT_FALSE(hand);
  DismissAll();

  // With level 1 out of view the hint moves to the button that leads back, and after that to the
  // level itself.
  TheMap()->ScrollTo({20});
  Wait(6000);
  const Actor back = Find("ReturnToSpotButton");
  EXPECT_TRUE(back["NextStepHand"]);
  EXPECT_EQ(std::string(back["Step"].text), "Level 1");
  Tap(back);
  Wait(6000);
  EXPECT_TRUE(Find("Level_1")["MainButton"]["NextStepHand"]);
}

TEST_F(AppMapScreenTest, ANewPlayerReadsTheNameOfTheFirstLand) {
  SwitchToScreen("MapScreen");
  DismissAll();
  Wait(2000);
  const double nameEnds = TheMap()->Land(1).Sign()["label"].GetGlobalPoint(MidBottom).y;
  EXPECT_LT(nameEnds, Find("NavigationBar").GetGlobalPoint(MidTop).y);
}

TEST_F(AppMapScreenTest, TheFirstGateSaysOnceWhatItIsFor) {
  Debug_ReachLevel(20);
  // Level 20 is the last before the gate of land 3, so winning it makes that gate the next step.
  ThePlayer().KeepResult({20}, {.stars = 1});
  SwitchToScreen("MapScreen");
  // The second round stays on the same map and waits just as long, but the caption has been seen
  // by then.
  for (const bool isNew : {true, false}) {
    DismissAll();
    Wait(7000);
    const Actor caption = Find("CaptionFirstGate");
    EXPECT_EQ(bool(caption), isNew);
    if (caption) {
      const double wheelEnds = Find("JumpDailySpinButton")["Icon"].GetGlobalPoint(MidRight).x;
      // The caption must begin to the right of the wheel's icon and not cover it.
      EXPECT_GT(caption["backgroundLayer"].GetGlobalPoint(MidLeft).x, wheelEnds);
    }
    SavePicture("first gate");
    Tap(TheMap()->Land(3).Gate());
    Wait(1000);
    EXPECT_EQ(TopName(), "UnlockMoreLevelsDialog");
    // Opening the gate's dialog takes the caption away.
    EXPECT_FALSE(Find("CaptionFirstGate"));
  }
}

TEST_F(AppMapScreenTest, TheFirstGatesCaptionIsInViewWhereverTheGateStands) {
  OpenAt(20);
  ThePlayer().KeepResult({20}, {.stars = 1});
  SwitchToScreen("MapScreen");
  DismissAll();
  for (const double height : {-60, 0, 60, 120}) {
    Rect middle = LandLayout::Of(3).gate;
    // The shift changes where the gate stands in the view, so the caption has to find room both
    // above and below it.
    middle.position.y += height;
    TheMap()->ScrollTo(3, middle);
    Wait(1000);
    // Marked as unseen again, or the caption would come in the first round alone.
    SetSeen("CaptionFirstGate", "Gate", false);
    Wait(6000);
    const Actor caption = Find("CaptionFirstGate"), gate = TheMap()->Land(3).Gate();
    ASSERT_TRUE(caption) << height;
    const Rect box = caption["backgroundLayer"].GlobalRect();
    EXPECT_GE(box.position.y, Find("GoldButton").GetGlobalPoint(MidBottom).y) << height;
    // The common part of caption and gate may be less than 5 high, so they may touch but not cover
    // each other.
    EXPECT_LT(box.Common(gate.GlobalRect()).size.y, 5) << height;
  }
}

TEST_F(AppMapScreenTest, TheNextStepIsTheLevelOrGateBesideTheToken) {
  OpenAt(15);
  EXPECT_EQ(TheMap()->NextStep(), Find("Level_15")["MainButton"]);
  ThePlayer().KeepResult({20}, {.stars = 1});
  // Level 20 is won, so the gate comes next, though the token still stands at the level.
  OpenAt(20);
  EXPECT_EQ(TheMap()->NextStep(), TheMap()->Land(3).Gate());
  const int last = LastLevelOfLand(TotalLands());
  ThePlayer().KeepResult({last}, {.stars = 1});
  OpenAt(last);
  // Behind the last level there is nothing left to point at.
  EXPECT_FALSE(TheMap()->NextStep());
}

TEST_F(AppMapScreenTest, EveryPathLeadsAllTheWay) {
  OpenAt(60);
  const LandView& land = TheMap()->Land(5);
  const auto expectPath = [&](LevelSpot from, LevelSpot to) {
    // Follows the path piece by piece: each must begin within 1 of where the one before ended.
    // With no pieces at all, reached stays at the first spot and the last check fails.
    Point reached = land.ActorOf(from).GetGlobalCenterPoint();
    for (const Actor& piece : land.ActorOf(from)["PathContainer"].children()) {
      EXPECT_LT(Distance(piece.GetGlobalPoint(MidBottom), reached), 1) << from.number;
      reached = piece.GetGlobalPoint(MidTop);
    }
    EXPECT_LT(Distance(reached, land.ActorOf(to).GetGlobalCenterPoint()), 1) << from.number;
  };
  for (int level = FirstLevelOfLand(5); level < LastLevelOfLand(5); ++level) expectPath({level}, {level + 1});
  // A side level's path leads to the spot it hangs on, which may be a tunnel or a level of the
  // main path.
  for (const LevelSpot side : SideSpotsOf(5)) expectPath(side, HangsOn(side));
}

TEST_F(AppMapScreenTest, FriendsWaitAheadUntilThePlayerHasCaughtUp) {
  OpenAt(6);
  EXPECT_TRUE(Find("Friends").children().empty());
  RaveConnect("Facebook");
  Wait(1000);
  for (int level = 6; level < 40; ++level) {
    Debug_ReachLevel(level);
    // The player's own level is in the set from the start, so no friend may share it. The player
    // and three friends make 4 places.
    std::set<int> places = {level};
    for (const FriendOnMap& met : FriendsOnMap()) {
      EXPECT_GT(met.level, level);
      EXPECT_TRUE(places.insert(met.level).second) << "two at level " << met.level;
    }
    EXPECT_EQ(places.size(), 4u);
  }
  OpenAt(6);
  SavePicture("map with friends");
  EXPECT_EQ(Find("Friends").children().size(), 3u);
}

TEST_F(AppMapScreenTest, EverybodyHasAFaceOfHisOwnOnTheMapAndAmongTheTopScores) {
  RaveConnect("Facebook");
  Wait(1000);
  OpenAt(12);
  std::map<std::string, std::string> faces;
  for (const Actor& token : Find("Friends").children()) {
    faces[std::string(token["Name"].text)] = ToText(token["Picture"].image);
  }
  ASSERT_EQ(faces.size(), 3u);
  ShowStartDialog({12});
  Wait(1000);
  for (const Actor& row : Seen("TopScoresScrollableArea.scrollableBackground").children()) {
    // Rows that are hidden or have no picture stand for nobody.
    if (!row.visible || !row["Picture"]) continue;
    const std::string name = std::string(row["Name"].text), face = ToText(row["Picture"].image);
    // emplace leaves a known name as it is and returns the old entry, so a friend's face in the
    // list is compared with the one on the map. A new name is added and compared with itself.
    EXPECT_EQ(faces.emplace(name, face).first->second, face) << name;
  }
  EXPECT_EQ(faces.size(), 9u);
  std::set<std::string> different;
  for (const auto& [name, face] : faces) different.insert(face);
  // Two people with one face would make the set smaller than the map of names.
  EXPECT_EQ(different.size(), faces.size());
}

TEST_F(AppMapScreenTest, AMapThatCannotBeFreedCleanlyIsAFaultAndFreeAllTheSame) {
  OpenAt(12);
  {
    const MapView::Busy busy(*TheMap());
    Find("scrollableBackground").position = {0, 50};
    // The number replaces the script that would move the map back, so freeing the map at the end
    // of this block must fail.
    GlobalRecord("Scripts").Set("SpringToPosition", 5);
  }
  ExpectFault("The shield of");
  // In spite of the fault the map must take input again, or the player would be stuck.
  EXPECT_FALSE(TheMap()->IsBusy());
}

TEST_F(AppMapScreenTest, AnOpenSpotOpensItsDialog) {
  OpenAt(70);
  const std::pair<LevelSpot, const char*> cases[] = {
      {{70}, "StartQuestGameDialog"},
      {{3}, "StartQuestGameDialog"},
      {{1, 2}, "StartSideLevelDialog"},
      {CaveLevelsOf(5).front(), "TreasureCaveDialog"},
  };
  for (const auto& [spot, dialog] : cases) {
    TapSpot(spot);
    EXPECT_EQ(TopName(), dialog);
    DismissAll();
  }
}

TEST_F(AppMapScreenTest, ALevelShowsItsStars) {
  OpenAt(5);
  ThePlayer().KeepResult({2}, {.stars = 2});
  // The result was stored behind the map's back, so the map has to be told to show the card again.
  TheMap()->ShowCard();
  std::string lit;
  for (const Actor& star : TheMap()->Land(1).ActorOf({2})["MainButton"]["Stars"].children()) {
    lit += Value(star.image) == "StarSmall.png" ? "*" : ".";
  }
  EXPECT_EQ(lit, "**.");
}

TEST_F(AppMapScreenTest, AClosedSpotTellsWhatOpensIt) {
  OpenAt(52);
  const std::pair<LevelSpot, std::string> cases[] = {
      {{54}, "level 53"},
      {{67}, "and 6"},
      {{4, 5}, HangsOn({4, 5}).IsTunnel() ? "5-3" : "level " + std::to_string(HangsOn({4, 5}).number)},
      {CaveLevelsOf(5).front(), "level 65"},
  };
  for (const auto& [spot, reason] : cases) {
    TapSpot(spot);
    // The reason is shown on the map itself and no dialog opens.
    EXPECT_EQ(TopName(), "");
    EXPECT_THAT(TextsIn(TheMap()), HasSubstr(reason));
    DismissAll();
  }
  // The gate of land 7 is looked up after scrolling near it, as the land might not exist before.
  TheMap()->ScrollTo({LastLevelOfLand(6)});
  Tap(TheMap()->Land(7).Gate());
  EXPECT_THAT(TextsIn(TheMap()), HasSubstr("and 6"));
}

TEST_F(AppMapScreenTest, TheNextGateShowsWhichGemsAreEnoughAndOpensItsDialog) {
  // 100 gems fill a socket and 99 don't, which tests the limit from both sides.
  Trade({.gives = {{"SpecialGreen", 100}, {"SpecialRed", 99}}});
  OpenAt(20);
  const Actor gate = TheMap()->Land(3).Gate();
  EXPECT_TRUE(gate["Sockets"]["Socket_Green"]["filled"].visible);
  EXPECT_FALSE(gate["Sockets"]["Socket_Red"]["filled"].visible);
  // The gate of land 2 has been passed, so it is hidden.
  EXPECT_FALSE(TheMap()->Land(2).Gate().visible);
  Tap(gate);
  EXPECT_EQ(TopName(), "UnlockMoreLevelsDialog");
}

TEST_F(AppMapScreenTest, ItScrollsByDragFlingAndWheelAndFindsBackToTheToken) {
  OpenAt(3000);
  const double home = Scrolled();
  EXPECT_NEAR(Find("Level_3000").GetGlobalCenterPoint().y, Middle().y, 5);

  Drag(Find("Level_3000").GetGlobalCenterPoint(), {30, 120});
  // The map follows the drag up and down, and the 30 to the side have no effect.
  EXPECT_EQ(Scrolled(), home + 120);
  Wait(5000);
  const double flung = Scrolled();
  EXPECT_GT(flung, home + ScreenSize().y);
  // The drag began on a level, but must not count as a tap on it.
  EXPECT_EQ(TopName(), "");
  SendPointer({PointerEvent::Wheel, Middle(), {0, 2}});
  // Two steps of the wheel move the map by 80, 40 for each.
  EXPECT_EQ(Scrolled(), flung + 80);

  const Actor button = Find("ReturnToSpotButton");
  EXPECT_EQ(Value(button.image), "HUD_Dedizo_Down.png");
  Drag(Middle(), {0, 100});
  // The tap has to stop the fling, which would otherwise carry the map away from the token again.
  Tap(button);  // in the middle of a fling
  Wait(1000);
  EXPECT_EQ(Scrolled(), home);
  // Back at the token the button has slid out at the left edge.
  EXPECT_LT(button.GetGlobalPoint(MidRight).x, 0);
}

TEST_F(AppMapScreenTest, OnlyTheLandsNearTheViewExistAndNoneLeavesAnythingBehind) {
  OpenAt(1);
  // Counted with the map at rest, to compare with the count after the whole tour.
  const int scripts = ScriptObject::CountAlive();
  // Steps of 3 visit the first lands closely, and steps of 331 take samples of the long rest.
  for (int level = 1; level <= LastLevelOfLand(TotalLands()); level += level < 60 ? 3 : 331) {
    TheMap()->ScrollTo({level});
    Wait(100);
    EXPECT_TRUE(Find("Level_" + std::to_string(level)));
    EXPECT_LE(CountLands(), 3) << level;
    if (level > 60) SavePicture("map at level " + std::to_string(level));
  }
  TheMap()->ScrollToToken();
  Wait(1000);
  // The map is back where it began, so any script above the first count was left over by a land
  // that is gone.
  EXPECT_LE(ScriptObject::CountAlive(), scripts);
}

TEST_F(AppMapScreenTest, WhileTheTokenMovesTheMapTakesNoTapAndNoDrag) {
  OpenAt(3);
  SendPointer({PointerEvent::Down, Middle(), {}});
  SendPointer({PointerEvent::Move, Middle() + Point{0, 20}, {}});
  // The drag has begun and moved the map before the token starts, so its next move must be ignored
  // as well.
  const double scrolled = Scrolled();
  Run([] { TheMap()->MoveToken({3}, {4}); }, TheMap());  // a walk, which doesn't scroll
  SendPointer({PointerEvent::Move, Middle() + Point{0, 60}, {}});
  Wait(200);
  for (const char* name : {"Level_3", "OptionsButton", "GoldButton"}) Tap(Find(name));
  Drag(Middle(), {0, 100});
  SendPointer({PointerEvent::Wheel, Middle(), {0, 2}});
  // The waits are short on purpose, since the token must still be walking when the checks run.
  Wait(100);
  EXPECT_EQ(TopName(), "");
  EXPECT_EQ(Scrolled(), scrolled);
}

TEST_F(AppMapScreenTest, ATunnelLooksClosedUntilItsOpeningIsShown) {
  Debug_ReachLevel(20);
  // The tunnel is already open on the card, but its opening is still waiting to be shown.
  ShowLater("Tunnel", Table{{"number", 1}, {"sideLand", 2}});
  SwitchToScreen("MapScreen");
  // The actor is looked up at each call, so the picture is the one shown at that moment.
  const auto picture = [] { return ToText(TheMap()->Land(2).ActorOf({1, 2})["MainButton"].image); };
  EXPECT_EQ(picture(), "Tunnel_2_locked.png");
  DismissAll();
  EXPECT_EQ(picture(), "Tunnel_2.png");
}

// One visit gives one explanation, and the tunnel's comes first. The quest's has to wait for the
// second OpenAt.
TEST_F(AppMapScreenTest, TheFirstTunnelAndTheFirstQuestAreExplainedOnceEachOnAVisitOfItsOwn) {
  OpenAt(35);
  EXPECT_TRUE(HasSeen("SecretTunnels", "FirstUnlocked"));
  EXPECT_FALSE(HasSeen("QuickQuest", "FirstUnlocked"));
  OpenAt(35);
  EXPECT_TRUE(HasSeen("QuickQuest", "FirstUnlocked"));
}

TEST_F(AppMapScreenTest, AQuestIsNotExplainedToWhoHasWonACup) {
  Debug_ReachLevel(35);
  // A quest has to be started before its levels can be asked for.
  QuickQuest::Renew();
  QuickQuest::CountGame({QuickQuest::Levels()[0].number}, 3);
  // Otherwise the explanation of the tunnels would show a bubble of its own and fail the check
  // below.
  SetSeen("SecretTunnels", "FirstUnlocked");
  SwitchToScreen("MapScreen");
  for (int time = 0; time < 10'000; time += 100, Wait(100)) {
    EXPECT_FALSE(NOTE_MGR().IsNoteBubbleVisible());
    // Dialogs are closed as they come, so the map can go on to whatever it would explain next
    // during these 10 seconds.
    TheMap()->StopDialog(Top());
  }
}

TEST_F(AppMapScreenTest, TheTokenWaitsBeforeALandThatIsMissingUntilItIsDownloaded) {
  Config().Set("StandIn_Download", "Yes");
  OpenAt(20);
  Debug_ReachLevel(21);
  // The walk is started as a script of the map and can't end yet, because land 3 is covered by
  // clouds.
  Run([] { TheMap()->MoveToken({21, true}, {21}); }, TheMap());
  DismissAll();
  SavePicture("map with a missing land");
  ASSERT_TRUE(TheMap()->Land(3).Clouds());
  EXPECT_NE(Point(Find("PlayerToken").position), TokenPosition({21}));

  Tap(TheMap()->Land(3).Clouds()["DownloadButton"]);
  // The wait covers both the download and the rest of the token's way, which goes on by itself.
  Wait(6000);
  EXPECT_FALSE(TheMap()->Land(3).Clouds());
  EXPECT_EQ(Point(Find("PlayerToken").position), TokenPosition({21}));
}
