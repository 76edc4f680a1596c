// The discoveries as the table `Buildings`, one for each land from 2 on, and the four lookups that tell which piece a
// level's star wins. All pictures of discoveries have one size, so their parts stand alike in every land.

#include "App/Scripts/Levels/Order/LandMap.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"
#include "Host/Actor/Angle.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Hash.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"

MODULE(Buildings)

namespace {

constexpr double kLeftSide = 8, kRightSide = 212;

// From the top left corner of their land. The others stand at one side, at a height that is drawn once for all.
constexpr struct {
  int land;
  Point place;
} kPlaces[] = {
    {2, {30, 1050}},  {61, {kLeftSide, 0}}, {70, {27, 343}},   {74, {255, 905}}, {82, {kRightSide, 2050}},
    {100, {255, 283}}, {102, {270, 1200}},  {104, {0, 780}},   {106, {0, 780}},  {110, {60, 560}},
    {111, {60, 560}}, {134, {-80, 1400}},   {139, {27, 343}},  {144, {36, 1030}},
};

// Where piece 1, 2 and 3 stand, from the middle of their discovery: on the map, and in a dialog.
constexpr struct {
  Point onMap, inDialog;
  double degreesInDialog;
} kPiecePlaces[] = {
    {{-32, -44}, {-88, -22}, -20},
    {{32, -44}, {88, -22}, 20},
    {{0, -72}, {84, 36}, 30},
};
constexpr Point kPieceSize{44, 44};

Point PlaceInLand(int land) {
  for (const auto& row : kPlaces) {
    if (row.land == land) return row.place;
  }
  Random random(HashOf("Discovery" + std::to_string(land)));
  const double x = random.Below(2) == 0 ? kLeftSide : kRightSide;
  return {x, 300 + 10.0 * random.Below(6 * LevelsInLand(land))};
}

Value PieceEntry(const std::string& discovery, int number, const std::string& level) {
  const std::string picture = discovery + "_Piece" + std::to_string(number) + ".png";
  const auto& places = kPiecePlaces[number - 1];
  return List{
      level,
      1,  // the star that wins it
      Table{{"image", picture}},
      Table{
          {"resource", "DiscoveryPiece_Map"},
          {"alignmentOffset", places.onMap},
          {"alignmentHelper", Table{
              {"class", "Actor"},
              {"size", kPieceSize},
              {"workerImage", Table{
                  {"class", "Actor"},
                  {"desiredImage", picture},
                  {"position", {0, -3}},
                  {"extraScale", 0.75},
              }},
          }},
      },
      Table{
          {"alignmentOffset", places.inDialog},
          {"extraScale", 1},
          {"rotationAngle", Degrees(places.degreesInDialog)},
      },
  };
}

Value MakeBuilding(int land) {
  const std::string name = "Land" + std::to_string(land) + "_Discovery_1";
  const std::string built = name + ".png", locked = name + "_locked.png";
  const Value workers = new Record;
  int number = 0;
  for (const std::string& level : PieceLevelsOfLand(land)) workers.AsRecord().Append(PieceEntry(name, ++number, level));
  const auto at = [](const char* kind, Point offset) -> Value {
    return Table{{"class", kind}, {"alignmentOffset", offset}};
  };
  return Table{
      {"name", name},
      {"buildingType", "Discovery"},
      {"basicProperties", Table{
          {"position", PlaceInLand(land)},
          {"progressBar", at("Actor", {0, 10})},
          {"collectReminder", at("Button", {0, -25})},
          {"discoverIcon", at("Actor", {0, 0})},
          {"emptySign", at("Actor", {0, 0})},
          {"upgradeIcon", at("Button", {38, -36})},
      }},
      {"unfinishedProperties", Table{{"desiredImage", locked}}},
      {"finishedProperties", Table{{"desiredImage", built}}},
      {"dialogProperties", Table{{"image", built}, {"extraScale", 1.2}}},
      {"dialogProperties_unfinished", Table{{"image", locked}}},
      {"dialogProperties_locked", Table{{"alignmentOffset", {0, 140}}}},
      {"landNumber", land},
      {"workers", workers},
  };
}

// By level name and star: that value of the piece's entry, or without one the name of its discovery.
Value Lookup(const Value& buildings, std::optional<int> valueOfPiece) {
  const Value lookup = new Record;
  for (const Value& building : buildings.AsRecord().List()) {
    for (const Value& piece : building["workers"].AsRecord().List()) {
      lookup.Set(piece[1], Table{{piece[2].Integer(), valueOfPiece ? piece[*valueOfPiece] : building["name"]}});
    }
  }
  return lookup;
}

}  // namespace

ON_LOAD {
  const Value buildings = new Record;
  for (int land = 2, lands = FindGlobal("TotalLands").Integer(); land <= lands; ++land) {
    buildings.AsRecord().Append(Record::MadeLater([land] { return MakeBuilding(land); }).get());
  }
  SetGlobal("Buildings", buildings);

  const std::pair<const char*, std::optional<int>> lookups[] = {
      {"WorkerPropertiesByLevelAndStar", 3},
      {"WorkerPositionPropertiesByLevelAndStar", 4},
      {"WorkerLockedPropertiesByLevelAndStar", 5},
      {"BuildingNameByLevelAndStar", std::nullopt},
  };
  for (const auto& [name, value] : lookups) {
    SetGlobal(name, Record::MadeLater([buildings, value = value] { return Lookup(buildings, value); }).get());
  }
}
