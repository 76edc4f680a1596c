/*
 * Keeps one virtual time in microseconds and, for each named group, a heap of timers. SetTimer
 * stores a due time in the group's own time, which leaves out its pauses, and Advance adds those
 * back to compare the groups. Advance moves `now` from one due timer or tick to the next, so a
 * callback that sets another timer within the same step still sees it served by that step.
 */
#include "Host/Script/Clock.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <vector>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"

namespace {

struct Timer {
  Microseconds due;  // in the time of its group
  uint64_t order;
  Ref<HostObject> object;
  uint32_t tag;

  // The heap keeps its greatest element in front: the timer that is due first.
  friend bool operator<(const Timer& a, const Timer& b) { return a.due != b.due ? a.due > b.due : a.order > b.order; }
};

Microseconds now = 0;
Microseconds nextTick = kTick;
uint64_t timersSet = 0;
std::vector<void (*)()> tickers;

}  // namespace

class TimerGroup {
 public:
  // Stays put during a pause and goes on without a jump. Paused at 500 with 100 stood still, it
  // reads 400; resumed at 800, stoodStill_ becomes 400 and it reads 400 again.
  Microseconds Time() const { return (paused_ ? pausedAt_ : now) - stoodStill_; }

  void Pause(bool paused) {
    if (paused == paused_) return;
    if (paused) pausedAt_ = now;
    else stoodStill_ += now - pausedAt_;
    paused_ = paused;
  }

  void Add(Microseconds due, HostObject* object, uint32_t tag) {
    timers_.push_back({due, timersSet++, object, tag});
    std::push_heap(timers_.begin(), timers_.end());
  }

  bool IsPaused() const { return paused_; }

  // Must be asked before FirstDue and TakeFirst, which rely on the heap not being empty.
  const Timer* First() const { return paused_ || timers_.empty() ? nullptr : &timers_.front(); }
  Microseconds FirstDue() const { return timers_.front().due + stoodStill_; }

  // The timer leaves the heap before it is called, so its object may set new ones meanwhile.
  Timer TakeFirst() {
    std::pop_heap(timers_.begin(), timers_.end());
    Timer first = std::move(timers_.back());
    timers_.pop_back();
    return first;
  }

 private:
  std::vector<Timer> timers_;
  bool paused_ = false;
  Microseconds pausedAt_ = 0;
  Microseconds stoodStill_ = 0;
};

namespace {

// A map doesn't move its elements, so references to groups stay valid while others are added.
std::map<std::string, TimerGroup, std::less<>>& Groups() {
  static auto& groups = *new std::map<std::string, TimerGroup, std::less<>>;
  return groups;
}

struct LaterCall final : HostObject {
  explicit LaterCall(std::function<void()> function) : function(std::move(function)) {}
  void OnTimer(uint32_t) override { function(); }
  std::string Text() const override { return "a later call"; }
  const std::function<void()> function;
};

// The group whose first timer is due before all others.
TimerGroup* NextGroup() {
  TimerGroup* next = nullptr;
  for (auto& [name, group] : Groups()) {
    if (!group.First()) continue;
    // timersSet counts across all groups, so timers due together keep their order even between
    // groups.
    if (!next || group.FirstDue() < next->FirstDue() ||
        (group.FirstDue() == next->FirstDue() && group.First()->order < next->First()->order)) {
      next = &group;
    }
  }
  return next;
}

}  // namespace

Microseconds FromMilliseconds(double milliseconds) {
  constexpr double kLongest = 1e14;  // thousands of years, and far from overflowing
  // Written as a negation because a comparison with NaN is false, which makes NaN an error too.
  if (!(std::abs(milliseconds) < kLongest)) throw Error(NumberText(milliseconds) + " ms is no time");
  return std::llround(milliseconds * 1000);
}

TimerGroup& FindTimerGroup(std::string_view name) {
  const auto found = Groups().find(name);
  return found != Groups().end() ? found->second : Groups()[std::string(name)];
}

Microseconds Clock::Now() { return now; }

void Clock::SetTimer(Microseconds after, TimerGroup& group, HostObject* object, uint32_t tag) {
  // A timer due exactly with a tick runs before it, while nextTick equals `now`. A delay of 0
  // would be due again at once and Advance would never get on, so it waits a whole tick: set at
  // 32000, it is due at 64000.
  const Microseconds toNextTick = nextTick > now ? nextTick - now : kTick;
  group.Add(group.Time() + (after > 0 ? after : toNextTick), object, tag);
}

void Clock::SetTimer(Microseconds after, HostObject* object, uint32_t tag) {
  static TimerGroup& always = FindTimerGroup("");
  SetTimer(after, always, object, tag);
}

void Clock::CallLater(Microseconds after, std::function<void()> function) {
  SetTimer(after, new LaterCall(std::move(function)), 0);
}

// From 0 by 50000 with a timer due at 20000: the timer runs at 20000, the tick at 32000, then
// `now` becomes 50000 and nextTick stays 64000.
void Clock::Advance(Microseconds by) {
  if (by < 0) throw Error("time can't move by " + NumberText(static_cast<double>(by) / 1000) + " ms");
  const Microseconds end = now + by;
  for (;;) {
    TimerGroup* group = NextGroup();
    if (group && group->FirstDue() <= std::min(nextTick, end)) {
      now = std::max(now, group->FirstDue());
      const Timer timer = group->TakeFirst();
      Guarded("A timer of", timer.object.get(), [&] { timer.object->OnTimer(timer.tag); });
    } else if (nextTick <= end) {
      now = nextTick;
      nextTick += kTick;
      for (size_t i = 0; i < tickers.size(); ++i) Guarded("A tick", tickers[i]);  // one may register another
    } else {
      now = end;
      return;
    }
  }
}

void Clock::OnTick(void (*tick)()) { tickers.push_back(tick); }

void Clock::PauseDefaultGroup(bool paused) { FindTimerGroup("default").Pause(paused); }

bool Clock::IsDefaultGroupPaused() { return FindTimerGroup("default").IsPaused(); }

static const Publish publishing{{"APP.GetElapsedGameTime", Clock::Milliseconds}};
