// Runs a function, or lines of the console, on the spot.

#include "Host/Console/Console.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Utility)

FUNCTION(Value, ExecuteInline, Value function) { return function.Call({}); }

// All that is known of the calls that led here.
FUNCTION(std::string, errorhandler) {
  const ScriptObject* script = ScriptObject::Current();
  return script ? "in the script " + script->name : "outside any script";
}

FUNCTION(Value, DoScriptText, Value code) {
  try {
    if (code.IsFunction()) code.Call({});
    if (code.IsText()) RunConsoleLines(code.String());
    return {};
  } catch (const std::exception& error) {
    LogLine(error.what());
    LogLine(errorhandler());
    return error.what();
  }
}

FUNCTION(void, erroroutput, std::string error) { LogLine(error); }

// Whoever can call this runs already, so there is nothing to resume.
FUNCTION(void, DoCoResume, Value) {}
