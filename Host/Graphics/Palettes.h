// Rows of colours with a name, from the file Palettes.cfg among the pictures.
#pragma once

#include <string>
#include <string_view>
#include <vector>

using Palette = std::vector<std::string>;  // each as #rrggbb

// The colours that a word stands for: a palette's, whatever the case of its name, or the one that it spells out. None
// if it is neither.
Palette ColorsOf(std::string_view word);
