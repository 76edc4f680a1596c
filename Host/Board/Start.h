// How a game begins: the first board, with what boosts and a lesson bring to it.
#pragma once

#include <memory>
#include <vector>

#include "Host/Board/Game.h"

namespace board {

enum class Boost { MultiplierBonus, StartBurst, SpinSaver, LuckyWilds, WildBoard, BetterBurst };

// A piece that a lesson wants in a certain cell or slot.
struct HandedPiece {
  Cell place;
  Piece piece;
};

struct Start {
  uint64_t seed = 0;
  std::vector<Boost> boosts;
  std::vector<HandedPiece> handedPieces;
  SpecialGems gemYield{};  // currency for each gem of a colour that leaves, before the multiplier
  int64_t rankBonus = 0;   // points on top of a won level's score
};

// What the boosts change is told, too.
Game NewGame(std::shared_ptr<const Definition> definition, const Start& start, Events* events = nullptr);

}  // namespace board
