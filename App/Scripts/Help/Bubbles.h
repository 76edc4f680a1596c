// How the catalogue of the help bubbles, `HelpScripts`, is written: what each says, what it points at, and which buttons
// it has. A category holds single bubbles by their keys, or is a tour. Host/Guide/Help.h shows them.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "App/Scripts/Look/Placed.h"
#include "Host/Screen/NoteManager.h"

// What a bubble points at, and how. A child of the screen is aimed at by its name.
Value Nowhere();
Value At(const Value& target, int direction = BUBBLE_POINT_VERTICAL, const char* point = Center, Point offset = {});
Value AtTag(const char* tag, const char* point = Center, Point offset = {});

Value WithOkay(const Value& aim);
Value Buttonless(const Value& aim);
Value Drawn(const char* bubble, const Value& aim);
Value Alone(const Value& aim);  // without the mascot

struct Bubbles {
  std::vector<std::string> keys;
  const char* text;  // a key of the string tables
  Value aim = {};    // else that of the category
};
void AddBubble(const char* category, const std::string& key, const Value& aim, const std::string& text);
void AddBubbles(const char* category, const Value& aim, std::initializer_list<Bubbles> rows);

// A tour passes over what isn't on the screen.
void AddTour(const char* category, std::initializer_list<std::pair<const char*, Value>> stops);
