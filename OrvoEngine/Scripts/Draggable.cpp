#include "Host/Core/Module.h"

MODULE(Draggable)

TEMPLATE(Draggable) { return Table{{"resource", "Button"}, {"class", "Draggable"}, {"useFrames", false}}; }
