// The events of a command, cut into the steps in which the screen tells them. A step is one cause and the falls behind
// it: its scripts start on one tick, and the next step begins when they have ended.
#pragma once

#include <vector>

#include "Host/Board/Events.h"

struct Step {
  // Up to Phase a step has one event of its kind; the others gather theirs.
  enum Kind { Spin, Refusal, Cover, Match, Patterns, Phase, Bites, Flights, Changes, Bombs, ExtraSpins, Notes };

  Kind kind = Notes;
  board::Events cause;
  board::Events falls;  // Moved and Armed
};

std::vector<Step> CutIntoSteps(const board::Events& events);

// Those of one type, in order.
template <class E>
std::vector<E> EventsOf(const board::Events& events) {
  std::vector<E> found;
  for (const board::Event& event : events) {
    if (const E* each = std::get_if<E>(&event)) found.push_back(*each);
  }
  return found;
}
