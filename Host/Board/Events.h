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

// Currency won, by the number of the gem's colour.
using SpecialGems = std::array<int, kGemColors>;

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
  int hitsNeeded = 1;            // to make it leave; with fewer it stays
  std::vector<Reason> splashes;  // that it fires, at most two
  WaveFronts waves;
  Piece successor;  // what takes its place, or what has become of it when it stays
  Coverage coverageBefore;
  Coverage coverage;
  int64_t score = 0;
  int specialGems = 0;

  bool Stays() const { return successor.id == piece.id; }
};

// Cobwebs spread to a cell, or an entry lays or clears its coverage.
struct CoverageSpread {
  Cell cell;
  Coverage coverage;
};

// A named entry at work. A piece that was only changed stands on both sides, with the same id.
struct AppliedPattern {
  struct Change {
    Cell cell;
    Piece removed;
    Piece added;
  };
  Name name;
  Piece appliedBy;  // none: a mix event or a placement
  std::vector<Change> changes;
  std::vector<CoverageSpread> coverage;
  bool replaces = false;  // new pieces take the place of the old ones
};

enum class SpinKind { Paid, Free, Trick, Wild };

// The slots are filled.
struct Spun {
  SpinKind kind = SpinKind::Paid;
  int multiplier = 1;
  int spinsLeft = 0;
  std::array<Piece, kMostColumns> slots;  // no piece where nothing came
};

enum class Refusal { NotNow, SpinNeeded, PlayLeft, NoSlotGem, NoPiece, SteelGlass, CantBeCovered, NoMatch, NoTarget };
constexpr Cell kNoCell = {-1, -1};
struct Refused {
  Refusal reason = Refusal::NotNow;
  Cell cell = kNoCell;  // its column is the slot's
};

// A slot gem flies to its cell.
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
  Piece made;                    // the gem that a big match leaves, or none
  Cell madeCell;
  Cells madeBy;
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

// Ice, vines or lava took a piece, lava grew stronger, or a boost, a trick or the end game made more of a gem.
struct Changed {
  Piece piece;
  Cell cell;
  Specials oldSpecials = 0;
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
  bool isGone = false;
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
// A floor bomb reached the floor.
struct Armed {
  Piece piece;
};
enum class Countdown { Bomb, FloorBomb, Tornado };
struct CountedDown {
  Countdown kind = Countdown::Bomb;
  Piece piece;
  int turns = 0;
};

// A trick or a boomerang changed what is in a slot.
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
struct RankBonus {
  int64_t bonus = 0;
  int64_t score = 0;  // with it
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
                           Swapped, Vanished, Armed, CountedDown, CoverageSpread, SlotChanged, SaverUsed, Scored,
                           RankBonus, GoalChanged, SpinsChanged, MultiplierChanged, PhaseChanged>;
using Events = std::vector<Event>;

}  // namespace board
