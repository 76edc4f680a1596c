// A fault costs one thing. Whatever may fail while the game goes on runs in `Guarded`:
//
//   Guarded("The Tick of", this, [&] { OnTick(); });    fault: The Tick of Label 'Score' failed: ...
//
// The end of a script is no error, and passes.
#pragma once

#include <exception>

#include "Host/Core/Value.h"

void LogFailure(std::string_view what, const Value& whose, const std::exception& error);

// Whether nothing failed.
template <class Function>
bool Guarded(std::string_view what, const Value& whose, const Function& function) {
  try {
    function();
    return true;
  } catch (const std::exception& error) {
    LogFailure(what, whose, error);
    return false;
  }
}
template <class Function>
bool Guarded(std::string_view what, const Function& function) {
  return Guarded(what, {}, function);
}
