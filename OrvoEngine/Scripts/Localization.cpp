/*
 * Finds the text for a key in tables kept as globals. AppStrings picks the language and joins the
 * engine's and the game's tables for it and for English; lookups then read these joined tables.
 * EngineStrings must therefore run before AppStrings, and both before the first lookup. Keys
 * without a text are remembered, and MissingTexts reports them together with those that other
 * languages have.
 */
#include "OrvoEngine/Scripts/Localization.h"

#include <regex>
#include <set>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Localization)

namespace {

std::string language = "en";
std::set<std::string> askedFor;  // keys without a line, since the language was chosen

std::vector<Lacking>& OtherTexts() {
  // Built at the first call, so other files can register during static initialisation in whatever
  // order they are set up.
  static std::vector<Lacking> others;
  return others;
}

// The game's text wins where both tables have one.
Value TextsOf(const std::string& code) {
  return JoinTables({{GlobalRecord("Strings").Get(code), GlobalRecord("AppSpecificStrings").Get(code)}});
}

// Most keys are their own English text, but not "Goal.Count" or "HammerDescription".
bool IsPlainEnglish(const std::string& key) {
  // Matches a key without spaces that has a capital right after a small letter, or a dot or
  // underscore between word characters. "Goal.Count" matches, while "Play again" and "Done." count
  // as English.
  static const std::regex kMadeUp(R"(\S*([a-z][A-Z]|\w[._]\w)\S*)");
  return !std::regex_match(key, kMadeUp);
}

std::string Find(const Value& key, const Value& otherwise) {
  const Value own = GlobalRecord("CurrentLanguageStrings").Get(key);
  if (!own.IsNone()) return own.String();
  if (!otherwise.IsNone()) return otherwise.String();
  // The insertion succeeds once per key, so a text asked for on every tick is logged a single
  // time. Lookups with a default have returned before this and are not recorded.
  const bool isNew = askedFor.insert(key.String()).second;
  if (isNew && (language != "en" || !IsPlainEnglish(key.String()))) {
    LogFault("The language " + language + " lacks the text " + Literal(key) + ".");
  }
  const Value english = GlobalRecord("EnglishLanguageStrings").Get(key);
  return english.IsNone() ? key.String() : english.String();
}

}  // namespace

std::string STRINGS(const std::string& key) { return Find(key, {}); }
std::string STRINGS(const std::string& key, const std::string& otherwise) { return Find(key, otherwise); }

const std::string& Language() { return language; }

bool AddToMissingTexts(Lacking lacking) {
  OtherTexts().push_back(lacking);
  return true;
}

FUNCTION(bool, IsGameInEnglish) { return language == "en"; }

FUNCTION(void, EngineStrings, Value tables) { Globals().Set("Strings", tables); }

FUNCTION(void, AppStrings, Value tables) {
  Globals().Set("AppSpecificStrings", tables);
  language = GetUserPreferredSupportedLanguageCode();
  askedFor.clear();
  Globals().Set("Language", language);
  Globals().Set("CurrentLanguageStrings", TextsOf(language));
  Globals().Set("EnglishLanguageStrings", TextsOf("en"));
  // Reads CurrentLanguageStrings, so it must come after the tables are joined.
  MarkThousandsWith(STRINGS("Number.Thousands", ","));
}

// For translators: the keys that this language lacks, of those that another one has or that the game has asked for.
FUNCTION(Value, MissingTexts, std::string code) {
  const Record& tables = GlobalRecord("AppSpecificStrings");
  if (!tables.Get(code)) throw Error("MissingTexts: there is no language " + code);
  // Starts from a copy of the keys asked for; the set drops duplicates and sorts the report.
  std::set<std::string> keys = askedFor;
  for (const Record::Entry& table : tables.Entries()) {
    for (const Record::Entry& text : table.value.AsRecord().Entries()) keys.insert(text.key.String());
  }
  const Value texts = TextsOf(code);
  const Value missing = new Record;
  for (const std::string& key : keys) {
    // An English key that is its own text is not lacking, even without an entry.
    if (texts[key].IsNone() && !(code == "en" && IsPlainEnglish(key))) missing.AsRecord().Append(key);
  }
  for (const Lacking lacking : OtherTexts()) {
    for (const std::string& text : lacking(code)) missing.AsRecord().Append(text);
  }
  return missing;
}

ON_LOAD {
  Globals().Set("EnglishLanguageCode", "en");
  Globals().Set("STRINGS", MakeFunction(Find));
}
