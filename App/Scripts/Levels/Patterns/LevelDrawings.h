// Which drawing of its own patterns a level has: the first, unless a simple player hardly ever wins
// with it. The rows are written by `build/levels draw`.
#pragma once

#include <string_view>

int DrawingOf(std::string_view level);
