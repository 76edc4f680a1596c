// The best scores of today's challenge, on a board that the menu's "top" button brings and takes away.

#include "App/Scripts/AppDialogs/Challenge/ChallengeDialog.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Core/Format.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/TimeOfDay.h"
#include "OrvoEngine/Scripts/Button.h"

namespace {

constexpr double kHeadHeight = 44;
constexpr double kRowStep = 28;

// Ranks are given by position: the first entry sees an empty record and gets 1, the next gets 2,
// so equal scores still get different ranks.
Value TodaysScores() {
  const Value entries = new Record;
  for (const TopScore& score : TopScores(LeaderboardOfChallenge(Today()))) {
    entries.AsRecord().Append(Table{
        {"rank", entries.AsRecord().Length() + 1},
        {"name", score.name},
        {"score", score.score},
        {"isCurrentPlayer", score.isPlayer},
    });
  }
  return entries;
}

// Stands in for the `SetValues` that the row has from its template, then calls the template's own.
// That one is fetched from the resource, because the row's would be this function again.
void FillRow(Actor row, Value values) {
  row.visible = true;
  row["scoreRowNumber"].Call("SetValue", {values["rank"]});
  row["playerName"].text = values["name"];
  row["gameScore"].Call("SetValue", {values["score"]});
  Resource("AppScoreRow")["SetValues"].Call({row, values});
}

// The board grows with the list but never falls below six rows: ten rows make 44 + 280 + 14 = 338,
// two or none make 226.
void FitToRows(Actor scores) {
  constexpr int kLeastRows = 6;
  constexpr double kFoot = 14;
  const int rows = std::max(scores["currentList"].AsValue()["count"].Integer(), kLeastRows);
  scores.parent().height = kHeadHeight + rows * kRowStep + kFoot;
}

// Rows stay hidden until FillRow has values for them. The index counts from 0, so index 2 lies at
// 44 + 56 = 100.
Value Row(int index) {
  return Placed("AppScoreRow", MidTop, {0, kHeadHeight + index * kRowStep}, Table{
      {"visible", false},
      {"playerName", Table{{"alignmentOffset", {38, 0}}, {"widthLimit", 140}}},
      {"SetValues", FillRow},
  });
}

}  // namespace

// The menu is dimmed behind the board, and a tap anywhere puts it away.
Value menu::Leaderboard() {
  const Value board = PlacedImage("MenuLeaderboard.png", Center, {}, Table{
      {"CancelButton", Table{
          {"resource", "CancelButton"},
          {"buttonClosesDialog", false},
          {"OnButtonClick", OwnClick(ToggleLeaderboard)},
      }},
      {"title", PlacedText("AppTitleDialogLabel_UI2_bigger", "Today's Challenge", MidTop, {0, 8})},
      {"LoadingLabel", Hidden(PlacedText("AppDialogLabel_small", "Offline", Center, {0, 0}))},
      {"scores", Table{{"resource", "TopScoreViewManager"}, {"OnRefreshScores", FitToRows}}},
  });
  // Names count from 1 and places from 0: `Player1` is the row right under the head.
  for (int i = 0; i < int(kMostTopScores); ++i) board.Set(Format("Player%d", {i + 1}), Row(i));
  return Placed("Button", Center, Point{}, Table{
      {"color", "Black"},
      {"alpha", 140},
      {"size", ScreenSize()},
      {"clickOffset", {0, 0}},
      {"zorder", 25},
      {"visible", false},
      {"OnButtonClick", OwnClick(ToggleLeaderboard)},
      {"Board", board},
  });
}

// Finds the shade by name from the screen, so the same function serves the menu's button, the
// cancel button and the shade itself. The scores are asked for each time the board appears, not
// when it goes.
void menu::ToggleLeaderboard(Actor button) {
  const Actor shade = button.screen().FindChild("leaderboard");
  shade.visible = !shade.visible;
  if (shade.visible) shade["Board"]["scores"].Call("ShowScores", {MakeFunction(TodaysScores)});
}
