/*
 * Finds a font for each character and measures and opens it through SDL_ttf. FindFont keeps a
 * chain for each name and style: first the font asked for or its substitute, then the fallbacks. A
 * chain opens its files one by one, the later ones only when a character is missing in those
 * before. The opened faces are shared by all chains through LoadFace and stay until the program
 * ends, so chains may hold plain pointers to them.
 */
#include "Host/Graphics/Fonts.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <string_view>
#include <tuple>
#include <unordered_map>

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"

namespace {

constexpr int kMeasuringSize = 256;  // large, so that widths are exact

struct FontRow {
  std::string_view name;  // in lower case
  const char* regular;    // files of Debian's font packages
  const char* bold;
};

// clang-format off
constexpr FontRow kFonts[] = {
    {"fult____.ttf",       "Quicksand-Medium.ttf", "Quicksand-Bold.ttf"},
    {"fubd____.ttf",       "Quicksand-Bold.ttf",   "Quicksand-Bold.ttf"},
    {"dabd____.ttf",       "Quicksand-Bold.ttf",   "Quicksand-Bold.ttf"},
    {"qlassik_tb.ttf",     "Quicksand-Bold.ttf",   "Quicksand-Bold.ttf"},
    {"dozize_rariroz.ida", "Dosis-ExtraBold.otf",  "Dosis-ExtraBold.otf"},
    {"scoreflash.fnt",     "Dosis-ExtraBold.otf",  "Dosis-ExtraBold.otf"},
    {"scoreflash42.fnt",   "Dosis-ExtraBold.otf",  "Dosis-ExtraBold.otf"},
    {"inconsolata.ttf",    "DejaVuSansMono.ttf",   "DejaVuSansMono-Bold.ttf"},
    {"",                   "Quicksand-Medium.ttf", "Quicksand-Bold.ttf"},  // for any other
};

// In this order they step in for characters that a font lacks: Russian, Japanese, signs.
constexpr FontRow kFallbacks[] = {
    {"", "eurof55.ttf",       "eurof75.ttf"},
    {"", "Mplus1-Medium.otf", "Mplus1-Bold.otf"},
    {"", "DejaVuSans.ttf",    "DejaVuSans-Bold.ttf"},
};
// clang-format on

// Where Debian's packages put fonts.
const std::unordered_map<std::string, std::string>& InstalledFonts() {
  // The folders are walked once; a font installed later is found after a restart.
  static const auto installed = [] {
    std::unordered_map<std::string, std::string> paths;
    for (const char* folder : {"/usr/share/fonts", "/usr/local/share/fonts"}) {
      // A folder that is absent or that this user may not read has no fonts for him.
      std::error_code error;
      constexpr auto kOptions = std::filesystem::directory_options::skip_permission_denied;
      for (std::filesystem::recursive_directory_iterator file(folder, kOptions, error), end; file != end;
           file.increment(error)) {
        // The first file of a name wins, so /usr/share goes before /usr/local/share.
        paths.emplace(PlainName(file->path().string()), file->path().string());
      }
    }
    return paths;
  }();
  return installed;
}

std::string PathOfInstalled(const std::string& fileName) {
  const auto font = InstalledFonts().find(PlainName(fileName));
  return font == InstalledFonts().end() ? "" : font->second;
}

// Nothing, and a line in the log, for a font that is missing or broken.
const Face* LoadFace(const FontFile& file) {
  static std::map<std::pair<std::string, int>, std::unique_ptr<Face>> faces;
  const std::string asset = PathOfFile(file.name);
  // A file among the assets goes before an installed one of the same name.
  const std::string path = asset.empty() ? PathOfInstalled(file.name) : asset;
  if (path.empty()) {
    LogFault("The font " + file.name + " is missing; another one steps in.");
    return nullptr;
  }
  // The entry is made before the font is opened. If that fails it stays null, and later calls
  // return null without another try.
  auto [face, isNew] = faces.try_emplace({path, file.style});
  if (isNew) {
    Guarded("The font", path,
            [&] { face->second = std::make_unique<Face>(path, asset.empty() ? "" : ReadAsset(asset), file.style); });
  }
  return face->second.get();
}

// Stops at the row with the empty name, which must therefore stay the last.
const FontRow& RowFor(const std::string& font) {
  const FontRow* row = kFonts;
  while (!row->name.empty() && row->name != PlainName(font)) ++row;
  return *row;
}

FontChain MakeChain(const std::string& font, bool bold, bool italic) {
  const int slant = italic ? TTF_STYLE_ITALIC : TTF_STYLE_NORMAL;
  const FontRow& row = RowFor(font);
  std::vector<FontFile> files;
  if (HasFile(font) || !PathOfInstalled(font).empty()) {
    // A font that is there itself is made bold by SDL_ttf, while a substitute has a bold file of
    // its own.
    files.push_back({font, slant | (bold ? TTF_STYLE_BOLD : TTF_STYLE_NORMAL)});
  } else {
    if (row.name.empty() && !font.empty()) {
      LogFault("The font " + font + " is unknown; another one steps in.");
    }
    files.push_back({bold ? row.bold : row.regular, slant});
  }
  // Some names mean a bold font even without the flag: fubd____.ttf has the same file in both
  // columns, so its fallbacks are bold too. A string_view compares the text and not the pointers.
  const bool isHeavy = bold || row.regular == std::string_view(row.bold);
  for (const FontRow& fallback : kFallbacks) {
    files.push_back({isHeavy ? fallback.bold : fallback.regular, slant});
  }
  return FontChain(std::move(files));
}

}  // namespace

// The content is kept as a member because SDL reads from that memory without copying it, for as
// long as the fonts are open.
Face::Face(const std::string& path, std::string content, int style) : content_(std::move(content)) {
  if (!TTF_WasInit() && TTF_Init() != 0) throw Error(std::string("SDL_ttf: ") + TTF_GetError());
  // The same font is opened twice: one stays at the measuring size, the other is resized by
  // AtSize, so drawing doesn't disturb the widths.
  for (auto* font : {&measuring_, &drawing_}) {
    SDL_RWops* source = content_.empty() ? SDL_RWFromFile(path.c_str(), "rb")
                                         : SDL_RWFromConstMem(content_.data(), int(content_.size()));
    font->reset(source ? TTF_OpenFontRW(source, /*freesrc=*/1, kMeasuringSize) : nullptr);
    if (!*font) throw Error(SDL_GetError());
    TTF_SetFontHinting(font->get(), TTF_HINTING_LIGHT_SUBPIXEL);
    TTF_SetFontStyle(font->get(), style);
  }
}

bool Face::Has(char32_t character) const { return TTF_GlyphIsProvided32(measuring_.get(), character); }

double Face::Width(const std::string& text) const {
  int width = 0;
  TTF_SizeUTF8(measuring_.get(), text.c_str(), &width, nullptr);
  // In units of the font size: 512 pixels at size 256 give 2, so the text is 40 wide at size 20.
  return double(width) / kMeasuringSize;
}

double Face::Ascent() const { return double(TTF_FontAscent(measuring_.get())) / kMeasuringSize; }

double Face::Height() const {
  // The descent is negative, so subtracting it adds the part below the baseline.
  return double(TTF_FontAscent(measuring_.get()) - TTF_FontDescent(measuring_.get())) / kMeasuringSize;
}

// The font is shared, and the next call changes its size, so use it before asking for another.
TTF_Font* Face::AtSize(double pixels) const {
  // At one typographic point, the resolution gives the size in steps of 1/72 pixel.
  const unsigned resolution = std::max(1L, std::lround(pixels * 72));
  TTF_SetFontSizeDPI(drawing_.get(), 1, resolution, resolution);
  return drawing_.get();
}

// Opens files until one works, so a finished chain has at least one face.
FontChain::FontChain(std::vector<FontFile> files) : files_(std::move(files)) {
  while (faces_.empty()) {
    if (!LoadNext()) throw Error("None of the fonts that the game needs is installed.");
  }
}

// True means that a file was tried, not that it could be opened; false means that none is left.
bool FontChain::LoadNext() {
  if (next_ == files_.size()) return false;
  if (const Face* face = LoadFace(files_[next_++])) faces_.push_back(face);
  return true;
}

const Face& FontChain::FaceFor(char32_t character) {
  // Kept outside the loop, so that after loading only the new faces are asked.
  size_t i = 0;
  do {
    for (; i < faces_.size(); ++i) {
      if (faces_[i]->Has(character)) return *faces_[i];
    }
  } while (LoadNext());
  // No font has the character; the last face has to do.
  return *faces_.back();
}

FontChain& FindFont(const std::string& font, bool bold, bool italic) {
  static std::map<std::tuple<std::string, bool, bool>, FontChain> chains;
  static int version = 0;
  // New assets may bring or replace fonts. This ends the chains returned before, so don't keep the
  // reference across such a change.
  if (version != AssetsVersion()) chains.clear();
  version = AssetsVersion();
  const std::tuple key{font, bold, italic};
  auto chain = chains.find(key);
  if (chain == chains.end()) chain = chains.emplace(key, MakeChain(font, bold, italic)).first;
  return chain->second;
}
