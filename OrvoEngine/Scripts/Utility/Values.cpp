// Small functions of single values.

#include <cmath>

#include "Host/Core/Error.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

// Tests, draws and computes on single values, without any state of its own. The chance functions
// come in two forms: those that draw at once, and Range, RangeF and RandSelect, which return a
// function that draws when called. The bit functions work arithmetically on doubles and take a bit
// by its value, as Bit returns it, not by its place.
MODULE(Utility)

// Kinds

FUNCTION(bool, IsTable, Value value) { return value.IsRecord(); }
FUNCTION(bool, IsNil, Value value) { return value.IsNone(); }
FUNCTION(bool, IsNumber, Value value) { return value.IsNumber(); }
FUNCTION(bool, IsString, Value value) { return value.IsText(); }
FUNCTION(bool, IsFunction, Value value) { return value.IsFunction(); }
FUNCTION(bool, IsUserdata, Value value) { return value.IsObject(); }
FUNCTION(bool, IsUserData, Value value) { return value.IsObject(); }
FUNCTION(bool, IsBoolean, Value value) { return value.kind() == Kind::Boolean; }

// Chance

FUNCTION(Value, RandomArrayElement, Value list) {
  // Do_RandSelect needs at least one element, so an empty list or a value that isn't a record is
  // answered with nothing here.
  return list.IsRecord() && list.AsRecord().Length() > 0 ? Do_RandSelect(list) : Value();
}

FUNCTION(Value, Range, int from, int to) {
  // Checked when the function is made, so a wrong range fails where it is written and not at some
  // later draw. Equal bounds are allowed.
  if (from > to) throw Error("Range: " + std::to_string(from) + " is above " + std::to_string(to));
  return MakeFunction([from, to] { return RandomInteger(from, to); });
}

FUNCTION(double, Do_RangeF, double a, double b) { return RandomReal(a, b); }

FUNCTION(Value, RangeF, double a, double b) {
  return MakeFunction([a, b] { return RandomReal(a, b); });
}

FUNCTION(Value, Do_RandSelect, Value list) {
  return list.AsRecord().At(RandomInteger(1, static_cast<int>(list.AsRecord().Length())));
}

FUNCTION(Value, RandSelect, Value list) {
  return MakeFunction([list] { return Do_RandSelect(list); });
}

// The number of faces is the first element of a record: {6} draws from 1 to 6.
FUNCTION(int, Dice, Value faces) { return RandomInteger(1, faces[1].Integer()); }

// Numbers, bits and texts

FUNCTION(double, Round, double number) { return std::floor(number + 0.5); }
// Rounding the quotient down gives the result the sign of the divisor, unlike std::fmod: -1 by 3
// is -1 + 3 = 2.
FUNCTION(double, Modulus, double number, double divisor) { return number - divisor * std::floor(number / divisor); }
FUNCTION(bool, NearlyEquals, double a, double b) { return std::abs(a - b) < 0.00001; }
FUNCTION(double, Bit, double place) { return std::exp2(place - 1); }
// The remainder by twice the bit drops all higher bits. For bit 2, 6 leaves 2 and has it, while 5
// leaves 1 and hasn't.
FUNCTION(bool, HasBit, double number, double bit) { return Modulus(number, 2 * bit) >= bit; }
// Adding a bit that is already set would carry into the next one, hence the test; ClearBit tests
// for the like reason.
FUNCTION(double, SetBit, double number, double bit) { return HasBit(number, bit) ? number : number + bit; }
FUNCTION(double, ClearBit, double number, double bit) { return HasBit(number, bit) ? number - bit : number; }

FUNCTION(std::string, trim, std::string text) {
  constexpr const char* space = " \t\n\r\v\f";
  const size_t first = text.find_first_not_of(space);
  return first == text.npos ? "" : text.substr(first, text.find_last_not_of(space) - first + 1);
}

FUNCTION(bool, StringEndsWith, std::string text, std::string suffix) { return text.ends_with(suffix); }
