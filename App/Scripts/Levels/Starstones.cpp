#include "App/Scripts/Levels/Starstones.h"

void PutStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                   const std::string& pattern) {
  for (const int color : colors) level.Starstones(WithColor(mix, color), color, WithColor(pattern, color));
}

void PutJailedStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                         const std::string& pattern) {
  for (const int color : colors) level.JailedStarstones(WithColor(mix, color), color, WithColor(pattern, color));
}

void PutLetteredStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix) {
  char letter = 'A';
  for (const int color : colors) level.Starstones(WithColor(mix, color), color, std::string("_Links") + letter++);
}

void ConnectJailedStarstones(Level& level) {
  level.GemsRemain("Starstone").Filter({With(Specials::Link), With(Specials::Jailed)});
}
