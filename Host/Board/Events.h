// What a command did, in the order in which it happened, for a view that plays it later. Events
// carry the state that they lead to, so that the view never asks the game in between. At rest it
// compares its pieces with the game's.
#pragma once

#include <array>
#include <cstdint>
#include <variant>
#include <vector>

#include "Host/Board/Piece.h"

namespace board {

enum class Phase { Playing, OutOfSpins, EndGameBurstGems, EndGameExtraSpins, Over };

// Why a piece is hit: the five kinds of match, then the splashes.
enum class Reason {
  Core,
  GemSwipe,
  Hammer,
  StealPiece,
  PieceDrop,
  VerticalSplash,
  HorizontalSplash,
  AreaSplash,
  PlusSplash,
  WideVerticalSplash,
  WideHorizontalSplash,
  WidePlusSplash,
  SuperWild,
};
// "core", "superWild" and so on, as the match animation names them.
const char* TextOf(Reason reason);

// Currency won, by the number of the gem's colour.
using SpecialGems = std::array<int, 6>;

// How often a cell has to be matched on, and has been.
struct Coverage {
  int needed = 0;
  int made = 0;
  int Left() const { return needed - made; }
  friend bool operator==(const Coverage&, const Coverage&) = default;
};

struct Hit {
  int stage = 1;
  Reason reason = Reason::Core;
  Cell source;  // of a splash: the cell of the piece that fired it, which left a stage before
};

// The cells that the fronts of a splash ran before the edge or a blocking piece. Lane 0 is the
// piece's own row or column, 1 the one above or to the left, 2 the one below or to the right.
struct WaveFronts {
  std::array<int, 3> left{};
  std::array<int, 3> right{};
  std::array<int, 3> up{};
  std::array<int, 3> down{};
};

struct HitPiece {
  Cell cell;
  Piece piece;  // as it was before
  std::vector<Hit> hits;
  int hitsNeeded = 1;            // as many hits break the piece or its coat; more: it stays
  std::vector<Reason> splashes;  // that it fires, at most two
  WaveFronts waves;
  Piece successor;  // what takes its place, or the gem freed of its coat
  Piece made;       // the gem that this piece's group makes, in `madeCell`
  Cell madeCell;
  std::vector<Name> patterns;  // that it applies
  Coverage coverageBefore;
  Coverage coverage;
  int64_t score = 0;
  int specialGems = 0;
};

// A named entry at work. A piece that was only changed stands on both sides, with the same id.
struct AppliedPattern {
  struct Change {
    Cell cell;
    Piece removed;
    Piece added;
  };
  Name name;
  std::vector<Piece> appliedBy;  // nobody: a mix event
  std::vector<Change> changes;
  bool replaces = false;  // new pieces take the place of the old ones
};

// The slots are filled.
struct Spun {
  bool free = false;
  int multiplier = 1;
  int spinsLeft = 0;
  std::vector<Piece> slots;  // one for each column, no piece where nothing came
};

enum class Refusal { NotNow, SpinNeeded, PlayLeft, NoSlotGem, NoPiece, SteelGlass, CantBeCovered, NoMatch, NoTarget };
struct Refused {
  Refusal reason = Refusal::NotNow;
  Cell cell;  // its column is the slot's
};

struct Covered {
  Piece slotPiece;
  Piece covered;
  Cell cell;
};

struct Match {
  Reason kind = Reason::Core;
  Cell start;
  int slotsPlayed = 0;
  int multiplier = 1;
  int64_t score = 0;             // without the next, and without what starstones and totems bring
  int64_t coverageScore = 0;     // for the last coverage of the board
  std::vector<HitPiece> pieces;  // one for each cell
  std::vector<AppliedPattern> patterns;
};

// Entries that no hit piece applied.
struct PatternsApplied {
  std::vector<AppliedPattern> patterns;
};

// One step of a piece. New ones come from above the board (rows -1, -2, ...) or out of a maker.
struct Moved {
  Piece piece;
  Cell from;
  Cell to;
  bool throughPortal = false;
  bool isNew = false;
  uint32_t maker = 0;  // its id
};

// Ice, vines or lava took a piece, or lava grew stronger.
struct Changed {
  Piece piece;
  Cell cell;
  Specials oldSpecials = 0;
  int oldExtraHits = 0;
  bool fromIce = false;
  Cell source;
};

struct Bitten {
  Cell cell;
  Piece piece;  // none: there was nothing to eat
};
struct EaterChanged {
  Cell cell;
  int turnsLeft = 0;  // 0: open
};

struct Swapped {
  Piece mover;
  Cell from;
  Cell to;
  uint32_t displaced = 0;  // the piece that went the other way, if any
};

// A tornado's count ran out, on the board or in a slot.
struct Vanished {
  Piece piece;
  Cell cell;
};
enum class Countdown { Bomb, FloorBomb, Tornado };
struct Counted {
  Countdown kind = Countdown::Bomb;
  Piece piece;
  int turns = 0;
};

struct CoverageSpread {
  Cell cell;
  Coverage coverage;
};

// A trick, a start boost or a boomerang changed what is in a slot.
struct SlotChanged {
  int column = 0;
  Piece piece;
};

struct SaverUsed {
  int left = 0;
};

struct Scored {
  int64_t score = 0;
  SpecialGems specialGems{};
};
struct GoalChanged {
  int left = 0;
};
struct SpinsChanged {
  int left = 0;
};
struct MultiplierChanged {
  int multiplier = 1;
};
struct PhaseChanged {
  Phase phase = Phase::Playing;
  bool won = false;
  bool nearMiss = false;  // out of spins with the goal in sight
  int soonestBomb = -1;   // the lowest count on the board: at 0 it ended the play
  bool isFloorBomb = false;
};

using Event = std::variant<Spun, Refused, Covered, Match, PatternsApplied, Moved, Changed, Bitten, EaterChanged,
                           Swapped, Vanished, Counted, CoverageSpread, SlotChanged, SaverUsed, Scored, GoalChanged,
                           SpinsChanged, MultiplierChanged, PhaseChanged>;
using Events = std::vector<Event>;

}  // namespace board
