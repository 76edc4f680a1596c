// The things that a generated level can be about, and how each is laid on its board.
#pragma once

#include <span>
#include <string_view>
#include <utility>
#include <vector>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Patterns/BoardPattern.h"
#include "Host/Core/Random.h"

// A level while its themes are laid.
struct Draft {
  Level& level;
  Random random;
  BoardSize size;
  bool hasGates = false;                   // that switches open
  std::vector<std::pair<int, int>> taken;  // by pieces that were put on single cells

  int From(int low, int high) { return low + random.Below(high - low + 1); }
};

// Some things never leave the board, or come back at once. They stand in the way of each other, of what must fall or
// rise, and of what must be played on.
enum class Room { Indifferent, Takes, Needs };

// What a goal may ask for on the large board.
struct Amounts {
  int least = 0;
  int most = 0;

  explicit operator bool() const { return most > 0; }
};

struct Theme {
  std::string_view name;
  int firstLevel;               // which introduces it
  std::string_view words = "";  // that speak of it in a level's name
  const char* feature = nullptr;
  Room room = Room::Indifferent;
  int few = 0;  // pieces beside another goal, or to begin collecting with; 0: as few as a goal can ask to clear

  const char* counted = nullptr;  // the goal's word for it; without one it only stands in the way, or helps
  Amounts clear;
  Amounts collect;
  int supply = 0;  // pieces that each spin brings while they are collected

  PieceData (*piece)(int count) = nullptr;         // laid on a pattern of the theme's name
  void (*lay)(Draft& draft, int count) = nullptr;  // instead, where that takes more
};

std::span<const Theme> Themes();

// Of names that are separated by blanks. An unknown one is an error.
std::vector<const Theme*> ThemesNamed(std::string_view names);
