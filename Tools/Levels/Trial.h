// Games of the simple player that tell how a level goes with any number of spins. Until its last spin he plays the
// same however many there are, so each game is played once, and only as far as is asked.
#pragma once

#include <vector>

#include "Host/Board/Game.h"
#include "Tools/Levels/Workers.h"

// Takes a paid spin, and plays it with the free ones that follow. False when these don't seem to end.
bool PlaySpin(board::Game& game);

class Trial {
 public:
  // With the seeds from 1 on.
  Trial(SharedDefinition level, int games);

  // The share of the games that is won with so many spins.
  double WinsWith(int spins);

  // The games as they end with so many spins.
  std::vector<board::Game> EndingsWith(int spins);

  // The share of those played so far that brought nothing to play.
  double SpinsInVain() const;

  bool HasEndlessSpins() const { return hasEndlessSpins_; }

 private:
  void PlayUpTo(int spins);

  std::vector<std::vector<board::Game>> games_;  // each as it stood at its start, and after each paid spin
  bool hasEndlessSpins_ = false;
};
