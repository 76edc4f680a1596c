// The script tracer. While it is on, it logs where each script starts, waits and ends. `Debugger.Break` holds every
// script at the next of these moments, with gameplay paused, until `Debugger.Continue`.
//
// It also keeps a table of breakpoints for a developer's own tools; the tracer does not look at them.

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/DialogObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Debug)

namespace {

// A traced position. What `state` lacks comes from `model`, else from the defaults.
Value NewDebugState(Value model, Value state) {
  const Value defaults = Table{
      {"source", " "},
      {"short_src", " "},
      {"what", " "},
      {"function", 0},
      {"name", " "},
      {"namewhat", " "},
      {"nups", 0},
      {"currentLine", 0},
      {"linedefined", 0},
  };
  if (state.IsNone()) state = new Record;
  for (const Record::Entry& field : defaults.AsRecord().Entries()) {
    if (state[field.key].IsNone()) state.Set(field.key, GetParam(model, field.key, field.value));
  }
  return state;
}

// Its fields: `enabled`, `bpHalt` while scripts are held, `currentState`, and `breakPoints` by their ids.
Record& State() {
  static Record& state = GlobalRecord("Debugger");
  return state;
}

bool haltPausedGame = false;

void Hold() {
  if (!IsGamePaused()) {
    PauseGame();
    haltPausedGame = true;
  }
  ScriptBreak();
}

void Trace(ScriptObject& script, ScriptMoment moment) {
  const char* const what = moment == ScriptMoment::Starts ? "starts" : moment == ScriptMoment::Waits ? "waits" : "ends";
  const Function& function = script.RunsFunction().AsFunction();
  LogLine("[" + function.source + " (" + std::to_string(function.line) + ") ] (" + what + ") " + script.name);
  State().Set("currentState", NewDebugState({}, Table{
      {"source", function.source},
      {"short_src", function.source},
      {"what", what},
      {"function", script.RunsFunction()},
      {"name", script.name},
      {"linedefined", function.line},
  }));
  while (State().Get("bpHalt")) Hold();
}

}  // namespace

FUNCTION_OF(Debugger, void, Enable) {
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

FUNCTION_OF(Debugger, void, Break) { State().Set("bpHalt", true); }

FUNCTION_OF(Debugger, void, Continue) {
  State().Set("bpHalt", false);
  if (std::exchange(haltPausedGame, false)) ResumeGame();  // a pause that somebody else asked for stays
}

FUNCTION_OF(Debugger, void, ShutDown) {
  Disable();
  Continue();
  State().Set("breakPoints", new Record);
}

FUNCTION(void, DebugStart) { Debugger::Enable(); }
FUNCTION(void, DebugStop) { Debugger::Disable(); }

// Breakpoints: records of `filename`, `line`, `enabled`, `handler` and `condition`, kept under their `id`.

namespace {

Record& BreakPoints() { return State().Get("breakPoints").AsRecord(); }

// Handlers have no text of their own that would tell them apart.
std::string HandlerId(const Value& handler) {
  static std::vector<Value> known;
  if (handler.IsNone()) return "no handler";
  auto found = std::find(known.begin(), known.end(), handler);
  if (found == known.end()) found = known.insert(found, handler);
  return "handler " + std::to_string(found - known.begin() + 1);
}

void SetEnabled(const Value& id, bool enabled) {
  const Value breakPoint = BreakPoints().Get(id);
  if (!breakPoint) return LogLine("No breakpoint exists with Id: " + ToText(id));
  breakPoint.Set("enabled", enabled);
  LogLine((enabled ? "Enabled Breakpoint: " : "Disabled Breakpoint: ") + ToText(id));
}

}  // namespace

FUNCTION_OF(Conditions, Value, custom, int iterations) { return Table{{"iterations", iterations}}; }

FUNCTION(Value, MakeId, Value breakPoint) {
  const Value file = breakPoint["filename"], line = breakPoint["line"];
  if (file.IsNone() || line.IsNone()) return {};
  return "@" + file.String() + ":" + ToText(line) + HandlerId(breakPoint["handler"]);
}

FUNCTION(bool, AreTheSameBreakPoint, Value a, Value b) {
  const auto isEqual = [&](const char* key) { return a[key] == b[key]; };
  if (!a["id"].IsNone() && !isEqual("id")) return false;
  return isEqual("filename") && isEqual("line") && isEqual("handler") && isEqual("condition");
}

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
  if (enabled.kind() != Kind::Boolean) {
    throw Error(std::string("Invalid type '") + KindName(enabled) + "' for enabled parameter");
  }
  const Value breakPoint = Table{
      {"filename", fileName},
      {"line", line},
      {"enabled", enabled},
      {"handler", handler},
      {"condition", condition ? condition : FindGlobal("Conditions.always")},
  };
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
                   ". Should be either a table of breakpoint tables or a function which either returns a table of "
                   "breakpoint tables or which contains one or more individual SetBreakPoint calls");
  }
  for (const Value& row : bpList.AsRecord().List()) {
    SetBreakPoint(row["fileName"], row["line"], row["enabled"], row["handler"], row["condition"]);
  }
}

FUNCTION_OF(Debugger, void, EnableBreakPoint, Value id) { SetEnabled(id, true); }
FUNCTION_OF(Debugger, void, DisableBreakPoint, Value id) { SetEnabled(id, false); }

// The handler is part of a breakpoint's id, so the result is the id that it has from now on.
FUNCTION_OF(Debugger, Value, SetBreakPointHandler, Value id, Value handler) {
  const Value breakPoint = BreakPoints().Get(id);
  if (!breakPoint) throw Error("No breakpoint exists with Id: " + ToText(id));
  if (!handler.IsNone() && !handler.IsFunction()) {
    throw Error("a breakpoint's handler is a function, not " + Literal(handler));
  }
  BreakPoints().Set(id, {});
  return SetBreakPoint(breakPoint["filename"], breakPoint["line"], breakPoint["enabled"], handler,
                       breakPoint["condition"]);
}

FUNCTION_OF(Debugger, void, RemoveBreakPoint, Value id) {
  const Value breakPoint = BreakPoints().Get(id);
  if (!breakPoint) return;
  LogLine("\nRemoving Breakpoint:");
  for (const char* field : {"id", "filename", "line"}) {
    LogLine("\t" + std::string(field) + ":" + ToText(breakPoint[field]));
  }
  LogLine("\tcondition: Break every " + ToText(breakPoint["condition"]["iterations"]) + "\n");
  BreakPoints().Set(id, {});
}

ON_LOAD {
  SetGlobal("DebugState.new", MakeFunction(NewDebugState));
  SetGlobal("Conditions.always", Conditions::custom(1));
  SetGlobal("Conditions.everyTen", Conditions::custom(10));
  State().Set("enabled", false);
  State().Set("bpHalt", false);
  State().Set("currentState", NewDebugState({}, {}));
  State().Set("breakPoints", new Record);
}
