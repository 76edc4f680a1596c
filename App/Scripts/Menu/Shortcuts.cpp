// The round buttons at the menu's right edge: the to-do list, the daily challenge and its best scores. Each comes when
// the player is far enough for it.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Screen/Showing.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Utility.h"

using namespace menu;

namespace {

// Places count upwards from the help button's.
Value RoundButton(const char* image, int place, void (*act)(Actor), const Value& more = {}) {
  // Offsets from the bottom edge, so a more negative y is higher: places 1, 2 and 3 give -55, -105
  // and -155, or -85, -135 and -185 with the iphoneX layout.
  const double y = As<double>(Layout({.iphoneX = -35, .otherwise = -5})) - 50 * place;
  return With(Placed("AppButton", BottomRight, {-8, y}, Table{
      {"image", image},
      {"zorder", 12},
      {"visible", false},
      {"OnButtonClick", OwnClick(act)},
  }), more);
}

void ShowTodoList(Actor button) {
  // Once the news is read, a later `UpdateTodoButton` won't bring the badge back. The line below
  // takes off the one that shows now.
  NewsFeed::MarkRead("TodoButton");
  MarkAsOld(button);
  ShowDialog("TodoDialog");
}

void StartChallenge(Actor) {
  DoOnMap([] { PerformAction("DailyChallenge"); });
}

// Both marks start hidden. The bar's frame is 36 by 7 with a border of 1, so the gold part is 5
// high, starts at width 0 and is full at 34.
Value ChallengeMarks() {
  return Table{
      {"CheckMark", Hidden(PlacedImage("Check.png", TopRight, {6, -6}, Table{{"maxDimensions", {22, 22}}}))},
      {"Progress", Placed("Actor", MidBottom, {0, -4}, Table{
          {"color", "Rillane_DarkBrown"},
          {"size", {36, 7}},
          {"visible", false},
          {"ProgressBar", Placed("Actor", TopLeft, {1, 1}, Table{{"color", "Rillane_Gold"}, {"size", {0, 5}}})},
      })},
  };
}

// The badge asks for one look a day.
void UpdateTodoButton(const Actor& button) {
  button.visible = IsWon(LevelSpot{1});
  // The old badge goes first, so repeated updates don't pile up badges and a hidden or read button
  // keeps none.
  MarkAsOld(button);
  if (!button.visible || !NewsFeed::IsUnread("TodoButton")) return;
  MarkAsNew(button);
  button["NewMarker"].alignment = TopRight;
  button["NewMarker"].AddScript("NewMarkerScript");
}

void UpdateChallengeButtons(const Actor& screen) {
  const Actor button = screen.FindChild("StartChallengeButton");
  const bool isUnlocked = DailyChallenge::IsUnlocked();
  button.visible = isUnlocked;
  // The check mark and the open leaderboard are reset before the early return, so a locked
  // challenge leaves neither on the screen.
  button["CheckMark"].visible = false;
  screen.FindChild("toptenButton").visible = isUnlocked;
  screen.FindChild("leaderboard").visible = false;
  if (!isUnlocked) return;
  // A win today goes before unread news: with 2 stars and the news unread, only `BeatenChallenge`
  // is added.
  if (DailyChallenge::ResultOf(Today()).stars > 0) screen.AddScript("BeatenChallenge");
  else if (NewsFeed::IsUnread("StartChallengeButton")) screen.AddScript("UpdateChallenge");
}

}  // namespace

// The updates below find the buttons by these keys, and two of the keys are also the names of
// their news, so they must change together.
Value menu::Shortcuts() {
  return Table{
      {"TodoButton", RoundButton("TodoButton.png", 1, ShowTodoList, Table{{"newOffset", {6, -6}}})},
      {"StartChallengeButton", RoundButton("ChallengeButton.png", 2, StartChallenge, ChallengeMarks())},
      {"toptenButton", RoundButton("TopTenButton.png", 3, ToggleLeaderboard)},
      {"leaderboard", Leaderboard()},
  };
}

void menu::UpdateShortcuts(const Actor& screen) {
  UpdateTodoButton(screen.FindChild("TodoButton"));
  UpdateChallengeButtons(screen);
}

void menu::OpenChallenge(const Actor& screen) {
  NewsFeed::MarkRead("StartChallengeButton");
  // Makes the button respond again, while the line above keeps the next update from treating the
  // challenge as new.
  screen.FindChild("StartChallengeButton").active = true;
}
