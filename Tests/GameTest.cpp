#include "Tests/GameTest.h"

#include "Host/Core/Log.h"
#include "Host/Game.h"
#include "Host/Screen/DialogObject.h"
#include "Tests/DataFolder.h"

namespace {

struct Game {
  Game() {
    SetLogEcho(false);
    StartGame({.assets = REPOSITORY,
               .data = data.path,
               .device = "iphone4",
               .language = "en",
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
