// The codes of keys. A printable key has the code of its character.
#pragma once

#include <string>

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

struct KeyEvent {
  int key = 0;       // a code of Keys.h: the character for printable keys
  std::string name;  // as the system names it, in lower case: "escape", "r"
  bool alt = false;
  bool repeat = false;  // held down

  bool IsPrintable() const { return key >= ' ' && key <= '~'; }
};

// The key of that name, as the system names it: "Escape", "Return", "F1", "p".
KeyEvent KeyNamed(std::string name);
