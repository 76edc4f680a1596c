// Draws one frame after the other, to a window or into memory. Places are given in screen points;
// pictures and text are made for the pixel size in which they are shown, so they are sharp in a
// window of any size.
//
// A frame costs what has changed: it is first put together as a list of sprites, and painted only where that differs
// from the last frame's.
#pragma once

#include <SDL.h>

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Images.h"
#include "Host/Graphics/Paint.h"
#include "Host/Graphics/Painter.h"
#include "Host/Graphics/Text.h"
#include "Host/Graphics/TextureCache.h"

class Canvas {
 public:
  // The window must outlive the canvas.
  static std::unique_ptr<Canvas> ForWindow(SDL_Window* window, Point sizeInPoints);
  static std::unique_ptr<Canvas> InMemory(Point sizeInPoints, double pixelsPerPoint);

  void Begin(Color background);
  // Fills {0,0}..size under the transform, which may mirror, rotate and stretch.
  void DrawImage(const ImageInfo& image, int frame, Point size, const Transform& toScreen, const Paint& paint);
  // The text's top left is at the origin; it takes the place that MeasureText gives.
  void DrawText(std::string_view text, const TextStyle& style, const Transform& toScreen, const Paint& paint);
  void FillRect(Rect rect, const Transform& toScreen, const Paint& paint);
  // Until PopClip, draws only within the rectangle and those pushed before.
  void PushClip(Rect onScreen);
  void PopClip();
  bool End();  // shows the frame; false if nothing has changed

  Surface Picture() { return painter_->Picture(); }  // the last frame
  bool SavePicture(const std::string& path);         // as a PNG file; false, and logged, if that fails
  // After the window changed. The picture keeps its proportions, centred between black bars.
  void Resize(Point sizeInPoints);
  void PaintAnew() { shownTiles_.clear(); }        // the next frame, since the window has lost the last one
  Point ToPoints(int windowX, int windowY) const;  // from a mouse event, say
  SDL_Rect ToWindow(Rect onScreen) const;
  bool IsDrawnByProcessor() const { return painter_->IsProcessor(); }  // and not by a graphics card

 private:
  Canvas(SDL_Window* window, std::unique_ptr<Painter> painter, Point sizeInPoints);

  void Fill(const SDL_Rect& area, Color color);
  bool IsInView(const SpritePlace& place) const;
  void Add(const Texture& texture, const SpritePlace& place, const Paint& paint);
  void NoteOnTiles(const Sprite& sprite);
  std::vector<SDL_Rect> ChangedAreas() const;
  void PaintArea(const SDL_Rect& area);

  SDL_Window* const window_;  // none for a canvas in memory
  const std::unique_ptr<Painter> painter_;
  TextureCache textures_{*painter_};
  const std::unique_ptr<Texture> white_;
  int assetsVersion_ = 0;

  Transform toPixels_;
  double pixelsPerWindowUnit_ = 1;
  SDL_Rect whole_{}, area_{};  // of the window, and of the screen within it
  std::vector<SDL_Rect> clips_;

  std::vector<Sprite> sprites_;  // of this frame, from back to front
  // The picture's squares, in rows: for each a number that differs when anything differs that lies on it.
  std::vector<uint64_t> tiles_, shownTiles_;
  int columns_ = 0;
};
