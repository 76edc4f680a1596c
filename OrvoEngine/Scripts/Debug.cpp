// The script tracer of developer builds. While it is on, it logs where each script starts, waits and ends.
// `Debugger.Break` holds every script at the next of these moments, with gameplay paused, until
// `Debugger.Continue`.
//
// It also keeps a table of breakpoints for a developer's own tools; the tracer does not look at them.

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "Host/Screen/DialogObject.h"
#include "Host/System/Device.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Debug)

namespace {

// Its fields: `enabled`, `bpHalt` while scripts are held, `currentState`, and `breakPoints` by their ids.
Record& State() {
  static Record& state = GlobalRecord("Debugger");
  return state;
}

Record& BreakPoints() { return State().Get("breakPoints").AsRecord(); }

void Trace(ScriptObject& script, ScriptMoment moment) {
  static const char* const momentNames[] = {"starts", "waits", "ends"};
  const Function& function = script.RunsFunction().AsFunction();
  const std::string what = momentNames[static_cast<int>(moment)];
  State().Set("currentState", Table{{"source", function.source}, {"linedefined", function.line}, {"what", what},
                                    {"function", script.RunsFunction()}, {"name", script.name}});
  LogLine("[" + function.source + " (" + std::to_string(function.line) + ") ] (" + what + ") " + script.name);
  while (State().Get("bpHalt")) ScriptBreak();
}

// Handlers have no text of their own that would tell them apart.
std::string HandlerId(const Value& handler) {
  static std::vector<Value> known;
  if (handler.IsNone()) return "no handler";
  const auto found = std::find(known.begin(), known.end(), handler);
  const size_t place = static_cast<size_t>(found - known.begin());
  if (found == known.end()) known.push_back(handler);
  return "handler " + std::to_string(place + 1);
}

Value MakeId(const Value& breakPoint) {
  const Value file = breakPoint["filename"], line = breakPoint["line"];
  if (file.IsNone() || line.IsNone()) return {};
  return "@" + file.String() + ":" + ToText(line) + HandlerId(breakPoint["handler"]);
}

bool AreTheSameBreakPoint(const Value& a, const Value& b) {
  if (!a["id"].IsNone() && a["id"] != b["id"]) return false;
  const auto isEqual = [&](const char* key) { return a[key] == b[key]; };
  return isEqual("filename") && isEqual("line") && isEqual("handler") && isEqual("condition");
}

void SetEnabled(const Value& id, bool enabled, const char* word) {
  const Value breakPoint = BreakPoints().Get(id);
  if (breakPoint) breakPoint.Set("enabled", enabled);
  LogLine((breakPoint ? word : "No breakpoint exists with Id: ") + ToText(id));
}

}  // namespace

// The tracer

FUNCTION_OF(Debugger, void, Enable) {
  if (!IsDebugUIAllowed()) throw Error("the debugger is for developer builds");
  LogLine("Enabling Debugger");
  State().Set("enabled", true);
  ScriptObject::SetTracer(Trace);
  LogLine("Debugger Enabled");
}

FUNCTION_OF(Debugger, void, Disable) {
  LogLine("Disabling Debugger");
  State().Set("enabled", false);
  ScriptObject::SetTracer(nullptr);
  LogLine("Debugger Disabled");
}

FUNCTION_OF(Debugger, bool, IsEnabled) { return static_cast<bool>(State().Get("enabled")); }

FUNCTION_OF(Debugger, void, Break) {
  if (State().Get("bpHalt")) return;
  State().Set("bpHalt", true);
  State().Set("pausedGame", !IsGamePaused());
  if (!IsGamePaused()) PauseGame();
}

FUNCTION_OF(Debugger, void, Continue) {
  State().Set("bpHalt", false);
  if (State().Get("pausedGame")) ResumeGame();  // a pause that somebody else asked for stays
  State().Set("pausedGame", false);
}

FUNCTION_OF(Debugger, void, ShutDown) {
  Disable();
  Continue();
  State().Set("breakPoints", new Record);
}

FUNCTION(void, DebugStart) { Debugger::Enable(); }
FUNCTION(void, DebugStop) { Debugger::Disable(); }

// The breakpoints. Their conditions are records of the global `Conditions`.

FUNCTION_OF(Conditions, Value, custom, int iterations) { return Table{{"iterations", iterations}}; }

FUNCTION_OF(Debugger, Value, FindBreakPoint, Value breakPoint) {
  if (!breakPoint) throw Error("FindBreakPoint() needs a breakpoint");
  const Value found = BreakPoints().Get(MakeId(breakPoint));
  return found && AreTheSameBreakPoint(breakPoint, found) ? found : Value();
}

FUNCTION_OF(Debugger, bool, IsBreakPointSet, Value breakPoint) {
  const Value found = FindBreakPoint(breakPoint);
  return found && found["enabled"];
}

FUNCTION_OF(Debugger, Value, SetBreakPoint, Value fileName, Value line, Value enabled, Value handler, Value condition) {
  if (fileName.IsNone()) throw Error("SetBreakPoint() - Cannot set breakpoint. Nil filename passed.");
  if (!line.IsNumber() || line.Number() <= 0) throw Error("SetBreakPoint() - Invalid line number: " + ToText(line));
  if (enabled.kind() != Kind::Boolean) throw Error(std::string("Invalid type '") + KindName(enabled) + "' for enabled parameter");
  if (condition.IsNone()) condition = FindGlobal("Conditions.always");
  const Value breakPoint = Table{{"filename", fileName}, {"line", line}, {"enabled", enabled}, {"handler", handler}, {"condition", condition}};
  breakPoint.Set("id", MakeId(breakPoint));
  BreakPoints().Set(breakPoint["id"], breakPoint);
  return breakPoint["id"];
}

// A list of records, or a function that sets breakpoints itself or returns such a list.
FUNCTION_OF(Debugger, void, AddBreakPoints, Value bpList) {
  if (bpList.IsFunction()) {
    bpList = bpList.Call({});
    if (!bpList.IsRecord()) return;
  }
  if (!bpList.IsRecord()) {
    return LogLine(std::string("bpList table is invalid type: ") + KindName(bpList) +
                   ". Should be either a table of breakpoint tables or a function which either returns a table of breakpoint "
                   "tables or which contains one or more individual SetBreakPoint calls");
  }
  for (const Value& row : bpList.AsRecord().List()) {
    SetBreakPoint(row["fileName"], row["line"], row["enabled"], row["handler"], row["condition"]);
  }
}

FUNCTION_OF(Debugger, void, EnableBreakPoint, Value id) { SetEnabled(id, true, "Enabled Breakpoint: "); }
FUNCTION_OF(Debugger, void, DisableBreakPoint, Value id) { SetEnabled(id, false, "Disabled Breakpoint: "); }

FUNCTION_OF(Debugger, void, SetBreakPointHandler, Value id, Value handler) {
  const Value breakPoint = BreakPoints().Get(id);
  if (!breakPoint) throw Error("No breakpoint exists with Id: " + ToText(id));
  if (!handler.IsNone() && !handler.IsFunction()) throw Error("a breakpoint's handler is a function, not " + Literal(handler));
  breakPoint.Set("handler", handler);  // it keeps the id that it was given
}

FUNCTION_OF(Debugger, void, RemoveBreakPoint, Value id) {
  const Value breakPoint = BreakPoints().Get(id);
  if (!breakPoint) return;
  LogLine("\nRemoving Breakpoint:\n\tid:" + ToText(id) + "\n\tfilename:" + ToText(breakPoint["filename"]) + "\n\tline:" +
          ToText(breakPoint["line"]) + "\n\tcondition: Break every " + ToText(breakPoint["condition"]["iterations"]) + "\n");
  BreakPoints().Set(id, {});
}

ON_LOAD {
  SetGlobal("Conditions.always", Conditions::custom(1));
  SetGlobal("Conditions.everyTen", Conditions::custom(10));
  State().Set("enabled", false);
  State().Set("bpHalt", false);
  State().Set("breakPoints", new Record);
}
