// What the player does, from the window, the tests or the console, on its way to the actors.
//
// Only what is in front can be reached: the topmost dialog, and what lies in a layer above the
// dialogs. A dialog that leaves takes nothing, and still shields what lies below it from a hasty
// second click.
#pragma once

#include <string>

#include "Host/Actor/ActorObject.h"

// The foremost actor that takes a Down gets everything up to the Up, unless one of those above it,
// or it itself, takes a drag: then that one does. Who took a Move hears of the Leave. A Cancel ends a
// press without a click.
void SendPointer(const PointerEvent& event);
void ClickAt(Point position);  // a Down and an Up

struct KeyEvent {
  int key = 0;       // a code of Keys.h: the character for printable keys
  std::string name;  // as the system names it, in lower case: "escape", "r"
  bool alt = false;
  bool repeat = false;  // held down

  bool IsPrintable() const { return key >= ' ' && key <= '~'; }
};

// The key of that name, as the system names it: "Escape", "Return", "F1", "p".
KeyEvent KeyNamed(std::string name);

// A text box takes what it can use. Else one button answers: the nearest to the root of the topmost
// dialog, or of the screen, then the one with the higher z-order, then the first. A key that nobody
// answers goes to the actors that handle ORVO_KEYDOWN.
void SendKey(const KeyEvent& event);

// What a key typed, which follows that key, or what an input method put together.
void SendText(const std::string& typed);

// Whether the dialogs leave the actor within the player's reach.
bool IsWithinReach(const ActorObject& actor);

// Where typed text goes. Without any, it is the first text box in front.
void FocusTextBox(ActorObject& textBox);
bool HasTextFocus(const ActorObject& textBox);
