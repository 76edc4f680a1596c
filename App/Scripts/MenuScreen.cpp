// The main menu.

#include "Host/Core/Module.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Scaler.h"

// Describes the menu as a table of actors, each placed by an alignment and an offset from it. The
// mascot names GrooveForever among its scripts, which keeps it moving.
MODULE(MenuScreen)

SCRIPT(GrooveForever, Actor actor) {
  // The loop has no wait of its own, so its pace comes from PopKeepScale alone.
  for (;;) PopKeepScale(actor);
}

TEMPLATE(MenuScreen) {
  return Table{
      {"class", "Screen"},
      {"background", Table{{"resource", "Actor"}, {"image", "Bkg_sky.png"}, {"autoFillParent", true}}},
      {"logo", Table{{"resource", "Actor"}, {"image", "QTW_Logo_small.png"}, {"alignment", MidTop}, {"alignmentOffset", {0, 60}}}},
      {"mascot", Table{{"resource", "Actor"}, {"image", "Dedizo_Animate_Menu_BODY.png"}, {"alignment", Center}, {"alignmentOffset", {0, 40}}, {"scripts", {"GrooveForever"}}}},
      {"welcome", Table{{"resource", "Actor"}, {"class", "Label"}, {"text", STRINGS("Welcome")}, {"alignment", MidBottom}, {"alignmentOffset", {0, -30}}}},
  };
}
