// The root templates: every other one derives from these.

#include "Host/Actor/Template.h"
#include "Host/System/Module.h"

MODULE(Object)

// Derives a template: what the record doesn't hold itself is read from `super`.
FUNCTION_OF(Base, Value, New, Value super, Value record, std::optional<std::string> name) {
  if (record.IsNone()) record = new Record;
  record.AsRecord().SetPrototype(&super.AsRecord());
  if (name) record.Set("name", *name);
  return record;
}

TEMPLATE(Base) { return Table{{"new", Base::New}}; }

TEMPLATE(Object) {
  return Table{{"resource", "Base"}, {"class", "Object"}, {"scriptEventsActive", true}, {"eventHandlers", List{}}};
}

TEMPLATE(ActorGroup) { return Table{{"resource", "Object"}, {"class", "ActorGroup"}}; }
