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
static_assert(std::size(kSpecialNames) == 32);

template <typename T>
bool IsFree(const std::optional<T>& wanted, const T& value) {
  return !wanted || *wanted == value;
}

template <typename T>
void Set(T& value, const std::optional<T>& given) {
  if (given) value = *given;
}

}  // namespace

std::span<const std::string_view> SpecialNames() { return kSpecialNames; }

std::optional<Special> SpecialNamed(std::string_view name) {
  const auto* const found = std::ranges::find(kSpecialNames, name);
  if (found == std::end(kSpecialNames)) return {};
  return static_cast<Special>(1u << (found - kSpecialNames));
}

bool Piece::IsPlainGem() const {
  return HasOneColor() && specials == 0 && cancelSpecials == 0 && spreadSpecials == 0 && !icon && extraHits == 0 &&
         turnsToLoss < 0 && turnsToVanish < 0 && spawnTypes.IsEmpty() && matchPatterns.IsEmpty() && !isGemSpawner;
}

// What filters usually ask for comes first, so that most pieces are told apart at once.
bool Agrees(const Piece& piece, const PieceFields& wanted) {
  return IsFree(wanted.icon, piece.icon) && IsFree(wanted.specials, piece.specials) &&
         IsFree(wanted.spawnTypes, piece.spawnTypes) && IsFree(wanted.matchFlags, piece.matchFlags) &&
         IsFree(wanted.skinVariant, piece.skinVariant) && IsFree(wanted.cancelSpecials, piece.cancelSpecials) &&
         IsFree(wanted.augmentSpecials, piece.augmentSpecials) && IsFree(wanted.spreadSpecials, piece.spreadSpecials) &&
         IsFree(wanted.spawnBelowTypes, piece.spawnBelowTypes) && IsFree(wanted.matchPatterns, piece.matchPatterns) &&
         IsFree(wanted.cancelsSkinVariant, piece.cancelsSkinVariant) && IsFree(wanted.extraHits, piece.extraHits) &&
         IsFree(wanted.turnsToLoss, piece.turnsToLoss) && IsFree(wanted.turnsToVanish, piece.turnsToVanish) &&
         IsFree(wanted.initialTurnsToVanish, piece.initialTurnsToVanish) &&
         IsFree(wanted.extraSpawns, piece.extraSpawns) && IsFree(wanted.totalSpawns, piece.totalSpawns) &&
         IsFree(wanted.movementGroup, piece.movementGroup) && IsFree(wanted.isGemSpawner, piece.isGemSpawner);
}

void SetFields(Piece& piece, const PieceFields& values) {
  Set(piece.matchFlags, values.matchFlags);
  Set(piece.specials, values.specials);
  Set(piece.cancelSpecials, values.cancelSpecials);
  Set(piece.augmentSpecials, values.augmentSpecials);
  Set(piece.spreadSpecials, values.spreadSpecials);
  Set(piece.spawnTypes, values.spawnTypes);
  Set(piece.spawnBelowTypes, values.spawnBelowTypes);
  Set(piece.matchPatterns, values.matchPatterns);
  Set(piece.icon, values.icon);
  Set(piece.skinVariant, values.skinVariant);
  Set(piece.cancelsSkinVariant, values.cancelsSkinVariant);
  Set(piece.extraHits, values.extraHits);
  Set(piece.turnsToLoss, values.turnsToLoss);
  Set(piece.turnsToVanish, values.turnsToVanish);
  Set(piece.initialTurnsToVanish, values.initialTurnsToVanish);
  Set(piece.extraSpawns, values.extraSpawns);
  Set(piece.totalSpawns, values.totalSpawns);
  Set(piece.movementGroup, values.movementGroup);
  Set(piece.isGemSpawner, values.isGemSpawner);
  // An obstacle that is laid over a coated gem doesn't wear its coat, which would take the obstacle's specials along.
  const bool isObstacle = values.specials && values.matchFlags == 0u;
  if (isObstacle && !values.cancelSpecials) piece.cancelSpecials = piece.augmentSpecials = 0;
  // New specials take an ice coat off. Steel keeps the cold, and makes ice from then on.
  if (values.specials) {
    constexpr Specials kSteel = DontMoveDown | SplashImmune | BlockSplash | DontCountForMatchSize;
    piece.iced = false;
    if (!values.spreadSpecials && (piece.specials & kSteel) != kSteel) piece.spreadSpecials = 0;
  }
  if (values.spreadSpecials) piece.iced = *values.spreadSpecials != 0;
}

bool Filter::Fits(const Piece& piece) const {
  return Agrees(piece, fields) && (piece.specials & hasSpecials) == hasSpecials &&
         (!hasCountdown || piece.turnsToLoss >= 0);
}

bool Fits(const Filters& filters, const Piece& piece) {
  return filters.empty() || std::ranges::any_of(filters, [&](const Filter& filter) { return filter.Fits(piece); });
}

}  // namespace board
