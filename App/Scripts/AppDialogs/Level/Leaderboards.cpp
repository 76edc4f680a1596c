// The panel at the foot of the dialogs before and after a game: a strip of the best players, or for one who isn't
// connected an invitation to connect. That of the daily challenge also has tabs for his team and the best teams.

#include <algorithm>

#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/Scripts.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Social.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// LeaderboardOf collects the scores, and ShowLeaderboard hangs them on the panel's Scores actor
// and selects the first tab. Select hands the board to that tab's area and gives the area's view
// manager a function that turns the board into entries. When the manager refreshes, it calls the
// area's SetNumVisibleScores, which arranges the rows for their count. The plain panel and the one
// with tabs share this path. A second area with the invitation takes the place of Scores while the
// player isn't signed in.
MODULE(AppDialogs)

namespace {

constexpr Point kPanelSize = {313, 124};
constexpr double kHeadHeight = 32;
constexpr double kRowStep = 94;

// The strip and the team's seats both name their rows this way, counting from 1.
std::string RowName(size_t number) { return "Player" + std::to_string(number); }

Value EntriesOf(const std::vector<TopScore>& scores) {
  const Value entries = new Record;
  for (const TopScore& row : scores) {
    // Just friends get an id; for the others, the player included, the value stays empty.
    const Value id = row.isFriend ? Value(row.name) : Value();
    // The row number is worked out before the entry is appended, so the first gets 1. Ranks follow
    // the order of the scores as they come in; nothing is sorted here.
    entries.AsRecord().Append(Table{
        {"playerName", row.name},
        {"playerPhoto", row.isPlayer ? "" : PhotoOf(row.name)},
        {"gameScore", row.score},
        {"scoreRowNumber", entries.AsRecord().Length() + 1},
        {"isCurrentPlayer", row.isPlayer},
        {"facebookUserID", id},
        {"raveUserId", id},
    });
  }
  return entries;
}

Value ViewManager() {
  // The parent is the area that holds this manager, so an area has to define SetNumVisibleScores:
  // the strip uses the function of that name, the team area uses ShowTeam.
  return Table{{"resource", "TopScoreViewManager"}, {"OnRefreshScores", [](Actor self) {
     self.parent().Call("SetNumVisibleScores", {self["currentList"].AsValue()["count"]});
   }}};
}

// A list's holder, with what it shows in place of its rows until they are there.
Value ScoresArea(const Value& own) {
  // The area's own properties are laid over these, which is how it adds its rows and its
  // SetNumVisibleScores.
  return With(Table{
      {"resource", "Actor"},
      {"size", kPanelSize},
      {"topScoreViewManager", ViewManager()},
      {"LoadingLabel", PlacedText("AppDialogTinyLabel", "Scores.Failed", MidTop, {0, 42},
                                  Table{{"widthLimit", 280}, {"visible", false}})},
      {"RefreshButton", Placed("GameCenterLeaderboardUpdateButton", MidTop, {0, 66}, Table{
          {"OnButtonClick", OwnClick([](Actor self) { self.parent()["topScoreViewManager"].Call("Refresh"); })},
      })},
  }, own);
}

// The strip of the best

Actor RowsOf(const Actor& strip) { return strip["ScrollableArea"]["scrollableBackground"]; }

// Hidden rows are passed over. The result is an empty Actor when the player isn't on the strip, so
// test it before use.
Actor OwnRow(const Actor& strip) {
  for (const Actor& row : RowsOf(strip).children()) {
    if (row.visible && row["isCurrentPlayer"]) return row;
  }
  return {};
}

// Gives the offset that puts the row in the middle of the area. In an area 289 wide, a row 90 wide
// at x 284 gives (289 - 90) / 2 - 284 = -184.5.
Point ScrollPositionFor(const Actor& strip, const Actor& row) {
  return {(strip["ScrollableArea"].width - row.width) / 2 - row.position.x, 0};
}

void ScrollTo(const Actor& strip, const Actor& row) {
  const Actor area = strip["ScrollableArea"];
  // Stops a scroll that is still running, so that two don't pull at the same area.
  area.KillAllScripts();
  AddScriptWithParams(area, "AnimateToScrollPosition", ScrollPositionFor(strip, row), 300);
}

// The invitation follows the last row, and the strip begins at the player's own.
void SetNumVisibleScores(Actor strip, int count) {
  const Actor own = OwnRow(strip);
  // Uses the same step as Rows: with 3 scores the invitation stands at 2 + 94 * 3 = 284, where a
  // fourth row would begin.
  RowsOf(strip)["AddFriendsPanel"].position = {2 + kRowStep * count, 0};
  strip["ScrollableArea"].visible = strip["No1Button"].visible = count > 0;
  // The button shows just when there is a row of his own, so its jump has a row to go to.
  strip["MeButton"].visible = static_cast<bool>(own);
  // Set directly, without the animation that the buttons use. Without a row of his own the strip
  // begins at its start.
  strip["ScrollableArea"]["scrollPosition"] = own ? ScrollPositionFor(strip, own) : Point{};
}

// Starts hidden, and SetNumVisibleScores decides when it shows. The jump receives the button
// itself, so it finds the strip as the button's parent.
Value JumpButton(const std::string& text, const char* corner, double x, void (*jump)(Actor)) {
  return Placed("AppSmallMenuButton", corner, {x, 3}, Table{
      {"image", "SquareButton.png"},
      {"size", {30, 27}},
      {"text", text},
      {"font", FontOfSize("AppButtonFont", 15)},
      {"textColor", "White"},
      {"textWidthLimit", 23},
      {"visible", false},
      {"OnButtonClick", OwnClick(jump)},
  });
}

Value Rows() {
  const Value rows = Table{{"resource", "Actor"}, {"AddFriendsPanel", Table{{"resource", "InviteFriendsPanel"}}}};
  // The rows are made once, up to the most that a list can show. Rows 1 and 2 have templates with
  // badges, and the third stands at 2 + 94 * 2 = 190.
  for (size_t number = 1; number <= kMostTopScores; ++number) {
    rows.Set(RowName(number), Table{
        {"resource", number <= 2 ? "TopTenPlayer_number" + std::to_string(number) : "TopTenPlayer"},
        {"position", {2 + kRowStep * (number - 1), 0}},
    });
  }
  return rows;
}

// Both badges go into the child called Friend_number1; for the second row just the picture
// differs.
Value RowWithBadge(const char* image) {
  return Table{{"resource", "TopTenPlayer"}, {"Rank", Table{{"Friend_number1", Table{{"image", image}}}}}};
}

}  // namespace

TEMPLATE(TopTenPlayer_number1) { return RowWithBadge("Friend_number1.png"); }
TEMPLATE(TopTenPlayer_number2) { return RowWithBadge("Friend_number2.png"); }

TEMPLATE(TopScoresScrollableArea) {
  return ScoresArea(Table{
      {"SetNumVisibleScores", SetNumVisibleScores},
      {"No1Button", JumpButton("1", TopLeft, 12, [](Actor self) {
         ScrollTo(self.parent(), RowsOf(self.parent())[RowName(1)]);
       })},
      {"MeButton", JumpButton(STRINGS("Me"), TopRight, -12, [](Actor self) {
         ScrollTo(self.parent(), OwnRow(self.parent()));
       })},
      {"ScrollableArea", Placed("ScrollableArea", MidTop, {0, kHeadHeight + 2}, Table{
          {"size", {289, 90}},
          {"visible", false},
          {"verticalScrollLocked", true},
          {"SlowFraction", 0.98},
          {"stoppingVelocity", 2},
          {"scrollableBackground", Rows()},
      })},
  });
}

// His team

namespace {

// The seats that nobody has taken invite a friend.
void ShowTeam(Actor area, int members) {
  // Stands in as the team area's SetNumVisibleScores, so members is the count of the list just
  // loaded.
  const Actor seats = area["IndividualScoresArea"];
  // Select puts the board on the area before it asks for the scores, and this relies on that.
  const Carried<Leaderboard> board(area["leaderboard"]);
  seats.visible = area["TeamScore"].visible = members > 0;
  area["TeamScore"].text = Format(STRINGS("MyTeamScoreFormat"), {Int2Comma(TotalOf(OwnTeam(*board)))});
  for (size_t seat = 1; seat <= kTeamSize; ++seat) {
    // With 2 members, the buttons from Invite3 on are shown. The cast keeps the comparison between
    // signed numbers.
    seats["Invite" + std::to_string(seat)].visible = static_cast<int>(seat) > members;
  }
}

Value Seats() {
  const Value seats = Placed("Actor", MidTop, {0, kHeadHeight + 58}, Table{{"visible", false}});
  for (size_t seat = 1; seat <= kTeamSize; ++seat) {
    // Seat 3 is the middle, and the seats are 59 apart: seat 1 lies at -118. The 3.0 matters,
    // since seat is unsigned and 1 - 3 in whole numbers would wrap round to a huge value.
    const double x = 59 * (seat - 3.0);
    seats.Set(RowName(seat), Placed("MyTeamPlayer", Center, {x, 0}));
    seats.Set("Invite" + std::to_string(seat), Placed("AppButton", Center, {x, 0}, Table{
        {"image", "Btn_Plus.png"},
        {"size", {36, 36}},
        {"OnButtonClick", OwnClick([](Actor) { ShowDialog("InviteFriendsDialog"); })},
    }));
    // Half a step back from the seat, so between it and the one before: seat 2 at -59 puts Plus1
    // at -88.5.
    if (seat > 1) seats.Set("Plus" + std::to_string(seat - 1), Placed("PlusLabel", Center, {x - 29.5, 0}));
  }
  return seats;
}

}  // namespace

TEMPLATE(MyTeamPlayer) {
  return Table{{"resource", "TopTenPlayer"}, {"extraScale", 0.58}, {"Rank", Table{{"visible", false}}}};
}

TEMPLATE(PlusLabel) { return Table{{"resource", "AppDialogTinyLabel"}, {"text", "+"}, {"zorder", 25}}; }

TEMPLATE(MyTeamScoreArea) {
  return ScoresArea(Table{
      {"SetNumVisibleScores", ShowTeam},
      {"TeamScore", Placed("AppDialogLabel", MidTop, {0, kHeadHeight + 4},
                           Table{{"font", FontOfSize("DialogBoldFont", 18)}, {"widthLimit", 280}})},
      {"IndividualScoresArea", Seats()},
  });
}

// The panels

namespace {

// Ties a button to the area it opens and to the function that picks its rows from the board. Two
// tabs can share an area and differ just in their list.
struct Tab {
  const char *name, *image, *text;
  double x;
  const char* area;
  std::vector<TopScore> (*list)(const Leaderboard&);
};
constexpr Tab kTabs[] = {
    {"TopScoresButton", "Leaderboard_Button_Tab_blue.png", "Top Scores", -74, "TopScoresScrollableArea", TopScores},
    {"MyTeamButton", "Leaderboard_Button_Tab_green.png", "My Team", 0, "MyTeamScoreArea", OwnTeam},
    {"TopTeamsButton", "Leaderboard_Button_Tab_red.png", "Top Teams", 74, "TopScoresScrollableArea", TopTeams},
};

void Select(const Actor& scores, const Tab& chosen) {
  for (const Tab& tab : kTabs) {
    // Compares the areas by text, not the tabs. Top Scores and Top Teams share one area, and
    // comparing tabs would hide it again when the loop reaches the one not chosen. The plain panel
    // has no team area, hence the test.
    if (scores[tab.area]) scores[tab.area].visible = std::string_view(tab.area) == chosen.area;
    // The plain panel has no tab buttons either.
    if (!scores[tab.name]) continue;
    scores[tab.name].ApplyProperties(scores[tab.name][&tab == &chosen ? "selectedProperties" : "deselectedProperties"]);
  }
  const Actor area = scores[chosen.area];
  const Carried<Leaderboard> board(scores["leaderboard"]);
  // Has to come before ShowScores, because ShowTeam reads the board from the area.
  area["leaderboard"] = board;
  area["ListType"] = chosen.name;
  // The function can run again on a refresh, so it holds its own Carried board. It keeps the tab
  // by reference, so callers must pass a row of kTabs and not a temporary one.
  area["topScoreViewManager"].Call("ShowScores", {MakeFunction([board, &chosen] {
                                     return EntriesOf(chosen.list(*board));
                                   })});
}

void TapTab(Actor button) {
  button.parent().RunScript("TopTenPanel_change");
  // The result of the search is used without a test: a button that uses this handler must be named
  // after a row of kTabs.
  Select(button.parent(), *std::ranges::find(kTabs, ToText(button.name), &Tab::name));
}

// The selected tab stands in front of the panel's edge, and a little higher than the others.
Value TabLook(const Tab& tab, bool isSelected) {
  // The panel's picture has zorder -1, so 0 lies in front of it and -2 behind. The selected tab is
  // inactive and can't be tapped again.
  return Table{
      {"alignmentOffset", {tab.x, isSelected ? 2.0 : 5.0}},
      {"zorder", isSelected ? 0 : -2},
      {"active", !isSelected},
  };
}

// It is there only while the player is signed in, or only while he isn't.
Value WhileConnected(bool isConnected, const Value& children) {
  // Until the decorator is started at spawn, the invitation is visible and the scores are hidden.
  return With(Table{
      {"resources", {"Actor", "AuthenticationAwareDecorator"}},
      {"size", kPanelSize},
      {"visible", !isConnected},
      {"visibleWhenConnected", isConnected},
      {"visibleWhenDisconnected", !isConnected},
      {"isConnectUI", true},
      {"OnPostSpawn", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
  }, children);
}

Value Heading() {
  return PlacedText("AppTitleDialogLabel", "Top Scores", Center, {0, 14},
                    Table{{"alignTo", MidTop}, {"font", FontOfSize("DialogBoldFont", 18)}, {"widthLimit", 200}});
}

// Its picture reaches below the screen's edge. Where nobody is asked to sign in, nothing would stand on it.
Value Panel(const char* image, const Value& scores) {
  // What the caller adds goes inside Scores, so a heading or tabs given here show just while the
  // player is signed in.
  return Placed("Actor", MidBottom, Point{}, Table{
      {"size", {kPanelSize.x, LeaderboardHeight()}},
      {"Panel", PlacedImage(image, MidTop, {}, Table{
          {"zorder", -1},
          {"OnPostSpawn", [](Actor self) { self.visible = ShouldShowConnectUI(); }},
      })},
      {"Scores", WhileConnected(true, With(Table{
          {"TopScoresScrollableArea", Table{{"resource", "TopScoresScrollableArea"}}},
      }, scores))},
      {"facebookConnectArea", Table{{"resource", "FacebookConnectArea"}}},
  });
}

}  // namespace

// Brings its own heading, since the one in Scores is hidden along with it.
TEMPLATE(FacebookConnectArea) {
  return WhileConnected(false, Table{
      {"TopTen", Heading()},
      {"facebookConnectInfo", PlacedText("AppDialogLabel", "Connect now and compare your scores!", MidTop, {0, 42},
                                         Table{{"font", FontOfSize("DialogBoldFont", 17)}, {"widthLimit", 280}})},
      {"facebookConnectButton", SignInButton(Table{
          {"alignmentOffset", {-66, -13}},
          {"size", {146, 38}},
          {"GoldArea", GoldArea()},
      })},
      {"systemShareButton", PlacedText("AppButtonSmall", "Share", BottomRight, {-16, -13}, Table{
          {"image", "ButtonPlastic_Small_Green.png"},
          {"size", {76, 36}},
          {"textWidthLimit", 68},
          {"OnButtonClick", OwnClick([](Actor) { ShowDialog("ShareDialog"); })},
      })},
  });
}

TEMPLATE(TopTenPanel) { return Panel("Leaderboard_Panel.png", Table{{"TopTen", Heading()}}); }

TEMPLATE(TopTenPanel_Challenge) {
  // The team's area waits hidden until Select opens it.
  const Value scores = Table{{"MyTeamScoreArea", Table{{"resource", "MyTeamScoreArea"}, {"visible", false}}}};
  // Both looks are stored on the button, where Select finds them, and the offset given here lasts
  // until Select applies one. The disabled colour is white because the selected tab is inactive
  // and would otherwise not be sure to keep its white text.
  for (const Tab& tab : kTabs) {
    scores.Set(tab.name, PlacedText("AppSmallMenuButton", tab.text, MidTop, {tab.x, 3}, Table{
        {"image", tab.image},
        {"useFrames", false},
        {"size", {72, 27}},
        {"font", FontOfSize("AppButtonFont", 14)},
        {"textWidthLimit", 64},
        {"textDisabledColor", "White"},
        {"selectedProperties", TabLook(tab, true)},
        {"deselectedProperties", TabLook(tab, false)},
        {"OnButtonClick", OwnClick(TapTab)},
    }));
  }
  return Panel("Leaderboard_Panel_Blue.png", scores);
}

SCRIPT(TopTenPanel_change, Actor) { PlaySound("CLEEP_B_d7.ogg"); }

void ShowLeaderboard(const Actor& dialog, const Leaderboard& board) {
  const Actor scores = dialog["TopTenPanel"]["Scores"];
  if (!scores) return;  // where the platform keeps the list
  // Select reads the board from here, so it must be set first.
  scores["leaderboard"] = Carried(board);
  Select(scores, kTabs[0]);
}

Leaderboard LeaderboardOf(LevelSpot spot, int thirdStarScore) {
  // Spot 12 of side land 0 is called "Level0_12". The player's own score comes from his saved
  // result, apart from those of the scorers.
  Leaderboard board = {Format("Level%d_%d", {spot.sideLand, spot.number}), thirdStarScore,
                       ThePlayer().ResultOf(spot).score};
  // Scores are kept by name, so of two scorers with the same name the later one stays.
  for (const Standing& scorer : ScorersAt(spot)) board.scores[scorer.name] = scorer.score;
  return board;
}
