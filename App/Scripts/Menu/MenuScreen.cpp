// The main menu: the mascot grooves to his boombox beside a signpost whose signs lead into the game.
//
// The host's menu screen (Host/Screen/MenuScreenObject.cpp) does what the signs ask for.

#include "App/Scripts/Levels/Order/LandMap.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/Showing.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/Leaderboards.h"
#include "Host/Services/Publisher.h"
#include "Host/Services/Social.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/AppURLs.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(MenuScreen)

namespace {

// The decorator's version of a method that a sign defines anew.
Value CallDecorator(const Actor& self, const char* decorator, const char* method) {
  return TemplateValue(Resource(decorator), method).Call({self});
}

bool IsOwnScreen(const Actor& self, const Value& event) { return self.screen() && event["newScreen"] == self.screen(); }
bool IsWindowRestored(const Value& event) { return event["eventName"] == "SDL_WINDOWEVENT_RESTORED"; }

Value EngineFont(const char* file, double size, const char* style = "") {
  return Table{{"resource", "Font"}, {"fontName", file}, {"fontSize", size}, {"fontStyle", style}};
}

Value Picture(const char* image, const char* alignment, Point offset, int zorder) {
  return Table{
      {"resource", "Actor"},
      {"image", image},
      {"alignment", alignment},
      {"alignmentOffset", offset},
      {"zorder", zorder},
  };
}

// The signpost. The share and awards signs close the gaps that hidden signs above them leave.

void UpdateSignButtonPositions(Actor sign) {
  constexpr double kGap = 45;
  double gap = 0;
  for (const char* button : {"shareButton", "facebookConnectButton"}) gap += sign[button].visible ? 0 : kGap;
  sign["shareButton"].alignmentOffset = {5, 265 - gap};
  sign["awardsButton"].alignmentOffset = {5, 275 - gap};
}

void UpdateShareVisibility(Actor shareButton) {
  shareButton.visible = SOCIAL_MGR_IsAvailable() || CanComposeEMail();
  UpdateSignButtonPositions(shareButton.parent());
}

Value ShareSign() {
  return Table{
      {"resource", "AppMenuSmallSignButton"},
      {"image", "ShareButton_blank.png"},
      {"text", STRINGS("share")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"textWidthLimit", 60},
      {"textAlignmentOffset", {-5, 0}},
      {"font", FontOfSize("AppButtonFont", 20)},
      {"alignment", Center},
      {"alignmentOffset", {5, 265}},
      {"zorder", 12},
      {"scripts", {"SparkleRandomly"}},
      {"PostShadow", Picture("sign_post_ShadowC.png", Center, {-2, 20}, -1)},
      {"UpdateVisibility", UpdateShareVisibility},
      {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("ShowShareSequence"); })},
      {"OnScreenTransition", [](Actor self, Value event) {
         if (IsOwnScreen(self, event)) UpdateShareVisibility(self);
       }},
      {"OnWindowEvent", [](Actor self, Value event) {
         if (IsWindowRestored(event)) UpdateShareVisibility(self);
       }},
  };
}

Value AwardsSign() {
  return Table{
      {"resource", "AppMenuSmallSignButton"},
      {"image", "AwardsButton.png"},
      {"text", ""},
      {"textLineSpacing", 4},
      {"alignment", MidBottom},
      {"alignmentOffset", {5, 275}},
      {"zorder", 12},
      {"PostShadow", Picture("sign_post_ShadowC.png", Center, {-7, 20}, -1)},
      {"OnButtonClick", OwnClick([](Actor self) { self.screen().Call("GoAwards"); })},
      {"OnScreenTransition", [](Actor self, Value event) {
         if (IsOwnScreen(self, event)) UpdateSignButtonPositions(self.parent());
       }},
      {"OnWindowEvent", [](Actor self, Value event) {
         if (IsWindowRestored(event)) UpdateSignButtonPositions(self.parent());
       }},
  };
}

Value RatingSign() {
  const Value shown = Table{{"visible", true}}, hidden = Table{{"visible", false}};
  return Table{
      {"resources", {"AppMenuSmallSignButton", "ConfigKeyAwareView"}},
      {"image", "ShareButton_blank.png"},
      {"text", STRINGS("Rate Now")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"font", FontOfSize("AppButtonFont", 18)},
      {"alignment", TopLeft},
      {"alignmentOffset", {36, 304}},
      {"zorder", 1},
      {"visible", false},
      {"scripts", {"SparkleRandomly"}},
      {"configKey", "RateButton_Enabled"},
      {"configKeyAwareProperties", Table{{true, shown}, {false, hidden}, {"_default", hidden}}},
      {"propertiesIfButtonDisabledViaPLWSDK", hidden},
      {"GetPropertiesToApply", [](Actor self) {
         const bool canShow = PENNLOW && PENNLOW->Rating_CanShowMainMenuRateButton();
         return canShow ? CallDecorator(self, "ConfigKeyAwareView", "GetPropertiesToApply")
                        : Value(self["propertiesIfButtonDisabledViaPLWSDK"]);
       }},
      {"OnPostSpawn", [](Actor self) {
         self.Call("InitConfigKeyAwareView");
         AddObserver(EventHub(), "ORVO_PLW_EVENT", self.object());
       }},
      {"OnPLWEvent", [](Actor self, Value event) {
         if (event["plwData"]["plwEventType"] == "RatingAlertClosed") self.Call("UpdateConfigKeyAwareView");
       }},
      {"OnButtonClick", OwnClick([](Actor self) {
         if (PENNLOW) PENNLOW->Rating_MainMenuRateApp();
         self.Call("UpdateConfigKeyAwareView");
       })},
  };
}

// Its picture carries the word in English.
Value ConnectSign() {
  return Table{
      {"resources", {"AppMenuMediumSignButton", "FacebookConnectDecorator"}},
      {"image", "ConnectButton_blank.png"},
      {"text", STRINGS("Connect")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"textDisabledColor", "#383838"},
      {"textWidthLimit", 75},
      {"textHeightLimit", 30},
      {"textAlignmentOffset", {18, 1}},
      {"alignment", MidTop},
      {"alignmentOffset", {2, 280}},
      {"zorder", 6},
      {"analyticsTag", "MenuScreen"},
      {"isConnectUI", true},
      {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnectDecorator"); }},
      {"UpdateAppearance", [](Actor self) {
         CallDecorator(self, "FacebookConnectDecorator", "UpdateAppearance");
         if (self.parent()) UpdateSignButtonPositions(self.parent());
         if (IsGameInEnglish()) self.text = "";
       }},
      {"PostShadow", Picture("sign_post_ShadowB.png", Center, {-2, 20}, -1)},
      {"facebookIcon", Table{
          {"resource", "Actor"},
          {"image", "QTW_Logo_small.png"},
          {"alignment", MidLeft},
          {"alignmentOffset", {18, 0}},
      }},
  };
}

void StopWiggling(const Actor& actor) {
  actor.KillTaggedScripts("WiggleLoop");
  actor.rotationAngle = Degrees(0);
}

// The host's menu screen answers it: it leads to the map. While the player signs in, it waits.
Value PlaySign() {
  return Table{
      {"resources", {"AppMenuSignButton", "AuthenticationAwareDecorator"}},
      {"image", "PlayButton_blank.png"},
      {"enabledImage", "PlayButton_blank.png"},
      {"disabledImage", IsGameInEnglish() ? "PlayButton_EN_disabled.png" : "PlayButton_blank_disabled.png"},
      {"text", STRINGS("Play")},
      {"textColor", "Rillane_SignTextBrownNew"},
      {"textDisabledColor", "#7a7264"},
      {"textAlignmentOffset", {-9, -1}},
      {"textWidthLimit", 112},  // between its nails
      {"rotationPoint", MidTop},
      {"shortcutKey", "p"},
      {"enterKey", true},
      {"alignment", MidTop},
      {"alignmentOffset", {12, 215}},
      {"zorder", 1},
      {"scripts", {"WiggleLoop"}},
      {"OnPostSpawn", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
      {"UpdateAppearance", [](Actor self) {
         const bool signingIn = self.Call("GetAuthenticationStatus") == "Authenticating";
         self.active = !signingIn;
         self.image = self[signingIn ? "disabledImage" : "enabledImage"];
         if (signingIn) StopWiggling(self);
         else self.AddScript("WiggleLoop", "WiggleLoop");
       }},
  };
}

Value Sign() {
  return Table{
      {"resource", "Actor"},
      {"image", "Menu_Banner_welcome.png"},
      {"alignment", MidTop},
      {"alignTo", MidTop},
      {"alignmentOffset", Layout({.iphone4 = {0, 76}, .otherwise = {0, 60}})},
      {"zorder", 2},
      {"OnPostSpawn", [](Actor self) { if (!IsGameInEnglish()) self.image = "Menu_Banner_blank.png"; }},
      {"UpdateSignButtonPositions", UpdateSignButtonPositions},
      {"Signpost", Picture("sign_post.png", Center, {0, 232}, 0)},
      {"BackShadow", Picture("PostShadows.png", MidTop, {8, 75}, -1)},
      {"Flags", Table{
          {"resource", "Actor"},
          {"image", "Flags.png"},
          {"alignment", Center},
          {"alignmentOffset", Layout({.iphone5 = {0, -105}, .iphoneX = {0, -115}, .otherwise = {0, -78}})},
          {"zorder", -1},
      }},
      {"shareButton", ShareSign()},
      {"PLWRatingButton", RatingSign()},
      {"awardsButton", AwardsSign()},
      {"facebookConnectButton", ConnectSign()},
      // On the post, since the play sign wiggles.
      {"PlayButtonPostShadow", Picture("sign_post_ShadowA.png", MidTop, {0, 255}, 1)},
      {"playQuestButton", PlaySign()},
  };
}

// The scene. The mascot's parts are drawn on one canvas, so they fit when they lie on his body.

Value MascotPart(const char* image, int zorder, const Value& scripts = {}) {
  return Table{{"resource", "Actor"}, {"image", image}, {"zorder", zorder}, {"scripts", scripts}};
}

Value Mascot() {
  return Table{
      {"resource", "Actor"},
      {"image", "Dedizo_Animate_Menu_BODY.png"},
      {"alignment", BottomLeft},
      {"alignmentOffset", Layout({.iphone5 = {45, -44}, .iphoneX = {45, -44}, .ipad = {45, -44},
                                  .otherwise = {35, -44}})},
      {"zorder", 3},
      {"scripts", {"Groove"}},
      {"eyeLids", Table{
          {"resource", "Actor"},
          {"image", "Dedizo_Animate_Menu_Eyelids_Closed.png"},
          {"zorder", 2},
          {"visible", false},
          {"scripts", {"Blink"}},
      }},
      {"eyes", MascotPart("Dedizo_Animate_Menu_EYES.png", 1)},
      {"mouth", Table{
          {"resource", "Actor"},
          {"image", "Dedizo_Animate_Menu_Mouth_3.png"},
          {"zorder", 1},
          {"mouthClosed", MascotPart("Dedizo_Animate_Menu_Mouth_1.png", 2, List{"HideAndSeek"})},
      }},
      {"rightArm", MascotPart("Dedizo_Animate_Menu_Right_Arm_Gem-Hold.png", 1, List{"Groove"})},
      {"leftArm", MascotPart("Dedizo_Animate_Menu_Left_Arm_Pick.png", -1, List{"Groove"})},
  };
}

Value MusicNote(double driftOrder) {
  return Table{
      {"resource", "Actor"},
      {"image", "RadioMusicNote.png"},
      {"alignment", MidTop},
      {"alignmentOffset", {0, 0}},
      {"zorder", 10},
      {"driftOrder", driftOrder},
      {"scripts", {"DriftUp"}},
  };
}

Value Radio() {
  return Table{
      {"resource", "Actor"},
      {"image", "Boombox.png"},
      {"alignment", MidBottom},
      {"alignmentOffset", Layout({.iphone5 = {-110, -60}, .iphoneX = {-55, -60}, .ipad = {-110, -60},
                                  .otherwise = {-70, -60}})},
      {"zorder", 2},
      {"scripts", {"Beat"}},
      {"Shadow", Picture("RadioShadow.png", BottomLeft, {-10, 10}, 2)},
      {"RadioMusicNote1", MusicNote(0)},
      {"RadioMusicNote2", MusicNote(800)},
      {"RadioMusicNote3", MusicNote(2400)},
  };
}

Value Glow(int alpha, const char* shader) {
  return Table{
      {"resource", "Actor"},
      {"image", "Glow.png"},
      {"alpha", alpha},
      {"shaderType", shader},
      {"alignment", MidBottom},
      {"alignmentOffset", {-55, -6}},
      {"zorder", 1},
      {"OnPostSpawn", [](Actor self) { RotateAtSpeed(self, Revolutions(0.025)); }},
  };
}

// Android's screens differ in height, so there a copy of the sky is stretched over it.
void ShowSky(const Actor& sky, const Value& image) {
  sky.image = image;
  if (!IsAndroid()) return;
  const Actor copy = sky["AndroidGameBackground"];
  copy.image = image;
  MatchHeightToScreen(copy);
}

Value DefaultSky() { return FindGlobal("LandBackgroundTable")[1]; }

Value Scene() {
  constexpr double kSceneHeight = 568;
  return Table{
      {"resource", "Actor"},
      {"image", DefaultSky()},
      {"alpha", 0},
      {"alignment", Center},
      // On the shortest phones it stands higher, so that the mascot is clear of the buttons in the corners.
      {"alignmentOffset", Layout({.iphone4 = {0, -32}, .otherwise = {0, 0}})},
      {"zorder", -4},
      {"scripts", Layout({.android = List{}, .otherwise = {"SparkleRandomly"}})},
      {"Bkg_sky", Table{
          {"resource", "Actor"},
          {"image", DefaultSky()},
          // Only the sky grows to a tall phone's height: the signs would be wider than its screen.
          {"extraScale", Layout({.iphoneX = ScreenSize().y / kSceneHeight, .otherwise = 1})},
          {"alignment", Center},
          {"zorder", -3},
          {"scripts", {"SparkleRandomly"}},
          {"OnPostSpawn", [](Actor self) { ShowSky(self, self.image); }},
          {"AndroidGameBackground", Table{
              {"resource", "Actor"},
              {"image", DefaultSky()},
              {"resizeOnSetImage", true},
              {"alignment", Center},
              {"alignTo", Center},
              {"zorder", 0},
              {"visible", Layout({.android = true, .otherwise = false})},
          }},
      }},
      {"Character_Shadow", Table{
          {"resource", "Actor"},
          {"image", "DedizoShadow.png"},
          {"alignment", BottomLeft},
          {"alignmentOffset", Layout({.iphone5 = {45, -35}, .iphoneX = {45, -36}, .ipad = {45, -35},
                                      .otherwise = {35, -35}})},
          {"zorder", 2},
      }},
      {"Character_GemHold", Mascot()},
      {"Radio", Radio()},
      {"Glow", Glow(200, "SHADERTYPE_ADDITIVEALPHABLEND")},
      {"Glow2", Glow(100, "SHADERTYPE_BLENDCOMBINEDALPHA")},
      {"Sign", Sign()},
  };
}

// Buttons that the host or a setting shows.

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
          {"size", {112.5, 31}},
          {"text", STRINGS("Player")},
          {"textWidthLimit", 90},
          {"shortcutKey", "N"},
          {"keyTipPosition", {-10, 30}},
          {"alignment", MidTop},
          {"alignTo", MidTop},
          {"alignmentOffset", {0, -100}},
          {"visible", false},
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

// What the mascot says where a sign leads to something that isn't there yet.
TEMPLATE(NotYetDialog) {
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"image", "Bubble.png"},
      {"alignment", Center},
      {"alignmentOffset", Layout({.iphone4 = {0, -28}, .otherwise = {0, 8}})},
      {"introScriptName", "PopInNote"},
      {"dialogExitScriptName", "PopOutNote"},
      {"text", Table{
          {"resource", "AppDialogLabel_small"},
          {"text", STRINGS("I'm still digging here. Come back soon!")},
          {"alignment", Center},
          {"alignmentOffset", {0, -18}},
          {"wrapLimit", 220},
          {"centerWrap", true},
      }},
      {"OkayButton", Table{
          {"resource", "DialogButton"},
          {"text", STRINGS("Okay")},
          {"alignment", MidBottom},
          {"alignmentOffset", {0, -22}},
          {"enterKey", true},
          {"escapeKey", true},
          {"buttonClosesDialog", true},
      }},
  };
}

SCRIPT(PopInNote, Actor note) { PopIn(note, Table{{"expandTo", {1.05, 1.05}}, {"expandTime", 150}}); }
SCRIPT(PopOutNote, Actor note) { ScaleOut(note, Point{0, 0}, 100, "wait"); }

// The host's hooks

// The land of the furthest level that the player may play.
FUNCTION(int, GetCurrentLand) {
  Player* const player = PLAYER_MGR ? PLAYER_MGR->GetCurrentPlayer(1) : nullptr;
  return player ? LandOfLevel(player->ReachedLevel()) : 1;
}

SCRIPT(Preshow_MenuScreen, Actor screen) {
  LogLine("Preshow_MenuScreen");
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

// The looks by land, language and season. A look is left out while its picture has not been downloaded.

namespace {

// Shows the child, too.
void SetImage(const Actor& parent, const char* child, const std::string& image) {
  parent[child].image = image;
  parent[child].visible = true;
}

// The sky of the holiday, else that of the land.
Value ChooseSky(int land) {
  const Value holiday = Config().Get("HolidayMenu");
  if (holiday == "Thanksgiving" && HasResourceInfo("Thanksgiving_BG.jpg")) return "Thanksgiving_BG.jpg";
  if (holiday == "Christmas" && HasResourceInfo("Christmas_BK.jpg")) return "Christmas_BK.jpg";
  const Record& skies = GlobalRecord("LandBackgroundTable");
  if (land < 1 || land > static_cast<int>(skies.Length())) return DefaultSky();
  Globals().Set("MenuScreen_backgroundIndex", land);
  return HasResourceInfo(skies.At(land).String()) ? skies.At(land) : DefaultSky();
}

void DressSign(const Actor& sign, const std::string& suffix) {
  const Actor play = sign["playQuestButton"], connect = sign["facebookConnectButton"], share = sign["shareButton"];
  for (const Actor& button : {play, connect, share}) button.textColor = "Rillane_SignTextBrownNew";
  SetImage(sign, "Signpost", "sign_post" + suffix + ".png");
  SetImage(sign, "Flags", "Flags" + suffix + ".png");
  if (IsGooglePlay()) SetImage(sign, "awardsButton", "AwardsButton_Google.png");
  else sign["awardsButton"].visible = false;

  // In English the words are part of the pictures.
  const std::string words = (IsGameInEnglish() ? "_EN" : "_blank") + suffix + ".png";
  play["enabledImage"] = "PlayButton" + words;
  connect.image = "ConnectButton" + words;
  share.image = "ShareButton" + words;
  if (IsGameInEnglish()) {
    logprint("game in EN, " + suffix + "\n");
    sign.image = "Menu_Banner_welcome" + suffix + ".png";
    for (const Actor& button : {play, connect, share}) button.text = "";
  } else {
    const std::string prefix = Language() == "ja" ? "JA_" : Language() == "ru" ? "RU_" : "";
    sign.image = prefix + "Menu_Banner_blank" + suffix + ".png";
  }
}

void DressMascot(const Actor& mascot, const std::string& suffix) {
  mascot.image = "Dedizo_Animate_Menu_BODY" + suffix + ".png";
  for (const char* part : {"eyes", "mouth"}) mascot[part].visible = suffix.empty();
  SetImage(mascot, "rightArm", "Dedizo_Animate_Menu_Right_Arm_Gem-Hold" + suffix + ".png");
  SetImage(mascot, "leftArm", "Dedizo_Animate_Menu_Left_Arm_Pick" + suffix + ".png");
  mascot["leftArm"].zorder = -1;
  for (const char* part : {"mouth", "mouthClosed"}) mascot.FindChild(part)["textureSamplingType"] = "PointFiltering";
}

void DressSignForChristmas(const Actor& sign) {
  SetImage(sign, "Signpost", "Rillane_Sign_Post_xmas.png");
  SetImage(sign, "Flags", "Rillane_Xmas_Lights_top.png");
  const std::string& language = Language();
  const char* const words = language == "en" ? "EN" : language == "ja" ? "JA" : language == "ru" ? "RU" : "blank";
  sign.image = std::string("Banner_Xmas_2016_") + words + ".png";
}

// A costume is a set of properties for the scene.

Value ForMascot(const Value& properties) { return Table{{"Character_GemHold", properties}}; }

// Most costumes have the face painted on the body, and some the right arm too. Their pictures' names begin alike.
Value PaintedCostume(const std::string& prefix, const char* leftArm, const char* rightArm = nullptr) {
  const Value hidden = Table{{"visible", false}};
  return ForMascot(Table{
      {"image", prefix + "Body.png"},
      {"eyes", hidden},
      {"eyeLids", Table{{"visible", false}, {"scripts", List{}}}},
      {"mouth", hidden},
      {"leftArm", Table{{"image", prefix + leftArm}}},
      {"rightArm", rightArm ? Value(Table{{"image", prefix + rightArm}}) : hidden},
  });
}

Value SantaCostume() {
  return ForMascot(Table{
      {"image", "Dedizo_Animate_Menu_BODY_Xmas.png"},
      {"eyes", Table{{"visible", true}}},
      {"mouth", Table{{"visible", true}}},
      {"rightArm", Table{{"image", "Dedizo_Animate_Menu_Right_Arm_Gem-Hold_Xmas.png"}}},
      {"leftArm", Table{{"image", "Dedizo_Animate_Menu_Left_Arm_Xmas.png"}, {"zorder", 2}}},
  });
}

Value SpaceCostume() {
  return ForMascot(Table{
      {"image", "Dedizo_Space_small_Body.png"},
      {"eyes", Table{{"visible", false}}},
      {"eyeLids", Table{{"image", "Dedizo_Space_small_Eyelid_Full.png"}}},
      {"mouth", Table{
          {"visible", true},
          {"image", "Dedizo_Space_small_Mouth_Oh.png"},
          {"mouthClosed", Table{{"image", "Dedizo_Space_small_Mouth_Closed.png"}}},
      }},
      {"rightArm", Table{{"image", "Dedizo_Space_small_RightArm.png"}}},
      {"leftArm", Table{{"image", "Dedizo_Space_Small_LeftArm.png"}}},
  });
}

// Another figure in the mascot's place, who stands still.
Value Dodo() {
  const Value offset = Layout({.iphone5 = {0, -35}, .ipad = {0, -35}, .otherwise = {-10, -35}});
  return Table{
      {"Character_GemHold", Table{
          {"image", "Rad_Azuvizurev.png"},
          {"alignmentOffset", offset},
          {"scripts", List{}},
          {"eyes", Table{{"visible", false}}},
          {"eyeLids", Table{{"image", "Rad_Azuvizurev_Blink.png"}, {"scripts", {"Blink"}}}},
          {"mouth", Table{
              {"image", "Rad_Azuvizurev_MouthTalk1.png"},
              {"mouthClosed", Table{{"image", "Rad_Azuvizurev_MouthTalk2.png"}}},
          }},
          {"rightArm", Table{{"visible", false}}},
          {"leftArm", Table{{"visible", false}}},
      }},
      {"Character_Shadow", Table{{"alignmentOffset", offset}}},
      {"Radio", Table{{"alignmentOffset", {-55, -60}}}},
  };
}

Value NoCostume() {
  return ForMascot(Table{
      {"eyeLids", Table{
          {"visible", true},
          {"image", "Dedizo_Animate_Menu_Eyelids_Closed.png"},
          {"scripts", {"Blink"}},
      }},
      {"mouth", Table{
          {"image", "Dedizo_Animate_Menu_Mouth_3.png"},
          {"mouthClosed", Table{{"image", "Dedizo_Animate_Menu_Mouth_1.png"}}},
      }},
  });
}

// The first costume that is due and whose picture is there.
Value ChooseCostume(int land) {
  const Value chosen = Config().Get("DedizoCostume");
  const struct {
    bool isDue;
    const char* picture;
    Value look;
  } costumes[] = {
      {chosen == "Frankenstein", "Dedizo_Halloween_Frank_Body.png",
       PaintedCostume("Dedizo_Halloween_Frank_", "Arm.png")},
      {chosen == "Wolfman", "Dedizo_Halloween_Werewolf_Body.png",
       PaintedCostume("Dedizo_Halloween_Werewolf_", "Arm.png")},
      {chosen == "Pilgrim", "Dedizo_Pilgrim_Body.png",
       PaintedCostume("Dedizo_Pilgrim_", "Left_Arm.png", "Right_Arm.png")},
      {chosen == "BreastCancer" || Config().Get("ZIZAAssets"), "Dedizo_BreastCancer.png",
       PaintedCostume("Dedizo_BreastCancer_", "LeftArm.png", "RightArm.png")},
      {chosen == "Santa" || Config().Get("XmasAssets"), "Dedizo_Animate_Menu_BODY_Xmas.png", SantaCostume()},
      {land == 25, "Dedizo_Space_small_Body.png", SpaceCostume()},
      {land == 34, "Dedizo_Pirate_Small_Body.png",
       PaintedCostume("Dedizo_Pirate_Small_", "LeftArm.png", "RightArm.png")},
      {land >= 51 && land <= 64, "Rad_Azuvizurev.png", Dodo()},
  };
  for (const auto& costume : costumes) {
    if (costume.isDue && HasResourceInfo(costume.picture)) return costume.look;
  }
  return NoCostume();
}

}  // namespace

SCRIPT(Refresh_MenuScreen, Actor screen, Value hour, int land) {
  LogLine("Refresh_MenuScreen, current land = " + std::to_string(land));
  const Actor scene = screen.FindChild("backgroundImage");
  const Actor sign = scene["Sign"];
  ShowSky(scene["Bkg_sky"], ChooseSky(land));

  // Land 35 has a set of pictures of its own, in which the mascot's face is part of his body.
  const std::string suffix = land == 35 && HasResourceInfo("sign_post_L35.png") ? "_L35" : "";
  DressSign(sign, suffix);
  DressMascot(scene["Character_GemHold"], suffix);
  scene["Radio"].image = "Boombox" + suffix + ".png";
  screen.FindChild("OptionsButton").image = "OptionsButton.png";
  screen.FindChild("HelpButton").image = "HelpButton.png";

  if (Config().Get("XmasAssets") && HasResourceInfo("Rillane_Sign_Post_xmas.png")) DressSignForChristmas(sign);
  scene.ApplyProperties(ChooseCostume(land));
  sign["playQuestButton"].Call("UpdateAppearance");
}

// For developers: steps through the skies of all lands.

namespace {

void StepSky(const Actor& screen, int step) {
  const Record& skies = GlobalRecord("LandBackgroundTable");
  const int count = static_cast<int>(skies.Length());
  const Value shown = Globals().Get("MenuScreen_backgroundIndex");
  const int index = std::max(1, shown.IsNone() ? 0 : shown.Integer()) + step;
  const int next = index > count ? 1 : index < 1 ? count : index;
  Globals().Set("MenuScreen_backgroundIndex", next);
  screen.FindChild("Bkg_sky").image = skies.At(next);
}

}  // namespace

SCRIPT(AppMenuScreen_Debug_NextBackground, Actor screen) { StepSky(screen, 1); }
SCRIPT(AppMenuScreen_Debug_PreviousBackground, Actor screen) { StepSky(screen, -1); }

// The life of the scene. These loops end with their actor, or when they are ended by their name.

SCRIPT(Groove, Actor actor) {
  constexpr Point kFeet = {50, 118};
  actor.scalingPoint = kFeet;
  actor.rotationPoint = kFeet;
  double turn = 3;  // half a turn the first time, from the middle
  for (int beat = 1;; beat = beat % 4 + 1) {
    if (beat == 1) RotateByAmount(actor, Degrees(-turn), 100, "wait");
    if (beat == 3) RotateByAmount(actor, Degrees(6), 100, "wait");
    turn = 6;
    actor.extraScale = {1, 1};
    ScaleTo(actor, List{1, 1.05}, 200);
    ScriptDelay(200);
    ScaleTo(actor, List{1, 1}, 200);
    ScriptDelay(200);
    ScriptDelay(0);
  }
}

SCRIPT(Bop, Actor actor) {
  actor.scalingPoint = Point{50, 118};
  for (;;) {
    actor.extraScale = {1, 1};
    ScaleTo(actor, List{1, 1.025}, 200);
    ScriptDelay(200);
    ScaleTo(actor, List{1, 1}, 400);
    ScriptDelay(400);
    ScriptDelay(0);
  }
}

SCRIPT(Beat, Actor actor) {
  for (;;) {
    Pop(actor, Table{{"expandTo", {1.1, 1.1}}, {"expandTime", 100}, {"shrinkTime", 50}});
    ScriptDelay(250);
  }
}

// Rises and fades, again and again, each time after its `driftOrder` in milliseconds.
SCRIPT(DriftUp, Actor actor) {
  constexpr double kPointsPerSecond = 40;
  const Point start = actor.position, destination = {start.x, -75};
  const double time = std::abs(start.y - destination.y) * 1000 / kPointsPerSecond;
  actor.visible = false;
  for (;;) {
    ScriptDelay(actor["driftOrder"].Number());
    actor.visible = true;
    FadeOut(actor, time);
    actor.SlideTo(destination, time);
    ScriptDelay(time);
    actor.position = start;
    actor.visible = false;
  }
}

SCRIPT(MorningNight, Actor actor) {
  for (;;) {
    ScriptDelay(5000);
    FadeIn(actor["backgroundImage2"], 5000);
    ScriptDelay(10000);
    FadeOut(actor["backgroundImage2"], 5000);
  }
}

TEMPLATE(SpotLight) {
  return Table{
      {"resource", "Actor"},
      {"image", "SpotLight.png"},
      {"rotationPoint", MidBottom},
      {"rotationAngle", Degrees(0)},
      {"alignment", MidBottom},
      {"alignTo", MidBottom},
      {"alignmentOffset", Layout({.ipad = {100, 0}, .otherwise = {50, 0}})},
      {"zorder", 2},
      {"scripts", {"SpotLight"}},
  };
}

// Sweeps to one side, as far to the other, and back.
SCRIPT(SpotLight, Actor actor) {
  for (;;) {
    const double arc = RandomInteger(2, 5) * (RandomInteger(0, 1) ? 2 : -2);
    const double time = RandomInteger(4000, 6000);
    for (const double speed : {arc / 2, -arc, arc / 2}) RotateAtSpeed(actor, Degrees(speed), time, "wait");
  }
}

TEMPLATE(BackgroundStars) {
  return Table{{"resource", "Actor"}, {"image", "Starshine.png"}, {"zorder", 1}, {"visible", false}};
}

SCRIPT(BackgroundStars, Actor actor) {
  for (;;) {
    actor.visible = true;
    ScriptDelay(100);
    actor.visible = false;
    ScriptDelay(RandomInteger(1000, 2000));
  }
}

namespace {

void Wiggle(const Actor& actor, double degrees) {
  for (const double part : {-1.0, 1.5, -0.75, 0.5, -0.25}) RotateByAmount(actor, Degrees(part * degrees), 50, "wait");
  actor.rotationAngle = Degrees(0);
}

}  // namespace

SCRIPT(WiggleLoop, Actor actor) {
  if (RunsTwice(actor, "WiggleLoop")) return;
  const int degrees = RandomInteger(5, 10) * (RandomInteger(0, 1) ? 1 : -1);
  for (;;) {
    ScriptDelay(4000);
    Wiggle(actor, degrees);
  }
}

SCRIPT(QuickWiggleLoop, Actor actor) {
  if (RunsTwice(actor, "NoDelayWiggleLoop")) return;
  ScriptDelay(1000);
  for (;;) {
    Wiggle(actor, 10);
    ScriptDelay(3000);
  }
}

SCRIPT(DelayedWiggleLoop, Actor actor) {
  StopWiggling(actor);
  ScriptDelay(6000);
  actor.AddScript("WiggleLoop", "WiggleLoop");
}

SCRIPT(KillDelayedWiggleLoop, Actor actor) { StopWiggling(actor); }

// Rows of the top scores. The player's own glows.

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
  label.text = !text.empty() && *end == 0 ? Int2Comma(number) : text;
}

void Highlight(const Actor& panel, bool shown) {
  panel.visible = shown;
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
         Highlight(row["highlightPanel"], false);
       }},
  };
}

SCRIPT(AppScoreRowHighlighter, Actor panel) {
  panel.alpha = 192;
  ScriptDelay(250);
  for (;;) {
    Interpolate(panel, "alpha", 96, 1500);
    Interpolate(panel, "alpha", 192, 1500);
  }
}

// The badge of what is new

FUNCTION(void, MarkAsNew, Value item) {
  if (!item) return;
  const Actor actor = item;
  actor["NewMarker"] = Resource("NewMarker");
  if (const Value offset = actor["newOffset"]) actor["NewMarker"].alignmentOffset = As<Point>(offset);
}

FUNCTION(void, MarkAsOld, Value item) {
  if (!item) return;
  const Actor actor = item;
  actor["NewMarker"] = nullptr;
}

SCRIPT(NewMarkerScript, Actor badge) {
  badge.visible = false;
  if (badge.parent().IsGloballyVisible()) {
    ScaleIn(badge, Point{0, 0}, 200);
    PlaySound("slot_machine_win_23.ogg");
    FireParticle(badge, "SparkleBurst1");
    Pop(badge, badge["popAdjustments"]);
  }
  for (;;) {  // it stays attached as long as the badge is there
    ScriptDelay(10000);
    ScriptBreak();
  }
}

// The daily challenge: its bar fills while the host prepares it.

SCRIPT(UpdateChallenge, Actor screen) {
  const Actor button = screen.FindChild("StartChallengeButton");
  if (!button) {
    LogLine("UpdateChallenge: there is no StartChallengeButton on " + ToText(screen.name) + ".");
    screen.Call("OnSimulatorFinish");
    return;
  }
  const Actor progress = button["Progress"];
  button.active = false;
  button["CheckMark"].visible = false;
  progress.visible = true;
  ScriptDelay(550);
  constexpr int kSteps = 20;
  for (int step = 1; step <= kSteps; ++step) {
    ScriptBreak();
    progress["ProgressBar"].width = (progress.width - 2) * step / kSteps;
  }
  progress.visible = false;
  PlaySound("Rillane_Chimes.ogg");
  screen.Call("OnSimulatorFinish");
}

SCRIPT(ChallengeReady, Actor) {}

SCRIPT(BeatenChallenge, Actor screen) {
  const Actor button = screen["RootActor"]["StartChallengeButton"];
  if (!button) return;
  const Actor checkMark = button["CheckMark"];
  checkMark.visible = false;
  ScriptDelay(500);
  checkMark.visible = true;
  Pop(checkMark);
  FireParticle(checkMark, "StarBurst_Blue_Small");
  PlaySound("slot_machine_win_19.ogg");
}
