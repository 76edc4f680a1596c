#include "Host/Graphics/SharedDrawings.h"

#include <cstdio>
#include <sstream>
#include <unordered_map>
#include <utility>

#include "Host/Core/Assets.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"

namespace {

constexpr const char* kFile = "Shared.cfg";
constexpr size_t kColorLength = 7;  // #rrggbb

SharedDrawing ReadRow(const KeyValueLine& line) {
  SharedDrawing row;
  std::istringstream words(line.value);
  words >> row.drawing;
  for (std::string word; words >> word;) {
    Point size;
    if (word.size() == 2 * kColorLength + 1 && word[kColorLength] == '>') {
      row.palette.emplace_back(word.substr(0, kColorLength), word.substr(kColorLength + 1));
    } else if (std::sscanf(word.c_str(), "%lfx%lf", &size.x, &size.y) == 2) {
      row.size = size;
    } else {
      LogFault(LineProblem(kFile, line.number, "\"" + word + "\" is neither a size nor a change of colour"));
    }
  }
  return row;
}

}  // namespace

std::string SharedDrawing::Recolored(std::string svg) const {
  for (size_t at = svg.find('#'); at != svg.npos; at = svg.find('#', at + 1)) {
    for (const auto& [from, to] : palette) {
      if (svg.compare(at, kColorLength, from) != 0) continue;
      svg.replace(at, kColorLength, to);
      break;
    }
  }
  return svg;
}

const SharedDrawing* FindSharedDrawing(std::string_view name) {
  static std::unordered_map<std::string, SharedDrawing> rows;
  static int version = 0;
  if (std::exchange(version, AssetsVersion()) != AssetsVersion()) {
    rows.clear();
    const std::string content = HasFile(kFile) ? ReadAsset(PathOfFile(kFile)) : "";
    for (const KeyValueLine& line : ReadKeyValues(content, kFile)) rows[PlainName(line.key)] = ReadRow(line);
  }
  const auto found = rows.find(PlainName(name));
  return found == rows.end() ? nullptr : &found->second;
}
