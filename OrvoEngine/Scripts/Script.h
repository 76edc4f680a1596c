// Waiting in scripts, and starting and finding them. See Host/Script/ScriptObject.h for how they run.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Core/Function.h"
#include "Host/Script/Clock.h"

// The script that calls; an error that names the caller when it is called from elsewhere.
ScriptObject& RequireScript(const char* caller);

// Waits for the next tick.
void ScriptBreak();

// Sleeps on a timer group: "default", which stands still while gameplay is paused, unless another is named.
void ScriptDelay(double milliseconds, Value timerGroup = {});

// How a "wait" argument is meant: true or "wait"; nothing, false or "nowait" do not wait.
bool IndicatesWaiting(Value value);

// Attaches a new script to an actor, from a function or a registered name; the actor comes first among its
// parameters. AddScriptWithParams begins with the next tick, RunScriptWithParams at once.
void AddScriptWithParams(Rest arguments);
void RunScriptWithParams(Rest arguments);
template <class... More>
void AddScriptWithParams(const Actor& actor, const Value& script, const More&... parameters) {
  AddScriptWithParams(Rest{{Value(actor), script, Value(parameters)...}});
}
template <class... More>
void RunScriptWithParams(const Actor& actor, const Value& script, const More&... parameters) {
  RunScriptWithParams(Rest{{Value(actor), script, Value(parameters)...}});
}

// Waits until the actor has no script with that tag or name.
void WaitForTaggedScriptCompletion(Value actor, Value tag);

// For loops of which an actor needs only one: whether it has another script of that name beside the asking one.
inline bool RunsTwice(const Actor& actor, const Value& name) { return actor.GetTaggedScriptCount(name) > 1; }

// The actor itself and its descendants that have such a script.
std::vector<Actor> ActorsWithTaggedScript(Actor actor, Value tag);
