// The lessons, played as a new player would: by what the screen asks for.
#include <gmock/gmock.h>

#include <set>

#include "Host/Board/Plays.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "Host/Widgets/Input.h"
#include "Tests/Pictures.h"
#include "Tests/Play/PlayTest.h"

namespace {

// Each of these levels becomes a run of its own for the tests of EachLessonTest, named by its
// number.
constexpr int kLevels[] = {
    1, 2, 3, 4, 6, 7, 9, 12, 13, 14, 17, 22, 24, 31, 571, 621, 622, 623, 638, 646, 648, 696, 920, 921};

// Steers a lesson by what it asks for. Begin starts a level and waits for the first request, and
// DoAsAsked taps what is pointed at and waits for the next. Both return whether the lesson is
// still on, so a whole lesson can be a loop over them. The state is read afresh through Flow,
// because a new level brings a new screen.
class LessonTest : public PlayTest {
 protected:
  // Can be used only while a level is on the screen: for another kind of screen the cast throws.
  static LevelFlow& Flow() { return *dynamic_cast<GameScreenObject&>(*CurrentScreenObject()).Flow(); }
  static Actor Shown(const char* name) { return Actor(CurrentScreenObject()).FindVisibleChild(name); }

  static bool Overlap(const Actor& one, const Actor& other) {
    // A missing actor shares nothing, so callers may pass the result of Shown unchecked. Edges
    // that touch by up to 1 do not count as an overlap.
    const Point shared = one && other ? one.GlobalRect().Common(other.GlobalRect()).size : Point{};
    return shared.x > 1 && shared.y > 1;
  }

  static void TapAt(Point place) {
    Tap(place);
    // The tick lets the game deal with the tap before anything is checked.
    Wait(TICK_INTERVAL);
  }

  // It takes a tick, with or without one.
  static void SkipScene() {
    if (const Actor skip = Actor(CurrentScreenObject()->Root()).FindVisibleChild("SkipButton", false)) {
      TapAt(skip.GetGlobalCenterPoint());
    } else {
      Wait(TICK_INTERVAL);
    }
  }

  // Until the player is asked for something. False when the lesson is over by then.
  static bool AwaitStep() {
    // Some steps want only a tap to go on. The button for it counts once it is active, since it
    // may be visible before.
    const auto waitsForTap = [views = Find("AllGameViews")] {
      const Actor next = views.FindVisibleChild("TutorialNextButton", false);
      return next && next.active;
    };
    // Ends when a move is asked for or a tap is awaited. As SkipScene takes a tick each time, a
    // lesson that is stuck gives up after 3000 ticks instead of hanging.
    for (int tick = 0; tick < 3000 && !Flow().Input().IsAsking() && !waitsForTap(); ++tick) {
      SkipScene();
    }
    // Leaves time for what has just appeared to settle, so that positions can be measured.
    Wait(500);
    return Flow().Teaching().IsOn();
  }

  static bool Begin(int level, uint64_t seed = 1) {
    PlayLevel(PlayRequest::For(level, seed));
    return AwaitStep();
  }

  static bool DoAsAsked() {
    const Actor pointed = Flow().Teaching().Pointed();
    // A step that points at nothing is answered with a tap in the middle of the screen.
    TapAt(pointed ? pointed.GetGlobalCenterPoint() : ScreenSize() * 0.5);
    return AwaitStep();
  }

  static void ExpectPlainScreen() {
    // What belongs to a lesson has to be gone altogether, not just hidden.
    for (const char* name : {"FullScreenDim", "Caption", "ReelCircle", "TutorialNextButton", "TutorialSkipButton",
                             "backgroundDim", "PowerupImage"}) {
      EXPECT_FALSE(Find(name)) << name;
    }
    // These parts of the usual screen must be visible, with their middles on the screen, without
    // an arrow and back below layer 7. A part with no layer of its own counts as 0.
    for (const char* name :
         {"AllBoardCells", "AllGamePieces", "AllSlotsCells", "ReelBackground", "MenuButton", "StarMeter",
          "LevelGoalContainer", "RemainingSpinsContainer", "Trick1Container", "Trick2Container", "Trick3Container"}) {
      EXPECT_TRUE(Find(name).IsGloballyVisible()) << name;
      EXPECT_TRUE(Rect({}, ScreenSize()).Contains(Find(name).GetGlobalCenterPoint())) << name;
      EXPECT_FALSE(Find(name)["ArrowPointer"]) << name;
      EXPECT_LT(Find(name).object().layer.value_or(0), 7) << name;
    }
    EXPECT_FALSE(Shown("TapHerePointer"));
    EXPECT_THAT(LoopingSounds(), testing::IsEmpty());
  }
};

class EachLessonTest : public LessonTest, public testing::WithParamInterface<int> {
 protected:
  EachLessonTest() { Debug_ReachLevel(GetParam()); }

  // As if he had not been through it yet.
  static bool BeginAnew(uint64_t seed = 1) {
    // A lesson that was done does not come again, so the mark is removed to let one test play it
    // several times.
    SetSeen("LessonsDone", std::to_string(GetParam()), false);
    return Begin(GetParam(), seed);
  }

  static int Tricks() {
    return ThePlayer().Owned("Hammer") + ThePlayer().Owned("Shifter") + ThePlayer().Owned("SuperMatch");
  }
  // Levels 7, 14 and 22 give three of a trick. The sum in Tricks is compared with this, so it also
  // shows a gift that came twice.
  static int Gift() { return GetParam() == 7 || GetParam() == 14 || GetParam() == 22 ? 3 : 0; }
};

}  // namespace

// The second game is dealt by chance, and has no gift to tell of.
TEST_P(EachLessonTest, ShowsAllItsCaptionsClearOfWhatIsToBeTapped) {
  for (const bool isFirst : {true, false}) {
    // unseen starts with every text of the plan and loses each one that is shown, so what remains
    // at the end was skipped. ofBoard keeps those that speak of the board, which they must not
    // cover.
    std::set<std::string> unseen, ofBoard;
    SetSeen("LessonsDone", std::to_string(GetParam()), false);
    for (const LessonStep& step : LessonPlan::For(PlayRequest::For(GetParam(), 1)).steps) {
      for (const std::string& text : step.texts) {
        if (isFirst || step.gift.empty()) unseen.insert(Translated(text));
        if (step.shows == "Board") ofBoard.insert(Translated(text));
      }
    }
    int step = 0;
    // The level's number serves as the seed too.
    for (bool isOn = BeginAnew(GetParam()); isOn; isOn = DoAsAsked()) {
      // Stops a lesson that never ends.
      ASSERT_LT(++step, 20);
      // The added 1000 and 10 keep the numbers equally long, so the pictures sort in order: level
      // 7, step 3 becomes "lesson 1007 13".
      if (isFirst) SavePicture("lesson " + std::to_string(1000 + GetParam()) + " " + std::to_string(10 + step));
      const Actor caption = Shown("Caption"), pointed = Flow().Teaching().Pointed();
      // Telling how to spin belongs to the first two levels only.
      EXPECT_FALSE(GetParam() > 2 && caption && std::string(caption.text) == Translated("Lesson.Spin")) << step;
      if (!caption && GetParam() > 2 && pointed.name == Value("SpinButton")) continue;  // its sign says enough
      ASSERT_TRUE(caption) << step;
      unseen.erase(caption.text);
      // The words need something behind them, either the dimmed screen or a background of their
      // own.
      EXPECT_TRUE(Shown("FullScreenDim") || caption["backgroundLayer"]) << step;
      const Rect place = caption.GlobalRect();
      // Its full height has to lie on the screen. The width is not checked.
      EXPECT_EQ(place.Common({{}, ScreenSize()}).size.y, place.size.y) << step;
      const Actor next = Shown("TutorialNextButton");
      EXPECT_TRUE(!next || next.GlobalRect().Contains(next["TutorialNextButton"].GetGlobalCenterPoint())) << step;
      // Only the middle of what is to be tapped has to stay free, since that is where DoAsAsked
      // taps.
      EXPECT_FALSE(pointed && place.Contains(pointed.GetGlobalCenterPoint())) << step;
      EXPECT_FALSE(Shown("FullScreenDim") && Overlap(caption, Find("LevelGoalContainer"))) << step;
      EXPECT_FALSE(Overlap(caption, Shown("TapHerePointer"))) << step;
      // Only a desktop's screen has room between the goal and the board.
      const bool isBoardToBeSeen = ofBoard.contains(caption.text) || !Shown("FullScreenDim");
      EXPECT_FALSE(IsWindows() && isBoardToBeSeen && Overlap(caption, Find("AllBoardCells"))) << step;
      EXPECT_FALSE(Overlap(Shown("TutorialSkipButton"), Shown("FlyingTrick"))) << step;
    }
    if (isFirst) SavePicture("lesson " + std::to_string(1000 + GetParam()) + " end");
    EXPECT_THAT(unseen, testing::IsEmpty());
    EXPECT_EQ(Flow().Game().phase, board::Phase::Playing);
    // Holds after the second game as well, so playing the lesson again must not add to the gift.
    EXPECT_EQ(Tricks(), Gift());
    ExpectPlainScreen();
  }
}

TEST_P(EachLessonTest, CanBeSkippedAtEveryStep) {
  // Each round does one step more before it skips: none, then one, then two. The loop ends when
  // the lesson is over before that many steps were done.
  for (int steps = 0;; ++steps) {
    SCOPED_TRACE(steps);
    bool isOn = BeginAnew();
    for (int step = 0; step < steps && isOn; ++step) isOn = DoAsAsked();
    if (!isOn) break;
    SendKey(KeyNamed("s"));
    Wait(TICK_INTERVAL);
    EXPECT_FALSE(AwaitStep());
    ExpectPlainScreen();
    // Skipping must not cost the player the gift, nor may the many rounds give it more than once.
    EXPECT_EQ(Tricks(), Gift());
    EXPECT_TRUE(AutoPlayer().PlayOne());
  }
}

INSTANTIATE_TEST_SUITE_P(Level, EachLessonTest, testing::ValuesIn(kLevels), testing::PrintToStringParamName());

TEST_F(LessonTest, SkipWorksInTheMiddleOfAnAnimation) {
  for (const int level : {1, 7}) {
    // The moments are 900 apart, from 0 to 13500, which makes sixteen for each level.
    for (int moment = 0; moment < 14000; moment += 900) {
      SCOPED_TRACE(std::to_string(level) + " at " + std::to_string(moment));
      PlayLevel(PlayRequest::For(level, 1));
      for (int tick = 0; tick < 300 && !Flow().Teaching().IsOn(); ++tick) SkipScene();
      for (int time = 0; time < moment; time += 100) {
        // Taps without waiting for the lesson to ask, unlike DoAsAsked, so that the skip can fall
        // anywhere. Each tap adds a tick, which makes the moment a little later than its number.
        if (const Actor pointed = Flow().Teaching().Pointed()) TapAt(pointed.GetGlobalCenterPoint());
        Wait(100);
      }
      SendKey(KeyNamed("s"));
      Wait(TICK_INTERVAL);
      EXPECT_FALSE(AwaitStep());
      ExpectPlainScreen();
    }
  }
  // All the starts of level 7 together leave three hammers, so the gift is given once.
  EXPECT_EQ(ThePlayer().Owned("Hammer"), 3);
}

TEST_F(LessonTest, SkipEndsTheShowOfTheGoal) {
  PlayLevel(PlayRequest::For(12, 1));
  for (int time = 0; time < 9000 && !Shown("GoalFlash"); time += 100) Wait(100);
  ASSERT_TRUE(Shown("GoalFlash"));
  SendKey(KeyNamed("s"));
  // Shorter than the show would need to be mistaken for a mere tick, yet enough for the skip to
  // take effect.
  Wait(1500);
  EXPECT_FALSE(Shown("GoalFlash"));
}

// It would stay for the rest of the level.
TEST_F(LessonTest, SkipTakesAnArrowAlongThatIsYetToCome) {
  PlayLevel(PlayRequest::For(1, 1));
  // Searches among all children, as the arrow has to be found before it can be seen.
  const auto arrow = [] { return Actor(CurrentScreenObject()).FindChild("ArrowPointer"); };
  for (int tick = 0; tick < 1000 && !arrow(); ++tick) {
    if (const Actor pointed = Flow().Teaching().Pointed()) TapAt(pointed.GetGlobalCenterPoint());
    SkipScene();
  }
  ASSERT_TRUE(arrow());
  Wait(850);
  SendKey(KeyNamed("s"));
  Wait(2000);
  EXPECT_FALSE(arrow());
}

TEST_F(LessonTest, OnlyTheUsualOpeningBringsThePanelOfSpecialGems) {
  Open(1);
  const Actor panel = Find("SpecialGemPanel"), counter = panel.children()[0];
  for (const char* script : {"Intro_SpinToBegin", "Intro_SimulateNormal"}) {
    // Both are set before each script, so that what is found afterwards is the script's doing and
    // not left from the one before.
    panel.visible = false;
    counter.visible = true;
    Find("AllGameViews").RunScript(script);
    Wait(2000);
    EXPECT_EQ(panel.visible, script == std::string("Intro_SimulateNormal"));
    EXPECT_TRUE(counter.visible);
  }
}

TEST_F(LessonTest, NothingButWhatIsAskedForIsTaken) {
  Debug_ReachLevel(14);
  Give("Hammer", 1);
  for (bool isOn = Begin(14); isOn && Flow().Teaching().Pointed(); isOn = DoAsAsked()) {
    const Actor pointed = Flow().Teaching().Pointed();
    const int commands = Flow().Commands();
    // Gathers what a player might tap instead: two other tricks and every cell of the board and
    // the slots.
    std::vector<Actor> others = {Find("Trick1Container")["Trick"], Find("Trick3Container")["Trick"]};
    for (const char* grid : {"AllBoardCells", "AllSlotsCells"}) {
      for (const Actor& cell : Find(grid).children()) others.push_back(cell);
    }
    for (const Actor& other : others) {
      const Point place = other.GetGlobalCenterPoint();
      const auto isThere = [&](const Actor& actor) { return actor.CollidesWithGlobalPoint(place); };
      // A place that also lies on the wanted actor or on the skip button is left out, because a
      // tap there would rightly have an effect.
      if (!isThere(pointed) && !isThere(Find("TutorialSkipButton"))) TapAt(place);
    }
    // A refused tap must neither reach the game as a command, nor change what is asked for, nor
    // bring up a note.
    EXPECT_EQ(Flow().Commands(), commands);
    EXPECT_EQ(Flow().Teaching().Pointed(), pointed);
    EXPECT_FALSE(NOTE_MGR().IsNoteBubbleVisible());
  }
  // These are the commands of DoAsAsked alone, as the other taps added none.
  EXPECT_EQ(Flow().Commands(), 3);
}

TEST_F(LessonTest, ATrickThatIsPutAwayIsAskedForAgainAndAPauseChangesNothing) {
  Debug_ReachLevel(7);
  Begin(7);
  DoAsAsked();
  const Actor hammer = Flow().Teaching().Pointed();
  DoAsAsked();
  // The first Escape puts the armed hammer away without pausing, the second pauses and the third
  // goes on. The lesson points at the hammer after each.
  for (const bool pauses : {false, true, false}) {
    SendKey(KeyNamed("Escape"));
    Wait(1500);
    EXPECT_EQ(IsGamePaused(), pauses);
    EXPECT_EQ(Flow().Teaching().Pointed(), hammer);
  }
  // One step takes the hammer up again and the next one uses it, which makes a single trick in
  // all.
  for (int click = 0; click < 2; ++click) DoAsAsked();
  EXPECT_EQ(Flow().Game().tricksUsed, 1);
}

// Its last words send him for them.
TEST_F(LessonTest, TheFirstOneEndsWithYellowGemsToPlay) {
  for (bool isOn = Begin(1); isOn; isOn = DoAsAsked()) continue;
  const board::Game& game = Flow().Game();
  const board::Cells plays = board::Plays(game);
  // A match is made with the slot in its own column, so the colour of that slot tells which gems
  // the play is about.
  EXPECT_TRUE(std::any_of(
      plays.begin(), plays.end(), [&](board::Cell cell) { return ColorNameOf(game.slots[cell.x]) == "Yellow"; }));
  EXPECT_FALSE(NOTE_MGR().IsNoteBubbleVisible()) << "he has learned it";
}

TEST_F(LessonTest, TheGoalIsToBeSeenWhileThePlayerChoosesAMatch) {
  Debug_ReachLevel(2);
  Begin(2);
  // Three steps lead to the point where the player may choose freely and the screen is no longer
  // dimmed.
  for (int step = 0; step < 3; ++step) DoAsAsked();
  ASSERT_FALSE(Shown("FullScreenDim"));
  ASSERT_TRUE(Shown("Caption"));
  Wait(4000);
  SavePicture("lesson free match");
  const Actor caption = Shown("Caption");
  // By now the caption has either gone or stands below the goal, as y grows downwards.
  EXPECT_TRUE(!caption || caption.center.y > Find("LevelGoalContainer").GetGlobalPoint(MidBottom).y);
  for (int step = 0; step < 20 && DoAsAsked(); ++step) EXPECT_TRUE(Shown("Caption")) << step;
  ExpectPlainScreen();
}

TEST_F(LessonTest, TheMascotRisesToBringAGift) {
  Debug_ReachLevel(7);
  Begin(7);
  while (Flow().Teaching().IsOn() && !Shown("MoleGuy")) DoAsAsked();
  const Actor mascot = Shown("MoleGuy");
  ASSERT_TRUE(mascot);
  // The mascot hangs on the caption itself, so his parent's text tells which one he came with.
  EXPECT_EQ(std::string(mascot.parent().text), Translated("Lesson.Gift"));
  EXPECT_TRUE(Rect({}, ScreenSize()).Contains(mascot.GetGlobalCenterPoint()));
  EXPECT_FALSE(Overlap(mascot, Shown("TapAnywhereLabel")));
  DoAsAsked();
  ExpectPlainScreen();
}

TEST_F(LessonTest, ItComesAgainUntilItWasDone) {
  Debug_ReachLevel(7);
  ASSERT_TRUE(Begin(7));
  // Leaves in the middle of the lesson, which must not count as having done it.
  Actor(CurrentScreenObject()).Call("GoMenu");
  Wait(700);
  AutoPlayer().Click("GoOnButton");
  Wait(2000);
  const PlayRequest again = PlayRequest::For(7, 1);
  EXPECT_EQ(LessonPlan::For(again).Deal(again.start).seed, 1u) << "he may have lost the first deal";
  ASSERT_TRUE(Begin(7));
  while (DoAsAsked()) {
  }
  EXPECT_EQ(ThePlayer().Owned("Hammer"), 3);
  EXPECT_TRUE(HasSeen("IntroduceTrick", "Hammer"));
  // Once it was played to its end, the level opens without it.
  EXPECT_FALSE(Begin(7));

  // With this switch the lesson comes again although it was done, and the key for skipping no
  // longer ends it.
  Config().Set("AlwaysShowTutorial", true);
  ASSERT_TRUE(Begin(7));
  SendKey(KeyNamed("s"));
  EXPECT_TRUE(AwaitStep());
}

TEST_F(LessonTest, ABoostIsOnInItsLessonWhetherItWasTickedOrNot) {
  EXPECT_EQ(Open(9).Game().spinSavers, 3);
  EXPECT_EQ(Open(31).Game().multiplier, 2);
  PlayRequest request = PlayRequest::For(17, 1);
  // Here the boosts are ticked in the request, while the two levels above were opened without any.
  // The board must still begin with exactly three bursts.
  request.start.boosts = {board::Boost::StartBurst, board::Boost::SpinSaver};
  const AutoPlayer player = Open(request);
  const auto isBurst = [&](board::Cell cell) { return player.Game().pieces[cell].Is(board::kBursts); };
  EXPECT_EQ(std::count_if(player.Game().present.begin(), player.Game().present.end(), isBurst), 3);
  EXPECT_TRUE(Shown("FairyToken3"));
}
