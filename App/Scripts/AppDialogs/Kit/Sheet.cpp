// The plain dialog with one text, on which the stand-ins and notices speak.

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "App/Scripts/AppDialogs/Kit/Question.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppDialogs)

namespace {

// With a function to answer to, it is a question.
void Fill(Actor sheet, std::string text, Value answer, Value agreeLabel) {
  sheet["text"].text = text;
  // Kept on the dialog because Question's handlers look for it there, at the click and at the
  // close.
  sheet["answer"] = answer;
  // Either the one button shows or the pair: without a function there is nothing to decide, and
  // `OkayButton` stands alone.
  sheet["OkayButton"].visible = !answer;
  sheet["GoOnButton"].visible = sheet["CancelButton"].visible = static_cast<bool>(answer);
  // Without a label of its own the question keeps the template's "Go on".
  if (agreeLabel) sheet["GoOnButton"].text = agreeLabel;
}

// Only `GoOnButton` is named as agreeing. `CancelButton` needs no handler, because the close
// itself answers false. The dialog's name must match that of the template below.
const DialogClass sheet("StandInDialog", Question("GoOnButton", Fill));

}  // namespace

// All three buttons are always made, and Fill picks which are seen. The intro and exit scripts are
// given by name and must match the two below.
TEMPLATE(StandInDialog) {
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"image", "Bubble.png"},
      {"alignment", Center},
      {"alignmentOffset", Layout({.iphone4 = {0, -28}, .otherwise = {0, 8}})},
      {"introScriptName", "PopInNote"},
      {"dialogExitScriptName", "PopOutNote"},
      {"enableVisibleUnderlay", true},
      {"text", Placed("AppDialogLabel_small", Center, {0, -22}, Wrapped(236, 100))},
      {"OkayButton", OkayButton()},
      {"GoOnButton", FootButton("DialogButton", "Go on", -55, Table{{"enterKey", true}})},
      {"CancelButton", FootButton("DialogButton", "Cancel", 55, Table{{"escapeKey", true}})},
  };
}

SCRIPT(PopInNote, Actor note) { PopIn(note, Table{{"expandTo", {1.05, 1.05}}, {"expandTime", 150}}); }
// It waits until the note has shrunk to nothing, so the exit script does not end before the motion
// does.
SCRIPT(PopOutNote, Actor note) { ScaleOut(note, Point{0, 0}, 100, "wait"); }
