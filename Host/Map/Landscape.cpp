// The class "Landscape": one actor under all lands of the map, which draws the scenery of those in view. An actor for
// each tree would cost more than its drawing.

#include <map>

#include "Host/Actor/ActorObject.h"
#include "Host/Graphics/Canvas.h"
#include "Host/Map/LandLayout.h"
#include "Host/Map/Scenery.h"
#include "Host/Screen/ScreenObject.h"

namespace {

class LandscapeObject : public ActorObject {
 public:
  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) override {
    constexpr double kOverhang = 60;  // of a cliff or a tree, into the neighbouring land
    const Transform toMap = toScreen.Inverse();
    const Rect view{toMap({}), toMap(ScreenSize()) - toMap({})};
    KeepLands(LandAt(view.position.y + view.size.y + kOverhang), LandAt(view.position.y - kOverhang));

    for (const auto& [land, scenery] : lands_) DrawGround(land, scenery, view, canvas, toScreen, paint);
    for (const auto& [land, scenery] : lands_) {
      const Transform landToScreen = toScreen * Transform::Move(LandPosition(land));
      for (const auto& [image, position] : scenery.pictures) {
        canvas.DrawImage(*image, 0, image->size, landToScreen * Transform::Move(position), paint);
      }
    }
  }

 private:
  void KeepLands(int lowest, int highest) {
    std::erase_if(lands_, [&](auto& kept) { return kept.first < lowest || kept.first > highest; });
    for (int land = lowest; land <= highest; ++land) {
      if (!lands_.contains(land)) lands_.emplace(land, Scenery::Of(land));
    }
  }

  static void DrawGround(int land, const Scenery& scenery, Rect view, Canvas& canvas, const Transform& toScreen,
                         const Paint& paint) {
    const Point tile = scenery.ground->size;
    const double top = LandPosition(land).y + scenery.top, bottom = LandPosition(land).y + scenery.bottom;
    const Point start = toScreen({view.position.x, top});
    canvas.PushClip({start, toScreen({view.position.x + view.size.x, bottom}) - start});
    for (double y = top; y < bottom; y += tile.y) {
      for (double x = 0; x < view.position.x + view.size.x; x += tile.x) {
        canvas.DrawImage(*scenery.ground, 0, tile, toScreen * Transform::Move({x, y}), paint);
      }
    }
    canvas.PopClip();
  }

  std::map<int, Scenery, std::greater<>> lands_;  // from back to front
};

const ActorClass landscapeClass("Landscape", &ActorObject::kClass, NewActor<LandscapeObject>, {});

}  // namespace
