/*
 * Keeps the running state of a level's mixes and draws weighted random pieces from them. Each
 * MixState finds its events' states through firstEvent, in one list that all mixes share. A draw
 * makes a piece and counts it, which can fire emit-count events at once; the other events wait for
 * RunMixEvents. Firing sets delays and cooldowns and leaves pattern names in waitingPatterns.
 * NoteHit must come before the pass that looks at collected pieces, as that pass clears its marks.
 */
#include "Host/Board/Mixes.h"

#include <algorithm>

#include "Host/Board/Survey.h"

namespace board {
namespace {

// Places in game.mixes, so SetUpMixes must fill it in this order.
enum { kBoardMix, kReelMix, kBreakMix };

// Makes room for its events, too.
MixState StartMix(Game& game, const Mix& mix) {
  // The size is read before the loop appends: with 5 states there already, this mix's events start
  // at place 5.
  const MixState state{.mix = &mix, .delay = mix.delay, .firstEvent = static_cast<int>(game.mixEvents.size())};
  for (size_t event = 0; event < mix.events.size(); ++event) {
    game.mixEvents.push_back({.cooldown = event < mix.cooldowns.size() ? mix.cooldowns[event] : 0});
  }
  return state;
}

// The mix's place in the game, or -1.
int FindMix(const Game& game, Name name) {
  // An empty name would otherwise match the first mix that has no name.
  if (!name) return -1;
  for (size_t mix = 0; mix < game.mixes.size(); ++mix) {
    if (game.mixes[mix].mix->name == name) return static_cast<int>(mix);
  }
  return -1;
}

// Negative weights count as nothing here because DrawElement skips them; the two must agree.
double TotalWeight(const Mix& mix) {
  double total = 0;
  for (const MixElement& element : mix.elements) total += std::max(0.0, element.weight);
  return total;
}

// A mix without any weight counts as off, since DrawElement would have nothing to return.
bool IsOn(const Game& game, int mix) {
  return mix >= 0 && game.mixes[mix].delay == 0 && TotalWeight(*game.mixes[mix].mix) > 0;
}

int FirstMixOn(const Game& game, Names names) {
  for (Name name : names) {
    const int mix = FindMix(game, name);
    if (IsOn(game, mix)) return mix;
  }
  return -1;
}

// Takes weights off a random point until it falls below 0. With weights 2, 0, 3 and a fraction of
// 0.5, left goes 2.5, 0.5, -2.5, and the third is drawn. Should rounding keep it from falling
// below 0, the last element with a weight is taken.
const MixElement& DrawElement(Game& game, const Mix& mix) {
  double left = game.random.Fraction() * TotalWeight(mix);
  const MixElement* drawn = nullptr;
  for (const MixElement& element : mix.elements) {
    if (element.weight <= 0) continue;
    drawn = &element;
    left -= element.weight;
    if (left < 0) break;
  }
  return *drawn;
}

void Fire(Game& game, int mix, int index) {
  const MixEvent& event = game.mixes[mix].mix->events[index];
  EventState* states = &game.mixEvents[game.mixes[mix].firstEvent];
  if (event.newDelay) {
    // Without a target the mix sets its own delay; a target that isn't in the game is ignored.
    const int target = event.targetMix ? FindMix(game, event.targetMix) : mix;
    if (target >= 0) game.mixes[target].delay = *event.newDelay;
  }
  // A rearming event gets a mark instead of a cooldown. LookAtEvent takes the mark off once the
  // condition no longer holds, so it fires once for each time the condition comes true.
  if (event.rearms) {
    states[index].fired = true;
  } else if (event.cooldown) {
    states[index].cooldown = *event.cooldown;
  }
  const size_t count = std::min(event.setCooldowns.size(), game.mixes[mix].mix->events.size());
  // Written after the event's own cooldown, and so overrides it.
  for (size_t i = 0; i < count; ++i) states[i].cooldown = event.setCooldowns[i];
  if (event.incrementGoal) ++game.eventsCounted;
  game.waitingPatterns.insert(game.waitingPatterns.end(), event.patterns.begin(), event.patterns.end());
}

// Counts a piece that the mix gave, and looks at the events that wait for it.
void NoteEmitted(Game& game, int index) {
  MixState& state = game.mixes[index];
  const std::vector<MixEvent>& events = state.mix->events;
  ++state.emitted;
  bool reset = false;
  for (size_t i = 0; i < events.size(); ++i) {
    const MixEvent& event = events[i];
    if (event.eventType != EventType::EmitCount || !event.count) continue;
    const EventState& eventState = game.mixEvents[state.firstEvent + i];
    if (eventState.cooldown != 0 || eventState.fired || state.emitted < *event.count) continue;
    Fire(game, index, static_cast<int>(i));
    reset |= event.reset;
  }
  // Only now, so that all events of the mix are compared with the same count.
  if (reset) state.emitted = 0;
}

Piece DrawFromMix(Game& game, int mix) {
  if (mix < 0) return {};
  const Piece piece = MakePiece(game, DrawElement(game, *game.mixes[mix].mix));
  NoteEmitted(game, mix);
  return piece;
}

bool IsDose(const Mix& mix) {
  return std::ranges::find(mix.events, EventType::EmitCount, &MixEvent::eventType) != mix.events.end();
}

// An event that queues patterns, counts for the goal or starts cooldowns is held back from the
// Early pass.
bool OnlySwitchesByPopulation(const MixEvent& event) {
  return event.eventType == EventType::Population && event.newDelay && event.patterns.IsEmpty() &&
         !event.incrementGoal && !event.rearms && event.cooldown.value_or(0) == 0 && event.setCooldowns.empty();
}

// Spins and moves each wear off the cooldowns of their own events only.
bool WearsOff(const MixEvent& event, EventPass pass) {
  return pass == (event.eventType == EventType::GetGem ? EventPass::Move : EventPass::Spin);
}

// Tricks collect pieces as moves do.
bool LooksAtCollected(EventPass pass) { return pass == EventPass::Move || pass == EventPass::Trick; }

bool Compare(int population, Comparator comparator, int count) {
  switch (comparator) {
    case Comparator::Equals:
      return population == count;
    case Comparator::Less:
      return population < count;
    case Comparator::Greater:
      return population > count;
  }
  return false;
}

bool Holds(const Game& game, const MixEvent& event, const EventState& state, EventPass pass) {
  switch (event.eventType) {
    case EventType::EmitCount:
      return false;  // looked at when the piece is given
    case EventType::Population:
      return event.count && Compare(CountPieces(game, event.gemType), event.comparator, *event.count);
    case EventType::GetGem:
      return state.gotGem && LooksAtCollected(pass);
    case EventType::Spin:
      return pass == EventPass::Spin;
  }
  return false;
}

void LookAtEvent(Game& game, int mix, int index, EventPass pass) {
  const MixEvent& event = game.mixes[mix].mix->events[index];
  EventState& state = game.mixEvents[game.mixes[mix].firstEvent + index];
  if (pass == EventPass::Early && !OnlySwitchesByPopulation(event)) return;
  // A cooldown of 1 drops to 0 here, but the event is not looked at before a later pass. A
  // negative one never wears off by itself.
  if (state.cooldown != 0) {
    if (state.cooldown > 0 && WearsOff(event, pass)) --state.cooldown;
    return;
  }
  if (!Holds(game, event, state, pass)) {
    state.fired = false;
  } else if (!state.fired) {
    Fire(game, mix, index);
    if (event.reset) game.mixes[mix].emitted = 0;
  }
}

}  // namespace

// The states point at the definition's own mixes, which must therefore outlive them.
void SetUpMixes(Game& game) {
  const Definition& level = *game.definition;
  game.mixes = {StartMix(game, level.boardMix), StartMix(game, level.reelMix), StartMix(game, level.breakMix)};
  for (const Mix& mix : level.mixes) game.mixes.push_back(StartMix(game, mix));
}

void ReplaceMixes(Game& game, const EndGameChanges& endGame) {
  for (const Mix& mix : endGame.mixes) {
    // The new mix's event states go to the end of the list and the old ones stay, so that
    // firstEvent of the other mixes remains right.
    if (const int index = FindMix(game, mix.name); index >= 0) game.mixes[index] = StartMix(game, mix);
  }
  if (endGame.boardMix) game.mixes[kBoardMix] = StartMix(game, *endGame.boardMix);
}

// Drops the lowest bit skip times, then keeps the lowest one left: 0b1011 with a skip of 1 becomes
// 0b1010, then 0b0010. A mask of no colour or one comes back without using a random number.
Colors OneColorOf(Game& game, Colors mask) {
  const int count = std::popcount(mask);
  if (count < 2) return mask;
  for (int skip = game.random.Below(count); skip > 0; --skip) mask &= mask - 1;
  return mask & -mask;
}

Piece MakePiece(Game& game, const MixElement& element) {
  Piece piece = element.piece;
  piece.id = ++game.lastId;
  piece.iced = piece.spreadSpecials != 0;
  if (element.anyOneMatchFlag) piece.matchFlags = OneColorOf(game, piece.matchFlags);
  return piece;
}

Piece DrawFrom(Game& game, Names mixes) { return DrawFromMix(game, FirstMixOn(game, mixes)); }

Piece DrawSuccessor(Game& game, const Piece& gone) {
  // The piece's own mixes decide even when none of them is on: nothing comes then, and the break
  // mix isn't asked.
  if (!gone.spawnTypes.IsEmpty()) return DrawFrom(game, gone.spawnTypes);
  if (gone.isGemSpawner && IsOn(game, kBreakMix)) return DrawFromMix(game, kBreakMix);
  return {};
}

// A mix that measures a dose is served alone; all others that are on share one draw by weight.
Piece DrawFromMaker(Game& game, const Piece& maker) {
  double total = 0;
  int drawn = -1;
  for (Name name : maker.spawnBelowTypes) {
    const int mix = FindMix(game, name);
    if (!IsOn(game, mix)) continue;
    // Ends the search even if another mix was already drawn.
    if (IsDose(*game.mixes[mix].mix)) return DrawFromMix(game, mix);
    const double weight = TotalWeight(*game.mixes[mix].mix);
    total += weight;
    // Each mix takes over with its share of the total so far: after weight 1, a mix of weight 3
    // does so when the fraction is below 3/4. One pass is enough, without a list.
    if (game.random.Fraction() * total < weight) drawn = mix;
  }
  return DrawFromMix(game, drawn);
}

Piece DrawBoardGem(Game& game) {
  const int mix = FirstMixOn(game, game.definition->boardMixes);
  if (mix >= 0) return DrawFromMix(game, mix);
  // The board mix is only the fallback when no mix of the level's list is on.
  return DrawFromMix(game, IsOn(game, kBoardMix) ? kBoardMix : -1);
}

Piece DrawSlotGem(Game& game, bool& shuffle) {
  const int mix = FirstMixOn(game, game.definition->reelMixes);
  shuffle = mix < 0 || game.mixes[mix].mix->shuffle;
  return DrawFromMix(game, mix);
}

const Mix* SlotMix(const Game& game) {
  const int mix = FirstMixOn(game, game.definition->reelMixes);
  return mix < 0 ? nullptr : game.mixes[mix].mix;
}

// With an empty filter only a hit that leaves no piece counts, since every piece fits.
bool WasCollected(const Filters& filters, const Piece& before, const Piece& after) {
  return Fits(filters, before) && (!after || !Fits(filters, after));
}

void NoteHit(Game& game, const Piece& before, const Piece& after) {
  const Goal& goal = game.definition->goal;
  if (goal.kind == GoalKind::GetGem && WasCollected(goal.filter, before, after)) ++game.collected;
  for (const MixState& state : game.mixes) {
    for (size_t i = 0; i < state.mix->events.size(); ++i) {
      const MixEvent& event = state.mix->events[i];
      if (event.eventType != EventType::GetGem) continue;
      if (WasCollected(event.gemType, before, after)) {
        game.mixEvents[state.firstEvent + i].gotGem = true;
      }
    }
  }
}

void RunMixEvents(Game& game, EventPass pass) {
  for (size_t mix = 0; mix < game.mixes.size(); ++mix) {
    for (size_t event = 0; event < game.mixes[mix].mix->events.size(); ++event) {
      LookAtEvent(game, static_cast<int>(mix), static_cast<int>(event), pass);
    }
  }
  // Cleared after all mixes had their look, as one hit can serve several events. Marks of events
  // that are still cooling down go too.
  if (LooksAtCollected(pass)) {
    for (EventState& state : game.mixEvents) state.gotGem = false;
  }
}

// Negative delays are left alone, so such a mix stays off until its delay is set anew.
void CountDownDelays(Game& game) {
  for (MixState& state : game.mixes) {
    if (state.delay > 0) --state.delay;
  }
}

}  // namespace board
