/*
 * Keeps one tree of records and reaches into it by dotted paths. FindGlobal walks down from the
 * root; SetGlobal uses it to find the record that holds the last step, and Publish enters host
 * functions through SetGlobal.
 */
#include "Host/Core/Globals.h"

namespace {

// A step of a path: digits are a number, anything else a text.
Value Step(std::string_view step) {
  const std::optional<double> number = ReadNumber(step);
  return number ? Value(*number) : Value(step);
}

}  // namespace

Record& Globals() {
  // Made on first use and never freed, because static Publish objects fill it before `main`.
  static const Value& globals = *new Value(new Record);
  return globals.AsRecord();
}

Record& GlobalRecord(std::string_view name) {
  const Value key = name;
  if (Globals().Get(key).IsNone()) Globals().Set(key, new Record);
  return Globals().Get(key).AsRecord();
}

Value FindGlobal(std::string_view path) {
  Value value = &Globals();
  while (!value.IsNone()) {
    const size_t dot = path.find('.');
    const std::string_view name = path.substr(0, dot);
    const Value key = Step(name), found = value[key];
    value = found.IsNone() && key.IsNumber() ? value[name] : found;  // some levels have digits for a name
    if (dot == path.npos) break;
    path.remove_prefix(dot + 1);
  }
  return value;
}

void SetGlobal(std::string_view path, const Value& value) {
  const size_t dot = path.rfind('.');
  if (dot == path.npos) return Globals().Set(path, value);
  Value holder = FindGlobal(path.substr(0, dot));
  // Missing levels are made from the inside out: for "a.b.c" in an empty tree this makes "a.b",
  // whose own SetGlobal makes "a".
  if (holder.IsNone()) {
    holder = new Record;
    SetGlobal(path.substr(0, dot), holder);
  }
  holder.Set(Step(path.substr(dot + 1)), value);
}

Publish::Publish(const std::string& object, std::initializer_list<Row> rows) {
  for (const Row& row : rows) {
    const std::string path = object.empty() ? row.path : object + "." + row.path;
    row.function.AsFunction().name = path;
    SetGlobal(path, row.function);
  }
}
