// The main menu: the mascot grooves to his boombox beside a signpost whose signs lead into the game.

#include <climits>
#include <ctime>

#include "App/Scripts/Look/LoadingLayer.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Guide/AccountPrompts.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/Help.h"
#include "Host/Guide/Publisher.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/PlayRequest.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "Host/System/TimeOfDay.h"
#include "Host/Widgets/Keys.h"
#include "OrvoEngine/Scripts/AppURLs.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(MenuScreen)

using namespace menu;

namespace {

void OpenFanPage(Actor) {
  const Value address = GetAppURL("Rillane");
  Config().Set("AppFacebookURL", address);
  OpenWebPage(address.String());
}

// Used both on spawning and on each tick, so a name changed while the menu is open appears without
// a refresh.
void ShowPlayersName(Actor button) { button.text = ThePlayer().Name(); }

// On other platforms the same key does nothing here.
void AskToQuitOnBackKey(Actor, Value event) {
  if (IsAndroid() && event["key"] == ORVOKEY_ESCAPE) ShowDialog("AreYouSureQuitDialog_Android");
}

// What a release may offer besides, each by a setting.
Value OptionalButtons() {
  // Adds a button's visibility and click to its looks. It is shown only if the setting is exactly
  // true, so a setting that is absent hides it. The setting is read on spawning, so a later change
  // doesn't reach a button that is already there. The hook keeps only the pointer to the name,
  // which must therefore be a literal or live as long.
  const auto shownBy = [](const char* setting, const Value& button, void (*act)(Actor)) {
    return With(button, Table{
        {"zorder", 2},
        {"OnPostSpawn", [setting](Actor self) { self.visible = Config().Get(setting) == true; }},
        {"OnButtonClick", OwnClick(act)},
    });
  };
  const auto sign = [](const char* key, const Value& alignment, Point offset) {
    return PlacedText("AppMenuSmallSignButton", key, alignment, offset, Table{
        {"textHeightLimit", 27},
        {"textAlignmentOffset", {0, -2}},
        {"scripts", {"SparkleRandomly"}},
    });
  };
  // The buttons at the upper edge share this distance, which is larger on screens with a notch so
  // that they lie below it.
  const double top = As<double>(Layout({.iphoneX = 48, .androidNotch = 48, .otherwise = 8}));
  return Table{
      {"ShowFacebookPageButton",
       shownBy("enable_fan_page", Placed("Button", TopLeft, {8, top}, Table{{"image", "Facebook_Logo_medium.png"}}),
               OpenFanPage)},
      {"PLWMoreGamesButton", shownBy("enable_more_games", sign("More Games", TopRight, {-8, top}),
                                     [](Actor) { Publisher::ShowMoreGames(); })},
      {"PLWTellAFriendButton", shownBy("enable_tell_a_friend", sign("Tell A Friend", MidTop, {0, top}),
                                       [](Actor) { Publisher::ShowTellAFriend(); })},
      {"playOtherGamesButton", shownBy("enable_all_game_types", sign("Custom", MidLeft, {4, -28}),
                                       [](Actor self) { self.screen().Call("StartCustomGame"); })},
  };
}

// The button is always created, but hidden unless the developers' controls are allowed. That is
// decided when the template is built, not on each tick.
Value DeveloperButton(const char* image, const char* text, Point offset, void (*act)(Actor)) {
  return Placed("Button", MidLeft, offset, Table{
      {"image", image},
      {"text", text},
      {"font", FontOfSize("AppButtonFont", 16)},
      {"zorder", 20},
      {"visible", IsDebugUIAllowed()},
      {"OnButtonClick", OwnClick(act)},
  });
}

Value DeveloperControls() {
  return Table{
      {"networkStatusButton", Placed("NetworkStatusButton", TopLeft, {2, 2})},
      {"versionInfo", Placed("Label", TopRight, {-4, 2}, Table{
          {"text", GetVersionAsString()},
          {"fgColor", "White"},
          {"shadowColor", "Black"},
          {"shadowOffset", {1, 1}},
          {"font", EngineFont("fult____.ttf", 9)},
          {"visible", IsDebugUIAllowed()},
      })},
      {"PreviousBackgroundButton", DeveloperButton("btnLeftArrow.png", "", {4, -150}, [](Actor self) {
         self.screen().RunScript("AppMenuScreen_Debug_PreviousBackground");
       })},
      {"NextBackgroundButton", DeveloperButton("btnRightArrow.png", "", {4, -110}, [](Actor self) {
         self.screen().RunScript("AppMenuScreen_Debug_NextBackground");
       })},
      {"DebugLanguageButton", DeveloperButton("btnBlankSmall.png", "Aa", {4, -70}, [](Actor) {
         ShowDialog("DebugLanguageDialog");
       })},
  };
}

// The three at the lower edge.
Value MainButtons() {
  // These buttons reach the screen's methods by name through `Call`, so each name must have its
  // row in `menuClass`. On the iPhone X all three lie 30 higher than on other phones, which keeps
  // them in line with each other.
  return Table{
      {"OptionsButton", Table{
          {"resource", "AppMenuSmallSignButton"},
          {"image", "OptionsButton.png"},
          {"useFrames", false},
          {"alignment", BottomLeft},
          {"alignmentOffset", Layout({.iphoneX = {6, -35}, .ipad = {3, -5}, .otherwise = {6, -5}})},
          {"zorder", 12},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowOptionsDialog"); })},
      }},
      {"PlayerButton", Table{
          {"resource", "AppButton"},
          {"image", "WhiteButton_small.png"},
          {"font", FontOfSize("AppButtonFont", 16)},
          {"textWidthLimit", 68},
          {"shortcutKey", "N"},
          {"keyTipPosition", {-10, -12}},
          {"alignment", MidBottom},
          // Between the signpost's foot and the help button.
          {"alignmentOffset", Layout({.iphoneX = {62, -40}, .otherwise = {62, -10}})},
          {"zorder", 12},
          {"OnPostSpawn", ShowPlayersName},
          {"Tick", ShowPlayersName},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowPlayerDialog"); })},
      }},
      {"HelpButton", Table{
          {"resource", "AppButton"},
          {"image", "HelpButton.png"},
          {"useFrames", false},
          {"shortcutKey", "?"},
          {"functionKey", 282},
          {"alignment", BottomRight},
          {"alignmentOffset", Layout({.iphoneX = {-8, -35}, .otherwise = {-8, -5}})},
          {"zorder", 12},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowHelp"); })},
      }},
  };
}

}  // namespace

TEMPLATE(MenuScreen) {
  // The parts are joined into one table, so their buttons become children of the screen itself,
  // beside the scene. The particles' `zorder` of 20 puts them above the main buttons at 12 but
  // below the leaderboard's shade at 25. The class name ties the template to `menuClass`.
  const Value screen = Table{
      {"class", "MenuScreen"},
      {"deviceOrientation", "Portrait"},
      {"screenShouldPromptForPlayerChoice", true},
      {"OnKeyDown", AskToQuitOnBackKey},
      {"loadingLayer", Table{{"resource", "LoadingLayer"}}},
      {"backgroundImage", Scene()},
      {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"zorder", 20}}},
  };
  return JoinTables({{screen, MainButtons(), Shortcuts(), OptionalButtons(), DeveloperControls()}});
}

// The land of the furthest level that the player may play.
FUNCTION(int, GetCurrentLand) { return LandOfLevel(ThePlayer().ReachedLevel()); }

SCRIPT(Preshow_MenuScreen, Actor screen) {
  LogLine("Preshow_MenuScreen");
  LoopSoundAsMusic("Rillane_Theme.mp3");
  // Leave_MenuScreen brings this layer up on the way to the map, so it has to be put away when the
  // menu returns.
  screen.FindChild("loadingLayer").visible = false;
  // Only a first sky: Refresh_MenuScreen replaces it with the one chosen for the holiday or land.
  if (IsAndroid()) ShowSky(screen.FindChild("Bkg_sky"), DefaultSky());
}

SCRIPT(Present_MenuScreen, Actor screen) { screen["openingShown"] = true; }

// The second half of a click on the play button: OnClickWithin leaves with "GoMap", and this
// script then calls the method of that name. For any other reason it does nothing.
SCRIPT(Leave_MenuScreen, Actor screen, Value reason) {
  if (reason != "GoMap") return;
  const Actor mascot = screen.FindChild("Character_GemHold");
  // A scene without the mascot yields an empty actor here, and the step is skipped.
  if (const Actor eyeLids = mascot ? mascot.FindChild("eyeLids") : Actor()) eyeLids.visible = false;
  // The loading layer must be up before the map is asked for, so that it covers the change.
  ShowLoading(screen);
  screen.Call("GoMap");
}

namespace {

// What the signs and buttons lead to.
class MenuScreenObject : public ScreenObject {
 public:
  // The values follow the order of Refresh_MenuScreen's parameters after the screen: the hour,
  // then the land. At 14:30 with land 3 reached they are 14 and 3. A change to one list needs the
  // same change in the other.
  std::vector<Value> HookData() override {
    const std::time_t now = DeviceTime();
    return {std::localtime(&now)->tm_hour, GetCurrentLand()};
  }
  void OnShown() override {
    Refresh(HookData());
    // The loop never ends by itself, so it runs as a script of the screen and the start notice
    // need not wait for it. The wait stands in the loop's last clause, so the shortcuts are
    // updated at once and then again with each new day.
    Actor(this).RunScript(MakeFunction([](Actor screen) {
      for (;; AwaitTomorrow()) UpdateShortcuts(screen);
    }));
    ShowStartNotice();
  }

  void ShowOptionsDialog() { ShowDialog("OptionsDialog"); }
  void ShowShareSequence() { ShowDialog(IsSignedIn() ? "InviteFriendsSelectionDialog" : "LimitedShareDialog"); }
  void GoAwards() { ShowDialog("RillanePlayerDialog", {"AwardButton"}); }
  void ShowPlayerDialog() { ShowDialog("PlayerDialog"); }
  // Any level of the main path, but without its spot: it costs and pays nothing.
  void StartCustomGame() {
    // Levels count from 1, so the table's length is also the number of the last level.
    const int level = RandomInteger(1, int(GlobalRecord("Levels").Length()));
    PlayRequest request = PlayRequest::For(level, RandomInteger(1, INT_MAX));
    request.spot = {};
    PlayLevel(request);
  }
  void ShowHelp() { ShowTourOfScreen("menuHelp"); }
  // UpdateChallenge calls this by name once the bar of the challenge button is full.
  void OnSimulatorFinish() { OpenChallenge(this); }
  void GoMap() { GoToMap(); }

  // Claims only the play button's click, which has to go through Leave so that Leave_MenuScreen
  // can prepare the change. For other buttons it answers false and leaves the click unclaimed.
  bool OnClickWithin(ActorObject& button) override {
    if (button.name != "playQuestButton") return false;
    Leave("GoMap");
    return true;
  }
};

using M = MenuScreenObject;

// The names by which `Call` finds the methods, from the buttons above as well as from scripts in
// other files. A new method that is called by name needs a row here, while the overrides of
// ScreenObject do not.
const ActorClass menuClass(
    "MenuScreen", &ScreenObject::kClass, NewActor<M>, {},
    {MethodRow<&M::ShowOptionsDialog>("ShowOptionsDialog"), MethodRow<&M::ShowShareSequence>("ShowShareSequence"),
     MethodRow<&M::GoAwards>("GoAwards"), MethodRow<&M::ShowPlayerDialog>("ShowPlayerDialog"),
     MethodRow<&M::StartCustomGame>("StartCustomGame"), MethodRow<&M::ShowHelp>("ShowHelp"),
     MethodRow<&M::GoMap>("GoMap"), MethodRow<&M::OnSimulatorFinish>("OnSimulatorFinish")});

}  // namespace
