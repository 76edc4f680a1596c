// The row of buttons under the score of an end dialog, and the plain summary of a game.

#include "App/Scripts/AppDialogs/Level/EndGameRows.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/EnglishArt.h"
#include "Host/Core/Format.h"
#include "Host/Services/Social.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

// Kept free on either side of the column line, so caption and number stand 6 apart.
constexpr double kHalfGap = 3;

void Share(Actor button) {
  // The text is absent until InitScoreSharing has stored it; a tap before that does nothing.
  if (!button["textToShare"].AsValue().IsText()) return;
  Analytics_Brag();
  ShareText(button["textToShare"].String(), "EndGame");
}

// Starts invisible, and InitScoreSharing shows it once there is something to share.
Value ShareScoreButton() {
  return PlacedText("DialogSmallerButton", "Share", MidBottom, {110, -12}, Table{
      {"image", "ButtonPlastic_Small_Blue.png"},
      {"visible", false},
      {"OnButtonClick", OwnClick(Share)},
  });
}

// The named end of the label is fixed at the place, measured from the parent's top middle. The
// text therefore grows away from that point, to the left for MidRight and to the right for
// MidLeft.
Value InColumn(const char* key, const char* end, Point place, double fontSize, double width) {
  return PlacedText("AppDialogLabel", key, end, place, Table{
      {"alignTo", MidTop},
      {"font", FontOfSize("RillaneEndGameDialogFont", fontSize)},
      {"widthLimit", width},
  });
}

// At 109 from the middle, a button 76 wide begins at 71, just clear of the big one, which is 132
// wide and ends at 66.
Value BesideBigButton(double x) {
  return Table{{"alignmentOffset", {x, -15}}, {"size", {76, 38}}, {"textWidthLimit", 68}};
}

}  // namespace

void InitScoreSharing(Actor dialog, Value text) {
  // Without a social service, or with a missing or empty text, the button keeps its hidden state.
  if (!SOCIAL_MGR_IsAvailable() || !text.IsText() || text == "") return;
  // Searched from the dialog down, so it doesn't matter that the button lies in the button
  // collection.
  const Actor button = dialog.FindChild("shareScoreButton");
  button["textToShare"] = text;
  button.visible = true;
}

// What onLabel holds is laid over the defaults, so a caller can replace the font or colours, or
// add children such as a stamp or a check mark.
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
         // Only the pointer to the key is kept, so the key must live as long as the actor; string
         // literals do. The text is looked up anew with each call.
         self["score"].text = Format(STRINGS(format), {Int2Comma(score)});
       }},
  });
}

// The same line with its label restyled: an alpha of 0 removes the shadow that ScoreLine would
// draw.
Value BoldScoreLine(const char* format, double y, double fontSize, const char* color, double width) {
  return ScoreLine(format, y, fontSize, Table{
      {"font", FontOfSize("DialogBoldFont", fontSize)},
      {"fgColor", color},
      {"shadowAlpha", 0},
      {"widthLimit", width},
  });
}

// The caption's right end lies 3 before the gap line and the number's left end 3 behind it. A gap
// of 5 puts them at 2 and 8 to the right of the middle, whatever the length of the texts.
Value FigureColumns::Caption(const char* key, double y) const {
  return InColumn(key, MidRight, {gap - kHalfGap, y}, fontSize, captionWidth);
}

Value FigureColumns::Number(double y, const Value& bestStamp) const {
  return With(InColumn("", MidLeft, {gap + kHalfGap, y}, fontSize, 78), Table{{"bestStamp", bestStamp}});
}

// Built hidden; the dialog that holds it has to make it visible.
Value HiddenStamp(const char* image) {
  return Hidden(Table{
      {"resource", "BestStamp"},
      {"image", image},
      {"size", {42, 42}},
      {"alignmentOffset", {4, 0}},
  });
}

Value HiddenDailyStamp() {
  return With(HiddenStamp(dailyBestImage()), Table{
      {"bestLabel", Wrapped(26, 22, Table{
          {"text", STRINGS("Daily Best")}, {"font", FontOfSize("DialogBoldFont", 9)}})},
  });
}

// Takes Enter and closes the dialog. A dialog may hold several at the same place, as the one after
// a level does, provided that only one is shown.
Value BigEndButton(const char* key) {
  return PlacedText("EndGameDialogBigButton", key, MidBottom, {0, -10}, Table{
      {"size", {132, 52}},
      {"font", FontOfSize("MapButtonFont", 30)},
      {"textWidthLimit", 112},
      {"zorder", 2},
      {"enterKey", true},
      {"buttonClosesDialog", true},
  });
}

// Every button made here has the same shortcut and place, so only one of them should be visible at
// a time.
Value LeftEndButton(const char* key) {
  return PlacedText("DialogSmallerButton", key, MidBottom, {},
                    With(BesideBigButton(-109), Table{{"shortcutKey", "o"}, {"buttonClosesDialog", true}}));
}

// Mirrors the left button across the middle. It has no resource of its own and must be laid over
// an existing button.
Value RightEndButton() { return BesideBigButton(109); }

TEMPLATE(RillaneEndGameDialogFont) { return Table{{"resource", "DialogFont"}}; }

// The collection in its plain form, with the big button above the others. A dialog can override
// children by name, as the one after a level does to drop two of them and move the share button.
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
  // Here the retry button goes by the name PlayAgainButton, so a handler bound to that name serves
  // both collections.
  return Table{
      {"resource", "Actor"},
      {"shareScoreButton", With(ShareScoreButton(), RightEndButton())},
      {"PlayAgainButton", BigEndButton("Retry")},
  };
}

// The plain summary, with rows of figures 28 apart at 180, 208 and 236. The last row is built
// hidden, and okayButton is relabelled and raised in the drawing order.
TEMPLATE(RillaneEndGameDialog) {
  constexpr FigureColumns kFigures{.gap = 5, .captionWidth = 135, .fontSize = 20};
  return Table{
      {"resource", "LargeLongerDialog"},
      {"InitScoreSharing", InitScoreSharing},
      {"titlePanel", TitleArt("titleGameOver.png", "Game Over")},
      {"goalScoreContainer", ScoreLine("EndGameDialog_GoalScoreFormat", 90, 24, Table{
          {"check", PlacedImage("Check.png", MidLeft, {4, 0}, Table{{"alignTo", MidRight}, {"zorder", 10}})},
      })},
      {"scoreContainer",
       ScoreLine("EndGameDialog_ScoreFormat", 132, 36, Table{{"bestStamp", HiddenStamp(bestImage())}})},
      {"ChallengeDialog_TopScoreToday", kFigures.Caption("Daily Best:", 180)},
      {"dailyBest", kFigures.Number(180, HiddenDailyStamp())},
      {"personalBestLabel", kFigures.Caption("Personal Best:", 208)},
      {"personalBest", kFigures.Number(208, HiddenStamp(bestImage()))},
      {"challengeBeatLabel", Hidden(kFigures.Caption("Challenges Beat:", 236))},
      {"challengeBeat", Hidden(kFigures.Number(236))},
      {"ButtonCollection", Placed("EndGameDialogButtons", MidBottom, {0, -40})},
      {"okayButton", With(OkayButton(), Table{{"text", STRINGS("Menu")}, {"zorder", 2}})},
  };
}
