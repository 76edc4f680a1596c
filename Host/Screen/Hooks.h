// Around a screen, as around a dialog, the host runs its hooks: the scripts named Preshow_<name> (at once, before the
// first frame), Present_<name> (from the next tick on), Refresh_<name> and Leave_<name>. Each gets the screen or dialog
// and then its data; a name without such a script does without.
#pragma once

#include "Host/Actor/ActorObject.h"

// Attach the script named <prefix><name> to the object, if there is one. RunHook takes its first step at once, AddHook
// with the next tick.
void RunHook(const char* prefix, const Value& name, ActorObject& object, const std::vector<Value>& data);
void AddHook(const char* prefix, const Value& name, ActorObject& object, const std::vector<Value>& data);
