/*
 * Holds the chosen device family, the language and the debug switch, and answers the game's
 * questions about them. The device questions compare the current family's name with fixed names,
 * so a renamed row in the table needs the same change in them. The language is settled at the
 * first question unless it was chosen before. At the end the questions are published to the game
 * by name.
 */
#include "Host/System/Device.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/System/Files.h"
#include "Host/System/Settings.h"

namespace {

constexpr const char* kLanguageFile = "language";

// Null until a device is chosen; the first family of the table stands in until then.
const DeviceFamily* device = nullptr;
std::string language;
bool isDebugUIAllowed = false;

// The view makes this compare the letters; two bare `const char*` would compare addresses.
bool Is(std::string_view name) { return Device().name == name; }

// The first variable that is set and not empty wins, in the order in which POSIX ranks them.
std::string SystemsLocale() {
  for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    if (const char* locale = std::getenv(variable); locale && *locale) return locale;
  }
  return "";
}

}  // namespace

const std::vector<DeviceFamily>& DeviceFamilies() {
  // `device` points into this list, so it must not change once it is built.
  static const std::vector<DeviceFamily> families = {
      {"pc", {384, 568}},      {"mac", {384, 568}},          {"iphone4", {320, 480}},
      {"iphone5", {320, 568}}, {"iphone6", {320, 569}},      {"iphone6Plus", {320, 569}},
      {"iphoneX", {320, 693}}, {"ipad", {384, 512}},         {"ipad_half", {384, 512}},
      {"android", {320, 569}}, {"androidShort", {320, 512}}, {"androidNotch", {320, 676}},
  };
  return families;
}

const DeviceFamily& Device() { return device ? *device : DeviceFamilies().front(); }

// An unknown name leaves the earlier choice as it was.
bool ChooseDevice(const std::string& name) {
  for (const DeviceFamily& family : DeviceFamilies()) {
    if (family.name == name) device = &family;
  }
  return Is(name);
}

bool IsAndroid() { return Is("android") || IsAndroidShort() || IsAndroidWithNotch(); }
bool IsAndroidShort() { return Is("androidShort"); }
bool IsAndroidWithNotch() { return Is("androidNotch"); }
bool IsIPhone() { return std::string_view(Device().name).starts_with("iphone"); }
bool IsIPhone4() { return Is("iphone4"); }
bool IsIPhone5() { return Is("iphone5"); }
bool IsIPhone6() { return Is("iphone6"); }
bool IsIPhone6Plus() { return Is("iphone6Plus"); }
bool IsIPhoneX() { return Is("iphoneX"); }
// The half-sized iPad counts as an iPad too, while `Is("ipad")` alone would miss it.
bool IsIPad() { return Is("ipad") || IsIPadHalfSizingActive(); }
bool IsIPadHalfSizingActive() { return Is("ipad_half"); }
bool IsMac() { return Is("mac"); }
bool IsWindows() { return Is("pc"); }
// Pictures are drawn for the size in which they are shown, so no set of larger ones is needed.
bool Use2XAppAssets() { return false; }

#if defined(RILLANE_PUBLIC_RELEASE)
bool IsAppDistributionPublicRelease() { return true; }
#else
bool IsAppDistributionPublicRelease() { return false; }
#endif
bool IsAppDistributionPublicBeta() { return false; }
bool IsDebugUIAllowed() {
  // The demo setting outranks `AllowDebugUI`, unless the second setting lifts it.
  if (Config().Get("IsShowFloorDemo") && !Config().Get("ShowDebugUIInDemo")) return false;
  return isDebugUIAllowed && !IsAppDistributionPublicRelease() && !IsAppDistributionPublicBeta();
}
void AllowDebugUI(bool allowed) { isDebugUIAllowed = allowed; }
bool IsGooglePlay() { return IsAndroid(); }
std::string GetVersionAsString() { return "1.0." + std::to_string(BuildNumber()); }
int BuildNumber() { return BUILD_NUMBER; }

std::vector<std::string> SupportedLanguages() { return {"en", "de", "es", "fr", "it", "ja", "ru"}; }

std::string GetUserPreferredSupportedLanguageCode() {
  // "de_DE.UTF-8" gives "de"; "C" or no locale at all ends as "en". `ChooseLanguage` never leaves
  // the language empty, so the system is asked just once.
  if (language.empty()) ChooseLanguage(SystemsLocale().substr(0, 2));
  return language;
}

void ChooseLanguage(const std::string& code) {
  language = std::ranges::count(SupportedLanguages(), code) ? code : "en";
}

// The running game keeps its language; this just writes the file that `ChooseKeptLanguage` reads.
void KeepLanguage(const std::string& code) { WriteDataFile(kLanguageFile, code); }

void ChooseKeptLanguage() {
  Guarded("Reading the chosen language", [] {
    // Without a file the language stays unset, and the system's locale decides at the first
    // question.
    if (const std::optional<std::string> code = ReadDataFile(kLanguageFile)) ChooseLanguage(*code);
  });
}

static const Publish publishing{
    {"IsAndroid", IsAndroid},
    {"IsAndroidShort", IsAndroidShort},
    {"IsAndroidWithNotch", IsAndroidWithNotch},
    {"IsIPhone", IsIPhone},
    {"IsIPhone4", IsIPhone4},
    {"IsIPhone5", IsIPhone5},
    {"IsIPhone6", IsIPhone6},
    {"IsIPhone6Plus", IsIPhone6Plus},
    {"IsIPhoneX", IsIPhoneX},
    {"IsIPad", IsIPad},
    {"IsIPadHalfSizingActive", IsIPadHalfSizingActive},
    {"IsMac", IsMac},
    {"IsWindows", IsWindows},
    {"Use2XAppAssets", Use2XAppAssets},
    {"IsAppDistributionPublicRelease", IsAppDistributionPublicRelease},
    {"IsAppDistributionPublicBeta", IsAppDistributionPublicBeta},
    {"IsDebugUIAllowed", IsDebugUIAllowed},
    {"IsGooglePlay", IsGooglePlay},
    {"GetVersionAsString", GetVersionAsString},
    {"GetUserPreferredSupportedLanguageCode", GetUserPreferredSupportedLanguageCode},
};
