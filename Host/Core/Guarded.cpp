/*
 * Turns a caught exception into one fault line, naming its owner if given.
 */
#include "Host/Core/Guarded.h"

#include "Host/Core/Log.h"

void LogFailure(std::string_view what, const Value& whose, const std::exception& error) {
  const std::string name = whose.IsNone() ? "" : " " + Literal(whose);
  LogFault(std::string(what) + name + " failed: " + error.what());
}
