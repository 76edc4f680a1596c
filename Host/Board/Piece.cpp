/*
 * Compares pieces with wanted fields, writes given fields into them, and turns names of specials
 * into bits. Comparing and writing share VisitFields, so a field missing there would be neither
 * matched nor set. SetFields then settles coat and ice, which depend on several fields together.
 */
#include "Host/Board/Piece.h"

#include <algorithm>

namespace board {
namespace {

// In the order of their bits.
constexpr std::string_view kSpecialNames[] = {
    "ClearSelfColorOnMatch",
    "ClearKeyColorOnMatch",
    "ForbidColorClear",
    "SpawnKeyGemOnMatch",
    "ClearEverythingOnMatch",
    "SpawnNormalGemOnMatch",
    "DontCountForMatchSize",
    "CantCover",
    "SpreadAdjacent",
    "ForbidClearEverything",
    "DontMoveDown",
    "MatchAtBottom",
    "Valuable",
    "DontCountForCoverage",
    "HorizontalSplash",
    "VerticalSplash",
    "AreaSplash",
    "BlockSplash",
    "SplashImmune",
    "SpreadCancelSpecials",
    "SpreadAndConsume",
    "Freeze",
    "FallUp",
    "Inedible",
    "TransferOnCover",
    "StealOnCover",
    "SinglePieceMove",
    "DontSpreadMatches",
    "Mobile",
    "AlwaysSpreadAdjacent",
    "MatchAtTop",
    "ExplodeAtBottom",
};
// SpecialNamed makes a bit out of a name's place, so there must be one name for each bit.
static_assert(std::size(kSpecialNames) == 32);

// Visits the fields of a piece with their partners, until one is refused. What filters usually ask for comes first, so
// that most pieces are told apart at once.
template <typename Piece, typename Visit>
bool VisitFields(Piece& piece, const PieceFields& fields, Visit visit) {
  // The first false ends the chain, so a visitor that has to reach every field must return true.
  return visit(piece.icon, fields.icon) && visit(piece.specials, fields.specials) &&
         visit(piece.spawnTypes, fields.spawnTypes) && visit(piece.matchFlags, fields.matchFlags) &&
         visit(piece.skinVariant, fields.skinVariant) && visit(piece.cancelSpecials, fields.cancelSpecials) &&
         visit(piece.augmentSpecials, fields.augmentSpecials) && visit(piece.spreadSpecials, fields.spreadSpecials) &&
         visit(piece.spawnBelowTypes, fields.spawnBelowTypes) && visit(piece.matchPatterns, fields.matchPatterns) &&
         visit(piece.cancelsSkinVariant, fields.cancelsSkinVariant) && visit(piece.extraHits, fields.extraHits) &&
         visit(piece.turnsToLoss, fields.turnsToLoss) && visit(piece.turnsToVanish, fields.turnsToVanish) &&
         visit(piece.initialTurnsToVanish, fields.initialTurnsToVanish) &&
         visit(piece.extraSpawns, fields.extraSpawns) && visit(piece.totalSpawns, fields.totalSpawns) &&
         visit(piece.movementGroup, fields.movementGroup) && visit(piece.isGemSpawner, fields.isGemSpawner);
}

}  // namespace

std::span<const std::string_view> SpecialNames() { return kSpecialNames; }

std::optional<Special> SpecialNamed(std::string_view name) {
  const auto* const found = std::ranges::find(kSpecialNames, name);
  if (found == std::end(kSpecialNames)) return {};
  // ForbidColorClear stands at place 2 and gives 1 << 2, which is 4.
  return static_cast<Special>(Specials{1} << (found - kSpecialNames));
}

bool Piece::IsPlainGem() const {
  return HasOneColor() && specials == 0 && cancelSpecials == 0 && spreadSpecials == 0 && !icon && extraHits == 0 &&
         turnsToLoss < 0 && turnsToVanish < 0 && spawnTypes.IsEmpty() && matchPatterns.IsEmpty() && !isGemSpawner;
}

bool Agrees(const Piece& piece, const PieceFields& wanted) {
  // A field that isn't given asks for nothing, but a given 0 does: matchFlags of 0 fits only
  // pieces without a colour.
  return VisitFields(piece, wanted, [](const auto& value, const auto& asked) { return !asked || *asked == value; });
}

void SetFields(Piece& piece, const PieceFields& values) {
  VisitFields(piece, values, [](auto& value, const auto& given) {
    if (given) value = *given;
    return true;
  });
  // An obstacle that is laid over a coated gem doesn't wear its coat, which would take the obstacle's specials along.
  const bool isObstacle = values.specials && values.matchFlags == 0u;
  if (isObstacle && !values.cancelSpecials) piece.cancelSpecials = piece.augmentSpecials = 0;
  // New specials take an ice coat off. Steel keeps the cold, and makes ice from then on.
  if (values.specials) {
    constexpr Specials kSteel = DontMoveDown | SplashImmune | BlockSplash | DontCountForMatchSize;
    piece.iced = false;
    // The new specials are already written here, so this asks whether the piece is steel now; all
    // four bits are needed.
    if (!values.spreadSpecials && (piece.specials & kSteel) != kSteel) piece.spreadSpecials = 0;
  }
  // Comes last, so that a given set decides over the lines above: a filled one ices the piece, an
  // empty one thaws it.
  if (values.spreadSpecials) piece.iced = *values.spreadSpecials != 0;
}

bool Filter::Fits(const Piece& piece) const {
  // Looks at the piece's own specials, without those its ice adds. A countdown at 0 still counts
  // as one; below 0 there is none.
  return Agrees(piece, fields) && (piece.specials & hasSpecials) == hasSpecials &&
         (!hasCountdown || piece.turnsToLoss >= 0);
}

bool Fits(const Filters& filters, const Piece& piece) {
  // The empty list needs its own test, because any_of gives false for it.
  return filters.empty() || std::ranges::any_of(filters, [&](const Filter& filter) { return filter.Fits(piece); });
}

}  // namespace board
