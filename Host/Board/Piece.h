// What stands on the board and in the slots.
#pragma once

#include <bit>
#include <cstdint>
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "Host/Board/Cells.h"
#include "Host/Board/Names.h"

namespace board {

// What a piece can do, or what can't be done to it, under the names that level data uses. All 32 bits are taken. One
// more takes a type of 64, with which the rules are 3 to 13 % slower.
using Specials = uint32_t;
enum Special : Specials {
  ClearSelfColorOnMatch = 1u << 0,
  ClearKeyColorOnMatch = 1u << 1,
  ForbidColorClear = 1u << 2,
  SpawnKeyGemOnMatch = 1u << 3,
  ClearEverythingOnMatch = 1u << 4,
  SpawnNormalGemOnMatch = 1u << 5,
  DontCountForMatchSize = 1u << 6,
  CantCover = 1u << 7,
  SpreadAdjacent = 1u << 8,
  ForbidClearEverything = 1u << 9,
  DontMoveDown = 1u << 10,
  MatchAtBottom = 1u << 11,
  Valuable = 1u << 12,
  DontCountForCoverage = 1u << 13,
  HorizontalSplash = 1u << 14,
  VerticalSplash = 1u << 15,
  AreaSplash = 1u << 16,
  BlockSplash = 1u << 17,
  SplashImmune = 1u << 18,
  SpreadCancelSpecials = 1u << 19,
  SpreadAndConsume = 1u << 20,
  Freeze = 1u << 21,
  FallUp = 1u << 22,
  Inedible = 1u << 23,
  TransferOnCover = 1u << 24,
  StealOnCover = 1u << 25,
  SinglePieceMove = 1u << 26,
  DontSpreadMatches = 1u << 27,
  Mobile = 1u << 28,
  AlwaysSpreadAdjacent = 1u << 29,
  MatchAtTop = 1u << 30,
  ExplodeAtBottom = 1u << 31,
};

constexpr Specials kBursts = HorizontalSplash | VerticalSplash | AreaSplash;
constexpr Specials kColorClears = ClearKeyColorOnMatch | ClearSelfColorOnMatch;
constexpr Specials kSplashes = kBursts | kColorClears | ClearEverythingOnMatch;
constexpr Specials kVines = CantCover | DontMoveDown | DontCountForCoverage | SpreadCancelSpecials;
constexpr Specials kActsAtBottom = MatchAtBottom | ExplodeAtBottom;
constexpr Specials kFreeStarstone = DontMoveDown | CantCover;
constexpr Specials kChest =
    DontCountForMatchSize | CantCover | MatchAtBottom | Valuable | DontCountForCoverage | SplashImmune;

// Their names, in the order of their bits.
std::span<const std::string_view> SpecialNames();

// Nothing for a name that is no special's.
std::optional<Special> SpecialNamed(std::string_view name);

// Colours as bits: a piece matches every colour of its mask.
using Colors = uint32_t;
constexpr int kGemColors = 6;
inline constexpr const char* kGemColorNames[kGemColors] = {"Blue", "Green", "Purple", "Red", "Yellow", "Orange"};
constexpr Colors kDiamond = 0x1000;
constexpr Colors kKeyGem = 0x2000;
constexpr Colors kMatchable = 0x3F | kDiamond | kKeyGem;  // six colours of gems, and these
constexpr Colors kWild = 0xFFFFFFFF;

struct Piece {
  uint32_t id = 0;  // 0 = no piece
  Colors matchFlags = 0;
  Specials specials = 0;
  // A piece with these wears a coat. A hit takes the first set out of `specials`, puts the second
  // one in, and empties both.
  Specials cancelSpecials = 0;
  Specials augmentSpecials = 0;
  // Ice. While `iced` the piece acts as if `specials` held this set too; without, it is an ice
  // maker.
  Specials spreadSpecials = 0;
  Names spawnTypes;       // mixes of what takes its place
  Names spawnBelowTypes;  // mixes of what it makes
  Names matchPatterns;    // named entries that it applies when it leaves
  Name icon;
  Name skinVariant;  // none is the look "Default"
  Name cancelsSkinVariant;
  Name wingVariant;
  int extraHits = 0;
  int turnsToLoss = -1;
  int turnsToVanish = -1;
  int initialTurnsToVanish = -1;
  int extraSpawns = 0;
  int totalSpawns = 0;
  int movementGroup = 0;
  Cell movement = {0, -1};  // of a piece that is Mobile
  bool isGemSpawner = false;
  bool iced = false;
  bool hadVines = false;   // vines never take the same gem twice
  bool justArmed = false;  // a floor bomb that counts from the next move on

  explicit operator bool() const { return id != 0; }
  friend bool operator==(const Piece&, const Piece&) = default;

  Specials Acting() const { return iced ? specials | spreadSpecials : specials; }
  bool Is(Specials any) const { return (Acting() & any) != 0; }
  bool HasCoat() const { return iced || cancelSpecials != 0; }
  bool HasOneColor() const { return std::has_single_bit(matchFlags); }
  // A colour and nothing else.
  bool IsPlainGem() const;
  bool IsSuperWild() const { return matchFlags == kWild && (specials & kColorClears); }
  // By a match, a wave or the gem that is played on it.
  bool CanBeHit() const {
    return matchFlags != 0 || Is(SpreadAdjacent | AlwaysSpreadAdjacent) || !Is(SplashImmune) || !Is(CantCover);
  }
  bool Falls() const { return !Is(DontMoveDown | FallUp); }
  bool Rises() const { return Is(FallUp) && !Is(DontMoveDown); }
  // Chests and elevators, on which a level depends.
  bool IsCargo() const { return Is(Valuable) && Is(MatchAtBottom | MatchAtTop); }
};

// Some fields of a piece: those that a filter asks for, or that a pattern entry sets.
struct PieceFields {
  std::optional<Colors> matchFlags;
  std::optional<Specials> specials;
  std::optional<Specials> cancelSpecials;
  std::optional<Specials> augmentSpecials;
  std::optional<Specials> spreadSpecials;
  std::optional<Names> spawnTypes;
  std::optional<Names> spawnBelowTypes;
  std::optional<Names> matchPatterns;
  std::optional<Name> icon;
  std::optional<Name> skinVariant;
  std::optional<Name> cancelsSkinVariant;
  std::optional<int> extraHits;
  std::optional<int> turnsToLoss;
  std::optional<int> turnsToVanish;
  std::optional<int> initialTurnsToVanish;
  std::optional<int> extraSpawns;
  std::optional<int> totalSpawns;
  std::optional<int> movementGroup;
  std::optional<bool> isGemSpawner;

  friend bool operator==(const PieceFields&, const PieceFields&) = default;
};

bool Agrees(const Piece& piece, const PieceFields& wanted);
void SetFields(Piece& piece, const PieceFields& values);

// What a goal, an event or a pattern entry selects pieces by. Everything asked for must be equal:
// a set of specials doesn't fit a piece that has more.
struct Filter {
  PieceFields fields;
  Specials hasSpecials = 0;  // these may be among others
  bool hasCountdown = false;
  bool Fits(const Piece& piece) const;
};

// One of the filters must fit. An empty list fits every piece.
using Filters = std::vector<Filter>;
bool Fits(const Filters& filters, const Piece& piece);

}  // namespace board
