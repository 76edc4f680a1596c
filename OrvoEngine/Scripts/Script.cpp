#include "OrvoEngine/Scripts/Script.h"

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"

MODULE(Script)

namespace {

ScriptObject& RunningScript(const char* caller) {
  ScriptObject* const script = ScriptObject::Current();
  if (!script) throw Error(std::string(caller) + "() must be called from within a running script.");
  return *script;
}

const std::string kWasPassed = " was passed to AddScriptWithParams or RunScriptWithParams";

struct Start {
  Value target;
  Value script;
  std::vector<Value> parameters;
  Value tags;
  bool targetIsFirst = true;
};

// Either a record that names everything, or the actor, the script and its parameters in a row.
Start ReadStart(const std::vector<Value>& arguments) {
  if (arguments.empty()) throw Error("invalid number of args passed to AddScriptWithParams or RunScriptWithParams");
  if (arguments[0].IsRecord()) {
    const Value& record = arguments[0];
    return {record["target"], record["script"], As<std::vector<Value>>(record["params"]), record["tags"],
            record["targetIsFirstParam"] != Value(false)};
  }
  Start start{arguments[0], arguments.size() > 1 ? arguments[1] : Value(), {}, {}};
  if (arguments.size() > 2) start.parameters.assign(arguments.begin() + 2, arguments.end());
  return start;
}

void StartScript(const std::vector<Value>& arguments, bool atOnce) {
  Start start = ReadStart(arguments);
  auto* const target = dynamic_cast<ActorObject*>(start.target.ObjectOrNull());
  if (!target) throw Error("an invalid target actor" + kWasPassed);
  if (!start.script) throw Error("an invalid script" + kWasPassed);
  if (start.tags.IsText()) start.tags = List{start.tags};
  if (!start.tags.IsNone() && !start.tags.IsRecord()) {
    throw Error("an invalid set of tags" + kWasPassed + ": 'tags' must be a table, a string, or be nil");
  }
  if (!target->IsAlive()) return LogFault("A script was meant for the destroyed " + target->Text() + ".");
  const Ref<ScriptObject> script = new ScriptObject(start.script);
  if (const Function* function = start.script.FunctionOrNull()) {
    script->name = Format("Script [\"%s\":%s:%d]", {function->name, function->source, function->line});
  }
  if (start.targetIsFirst) start.parameters.insert(start.parameters.begin(), start.target);
  script->parameters = std::move(start.parameters);
  script->tags = As<std::vector<Value>>(start.tags);
  script->Start(*target, atOnce);
}

}  // namespace

FUNCTION(void, ScriptBreak) { RunningScript("ScriptBreak").WaitForTick(); }

FUNCTION(void, ScriptDelay, double milliseconds, Value timerGroup) {
  RunningScript("ScriptDelay").Sleep(milliseconds, timerGroup.IsNone() ? "default" : timerGroup.View());
}

FUNCTION(bool, IndicatesWaiting, Value value) {
  if (value.IsNone() || value.kind() == Kind::Boolean) return static_cast<bool>(value);
  if (value == "wait") return true;
  if (value == "nowait") return false;
  const std::string message =
      "IndicatesWaiting(value) could not determine whether or not its caller should wait, as it was passed an invalid ";
  if (value.IsText()) throw Error(message + "string value, \"" + value.String() + "\".");
  throw Error(message + "value of type, '" + KindName(value) + "'.");
}

FUNCTION(void, AddScriptWithParams, Rest arguments) { StartScript(arguments.values, false); }

FUNCTION(void, RunScriptWithParams, Rest arguments) { StartScript(arguments.values, true); }

FUNCTION(void, WaitForTaggedScriptCompletion, Value actor, Value tag) {
  if (actor.IsNone()) throw Error("1st param, 'targetActor', is nil");
  if (!dynamic_cast<ActorObject*>(actor.ObjectOrNull())) throw Error("1st param, 'targetActor', is not an actor");
  while (Actor(actor).HasTaggedScript(tag)) ScriptBreak();
}

std::vector<Actor> ActorsWithTaggedScript(Actor actor, Value tag) {
  std::vector<Actor> found;
  if (actor.HasTaggedScript(tag)) found.push_back(actor);
  for (const Actor& child : actor.children()) {
    const std::vector<Actor> below = ActorsWithTaggedScript(child, tag);
    found.insert(found.end(), below.begin(), below.end());
  }
  return found;
}

FUNCTION(Value, GetActorsWithTaggedScript, Actor actor, Value tag) {
  const Value list = new Record;
  for (const Actor& found : ActorsWithTaggedScript(actor, tag)) list.AsRecord().Append(found);
  return list;
}

ON_LOAD {
  GlobalRecord("Scripts");
  Globals().Set("TICK_INTERVAL", TICK_INTERVAL);
}
