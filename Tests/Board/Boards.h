// Boards drawn as text, for tests of the board's rules. One letter is one cell:
//   B G P R Y O   gems         W  a wild gem      .  an empty cell    (space)  a missing square
//   s  a stone    #  steel     c  a chest         l  lava             *  anything else
//   ?  what the level laid there
#pragma once

#include <string>
#include <vector>

#include "Host/Board/Commands.h"
#include "Host/Board/Game.h"
#include "Host/Board/Start.h"

namespace board {

using Rows = std::vector<std::string>;

// Sets of specials that levels are made of.
constexpr Specials kCrate =
    DontCountForMatchSize | CantCover | SpreadAdjacent | ForbidClearEverything | DontMoveDown | DontCountForCoverage;
constexpr Specials kStone = kCrate | BlockSplash;
constexpr Specials kBarrel = kStone & ~DontMoveDown;
constexpr Specials kSteel = DontMoveDown | DontCountForMatchSize | CantCover | SplashImmune | ForbidClearEverything |
                            DontCountForCoverage | BlockSplash;
constexpr Specials kSafe =
    CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage | BlockSplash | SplashImmune;
constexpr Specials kJail = CantCover | DontMoveDown | DontCountForCoverage | BlockSplash;
constexpr Specials kIce = CantCover | DontMoveDown | DontCountForCoverage | BlockSplash | SpreadAdjacent | Freeze;
constexpr Specials kLava =
    CantCover | DontMoveDown | DontCountForCoverage | DontCountForMatchSize | SpreadAdjacent | SpreadAndConsume;
constexpr Specials kLaser = CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage | BlockSplash;
constexpr Specials kElevator =
    DontCountForMatchSize | CantCover | MatchAtTop | Valuable | DontCountForCoverage | SplashImmune | FallUp;
constexpr Specials kLockedGift = DontMoveDown | BlockSplash | ForbidClearEverything | SplashImmune | TransferOnCover |
                                 AlwaysSpreadAdjacent | ForbidColorClear;
constexpr Specials kBalloon = FallUp | CantCover;
constexpr Specials kWinged = Mobile | CantCover | DontCountForCoverage;

enum Color : Colors { Blue = 1, Green = 2, Purple = 4, Red = 8, Yellow = 16, Orange = 32 };

// A level on the small board in which no new gems come, so that everything that stands on the board
// was put there. Missing squares are those of the picture.
Definition StillLevel();

// A game at rest after its first spin, with this board and these slots.
Game Lay(Definition level, const Rows& rows, const std::string& slots);

// Puts gems into the slots, as if a spin had brought them.
void Deal(Game& game, const std::string& slots);

inline Piece& At(Game& game, int x, int y) { return game.pieces[{x, y}]; }
Piece PieceOf(char letter);
Rows Picture(const Game& game);

// Some command that is possible now: plays, spins and every trick in turn. The game is over soon
// after the sixtieth.
Events GiveCommand(Game& game, int number);

template <typename E>
std::vector<E> Of(const Events& events) {
  std::vector<E> found;
  for (const Event& event : events) {
    if (const E* wanted = std::get_if<E>(&event)) found.push_back(*wanted);
  }
  return found;
}

}  // namespace board
