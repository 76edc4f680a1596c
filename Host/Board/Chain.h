// The chain of hits that a match, a trick or the end game sets off, and what it leaves behind.
#pragma once

#include <boost/container/static_vector.hpp>

#include "Host/Board/Game.h"

namespace board {

// Hits that belong together. They go through the board stage by stage, since a piece that leaves
// fires its splash in the next stage; then the emptied cells get what the pieces leave behind.
class Chain {
 public:
  // Super wilds clear the given colour. Where that is not a single one, each clears the commonest that is left.
  Chain(Game& game, Reason kind, Cell start, Colors color);

  // The first stage.
  void HitOnce(Cell cell) { HitCell(cell, match_.kind, cell); }
  void HitMatch(Cells group);  // and what is hit by a match beside it
  void HitThrough(Cell cell);  // as often as it can be hit, coats included
  void MakeGem(const Piece& gem, Cells group);
  void BringBack(const Piece& piece, Cell cell);  // stands there again afterwards

  // The other stages, and what follows.
  void Resolve();

 private:
  struct Leaving {
    Cell cell;
    Piece piece;
    Specials splash = 0;
    int stage = 1;
  };
  struct Splash {
    Cell source;
    Reason reason;
    Cells struck;  // it hits a piece once
  };

  enum class Effect { Weakened, LostCoat, Leaves };

  void HitCell(Cell cell, Reason reason, Cell source);
  Effect Break(Piece& piece);
  void HitCoverage(Cell cell);
  HitPiece* Record(Cell cell);
  void OpenRecord(Cell cell);

  void MixBursts();
  void RunStages();
  void Fire(const Leaving& from);
  void FireBurst(const Leaving& from, Specials kinds);
  void RunLanes(Splash& splash, bool isWide, Cell along, WaveFronts& fronts);
  int RunWave(Splash& splash, Cell from, Cell step);
  bool Pass(Splash& splash, Cell cell);
  void Strike(Splash& splash, Cells cells);

  void PlaceSuccessor(const Leaving& gone);
  void PlaceMadeGem();
  void ApplyPatterns();

  Game& game_;
  Colors color_;
  int stage_ = 1;
  Cells done_;      // left or lost a coat: nothing more happens there
  Cells blocking_;  // as the present stage found them
  Cells immune_;
  boost::container::static_vector<Leaving, kMostColumns * kMostRows> leaving_;
  Piece made_;
  Cells madeBy_;
  Piece returning_;
  Cell returnCell_;
  Match match_;
};

}  // namespace board
