// Which drawing of its own patterns a level has: the first, unless a simple player hardly ever wins
// with it.
#pragma once

#include <string>
#include <string_view>

int DrawingOf(std::string_view level);

// How many of so many games a player who looks one move ahead wins.
int CountWins(const std::string& level, int drawing, int games);
