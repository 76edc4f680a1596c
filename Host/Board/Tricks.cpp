/*
 * Checks and carries out the tricks, and finds out whether one would help. UseTrick refuses what
 * is not allowed, lets Apply change the game, and ends with CheckPlays, which can bring a game
 * that ran out of spins back into play. Targets is the one source of what may be picked: AreValid
 * checks against it and WaysToUse builds its attempts from it. IsOfUse sends these attempts
 * through UseTrick on copies of the game.
 */
#include "Host/Board/Tricks.h"

#include <algorithm>
#include <cstdlib>
#include <functional>

#include "Host/Board/Chain.h"
#include "Host/Board/Commands.h"
#include "Host/Board/Falling.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Spins.h"
#include "Host/Board/Survey.h"

namespace board {
namespace {

bool IsFreeColorGem(const Piece& piece) { return piece.HasOneColor() && !piece.Is(CantCover); }

// Judges board pieces only. The slots that a shifter or a wild can pick are added in Targets.
bool IsTarget(Trick trick, const Piece& piece) {
  switch (trick) {
    case Trick::Hammer:
      return piece.CanBeHit();
    case Trick::SuperMatch:
    case Trick::MakeWild:
      return IsFreeColorGem(piece);
    case Trick::GemSwipe:
      return piece.matchFlags != 0;
    default:
      return false;
  }
}

// A diagonal step has a distance of 2 and a cell to itself 0, so neither counts.
bool AreNeighbours(Cell a, Cell b) { return std::abs(a.x - b.x) + std::abs(a.y - b.y) == 1; }

bool AreValid(const Game& game, Trick trick, const std::vector<Cell>& cells) {
  // Empty for a trick that needs no target, so that any cell passed with one is refused in the
  // loop.
  const std::vector<Cell> allowed = Targets(game, trick);
  for (size_t i = 0; i < cells.size(); ++i) {
    if (std::ranges::find(allowed, cells[i]) == allowed.end()) return false;
    // Refuses a cell that came earlier in the list: a slot shifted with itself, or a swipe that
    // crosses its own path.
    if (std::find(cells.begin(), cells.begin() + i, cells[i]) != cells.begin() + i) return false;
  }
  switch (trick) {
    case Trick::MegaMatch:
      // A second one would change nothing while the first still waits for its match.
      return cells.empty() && !game.nextMatchIsMega;
    case Trick::WildSpin:
    case Trick::SpinNow:
      return cells.empty();
    case Trick::Shifter:
      // Swapping two empty slots would do nothing. The cells can index the slots because Targets
      // gives a shifter only cells of the slot row.
      return cells.size() == 2 && (game.slots[cells[0].x] || game.slots[cells[1].x]);
    case Trick::GemSwipe:
      // Looks for two cells in a row that are not side by side. (1,1), (2,1), (2,2) passes, while
      // (1,1), (2,2) fails.
      return !cells.empty() && cells.size() <= kLongestSwipe &&
             std::ranges::adjacent_find(cells, std::not_fn(AreNeighbours)) == cells.end();
    default:
      return cells.size() == 1;
  }
}

void HitCells(Game& game, Trick trick, const std::vector<Cell>& cells) {
  const Cell first = cells[0];
  // Read before any hit, since the hits can change or remove the piece.
  const Colors color = game.pieces[first].matchFlags;
  const Reason kind = trick == Trick::Hammer     ? Reason::Hammer
                      : trick == Trick::GemSwipe ? Reason::GemSwipe
                                                 : Reason::Core;
  game.hits = 0;
  Chain chain(game, kind, first, color);
  if (trick == Trick::SuperMatch) {
    // The set is worked out once, before the first hit, so what the hits do to pieces doesn't
    // alter which cells are hit.
    for (Cell cell : PiecesOfColor(game, color)) chain.HitOnce(cell);
  } else if (trick == Trick::GemSwipe) {
    for (Cell cell : cells) chain.HitOnce(cell);
  } else {
    chain.HitThrough(first);
  }
  // The goal is tested only after the chain is resolved and the board has settled, so that what
  // these steps add counts too.
  chain.Resolve();
  SettleAndRunEvents(game, EventPass::Trick);
  TestGoal(game);
}

void MakeTargetWild(Game& game, Cell place) {
  const bool isSlot = place.y == kSlotRow;
  Piece& gem = isSlot ? game.slots[place.x] : game.pieces[place];
  gem.matchFlags = kWild;
  if (isSlot) {
    Tell(game, SlotChanged{place.x, gem});
  } else {
    // Only the colors changed, so the old specials are the ones the gem still has.
    Tell(game, Changed{.piece = gem, .cell = place, .oldSpecials = gem.specials, .source = place});
  }
}

// Both slots are told after the swap, also when one of them is now empty.
void Shift(Game& game, Cell from, Cell to) {
  std::swap(game.slots[from.x], game.slots[to.x]);
  Tell(game, SlotChanged{from.x, game.slots[from.x]});
  Tell(game, SlotChanged{to.x, game.slots[to.x]});
}

// Reads the targets without a check of its own, so AreValid must have passed them first.
void Apply(Game& game, Trick trick, const std::vector<Cell>& targets) {
  switch (trick) {
    case Trick::Hammer:
    case Trick::SuperMatch:
    case Trick::GemSwipe:
      return HitCells(game, trick, targets);
    case Trick::MakeWild:
      return MakeTargetWild(game, targets[0]);
    case Trick::Shifter:
      return Shift(game, targets[0], targets[1]);
    case Trick::MegaMatch:
      game.nextMatchIsMega = true;
      return;
    case Trick::WildSpin:
      // Neither this nor the other trick spin takes from spinsLeft or sets the multiplier back, as
      // only a paid one does that.
      return TakeSpin(game, SpinKind::Wild);
    case Trick::SpinNow:
      return TakeSpin(game, SpinKind::Trick);
  }
}

// From each target on, to the right and downwards.
std::vector<std::vector<Cell>> StraightPaths(const std::vector<Cell>& targets) {
  std::vector<std::vector<Cell>> paths;
  for (const Cell start : targets) {
    for (const Cell way : {Cell{1, 0}, Cell{0, 1}}) {
      std::vector<Cell> path;
      // Goes on while the next cell is a target too. With targets at x 2, 3 and 4 of a row, the
      // path from 2 has three cells and the one from 4 just itself.
      for (Cell cell = start; path.size() < kLongestSwipe && std::ranges::count(targets, cell) > 0; cell = cell + way) {
        path.push_back(cell);
      }
      paths.push_back(path);
    }
  }
  return paths;
}

// Holds both orders and each slot with itself. Three slots give nine pairs, of which AreValid
// refuses at least the three that name one slot twice.
std::vector<std::vector<Cell>> Pairs(const std::vector<Cell>& targets) {
  std::vector<std::vector<Cell>> pairs;
  for (const Cell one : targets) {
    for (const Cell other : targets) pairs.push_back({one, other});
  }
  return pairs;
}

std::vector<std::vector<Cell>> WaysToUse(const Game& game, Trick trick) {
  // One way with no cells in it. An empty list would make IsOfUse say no without trying the trick.
  if (!NeedsTarget(trick)) return {{}};
  const std::vector<Cell> targets = Targets(game, trick);
  if (trick == Trick::GemSwipe) return StraightPaths(targets);
  if (trick == Trick::Shifter) return Pairs(targets);
  std::vector<std::vector<Cell>> ways;
  for (const Cell cell : targets) ways.push_back({cell});
  return ways;
}

}  // namespace

// The match is exact, and two of the names lead to the same trick.
std::optional<Trick> TrickNamed(std::string_view name) {
  constexpr std::pair<std::string_view, Trick> kTricks[] = {
      {"Hammer", Trick::Hammer},     {"SuperMatch", Trick::SuperMatch}, {"GemSwipe", Trick::GemSwipe},
      {"MakeWild", Trick::MakeWild}, {"Shifter", Trick::Shifter},       {"MegaMatch", Trick::MegaMatch},
      {"WildSpin", Trick::WildSpin}, {"SpinNow", Trick::SpinNow},       {"OneMoreSpin", Trick::SpinNow},
  };
  for (const auto& [trickName, trick] : kTricks) {
    if (trickName == name) return trick;
  }
  return {};
}

bool NeedsTarget(Trick trick) {
  return trick != Trick::MegaMatch && trick != Trick::SpinNow && trick != Trick::WildSpin;
}

std::vector<Cell> Targets(const Game& game, Trick trick) {
  std::vector<Cell> targets;
  for (Cell cell : game.present) {
    if (game.pieces[cell] && IsTarget(trick, game.pieces[cell])) targets.push_back(cell);
  }
  for (int x = 0; x < kMostColumns; ++x) {
    // A shifter may pick an empty slot, but a wild needs a gem of one color there.
    if ((trick == Trick::Shifter && game.hasSlot[x]) || (trick == Trick::MakeWild && game.slots[x].HasOneColor())) {
      targets.push_back({x, kSlotRow});
    }
  }
  return targets;
}

Events UseTrick(Game& game, Trick trick, const std::vector<Cell>& targets) {
  return Told(game, [&] {
    // Out of spins is allowed as well, because a trick may be what makes play possible again.
    const bool isNow = game.phase == Phase::Playing || game.phase == Phase::OutOfSpins;
    if (!isNow || !AreValid(game, trick, targets)) {
      return Tell(game, Refused{isNow ? Refusal::NoTarget : Refusal::NotNow, targets.empty() ? kNoCell : targets[0]});
    }
    // Stands before the count, so a refused trick doesn't add to tricksUsed.
    if (game.spinsTaken == 0) return Tell(game, Refused{Refusal::SpinNeeded});
    ++game.tricksUsed;
    Apply(game, trick, targets);
    CheckPlays(game);
  });
}

// Stops at the first way that lets the game go on. Each way gets a fresh copy, so the attempts
// don't affect each other or the game passed in.
bool IsOfUse(const Game& game, Trick trick) {
  return std::ranges::any_of(WaysToUse(game, trick), [&](const std::vector<Cell>& targets) {
    Game copy = game;
    UseTrick(copy, trick, targets);
    return CanGoOn(std::move(copy));
  });
}

}  // namespace board
