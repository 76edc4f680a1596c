// The map of King of the Mountain: five flags up one mountain, a level at each. Here and in those levels tickets take
// the place of lives.

#include "App/Scripts/Look/LoadingLayer.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Celebrations.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Actions.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Shows the mountain with its flags, marks the highest open one and celebrates when the player
// comes home to a newly opened flag. The template makes the flag buttons under the names from
// FlagName, and MountainScreen finds them by the same names to set stars, brightness and the
// marker's place. Leaving takes two steps: Leave gives a reason, and the script
// Leave_VadIMapScreen shows the loading layer and then calls GoMap or StartGame by name. The
// ticket mode and the flag last shown are kept outside the screen and outlive it.
MODULE(VadIMapScreen)

namespace {

// From the middle of the mountain's picture.
constexpr Point kFlagPlaces[kMountainFlags] = {{16, 118}, {-52, 68}, {-51, -18}, {-5, -98}, {-47, -164}};
constexpr Point kMiddleOfPicture{0, -12};
constexpr Point kMarkerAtFlag{-38, -4};

std::string FlagName(int flag) { return "LevelButton" + std::to_string(flag); }

// The whole climb fits between the bars.
double Stretch() {
  // This scales both the picture and the places of the flags, so they stay together. At 0.8 the
  // picture is 352 by 496, and flag 1 stands at (12.8, 94.4) from its middle.
  return Value(Layout({.iphone4 = 0.8, .iphoneX = 1.33, .ipad = 0.9, .androidShort = 0.9, .androidNotch = 1.25,
                       .otherwise = 1})).Number();
}

// The highest open one when the mountain was last seen.
int shownFlag = 1;

class MountainScreen : public ScreenObject {
 public:
  void OnShown() override {
    isTicketMode = true;
    Actor(Root())["TopBar"].RunScript("DressTopBarForTickets");
    PostEventScores();
    LoopSoundAsMusic("Rillane_Map.mp3");
    const int highest = kingOfTheMountain.HighestOpenFlag();
    ShowFlags(highest);
    // Stores the new flag and compares the old one in a single step, whether or not a celebration
    // follows, so one climb isn't taken for new at the next showing.
    const bool hasClimbed = std::exchange(shownFlag, highest) < highest;
    // TakeHomecoming stands first so that it is called at every showing, climb or no climb.
    if (TakeHomecoming() && hasClimbed) {
      // The flags have no spot records, so empty values fill those places.
      AddScriptWithParams(Actor(this), "Present_ShowProgressAnimationVadI", Value(), Flag(highest - 1), Value(),
                          Flag(highest));
    }
    NeedTicks();
  }

  // Once the event is over, he is led back as soon as no dialog is open.
  void OnTick() override {
    // A game already begun will take him away from here itself, so he isn't sent to the map as
    // well.
    if (!kingOfTheMountain.IsOn() && !TopDialog() && !Journey::BegunGame()) OnMapButton();
  }

  void OnDestroyed() override {
    const auto& game = Journey::BegunGame();
    // Tickets stay in force only if the screen closes for a level of the mountain. With no game
    // begun, or one of another kind such as the daily challenge, lives count again.
    isTicketMode = game && game->spot.Kind() == GameKind::Mountain;
  }

  void StartGame() { PlayBegunGame(); }
  // Only gives the reason for leaving; the switch to the map happens in GoMap, once
  // Leave_VadIMapScreen calls it.
  void OnMapButton() { Leave("GoMap"); }
  void GoMap() { GoToMap(); }
  void GoMenu() { SwitchToScreen("MenuScreen"); }
  void ShowHelp() { ShowDialog("RillaneGameTipsDialog", {"gameTips"}); }

 private:
  Actor Flag(int flag) const { return Actor(Root())[FlagName(flag)]; }

  void ShowFlags(int highest) const {
    for (int number = 1; number <= kMountainFlags; ++number) {
      const Actor flag = Flag(number);
      flag.image = Format("Mountain_Flag_%dstar.png", {kingOfTheMountain.StarsOfFlag(number)});
      // A locked flag is only fainter. It can still be tapped, and then tells why it is closed.
      flag.alpha = number <= highest ? 255 : 110;
    }
    const Actor root = Root();
    // The marker stands at the highest open flag, whichever was played last.
    root["CharacterMarker"].center = Point(Flag(highest).center) + kMarkerAtFlag;
    root["CrownsBox"]["CrownsEarnedLabel"].text = Int2Comma(kingOfTheMountain.Score());
  }
};

// Scripts call these methods by their text names, as Leave_VadIMapScreen does with GoMap and
// StartGame, so a new name has to be changed in both places.
const ActorClass mountainClass("VadIMapScreen", &ScreenObject::kClass, NewActor<MountainScreen>, {}, {
    MethodRow<&MountainScreen::StartGame>("StartGame"),
    MethodRow<&MountainScreen::OnMapButton>("OnMapButton"),
    MethodRow<&MountainScreen::GoMap>("GoMap"),
    MethodRow<&MountainScreen::GoMenu>("GoMenu"),
    MethodRow<&MountainScreen::ShowHelp>("ShowHelp"),
});

Value FlagButton(int flag) {
  // Flags count from 1 and the table of places from 0. If kMountainFlags grows without new places,
  // the added flags land on the middle of the picture, as missing entries are zero.
  return Placed("AppMenuSignButton", Center, kMiddleOfPicture + kFlagPlaces[flag - 1] * Stretch(), Table{
      {"image", "Mountain_Flag_0star.png"},
      {"text", std::to_string(flag)},
      {"textAlignmentOffset", {0, -11}},
      {"font", FontOfSize("AppButtonFont", 18)},
      {"textColor", "White"},
      {"shadowAlpha", 0},
      {"highlightAlpha", 0},
      {"OnButtonClick", [flag](Actor self) {
         // Asked at the tap and not when the button is made, so a flag opened in the meantime
         // works at once. For a locked flag the bubble gets the number of the one below: 3 for
         // flag 4.
         if (flag <= kingOfTheMountain.HighestOpenFlag()) PlayEventGame(kingOfTheMountain, flag);
         else ShowBubble("LevelBubble", "LevelLocked", self, flag - 1);
         return true;
       }},
  });
}

Value Caption(const Value& label, double width) {
  return With(label, Table{{"fontSize", 18}, {"widthLimit", width}});
}

// In the row above the navigation bar.
Value AtFoot(const char* base, const char* image, const char* alignment, double x, const Value& more) {
  // Here x is counted from the middle of the lower edge, and iPhone X gets the row 30 higher.
  return With(Placed(base, alignment, Point{x, IsIPhoneX() ? -122.0 : -92.0},
                     Table{{"alignTo", MidBottom}, {"image", image}}), more);
}

Value TimeRemainingBox() {
  const Value label = Placed("AppDialogLabel", Center, Point{0, -1}, Table{
      {"Tick", [](Actor self) {
         // With isDebug set on the root the text is left alone, so a text put there by hand isn't
         // overwritten at the next tick.
         if (!self.screen()["RootActor"]["isDebug"]) self.text = kingOfTheMountain.GetTimeRemainingText(true);
       }},
  });
  const Point place{44, IsIPhoneX() || IsAndroidWithNotch() ? 92.0 : 50.0};  // clear of the peak
  return PlacedImage("HUD_MountainTimer.png", MidTop, place, Table{{"TimeRemainingLabel", Caption(label, 70)}});
}

}  // namespace

TEMPLATE(VadIMapScreen) {
  // The CharacterMarker gets no place here, since ShowFlags sets it when the screen is shown. Its
  // movement is the script from Token.cpp, which works on any actor that can be scaled.
  const Value screen = Table{
      {"class", "VadIMapScreen"},
      {"deviceOrientation", "Portrait"},
      {"backgroundImage", PlacedImage("KingofMountain_Map.jpg", Center, kMiddleOfPicture, Table{
          {"size", Point{440, 620} * Stretch()},
          {"scripts", {"SparkleRandomly"}},
      })},
      {"loadingLayer", Table{{"resource", "LoadingLayer"}}},
      {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"layer", 7}}},
      {"TopBar", Table{{"resource", "MapTopBar"}}},
      {"TopBar_SpecialGems", Table{{"resource", "MapTopBar_SpecialGems"}}},
      {"NavigationBar", Table{{"resource", "NavigationBar"}}},
      {"TimeRemainingBox", TimeRemainingBox()},
      {"CharacterMarker", Table{
          {"resource", "Actor"},
          {"image", "Snowleopard_Map.png"},
          {"maxDimensions", {46, 53}},
          {"scalingPoint", MidBottom},
          {"scripts", {"MapCharacterGroove"}},
      }},
      {"CrownsBox", AtFoot("Actor", "HUD_MountainCrownCounter.png", MidBottom, -6, Table{
          {"CrownsEarnedLabel", Caption(Placed("AppDialogLabel", Center, Point{16, -1}), 40)},
      })},
      {"LeaderboardsButton", AtFoot("AppButton", "HUD_MountainLeaders.png", BottomRight, -55, Table{
          {"LeaderboardsLabel", Caption(PlacedText("AppDialogLabel", "LEADERS", Center, {20, -1}), 50)},
          {"OnButtonClick", OwnClick([](Actor) { kingOfTheMountain.ShowLeaderboardDialog(false); })},
      })},
      {"PrizesButton", AtFoot("AppButton", "HUD_MountainPrizes.png", BottomLeft, 43, Table{
          {"PrizesLabel", Caption(PlacedText("AppDialogLabel", "PRIZES", Center, {-16, -1}), 58)},
          {"OnButtonClick", OwnClick([](Actor) { kingOfTheMountain.ShowPrizeDialog(); })},
      })},
  };
  // The flags' names are computed, so they are added after the table is made, one for each number
  // that ShowFlags will look up.
  for (int flag = 1; flag <= kMountainFlags; ++flag) screen.Set(FlagName(flag), FlagButton(flag));
  return screen;
}

SCRIPT(Preshow_VadIMapScreen, Actor screen) { screen["RootActor"]["loadingLayer"].visible = false; }
SCRIPT(Present_VadIMapScreen, Actor screen) { screen["openingShown"] = true; }

// The daily challenge can be begun here too, from the news.
SCRIPT(Leave_VadIMapScreen, Actor screen, Value reason) {
  // For other reasons nothing happens here. A quest game and a challenge both end in StartGame,
  // which plays whichever game has been begun.
  if (reason != "GoMap" && reason != "StartQuestGame" && reason != "Challenge") return;
  // The loading layer has to be up before the call, which goes on to another screen.
  ShowLoading(screen);
  screen.Call(reason == "GoMap" ? "GoMap" : "StartGame");
}

SCRIPT(Present_ShowProgressAnimationVadI, Actor, Value /*prevSpot*/, Actor /*prevSpotActor*/, Value /*curSpot*/,
       Actor curSpotActor) {
  // Without a flag to greet, only the short pause is left. The other arguments go unused and are
  // there to match the call in OnShown.
  if (curSpotActor) {
    WelcomeAt(curSpotActor);
    PlayPathCompleteSounds();
  }
  ScriptDelay(200);
}
