#include "OrvoEngine/Scripts/Localization.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Localization)

namespace {

std::string language = "en";

// The game's text wins where both tables have one.
Value TextsOf(const std::string& code) {
  return JoinTables({{GlobalRecord("Strings").Get(code), GlobalRecord("AppSpecificStrings").Get(code)}});
}

std::string Find(const Value& key, const Value& otherwise) {
  const Value own = GlobalRecord("CurrentLanguageStrings").Get(key);
  if (!own.IsNone()) return own.String();
  if (!otherwise.IsNone()) return otherwise.String();
  if (language != "en") LogFault("The language " + language + " lacks the text " + Literal(key) + ".");
  const Value english = GlobalRecord("EnglishLanguageStrings").Get(key);
  return english.IsNone() ? key.String() : english.String();
}

}  // namespace

std::string STRINGS(const std::string& key) { return Find(key, {}); }
std::string STRINGS(const std::string& key, const std::string& otherwise) { return Find(key, otherwise); }

const std::string& Language() { return language; }

FUNCTION(bool, IsGameInEnglish) { return language == "en"; }

FUNCTION(void, EngineStrings, Value tables) { Globals().Set("Strings", tables); }

FUNCTION(void, AppStrings, Value tables) {
  Globals().Set("AppSpecificStrings", tables);
  language = GetUserPreferredSupportedLanguageCode();
  Globals().Set("Language", language);
  Globals().Set("CurrentLanguageStrings", TextsOf(language));
  Globals().Set("EnglishLanguageStrings", TextsOf("en"));
}

ON_LOAD {
  Globals().Set("EnglishLanguageCode", "en");
  Globals().Set("STRINGS", MakeFunction(Find));
}
