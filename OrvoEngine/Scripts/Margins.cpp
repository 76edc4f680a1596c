#include "Host/System/Module.h"

MODULE(Margins)

// The room between a label's edges and its text.
TEMPLATE(Margins) {
  return Table{{"resource", "Object"}, {"class", "Margins"}, {"left", 0}, {"right", 0}, {"top", 0}, {"bottom", 0}};
}
