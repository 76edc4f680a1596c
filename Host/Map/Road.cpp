/*
 * Draws a smooth road through stops that run up the map, and tells whether a rectangle would lie
 * on it. Each stretch between two stops becomes an SVG drawing of its own, exactly as high as the
 * stretch, so the drawings stack without overlap. The test takes the stretches as straight lines,
 * but wider than they are drawn.
 */
#include "Host/Map/Road.h"

#include <algorithm>

#include "Host/Core/Format.h"
#include "Host/Graphics/MadeDrawings.h"
#include "Host/Graphics/Palettes.h"

namespace {

constexpr double kWidth = 44, kEdge = 3;
constexpr double kReach = 32;                    // from its middle to either side, also where it runs aslant
constexpr int kMiddleColor = 3, kEdgeColor = 4;  // their places in a look's palette

std::string Stroke(const std::string& curve, const std::string& color, double width) {
  return Format(
      "<path d='%s' fill='none' stroke='%s' stroke-width='%g' stroke-linecap='round'/>", {curve, color, width});
}

}  // namespace

Road::Road(std::vector<Point> stops) : stops_(std::move(stops)) {
  // On whole points the pictures meet without a seam.
  for (Point& stop : stops_) stop = {std::round(stop.x), std::round(stop.y)};
}

// Heights shrink from stop to stop, so `from` is the lower end. For a stretch from (100, 200) to
// (160, 100) and a rectangle over heights 120 to 150, the middle runs from x 148 to 130, and with
// 32 on either side 98 to 180 counts as road.
bool Road::Touches(Rect rect) const {
  for (size_t i = 1; i < stops_.size(); ++i) {
    const Point from = stops_[i - 1], to = stops_[i];
    const double top = std::max(to.y, rect.position.y), bottom = std::min(from.y, rect.position.y + rect.size.y);
    if (top > bottom) continue;
    auto xAt = [&](double y) { return std::lerp(from.x, to.x, (y - from.y) / (to.y - from.y)); };
    // The braces matter: they make minmax return values, not references to temporaries that are
    // already gone.
    const auto [left, right] = std::minmax({xAt(top), xAt(bottom)});
    if (rect.position.x < right + kReach && rect.position.x + rect.size.x > left - kReach) return true;
  }
  return false;
}

// Upright at both ends, where the roads of two lands meet. Elsewhere it follows the line between
// the neighbouring stops, so two stretches join without a kink.
double Road::SlopeAt(int stop) const {
  if (stop == 0 || stop + 1 == std::ssize(stops_)) return 0;
  const Point across = stops_[stop + 1] - stops_[stop - 1];
  return across.x / across.y;
}

std::string Road::Curve(int firstStop, int lastStop) const {
  std::string curve = Format("M%g,%g", {stops_[firstStop].x, stops_[firstStop].y});
  for (int stop = firstStop; stop < lastStop; ++stop) {
    const Point from = stops_[stop], to = stops_[stop + 1];
    // Negative, as the road goes up. Handles at even thirds of the height keep the curve from ever
    // turning back down.
    const double third = (to.y - from.y) / 3;
    const Point leaving = from + Point{SlopeAt(stop), 1} * third;
    const Point arriving = to - Point{SlopeAt(stop + 1), 1} * third;
    curve += Format("C%g,%g %g,%g %g,%g", {leaving.x, leaving.y, arriving.x, arriving.y, to.x, to.y});
  }
  return curve;
}

std::vector<PlacedPicture> Road::Pictures(const std::string& name, const std::string& palette) const {
  const Palette colors = ColorsOf(palette);
  std::vector<PlacedPicture> pictures;
  const int lastStop = int(stops_.size()) - 1;
  for (int stop = 0; stop < lastStop; ++stop) {
    const Point from = stops_[stop], to = stops_[stop + 1];
    const Point corner{std::min(from.x, to.x) - 1.5 * kReach, to.y};
    const Point size{std::abs(to.x - from.x) + 3 * kReach, from.y - to.y};
    // The neighbouring stretches reach into this one's picture.
    const std::string curve = Curve(std::max(stop - 1, 0), std::min(stop + 2, lastStop));
    const std::string picture = Format("%s_%d.png", {name, stop});
    AddMadeDrawing(picture, Format("<svg viewBox='%g %g %g %g'>%s%s</svg>",
                                   {corner.x, corner.y, size.x, size.y, Stroke(curve, colors.at(kEdgeColor), kWidth),
                                    Stroke(curve, colors.at(kMiddleColor), kWidth - 2 * kEdge)}));
    pictures.push_back({&FindImage(picture), corner});
  }
  return pictures;
}
