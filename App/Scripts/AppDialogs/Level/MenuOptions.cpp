// An option with two choices that lives in the settings, and the start of a dialog that has one. Each choice derives
// from `MenuOptionButton` and brings `ApplyToConfig` and `UpdateFromConfig`.

#include <algorithm>

#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"

// Keeps a pair of option buttons and one setting in step. When the group spawns, it has its
// choices take their state from the settings. A click goes from the button to its parent, which
// finds the ticked choice and has that one write the setting. The tick is stored in `isTicked` and
// reached through `checkBoxState`, and setting it redraws the button. The preshow script fills in
// the best scores and hands the dialog to both choices.
MODULE(AppDialogs)

namespace {

constexpr const char* kChoices[] = {"buttonA", "buttonB"};

// A base name of `Mode` gives `Mode2.png` when ticked and `Mode1.png` when not, and the tints are
// then left alone. Without a base name the tick picks the image tint and the text shadow instead.
void UpdateCheckBoxView(Actor button) {
  const bool isTicked = button["checkBoxState"] == true;
  if (button["baseImageName"]) {
    button.image = button["baseImageName"].String() + (isTicked ? "2.png" : "1.png");
    return;
  }
  button.color = button[isTicked ? "highlightedImageTint" : "plainImageTint"].AsValue();
  button["textShadowColor"] = button[isTicked ? "highlightedTextShadowColor" : "plainTextShadowColor"];
}

void UpdateFromConfig(Actor group) {
  for (const char* choice : kChoices) {
    // A group may lack one of the choices; it is skipped.
    if (group[choice]) group[choice].Call("UpdateFromConfig");
  }
}

// Whoever observes the settings may ask again while they are written.
void UpdateToConfig(Actor group) {
  if (group["is_updating_config"]) return;
  group["is_updating_config"] = true;
  const auto isTicked = [&](const char* choice) { return group[choice]["checkBoxState"] == true; };
  // With both ticked `buttonA` wins, as it comes first in `kChoices`; with none ticked nothing is
  // written.
  if (const auto ticked = std::ranges::find_if(kChoices, isTicked); ticked != std::end(kChoices)) {
    group[*ticked].Call("ApplyToConfig");
  }
  // Without this the guard above would turn away the next click too.
  group["is_updating_config"] = false;
}

}  // namespace

TEMPLATE(MenuOptionButton) {
  return Table{
      {"resource", "RadioButton"},
      {"useFrames", false},
      {"font", FontOfSize("AppButtonFont", 20)},
      {"textColor", "Black"},
      {"box", Table{{"resource", "Actor"}, {"visible", false}}},
      {"highlightedImageTint", "#00FFFF"},
      {"highlightedTextShadowColor", "White"},
      {"plainImageTint", "Gray"},
      {"plainTextShadowColor", "Gray"},
      {"isTicked", false},
      {"getCheckBoxState", [](Actor self) { return self["isTicked"].AsValue(); }},
      {"setCheckBoxState", [](Actor self, bool state) {
         self["isTicked"] = state;
         self.Call("UpdateCheckBoxView");
       }},
      {"UpdateCheckBoxView", UpdateCheckBoxView},
      {"OnPostSpawn", UpdateCheckBoxView},
      {"OnButtonClick", OwnClick([](Actor self) {
         // Under a parent without `UpdateToConfig` a click writes nothing.
         if (self.parent().HasMethod("UpdateToConfig")) self.parent().Call("UpdateToConfig");
       })},
  };
}

TEMPLATE(MenuOptionGroup) {
  return Table{
      {"resource", "Actor"},
      {"tag", "ButtonSet"},
      {"UpdateFromConfig", UpdateFromConfig},
      {"UpdateToConfig", UpdateToConfig},
      {"OnPostSpawn", UpdateFromConfig},
  };
}

// A best score below 0 is none.
SCRIPT(Preshow_StartGameDialog, Actor dialog, Value stats) {
  // A stored -1 shows as 0. The literal is 0.0 because std::max wants both arguments of one type.
  dialog["dailyBest"].text = Int2Comma(std::max(stats["oldDailyTop"].Number(), 0.0));
  dialog["personalBest"].text = Int2Comma(std::max(stats["oldPersonalBest"].Number(), 0.0));
  for (const char* choice : kChoices) dialog.FindChild(choice)["dialog"] = dialog;
}
