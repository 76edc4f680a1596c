// Confetti and a cheering crowd, for the player who has come a long way.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"

// Builds one party dialog for each row of a table when the module loads. The load step gives the
// dialog its picture, adds a label for each of the row's titles, and registers it under a name
// made from the row's. A Present_ script goes with it, the same function for all, which plays the
// sound and sets off the confetti. A further milestone therefore takes a table row and a picture,
// but no new code.
MODULE(AppDialogs)

namespace {

struct Title {
  const char* name;
  const char* text;
  double y, fontSize, width;
};

struct Milestone {
  std::string name;
  std::vector<Title> titles;
};

// A name feeds three others: Land50 gives the picture Dialog_Land50.png, the row Land50Dialog and
// the script Present_Land50Dialog. A row without titles, such as Level3000, gets no labels.
const Milestone kMilestones[] = {
    {"Land50",    {{"youMadeItLabel",      "Hooray! You made it to land",  47,  24, 250},
                   {"fiftyLabel",          "50!",                          75,  90, 250},
                   {"welcomeToPartyLabel", "Welcome to the party!",        375, 24, 280}}},
    {"Land100",   {{"youMadeItLabel",      "Hooray! You made it to land",  47,  24, 250},
                   {"fiftyLabel",          "100!",                         75,  90, 250},
                   {"welcomeToPartyLabel", "Let's Celebrate!",             370, 36, 280}}},
    {"Level500",  {{"youMadeItLabel",      "Hurrah! You made it to level", 47,  24, 225},
                   {"fiveHundredLevel",    "500!",                         78, 100, 210}}},
    {"Level1000", {{"youMadeItLabel",      "Hurrah! You made it to level", 47,  24, 225},
                   {"oneThousandLevel",    "1000!",                        78, 100, 210}}},
    {"Level3000", {}},
};

Value Label(const Title& title) {
  // Big figures get a thicker rim: size 90 gives 3, size 24 gives 1.5. Shadow and highlight have
  // one colour and opposite offsets, so together they outline the text.
  const double edge = title.fontSize > 50 ? 3 : 1.5;
  return PlacedText("Label", title.text, MidTop, {0, title.y}, Table{
      {"font", FontOfSize("DialogTitleFont", title.fontSize)},
      {"widthLimit", title.width},
      {"fgColor", "White"},
      {"shadowColor", "Rillane_DarkBlue"},
      {"shadowOffset", {edge, edge}},
      {"shadowAlpha", 255},
      {"highlightColor", "Rillane_DarkBlue"},
      {"highlightOffset", {-edge, -edge}},
      {"highlightAlpha", 255},
  });
}

void Celebrate(Actor dialog) {
  PlaySound("slot_machine_win_02.ogg");
  ScriptDelay(500, "DialogTimers");
  CheerWithConfetti(dialog);
}

}  // namespace

ON_LOAD {
  for (const Milestone& milestone : kMilestones) {
    const Value dialog = TitledDialog("", Table{{"image", "Dialog_" + milestone.name + ".png"}});
    // The title's name is the label's key in the dialog, so two titles of one milestone need
    // different names.
    for (const Title& title : milestone.titles) dialog.Set(title.name, Label(title));
    DefineRow(milestone.name + "Dialog", dialog);
    DefineScript("Present_" + milestone.name + "Dialog", MakeFunction(Celebrate));
  }
}
