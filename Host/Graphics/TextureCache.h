// Keeps pictures and texts as textures, in the pixel sizes in which they are shown.
#pragma once

#include <SDL.h>

#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "Host/Graphics/Geometry.h"
#include "Host/Graphics/Surface.h"

class TextureCache {
 public:
  using Rasterize = std::function<Surface(Point size)>;

  // What is shown in one size after the other, while it grows or shrinks, gets a texture that is
  // somewhat larger than needed, so that not every step makes a new one. What stays gets its own.
  enum class Fit { Exact, Stepwise };

  struct Made {
    Point size;
    SDL_Texture* texture;
    int bytes;
    int lastFrame;
  };

  explicit TextureCache(SDL_Renderer* renderer) : renderer_(renderer) {}
  ~TextureCache() { Clear(); }
  TextureCache(const TextureCache&) = delete;
  TextureCache& operator=(const TextureCache&) = delete;

  // Whether the thing was last asked for in this size too, or is new.
  Fit FitFor(const std::string& key, Point size);
  // Valid until the next call.
  const Made& Find(const std::string& key, Point size, Fit fit, const Rasterize& rasterize);
  void EndFrame();  // drops what was not shown for longest, if there is too much
  void Clear();

 private:
  struct Thing {
    Point lastSize;
    std::vector<Made> made;
  };

  void DropOlderThan(int frame);

  SDL_Renderer* renderer_;
  std::unordered_map<std::string, Thing> things_;
  long bytes_ = 0;
  int frame_ = 0;
};
