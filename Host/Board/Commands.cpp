/*
 * Carries out the player's commands on a game: a play, a spin, a continue and the ways to end it.
 * Each tests the phase first, so that a refusal comes before any change. A play takes the gem out
 * of its slot and lets it steal or match, then the board settles; unless the goal test ends the
 * move there, the board has its turn, delays count down and the plays left are checked. CanGoOn
 * and IsContinueOfUse run the same commands on a Game passed by value.
 */
#include "Host/Board/Commands.h"

#include <algorithm>

#include "Host/Board/Chain.h"
#include "Host/Board/Falling.h"
#include "Host/Board/Goals.h"
#include "Host/Board/Groups.h"
#include "Host/Board/Mixes.h"
#include "Host/Board/Plays.h"
#include "Host/Board/Spins.h"
#include "Host/Board/Survey.h"
#include "Host/Board/Turn.h"

namespace board {
namespace {

// A boomerang brings the piece back to its own slot. Nothing is hit.
void StealPiece(Game& game, const Piece& boomerang, Cell cell) {
  const Piece stolen = std::exchange(game.pieces[cell], Piece());
  game.slots[cell.x] = stolen;
  ++game.dealt;
  if (!game.events) return;
  Tell(game, Covered{boomerang, stolen, cell});
  Match match{.kind = Reason::StealPiece, .start = cell, .slotsPlayed = game.played, .multiplier = game.multiplier};
  // Coverage is the same before and after, since a steal doesn't count as a match on the cell.
  match.pieces.push_back({.cell = cell,
                          .piece = boomerang,
                          .hits = {{1, match.kind, cell}},
                          .coverageBefore = game.coverage[cell],
                          .coverage = game.coverage[cell]});
  Tell(game, std::move(match));
  Tell(game, SlotChanged{cell.x, stolen});
}

// The slot gem takes the place of what it covers. A gift or lock hands over what it holds, and
// counts only for what is not handed over; any other piece counts as if it was hit.
void Cover(Game& game, Piece& gem, const Piece& covered, Colors matched) {
  const bool handsOver = covered.Is(TransferOnCover);
  // A gift or lock passes on its splashes whatever its colour, another piece only if it shares a
  // colour with the match.
  if (handsOver || (covered.matchFlags & matched)) gem.specials |= covered.specials & kSplashes;
  if (handsOver) {
    if (!covered.spawnTypes.IsEmpty()) gem.spawnTypes = covered.spawnTypes;
    if (!covered.matchPatterns.IsEmpty()) gem.matchPatterns = covered.matchPatterns;
    if (covered.icon) gem.icon = covered.icon;
  }
  NoteHit(game, covered, handsOver ? gem : Piece());
}

// The gem that a big match leaves, or none.
Piece GemMadeBy(Game& game, const Piece& gem, const Group& group) {
  constexpr int kColorsForSuperWild = 3;
  // Tested before the size, so a wild that joins three colours makes a super wild even in a group
  // below burstSize.
  if (gem.matchFlags == kWild && std::popcount(group.joined) >= kColorsForSuperWild) {
    return MakePiece(game, {.piece = {.matchFlags = kWild, .specials = ClearKeyColorOnMatch}});
  }
  if (group.size < game.burstSize) return {};
  int left = kMostColumns;
  int right = 0;
  for (Cell cell : group.largest) {
    left = std::min(left, cell.x);
    right = std::max(right, cell.x);
  }
  const int width = right - left + 1;
  // Relies on Cells running row by row, so that the first and last cell give the rows. A group
  // four columns wide and two rows high leaves a VerticalSplash; equal sides leave an AreaSplash.
  const int height = group.largest.Last().y - group.largest.First().y + 1;
  const Specials burst = height > width ? HorizontalSplash : width > height ? VerticalSplash : AreaSplash;
  return MakePiece(game, {.piece = {.matchFlags = group.color, .specials = burst}});
}

void PlayMatch(Game& game, const Group& group, Piece gem, Cell cell) {
  // Taken before anything is hit, and without the group's own cells, so that HitMatch and HitOnce
  // don't both strike one of them. The exchange uses the mega match up.
  const Cells others =
      std::exchange(game.nextMatchIsMega, false) ? PiecesOfColor(game, group.color) & ~group.cells : Cells();
  Piece covered = game.pieces[cell];
  Tell(game, Covered{gem, covered, cell});
  Chain chain(game, Reason::Core, cell, group.color);
  if (covered.Is(TransferOnCover) && covered.extraHits > 0) {
    // While it has extra hits it keeps what it holds: it comes back with one fewer, and the gem
    // gets nothing from it.
    const Piece before = covered;
    --covered.extraHits;
    chain.BringBack(covered, cell);
    NoteHit(game, before, covered);
  } else {
    Cover(game, gem, covered, group.joined | group.color);
  }
  game.pieces[cell] = gem;
  chain.HitMatch(group.cells);
  for (Cell other : others) chain.HitOnce(other);
  chain.MakeGem(GemMadeBy(game, gem, group), group.cells);
  chain.Resolve();
}

void DoPlay(Game& game, Cell cell) {
  if (game.phase != Phase::Playing) return Tell(game, Refused{Refusal::NotNow, cell});
  const Matcher matcher(game);
  if (const auto why = WhyNotPlay(game, matcher, cell)) return Tell(game, Refused{*why, cell});
  BeginMove(game);
  ++game.played;
  // Emptied before StealPiece, which puts the stolen piece into this same slot.
  const Piece gem = std::exchange(game.slots[cell.x], Piece());
  if (gem.Is(StealOnCover)) {
    StealPiece(game, gem, cell);
  } else {
    PlayMatch(game, matcher.Join(gem, cell), gem, cell);
  }
  SettleAndRunEvents(game, EventPass::Move);
  if (TestGoal(game)) return;
  TakeBoardTurn(game);
  CountDownDelays(game);
  CheckPlays(game);
}

}  // namespace

Events Play(Game& game, Cell cell) {
  return Told(game, [&] { DoPlay(game, cell); });
}

void TryPlay(Game& game, Cell cell) {
  game.events = nullptr;
  DoPlay(game, cell);
}

Events Spin(Game& game) {
  return Told(game, [&] {
    if (game.phase != Phase::Playing || !HasSpinLeft(game)) {
      Tell(game, Refused{Refusal::NotNow});
    } else if (PlayableSlots(game) > 0) {
      Tell(game, Refused{Refusal::PlayLeft});
    } else {
      TakeSpin(game, SpinKind::Paid);
      CheckPlays(game);
    }
  });
}

Events Continue(Game& game) {
  return Told(game, [&] {
    if (game.phase != Phase::OutOfSpins) return Tell(game, Refused{Refusal::NotNow});
    game.spinsLeft += kSpinsOfContinue;
    Tell(game, SpinsChanged{game.spinsLeft});
    ExtendCountdowns(game, kSpinsOfContinue);
    CheckPlays(game);
  });
}

// Spins on the copy until a play turns up, the spins run out or the phase changes. A count of
// kEndlessSpins is below 0 and skips the loop, so the last line alone decides.
bool CanGoOn(Game copy) {
  while (copy.phase == Phase::Playing && copy.spinsLeft > 0 && PlayableSlots(copy) == 0) Spin(copy);
  return copy.won || (copy.phase == Phase::Playing && (HasSpinLeft(copy) || PlayableSlots(copy) > 0));
}

bool IsContinueOfUse(Game copy) {
  Continue(copy);
  return CanGoOn(std::move(copy));
}

Events ForgoSpins(Game& game) {
  return Told(game, [&] {
    if (game.phase != Phase::Playing) return Tell(game, Refused{Refusal::NotNow});
    RunOutOfSpins(game);
  });
}

Events CallTime(Game& game) {
  return Told(game, [&] {
    if (game.phase == Phase::Over) return Tell(game, Refused{Refusal::NotNow});
    // The score gets its chance first; Finish ends the game without asking for it.
    if (!WinByScore(game)) EnterPhase(game, Phase::Over);
  });
}

Events Finish(Game& game) {
  return Told(game, [&] {
    if (game.phase == Phase::Over) return Tell(game, Refused{Refusal::NotNow});
    EnterPhase(game, Phase::Over);
  });
}

}  // namespace board
