/*
 * Defines a Button variant of class Draggable with `useFrames` off.
 */
#include "Host/System/Module.h"

MODULE(Draggable)

TEMPLATE(Draggable) { return Table{{"resource", "Button"}, {"class", "Draggable"}, {"useFrames", false}}; }
