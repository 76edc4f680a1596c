/*
 * Runs one game for the whole program and brings it back to the same state around each test. The
 * constructor resets time, chances, sign-in, player and log, then copies four global records. The
 * destructor ends what still runs, turns the remaining faults into failures and restores the
 * records from the copies. What a test takes out with Log or ExpectFault no longer reaches that
 * last check.
 */
#include "Tests/GameTest.h"

#include <cstdlib>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Game.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Notices.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Tests/DataFolder.h"

namespace {

// Only the gallery is meant to run with other values than the usual ones.
const char* Variable(const char* name, const char* usual) {
  const char* const value = std::getenv(name);
  return value ? value : usual;
}

// Every test begins with a tick and a whole second, on the same afternoon and with the same chances, whatever ran
// before it and wherever it runs.
constexpr Microseconds kBeat = 4'000'000;
constexpr Seconds kDate = 1'750'000'000;

struct Game {
  Game() {
    SetDeviceTime(kDate);
    StartGame({.assets = REPOSITORY,
               .data = data.path,
               .device = Variable("TEST_DEVICE", "iphone4"),
               .language = Variable("TEST_LANGUAGE", "en"),
               .firstScreen = "",
               .debugUI = true});
  }

  // As a member it is made before the constructor's body runs, so the folder exists when the game
  // starts.
  DataFolder data;
};

// Gives a global record back the entries that it had.
void Restore(const char* name, const Record& before, void (*set)(const std::string& key, const Value& value)) {
  // The first pass sets to none what the test added; the second gives back what it changed or
  // removed. The caller supplies the setter because templates and scripts are put back through
  // their own define functions.
  for (const auto& [key, value] : GlobalRecord(name).Entries()) {
    if (before.Get(key).IsNone()) set(key.String(), {});
  }
  for (const auto& [key, value] : before.Entries()) {
    if (GlobalRecord(name).Get(key) != value) set(key.String(), value);
  }
}

}  // namespace

GameTest::GameTest() {
  setenv("TZ", "UTC0", 1);
  tzset();
  // Made by the first test and kept until the program ends. The time zone is set before it, so the
  // game starts in UTC as well.
  static const Game game;
  // Moves on by more than three beats and lands on a whole one: at 5 seconds the rest is 1, so 16
  // - 1 = 15 seconds lead to 20.
  Clock::Advance(4 * kBeat - Clock::Now() % kBeat);  // and what earlier ones still waited for is over
  SetDeviceTime(kDate);
  SeedRandom(1);
  signInService = {};
  signInService.SignOut();
  SetCurrentPlayerByPlayerIndex(1, 1);
  ClearThePlayer();
  ForgetLog();
  ForgetNotices();
  config_ = Config().Copy();
  for (const char* service :
       {"StandIn_Store", "StandIn_SignIn", "StandIn_Friends", "StandIn_Video", "StandIn_Support"}) {
    Config().Set(service, "Yes");
  }
  templates_ = Resources().Copy();
  scripts_ = GlobalRecord("Scripts").Copy();
  app_ = GlobalRecord("APP").Copy();
}

GameTest::~GameTest() {
  // Comes before the log is read, so that faults logged while the game ends count too.
  EndGame();
  ResumeGame();
  for (const std::string& line : TakeLogLines()) {
    if (line.starts_with("fault: ")) ADD_FAILURE() << line;
  }
  Restore("Config", *config_, [](const std::string& key, const Value& value) { Config().Set(key, value); });
  Restore("Resources", *templates_, DefineTemplate);
  Restore("Scripts", *scripts_, [](const std::string& name, const Value& script) { DefineScript(name, script); });
  Restore("APP", *app_, [](const std::string& key, const Value& value) { GlobalRecord("APP").Set(key, value); });
}

void GameTest::Wait(double milliseconds) { Clock::Advance(FromMilliseconds(milliseconds)); }

std::string GameTest::Log() {
  std::string log;
  for (const std::string& line : TakeLogLines()) log += line + "\n";
  return log;
}

void GameTest::ExpectFault(std::string_view part) {
  bool isFound = false;
  for (const std::string& line : TakeLogLines()) {
    // Drops all faults that match and logs the other lines again, so that the destructor still
    // sees a fault nobody expected.
    if (line.starts_with("fault: ") && line.find(part) != line.npos) isFound = true;
    else LogLine(line);
  }
  EXPECT_TRUE(isFound) << "no fault tells of " << part;
}
