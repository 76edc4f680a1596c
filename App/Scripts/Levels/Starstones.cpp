#include "App/Scripts/Levels/Starstones.h"

#include "App/Scripts/Levels/Recipes.h"

void PutStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                   const std::string& pattern) {
  for (const int color : colors) level.Starstones(WithColor(mix, color), color, WithColor(pattern, color));
}

void PutJailedStarstones(Level& level, std::initializer_list<int> colors, const std::string& mix,
                         const std::string& pattern) {
  for (const int color : colors) level.JailedStarstones(WithColor(mix, color), color, WithColor(pattern, color));
}

void ConnectJailedStarstones(Level& level) {
  level.GemsRemain("Starstone").Filter({With(Specials::Link), With(Specials::Jailed)});
}
