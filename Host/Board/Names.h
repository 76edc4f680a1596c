// Names out of level definitions (of mixes, named entries, icons, looks) as small numbers, so that
// a piece is plain data that copies and compares at once.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

namespace board {

class Name {
 public:
  constexpr Name() = default;  // no name, the same as ""
  Name(std::string_view text);
  Name(const char* text) : Name(std::string_view(text)) {}
  Name(const std::string& text) : Name(std::string_view(text)) {}

  const std::string& Text() const;
  explicit operator bool() const { return number_ != 0; }
  friend bool operator==(Name, Name) = default;
  // Only for containers: the order has no meaning.
  friend auto operator<=>(Name, Name) = default;

 private:
  uint32_t number_ = 0;
};

// A list of names. Equal lists are equal numbers.
class Names {
 public:
  constexpr Names() = default;
  Names(std::initializer_list<Name> names) : Names(std::vector<Name>(names)) {}
  explicit Names(const std::vector<Name>& names);

  const std::vector<Name>& List() const;
  std::vector<Name>::const_iterator begin() const { return List().begin(); }
  std::vector<Name>::const_iterator end() const { return List().end(); }
  bool IsEmpty() const { return number_ == 0; }
  friend bool operator==(Names, Names) = default;

 private:
  uint32_t number_ = 0;
};

}  // namespace board
