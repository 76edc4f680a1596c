/*
 * Reads points and lists out of values, and keeps one Function for each C++ function pointer, so
 * that naming a function twice gives the same value.
 */
#include "Host/Core/Function.h"

#include <unordered_map>

#include "Host/Core/Error.h"

Point Converter<Point>::From(const Value& value) {
  static const Value x = "x", y = "y";
  const Record* record = value.RecordOrNull();
  if (!record) throw Error("a point was expected, not " + Literal(value));
  if (record->Length() >= 2) return {record->At(1).Number(), record->At(2).Number()};
  return {record->Get(x).Number(), record->Get(y).Number()};
}

std::vector<Value> Converter<std::vector<Value>>::From(const Value& value) {
  return value.IsNone() ? std::vector<Value>() : value.AsRecord().List();
}

Function* function_details::OfPointer(void (*pointer)(), Function* (*make)(void (*)())) {
  // Made on first use and never destroyed, since static Publish objects already come here before
  // `main`.
  static auto& functions = *new std::unordered_map<void (*)(), Ref<Function>>;
  Ref<Function>& function = functions[pointer];
  if (!function) function = make(pointer);
  return function.get();
}
