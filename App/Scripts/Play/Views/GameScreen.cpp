// The play screen, and what other screens take from it: the pictures of the lands.

#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Views/Views.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(GameScreen)

namespace {

std::string OwnBackground(int land) {
  switch (land) {
    case 1: return "Bkg_sky.jpg";
    case 2: return "Rillane_Lake.jpg";
    case 3: return "Purple_Mountain.jpg";
    case 4: return "Land4_Sapphire_MENU.jpg";
    case 5: return "Land5_Jungle_Menu.jpg";
    case 6: return "Aztec_Lost_City.jpg";
    case 7: return "Volcano.jpg";
    case 8: return "Diamond_Glacier.jpg";
    case 9: return "LAND_9_Beach_Menu.jpg";
    case 10: return "Land10_Hidden_Temple_Menu.jpg";
    case 15: return "LAND15_Menu.jpg";
    default: return "Land" + std::to_string(land) + "_Menu.jpg";
  }
}

}  // namespace

ON_LOAD {
  Record& backgrounds = GlobalRecord("LandBackgroundTable");
  for (int land = 1; land <= kPlannedLands; ++land) {
    const bool isLaterArt12 = land > 50 && ArtOfLand(land) == 12;  // those show the picture of land 52
    backgrounds.Append(OwnBackground(isLaterArt12 ? 52 : ArtOfLand(land)));
  }
}

// The screen's templates. Its class is the controller, in Host/Play.

TEMPLATE(GameScreen) {
  const Value screen = Table{
      {"class", "GameScreen"},
      {"deviceOrientation", "Portrait"},
      {"screenShouldPromptForPlayerChoice", true},
      {"loadingLayer", Table{{"resource", "LoadingLayer"}}},
  };
  if (IsIPhoneX()) screen.Set("notch", Table{{"resource", "IPhoneXOverlay"}});
  return screen;
}

// What the glass of that phone hides.
TEMPLATE(IPhoneXOverlay) { return PlacedImage("iPhoneX_MaskSmall.png", MidTop, {}, Table{{"layer", 1000}}); }

TEMPLATE(PlayerSwitchScreen) {
  return Table{{"loadingLayer", Table{{"resource", "LoadingLayer"}, {"visible", true}}}};
}

namespace {

constexpr Point kArtSize = {384, 568};

// The frame is as large as the land's picture, and lies so that its boxes are under the slots.
Value Reels(int boxes, const char* ending, Point first, double step) {
  constexpr double kBoxMiddle = 492;
  const double offset = SlotsTop() + kSlotRowHeight / 2 - (ScreenSize().y - kArtSize.y) / 2 - kBoxMiddle;
  const Value reels = Placed("Actor", Center, Point{0, offset}, Table{{"size", kArtSize}, {"zorder", 1}});
  for (int box = 1; box <= boxes; ++box) {
    reels.Set("Box" + std::to_string(box), Table{
        {"resource", "Actor"},
        {"image", Format("GameBoard_box%d_plain%s.png", {box, ending})},
        {"position", first + Point{step * (box - 1), 0}},
        {"zorder", 1 + box % 2},
    });
  }
  return reels;
}

// It grows with a screen that is higher than its picture. The frame's particles fly in front of the pieces.
Value Background(const char* reels) {
  const double boardMiddle = BoardTop() + (kBoardSize.y - ScreenSize().y) / 2;
  return PlacedImage(OwnBackground(1), Center, {}, Table{
      {"size", kArtSize * std::max(1.0, ScreenSize().y / kArtSize.y)},
      {"resizeOnSetImage", false},
      {"zorder", -2},
      {"ReelBackground", Table{{"resource", reels}}},
      {"BoardFrame", Placed("Actor", Center, Point{0, boardMiddle}, Table{
          {"size", kBoardSize + Point{8, 8}},
          {"hgeParticleLayer", Table{{"class", "hgeParticleLayer"}, {"alignment", MidTop}, {"layer", 6}}},
      })},
  });
}

void DefineScreens(const std::string& name, const Value& image) {
  for (const std::string size : {"", "_large"}) {
    DefineRow("GameScreen_" + name + size, Table{
        {"resource", "GameScreen"},
        {"cutsceneImageName", image},
        {"backgroundImage", Table{{"resource", "BackgroundImage" + size}, {"image", image}}},
    });
  }
}

// Events and holidays are played in front of a land that suits them.
constexpr struct {
  const char* name;
  int land;
} kOtherScreens[] = {
    {"KOM", 3},            {"LabLevel", 25},      {"TreasureCaveLevel", 10}, {"AstroDay", 25},
    {"Chaos", 7},          {"Christmas", 8},      {"CleanYourRoomDay", 2},   {"CollectRocksDay", 4},
    {"Halloween", 10},     {"Hanukkah", 8},       {"July4", 9},              {"LighthouseDay", 9},
    {"MardiGras", 6},      {"MothersDay", 2},     {"NewYear", 8},            {"OldRock", 6},
    {"PirateDay", 9},      {"RedPlanetDay", 25},  {"SkyscraperDay", 1},      {"Summer", 9},
    {"WorldBookDay", 5},   {"BalloonsAroundTheWorldDay", 1},
};

}  // namespace

TEMPLATE(ReelBackground) { return Reels(6, "", {40, 464}, 50); }
TEMPLATE(ReelBackground_large) { return Reels(7, "_large", {40.5, 465}, kBoardSize.x / 7); }
TEMPLATE(BackgroundImage) { return Background("ReelBackground"); }
TEMPLATE(BackgroundImage_large) { return Background("ReelBackground_large"); }

ON_LOAD {
  const Record& backgrounds = GlobalRecord("LandBackgroundTable");
  for (size_t land = 1; land <= backgrounds.Length(); ++land) {
    DefineScreens("Land" + std::to_string(land), backgrounds.At(land));
  }
  for (const auto& [name, land] : kOtherScreens) DefineScreens(name, backgrounds.At(land));
}

SCRIPT(Preshow_GameScreen, Actor screen) { screen.FindChild("loadingLayer").visible = false; }

SCRIPT(ExitToReturnScreen, Actor screen, std::string destination) {
  screen.FindChild("loadingLayer").visible = true;
  screen.FindChild("ReelBackground").visible = false;
  for (int tick = 0; tick < 2; ++tick) ScriptBreak();  // so that it is seen
  SwitchToScreen(destination);
}

// The old player's level is gone before the new one comes. This script ends with its screen, but not within its last
// step.
SCRIPT(ExitToReturnScreenViaPlayerSwitch, Actor screen, std::string destination) {
  Script_ExitToReturnScreen(screen, "PlayerSwitchScreen");
  SwitchPlayers();
  SwitchToScreen(destination);
}
