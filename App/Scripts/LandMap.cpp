/*
 * Fills the global record `Lands` from a fixed list of names at load, and answers two questions
 * about a land by its number. The number is nothing but the place in the list: names are appended
 * in order, and `GetLand` looks them up by that place. Lookups therefore count on the loading step
 * having run first.
 */
#include "App/Scripts/LandMap.h"

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Module.h"

MODULE(LandMap)

namespace {

// clang-format off
constexpr const char* kLandNames[] = {
    "Rolling Hills",      "Otter Lake",         "Amaranth Forest",    "Sapphire Cave",
    "Lemur Jungle",       "Jaguar Temple",      "Red Canyon",         "Snow Fox Valley",
    "Monkey Beach",       "Hidden Temple",      "Bamboo Slopes",      "High Pass",
    "Marble Ruins",       "The Labyrinth",      "Desert Oasis",       "Autumn Wood",
    "Wide Savanna",       "Lion's Court",       "Canal Town",         "Dusty Gulch",
    "The Great Wall",     "Wolf Woods",         "Mouse Garden",       "Polar Night",
    "Outer Space",        "Tar Pit Valley",     "Griffin Sky",        "Penguin Resort",
    "Gold Mine",          "Fox Dungeon",        "Ring of Stones",     "Switch Works",
    "Gem Bank",           "Parrot Island",      "Owl Observatory",    "Seaside Fair",
    "The Outback",        "Hummingbird Falls",  "Big City",           "Tornado Plains",
    "Torchlit Ruins",     "Lantern Mountain",   "Space Station",      "Haunted House",
    "Rain Forest",        "Diamond Peak",       "Golden Vault",       "Dark Pastures",
    "Building Site",      "Disco Hall",         "Heart of the Jungle", "Snowy Summit",
    "Butterfly Sky",      "Coconut Cove",       "Volcano Stage",      "Starstone Sky",
    "Old Dungeon",        "Tower Jail",         "Lantern River",      "Glass Lagoon",
    "Ring Pyramid",       "Maple Grove",        "Fortune Canyon",     "Rainbow Keep",
    "The Moon",           "Magic Arcade",       "Safe House",         "Windy Hills",
    "Ice Station",        "Volcano Dig",        "Bamboo Grove",       "Lava Outback",
    "Vault Stadium",      "Lantern Festival",   "Whimsy Meadow",      "Glacier Railway",
    "Treasure Shore",     "Singing Forest",     "Ancient Passage",    "Butterfly Gale",
    "Red Planet",         "Web Mine",           "Overgrown Maze",     "Castle Games",
    "Gift Workshop",      "Misty Waterfall",    "Crystal Cavern",     "Star Temple",
    "River of Fire",      "Frozen Clockwork",   "Steel Works",        "Tea Garden",
    "Elevator Hotel",     "Storm Towers",       "Holiday Skies",      "Serpent Temple",
    "Winter Dig",         "Hot Springs",        "Memory Lane",        "Party Castle",
    "Cloud Fair",         "Barrel Cellar",      "Laser Vault",        "Snow Beast Pass",
    "City Rooftops",      "Vine Thicket",       "Cabbie Con",         "Alchemist's Tomb",
    "Amber Marsh",        "Laser Arena",        "Nebula Coast",       "Snow Fort",
    "Butterfly House",    "Portal Halls",       "Cannon Coast",       "Balloon Ballroom",
    "Rocket Base",        "Puzzle Cliffs",      "Pristine Jungle",    "Gadget Lab",
    "Hero City",          "Pixel Land",         "Deep Mine",          "Hedge Maze",
    "Frozen Stars",       "Glass Castle",       "Maker Factory",      "Lantern Shrine",
    "Hiding Woods",       "Gift Attic",         "Amber Trail",        "Acorn Theater",
    "Steel Quarry",       "Glass Laboratory",   "Unknown River",      "Portal Caves",
    "Snowstorm Ridge",    "Haunted Manor",      "Rune Temple",        "Hero Towers",
    "Tea Party",          "Star Canyon",        "Coconut Falls",      "Storm Volcano",
    "Buried Pyramid",
};
// clang-format on

}  // namespace

// The order of the names is data. A name put in the middle would move all later lands up by one
// number, and whatever refers to them by number would then get another land; new lands go at the
// end. The loop also counts on `Lands` holding nothing yet, as earlier entries would shift the
// numbers too.
ON_LOAD {
  Record& lands = GlobalRecord("Lands");
  for (const char* name : kLandNames) {
    // Lands differ in their name alone; both images are the same file for all of them.
    lands.Append(Table{{"landName", name}, {"slotImage", "slot_6.png"}, {"cellImage", "slot_6.png"}});
  }
}

// A caller gets a real record or an exception, and so needs no check for an empty result. A number
// past the end, say 9999, ends in "Lands.GetLand: there is no land 9999".
FUNCTION_OF(Lands, Value, GetLand, int land) {
  const Value record = GlobalRecord("Lands").Get(land);
  if (!record) throw Error("Lands.GetLand: there is no land " + std::to_string(land));
  return record;
}

// The number goes straight on without a look into `Lands`, so the error of `GetLand` does not
// guard this call.
FUNCTION_OF(Lands, int, GetFirstLevelNumberForLandNumber, int land) { return FirstLevelOfLand(land); }
