/*
 * Turns clicks into a single pending wish and hands it to the script that waits in `Next`. `Click`
 * and `Tap` write `wish_`, a newer wish replacing an older one, and `Next` empties it when it
 * returns. `isAsking_` is true only while `Next` waits.
 */
#include "Host/Play/PlayInput.h"

#include "Host/Screen/DialogObject.h"
#include "Host/Script/Clock.h"

namespace {

std::optional<Wish> WishOf(const Actor& button) {
  static const std::pair<const char*, Wish> kButtons[] = {
      {"SpinButton", {Wish::Spin}},
      {"GemSwipeDraggable", {Wish::SwipeEnd}},
      {"PlayMoreButton", {Wish::Continue}},
      {"EndGameButton", {Wish::EndGame}},
      {"DebugLoseButton", {.kind = Wish::DebugEnd, .stars = 0}},
      {"Win1StarButton", {.kind = Wish::DebugEnd, .stars = 1}},
      {"Win2StarButton", {.kind = Wish::DebugEnd, .stars = 2}},
      {"Win3StarButton", {.kind = Wish::DebugEnd, .stars = 3}},
  };
  if (button["trickName"]) return Wish{.kind = Wish::Trick, .trick = button["trickName"].String()};
  for (const auto& [name, wish] : kButtons) {
    if (button.name == Value(name)) return wish;
  }
  return std::nullopt;
}

}  // namespace

bool PlayInput::Click(const Actor& button) {
  if (button["cellPosition"]) {
    const Point cell = As<Point>(button["cellPosition"]);
    Tap({int(cell.x), button.parent().name == Value("AllSlotsCells") ? board::kSlotRow : int(cell.y)});
    return true;
  }
  const bool givesUpTrick = isTrickArmed && button.name == Value("MenuButton");
  const std::optional<Wish> wish = givesUpTrick ? Wish{Wish::GiveUpTrick} : WishOf(button);
  // Outside of `Next` a button leaves no wish, except for giving up a trick and for the end of a
  // swipe. The answer is true all the same, since the button is the game's.
  if (wish && (isAsking_ || wish->kind == Wish::GiveUpTrick || wish->kind == Wish::SwipeEnd)) wish_ = wish;
  return wish.has_value();
}

// The last tap on a moving board is kept.
void PlayInput::Tap(board::Cell place) {
  // Whatever row was tapped, the gem looked up is the one in the slot of that column.
  const BoardView::Entry* gem = board_.EntryAt({place.x, board::kSlotRow});
  if (gem && !gem->view.visible) gem = nullptr;  // its reel is still turning
  StartScript(board_.CellView(place), "Cell_Touched", {gem ? ColorNameOf(gem->piece) : "White"});
  wish_ = Wish{.kind = Wish::Tap, .place = place, .slotGem = gem ? gem->piece.id : 0, .isEarly = !isAsking_};
}

Wish PlayInput::Next(const std::function<void(int)>& meanwhile) {
  if (guide) guide->OnAsking();
  isAsking_ = true;
  // The condition is tested before the reset, so an early tap survives into the first pass. A wish
  // made during a pause or refused by the guide is dropped by the reset.
  for (int waited = 0; !wish_ || IsGamePaused() || (guide && !guide->Takes(*wish_)); NextTick()) {
    wish_.reset();
    if (IsGamePaused()) continue;
    if (everyTick) everyTick();
    if (meanwhile) meanwhile(waited += TICK_INTERVAL);
  }
  isAsking_ = false;
  return *std::exchange(wish_, std::nullopt);
}
