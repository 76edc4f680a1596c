// Keeps pictures and texts as textures, each in the sizes in which it is shown.
#pragma once

#include <SDL.h>

#include <array>
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Surface.h"

class TextureCache {
 public:
  using Rasterize = std::function<Surface()>;

  explicit TextureCache(SDL_Renderer* renderer) : renderer_(renderer) {}
  ~TextureCache() { Clear(); }
  TextureCache(const TextureCache&) = delete;
  TextureCache& operator=(const TextureCache&) = delete;

  // Whether the thing grows or shrinks at the moment: it was shown lately, but never in this size.
  bool IsChanging(const std::string& key, Point size);
  // `stretches`: one of another size will do for a while.
  SDL_Texture* Find(const std::string& key, Point size, bool stretches, const Rasterize& rasterize);
  // While the window changes its size, what was made serves, stretched. Afterwards all is made anew, once.
  void NoteResize() { settlesAt_ = frame_ + kFramesToSettle; }
  void EndFrame();  // drops what was not shown for longest, if there is too much
  void Clear();

 private:
  static constexpr int kFramesToSettle = 10;

  struct Made {
    Point size;
    SDL_Texture* texture;
    int bytes;
    int lastFrame;
  };
  struct Thing {
    std::array<Point, 4> lastSizes;
    int sizes = 0;
    std::vector<Made> made;
  };

  void DropOlderThan(int frame);

  SDL_Renderer* renderer_;
  std::unordered_map<std::string, Thing> things_;
  long bytes_ = 0;
  int frame_ = 0;
  int settlesAt_ = -1;
};
