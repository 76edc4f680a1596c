// The system's events in the order and number in which a window gets them.

#include "Host/Window/WindowInput.h"

#include "Host/Graphics/Canvas.h"
#include "Host/Widgets/ButtonObject.h"
#include "Tests/Widgets/ScreenTest.h"

class WindowInputTest : public ScreenTest {
 protected:
  // SDL gives this device number to mouse events that it makes from touches, so one pair of
  // helpers can play both mouse and finger.
  static constexpr Uint32 kMouse = 0, kFinger = SDL_TOUCH_MOUSEID;

  Actor AddButton(const Value& properties) {
    properties.Set("resource", "Button");
    properties.Set("image", "Button.png");
    properties.Set("size", Point{100, 40});
    properties.Set("OnButtonClick", MakeFunction([this](Actor, Value) { return ++clicks > 0; }));
    return Add("button", properties);
  }

  static int FrameOf(const Actor& button) { return button["frame"].Integer(); }

  // The key event comes before the text event, as from a real keyboard. An empty text sends no
  // second event, as for keys that type nothing.
  void Type(SDL_Keycode key, const char* text, bool repeat = false) const {
    SendInput({.key = {.type = SDL_KEYDOWN, .repeat = repeat, .keysym = {.sym = key}}}, *canvas);
    SDL_Event typed{.text = {.type = SDL_TEXTINPUT}};
    SDL_strlcpy(typed.text.text, text, sizeof typed.text.text);
    if (*text) SendInput(typed, *canvas);
  }

  void Press(Uint32 device, int x, int y) const {
    // The motion comes first, so the pointer is already over the button when it goes down.
    SendInput({.motion = {.type = SDL_MOUSEMOTION, .which = device, .x = x, .y = y}}, *canvas);
    SendInput(
        {.button = {.type = SDL_MOUSEBUTTONDOWN, .which = device, .button = SDL_BUTTON_LEFT, .x = x, .y = y}}, *canvas);
  }

  void Release(Uint32 device, int x, int y) const {
    SendInput(
        {.button = {.type = SDL_MOUSEBUTTONUP, .which = device, .button = SDL_BUTTON_LEFT, .x = x, .y = y}}, *canvas);
  }

  void Tell(Uint8 change) const { SendInput({.window = {.type = SDL_WINDOWEVENT, .event = change}}, *canvas); }

  // The scale is 2, so places in the window are twice those on the screen: a press at 190, 70
  // lands at 95, 35, just inside a button of 100 by 40.
  const std::unique_ptr<Canvas> canvas = Canvas::InMemory(ScreenSize(), 2);
  int clicks = 0;
};

TEST_F(WindowInputTest, AKeyClicksOnceHoweverLongItIsHeld) {
  const struct {
    Value button;
    SDL_Keycode key;
    const char* text;
  } cases[] = {
      {Table{{"shortcutKey", "P"}}, SDLK_p, "P"},   {Table{{"shortcutKey", "?"}}, SDLK_SLASH, "?"},
      {Table{{"spaceBar", true}}, SDLK_SPACE, " "}, {Table{{"enterKey", true}}, SDLK_KP_ENTER, ""},
      {Table{{"functionKey", 282}}, SDLK_F1, ""},
  };
  for (const auto& row : cases) {
    const Actor button = AddButton(row.button);
    // One first press is followed by two repeats, as when a key is held, and only the first may
    // click.
    for (const bool repeat : {false, true, true}) Type(row.key, row.text, repeat);
    // The exchange also sets the count back to zero for the next row.
    EXPECT_EQ(std::exchange(clicks, 0), 1) << SDL_GetKeyName(row.key);
    button.Destroy();
  }
}

TEST_F(WindowInputTest, TheShortcutThatShowsATextBoxIsNotTypedIntoIt) {
  const Actor box = Add("box", Table{{"resource", "TextBox"}, {"visible", false}, {"limit", 4}});
  Add("rename", Table{{"resource", "ChangeNameButton"}, {"OnButtonClick", [&](Actor, Value) { box.visible = true; }}});
  // The key shows the box, and the text of the same keystroke comes right after it, when the box
  // is already visible. That r must be dropped, while the R of the next keystroke counts.
  Type(SDLK_r, "r");
  Type(SDLK_r, "R");
  Type(SDLK_SPACE, " ");
  Type(SDLK_UNKNOWN, "山田太郎");  // from an input method
  // R, the space and two characters fill the limit of 4, so the rest of the name is cut off.
  EXPECT_EQ(std::string(box.text), "R 山田");
}

TEST_F(WindowInputTest, OnlyAMouseThatRestsOnAButtonHighlightsIt) {
  const Actor button = AddButton(Table{});
  for (const Uint32 device : {kFinger, kMouse}) {
    Press(device, 190, 70);
    EXPECT_EQ(FrameOf(button), DefaultButtonFrame_Pressed);
    Release(device, 190, 70);
    // After the release the mouse is still over the button, but a lifted finger is nowhere and
    // must leave no highlight.
    EXPECT_EQ(FrameOf(button), device == kMouse ? DefaultButtonFrame_Highlighted : DefaultButtonFrame_Active);
  }
  EXPECT_EQ(clicks, 2);
  Tell(SDL_WINDOWEVENT_LEAVE);
  EXPECT_EQ(FrameOf(button), DefaultButtonFrame_Active);
}

TEST_F(WindowInputTest, APressComesToNothingWhenTheFocusGoesOrItIsBesideTheScreen) {
  // The button reaches from -50 to 50, so half of it lies beside the screen. The press at -10
  // would hit that half.
  const Actor button = AddButton(Table{{"position", {-50, 0}}});
  Press(kMouse, 10, 10);
  Tell(SDL_WINDOWEVENT_FOCUS_LOST);
  EXPECT_NE(FrameOf(button), DefaultButtonFrame_Pressed);
  // The press was given up when the focus went, so this release must not click.
  Release(kMouse, 10, 10);
  Press(kMouse, -10, 10);
  Release(kMouse, -10, 10);
  EXPECT_EQ(clicks, 0);
}

TEST_F(WindowInputTest, TheWheelScrollsAsInOtherPrograms) {
  const Actor area = Add("area", Table{{"resource", "ScrollableArea"},
                                       {"DisplayDimensions", {100, 100}},
                                       {"scrollableBackground", Table{{"resource", "Actor"}, {"size", {999, 999}}}}});
  SendInput({.motion = {.type = SDL_MOUSEMOTION, .x = 50, .y = 50}}, *canvas);
  SendInput({.wheel = {.type = SDL_MOUSEWHEEL, .preciseX = 1, .preciseY = -1}}, *canvas);  // right, and towards him
  const Point scrolled = As<Point>(area["scrollPosition"]);
  // Scroll positions fall as the content moves left and up, so both right and down give negative
  // numbers.
  EXPECT_LT(scrolled.x, 0);
  EXPECT_LT(scrolled.y, 0);
}
