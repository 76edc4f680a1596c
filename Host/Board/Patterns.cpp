#include "Host/Board/Patterns.h"

#include <algorithm>

#include "Host/Board/Mixes.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

constexpr int kTotemScore = 1000;

// The end game may have another one of that name.
const PatternEntry* EntryNamed(const Game& game, Name name) {
  const PatternEntry* entry = FindEntry(game.definition->namedPatterns, name);
  const PatternEntry* later = entry && IsEndGame(game) ? FindEntry(game.definition->endGame.entries, name) : nullptr;
  return later ? later : entry;
}

// Whether a random spot can be used: it has a cell here, and something on it that may be touched.
bool IsUsable(const Game& game, const PatternEntry& entry, Cells spot) {
  for (Cell cell : spot) {
    const Piece& piece = game.pieces[cell];
    if (piece.Is(Valuable)) continue;
    if (!entry.retry || (piece && Fits(entry.filter, piece))) return true;
  }
  return false;
}

// The members of a set are tried in random order, each once, so that a spot that doesn't exist ends
// the search.
Cells DrawCells(Game& game, const PatternEntry& entry) {
  if (entry.pattern.size() == 1) return entry.pattern[0] & game.present;
  boost::container::small_vector<Cells, kMostColumns * kMostRows> members(entry.pattern.begin(), entry.pattern.end());
  Cells drawn;
  for (int wanted = 1 + entry.randomAdditionalPositions; wanted > 0 && !members.empty();) {
    std::swap(members[game.random.Below(members.size())], members.back());
    const Cells spot = members.back() & game.present;
    members.pop_back();
    if (!IsUsable(game, entry, spot)) continue;
    drawn = drawn | spot;
    --wanted;
  }
  return drawn;
}

void SetCellFields(Game& game, const PatternEntry& entry, Cell cell, AppliedPattern& applied) {
  if (entry.matchRequirement) {
    game.coverage[cell] = {.needed = *entry.matchRequirement};
    if (game.events) applied.coverage.push_back({cell, game.coverage[cell]});
  }
  const bool hadEater = game.gemEaters.Has(cell);
  if (entry.gemEater) {
    *entry.gemEater ? game.gemEaters.Add(cell) : game.gemEaters.Remove(cell);
  }
  if (entry.gemEaterCooldown) game.eaters[cell].cooldown = *entry.gemEaterCooldown;
  if (entry.gemEaterDelay) game.eaters[cell].turns = *entry.gemEaterDelay;
  if (hadEater || game.gemEaters.Has(cell)) {
    const bool isChanged = entry.gemEater || entry.gemEaterDelay;
    if (isChanged) Tell(game, EaterChanged{cell, game.eaters[cell].turns, !game.gemEaters.Has(cell)});
  }
  if (entry.spreadingPatternsDeadzones) {
    *entry.spreadingPatternsDeadzones ? game.deadZones.Add(cell) : game.deadZones.Remove(cell);
  }
}

// What the entry lets stand in a cell that held the old piece, or none.
Piece PieceAfter(Game& game, const PatternEntry& entry, const Piece& old) {
  if (old && entry.clearPieces) return {};
  Piece drawn = DrawFrom(game, entry.replacePieces);
  if (!drawn && (!old || entry.replaceByGems)) drawn = DrawBoardGem(game);
  Piece piece = drawn ? drawn : old;
  if (!piece) return {};
  SetFields(piece, entry.piece);
  if (entry.anyOneMatchFlag && entry.piece.matchFlags) {
    piece.matchFlags = OneColorOf(game, *entry.piece.matchFlags);
  }
  const bool isEmptyCoat = piece.cancelSpecials && piece.specials == piece.cancelSpecials && !piece.augmentSpecials;
  if (isEmptyCoat && !piece.matchFlags && !entry.piece.matchFlags) {
    // It was laid over a barrel or the like, and would leave a piece that nothing matches.
    piece.matchFlags = OneColorOf(game, (1u << game.definition->gemTypes) - 1);
    piece.spawnTypes = {};
  }
  return piece;
}

// In play an entry without a filter passes over cargo: a level that lost it could not be won, and
// nobody would know why.
bool ActsOn(const PatternEntry& entry, const Piece& piece, bool inPlay) {
  if (!piece) return entry.addPieces && entry.filter.empty();
  return entry.filter.empty() ? !inPlay || !piece.IsCargo() : Fits(entry.filter, piece);
}

enum class Occasion { Start, Event, Hit };

AppliedPattern ApplyEntry(Game& game, const PatternEntry& entry, Occasion occasion) {
  AppliedPattern applied{.name = entry.entryName, .replaces = !entry.replacePieces.IsEmpty() || entry.replaceByGems};
  if (entry.pattern.empty()) return applied;
  for (Cell cell : DrawCells(game, entry)) {
    const Piece old = game.pieces[cell];
    const bool acts = ActsOn(entry, old, occasion != Occasion::Start);
    if (acts || entry.filter.empty()) SetCellFields(game, entry, cell, applied);
    if (!acts) continue;
    game.pieces[cell] = PieceAfter(game, entry, old);
    const Piece& piece = game.pieces[cell];
    if (piece == old) continue;
    if (game.events) applied.changes.push_back({cell, old, piece});
    const bool clearsTotem = !piece && old.skinVariant.Text().starts_with("Totem");
    if (clearsTotem && occasion == Occasion::Event) game.score += kTotemScore;
  }
  return applied;
}

// A strictly rising list that ends this high names the spins at which one piece comes.
bool NamesSpins(const std::vector<int>& frequencies) {
  constexpr int kFewestSpins = 9;
  return !frequencies.empty() && frequencies.back() >= kFewestSpins &&
         std::ranges::adjacent_find(frequencies, std::greater_equal<>()) == frequencies.end();
}

// How many pieces come with a spin, where 0 is the first fill.
int CountAtSpin(const Definition& level, const Placement& placement, int spin) {
  const std::vector<int>& numbers = placement.frequencies;
  const int first = placement.inactiveForInitialPlacement ? 1 : 0;
  if (numbers.empty() || spin < first) return 0;
  if (!NamesSpins(numbers)) return numbers[(spin - first) % numbers.size()];
  // What the goal asks for must come while there are spins.
  const bool isWanted = level.goal.kind == GoalKind::GetGem && Fits(level.goal.filter, placement.element.piece);
  const int last = level.spins == kEndlessSpins ? numbers.back() : level.spins;
  return static_cast<int>(
      std::ranges::count_if(numbers, [&](int number) { return spin == (isWanted ? std::min(number, last) : number); }));
}

// Returns how many found a place.
int PlaceOnGems(Game& game, const MixElement& element, int count, AppliedPattern& applied) {
  const bool actsAtBottom = (element.piece.specials & kActsAtBottom) != 0;
  Cells free = PlainGems(game);
  if (actsAtBottom) free = free & ~LowestCells(game);
  int placed = 0;
  for (; placed < count && !free.IsEmpty(); ++placed) {
    const Cell cell = DrawCell(game, free);
    free.Remove(cell);
    const Piece old = game.pieces[cell];
    game.pieces[cell] = MakePiece(game, element);
    if (game.events) applied.changes.push_back({cell, old, game.pieces[cell]});
  }
  return placed;
}

// One chest after another, until as many came as the goal asks for.
void BringChest(Game& game, AppliedPattern& applied) {
  const Cells chests = PiecesWhere(game, [](const Piece& piece) { return piece.specials == kChest; });
  if (!chests.IsEmpty() || game.chestsBrought >= std::max(1, game.definition->goal.count)) return;
  game.chestsBrought += PlaceOnGems(game, {.piece = {.specials = kChest}}, 1, applied);
}

}  // namespace

void ApplyInitialPatterns(Game& game) {
  for (const PatternEntry& entry : game.definition->initialPatterns) {
    ApplyEntry(game, entry, Occasion::Start);
  }
}

void ApplyPatterns(Game& game, const EntryNames& names) {
  const int64_t score = game.score;
  PatternsApplied applied;
  for (Name name : names) {
    const PatternEntry* entry = EntryNamed(game, name);
    if (!entry) continue;
    AppliedPattern pattern = ApplyEntry(game, *entry, Occasion::Event);
    if (game.events) applied.patterns.push_back(std::move(pattern));
  }
  if (!applied.patterns.empty()) Tell(game, std::move(applied));
  if (game.score != score) Tell(game, Scored{game.score, game.specialGems});
}

void ApplyPatternsOf(Game& game, const Piece& piece, std::vector<AppliedPattern>& applied) {
  for (Name name : piece.matchPatterns) {
    const PatternEntry* entry = EntryNamed(game, name);
    if (!entry) continue;
    AppliedPattern pattern = ApplyEntry(game, *entry, Occasion::Hit);
    pattern.appliedBy = piece;
    if (game.events) applied.push_back(std::move(pattern));
  }
}

void PlaceRegularPieces(Game& game) {
  const Definition& level = *game.definition;
  AppliedPattern applied{.replaces = true};
  for (const Placement& placement : level.placements) {
    PlaceOnGems(game, placement.element, CountAtSpin(level, placement, game.spinsTaken), applied);
  }
  if (level.bringsChests) BringChest(game, applied);
  if (!applied.changes.empty()) Tell(game, PatternsApplied{{std::move(applied)}});
}

}  // namespace board
