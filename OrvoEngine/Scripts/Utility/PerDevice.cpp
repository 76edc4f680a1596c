// Values that differ by device or by a setting.

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Utility.h"

// Picks one value out of several by the running device or by two settings. NamesForDevice turns
// the device checks and the flags of `APP` into an ordered list of names, and PickForDevice walks
// that list with a lookup that each Layout supplies: one over the fields of a struct, the other
// over a script record. The two forms of ConfigPick choose by settings instead. No choice is kept
// here, so a call after a flag or setting has changed may give another value.
MODULE(Utility)

namespace {

// A flag of `APP` shows one family's layout on another device.
bool Shows(const char* flag) { return static_cast<bool>(GlobalRecord("APP").Get(flag)); }

// The names under which the running device's value may stand, in the order in which they are tried.
std::vector<const char*> NamesForDevice() {
  // Several groups can apply at once, and the order of the calls below is the precedence, so a
  // special name has to be added before its general one. For a notched Android device that isn't
  // short the list begins androidNotch, android, iphone5; for a short one it begins androidShort,
  // android, ipad, and the notch is not considered.
  std::vector<const char*> names;
  const auto add = [&](bool applies, std::initializer_list<const char*> more) {
    if (applies) names.insert(names.end(), more);
  };
  const bool android = IsAndroid() || Shows("useAndroidAssets");
  const bool iphone5 = Shows("useIPhone5AppAssets");
  const bool iphone = Shows("useIPhoneAppAssets");
  const bool ipad = Shows("useIPadAppAssets");
  add(android && IsAndroidShort(), {"androidShort", "android", "ipad"});
  add(android && !IsAndroidShort() && IsAndroidWithNotch(), {"androidNotch"});
  add(android && !IsAndroidShort(), {"android", "iphone5"});
  add(IsIPhoneX() || Shows("useIPhoneXAppAssets"), {"iphoneX"});
  add(IsIPhone6Plus() || Shows("useIPhone6PlusAppAssets"), {"iphone6Plus"});
  add(IsIPhone6() || Shows("useIPhone6AppAssets"), {"iphone6"});
  add(IsIPhone5() || iphone5, {"iphone5"});
  add(IsIPhone4() || (iphone && !ipad && !iphone5), {"iphone4"});
  add(IsIPhone() || iphone, {"iphone"});
  add((IsIPad() || ipad) && IsIPadHalfSizingActive(), {"ipad_half"});
  add(IsIPad() || ipad, {"ipad"});
  // The flags for iPhone 5, iPhone and iPad take `pc` out of the list on a desktop. The other
  // family flags leave it in, but their names stand before it.
  add((IsMac() || IsWindows()) && !iphone5 && !iphone && !ipad, {"pc"});
  add(Use2XAppAssets(), {"scale2x"});
  return names;
}

// `find` gives what stands under a name; a value of false is passed over like a missing one.
template <class Find>
auto PickForDevice(Find find, decltype(find("")) otherwise) {
  for (const char* name : NamesForDevice()) {
    auto value = find(name);
    if (!value) continue;
    if (std::string_view(name) == "androidNotch") LogLine("Encountered androidNotch params");
    return value;
  }
  return otherwise;
}

// The setting has to equal true; that it merely has some value isn't enough.
bool IsSwitchedOn(const char* setting) { return Config().Get(setting) == Value(true); }

}  // namespace

Node Layout(const PerDevice& values) {
  const std::pair<std::string_view, const Node*> rows[] = {
      {"iphone", &values.iphone}, {"iphone4", &values.iphone4}, {"iphone5", &values.iphone5},
      {"iphone6", &values.iphone6}, {"iphone6Plus", &values.iphone6Plus}, {"iphoneX", &values.iphoneX},
      {"ipad", &values.ipad}, {"ipad_half", &values.ipad_half}, {"android", &values.android},
      {"androidShort", &values.androidShort}, {"androidNotch", &values.androidNotch}, {"pc", &values.pc},
      {"scale2x", &values.scale2x},
  };
  // The result of the search is dereferenced unchecked, so every name that NamesForDevice can add
  // needs a row above.
  const auto find = [&](std::string_view name) {
    return *std::find_if(std::begin(rows), std::end(rows), [&](const auto& row) { return row.first == name; })->second;
  };
  return PickForDevice(find, values.otherwise);
}

FUNCTION(Value, Layout, Value values) {
  return PickForDevice([&](std::string_view name) { return values[name]; }, values[1]);
}

// EnableSmallSpinButton wins when both settings are on and both have a value. A setting that is on
// but has no value here falls through to the next.
Node ConfigPick(const PerSetting& values) {
  if (IsSwitchedOn("EnableSmallSpinButton") && !values.EnableSmallSpinButton.IsNone()) {
    return values.EnableSmallSpinButton;
  }
  if (IsSwitchedOn("EnableCCLayout") && !values.EnableCCLayout.IsNone()) return values.EnableCCLayout;
  return values.otherwise;
}

FUNCTION(Value, ConfigPick, Value values) {
  for (const char* setting : {"EnableSmallSpinButton", "EnableCCLayout"}) {
    if (IsSwitchedOn(setting) && !values[setting].IsNone()) return values[setting];
  }
  return values[1];
}

FUNCTION(void, MatchHeightToScreen, Actor actor) {
  // Without a screen size the actor keeps its size and only a line is logged. Otherwise its width
  // stays and the height alone is replaced.
  const Value screenSize = GlobalRecord("APP").Get("screenSize");
  if (screenSize.IsNone()) return LogLine("************* MatchHeightToScreen - no CurrentScreen");
  actor.size = {actor.width, As<Point>(screenSize).y};
}
