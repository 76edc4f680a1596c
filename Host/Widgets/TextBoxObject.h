// A line that the player types into, in the look of its `labelProperties`. The caret stands behind
// the last character.
#pragma once

#include "Host/Widgets/ButtonObject.h"

class TextBoxObject : public ButtonObject {
 public:
  static const ActorClass kClass;

  int limit = 0;  // the most characters; 0 = as many as anybody likes
  Value iBeamColor = "Black";

  Point BoxSize() const { return boxSize_; }
  void SetBoxSize(Point size);  // a longer text is drawn smaller

  // Where typed text goes: the box that was clicked last, or else the first in front. Null without any.
  static TextBoxObject* InFocus();

  void Type(const std::string& typed);  // as much as the limit allows
  bool OnKey(const KeyEvent& event);    // true takes it
  void OnBuilt() override;
  void OnTick() override;
  double LabelOpacity() const override { return 1; }  // the box itself is often invisible

 protected:
  void OnClicked() override;

 private:
  void Change(std::string text);

  Point boxSize_;
  Ref<ActorObject> caret_;
};
