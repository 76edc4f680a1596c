// What the player does, from the window, the tests or the console, on its way to the actors.
#pragma once

#include <string>

#include "Host/Actor/ActorObject.h"

struct PointerEvent {
  enum Kind { Down, Move, Up, Cancel, Wheel } kind;
  Point position;  // on the screen
  Point wheel;     // turns of the wheel, for Wheel
};

// The foremost actor that takes a Down gets everything up to the Up.
void SendPointer(const PointerEvent& event);

struct KeyEvent {
  int key = 0;  // a code of the key table: the character for printable keys
  std::string name;  // as the system names it, in lower case: "escape", "r"
  bool alt = false, shift = false, control = false;
};
// The key of that name, as the system names it: "Escape", "Return", "F1", "p".
KeyEvent KeyNamed(std::string name);
void SendKey(const KeyEvent& event);
void SendText(const std::string& typed);

// Whether the dialogs above leave the actor within the player's reach.
bool IsWithinReach(const ActorObject& actor);
