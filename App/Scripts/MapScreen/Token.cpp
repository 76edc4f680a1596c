// The player's token: the mascot in the costume of the season or the land, with the player's picture. Friends have only
// their pictures.

#include "App/Scripts/MapScreen/Token.h"

#include <algorithm>

#include "App/Scripts/Look/Glow.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Scaler.h"

// Chooses the token's costume and describes the tokens of the player and of friends. DressToken
// turns a spot into a level, CostumeAt finds the image for that level from the settings and the
// tables, and the result is written to the CharacterMarker inside the token. Settings are read at
// each call, so a token keeps its costume until it is dressed again.
MODULE(MapScreen)

namespace {

// From level to level. A gate counts as the level before it, so a costume is worn up to the gate that ends its land.
struct Stretch {
  // Both ends belong to the stretch.
  int first, last;
  bool Holds(int level) const { return level >= first && level <= last; }
};
constexpr Stretch WholeLands(int first, int last) { return {FirstLevelOfLand(first), LastLevelOfLand(last)}; }

// There the dodo travels in the mascot's place, and has no radio.
constexpr Stretch kDodoLands = WholeLands(51, 64), kDodoInSpace{1321, 1325};

struct Season {
  const char* costume;  // the setting `DedizoCostume`
  const char* assets;   // another setting that brings it
  const char* mascot;
  const char* dodo;
  // Without this, a season's costume hides those of the story.
  bool yieldsToStory = false;
};
// The first matching row wins, so the order matters: with the costume set to Santa and ZIZAAssets
// on, the BreastCancer row is taken.
constexpr Season kSeasons[] = {
    {"Frankenstein", "",           "Character_Explorer_FRANKENSTEIN.png", "Rad_Azuvizurev_Map_Halloween.png"},
    {"Wolfman",      "",           "Character_Explorer_WEREWOLF.png",     "Rad_Azuvizurev_Map_Halloween.png"},
    {"Pilgrim",      "",           "Character_Explorer_PILGRIM.png",      "Rad_Azuvizurev_Map_Thanksgiving.png"},
    {"BreastCancer", "ZIZAAssets", "Dedizo_Map_BreastCancer.png",         "Fox_BreastCancer_Map.png"},
    {"Santa",        "XmasAssets", "Character_Explorer_xmas.png",         "Rad_Azuvizurev_Map_Christmas.png", true},
};

struct StoryCostume {
  Stretch levels;
  const char* image;
};
// Some stretches begin within a land, so the costume changes on the way. The one from 1326 takes
// over right after the dodo's last level in space, 1325.
constexpr StoryCostume kStoryCostumes[] = {
    {WholeLands(25, 25),             "Dedizo_Map_Space.png"},
    {{558, LastLevelOfLand(34)},     "Dedizo_Pirate_Small.png"},
    {WholeLands(43, 43),             "Dedizo_Map_Space.png"},
    {{1326, LastLevelOfLand(65)},    "Dedizo_Map_Space.png"},
    {{2197, LastLevelOfLand(100)},   "Dedizo_Map_Disco@2x.png"},
};

struct Costume {
  const char* image;
  bool isDodo = false;
};

// The order of the checks is the order of precedence: story, if no season is on or the season
// yields; then the dodo's lands; then the season's mascot; then the dodo in space; last the plain
// mascot. In land 25 Santa gives way to the space costume, while Pilgrim stays on.
Costume CostumeAt(int level) {
  const auto season = std::ranges::find_if(kSeasons, [](const Season& row) {
    return Config().Get("DedizoCostume") == row.costume || Config().Get(row.assets);
  });
  const auto story = std::ranges::find_if(kStoryCostumes, [&](const auto& row) { return row.levels.Holds(level); });
  const bool hasSeason = season != std::end(kSeasons), hasStory = story != std::end(kStoryCostumes);
  if (hasStory && (!hasSeason || season->yieldsToStory)) return {story->image};
  // A season doesn't bring the mascot back in these lands; it only changes the dodo's picture.
  if (kDodoLands.Holds(level)) return {hasSeason ? season->dodo : "Rad_Azuvizurev_Map.png", true};
  if (hasSeason) return {season->mascot};
  return kDodoInSpace.Holds(level) ? Costume{"Fox_InSpace_Map.png", true} : Costume{"Character_Explorer.png"};
}

Value Halo(int alpha) {
  return Table{{"alignmentOffset", {24, 14}}, {"size", {110, 110}}, {"alpha", alpha}, {"zorder", 0}};
}

}  // namespace

ProgressSpot Converter<ProgressSpot>::From(const Value& value) {
  // The text must be checked first, since it has no type or index to read. After that, type 1 is a
  // gate and anything else counts as a level.
  if (value == "nospot") return {ProgressSpot::NoSpot};
  return {value["type"] == 1 ? ProgressSpot::Gate : ProgressSpot::Level, value["index"].Integer()};
}

void DressToken(Actor token, ProgressSpot spot) {
  const bool isGate = spot.type == ProgressSpot::Gate;
  // A gate's index is the land behind it, so index - 1 is the land it ends. The gate into land 26
  // gets the costume of the last level of land 25.
  const Costume costume = CostumeAt(isGate ? LastLevelOfLand(spot.index - 1) : spot.index);
  const Actor marker = token["CharacterMarker"];
  marker.image = costume.image;
  marker["Radio"].visible = !costume.isDodo;
  // The number that doesn't apply is set to 0, so none is left over from the spot before.
  marker["levelNumber"] = isGate ? 0 : spot.index;
  marker["landNumberForGate"] = isGate ? spot.index : 0;
}

// The image here is only a start, which DressToken replaces. Scaling from the middle of the lower
// edge keeps the feet in place while the figure is squeezed.
TEMPLATE(CharacterMarker) {
  return Table{
      {"resource", "AppButton"},
      {"image", "Character_Explorer.png"},
      {"maxDimensions", {48, 52}},
      {"scalingPoint", MidBottom},
      {"scripts", {"MapCharacterGroove"}},
      {"Radio", PlacedImage("Boombox.png", BottomLeft, {-6, 2}, Table{{"maxDimensions", {20, 27}}, {"zorder", -1}})},
  };
}

SCRIPT(MapCharacterGroove, Actor marker) {
  for (;;) {
    // Both calls have to wait, or this endless loop would never give up control.
    ScaleTo(marker, Point{1.02, 0.95}, 400, "wait");
    ScaleTo(marker, Point{1, 1}, 400, "wait");
  }
}

// The picture keeps its size of 30 when another image is set, so the frame of 36 goes on leaving 3
// on each side.
TEMPLATE(FriendToken) {
  return Table{
      {"resource", "Actor"},
      {"Picture", PlacedImage("FriendPic_Empty.png", TopLeft, {4, -2}, Table{
          {"size", {30, 30}},
          {"resizeOnSetImage", false},
          {"Frame", PlacedImage("FriendFrame_Regular.png", Center, {}, Table{{"size", {36, 36}}})},
      })},
      {"Name", Placed("AppDialogLabel", Center, Point{19, 38}, Table{
          {"alignTo", TopLeft},
          {"font", FontOfSize("MapButtonFont", 11)},
          {"fgColor", "White"},
          {"shadowColor", "Rillane_DarkBrown"},
          {"widthLimit", 46},
      })},
  };
}

// DressToken and the moves in TokenMove.cpp reach CharacterMarker and PlayerPicture by these
// names. Through DressFor scripts can dress the token too; their record or "nospot" becomes a
// ProgressSpot by way of the Converter above.
TEMPLATE(PlayerToken) {
  return Table{
      {"resource", "Actor"},
      {"layer", 2},
      {"scalingPoint", {26, 36}},
      {"Glow", BrightGlow(0.025, Halo(100))},
      {"Glow2", FaintGlow(0.025, Halo(50))},
      {"CharacterMarker", Placed("CharacterMarker", TopLeft, {3, -14}, Table{{"zorder", 1}})},
      {"PlayerPicture", Placed("RemotePlayerPicture", TopLeft, {-10, -26}, Table{
          {"image", "PlayerPic_Empty.png"},
          {"defaultImage", "PlayerPic_Empty.png"},
          {"size", {30, 30}},
          {"resizeOnSetImage", false},
          {"maxDimensions", {20, 20}},
          {"PlayerFrame", PlacedImage("FriendFrame_Regular.png", Center, {}, Table{{"size", {25, 25}}})},
      })},
      {"DressFor", DressToken},
  };
}
