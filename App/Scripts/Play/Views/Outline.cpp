// The line around the board. It follows the edges at which a cell has no neighbour, and turns in a curve where they
// meet. Its pieces only touch, since they are half transparent.

#include <cmath>

#include "Host/Actor/Actor.h"
#include "Host/Board/Cells.h"
#include "Host/System/Module.h"

MODULE(AppGameViews)

TEMPLATE(CellBorderStyle) {
  return Table{{"resource", "Actor"}, {"color", {255, 242, 208}}, {"alpha", 150}};
}

// Around the upper left corner of a cell.
TEMPLATE(CellBorderStyle_Turn) { return Table{{"resource", "CellBorderStyle"}, {"image", "BorderTurn.png"}}; }

namespace {

using board::Cell;

constexpr double kWidth = 4;
constexpr double kTurn = 4;  // so far from a corner the line is straight

Point AsPoint(Cell cell) { return {double(cell.x), double(cell.y)}; }

class Outline {
 public:
  explicit Outline(const Actor& grid)
      : columns_(grid["boardWidth"].Integer()),
        rows_(grid["boardHeight"].Integer()),
        cellSize_(Point(grid.size) * Point{1.0 / columns_, 1.0 / rows_}) {
    for (const Actor& cell : grid.children()) {
      const Point place = As<Point>(cell["cellPosition"]);
      if (!cell["missingSquare"]) present_.Add({int(place.x), int(place.y)});
    }
    grid["Outline"] = Table{{"resource", "Actor"}, {"size", Point(grid.size)}};
    line_ = grid["Outline"];
  }

  void Lay() const {
    for (const Cell cell : board::Cells::Rectangle(columns_, rows_)) {
      for (const Cell corner : {Cell{-1, -1}, {1, -1}, {-1, 1}, {1, 1}}) {
        if (TurnsAround(cell, corner)) AddTurn(cell, corner);
      }
      for (const Cell side : {Cell{0, -1}, {1, 0}, {0, 1}, {-1, 0}}) {
        if (present_.Has(cell) && !present_.Has(cell + side)) AddStraight(cell, side);
      }
    }
  }

 private:
  // At a corner where a cell stands alone, or where it alone is missing.
  bool TurnsAround(Cell cell, Cell corner) const {
    const bool isPresent = present_.Has(cell);
    return isPresent != present_.Has(cell + Cell{corner.x, 0}) && isPresent != present_.Has(cell + Cell{0, corner.y}) &&
           (isPresent || present_.Has(cell + corner));
  }

  // On whole points, so that no seam shows.
  Point PointOf(Cell cell, Cell corner) const {
    const Point place = cellSize_ * (AsPoint(cell) + (AsPoint(corner) + Point{1, 1}) * 0.5);
    return {std::round(place.x), std::round(place.y)};
  }

  void AddTurn(Cell cell, Cell corner) const {
    constexpr double kSize = kTurn + kWidth / 2;
    const Point center = PointOf(cell, corner) - AsPoint(corner) * ((kSize - kWidth) / 2);
    Add(center - Point{kSize, kSize} * 0.5, {kSize, kSize},
        Table{{"resource", "CellBorderStyle_Turn"}, {"imageFlipX", corner.x > 0}, {"imageFlipY", corner.y > 0}});
  }

  // One piece reaches from turn to turn. Its first cell adds it.
  void AddStraight(Cell cell, Cell side) const {
    const Cell next{side.x ? 0 : 1, side.x ? 1 : 0}, last{-next.x, -next.y};
    const auto goesOn = [&](Cell from, Cell way) {
      return present_.Has(from + way) && !present_.Has(from + way + side);
    };
    if (goesOn(cell, last)) return;
    Cell end = cell;
    while (goesOn(end, next)) end = end + next;
    const Point along = AsPoint(next), across = Point{1, 1} - along, start = PointOf(cell, side + last);
    const Point length = PointOf(end, side + next) - start - along * (2 * kTurn);
    Add(start + along * kTurn - across * (kWidth / 2), length + across * kWidth,
        Table{{"resource", "CellBorderStyle"}});
  }

  void Add(Point place, Point size, const Value& look) const {
    const Actor piece = CreateInstance(look);
    piece.size = size;
    piece.position = place;
    line_.AddChild(piece);
  }

  int columns_, rows_;
  Point cellSize_;
  board::Cells present_;
  Actor line_;
};

}  // namespace

// For the grid of the board's cells.
FUNCTION(void, LayBoardOutline, Actor cells) { Outline(cells).Lay(); }
