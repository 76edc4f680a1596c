// Small dialogs along the way: the end of the map, the friends to invite, a friend's score to beat, a saved game.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Kit/Question.h"
#include "Host/Core/Format.h"
#include "OrvoEngine/Scripts/Localization.h"

// Declares four small dialogs as templates put together from the shared kit. The first two need no
// code of their own here. The challenge and the saved game are questions: a `DialogClass` ties
// each to the button that accepts and to a function that fills in the texts when it opens. That
// function also stores the caller's `answer` on the dialog, because it has returned by the time a
// button is pressed.
MODULE(AppDialogs)

TEMPLATE(QuestCompleteDialog) {
  return MessageDialog({.head = "CONGRATULATIONS!",
                        .picture = {"DialogCharacter", "Character_Explorer.png",
                                    With(Swaying(), Table{{"resource", "DialogCharacter"}, {"visible", true}})},
                        .text = {"mainText", "MapEndText"},
                        .foot = OkayFoot(),
                        .hasPanel = false});
}

// The engine's dialog in the game's look.
TEMPLATE(PlayerSelectorDialog) {
  return TitledDialog({"Invite Friends", "titleText", "XButton"}, Table{
      {"PlayerSelector", Placed("ListBox", MidTop, {0, 62}, Table{{"size", {280, 290}}})},
  }, FootOfTickedList("Invite Button"));
}

namespace {

// The label's middle is placed `y` below the parent's top edge. A `y` of 94 with a height of 56
// therefore covers 66 to 122, which is how to check that two texts don't overlap.
Value Body(const char* key, double y, double height) {
  return PlacedText("AppDialogDataLabel", key, Center, {0, y}, Wrapped(270, height, Table{{"alignTo", MidTop}}));
}

void FillChallenge(Actor dialog, std::optional<std::string> name, std::optional<double> score, Value message,
                   Value answer) {
  // A challenge may come without a name or a score; it then reads as the translated "Player" and
  // 0.
  const std::string challenger = name.value_or(STRINGS("Player"));
  dialog["ChallengeTitle"].text = Format(STRINGS("BeatThis.Title"), {challenger});
  dialog["ChallengeText"].text = Format(STRINGS("EndGameDialog_GoalScoreFormat"), {Int2Comma(score.value_or(0))});
  // Without a message the label keeps the empty text of its template.
  if (message) dialog["ChallengeMessage"].text = message;
  dialog["answer"] = answer;
}

void FillSavedGame(Actor dialog, Value explanation, Value answer) {
  if (explanation) dialog["ExplanatoryText"].text = explanation;
  dialog["answer"] = answer;
}

const DialogClass beatThisDialog("BeatThisDialog", Question("PlayNowButton", FillChallenge));
// This name is not the template's own, so `LoadSavedGameDialog` has to give it as its `class`.
const DialogClass savedGameDialog("AppLoadSavedGameDialog", Question("ResumeButton", FillSavedGame));

}  // namespace

TEMPLATE(BeatThisDialog) {
  // `ChallengeText` takes the common body label and replaces its width and offset: 190 instead of
  // 270, and 40 to the right, which leaves room for the picture that ends at 94.
  return Table{
      {"resource", "LargeLongerDialog"},
      {"titlePanel", TitleArt("titleBeatThis.png", "Beat This!")},
      {"ChallengeTitle", Body("", 94, 56)},
      {"PlayerImage", PlacedImage("ThePlayer.png", TopLeft, {30, 132}, Table{{"size", {64, 64}}})},
      {"ChallengeText", With(Body("", 0, 60), Wrapped(190, 60, Table{{"alignmentOffset", {40, 164}}}))},
      {"ChallengeMessage", Body("", 242, 70)},
      {"PlayNowButton", FramedButton("Play", Table{{"alignmentOffset", {0, -70}}, {"enterKey", true}})},
      {"MaybeLaterButton", FootButton("DialogButton", "Later", -55, Table{{"escapeKey", true}})},
      {"DeclineButton", FootButton("DialogButton", "Decline", 55)},
  };
}

TEMPLATE(LoadSavedGameDialog) {
  // The usual yes and no buttons serve under new names. `ResumeButton` must match the name given
  // to `Question` above.
  const Value answers = YesNoFoot().buttons;
  return Table{
      {"resource", "LargeLongerDialog"},
      {"class", "AppLoadSavedGameDialog"},
      {"titlePanel", TitleArt("titleContinueGame.png", "Continue")},
      {"SubTitle", Body("Continue your saved game?", 130, 70)},
      {"ExplanatoryText", Body("", 240, 115)},
      {"ResumeButton", answers["YesButton"]},
      {"NewGameButton", answers["NoButton"]},
  };
}
