// How the controller starts the game's scripts, waits for them, and hands them what is no value.
#pragma once

#include <memory>

#include "Host/Actor/Actor.h"
#include "Host/Core/Error.h"
#include "Host/Core/Function.h"

// The tag of all scripts that belong to a match.
inline constexpr const char* matchAnimationTag = "matchAnimationTag";

// Something of the board's model as the argument of a script, which may outlive its caller.
template <class T>
class Carried {
 public:
  explicit Carried(T thing) : carrier_(new Carrier(std::move(thing))) {}
  explicit Carried(const Value& value) : carrier_(dynamic_cast<Carrier*>(value.ObjectOrNull())) {
    if (!carrier_) throw Error(Literal(value) + " is not what the board's controller passes");
  }
  operator Value() const { return carrier_.get(); }
  T& operator*() const { return carrier_->thing; }
  T* operator->() const { return &carrier_->thing; }

 private:
  struct Carrier : HostObject {
    explicit Carrier(T given) : thing(std::move(given)) {}
    std::string Text() const override { return "something of the board"; }
    T thing;
  };
  Ref<Carrier> carrier_;
};

template <class T>
struct Converter<Carried<T>> {
  static Carried<T> From(const Value& value) { return Carried<T>(value); }
};

// Takes the script's first step at once. The actor comes first among its arguments.
Ref<ScriptObject> StartScript(const Actor& actor, const Value& script, std::vector<Value> arguments = {});

// These are for a running script.
void NextTick();
void AwaitEnd(const Ref<ScriptObject>& script);
inline void AwaitScript(const Actor& actor, const Value& script, std::vector<Value> arguments = {}) {
  AwaitEnd(StartScript(actor, script, std::move(arguments)));
}
