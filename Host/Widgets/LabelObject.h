// A line or block of text. It is as large as its text; a text wider or higher than its limits is drawn
// smaller, so that it fits.
#pragma once

#include "Host/Actor/ActorObject.h"
#include "Host/Graphics/Text.h"

// What a font template says: file, size and style, its bases included.
TextStyle ReadFont(const Value& font);

class LabelObject : public ActorObject {
 public:
  static const ActorClass kClass;

  std::string text;
  Value font;
  Value textColor;
  Value highlightColor;  // drawn below the text, moved by its offset, when its alpha is above 0
  Point highlightOffset{-1, -1};
  double highlightAlpha = 255;
  bool showHighlight = true;
  Value shadowColor;
  Point shadowOffset{1, 1};
  double shadowAlpha = 255;
  Value textAlignment = "CENTER";  // of wrapped lines: "LEFT", "CENTER" or "RIGHT"
  double widthLimit = 0;           // 0 = none, like the other limits
  double heightLimit = 0;
  double wrapLimit = 0;
  double lineSpacing = 0;

  Point Size() const override;
  void SetSize(Point size) override { LayOut(); }
  void OnPropertySet() override { isLaidOut_ = false; }
  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Canvas::Paint& paint) override;

 private:
  void LayOut() const;

  // Worked out when somebody asks, since several properties change together.
  mutable bool isLaidOut_ = false;
  mutable TextStyle style_;
  mutable Point textSize_;
  mutable double shrink_ = 1;
};
