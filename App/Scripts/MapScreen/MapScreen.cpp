// The map's screen: the lands, and the bars and buttons that lie over them. Its class is Host/Map/AppMapScreen.h.

#include "App/Scripts/Look/LoadingLayer.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/MapParts.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(MapScreen)

namespace {

// Shown while the map is busy. It lies over the bars, so it has to let the taps through that a dialog wants.
Value Shield() {
  return Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"layer", 1010},
      {"visible", false},
      {"rolloverable", true},
      {"ignoreGamePause", true},
      {"Tick", [](Actor self) { self["rolloverable"] = !self.IsDialogDisplaying(); }},
  };
}

}  // namespace

TEMPLATE(MapScreen) {
  const Value own = Table{
      {"class", "AppMapScreen"},
      {"deviceOrientation", "Portrait"},
      {"screenShouldPromptForPlayerChoice", true},
      {"scripts", {"HideMapUI"}},
      {"loadingLayer", Table{
          {"resource", "LoadingLayer"},
          {"alignmentOffset", Layout({.iphoneX = {0, -80}, .otherwise = {0, -50}})},  // above the navigation bar
      }},
      {"LandMap", Table{{"resource", "LandMap"}}},
      {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"layer", 7}}},
      {"scoreFlashLayer", Table{{"resource", "Actor"}, {"autoFillParent", true}, {"layer", 7}}},
      {"TopBar", Table{{"resource", "MapTopBar"}}},
      {"TopBar_SpecialGems", Table{{"resource", "MapTopBar_SpecialGems"}}},
      {"NavigationBar", Table{{"resource", "NavigationBar"}}},
      {"Shield", Shield()},
  };
  return JoinTables({{own, EdgeButtons(), DeveloperControls()}});
}

SCRIPT(Preshow_MapScreen, Actor screen) { screen["RootActor"]["loadingLayer"].visible = false; }

SCRIPT(Leave_MapScreen, Actor screen, Value reason) {
  if (reason == "Quit") {
    ScriptDelay(40, "DialogTimers");
    screen.Call("DoQuit");
  } else if (reason == "StartQuestGame" || reason == "Challenge") {
    ShowLoading(screen);
    screen.Call(reason == "Challenge" ? "StartDailyChallenge" : "StartGame");
  }
}
