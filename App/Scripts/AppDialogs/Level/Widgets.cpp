// What the dialogs before and after a level are made of: their labels, stars, the level's title, the leaderboard's
// rows.

#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Account/Gifts.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

// Supplies the templates from which the level dialogs are built, from plain labels and star
// buttons to the tiles of the leaderboard. Most are fixed layouts made with `Icon` or `Placed`.
// The leaderboard's tile has behaviour too: `SetValues` takes one record, writes it into the
// tile's children by name and passes it on to the gift controller inside the mail button. The
// invitation tile beside the players leaves its visibility to the Facebook decorator.
MODULE(AppDialogs)

TEMPLATE(GoalLabel) { return Table{{"resource", "AppDialogSmallLabel"}}; }

TEMPLATE(StartQuestGameDialogLabel) {
  return Placed("AppDialogLabel", MidTop, Point{}, Table{{"font", FontOfSize("DialogFont", 18)}});
}

TEMPLATE(StartQuestGameDialogBoldLabel) {
  return Placed("AppDialogLabel", MidTop, Point{}, Table{{"font", FontOfSize("DialogBoldFont", 20)}});
}

TEMPLATE(StartQuestGameDialogTitleLabel) {
  return Placed("AppTitleDialogLabel", MidTop, Point{}, Table{{"font", FontOfSize("DialogBoldFont", 30)}});
}

namespace {

// A picture that keeps its size when it is changed.
Value Icon(const char* base, const char* image, double side, const char* alignment, Point offset = {}) {
  return Placed(base, alignment, offset, Table{{"image", image}, {"size", {side, side}}, {"resizeOnSetImage", false}});
}

Value OnePicture(const Value& button) { return With(button, Table{{"useFrames", false}}); }

}  // namespace

TEMPLATE(Star) { return Icon("Actor", "StarSmall.png", 30, TopLeft); }
TEMPLATE(StarButton) { return OnePicture(Icon("Button", "StarSmall_off.png", 20, TopRight)); }
TEMPLATE(SmileyButton) { return OnePicture(Placed("Button", TopRight, Point{}, Table{{"image", "Smiley3_off.png"}})); }
TEMPLATE(PowerupButton) { return OnePicture(Icon("DialogButton", "Boost_LuckyWilds.png", 20, MidTop)); }

TEMPLATE(LevelNamePanel) {
  const Value panel = Placed("Actor", MidTop, Point{}, Table{
      {"size", {313, 70}},
      {"LevelName", Placed("StartQuestGameDialogTitleLabel", Center, {0, 25},
                           Wrapped(180, 44, Table{{"alignTo", MidTop}, {"fontSize", 22}}))},
      {"LevelInfo", Placed("StartQuestGameDialogLabel", MidTop, {0, 55}, Table{{"visible", false}})},
  });
  // Numbered from the middle outward, so that a row that is filled in order stays centred.
  for (int number = 1; number <= 7; ++number) {
    // The integer division pairs the numbers: 1 stands at 0, 2 and 3 at 35 and -35, 4 and 5 at 70
    // and -70, 6 and 7 at 105 and -105. With a division in double, 3 would land at -52.5.
    const double x = 35 * (number / 2) * (number % 2 == 0 ? 1 : -1);
    // Hidden until it is needed, and found by its name, `Powerup1` to `Powerup7`.
    panel.Set("Powerup" + std::to_string(number), Placed("PowerupButton", MidTop, {x, 34}, Table{{"visible", false}}));
  }
  return panel;
}

namespace {

Value RowBackground() {
  // At 86 in a tile of 90 it leaves 2 free on each side, so tiles set edge to edge show a gap of
  // 4. The zorder puts it behind the tile's other children.
  return With(Icon("Actor", "TopTenPlayer_Panel_1.png", 86, Center), Table{{"zorder", -1}});
}

Value MailButton() {
  return With(OnePicture(Icon("DialogButton", "MailIcon_heart.png", 26, TopLeft, {8, 26})), Table{
      {"visible", false},
      {"hasGiftedRecently", With(Icon("Actor", "Check.png", 24, Center), Table{{"visible", false}})},
      {"giftButtonController", Table{
          {"resource", "GiftButtonController"},
          {"OnPostSpawn", [](Actor self) { self.Call("InitGiftButtonController"); }},
          {"OnGiftClick", [](Actor self) {
             // A row without a user id sends an empty one rather than a null.
             Gifting_TrySendingFreeLife(self["raveUserId"] ? self["raveUserId"].String() : "");
           }},
      }},
  });
}

// A missing number leaves its label blank instead of showing 0.
std::string NumberOrNothing(const Value& number) { return number ? Int2Comma(number.Number()) : ""; }

bool IsInListOfTeams(const Actor& row) {
  // Climbs to the nearest ancestor that has a `ListType`; that one alone decides. A row outside
  // such a list reaches the top with a null actor and counts as no team row.
  Actor list = row.parent();
  while (list && !list["ListType"]) list = list.parent();
  return list && list["ListType"] == "TopTeamsButton";
}

// A made-up player keeps the mark that says so.
std::string FirstNameOf(const std::string& name) {
  // "Blue Fox" becomes "Blue". A name without a space stays whole, because find then returns npos
  // and substr takes everything.
  return name.ends_with(" (bot)") ? name : name.substr(0, name.find(' '));
}

void SetValues(Actor row, Value values) {
  // A record without a name gives an empty string, which the team test below relies on.
  const std::string name = GetParam(values, "playerName", "").String();
  row.visible = true;
  // Set before the colour is chosen, since the next line reads it back from the row.
  row["isCurrentPlayer"] = values["isCurrentPlayer"];
  row["Name"].fgColor = row["isCurrentPlayer"] ? "Rillane_DarkOrange" : "Rillane_DarkBrown";
  row["MailButton"]["giftButtonController"].Call("UpdateWithLeaderboardData", {values});
  // An empty name is kept out of the team format, which would otherwise show its wording around
  // nothing.
  const bool isTeam = IsInListOfTeams(row) && !name.empty();
  row["Name"].text = isTeam ? Format(STRINGS("TeamFormat"), {FirstNameOf(name)}) : name;
  row["Score"].text = NumberOrNothing(values["gameScore"]);
  row["Rank"].text = NumberOrNothing(values["scoreRowNumber"]);
  row["Picture"].Call("SetPhotoName", {values["playerPhoto"]});
}

}  // namespace

TEMPLATE(TopTenPlayer) {
  // `SetValues` looks up `Name`, `Score`, `Rank`, `Picture` and `MailButton` by these keys, so a
  // renamed child must be renamed there as well. `ClearValues` empties just the gift data: the
  // texts and the picture stay until the next `SetValues`. The background draws one of its
  // numbered pictures on spawning, so that a row of tiles looks less uniform.
  return Table{
      {"resource", "Actor"},
      {"size", {90, 90}},
      {"SetValues", SetValues},
      {"ClearValues", [](Actor row) { row["MailButton"]["giftButtonController"].Call("ClearLeaderboardData"); }},
      {"Leaderboard_Panel", With(RowBackground(), Table{
          {"OnPostSpawn", [](Actor self) { self.image = Format("TopTenPlayer_Panel_%d.png", {RandomInteger(1, 3)}); }},
      })},
      {"Picture", With(Icon("RemotePlayerPicture", "PlayerPic_Empty.png", 40, TopRight, {-12, 7}), Table{
          {"defaultImage", "PlayerPic_Empty.png"},
          {"PlayerFrame", With(Icon("Actor", "PlayerFrame.png", 40, Center), Table{{"zorder", 1}})},
      })},
      {"MailButton", MailButton()},
      {"Rank", Placed("AppTitleDialogLabel", Center, {21, 17}, Table{
          {"alignTo", TopLeft},
          {"font", FontOfSize("DialogBoldFont", 16)},
          {"widthLimit", 18},
          {"Friend_number1", PlacedImage("Friend_number3.png", Center, {}, Table{{"zorder", -1}})},
      })},
      {"Name", Placed("AppDialogLabel", Center, {0, -33},
                      Table{{"alignTo", MidBottom}, {"fontSize", 14}, {"widthLimit", 78}})},
      {"Score", Placed("AppTitleDialogLabel_small", Center, {0, -15},
                       Table{{"alignTo", MidBottom}, {"fontSize", 17}, {"widthLimit", 78}, {"zorder", 5}})},
  };
}

// The tile at the end of a leaderboard, for players who are signed in.
TEMPLATE(InviteFriendsPanel) {
  // Has the size of a player's tile, so it fits into the same row. It starts hidden, and the two
  // `visibleWhen` flags tell the decorator to show it to connected players. `InitFacebookConnect`
  // has to run on spawning to set the decorator up. `decoratorCanChangeText` is off so that the
  // tile keeps its own wording.
  return Table{
      {"resources", {"Actor", "FacebookConnectDecorator"}},
      {"size", {90, 90}},
      {"visible", false},
      {"visibleWhenConnected", true},
      {"visibleWhenDisconnected", false},
      {"decoratorCanChangeText", false},
      {"isConnectUI", true},
      {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnect"); }},
      {"Leaderboard_Panel", RowBackground()},
      {"Text", PlacedText("AppTitleDialogLabel_small", "More Players!", MidTop, {0, 14}, Table{{"widthLimit", 76}})},
      {"InviteShareButton", PlacedText("AppButtonSmall", "Share", Center, {0, 10}, Table{
          {"image", "ButtonPlastic_Small_Green.png"},
          {"textWidthLimit", 60},
          {"extraScale", 0.8},
          {"OnButtonClick", OwnClick([](Actor) { ShowDialog("InviteFriendsDialog"); })},
      })},
  };
}
