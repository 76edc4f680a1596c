// A line or block of text. It is as large as its text, unless it was given a size. A text that is
// wider or higher than its limits is drawn smaller, so that it fits. A line that nobody could read then, such as a
// long name, is cut off.
#pragma once

#include "Host/Actor/ActorObject.h"
#include "Host/Graphics/Text.h"

// What a font template says: file, size and style, its bases included.
TextStyle ReadFont(const Value& font);

class LabelObject : public ActorObject {
 public:
  static const ActorClass kClass;

  Value text = "";
  Value font;
  std::optional<double> fontSize;  // in place of the font's own
  Value textColor = "Black";
  Value highlightColor;  // drawn below the text, like the shadow
  Point highlightOffset{-1, -1};
  double highlightAlpha = 255;
  bool showHighlight = true;
  Value shadowColor;
  Point shadowOffset{1, 1};
  double shadowAlpha = 255;
  double outlineWidth = 0;  // of a dark line around the letters, for text on any ground
  // Of the lines among each other, and of the text in a larger label. Without it `alignment` counts.
  Value textAlignment;
  bool centerWrap = false;
  double widthLimit = 0;  // 0 = none, like the other limits
  double heightLimit = 0;
  double wrapLimit = 0;
  double lineSpacing = 0;
  bool showBackground = false;  // fills its place with its `color`

  Point Size() const override;
  void OnPropertySet() override { isLaidOut_ = false; }
  void OnBuilt() override;
  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) override;

  Value Margins() const { return margins_; }
  void SetMargins(Value margins);  // a record with `left`, `right`, `top` and `bottom`
  double FontSize() const;
  void SetFontSize(std::optional<double> size);
  double TextScale() const;  // 1, or less for a text that had to be made smaller to keep its limits

 protected:
  virtual std::string ShownText() const;
  virtual Value ShownColor() const { return textColor; }
  virtual double OutlineWidth() const { return outlineWidth; }
  virtual double RoomForLines() const { return heightLimit; }  // the height that several lines may take

 private:
  void LayOut() const;
  double FittingScale(double wrap, double highest) const;
  void CutOff(double readable) const;
  Point TextCorner() const;  // in the label's own frame
  Point TextFraction() const;

  Value margins_;

  // Worked out when somebody asks, since several properties change together.
  mutable bool isLaidOut_ = false;
  mutable std::string shownText_;
  mutable std::string drawnText_;  // the same, or as much of it as fits
  mutable double room_ = 0;
  mutable TextStyle style_;
  mutable Point textSize_;
  mutable double shrink_ = 1;
};
