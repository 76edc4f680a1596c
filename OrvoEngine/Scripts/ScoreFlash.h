// Score flashes: a text or a picture that shows at a point of the screen, rises while it fades, and is gone.
//
// The parameters are a record with the place as GetGlobalAlignmentPoint takes it, `resource` (a template or the
// name of one), and `text` and `color`, or `image`.
#pragma once

#include "Host/Core/Value.h"

void StartScoreFlash(Value params);
void StartBitmapScoreFlash(Value params);  // with a template of the class BitmapFontLabel
void StartGraphicalScoreFlash(Value params);
