// What the player does, from the window, the tests or the console, on its way to the actors.
//
// Only what is in front can be reached: the topmost dialog, and what lies in a layer above the
// dialogs. A dialog that comes or leaves takes nothing, and shields what lies below it from a hasty
// second click.
#pragma once

#include <string>

#include "Host/Actor/ActorObject.h"
#include "Host/Widgets/Keys.h"

// The foremost actor that takes a Down gets everything up to the Up, unless one of those above it,
// or it itself, takes a drag: then that one does. Who took a Move hears of the Leave. A Cancel ends a
// press without a click.
void SendPointer(const PointerEvent& event);
void ClickAt(Point position);  // a Down and an Up
bool IsPressing();             // something has taken a Down, and waits for the Up

// A text box takes what it can use. Else one button answers: the nearest to the root of the topmost
// dialog, or of the screen, then the one with the higher z-order, then the first. A key that nobody
// answers goes to the actors that handle ORVO_KEYDOWN.
void SendKey(const KeyEvent& event);

// What a key typed, which follows that key, or what an input method put together.
void SendText(const std::string& typed);
