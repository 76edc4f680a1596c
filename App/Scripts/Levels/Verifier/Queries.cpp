// Which levels hold a table that meets every condition? A condition is a list of its kind and its operand.

#include <algorithm>
#include <cctype>
#include <cmath>
#include <map>
#include <regex>

#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Verifier/PlacedLevels.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"

// Searches level definitions for tables that meet a set of conditions and combines the results.
// FindLevelsWithData gives a set, a record with level names as keys and true as values. Union,
// intersection and negation make new sets of such sets, and PrintLevelResults logs one with the
// positions. The search descends through nested tables, and CheckFieldSpec judges single fields.
// Text conditions are translated into regular expressions first.
MODULE(LevelVerifier)

using namespace verifier;

namespace {

// In text patterns % takes the meaning from a sign, or names a class of signs. This is how that is written between
// the brackets of a regular expression.
std::string Escaped(char sign) {
  static const std::map<char, const char*> classes = {
      {'a', "[:alpha:]"}, {'d', "[:digit:]"}, {'l', "[:lower:]"}, {'p', "[:punct:]"},
      {'s', "[:space:]"}, {'u', "[:upper:]"}, {'w', "[:alnum:]"}, {'x', "[:xdigit:]"},
  };
  if (const auto known = classes.find(sign); known != classes.end()) return known->second;
  // A letter goes without the backslash, which would give it another meaning in a regular
  // expression.
  return std::ispunct(static_cast<unsigned char>(sign)) ? std::string{'\\', sign} : std::string{sign};
}

// The other signs ^ $ ( ) . [ ] * + ? mean what they do in a regular expression, and - is the shortest run.
std::regex RegexOf(std::string_view pattern) {
  // These are ordinary signs in a text pattern but special in a regular expression, so they are
  // put in brackets and escaped.
  constexpr std::string_view kPlain = "\\{}|";
  std::string regex;
  bool isInBrackets = false;
  for (size_t i = 0; i < pattern.size(); ++i) {
    const char sign = pattern[i];
    // Moves on to the sign after the %. A pattern that ends in % has none and throws, which
    // ContainsPattern turns into no match.
    if (sign == '%' && ++i == pattern.size()) throw std::regex_error(std::regex_constants::error_escape);
    if (sign == '%' || kPlain.find(sign) != kPlain.npos) {
      // "%d+" becomes "[[:digit:]]+". Within brackets no second pair is added: "[%a_]" becomes
      // "[[:alpha:]_]".
      regex += isInBrackets ? Escaped(pattern[i]) : "[" + Escaped(pattern[i]) + "]";
    } else if (sign == '-' && !isInBrackets && i > 0) {
      // "a.-b" becomes "a.*?b". A minus at the start, or within brackets as in "[0-9]", is copied
      // as it is.
      regex += "*?";
    } else {
      if (sign == '[' || sign == ']') isInBrackets = sign == '[';
      regex += sign;
    }
  }
  return std::regex(regex);
}

bool ContainsPattern(const std::string& text, const std::string& pattern) {
  try {
    return std::regex_search(text, RegexOf(pattern));
  } catch (const std::regex_error&) {
    return false;  // an unfinished pattern is nowhere
  }
}

// Within the range in which every whole number has a value of its own.
bool IsWhole(const Value& value) {
  // The limit also keeps the conversion to 64 bits in CheckFieldSpec defined, and NaN fails the
  // comparison.
  return value.IsNumber() && std::abs(value.Number()) <= 0x1p53 && value.Number() == std::floor(value.Number());
}

}  // namespace

FUNCTION(bool, CheckFieldSpec, Value value, Value condition) {
  if (!condition.IsRecord()) return false;
  const std::string kind = TextOr(condition[1], "");
  const Value operand = condition[2];
  if (kind == "Literal") return value == operand;
  if (kind == "Nil") return value.IsNone();
  if (kind == "Non-nil") return !value.IsNone();
  if (kind == "Bitmask" && IsWhole(value) && IsWhole(operand)) {
    const auto bits = static_cast<int64_t>(operand.Number());
    // All bits of the operand must be set: with operand 5, the value 13 passes and 9 doesn't, as 9
    // & 5 is 1. Operand 0 passes for all whole values.
    return (static_cast<int64_t>(value.Number()) & bits) == bits;
  }
  if (kind == "String Contains" && value.IsText() && operand.IsText()) {
    return ContainsPattern(value.String(), operand.String());
  }
  if (kind == "Table Contains") {
    const std::vector<Value> list = ListOf(value);
    return std::ranges::find(list, operand) != list.end();
  }
  // Unknown kinds end here, and so do values or operands of the wrong type.
  return false;
}

FUNCTION(bool, FindLevelsWithDataHelper, Value value, Value fieldNames, Value fieldSpecification) {
  if (!value.IsRecord()) return false;
  const std::vector<Value> names = ListOf(fieldNames);
  // Without field names the conditions are tried on this very table, and all must hold on the same
  // one. An empty set of conditions holds at once.
  if (names.empty()) {
    const std::vector<Record::Entry> conditions = fieldSpecification.AsRecord().Entries();
    const auto holds = [&](const Record::Entry& condition) {
      return CheckFieldSpec(value.AsRecord().GetOwn(condition.key), condition.value);
    };
    if (std::ranges::all_of(conditions, holds)) return true;
  }
  for (const Value& name : names) {
    const Value& field = value.AsRecord().GetOwn(name);
    // The empty list of names switches to the mode above, so the conditions may be met by the
    // named field or by a table at any depth in it.
    if (FindLevelsWithDataHelper(field, new Record, fieldSpecification)) return true;
  }
  // Then goes down into all entries with the same names, so a named field is found at any depth.
  // There is no record of visited tables, so the data must not contain itself.
  return std::ranges::any_of(value.AsRecord().Entries(), [&](const Record::Entry& entry) {
    return FindLevelsWithDataHelper(entry.value, fieldNames, fieldSpecification);
  });
}

FUNCTION(Value, FindLevelsWithData, Value fieldNames, Value fieldSpecification) {
  const Value found = new Record;
  for (const auto& [name, level] : LevelDefs().KeyedEntries()) {
    if (FindLevelsWithDataHelper(level, fieldNames, fieldSpecification)) found.Set(name, true);
  }
  return found;
}

FUNCTION(Value, LevelUnion, Value a, Value b) {
  // Works on a copy, so that a stays as it is. For a name in both, the value of b wins.
  const Value both = a.AsRecord().Copy().get();
  for (const auto& [name, value] : b.AsRecord().Entries()) both.Set(name, value);
  return both;
}

FUNCTION(Value, LevelIntersection, Value a, Value b) {
  const Value common = new Record;
  for (const auto& [name, value] : a.AsRecord().Entries()) {
    // A name has to have equal values in both sets, not just be present.
    if (b.AsRecord().GetOwn(name) == value) common.Set(name, value);
  }
  return common;
}

FUNCTION(Value, LevelNegation, Value set) {
  const Value others = new Record;
  for (const auto& [name, level] : LevelDefs().KeyedEntries()) {
    // Measured against all level definitions: a name in the set that isn't a level has no effect.
    if (set.AsRecord().GetOwn(name) != Value(true)) others.Set(name, true);
  }
  return others;
}

FUNCTION(void, PrintLevelResults, Value set) {
  LogLine("Level Results:");
  const auto positions = Positions();
  for (const auto& [name, value] : set.AsRecord().Entries()) {
    LogLine(ToText(name) + ": " + PositionOf(positions, ToText(name)));
  }
  LogLine("All done");
}
