/*
 * Turns SDL's events of mouse, finger, wheel, keys and text into the game's input. Positions pass
 * through the canvas from the window's units to the screen's points, and the latest one is kept
 * for later events. The other way round, the place of the text box in focus goes back to the
 * window's units, for the input method.
 */
#include "Host/Window/WindowInput.h"

#include "Host/Graphics/Canvas.h"
#include "Host/Widgets/Input.h"
#include "Host/Widgets/TextBoxObject.h"

namespace {

Point pointerAt;  // for the events that don't tell

KeyEvent KeyOf(const SDL_KeyboardEvent& event) {
  // The name follows the key's symbol in the current layout, not its place on the keyboard.
  KeyEvent key = KeyNamed(SDL_GetKeyName(event.keysym.sym));
  key.alt = event.keysym.mod & KMOD_ALT;
  key.repeat = event.repeat;
  return key;
}

// The first finger comes as a mouse, which moves to its place before it presses. But a finger never hovers.
void SendMotion(const SDL_MouseMotionEvent& event, const Canvas& canvas) {
  pointerAt = canvas.ToPoints(event.x, event.y);
  // The place above is noted even when a finger's move without a press goes no further.
  if (event.which != SDL_TOUCH_MOUSEID || event.state != 0) SendPointer({PointerEvent::Move, pointerAt, {}});
}

void SendButton(const SDL_MouseButtonEvent& event, const Canvas& canvas) {
  if (event.button != SDL_BUTTON_LEFT) return;
  pointerAt = canvas.ToPoints(event.x, event.y);
  SendPointer({event.type == SDL_MOUSEBUTTONUP ? PointerEvent::Up : PointerEvent::Down, pointerAt, {}});
}

}  // namespace

void SendInput(const SDL_Event& event, const Canvas& canvas) {
  switch (event.type) {
    case SDL_MOUSEMOTION:
      return SendMotion(event.motion, canvas);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      return SendButton(event.button, canvas);
    case SDL_MOUSEWHEEL:  // the content moves against a turn to the right
      return SendPointer({PointerEvent::Wheel, pointerAt, {-event.wheel.preciseX, event.wheel.preciseY}});
    case SDL_KEYDOWN:
      return SendKey(KeyOf(event.key));
    case SDL_TEXTINPUT:
      return SendText(event.text.text);
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_LEAVE) SendPointer({PointerEvent::Leave, pointerAt, {}});
      // Once the focus is gone the release may never arrive, so a press is called off here.
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) SendPointer({PointerEvent::Cancel, pointerAt, {}});
      return;
  }
}

void FollowTextBox(const Canvas& canvas) {
  static SDL_Rect last{};
  const TextBoxObject* const box = TextBoxObject::InFocus();
  // Without a box the last place stands in, so SDL is told nothing.
  const SDL_Rect place = box ? canvas.ToWindow(box->GlobalRect()) : last;
  if (SDL_RectEquals(&place, &last)) return;
  last = place;
  SDL_SetTextInputRect(&place);
}
