// The dialog after a level, a cave's level or an event's: its children, its buttons, and its picture before anything
// moves. It is opened with the game's `EndGameStats`, in which it leaves what the player chose.

#include "App/Scripts/AppDialogs/Level/EndGameRows.h"
#include "App/Scripts/AppDialogs/Level/GoalPanel.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/EnglishArt.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Format.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/DialogObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

namespace {

using Stats = Carried<EndGameStats>;

// Runs when the dialog opens; the handlers below find the game's stats through this field.
void Keep(Actor dialog, Value stats) { dialog["stats"] = stats; }

// Writes into the stats object that the dialog was opened with, which is how the choice gets back
// to the opener. Without stats nothing is written.
void Choose(const Actor& dialog, AfterGame choice) {
  if (dialog["stats"]) Stats(dialog["stats"])->then = choice;
}

void Retry(Actor dialog) { Choose(dialog, AfterGame::Retry); }

// Only the map's paths and caves have a way on.
void GoOn(Actor dialog) {
  // In other kinds of game the choice stays as it was, and the button merely closes the dialog.
  if (dialog["leadsOn"]) Choose(dialog, AfterGame::Onward);
}

void Retreat(Actor dialog, Actor button) {
  // Only the template for treasure caves sets this flag on its map button; elsewhere the button
  // leaves the choice untouched.
  if (button["leadsIntoCave"]) Choose(dialog, AfterGame::Onward);
}

void Rate(Actor star) {
  const Actor dialog = DialogOf(star.object());
  // Goes through the script RateLevel by name, with the star's rating as text, as RatingRow stored
  // it.
  RunScriptWithParams(dialog, "RateLevel", star["rating"]);
  LogLine("The level " + Stats(dialog["stats"])->levelName + " is rated " + star["rating"].String() + ".");
}

const DialogClass endDialog("RillaneEndGameDialog", {
    .open = Keep,
    .buttons = {
        {"RetryButton", Retry}, {"RetrySmallButton", Retry}, {"PlayAgainButton", Retry},
        {"MapButton_big", GoOn}, {"MapButton", Retreat},
    },
});

// For developers, on the frame below the buttons.
Value RatingRow() {
  const Value row = Hidden(Placed("AppDialogLabel", MidBottom, Point{-50, -1}, Table{
      {"text", "Rate Level:"}, {"fontSize", 12}}));
  for (int star = 1; star <= 5; ++star) {
    // Steps of 16 from the label's right end, 16 to 80, leave a gap of 2 between stars 14 wide.
    const Point offset = {16.0 * star, 0};
    row.Set(Format("rateStar%d", {star}), Placed("StarButton", MidRight, offset, Table{
        {"size", {14, 14}}, {"rating", std::to_string(star)}, {"OnButtonClick", OwnClick(Rate)}}));
  }
  return row;
}

// The end buttons are built hidden, and Preshow shows those that fit the game. Children set to
// kNoChild are ones that the underlying templates bring but this dialog doesn't want.
Value MainPanel() {
  constexpr FigureColumns kBest{.gap = 9, .captionWidth = 84, .fontSize = 17};
  return Table{
      {"LevelNumberPanel", LevelNumberPanel()},
      {"LevelNamePanel", Table{{"resource", "LevelNamePanel"}}},
      {"GoalPanel", Table{
          {"resource", "GoalPanel"},
          {"Requirement", Table{{"visible", false}}},
      }},
      {"DialogCharacter", Table{
          {"resource", "DialogCharacter"},
          {"alignmentOffset", {46, 246}},
          {"size", {67, 72}},
          {"resizeOnSetImage", false},
          {"Radio", kNoChild},
      }},
      {"scoreContainer", BoldScoreLine("EndGameDialog_ScoreFormat", 230, 36, "Rillane_DarkBrown", 150)},
      {"check", PlacedImage("Check.png", Center, {108, 228}, Table{{"alignTo", MidTop}, {"visible", false}})},
      {"personalBestLabel", kBest.Caption("Level Best:", 268)},
      {"personalBest", kBest.Number(268, HiddenStamp(bestImage()))},
      {"ButtonCollection", Placed("EndGameDialogButtons", MidBottom, Point{}, Table{
          {"shareScoreButton", RightEndButton()},
          {"PlayAgainButton", kNoChild},
          {"ChallengeFriendsButton", kNoChild},
      })},
      {"MapButton_big", Hidden(BigEndButton("Next"))},
      {"RetryButton", Hidden(With(BigEndButton("Retry"), Table{{"scripts", {"DialogButtonGroove"}}}))},
      {"RetrySmallButton", Hidden(LeftEndButton("Retry"))},
      {"MapButton", Hidden(LeftEndButton("Map"))},
      {"rateLevel", RatingRow()},
  };
}

// The tournament ends its games with the Lab's dialog.
bool IsLabOver() { return EventOfGame() ? !IsRoundOfGameOn() : !levelLab.IsOn(); }

// Not where the goal names it already, nor beside a win that did without it.
bool TellsScore(const EndGameStats& stats) {
  // With 1000 points for the first star, a loss with 400 and a win with 1200 both show the score
  // goal, but a win with 800 doesn't.
  return !stats.isScoreTheGoal && (stats.stars == 0 || stats.score >= stats.starScores[0]);
}

// The two big buttons share one place, and so do the two small ones on the left. A list must
// therefore hold at most one of each pair: MapButton_big or RetryButton, RetrySmallButton or
// MapButton.
std::vector<const char*> ButtonsFor(const EndGameStats& stats) {
  const std::vector<const char*> onlyNext = {"MapButton_big"}, retry = {"RetryButton", "MapButton"};
  if (stats.kind == GameKind::Mountain) return onlyNext;
  // Here the state of the event decides, not the stars: once it is over there is no retry, even
  // after a loss.
  if (stats.kind == GameKind::LabEvent) return IsLabOver() ? onlyNext : retry;
  return stats.stars > 0 ? std::vector{"MapButton_big", "RetrySmallButton"} : retry;
}

// Fills the dialog before it is presented. Stars and personal best are those from before this
// game, while the score is already the new one, so the presentation has a starting point to move
// on from.
void Preshow(Actor dialog, Stats stats) {
  const Actor panel = dialog["MainPanel"];
  ShowLevelTitle(dialog, stats->spot, stats->levelName);
  ShowHeldStars(dialog, stats->kind, stats->oldStars);
  if (stats->oldStars == 0) ShowDiscoveryPiece(dialog, stats->spot);
  if (stats->doShowQuickQuest) ShowQuickQuestCup(dialog, stats->oldStars, stats->isQuickQuestComplete);
  GoalPanelOf(dialog)["LevelObjective"].text = stats->mainGoalText;
  GoalPanelOf(dialog)["LevelObjective2"].text = Format(STRINGS("ScoreGoalFmtLua"), {Int2Comma(stats->starScores[0])});
  // The text is always set, but the line is seen only where TellsScore allows it.
  GoalPanelOf(dialog)["LevelObjective2"].visible = TellsScore(*stats);
  panel["scoreContainer"].Call("SetScore", {stats->score});
  panel["personalBest"].text = Int2Comma(stats->oldPersonalBest);

  // After a win he comes on cheering, when the stars are counted.
  panel["DialogCharacter"].image = "Character_Explorer_Sad3.png";
  // Only a game without stars shows him now.
  panel["DialogCharacter"].visible = stats->stars == 0;

  for (const char* button : ButtonsFor(*stats)) panel[button].visible = true;
  // Needs both the debug interface and the setting; otherwise the row stays hidden.
  panel["rateLevel"].visible = IsDebugUIAllowed() && Config().Get("RateLevels");
  // Read by GoOn when the big button is pressed, so it must be set before the player can reach
  // that button.
  dialog["leadsOn"] = stats->kind == GameKind::Level || stats->kind == GameKind::TreasureCave;
  // After a loss sharing is never set up, so the share button stays hidden. The level's name is
  // taken from its label, which is why the title has to be filled in first.
  if (stats->stars > 0) {
    const Value levelName = panel["LevelNamePanel"]["LevelName"]["text"];
    InitScoreSharing(dialog, Format(STRINGS("ShareLevelScoreFormat"), {Int2Comma(stats->score), levelName}));
  }
  ShowLeaderboard(dialog, LeaderboardOf(stats->spot, stats->starScores[2]));
}

}  // namespace

ON_LOAD {
  for (const std::string kind : {"Level", "LabEvent", "VadIEvent", "TreasureCave"}) {
    // The four names share one function, which tells the games apart by the kind in their stats,
    // not by the script's name.
    DefineScript("Preshow_GameOverDialog_" + kind, MakeFunction(Preshow));
  }
}

SCRIPT(RateLevel, Actor dialog, Value rating) {
  const std::string_view given = rating.IsText() ? rating.View() : "";
  // Accepts a single character from 1 to 5, so "4" gives 4. Empty text, "10" or a value that isn't
  // text gives 0, which turns all the stars off.
  const int stars = given.size() == 1 && given >= "1" && given <= "5" ? given[0] - '0' : 0;
  // Read once before any image changes and given back to each star afterwards, so that a new image
  // can't alter the size of the buttons.
  const Point size = dialog.FindChild("rateStar5").size;
  for (int star = 1; star <= 5; ++star) {
    const Actor button = dialog.FindChild(Format("rateStar%d", {star}));
    // A rating of 3 lights stars 1 to 3 and dims 4 and 5.
    button.image = star <= stars ? "StarSmall.png" : "StarSmall_off.png";
    button.size = size;
  }
}

TEMPLATE(RillaneEndGameDialog_Level) {
  // The class ties this template to the handlers of endDialog above. InitScoreSharing is also a
  // method of the dialog, though Preshow calls the function directly.
  return TwoPanelDialog(MainPanel(), "TopTenPanel",
                        Table{{"class", "RillaneEndGameDialog"}, {"InitScoreSharing", InitScoreSharing}});
}

// It brings no bar along: the presentation shows the one that a chest's reward flies to.
TEMPLATE(RillaneEndGameDialog_TreasureCave) {
  // Builds on the level's dialog and replaces only what differs. The exit script hides whichever
  // top bars are visible by then, and the flag on MapButton makes Retreat lead onward into the
  // cave.
  return Table{
      {"resource", "RillaneEndGameDialog_Level"},
      {"introScriptName", "SlideOnTwoPanelsDialog"},
      {"dialogExitScriptName", "SlideOffTwoPanelsDialog_HideTopBars"},
      {"MainPanel", With(ChestsInARow(), Table{
          {"MapButton", Table{{"text", STRINGS("Cave")}, {"leadsIntoCave", true}}},
      })},
  };
}
