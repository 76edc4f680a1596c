// The engine's buttons, of which the game defines some anew.

#include "OrvoEngine/Scripts/Button.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/Keys.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(Button)

Value OwnClick(void (*handle)(Actor button)) {
  // `handle` is a plain function pointer and can't capture anything, so a handler must find all it
  // needs through the button it gets. The click counts as consumed once it returns.
  return MakeFunction([handle](Actor self, Value event) {
    if (self != event["button"]) return false;
    handle(self);
    return true;
  });
}

// The root of the buttons below. What is set here holds for them too, unless their own table names
// the same field.
TEMPLATE(Button) {
  return Table{
      {"resource", "Actor"},
      {"class", "Button"},
      {"clickSound", ""},
      {"font", "ButtonFont"},
  };
}

// Makes the host's frame numbers known under the same names as globals, so that templates and
// scripts needn't repeat the numbers.
ON_LOAD {
  SetGlobal("DefaultButtonFrame_Active", DefaultButtonFrame_Active);
  SetGlobal("DefaultButtonFrame_Disabled", DefaultButtonFrame_Disabled);
  SetGlobal("DefaultButtonFrame_Highlighted", DefaultButtonFrame_Highlighted);
  SetGlobal("DefaultButtonFrame_Pressed", DefaultButtonFrame_Pressed);
}

// Shows a button's shortcut while the pointer rests on it.
TEMPLATE(KeyTip) {
  return Table{
      {"resource", "Actor"},
      {"image", "objKeyTip.png"},
      {"KeyTipLabel", Table{
          {"resource", "Label"},
          {"font", FontOfSize("ButtonFont", 16)},
          {"alignment", Center},
      }},
  };
}

TEMPLATE(RadioButton) { return Table{{"resource", "Button"}, {"class", "RadioButton"}, {"radioButtonGroup", ""}}; }

TEMPLATE(RadioButtonGroup) { return Table{{"resource", "ActorGroup"}, {"class", "RadioButtonGroup"}}; }

TEMPLATE(Grid) { return Table{{"resource", "Actor"}, {"class", "Grid"}, {"cellsize", {40, 20}}, {"margins", {0, 0}}}; }

// Cell size and margins come from Grid.
TEMPLATE(RadioButtonGrid) {
  return Table{{"resource", "Grid"}, {"class", "RadioButtonGrid"}, {"radioButtons", List{}}};
}

// The stock buttons.
ON_LOAD {
  const struct {
    // The name under which the template is registered, and by which other templates refer to it.
    const char* resource;
    const char* image;
    const char* text;
    // May differ from `resource`: SmallOptionsButton makes actors named "OptionsButton", so code
    // that looks for that name finds either size. With null no name is set.
    const char* name;  // of its actors
    // Several rows share a key, such as ORVOKEY_c for cancel, clear and change, or ORVOKEY_o for
    // okay and options. Give one of them another key when two such buttons stand in one dialog.
    int shortcutKey;
    // The default lets rows leave it out. Just yes, okay and next answer to Enter.
    bool enterKey = false;
  } rows[] = {
      {"NextArrowButton",    "btnBlankSmall.png",    ">",       "NextArrowButton",   ORVOKEY_RIGHT},
      {"PrevArrowButton",    "btnBlankSmall.png",    "<",       "PrevArrowButton",   ORVOKEY_LEFT},
      {"CancelButton",       "Button.png",           "cancel",  "CancelButton",      ORVOKEY_c},
      {"YesButton",          "Button.png",           "yes",     "YesButton",         ORVOKEY_y, true},
      {"NoButton",           "Button.png",           "no",      "NoButton",          ORVOKEY_n},
      {"ChangeNameButton",   "Button.small.png",     "rename",  "ChangeNameButton",  ORVOKEY_r},
      {"ClearPlayerButton",  "Button.small.png",     "clear",   "ClearPlayerButton", ORVOKEY_c},
      {"ChangeButton",       "Button.small.png",     "change",  "ChangeButton",      ORVOKEY_c},
      {"UpdateButton",       "Button.small.png",     "update",  "UpdateButton",      ORVOKEY_u},
      {"OkayButton",         "Button.png",           "okay",    "OkayButton",        ORVOKEY_o, true},
      {"OptionsButton",      "Button.png",           "options", "OptionsButton",     ORVOKEY_o},
      {"QuitButton",         "Button.png",           "quit",    "QuitButton",        ORVOKEY_q},
      {"SmallOptionsButton", "Button.small.png",     "options", "OptionsButton",     ORVOKEY_o},
      {"SmallQuitButton",    "Button.small.red.png", "quit",    "QuitButton",        ORVOKEY_q},
      {"NextButton",         "Button.small.red.png", "next",    nullptr,             ORVOKEY_n, true},
      {"PrevButton",         "Button.small.red.png", "prev",    nullptr,             ORVOKEY_BACKSPACE},
  };
  for (const auto& row : rows) {
    // A new table for each row, since the lines below add fields that the next row must not
    // inherit.
    const Value properties = Table{
        {"resource", "Button"},
        {"image", row.image},
        {"text", row.text},
        {"shortcutKey", row.shortcutKey},
        {"enterKey", row.enterKey},
    };
    if (row.name) properties.Set("name", row.name);
    // Goes by the start of the file name, so "Button.small.red.png" gets the limit as well, while
    // "Button.png" and "btnBlankSmall.png" don't. A new small image must keep that start to have
    // its text limited.
    if (std::string_view(row.image).starts_with("Button.small")) properties.Set("textWidthLimit", 66);
    DefineTemplate(row.resource, properties);
  }
}

// Shows frame 0 for unchecked and 1 for checked. Its users keep the state and define OnButtonClick.
TEMPLATE(CheckBox) {
  // The click sound is looked up when this template is built, so the global must be set by then.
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
  // With an alpha of 0 the button can lie on a screen unseen while the host clicks it.
  return Table{
      {"resource", "Button"},
      {"alpha", 0},
      {"text", ""},
      {"image", ""},
      {"clickSound", ""},
      {"clickUpSound", ""},
      {"highlightSound", ""},
      {"isURIHandler", true},
      {"sendButtonClickEventImmediately", true},
  };
}
