#include "Tests/GameTest.h"

#include <cstdlib>

#include "Host/Core/Log.h"
#include "Host/Game.h"
#include "Host/Screen/DialogObject.h"
#include "Tests/DataFolder.h"

namespace {

// Only the gallery is meant to run with other values than the usual ones.
const char* Variable(const char* name, const char* usual) {
  const char* const value = std::getenv(name);
  return value ? value : usual;
}

struct Game {
  Game() {
    SetLogEcho(false);
    StartGame({.assets = REPOSITORY,
               .data = data.path,
               .device = Variable("TEST_DEVICE", "iphone4"),
               .language = Variable("TEST_LANGUAGE", "en"),
               .firstScreen = "",
               .debugUI = true});
  }

  DataFolder data;
};

}  // namespace

GameTest::GameTest() {
  static const Game game;
  TakeLogLines();
}

GameTest::~GameTest() {
  EndGame();
  ResumeGame();
}

void GameTest::Wait(double milliseconds) { Clock::Advance(FromMilliseconds(milliseconds)); }

std::string GameTest::Log() {
  std::string log;
  for (const std::string& line : TakeLogLines()) log += line + "\n";
  return log;
}
