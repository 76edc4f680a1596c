/*
 * Checks how a list of events is cut into steps. The expected steps are written as one string, so
 * that a single comparison covers their kinds, their order and the number of causes and falls in
 * them.
 */
#include "Host/Play/Steps.h"

#include <gtest/gtest.h>

namespace {

using namespace board;

TEST(Steps, AreOneCauseAndTheFallsBehindIt) {
  const board::CountedDown tornado{.kind = Countdown::Tornado}, bomb{.kind = Countdown::Bomb};
  const PhaseChanged extraSpins{.phase = Phase::EndGameExtraSpins};
  const struct {
    Events events;
    std::string steps;  // for each its kind, then a c for each event of its cause and an f for each fall
  } cases[] = {
      {{Covered{}, Match{}, Scored{}, Moved{}, Armed{}, Match{}, Scored{}}, "Cover c, Match ccff, Match cc, "},
      {{Match{}, Match{}}, "Match c, Match c, "},
      {{PatternsApplied{}, Scored{}, Moved{}}, "Patterns cc, Notes f, "},  // the falls come after the patterns
      {{Bitten{}, EaterChanged{}, tornado, Vanished{}, Moved{}, bomb, bomb}, "Bites ccccf, Bombs cc, "},
      {{Swapped{}, Swapped{}, Changed{}, Moved{}}, "Flights cc, Changes c, Notes f, "},
      {{SaverUsed{}, PatternsApplied{}, Spun{}, Spun{}}, "Notes c, Patterns c, Spin c, Spin c, "},
      {{extraSpins, SpinsChanged{}, MultiplierChanged{}, Changed{}, SaverUsed{}, Match{}},
       "ExtraSpins ccccc, Match c, "},
  };
  // Indexed by the kind of a step, so the names must keep the order of its values; a kind put in
  // between needs its name at the same place.
  const char* const kinds[] = {"Spin",  "Refusal", "Cover",   "Match", "Patterns",   "Phase",
                               "Bites", "Flights", "Changes", "Bombs", "ExtraSpins", "Notes"};
  for (const auto& [events, expected] : cases) {
    std::string steps;
    for (const Step& step : CutIntoSteps(events)) {
      // A Match step with two causes and two falls becomes "Match ccff, ".
      steps +=
          kinds[step.kind] + (" " + std::string(step.cause.size(), 'c')) + std::string(step.falls.size(), 'f') + ", ";
    }
    EXPECT_EQ(steps, expected);
  }
}

}  // namespace
