// The program from its start to its end: loads the modules, shows the first screen, keeps the time.
#pragma once

#include <memory>
#include <string>

#include "Host/Graphics/Canvas.h"

struct StartOptions {
  std::string assets;  // the folder that holds App and OrvoEngine
  std::string data;    // of the player's own files; empty for the usual one
  std::string device;  // a family of Host/System/Device.h; empty for the usual one
  std::string language;
  std::string firstScreen = "MenuScreen";
  bool debugUI = false;  // shows the controls of developers
};

// Throws an Error whose text says which module failed, before any module of its list has run, or that another running
// game has taken the data folder.
void StartGame(const StartOptions& options);

// Saves everything now. False when the disk refuses.
bool SaveGame();

// Ends all scripts and screens, and saves what that changed.
bool EndGame();

// The player wants to leave: the window closes. He may change his mind when his progress can't be saved.
void QuitGame();
void StayInGame();
bool IsQuitting();

// Draws the current screen; false if it looks as it did the last time.
bool DrawGame(Canvas& canvas);
