// The plain dialog with one text, on which the stand-ins and notices speak.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppDialogs)

namespace {

// With a function to answer to, it is a question.
void Fill(Actor sheet, std::string text, Value answer, Value agreeLabel) {
  sheet["text"].text = text;
  sheet["answer"] = answer;
  sheet["OkayButton"].visible = !answer;
  sheet["GoOnButton"].visible = sheet["CancelButton"].visible = static_cast<bool>(answer);
  if (agreeLabel) sheet["GoOnButton"].text = agreeLabel;
}

void Answer(const Actor& sheet, bool goesOn) {
  const Value answer = sheet["answer"];
  sheet["answer"] = nullptr;
  if (answer) answer.Call({goesOn});
}

const DialogClass sheet("StandInDialog", {
    .open = Fill,
    .buttons = {{"GoOnButton", [](Actor self) { Answer(self, true); }}},
    .close = [](Actor self) { Answer(self, false); },
});

}  // namespace

TEMPLATE(StandInDialog) {
  return Table{
      {"resource", "Dialog"},
      {"class", "StandInDialog"},
      {"title", ""},
      {"image", "Bubble.png"},
      {"alignment", Center},
      {"alignmentOffset", Layout({.iphone4 = {0, -28}, .otherwise = {0, 8}})},
      {"introScriptName", "PopInNote"},
      {"dialogExitScriptName", "PopOutNote"},
      {"enableVisibleUnderlay", true},
      {"text", Placed("AppDialogLabel_small", Center, {0, -22}, Wrapped(236, 100))},
      {"OkayButton", ClosingButton("Okay", {0, -22}, Table{{"enterKey", true}, {"escapeKey", true}})},
      {"GoOnButton", ClosingButton("Go on", {55, -22}, Table{{"enterKey", true}})},
      {"CancelButton", ClosingButton("Cancel", {-55, -22}, Table{{"escapeKey", true}})},
  };
}

SCRIPT(PopInNote, Actor note) { PopIn(note, Table{{"expandTo", {1.05, 1.05}}, {"expandTime", 150}}); }
SCRIPT(PopOutNote, Actor note) { ScaleOut(note, Point{0, 0}, 100, "wait"); }
