// A level as the board's rules need it: everything read, checked and worked out before the first
// piece is laid. It never changes while games are played from it.
#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "Host/Board/Piece.h"

namespace board {

// Sets of cells, one of which is drawn at each use. Where there are several, they are random spots.
// None: whatever uses it does nothing.
using Pattern = std::vector<Cells>;

struct MixElement {
  Name name;
  double weight = 1;
  bool anyOneMatchFlag = false;  // each piece gets one colour out of the mask
  Piece piece;
};

enum class EventType { EmitCount, Population, GetGem, Spin };
enum class Comparator { Equals, Less, Greater };

// What a mix watches, and what happens then.
struct MixEvent {
  EventType eventType = EventType::Population;
  std::optional<int> count;  // without one a population event never fires
  Comparator comparator = Comparator::Equals;
  Filters gemType;

  std::optional<int> newDelay;
  Name targetMix;  // none = the event's own mix
  bool reset = false;
  Names patterns;
  bool incrementGoal = false;
  std::optional<int> cooldown;
  std::vector<int> setCooldowns;
  // Ready again, whatever the cooldown, once its condition has been false in between.
  bool rearms = false;
};

// Where pieces come from. The delay is 0 while it gives pieces, -1 while it is off, and above 0 the
// number of moves until it is on.
struct Mix {
  Name name;
  std::vector<MixElement> elements;
  int delay = 0;
  std::vector<MixEvent> events;
  std::vector<int> cooldowns;
  bool shuffle = true;  // else the leftmost free slot gets the piece
};

// What is done to the cells of a pattern and the pieces on them.
struct PatternEntry {
  Name entryName;
  Pattern pattern;
  Filters filter;
  bool retry = false;  // draws until the filter fits
  int randomAdditionalPositions = 0;

  Names replacePieces;         // mixes
  bool replaceByGems = false;  // by gems of the board mix
  bool addPieces = false;
  bool clearPieces = false;

  PieceFields piece;
  bool anyOneMatchFlag = false;

  std::optional<int> matchRequirement;
  std::optional<bool> gemEater;
  std::optional<int> gemEaterCooldown;
  std::optional<int> gemEaterDelay;
  std::optional<bool> spreadingPatternsDeadzones;
};

// Null when none bears that name.
const PatternEntry* FindEntry(const std::vector<PatternEntry>& entries, Name name);

// Pieces that take the place of plain gems while the level goes on.
struct Placement {
  MixElement element;
  std::vector<int> frequencies;  // number of pieces, spin by spin, from the first fill on
  bool inactiveForInitialPlacement = false;
};

struct Portal {
  Cell entrance;
  Cell exit;
};

enum class GoalKind { Finish, GemsRemain, GetGem, EatGem, TriggerEvents, Patterns };

struct Goal {
  GoalKind kind = GoalKind::Finish;
  int count = 0;
  Filters filter;

  // It asks that none is left, not for a number.
  bool IsToClear() const { return kind == GoalKind::GemsRemain || kind == GoalKind::Patterns; }
};

// What takes over once the goal is met.
struct EndGameChanges {
  std::vector<Mix> mixes;
  std::vector<PatternEntry> entries;
  std::optional<Mix> boardMix;
};

constexpr int kEndlessSpins = -1;  // of a level that limits the player by something else

struct Definition {
  std::string name;
  bool largeBoard = false;
  int spins = 5;
  int gemTypes = 5;

  Pattern missingSquares;
  Pattern missingReels;  // every column with a mark lacks its slot
  Pattern steelGlass;
  std::vector<Portal> portals;

  Mix boardMix;
  Mix reelMix;
  Mix breakMix;  // what a gem spawner without mixes of its own leaves
  std::vector<Mix> mixes;
  Names boardMixes;
  Names reelMixes = {kReelDefaultMix};

  std::vector<PatternEntry> initialPatterns;
  std::vector<PatternEntry> namedPatterns;
  std::vector<Placement> placements;
  bool bringsChests = false;  // one after another, as many as the goal asks for

  // Cells gained in a move, move by move.
  std::vector<int> iceSpeed = {1};
  std::vector<int> vineSpeed = {1};
  std::vector<int> lavaSpeed = {1};
  bool coverageSpreads = false;
  bool gemsMoveDiagonally = true;

  EndGameChanges endGame;
  Goal goal;
  std::array<int64_t, 3> stars{};

  int Columns() const { return largeBoard ? 7 : 6; }
  int Rows() const { return largeBoard ? 8 : 7; }
  const Mix* FindMix(Name mixName) const;  // among its own, or null

  static constexpr const char* kReelDefaultMix = "ReelDefaultMix";
};

// The colours of a level with equal weights, and on the reels a few wild gems.
Mix DefaultBoardMix(int gemTypes);
Mix DefaultReelMix(int gemTypes);

// A level with the default mixes.
Definition PlainLevel(int gemTypes, bool largeBoard);

// Changes to a mix. Each element of `others` replaces the one of its name, or joins.
void OverrideElements(Mix& mix, const std::vector<MixElement>& others);
void MultiplyWeights(Mix& mix, const std::vector<MixElement>& factors);

// Those that come into the slots.
void MultiplyWilds(Definition& level, double factor);

}  // namespace board
