// A scene as the player meets it: its lines, Next and Skip, and the cast's acting.

#include <gmock/gmock.h>

#include "App/Scripts/Cutscenes/LinePlayer.h"
#include "App/Scripts/Cutscenes/Performance.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Tests/App/Cutscenes/StageTest.h"
#include "Tests/App/InLanguage.h"
#include "Tests/Pictures.h"

namespace {

// Game time passes here just through Wait, so a test can stop at a chosen moment of a scene and
// look at its bubble, its cast and its scripts.
class PlayingTest : public StageTest {
 protected:
  static std::string Line(const char* cue) { return FindGlobal("Dialogue")[cue].String(); }

  // How long that took.
  int WaitUntil(const std::function<bool()>& condition) const {
    // Gives 0 if the condition holds at once and at least 60,000 if it did not come true in time.
    // A caller who compares the result with a shorter time therefore fails without a check of its
    // own.
    int waited = 0;
    for (; !condition() && waited < 60'000; waited += TICK_INTERVAL) Wait(TICK_INTERVAL);
    return waited;
  }
  void WaitForBubble() const {
    WaitUntil([this] { return bool(Bubble()); });
  }
  // For tests that call Speak or Perform themselves instead of playing a whole scene through Play.
  void PutUpStage() const { FindScript("Preshow_ShowIntroScript").Call({root.screen(), 2}); }
};

TEST_F(PlayingTest, ALineStaysByTheLengthOfItsEnglishTextInEveryLanguage) {
  const InLanguage german("de");
  Play("Land1_Welcome");
  WaitForBubble();
  const std::string first = Said();
  EXPECT_THAT(first, testing::StartsWith("Oh, hallo!"));
  EXPECT_FALSE(root.FindChild("ReelBackground").visible);
  // The time comes from the English line though the German one is shown: 40 characters would stay
  // 2000 + 100 * 40 = 6000 ms. WaitUntil counts in whole ticks, hence the tolerance of one.
  const double due = 2000 + 100.0 * Line("Land1_Welcome_Dedizo1").size();
  EXPECT_NEAR(WaitUntil([&] { return Said() != first; }), due, TICK_INTERVAL);
}

TEST_F(PlayingTest, EveryKindOfNextEndsOneLineButNoneThatHasNotBegun) {
  const std::function<void()> nexts[] = {
      [&] { Tap(root["NextButton"]); },    [&] { Tap(Point{160, 50}); },       [] { SendKey(KeyNamed("n")); },
      [] { SendKey(KeyNamed("Return")); }, [] { SendKey(KeyNamed("Space")); },
  };
  for (const auto& next : nexts) {
    const Ref<ScriptObject> playing = Play("Land1_Intro");
    // The first next comes at 500 ms, before the first line has begun, and must not use it up: a
    // second later that line still stands.
    Wait(500);
    next();
    Wait(1000);
    EXPECT_EQ(Said(), Line("Land1_Intro_Dedizo1"));
    // Two in a row end one line. The second falls before the next line has begun and so has no
    // effect.
    next();
    next();
    Wait(200);
    EXPECT_EQ(Said(), Line("Land1_Intro_Dedizo2"));
    // The scene is played out, so that the next kind starts with a fresh one.
    WaitUntil([&] { return playing->HasEnded(); });
  }
}

TEST_F(PlayingTest, AButtonsKeyShowsBesideIt) {
  Play("Land1_Intro");
  Wait(3000);
  for (const char* name : {"NextButton", "SkipButton"}) {
    const Actor button = root[name];
    SendPointer({PointerEvent::Move, button.GetGlobalCenterPoint(), {}});
    SavePicture(std::string("scene, pointing at ") + name);
    // The tip must touch its button and lie wholly on the screen: cut to the screen it keeps its
    // full size.
    const Rect tip = button["keyTip"].GlobalRect(), shared = tip.Common(button.GlobalRect());
    EXPECT_TRUE(shared.size.x > 0 && shared.size.y > 0) << name;
    EXPECT_EQ(tip.Common({{}, ScreenSize()}).size, tip.size) << name;
  }
}

TEST_F(PlayingTest, SkipAtAnyMomentLeavesTheScreenAsItWas) {
  // Counted before the first scene, so that anything a skipped scene leaves behind shows up as a
  // surplus.
  const size_t children = root.children().size();
  for (const SceneTime time : {SceneTime::Intro, SceneTime::Outtro}) {
    for (const double moment : {100, 550, 2000, 9600}) {
      const Ref<ScriptObject> playing = Play("Land1_Outtro", time);
      Wait(moment);
      // The button is tapped at one of the moments, and Escape serves for the others.
      if (moment == 2000) Tap(root["SkipButton"]);
      else SendKey(KeyNamed("Escape"));
      // The bubble must go within two ticks, while the rest of the scene has 400 ms more to clear
      // away.
      Wait(2 * TICK_INTERVAL);
      EXPECT_FALSE(Bubble()) << moment;
      Wait(400);
      EXPECT_TRUE(playing->HasEnded()) << moment;
      EXPECT_EQ(root.children().size(), children) << moment;
    }
  }
}

TEST_F(PlayingTest, ALevelGoesOnWithoutASceneThatIsNotThere) {
  // A missing scene must count as ended at once, or the level would wait for it. It leaves its
  // name in the log.
  EXPECT_TRUE(Play("Land200_Intro")->HasEnded());
  EXPECT_THAT(Log(), testing::HasSubstr("Land200_Intro"));
}

TEST_F(PlayingTest, ALevelOfTwoLandsHasItsSceneInTheScenesOwnLand) {
  // The same scene is asked for from two levels: from land 60 it is over at once, from its own
  // land 28 it plays.
  EXPECT_TRUE(Play("Land28_Tip3", SceneTime::Intro, FirstLevelOfLand(60))->HasEnded());
  EXPECT_FALSE(Play("Land28_Tip3", SceneTime::Intro, FirstLevelOfLand(28))->HasEnded());
}

TEST_F(PlayingTest, ALineWithoutATextIsPassedOverButCounted) {
  PutUpStage();
  const Ref<ScriptObject> speaking = Run([&] {
    SetupCutscene(root.screen(), "Nowhere", {"Otter"});
    Speak("Otter");
    Speak("Otter");
  });
  EXPECT_TRUE(speaking->HasEnded());
  // The cue carries the number of the line. The second one is called Otter2 although the first had
  // no text either, so the first was counted.
  EXPECT_THAT(Log(), testing::HasSubstr("no Dialogue[cue] Nowhere_Otter2"));
}

TEST_F(PlayingTest, MouthsMoveOnlyDuringALineAndCloseInTheirOwnWay) {
  PutUpStage();
  SetupCutscene(root.screen(), "", {"Otter", "Crane", "Lucky"});
  const auto read = FindGlobal("CharacterReadWithNext");
  for (const char* name : {"Otter", "Crane", "Lucky"}) {
    // Captured by copy, since the script can go on after this turn of the loop is over.
    Run([=, this] { read.Call({root.screen(), "Land1_Intro_Dedizo1", CastMember(name), 600, 300}); });
  }
  const Actor otter = CastMember("Otter")["mouth"], crane = CastMember("Crane")["mouth"];
  Wait(700);
  EXPECT_TRUE(otter.HasTaggedScript("talk") && crane.HasTaggedScript("talk"));
  Wait(300);
  EXPECT_FALSE(Bubble());
  EXPECT_FALSE(otter.HasTaggedScript("talk") || crane.HasTaggedScript("talk"));
  // The Otter's mouth closes by being hidden, the Crane's by changing to a closed picture.
  EXPECT_FALSE(otter.visible);
  EXPECT_EQ(Value(crane.image), Value("Crane_MouthClosed.png"));
}

TEST_F(PlayingTest, WhoLeftBeforeArrivingComesBackToItsOwnPlace) {
  // The first entry takes 600 ms, but its bracket goes on after 100, so the Goat turns back
  // halfway. With 250 ms for leaving and 250 for coming again it stands at about 100 + 250 + 250 =
  // 600 ms, and the check at 800 falls into the last pause.
  const Scene scene = ReadSceneFile(R"(== Hasty, before Lake
Cast: Goat
[Goat enters right (600 ms); pause (100 ms)]
[Goat leaves right]
[Goat enters right]
[pause (1000 ms)])",
                                    "")[0];
  PutUpStage();
  Run([&] { Perform(scene, root.screen()); });
  Wait(800);
  EXPECT_EQ(CastMember("Goat").GetGlobalPoint(MidBottom).x, ScreenSize().x / 2 + 75);
  Wait(1000);
}

TEST_F(PlayingTest, WhoLeavesIsGone) {
  const Scene scene = ReadSceneFile(R"(== Brief, before Lake
Cast: Goat
[Goat enters right]
[Goat leaves right]
[pause (5000 ms)])",
                                    "")[0];
  PutUpStage();
  Run([&] { Perform(scene, root.screen()); });
  // Looks at the place as well as the flag, as an actor may be beyond the edge and still be marked
  // visible.
  const auto isSeen = [] {
    return CastMember("Goat").visible && Rect({}, ScreenSize()).Contains(CastMember("Goat").GetGlobalCenterPoint());
  };
  // The Goat must first have been seen, or the second wait would be over before it came. The long
  // pause keeps the scene running, so it is the leaving that removes it and not the end.
  EXPECT_LT(WaitUntil(isSeen), 1000);
  EXPECT_LT(WaitUntil([&] { return !isSeen(); }), 2000);
}

TEST_F(PlayingTest, WhoSpeaksIsInFrontOfThoseWhoWouldHideItsFace) {
  PutUpStage();
  SetupCutscene(root.screen(), "Land1_Outtro", {"Fox", "Badger", "Dedizo"});
  // Nobody enters in this test, so the cast is made visible by hand.
  for (const Actor& member : root["dimmer"].children()) member.visible = true;
  const auto isInFrontWhileSpeaking = [&](const char* name) {
    Run([=] { Speak(name, 100); });
    // Compared while the line of 100 ms still runs. The wait after it lets the line end, and the
    // Fox must then be level with the Badger again.
    const bool isInFront = CastMember(name).zorder > CastMember("Badger").zorder;
    Wait(200);
    return isInFront;
  };
  EXPECT_TRUE(isInFrontWhileSpeaking("Fox"));
  EXPECT_EQ(int(CastMember("Fox").zorder), int(CastMember("Badger").zorder));
  EXPECT_FALSE(isInFrontWhileSpeaking("Dedizo"));
}

TEST_F(PlayingTest, AMoodPassesAndLeavesTheRigAsItWas) {
  const Actor rig = Add("TaxMan", Table{{"resource", "CutsceneTaxMan"},
                                        {"mouthMad", "TaxManBase.png"},
                                        {"Head", Table{{"Eyelids", Table{{"resource", "Actor"}}}}}});
  const Actor mouth = rig.FindChild("Mouth");
  const Point place = rig.position;
  // The moods run one after the other on the same rig, so a mood that left a trace would also
  // spoil the checks of those behind it.
  for (const char* mood : {"MakeSad_Default", "MakeGlad_Default", "MakeScared_Default", "MakePlay_TaxMan",
                           "MakeThink_TaxMan", "MakeSad_TaxMan", "MakeGlad_TaxMan"}) {
    rig.RunScript(mood);
    EXPECT_NE(Value(mouth.image), rig["mouthDefault"].AsValue()) << mood;
    Wait(2500);
    EXPECT_EQ(Value(mouth.image), rig["mouthDefault"].AsValue()) << mood;
    EXPECT_EQ(Point(rig.position), place) << mood;
    EXPECT_EQ(Point(rig["Head"].position), Point(0, 0)) << mood;
  }
}

TEST_F(PlayingTest, AMoodTakesThePlaceOfTheOneBefore) {
  const Actor rig = Add("Rig", Table{{"resource", "CutsceneTaxMan"}});
  const Actor mouth = rig.FindChild("Mouth");
  const Point place = rig.position;
  for (const char* mood : {"MakeScared", "MakeSad", "MakeGlad"}) {
    FindGlobal(mood).Call({rig});
    // Far shorter than a mood lasts, so each of the later two begins while the one before it is
    // still running.
    Wait(100);
  }
  EXPECT_EQ(Value(mouth.image), rig["mouthSmile"].AsValue());
  // The place was noted before the first mood, so this also fails if a broken-off mood leaves the
  // rig shifted.
  EXPECT_EQ(Point(rig.position), place);
  Wait(1500);
  EXPECT_EQ(Value(mouth.image), rig["mouthDefault"].AsValue());
}

}  // namespace
