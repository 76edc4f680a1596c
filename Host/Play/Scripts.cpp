/*
 * Starts scripts with their actor as the first parameter, ahead of the given arguments, and lets
 * the running script wait by ticks; `NextTick` needs a current script.
 */
#include "Host/Play/Scripts.h"

Ref<ScriptObject> StartScript(const Actor& actor, const Value& script, std::vector<Value> arguments) {
  const Ref<ScriptObject> started = new ScriptObject(script);
  arguments.insert(arguments.begin(), actor);
  started->parameters = std::move(arguments);
  started->Start(actor.object(), true);
  return started;
}

void NextTick() { ScriptObject::Current()->WaitForTick(); }

void AwaitEnd(const Ref<ScriptObject>& script) {
  while (!script->HasEnded()) NextTick();
}
