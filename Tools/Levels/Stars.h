// The scores at which a level gives its stars.
#pragma once

#include <array>
#include <cstdint>
#include <vector>

// Of won games, by their thousands of points.
double ShareThatPasses(int64_t score, const std::vector<int>& thousands);

// Made of the thousands of points of won games: nearly every win reaches the first star, four in five reach the second,
// and one in five the third.
std::array<int, 3> StarsFor(std::vector<int> thousands);

// For a level with scores of its own, which stay where wins reach them: those stars are 0 here.
std::array<int, 3> StarsBeside(const std::array<int64_t, 3>& own, std::vector<int> thousands);

// Rounded, since nobody remembers more of a score.
int InTwoDigits(int number);
