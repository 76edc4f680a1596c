// The languages that the game speaks, for tests.
#pragma once

#include "Host/Core/Globals.h"
#include "Host/System/Device.h"

// The languages into which the English texts are translated.
inline std::vector<std::string> OtherLanguages() {
  std::vector<std::string> languages = SupportedLanguages();
  std::erase(languages, "en");
  return languages;
}

// The game speaks another language while this lives. Texts that templates have already looked up stay English.
class InLanguage {
 public:
  explicit InLanguage(const std::string& code) { Speak(code); }
  ~InLanguage() { Speak("en"); }

 private:
  static void Speak(const std::string& code) {
    ChooseLanguage(code);
    FindGlobal("AppStrings").Call({FindGlobal("LocStringTable")});
  }
};
