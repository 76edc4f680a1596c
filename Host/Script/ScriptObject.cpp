/*
 * Runs each script in a fiber and passes control between it and whoever steps it. Start attaches
 * the script to its actor; Step resumes the fiber, which runs until Stand pauses it or the
 * function is over. A wait first books what will wake it, a place in waitingForTick or a timer of
 * the clock, and then stands. Kill steps a waiting script once more so that Stand throws, after
 * which End takes it off its actor and the list of those alive.
 */
#include "Host/Script/ScriptObject.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Script/Clock.h"

namespace {

ScriptObject* current = nullptr;
int scriptsStarted = 0;
ScriptObject::Tracer tracer = nullptr;
std::vector<Ref<ScriptObject>> waitingForTick;  // in the order in which they go on
std::vector<ScriptObject*> alive;

Record& Scripts() {
  static Record& scripts = GlobalRecord("Scripts");
  return scripts;
}

}  // namespace

void DefineScript(const std::string& name, Value functionOrName) { Scripts().Set(name, std::move(functionOrName)); }

bool HasScript(const std::string& name) { return !Scripts().Get(name).IsNone(); }

// Follows names until something else than text turns up. More than 100 steps count as a circle; a
// missing name ends the loop with no function and so gives the second error.
Value FindScript(const std::string& name) {
  Value script = Scripts().Get(name);
  for (int steps = 0; script.IsText(); script = Scripts().Get(script)) {
    if (++steps > 100) throw Error("the script name '" + name + "' leads back to itself");
  }
  if (!script.IsFunction()) throw Error("there is no script named '" + name + "'");
  return script;
}

ScriptObject::ScriptObject(ScriptStart start)
    : name(std::move(start.name)),
      tags(std::move(start.tags)),
      parameters_(std::move(start.parameters)),
      id_(++scriptsStarted) {
  const bool isNamed = start.script.IsText();
  // The Value that FindScript returns lives until the end of this statement, long enough for
  // function_ to take its reference.
  function_ = &(isNamed ? FindScript(start.script.String()) : start.script).AsFunction();
  if (name.empty()) name = isNamed ? start.script.String() : function_->name;
}

Ref<ScriptObject> ScriptObject::Start(ScriptOwner& actor, ScriptStart start) {
  // Registers StepAll with the clock just once, when the first script is started.
  static const bool ticks = (Clock::OnTick(StepAll), true);
  (void)ticks;
  // Read now, since `start` is moved from in the next statement.
  const bool withNextTick = start.withNextTick;
  const Ref<ScriptObject> script = new ScriptObject(std::move(start));
  if (!actor.IsAlive()) return script;
  if (current) script->starterId_ = current->id_;
  script->actor_ = &actor;
  actor.scripts.push_back(script);
  script->place_ = alive.size();
  alive.push_back(script.get());
  script->state_ = State::Waiting;
  if (withNextTick) script->StepWithNextTick();
  else script->Step();
  return script;
}

bool ScriptObject::HasTag(const Value& tag) const {
  return (tag.IsText() && tag.View() == name) || std::find(tags.begin(), tags.end(), tag) != tags.end();
}

std::string ScriptObject::Text() const { return "script " + (name.empty() && actor_ ? "of " + actor_->Text() : name); }

// A waiting script with a fiber is stepped to unwind its stack; one that hasn't had its first step
// has nothing to unwind and just ends. A running one is only marked, and its next Stand throws.
// `self` keeps the object while End drops the actor's reference.
void ScriptObject::Kill() {
  if (HasEnded()) return;
  Ref<ScriptObject> self = this;
  killed_ = true;
  if (state_ == State::Waiting) {
    if (fiber_) Step();
    else End();
  }
}

ScriptObject* ScriptObject::Current() { return current; }

int ScriptObject::CountAlive() { return static_cast<int>(alive.size()); }

void ScriptObject::SetTracer(Tracer newTracer) { tracer = newTracer; }

void ScriptObject::Trace(ScriptMoment moment) {
  if (!tracer || isTraced_) return;
  isTraced_ = true;
  tracer(*this, moment);
  isTraced_ = false;
}

void ScriptObject::WaitForTick() {
  Trace(ScriptMoment::Waits);
  // A killed script books nothing, because Stand throws instead of pausing.
  if (!killed_) StepWithNextTick();
  Stand();
}

void ScriptObject::Sleep(double milliseconds, std::string_view timerGroup) {
  Trace(ScriptMoment::Waits);
  // Stand is about to raise waits_ to this tag. With waits_ at 4 the timer carries 5, and OnTimer
  // ignores it once a later wait has made it 6.
  if (!killed_) Clock::SetTimer(FromMilliseconds(milliseconds), FindTimerGroup(timerGroup), this, waits_ + 1);
  Stand();
}

void ScriptObject::OnTimer(uint32_t tag) {
  if (state_ == State::Waiting && tag == waits_) Step();
}

void ScriptObject::Body(void* script) { static_cast<ScriptObject*>(script)->CallFunction(); }

// ScriptKilled stops here, at the bottom of the fiber's stack, since it must not leave the fiber.
void ScriptObject::CallFunction() {
  try {
    Guarded("The", this, [this] {
      Trace(ScriptMoment::Starts);
      function_->Call(parameters_);
      Trace(ScriptMoment::Ends);
      // Getting here after Stand threw means that the function caught ScriptKilled and returned as
      // usual.
      if (toldOfEnd_) LogFault("The " + Text() + " swallowed its end.");
    });
  } catch (const ScriptKilled&) {
  }
}

// Steps nest when a running script starts or kills another, so the outer one becomes current again
// afterwards.
void ScriptObject::Step() {
  Ref<ScriptObject> self = this;
  if (!fiber_) fiber_.emplace(Body, this);
  ScriptObject* const outer = std::exchange(current, this);
  state_ = State::Running;
  fiber_->Resume();
  current = outer;
  if (fiber_->HasEnded()) End();
}

// Checks killed_ twice: before the pause for a script killed while running, after it for one
// killed while it stood.
void ScriptObject::Stand() {
  if (!killed_) {
    ++waits_;
    state_ = State::Waiting;
    Fiber::Pause();
  }
  if (!killed_) return;
  toldOfEnd_ = true;
  throw ScriptKilled();
}

void ScriptObject::End() {
  state_ = State::Ended;
  // Allowed here because the fiber, if there is one, has ended: a Fiber must not be destroyed in
  // the middle of its body.
  fiber_.reset();
  Ref<ScriptObject> self = this;
  // The last one fills the gap, which spares a search but changes the order: when A ends, A B C
  // becomes C B.
  alive[place_] = alive.back();
  alive[place_]->place_ = place_;
  alive.pop_back();
  // Held until the end of this method, as actor_ may have been the last reference to the actor.
  const Ref<ScriptOwner> actor = std::exchange(actor_, {});
  std::erase(actor->scripts, self);
  parameters_.clear();
}

void ScriptObject::StepWithNextTick() { waitingForTick.push_back(this); }

void ScriptObject::StepAll() {
  // Takes the whole list first, so a script that waits again goes on with the next tick and not in
  // this loop.
  const std::vector<Ref<ScriptObject>> steps = std::exchange(waitingForTick, {});
  for (const Ref<ScriptObject>& script : steps) {
    if (script->state_ == State::Waiting) script->Step();
  }
}

void NextTick() {
  if (!current) throw Error("only a running script can wait");
  current->WaitForTick();
}

void AwaitEnd(const Ref<ScriptObject>& script) {
  while (!script->HasEnded()) NextTick();
}

void KillAllScripts() {
  // The one that asks for this, and those that wait for it, end with its next wait.
  const auto next = [] { return std::ranges::find_if_not(alive, &ScriptObject::HasEnded); };
  // Searches from the start each time, because Kill changes `alive` and would leave an iterator
  // invalid.
  for (auto script = next(); script != alive.end(); script = next()) (*script)->Kill();
}

Value ScriptObject::Get(const Value& key) {
  if (key == "name") return name;
  if (key == "id") return id_;
  return HostObject::Get(key);
}

void ScriptObject::Set(const Value& key, const Value& value) {
  if (key == "name") name = value.String();
  else HostObject::Set(key, value);
}
