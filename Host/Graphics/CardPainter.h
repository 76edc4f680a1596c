#pragma once

#include <vector>

#include "Host/Graphics/Painter.h"

// Paints on a texture of the graphics card, and shows that in the window.
class CardPainter : public Painter {
 public:
  explicit CardPainter(SDL_Renderer* renderer);
  ~CardPainter() override;

  SDL_Point FollowWindow() override;
  std::unique_ptr<Texture> MakeTexture(Surface picture) override;
  void Draw(const Sprite& sprite, const SDL_Rect& clip) override;
  void Show(std::span<const SDL_Rect> changed) override;
  Surface Picture() override;
  bool IsProcessor() const override { return isProcessor_; }

 private:
  void Flush();

  SDL_Renderer* const renderer_;
  const bool isProcessor_;
  SDL_Texture* picture_ = nullptr;
  SDL_Rect used_{};

  // Triangles that wait to be painted in one go, as long as texture, blending and clip stay the same.
  Sprite last_{};
  SDL_Rect clip_{};
  std::vector<SDL_Vertex> vertices_;
  std::vector<int> indices_;
};
