/*
 * Counts a level's time down in milliseconds, one tick per call of `PassTick`, and shows it in
 * whole seconds. The label is set only when the shown second changes.
 */
#include "Host/Play/TimeLimit.h"

#include <algorithm>

#include "Host/Script/Clock.h"

TimeLimit::TimeLimit(const Actor& views, const Value& definition, int spins)
    : labels_(views["TimeLimitLabels"]), isSet_(SecondsOf(definition) > 0), left_(SecondsOf(definition) * 1000) {
  views.Call("ApplyLayoutForGameFeatures", {Table{{"numSpins", spins}, {"timeLimitInSeconds", SecondsOf(definition)}}});
  labels_.Call("SetValue", {SecondsLeft(), false});
}

void TimeLimit::PassTick() {
  const int before = SecondsLeft();
  left_ = std::max(0, left_ - TICK_INTERVAL);
  if (SecondsLeft() != before) labels_.Call("SetValue", {SecondsLeft(), true});
}

// Rounds up, so 1 ms left still shows 1, and 0 appears only when `left_` is 0.
int TimeLimit::SecondsLeft() const { return (left_ + 999) / 1000; }

int SecondsOf(const Value& definition) {
  const Value seconds = definition["timeLimitInSeconds"];
  return seconds ? seconds.Integer() : 0;
}
