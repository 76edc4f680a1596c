/*
 * Joins prefix and name into a script's name and starts that script on the object, with the object
 * as first parameter before the data. A name that isn't text adds nothing, so the prefix alone is
 * looked up.
 */
#include "Host/Screen/Hooks.h"

static void StartHook(const char* prefix, const Value& name, ActorObject& object, std::vector<Value> data,
                      bool withNextTick) {
  const std::string hook = prefix + (name.IsText() ? name.String() : "");
  if (!HasScript(hook)) return;
  data.insert(data.begin(), &object);
  ScriptObject::Start(object, {.script = hook, .parameters = std::move(data), .withNextTick = withNextTick});
}

void RunHook(const char* prefix, const Value& name, ActorObject& object, const std::vector<Value>& data) {
  StartHook(prefix, name, object, data, /*withNextTick=*/false);
}

void AddHook(const char* prefix, const Value& name, ActorObject& object, const std::vector<Value>& data) {
  StartHook(prefix, name, object, data, /*withNextTick=*/true);
}
