#include "OrvoEngine/Scripts/ScoreFlash.h"

#include <algorithm>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Screen.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(ScoreFlash)

TEMPLATE(DefaultScoreFlash) {
  return Table{{"resource", "Actor"},
               {"class", "Label"},
               {"layer", 2},
               {"textColor", "LightYellow"},
               {"font", Table{{"resource", "MainFontMedium"}}},
               {"scripts", {"ScoreFlashScript"}},
               {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"}};
}

TEMPLATE(DefaultGraphicalScoreFlash) {
  return Table{{"resource", "Actor"},
               {"class", "Actor"},
               {"layer", 2},
               {"scripts", {"ScoreFlashScript"}},
               {"shaderType", "SHADERTYPE_BLENDCOMBINEDALPHA"}};
}

namespace {

Actor BuildFlash(const Value& resource) {
  if (resource.IsText() && FindTemplate(resource).IsNone()) {
    throw Error("StartScoreFlash could not find the resource, " + Literal(resource) + ".");
  }
  return CreateInstance(resource);
}

// The right and lower edges first, so that a flash that is too large shows its beginning.
Point KeepOnScreen(Point position, Point size, Point screen) {
  return {std::max(std::min(position.x, screen.x - size.x), 0.0), std::max(std::min(position.y, screen.y - size.y), 0.0)};
}

// Every screen has a layer for flashes, made with the first of them.
Actor FlashLayer(const Actor& screen) {
  if (!screen["scoreFlashLayer"]) screen["scoreFlashLayer"] = Table{{"resource", "Actor"}, {"autoFillParent", true}};
  return screen["scoreFlashLayer"];
}

// A flash is decoration: without a place there is none, and the caller goes on.
void StartFlash(const Value& params, const char* defaultResource, std::initializer_list<std::pair<const char*, Value>> content) {
  const Actor flash = BuildFlash(GetParam(params, "resource", defaultResource));
  const Results place = GetGlobalAlignmentPoint(params);
  if (place.first.IsNone()) return LogLine("There is no score flash: " + ToText(place.second));
  for (const auto& [property, value] : content) {
    if (!value.IsNone()) flash[property] = value;
  }
  const Actor screen = CurrentScreen();
  flash.center = As<Point>(place.first);
  flash.position = KeepOnScreen(flash.position, flash.size, screen.size);
  FlashLayer(screen).AddChild(flash);
}

}  // namespace

FUNCTION(void, StartScoreFlash, Value params) {
  StartFlash(params, "DefaultScoreFlash", {{"text", GetParam(params, "text", "")}, {"fgColor", GetParam(params, "color", {})}});
}

FUNCTION(void, StartBitmapScoreFlash, Value params) {
  StartFlash(params, "DefaultScoreFlash", {{"text", GetParam(params, "text", "")}, {"color", GetParam(params, "color", {})}});
}

FUNCTION(void, StartGraphicalScoreFlash, Value params) {
  StartFlash(params, "DefaultGraphicalScoreFlash", {{"image", GetParam(params, "image", "")}});
}

SCRIPT(ScoreFlashScript, Actor scoreFlash) {
  ScriptDelay(200);
  FadeOut(scoreFlash, 600);
  const Point start = scoreFlash.position;
  SlideAndWait(scoreFlash, Point{start.x, std::max(start.y - 50, 0.0)}, 600);
  scoreFlash.Destroy();
}
