/*
 * Works out which drawing, size and changes of colour stand behind a name that shares a drawing.
 * Rows holds the lines of the file, split into single names and families, whose keys are regular
 * expressions, and remembers each answer, also when it is none. ReadRow asks FindSharedDrawing for
 * its own drawing, so rows can build on rows and Find is entered again while it still runs. A new
 * version of the assets empties everything, and pointers handed out before then no longer hold.
 */
#include "Host/Graphics/SharedDrawings.h"

#include <cstdio>
#include <regex>
#include <sstream>
#include <unordered_map>
#include <utility>

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"
#include "Host/Graphics/Palettes.h"

namespace {

constexpr const char* kFile = "Shared.cfg";
constexpr size_t kLongestName = 255;

bool AddChangesOfColor(SharedDrawing& row, const std::string& word) {
  const size_t arrow = word.find('>');
  if (arrow == word.npos) return false;
  const Palette from = ColorsOf(word.substr(0, arrow));
  const Palette to = ColorsOf(word.substr(arrow + 1));
  // Colours are paired by position, so two palettes must be equally long. Nothing has been added
  // to the row yet.
  if (from.empty() || from.size() != to.size()) return false;
  for (size_t i = 0; i < from.size(); ++i) row.changesOfColor.emplace_back(from[i], to[i]);
  return true;
}

// For a row whose drawing is another row.
SharedDrawing OnTopOf(SharedDrawing base, const SharedDrawing& row) {
  if (row.size) base.size = row.size;
  // With a>b below and b>c on top, a must end as c. The row's own b>c is still appended, for any b
  // in the drawing itself; it stands behind, as the first change that fits wins.
  for (auto& [from, to] : base.changesOfColor) to = row.Recolored(to);
  base.changesOfColor.insert(base.changesOfColor.end(), row.changesOfColor.begin(), row.changesOfColor.end());
  return base;
}

// None, and what is wrong with it, if the text doesn't describe a drawing.
std::optional<SharedDrawing> ReadRow(const std::string& text, std::string& problem) {
  SharedDrawing row;
  std::istringstream words(text);
  words >> row.drawing;
  const SharedDrawing* const base = FindSharedDrawing(row.drawing);
  if (!base && !HasFile(row.drawing)) {
    problem = "there is no drawing \"" + row.drawing + "\"";
    return {};
  }
  for (std::string word; words >> word;) {
    // "40x30" gives both numbers; a word that gives fewer is tried as a change of colours.
    if (Point size; std::sscanf(word.c_str(), "%lfx%lf", &size.x, &size.y) == 2) {
      row.size = size;
    } else if (!AddChangesOfColor(row, word)) {
      problem = "\"" + word + "\" is neither a size nor a change of colours";
      return {};
    }
  }
  return base ? OnTopOf(*base, row) : row;
}

// A row is only worked out when its name is asked for, to keep the start quick.
class Rows {
 public:
  void Read() {
    *this = {};
    const std::string content = HasFile(kFile) ? ReadAsset(PathOfFile(kFile)) : "";
    for (KeyValueLine& line : ReadKeyValues(content, kFile)) {
      if (line.key.find('(') == line.key.npos) {
        // A later row of the same name replaces the earlier one, while families stay in the order
        // of the file.
        singles_[PlainName(line.key)] = line;
      } else {
        families_.push_back({std::move(line)});
      }
    }
  }

  const SharedDrawing* Find(const std::string& name) {
    // Has to be asked before the next line, which enters the name.
    const bool isNew = !known_.contains(name);
    // If a leads to b and b back to a, the second search finds a's empty entry and returns null.
    // The reference stays valid while the searches inside add names, as the map doesn't move its
    // entries.
    std::optional<SharedDrawing>& row = known_[name];  // entered first, which ends a circle of rows
    if (isNew && !HasFile(name)) row = singles_.contains(name) ? ReadSingle(singles_[name]) : FindInFamilies(name);
    return row ? &*row : nullptr;
  }

 private:
  struct Family {
    KeyValueLine line;
    // Empty until a name with the right beginning turns up.
    std::optional<std::regex> names;
  };

  static std::optional<SharedDrawing> ReadSingle(const KeyValueLine& line) {
    std::string problem;
    const std::optional<SharedDrawing> row = ReadRow(line.value, problem);
    if (!row) LogFault(LineProblem(kFile, line.number, problem));
    return row;
  }

  // An expression that repeats much, or what it repeats already, may take for ever.
  static std::regex NamesOf(const KeyValueLine& line) {
    // Refuses a repeated group, as in "(a+)+", and four or more signs of repetition.
    static const std::regex kEndless("\\)[*+{]|([*+{].*){4}");
    try {
      if (line.key.size() > kLongestName || std::regex_search(line.key, kEndless)) throw Error("it is too complex");
      return std::regex(PlainName(line.key));
    } catch (const std::exception& error) {
      LogFault(LineProblem(kFile, line.number, "\"" + line.key + "\" can't be used: " + error.what()));
      // An expression that matches nothing. It is kept like a good one, so the fault is logged
      // once for each reading of the file.
      return {};
    }
  }

  std::optional<SharedDrawing> FindInFamilies(const std::string& name) {
    if (name.size() > kLongestName) return {};
    for (auto& [line, names] : families_) {
      // Compares the text before the first parenthesis as it stands, which spares most names the
      // slow expression.
      if (!name.starts_with(PlainName(line.key.substr(0, line.key.find('('))))) continue;
      if (!names) names = NamesOf(line);
      std::smatch match;
      if (!std::regex_match(name, match, *names)) continue;
      std::string whyNoMember;
      // "$1" in the value becomes what the first group matched: "gem_(red|blue).svg" with
      // "big_$1.svg" turns "gem_red.svg" into "big_red.svg". If that isn't there, the next family
      // is tried and nothing is logged.
      if (auto row = ReadRow(match.format(line.value), whyNoMember)) return row;
    }
    return {};
  }

  std::unordered_map<std::string, KeyValueLine> singles_;
  std::vector<Family> families_;
  std::unordered_map<std::string, std::optional<SharedDrawing>> known_;
};

}  // namespace

std::string SharedDrawing::Recolored(std::string svg) const {
  // Goes on behind the # just handled, so a new colour isn't changed again and a>b with b>a swaps
  // the two.
  for (size_t at = svg.find('#'); at != svg.npos; at = svg.find('#', at + 1)) {
    for (const auto& [from, to] : changesOfColor) {
      if (svg.compare(at, from.size(), from) != 0) continue;
      svg.replace(at, from.size(), to);
      break;
    }
  }
  return svg;
}

const SharedDrawing* FindSharedDrawing(std::string_view name) {
  static Rows rows;
  static int version = 0;
  if (std::exchange(version, AssetsVersion()) != AssetsVersion()) rows.Read();
  return rows.Find(PlainName(name));
}
