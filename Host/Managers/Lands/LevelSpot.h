// A level's place in the level order, on the main path or beside it.
#pragma once

#include <algorithm>
#include <climits>
#include <cstdint>
#include <string_view>

#include "Host/Core/Value.h"

enum class GameKind { Level, Challenge, LabEvent, TreasureCave, Mountain };

// Where a level is played. Results go by it and not by the definition's name, since a few stand at two spots.
struct LevelSpot {
  int number = 0;    // the level's on the main path, else its index in the land's side levels
  int sideLand = 0;  // 0 on the main path

  // The last spot of that definition in the level order; number 0 when it has none.
  static LevelSpot Of(std::string_view definitionName);

  Value Entry() const;  // of `Levels` or `SideLevels`; nothing when there is no such spot
  int Land() const;
  GameKind Kind() const;  // a tunnel's is Level, the Burst tournament's LabEvent
  bool IsTunnel() const;
  bool IsCaveLevel() const;

  bool operator==(const LevelSpot&) const = default;
};

struct LevelResult {
  int stars = 0;
  int score = 0;
};

// The board counts further than a card does.
constexpr int ClampedScore(int64_t score) { return static_cast<int>(std::min<int64_t>(score, INT_MAX)); }

// How many lands are in play.
int TotalLands();
