#include "Tests/GameTest.h"

#include <filesystem>

#include "Host/Core/Log.h"
#include "Host/Game.h"
#include "Host/Screen/DialogObject.h"

namespace {

std::string MakeDataFolder() {
  std::string folder = testing::TempDir() + "rillane-test-XXXXXX";
  return mkdtemp(folder.data());
}

struct Game {
  Game() {
    SetLogEcho(false);
    StartGame({.assets = REPOSITORY, .data = dataFolder, .device = "iphone4", .language = "en", .firstScreen = ""});
  }
  ~Game() { std::filesystem::remove_all(dataFolder); }

  std::string dataFolder = MakeDataFolder();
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
