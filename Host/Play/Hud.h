// The heads-up display as the controller fills it: the goal, the spins, the savers, the tricks and the special gems.
// The score is counted up by the board's scripts.
#pragma once

#include <string>
#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Board/Game.h"

// A level's goal in the player's language.
class GoalText {
 public:
  GoalText(const Value& definition, const board::Definition& level);

  std::string Task() const;
  std::string Limit() const;
  std::string Left(int count) const;
  std::string NearMiss(int count) const;
  int64_t ScoreToReach() const;  // 0 where the goal is another

 private:
  std::string Fill(const char* key, int count) const;
  std::string Fill(const char* key, int count, const std::string& things) const;

  board::Goal goal_;
  int spins_, seconds_;
  int64_t score_;
  std::string singular_ = "Square", plural_ = "Squares", verb_ = "Clear";
};

class Hud {
 public:
  Hud(const Actor& views, const board::Game& game, const Value& definition);

  const GoalText& Goal() const { return goal_; }
  // The daily challenge's banners take the place of the goal's.
  void ShowChallenge(int64_t target, int bestToday) const;
  void TickOffBeatenScores(int64_t score) const;

  void ShowGoal(int left);
  void ShowSpins(int left, const char* callout = "CalloutSpinsChanging");
  void ShowMultiplier(int multiplier);
  void HideSaver(int left) const;
  int GoalLeft() const { return goalLeft_; }
  int Multiplier() const { return multiplier_; }
  int Spins() const { return spins_; }
  Actor ScoreLabel() const { return views_["ScoreContainer"]["ScoreLabel"]; }
  Actor SpinsLabel() const { return views_["RemainingSpinsContainer"]["RemainingSpinsLabel"]; }

  // From the player's card. A button's field `trickName` tells which it is.
  void ShowTricks(const std::string& armed = "") const;
  Actor TrickButton(const std::string& trick) const;
  bool IsLocked(const std::string& trick) const;
  void JudgeTricks(const board::Game& game) const;  // out of spins, into their fields `isOfUse`
  void ShowContinuePrice() const;
  void WelcomeContinueToken() const;  // waits until it has taken the gold's place

  std::string lentTrick;  // that a lesson lets him use for nothing

 private:
  void ShowGemCounters(const board::SpecialGems& yield) const;

  Actor views_;
  GoalText goal_;
  std::vector<std::string> tricks_;
  int goalLeft_ = -1, mostToGo_ = 0, spins_ = 0, multiplier_ = 1;
};

// Puts a value in the place of {name}.
std::string Filled(std::string text, const char* name, const std::string& value);
