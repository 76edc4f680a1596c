// The table `DigSpots`: for each land from 3 on the places where something can be buried, as templates of buttons.
// They lie along the sides of the land; the map passes over those that its levels and tunnels cover.

#include <algorithm>

#include "App/Scripts/Levels/Order/LandMap.h"
#include "Host/Actor/Alignment.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Hash.h"
#include "Host/Core/Random.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(DigSpots)

// The art key, a number or a text, names the pictures. The parameters may replace any field.
FUNCTION(Value, DigSpot, Value artKey, Value parameters) {
  const std::string picture = "Land" + ToText(artKey) + "_DigSpot";
  const Value spot = Table{
      {"class", "Button"},
      {"text", ""},
      {"useFrames", false},
      {"desiredImage", picture + ".png"},
      {"emptyImage", picture + "_Open.png"},
      {"fullImage", picture + ".png"},
      {"zorder", 10},
      {"isDigSpot", true},
      {"clickSound", "ShovelDigDirt.ogg"},
  };
  table::insertall(spot, parameters);
  if (Config().Get("Debug_ShowAllDigSpots")) {
    table::insertall(spot, Table{
        {"class", "Draggable"},
        {"clickPointIsAnchorPoint", true},
        {"NumberLabel",
         Table{{"class", "Label"}, {"alignment", Center}, {"text", "1"}, {"fgColor", "Black"}, {"font", "Font"}}},
    });
  }
  return spot;
}

namespace {

constexpr int kFirstLand = 3;

// Some arts have two pictures. A letter for each spot of the land tells which it shows; "." is the plain one.
constexpr struct {
  int land;
  std::string_view letters;
} kVariants[] = {
    {26, ".bb.....bbbb........bbbbb"},
    {27, "abbbbbbaabbabbbabaabaaaaa"},
    {30, "aaaaaaaaaaabbbbbbbbbbbbaaaabbaaaaaaaaaaa"},
    {31, "aaaaaaaabaaaaaabbbaabbbabbbbbbbbbbbbbbbb"},
    {33, "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaabbbbbbbbbb"},
    {34, "bbbbbbbbbbaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa"},
    {35, "abbbbbbaabbbbbbbbbaaabbaabbbbbbaaaaaaaaa"},
    {36, "bbbbbbbaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa"},
    {39, "aaaaabbbbaaabbbaaaaaaaaaaabbaaaaaaaaaaaa"},
    {41, "bbbbbbbbbbbbbbbbbbbbbbbbbbbaaaaaaaaabaaa"},
    {42, "bbbbbbbbbbbbbbbbbbbbbbbabaaaaaaaaaaaaaaa"},
    {47, "aaaaaaaaaaabaabaaaaaaaaaaaaaabbbaaaaabba"},
    {53, "abbbbbbbabbaaaaabbbbbbbaaaababbbaabbaaaa"},
    {56, "abbabaabbbbbbbbbbaaabbbbaabbbbbaaaaaaaaa"},
    {57, "aaaaaaaabbbbbbbbbbaabaaaaaaaaaaaaaaaaaaa"},
    {58, "aaaaabbbbaaabbbaaaaaaaaaaabbaaaaaaaaaaaa"},
    {59, "bbbbbbbbbbbbbbbbbbbbbbbabaaaaaaaaaaaaaaa"},
    {61, "aaababaaabaaaaaaaaaaaaaabbbbbbbbbbbbabbb"},
    {63, "bbbbbbbbbbaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa"},
    {66, "aaaaaaaaaaaaaaaaaaaaaaaababaaaaaabbbaaaa"},
    {67, "aabaaaaaaabbaabaaaaaaaaaaaaaaabbaaaaabbb"},
    {70, "bbbbbbbbbbbbbbbbbbbbbbbbbbbaaaaaaabbbaba"},
    {73, "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaabbbbbbbbbb"},
};

// Spots that were placed by hand.
constexpr struct {
  int land, spot;
  Point place;
} kPlaces[] = {
    {3, 1, {316, 104}},    {3, 25, {40, 1254}},   {31, 40, {156, 2562}}, {42, 39, {-13, 2420}},
    {48, 1, {204, 115}},   {59, 39, {-13, 2420}}, {70, 31, {332, 1825}}, {79, 1, {144, 2436}},
    {79, 40, {58, 69}},    {92, 37, {127, 2200}}, {92, 38, {146, 1995}}, {92, 39, {287, 2483}},
};

// The spots of land 48 name a level near them: that of the first row that reaches their number.
constexpr struct {
  int lastSpot, level;
} kColorLevels[] = {{6, 921}, {10, 917}, {14, 914}, {19, 911}, {23, 908}, {27, 906}, {30, 904}, {36, 901}, {40, 898}};

// The lands from 101 on repeat the one of 51 to 100 that has their art.
int ModelOf(int land) {
  if (land <= 100) return land;
  int model = 51;
  while (ArtOfLand(model) != ArtOfLand(land)) ++model;
  return model;
}

std::string ArtKey(int land, int spot) {
  const int art = land == 95 ? 3 : land == 99 ? 14 : ArtOfLand(land);  // the arts 1 and 2 have no dig spots
  for (const auto& row : kVariants) {
    if (row.land == land && row.letters[spot - 1] != '.') return std::to_string(art) + row.letters[spot - 1];
  }
  return art == 48 ? "48b" : std::to_string(art);
}

int SpotsInLand(int land) { return land <= 27 ? 25 : 40; }

// Every third at the left, where the token needs more room.
Point PlaceOf(int land, int spot) {
  for (const auto& row : kPlaces) {
    if (row.land == land && row.spot == spot) return row.place;
  }
  const bool countsUpwards = (land >= 79 && land <= 84) || land == 87 || land == 88;
  const int fromTop = countsUpwards ? SpotsInLand(land) - spot : spot - 1;
  Random random(HashOf("DigSpot" + std::to_string(land) + "." + std::to_string(spot)));
  const int x = spot % 3 == 0 ? 27 + random.Below(6) : 240 + random.Below(20);
  const int y = 90 + fromTop * (land <= 27 ? 56 : 60) + random.Below(20);
  return {static_cast<double>(x), static_cast<double>(y)};
}

Value SpotsOf(int land) {
  const Value spots = new Record;
  for (int spot = 1; spot <= SpotsInLand(land); ++spot) {
    const Value parameters = Table{{"position", PlaceOf(land, spot)}};
    if (land == 48) {
      const auto band = std::ranges::find_if(kColorLevels, [&](const auto& row) { return spot <= row.lastSpot; });
      parameters.Set("colorLevel", band->level);
    }
    spots.AsRecord().Append(DigSpot(ArtKey(land, spot), parameters));
  }
  return spots;
}

// For trying pictures out. No land leads to it.
Value TestColumn() {
  const Value spots = new Record;
  for (int y = 140; y <= 1340; y += 50) spots.AsRecord().Append(DigSpot(-1, Table{{"position", {145, y}}}));
  return spots;
}

}  // namespace

ON_LOAD {
  Record& lands = GlobalRecord("DigSpots");
  for (int land = kFirstLand; land <= kMostLands; ++land) {
    lands.Set("Land" + std::to_string(land), Record::MadeLater([land] { return SpotsOf(ModelOf(land)); }).get());
  }
  lands.Set("LandX", Record::MadeLater(TestColumn).get());
}
