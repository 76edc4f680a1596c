// What the player clicks, on its way to the level's script. A click only leaves a wish; the script takes it when the
// last step has been told.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "Host/Play/BoardView.h"

struct Wish {
  enum Kind { Tap, Spin, Trick, SwipeEnd, GiveUpTrick, Continue, EndGame, DebugEnd } kind;
  board::Cell place = {};  // of a tap
  uint32_t slotGem = 0;    // that the picture showed in its column
  bool isEarly = false;    // it came while the board was still moving
  std::string trick = {};
  int stars = 0;  // for a developer's end
};

// Who tells the player what to do, and lets nothing else through.
class Guide {
 public:
  virtual void OnAsking() = 0;
  virtual bool Takes(const Wish& wish) = 0;

 protected:
  ~Guide() = default;
};

class PlayInput {
 public:
  explicit PlayInput(const BoardView& board) : board_(board) {}

  // False for a button that is not the game's.
  bool Click(const Actor& button);

  // Waits for the next wish, and calls `meanwhile` every tick with the milliseconds that it has waited unpaused.
  Wish Next(const std::function<void(int waited)>& meanwhile = {});
  bool IsAsking() const { return isAsking_; }

  // Help would come too late for a player who has tapped already, and a lesson gives its own.
  bool WantsHelp() const { return !wish_ && !guide; }

  // Ends the waiting without a command, and gives up a trick that is armed.
  void Interrupt() { wish_ = Wish{Wish::GiveUpTrick}; }

  std::function<void()> everyTick;  // in which it waits unpaused
  bool isTrickArmed = false;
  Guide* guide = nullptr;

 private:
  void Tap(board::Cell place);

  const BoardView& board_;
  std::optional<Wish> wish_;
  bool isAsking_ = false;
};
