/*
 * Draws the game onto a canvas in memory and writes it as a PNG, making the folder first if it is
 * missing.
 */
#include "Tests/Pictures.h"

#include <cstdlib>
#include <filesystem>

#include "Host/Game.h"
#include "Host/Screen/ScreenObject.h"

void SavePicture(const std::string& name) {
  const char* const folder = std::getenv("TEST_PICTURES");
  if (!folder) return;
  std::filesystem::create_directories(folder);
  const std::unique_ptr<Canvas> canvas = Canvas::InMemory(ScreenSize(), 2);
  DrawGame(*canvas);
  canvas->SavePicture(std::string(folder) + "/" + name + ".png");
}
