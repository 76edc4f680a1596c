#pragma once

#include <vector>

#include "Host/Graphics/Painter.h"

// Paints in memory. It shows its picture in the window, if it has one.
class ProcessorPainter : public Painter {
 public:
  explicit ProcessorPainter(SDL_Window* window) : window_(window) {}
  ProcessorPainter(int width, int height) : picture_(NewSurface(width, height)) {}

  SDL_Point FollowWindow() override;
  std::unique_ptr<Texture> MakeTexture(Surface picture) override;
  void Draw(const Sprite& sprite, const SDL_Rect& clip) override;
  void Show(std::span<const SDL_Rect> changed) override;
  Surface Picture() override;
  bool IsProcessor() const override { return true; }

 private:
  SDL_Window* const window_ = nullptr;
  Surface picture_;
  std::vector<uint32_t> line_;  // of a sprite, as it lies on the picture
};
