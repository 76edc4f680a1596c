// Something of the host that scripts hold: an actor, a running script, a particle emitter. It is
// compared by identity and outlives its own end as a dead handle.
#pragma once

#include "Host/Core/Value.h"

class HostObject : public Counted {
 public:
  virtual ~HostObject() = default;
  virtual Value Get(const Value& key);  // by default an error that names the key
  virtual void Set(const Value& key, const Value& value);
  virtual std::string Text() const = 0;
  virtual bool IsAlive() const { return true; }
  virtual void OnTimer(uint32_t) {}  // a timer that was set for it is due
};
