/*
 * Converts angles to and from script values.
 */
#include "Host/Actor/Angle.h"

#include "Host/Core/Table.h"

Value Angle::AsValue() const { return Table{{"degrees", degrees}}; }

Angle Converter<Angle>::From(const Value& value) {
  // A bare number counts as degrees. In a record, revolutions win over degrees: {revolutions =
  // 0.25} gives 90.
  if (value.IsNumber()) return Degrees(value.Number());
  const Value revolutions = value["revolutions"];
  return revolutions.IsNone() ? Degrees(value["degrees"].Number()) : Revolutions(revolutions.Number());
}
