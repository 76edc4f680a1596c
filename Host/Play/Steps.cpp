/*
 * Cuts a command's events into steps in one pass, keeping their order. Each event joins the last
 * step or opens a new one: `Moved` and `Armed` go to its falls, the rest to its cause. `KindOf`
 * sorts the causes, and `Continues` decides whether one still belongs.
 */
#include "Host/Play/Steps.h"

namespace {

template <class... E>
bool IsAny(const board::Event& event) {
  return (std::holds_alternative<E>(event) || ...);
}

Step::Kind KindOf(const board::Event& event) {
  using namespace board;
  if (IsAny<Spun>(event)) return Step::Spin;
  if (IsAny<Refused>(event)) return Step::Refusal;
  if (IsAny<Covered>(event)) return Step::Cover;
  if (IsAny<Match>(event)) return Step::Match;
  if (IsAny<PatternsApplied>(event)) return Step::Patterns;
  if (IsAny<Bitten, EaterChanged, Vanished>(event)) return Step::Bites;
  if (IsAny<Swapped>(event)) return Step::Flights;
  if (IsAny<Changed, SlotChanged, CoverageSpread>(event)) return Step::Changes;
  if (const auto* count = std::get_if<board::CountedDown>(&event)) {
    return count->kind == Countdown::Tornado ? Step::Bites : Step::Bombs;
  }
  if (const auto* change = std::get_if<PhaseChanged>(&event)) {
    return change->phase == Phase::EndGameExtraSpins ? Step::ExtraSpins : Step::Phase;
  }
  return Step::Notes;
}

bool Continues(const Step& step, const board::Event& event) {
  using namespace board;
  if (IsAny<Scored>(event)) return true;  // it stands between a match and its falls
  // Once pieces have fallen the step is closed to further causes. Match, Scored, Moved, Match
  // makes two steps, the first with the score and the fall.
  if (!step.falls.empty()) return false;
  if (step.kind == Step::ExtraSpins) return IsAny<SpinsChanged, SaverUsed, MultiplierChanged, Changed>(event);
  // Relies on the order of `Step::Kind`: a new kind that gathers its events must stand after
  // `Phase`.
  const bool standsAlone = step.kind <= Step::Phase;
  return !standsAlone && step.kind == KindOf(event);
}

}  // namespace

std::vector<Step> CutIntoSteps(const board::Events& events) {
  std::vector<Step> steps;
  for (const board::Event& event : events) {
    if (IsAny<board::Moved, board::Armed>(event)) {
      // Falls join a match, bites or a step that has only falls so far. Behind any other cause
      // they open a step of their own, which keeps the kind `Notes`.
      const bool leadsToFalls =
          !steps.empty() &&
          (steps.back().kind == Step::Match || steps.back().kind == Step::Bites || steps.back().cause.empty());
      if (!leadsToFalls) steps.emplace_back();
      steps.back().falls.push_back(event);
      continue;
    }
    if (steps.empty() || !Continues(steps.back(), event)) steps.push_back({KindOf(event), {}, {}});
    steps.back().cause.push_back(event);
  }
  return steps;
}
