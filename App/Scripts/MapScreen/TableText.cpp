// Records as one line of text, for developers' logs. A record must not contain itself.

#include <algorithm>
#include <cctype>

#include "Host/Core/Record.h"
#include "Host/System/Module.h"

// Writes a record as text such as {1,"a",key=2}, the list part first and the keyed entries after
// it. tostring and val_to_str call each other, so nested records are written out in full, to
// whatever depth they have.
MODULE(MapScreen)

namespace table {
std::string tostring(Value record);
}

namespace {

std::string Escaped(std::string_view text, char character, std::string_view escape) {
  std::string escaped;
  for (const char c : text) escaped += c == character ? escape : std::string_view(&c, 1);
  return escaped;
}

bool IsIdentifier(std::string_view text) {
  const auto isPartOfName = [](unsigned char c) { return std::isalnum(c) || c == '_'; };
  // An empty text or one that starts with a digit is no name, so as a key it gets brackets and
  // quotes.
  return !text.empty() && !std::isdigit(static_cast<unsigned char>(text[0])) && std::ranges::all_of(text, isPartOfName);
}

}  // namespace

FUNCTION_OF(table, std::string, val_to_str, Value value) {
  if (!value.IsText()) return value.IsRecord() ? tostring(value) : ToText(value);
  const std::string text = Escaped(value.View(), '\n', "\\n");
  // Text with double quotes but no single ones goes into single quotes, which saves the escapes.
  if (text.find('"') != text.npos && text.find('\'') == text.npos) return "'" + text + "'";
  return '"' + Escaped(text, '"', "\\\"") + '"';
}

FUNCTION_OF(table, std::string, key_to_str, Value key) {
  // The key max stays bare, 7 becomes [7], and max speed becomes ["max speed"].
  return key.IsText() && IsIdentifier(key.View()) ? key.String() : "[" + val_to_str(key) + "]";
}

FUNCTION_OF(table, std::string, tostring, Value record) {
  std::string entries;
  for (const Value& value : record.AsRecord().List()) entries += "," + val_to_str(value);
  for (const auto& [key, value] : record.AsRecord().KeyedEntries()) {
    entries += "," + key_to_str(key) + "=" + val_to_str(value);
  }
  // Every entry brings a comma in front, so the first character is dropped; an empty record gives
  // {}.
  return "{" + entries.erase(0, 1) + "}";
}

FUNCTION_OF(table, Value, shallow_copy, Value record) { return record.AsRecord().Copy().get(); }
