#include "OrvoEngine/Scripts/BuilderScreen.h"

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(BuilderScreen)

TEMPLATE(BuilderScreen) { return Table{{"resource", "Screen"}, {"class", "BuilderScreen"}}; }

// When the screen follows itself, the old and the new root both hear of it: each answers for itself.
FUNCTION(Value, CreateBuilderScreenTransitionHelper, std::string nameOfBuilderScreen) {
  return MakeFunction([name = Value(nameOfBuilderScreen)](Value event) {
    const Actor root = event["receiver"];
    const auto isOwn = [&](const Value& screen) { return screen && screen["name"] == name && root.screen() == screen; };
    if (isOwn(event["oldScreen"])) root.Call("OnScreenHide", {event["newScreen"]});
    if (isOwn(event["newScreen"])) root.Call("OnScreenShow", {event["oldScreen"]});
    return true;
  });
}

// Opens a dialog anew, so that its reloaded template can be seen. `startDialog` may be a function of the screen,
// the name and whether gameplay pauses, which opens it in a way of its own.
SCRIPT(Debug_RefreshDialog, Actor target, Value dialogName, Value startDialog) {
  const int ownId = RequireScript("Debug_RefreshDialog").Id();
  LogLine(std::to_string(ownId) + ", Debug_RefreshDialog: " + ToText(dialogName));
  if (!dialogName.IsText() || dialogName.View().empty()) {
    throw Error("1st argument (dialogName) must be a non-empty string");
  }
  if (!startDialog.IsNone() && !startDialog.IsFunction()) {
    const std::string kind = KindName(startDialog);
    throw Error("3rd argument (startDialog) must either be a function, or nil, but was \"" + kind + "\"");
  }
  const Actor screen = target.screen();
  for (const Ref<ScriptObject>& earlier : screen.GetTaggedScripts("Debug_RefreshDialog")) {
    if (earlier->Id() != ownId) earlier->Kill();
  }
  screen.KillTaggedScripts("Present_" + ToText(screen.name));
  screen.StopDialog(dialogName);
  while (screen.IsDialogDisplaying(dialogName)) ScriptBreak();
  if (startDialog) startDialog.Call({screen, dialogName, false});
  else screen.StartDialog(dialogName, dialogName, false);
}
