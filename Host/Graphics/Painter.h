// What a canvas paints with: the graphics card, or the processor where there is none. A painter keeps its picture from
// one frame to the next, so that only what changes has to be painted.
#pragma once

#include <SDL.h>

#include <memory>
#include <span>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Surface.h"

// A picture as the painter needs it. Drop them all before their painter.
class Texture {
 public:
  Texture(int width, int height) : width(width), height(height) {}
  virtual ~Texture() = default;

  const int width, height;
  const uint64_t id = ++count_;  // never given again

 private:
  static inline uint64_t count_ = 0;
};

// A parallelogram in pixels: the corner where its texture's top left is, and its sides from there.
struct SpritePlace {
  Point corner, across, down;
};

struct Sprite {
  const Texture* texture;
  SpritePlace place;
  Color color;
  uint8_t alpha;
  bool additive;
  bool smooth;
  SDL_Rect clip;
  SDL_Rect area;  // all pixels that it may touch
};

class Painter {
 public:
  virtual ~Painter() = default;

  virtual SDL_Point FollowWindow() = 0;  // begins an empty picture of the window's size, and returns that in pixels
  virtual std::unique_ptr<Texture> MakeTexture(Surface picture) = 0;
  // Whatever the clip, a pixel gets the same colour.
  virtual void Draw(const Sprite& sprite, const SDL_Rect& clip) = 0;
  virtual void Show(std::span<const SDL_Rect> changed) = 0;
  virtual Surface Picture() = 0;
  virtual bool IsProcessor() const = 0;
};
