// Small dialogs along the way: the end of the map, the friends to invite, a friend's score to beat, a saved game.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/ListBox.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

TEMPLATE(QuestCompleteDialog) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"titleText", DialogHeading("CONGRATULATIONS!")},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
      {"DialogCharacter", Placed("DialogCharacter", MidTop, {0, 66},
                                 Table{{"visible", true}, {"scripts", {"DialogButtonGroove"}}})},
      {"mainText", PlacedText("AppDialogDataLabel", "MapEndText", Center, {0, 58}, Wrapped(260, 150))},
      {"OkayButton", OkayButton()},
  };
}

// The engine's dialog in the game's look.
TEMPLATE(PlayerSelectorDialog) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"class", "PlayerSelectorDialog"},
      {"titleText", DialogHeading("Invite Friends")},
      {"XButton", Table{{"resource", "CancelButton"}}},
      {"PlayerSelector", Placed("ListBox", MidTop, {0, 62}, Table{{"size", {280, 290}}})},
      {"AcceptButton", PlacedText("AppButtonMediumSmall", "Accept", BottomRight, {-24, -26},
                                  Table{{"enterKey", true}, {"shortcutKey", "o"}, {"buttonClosesDialog", true}})},
      {"CheckAllButton", PlacedText("AppButtonMediumSmall", "Check all", BottomLeft, {24, -26}, Table{
          {"textWidthLimit", 76},
          {"textAlignmentOffset", {14, 0}},
          {"checkBox", CheckedFromOutside(Placed("AppCheckBox", MidLeft, {6, -1},
                                                 Table{{"size", {26, 26}}, {"rolloverable", false}}))},
      })},
  };
}

namespace {

Value Body(const char* key, double y, double height) {
  return PlacedText("AppDialogDataLabel", key, Center, {0, y}, Wrapped(270, height, Table{{"alignTo", MidTop}}));
}

// Both questions take a function, which hears whether the player agreed.
void Agree(Actor dialog) { dialog["isAgreed"] = true; }

void TellAnswer(Actor dialog) {
  if (const Value answer = dialog["answer"]) answer.Call({dialog["isAgreed"] == true});
}

void FillChallenge(Actor dialog, std::optional<std::string> name, std::optional<double> score, Value message,
                   Value answer) {
  const std::string challenger = name.value_or(STRINGS("Player"));
  dialog["ChallengeTitle"].text = Format(STRINGS("BeatThis.Title"), {challenger});
  dialog["ChallengeText"].text = Format(STRINGS("EndGameDialog_GoalScoreFormat"), {Int2Comma(score.value_or(0))});
  if (message) dialog["ChallengeMessage"].text = message;
  dialog["answer"] = answer;
}

void FillSavedGame(Actor dialog, Value explanation, Value answer) {
  if (explanation) dialog["ExplanatoryText"].text = explanation;
  dialog["answer"] = answer;
}

const DialogClass beatThisDialog("BeatThisDialog",
                                 {.open = FillChallenge, .buttons = {{"PlayNowButton", Agree}}, .close = TellAnswer});
const DialogClass savedGameDialog("AppLoadSavedGameDialog",
                                  {.open = FillSavedGame, .buttons = {{"ResumeButton", Agree}}, .close = TellAnswer});

}  // namespace

TEMPLATE(BeatThisDialog) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"class", "BeatThisDialog"},
      {"titlePanel", TitleArt("titleBeatThis.png", "Beat This!")},
      {"ChallengeTitle", Body("", 94, 56)},
      {"PlayerImage", PlacedImage("ThePlayer.png", TopLeft, {30, 132}, Table{{"size", {64, 64}}})},
      {"ChallengeText", With(Body("", 0, 60), Wrapped(190, 60, Table{{"alignmentOffset", {40, 164}}}))},
      {"ChallengeMessage", Body("", 242, 70)},
      {"PlayNowButton", BevelledButton("Play", Table{{"alignmentOffset", {0, -70}}, {"enterKey", true}})},
      {"MaybeLaterButton", ClosingButton("Later", {-55, Dialog_Button_Y}, Table{{"escapeKey", true}})},
      {"DeclineButton", ClosingButton("Decline", {55, Dialog_Button_Y}, {})},
  };
}

TEMPLATE(LoadSavedGameDialog) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"class", "AppLoadSavedGameDialog"},
      {"titlePanel", TitleArt("titleContinueGame.png", "Continue")},
      {"SubTitle", Body("Continue your saved game?", 130, 70)},
      {"ExplanatoryText", Body("", 240, 115)},
      {"ResumeButton", ClosingButton("Yes", {-55, Dialog_Button_Y}, Table{{"enterKey", true}, {"shortcutKey", "y"}})},
      {"NewGameButton", ClosingButton("No", {55, Dialog_Button_Y}, Table{{"escapeKey", true}, {"shortcutKey", "n"}})},
  };
}
