/*
 * Lets templates name the class LayoutBox as their resource.
 */
#include "Host/System/Module.h"

MODULE(LayoutBox)

TEMPLATE(LayoutBox) { return Table{{"resource", "Actor"}, {"class", "LayoutBox"}}; }
