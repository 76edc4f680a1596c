// The codes of keys. A printable key has the code of its character.
#pragma once

constexpr int ORVOKEY_BACKSPACE = 8;
constexpr int ORVOKEY_TAB = 9;
constexpr int ORVOKEY_RETURN = 13;
constexpr int ORVOKEY_ESCAPE = 27;
constexpr int ORVOKEY_SPACE = 32;
constexpr int ORVOKEY_DELETE = 127;
constexpr int ORVOKEY_UP = 273;
constexpr int ORVOKEY_DOWN = 274;
constexpr int ORVOKEY_RIGHT = 275;
constexpr int ORVOKEY_LEFT = 276;
constexpr int ORVOKEY_F1 = 282;
constexpr int ORVOKEY_F4 = 285;
constexpr int ORVOKEY_c = 'c', ORVOKEY_n = 'n', ORVOKEY_o = 'o', ORVOKEY_q = 'q', ORVOKEY_r = 'r', ORVOKEY_u = 'u',
              ORVOKEY_y = 'y';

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
