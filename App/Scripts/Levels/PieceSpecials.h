// What pieces of level data can do: the single specials by their names, and the sets of them that
// make a stone, a chest, a laser. Sets are joined with | and told apart by their names.
#pragma once

#include "Host/Board/Piece.h"
#include "Host/Core/Value.h"

// One list of named sets, written as a macro that takes another macro and applies it to each row,
// so that all uses of the list stay in step. A row is a name and its members, which hold no comma
// and so pass as one argument. The members are bare names, and whoever expands the list needs the
// values of board::Special in scope. Every line but the last must end in a backslash, and a //
// comment inside would swallow the rows after it. Order within a row means nothing, and rows may
// be equal: Gold and Safe_Last have the same eight members and differ only in name.
#define PIECE_SPECIAL_SETS(SET)                                                                                        \
  SET(AllAreaGems, ClearSelfColorOnMatch | ClearKeyColorOnMatch | HorizontalSplash | VerticalSplash | AreaSplash)      \
  SET(AllSuperMatchGems, ClearSelfColorOnMatch | ClearKeyColorOnMatch)                                                 \
  SET(SuperWilds_With_Diamonds, ClearKeyColorOnMatch | SpawnKeyGemOnMatch)                                             \
  SET(SuperWilds_Without_Diamonds, ClearKeyColorOnMatch | SpawnKeyGemOnMatch)                                          \
  SET(Keys, ClearEverythingOnMatch | Valuable)                                                                         \
  SET(Crates, DontCountForMatchSize | CantCover | SpreadAdjacent | ForbidClearEverything | DontMoveDown |              \
      DontCountForCoverage)                                                                                            \
  SET(Stone, DontCountForMatchSize | CantCover | SpreadAdjacent | ForbidClearEverything | DontMoveDown |               \
      DontCountForCoverage | BlockSplash)                                                                              \
  SET(Steel, DontCountForMatchSize | CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage |         \
      SplashImmune | BlockSplash)                                                                                      \
  SET(SteelBoulder, CantCover | DontCountForCoverage | BlockSplash | SplashImmune)                                     \
  SET(Safe, CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage | BlockSplash | SplashImmune)      \
  SET(Safe_Last, DontCountForMatchSize | CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage |     \
      BlockSplash | SplashImmune | Valuable)                                                                           \
  SET(FlippedMaker, DontCountForMatchSize | CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage |  \
      SplashImmune | BlockSplash | FallUp)                                                                             \
  SET(Balloon, FallUp | CantCover)                                                                                     \
  SET(Balloon_Obstacle, FallUp)                                                                                        \
  SET(Gold, DontCountForMatchSize | CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage |          \
      SplashImmune | BlockSplash | Valuable)                                                                           \
  SET(Barrels, DontCountForMatchSize | CantCover | SpreadAdjacent | ForbidClearEverything | DontCountForCoverage |     \
      BlockSplash)                                                                                                     \
  SET(Jailed, CantCover | DontMoveDown | DontCountForCoverage | BlockSplash)                                           \
  SET(Treasure, DontCountForMatchSize | CantCover | MatchAtBottom | Valuable | DontCountForCoverage | SplashImmune)    \
  SET(Coconut, DontCountForMatchSize | CantCover | MatchAtBottom | DontCountForCoverage | SplashImmune)                \
  SET(FancyElevator, DontCountForMatchSize | CantCover | MatchAtTop | Valuable | DontCountForCoverage | SplashImmune | \
      FallUp)                                                                                                          \
  SET(FancyElevator_Express, DontCountForMatchSize | CantCover | MatchAtTop | Valuable | DontCountForCoverage |        \
      SplashImmune | Mobile)                                                                                           \
  SET(FreightElevator, DontCountForMatchSize | CantCover | MatchAtTop | DontCountForCoverage | SplashImmune | FallUp)  \
  SET(FreightElevator_Express, DontCountForMatchSize | CantCover | MatchAtTop | DontCountForCoverage | SplashImmune |  \
      Mobile)                                                                                                          \
  SET(Vines, CantCover | DontMoveDown | DontCountForCoverage | SpreadCancelSpecials)                                   \
  SET(Lava, CantCover | DontMoveDown | DontCountForCoverage | DontCountForMatchSize | SpreadAdjacent |                 \
      SpreadAndConsume)                                                                                                \
  SET(MultiLava, CantCover | DontMoveDown | DontCountForCoverage | DontCountForMatchSize | SpreadAdjacent |            \
      SpreadAndConsume | Valuable)                                                                                     \
  SET(VineGenerator, CantCover | DontMoveDown | DontCountForCoverage | SpreadCancelSpecials | DontCountForMatchSize |  \
      ForbidClearEverything | SplashImmune | BlockSplash)                                                              \
  SET(Amber, CantCover | DontMoveDown | DontCountForCoverage | BlockSplash | SpreadAdjacent)                           \
  SET(Ice, CantCover | DontMoveDown | DontCountForCoverage | BlockSplash | SpreadAdjacent | Freeze)                    \
  SET(Amber_treasure, DontMoveDown | BlockSplash | SpreadAdjacent)                                                     \
  SET(Amber_bomb, DontMoveDown | DontCountForCoverage | BlockSplash | SpreadAdjacent)                                  \
  SET(Amber_boulder, DontMoveDown)                                                                                     \
  SET(Amber_coconut, CantCover | DontMoveDown | DontCountForCoverage | BlockSplash | SpreadAdjacent |                  \
      DontCountForMatchSize | MatchAtBottom)                                                                           \
  SET(ColorBarrels, CantCover | ForbidClearEverything | DontCountForCoverage | BlockSplash)                            \
  SET(SappedGem, CantCover | BlockSplash | AlwaysSpreadAdjacent)                                                       \
  SET(Fence, DontCountForMatchSize | CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage |         \
      SplashImmune)                                                                                                    \
  SET(Lock, DontMoveDown | BlockSplash | ForbidClearEverything | SplashImmune)                                         \
  SET(Locked_Gift, DontMoveDown | BlockSplash | ForbidClearEverything | SplashImmune | TransferOnCover |               \
      AlwaysSpreadAdjacent | ForbidColorClear)                                                                         \
  SET(Locked_Laser, ForbidClearEverything | DontMoveDown | BlockSplash | DontCountForCoverage | SplashImmune |         \
      TransferOnCover)                                                                                                 \
  SET(Amber_lock, CantCover | DontCountForCoverage | SpreadAdjacent)                                                   \
  SET(Jailed_ColorBarrel, DontMoveDown)                                                                                \
  SET(Laser, CantCover | ForbidClearEverything | DontMoveDown | DontCountForCoverage | BlockSplash)                    \
  SET(Treasure_Balloon, DontCountForMatchSize | CantCover | MatchAtBottom | Valuable | DontCountForCoverage | FallUp)  \
  SET(Coconut_Balloon, DontCountForMatchSize | CantCover | MatchAtBottom | DontCountForCoverage | FallUp)              \
  SET(Jailed_ColorKeyGem, DontMoveDown | DontCountForCoverage | BlockSplash)                                           \
  SET(Inedible_Bar, Inedible | CantCover | DontCountForCoverage)                                                       \
  SET(Link, DontMoveDown | CantCover)                                                                                  \
  SET(Boomerang, SinglePieceMove | StealOnCover | DontCountForCoverage | DontSpreadMatches)                            \
  SET(Winged, Mobile | CantCover | DontCountForCoverage)                                                               \
  SET(Winged_Obstacle, Mobile)                                                                                         \
  SET(Treasure_Winged, DontCountForMatchSize | CantCover | MatchAtBottom | Valuable | DontCountForCoverage | Mobile)   \
  SET(Coconut_Winged, DontCountForMatchSize | CantCover | MatchAtBottom | DontCountForCoverage | Mobile)               \
  SET(Tornado, Valuable | CantCover)                                                                                   \
  SET(FloorBomb, ExplodeAtBottom | CantCover)

namespace Specials {
using enum board::Special;
// Makes a constant of each row, with its own semicolon, since the list puts nothing between rows.
// The type is written board::Specials because plain Specials is also the name of this namespace. A
// row with a single member, such as Balloon_Obstacle, relies on a Special turning into a set by
// itself. The members are not in parentheses, which does no harm in an initializer but would
// matter in a macro that puts them into a larger expression.
#define DEFINE_SET(name, members) constexpr board::Specials name = members;
// The row for Balloon becomes `constexpr board::Specials Balloon = FallUp | CantCover;`. The using
// enum above has to come first, as it makes FallUp and CantCover known here. It also puts the
// single specials and the sets side by side under Specials::, so a set can't take the name of a
// single special. Being constexpr, the constants are local to each source file that includes the
// header, which lets many files include it. PIECE_SPECIAL_SETS stays defined afterwards and can be
// expanded again; only the helper macro is removed.
PIECE_SPECIAL_SETS(DEFINE_SET)
#undef DEFINE_SET
}  // namespace Specials

// The set as level data holds it: a record with an entry for each name, the same for the same set.
// No specials are 0.
Value SpecialsValue(board::Specials specials);

// Sets as records, whose operations also take names of their own.
namespace PieceSpecials {
Value New(Value names);
// As sets, Jailed together with ForbidClearEverything has the same members as Laser. A member that
// both sides have counts once.
Value Union(Value a, Value b);
// The order of the arguments matters here, unlike in Union and Intersect: Steel without the
// members of Stone leaves SplashImmune, Stone without those of Steel leaves SpreadAdjacent.
Value Subtraction(Value a, Value b);
// What both have: for Lava and MultiLava that is all of Lava, since MultiLava only adds Valuable.
Value Intersect(Value a, Value b);
// Compares members, so it can't tell apart sets that differ in name only, such as
// SuperWilds_With_Diamonds and SuperWilds_Without_Diamonds.
bool Equals(Value a, Value b);
// A set made by SpecialsValue is the number 0 when it has no members and a record otherwise, so
// code that handles sets has to reckon with both forms.
bool IsEmpty(Value set);
std::string ToString(Value set);
}  // namespace PieceSpecials
