// A trick from the click on its button until its targets are chosen: what the player picks, and the scripts that show
// it. It runs inside the level's script.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Board/Tricks.h"
#include "Host/Play/BoardHelp.h"
#include "Host/Play/PlayInput.h"

class TrickInput {
 public:
  TrickInput(const Actor& views, const BoardView& board, PlayInput& input, const BoardHelp& help,
             const board::Game& game, board::Trick trick, std::string name);

  // Nothing when the player gives it up.
  std::optional<std::vector<board::Cell>> Aim();

 private:
  using Picks = std::optional<std::vector<board::Cell>>;

  Wish NextWish(const std::function<void(int)>& meanwhile = {});
  bool IsTarget(board::Cell place) const;
  std::optional<board::Cell> Pick(const std::function<bool(board::Cell)>& suits = {});
  Picks PickPiece();
  Picks PickSlots();
  Picks Swipe();
  void ExtendSwipe(std::vector<board::Cell>& path, board::Cell to) const;

  Actor views_;
  const BoardView& board_;
  PlayInput& input_;
  const BoardHelp& help_;
  board::Trick trick_;
  std::string name_;
  std::vector<board::Cell> targets_;
};
