// The packages of gold as rows of a list.
#pragma once

#include "Host/Actor/Actor.h"

// A row of that template for each package of gold. Its button buys it, and its price follows the store's.
void AddGoldRows(const Actor& dialog, const char* rowTemplate, bool staysOpen);
