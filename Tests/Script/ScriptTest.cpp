/*
 * Pins down how scripts share time with the game: when a sleep ends, what a pause holds up, how a
 * script ends and what becomes of its errors. Run starts a script at once, and it goes on until
 * its first ScriptDelay or ScriptBreak; after that it moves while Wait lets the clock run. The
 * scripts write into local variables of the test, so none may write after those are gone. The
 * numbers count on ticks of 32 ms, ten of them in a Wait of 320.
 */
#include "OrvoEngine/Scripts/Script.h"

#include "Host/Core/Error.h"
#include "Host/Screen/DialogObject.h"
#include "Tests/GameTest.h"

class ScriptTest : public GameTest {};

TEST_F(ScriptTest, SleepsEndAtTheirTimeAlsoSeveralWithinOneTick) {
  double end = 0;
  const double start = Clock::Milliseconds();
  Run([&] {
    // Each sleep is shorter than a tick. Rounded up to whole ticks, 25 of them would take 800 ms;
    // each counted from the end of the one before, they take 25 * 10 = 250.
    for (int i = 0; i < 25; ++i) ScriptDelay(10);
    end = Clock::Milliseconds();
  });
  Wait(1000);
  EXPECT_EQ(end - start, 250);
}

TEST_F(ScriptTest, TimeIsTheSameInWhateverStepsItComes) {
  std::vector<double> times[2];
  for (int steps : {0, 1}) {
    const double start = Clock::Milliseconds();
    const auto note = [&, steps] { times[steps].push_back(Clock::Milliseconds() - start); };
    Run([&] {
      for (int i = 0; i < 5; ++i) {
        ScriptDelay(45);
        note();
      }
    });
    Run([&] {
      for (int i = 0; i < 7; ++i) {
        ScriptBreak();
        note();
      }
    });
    // One step of 320 ms in the first round, 320 steps of 1 ms in the second. Both scripts are
    // through by then, after 5 * 45 = 225 and 7 * 32 = 224 ms. The span is ten whole ticks, so the
    // second round starts at the same point of a tick as the first.
    for (int i = 0; i < (steps ? 320 : 1); ++i) Wait(steps ? 1 : 320);
  }
  EXPECT_EQ(times[0].size(), 12u);
  EXPECT_EQ(times[0], times[1]);
}

TEST_F(ScriptTest, ASleepOfNothingEndsWithTheNextTick) {
  int passes = 0;
  Run([&] {
    for (;;) {
      // Has to give way even with nothing to sleep, or the loop would hold the game for good.
      ScriptDelay(0);
      ++passes;
    }
  });
  Wait(320);
  EXPECT_EQ(passes, 10);
}

TEST_F(ScriptTest, OnlyTheDefaultGroupStandsStillWhileGameplayIsPaused) {
  std::string done;
  Run([&] {
    ScriptDelay(100);
    done += "default ";
  });
  Run([&] {
    ScriptDelay(100, "DialogTimers");
    done += "dialog ";
  });
  PauseGame();
  Wait(500);
  EXPECT_EQ(done, "dialog ");
  ResumeGame();
  // The pause came right at the start of the sleep, so none of its 100 ms are used up: 99 aren't
  // enough, and 1 more ends it.
  Wait(99);
  EXPECT_EQ(done, "dialog ");
  Wait(1);
  EXPECT_EQ(done, "dialog default ");
}

TEST_F(ScriptTest, AKilledScriptUnwindsWhileItsActorExists) {
  const Actor actor = CreateInstance(Table{{"class", "Actor"}, {"name", "Gem"}});
  std::string last;
  struct Guard {
    std::function<void()> leave;
    ~Guard() { leave(); }
  };
  Run(
      [&] {
        // Its destructor runs when the killed script is unwound and reads the actor there, which
        // works only if the script goes first and the actor after it.
        const Guard guard{[&] { last = ToText(actor.name) + (actor ? " alive" : " gone"); }};
        ScriptDelay(1000);
        last = "never";
      },
      actor);
  actor.Destroy();
  EXPECT_EQ(last, "Gem alive");
  Wait(2000);
  EXPECT_EQ(last, "Gem alive");
  EXPECT_FALSE(actor);
}

TEST_F(ScriptTest, AScriptThatDestroysItsActorRunsOnToItsNextWait) {
  const Actor actor = CreateInstance(Table{{"class", "Actor"}});
  std::string steps;
  Run(
      [&] {
        ScriptBreak();
        // The script belongs to this actor and so is to end with it, but it isn't cut off here: it
        // runs on to the next ScriptBreak, which doesn't return. The count of 0 shows that the
        // script object is gone too.
        actor.Destroy();
        steps += "on ";
        actor.visible = true;  // does nothing
        ScriptBreak();
        steps += "never";
      },
      actor);
  Wait(200);
  EXPECT_EQ(steps, "on ");
  EXPECT_EQ(ScriptObject::CountAlive(), 0);
  ExpectFault("used the destroyed");
}

TEST_F(ScriptTest, AnErrorEndsItsScriptAloneAndIsLoggedWithItsNameOrItsActors) {
  bool otherEnded = false;
  Run([] {
    ScriptBreak();
    throw Error("no such gem");
  });
  Run([&] {
    ScriptDelay(100);
    otherEnded = true;
  });
  Wait(100);
  EXPECT_TRUE(otherEnded);
  // A script without a name is logged under its actor. It throws before any wait, and still the
  // error doesn't come out of RunScript.
  CreateInstance(Table{{"class", "Actor"}, {"name", "Gem"}}).RunScript(MakeFunction([] { throw Error("no slot"); }));
  EXPECT_EQ(Log(), "fault: The script test failed: no such gem\nfault: The script of Actor 'Gem' failed: no slot\n");
}

// A bare throw takes up the exception being handled, and the C++ runtime keeps track of those per
// thread, not per script. Both scripts pause inside their catch blocks, so each must get its own
// back: mixed up, "a" could rethrow the other's text.
TEST_F(ScriptTest, ExceptionsOfOneScriptDontReachAnother) {
  std::string caught;
  const auto thrower = [&](const char* text) {
    return [&caught, text] {
      try {
        throw std::runtime_error(text);
      } catch (const std::exception& error) {
        ScriptBreak();  // another script throws and catches meanwhile
        caught += error.what();
        try {
          throw;
        } catch (const std::exception& again) {
          caught += again.what();
        }
      }
    };
  };
  Run(thrower("a"));
  Run(thrower("b"));
  Wait(100);
  EXPECT_EQ(caught, "aabb");
}

TEST_F(ScriptTest, StartsInBothForms) {
  const Actor actor = CreateInstance(Table{{"class", "Actor"}});
  std::string got;
  const Value note = MakeFunction([&](Rest all) {
    got += Literal(Value(all.values.size())) + Literal(all.values.back());
    ScriptDelay(100);
  });
  // The actor goes in as the first parameter, so 3 values arrive and the last is "two".
  RunScriptWithParams(actor, note, 1, "two");
  EXPECT_EQ(got, "3\"two\"");
  // Without the target only 1 and 2 are passed, hence "22": two values, the last of them 2. This
  // form starts with a later tick, not at once.
  AddScriptWithParams(Rest{{Table{
      {"target", actor}, {"script", note}, {"params", {1, 2}}, {"tags", "Counting"}, {"targetIsFirstParam", false}}}});
  EXPECT_EQ(got, "3\"two\"");
  bool waited = false;
  Run([&] {
    WaitForTaggedScriptCompletion(actor, "Counting");
    waited = true;
  });
  Wait(32);
  EXPECT_EQ(got, "3\"two\"22");
  EXPECT_FALSE(waited);
  Wait(200);
  EXPECT_TRUE(waited);
}

TEST_F(ScriptTest, MisuseIsToldInItsOwnWords) {
  // Catches only Error. "none" tells that nothing was thrown, and another kind of exception fails
  // the test.
  const auto messageOf = [](auto misuse) -> std::string {
    try {
      misuse();
    } catch (const Error& error) {
      return error.what();
    }
    return "none";
  };
  // The test body itself is no script, so there is nothing to suspend and the call has to throw.
  EXPECT_EQ(messageOf([] { ScriptBreak(); }), "ScriptBreak() must be called from within a running script.");
  EXPECT_EQ(messageOf([] { ScriptDelay(5); }), "ScriptDelay() must be called from within a running script.");
  EXPECT_EQ(messageOf([] { IndicatesWaiting("Wait"); }),
            "IndicatesWaiting(value) could not determine whether or not its caller should wait, as it was passed an "
            "invalid string value, \"Wait\".");
  EXPECT_EQ(messageOf([] { IndicatesWaiting(0); }),
            "IndicatesWaiting(value) could not determine whether or not its caller should wait, as it was passed an "
            "invalid value of type, 'number'.");
  EXPECT_EQ(messageOf([] { AddScriptWithParams(Rest{}); }),
            "invalid number of args passed to AddScriptWithParams or RunScriptWithParams");
  EXPECT_EQ(messageOf([] { FindScript("NoSuchScript"); }), "there is no script named 'NoSuchScript'");
}
