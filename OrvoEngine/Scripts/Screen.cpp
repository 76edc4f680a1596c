/*
 * Gives scripts the current screen and reloads a screen by leaving it for a blank one and coming
 * back. ReloadScreen stores the name in the global "screenToReload" and switches; the blank
 * screen's transition handler reads that name and switches on to it. On load the templates for the
 * window buttons are defined, with the plain names for restoring and closing bound to the variant
 * that IsMac picks.
 */
#include "OrvoEngine/Scripts/Screen.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/Widgets/Keys.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(Screen)

TEMPLATE(Screen) { return Table{{"resource", "Actor"}, {"class", "Screen"}}; }

FUNCTION(Actor, CurrentScreen) { return CurrentScreenObject(); }

// A screen is built anew whenever it is switched to, so a reload is a visit to a blank one.

constexpr const char* kBlankScreen = "ReloadTransitionScreen";

FUNCTION(void, ReloadScreen, Value screen) {
  // The cast gives null for an empty value as well as for an object that is no actor, so both end
  // here before the name is read.
  if (!dynamic_cast<ActorObject*>(screen.ObjectOrNull())) return LogLine("Cannot reload invalid screen.");
  if (screen["name"].IsNone()) return LogLine("Cannot reload unnamed screen.");
  // Must be set before the switch, as the handler reads it. The name is kept, not the actor,
  // because the screen is to be built anew.
  Globals().Set("screenToReload", screen["name"]);
  SwitchToScreen(kBlankScreen);
}

// The blank screen hears of its own leaving too, and must not lead to itself.
FUNCTION(bool, OnScreenChangeHandler) {
  const Value screen = FindGlobal("screenToReload");
  // After a reload of "Game" the blank screen becomes current and this switches to "Game". With no
  // name stored it stays where it is, and on any other current screen the handler does nothing.
  if (CurrentScreen().name == Value(kBlankScreen) && screen && screen != kBlankScreen) SwitchToScreen(screen);
  return false;
}

TEMPLATE(ReloadTransitionScreen) {
  return Table{
      {"resource", "Screen"},
      {"color", "Black"},
      {"size", {800, 600}},
      {"alignment", Center},
      {"alignTo", Center},
      {"reloading", Table{
          {"resource", "Label"},
          {"text", "RELOADING..."},
          {"font", FontOfSize("MainFontMedium", 70)},
          {"textColor", "White"},
          {"textAlignment", "CENTER"},
          {"widthLimit", 300},  // for the narrowest screen
          {"alignment", Center},
          {"alignTo", Center},
      }},
      {"ORVO_SCREENTRANSITION", OnScreenChangeHandler},
  };
}

// The buttons of a window without a frame. Their looks follow the system's.
ON_LOAD {
  const struct {
    const char* resource;
    const char* image;
    // The normal and the Mac variant share a name, so a button is called the same on either
    // system.
    const char* name;
    // Meant together with Alt, since every row's template sets `useAltShortcutKey`.
    int shortcutKey;
  } rows[] = {
      {"MinimizeAppButton",      "btnMin.png",       "MinimizeButton", ORVOKEY_SPACE},
      {"RestoreAppButtonNormal", "btnRes.png",       "RestoreButton",  ORVOKEY_RETURN},
      {"RestoreAppButtonMac",    "btnRes_Mac.png",   "RestoreButton",  ORVOKEY_RETURN},
      {"CloseAppButtonNormal",   "btnClose.png",     "CloseButton",    ORVOKEY_F4},
      {"CloseAppButtonMac",      "btnClose_Mac.png", "CloseButton",    ORVOKEY_F4},
  };
  for (const auto& row : rows) {
    // The variants are defined ahead of RestoreAppButton and CloseAppButton, which refer to one of
    // them below. The minimize button has a single look and needs no such choice.
    DefineTemplate(row.resource, Table{
        {"resource", "Button"},
        {"name", row.name},
        {"image", row.image},
        {"text", ""},
        {"shortcutKey", row.shortcutKey},
        {"useAltShortcutKey", true},
        {"clickSound", "click2.ogg"},
    });
  }
  DefineTemplate("RestoreAppButton", Resource(IsMac() ? "RestoreAppButtonMac" : "RestoreAppButtonNormal"));
  DefineTemplate("CloseAppButton", Resource(IsMac() ? "CloseAppButtonMac" : "CloseAppButtonNormal"));
}
