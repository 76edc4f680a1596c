/*
 * Goes over the present cells and the slots, comparing each booked piece, square and gem eater
 * with the game, then the piece count, the score and the spins. What differs is logged through
 * Auditor, with the occasion in front, and put right from the game; only a wrong piece count is
 * logged and no more. The game is never changed here. A wrong piece is mended by clearing its
 * place in the book and building it anew.
 */
#include "Host/Play/Audit.h"

#include <cmath>

#include "Host/Core/Format.h"
#include "Host/Core/Log.h"

using board::Cell;
using board::Piece;

namespace {

// Both come as copies, so clearing justArmed touches neither the book nor the game.
bool AreSame(Piece a, Piece b) {
  a.justArmed = b.justArmed = false;
  return a == b;
}

// As a number on the view, and for the player in a label, which a floor bomb hides until it counts.
bool ShowsCount(const Actor& view, const char* field, int turns) {
  // A negative count means that there is none, and then the view must not carry the field either.
  if (turns < 0) return !view[field];
  const Actor label = view.FindVisibleChild("TurnsLabel");
  const bool isRead = !label || std::string(label.text) == std::to_string(turns);
  return isRead && view[field] == Value(turns);
}

// Null when nothing is wrong with it.
const char* FaultOfView(const BoardView::Entry& entry, const BoardView& board) {
  const auto& [piece, place, view] = entry;
  if (!view) return "its view is gone";
  if (!view.visible || view.parent().name != Value("AllGamePieces")) return "its view is not shown";
  // A quarter of a cell is allowed: with cells 80 high, a view 20 off passes and one 21 off is a
  // fault.
  const Point off =
      view.GetGlobalCenterPoint() - (place.y == board::kSlotRow ? board.CenterOfSlot(place.x) : board.CenterOf(place));
  if (std::hypot(off.x, off.y) > board.CellHeight() / 4) return "its view stands elsewhere";
  // Size is judged only when no script is changing it. With a restScale of 0.88, an extraScale of
  // 0.6 gives 0.68, which is 0.32 off and so a fault.
  const bool isAtRest = !view.IsScaling() && !view.HasTaggedScript("ShowPieceCreation");
  if (isAtRest && std::abs(view.extraScale.x / view["restScale"].Number() - 1) > 0.3)
    return "its view has another size";
  if (!ShowsCount(view, "turnsToLoss", piece.turnsToLoss) || !ShowsCount(view, "turnsToVanish", piece.turnsToVanish)) {
    return "its view shows another count";
  }
  return nullptr;
}

// Holds references to the board and the occasion, so it must not outlive either.
class Auditor {
 public:
  Auditor(BoardView& board, const std::string& occasion) : board_(board), occasion_(occasion) {}

  void Complain(const std::string& what) const { LogFault("The board's picture is wrong: " + occasion_ + ", " + what); }
  void Complain(Cell place, const char* what) const { Complain(Format("at %d, %d %s", {place.x, place.y, what})); }

  // An entry without a piece, a piece without an entry and two unlike pieces are all reported as
  // "is another piece"; the view is looked at only when the pieces agree.
  void CheckPiece(const Piece& piece, Cell place) const {
    const BoardView::Entry* entry = board_.EntryAt(place);
    if (!entry && !piece) return;
    const char* const fault = entry && AreSame(entry->piece, piece) ? FaultOfView(*entry, board_) : "is another piece";
    if (!fault) return;
    Complain(place, fault);
    // Several entries may claim one place, and EntryAt gives one at a time. Each Remove takes one
    // out of the book, which ends the loop.
    for (; entry; entry = board_.EntryAt(place)) Remove(entry->piece.id);
    if (!piece) return;
    // The right piece may be booked at another place. Left there, Build would retire it and its
    // old view would stay on the screen for a while.
    Remove(piece.id);
    board_.Build(piece, place).visible = true;
  }

  void CheckCell(const board::Game& game, Cell cell) const {
    const Actor square = board_.Square(cell);
    // A square that UpdateMatchProgress is working on counts as gone already. Only shown or not
    // shown is compared, not how much coverage is left.
    const bool isShown = square && square.alpha > 0 && !square.HasTaggedScript("UpdateMatchProgress");
    if (isShown != (game.coverage[cell].Left() > 0)) {
      Complain(cell, "the square differs");
      board_.LaySquare(cell, game.coverage[cell]);
    }
    if (static_cast<bool>(board_.Eater(cell)) != game.gemEaters.Has(cell)) {
      Complain(cell, "the gem eater differs");
      // EaterFor builds the eater when it is missing and otherwise returns the one there, which is
      // then destroyed if the game has none.
      if (const Actor eater = board_.EaterFor(cell); !game.gemEaters.Has(cell)) eater.Destroy();
    }
  }

 private:
  // Destroys the view at once, whereas Retire alone leaves that to a script.
  void Remove(uint32_t id) const {
    if (!board_.Book().contains(id)) return;
    if (const Actor view = board_.EntryOf(id).view) view.Destroy();
    board_.Retire(id);
  }

  BoardView& board_;
  const std::string& occasion_;
};

}  // namespace

void Audit(const board::Game& game, BoardView& board, Hud& hud, const std::string& occasion) {
  const Auditor auditor(board, occasion);
  size_t pieces = 0;
  for (Cell cell : game.present) {
    auditor.CheckPiece(game.pieces[cell], cell);
    auditor.CheckCell(game, cell);
    pieces += game.pieces[cell] ? 1 : 0;
  }
  for (int x = 0; x < board::kMostColumns; ++x) {
    const board::Piece gem = game.spinsTaken > 0 ? game.slots[x] : board::Piece();  // a lesson's come with the spin
    auditor.CheckPiece(gem, {x, board::kSlotRow});
    pieces += gem ? 1 : 0;
  }
  // Catches entries that no place above led to, such as a piece booked at a cell that isn't
  // present.
  if (board.Book().size() != pieces) auditor.Complain(Format("it has %d pieces of %d", {board.Book().size(), pieces}));
  if (const double shown = hud.ScoreLabel().score; shown != static_cast<double>(game.score)) {
    auditor.Complain(Format("the score reads %d, not %d", {shown, game.score}));
    hud.ScoreLabel().Call("SetScore", {game.score, true});
  }
  if (const std::string shown = hud.SpinsLabel().text; shown != std::to_string(game.spinsLeft)) {
    auditor.Complain(Format("the spins read %s, not %d", {shown, game.spinsLeft}));
    hud.SpinsLabel().text = std::to_string(game.spinsLeft);
  }
}
