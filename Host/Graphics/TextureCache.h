// Keeps pictures and texts as textures, each in the sizes in which it is shown.
#pragma once

#include <array>
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Painter.h"

class TextureCache {
 public:
  using Rasterize = std::function<Surface()>;

  explicit TextureCache(Painter& painter) : painter_(painter) {}

  // Whether the thing grows or shrinks at the moment: it was shown lately, but never in this size.
  bool IsChanging(const std::string& key, Point size);
  // `stretches`: one of another size will do for a while.
  const Texture* Find(const std::string& key, Point size, bool stretches, const Rasterize& rasterize);
  // While the window changes its size, what was made serves, stretched. Afterwards all is made anew, once.
  void FitScreen(long pixels);
  void EndFrame();  // drops what was not shown for longest, if there is too much
  void Clear();

 private:
  static constexpr int kFramesToSettle = 10;

  struct Made {
    Point size;
    std::unique_ptr<Texture> texture;
    int bytes;
    int lastFrame;
  };
  struct Thing {
    std::array<Point, 4> lastSizes;
    int sizes = 0;
    std::vector<Made> made;
  };

  void DropOlderThan(int frame);

  Painter& painter_;
  std::unordered_map<std::string, Thing> things_;
  long bytes_ = 0, mostBytes_ = 0;
  int frame_ = 0;
  int settlesAt_ = -1;
};
