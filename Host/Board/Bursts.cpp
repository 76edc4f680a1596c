/*
 * Counts burst gems in one pass over a command's events, whose order matters: a phase change
 * decides how later piece changes count.
 */
#include "Host/Board/Bursts.h"

namespace board {

Bursts CountBursts(const Events& events) {
  Bursts bursts;
  bool spendsSpins = false;
  for (const Event& event : events) {
    if (const auto* match = std::get_if<Match>(&event)) {
      bursts.byMatches += match->made.Is(kBursts);
    } else if (const auto* change = std::get_if<PhaseChanged>(&event)) {
      spendsSpins = change->phase == Phase::EndGameExtraSpins;
    } else if (const auto* gem = std::get_if<Changed>(&event)) {
      // A piece that was a burst before is not counted anew.
      bursts.inEndGame += spendsSpins && gem->piece.Is(kBursts) && !(gem->oldSpecials & kBursts);
    }
  }
  return bursts;
}

}  // namespace board
