/*
 * Adds starstones for a list of colours, free or jailed, with one mix name and one pattern name
 * per colour. The order of the colours matters, since it drives the counters in the pattern names.
 */
#include "App/Scripts/Levels/Starstones.h"

#include <algorithm>

namespace {

std::string PatternOf(std::string pattern, int color, int index) {
  // The third colour has index 2 and turns "_#@" into "_3C". Only the first nine colours get a
  // digit.
  std::ranges::replace(pattern, '#', char('1' + index));
  std::ranges::replace(pattern, '@', char('A' + index));
  return WithColor(pattern, color);
}

}  // namespace

void PutStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                   const std::string& pattern) {
  int index = 0;
  for (const int color : colors) level.Starstones(WithColor(mix, color), color, PatternOf(pattern, color, index++));
}

void PutJailedStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                         const std::string& pattern) {
  int index = 0;
  for (const int color : colors) {
    level.JailedStarstones(WithColor(mix, color), color, PatternOf(pattern, color, index++));
  }
}

void ConnectJailedStarstones(Level& level) {
  level.GemsRemain("Starstone").Filter({With(Specials::Link), With(Specials::Jailed)});
}
