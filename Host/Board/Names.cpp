/*
 * Stores each distinct text and list of names once for the whole program and gives out its place
 * as the number, with 0 for the empty one.
 */
#include "Host/Board/Names.h"

#include <deque>
#include <map>
#include <unordered_map>

namespace board {
namespace {

struct Table {
  // A deque leaves its elements in place when it grows at the end. The keys of numbers are views
  // into these texts and would dangle if they moved.
  std::deque<std::string> texts{""};
  std::unordered_map<std::string_view, uint32_t> numbers{{texts[0], 0}};
  std::deque<std::vector<Name>> lists{{}};
  std::map<std::vector<Name>, uint32_t> listNumbers{{{}, 0}};
};

Table& TheTable() {
  static Table table;
  return table;
}

}  // namespace

Name::Name(std::string_view text) {
  Table& table = TheTable();
  auto known = table.numbers.find(text);
  if (known == table.numbers.end()) {
    const std::string& kept = table.texts.emplace_back(text);
    known = table.numbers.emplace(kept, static_cast<uint32_t>(table.texts.size() - 1)).first;
  }
  number_ = known->second;
}

const std::string& Name::Text() const { return TheTable().texts[number_]; }

Names::Names(const std::vector<Name>& names) {
  Table& table = TheTable();
  const auto [known, isNew] = table.listNumbers.emplace(names, static_cast<uint32_t>(table.lists.size()));
  if (isNew) table.lists.push_back(names);
  number_ = known->second;
}

const std::vector<Name>& Names::List() const { return TheTable().lists[number_]; }

}  // namespace board
