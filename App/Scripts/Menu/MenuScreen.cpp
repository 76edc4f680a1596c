// The main menu: the mascot grooves to his boombox beside a signpost whose signs lead into the game.

#include <ctime>

#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/AccountPrompts.h"
#include "Host/Managers/Authentication.h"
#include "Host/Managers/Help.h"
#include "Host/Managers/Player.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/Publisher.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Services/Leaderboards.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/TimeOfDay.h"
#include "Host/System/Sound.h"
#include "Host/Widgets/Keys.h"
#include "OrvoEngine/Scripts/AppURLs.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(MenuScreen)

using namespace menu;

namespace {

// The publisher's own screens need the publisher's kit.
void AskPublisher(const Actor& button, void (Publisher::*show)() const) {
  if (PENNLOW) return (PENNLOW->*show)();
  logprint(Format("Pennlow SDK support is not compiled in (button = %s)\n", {button.name}));
}

void OpenFanPage(Actor) {
  const Value address = GetAppURL("Rillane");
  Config().Set("AppFacebookURL", address);
  OpenWebPage(address.String());
}

void ToggleLeaderboard(Actor button) {
  if (const Actor leaderboard = button.screen().FindChild("leaderboard")) leaderboard.visible = !leaderboard.visible;
}

void ShowNextTestImage(Actor button) {
  constexpr const char* kImages[] = {"Land1.jpg", "Land2.jpg", "Land4.jpg", "menu_background_quest.png"};
  const Value shown = button["index"];
  const int index = (shown.IsNone() ? 1 : shown.Integer()) % std::size(kImages) + 1;
  button["index"] = index;
  button.screen().FindChild("backgroundImage").image = kImages[index - 1];
}

void ShowPlayersName(Actor button) { button.text = PLAYER_MGR ? PLAYER_MGR->GetCurrentPlayerName() : ""; }

void AskToQuitOnBackKey(Actor, Value event) {
  if (IsAndroid() && event["key"] == ORVOKEY_ESCAPE) ShowDialog("AreYouSureQuitDialog_Android");
}

Value FriendChallengeButton() {
  return Table{
      {"resource", "AppButton"},
      {"text", STRINGS("Friend Challenge")},
      {"font", FontOfSize("AppMenuButtonFont", 28)},
      {"textColor", "Black"},
      {"textRolloverColor", "Blue"},
      {"textAlignmentOffset", {0, -5}},
      {"textLineSpacing", 3},
      {"clickSound", "glossy_click_08.ogg"},
      {"alwaysUseClickOffset", true},
      {"clickOffset", {0, 1}},
      {"disableUnlessGameCenterFeatures", {"GameCenterFeature_ScoreChallenges"}},
      {"alignment", MidTop},
      {"alignmentOffset", Layout({.iphone5 = {0, 330}, .ipad = {0, 290}, .pc = {-140, 280}, .otherwise = {0, 260}})},
      {"zorder", 1},
      {"visible", false},
      {"scripts", {"SparkleRandomly"}},
      {"CheckMark", Table{
          {"resource", "Actor"},
          {"image", "Check.png"},
          {"alignment", TopRight},
          {"alignmentOffset", {15, -15}},
          {"zorder", 10},
          {"visible", false},
      }},
      {"lockMark", Table{
          {"resource", "Actor"},
          {"image", "FeatureLock.png"},
          {"alignment", Center},
          {"alignTo", Center},
          {"alignmentOffset", {0, -3}},
          {"zorder", 5},
          {"visible", false},
          {"darken", Table{
              {"resource", "Actor"},
              {"color", "Black"},
              {"alpha", 150},
              {"alignment", Center},
              {"alignTo", Center},
              {"alignmentOffset", {0, 0}},
              {"zorder", -1},
          }},
      }},
      {"NewMarker", Table{{"resource", "NewMarker"}, {"visible", false}}},
  };
}

Value PlainMenuButton(const char* text, void (*act)(Actor), const Value& offset) {
  return Table{
      {"resource", "AppMenuButton"},
      {"image", "btnBlankSmall.png"},
      {"text", STRINGS(text)},
      {"font", FontOfSize("AppButtonFont", 16)},
      {"textAlignmentOffset", {0, -3}},
      {"alignment", MidBottom},
      {"alignmentOffset", offset},
      {"zorder", 1},
      {"visible", false},
      {"OnButtonClick", OwnClick(act)},
  };
}

Value VersionLine(const std::string& text, const Value& font) {
  return Table{
      {"resource", "Label"},
      {"text", text},
      {"fgColor", "White"},
      {"shadowColor", "Black"},
      {"shadowOffset", {1, 1}},
      {"font", font},
      {"alignment", MidBottom},
      {"alignmentOffset", {0, -9}},
      {"visible", false},
  };
}

Value BackgroundStepButton(const char* image, double x) {
  return Table{
      {"resource", "AppButton"},
      {"image", image},
      {"shortcutKey", "?"},
      {"alignment", BottomRight},
      {"alignmentOffset", {x, -3}},
      {"zorder", 20},
      {"visible", false},
  };
}

}  // namespace

TEMPLATE(MenuScreen) {
  return Table{
      {"class", "MenuScreen"},
      {"deviceOrientation", "Portrait"},
      {"OnKeyDown", AskToQuitOnBackKey},
      {"loadingLayer", Table{{"resource", "LoadingLayer"}}},
      {"OptionsButton", Table{
          {"resource", "AppMenuSmallSignButton"},
          {"image", "OptionsButton.png"},
          {"useFrames", false},
          {"textColor", "White"},
          {"textAlignmentOffset", {0, -2}},
          {"font", EngineFont("fubd____.ttf", 22)},
          {"textLineSpacing", 4},
          {"alignment", BottomLeft},
          {"alignmentOffset", Layout({.iphoneX = {6, -35}, .ipad = {3, -5}, .otherwise = {6, -5}})},
          {"zorder", 12},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowOptionsDialog"); })},
      }},
      {"backgroundImage", Scene()},
      {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"zorder", 20}}},
      {"versionInfo", VersionLine(GetVersionAsString(), EngineFont("fult____.ttf", 9))},
      {"serverNameLabel", VersionLine("", EngineFont("fult____.ttf", 10, "bold"))},
      {"networkStatusButton", Table{
          {"resource", "NetworkStatusButton"},
          {"alignment", TopLeft},
          {"alignmentOffset", {2, 2}},
      }},
      {"PLWMoreGamesButton", Table{
          {"resource", "AppMenuSmallSignButton"},
          {"text", STRINGS("More Games")},
          {"alignment", MidBottom},
          {"alignmentOffset", {5, -50}},
          {"zorder", 2},
          {"visible", false},
          {"scripts", {"SparkleRandomly"}},
          {"OnButtonClick", OwnClick([](Actor self) { AskPublisher(self, &Publisher::ShowMoreGames); })},
      }},
      {"PLWTellAFriendButton", Table{
          {"resource", "AppMenuSmallSignButton"},
          {"text", STRINGS("Tell A Friend")},
          {"rotationAngle", Degrees(4)},
          {"alignment", MidTop},
          {"alignmentOffset", Layout({.iphone5 = {-126, 320}, .ipad = {-146, 200}, .otherwise = {-126, 230}})},
          {"zorder", 1},
          {"visible", false},
          {"scripts", {"SparkleRandomly"}},
          {"OnButtonClick", OwnClick([](Actor self) { AskPublisher(self, &Publisher::ShowTellAFriend); })},
      }},
      {"GameCenterButton", Table{
          {"resource", "GameCenterButton"},
          {"image", "btnGameCenterButton_rillane.png"},
          {"alignment", BottomRight},
          {"alignTo", TopLeft},
          {"alignmentOffset", Layout({.ipad = {-3, -2}, .otherwise = {-6, -2}})},
          {"HandleGameCenterReadyClick", [](Actor) {
             OrvoGameCenter_ShowLeaderboard();
             return true;
           }},
      }},
      {"ShowFacebookPageButton", Table{
          {"resource", "Button"},
          {"image", "Facebook_Logo_medium.png"},
          {"alignment", TopLeft},
          {"alignTo", TopLeft},
          {"alignmentOffset", Layout({.ipad = {8, 8}, .pc = {7, 39}, .otherwise = {7, 9}})},
          {"visible", false},
          {"OnButtonClick", OwnClick(OpenFanPage)},
      }},
      {"FriendChallengeButton", FriendChallengeButton()},
      {"PlayerButton", Table{
          {"resource", "AppButton"},
          {"image", "WhiteButton_small.png"},
          {"size", {112.5, 31}},
          {"font", FontOfSize("AppButtonFont", 16)},
          {"textRolloverColor", "Rillane_DarkBlue"},
          {"textWidthLimit", 90},
          {"shortcutKey", "N"},
          {"keyTipPosition", {-10, 30}},
          {"alignment", MidBottom},
          {"alignmentOffset", Layout({.iphoneX = {0, -40}, .otherwise = {0, -10}})},
          {"zorder", 12},
          {"OnPostSpawn", ShowPlayersName},
          {"Tick", ShowPlayersName},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowPlayerDialog"); })},
      }},
      {"toptenButton", PlainMenuButton("top", ToggleLeaderboard,
                                       Layout({.iphone5 = {133, -55}, .ipad = {160, -55}, .otherwise = {134, -55}}))},
      {"testButton", PlainMenuButton("test", ShowNextTestImage,
                                     Layout({.iphone5 = {-133, -55}, .ipad = {-172, -45}, .otherwise = {-134, -55}}))},
      {"DebugLanguageButton", Table{
          {"resource", "Button"},
          {"image", "btnBlankSmall.png"},
          {"textAlignmentOffset", {-2, -4}},
          {"alignment", BottomLeft},
          {"alignmentOffset", Layout({.iphoneX = {5, -80}, .otherwise = {5, -50}})},
          {"visible", IsDebugUIAllowed()},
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
      {"playOtherGamesButton", Table{
          {"resource", "Button"},
          {"image", "btnBlankSmall.png"},
          {"text", STRINGS("Custom")},
          {"font", EngineFont("fubd____.ttf", 14)},
          {"textLineSpacing", 4},
          {"textAlignmentOffset", {0, -2}},
          {"textRolloverOffset", {0, -1}},
          {"alignment", BottomLeft},
          {"alignmentOffset", {5, -50}},
          {"zorder", 1},
          {"OnPostSpawn", [](Actor self) { self.visible = Config().Get("enable_all_game_types") == true; }},
          {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("StartCustomGame"); })},
      }},
      {"NextBackgroundButton", BackgroundStepButton("btnRightArrow.png", -5)},
      {"PreviousBackgroundButton", BackgroundStepButton("btnLeftArrow.png", -45)},
  };
}

// The land of the furthest level that the player may play.
FUNCTION(int, GetCurrentLand) {
  Player* const player = PLAYER_MGR ? PLAYER_MGR->GetCurrentPlayer(1) : nullptr;
  return player ? LandOfLevel(player->ReachedLevel()) : 1;
}

SCRIPT(Preshow_MenuScreen, Actor screen) {
  LogLine("Preshow_MenuScreen");
  LoopSoundAsMusic("Rillane_Theme.mp3");
  screen.FindChild("loadingLayer").visible = false;
  if (IsAndroid()) ShowSky(screen.FindChild("Bkg_sky"), DefaultSky());
}

SCRIPT(Present_MenuScreen, Actor screen) { screen["openingShown"] = true; }

SCRIPT(Leave_MenuScreen, Actor screen, Value reason) {
  if (reason != "GoMap") return;
  const Actor mascot = screen.FindChild("Character_GemHold");
  if (const Actor eyeLids = mascot ? mascot.FindChild("eyeLids") : Actor()) eyeLids.visible = false;
  screen.FindChild("loadingLayer").visible = true;
  ScriptBreak();  // so that it is seen
  screen.Call("GoMap");
}

namespace {

// What the signs and buttons lead to.
class MenuScreenObject : public ScreenObject {
 public:
  std::vector<Value> HookData() override {
    const std::time_t now = DeviceTime();
    return {std::localtime(&now)->tm_hour, GetCurrentLand()};
  }
  void OnShown() override {
    Refresh(HookData());
    ShowStartNotice();
  }

  void ShowOptionsDialog() { ShowDialog("OptionsDialog"); }
  void ShowShareSequence() { ShowDialog(IsSignedIn() ? "InviteFriendsSelectionDialog" : "LimitedShareDialog"); }
  void GoAwards() { ShowDialog("RillanePlayerDialog", {"AwardButton"}); }
  void ShowPlayerDialog() { ShowDialog("PlayerDialog"); }
  void StartCustomGame() { ShowDialog("CustomGameDialog"); }
  void ShowHelp() { ShowTour("menuHelp"); }
  void OnSimulatorFinish() {}  // the menu has no daily challenge to go on with
  void GoMap() { SwitchToScreen("MapScreen"); }

  bool OnClickWithin(ActorObject& button) override {
    if (button.name == "playQuestButton") Leave("GoMap");
    else if (button.name == "DebugLanguageButton") ShowDialog("DebugLanguageDialog");
    else return false;
    return true;
  }
};

using M = MenuScreenObject;

const ActorClass menuClass(
    "MenuScreen", &ScreenObject::kClass, NewActor<M>, {},
    {MethodRow<&M::ShowOptionsDialog>("ShowOptionsDialog"), MethodRow<&M::ShowShareSequence>("ShowShareSequence"),
     MethodRow<&M::GoAwards>("GoAwards"), MethodRow<&M::ShowPlayerDialog>("ShowPlayerDialog"),
     MethodRow<&M::StartCustomGame>("StartCustomGame"), MethodRow<&M::ShowHelp>("ShowHelp"),
     MethodRow<&M::GoMap>("GoMap"), MethodRow<&M::OnSimulatorFinish>("OnSimulatorFinish")});

}  // namespace
