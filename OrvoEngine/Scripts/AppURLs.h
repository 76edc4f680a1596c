// The web links of the publisher's games.
#pragma once

#include <string>

#include "Host/Core/Value.h"

// Nothing, and a warning in the log, for a game without a link.
Value GetAppURL(std::string name);
