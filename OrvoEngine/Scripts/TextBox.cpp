/*
 * Declares the text box template, a Button resource with frames off.
 */
#include "Host/System/Module.h"

MODULE(TextBox)

TEMPLATE(TextBox) { return Table{{"resource", "Button"}, {"class", "TextBox"}, {"text", ""}, {"useFrames", false}}; }
