/*
 * Collects a frame as a list of sprites in pixels, then repaints just the tiles whose content
 * differs from the frame before. Begin empties the list and lays down the background, the drawing
 * methods turn points into pixels and append through Add, and End hashes the sprites onto tiles,
 * joins the changed tiles to rectangles, and has the painter draw and show these. The painter is a
 * graphics card or the processor, chosen once in ForWindow. Resize sets the scale, the outermost
 * clip and the tile grid that the other methods rely on, so the constructor calls it.
 */
#include "Host/Graphics/Canvas.h"

#include <SDL_image.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <filesystem>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Graphics/CardPainter.h"
#include "Host/Graphics/ProcessorPainter.h"

namespace {

constexpr double kLargestTexture = 4096;
constexpr int kTile = 32;  // pixels

// By how much the transform stretches the two axes.
Point Stretch(const Transform& t) { return {std::hypot(t.a, t.b), std::hypot(t.c, t.d)}; }

bool IsUpright(const Transform& t) { return std::abs(t.b) < 1e-6 && std::abs(t.c) < 1e-6; }

Point Rounded(Point p) { return {std::round(p.x), std::round(p.y)}; }

SpritePlace PlaceOf(Rect rect, const Transform& toPixels) {
  const auto [width, height] = rect.size;
  return {
      toPixels(rect.position), {toPixels.a * width, toPixels.b * width}, {toPixels.c * height, toPixels.d * height}};
}

// Rounds both corners and takes the size from their difference, so that neighbours with a common
// edge still meet. From 10.4 with width 5.3 the edges are 10.4 and 15.7, which gives 10 and 16, a
// width of 6; what starts at 15.7 starts at 16 too. A mirrored place keeps its negative size.
SpritePlace OnWholePixels(const SpritePlace& upright) {
  // Halves go the same way on both sides, also those that lack a little after so many sums.
  const auto rounded = [](Point p) { return Point{std::floor(p.x + 0.500001), std::floor(p.y + 0.500001)}; };
  const Point corner = rounded(upright.corner), size = rounded(upright.corner + upright.across + upright.down) - corner;
  return {corner, {size.x, 0}, {0, size.y}};
}

// All that the place may touch.
SDL_Rect PixelsOf(const SpritePlace& place) {
  // Far-off places would overflow an int, and the conversion would then be undefined.
  const auto pixel = [](double edge) { return int(std::clamp(edge, -1e6, 1e6)); };
  const auto [corner, across, down] = place;
  // Mirrored or rotated sides point to the left or up, so each adds to the near edge if negative
  // and to the far edge if positive. With corner 100, across -30 and down 10, left is 70 and right
  // is 110.
  const int left = pixel(std::floor(corner.x + std::min(across.x, 0.0) + std::min(down.x, 0.0)));
  const int top = pixel(std::floor(corner.y + std::min(across.y, 0.0) + std::min(down.y, 0.0)));
  const int right = pixel(std::ceil(corner.x + std::max(across.x, 0.0) + std::max(down.x, 0.0)));
  const int bottom = pixel(std::ceil(corner.y + std::max(across.y, 0.0) + std::max(down.y, 0.0)));
  return {left, top, right - left, bottom - top};
}

uint8_t ToByte(double part) { return uint8_t(std::lround(std::clamp(part, 0.0, 1.0) * 255)); }

// What grows or shrinks is not made anew for every frame, but shown by a texture of its usual size,
// or of that doubled or halved as often as it takes to enlarge it by no more than a quarter.
double SizeWhileChanging(double wanted, double usual) {
  // With a usual size of 100, a wanted 120 gives 100, shown enlarged by a fifth; 130 gives 200,
  // and 300 gives 400. So a growing picture needs a new texture only at each doubling.
  return usual * std::exp2(std::ceil(std::log2(wanted / usual / 1.25)));
}

// To ask OpenGL takes a moment and 80 MB where there is none.
bool HasGraphicsCard() {
  for (const char* const device : {"/dev/dri", "/dev/nvidiactl", "/dev/dxg"}) {
    if (std::filesystem::exists(device)) return true;
  }
  return false;
}

// Null where there is none that is of use.
std::unique_ptr<Painter> CardFor(SDL_Window* window) {
  const char* const wanted = SDL_GetHint(SDL_HINT_RENDER_DRIVER);
  // A driver named by the hint is tried without looking for device files; "software" rules the
  // card out.
  if (wanted ? std::string_view(wanted) == "software" : !HasGraphicsCard()) return nullptr;
  constexpr Uint32 kNeeded = SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE | SDL_RENDERER_PRESENTVSYNC;
  SDL_Renderer* const renderer = SDL_CreateRenderer(window, -1, kNeeded);
  if (!renderer) return nullptr;
  std::unique_ptr<Painter> card = std::make_unique<CardPainter>(renderer);
  // A renderer that the processor plays is kept only if the hint asked for it. Otherwise the
  // painter is destroyed here, and its renderer with it, which leaves the window free for the
  // other painter.
  return wanted || !card->IsProcessor() ? std::move(card) : nullptr;
}

std::unique_ptr<Painter> ProcessorFor(SDL_Window* window) {
  // The windows of Wayland can't be painted otherwise.
  if (SDL_GetCurrentVideoDriver() != std::string_view("wayland")) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  return std::make_unique<ProcessorPainter>(window);
}

// Stretched and tinted, this one pixel serves for every filled rectangle.
Surface WhitePixel() {
  Surface pixel = NewSurface(1, 1);
  SDL_FillRect(pixel.get(), nullptr, 0xFFFFFFFF);
  return pixel;
}

// The result depends on the order of the calls, so two sprites that swap their depth change the
// number of a tile.
uint64_t Mix(uint64_t number, uint64_t next) {
  number = (number ^ next) * 0x9E3779B97F4A7C15;
  return number ^ number >> 32;
}

// Differs for sprites that look different.
uint64_t NumberOf(const Sprite& sprite) {
  // The id and not the address, which a new texture may get from one that was freed.
  uint64_t number = sprite.texture->id;
  for (const Point point : {sprite.place.corner, sprite.place.across, sprite.place.down}) {
    number = Mix(Mix(number, std::bit_cast<uint64_t>(point.x)), std::bit_cast<uint64_t>(point.y));
  }
  const auto& [red, green, blue] = sprite.color;
  // Packs small parts into one number without overlap: alpha 255, not additive, smooth gives 255 *
  // 4 + 0 + 1 = 1021.
  for (const int part : {sprite.clip.x, sprite.clip.y, sprite.clip.w, sprite.clip.h, red << 16 | green << 8 | blue,
                         sprite.alpha << 2 | sprite.additive << 1 | sprite.smooth}) {
    number = Mix(number, uint64_t(part));
  }
  return number;
}

}  // namespace

// The painter is declared before the texture cache and the white texture, so it is there when they
// are made and outlives them when the canvas is destroyed. Keep that order.
Canvas::Canvas(SDL_Window* window, std::unique_ptr<Painter> painter, Point sizeInPoints)
    : window_(window), painter_(std::move(painter)), white_(painter_->MakeTexture(WhitePixel())) {
  Resize(sizeInPoints);
}

std::unique_ptr<Canvas> Canvas::ForWindow(SDL_Window* window, Point sizeInPoints) {
  // CardPainter throws from FollowWindow, which the constructor reaches through Resize. Unwinding
  // destroys the card's renderer before a second painter takes the window.
  try {
    if (std::unique_ptr<Painter> card = CardFor(window)) {
      return std::unique_ptr<Canvas>(new Canvas(window, std::move(card), sizeInPoints));
    }
  } catch (const Error& error) {
    LogLine(std::string(error.what()) + "; the processor paints.");  // the window is too large for the card
  }
  return std::unique_ptr<Canvas>(new Canvas(window, ProcessorFor(window), sizeInPoints));
}

std::unique_ptr<Canvas> Canvas::InMemory(Point sizeInPoints, double pixelsPerPoint) {
  const Point pixels = Rounded(sizeInPoints * pixelsPerPoint);
  return std::unique_ptr<Canvas>(
      new Canvas(nullptr, std::make_unique<ProcessorPainter>(int(pixels.x), int(pixels.y)), sizeInPoints));
}

void Canvas::Resize(Point sizeInPoints) {
  const auto [width, height] = painter_->FollowWindow();
  // The smaller ratio lets the whole screen fit. For 400 x 300 points in 1000 x 600 pixels the
  // ratios are 2.5 and 2, so 800 x 600 pixels are used, with bars of 100 at the left and right.
  const double scale = std::min(width / sizeInPoints.x, height / sizeInPoints.y);
  const Point used = Rounded(sizeInPoints * scale);
  whole_ = {0, 0, width, height};
  area_ = {int(width - used.x) / 2, int(height - used.y) / 2, int(used.x), int(used.y)};
  // The bottom clip stays for good, so there is a last one to ask. Clips pushed before are lost:
  // don't resize in the middle of a frame.
  clips_ = {whole_};
  toPixels_ = Transform::Move({double(area_.x), double(area_.y)}) * Transform::Scale({scale, scale});
  textures_.FitScreen(area_.w * area_.h);
  // Rounded up, so that a partly filled tile at the edge counts: 1000 pixels need 32 columns.
  columns_ = (width + kTile - 1) / kTile;
  tiles_.resize(columns_ * ((height + kTile - 1) / kTile));
  // The old numbers belong to another grid and can't be compared by index.
  PaintAnew();
  if (!window_) return;

  int windowWidth = 0;
  SDL_GetWindowSize(window_, &windowWidth, nullptr);
  // On a dense display a window of 1000 units may have 2000 pixels, which gives 2. Mouse positions
  // come in units, painting goes by pixels.
  pixelsPerWindowUnit_ = double(width) / windowWidth;
}

Point Canvas::ToPoints(int windowX, int windowY) const {
  const Point middle{windowX + 0.5, windowY + 0.5};
  return toPixels_.Inverse()(middle * pixelsPerWindowUnit_);
}

SDL_Rect Canvas::ToWindow(Rect onScreen) const {
  const Point corner = toPixels_(onScreen.position) * (1 / pixelsPerWindowUnit_);
  const Point end = toPixels_(onScreen.position + onScreen.size) * (1 / pixelsPerWindowUnit_);
  return {int(corner.x), int(corner.y), int(end.x - corner.x), int(end.y - corner.y)};
}

void Canvas::Begin(Color background) {
  // Done before the frame collects sprites, since these hold plain pointers to textures.
  if (assetsVersion_ != AssetsVersion()) textures_.Clear();
  assetsVersion_ = AssetsVersion();
  sprites_.clear();
  // Where the screen fills the window there are no bars to blacken.
  if (!SDL_RectEquals(&area_, &whole_)) Fill(whole_, {0, 0, 0});
  Fill(area_, background);
}

void Canvas::Fill(const SDL_Rect& area, Color color) {
  Add(*white_, {{double(area.x), double(area.y)}, {double(area.w), 0}, {0, double(area.h)}}, {.color = color});
}

bool Canvas::End() {
  std::ranges::fill(tiles_, 0);
  for (const Sprite& sprite : sprites_) NoteOnTiles(sprite);
  const std::vector<SDL_Rect> changed = ChangedAreas();
  for (const SDL_Rect& area : changed) PaintArea(area);
  if (!changed.empty()) painter_->Show(changed);
  // Kept only after the comparison. The textures' frame ends after the painting, which still needs
  // them.
  shownTiles_ = tiles_;
  textures_.EndFrame();
  return !changed.empty();
}

void Canvas::NoteOnTiles(const Sprite& sprite) {
  const SDL_Rect& area = sprite.area;
  const uint64_t number = NumberOf(sprite);
  // A sprite's area lies within the window, so no index is negative or too large. An area from x
  // 30 with width 40 touches columns 0, 1 and 2, as the last of them starts at 64, before 70.
  for (int row = area.y / kTile; row * kTile < area.y + area.h; ++row) {
    for (int column = area.x / kTile; column * kTile < area.x + area.w; ++column) {
      uint64_t& tile = tiles_[row * columns_ + column];
      tile = Mix(tile, number);
    }
  }
}

// The tiles that differ from those shown, in rows that are joined with the same row above.
std::vector<SDL_Rect> Canvas::ChangedAreas() const {
  // Nothing is known of what the window shows, so all of it is painted.
  if (shownTiles_.empty()) return {whole_};
  const auto isChanged = [&](int tile) { return tiles_[tile] != shownTiles_[tile]; };
  std::vector<SDL_Rect> areas;
  for (int tile = 0, count = int(tiles_.size()); tile < count; ++tile) {
    if (!isChanged(tile)) continue;
    // A run must stop at the end of its row, or it would go on in the next one.
    const int first = tile, rowEnd = first - first % columns_ + columns_;
    while (tile + 1 < rowEnd && isChanged(tile + 1)) ++tile;
    SDL_Rect row{first % columns_ * kTile, first / columns_ * kTile, (tile + 1 - first) * kTile, kTile};
    // The last column and row may reach beyond the picture.
    SDL_IntersectRect(&row, &whole_, &row);
    // With 4 columns and tiles 1, 2, 5 and 6 changed, the first run makes a rectangle at x 32, y 0
    // of 64 x 32. The second has the same x and width and starts where that ends, so the height
    // grows to 64.
    const auto above = std::ranges::find_if(
        areas, [&](const SDL_Rect& area) { return area.x == row.x && area.w == row.w && area.y + area.h == row.y; });
    if (above == areas.end()) areas.push_back(row);
    else above->h += row.h;
  }
  return areas;
}

// Paints all layers again, from the background up, within the area. The areas don't overlap, so
// nothing translucent is blended twice on the same pixel.
void Canvas::PaintArea(const SDL_Rect& area) {
  for (const Sprite& sprite : sprites_) {
    SDL_Rect clip;
    if (!SDL_HasIntersection(&sprite.area, &area)) continue;
    SDL_IntersectRect(&sprite.clip, &area, &clip);
    painter_->Draw(sprite, clip);
  }
}

bool Canvas::SavePicture(const std::string& path) {
  const bool saved = IMG_SavePNG(Picture().get(), path.c_str()) == 0;
  if (!saved) LogLine("The picture " + path + " can't be saved: " + SDL_GetError());
  return saved;
}

void Canvas::PushClip(Rect onScreen) {
  const Point start = Rounded(toPixels_(onScreen.position));
  const Point end = Rounded(toPixels_(onScreen.position + onScreen.size));
  const SDL_Rect wanted{int(start.x), int(start.y), int(end.x - start.x), int(end.y - start.y)};
  SDL_Rect shared{};
  // If the two don't overlap, the result is empty and hides everything until it is popped.
  SDL_IntersectRect(&clips_.back(), &wanted, &shared);
  clips_.push_back(shared);
}

// Once for each PushClip; one more would take the window's own clip away.
void Canvas::PopClip() { clips_.pop_back(); }

// Lets the drawing methods give up before they make a texture.
bool Canvas::IsInView(const SpritePlace& place) const {
  const SDL_Rect pixels = PixelsOf(place);
  return SDL_HasIntersection(&pixels, &clips_.back());
}

void Canvas::Add(const Texture& texture, const SpritePlace& place, const Paint& paint) {
  Sprite sprite{&texture, place, paint.color, ToByte(paint.alpha), paint.additive, paint.smooth, clips_.back()};
  const SDL_Rect pixels = PixelsOf(place);
  // The cross product of the sides is zero when they are parallel, and the sprite then covers no
  // area.
  const bool isFlat = place.across.x * place.down.y == place.across.y * place.down.x;
  // The intersection also fills in the sprite's area, which the tiles and PaintArea go by.
  if (sprite.alpha == 0 || isFlat || !SDL_IntersectRect(&pixels, &sprite.clip, &sprite.area)) return;
  sprites_.push_back(sprite);
}

void Canvas::DrawImage(const ImageInfo& image, int frame, Point size, const Transform& toScreen, const Paint& paint) {
  const Transform t = toPixels_ * toScreen;
  SpritePlace place = PlaceOf({{}, size}, t);
  const Point pixels = size * Stretch(t);
  if (pixels.x <= 0 || pixels.y <= 0 || paint.alpha <= 0 || !IsInView(place)) return;

  // The address stands for the image in the key, so an ImageInfo must not move or be replaced
  // while its textures are kept.
  const ImageInfo* address = &image;
  std::string key(reinterpret_cast<const char*>(&address), sizeof address);
  key += char(frame);
  const Point usual = image.size * toPixels_.a;
  Point made = pixels;
  // Bitmaps keep one size and are stretched. Vector images that change get a stepped size, and
  // those at rest the exact one, moved onto whole pixels if upright.
  if (image.isBitmap || paint.anySize) {
    made = usual;
  } else if (textures_.IsChanging(key, pixels)) {
    made = {SizeWhileChanging(pixels.x, usual.x), SizeWhileChanging(pixels.y, usual.y)};
  } else if (IsUpright(t)) {
    place = OnWholePixels(place);
  }
  // At least one pixel, so that a very thin image still has a texture; one that is too large is
  // made smaller and stretched.
  const int width = int(std::clamp(std::round(made.x), 1.0, kLargestTexture));
  const int height = int(std::clamp(std::round(made.y), 1.0, kLargestTexture));
  const Texture* const texture = textures_.Find(
      key, {double(width), double(height)}, true, [&] { return RasterizeImage(image, frame, width, height); });
  Add(*texture, place, paint);
}

void Canvas::DrawText(std::string_view text, const TextStyle& style, const Transform& toScreen, const Paint& paint) {
  const Transform t = toPixels_ * toScreen;
  const Point stretch = Stretch(t);
  // Text has one scale for both axes. The larger keeps it sharp where it is stretched unevenly.
  double scale = std::max(stretch.x, stretch.y);
  if (text.empty() || scale <= 0 || paint.alpha <= 0) return;
  const Point size = MeasureText(text, style);
  const Point reach = Point{1, 1} * style.size;  // how far letters may leave the text's place
  // Text of 100 x 20 points in size 20 is tested as 140 x 60, from -20, -20.
  if (!IsInView(PlaceOf({reach * -1, size + reach * 2}, t))) return;

  const std::string key = TextCacheKey(text, style);
  const bool isChanging = textures_.IsChanging(key, {scale, scale});
  if (isChanging) scale = SizeWhileChanging(scale, toPixels_.a);
  // Text 2000 points wide at scale 3 would need 6000 pixels, so its scale falls to 2.048.
  scale = std::min(scale, kLargestTexture / std::max({size.x, size.y, style.size}));
  const Texture* const texture =
      textures_.Find(key, {scale, scale}, false, [&] { return RasterizeText(text, style, scale); });
  // The texture is larger than the text by a margin on both sides. If 50 points at scale 2 take
  // 100 of 108 pixels, the margin is 4 pixels, and the texture starts 2 points before the origin.
  const double margin = (texture->width - std::ceil(size.x * scale)) / 2;
  const Rect withMargin{Point{-margin, -margin} * (1 / scale), {texture->width / scale, texture->height / scale}};
  const SpritePlace place = PlaceOf(withMargin, t);
  // Moving onto whole pixels would make changing text jump from frame to frame.
  Add(*texture, isChanging || !IsUpright(t) ? place : OnWholePixels(place), paint);
}

void Canvas::FillRect(Rect rect, const Transform& toScreen, const Paint& paint) {
  Add(*white_, PlaceOf(rect, toPixels_ * toScreen), paint);
}
