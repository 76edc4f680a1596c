/*
 * Reads named rows of colours from a file and tells which colours a word stands for. ColorsOf
 * reads the file again after the version of the assets has changed, then asks ColorsAmong.
 * ReadPalettes uses ColorsAmong too while its table grows, so a row can be built from rows above
 * it but not below.
 */
#include "Host/Graphics/Palettes.h"

#include <sstream>
#include <unordered_map>
#include <utility>

#include "Host/Core/Assets.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"

namespace {

constexpr const char* kFile = "Palettes.cfg";

using Palettes = std::unordered_map<std::string, Palette>;

Palette ColorsAmong(const Palettes& palettes, std::string_view word) {
  if (word.starts_with('#') && word.size() == std::string_view("#rrggbb").size()) return {std::string(word)};
  const auto found = palettes.find(PlainName(word));
  return found == palettes.end() ? Palette() : found->second;
}

Palettes ReadPalettes() {
  Palettes palettes;
  const std::string content = HasFile(kFile) ? ReadAsset(PathOfFile(kFile)) : "";
  for (const KeyValueLine& line : ReadKeyValues(content, kFile)) {
    Palette palette;
    std::istringstream words(line.value);
    for (std::string word; words >> word;) {
      const Palette colors = ColorsAmong(palettes, word);
      // A word without colours is logged and adds nothing, while the rest of its row still counts.
      if (colors.empty()) LogFault(LineProblem(kFile, line.number, "\"" + word + "\" is no colour and no row above"));
      palette.insert(palette.end(), colors.begin(), colors.end());
    }
    // The first row of a name stays.
    if (!palettes.emplace(PlainName(line.key), palette).second) {
      LogFault(LineProblem(kFile, line.number, "\"" + line.key + "\" has a row already"));
    }
  }
  return palettes;
}

}  // namespace

Palette ColorsOf(std::string_view word) {
  static Palettes palettes;
  static int version = 0;
  if (std::exchange(version, AssetsVersion()) != AssetsVersion()) palettes = ReadPalettes();
  return ColorsAmong(palettes, word);
}
