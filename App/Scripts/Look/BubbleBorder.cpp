// A border of eight pictures round an actor, a label as a rule: four corners, and four edges that are stretched to
// fill the room between them. The pictures come from whoever makes the border.

#include <cmath>

#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"

MODULE(BubbleBorder)

namespace {

constexpr struct {
  const char* name;
  const char* place;
} kPieces[] = {
    {"topLeftCorner",     TopLeft},
    {"topRightCorner",    TopRight},
    {"bottomLeftCorner",  BottomLeft},
    {"bottomRightCorner", BottomRight},
    {"topEdge",           MidTop},
    {"bottomEdge",        MidBottom},
    {"leftEdge",          MidLeft},
    {"rightEdge",         MidRight},
};

// An edge that fits in whole points on both sides of its middle.
double EdgeLength(double room) { return std::fmod(room, 2) == 1 ? room + 1 : room; }

}  // namespace

TEMPLATE(BubbleBorder) {
  const Value border = Table{{"resource", "Actor"}, {"alpha", 0}, {"zorder", -1}};
  for (const auto& [piece, place] : kPieces) {
    border.Set(piece, Table{{"resource", "Actor"}, {"alignment", Center}, {"alignTo", place}});
  }
  return border;
}

// Fits the border to the actor's size.
FUNCTION(void, ResizeBorder, Actor hostObject) {
  const Actor border = hostObject["Border"];
  const Actor corner = border["topRightCorner"];
  // A corner lies half outside the actor.
  const Point least = {(corner.width + border["topLeftCorner"].width) / 2,
                       (corner.height + border["bottomRightCorner"].height) / 2};
  const Point size = {std::max<double>(hostObject.width, least.x), std::max<double>(hostObject.height, least.y)};
  border.size = size;
  for (const char* edge : {"topEdge", "bottomEdge"}) border[edge].width = EdgeLength(size.x - least.x);
  for (const char* edge : {"leftEdge", "rightEdge"}) border[edge].height = EdgeLength(size.y - least.y);
}

FUNCTION(void, ResizeHandler, Value eventData) {
  if (eventData && eventData["sender"] == eventData["receiver"]) ResizeBorder(eventData["receiver"]);
}

// The properties are keyed by piece; "all" applies to every piece before its own, "root" to the border itself.
FUNCTION(void, MakeBubbleBorder, Actor hostObject, Value borderProps) {
  hostObject["Border"] = Table{{"resource", "BubbleBorder"}};
  const Actor border = hostObject["Border"];
  const auto apply = [&](const Actor& actor, const char* key) {
    if (const Value properties = borderProps[key]) actor.ApplyProperties(properties);
  };
  for (const auto& [piece, place] : kPieces) {
    apply(border[piece], "all");
    apply(border[piece], piece);
  }
  apply(border, "root");
  hostObject["ORVO_ACTOR_RESIZED"] = MakeFunction(ResizeHandler);
  hostObject.AddObserver("ORVO_ACTOR_RESIZED");
  ResizeBorder(hostObject);
}
