/*
 * Turns the name of a key, in upper or lower case, into an event with its code; a name it doesn't
 * know keeps the code 0.
 */
#include "Host/Widgets/Keys.h"

#include <algorithm>
#include <cctype>

namespace {

struct NamedKey {
  const char* name;  // the system's, in lower case
  int code;
};

constexpr NamedKey kNamedKeys[] = {
    {"backspace", ORVOKEY_BACKSPACE}, {"tab", ORVOKEY_TAB},       {"return", ORVOKEY_RETURN},
    {"keypad enter", ORVOKEY_RETURN}, {"escape", ORVOKEY_ESCAPE}, {"space", ORVOKEY_SPACE},
    {"delete", ORVOKEY_DELETE},       {"up", ORVOKEY_UP},         {"down", ORVOKEY_DOWN},
    {"right", ORVOKEY_RIGHT},         {"left", ORVOKEY_LEFT},
};

}  // namespace

KeyEvent KeyNamed(std::string name) {
  std::transform(name.begin(), name.end(), name.begin(), [](unsigned char c) { return std::tolower(c); });
  KeyEvent event;
  event.name = name;
  if (name.size() == 1) event.key = static_cast<unsigned char>(name[0]);
  for (const NamedKey& key : kNamedKeys) {
    if (name == key.name) event.key = key.code;
  }
  if (name.size() > 1 && name[0] == 'f' && std::isdigit(name[1])) {
    // The number counts from F1: "f1" gives 282 - 1 + 1 = 282 and "f4" gives 285. A lone "f" has
    // been read as a letter.
    event.key = ORVOKEY_F1 - 1 + std::stoi(name.substr(1));
  }
  return event;
}
