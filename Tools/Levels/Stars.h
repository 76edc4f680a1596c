// The scores at which a level gives its stars.
#pragma once

#include <array>
#include <vector>

// Made of the thousands of points of won games: nearly every win reaches the first star, four in five reach the second,
// and one in five the third.
std::array<int, 3> StarsFor(std::vector<int> thousands);

// Rounded, since nobody remembers more of a score.
int InTwoDigits(int number);
