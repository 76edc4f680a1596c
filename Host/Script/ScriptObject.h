// A named script on its way: a plain function that runs on a stack of its own and stands still where it
// waits, until its next tick or the end of its sleep. It belongs to an actor and ends with it at the latest.
//
// Killing a script, or destroying its actor, lets it run once more: its wait throws ScriptKilled, which
// unwinds its stack while the actor still exists. What must be undone stands in a guard, so nothing may
// catch everything without throwing it again. A guard must not wait, and what may fail in it stands in
// `Guarded`: else the program ends there. A script that kills itself, or one that started it, runs on
// to its next wait.
#pragma once

#include <optional>
#include <vector>

#include "Host/Core/Function.h"
#include "Host/Core/HostObject.h"
#include "Host/Script/Fiber.h"

class ScriptObject;

// What scripts are attached to: an actor.
class ScriptOwner : public HostObject {
 public:
  std::vector<Ref<ScriptObject>> scripts;  // in the order of attachment
};

struct ScriptKilled {};

// What a script is started with.
struct ScriptStart {
  Value script;  // a function or the name of a registered script
  std::vector<Value> parameters;
  std::vector<Value> tags;
  std::string name;           // in place of the function's own
  bool withNextTick = false;  // else its first step comes at once
};

// Where a script can be traced.
enum class ScriptMoment { Starts, Waits, Ends };

class ScriptObject final : public HostObject {
 public:
  // On a destroyed actor it has ended before it began.
  static Ref<ScriptObject> Start(ScriptOwner& actor, ScriptStart start);

  std::string name;  // counts as a tag
  std::vector<Value> tags;

  int Id() const { return id_; }
  int StarterId() const { return starterId_; }  // of the script that started it, or 0
  bool HasTag(const Value& tag) const;
  bool HasEnded() const { return state_ == State::Ended || killed_; }

  void Kill();

  // The script that runs now, or null.
  static ScriptObject* Current();
  static int CountAlive();

  // Tells of every script at these moments, from within it, so that the tracer may wait there itself. Null tells
  // nobody.
  using Tracer = void (*)(ScriptObject& script, ScriptMoment moment);
  static void SetTracer(Tracer tracer);
  Value RunsFunction() const { return function_.get(); }

  // These stop the running script. They are for the script of that object alone.
  void WaitForTick();
  void Sleep(double milliseconds, std::string_view timerGroup);

  Value Get(const Value& key) override;
  void Set(const Value& key, const Value& value) override;
  std::string Text() const override;
  bool IsAlive() const override { return !HasEnded(); }
  void OnTimer(uint32_t tag) override;

 private:
  enum class State { Waiting, Running, Ended };

  explicit ScriptObject(ScriptStart start);
  static void Body(void* script);
  void CallFunction();
  void Trace(ScriptMoment moment);
  void Step();   // runs to the next wait
  void Stand();  // gives control back until the next step
  void End();
  void StepWithNextTick();
  static void StepAll();

  Ref<Function> function_;
  std::vector<Value> parameters_;
  Ref<ScriptOwner> actor_;  // lives at least as long as its scripts run
  std::optional<Fiber> fiber_;
  State state_ = State::Ended;  // until it is started
  bool killed_ = false;
  bool toldOfEnd_ = false;
  bool isTraced_ = false;
  size_t place_ = 0;    // among those alive
  uint32_t waits_ = 0;  // tells the wait that a timer was set for from later ones
  int id_;
  int starterId_ = 0;
};

// These are for a running script: they wait for the next tick, and for the end of another script.
void NextTick();
void AwaitEnd(const Ref<ScriptObject>& script);

// Ends all scripts, before the program exits.
void KillAllScripts();

// The registry of named scripts. A name may stand for another name, which is followed.
void DefineScript(const std::string& name, Value functionOrName);
bool HasScript(const std::string& name);
Value FindScript(const std::string& name);  // an error that names it when it is missing
