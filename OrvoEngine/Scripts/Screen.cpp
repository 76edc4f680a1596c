#include "OrvoEngine/Scripts/Screen.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "Host/Screen/ScreenObject.h"

MODULE(Screen)

namespace {

const char* const kBlankScreen = "ReloadTransitionScreen";

// Only while the blank screen comes, since it hears of its own leaving too.
bool OnScreenChangeHandler(Value event) {
  const Value screen = FindGlobal("screenToReload");
  if (event["newScreen"]["name"] == kBlankScreen && screen) SwitchToScreen(screen);
  return false;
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
                          {"font", Table{{"resource", "MainFontMedium"}, {"fontSize", 70}}},
                          {"textColor", "White"},
                          {"textAlignment", "CENTER"},
                          {"alignment", Center},
                          {"alignTo", Center}}},
      {"ORVO_SCREENTRANSITION", OnScreenChangeHandler},
  };
}

FUNCTION(Actor, CurrentScreen) { return CurrentScreenObject(); }

FUNCTION(void, ReloadScreen, Value screen) {
  if (!dynamic_cast<ActorObject*>(screen.ObjectOrNull())) return LogLine("Cannot reload invalid screen.");
  if (screen["name"].IsNone()) return LogLine("Cannot reload unnamed screen.");
  Globals().Set("screenToReload", screen["name"]);
  SwitchToScreen(kBlankScreen);
}
