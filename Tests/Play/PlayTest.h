// The ground of tests that play on the play screen. Each of them also fails where the audit finds the picture wrong.
#pragma once

#include "Host/Board/SimplePlayer.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Play/AutoPlayer.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

class PlayTest : public ClickingTest {
 protected:
  // Up to the player's first turn.
  static AutoPlayer Open(const PlayRequest& request) {
    PlayLevel(request);
    const AutoPlayer player;
    player.AwaitTurn();
    return player;
  }
  static AutoPlayer Open(const Value& level, uint64_t seed = 1) { return Open(PlayRequest::For(level, seed)); }

  static void Give(const std::string& thing, int amount) { Trade({.gives = {{thing, amount}}}); }
  static bool IsOnMenu() { return CurrentScreenObject()->name == Value("MenuScreen"); }

  static void CloseEndDialog() {
    CurrentScreenObject()->StopDialog(Top());
    Wait(1000);
  }
};
