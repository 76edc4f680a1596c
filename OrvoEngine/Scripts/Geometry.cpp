/*
 * Makes points and sizes from records or numbers, and measures and scales points, for native code
 * and, through the globals Point and Size that are set on load, for scripts. Both kinds come out
 * of one pair maker, which stores its result under x and y whatever keys it was given. What `new`
 * makes also gets a prototype, while `fromTable` and `fromParams` return the bare pair.
 */
#include "OrvoEngine/Scripts/Geometry.h"

#include <cmath>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

MODULE(Geometry)

namespace {

// The first of the keys that the record holds.
Value Entry(const Value& record, std::initializer_list<Value> keys) {
  for (const Value& key : keys) {
    // The order of the keys decides: with x, width and 1, a record that has both x and width gives
    // its x. A stored 0 counts as found.
    if (const Value value = record[key]; !value.IsNone()) return value;
  }
  return {};
}

}  // namespace

FUNCTION(Value, PointF_New, Value a, Value b) {
  // Here b is ignored, and a coordinate that the record lacks becomes none without a warning.
  if (a.IsRecord()) return Table{{"x", Entry(a, {"x", 1})}, {"y", Entry(a, {"y", 2})}};
  if (a.IsNumber() && b.IsNumber()) return Point{a.Number(), b.Number()};
  logprintf("WARNING: PointF_New cannot process parameters of types, \"%s\" and \"%s\".\n", {KindName(a), KindName(b)});
  return {};
}

FUNCTION(double, Point_Magnitude, Value point) { return std::hypot(point["x"].Number(), point["y"].Number()); }

FUNCTION(Value, Point_Normalize, Value point, double length) {
  const double magnitude = Point_Magnitude(point);
  // A zero vector has no direction and would divide by zero, so it comes back unchanged. The point
  // 3, 4 at length 10 has magnitude 5 and becomes 6, 8.
  return magnitude > 0 ? Value(As<Point>(point) * (length / magnitude)) : point;
}

FUNCTION(bool, IsPoint, Value value) {
  const Record* record = value.RecordOrNull();
  // Count rules out a third entry. Length then tells a pair from named fields.
  if (!record || record->Count() != 2) return false;
  return record->Length() == 2 ? record->At(1).IsNumber() && record->At(2).IsNumber()
                               : record->GetOwn("x").IsNumber() && record->GetOwn("y").IsNumber();
}

// The prototypes of points and sizes

namespace {

bool IsNumberOrNone(const Value& value) { return value.IsNumber() || value.IsNone(); }

// From a record, by the first of the keys that it has, or from two numbers of which both may be missing.
Value MakePair(const Value& a, const Value& b, std::initializer_list<Value> xKeys, std::initializer_list<Value> yKeys) {
  if (a.IsRecord()) return Table{{"x", Entry(a, xKeys)}, {"y", Entry(a, yKeys)}};
  // An empty table rather than none, because Derive needs a record to put the prototype on.
  if (!IsNumberOrNone(a) || !IsNumberOrNone(b)) return Table{};
  return Point{a.IsNone() ? 0 : a.Number(), b.IsNone() ? 0 : b.Number()};
}

Value PlainPoint(Value a, Value b) { return MakePair(a, b, {"x", 1}, {"y", 2}); }
Value PlainSize(Value a, Value b) { return MakePair(a, b, {"x", "width", 1}, {"y", "height", 2}); }

Value Derive(const Value& pair, const char* prototype) {
  pair.AsRecord().SetPrototype(&GlobalRecord(prototype));
  return pair;
}

Value NewPoint(Value a, Value b) { return Derive(PlainPoint(a, b), "Point"); }

Value NewSize(Value a, Value b) {
  const Value size = PlainSize(a, b);
  // The function returns the number captured here, so a later write to x does not change the
  // width.
  size.Set("width", MakeFunction([x = size["x"]] { return x; }));
  size.Set("height", MakeFunction([y = size["y"]] { return y; }));
  return Derive(size, "Size");
}

}  // namespace

ON_LOAD {
  Globals().Set("Point", Table{
      {"type", "Point"},
      {"new", NewPoint},
      {"fromTable", PlainPoint},
      {"fromParams", PlainPoint},
      {"toText", [](Value point) { return Format("{ x = %s, y = %s }", {point["x"], point["y"]}); }},
  });
  Globals().Set("Size", Table{
      {"type", "Size"},
      {"new", NewSize},
      {"fromTable", PlainSize},
      {"fromParams", PlainSize},
      {"toText", [](Value size) { return Format("{ width = %s, height = %s }", {size["x"], size["y"]}); }},
  });
}
