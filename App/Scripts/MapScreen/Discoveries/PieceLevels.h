// The levels whose first star wins a piece of their land's discovery.
#pragma once

#include <string>
#include <vector>

// Their definitions' names, that of piece 1 first. For the lands 2 to 145.
std::vector<std::string> PieceLevelsOfLand(int land);
