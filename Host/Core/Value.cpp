/*
 * Holds the parts of Value that need the full types behind it: shared texts, checked access,
 * hashing, and conversion to and from text. Intern finds or makes the one body of a text in
 * Texts(), and TextBody's destructor takes it out again. Literal prints any value and calls itself
 * through PrintRecord for nested records; NumberText and ReadNumber are its counterparts for
 * numbers.
 */
#include "Host/Core/Value.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <climits>
#include <cmath>
#include <cstring>
#include <unordered_map>

#include "Host/Core/Error.h"
#include "Host/Core/Function.h"
#include "Host/Core/HostObject.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Record.h"

namespace {

// The view points into the characters of the body it maps to, so an entry must leave the table
// before its body is freed.
struct TextKey {
  std::string_view text;
  size_t hash;
  bool operator==(const TextKey& other) const { return text == other.text; }
};
struct TextKeyHash {
  // Hands back the stored hash, so removing a text doesn't have to hash its characters again.
  size_t operator()(const TextKey& key) const { return key.hash; }
};
using TextTable = std::unordered_map<TextKey, TextBody*, TextKeyHash>;

// Never destroyed, since values that live as long as the program still need it at its end.
TextTable& Texts() {
  static TextTable& texts = *new TextTable;
  return texts;
}

// Whether the text reads back as itself without quotes.
bool IsPlainWord(std::string_view text) {
  const auto isPlain = [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '.'; };
  // Texts such as 12 or true need quotes, or ReadValues would give back a number or a boolean.
  return !text.empty() && std::all_of(text.begin(), text.end(), isPlain) && !ReadNumber(text) && text != "true" &&
         text != "false" && text != "nothing";
}

std::string PrintKey(const Value& key, int depth) {
  // Brackets keep key kinds apart: the number 1 prints as [1], the text as "1".
  if (!key.IsText()) return "[" + Literal(key, depth) + "]";
  return IsPlainWord(key.View()) ? key.String() : Quoted(key.View());
}

std::string PrintRecord(const Record& record, int depth) {
  std::string text = "{";
  const auto separate = [&] {
    if (text.size() > 1) text += ", ";
  };
  // Also what ends the printing of a record that contains itself. At depth 1, a list within a list
  // shows as {{...}}.
  if (depth <= 0) return "{...}";
  for (const Value& element : record.List()) {
    separate();
    text += Literal(element, depth - 1);
  }
  record.VisitKeyed([&](const Value& key, const Value& value) {
    separate();
    text += PrintKey(key, depth - 1) + " = " + Literal(value, depth - 1);
  });
  return text + "}";
}

}  // namespace

// The table's pointer isn't counted. If the entry stayed, the next Intern of this text would
// return freed memory.
TextBody::~TextBody() { Texts().erase({View(), hash}); }

TextBody* Intern(std::string_view text) {
  const TextKey key{text, std::hash<std::string_view>()(text)};
  if (auto found = Texts().find(key); found != Texts().end()) return found->second;
  // The one character declared in TextBody leaves room for the closing zero. The memory comes from
  // malloc because TextBody's operator delete calls free. The body starts with no references; the
  // Value made from it takes the first.
  TextBody* body = new (std::malloc(sizeof(TextBody) + text.size())) TextBody;
  std::memcpy(body->characters, text.data(), text.size());
  body->characters[text.size()] = 0;
  body->length = static_cast<uint32_t>(text.size());
  body->hash = key.hash;
  // The key must view the body's own copy, since the caller's text may be gone after this call.
  Texts().emplace(TextKey{body->View(), body->hash}, body);
  return body;
}

Value::Value(Point point) : Value(new Record) {
  // Static, so the two keys are interned once and not for each point.
  static const Value x = "x", y = "y";
  AsRecord().Set(x, point.x);
  AsRecord().Set(y, point.y);
}

int Value::Integer() const {
  const double whole = std::round(Number());
  // Written as a negated comparison so that NaN fails too. Halves round away from zero: 2.5 gives
  // 3. The smallest int is refused, as its absolute value exceeds INT_MAX.
  if (!(std::abs(whole) <= INT_MAX)) FailAs("a whole number of usual size");
  return static_cast<int>(whole);
}

std::string_view Value::View() const {
  if (kind_ != Kind::Text) FailAs("a text");
  return TextOrNull()->View();
}

Record& Value::AsRecord() const {
  if (kind_ != Kind::Record) FailAs("a record");
  return *RecordOrNull();
}

Function& Value::AsFunction() const {
  if (kind_ != Kind::Function) FailAs("a function");
  return *FunctionOrNull();
}

Value Value::operator[](const Value& key) const {
  if (const Record* record = RecordOrNull()) return record->Get(key);
  if (HostObject* object = ObjectOrNull()) return object->Get(key);
  throw Error("the field " + Literal(key) + " was read from " + Literal(*this));
}

void Value::Set(const Value& key, const Value& value) const {
  if (Record* record = RecordOrNull()) return record->Set(key, value);
  if (HostObject* object = ObjectOrNull()) return object->Set(key, value);
  throw Error("the field " + Literal(key) + " was stored in " + Literal(*this));
}

Value Value::Call(std::initializer_list<Value> arguments) const {
  return AsFunction().Call({arguments.begin(), arguments.size()}).first;
}

// Values that compare equal must hash alike, or Record::Find would start at the wrong slot and
// miss the key.
size_t Value::Hash() const {
  switch (kind_) {
    case Kind::None:
      return 0;
    case Kind::Boolean:
      return payload_.boolean ? 1 : 2;
    case Kind::Number:
      return std::hash<double>()(payload_.number);
    case Kind::Text:
      return TextOrNull()->hash;
    default:
      // Identity is the address. Its lowest bits hardly vary between heap objects and would crowd
      // them into few slots of a masked index.
      return reinterpret_cast<uintptr_t>(payload_.counted) >> 4;
  }
}

void Value::FailAs(const char* expected) const {
  throw Error(std::string(expected) + " was expected, not " + Literal(*this));
}

const char* KindName(const Value& value) {
  // In the order of Kind, whose number picks the name; a new kind needs its name at the same
  // place.
  static const char* const names[] = {"nil", "boolean", "number", "string", "table", "function", "userdata"};
  return names[static_cast<int>(value.kind())];
}

std::string NumberText(double number) {
  if (std::isnan(number)) return "nan";
  if (std::isinf(number)) return number > 0 ? "inf" : "-inf";
  char digits[400];
  // Whole numbers go through an integer, because the shortest form of 100000 as a double is
  // "1e+05". Below 1e15 the conversion is exact.
  const bool whole = number == std::floor(number) && std::abs(number) < 1e15;
  const auto end = whole ? std::to_chars(digits, digits + sizeof digits, static_cast<int64_t>(number))
                         : std::to_chars(digits, digits + sizeof digits, number);
  // to_chars writes no closing zero, so the end must be given.
  return {digits, end.ptr};
}

std::optional<double> ReadNumber(std::string_view text) {
  double number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // from_chars stops at the first character that doesn't fit: for "12a" it reads 12, and only the
  // comparison with the end rejects the text.
  const bool isWholeText = error == std::errc() && end == text.data() + text.size();
  return isWholeText && std::isfinite(number) ? std::optional(number) : std::nullopt;  // "nan" and "inf" are words
}

std::string ToText(const Value& value) {
  // Comes before Literal so that a text appears without quotes.
  if (value.IsText()) return value.String();
  if (const Record* record = value.RecordOrNull()) {
    // A prototype may say how its records show themselves.
    if (const Value toText = record->Get("toText"); toText.IsFunction()) return toText.Call({value}).String();
    if (const Value name = record->Get("name"); name.IsText()) return name.String();
  }
  // One level deep: records inside this one show as {...}.
  return Literal(value, 1);
}

std::string Literal(const Value& value, int depth) {
  switch (value.kind()) {
    case Kind::None:
      return "nothing";
    case Kind::Boolean:
      return value ? "true" : "false";
    case Kind::Number:
      return NumberText(value.Number());
    case Kind::Text:
      return Quoted(value.View());
    case Kind::Record:
      return PrintRecord(value.AsRecord(), depth);
    case Kind::Function: {
      const Function& function = value.AsFunction();
      return "function " +
             (function.name.empty() ? function.source + ":" + std::to_string(function.line) : function.name);
    }
    case Kind::Object:
      return value.ObjectOrNull()->Text();
  }
  return "";
}
