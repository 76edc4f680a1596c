// The engine's base colours. The game's own stand in AppColors.

#include "Host/Actor/Colors.h"
#include "Host/System/Module.h"

MODULE(Colors)

// Registers more of them, from a record of names and colours.
FUNCTION(void, Colors, Value colors) {
  for (const Record::Entry& entry : colors.AsRecord().Entries()) DefineColor(entry.key, ToColor(entry.value));
}

ON_LOAD {
  const std::pair<const char*, Color> rows[] = {
      {"Black", {0, 0, 0}},        {"White", {255, 255, 255}},      {"Red", {255, 0, 0}},
      {"Green", {0, 255, 0}},      {"Blue", {0, 0, 255}},           {"Yellow", {255, 255, 0}},
      {"Purple", {128, 0, 128}},   {"Orange", {255, 165, 0}},       {"Gray", {128, 128, 128}},
      {"LightGray", {192, 192, 192}}, {"DarkGray", {64, 64, 64}},   {"VeryDarkGray", {32, 32, 32}},
  };
  for (const auto& [name, color] : rows) DefineColor(name, color);
}
