/*
 * Looks for faults in level data and logs them without changing the level or the game. One pass
 * follows the names that mixes, patterns and placed pieces refer to, down to the pieces inside
 * them; the other looks at the first board. Both report through one helper that words the message.
 */
#include "Host/Board/Faults.h"

#include <algorithm>
#include <string>

#include "Host/Board/Goals.h"
#include "Host/Board/Survey.h"
#include "Host/Core/Log.h"

namespace board {
namespace {

// The lack has to read on after "has", without a full stop.
void LogLack(const Definition& level, const std::string& lack) {
  LogFault("Level " + level.name + " has " + lack + ".");
}

void CheckMixNames(const Definition& level, Names names) {
  for (Name name : names) {
    // The reel mix is accepted by its own name, apart from those that FindMix knows. An empty name
    // means that none is given.
    if (name && name != level.reelMix.name && !level.FindMix(name)) LogLack(level, "no mix \"" + name.Text() + "\"");
  }
}

void CheckEntryNames(const Definition& level, Names names) {
  for (Name name : names) {
    if (name && !FindEntry(level.namedPatterns, name)) LogLack(level, "no named pattern \"" + name.Text() + "\"");
  }
}

void CheckPiece(const Definition& level, const Piece& piece) {
  CheckMixNames(level, piece.spawnTypes);
  CheckMixNames(level, piece.spawnBelowTypes);
  CheckEntryNames(level, piece.matchPatterns);
}

void CheckEntry(const Definition& level, const PatternEntry& entry) {
  // An entry holds only the fields that it changes. Set on a blank piece, they can be checked like
  // those of a whole piece.
  Piece changed;
  SetFields(changed, entry.piece);
  CheckPiece(level, changed);
  CheckMixNames(level, entry.replacePieces);
}

void CheckMix(const Definition& level, const Mix& mix) {
  for (const MixElement& element : mix.elements) CheckPiece(level, element.piece);
  for (const MixEvent& event : mix.events) {
    CheckEntryNames(level, event.patterns);
    CheckMixNames(level, {event.targetMix});
  }
}

// Whether a totem is right, or can be turned until it is.
bool CanComeRight(const Definition& level, const Piece& totem, const Filters& right) {
  constexpr int kStages = 4;
  const Piece* stage = &totem;
  // Tries the totem as it lies and after one to four turns, where a turn leads to the first piece
  // of the first mix in its spawnTypes. The bound ends the search when the stages go round in a
  // ring.
  for (int turns = 0; turns <= kStages; ++turns) {
    if (Fits(right, *stage)) return true;
    const Mix* next = stage->spawnTypes.IsEmpty() ? nullptr : level.FindMix(*stage->spawnTypes.begin());
    if (!next || next->elements.empty()) return false;
    stage = &next->elements[0].piece;
  }
  return false;
}

// A group without any piece is laid later.
void CheckGroup(const Game& game, const Mix& driver, const MixEvent& solved) {
  const Definition& level = *game.definition;
  const int pieces =
      PiecesWhere(game, [&](const Piece& piece) { return CanComeRight(level, piece, solved.gemType); }).Count();
  // With a count of 4, three fitting pieces are logged, while four or more are in order. The count
  // must be set, which the caller has tested.
  if (pieces == 0 || pieces >= *solved.count) return;
  LogLack(level, "only " + std::to_string(pieces) + " of the " + std::to_string(*solved.count) + " pieces that \"" +
                     driver.name.Text() + "\" waits for");
}

}  // namespace

void LogUnknownNames(const Definition& level) {
  CheckMixNames(level, level.boardMixes);
  CheckMixNames(level, level.reelMixes);
  for (const Mix* mix : {&level.boardMix, &level.reelMix, &level.breakMix}) CheckMix(level, *mix);
  for (const Mix& mix : level.mixes) CheckMix(level, mix);
  for (const PatternEntry& entry : level.initialPatterns) CheckEntry(level, entry);
  for (const PatternEntry& entry : level.namedPatterns) CheckEntry(level, entry);
  for (const Placement& placement : level.placements) CheckPiece(level, placement.element.piece);
}

// Meant for a board at rest that has its handed pieces, since both checks count what lies there.
void LogFaultsOfFirstBoard(const Game& game) {
  const Definition& level = *game.definition;
  if (level.goal.IsToClear() && GoalLeft(game) == 0) LogLack(level, "nothing to clear at its start");
  for (const Mix& mix : level.mixes) {
    for (const MixEvent& event : mix.events) {
      if (event.rearms && event.count) CheckGroup(game, mix, event);
    }
  }
}

}  // namespace board
