/*
 * Fits a text into its limits by shrinking, wrapping or cutting it, and draws it with outline,
 * shadow and highlight. LayOut does the fitting and keeps the result; Size, TextScale and
 * TextCorner call it before they read that, and DrawSelf relies on TextCorner for it. The text is
 * measured at the font's full size, so `textSize_` has to be multiplied by `shrink_` to give the
 * room it takes in the label.
 */
#include "Host/Widgets/LabelObject.h"

#include <algorithm>

#include "Host/Actor/Alignment.h"
#include "Host/Actor/Colors.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Guarded.h"
#include "Host/Graphics/Canvas.h"

namespace {

using L = LabelObject;

// Of the font's size. Smaller than this nobody could read it.
constexpr double kSmallest = 0.2;

constexpr const char* kOutlineColor = "#4a2a14";
// The diagonals have 0.7 on both axes, which puts them about as far out as the straight ones.
constexpr Point kAllSides[] = {{1, 0}, {0.7, 0.7}, {0, 1}, {-0.7, 0.7}, {-1, 0}, {-0.7, -0.7}, {0, -1}, {0.7, -0.7}};

double Margin(const Value& margins, const char* side) {
  const Value size = margins.IsRecord() ? margins[side] : Value();
  return size.IsNone() ? 0 : size.Number();
}

}  // namespace

const ActorClass LabelObject::kClass(
    "Label", &ActorObject::kClass, NewActor<LabelObject>,
    {
        FieldRow<&L::text>("text"),
        FieldRow<&L::font>("font"),
        AccessRow<&L::FontSize, &L::SetFontSize>("fontSize"),
        FieldRow<&L::textColor>("textColor"),
        FieldRow<&L::textColor>("fgColor"),
        FieldRow<&L::highlightColor>("highlightColor"),
        FieldRow<&L::highlightOffset>("highlightOffset"),
        FieldRow<&L::highlightAlpha>("highlightAlpha"),
        FieldRow<&L::showHighlight>("showHighlight"),
        FieldRow<&L::shadowColor>("shadowColor"),
        FieldRow<&L::shadowOffset>("shadowOffset"),
        FieldRow<&L::shadowAlpha>("shadowAlpha"),
        FieldRow<&L::outlineWidth>("outlineWidth"),
        FieldRow<&L::textAlignment>("textAlignment"),
        FieldRow<&L::centerWrap>("centerWrap"),
        FieldRow<&L::widthLimit>("widthLimit"),
        FieldRow<&L::heightLimit>("heightLimit"),
        FieldRow<&L::wrapLimit>("wrapLimit"),
        FieldRow<&L::lineSpacing>("lineSpacing"),
        AccessRow<&L::Margins, &L::SetMargins>("margins"),
        FieldRow<&L::showBackground>("showBackground"),
    });

TextStyle ReadFont(const Value& font) {
  TextStyle style;
  Guarded("The font", font, [&] {
    const Value properties = font.IsText() ? FindTemplate(font) : font;
    if (const Value name = TemplateValue(properties, "fontName"); !name.IsNone()) style.font = name.String();
    if (const Value size = TemplateValue(properties, "fontSize"); !size.IsNone()) style.size = size.Number();
    if (const Value spacing = TemplateValue(properties, "characterSpacingAdjustment"); !spacing.IsNone()) {
      style.characterSpacing = spacing.Number();
    }
    const Value words = TemplateValue(properties, "fontStyle");
    // `fontStyle` may be one word or a list of them; a single one is treated as a list of one.
    for (const Value& word : words.IsRecord() ? words.AsRecord().List() : std::vector<Value>{words}) {
      style.bold |= word == "bold";
      style.italic |= word == "italic";
    }
  });
  return style;
}

void LabelObject::SetMargins(Value margins) {
  for (const char* side : {"left", "right", "top", "bottom"}) Margin(margins, side);  // an error if it is no number
  margins_ = std::move(margins);
  OnPropertySet();
}

double LabelObject::FontSize() const { return fontSize ? *fontSize : ReadFont(font).size; }

void LabelObject::SetFontSize(std::optional<double> size) {
  fontSize = size;
  OnPropertySet();
}

double LabelObject::TextScale() const {
  LayOut();
  return shrink_;
}

std::string LabelObject::ShownText() const { return text.IsNone() ? "" : ToText(text); }

// Which point of the text lies on the same point of a larger label.
Point LabelObject::TextFraction() const {
  // `centerWrap` goes before `textAlignment`, and that before the alignment of the label itself.
  // With none of them the text begins at the top left.
  if (centerWrap) return {0.5, 0.5};
  if (!textAlignment.IsNone()) return AlignmentFraction(textAlignment);
  return Alignment().IsNone() ? Point{} : AlignmentFraction(Alignment());
}

void LabelObject::LayOut() const {
  std::string shown = ShownText();
  const double room = RoomForLines();
  // Text and room are compared each time because an owner can change both without setting a
  // property here.
  if (isLaidOut_ && shown == shownText_ && room == room_) return;
  isLaidOut_ = true;
  shownText_ = drawnText_ = std::move(shown);
  room_ = room;
  style_ = ReadFont(font);
  if (fontSize) style_.size = *fontSize;
  style_.lineSpacing = lineSpacing;
  const double left = TextFraction().x;
  style_.align = left < 0.5 ? TextStyle::Left : left > 0.5 ? TextStyle::Right : TextStyle::Middle;

  double wrap = wrapLimit;
  const bool hasLines = wrap > 0 || shownText_.find('\n') != shownText_.npos;
  // A single line without a `heightLimit` may be as high as it likes; several lines then have to
  // keep to the room.
  shrink_ = FittingScale(wrap, heightLimit > 0 || !hasLines ? heightLimit : room);
  // A line that would get too small is better broken in two, where there is room.
  constexpr double kTooSmall = 0.75;
  if (wrap <= 0 && widthLimit > 0 && room > 0 && shrink_ < kTooSmall) {
    const double broken = FittingScale(widthLimit, room);
    if (broken > shrink_) {
      shrink_ = broken;
      wrap = widthLimit;
    }
  }
  // The canvas shrinks the lines afterwards, so they are broken at a greater width: for 100 at a
  // scale of 0.5, at 200.
  style_.wrapWidth = wrap / shrink_;
  // Letters are too small to read when they are below eight points and below half their size.
  const double readable = std::clamp(8 / style_.size, kSmallest, 0.5);
  // At size 32 the bound is 8 / 32 = 0.25; at size 12 it is held down to 0.5, at size 50 up to
  // 0.2.
  if (!hasLines && wrap <= 0 && widthLimit > 0 && shrink_ <= readable) CutOff(readable);
  textSize_ = MeasureText(drawnText_, style_);
}

// Only the width asks for that: a line that is too high gets no lower by it.
void LabelObject::CutOff(double readable) const {
  // A text that already fits at the readable scale stays whole. Otherwise characters go from the
  // end, with the "…" measured too, until it fits or only the "…" is left. `shownText_` keeps the
  // full text, by which LayOut knows whether anything changed.
  for (std::string rest = shownText_; !rest.empty() && MeasureText(drawnText_, style_).x * readable > widthLimit;) {
    DropLastCharacter(rest);
    drawnText_ = rest + "…";
  }
  shrink_ = FittingScale(0, heightLimit);
}

// The largest scale at which the text keeps its limits when its lines end at `wrap`, which is 0 for
// a single one.
double LabelObject::FittingScale(double wrap, double highest) const {
  // With both limits set the smaller counts; otherwise the larger is the one that is set, or 0 for
  // no limit.
  const double widest = widthLimit > 0 && wrap > 0 ? std::min(widthLimit, wrap) : std::max(widthLimit, wrap);
  TextStyle style = style_;
  for (double scale = 1;;) {
    style.wrapWidth = wrap / scale;
    const Point size = MeasureText(drawnText_, style) * scale;
    const double excess = std::max(widest > 0 ? size.x / widest : 0, highest > 0 ? size.y / highest : 0);
    // The tolerance keeps rounding from causing another round. At the smallest scale the text is
    // accepted even if it is still too large. A single line gets there in one step, 200 in 100
    // giving 0.5; a wrapped one shrinks by at most 1.04 a round.
    if (excess <= 1.001 || scale <= kSmallest) return scale;
    // A smaller text has room for more words in a line, so it shrinks in small steps.
    scale = std::max(scale / (wrap > 0 ? std::min(excess, 1.04) : excess), kSmallest);
  }
}

Point LabelObject::Size() const {
  // A size of its own counts only when both sides are set; with one missing, both come from the
  // text and its margins.
  if (const Point own = ActorObject::Size(); own.x > 0 && own.y > 0) return own;
  LayOut();
  return textSize_ * shrink_ + Point{Margin(margins_, "left") + Margin(margins_, "right"),
                                     Margin(margins_, "top") + Margin(margins_, "bottom")};
}

Point LabelObject::TextCorner() const {
  const Point size = Size();
  // Size returns early for a label with a size of its own, so the layout may still be out of date.
  LayOut();
  const Point corner{Margin(margins_, "left"), Margin(margins_, "top")};
  const Point room = size - corner - Point{Margin(margins_, "right"), Margin(margins_, "bottom")};
  // In a room 100 wide, a centred text of 60 begins 20 in. One that is too wide sticks out equally
  // on both sides.
  return corner + (room - textSize_ * shrink_) * TextFraction();
}

// The actor in `backgroundLayer` lies behind the text.
void LabelObject::OnBuilt() {
  ActorObject* const background = FindDirectChild("backgroundLayer");
  // One that is already below 0 keeps its place.
  if (background && background->zorder >= 0) background->zorder = -1;
}

void LabelObject::DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) {
  if (showBackground || !Image().IsNone()) ActorObject::DrawSelf(canvas, toScreen, paint);
  // This also brings the layout up to date, so it must come before `shownText_` is read.
  const Point corner = TextCorner();
  if (shownText_.empty()) return;
  const auto draw = [&](const Value& color, Point offset, double alpha) {
    if (color.IsNone() || alpha <= 0) return;
    Paint own = paint;
    own.color = ToColor(color);
    own.alpha *= alpha / 255;
    // The scale applies to the text alone: corner and offsets are in the label's own units, so a
    // shrunken text keeps its full shadow offset and outline width.
    canvas.DrawText(
        drawnText_, style_, toScreen * Transform::Move(corner + offset) * Transform::Scale({shrink_, shrink_}), own);
  };
  // What is drawn later covers what came before, so the text itself comes last.
  if (const double width = OutlineWidth(); width > 0) {
    for (const Point side : kAllSides) draw(kOutlineColor, side * width, 255);
  }
  draw(shadowColor, shadowOffset, shadowAlpha);
  if (showHighlight) draw(highlightColor, highlightOffset, highlightAlpha);
  draw(ShownColor(), {}, 255);
}
