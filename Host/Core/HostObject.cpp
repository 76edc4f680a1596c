/*
 * Refuses all fields by default; a subclass that has some overrides these methods.
 */
#include "Host/Core/HostObject.h"

#include "Host/Core/Error.h"

Value HostObject::Get(const Value& key) { throw Error(Text() + " has no field " + Literal(key)); }

void HostObject::Set(const Value& key, const Value&) { throw Error(Text() + " has no field " + Literal(key)); }
