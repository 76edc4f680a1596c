/*
 * Turns picture names into sizes and frame counts, and later into pixels. FindImage keeps one
 * entry for each plain name; LookUp fills it from a made drawing, else from a file, reached
 * directly or through a shared drawing, else as a placeholder. An entry holds no pixels, so
 * RasterizeImage goes through the same sources in the same order whenever it draws. When the
 * version of the assets changes, entries are worked out again in place, which keeps references
 * handed out before valid.
 */
#include "Host/Graphics/Images.h"

#include <SDL_image.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <memory>
#include <unordered_map>

#include "Host/Core/Error.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/Value.h"
#include "Host/Graphics/MadeDrawings.h"
#include "Host/Graphics/SharedDrawings.h"
#include "Host/Graphics/Svg.h"
#include "Host/Graphics/Text.h"

namespace {

// Button@4.svg holds four frames.
int FramesInFileName(const std::string& path) {
  const size_t at = path.rfind('@');
  int frames = 1;
  // Reading stops at the first character that is no digit, and without a number behind the @ the 1
  // stays.
  if (at != std::string::npos) std::from_chars(&path[at + 1], path.data() + path.size(), frames);
  // Widths are divided by this, so "@0" has to count as one frame.
  return std::max(frames, 1);
}

bool IsSvg(const std::string& path) { return PlainName(path).ends_with(".svg"); }

// A picture that would fill the memory is none.
void CheckSize(Point size) {
  constexpr double kLargest = 8192;
  if (size.x > kLargest || size.y > kLargest) {
    throw Error("it is " + NumberText(size.x) + " x " + NumberText(size.y) + " large");
  }
}

// From its first bytes. In a JPEG the size stands behind any number of other segments.
Point SizeOfBitmap(std::string_view file) {
  // Highest byte first. Bytes behind the end count as 0, so a file cut short isn't read past its
  // end.
  const auto read = [&](size_t at, int bytes) {
    uint32_t number = 0;
    for (size_t i = at; i < at + bytes; ++i) number = number << 8 | (i < file.size() ? uint8_t(file[i]) : 0);
    return number;
  };
  if (file.starts_with("\x89PNG")) return {double(read(16, 4)), double(read(20, 4))};
  // A segment is two bytes of kind, then a length that includes its own two bytes: one at 2 with
  // length 16 leads to the next at 20.
  for (size_t at = 2; file.starts_with("\xff\xd8") && at < file.size(); at += 2 + read(at + 2, 2)) {
    const uint32_t kind = read(at, 2);
    // These kinds open a frame and give its height before its width. c4, c8 and cc lie in the same
    // range but are no frames.
    if (kind >= 0xffc0 && kind <= 0xffcf && kind != 0xffc4 && kind != 0xffc8 && kind != 0xffcc) {
      return {double(read(at + 7, 2)), double(read(at + 5, 2))};
    }
  }
  throw Error("it is neither an SVG nor a PNG nor a JPEG");
}

Surface DecodeBitmap(const std::string& path) {
  const std::string content = ReadAsset(path);
  // Comes before the decoding, since 8192 x 8192 pixels of four bytes already take 256 MiB.
  CheckSize(SizeOfBitmap(content));
  // SDL reads straight from the content without a copy, so the content must outlive the loading.
  const Surface loaded(IMG_Load_RW(SDL_RWFromConstMem(content.data(), int(content.size())), /*freesrc=*/1));
  Surface converted(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), kPixelFormat, 0) : nullptr);
  if (!converted) throw Error(SDL_GetError());
  return converted;
}

Surface CutFrame(const Surface& strip, int frame, int frames) {
  // Multiplied before it is divided: four frames in a strip of 10 pixels begin at 0, 2, 5 and 7,
  // each 2 wide.
  SDL_Rect part{strip->w * frame / frames, 0, strip->w / frames, strip->h};
  Surface cut = NewSurface(part.w, part.h);
  // Copies the alpha as it is; blending would mix half-clear pixels with what the new surface
  // holds.
  SDL_SetSurfaceBlendMode(strip.get(), SDL_BLENDMODE_NONE);
  SDL_BlitSurface(strip.get(), &part, cut.get(), nullptr);
  return cut;
}

void ReadFile(ImageInfo& image, const std::string& path) {
  image.frames = FramesInFileName(path);
  if (IsSvg(path)) {
    image.size = Svg(ReadAsset(path)).size();
  } else {
    const Surface bitmap = DecodeBitmap(path);
    image.size = {double(bitmap->w), double(bitmap->h)};
    image.isBitmap = true;
  }
  image.size.x /= image.frames;
}

std::string PathOfDrawing(std::string_view name) {
  const SharedDrawing* const shared = FindSharedDrawing(name);
  return PathOfFile(shared ? shared->drawing : name);
}

ImageInfo LookUp(const std::string& name) {
  ImageInfo image;
  image.name = name;
  // RasterizeImage asks for these first too, so the size belongs to what is drawn.
  if (const std::string* const made = FindMadeDrawing(name)) {
    image.size = Svg(*made).size();
    return image;
  }
  if (const std::string path = PathOfDrawing(name); !path.empty()) {
    const bool isRead = Guarded("The picture", path, [&] {
      ReadFile(image, path);
      // A row's size is that of one frame, so it is set after ReadFile has divided the width.
      if (const SharedDrawing* const shared = FindSharedDrawing(name)) image.size = shared->size.value_or(image.size);
      CheckSize(image.size);
      image.hasFile = true;
    });
    if (isRead) return image;
  }
  // Made afresh, so that nothing of a file that was half read stays in it.
  return {.size = {60, 60}, .isPlaceholder = true, .name = name};
}

// A plate with the name on it, a word to a line.
Surface DrawPlaceholder(std::string name, int width, int height) {
  Surface picture =
      Svg("<svg width='60' height='60'><rect width='60' height='60' fill='#fdf2d6' stroke='#96683e'/></svg>")
          .Rasterize(0, 1, width, height);
  std::ranges::replace(name, '_', ' ');
  const TextStyle style{.font = "Dozize_Rariroz.ida", .size = 11, .wrapWidth = 1, .align = TextStyle::Middle};
  const Point size = MeasureText(name, style);
  // The smaller factor makes the text fit both ways: 80 x 24 on a plate of 60 x 60 gets 48 / 80 =
  // 0.6, not 48 / 24 = 2.
  const Surface text = RasterizeText(name, style, std::min(width * 0.8 / size.x, height * 0.8 / size.y));
  SDL_SetSurfaceColorMod(text.get(), 70, 50, 40);
  SDL_Rect place{(width - text->w) / 2, (height - text->h) / 2, 0, 0};
  SDL_BlitSurface(text.get(), nullptr, picture.get(), &place);
  return picture;
}

}  // namespace

const ImageInfo& FindImage(std::string_view name) {
  static std::unordered_map<std::string, ImageInfo> images;
  static int version = 0;
  if (version != AssetsVersion()) {
    version = AssetsVersion();
    for (auto& [known, image] : images) image = LookUp(image.name);
  }
  const std::string plain = PlainName(name);
  auto found = images.find(plain);
  if (found == images.end()) found = images.emplace(plain, LookUp(std::string(name))).first;
  if (found->second.isPlaceholder) LogFault("There is no picture " + found->second.name + ".");
  return found->second;
}

Surface RasterizeImage(const ImageInfo& image, int frame, int width, int height) {
  frame = std::clamp(frame, 0, image.frames - 1);
  if (const std::string* const made = FindMadeDrawing(image.name)) return Svg(*made).Rasterize(0, 1, width, height);
  if (image.hasFile) {
    const std::string path = PathOfDrawing(image.name);
    const SharedDrawing* const shared = FindSharedDrawing(image.name);
    Surface picture;
    Guarded("The picture", path, [&] {
      // A bitmap is cut but neither scaled nor recoloured; changes of colour work on the text of
      // an SVG.
      if (!IsSvg(path)) picture = CutFrame(DecodeBitmap(path), frame, image.frames);
      else
        picture = Svg(shared ? shared->Recolored(ReadAsset(path)) : ReadAsset(path))
                      .Rasterize(frame, image.frames, width, height);
    });
    // Empty when the file could be read for its size but not now; then the placeholder steps in.
    if (picture) return picture;
  }
  return DrawPlaceholder(image.name, width, height);
}

bool IsOpaqueAt(const ImageInfo& image, int frame, Point part) {
  // Drawn anew at each call. Rounding up leaves one pixel of a side shorter than 1.
  const Surface picture = RasterizeImage(image, frame, int(std::ceil(image.size.x)), int(std::ceil(image.size.y)));
  // A part of 1 would otherwise land one pixel beyond the edge.
  const int x = std::clamp(int(part.x * picture->w), 0, picture->w - 1);
  const int y = std::clamp(int(part.y * picture->h), 0, picture->h - 1);
  // The pitch counts bytes and may exceed the width's. Alpha is the highest byte, and only 0
  // counts as clear.
  return static_cast<const Uint32*>(picture->pixels)[y * picture->pitch / 4 + x] >> 24 != 0;
}
