// Counts on the player's card that begin anew each day.
#pragma once

#include <cstdint>

int64_t CountOfToday(const char* name);
void RaiseCountOfToday(const char* name);
