// A short scene before or after a level: who takes part, and what they do and say, one step after the other.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Core/Geometry.h"

enum class SceneTime { Intro, Outtro };  // before its level, or after it

// A member of a scene's cast. What is left open is as its template has it.
struct Role {
  std::string name;
  std::optional<Point> place;  // on this device, like the next
  std::optional<Point> bubble;
  bool isMirrored = false;
  bool hangs = false;  // its bubbles have their tail up
};

struct SceneStep {
  enum Action {
    Say,
    Enter,
    Leave,
    FadeIn,
    FadeOut,
    SparkleIn,
    HoldStill,
    Bounce,
    PutJarDown,
    GatherButterflies,
    Chime,
    Pause,
  };

  Action action;
  std::string who;   // nobody for a chime or a pause
  std::string text;  // what is said
  const char* edge = "";
  int milliseconds = 0;
  bool waits = false;  // for the end of an entrance or exit
};

struct Scene {
  std::string name;
  std::string level;  // the name of its definition
  SceneTime time;
  int land = 0;                    // whose file it stands in
  std::vector<std::string> about;  // pieces that it speaks of as being on its level's board
  int aboutLine = 0;               // where the file says that
  std::vector<Role> cast;          // from back to front
  std::vector<SceneStep> steps;
};
