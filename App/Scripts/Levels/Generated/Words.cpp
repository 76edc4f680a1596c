/*
 * Cuts text into views, at blanks or, for level names, at capitals and digits. Nothing is copied:
 * the views point into the caller's text, which has to outlive them.
 */
#include "App/Scripts/Levels/Generated/Words.h"

#include <algorithm>
#include <cctype>

namespace {

bool GoesOn(char before, char next) { return std::islower(next) || (std::isdigit(before) && std::isdigit(next)); }

}  // namespace

std::vector<std::string_view> SplitAtBlanks(std::string_view text) {
  constexpr std::string_view kBlanks = " \n";
  std::vector<std::string_view> words;
  for (size_t start, end = 0; (start = text.find_first_not_of(kBlanks, end)) != text.npos;) {
    // After the last word the search gives npos. Brought down to the size, it lets the next search
    // start at the very end, find nothing and stop the loop.
    end = std::min(text.find_first_of(kBlanks, start), text.size());
    words.push_back(text.substr(start, end - start));
  }
  return words;
}

std::string_view StemOf(std::string_view level) {
  level = level.substr(0, level.find("_side"));
  for (const std::string_view ending : {"_Updated2", "_Updated", "_Replacement"}) {
    if (level.ends_with(ending)) level.remove_suffix(ending.size());
  }
  return level;
}

std::vector<std::string_view> WordsOf(std::string_view level) {
  const std::string_view stem = StemOf(level);
  std::vector<std::string_view> words;
  for (size_t start = 0, end = 1; start < stem.size(); start = end++) {
    if (stem[start] == '_') continue;
    while (end < stem.size() && GoesOn(stem[end - 1], stem[end])) ++end;
    words.push_back(stem.substr(start, end - start));
  }
  return words;
}
