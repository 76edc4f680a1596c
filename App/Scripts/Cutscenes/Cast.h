// The figures and props of the scenes. Each is built from the template Cutscene<Name>; its `alignmentOffset` is its
// place on the stage, and its `offset` that of its speech bubble, from its top middle.
#pragma once

#include <string_view>

#include "Host/Actor/Actor.h"

// The tail of the first points down to the left, that of the second down to the right.
constexpr const char* kLeftBubble = "Bubble_4.png";
constexpr const char* kRightBubble = "Bubble_4_flip.png";

bool IsCastName(std::string_view name);
bool IsProp(std::string_view name);  // it has no mouth

// Turns a member and the tail of its bubbles to the other side.
void Mirror(const Actor& member);

// Ends its blinking, talking and sparkling, as before it fades out.
void KillCharacterScripts(Actor member, bool showMouth = false);

void FadeInUnicorn(Actor member, double milliseconds);
void HangButterflies(const Actor& member);
