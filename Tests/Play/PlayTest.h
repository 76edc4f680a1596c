// The ground of tests that play on the play screen. Each of them also fails where the audit finds the picture wrong.
#pragma once

#include "Host/Board/SimplePlayer.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Tests/GameTest.h"

class PlayTest : public GameTest {
 protected:
  // Up to the player's first turn.
  static AutoPlayer Open(const PlayRequest& request) {
    PlayLevel(request);
    const AutoPlayer player;
    player.AwaitTurn();
    return player;
  }
  static AutoPlayer Open(const Value& level, uint64_t seed = 1) { return Open(PlayRequest::For(level, seed)); }

  static Actor Find(const char* name) { return Actor(CurrentScreenObject()).FindChild(name); }
  static void Give(const std::string& thing, int amount) { Trade({.gives = {{thing, amount}}}); }
  static bool IsOnMenu() { return CurrentScreenObject()->name == Value("MenuScreen"); }

  static void CloseEndDialog() {
    CurrentScreenObject()->StopDialog(CurrentScreenObject()->TopDialog());
    Wait(1000);
  }
};
