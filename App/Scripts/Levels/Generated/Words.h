// The words in the names of levels, and in the lists of the generator's tables.
#pragma once

#include <string_view>
#include <vector>

// Line ends count as blanks.
std::vector<std::string_view> SplitAtBlanks(std::string_view text);

// Without the endings of revised levels and of side paths: "LavaChests2" for "LavaChests2_Updated_side".
std::string_view StemOf(std::string_view level);

// Those of the stem: Lava, Chests and 2.
std::vector<std::string_view> WordsOf(std::string_view level);
