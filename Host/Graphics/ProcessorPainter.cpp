#include "Host/Graphics/ProcessorPainter.h"

#include <algorithm>
#include <bit>
#include <cmath>

#include "Host/Core/Error.h"

namespace {

// A colour is a number of four bytes, alpha in the highest. Those of textures are multiplied with it already. The parts
// of one or two colours are worked on all at once.
using Parts = uint16_t __attribute__((vector_size(16)));

Parts PartsOf(uint64_t colors) {
  using Bytes = uint8_t __attribute__((vector_size(16)));
  using Colors = uint64_t __attribute__((vector_size(16)));
  const Bytes bytes = Bytes(Colors{colors}), zeros{};
  return Parts(__builtin_shufflevector(bytes, zeros, 0, 16, 1, 17, 2, 18, 3, 19, 4, 20, 5, 21, 6, 22, 7, 23));
}

uint32_t FirstColor(Parts parts) {
  using Bytes = uint8_t __attribute__((vector_size(8)));
  return uint32_t(std::bit_cast<uint64_t>(__builtin_convertvector(parts, Bytes)));
}

// The product of parts that count in 255ths, rounded.
Parts Times(Parts parts, Parts factors) {
  const Parts product = parts * factors + 128;
  return (product + (product >> 8)) >> 8;
}

uint32_t Over(uint32_t behind, uint32_t color) {
  const uint16_t rest = 255 - (color >> 24);
  return color + FirstColor(Times(PartsOf(behind), Parts{} + rest));
}

uint32_t Sum(uint32_t one, uint32_t other) {
  const Parts sum = PartsOf(one) + PartsOf(other);
  return FirstColor(sum > 255 ? Parts{} + 255 : sum);
}

uint32_t* PixelOf(const SDL_Surface& picture, int x, int y) {
  return static_cast<uint32_t*>(picture.pixels) + y * (picture.pitch >> 2) + x;
}

class Pixels : public Texture {
 public:
  explicit Pixels(Surface picture) : Texture(picture->w, picture->h), picture_(std::move(picture)) {
    SDL_PremultiplyAlpha(width, height, kPixelFormat, picture_->pixels, picture_->pitch, kPixelFormat, picture_->pixels,
                         picture_->pitch);
  }
  const uint32_t* At(int x, int y) const { return first_ + y * stride_ + x; }

 private:
  const Surface picture_;
  const uint32_t* const first_ = PixelOf(*picture_, 0, 0);
  const int stride_ = picture_->pitch >> 2;
};

// Whether each pixel of the texture is one of the picture.
bool IsCopied(const Sprite& sprite) {
  const auto& [corner, across, down] = sprite.place;
  return across == Point{double(sprite.texture->width), 0} && down == Point{0, double(sprite.texture->height)} &&
         corner == Point{std::floor(corner.x), std::floor(corner.y)};
}

struct Span {
  int from = 0, to = 0;
};

// Finds the colours of a sprite that is turned or scaled. It counts in parts of the texture's pixels: whole numbers add
// up the same wherever a line begins, and these are so small that one pixel can be stretched over the whole picture.
class Sampler {
 public:
  explicit Sampler(const Sprite& sprite)
      : texture_(static_cast<const Pixels&>(*sprite.texture)), smooth_(sprite.smooth) {
    const Point across = sprite.place.across * (1.0 / texture_.width);
    const Point down = sprite.place.down * (1.0 / texture_.height);
    const Transform toTexture = Transform{across.x, across.y, down.x, down.y, sprite.place.corner}.Inverse();
    const Point middle = toTexture({0.5, 0.5});  // of the picture's first pixel
    start_ = {Fixed(middle.x, kFarthest), Fixed(middle.y, kFarthest)};
    right_ = {Fixed(toTexture.a, kLongestStep), Fixed(toTexture.b, kLongestStep)};
    below_ = {Fixed(toTexture.c, kLongestStep), Fixed(toTexture.d, kLongestStep)};
  }

  // The part of a line of the picture on which the sprite lies.
  Span Within(Span line, int y) const {
    const Place at = PlaceOf(0, y);
    return Within(Within(line, at.x, right_.x, texture_.width * kOne), at.y, right_.y, texture_.height * kOne);
  }

  void Read(Span line, int y, uint32_t* colors) const {
    Place at = PlaceOf(line.from, y);
    for (int x = line.from; x < line.to; ++x, at.x += right_.x, at.y += right_.y) {
      *colors++ = smooth_ ? Mixed(int(at.x >> (kBits - 16)), int(at.y >> (kBits - 16)))
                          : *texture_.At(int(at.x >> kBits), int(at.y >> kBits));
    }
  }

 private:
  struct Place {
    int64_t x, y;
  };
  static constexpr int kBits = 28;
  static constexpr int64_t kOne = 1 << kBits;
  static constexpr double kFarthest = 8e9, kLongestStep = 1e6;  // of which 8,192 each way still add up
  static int64_t Fixed(double number, double most) { return std::llround(std::clamp(number, -most, most) * kOne); }

  Place PlaceOf(int x, int y) const {
    return {start_.x + right_.x * x + below_.x * y, start_.y + right_.y * x + below_.y * y};
  }

  // Where start + step * x is at least 0 and less than the end.
  static Span Within(Span line, int64_t start, int64_t step, int64_t end) {
    if (step < 0) return Within(line, end - 1 - start, -step, end);
    if (step == 0) return start >= 0 && start < end ? line : Span{};
    const auto reaches = [&](int64_t value) {
      return int(std::clamp<int64_t>((value - start + step - 1) / step, line.from, line.to));
    };
    return {start < 0 ? reaches(0) : line.from, start < end ? reaches(end) : line.from};
  }

  // Of the four pixels around that place, which is given in 65536ths.
  uint32_t Mixed(int x, int y) const {
    constexpr int kHalf = 1 << 15;
    x = std::max(x - kHalf, 0), y = std::max(y - kHalf, 0);
    const int column = x >> 16, row = y >> 16;
    const int next = column + 1 < texture_.width;
    const uint32_t* const above = texture_.At(column, row);
    const uint32_t* const below = texture_.At(column, std::min(row + 1, texture_.height - 1));
    const uint64_t upper = uint64_t(above[next]) << 32 | above[0], lower = uint64_t(below[next]) << 32 | below[0];
    if (upper == lower && above[0] == above[next]) return above[0];  // as in most of a drawing

    const uint16_t right = x >> 8 & 0xFF, low = y >> 8 & 0xFF, high = 256 - low;
    const Parts mixed = (PartsOf(upper) * high + PartsOf(lower) * low) >> 8;
    constexpr Parts kLeft{256, 256, 256, 256}, kToRight{65535, 65535, 65535, 65535, 1, 1, 1, 1};
    const Parts shares = mixed * (kLeft + kToRight * right);
    return FirstColor((shares + __builtin_shufflevector(shares, shares, 4, 5, 6, 7, 0, 1, 2, 3)) >> 8);
  }

  const Pixels& texture_;
  const bool smooth_;
  Place start_, right_, below_;  // in the texture: the first pixel's middle, and the steps from one to the next
};

// Lays a sprite's colours on those of the picture.
class Brush {
 public:
  explicit Brush(const Sprite& sprite)
      : isTinted_(sprite.color != Color{} || sprite.alpha < 255),
        isAdditive_(sprite.additive),
        tint_(Times(Parts{sprite.color.blue, sprite.color.green, sprite.color.red, 255}, Parts{} + sprite.alpha)) {}

  void Paint(const uint32_t* colors, int count, uint32_t* picture) const {
    for (int x = 0; x < count; ++x) {
      if (colors[x] == 0) continue;
      const uint32_t color = isTinted_ ? FirstColor(Times(PartsOf(colors[x]), tint_)) : colors[x];
      if (isAdditive_) picture[x] = Sum(picture[x], color);
      else picture[x] = color >> 24 == 255 ? color : Over(picture[x], color);
    }
  }

 private:
  const bool isTinted_, isAdditive_;
  const Parts tint_;
};

}  // namespace

SDL_Point ProcessorPainter::FollowWindow() {
  if (window_) {
    if (!SDL_GetWindowSurface(window_)) throw Error(std::string("The window can't be painted: ") + SDL_GetError());
    SDL_Point size{};
    SDL_GetWindowSizeInPixels(window_, &size.x, &size.y);
    picture_ = NewSurface(size.x, size.y);
  }
  if (!picture_) throw Error(std::string("There is no memory for the picture: ") + SDL_GetError());
  return {picture_->w, picture_->h};
}

std::unique_ptr<Texture> ProcessorPainter::MakeTexture(Surface picture) {
  constexpr int kMost = 1 << 15;  // whose 65536ths an int can count
  if (picture->w >= kMost || picture->h >= kMost) {
    throw Error(
        "a picture of " + std::to_string(picture->w) + " x " + std::to_string(picture->h) + " pixels is too large");
  }
  return std::make_unique<Pixels>(std::move(picture));
}

void ProcessorPainter::Draw(const Sprite& sprite, const SDL_Rect& clip) {
  SDL_Rect area;
  if (!SDL_IntersectRect(&sprite.area, &clip, &area)) return;
  const Pixels& texture = static_cast<const Pixels&>(*sprite.texture);
  const bool isCopied = IsCopied(sprite), isPlain = texture.width == 1 && texture.height == 1;
  const Sampler sampler(sprite);
  const Brush brush(sprite);
  line_.assign(area.w, *texture.At(0, 0));
  for (int y = area.y; y < area.y + area.h; ++y) {
    Span line{area.x, area.x + area.w};
    const uint32_t* colors = line_.data();
    if (isCopied) colors = texture.At(area.x - int(sprite.place.corner.x), y - int(sprite.place.corner.y));
    else line = sampler.Within(line, y);
    if (!isCopied && !isPlain) sampler.Read(line, y, line_.data());
    brush.Paint(colors, line.to - line.from, PixelOf(*picture_, line.from, y));
  }
}

void ProcessorPainter::Show(std::span<const SDL_Rect> changed) {
  if (!window_) return;
  SDL_Surface* const shown = SDL_GetWindowSurface(window_);
  // A window whose size has just changed gets a picture of its own once it has told so.
  if (!shown || shown->w != picture_->w || shown->h != picture_->h) return;
  for (const SDL_Rect& area : changed) {
    SDL_Rect place = area;
    SDL_BlitSurface(picture_.get(), &area, shown, &place);
  }
  SDL_UpdateWindowSurfaceRects(window_, changed.data(), int(changed.size()));
}

Surface ProcessorPainter::Picture() { return Surface(SDL_DuplicateSurface(picture_.get())); }
