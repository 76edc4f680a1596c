// What a level's lesson is made of, as read from the tables `TeachingModeTable` and `TutorialDeals`.
// App/Scripts/Help/Lessons/Tutorials.cpp tells how they are written.
#pragma once

#include <string>
#include <vector>

#include "Host/Play/PlayRequest.h"

struct LessonStep {
  // What ends it.
  enum class Ask { Nothing, Tap, Spin, Match, Trick };

  std::vector<Value> scripts;
  Ask ask = Ask::Nothing;
  std::vector<std::string> texts;  // keys of the captions: one, and for a trick one more for each of its targets
  std::vector<board::Cell> cells;  // the match, else any will do; the trick's targets; what a caption speaks of
  Value shows;                     // what else it speaks of: "Board", or the name of a part of the screen
  std::string trick;
  std::string gift;               // a trick
  Value answer;                   // a script that starts with the player's move
  std::vector<Value> introduces;  // keys of the bubbles that tell the same, and that he is then spared
};

struct LessonPlan {
  // Without steps where the level has no lesson, or the player has been through it or has won the level.
  static LessonPlan For(const PlayRequest& request);

  // Lays out the game that the steps count on.
  board::Start Deal(board::Start start) const;

  int level = 0;
  std::vector<LessonStep> steps;
  std::vector<board::HandedPiece> pieces;
  std::optional<board::Boost> boost;
};
