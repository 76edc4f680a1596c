// Places on the board, and sets of places as bits, so that the neighbours of a whole group are four
// shifts.
#pragma once

#include <array>
#include <bit>
#include <cstdint>
#include <initializer_list>
#include <iterator>

namespace board {

// The largest board. Smaller ones use its upper left part.
constexpr int kMostColumns = 7;
constexpr int kMostRows = 8;

// The slots lie in a row of their own, where pieces and tricks need a place in one.
constexpr int kSlotRow = -1;

// The column from 0 at the left, the row from 0 at the top.
struct Cell {
  int x = 0;
  int y = 0;

  friend bool operator==(const Cell&, const Cell&) = default;
  friend constexpr Cell operator+(Cell a, Cell b) { return {a.x + b.x, a.y + b.y}; }

  constexpr bool IsOnBoard() const { return x >= 0 && y >= 0 && x < kMostColumns && y < kMostRows; }
  // Eight places a row. The eighth is on no board, so a shift never leads into the next row.
  constexpr int Index() const { return y << 3 | x; }
};

class Cells {
 public:
  class Iterator {
   public:
    using iterator_category = std::input_iterator_tag;
    using value_type = Cell;
    using difference_type = std::ptrdiff_t;
    using pointer = const Cell*;
    using reference = Cell;

    constexpr explicit Iterator(uint64_t left) : left_(left) {}
    constexpr Cell operator*() const {
      const auto index = static_cast<unsigned>(std::countr_zero(left_));
      return {static_cast<int>(index % 8), static_cast<int>(index / 8)};
    }
    constexpr Iterator& operator++() {
      left_ &= left_ - 1;
      return *this;
    }
    friend bool operator==(const Iterator&, const Iterator&) = default;

   private:
    uint64_t left_;
  };

  constexpr Cells() = default;
  constexpr Cells(std::initializer_list<Cell> cells) {
    for (Cell cell : cells) Add(cell);
  }

  // The whole board of the given size.
  static constexpr Cells Rectangle(int columns, int rows) {
    Cells all;
    for (int y = 0; y < rows; ++y) {
      for (int x = 0; x < columns; ++x) all.Add({x, y});
    }
    return all;
  }
  static constexpr Cells Column(int x) { return Cells(kFirstColumn << x); }
  static constexpr Cells Row(int y) { return Cells(kFirstRow << (8 * y)); }

  // In reading order.
  constexpr Iterator begin() const { return Iterator(bits_); }
  constexpr Iterator end() const { return Iterator(0); }

  constexpr bool Has(Cell cell) const { return cell.IsOnBoard() && (bits_ >> cell.Index() & 1); }
  constexpr void Add(Cell cell) { bits_ |= uint64_t{1} << cell.Index(); }
  constexpr void Remove(Cell cell) { bits_ &= ~(uint64_t{1} << cell.Index()); }
  constexpr bool IsEmpty() const { return bits_ == 0; }
  constexpr int Count() const { return std::popcount(bits_); }
  constexpr Cell First() const { return *begin(); }
  constexpr Cell Last() const {
    const int index = 63 - std::countl_zero(bits_);
    return {index % 8, index / 8};
  }
  // The n-th in reading order, from 0.
  constexpr Cell At(int n) const {
    Iterator place = begin();
    while (n-- > 0) ++place;
    return *place;
  }

  // The cells that share a side with one of these.
  constexpr Cells Beside() const { return Cells((bits_ << 1 | bits_ >> 1 | bits_ << 8 | bits_ >> 8) & kWholeBoard); }
  // All of these that can be reached from a cell, side by side, and the cell itself.
  constexpr Cells ConnectedTo(Cell cell) const {
    Cells group{cell};
    for (Cells more = group; !more.IsEmpty();) {
      more = more.Beside() & *this & ~group;
      group = group | more;
    }
    return group;
  }

  friend bool operator==(const Cells&, const Cells&) = default;
  friend constexpr Cells operator|(Cells a, Cells b) { return Cells(a.bits_ | b.bits_); }
  friend constexpr Cells operator&(Cells a, Cells b) { return Cells(a.bits_ & b.bits_); }
  friend constexpr Cells operator~(Cells a) { return Cells(~a.bits_ & kWholeBoard); }

 private:
  static constexpr uint64_t kWholeBoard = 0x7F7F7F7F7F7F7F7F;
  static constexpr uint64_t kFirstColumn = 0x0101010101010101;
  static constexpr uint64_t kFirstRow = 0x7F;

  constexpr explicit Cells(uint64_t bits) : bits_(bits) {}

  uint64_t bits_ = 0;
};

// One thing for each cell.
template <typename T>
class Grid {
 public:
  T& operator[](Cell cell) { return things_[cell.Index()]; }
  const T& operator[](Cell cell) const { return things_[cell.Index()]; }

 private:
  std::array<T, 8 * kMostRows> things_{};
};

}  // namespace board
