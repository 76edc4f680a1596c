// Everything that can be clicked. A click reaches the button's own handler, then its observers,
// until one takes it; then the classes of the actors above, up to the dialog or screen. After all
// of them `buttonClosesDialog` does what it says, unless a class took the click.
//
// A button that is hidden, inactive or in a dialog that leaves takes neither clicks nor keys.
#pragma once

#include "Host/Widgets/CaptionedObject.h"
#include "Host/Widgets/Keys.h"

// The frames of a button's picture, also of icons that follow its state.
constexpr int DefaultButtonFrame_Active = 0;
constexpr int DefaultButtonFrame_Disabled = 1;
constexpr int DefaultButtonFrame_Highlighted = 2;
constexpr int DefaultButtonFrame_Pressed = 3;

class ButtonObject : public CaptionedObject {
 public:
  static const ActorClass kClass;

  ButtonObject() { rolloverable = true; }

  bool useFrames = true;  // false: a plain picture, whose `frame` scripts choose
  Value textRolloverColor;
  Value textDisabledColor;
  Point textRolloverOffset;
  Point clickOffset{1, 1};            // moves the pressed button, when its picture has no frame for that
  bool alwaysUseClickOffset = false;  // also when it has one
  std::string clickSound;
  std::string clickUpSound;
  std::string highlightSound;
  Value shortcutKey;  // a code or a character
  bool useAltShortcutKey = false;
  bool enterKey = false;
  bool escapeKey = false;
  bool spaceBar = false;
  int functionKey = 0;
  bool buttonClosesDialog = false;
  Value keyTipPosition;  // where the tip with its shortcut appears while the pointer rests on it

  void Click();
  bool TakesClicks() const;
  bool Answers(const KeyEvent& event) const;
  int ShownFrame() const;
  void SetFrame(int chosen) { frame = chosen; }

  Value LabelColor(const Value& own) const override;
  bool OnPointer(const PointerEvent& event) override;
  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) override;

 protected:
  virtual void OnClicked() {}  // before anybody hears of the click
  bool IsHeld() const { return isHeld_; }

 private:
  int StateFrame() const;
  bool HasFrame(int frame) const { return useFrames && ImageFrameCount() > frame; }
  void SetPressed(bool pressed);
  void SetHighlighted(bool highlighted);
  void ShowKeyTip(bool show);
  bool TellOfClick();      // true when a handler took it
  bool OfferClickAbove();  // true when a class took it

  bool isHeld_ = false;     // the pointer went down on it
  bool isPressed_ = false;  // and is still over it
  bool isHighlighted_ = false;
};

// Of the buttons below the root that take clicks and fit, the nearest to the root, then the one with the higher
// z-order, then the first. Dialogs below the root are left out.
ButtonObject* FindButton(ActorObject& root, const std::function<bool(ButtonObject&)>& fits);
