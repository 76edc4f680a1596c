/*
 * Picks the key of a help bubble and the view that it points at, from what the game holds and what
 * the board shows; it changes neither. The Introduce methods and ExplainRefusal go through
 * ShowBubbleOnce, whose true result is taken to mean that the bubble came up. ExplainSlot and
 * ExplainWrongPick end in ShowBubble, so that a tap gets its answer again. Anchors come from
 * CellView, which serves cells and slots alike.
 */
#include "Host/Play/BoardHelp.h"

#include <algorithm>

#include "Host/Board/Commands.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Survey.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Player/FreeTokens.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"

using board::Cell;
using board::kSlotRow;
using board::Piece;
using board::Trick;

namespace {

// The list must not be empty, as max has nothing to return then. If 12 blue and 9 red pieces are
// counted, a blue cell wins; among equals it is the first.
Cell OfTheMostCommonColor(const board::Game& game, const std::vector<Cell>& cells) {
  return std::ranges::max(
      cells, {}, [&](Cell cell) { return board::PiecesOfColor(game, game.pieces[cell].matchFlags).Count(); });
}

// The key of its bubble among those of the trick.
const char* WrongPick(Trick trick, Cell place, const Piece& piece) {
  const bool isSlot = place.y == kSlotRow;
  // Shifter and MakeWild are settled before the general test for slots, since slots are among
  // their targets and "SlotCell" would be the wrong reason.
  if (trick == Trick::Shifter) return isSlot ? "EmptySlot" : "BoardButton";
  if (trick == Trick::MakeWild) return piece.HasOneColor() ? "GemYouCanPlayOn" : "SingleColorGem";
  if (isSlot || trick == Trick::GemSwipe) return "SlotCell";
  if (trick == Trick::Hammer) return "Unbreakable";
  return piece.HasOneColor() ? "UncoveredGem" : "SingleColorGem";
}

// Compares the whole of matchFlags, so a gem with any other set of flags gets the general key.
const char* KeyOfSlotGem(const Piece& gem) {
  switch (gem.matchFlags) {
    case board::kWild:
      return "SLOT_WILD";
    case board::kDiamond:
      return "SLOT_DIAMOND";
    case board::kKeyGem:
      return "SLOT_KEY";
    default:
      return "SLOT_GEM";
  }
}

}  // namespace

// Shows one bubble at most. They are tried in order of need: how to move, then the wild gem in the
// slot, then the special pieces on the board.
void BoardHelp::IntroduceFeature() const {
  const auto introduce = [](const char* key, const Actor& at) {
    return ShowBubbleOnce("gameIntroduceFeature", key, at);
  };
  const std::optional<Cell> best = board::BestMove(game_);
  if (!best) {
    introduce(game_.spinsTaken == 0 ? "spinButton" : "spinButtonAgain", {});
    return;
  }
  if (introduce("firstCell", board_.CellView(*best))) return;
  // The slot that counts is the one in the column of the best move, since its gem is what would be
  // played there.
  if (game_.slots[best->x].matchFlags == board::kWild && introduce("wildPiece", board_.CellView(*best))) return;
  constexpr std::pair<const char*, bool (*)(const Piece&)> kPieces[] = {
      {"diamond", [](const Piece& piece) { return piece.matchFlags == board::kDiamond; }},
      {"superWild", [](const Piece& piece) { return piece.IsSuperWild(); }},
      {"key", [](const Piece& piece) { return piece.matchFlags == board::kKeyGem; }},
  };
  for (const auto& [key, isSo] : kPieces) {
    const board::Cells cells = board::PiecesWhere(game_, isSo);
    // A bubble that has been told already gives false, and the loop goes on to the next kind.
    if (!cells.IsEmpty() && introduce(key, board_.CellView(cells.First()))) return;
  }
}

void BoardHelp::IntroduceContinueToken() const {
  // The bubble is told once, so it isn't spent on a player without a token or in a game that a
  // continue can't help.
  if (ThePlayer().Owned("ContinueToken") == 0 || !board::IsContinueOfUse(game_)) return;
  ShowBubbleOnce("ContinueToken", IsFirstTokenUnused() ? "NoTokens" : "HasTokens");
}

void BoardHelp::IntroduceTrick(Trick trick) const {
  const auto introduce = [&](const char* key, Cell at, const Value& argument = {}) {
    ShowBubbleOnce("IntroduceTrick", key, board_.CellView(at), argument);
  };
  std::vector<Cell> targets = board::Targets(game_, trick);
  // The book may lag behind the game, and a bubble should point at a piece that is in the picture.
  // The order is kept, so a slot, if there is one, is still last.
  std::erase_if(targets, [&](Cell place) { return !board_.EntryAt(place); });
  if (targets.empty()) return;
  const Cell last = targets.back();  // the slots come behind the board
  if (trick == Trick::Hammer) introduce("Hammer", last);
  if (trick == Trick::Shifter) introduce("Shifter", last);
  if (trick == Trick::GemSwipe) introduce("GemSwipe", last);
  if (trick == Trick::MakeWild) introduce(last.y == kSlotRow ? "MakeWild_Reels" : "MakeWild_Board", last);
  if (trick != Trick::SuperMatch) return;
  // Points at the color that would bring the most, not at the last target, and names that color in
  // the bubble.
  const Cell common = OfTheMostCommonColor(game_, targets);
  introduce("SuperMatch", common, Translated(ColorNameOf(game_.pieces[common])));
}

void BoardHelp::IntroduceSecondSlot(Cell first) const {
  // The slot picked first is still among the targets and is passed over: with slots 0 and 2 to
  // choose from and 0 picked, the bubble points at 2.
  for (const Cell slot : board::Targets(game_, Trick::Shifter)) {
    if (slot != first && ShowBubbleOnce("IntroduceTrick", "ShifterEnd", board_.CellView(slot))) return;
  }
}

void BoardHelp::ExplainRefusal(const board::Refused& refused) const {
  const auto explain = [&](const char* key) { ShowBubbleOnce("cellBubbles", key, board_.CellView(refused.cell)); };
  // The cell must be a present one before it is used to look up a piece.
  if (!game_.present.Has(refused.cell) || refused.reason == board::Refusal::SpinNeeded) return;
  const Piece& piece = game_.pieces[refused.cell];
  // The order matters: without a slot gem no piece could be covered, so that is explained before
  // anything about the piece. A burst under a coat gets no bubble from here.
  if (!game_.slots[refused.cell.x]) explain(game_.hasSlot[refused.cell.x] ? "SLOT_EMPTY" : "SLOT_MISSING");
  else if (piece.IsSuperWild()) explain("CELL_SUPERWILD");
  else if (piece.Is(board::kBursts) && !piece.HasCoat()) explain(piece.Falls() ? "CELL_SPLASH" : "CELL_LASER");
}

void BoardHelp::ExplainSlot(int column) const {
  const Piece& gem = game_.slots[column];
  const Actor slot = board_.CellView({column, kSlotRow});
  if (!gem) return ShowBubble("reelBubbles", "SLOT_EMPTY", slot);
  if (gem.Is(board::StealOnCover)) return ShowBubble("reelBubbles", "SLOT_BOOMERANG", slot);
  // The first tap on an ordinary gem brings the general advice, and later ones tell of the gem
  // itself. Empty slots and gems with StealOnCover are answered before this, so they don't use the
  // advice up.
  if (ShowBubbleOnce("reelBubbles", "dontHaveToTap", slot)) return;
  ShowBubble("reelBubbles", KeyOfSlotGem(gem), slot);
}

void BoardHelp::ExplainWrongPick(Trick trick, const std::string& name, Cell place) const {
  const BoardView::Entry* const entry = board_.EntryAt(place);
  // Judged by the piece in the book, which is the one the player sees. A place without one is
  // treated as an empty piece, so a bubble comes all the same.
  ShowBubble(name, WrongPick(trick, place, entry ? entry->piece : Piece()));
}
