/*
 * Shows short-lived texts and pictures above the current screen. The public functions put their
 * content into a table of properties for StartFlash, which creates the instance, places it within
 * the screen and adds it to a layer there. From then on ScoreFlashScript, named by both default
 * templates, moves, fades and destroys it. Another template given as `resource` has to bring that
 * script along, or nothing here removes its flash.
 */
#include "OrvoEngine/Scripts/ScoreFlash.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(ScoreFlash)

TEMPLATE(DefaultScoreFlash) {
  return Table{
      {"resource", "Actor"},
      {"class", "Label"},
      {"layer", 2},
      {"textColor", "LightYellow"},
      {"font", "MainFontMedium"},
      {"scripts", {"ScoreFlashScript"}},
      {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"},
  };
}

TEMPLATE(DefaultGraphicalScoreFlash) {
  return Table{
      {"resource", "Actor"},
      {"class", "Actor"},
      {"layer", 2},
      {"scripts", {"ScoreFlashScript"}},
      {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"},
  };
}

namespace {

// The right and lower edges first, so that a flash that is too large shows its beginning.
Point KeepOnScreen(Point position, Point size, Point screen) {
  const Point last = screen - size;
  // On a screen 800 wide a flash of 100 at x 750 moves to 700, and one at -20 to 0. For a flash of
  // 900 the last place is -100, which the outer max raises to 0.
  return {std::max(std::min(position.x, last.x), 0.0), std::max(std::min(position.y, last.y), 0.0)};
}

// A screen whose template has no layer for flashes gets one with the first of them.
Actor FlashLayer(const Actor& screen) {
  if (const Actor layer = screen.FindChild("scoreFlashLayer")) return layer;
  screen["scoreFlashLayer"] = Table{{"resource", "Actor"}, {"autoFillParent", true}};
  return screen["scoreFlashLayer"];
}

// A flash is decoration: without a screen or a place there is none, and the caller goes on.
void StartFlash(const Value& params, const char* defaultResource, const Value& content) {
  const Value resource = GetParam(params, "resource", defaultResource);
  // Only a name is looked up; a template passed as a record goes straight on. An unknown name is
  // the caller's mistake and throws, unlike a missing screen or place.
  if (resource.IsText() && FindTemplate(resource).IsNone()) {
    throw Error("StartScoreFlash could not find the resource, " + Literal(resource) + ".");
  }
  const Actor screen = CurrentScreen();
  if (!screen) return LogFault("There is no screen for the score flash " + ToText(resource) + ".");
  // Found before the instance is created, so that a failure leaves no actor without a parent.
  const auto [place, error] = GetGlobalAlignmentPoint(params);
  if (!place) return LogFault("There is no place for the score flash " + ToText(resource) + ": " + ToText(error));

  const Actor flash = CreateInstance(resource);
  // The content goes in first, so that the size read below is that of the finished flash.
  flash.ApplyProperties(content);
  flash.center = As<Point>(place);
  flash.position = KeepOnScreen(flash.position, flash.size, screen.size);
  FlashLayer(screen).AddChild(flash);
}

// The two kinds of label take their color under different property names, so the caller names the
// field.
void StartTextFlash(const Value& params, const char* colorField) {
  StartFlash(params, "DefaultScoreFlash",
             Table{{"text", GetParam(params, "text", "")}, {colorField, GetParam(params, "color", {})}});
}

}  // namespace

FUNCTION(void, StartScoreFlash, Value params) { StartTextFlash(params, "fgColor"); }
FUNCTION(void, StartBitmapScoreFlash, Value params) { StartTextFlash(params, "color"); }

FUNCTION(void, StartGraphicalScoreFlash, Value params) {
  StartFlash(params, "DefaultGraphicalScoreFlash", Table{{"image", GetParam(params, "image", "")}});
}

// Holds still for 200 milliseconds, then fades and rises together for 600. Only the slide is
// waited for, and the flash is destroyed after it.
SCRIPT(ScoreFlashScript, Actor scoreFlash) {
  ScriptDelay(200);
  FadeOut(scoreFlash, 600);
  const Point start = scoreFlash.position;
  // Rises by 50 but not past the upper edge: from 30 it goes to 0, more slowly, in the same time.
  SlideAndWait(scoreFlash, Point{start.x, std::max(start.y - 50, 0.0)}, 600);
  scoreFlash.Destroy();
}
