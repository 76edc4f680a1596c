#include "Host/Graphics/Fonts.h"

#include <cmath>
#include <filesystem>
#include <map>
#include <memory>
#include <tuple>
#include <unordered_map>

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Log.h"

namespace {

constexpr int kMeasuringSize = 256;  // large, so that widths are exact

struct FontRow {
  const char* name;     // in lower case
  const char* regular;  // files of Debian's font packages
  const char* bold;
};

constexpr FontRow kFonts[] = {
    {"fult____.ttf",       "Quicksand-Medium.ttf",  "Quicksand-Bold.ttf"},
    {"fubd____.ttf",       "Quicksand-Bold.ttf",    "Quicksand-Bold.ttf"},
    {"dabd____.ttf",       "Quicksand-Bold.ttf",    "Quicksand-Bold.ttf"},
    {"qlassik_tb.ttf",     "Quicksand-Bold.ttf",    "Quicksand-Bold.ttf"},
    {"dozize_rariroz.ida", "Comfortaa-Bold.ttf",    "Comfortaa-Bold.ttf"},
    {"inconsolata.ttf",    "DejaVuSansMono.ttf",    "DejaVuSansMono-Bold.ttf"},
    {"scoreflash.fnt",     "Comfortaa-Bold.ttf",    "Comfortaa-Bold.ttf"},
    {"scoreflash42.fnt",   "Comfortaa-Bold.ttf",    "Comfortaa-Bold.ttf"},
};

// In this order they step in for a missing character: Russian, Japanese, signs.
constexpr FontRow kFallbacks[] = {
    {"", "Comfortaa-Regular.ttf", "Comfortaa-Bold.ttf"},
    {"", "Mplus1-Medium.otf",     "Mplus1-Bold.otf"},
    {"", "DejaVuSans.ttf",        "DejaVuSans-Bold.ttf"},
};

// Where Debian's packages put fonts.
const std::unordered_map<std::string, std::string>& InstalledFonts() {
  static const auto installed = [] {
    std::unordered_map<std::string, std::string> paths;
    std::error_code absent;
    for (const char* folder : {"/usr/share/fonts", "/usr/local/share/fonts"}) {
      for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, absent)) {
        paths.emplace(PlainName(entry.path().string()), entry.path().string());
      }
    }
    return paths;
  }();
  return installed;
}

std::string PathOfFont(const std::string& fileName) {
  if (std::string asset = PathOfFile(fileName); !asset.empty()) return asset;
  const auto installed = InstalledFonts().find(PlainName(fileName));
  return installed == InstalledFonts().end() ? "" : installed->second;
}

const Face* LoadFace(const std::string& fileName, int style) {
  static std::map<std::pair<std::string, int>, std::unique_ptr<Face>> faces;
  const std::string path = PathOfFont(fileName);
  if (path.empty()) {
    LogLineOnce("The font " + fileName + " is missing; another one steps in.");
    return nullptr;
  }
  auto [entry, isNew] = faces.try_emplace({path, style});
  if (isNew) {
    try {
      entry->second = std::make_unique<Face>(path, style);
    } catch (const Error& error) {
      LogLineOnce(error.what());
    }
  }
  return entry->second.get();
}

std::vector<const Face*> LoadFaces(const std::string& font, bool bold, bool italic) {
  std::vector<const Face*> faces;
  const int slant = italic ? TTF_STYLE_ITALIC : TTF_STYLE_NORMAL;
  auto add = [&](const std::string& fileName, int style) {
    if (const Face* face = LoadFace(fileName, style)) faces.push_back(face);
  };
  bool isKnown = HasFile(font);
  if (isKnown) add(font, slant | (bold ? TTF_STYLE_BOLD : 0));
  for (const FontRow& row : kFonts) {
    if (row.name != PlainName(font)) continue;
    isKnown = true;
    add(bold ? row.bold : row.regular, slant);
  }
  if (!isKnown && !font.empty()) LogLineOnce("The font " + font + " is unknown; another one steps in.");
  if (!isKnown) add(bold ? "Quicksand-Bold.ttf" : "Quicksand-Medium.ttf", slant);
  for (const FontRow& row : kFallbacks) add(bold ? row.bold : row.regular, slant);
  if (faces.empty()) throw Error("No font is installed: see the list of packages that the game needs.");
  return faces;
}

}  // namespace

Face::Face(const std::string& path, int style) {
  if (!TTF_WasInit() && TTF_Init() != 0) throw Error(std::string("SDL_ttf: ") + TTF_GetError());
  const bool isInstalled = InstalledFonts().contains(PlainName(path)) && !HasFile(path);
  if (!isInstalled) file_ = ReadAsset(path);
  auto open = [&] {
    SDL_RWops* source = isInstalled ? SDL_RWFromFile(path.c_str(), "rb")
                                    : SDL_RWFromConstMem(file_.data(), int(file_.size()));
    TTF_Font* font = source ? TTF_OpenFontRW(source, 1, kMeasuringSize) : nullptr;
    if (!font) throw Error("The font " + path + " can't be read: " + TTF_GetError());
    TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
    TTF_SetFontStyle(font, style);
    return font;
  };
  measuring_ = open();
  drawing_ = open();
}

Face::~Face() {
  if (!TTF_WasInit()) return;
  if (measuring_) TTF_CloseFont(measuring_);
  if (drawing_) TTF_CloseFont(drawing_);
}

bool Face::Has(char32_t character) const { return TTF_GlyphIsProvided32(measuring_, character); }

double Face::Width(const std::string& text) const {
  int width = 0;
  TTF_SizeUTF8(measuring_, text.c_str(), &width, nullptr);
  return double(width) / kMeasuringSize;
}

double Face::Ascent() const { return double(TTF_FontAscent(measuring_)) / kMeasuringSize; }

double Face::Height() const {
  return double(TTF_FontAscent(measuring_) - TTF_FontDescent(measuring_)) / kMeasuringSize;
}

TTF_Font* Face::AtSize(double pixels) const {
  // At one typographic point, the resolution gives the size in steps of 1/72 pixel.
  const unsigned resolution = std::max(1L, std::lround(pixels * 72));
  TTF_SetFontSizeDPI(drawing_, 1, resolution, resolution);
  return drawing_;
}

const std::vector<const Face*>& FindFaces(const std::string& font, bool bold, bool italic) {
  static std::map<std::tuple<std::string, bool, bool>, std::vector<const Face*>> known;
  static int version = 0;
  if (version != AssetsVersion()) known.clear();
  version = AssetsVersion();
  auto [entry, isNew] = known.try_emplace({font, bold, italic});
  if (isNew) entry->second = LoadFaces(font, bold, italic);
  return entry->second;
}
