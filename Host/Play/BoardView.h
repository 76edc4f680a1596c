// The picture of the board: its cells with what lies on them, and the book of the pieces. The book holds each piece as
// the events have told of it so far, with its place and its view, and so lags behind the model while they play.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Board/Game.h"
#include "Host/Play/MatchReport.h"
#include "Host/Play/PlayRequest.h"

class BoardView {
 public:
  struct Entry {
    board::Piece piece;
    board::Cell place;  // a cell, or a slot
    Actor view;
  };

  BoardView(const Actor& views, const board::Game& game, const PlayRequest& request);

  // Places. Rows above the board are where new pieces come from.
  Point CenterOf(board::Cell cell) const;
  Point CenterOfSlot(int column) const;
  double CellHeight() const { return cellSize_.y; }
  Actor CellView(board::Cell place) const;
  board::Cell CellAt(Point point) const;

  // The book
  const std::map<uint32_t, Entry>& Book() const { return book_; }
  Entry& EntryOf(uint32_t id);  // an error for a piece that it lacks
  const Entry* EntryAt(board::Cell place) const;
  Actor ViewAt(board::Cell place) const;
  Actor Build(const board::Piece& piece, board::Cell place);  // hidden; a view that the piece had is left to scripts
  Actor BuildCopy(const board::Piece& piece, board::Cell cell) const;  // hidden, and not in the book
  Actor Rebuild(const board::Piece& piece);                            // in the place of its old view
  void Retire(uint32_t id);                                            // a script is to destroy its view
  void MoveToSlot(const board::Piece& piece, int column);
  PieceViews Views();

  // What lies on the cells
  Actor Square(board::Cell cell) const;
  void LaySquare(board::Cell cell, board::Coverage coverage);
  Actor Eater(board::Cell cell) const;
  Actor EaterFor(board::Cell cell);  // built when it is missing
  const Value& EaterSkin() const { return eaterSkin_; }
  board::Cell PortalExit(board::Cell entrance) const;

 private:
  void LayCells(const board::Game& game, const Value& definition);
  void LayPortals(const Value& portals);
  Actor AddAt(const char* layer, const Value& look, const std::string& name, board::Cell cell) const;
  Actor Dress(const board::Piece& piece, board::Cell place) const;

  Actor views_;
  std::shared_ptr<const board::Definition> level_;
  board::Cells steelGlass_;
  board::SpecialGems gemYield_;
  Point corner_, cellSize_;
  double slotsMiddle_ = 0, scale_ = 1;
  std::string squareLook_;
  Value eaterSkin_;
  std::map<uint32_t, Entry> book_;
};

inline Point AsPoint(board::Cell cell) { return {double(cell.x), double(cell.y)}; }

// As the cells' lights are named: "Blue", "Wild", and "White" for none.
std::string ColorNameOf(const board::Piece& piece);
