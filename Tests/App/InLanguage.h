// The game speaks another language while this lives. Texts that templates have already looked up stay English.
#pragma once

#include "Host/Core/Globals.h"
#include "Host/System/Device.h"

class InLanguage {
 public:
  explicit InLanguage(const char* code) { Speak(code); }
  ~InLanguage() { Speak("en"); }

 private:
  static void Speak(const char* code) {
    ChooseLanguage(code);
    FindGlobal("AppStrings").Call({FindGlobal("LocStringTable")});
  }
};
