/*
 * Builds the views of cells, squares, eaters, portals and pieces, and keeps the book that ties
 * each piece's id to its place and view. The constructor must size the grids first, since the
 * corner, the cell size and the scale measured from them place all that follows. Dress makes the
 * view of a piece, Build enters it in the book, and Retire strikes the entry while the view lives
 * on for its last script. Squares and eaters are in no book: they are found again by name.
 */
#include "Host/Play/BoardView.h"

#include <algorithm>
#include <cmath>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Play/Scripts.h"

using board::Cell;
using board::Piece;

namespace {

// Views are both named and looked up through this, so {"BoardCell", {3, 4}} must give
// "BoardCell_3_4" in both cases.
std::string Named(const char* prefix, Cell cell) { return Format("%s_%d_%d", {prefix, cell.x, cell.y}); }

// The plain template where the variant has none.
std::string Variant(const std::string& plain, const Value& variant) {
  if (!variant || variant == "" || variant == "Default") return plain;
  // A variant "Ice" of "SteelGlassDecoration" is looked for as "SteelGlassDecoration_Ice". If
  // there is no such template, the level still gets the plain look.
  const std::string name = plain + "_" + ToText(variant);
  if (FindTemplate(name)) return name;
  LogFault("There is no look " + name + ".");
  return plain;
}

// Runs on the retired view itself. It gets past the sleep only if no script has destroyed the view
// by then, and destroys it as a last resort.
void MustBeGoneSoon(Actor view) {
  ScriptObject::Current()->Sleep(20000, "default");
  LogFault("The board's picture is wrong: " + ToText(view.name) + " has left the board, and its view is still there.");
  view.Destroy();
}

}  // namespace

std::string ColorNameOf(const Piece& piece) {
  // Tested first, since its lowest bit would otherwise be taken for a color.
  if (piece.matchFlags == board::kWild) return "Wild";
  // The color's number is the place of the lowest set bit: flags of binary 100 give 2. No flags at
  // all give the full width of the type, which is past the colors, and so "White".
  const int color = std::countr_zero(piece.matchFlags);
  return color < board::kGemColors ? board::kGemColorNames[color] : "White";
}

BoardView::BoardView(const Actor& views, const board::Game& game, const PlayRequest& request)
    : views_(views), level_(game.definition), steelGlass_(game.steelGlass), gemYield_(game.gemYield) {
  constexpr double kLargeBoardScale = 0.88;
  const int columns = level_->Columns(), rows = level_->Rows();
  const Value definition = request.Definition(), properties = definition["Properties"], spot = request.spot.Entry();
  for (const char* grid : {"AllBoardCells", "AllColumnHighlights"}) {
    // Only the cells get the spot's pictures; the highlights are laid without.
    const bool hasPictures = std::string_view(grid) == "AllBoardCells";
    views[grid].Call("InitWithBoardSize", {columns, rows, hasPictures ? spot : Value()});
  }
  views["AllSlotsCells"].Call("InitWithBoardSize", {columns, 1, spot});
  corner_ = views["AllBoardCells"].globalPosition;
  cellSize_ = CellView({0, 0}).size;
  slotsMiddle_ = views["AllSlotsCells"].GetGlobalCenterPoint().y;
  scale_ = level_->largeBoard ? kLargeBoardScale : 1;
  squareLook_ = Variant("BoardSpaceMatchedView", properties["patternSkin"]);
  // The skin, the look of the squares and the scale have to be set before LayCells, which already
  // uses them for squares and eaters.
  eaterSkin_ = properties["gemEaterSkin"];

  LayCells(game, properties);
  FindGlobal("LayBoardOutline").Call({views["AllBoardCells"]});
  LayPortals(properties["portals"]);
  for (Cell cell : game.present) {
    if (game.pieces[cell]) Build(game.pieces[cell], cell).visible = true;
  }
}

void BoardView::LayCells(const board::Game& game, const Value& properties) {
  for (Cell cell : board::Cells::Rectangle(level_->Columns(), level_->Rows())) {
    CellView(cell).ApplyProperties(Resource(game.present.Has(cell) ? "PresentSquare" : "MissingSquare"));
    // A missing cell keeps its place in the grid but gets no square, glass or eater.
    if (!game.present.Has(cell)) continue;
    if (steelGlass_.Has(cell)) {
      CellView(cell)["SteelGlassDecoration"] =
          Resource(Variant("SteelGlassDecoration", properties["steelGlassVariant"]));
    }
    LaySquare(cell, game.coverage[cell]);
    if (game.gemEaters.Has(cell)) {
      FindGlobal("SetGemEaterImage").Call({EaterFor(cell), game.eaters[cell].turns ? "retracted" : "open", eaterSkin_});
    }
  }
  for (int x = 0; x < level_->Columns(); ++x) {
    if (game.hasSlot[x]) continue;
    CellView({x, board::kSlotRow}).ApplyProperties(Resource("MissingSquare"));
    CellView({x, board::kSlotRow}).visible = false;
    // The boxes are counted from 1, so column 0 hides Box1.
    views_.parent().FindChild("ReelBackground")[Format("Box%d", {x + 1})].visible = false;
  }
}

// Pieces fall into the lower edge of an entrance's cell, and out of the upper edge of an exit's.
void BoardView::LayPortals(const Value& portals) {
  const auto lay = [&](Cell place, const Value& look, const char* plain, const char* edge) {
    const Actor cell = CellView(place);
    if (!cell) return;
    if (look && !FindTemplate(look)) LogFault("There is no look " + ToText(look) + " for a portal.");
    cell.zorder = 1;
    // A look without a template is logged above and replaced by the plain one, so the portal is
    // seen in any case.
    cell[plain] = Table{{"resource", look && FindTemplate(look) ? look : Value(plain)},
                        {"alignTo", edge},
                        {"alignmentOffset", {0, -5}},
                        {"extraScale", 0.72 * scale_}};
  };
  for (size_t i = 0; i < level_->portals.size(); ++i) {
    // The script's table counts from 1: portal 0 of the level has its looks in portals[1], with
    // the entrance's in field 3 and the exit's in field 4.
    const Value looks = portals ? portals[i + 1] : Value();
    lay(level_->portals[i].entrance, looks ? looks[3] : Value(), "PortalEntrance_1", MidBottom);
    lay(level_->portals[i].exit, looks ? looks[4] : Value(), "PortalExit_1", MidTop);
  }
}

Point BoardView::CenterOf(Cell cell) const {
  const Point center = corner_ + cellSize_ * Point{cell.x + 0.5, cell.y + 0.5};
  // Rows above the board are measured from the top of the screen, not of the board. With the
  // corner at y 50 and cells 80 high, row 1 has its center at 170, while row -2 comes to -70 and,
  // less the 50, to -120.
  return cell.y >= 0 ? center : center - Point{0, corner_.y};  // above the screen
}

Point BoardView::CenterOfSlot(int column) const { return {CenterOf({column, 0}).x, slotsMiddle_}; }

Actor BoardView::CellView(Cell place) const {
  const bool isSlot = place.y == board::kSlotRow;
  // Both grids name their children BoardCell, and the slots are a grid of one row. So slot 3 is
  // BoardCell_3_0 under AllSlotsCells.
  return views_[isSlot ? "AllSlotsCells" : "AllBoardCells"].FindChild(
      Named("BoardCell", {place.x, isSlot ? 0 : place.y}), false);
}

// A point beside the board gives the nearest cell at the edge: 700 to the right of the corner,
// with 8 columns of 80, is reckoned as column 8 and held to 7. The cell need not be a present one.
Cell BoardView::CellAt(Point point) const {
  const Point within = point - corner_;
  return {std::clamp(int(within.x / cellSize_.x), 0, level_->Columns() - 1),
          std::clamp(int(within.y / cellSize_.y), 0, level_->Rows() - 1)};
}

// The reference holds until the entry is retired, which Build and Rebuild do as well.
BoardView::Entry& BoardView::EntryOf(uint32_t id) {
  const auto found = book_.find(id);
  if (found == book_.end()) throw Error("the board's picture has no piece " + std::to_string(id));
  return found->second;
}

// Two pieces may share a place for a while, as when one covers another; the one with the lower id
// is found then.
const BoardView::Entry* BoardView::EntryAt(Cell place) const {
  for (const auto& [id, entry] : book_) {
    if (entry.place == place) return &entry;
  }
  return nullptr;
}

Actor BoardView::ViewAt(Cell place) const {
  const Entry* entry = EntryAt(place);
  return entry ? entry->view : Actor();
}

Actor BoardView::Dress(const Piece& piece, Cell place) const {
  const int color = std::countr_zero(piece.matchFlags);
  // The bound is tested before color is used as an index, as the lowest bit may lie past the
  // colors.
  const bool isSpecial = piece.HasOneColor() && color < board::kGemColors && gemYield_[color] > 0;
  const double scale = scale_ * (steelGlass_.Has(place) ? FindGlobal("SteelGlassGemScaling").Number() : 1);
  const Actor view = FindGlobal("BuildPieceView").Call({Carried(piece), isSpecial, scale});
  view.name = "Piece_" + std::to_string(piece.id);
  view.visible = false;
  views_["AllGamePieces"].AddChild(view);
  view.center = place.y == board::kSlotRow ? CenterOfSlot(place.x) : CenterOf(place);
  return view;
}

Actor BoardView::Build(const Piece& piece, Cell place) {
  // Strikes the old entry first, so that a view it still has gets its watcher. Just overwriting
  // the entry would lose track of that view.
  Retire(piece.id);
  return (book_[piece.id] = {piece, place, Dress(piece, place)}).view;
}

Actor BoardView::BuildCopy(const Piece& piece, Cell cell) const { return Dress(piece, cell); }

Actor BoardView::Rebuild(const Piece& piece) {
  // A copy, because Build strikes the entry before old.place would be read.
  const Entry old = EntryOf(piece.id);
  if (old.view) old.view.Destroy();
  const Actor view = Build(piece, old.place);
  view.visible = true;
  return view;
}

void BoardView::Retire(uint32_t id) {
  // The node is taken out whole, so its view can still be reached here. An id that isn't in the
  // book does nothing, and callers needn't ask first.
  const auto retired = book_.extract(id);
  if (retired && retired.mapped().view) StartScript(retired.mapped().view, MakeFunction(MustBeGoneSoon));
}

void BoardView::MoveToSlot(const Piece& piece, int column) {
  // The place is changed first, since Rebuild puts the new view where the entry says.
  EntryOf(piece.id).place = {column, board::kSlotRow};
  Rebuild(piece);
}

PieceViews BoardView::Views() {
  // Both functions hold this object, so they must not be kept longer than it lives. The test with
  // contains keeps the index operator from adding an empty entry.
  return {.find = [this](const Piece& piece) { return book_.contains(piece.id) ? book_[piece.id].view : Actor(); },
          .build = [this](const Piece& piece, Cell cell) { return Build(piece, cell); }};
}

Actor BoardView::AddAt(const char* layer, const Value& look, const std::string& name, Cell cell) const {
  const Actor view = CreateInstance(look);
  view.name = name;
  view.size = cellSize_;
  view.center = CenterOf(cell);
  views_[layer].AddChild(view);
  return view;
}

Actor BoardView::Square(Cell cell) const {
  return views_["AllUnmatchedSpaces"].FindChild(Named("BoardSpaceMatchedView", cell), false);
}

void BoardView::LaySquare(Cell cell, board::Coverage coverage) {
  // The old square goes first, since both would bear the same name. With 2 needed and 1 left a new
  // one is laid and shaded for that; with none left the cell stays bare.
  if (const Actor old = Square(cell)) old.Destroy();
  if (coverage.Left() <= 0) return;
  const Actor square = AddAt("AllUnmatchedSpaces", squareLook_, Named("BoardSpaceMatchedView", cell), cell);
  FindGlobal("ShadePatternSquare").Call({square, coverage.needed, coverage.Left()});
}

Actor BoardView::Eater(Cell cell) const { return views_["AllGemEaters"].FindChild(Named("GemEaterView", cell), false); }

Actor BoardView::EaterFor(Cell cell) {
  if (const Actor eater = Eater(cell)) return eater;
  const Actor eater = AddAt("AllGemEaters", "GemEaterView", Named("GemEaterView", cell), cell);
  eater["restScale"] = scale_;
  eater.extraScale = {scale_, scale_};
  eater["Front"].layer = 2;
  return eater;
}

// The cell must be the entrance of one of the level's portals, as the result of the search is used
// directly.
Cell BoardView::PortalExit(Cell entrance) const {
  return std::ranges::find(level_->portals, entrance, &board::Portal::entrance)->exit;
}
