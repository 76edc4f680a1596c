// The one way in which the player in play buys, spends and is given anything. A trade checks, changes his record and
// writes his card before it returns, so a kill leaves all of it or nothing. Book first, show afterwards.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// Named as `Player::Owned` names them; also "Lives" and "Tickets", and "InfiniteLives" in minutes.
struct Goods {
  std::string thing;
  int amount;
};

// A source pays once for each stamp in turn: {"Wheel", today}, {"Lesson7"}. Only the last is kept.
struct Once {
  std::string source;
  int64_t stamp = 1;
};

struct Deal {
  std::vector<Goods> takes, gives;
  std::optional<Once> once;
};

enum class Traded { Done, TooLittle, AlreadyDone };

Traded Trade(const Deal& deal);
bool WasTraded(const Once& once);

// What the card itself says; `Player::Owned` keeps it within bounds.
enum class GoldBalance { Sound, Negative, TooHigh };
GoldBalance CheckGold();
bool MendGold();  // false when there was nothing to mend

// While one exists, trades leave the writing to it: what belongs together reaches the card together.
class OneWrite {
 public:
  OneWrite();
  OneWrite(const OneWrite&) = delete;
  ~OneWrite();
};
