// A game on the board. It is a pure model: it knows no view and no clock, and the same seed and
// commands give the same game. It copies in less than a microsecond, so that hints and test players
// try moves on copies.
#pragma once

#include <array>
#include <boost/container/small_vector.hpp>
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "Host/Board/Definition.h"
#include "Host/Board/Events.h"
#include "Host/Core/Random.h"

namespace board {

// A cell that bites.
struct GemEater {
  int cooldown = 0;  // moves that it rests after a bite
  int turns = 0;     // moves until it opens
};

// Named entries that are to be applied, in order.
using EntryNames = boost::container::small_vector<Name, 16>;

struct MixState {
  const Mix* mix = nullptr;
  int delay = 0;
  int emitted = 0;     // since the last reset
  int firstEvent = 0;  // among the game's
};
struct EventState {
  int cooldown = 0;
  bool fired = false;   // waits for its condition to become false
  bool gotGem = false;  // a piece that it waits for was collected since the last move's pass
};

// What a move took something away from. All else of its kind spreads after the move.
struct Taken {
  bool ice = false;
  bool vines = false;
  bool lava = false;
  bool coverage = false;
};

struct Game {
  std::shared_ptr<const Definition> definition;
  Random random;
  Events* events = nullptr;  // where a command tells what it does; nowhere when it is only tried

  // The board
  Cells present;
  Cells steelGlass;
  Cells deadZones;  // for spreading coverage
  Cells gemEaters;
  Grid<Piece> pieces;
  Grid<Coverage> coverage;
  Grid<GemEater> eaters;
  std::array<bool, kMostColumns> hasSlot{};
  std::array<Piece, kMostColumns> slots;

  // Where pieces come from: the board mix, the reel mix, the break mix, then the level's own
  std::vector<MixState> mixes;
  std::vector<EventState> mixEvents;
  EntryNames waitingPatterns;  // of events that fired; applied as soon as the board settles
  uint32_t lastId = 0;

  // The play
  Phase phase = Phase::Playing;
  bool won = false;
  int spinsLeft = 0;
  int spinsPaid = 0;
  int spinsTaken = 0;  // free ones too
  int moves = 0;
  int tricksUsed = 0;
  int dealt = 0;  // slot gems of this spin
  int played = 0;
  int playableSlots = 0;  // after the last command
  int multiplier = 1;
  int spinSavers = 0;
  int64_t score = 0;
  SpecialGems specialGems{};

  int collected = 0;
  int eaten = 0;
  int eventsCounted = 0;
  int chestsBrought = 0;
  int mostToGo = 0;  // the most that was ever missing of the goal

  // The move
  int hits = 0;
  Taken taken;

  // What the level's spot, the player's rank, boosts and tricks bring
  SpecialGems gemYield{};
  int64_t rankBonus = 0;
  int burstSize = 8;  // gems in a group that makes a burst gem
  bool nextMatchIsMega = false;
};

inline bool HasSpinLeft(const Game& game) { return game.spinsLeft > 0 || game.definition->spins == kEndlessSpins; }

// Once the goal is met.
inline bool IsEndGame(const Game& game) {
  return game.phase == Phase::EndGameBurstGems || game.phase == Phase::EndGameExtraSpins;
}

// Adds to what the present command tells.
template <typename E>
void Tell(Game& game, E&& event) {
  if (game.events) game.events->emplace_back(std::forward<E>(event));
}

// Runs a command and returns what it told.
template <typename Command>
Events Told(Game& game, Command command) {
  Events events;
  game.events = &events;
  command();
  game.events = nullptr;
  return events;
}

}  // namespace board
