// The menu's looks by land, language and season. A look is left out while its picture has not been downloaded.

#include "App/Scripts/Menu/MenuParts.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(MenuScreen)

using namespace menu;

namespace {

// Shows the child, too.
void SetImage(const Actor& parent, const char* child, const std::string& image) {
  parent[child].image = image;
  parent[child].visible = true;
}

// The sky of the holiday, else that of the land.
Value ChooseSky(int land) {
  // A holiday's sky returns early and leaves the stored index as it was. If its picture is
  // missing, the choice goes on to the land.
  const Value holiday = Config().Get("HolidayMenu");
  if (holiday == "Thanksgiving" && HasResourceInfo("Thanksgiving_BG.jpg")) return "Thanksgiving_BG.jpg";
  if (holiday == "Christmas" && HasResourceInfo("Christmas_BK.jpg")) return "Christmas_BK.jpg";
  const Record& skies = GlobalRecord("LandBackgroundTable");
  // The table counts from 1, so land 0 or one past the last has no entry and gets the default sky.
  if (land < 1 || land > static_cast<int>(skies.Length())) return DefaultSky();
  // StepSky goes on from this index. It is stored even if the land's picture is missing and the
  // default sky is shown instead.
  Globals().Set("MenuScreen_backgroundIndex", land);
  return HasResourceInfo(skies.At(land).String()) ? skies.At(land) : DefaultSky();
}

// The suffix is empty or names a land's own set, and it comes last in each picture's name. With
// "_L35" the play button uses "PlayButton_EN_L35.png" in English and "PlayButton_blank_L35.png" in
// other languages.
void DressSign(const Actor& sign, const std::string& suffix) {
  const Actor play = sign["playQuestButton"], connect = sign["facebookConnectButton"], share = sign["shareButton"];
  for (const Actor& button : {play, connect, share}) button.textColor = "Rillane_SignTextBrownNew";
  SetImage(sign, "Signpost", "sign_post" + suffix + ".png");
  SetImage(sign, "Flags", "Flags" + suffix + ".png");
  if (IsGooglePlay()) SetImage(sign, "awardsButton", "AwardsButton_Google.png");
  else sign["awardsButton"].visible = false;

  // In English the words are part of the pictures.
  const std::string words = (IsGameInEnglish() ? "_EN" : "_blank") + suffix + ".png";
  // Unlike the other two, the play button gets its picture as `enabledImage`, so
  // Refresh_MenuScreen calls its `UpdateAppearance` once all is set.
  play["enabledImage"] = "PlayButton" + words;
  connect.image = "ConnectButton" + words;
  share.image = "ShareButton" + words;
  if (IsGameInEnglish()) {
    logprint("game in EN, " + suffix + "\n");
    sign.image = "Menu_Banner_welcome" + suffix + ".png";
    // Otherwise the words would be drawn a second time over those in the picture.
    for (const Actor& button : {play, connect, share}) button.text = "";
  } else {
    // Only Japanese and Russian have banners of their own: "ja" gives "JA_Menu_Banner_blank.png",
    // while "fr" has no prefix and gives "Menu_Banner_blank.png".
    const std::string prefix = Language() == "ja" ? "JA_" : Language() == "ru" ? "RU_" : "";
    sign.image = prefix + "Menu_Banner_blank" + suffix + ".png";
  }
}

// Sets the mascot's plain look, on which ChooseCostume's properties are laid afterwards. Eyes and
// mouth are switched both ways, so they come back when a refresh finds the suffix empty again.
void DressMascot(const Actor& mascot, const std::string& suffix) {
  mascot.image = "Dedizo_Animate_Menu_BODY" + suffix + ".png";
  for (const char* part : {"eyes", "mouth"}) mascot[part].visible = suffix.empty();
  SetImage(mascot, "rightArm", "Dedizo_Animate_Menu_Right_Arm_Gem-Hold" + suffix + ".png");
  SetImage(mascot, "leftArm", "Dedizo_Animate_Menu_Left_Arm_Pick" + suffix + ".png");
  mascot["leftArm"].zorder = -1;
  for (const char* part : {"mouth", "mouthClosed"}) mascot.FindChild(part)["textureSamplingType"] = "PointFiltering";
}

// Must run after DressSign, whose post, flags and banner it replaces. The buttons keep the
// pictures that DressSign gave them.
void DressSignForChristmas(const Actor& sign) {
  SetImage(sign, "Signpost", "Rillane_Sign_Post_xmas.png");
  SetImage(sign, "Flags", "Rillane_Xmas_Lights_top.png");
  const std::string& language = Language();
  // A language without a banner of its own takes the blank one: "ja" gives
  // "Banner_Xmas_2016_JA.png", "de" gives "Banner_Xmas_2016_blank.png".
  const char* const words = language == "en" ? "EN" : language == "ja" ? "JA" : language == "ru" ? "RU" : "blank";
  sign.image = std::string("Banner_Xmas_2016_") + words + ".png";
}

// A costume is a set of properties for the scene.

Value ForMascot(const Value& properties) { return Table{{"Character_GemHold", properties}}; }

// Most costumes have the face painted on the body, and some the right arm too. Their pictures' names begin alike.
Value PaintedCostume(const std::string& prefix, const char* leftArm, const char* rightArm = nullptr) {
  // The prefix "Dedizo_Pilgrim_" with "Left_Arm.png" gives "Dedizo_Pilgrim_Left_Arm.png". Without
  // a right arm's picture that arm is hidden, because the body already shows it. The eyelids also
  // get an empty script list, as a painted face has nothing to blink.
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

// The face is not painted on here, so eyes and mouth are shown expressly: DressMascot hides them
// when land 35 has its own pictures. The left arm's `zorder` of 2 likewise overrides the -1 set
// there.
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

// Another figure in the mascot's place, who stands still. He is larger, and would be cut off at the screen's edge.
Value Dodo() {
  // The figure and his shadow share this offset, so a change moves both together. He has no
  // scripts himself, but his eyelids still blink.
  const Value offset = Layout({.iphone5 = {12, -35}, .ipad = {0, -35}, .otherwise = {8, -35}});
  return Table{
      {"Character_GemHold", Table{
          {"image", "Rad_Azuvizurev.png"},
          {"alignmentOffset", offset},
          {"extraScale", 0.8},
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

// Puts back the eyelids and mouth that a costume may have changed. Body and arms are not named,
// because DressMascot has just set them.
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
  // The order of the rows decides when several are due: costumes set by the configuration come
  // before those of the lands. With "Santa" chosen on land 25 he wears the Santa costume, and the
  // space suit only if Santa's picture is missing.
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
    // A costume that is due but not downloaded doesn't end the search. Only the one picture named
    // in the row is looked up, not those of the arms.
    if (costume.isDue && HasResourceInfo(costume.picture)) return costume.look;
  }
  return NoCostume();
}

}  // namespace

// The order matters: the plain sign and mascot come first, then the Christmas sign, then the
// costume, each overriding parts of what was set before. Run earlier, the later steps would be
// undone by the plain look.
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

// Steps round in a circle from the index that ChooseSky or an earlier step stored. With 40 skies,
// a step on from 40 gives 41 and so 1, and a step back from 1 gives 0 and so 40. If nothing is
// stored yet it counts from 1, so the first step on shows sky 2.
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

// The arrow buttons in DeveloperControls run these two scripts by name, so a script renamed here
// must be renamed there too.
SCRIPT(AppMenuScreen_Debug_NextBackground, Actor screen) { StepSky(screen, 1); }
SCRIPT(AppMenuScreen_Debug_PreviousBackground, Actor screen) { StepSky(screen, -1); }
