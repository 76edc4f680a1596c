#include "Host/System/Module.h"

MODULE(Label)

TEMPLATE(Label) { return Table{{"resource", "Actor"}, {"class", "Label"}, {"font", "Font"}}; }

// A text in a font that is a picture of its characters, as score flashes use it.
TEMPLATE(BitmapFontLabel) { return Table{{"resource", "Actor"}, {"class", "BitmapFontLabel"}}; }
