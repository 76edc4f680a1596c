// What the developers' tools for level data share. All of them are called from the console.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "Host/Core/Record.h"

namespace verifier {

Record& LevelDefs();
std::vector<Value> ListOf(const Value& value);  // empty unless it is a record
std::string TextOr(const Value& value, const char* otherwise);

struct PlacedLevel {
  std::string position;  // "408" on the main path, "5-3" beside it
  std::string name;
};
std::vector<PlacedLevel> MainPathOf(int land);
std::vector<PlacedLevel> SideLevelsOf(int land);

// Of all placed definitions, by their names. A level that stands on the main path and beside it is found beside it.
std::map<std::string, std::string> Positions();
std::string PositionOf(const std::map<std::string, std::string>& positions, const std::string& name);

}  // namespace verifier
