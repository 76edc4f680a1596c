#include "Host/Graphics/Canvas.h"

#include <SDL_image.h>
#include <SDL_opengl.h>

#include <algorithm>
#include <cmath>
#include <span>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"

namespace {

constexpr double kLargestTexture = 4096;

// By how much the transform stretches the two axes.
Point Stretch(const Transform& t) { return {std::hypot(t.a, t.b), std::hypot(t.c, t.d)}; }

bool IsUpright(const Transform& t) { return std::abs(t.b) < 1e-6 && std::abs(t.c) < 1e-6; }

std::array<Point, 4> CornersOf(Rect rect, const Transform& t) {
  const Point end = rect.position + rect.size;
  return {t(rect.position), t({end.x, rect.position.y}), t(end), t({rect.position.x, end.y})};
}

Point Rounded(Point p) { return {std::round(p.x), std::round(p.y)}; }

Uint8 ToByte(double part) { return Uint8(std::lround(std::clamp(part, 0.0, 1.0) * 255)); }

SDL_BlendMode BlendModeOf(const Canvas::Paint& paint) {
  return paint.additive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
}

SDL_ScaleMode ScaleModeOf(const Canvas::Paint& paint) {
  return paint.smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest;
}

// What grows or shrinks is not made anew for every frame, but shown by a texture of its usual size,
// or of that doubled or halved as often as it takes to enlarge it by no more than a quarter.
double SizeWhileChanging(double wanted, double usual) {
  return usual * std::exp2(std::ceil(std::log2(wanted / usual / 1.25)));
}

bool IsSoftware(SDL_Renderer* renderer) {
  SDL_RendererInfo info{};
  SDL_GetRendererInfo(renderer, &info);
  return info.flags & SDL_RENDERER_SOFTWARE;
}

}  // namespace

Canvas::Canvas(SDL_Window* window, Surface memory, SDL_Renderer* renderer, Point sizeInPoints)
    : window_(window),
      memory_(std::move(memory)),
      renderer_(renderer),
      isSoftware_(IsSoftware(renderer)),
      textures_(renderer) {
  Resize(sizeInPoints);
}

std::unique_ptr<Canvas> Canvas::ForWindow(SDL_Window* window, Point sizeInPoints) {
  SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
  if (!renderer) throw Error(std::string("The window can't be drawn to: ") + SDL_GetError());
  return std::unique_ptr<Canvas>(new Canvas(window, nullptr, renderer, sizeInPoints));
}

std::unique_ptr<Canvas> Canvas::InMemory(Point sizeInPoints, double pixelsPerPoint) {
  const Point pixels = Rounded(sizeInPoints * pixelsPerPoint);
  Surface memory = NewSurface(int(pixels.x), int(pixels.y));
  SDL_Renderer* renderer = memory ? SDL_CreateSoftwareRenderer(memory.get()) : nullptr;
  if (!renderer) throw Error(std::string("No canvas in memory: ") + SDL_GetError());
  return std::unique_ptr<Canvas>(new Canvas(nullptr, std::move(memory), renderer, sizeInPoints));
}

// Without a graphics card, OpenGL is there all the same: the processor plays its part.
bool Canvas::IsDrawnByProcessor() const {
  if (!SDL_GL_GetCurrentContext()) return isSoftware_;
  const auto getString = reinterpret_cast<decltype(&glGetString)>(SDL_GL_GetProcAddress("glGetString"));
  const char* const device = getString ? reinterpret_cast<const char*>(getString(GL_RENDERER)) : nullptr;
  return isSoftware_ || (device && std::string_view(device).starts_with("llvmpipe"));
}

void Canvas::Resize(Point sizeInPoints) {
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(renderer_.get(), &width, &height);
  const double scale = std::min(width / sizeInPoints.x, height / sizeInPoints.y);
  const Point used = Rounded(sizeInPoints * scale);
  if (area_.w > 0 && area_.w != int(used.x)) textures_.NoteResize();
  area_ = {int(width - used.x) / 2, int(height - used.y) / 2, int(used.x), int(used.y)};
  toPixels_ = Transform::Move({double(area_.x), double(area_.y)}) * Transform::Scale({scale, scale});
  if (!window_) return;

  int windowWidth = 0;
  SDL_GetWindowSize(window_, &windowWidth, nullptr);
  pixelsPerWindowUnit_ = double(width) / windowWidth;
}

Point Canvas::ToPoints(int windowX, int windowY) const {
  const Point middle{windowX + 0.5, windowY + 0.5};
  return toPixels_.Inverse()(middle * pixelsPerWindowUnit_);
}

void Canvas::Begin(Color background) {
  if (assetsVersion_ != AssetsVersion()) textures_.Clear();
  assetsVersion_ = AssetsVersion();
  clips_.clear();
  SDL_Renderer* renderer = renderer_.get();
  SDL_RenderSetClipRect(renderer, nullptr);
  SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
  SDL_RenderClear(renderer);
  SDL_SetRenderDrawColor(renderer, background.red, background.green, background.blue, 255);
  if (background != Color{0, 0, 0}) SDL_RenderFillRect(renderer, &area_);
  ApplyClip();
}

void Canvas::End() {
  Flush();
  textures_.EndFrame();
  if (window_) SDL_RenderPresent(renderer_.get());
}

bool Canvas::SavePicture(const std::string& path) {
  int width = 0, height = 0;
  SDL_GetRendererOutputSize(renderer_.get(), &width, &height);
  const Surface picture = NewSurface(width, height);
  Flush();
  const bool saved =
      SDL_RenderReadPixels(renderer_.get(), nullptr, kPixelFormat, picture->pixels, picture->pitch) == 0 &&
      IMG_SavePNG(picture.get(), path.c_str()) == 0;
  if (!saved) LogLine("The picture " + path + " can't be saved: " + SDL_GetError());
  return saved;
}

void Canvas::PushClip(Rect onScreen) {
  const Point start = Rounded(toPixels_(onScreen.position));
  const Point end = Rounded(toPixels_(onScreen.position + onScreen.size));
  const SDL_Rect wanted{int(start.x), int(start.y), int(end.x - start.x), int(end.y - start.y)};
  SDL_Rect shared{};
  SDL_IntersectRect(&clip(), &wanted, &shared);
  clips_.push_back(shared);
  ApplyClip();
}

void Canvas::PopClip() {
  clips_.pop_back();
  ApplyClip();
}

void Canvas::ApplyClip() {
  Flush();
  SDL_RenderSetClipRect(renderer_.get(), &clip());
}

bool Canvas::IsInView(const Corners& corners) const {
  const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
  const auto [top, bottom] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
  const SDL_Rect& view = clip();
  return right > view.x && left < view.x + view.w && bottom > view.y && top < view.y + view.h;
}

void Canvas::DrawImage(std::string_view name, int frame, Point size, const Transform& toScreen, const Paint& paint) {
  DrawImage(FindImage(name), frame, size, toScreen, paint);
}

void Canvas::DrawImage(const ImageInfo& image, int frame, Point size, const Transform& toScreen, const Paint& paint) {
  const Transform t = toPixels_ * toScreen;
  Corners corners = CornersOf({{}, size}, t);
  const Point pixels = size * Stretch(t);
  if (pixels.x <= 0 || pixels.y <= 0 || paint.alpha <= 0 || !IsInView(corners)) return;

  const ImageInfo* address = &image;
  std::string key(reinterpret_cast<const char*>(&address), sizeof address);
  key += char(frame);
  const Point usual = image.size * toPixels_.a;
  Point made = pixels;
  if (image.isBitmap || paint.anySize) {
    made = usual;
  } else if (textures_.IsChanging(key, pixels)) {
    made = {SizeWhileChanging(pixels.x, usual.x), SizeWhileChanging(pixels.y, usual.y)};
  } else if (IsUpright(t)) {
    for (Point& corner : corners) corner = Rounded(corner);
  }
  const int width = int(std::clamp(std::round(made.x), 1.0, kLargestTexture));
  const int height = int(std::clamp(std::round(made.y), 1.0, kLargestTexture));
  SDL_Texture* texture = textures_.Find(
      key, {double(width), double(height)}, true, [&] { return RasterizeImage(image, frame, width, height); });
  DrawTexture(corners, texture, paint);
}

void Canvas::DrawText(std::string_view text, const TextStyle& style, const Transform& toScreen, const Paint& paint) {
  Transform t = toPixels_ * toScreen;
  const Point stretch = Stretch(t);
  double scale = std::max(stretch.x, stretch.y);
  if (text.empty() || scale <= 0 || paint.alpha <= 0) return;
  const Point size = MeasureText(text, style);
  const Point reach = Point{1, 1} * style.size;  // how far letters may leave the text's place
  if (!IsInView(CornersOf({reach * -1, size + reach * 2}, t))) return;

  const std::string key = TextCacheKey(text, style);
  if (textures_.IsChanging(key, {scale, scale})) {
    scale = SizeWhileChanging(scale, toPixels_.a);
  } else if (IsUpright(t)) {
    t.origin = Rounded(t.origin);
  }
  scale = std::min(scale, kLargestTexture / std::max({size.x, size.y, style.size}));
  SDL_Texture* texture = textures_.Find(key, {scale, scale}, false, [&] { return RasterizeText(text, style, scale); });
  int width = 0, height = 0;
  SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
  const double margin = (width - std::ceil(size.x * scale)) / 2;
  const Rect place{Point{-margin, -margin} * (1 / scale), {width / scale, height / scale}};
  DrawTexture(CornersOf(place, t), texture, paint);
}

void Canvas::FillRect(Rect rect, const Transform& toScreen, const Paint& paint) {
  const Corners corners = CornersOf(rect, toPixels_ * toScreen);
  if (paint.alpha > 0 && IsInView(corners)) AddToBatch(corners, nullptr, paint);
}

void Canvas::DrawTexture(const Corners& corners, SDL_Texture* texture, const Paint& paint) {
  if (!texture || (isSoftware_ && !paint.anySize && DrawTurned(corners, texture, paint))) return;
  AddToBatch(corners, texture, paint);
}

// The software renderer draws triangles without smoothing, but it turns rectangles well. False if
// the corners are no turned rectangle, or not nearly: what turns within something that is stretched
// a little leans by less than one sees.
bool Canvas::DrawTurned(const Corners& corners, SDL_Texture* texture, const Paint& paint) {
  const Point across = corners[1] - corners[0];
  const Point down = corners[3] - corners[0];
  const bool isUpright = across.y == 0 && down.x == 0;
  const Point size{std::hypot(across.x, across.y), std::hypot(down.x, down.y)};
  const bool leans = std::abs(across.x * down.x + across.y * down.y) > 0.02 * size.x * size.y;
  if (isUpright || leans || std::max(size.x, size.y) > kLargestTexture) return false;
  Flush();
  const Point start = (corners[0] + corners[2]) * 0.5 - size * 0.5;
  const SDL_FRect place{float(start.x), float(start.y), float(size.x), float(size.y)};
  const bool isMirrored = across.x * down.y < across.y * down.x;
  const double degrees = std::atan2(across.y, across.x) * 180 / M_PI;
  SDL_SetTextureColorMod(texture, paint.color.red, paint.color.green, paint.color.blue);
  SDL_SetTextureAlphaMod(texture, ToByte(paint.alpha));
  SDL_SetTextureBlendMode(texture, BlendModeOf(paint));
  SDL_SetTextureScaleMode(texture, ScaleModeOf(paint));
  SDL_RenderCopyExF(
      renderer_.get(), texture, nullptr, &place, degrees, nullptr, isMirrored ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE);
  SDL_SetTextureColorMod(texture, 255, 255, 255);
  SDL_SetTextureAlphaMod(texture, 255);
  return true;
}

// The software renderer scales an upright picture as a whole before it clips it, in as much memory as that takes.
static void CropIfHuge(std::span<SDL_Vertex, 4> quad) {
  const SDL_FPoint from = quad[0].position, to = quad[2].position;
  const bool isUpright = quad[1].position.y == from.y && quad[3].position.x == from.x;
  if (!isUpright || std::max(std::abs(to.x - from.x), std::abs(to.y - from.y)) <= kLargestTexture) return;
  if (from.x == to.x || from.y == to.y) return;
  for (SDL_Vertex& vertex : quad) {
    SDL_FPoint& place = vertex.position;
    place = {std::clamp<float>(place.x, 0, kLargestTexture), std::clamp<float>(place.y, 0, kLargestTexture)};
    vertex.tex_coord = {std::clamp((place.x - from.x) / (to.x - from.x), 0.f, 1.f),
                        std::clamp((place.y - from.y) / (to.y - from.y), 0.f, 1.f)};
  }
}

void Canvas::AddToBatch(const Corners& corners, SDL_Texture* texture, const Paint& paint) {
  if (texture != texture_ || paint.additive != paint_.additive || paint.smooth != paint_.smooth) {
    Flush();
  }
  texture_ = texture;
  paint_ = paint;
  constexpr SDL_FPoint kTextureCorners[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
  const SDL_Color color{paint.color.red, paint.color.green, paint.color.blue, ToByte(paint.alpha)};
  const int first = int(vertices_.size());
  for (int i = 0; i < 4; ++i) {
    vertices_.push_back({{float(corners[i].x), float(corners[i].y)}, color, kTextureCorners[i]});
  }
  if (isSoftware_) CropIfHuge(std::span(vertices_).last<4>());
  for (int corner : {0, 1, 2, 0, 2, 3}) indices_.push_back(first + corner);
}

void Canvas::Flush() {
  if (indices_.empty()) return;
  SDL_SetRenderDrawBlendMode(renderer_.get(), BlendModeOf(paint_));
  if (texture_) {
    SDL_SetTextureBlendMode(texture_, BlendModeOf(paint_));
    SDL_SetTextureScaleMode(texture_, ScaleModeOf(paint_));
  }
  SDL_RenderGeometry(
      renderer_.get(), texture_, vertices_.data(), int(vertices_.size()), indices_.data(), int(indices_.size()));
  vertices_.clear();
  indices_.clear();
}
