// The player's statistics, and the dialog in which he gives himself a name.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Device.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Shows the player's statistics as pairs of labels and lets him change his name. The template
// creates the rows hidden, and on opening FillStatistics walks the list in "fieldNames" and
// reveals one row for each entry. "EditButton" opens the second dialog, whose "OkayButton" stores
// the name. The two dialogs need no message between them, because the first reads the name again
// on every Tick.
MODULE(AppDialogs)

TEMPLATE(PlayerStatDialogLabel) {
  // Hidden by default, so that rows without a statistic stay unseen. Labels with a fixed purpose,
  // such as "playerName" and "signInLabel", have to switch visibility on themselves.
  return Placed("AppDialogLabel", MidTop, Point{}, Table{{"font", FontOfSize("DialogFont", 20)}, {"visible", false}});
}

TEMPLATE(LeftPlayerStatDialogLabel) {
  return Table{{"resource", "PlayerStatDialogLabel"}, {"alignment", MidRight}, {"widthLimit", 165}};
}

TEMPLATE(RightPlayerStatDialogLabel) {
  return Table{{"resource", "PlayerStatDialogLabel"}, {"alignment", MidLeft}, {"widthLimit", 110}};
}

TEMPLATE(InputLabel) {
  return Table{{"resource", "DialogLabel"}, {"fgColor", "Black"}, {"font", FontOfSize("DialogFont", 34)}};
}

namespace {

// Must be no smaller than the number of entries in FieldNames, as FillStatistics looks up a label
// for each without checking. There are ten now, so rows 11 and 12 stay hidden.
constexpr int kRows = 12;

void Show(const Actor& label, const Value& text) {
  label.text = text;
  label.visible = true;
}

void FillStatistics(Actor dialog) {
  int row = 0;
  for (const Value& field : As<std::vector<Value>>(dialog["fieldNames"])) {
    // The row is raised before use, so the first field goes to "leftLabel1", matching the
    // template, which also counts from 1.
    const std::string key = field[1].String(), number = std::to_string(++row);
    // The title takes two lookups: the statistic's record gives a "fullName", and that is the key
    // of the localized string.
    Show(dialog["leftLabel" + number], STRINGS(GlobalRecord("CommodityStatistics").Get(key)["fullName"].String()));
    Show(dialog["rightLabel" + number], Int2Comma(StatisticOf(key)));
  }
}

const DialogClass playerDialog("PlayerDialog", {
    .open = FillStatistics,
    .buttons = {{"EditButton", [] { ShowDialog("EditPlayerDialog"); }}},
});

// The order of appending is the order of the rows on the screen, with "challenges" last.
Value FieldNames() {
  const Value fields = new Record;
  for (const char* key : {"bestPlay", "bestMultiplier", "totalScore", "matches", "gems", "diamonds", "superWilds",
                          "keys", "games"}) {
    fields.AsRecord().Append(List{key, "Commodities"});
  }
  fields.AsRecord().Append(List{"challenges", "Achievements"});
  return fields;
}

// The name is copied into the box on opening and written back by "OkayButton" alone, so cancelling
// leaves the player's name as it was.
const DialogClass editPlayerDialog("EditPlayerDialog", {
    .open = [](Actor dialog) { dialog["enterName"].text = ThePlayer().Name(); },
    .buttons = {{"OkayButton", [](Actor dialog) { ThePlayer().SetName(std::string(dialog["enterName"].text)); }}},
});

}  // namespace

TEMPLATE(PlayerDialog) {
  const Value dialog = Table{
      {"resource", "LargeLongerDialog"},
      {"titlePanel", TitleArt("titlePlayerStats.png", "Player Stats")},
      {"fieldNames", FieldNames()},
      {"playerName", Placed("PlayerStatDialogLabel", MidTop, {0, 62}, Table{
          {"font", FontOfSize("DialogFont", 25)},
          {"widthLimit", 270},
          {"visible", true},
          {"Tick", [](Actor self) { self.text = ThePlayer().Name(); }},
      })},
      {"OkayButton", OkayButton(100)},
      {"EditButton", PlacedText("DialogButton", "Edit", MidBottom, {-100, kFootY}, Table{{"shortcutKey", "C"}})},
      {"ResetPlayerButton", Placed("DialogButton", MidBottom, {0, kFootY}, Table{
          {"text", "reset"},
          {"visible", IsDebugUIAllowed()},
          {"OnButtonClick", OwnClick([](Actor) {
             // Despite the button's name, this touches neither the statistics nor the player's
             // name. The sound is the only sign that something happened.
             ForgetAllSeen();
             PlaySound("gametip.ogg");
           })},
      })},
  };
  // Rows stand 25 apart: row 1 gets a y of 113 and row 12 one of 388. The names built here are
  // those FillStatistics puts together, so change them in both places.
  for (int row = 1; row <= kRows; ++row) {
    const auto label = [row](const char* base, double x) -> Value {
      return Table{{"resource", base}, {"alignmentOffset", {x, 88 + 25 * row}}};
    };
    dialog.Set("leftLabel" + std::to_string(row), label("LeftPlayerStatDialogLabel", 20));
    dialog.Set("rightLabel" + std::to_string(row), label("RightPlayerStatDialogLabel", 32));
  }
  return dialog;
}

TEMPLATE(EditPlayerDialog) {
  // The box itself has alpha 0 and its look comes from the background picture, which at 200 by 46
  // stands out 10 on each side and 2 above and below. "OkayButton" gives up the Escape key, so
  // that Escape does not confirm a half-typed name.
  return Table{
      {"resource", "LargeLongerDialog"},
      {"titlePanel", DialogHeading("Player")},
      {"signInLabel", PlacedText("PlayerStatDialogLabel", "Please Sign In:", MidTop, {0, 130},
                                 Table{{"widthLimit", 270}, {"visible", true}})},
      {"enterName", Placed("TextBox", MidTop, {0, 170}, Table{
          {"limit", 16},
          {"size", {180, 42}},
          {"boxSize", {180, 42}},
          {"clickSound", "Click6.ogg"},
          {"alpha", 0},
          {"iBeamColor", "Black"},
          {"labelProperties", Table{{"resource", "InputLabel"}}},
          {"background", PlacedImage("textBox.png", Center, {}, Table{{"size", {200, 46}}, {"zorder", -1}})},
      })},
      {"OkayButton", With(OkayButton(), Table{{"escapeKey", false}})},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  };
}
