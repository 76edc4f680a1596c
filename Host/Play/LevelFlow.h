// A level from its first scene to the way back, as one script on the play screen. The model decides each command at
// once; the screen tells it afterwards, and is then held against the model.
#pragma once

#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Managers/Road/GameReport.h"
#include "Host/Play/BoardHelp.h"
#include "Host/Play/EventPlayer.h"
#include "Host/Play/Lesson.h"
#include "Host/Play/PlayInput.h"
#include "Host/Play/TimeLimit.h"

class LevelFlow {
 public:
  // Builds the views and the first board.
  LevelFlow(const Actor& screen, PlayRequest request);

  // Each is the body of a script. Whoever leaves ends the other one first.
  void Run();
  void Leave();

  const board::Game& Game() const { return game_; }
  const BoardView& Board() const { return board_; }
  PlayInput& Input() { return input_; }
  Lesson& Teaching() { return lesson_; }
  int Commands() const { return commands_; }

 private:
  // The beginning and the end.
  bool HasStory() const { return !request_.challengeDay && !wasWonBefore_; }
  int LevelOfScene() const { return request_.spot.sideLand ? 0 : request_.spot.number; }  // 0 beside the main path
  void TellOpening() const;
  void TellEndings() const;
  void BookEnding() const;
  void Open();
  void PresentBoosts();
  void Settle();
  void Close() const;

  // A turn.
  board::Events NextCommand();
  void PassTick();
  board::Events RunOutOfTime();
  void Book(const board::Events& events);
  void Tell(const board::Events& events);
  void OfferWhatIsDue();
  void WithdrawOffers();
  void Introduce() const;
  void HintAfter(int waited) const;

  // The commands.
  board::Events Tap(const Wish& wish);
  board::Events Spin();
  bool HasTrick(board::Trick trick, const std::string& name) const;
  std::optional<std::vector<board::Cell>> Aim(board::Trick trick, const std::string& name);
  board::Events UseTrick(const std::string& name);
  void OfferWayToContinue(int missingGold);
  board::Events Continue();
  bool GoesOnForBursts();
  board::Events EndGame();
  board::Events EndAsDeveloper(int stars);

  Actor screen_, views_;
  PlayRequest request_;
  Value definition_;
  LessonPlan plan_;
  board::Events boosted_;
  board::Game game_;
  Value stats_;
  BoardView board_;
  Hud hud_;
  EventPlayer player_;
  PlayInput input_;
  TimeLimit time_;
  const bool wasWonBefore_;
  Lesson lesson_;
  BoardHelp help_;
  GameReport report_;
  EndGameStats settled_;
  int commands_ = 0;
  bool isSpinOffered_ = false;
  int spinIntroduced_ = -1;
  bool wasVideoOffered_ = false;
  bool wasAskedAboutBursts_ = false;
};
