// The row of buttons under the score of an end dialog, and the plain summary of a game.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Services/Social.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

void Share(Actor button) {
  if (!button["textToShare"].AsValue().IsText()) return;
  Analytics_Brag();
  ShareText(button["textToShare"].String(), "EndGame");
}

Value ShareScoreButton() {
  return PlacedText("DialogSmallerButton", "Share", MidBottom, {110, -12}, Table{
      {"image", "ButtonPlastic_Small_Blue.png"},
      {"visible", false},
      {"OnButtonClick", OwnClick(Share)},
  });
}

Value Stamp(const char* image) { return Table{{"resource", "BestStamp"}, {"image", image}, {"visible", false}}; }

// A caption ends left of the middle, its number begins right of it.
Value Figure(const char* key, double y, const Value& more = {}) {
  const bool isCaption = *key;
  return PlacedText("AppDialogLabel", key, isCaption ? MidRight : MidLeft, {isCaption ? 0.0 : 10.0, y}, With(Table{
      {"alignTo", MidTop},
      {"font", FontOfSize("RillaneEndGameDialogFont", 20)},
      {"widthLimit", isCaption ? 135 : 70},
  }, more));
}

}  // namespace

void InitScoreSharing(Actor dialog, Value text) {
  if (!SOCIAL_MGR_IsAvailable() || !text.IsText() || text == "") return;
  const Actor button = dialog.FindChild("shareScoreButton");
  button["textToShare"] = text;
  button.visible = true;
}

Value ScoreLine(const char* format, double y, double fontSize, const Value& onLabel) {
  return Placed("Actor", MidTop, {0, y}, Table{
      {"score", Placed("Label", Center, Point{}, With(Table{
          {"font", FontOfSize("RillaneEndGameDialogFont", fontSize)},
          {"fgColor", "Black"},
          {"shadowColor", "Black"},
          {"shadowAlpha", 100},
          {"widthLimit", 200},
      }, onLabel))},
      {"SetScore", [format](Actor self, double score) {
         self["score"].text = Format(STRINGS(format), {Int2Comma(score)});
       }},
  });
}

TEMPLATE(RillaneEndGameDialogFont) { return Table{{"resource", "DialogFont"}}; }

TEMPLATE(EndGameDialogButtons) {
  return Table{
      {"resource", "Actor"},
      {"shareScoreButton", ShareScoreButton()},
      {"PlayAgainButton", PlacedText("EndGameDialogBigButton", "Play Again!", MidBottom, {0, -64},
                                     Table{{"textWidthLimit", 130}, {"buttonClosesDialog", true}})},
      {"ChallengeFriendsButton", Placed("AppChallengeFriendsButton", MidBottom, {0, -24})},
  };
}

TEMPLATE(EndGameDialogButtons_Challenge) {
  return Table{
      {"resource", "Actor"},
      {"shareScoreButton", ShareScoreButton()},
      {"PlayAgainButton", PlacedText("EndGameDialogBigButton", "Retry", MidBottom, {}, Table{
          {"font", FontOfSize("MapButtonFont", 30)},
          {"textWidthLimit", 115},
          {"zorder", 2},
          {"buttonClosesDialog", true},
      })},
  };
}

TEMPLATE(RillaneEndGameDialog) {
  const Value hidden = Table{{"visible", false}};
  return Table{
      {"resource", "LargeLongerDialog"},
      {"InitScoreSharing", InitScoreSharing},
      {"titlePanel",
       ShouldUseArt() ? PlacedImage("titleGameOver.png", MidTop, {0, 8}, Table{{"maxDimensions", {200, 40}}})
                                    : DialogHeading("Game Over")},
      {"goalScoreContainer", ScoreLine("EndGameDialog_GoalScoreFormat", 90, 24, Table{
          {"check", PlacedImage("Check.png", MidLeft, {4, 0}, Table{{"alignTo", MidRight}, {"zorder", 10}})},
      })},
      {"scoreContainer", ScoreLine("EndGameDialog_ScoreFormat", 132, 36, Table{{"bestStamp", Stamp(bestImage())}})},
      {"ChallengeDialog_TopScoreToday", Figure("Daily Best:", 180)},
      {"dailyBest", Figure("", 180, Table{{"bestStamp", Stamp(dailyBestImage())}})},
      {"personalBestLabel", Figure("Personal Best:", 208)},
      {"personalBest", Figure("", 208, Table{{"bestStamp", Stamp(bestImage())}})},
      {"challengeBeatLabel", Figure("Challenges Beat:", 236, hidden)},
      {"challengeBeat", Figure("", 236, hidden)},
      {"ButtonCollection", Placed("EndGameDialogButtons", MidBottom, {0, -40})},
      {"okayButton", With(OkayButton(), Table{{"text", STRINGS("Menu")}, {"zorder", 2}})},
  };
}
