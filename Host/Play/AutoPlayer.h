// Plays on the play screen as a player does, with the pointer, for the console and the tests. It gives the model no
// command itself, so a button that is covered or dead stops it with an error.
#pragma once

#include <functional>
#include <memory>

#include "Host/Play/LevelFlow.h"

class AutoPlayer {
 public:
  AutoPlayer();  // an error unless a level is being played

  const board::Game& Game() const { return flow_->Game(); }

  // Moves the time until the level waits for the player, skipping scenes and getting past captions and bubbles. False
  // when its end dialog has come instead, or its screen is gone.
  bool AwaitTurn() const;

  // What a lesson points at, else the best move, else the spin button, else the end of the game. False when the level
  // is over.
  bool PlayOne() const;
  void PlayToTheEnd() const;

  void Tap(board::Cell place) const;
  void Click(const char* buttonName) const;

  std::function<void()> everyTick;  // for those who take pictures

 private:
  void Tick() const;
  void FollowPointer() const;

  Actor screen_;
  std::shared_ptr<LevelFlow> flow_;
};
