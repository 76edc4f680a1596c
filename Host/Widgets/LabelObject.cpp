#include "Host/Widgets/LabelObject.h"

#include <algorithm>

#include "Host/Actor/Colors.h"
#include "Host/Actor/Template.h"

namespace {

using L = LabelObject;

}  // namespace

const ActorClass LabelObject::kClass("Label", &ActorObject::kClass, [] { return static_cast<ActorObject*>(new LabelObject); },
                                     {
                                         FieldRow<&L::text>("text"),
                                         FieldRow<&L::font>("font"),
                                         FieldRow<&L::textColor>("textColor"),
                                         FieldRow<&L::textColor>("fgColor"),
                                         FieldRow<&L::highlightColor>("highlightColor"),
                                         FieldRow<&L::highlightOffset>("highlightOffset"),
                                         FieldRow<&L::highlightAlpha>("highlightAlpha"),
                                         FieldRow<&L::showHighlight>("showHighlight"),
                                         FieldRow<&L::shadowColor>("shadowColor"),
                                         FieldRow<&L::shadowOffset>("shadowOffset"),
                                         FieldRow<&L::shadowAlpha>("shadowAlpha"),
                                         FieldRow<&L::textAlignment>("textAlignment"),
                                         FieldRow<&L::widthLimit>("widthLimit"),
                                         FieldRow<&L::heightLimit>("heightLimit"),
                                         FieldRow<&L::wrapLimit>("wrapLimit"),
                                         FieldRow<&L::lineSpacing>("lineSpacing"),
                                     });

TextStyle ReadFont(const Value& font) {
  TextStyle style;
  const Value properties = font.IsText() ? FindTemplate(font) : font;
  if (const Value name = TemplateValue(properties, "fontName"); !name.IsNone()) style.font = name.String();
  if (const Value size = TemplateValue(properties, "fontSize"); !size.IsNone()) style.size = size.Number();
  if (const Value spacing = TemplateValue(properties, "characterSpacingAdjustment"); !spacing.IsNone()) {
    style.characterSpacing = spacing.Number();
  }
  const Value words = TemplateValue(properties, "fontStyle");
  for (const Value& word : words.IsRecord() ? words.AsRecord().List() : std::vector<Value>{words}) {
    style.bold |= word == "bold";
    style.italic |= word == "italic";
  }
  return style;
}

void LabelObject::LayOut() const {
  if (isLaidOut_) return;
  isLaidOut_ = true;
  style_ = ReadFont(font);
  style_.wrapWidth = wrapLimit;
  style_.lineSpacing = lineSpacing;
  style_.align = textAlignment == "LEFT" ? TextStyle::Left : textAlignment == "RIGHT" ? TextStyle::Right : TextStyle::Middle;
  textSize_ = MeasureText(text, style_);
  shrink_ = 1;
  if (widthLimit > 0) shrink_ = std::min(shrink_, widthLimit / textSize_.x);
  if (heightLimit > 0) shrink_ = std::min(shrink_, heightLimit / textSize_.y);
}

Point LabelObject::Size() const {
  LayOut();
  return textSize_ * shrink_;
}

void LabelObject::DrawSelf(Canvas& canvas, const Transform& toScreen, const Canvas::Paint& paint) {
  ActorObject::DrawSelf(canvas, toScreen, paint);
  LayOut();
  if (text.empty()) return;
  const auto draw = [&](const Value& color, Point offset, double alpha) {
    Canvas::Paint own = paint;
    own.color = ToColor(color);
    own.alpha *= alpha / 255;
    canvas.DrawText(text, style_, toScreen * Transform::Move(offset) * Transform::Scale({shrink_, shrink_}), own);
  };
  if (!shadowColor.IsNone()) draw(shadowColor, shadowOffset, shadowAlpha);
  if (!highlightColor.IsNone() && showHighlight) draw(highlightColor, highlightOffset, highlightAlpha);
  draw(textColor.IsNone() ? Value("Black") : textColor, {}, 255);
}
