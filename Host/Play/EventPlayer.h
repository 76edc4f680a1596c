// Tells what a command did, step by step, with the board's scripts. It runs inside the level's script, and reads the
// events and the book, never the game, which is ahead of the picture.
#pragma once

#include <vector>

#include "Host/Play/BoardView.h"
#include "Host/Play/Hud.h"
#include "Host/Play/Steps.h"

class EventPlayer {
 public:
  EventPlayer(const Actor& views, BoardView& board, Hud& hud, const Value& stats, int64_t score)
      : views_(views), board_(board), hud_(hud), stats_(stats), score_(score), announcedScore_(score) {}

  void Play(const board::Events& events);

 private:
  void Play(const Step& step);
  void BeginCause(const Step& step);
  void Begin(const char* script, std::vector<Value> arguments);  // on the views; the step waits for it
  void AwaitStep();

  void Spin(const board::Spun& spun);
  void Refuse(const board::Refused& refused);
  void Cover(const board::Covered& covered);
  void Match(const board::Match& match);
  void ApplyPatterns(const std::vector<board::AppliedPattern>& patterns);
  void Book(const std::vector<board::AppliedPattern>& patterns);
  void LaySquares(const std::vector<board::AppliedPattern>& patterns);
  void Drop(const board::Events& falls);
  void Bite(const Step& step);
  void Fly(const std::vector<board::Swapped>& swaps);
  void Change(const Step& step);
  void CountBombs(const std::vector<board::CountedDown>& counts);
  void EnterPhase(const board::PhaseChanged& change);
  void SpendExtraSpins(const Step& step);
  void Note(const board::Events& events);
  void AnnounceScore();

  Actor views_;
  BoardView& board_;
  Hud& hud_;
  Value stats_;

  std::vector<Ref<ScriptObject>> running_;
  std::vector<uint32_t> redress_;          // pieces that get a new view when the step has changed their old one
  std::optional<board::SaverUsed> saver_;  // that gives the next spin
  int64_t score_, announcedScore_;
  int hitPieces_ = 0;
  bool hasKeyGem_ = false;
};
