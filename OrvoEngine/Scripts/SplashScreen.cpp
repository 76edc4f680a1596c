// The screen that is shown while the game gets ready: a loading bar, then a button that leads to the menu.

#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(SplashScreen)

namespace {

constexpr double kBarWidth = 200;

}  // namespace

TEMPLATE(SplashScreen) {
  return Table{
      {"resource", "Screen"},
      {"class", "SplashScreen"},
      {"size", {800, 600}},
      {"color", "Black"},
      {"loadingBarFrame", Table{
          {"resource", "Actor"},
          {"color", "Black"},
          {"size", {kBarWidth + 2, 30}},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -51}},
          {"visible", false},
          {"loadingBar", Table{
              {"resource", "Actor"},
              {"color", "Red"},
              {"size", {0, 28}},
              {"alignment", TopLeft},
              {"alignmentOffset", {1, 1}},
          }},
      }},
      {"StartButton", Table{
          {"resource", "Button"},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -45}},
          {"text", "Start"},
          {"textColor", "White"},  // it has no picture, and the page is black
          {"shortcutKey", "s"},
          {"enterKey", true},
          {"spaceBar", true},
          {"visible", false},
      }},
  };
}

SCRIPT(ShowSplash, Actor screen) { screen.FindChild("loadingBarFrame").visible = true; }

SCRIPT(Loading, Actor screen) {}

SCRIPT(LoadingTick, Actor screen) {
  screen.FindChild("loadingBar").width = kBarWidth * screen.Call("GetPercentageComplete").Number();
}

SCRIPT(Loaded, Actor screen) {
  screen.FindChild("loadingBarFrame").visible = false;
  screen.FindChild("StartButton").visible = true;
  PlaySound("gametip.ogg");
}

SCRIPT(StartClicked, Actor screen) { SwitchToScreen("MenuScreen"); }
