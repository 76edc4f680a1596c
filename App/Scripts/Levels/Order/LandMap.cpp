/*
 * Builds the per-land lookup data at load and answers script queries about it. Two load blocks
 * fill separate global records: one maps land numbers to art numbers through ArtOfLand, the other
 * stores a table per name in the list. GetLand later reads the second record, so it finds nothing
 * until that block has run. Land numbers start at 1 throughout, while the arrays behind them start
 * at 0.
 */
#include "App/Scripts/Levels/Order/LandMap.h"

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

MODULE(LandMap)

namespace {

// Position decides the land number, so inserting or removing a name in the middle renumbers each
// land after it. The trailing number on a row is the land of its first name: "Jaguar Temple" is
// land 6.
constexpr const char* kLandNames[] = {
    "Rolling Hills", "Otter Lake", "Amaranth Forest", "Sapphire Cave", "Lemur Jungle",  // 1
    "Jaguar Temple", "Red Canyon", "Snow Fox Valley", "Monkey Beach", "Hidden Temple",  // 6
    "Bamboo Slopes", "High Pass", "Marble Ruins", "The Labyrinth", "Desert Oasis",  // 11
    "Autumn Wood", "Wide Savanna", "Lion's Court", "Canal Town", "Dusty Gulch",  // 16
    "The Great Wall", "Wolf Woods", "Mouse Garden", "Polar Night", "Outer Space",  // 21
    "Tar Pit Valley", "Griffin Sky", "Penguin Resort", "Gold Mine", "Fox Dungeon",  // 26
    "Ring of Stones", "Switch Works", "Gem Bank", "Parrot Island", "Owl Observatory",  // 31
    "Seaside Fair", "The Outback", "Hummingbird Falls", "Big City", "Tornado Plains",  // 36
    "Torchlit Ruins", "Lantern Mountain", "Space Station", "Haunted House", "Rain Forest",  // 41
    "Diamond Peak", "Golden Vault", "Dark Pastures", "Building Site", "Disco Hall",  // 46
    "Heart of the Jungle", "Snowy Summit", "Butterfly Sky", "Coconut Cove", "Volcano Stage",  // 51
    "Starstone Sky", "Old Dungeon", "Tower Jail", "Lantern River", "Glass Lagoon",  // 56
    "Ring Pyramid", "Maple Grove", "Fortune Canyon", "Rainbow Keep", "The Moon",  // 61
    "Magic Arcade", "Safe House", "Windy Hills", "Ice Station", "Volcano Dig",  // 66
    "Bamboo Grove", "Lava Outback", "Vault Stadium", "Lantern Festival", "Whimsy Meadow",  // 71
    "Glacier Railway", "Treasure Shore", "Singing Forest", "Ancient Passage", "Butterfly Gale",  // 76
    "Red Planet", "Web Mine", "Overgrown Maze", "Castle Games", "Gift Workshop",  // 81
    "Misty Waterfall", "Crystal Cavern", "Star Temple", "River of Fire", "Frozen Clockwork",  // 86
    "Steel Works", "Tea Garden", "Elevator Hotel", "Storm Towers", "Holiday Skies",  // 91
    "Serpent Temple", "Winter Dig", "Hot Springs", "Memory Lane", "Party Castle",  // 96
    "Cloud Fair", "Barrel Cellar", "Laser Vault", "Snow Beast Pass", "City Rooftops",  // 101
    "Vine Thicket", "Cabbie Con", "Alchemist's Tomb", "Amber Marsh", "Laser Arena",  // 106
    "Nebula Coast", "Snow Fort", "Butterfly House", "Portal Halls", "Cannon Coast",  // 111
    "Balloon Ballroom", "Rocket Base", "Puzzle Cliffs", "Pristine Jungle", "Gadget Lab",  // 116
    "Hero City", "Pixel Land", "Deep Mine", "Hedge Maze", "Frozen Stars",  // 121
    "Glass Castle", "Maker Factory", "Lantern Shrine", "Hiding Woods", "Gift Attic",  // 126
    "Amber Trail", "Acorn Theater", "Steel Quarry", "Glass Laboratory", "Unknown River",  // 131
    "Portal Caves", "Snowstorm Ridge", "Haunted Manor", "Rune Temple", "Hero Towers",  // 136
    "Tea Party", "Star Canyon", "Coconut Falls", "Storm Volcano", "Buried Pyramid",  // 141
};

// Lands 51 to 100 use each art from 1 to 50 once, in shuffled order, and lands 101 to 150 do so
// again in another order. Keep both halves complete when swapping entries, or one art repeats
// while another drops out.
constexpr int kArtsFrom51[] = {
    5,  12, 27, 28, 3,  35, 30, 39, 42, 19, 31, 16, 34, 48, 43, 36, 47, 40, 24, 41,  // 51 to 70
    11, 37, 33, 21, 32, 8,  9,  22, 13, 45, 25, 29, 14, 18, 44, 38, 4,  6,  7,  26,  // 71 to 90
    20, 23, 49, 17, 2,  10, 46, 15, 1,  50, 27, 3,  30, 12, 39, 5,  47, 31, 16, 28,  // 91 to 110
    35, 8,  19, 48, 34, 40, 43, 37, 9,  32, 11, 36, 29, 14, 24, 18, 33, 42, 22, 21,  // 111 to 130
    7,  17, 13, 25, 38, 4,  26, 44, 41, 49, 23, 20, 15, 46, 6,  10, 45, 2,  1,  50,  // 131 to 150
};

}  // namespace

// The first 50 lands use their own number as art; later ones index the table from zero. Land 53
// reads entry 2 and gets art 27, as does land 101 through entry 50.
int ArtOfLand(int land) {
  // This check also guards the array read below, so the table must have an entry for each land
  // from 51 up to kPlannedLands.
  if (land < 1 || land > kPlannedLands) throw Error("ArtOfLand: there is no land " + std::to_string(land));
  return land <= 50 ? land : kArtsFrom51[land - 51];
}

ON_LOAD {
  for (int land = 1; land <= kPlannedLands; ++land) GlobalRecord("JumpGateLandImages").Set(land, ArtOfLand(land));
}

ON_LOAD {
  Record& lands = GlobalRecord("Lands");
  int land = 0;
  for (const char* name : kLandNames) {
    // The increment comes before the use, so the first name is stored under 1.
    lands.Set(++land, Table{{"landName", name}, {"slotImage", ""}, {"cellImage", "slot_6.png"}});
  }
}

// The limit here is what the record holds, not kPlannedLands: a number without a stored entry
// throws instead of handing an empty value to the caller.
FUNCTION_OF(Lands, Value, GetLand, int land) {
  const Value record = GlobalRecord("Lands").Get(land);
  if (!record) throw Error("Lands.GetLand: there is no land " + std::to_string(land));
  return record;
}

// No range check happens here; the number goes straight to FirstLevelOfLand.
FUNCTION_OF(Lands, int, GetFirstLevelNumberForLandNumber, int land) { return FirstLevelOfLand(land); }
