// The ground of tests that need the game itself: all modules are loaded, once per program, with a data folder of
// its own, a new player, stand-ins that say yes, and no screen. Time moves only by Wait. A test fails on every "fault:
// " line of the log that it has not taken out, with ExpectFault or Log.
#pragma once

#include <gtest/gtest.h>

#include <string>

#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"

class GameTest : public testing::Test {
 protected:
  GameTest();
  ~GameTest() override;  // ends all scripts and the screen, and forgets the test's templates and scripts

  // Moves the game's time.
  static void Wait(double milliseconds);

  // The log lines since the test began or last asked, joined.
  static std::string Log();

  // Takes the faults out of the log that hold this text. There must be one.
  static void ExpectFault(std::string_view part);

  // Registers a template, as the macro TEMPLATE does.
  static void Define(const char* name, const Value& properties) {
    properties.Set("name", name);
    DefineTemplate(name, properties);
  }

  // Runs a function as a script on an actor, up to its first wait.
  template <class Function>
  static Ref<ScriptObject> Run(Function function, const Actor& actor = CreateInstance(Table{{"class", "Actor"}})) {
    return ScriptObject::Start(actor.object(), {.script = MakeFunction(function), .name = "test"});
  }

 private:
  Ref<Record> templates_, scripts_, app_, config_;  // as they were before the test
};
