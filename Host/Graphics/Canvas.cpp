#include "Host/Graphics/Canvas.h"

#include <SDL_image.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Graphics/TextureCache.h"

namespace {

using Corners = std::array<Point, 4>;  // top left, top right, bottom right, bottom left

constexpr double kLargestTexture = 4096;

// By how much the transform stretches the two axes.
Point Stretch(const Transform& t) { return {std::hypot(t.a, t.b), std::hypot(t.c, t.d)}; }

bool IsUpright(const Transform& t) { return std::abs(t.b) < 1e-6 && std::abs(t.c) < 1e-6; }

Corners CornersOf(Rect rect, const Transform& t) {
  const Point end = rect.position + rect.size;
  return {t(rect.position), t({end.x, rect.position.y}), t(end), t({rect.position.x, end.y})};
}

Point Rounded(Point p) { return {std::round(p.x), std::round(p.y)}; }

// What grows or shrinks is not made anew for every frame, but shown by a texture of its usual size,
// or of that doubled or halved as often as it takes to enlarge it by no more than a quarter.
double SizeWhileChanging(double wanted, double usual) {
  return usual * std::exp2(std::ceil(std::log2(wanted / usual / 1.25)));
}

}  // namespace

struct Canvas::Implementation {
  SDL_Window* window = nullptr;
  Surface memory;  // what a canvas without a window draws on
  SDL_Renderer* renderer = nullptr;
  bool isSoftware = false;
  SDL_Texture* frame = nullptr;  // what a window shows, kept for SavePicture
  std::unique_ptr<TextureCache> textures;
  int assetsVersion = 0;

  Transform toPixels;
  SDL_Rect area{};  // of the picture within the window
  std::vector<SDL_Rect> clips;

  // Triangles that wait to be drawn in one go, as long as they have texture and blending in common.
  SDL_Texture* texture = nullptr;
  Paint paint;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> indices;

  ~Implementation() {
    textures.reset();
    if (renderer) SDL_DestroyRenderer(renderer);
  }

  void FitInto(int pixelWidth, int pixelHeight, Point sizeInPoints);
  void Draw(const Corners& corners, SDL_Texture* with, const Paint& how);
  bool DrawTurned(const Corners& corners, SDL_Texture* with, const Paint& how);
  void Flush();
  void ApplyClip();
};

void Canvas::Implementation::FitInto(int pixelWidth, int pixelHeight, Point sizeInPoints) {
  const double scale = std::min(pixelWidth / sizeInPoints.x, pixelHeight / sizeInPoints.y);
  const Point used = Rounded(sizeInPoints * scale);
  area = {int(pixelWidth - used.x) / 2, int(pixelHeight - used.y) / 2, int(used.x), int(used.y)};
  toPixels = Transform::Move({double(area.x), double(area.y)}) * Transform::Scale({scale, scale});
}

void Canvas::Implementation::Draw(const Corners& corners, SDL_Texture* with, const Paint& how) {
  if (isSoftware && with && DrawTurned(corners, with, how)) return;
  if (with != texture || how.additive != paint.additive || how.smooth != paint.smooth) Flush();
  texture = with;
  paint = how;
  constexpr SDL_FPoint kTextureCorners[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
  const SDL_Color color{how.color.red, how.color.green, how.color.blue,
                        Uint8(std::lround(std::clamp(how.alpha, 0.0, 1.0) * 255))};
  const int first = int(vertices.size());
  for (int i = 0; i < 4; ++i) {
    const SDL_FPoint place{float(corners[i].x), float(corners[i].y)};
    vertices.push_back({place, color, kTextureCorners[i]});
  }
  for (int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
}

// The software renderer draws triangles without smoothing, but it turns rectangles well. False if
// the corners are no turned rectangle.
bool Canvas::Implementation::DrawTurned(const Corners& corners, SDL_Texture* with,
                                        const Paint& how) {
  const Point across = corners[1] - corners[0];
  const Point down = corners[3] - corners[0];
  const bool isUpright = across.y == 0 && down.x == 0;
  const bool isSheared = std::abs(across.x * down.x + across.y * down.y) > 0.01;
  if (isUpright || isSheared) return false;
  Flush();
  const Point size{std::hypot(across.x, across.y), std::hypot(down.x, down.y)};
  const Point middle = (corners[0] + corners[2]) * 0.5;
  const SDL_FRect place{float(middle.x - size.x / 2), float(middle.y - size.y / 2), float(size.x),
                        float(size.y)};
  const bool isMirrored = across.x * down.y < across.y * down.x;
  const double degrees = std::atan2(across.y, across.x) * 180 / M_PI;
  SDL_SetTextureColorMod(with, how.color.red, how.color.green, how.color.blue);
  SDL_SetTextureAlphaMod(with, Uint8(std::lround(std::clamp(how.alpha, 0.0, 1.0) * 255)));
  SDL_SetTextureBlendMode(with, how.additive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND);
  SDL_SetTextureScaleMode(with, how.smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
  SDL_RenderCopyExF(renderer, with, nullptr, &place, degrees, nullptr,
                    isMirrored ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE);
  SDL_SetTextureColorMod(with, 255, 255, 255);
  SDL_SetTextureAlphaMod(with, 255);
  return true;
}

void Canvas::Implementation::Flush() {
  if (indices.empty()) return;
  const SDL_BlendMode blending = paint.additive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
  SDL_SetRenderDrawBlendMode(renderer, blending);
  if (texture) {
    SDL_SetTextureBlendMode(texture, blending);
    SDL_SetTextureScaleMode(texture, paint.smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
  }
  SDL_RenderGeometry(renderer, texture, vertices.data(), int(vertices.size()), indices.data(),
                     int(indices.size()));
  vertices.clear();
  indices.clear();
}

void Canvas::Implementation::ApplyClip() {
  Flush();
  SDL_RenderSetClipRect(renderer, clips.empty() ? &area : &clips.back());
}

Canvas::Canvas(std::unique_ptr<Implementation> implementation)
    : implementation_(std::move(implementation)) {
  implementation_->textures = std::make_unique<TextureCache>(implementation_->renderer);
  SDL_RendererInfo info{};
  SDL_GetRendererInfo(implementation_->renderer, &info);
  implementation_->isSoftware = info.flags & SDL_RENDERER_SOFTWARE;
}

Canvas::~Canvas() = default;

std::unique_ptr<Canvas> Canvas::ForWindow(SDL_Window* window, Point sizeInPoints) {
  auto made = std::make_unique<Implementation>();
  made->window = window;
  made->renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
  if (!made->renderer) throw Error(std::string("The window can't be drawn to: ") + SDL_GetError());
  std::unique_ptr<Canvas> canvas(new Canvas(std::move(made)));
  canvas->Resize(sizeInPoints);
  return canvas;
}

std::unique_ptr<Canvas> Canvas::InMemory(Point sizeInPoints, double pixelsPerPoint) {
  auto made = std::make_unique<Implementation>();
  const Point pixels = Rounded(sizeInPoints * pixelsPerPoint);
  made->memory = NewSurface(int(pixels.x), int(pixels.y));
  if (made->memory) made->renderer = SDL_CreateSoftwareRenderer(made->memory.get());
  if (!made->renderer) throw Error(std::string("No canvas in memory: ") + SDL_GetError());
  made->FitInto(int(pixels.x), int(pixels.y), sizeInPoints);
  return std::unique_ptr<Canvas>(new Canvas(std::move(made)));
}

void Canvas::Resize(Point sizeInPoints) {
  Implementation& my = *implementation_;
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(my.renderer, &width, &height);
  my.FitInto(width, height, sizeInPoints);
  if (!my.window) return;
  if (my.frame) SDL_DestroyTexture(my.frame);
  my.frame = SDL_CreateTexture(my.renderer, kPixelFormat, SDL_TEXTUREACCESS_TARGET, width, height);
}

void Canvas::Begin(Color background) {
  Implementation& my = *implementation_;
  if (my.assetsVersion != AssetsVersion()) my.textures->Clear();
  my.assetsVersion = AssetsVersion();
  if (my.frame) SDL_SetRenderTarget(my.renderer, my.frame);
  my.clips.clear();
  SDL_RenderSetClipRect(my.renderer, nullptr);
  SDL_SetRenderDrawColor(my.renderer, 0, 0, 0, 255);
  SDL_RenderClear(my.renderer);
  SDL_SetRenderDrawColor(my.renderer, background.red, background.green, background.blue, 255);
  SDL_RenderFillRect(my.renderer, &my.area);
  my.ApplyClip();
}

void Canvas::DrawImage(std::string_view name, int frame, Point size, const Transform& toScreen,
                       const Paint& paint) {
  DrawImage(FindImage(name), frame, size, toScreen, paint);
}

void Canvas::DrawImage(const ImageInfo& image, int frame, Point size, const Transform& toScreen,
                       const Paint& paint) {
  Implementation& my = *implementation_;
  const Transform t = my.toPixels * toScreen;
  const Point pixels = size * Stretch(t);
  if (pixels.x <= 0 || pixels.y <= 0 || paint.alpha <= 0) return;
  const ImageInfo* address = &image;
  std::string key(reinterpret_cast<const char*>(&address), sizeof address);
  key += char(frame);
  Corners corners = CornersOf({{}, size}, t);
  const Point usual = image.size * my.toPixels.a;
  Point textureSize = pixels;
  if (image.isBitmap || paint.additive) {
    textureSize = usual;  // so that particles of all sizes are drawn in one go
  } else if (my.textures->IsChanging(key, pixels)) {
    textureSize = {SizeWhileChanging(pixels.x, usual.x), SizeWhileChanging(pixels.y, usual.y)};
  } else if (IsUpright(t)) {
    for (Point& corner : corners) corner = Rounded(corner);
  }
  textureSize = Rounded(textureSize);
  textureSize = {std::clamp(textureSize.x, 1.0, kLargestTexture),
                 std::clamp(textureSize.y, 1.0, kLargestTexture)};
  my.Draw(corners,
          my.textures->Find(
              key, textureSize,
              [&] { return RasterizeImage(image, frame, int(textureSize.x), int(textureSize.y)); }),
          paint);
}

void Canvas::DrawText(std::string_view text, const TextStyle& style, const Transform& toScreen,
                      const Paint& paint) {
  Implementation& my = *implementation_;
  Transform t = my.toPixels * toScreen;
  const Point stretch = Stretch(t);
  double scale = std::max(stretch.x, stretch.y);
  if (text.empty() || scale <= 0 || paint.alpha <= 0) return;
  const std::string key = TextKey(text, style);
  if (my.textures->IsChanging(key, {scale, scale})) {
    scale = SizeWhileChanging(scale, my.toPixels.a);
  } else if (IsUpright(t)) {
    t.origin = Rounded(t.origin);
  }
  SDL_Texture* texture =
      my.textures->Find(key, {scale, scale}, [&] { return RasterizeText(text, style, scale); });
  int width = 0, height = 0;
  SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
  const double margin = TextMargin(style, scale);
  my.Draw(
      CornersOf({Point{-margin, -margin} * (1 / scale), Point{width / scale, height / scale}}, t),
      texture, paint);
}

void Canvas::FillRect(Rect rect, const Transform& toScreen, const Paint& paint) {
  implementation_->Draw(CornersOf(rect, implementation_->toPixels * toScreen), nullptr, paint);
}

void Canvas::PushClip(Rect onScreen) {
  Implementation& my = *implementation_;
  const Point start = Rounded(my.toPixels(onScreen.position));
  const Point end = Rounded(my.toPixels(onScreen.position + onScreen.size));
  const SDL_Rect wanted{int(start.x), int(start.y), int(end.x - start.x), int(end.y - start.y)};
  const SDL_Rect outer = my.clips.empty() ? my.area : my.clips.back();
  SDL_Rect clip{};
  SDL_IntersectRect(&outer, &wanted, &clip);
  my.clips.push_back(clip);
  my.ApplyClip();
}

void Canvas::PopClip() {
  implementation_->clips.pop_back();
  implementation_->ApplyClip();
}

void Canvas::End() {
  Implementation& my = *implementation_;
  my.Flush();
  my.textures->EndFrame();
  if (!my.window) return;
  if (my.frame) {
    SDL_SetRenderTarget(my.renderer, nullptr);
    SDL_RenderSetClipRect(my.renderer, nullptr);
    SDL_RenderCopy(my.renderer, my.frame, nullptr, nullptr);
  }
  SDL_RenderPresent(my.renderer);
}

bool Canvas::SavePicture(const std::string& path) {
  Implementation& my = *implementation_;
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(my.renderer, &width, &height);
  const Surface picture = NewSurface(width, height);
  if (my.frame) SDL_SetRenderTarget(my.renderer, my.frame);
  SDL_RenderSetClipRect(my.renderer, nullptr);
  const bool saved = SDL_RenderReadPixels(my.renderer, nullptr, kPixelFormat, picture->pixels,
                                          picture->pitch) == 0 &&
                     IMG_SavePNG(picture.get(), path.c_str()) == 0;
  if (my.frame) SDL_SetRenderTarget(my.renderer, nullptr);
  if (!saved) LogLine("The picture " + path + " can't be saved: " + SDL_GetError());
  return saved;
}

Point Canvas::ToPoints(int pixelX, int pixelY) const {
  return implementation_->toPixels.Inverse()({pixelX + 0.5, pixelY + 0.5});
}
