// What was booked and is still to be shown on the map. It stands on the player's card until it was, so a kill repeats a
// show at most, and never a payment.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "Host/Core/Value.h"

// `what` is anything that a card can keep, but nothing or false. `gold` is his already, but counters leave it out until
// it was shown.
void ShowLater(std::string_view kind, const Value& what, int gold = 0);
int GoldOnCounters();
int GemsOnCounters(const char* kind);  // special gems, without those that wait in a "Claim"

// The oldest of that kind; nothing when none waits.
Value NextToShow(std::string_view kind);
void MarkShown(std::string_view kind, const Value& what = {});  // the oldest with that `what`, if it is given

// Shows the oldest with that function, which may take its time, and then marks it unless that was done meanwhile. False
// when there is none.
bool ShowNext(std::string_view kind, const std::function<void(const Value& what)>& show);

std::vector<Value> AllToShow(std::string_view kind);

// Takes out, with a line in the log, those of that kind of which this is false.
void KeepToShow(std::string_view kind, bool (*isKnown)(const Value& what));
