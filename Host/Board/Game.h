// A game on the board, and the commands that a player gives. It is a pure model: it knows no view
// and no clock, and the same seed and commands give the same game. It copies in less than a
// microsecond, so that hints and test players try moves on copies.
#pragma once

#include <array>
#include <boost/container/small_vector.hpp>
#include <cstdint>
#include <memory>
#include <optional>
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
  EntryNames waitingPatterns;  // of events that fired while a piece was drawn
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

enum class Boost { MultiplierBonus, StartBurst, SpinSaver, LuckyWilds, WildBoard, BetterBurst };

// A piece that a tutorial wants in a certain cell or slot.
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
Game StartGame(std::shared_ptr<const Definition> definition, const Start& start, Events* events = nullptr);

// Commands. What can't be done is answered with a Refused, and changes nothing.
Events Spin(Game& game);
Events Play(Game& game, Cell cell);  // with the gem in the slot of its column
Events Continue(Game& game);         // five more spins after the last one
Events Finish(Game& game);           // gives up

// Plays without telling, for trying moves on a copy.
void TryPlay(Game& game, Cell cell);

// Where slot gems can be played now.
Cells Plays(const Game& game);
// How many of them have a match, whatever the phase.
int PlayableSlots(const Game& game);

// The stars for the score. A won level has at least one.
int Stars(const Game& game);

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
