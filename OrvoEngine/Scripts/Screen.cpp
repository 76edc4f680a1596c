#include "OrvoEngine/Scripts/Screen.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "Host/Screen/Keys.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(Screen)

namespace {

const char* const kBlankScreen = "ReloadTransitionScreen";

// Only while the blank screen comes, since it hears of its own leaving too.
bool OnScreenChangeHandler(Value event) {
  const Value screen = FindGlobal("screenToReload");
  if (event["newScreen"]["name"] == kBlankScreen && screen) SwitchToScreen(screen);
  return false;
}

Value WindowButton(const char* image, int key) {
  return Table{{"resource", "Button"},  {"text", ""},                {"image", image},
               {"shortcutKey", key},    {"useAltShortcutKey", true}, {"clickSound", "click2.ogg"}};
}

}  // namespace

TEMPLATE(Screen) { return Table{{"resource", "Actor"}, {"class", "Screen"}}; }

TEMPLATE(ReloadTransitionScreen) {
  return Table{
      {"resource", "Screen"},
      {"color", "Black"},
      {"size", {800, 600}},
      {"alignment", Center},
      {"alignTo", Center},
      {"reloading", Table{{"resource", "Label"},
                          {"text", "RELOADING..."},
                          {"font", FontOfSize("MainFontMedium", 70)},
                          {"textColor", "White"},
                          {"textAlignment", "CENTER"},
                          {"widthLimit", 300},
                          {"alignment", Center},
                          {"alignTo", Center}}},
      {"ORVO_SCREENTRANSITION", OnScreenChangeHandler},
  };
}

// The buttons of a window without a frame. Their looks follow the system's.

TEMPLATE(MinimizeAppButton) { return WindowButton("btnMin.png", ORVOKEY_SPACE); }
TEMPLATE(RestoreAppButtonNormal) { return WindowButton("btnRes.png", ORVOKEY_RETURN); }
TEMPLATE(RestoreAppButtonMac) { return WindowButton("btnRes_Mac.png", ORVOKEY_RETURN); }
TEMPLATE(CloseAppButtonNormal) { return WindowButton("btnClose.png", ORVOKEY_F4); }
TEMPLATE(CloseAppButtonMac) { return WindowButton("btnClose_Mac.png", ORVOKEY_F4); }

ON_LOAD {
  DefineTemplate("RestoreAppButton", Resource(IsMac() ? "RestoreAppButtonMac" : "RestoreAppButtonNormal"));
  DefineTemplate("CloseAppButton", Resource(IsMac() ? "CloseAppButtonMac" : "CloseAppButtonNormal"));
}

FUNCTION(Actor, CurrentScreen) { return CurrentScreenObject(); }

FUNCTION(void, ReloadScreen, Value screen) {
  if (!dynamic_cast<ActorObject*>(screen.ObjectOrNull())) return LogLine("Cannot reload invalid screen.");
  if (screen["name"].IsNone()) return LogLine("Cannot reload unnamed screen.");
  Globals().Set("screenToReload", screen["name"]);
  SwitchToScreen(kBlankScreen);
}
