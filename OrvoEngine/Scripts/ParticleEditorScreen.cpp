// A screen for developers that plays sample effects. The escape key leads back, "r" reads changed
// pictures again.

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/BuilderScreen.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/ParticleEditor.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(ParticleEditorScreen)

namespace {

// One below the other, and smaller where the screen is too short for all.
void Stack(Actor column) {
  double y = 0;
  for (const Actor& child : column.children()) {
    child.position = {0, y};
    y += child.height;
  }
  // The sum of the heights decides: a column of 1200 on a screen 768 high gets 768 / 1200 = 0.64,
  // while one of 600 is held at 1 and never enlarged.
  const double scale = std::min(1.0, ScreenSize().y / y);
  column.extraScale = {scale, scale};
}

Value SmallButton(const char* text, double fontSize, Value click) {
  return Table{
      {"resource", "Button"},
      {"image", "Button.small.long.png"},
      {"text", text},
      {"font", FontOfSize("Font", fontSize)},
      {"OnButtonClick", click},
  };
}

void ClearAll(Actor) { KillAllParticleEmitters(); }
void LaunchEditor(Actor) { ParticleEditor_LaunchEditorApp(); }
void PlaySample(Actor button) { ParticleEditor_StartEmitterFromFile(button["effectName"].String()); }

Value EffectButton(const std::string& effect) {
  const Value button = SmallButton(effect.c_str(), 14, OwnClick(PlaySample));
  // PlaySample reads this field when the button is clicked: "Fire_1" is kept as
  // "Fire_1.orvo_particle", the file to start.
  button.Set("effectName", effect + ".orvo_particle");
  return button;
}

// The column's own height is 0, as Stack adds up the children's heights once they are spawned.
// Scaling from the top left corner keeps that corner in place when the column shrinks.
Value Buttons() {
  const Value buttons = Table{
      {"resource", "Actor"},
      {"position", {0, 0}},
      {"size", {130, 0}},
      {"scalingPoint", "TopLeft"},
      {"OnPostSpawn", Stack},
      {"ClearAll", SmallButton("Clear All", 18, OwnClick(ClearAll))},
      {"LaunchEditor", SmallButton("Launch Editor App", 10, OwnClick(LaunchEditor))},
      {"Samples", Table{
          {"resource", "Label"},
          {"text", "Sample FX:"},
          {"fgColor", "White"},
          {"font", FontOfSize("Font", 16)},
      }},
      {"Burst_1", EffectButton("Burst_1")},
      {"EmitHGEParticles2", EffectButton("Fire_1")},
  };
  for (int i = 1; i <= 9; ++i) buttons.Set("hge_" + std::to_string(i), EffectButton("hge_" + std::to_string(i)));
  for (const char* effect : {"Sparks_1", "Sparks_2"}) buttons.Set(effect, EffectButton(effect));
  return buttons;
}

// The game goes on while another window is in front.
void OnScreenShow(Actor root, Value oldScreen) {
  // Kept before it is overwritten, as OnScreenHide puts this value back. The other way round, the
  // game would go on running in the background after the screen is left.
  root["originalValue_NoPauseOnFocusLoss"] = GlobalRecord("APP").Get("NoPauseOnFocusLoss");
  GlobalRecord("APP").Set("NoPauseOnFocusLoss", true);
  // With no screen before this one the field is not set, and OnKeyDown then has nowhere to lead
  // back to.
  if (oldScreen) root["nameOfLastScreen"] = oldScreen["name"];
}

void OnScreenHide(Actor root, Value) {
  // Forgotten here, so that a later showing without an old screen doesn't lead back to one from an
  // earlier visit.
  root["nameOfLastScreen"] = nullptr;
  GlobalRecord("APP").Set("NoPauseOnFocusLoss", root["originalValue_NoPauseOnFocusLoss"].AsValue());
}

bool OnKeyDown(Actor root, Value event) {
  const Value key = event["keyName"];
  LogLine("OnKeyDown: " + ToText(key));
  const Value last = root["nameOfLastScreen"].AsValue();
  // Escape counts only when there is a screen to return to. Otherwise it is reported as not
  // handled, like every key but "r". Leaving reads the pictures again too, before the switch, so
  // the screen that follows has the changed ones.
  const bool leaves = key == "escape" && last;
  if (!leaves && key != "r") return false;
  ReloadParticleResources();
  if (leaves) SwitchToScreen(last);
  return true;
}

}  // namespace

// The name `hgeParticleLayer` must stay, and directly under the root: ParticleEditor looks there
// for a child of that name, and without it the effects' parameters can be neither sent nor
// changed.
TEMPLATE(ParticleEditorScreen) {
  return Table{
      {"resource", "BuilderScreen"},
      {"resourceName", "ParticleEditorScreen"},
      {"color", "Black"},
      {"ORVO_SCREENTRANSITION", CreateBuilderScreenTransitionHelper("ParticleEditorScreen")},
      {"OnScreenShow", OnScreenShow},
      {"OnScreenHide", OnScreenHide},
      {"OnKeyDown", OnKeyDown},
      {"buttons", Buttons()},
      {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"zorder", 1}}},
  };
}
