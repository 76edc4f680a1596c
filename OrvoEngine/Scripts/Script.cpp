/*
 * Lets scripts wait, start further scripts on actors and find actors by the scripts that run on
 * them. ScriptBreak and ScriptDelay go through RequireScript and so throw outside a running
 * script. Both ways to start one end in StartWithParams, which brings two forms of arguments into
 * one ScriptStart; they differ only in whether the script begins with the next tick. Waiting for a
 * tagged script means asking the actor again after each tick.
 */
#include "OrvoEngine/Scripts/Script.h"

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"

MODULE(Script)

ScriptObject& RequireScript(const char* caller) {
  ScriptObject* const script = ScriptObject::Current();
  if (!script) throw Error(std::string(caller) + "() must be called from within a running script.");
  return *script;
}

namespace {

const std::string kWasPassed = " was passed to AddScriptWithParams or RunScriptWithParams";

// A single string becomes a list of one tag, while nil and a table share one conversion. Anything
// else, such as a number, throws.
std::vector<Value> ReadTags(const Value& tags) {
  if (tags.IsText()) return {tags};
  if (tags.IsNone() || tags.IsRecord()) return As<std::vector<Value>>(tags);
  throw Error("an invalid set of tags" + kWasPassed + ": 'tags' must be a table, a string, or be nil");
}

// The arguments are the actor, the script and its parameters in a row, or a record that names everything.
void StartWithParams(std::vector<Value> arguments, bool withNextTick) {
  if (arguments.empty()) throw Error("invalid number of args passed to AddScriptWithParams or RunScriptWithParams");
  // A lone argument that is no record leaves the script empty, which the check below turns into an
  // error.
  Value target = arguments[0], script = arguments.size() > 1 ? arguments[1] : Value(), tags;
  // Keeps hold of the table, because `target` is overwritten with one of its fields before the
  // others are read.
  if (const Value record = target; record.IsRecord()) {
    target = record["target"];
    script = record["script"];
    tags = record["tags"];
    arguments = As<std::vector<Value>>(record["params"]);
    // Only an explicit false leaves the target out; a missing field counts as yes. With params {5}
    // the script gets the actor and 5, or with false just 5.
    if (record["targetIsFirstParam"] != Value(false)) arguments.insert(arguments.begin(), target);
  } else if (arguments.size() > 1) {
    // Takes out the script and leaves the actor in front: actor, script, 1, 2 becomes actor, 1, 2.
    arguments.erase(arguments.begin() + 1);
  }
  auto* const actor = dynamic_cast<ActorObject*>(target.ObjectOrNull());
  if (!actor) throw Error("an invalid target actor" + kWasPassed);
  if (!script) throw Error("an invalid script" + kWasPassed);
  ScriptStart start{.script = script, .parameters = arguments, .tags = ReadTags(tags), .withNextTick = withNextTick};
  // Wrong arguments throw above, but an actor that is already destroyed is only logged, and the
  // caller goes on.
  if (!actor->IsAlive()) return LogFault("A script was meant for the destroyed " + actor->Text() + ".");
  // Only a function knows its source and line, as in `Script ["Blink":Label:12]`. For a script
  // given by its registered name this field is left alone.
  if (const Function* function = script.FunctionOrNull()) {
    start.name = Format("Script [\"%s\":%s:%d]", {function->name, function->source, function->line});
  }
  ScriptObject::Start(*actor, std::move(start));
}

}  // namespace

FUNCTION(void, ScriptBreak) { RequireScript("ScriptBreak").WaitForTick(); }

FUNCTION(void, ScriptDelay, double milliseconds, Value timerGroup) {
  RequireScript("ScriptDelay").Sleep(milliseconds, timerGroup.IsNone() ? "default" : timerGroup.View());
}

FUNCTION(bool, IndicatesWaiting, Value value) {
  // Nil and booleans are settled first; of what remains only the two words are accepted. The
  // number 1 or the text "yes" throws instead of passing for true.
  if (value.IsNone() || value.kind() == Kind::Boolean) return static_cast<bool>(value);
  if (value == "wait") return true;
  if (value == "nowait") return false;
  const std::string message =
      "IndicatesWaiting(value) could not determine whether or not its caller should wait, as it was passed an invalid ";
  if (value.IsText()) throw Error(message + "string value, \"" + value.String() + "\".");
  throw Error(message + "value of type, '" + KindName(value) + "'.");
}

FUNCTION(void, AddScriptWithParams, Rest arguments) {
  StartWithParams(std::move(arguments.values), /*withNextTick=*/true);
}

FUNCTION(void, RunScriptWithParams, Rest arguments) {
  StartWithParams(std::move(arguments.values), /*withNextTick=*/false);
}

// When no such script runs, the loop is never entered, so the call then works outside a script
// too.
FUNCTION(void, WaitForTaggedScriptCompletion, Value actor, Value tag) {
  if (actor.IsNone()) throw Error("1st param, 'targetActor', is nil");
  if (!dynamic_cast<ActorObject*>(actor.ObjectOrNull())) throw Error("1st param, 'targetActor', is not an actor");
  while (Actor(actor).HasTaggedScript(tag)) ScriptBreak();
}

// Goes depth first, each actor before its children, and searches below an actor even if it has no
// such script itself.
std::vector<Actor> ActorsWithTaggedScript(Actor actor, Value tag) {
  std::vector<Actor> found;
  if (actor.HasTaggedScript(tag)) found.push_back(actor);
  for (const Actor& child : actor.children()) {
    const std::vector<Actor> below = ActorsWithTaggedScript(child, tag);
    found.insert(found.end(), below.begin(), below.end());
  }
  return found;
}

// The same search for scripts, as a record in the same order; it is empty, not nil, when nothing
// is found.
FUNCTION(Value, GetActorsWithTaggedScript, Actor actor, Value tag) {
  const Value list = new Record;
  for (const Actor& found : ActorsWithTaggedScript(actor, tag)) list.AsRecord().Append(found);
  return list;
}

ON_LOAD {
  GlobalRecord("Scripts");
  Globals().Set("TICK_INTERVAL", TICK_INTERVAL);
}
