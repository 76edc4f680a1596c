/*
 * Turns script values into colours: text is looked up among the defined names, then read as # and
 * six hex digits, while a record gives three numbers. FindColor answers a failure with an empty
 * optional, which ToColor logs and replaces with the default colour.
 */
#include "Host/Actor/Colors.h"

#include <algorithm>
#include <charconv>
#include <unordered_map>

#include "Host/Core/Log.h"
#include "Host/Core/Record.h"

namespace {

// Keyed by the address of the text, so a lookup relies on equal names sharing one interned body.
std::unordered_map<const TextBody*, Color>& Named() {
  static auto& named = *new std::unordered_map<const TextBody*, Color>;
  return named;
}

}  // namespace

void DefineColor(const Value& name, Color color) {
  static auto& names = *new std::vector<Value>;  // keeps them interned
  if (Named().insert_or_assign(name.TextOrNull(), color).second) names.push_back(name);
}

std::optional<Color> FindColor(const Value& value) {
  if (const TextBody* text = value.TextOrNull()) {
    if (const auto found = Named().find(text); found != Named().end()) return found->second;
    uint32_t code = 0;
    const std::string_view digits = text->View();
    if (digits.size() != 7 || digits[0] != '#') return {};
    const auto [end, error] = std::from_chars(digits.data() + 1, digits.data() + 7, code, 16);
    // Parsing stops at the first character that is no hex digit without an error, so "#12G456" is
    // caught only by the check of the end.
    if (error != std::errc() || end != digits.data() + 7) return {};
    return Color{uint8_t(code >> 16), uint8_t(code >> 8), uint8_t(code)};
  }
  const Record* record = value.RecordOrNull();
  if (!record || record->Length() < 3) return {};
  // Clamped before narrowing, so 300 becomes 255 and -5 becomes 0.
  const auto part = [record](size_t index) { return uint8_t(std::clamp(record->At(index).Number(), 0.0, 255.0)); };
  return Color{part(1), part(2), part(3)};
}

Color ToColor(const Value& value) {
  // An empty value gives the default colour and is not logged as a fault.
  if (value.IsNone()) return {};
  const std::optional<Color> color = FindColor(value);
  if (!color) LogFault("Unknown colour " + Literal(value));
  return color.value_or(Color{});
}
