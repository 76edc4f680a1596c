// The help bubbles of the play screen: what is new to the player, and why what he tapped did nothing.
#pragma once

#include "Host/Board/Tricks.h"
#include "Host/Play/BoardView.h"

class BoardHelp {
 public:
  BoardHelp(const BoardView& board, const board::Game& game) : board_(board), game_(game) {}

  // Each of these is told once.
  void IntroduceFeature() const;
  void IntroduceContinueToken() const;
  void IntroduceTrick(board::Trick trick) const;
  void IntroduceSecondSlot(board::Cell first) const;  // of the Shifter
  void ExplainRefusal(const board::Refused& refused) const;

  // And these every time.
  void ExplainSlot(int column) const;
  void ExplainWrongPick(board::Trick trick, const std::string& name, board::Cell place) const;

 private:
  const BoardView& board_;
  const board::Game& game_;
};
