// The game's font and options for the engine's debug screen.

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Provides the font, the label and the scrolling list of options for the debug screen. The content
// template builds its rows with two helpers: Action wraps a button under the name it is found by,
// and Setting pairs a title with a checkbox tied to a configKey.
MODULE(AppDebugScreen)

TEMPLATE(DebugScreenFont) { return Table{{"resource", "Font"}, {"fontName", "Dozize_Rariroz.ida"}, {"fontSize", 14}}; }

TEMPLATE(DebugScreenLabel) {
  return Table{{"resource", "DialogLabel"}, {"fgColor", "White"}, {"font", FontOfSize("DebugScreenFont", 28)}};
}

namespace {

// A button without a handler is the host's, which finds it by its name.
Value Action(const char* name, const std::string& text, const Value& onClick = {}) {
  return Table{
      {"resource", "DebugOption"},
      {name, Table{{"resource", "DebugButton"}, {"text", text}, {"OnButtonClick", onClick}}},
  };
}

// The indent shifts the title to the right and is taken off its width, so the right limit stays
// put: an indent of 20 leaves 240, which again ends at 260.
Value Setting(const char* key, const std::string& title, double indent = 0) {
  return Table{
      {"resource", "DebugOption"},
      {"Title", Table{
          {"resource", "DebugScreenTitle"},
          {"text", title},
          {"alignmentOffset", {indent, 0}},
          {"widthLimit", 260 - indent},
      }},
      {"CheckBox", Table{{"resource", "DebugCheckBox"}, {"configKey", key}}},
  };
}

// The global is looked up at the click, so it needn't exist yet when the template is built.
void DeletePlayer(Actor) { FindGlobal("Debug_ClearLocalPlayerAndIAPs").Call({}); }

}  // namespace

TEMPLATE(DebugScreenScrollableContent) {
  const Value roomForTheBar = Table{{"resource", "Actor"}, {"size", {0, 40}}, {"visible", false}};
  return Table{
      {"resource", "DebugScreenScrollableContentBase"},
      {"children", List{
          roomForTheBar,
          Action("Button", STRINGS("Delete Local Player, and IAPs"), OwnClick(DeletePlayer)),
          Setting("IsShowFloorDemo", STRINGS("Show Floor Demo?")),
          Setting("ShowDebugUIInDemo", STRINGS("Show Debug UI in Show Floor Demo?"), 20),
          Action("RegisterForNotifications", STRINGS("Register For Notifications")),
          Action("CrashTestButton", STRINGS("Trigger Crash")),
      }},
  };
}
