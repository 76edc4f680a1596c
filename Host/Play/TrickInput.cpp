/*
 * Lets the player aim an armed trick and returns the cells he chose, or nothing when he gave it
 * up. `Aim` hands over to `PickPiece`, `PickSlots` or `Swipe`, which get their wishes through
 * `NextWish`. Cells are checked against `targets_`, which is worked out once in the constructor,
 * so an object serves for one aiming on an unchanged board.
 */
#include "Host/Play/TrickInput.h"

#include <algorithm>
#include <cmath>

#include "Host/Guide/Help.h"
#include "Host/System/Sound.h"

using board::Cell;
using board::Trick;

TrickInput::TrickInput(const Actor& views, const BoardView& board, PlayInput& input, const BoardHelp& help,
                       const board::Game& game, Trick trick, std::string name)
    : views_(views),
      board_(board),
      input_(input),
      help_(help),
      trick_(trick),
      name_(std::move(name)),
      targets_(board::Targets(game, trick)) {}

TrickInput::Picks TrickInput::Aim() {
  // An empty list is not the same as no result: it means that the trick goes ahead and needs no
  // cells.
  if (!NeedsTarget(trick_)) {
    StartScript(views_, trick_ == Trick::MegaMatch ? "MegaMatch" : "SpinNow");
    return std::vector<Cell>();
  }
  const Value chart = new Record;
  for (const Cell cell : targets_) chart.AsRecord().Append(Table{{"spot_x", cell.x}, {"spot_y", cell.y}});
  // While this is set, `PlayInput::Click` takes the menu button for giving up the trick.
  input_.isTrickArmed = true;
  StartScript(views_, "WaitFor" + name_, {chart});
  if (input_.WantsHelp()) help_.IntroduceTrick(trick_);
  const Picks picks = trick_ == Trick::Shifter ? PickSlots() : trick_ == Trick::GemSwipe ? Swipe() : PickPiece();
  input_.isTrickArmed = false;
  return picks;
}

// Its own button gives it up; another trick's doesn't, nor does the small spin button.
Wish TrickInput::NextWish(const std::function<void(int)>& meanwhile) {
  for (;;) {
    const Wish wish = input_.Next(meanwhile);
    const bool isSpin = wish.kind == Wish::Spin;
    if (!isSpin && (wish.kind != Wish::Trick || wish.trick == name_)) return wish;
    ShowBubble(name_, isSpin ? "SpinButton" : "TrickButton");
  }
}

bool TrickInput::IsTarget(Cell place) const { return std::ranges::find(targets_, place) != targets_.end(); }

std::optional<Cell> TrickInput::Pick(const std::function<bool(Cell)>& suits) {
  for (;;) {
    const Wish wish = NextWish();
    // Whatever `NextWish` lets through besides a tap ends the picking, the trick's own button
    // included.
    if (wish.kind != Wish::Tap) return std::nullopt;
    if (IsTarget(wish.place) && (!suits || suits(wish.place))) return wish.place;
    PlaySound("metalbeep.ogg");
    help_.ExplainWrongPick(trick_, name_, wish.place);
  }
}

TrickInput::Picks TrickInput::PickPiece() {
  const std::optional<Cell> place = Pick();
  // Giving up skips this script, and so does `MakeWild`, but the clean-up below runs in each case.
  if (place && trick_ != Trick::MakeWild) AwaitScript(views_, "Perform" + name_, {board_.ViewAt(*place)});
  StartScript(views_, "CleanUp_" + name_);
  return place ? Picks({*place}) : std::nullopt;
}

// First a slot with a gem, then any other. The same one puts its gem back.
TrickInput::Picks TrickInput::PickSlots() {
  std::optional<Cell> from, to;
  Actor gem;
  // Each round starts with the first slot again, and an empty `from` ends the loop with `to` still
  // empty.
  while (!to && (from = Pick([&](Cell slot) { return board_.EntryAt(slot) != nullptr; }))) {
    const Value color = ColorNameOf(board_.EntryAt(*from)->piece);
    gem = board_.ViewAt(*from);
    AwaitScript(board_.CellView(*from), "Cell_ShifterSelect", {color, views_, gem});
    if (input_.WantsHelp()) help_.IntroduceSecondSlot(*from);
    to = Pick();
    if (!to) break;
    if (to != from) continue;
    StartScript(board_.CellView(*from), "Cell_UnShifterSelect", {color, views_, gem});
    // Without this the loop would end with the same slot as source and target.
    to.reset();
  }
  const Actor other = to ? board_.ViewAt(*to) : Actor();
  if (to) AwaitScript(views_, "PerformShifter", {board_.CellView(*from), board_.CellView(*to), other, gem});
  StartScript(views_, "CleanUp_Shifter", {gem, other});
  return to ? Picks({*from, *to}) : std::nullopt;
}

// Cell by cell towards the finger, as far as the trick may go.
void TrickInput::ExtendSwipe(std::vector<Cell>& path, Cell to) const {
  // Goes one cell per round, first along x and then along y: from {2, 1} to a finger at {4, 2} it
  // adds {3, 1}, {4, 1} and {4, 2}. On arrival `next` stays the last cell, which is already in the
  // path, so the same test ends the loop. A cell that is no target stops it too, so the path has
  // no gaps.
  while (path.size() < board::kLongestSwipe) {
    Cell next = path.empty() ? to : path.back();
    if (next.x != to.x) next.x += next.x < to.x ? 1 : -1;
    else if (next.y != to.y) next.y += next.y < to.y ? 1 : -1;
    if (!IsTarget(next) || std::ranges::find(path, next) != path.end()) return;
    path.push_back(next);
    StartScript(board_.CellView(next), "Cell_GemSwipe", {ColorNameOf(board_.EntryAt(next)->piece)});
  }
}

// The handle covers the board until it is taken, and has its middle under the finger from then on.
TrickInput::Picks TrickInput::Swipe() {
  const Rect area = views_["AllBoardCells"].GlobalRect();
  views_["GemSwipeDraggable"] =
      Table{{"resource", "GemSwipeDraggable"}, {"position", area.position}, {"size", area.size}};
  views_["GemSwipeLine"] = Table{{"resource", "GemSwipeLine"}, {"visible", false}};
  const Actor handle = views_["GemSwipeDraggable"], line = views_["GemSwipeLine"];
  std::vector<Cell> path;
  const auto follow = [&](int) {
    // A handle that still lies exactly where it was put hasn't been taken, and its middle says
    // nothing about the finger.
    if (Point(handle.position) == area.position) return;
    const Point finger = handle.center;
    ExtendSwipe(path, board_.CellAt(finger));
    if (path.empty()) return;
    // The line runs from the middle of the first cell to the finger. For a way of (30, 40) it is
    // 50 long, centred (15, 20) short of the finger and turned by about 53 degrees.
    const Point way = finger - board_.CenterOf(path.front());
    line.visible = true;
    line.width = std::hypot(way.x, way.y);
    line.center = finger - way * 0.5;
    line.rotationAngle = Degrees(std::atan2(way.y, way.x) * 180 / M_PI);
  };
  Wish wish = NextWish(follow);
  // A tap is answered with an explanation and the waiting goes on; any other wish ends the swipe.
  for (; wish.kind == Wish::Tap; wish = NextWish(follow)) help_.ExplainWrongPick(trick_, name_, wish.place);
  const bool isReleased = wish.kind == Wish::SwipeEnd;
  // The finger may have moved since the last tick, so the path is brought up to date once more. It
  // has to happen before the handle, whose middle it reads, is destroyed.
  follow(0);
  for (const Actor& widget : {handle, line}) widget.Destroy();
  for (const Cell cell : path) StartScript(board_.CellView(cell), "Cell_UnGemSwipe");
  // Letting go before any cell was reached counts as a miss: a bubble tells so, and the caller
  // gets the same empty result as for giving up.
  const bool isDone = isReleased && !path.empty();
  if (isReleased && !isDone) ShowBubble("IntroduceTrick", "GemSwipeMissed");
  StartScript(views_, isDone ? "PerformGemSwipe" : "CleanUp_GemSwipe");
  return isDone ? Picks(path) : std::nullopt;
}
