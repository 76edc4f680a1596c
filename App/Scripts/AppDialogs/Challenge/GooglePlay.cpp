// The daily challenge where the platform keeps the leaderboard. The form of a dialog or news row with this ending
// takes the place of the plain one there.

#include "App/Scripts/AppDialogs/Challenge/ChallengeDialog.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/AppDialogs/Shop/NewsRows.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Script/ScriptObject.h"
#include "Host/Services/PlatformGames.h"
#include "Host/System/Module.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"

// Derives the platform's forms of the challenge dialogs and news rows from the plain ones. Each
// template names a plain one as its `resource` and lists just what differs, so a change to the
// plain form carries over here. The difference the dialogs share is the side panel, where a button
// that opens the platform's leaderboard replaces the list of scores. Scripts go by name as well,
// so ON_LOAD gives some of the plain scripts a second name with the ending.
MODULE(AppDialogs_GooglePlay)

namespace {

// kNoChild takes out the score list and the connect area that the plain panel has. The table names
// no `resource` of its own, so it serves both as an override inside a dialog and, with one added,
// as the panel's own template.
Value ButtonInPlaceOfScores() {
  return Table{
      {"Scores", kNoChild},
      {"facebookConnectArea", kNoChild},
      {"Panel", Table{{"image", "DialogLowerChallenge.png"}}},
      {"competeAgainstText", PlacedText("AppDialogBoldLabel", "Compete Against", MidTop, {0, 3},
                                        Table{{"fontSize", 18}, {"widthLimit", 200}})},
      {"TopTenButton", PlacedText("AppButtonSmall", "The Leaderboard", MidTop, {0, 56}, Table{
          {"image", "ButtonWhiteMedShadow.png"},
          {"textWidthLimit", 115},
          {"shortcutKey", "t"},
          {"OnButtonClick", OwnClick([](Actor) { OrvoGameCenter_ShowLeaderboard(STRINGS("Google Challenge")); })},
      })},
  };
}

// The keys have to match the children of the plain dialog, since `MainPanel` and `TopTenPanel` are
// laid over the parts of the same name. An empty mainPanel leaves that side as it is.
Value FormOf(const char* plainDialog, const Value& mainPanel) {
  return Table{{"resource", plainDialog}, {"MainPanel", mainPanel}, {"TopTenPanel", ButtonInPlaceOfScores()}};
}

Value Titled(const char* key) { return Table{{"text", STRINGS(key)}}; }

void FillChallengeRow(Actor row) {
  FillNewsRow(row, {"ChallengeCoin.png", STRINGS("Google Challenge"), "", "Play", "DailyChallenge",
                    TellEndOfChallenge});
  // The goal shown is the score for the first medal, and the reward below it is the gold for that
  // same medal.
  const auto goal = static_cast<double>(DailyChallenge::GameOf(Today()).rules->stars[0]);
  row["NewsChallenge_ScoreText"].text = STRINGS("Score:") + " " + Int2Comma(goal);
  row["NewsChallenge_RewardText"].text =
      Format(STRINGS("DailyChallengeRewardFormat"), {DailyChallenge::GoldForMedal(1)});
  // The features panel sits inside IconWell and not directly in the row, hence FindChild here.
  ShowChallengeFeatures(row.FindChild("NewsChallenge_FeaturesPanel"));
}

// The two lines frame the icon well: it starts at 56 and is 36 high, so it ends at 92, just above
// the second line at 94.
Value RowLine(double y) { return Placed("TextLabel", TopLeft, {14, y}, Table{{"fontSize", 17}, {"widthLimit", 168}}); }

}  // namespace

TEMPLATE(TopTenPanel_Challenge_GooglePlay) {
  return With(ButtonInPlaceOfScores(), Table{{"resource", "TopTenPanel_Challenge"}});
}

TEMPLATE(ChallengeDialog_GooglePlay) {
  return FormOf("ChallengeDialog", Table{
      {"image", "DialogChallenge.png"},
      {"size", kMainPanelSize},
      {"titleText", Titled("Google Challenge")},
      {"CancelButton", Table{{"image", "ButtonCloseWax.png"}}},
      {"ButtonBevel", kNoChild},
      {"OkayButton", Table{{"image", "ButtonSunsetLarge.png"}, {"scripts", {"DialogButtonGroove"}}}},
  });
}

TEMPLATE(YesterdaysChallengeDialog_GooglePlay) {
  return FormOf("YesterdaysChallengeDialog", Table{{"titleText", Titled("Google Challenge Results")}});
}

ON_LOAD {
  for (const std::string script : {"Preshow_YesterdaysChallengeDialog", "Present_YesterdaysChallengeDialog",
                                   "Leave_YesterdaysChallengeDialog"}) {
    // The new name comes first and the existing script second. Without these the dialog with the
    // ending would lack the reveal and the stop of its sound.
    DefineScript(script + "_GooglePlay", script);
  }
  DefineScript("ChallengeDialog_GooglePlay_TimeLeft_Update", "ChallengeDialog_TimeLeft_Update");
}

// Only the side panel differs here.
TEMPLATE(RillaneEndGameDialog_Challenge_GooglePlay) { return FormOf("RillaneEndGameDialog_Challenge", Table{}); }

// FillChallengeRow runs once the row has spawned and finds the children by the names given here,
// so both have to change together.
TEMPLATE(NewsItem_DailyChallengePlay_GooglePlay) {
  return Table{
      {"resource", "NewsItem"},
      {"OnPostSpawn", FillChallengeRow},
      {"actionButton", Table{{"image", "ButtonSunsetSmall.png"}}},
      {"NewsChallenge_ScoreText", RowLine(34)},
      {"IconWell", PlacedImage("IconWell.png", TopLeft, {14, 56}, Table{
          {"size", {164, 36}},
          {"NewsChallenge_FeaturesPanel", Placed("LayoutBox", Center, Point{},
                                                 Table{{"isVertical", false}, {"margin", 2}, {"extraScale", 0.68}})},
      })},
      {"NewsChallenge_RewardText", RowLine(94)},
  };
}

TEMPLATE(NewsItem_DailyChallengeResults_GooglePlay) { return Table{{"resource", "NewsItem_DailyChallengeResults"}}; }
