// The dialogs and bubbles that come to the player on the map without his asking, in their order. Each function is for
// the map's queue, a running script: it shows the first that is due, and tells whether there was one.
#pragma once

#include <functional>

// Whether the step of the queue had something to show. One that fails is logged, and holds up none behind it.
bool HasShown(const std::function<bool()>& step);

// What he has earned or must know. All of it is shown, one after the other.
bool ShowOwed();

// What he meets for the first time. One a visit.
bool ShowFirstTimeLesson();

// Offers and prompts. One a visit, two a day, and none to a beginner.
bool ShowOffer();
