// Draws one frame after the other, to a window or into memory. Places are given in screen points;
// pictures and text are made for the pixel size in which they are shown, so they are sharp in a
// window of any size.
#pragma once

#include <SDL.h>

#include <memory>
#include <string>
#include <string_view>

#include "Host/Graphics/Geometry.h"
#include "Host/Graphics/Images.h"
#include "Host/Graphics/Text.h"

class Canvas {
 public:
  struct Paint {
    Color color{255, 255, 255};  // multiplies the picture's own colours
    double alpha = 1;
    bool additive = false;
    bool smooth = true;  // false keeps the pixels of an enlarged picture visible
  };

  // The window must outlive the canvas.
  static std::unique_ptr<Canvas> ForWindow(SDL_Window* window, Point sizeInPoints);
  static std::unique_ptr<Canvas> InMemory(Point sizeInPoints, double pixelsPerPoint);
  ~Canvas();

  void Begin(Color background);
  // Fills {0,0}..size under the transform, which may mirror, rotate and stretch.
  void DrawImage(std::string_view name, int frame, Point size, const Transform& toScreen,
                 const Paint& paint);
  // The same without the search for the name, for what is drawn by the thousand.
  void DrawImage(const ImageInfo& image, int frame, Point size, const Transform& toScreen,
                 const Paint& paint);
  // The text's top left is at the origin; it takes the place that MeasureText gives.
  void DrawText(std::string_view text, const TextStyle& style, const Transform& toScreen,
                const Paint& paint);
  void FillRect(Rect rect, const Transform& toScreen, const Paint& paint);
  // Until PopClip, draws only within the rectangle and those pushed before.
  void PushClip(Rect onScreen);
  void PopClip();
  void End();  // shows the frame

  // Writes the last frame as a PNG file; false, and logged, if that fails.
  bool SavePicture(const std::string& path);
  // After the window changed. The picture keeps its proportions, centred between black bars.
  void Resize(Point sizeInPoints);
  Point ToPoints(int pixelX, int pixelY) const;  // from window pixels

 private:
  struct Implementation;
  explicit Canvas(std::unique_ptr<Implementation> implementation);

  std::unique_ptr<Implementation> implementation_;
};
