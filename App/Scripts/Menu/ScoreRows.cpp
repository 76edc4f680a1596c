// Rows of the top scores. The player's own glows.

#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Script.h"

// Builds the template of one score row and pulses the panel behind the player's own. The row's
// `SetValues` only switches that panel, while the rank and score labels turn a value into text
// through their own `SetValue`. `Highlight` ties the pulse script to the panel's visibility, so it
// runs only while the panel shows.
MODULE(MenuScreen)

namespace {

Value ScoreLabel(const char* alignment, double x, double widthLimit, const Value& setValue) {
  return Table{
      {"resource", "Label"},
      {"font", EngineFont("dabd____.ttf", 16)},
      {"fgColor", "White"},
      {"shadowColor", "Black"},
      {"shadowOffset", {1, 1}},
      {"shadowAlpha", 100},
      {"alignment", alignment},
      {"alignmentOffset", {x, 0}},
      {"zorder", 1},
      {"widthLimit", widthLimit},
      {"SetValue", setValue},
  };
}

void ShowRank(Actor label, Value rank) { label.text = Format("%s.", {rank}); }

void ShowScore(Actor label, Value score) {
  const std::string text = ToText(score);
  char* end = nullptr;
  const double number = std::strtod(text.c_str(), &end);
  // Only text that is a number to its last character gets commas: "1200" does, "12 pts" stays as
  // it is. The test for empty text is needed because `strtod` stops at once there, with `*end`
  // already 0, and the row would show a zero.
  label.text = !text.empty() && *end == 0 ? Int2Comma(number) : text;
}

void Highlight(const Actor& panel, bool shown) {
  panel.visible = shown;
  // Showing a panel that already pulses adds no second script, as two would pull at the same
  // alpha.
  if (!shown) panel.KillTaggedScripts("AppScoreRowHighlighter");
  else if (!panel.HasTaggedScript("AppScoreRowHighlighter")) panel.AddScript("AppScoreRowHighlighter");
}

}  // namespace

TEMPLATE(AppScoreRow) {
  return Table{
      {"resource", "Actor"},
      {"image", "namePanel.png"},
      {"highlightPanel", Table{
          {"resource", "Actor"},
          {"image", "namePanelHighlight.png"},
          {"zorder", 0},
          {"visible", false},
      }},
      {"gameCenterIcon", Table{
          {"resource", "Actor"},
          {"image", "GameCenterButton.png"},
          {"size", {16, 16}},
          {"alignment", MidLeft},
          {"alignmentOffset", {25, 1}},
          {"zorder", 1},
          {"visible", false},
      }},
      {"scoreRowNumber", ScoreLabel(MidLeft, 10, 30, MakeFunction(ShowRank))},
      {"playerName", ScoreLabel(MidLeft, 25, 200, {})},
      {"gameScore", ScoreLabel(MidRight, -10, 200, MakeFunction(ShowScore))},
      {"SetValues", [](Actor row, Value values) {
         Highlight(row["highlightPanel"], values["isCurrentPlayer"] == true);
       }},
      {"ClearValues", [](Actor row) {
         for (const char* label : {"scoreRowNumber", "playerName", "gameScore"}) row[label].text = "";
         // This also ends the pulse script, which would otherwise go on in an emptied row.
         Highlight(row["highlightPanel"], false);
       }},
  };
}

SCRIPT(AppScoreRowHighlighter, Actor panel) {
  panel.alpha = 192;
  ScriptDelay(250);
  for (;;) {
    // `Interpolate` holds the script until it is done, and the loop has no other wait. One pulse
    // takes 3 seconds.
    Interpolate(panel, "alpha", 96, 1500);
    Interpolate(panel, "alpha", 192, 1500);
  }
}
