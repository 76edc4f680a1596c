// An angle, as templates write it: {degrees = 90} or {revolutions = 0.25}. Whole turns count.
#pragma once

#include "Host/Core/Function.h"

struct Angle {
  double degrees = 0;

  Value AsValue() const;  // a record with `degrees`
  operator Value() const { return AsValue(); }
};

inline Angle Degrees(double degrees) { return {degrees}; }
inline Angle Revolutions(double revolutions) { return {revolutions * 360}; }

template <>
struct Converter<Angle> {
  static Angle From(const Value& value);
};
