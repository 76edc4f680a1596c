// The engine's buttons. The game defines some of the names anew.

#include "OrvoEngine/Scripts/Button.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Module.h"
#include "Host/Screen/Keys.h"
#include "Host/System/Device.h"

MODULE(Button)

Value OwnClick(void (*handle)(Actor button)) {
  return MakeFunction([handle](Actor self, Value event) {
    if (self != event["button"]) return false;
    handle(self);
    return true;
  });
}

TEMPLATE(Button) { return Table{{"resource", "Actor"}, {"class", "Button"}, {"clickSound", ""}, {"font", "ButtonFont"}}; }

TEMPLATE(KeyTip) {
  return Table{
      {"resource", "Actor"},
      {"image", "objKeyTip.png"},
      {"KeyTipLabel", Table{{"resource", "Label"}, {"font", Table{{"resource", "ButtonFont"}}}, {"alignment", "Center"}}},
  };
}

TEMPLATE(RadioButton) { return Table{{"resource", "Button"}, {"class", "RadioButton"}, {"radioButtonGroup", ""}}; }

TEMPLATE(RadioButtonGroup) { return Table{{"resource", "ActorGroup"}, {"class", "RadioButtonGroup"}}; }

TEMPLATE(Grid) { return Table{{"resource", "Actor"}, {"class", "Grid"}, {"cellsize", {40, 20}}, {"margins", {0, 0}}}; }

TEMPLATE(RadioButtonGrid) { return Table{{"resource", "Grid"}, {"class", "RadioButtonGrid"}, {"radioButtons", List{}}}; }

ON_LOAD {
  const struct {
    const char* name;
    const char* image;
    const char* text;
    int shortcut;
    bool enterKey = false;
    const char* instanceName = nullptr;  // else the template's own
  } rows[] = {
      {"NextArrowButton", "btnBlankSmall.png", ">", ORVOKEY_RIGHT},
      {"PrevArrowButton", "btnBlankSmall.png", "<", ORVOKEY_LEFT},
      {"CancelButton", "Button.png", "cancel", ORVOKEY_c},
      {"YesButton", "Button.png", "yes", ORVOKEY_y, true},
      {"NoButton", "Button.png", "no", ORVOKEY_n},
      {"ChangeNameButton", "Button.small.png", "rename", ORVOKEY_r},
      {"ClearPlayerButton", "Button.small.png", "clear", ORVOKEY_c},
      {"ChangeButton", "Button.small.png", "change", ORVOKEY_c},
      {"UpdateButton", "Button.small.png", "update", ORVOKEY_u},
      {"OkayButton", "Button.png", "okay", ORVOKEY_o, true},
      {"OptionsButton", "Button.png", "options", ORVOKEY_o},
      {"QuitButton", "Button.png", "quit", ORVOKEY_q},
      {"SmallOptionsButton", "Button.small.png", "options", ORVOKEY_o, false, "OptionsButton"},
      {"SmallQuitButton", "Button.small.red.png", "quit", ORVOKEY_q, false, "QuitButton"},
      {"NextButton", "Button.small.red.png", "next", ORVOKEY_n, true, ""},
      {"PrevButton", "Button.small.red.png", "prev", ORVOKEY_BACKSPACE, false, ""},
  };
  for (const auto& row : rows) {
    const Value properties = Table{{"resource", "Button"}, {"image", row.image}, {"text", row.text}, {"shortcutKey", row.shortcut}, {"enterKey", row.enterKey}};
    const std::string name = row.instanceName ? row.instanceName : row.name;
    if (!name.empty()) properties.Set("name", name);
    DefineTemplate(row.name, properties);
  }
}

// Shows frame 0 for unchecked and 1 for checked. Its users keep the state and handle the click.
TEMPLATE(CheckBox) {
  return Table{
      {"resource", "Button"},
      {"text", ""},
      {"image", "boxCheck.check.png"},
      {"useFrames", false},
      {"font", Table{{"resource", "ButtonFont"}}},
      {"clickSound", FindGlobal("buttonClickSound")},
  };
}

// Through such a button the host opens links, by simulated clicks.
TEMPLATE(URIResponseButton) {
  return Table{
      {"resource", "Button"}, {"alpha", 0},          {"text", ""},           {"image", ""},           {"clickSound", ""},
      {"clickUpSound", ""},   {"highlightSound", ""}, {"isURIHandler", true}, {"sendButtonClickEventImmediately", true},
  };
}
