// Goes through the game as a player does, with the pointer alone: from the menu over the map into the levels. It takes
// what is given, declines what is offered, plays with the simple player, and waits for lives.
#pragma once

#include <functional>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Lands/LevelSpot.h"

class MapView;

void Pass(int milliseconds);  // of the game's time

class Walker {
 public:
  // Each ends in an error that says where, when it gets stuck.
  void WinUpTo(int level);
  void GoBackToMap();  // from wherever he is

  int Games() const { return games_; }
  int Losses() const { return losses_; }

  std::function<void(const Actor& dialog)> onDialog;  // before it answers one

 private:
  void GoOnUntil(const std::function<bool()>& isThere);
  void TakeStep();
  void AnswerDialog(const Actor& dialog);
  void PlayGame();
  void ChooseOnMap(MapView& map);

  bool wantsLevels_ = false;
  int games_ = 0, losses_ = 0;
  int idleSteps_ = 0;  // since the last game
  int gamesSinceProgress_ = 0;
};
