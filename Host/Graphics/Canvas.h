// Draws one frame after the other, to a window or into memory. Places are given in screen points;
// pictures and text are made for the pixel size in which they are shown, so they are sharp in a
// window of any size.
#pragma once

#include <SDL.h>

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Images.h"
#include "Host/Graphics/Text.h"
#include "Host/Graphics/TextureCache.h"

class Canvas {
 public:
  struct Paint {
    Color color{255, 255, 255};  // multiplies the picture's own colours
    double alpha = 1;
    bool additive = false;
    bool smooth = true;    // false keeps the pixels of an enlarged picture visible
    bool anySize = false;  // quick rather than sharp, for particles
  };

  // The window must outlive the canvas.
  static std::unique_ptr<Canvas> ForWindow(SDL_Window* window, Point sizeInPoints);
  static std::unique_ptr<Canvas> InMemory(Point sizeInPoints, double pixelsPerPoint);

  void Begin(Color background);
  // Fills {0,0}..size under the transform, which may mirror, rotate and stretch.
  void DrawImage(std::string_view name, int frame, Point size, const Transform& toScreen, const Paint& paint);
  // The same without the search for the name, for what is drawn by the thousand.
  void DrawImage(const ImageInfo& image, int frame, Point size, const Transform& toScreen, const Paint& paint);
  // The text's top left is at the origin; it takes the place that MeasureText gives.
  void DrawText(std::string_view text, const TextStyle& style, const Transform& toScreen, const Paint& paint);
  void FillRect(Rect rect, const Transform& toScreen, const Paint& paint);
  // Until PopClip, draws only within the rectangle and those pushed before.
  void PushClip(Rect onScreen);
  void PopClip();
  void End();  // shows the frame

  // Writes what was drawn as a PNG file; false, and logged, if that fails. A window keeps it only until End.
  bool SavePicture(const std::string& path);
  // After the window changed. The picture keeps its proportions, centred between black bars.
  void Resize(Point sizeInPoints);
  Point ToPoints(int windowX, int windowY) const;  // from a mouse event, say
  bool IsDrawnByProcessor() const;                 // and not by a graphics card

 private:
  struct RendererDeleter {
    void operator()(SDL_Renderer* renderer) const { SDL_DestroyRenderer(renderer); }
  };
  using Corners = std::array<Point, 4>;  // top left, top right, bottom right, bottom left

  Canvas(SDL_Window* window, Surface memory, SDL_Renderer* renderer, Point sizeInPoints);

  const SDL_Rect& clip() const { return clips_.empty() ? area_ : clips_.back(); }
  bool IsInView(const Corners& corners) const;
  void DrawTexture(const Corners& corners, SDL_Texture* texture, const Paint& paint);
  bool DrawTurned(const Corners& corners, SDL_Texture* texture, const Paint& paint);
  void AddToBatch(const Corners& corners, SDL_Texture* texture, const Paint& paint);
  void Flush();
  void ApplyClip();

  SDL_Window* window_;  // none for a canvas in memory
  Surface memory_;      // what that one draws on
  std::unique_ptr<SDL_Renderer, RendererDeleter> renderer_;
  bool isSoftware_;
  TextureCache textures_;
  int assetsVersion_ = 0;

  Transform toPixels_;
  double pixelsPerWindowUnit_ = 1;
  SDL_Rect area_{};  // of the picture within the window
  std::vector<SDL_Rect> clips_;

  // Triangles that wait to be drawn in one go, as long as texture and blending stay the same.
  SDL_Texture* texture_ = nullptr;
  Paint paint_;
  std::vector<SDL_Vertex> vertices_;
  std::vector<int> indices_;
};
