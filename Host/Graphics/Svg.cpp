/*
 * Reads an SVG text and draws any frame of it into pixels by SDL_image. The constructor checks the
 * numbers, takes size and view from the opening tag and keeps only what follows that tag.
 * RasterizePart then puts a new opening tag before this body, whose viewBox selects the part and
 * whose width and height set the pixels. Rasterize cuts a frame into bands and draws them at the
 * same time; they share the unchanging body and write to separate rows of one surface.
 */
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
void CheckNumbers(std::string_view text) {
  // A minus is passed over like any other sign, so the size of a number is tested whichever way it
  // points. Exponents are read too: "1e9" is refused.
  const char* const end = text.data() + text.size();
  const auto isOfName = [](unsigned char c) { return c == '#' || c == '-' || c == '_' || std::isalnum(c); };
  for (const char* at = text.data(); at < end; ++at) {
    if (*at == '#') at = std::find_if_not(at, end, isOfName);  // a colour, or what is referred to
    // ".54321" is one number, and a small one.
    const char* const digit = at < end && *at == '.' ? at + 1 : at;
    if (digit == end || !std::isdigit(static_cast<unsigned char>(*digit))) continue;
    double number = 0;
    const auto [behind, error] = std::from_chars(at, end, number);
    if (error != std::errc() || number > kLargestNumber) {
      throw Error("it holds the number " + std::string(at, std::min(behind, at + 20)));
    }
    // The loop's own step then lands just behind the number, so "1.2.3" is read as 1.2 and .3.
    at = behind - 1;
  }
}

// Drawing programs add ids, versions and notes of their own, which nobody draws.
bool IsDrawn(std::string_view attribute) {
  // The attribute is all the text since the last value, such as "path id=", so the name is the
  // last word before the equals sign. A colon marks a prefixed name like "xlink:href".
  const size_t end = attribute.find_last_not_of(" \t\r\n=") + 1;
  const size_t start = attribute.find_last_of(" \t\r\n", end - 1) + 1;
  return attribute.find(':') == attribute.npos && attribute.substr(start, end - start) != "id";
}

void CheckTag(std::string_view tag) {
  if (tag.starts_with('!') || tag.starts_with('?')) return;
  for (size_t quote; (quote = tag.find_first_of("\"'")) != tag.npos;) {
    // Without a closing quote the value runs to the end of the tag. The closing quote is handed
    // over along with the value, which does no harm as it is no digit.
    const size_t end = std::min(tag.find(tag[quote], quote + 1), tag.size() - 1);
    if (IsDrawn(tag.substr(0, quote))) CheckNumbers(tag.substr(quote + 1, end - quote));
    tag.remove_prefix(end + 1);
  }
}

// The library takes all from a < to the next > for a tag, comments too, and reads the text of a <style>.
void CheckDrawing(std::string_view text) {
  for (size_t open = text.find('<'); open != text.npos; open = text.find('<', open)) {
    // An unclosed tag reaches to the end of the text, where the next search finds nothing and the
    // loop ends.
    const size_t close = std::min(text.find('>', open), text.size());
    const std::string_view tag = text.substr(open + 1, close - open - 1);
    CheckTag(tag);
    open = close;
    if (tag.starts_with("style")) CheckNumbers(text.substr(close, text.find('<', close) - close));
  }
}

}  // namespace

Svg::Svg(std::string text) {
  // This comes first, so that a drawing with a number too large never becomes an Svg.
  CheckDrawing(text);
  const size_t start = text.find("<svg");
  const size_t end = text.find('>', start);
  if (start == std::string::npos || end == std::string::npos) throw Error("it has no <svg> tag");
  // The regular expression runs over this tag, and common versions of std::regex recurse deeper
  // with longer input.
  if (end - start > kLongestTag) throw Error("its <svg> tag is too long");
  const std::string tag = text.substr(start, end - start);
  body_ = text.substr(end + 1);

  // The space in front keeps "stroke-width" from passing for "width". A value with a percent sign
  // doesn't match, so the size then comes from the viewBox.
  static const std::regex kAttribute("\\s(width|height|viewBox)\\s*=\\s*[\"']([^\"'%]*)[\"']");
  for (std::sregex_iterator match(tag.begin(), tag.end(), kAttribute), last; match != last; ++match) {
    const std::string name = match->str(1);
    std::string value = match->str(2);
    std::replace(value.begin(), value.end(), ',', ' ');
    // atof stops at the unit: "24px" is 24.
    if (name == "width") size_.x = std::atof(value.c_str());
    if (name == "height") size_.y = std::atof(value.c_str());
    if (name == "viewBox") {
      std::sscanf(value.c_str(), "%lf %lf %lf %lf", &view_.position.x, &view_.position.y, &view_.size.x, &view_.size.y);
    }
  }
  // Size and view fill in for each other, and the order matters: a viewBox of 24 by 24 alone gives
  // that size, a width and height alone give a view from the origin. With neither, the last test
  // throws.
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
  // The stream reads from the string without copying it, so the string must live until the picture
  // is loaded.
  SDL_RWops* source = SDL_RWFromConstMem(sized.data(), int(sized.size()));
  const Surface loaded(IMG_LoadSVG_RW(source));
  SDL_RWclose(source);
  if (!loaded) throw Error(SDL_GetError());
  // The library may return a slightly different size; the smaller one counts, so that no band
  // writes into its neighbour's rows.
  SDL_ConvertPixels(std::min(width, loaded->w), std::min(height, loaded->h), loaded->format->format, loaded->pixels,
                    loaded->pitch, kPixelFormat, static_cast<char*>(into.pixels) + top * into.pitch, into.pitch);
}

Surface Svg::Rasterize(int frame, int frames, int width, int height) const {
  Rect part = view_;
  // The width is divided first, as the position counts in whole frames: in a view 400 wide with 4
  // frames, frame 2 starts at 200 and is 100 wide.
  part.size.x /= frames;
  part.position.x += frame * part.size.x;
  // A background takes so long that a window would stand still: it is drawn in bands side by side.
  constexpr int kPixelsPerBand = 40'000;
  // 400 by 300 pixels make 3 bands; anything under 80,000 pixels is drawn in one.
  const int bands = std::clamp(width * height / kPixelsPerBand, 1, 8);
  Surface whole = NewSurface(width, height);
  if (!whole) throw Error(SDL_GetError());
  const auto drawBand = [&](int band) {
    const double scale = part.size.y / height;
    // Each band ends where the next one starts, whatever the rounding: 100 rows in 3 bands are 33,
    // 33 and 34.
    const int top = height * band / bands, rows = height * (band + 1) / bands - top;
    RasterizePart({part.position + Point{0, top * scale}, {part.size.x, rows * scale}}, *whole, top, rows);
  };
  std::vector<std::future<void>> others;
  for (int band = 1; band < bands; ++band) others.push_back(std::async(drawBand, band));
  drawBand(0);
  // Waits for each band and passes on its error. If band 0 throws before this, the futures still
  // wait when they are destroyed, while the surface is alive.
  for (std::future<void>& band : others) band.get();
  return whole;
}
