// Pictures in memory, in the one pixel format that drawing uses.
#pragma once

#include <SDL.h>

#include <memory>

struct SurfaceDeleter {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, SurfaceDeleter>;

constexpr Uint32 kPixelFormat = SDL_PIXELFORMAT_ARGB8888;

inline Surface NewSurface(int width, int height) {
  return Surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, kPixelFormat));
}
