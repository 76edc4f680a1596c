/*
 * Looks up the themes that a land's levels prefer, from a table with one entry for each of 145
 * lands, land 1 first. An entry is a list of theme names with blanks between them, the form that
 * ThemesNamed takes. The number after a row is the land of its first entry: the row marked 4 holds
 * lands 4, 5 and 6. The place alone ties an entry to its land, so an entry put in or taken out
 * midway moves the themes of every land after it. DrawPlan draws goals and companions from these
 * lists for main and side paths.
 */
#include "Tools/Levels/LandThemes.h"

namespace {

// clang-format off
constexpr std::string_view kLandThemes[] = {
    "Colors", "Crates Coverage", "Chests Crates Coverage",  // 1
    "Jails Coverage", "Vines Chests", "Barrels Coverage",  // 4
    "Bombs Coverage", "Ice Coverage", "Vines Coverage Barrels",  // 7
    "Jails Vines Chests", "Lava Bombs Chests", "Vines Barrels Lava",  // 10
    "Stones Jails", "Vines Barrels", "Acorns Stones",  // 13
    "Amber Coverage", "Barrels Fences Chests", "Makers Acorns Stones",  // 16
    "Locks Chests", "Jails Barrels", "Stones Coverage",  // 19
    "Coverage Vines", "Crates Chests", "Ice Stones",  // 22
    "Lasers Stones", "Ice Amber", "Balloons Chests",  // 25
    "Glass Balloons Coverage", "Stones Barrels Chests", "Switches Stones",  // 28
    "Rings Stones", "Switches Rings", "Safes Steel",  // 31
    "Chests Barrels Rings", "Stars Lava", "Gifts Locks Rings",  // 34
    "Boomerangs Barrels Stones", "Butterflies Stones Vines", "Glass Elevators Crates",  // 37
    "Tornadoes Chests Barrels", "Torches Totems", "Lanterns Ice",  // 40
    "Lasers Stars Ice", "Cobwebs Torches Jails", "Dew Vines",  // 43
    "Lava Ice", "Safes Rings Barrels", "Clouds Dew Rings",  // 46
    "FloorBombs Steel Crates", "Balloons Gifts Rings", "Vines Coverage",  // 49
    "Barrels Ice Totems", "Butterflies Fences Steel", "Acorns Barrels",  // 52
    "Stones Lava", "Stars Lasers", "Switches Torches Locks",  // 55
    "Elevators Jails", "Lanterns Lava", "Glass Balloons Bombs",  // 58
    "Rings Torches Totems", "Amber Vines", "Steel Stones Barrels",  // 61
    "Gifts Bombs", "Lasers Stones", "Balloons Gifts",  // 64
    "Safes Steel", "Tornadoes Chests Vines", "Ice Stones",  // 67
    "Torches Totems Lava", "Butterflies Acorns", "Switches Stones Lava",  // 70
    "Safes Steel Jails", "Lanterns Rings", "Gifts Chests",  // 73
    "Ice Barrels Elevators", "Lava Vines Acorns", "Acorns Vines Bombs",  // 76
    "Gifts Glass Stones", "Butterflies Tornadoes Vines", "Portals Ice Stones",  // 79
    "Cobwebs Barrels Bombs", "Torches Totems Vines", "Safes Switches",  // 82
    "Gifts Cobwebs Balloons", "Dew Butterflies Barrels", "Lava Elevators",  // 85
    "Stars Amber Glass", "Lava Barrels", "Ice Rings Clouds",  // 88
    "Switches Steel Stones", "Vines Glass Lasers", "Elevators Bombs Torches",  // 91
    "Stones Barrels Tornadoes", "Balloons Fences Butterflies", "Torches Lasers Safes",  // 94
    "Ice Gifts Bombs", "Acorns Lava Rings", "Vines Stones",  // 97
    "Gifts Lava Ice", "Balloons Chests Clouds", "Barrels Cobwebs Lasers",  // 100
    "Locks Glass Lasers", "Jails Stars Ice", "Safes Chests Bombs",  // 103
    "Vines Torches Butterflies", "Torches Switches", "Switches Lava Totems",  // 106
    "Cobwebs Amber Chests", "Lasers Barrels Ice", "Stars Lava Glass",  // 109
    "Ice Torches", "Butterflies Safes", "Portals Vines Elevators",  // 112
    "Fences Stones Chests", "Balloons Gifts", "Glass Lasers",  // 115
    "Totems Amber Barrels", "Vines Lasers", "Stones Switches",  // 118
    "Barrels Lava Jails", "Gifts Switches", "Stones Gifts",  // 121
    "Butterflies Barrels Steel", "Stars Ice Dew", "Glass Lava Safes",  // 124
    "Makers Crates Switches", "Torches Jails Lanterns", "Lasers Totems Vines",  // 127
    "Gifts Butterflies", "Amber Lava Chests", "Acorns Locks",  // 130
    "Steel Stones", "Glass Lasers Locks", "Dew Lava Vines",  // 133
    "Portals Stones", "Ice Torches Tornadoes", "Cobwebs Ice",  // 136
    "Totems Crates Butterflies", "Glass Safes Switches", "Locks Vines Stones",  // 139
    "Stars Lasers Fences", "Acorns Dew", "Lava Ice Torches",  // 142
    "Stones Vines Gifts",  // 145
};
// clang-format on

}  // namespace

// Takes lands from 1 to 145, with no check: land 5 reads index 4, "Vines Chests", and land 145 the
// last entry, "Stones Vines Gifts". The list may hold themes that the player hasn't met yet;
// ChoicesAt strikes those out for each level. An entry therefore needs at least one theme that is
// known by the land's first level, or DrawThemes may be left with an empty list to draw from. The
// order within an entry carries no weight there, since goals and companions are picked at random.
std::vector<const Theme*> ThemesOfLand(int land) { return ThemesNamed(kLandThemes[land - 1]); }
