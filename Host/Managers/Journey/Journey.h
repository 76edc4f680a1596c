// What a game costs and what it brings. Each of the two is one transaction, written to the card before anything of it
// is shown.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Managers/Road/GameReport.h"

namespace Journey {

// A game that is paid for and not settled yet.
struct Begun {
  LevelSpot spot;
  std::optional<int64_t> challengeDay;  // in place of a spot
  std::vector<std::string> boosts;
  std::vector<Goods> paid;  // but for the life
  int livesBefore = 0;      // or tickets; 0 when none was taken
};

// Takes a life, on the mountain a ticket, and the boosts. False, with nothing taken, when he lacks one of them.
bool Begin(LevelSpot spot, const std::vector<std::string>& boosts);
bool BeginChallenge(const std::vector<std::string>& boosts);  // today's, which costs no life
const std::optional<Begun>& BegunGame();
void CallOff();  // it can't be played, and gives back what it took

// Books a game that has ended, won or lost. A win gives the life back, so losing, leaving and a kill cost one.
EndGameStats Settle(const GameReport& report);

// What the star, 1 to 3, of any level pays when it is first won.
int GoldForStar(int star);

}  // namespace Journey
