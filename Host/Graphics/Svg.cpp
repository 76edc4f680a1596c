#include "Host/Graphics/Svg.h"

#include <SDL_image.h>

#include <algorithm>
#include <cctype>
#include <charconv>
#include <cstdio>
#include <cstdlib>
#include <future>
#include <regex>
#include <vector>

#include "Host/Core/Error.h"

namespace {

constexpr size_t kLongestTag = 4000;
constexpr double kLargestNumber = 10'000;

// The library that draws hangs or crashes on numbers beyond all measure.
void CheckNumbers(const std::string& text) {
  const char* const end = text.data() + text.size();
  const auto isOfColor = [](unsigned char c) { return c == '#' || std::isxdigit(c); };
  for (const char* at = text.data(); at < end; ++at) {
    if (*at == '#') at = std::find_if_not(at, end, isOfColor);
    if (at == end || !std::isdigit(static_cast<unsigned char>(*at))) continue;
    double number = 0;
    const auto [behind, error] = std::from_chars(at, end, number);
    if (error != std::errc() || number > kLargestNumber) {
      throw Error("it holds the number " + std::string(at, std::min(behind, at + 20)));
    }
    at = behind - 1;
  }
}

}  // namespace

Svg::Svg(std::string text) {
  CheckNumbers(text);
  const size_t start = text.find("<svg");
  const size_t end = text.find('>', start);
  if (start == std::string::npos || end == std::string::npos) throw Error("it has no <svg> tag");
  if (end - start > kLongestTag) throw Error("its <svg> tag is too long");
  const std::string tag = text.substr(start, end - start);
  body_ = text.substr(end + 1);

  static const std::regex kAttribute("\\s(width|height|viewBox)\\s*=\\s*[\"']([^\"'%]*)[\"']");
  for (std::sregex_iterator match(tag.begin(), tag.end(), kAttribute), last; match != last; ++match) {
    const std::string name = match->str(1);
    std::string value = match->str(2);
    std::replace(value.begin(), value.end(), ',', ' ');
    if (name == "width") size_.x = std::atof(value.c_str());
    if (name == "height") size_.y = std::atof(value.c_str());
    if (name == "viewBox") {
      std::sscanf(value.c_str(), "%lf %lf %lf %lf", &view_.position.x, &view_.position.y, &view_.size.x, &view_.size.y);
    }
  }
  if (view_.size.x <= 0 || view_.size.y <= 0) view_ = {{}, size_};
  if (size_.x <= 0 || size_.y <= 0) size_ = view_.size;
  if (size_.x <= 0 || size_.y <= 0) throw Error("it has no width and height");
}

void Svg::RasterizePart(Rect part, SDL_Surface& into, int top, int height) const {
  const int width = into.w;
  char tag[256];
  std::snprintf(tag, sizeof tag,
                "<svg width=\"%d\" height=\"%d\" viewBox=\"%.9g %.9g %.9g %.9g\" "
                "preserveAspectRatio=\"none\">",
                width, height, part.position.x, part.position.y, part.size.x, part.size.y);
  const std::string sized = tag + body_;
  SDL_RWops* source = SDL_RWFromConstMem(sized.data(), int(sized.size()));
  const Surface loaded(IMG_LoadSVG_RW(source));
  SDL_RWclose(source);
  if (!loaded) throw Error(SDL_GetError());
  SDL_ConvertPixels(std::min(width, loaded->w), std::min(height, loaded->h), loaded->format->format, loaded->pixels,
                    loaded->pitch, kPixelFormat, static_cast<char*>(into.pixels) + top * into.pitch, into.pitch);
}

Surface Svg::Rasterize(int frame, int frames, int width, int height) const {
  Rect part = view_;
  part.size.x /= frames;
  part.position.x += frame * part.size.x;
  // A background takes so long that a window would stand still: it is drawn in bands side by side.
  constexpr int kPixelsPerBand = 40'000;
  const int bands = std::clamp(width * height / kPixelsPerBand, 1, 8);
  Surface whole = NewSurface(width, height);
  if (!whole) throw Error(SDL_GetError());
  const auto drawBand = [&](int band) {
    const double scale = part.size.y / height;
    const int top = height * band / bands, rows = height * (band + 1) / bands - top;
    RasterizePart({part.position + Point{0, top * scale}, {part.size.x, rows * scale}}, *whole, top, rows);
  };
  std::vector<std::future<void>> others;
  for (int band = 1; band < bands; ++band) others.push_back(std::async(std::launch::async, drawBand, band));
  drawBand(0);
  for (std::future<void>& band : others) band.get();
  return whole;
}
