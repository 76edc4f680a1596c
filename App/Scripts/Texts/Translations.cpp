/*
 * Looks up translations by their English text, reading a file when it is first needed and keeping
 * the result for each file and language. Find does the look-up for all but EnglishTexts, which
 * reads its file anew. Titles go through the same path, with a second try under the title of their
 * series.
 */
#include "App/Scripts/Texts/Translations.h"

#include <cctype>
#include <unordered_map>

#include "Host/Core/Assets.h"
#include "Host/Core/Log.h"
#include "OrvoEngine/Scripts/Localization.h"

namespace {

constexpr std::string_view kIndent = "    ";
constexpr const char* kTitles = "Titles";

using Texts = std::unordered_map<std::string, std::string>;  // by their English text

Texts ReadTexts(const std::string& file, const std::string& language) {
  const std::string content = ReadAsset(PathOfFile(file + ".translations"));
  // The blank at the end keeps a code from matching a longer one that begins with it.
  const std::string wanted = std::string(kIndent) + language + ' ';
  Texts texts;
  // Points into content, and emplace copies it. Of two entries with the same English text the
  // first stays.
  std::string_view english;
  for (size_t start = 0; start < content.size();) {
    // Without a line break at the end of the file, find returns npos, and the size takes its
    // place.
    const size_t end = std::min(content.find('\n', start), content.size());
    const std::string_view line = std::string_view(content).substr(start, end - start);
    if (!line.starts_with(kIndent)) english = line;
    else if (line.starts_with(wanted)) texts.emplace(english, line.substr(wanted.size()));
    start = end + 1;
  }
  return texts;
}

const std::string* Find(const std::string& file, const std::string& english, const std::string& language) {
  static std::unordered_map<std::string, Texts> known;
  static int version = 0;
  // Changed assets empty the whole store, so a pointer that Find returned must not be kept beyond
  // that.
  if (version != AssetsVersion()) known.clear();
  version = AssetsVersion();
  const auto [texts, isNew] = known.try_emplace(file + "." + language);
  // A missing file leaves an empty entry and is not looked for again until the version changes.
  if (isNew && HasFile(file + ".translations")) texts->second = ReadTexts(file, language);
  const auto text = texts->second.find(english);
  return text == texts->second.end() ? nullptr : &text->second;
}

bool IsOfSeries(const std::string& title) {
  // One digit after a blank: "Balloon Bop 3" is of a series, "Balloon Bop 12" is not.
  return title.size() > 2 && title[title.size() - 2] == ' ' && std::isdigit(title.back());
}

std::string Series(const std::string& title) { return title.substr(0, title.size() - 2); }

}  // namespace

bool HasTranslation(const std::string& file, const std::string& english, const std::string& language) {
  return language == "en" || Find(file, english, language);
}

std::vector<std::string> EnglishTexts(const std::string& file) {
  std::vector<std::string> texts;
  if (HasFile(file + ".translations")) {
    // The German lines stand for all: an English text without one is left out. The order is that
    // of a hash map.
    for (const auto& [english, german] : ReadTexts(file, "de")) texts.push_back(english);
  }
  return texts;
}

std::string Translation(const std::string& file, const std::string& english) {
  if (IsGameInEnglish()) return english;
  if (const std::string* text = Find(file, english, Language())) return *text;
  LogFault("The language " + Language() + " lacks the text " + Literal(english) + ".");
  return english;
}

bool HasLevelTitle(const std::string& english, const std::string& language) {
  return HasTranslation(kTitles, english, language) ||
         (IsOfSeries(english) && HasTranslation(kTitles, Series(english), language));
}

// The levels that try things out speak English alone.
std::string LevelTitle(const std::string& english) {
  // Leaves before Translation could log a fault.
  if (!HasLevelTitle(english, Language())) return english;
  // A translation of the full title goes before that of the series.
  if (!IsOfSeries(english) || HasTranslation(kTitles, english, Language())) return Translation(kTitles, english);
  return Translation(kTitles, Series(english)) + english.substr(english.size() - 2);
}
