/*
 * Brings the board to rest by repeating one small step until a step finds nothing to do. A step
 * tries its kinds of work in a fixed order: waiting patterns, pieces to take at the ends, risers,
 * makers, straight falls, then slides. The first kind that changes something ends the step, so the
 * earlier kinds get another look before a later one goes on. The work is done on the game's own
 * pieces and told as events, while the portal passes and the gems dropped per column are kept for
 * one whole settling.
 */
#include "Host/Board/Falling.h"

#include <algorithm>
#include <array>

#include "Host/Board/Chain.h"
#include "Host/Board/Patterns.h"
#include "Host/Board/Survey.h"
#include "Host/Core/Log.h"

namespace board {
namespace {

// Rows are counted from the top: a smaller y lies higher.
constexpr Cell kUp = {0, -1};
constexpr Cell kDown = {0, 1};

// A floor bomb shows 3 after the first move that follows its arming.
constexpr int kTurnsWhenArmed = 4;

class Settling {
 public:
  explicit Settling(Game& game) : game_(game), lowest_(LowestCells(game)), highest_(HighestCells(game)) {
    for (const Portal& portal : game.definition->portals) entrances_.Add(portal.entrance);
  }

  // One step that changes something, or several entries. 0 when nothing is left to do.
  size_t Step() {
    // The list is emptied before its entries are applied, so that names added meanwhile wait for
    // the next step. The number of entries counts towards the limit in Settle.
    if (const EntryNames waiting = std::exchange(game_.waitingPatterns, {}); !waiting.empty()) {
      ApplyPatterns(game_, waiting);
      return waiting.size();
    }
    if (Collect()) return 1;
    const Cells empty = EmptyCells(game_);
    // The cells in empty are still right for Fall and FallAslant, since these are reached only if
    // Rise and Make changed nothing.
    return !empty.IsEmpty() && (Rise() || Make() || Fall(empty) || FallAslant(empty));
  }

 private:
  bool Collect() {
    Cells arrived;
    for (Cell cell : lowest_ | highest_) {
      Piece& piece = game_.pieces[cell];
      if (!piece || piece.HasCoat()) continue;
      // At a portal's entrance a piece goes on through the portal, so that cell is no bottom.
      const bool isAtBottom = lowest_.Has(cell) && !entrances_.Has(cell);
      // A countdown below 0 isn't running. The test keeps a bomb that lies here from being armed
      // again at each step.
      if (isAtBottom && piece.Is(ExplodeAtBottom) && piece.turnsToLoss < 0) {
        piece.turnsToLoss = kTurnsWhenArmed;
        piece.justArmed = true;
        Tell(game_, Armed{piece});
      }
      if ((isAtBottom && piece.Is(MatchAtBottom)) || (highest_.Has(cell) && piece.Is(MatchAtTop))) {
        arrived.Add(cell);
      }
    }
    if (arrived.IsEmpty()) return false;
    Chain chain(game_, Reason::PieceDrop, arrived.First(), 0);
    for (Cell cell : arrived) {
      game_.pieces[cell].extraHits = 0;  // it is taken, not worn down
      chain.HitOnce(cell);
    }
    chain.Resolve();
    return true;
  }

  // Risers go before anything falls into the cells above them.
  bool Rise() {
    bool changed = false;
    for (Cell cell : game_.present) {
      if (!game_.pieces[cell] || !game_.pieces[cell].Rises()) continue;
      Cell top = cell;
      for (Cell next = NextCell(game_, cell, kUp); next.IsOnBoard() && !game_.pieces[next];
           next = NextCell(game_, next, kUp)) {
        top = next;
      }
      // A riser that is blocked at once must not count as a change, or settling would never end.
      if (top == cell) continue;
      Move(cell, top);
      changed = true;
    }
    return changed;
  }

  bool Make() {
    bool changed = false;
    for (Cell cell : game_.present) {
      const Piece& maker = game_.pieces[cell];
      if (!maker || maker.spawnBelowTypes.IsEmpty()) continue;
      const Cell outlet = NextCell(game_, cell, maker.Is(FallUp) ? kUp : kDown);
      if (!outlet.IsOnBoard() || game_.pieces[outlet]) continue;
      const Piece made = DrawFromMaker(game_, maker);
      // A maker that yields nothing leaves its outlet empty for the falls that come after.
      if (!made) continue;
      game_.pieces[outlet] = made;
      Tell(game_, Moved{.piece = made, .from = cell, .to = outlet, .isNew = true, .maker = maker.id});
      changed = true;
    }
    return changed;
  }

  // From the bottom up, so that a column falls as a whole.
  bool Fall(Cells empty) {
    bool changed = false;
    for (int x = 0; x < kMostColumns; ++x) {
      if ((empty & Cells::Column(x)).IsEmpty()) continue;
      for (int y = kMostRows - 1; y >= 0; --y) {
        const Cell cell = {x, y};
        // Asks the board and not the set of empty cells, since a fall opens a new gap above. With
        // pieces in rows 2 and 3 over a gap in row 4, row 4 takes the one from 3, row 3 the one
        // from 2, and row 2 looks further up.
        if (game_.present.Has(cell) && !game_.pieces[cell]) changed |= Fill(cell);
      }
    }
    return changed;
  }

  // Looks upwards for what falls into the empty cell: past missing squares and risers.
  bool Fill(Cell cell) {
    for (Cell place = cell;;) {
      if (const Portal* portal = PortalTo(place)) {
        const Piece& waiting = game_.pieces[portal->entrance];
        if (waiting && waiting.Falls() && MayPass(waiting)) {
          passed_.push_back(waiting.id);
          Move(portal->entrance, cell, true);
          return true;
        }
        // A column that begins at a portal's exit is fed through the portal alone, so no new gem
        // drops in.
        if (highest_.Has(place)) return false;
      }
      place = NextCell(game_, place, kUp);
      if (!place.IsOnBoard()) return DropNewGem(cell);
      // What lies on an entrance leaves through its portal and never falls to the cell below.
      if (entrances_.Has(place)) return false;
      const Piece& piece = game_.pieces[place];
      if (!piece || piece.Rises()) continue;
      // A piece that can't fall shuts off everything above it.
      if (!piece.Falls()) return false;
      Move(place, cell);
      return true;
    }
  }

  // Once for each portal of the board: where pieces slide back to an entrance, they would go round
  // for ever.
  bool MayPass(const Piece& piece) const {
    // On a board with 2 portals a piece passes twice in one settling, whichever portals it takes,
    // and the third time is refused.
    return std::ranges::count(passed_, piece.id) < std::ssize(game_.definition->portals);
  }

  bool DropNewGem(Cell cell) {
    const Piece gem = DrawBoardGem(game_);
    if (!gem) return false;
    game_.pieces[cell] = gem;
    // Each further gem in a column starts one row higher above the board: -1, then -2, and so on.
    Tell(game_, Moved{.piece = gem, .from = {cell.x, -++dropped_[cell.x]}, .to = cell, .isNew = true});
    return true;
  }

  // One piece at a time, into the lowest cell that nothing else reaches.
  bool FallAslant(Cells empty) {
    if (!game_.definition->gemsMoveDiagonally) return false;
    for (; !empty.IsEmpty(); empty = empty & ~Cells::Row(empty.Last().y)) {
      const Cells lowestRow = empty & Cells::Row(empty.Last().y);
      for (Cell cell : lowestRow) {
        const Cell left = cell + Cell{-1, -1};
        const Cell right = cell + Cell{1, -1};
        if (!CanSlide(left) && !CanSlide(right)) continue;
        // A random number is drawn only when both sides could slide. Drawing it in other cases
        // would change what a seed gives.
        const bool fromLeft = CanSlide(left) && (!CanSlide(right) || game_.random.Below(2) == 0);
        Move(fromLeft ? left : right, cell);
        return true;
      }
    }
    return false;
  }

  bool CanSlide(Cell cell) const {
    return game_.present.Has(cell) && game_.pieces[cell] && game_.pieces[cell].Falls() && !entrances_.Has(cell);
  }

  // The two cells must differ, or the piece would be wiped out by the last line. It keeps its id,
  // by which MayPass counts.
  void Move(Cell from, Cell to, bool throughPortal = false) {
    Tell(game_, Moved{game_.pieces[from], from, to, throughPortal});
    game_.pieces[to] = game_.pieces[from];
    game_.pieces[from] = {};
  }

  const Portal* PortalTo(Cell exit) const {
    for (const Portal& portal : game_.definition->portals) {
      if (portal.exit == exit) return &portal;
    }
    return nullptr;
  }

  Game& game_;
  Cells lowest_;
  Cells highest_;
  Cells entrances_;
  std::array<int, kMostColumns> dropped_{};
  boost::container::small_vector<uint32_t, 256> passed_;  // pieces that went through a portal, each time
};

}  // namespace

void Settle(Game& game) {
  constexpr size_t kMostSteps = 1000;
  Settling settling(game);
  for (size_t steps = 0; const size_t more = settling.Step();) {
    // After 995 steps, one that applies 6 entries makes 1001 and ends the settling.
    if ((steps += more) <= kMostSteps) continue;
    LogFault("Level " + game.definition->name + " never comes to rest: its pieces bring one another back.");
    // Otherwise the next settling would take up the same entries again.
    game.waitingPatterns.clear();
    return;
  }
}

void SettleAndRunEvents(Game& game, EventPass pass) {
  Settle(game);
  RunMixEvents(game, pass);
  Settle(game);
}

}  // namespace board
