/*
 * Turns a spot into a level definition from its name, kind, land and number. ProgressOf places the
 * spot between easy and hard, PlanFor picks a goal and other themes from the two tables, and
 * HeadOf settles board, colours, spins and star scores. The callback given to AddLevel then lays
 * the pieces and sets goal, title and scenes. One random sequence, seeded with the definition's
 * name, runs through planning, head and building in that order, so a draw that is added, dropped
 * or moved changes what later draws give in existing levels.
 */
#include "App/Scripts/Levels/GeneratedLevels.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <sstream>
#include <unordered_map>

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "App/Scripts/Levels/Levels.h"
#include "App/Scripts/Levels/Order/LandMap.h"
#include "Host/Core/Error.h"
#include "Host/Core/Random.h"

namespace {

using Cells = std::vector<std::pair<int, int>>;

// The state passed from step to step: PlanFor seeds it, HeadOf adds the rows, and the functions
// that lay pieces draw from it. A copy also copies the position in the random sequence, which
// Build relies on.
struct Draft {
  Random random;
  // Zero until HeadOf has chosen the board, then 7 or 8. LayPortal needs it.
  int rows;      // of the board
  int strength;  // 0 to 2: how much the obstacles bear
  // Written by FreeCells and LayTotems. Pieces that are put on patterns are not recorded.
  Cells taken;   // by pieces that were put on single cells

  // Both ends are included: From(4, 5) gives 4 or 5.
  int From(int low, int high) { return low + random.Below(high - low + 1); }
};

// What a level asks for: that nothing of the kind remains, or so many, and more in later lands.
struct Goal {
  // Null for a theme that can't be the goal of a level; PlanFor passes over it when it chooses
  // one.
  const char* what = nullptr;
  int count = 0;
  // Counts once for each step of strength: 10 and 5 ask for 10, 15 or 20 lasers.
  int more = 0;
};

// Some things never leave the board, or come back at once. They stand in the way of what must fall
// or rise, and of what must be played on.
enum Room { Indifferent, TakesRoom, NeedsRoom };

// Something that a level can be about. Without a goal it only stands in the way, or helps.
struct Theme {
  // Also the key used in kLandThemes and, after an underscore, the name of the pattern for the
  // piece. A renamed theme has to be renamed there as well, or ThemeNamed throws.
  const char* name;
  const char* words = "";  // that speak of it in a level's name, or whole names
  // Announced whenever the theme is laid, as the goal or beside it.
  const char* feature = nullptr;
  Goal goal;
  Room room = Indifferent;
  // Counts only when the theme is the goal.
  int spins = 0;                                      // more or less than usual
  PieceData (*piece)(int strength) = nullptr;         // laid on a pattern of the theme's name
  void (*lay)(Level& level, Draft& draft) = nullptr;  // instead, where that takes more
};

// Draws columns 0 to 5 and rows 1 to 5, and draws again when a cell is taken; row 0 is never
// chosen. Each cell is recorded at once, so the cells of one call differ too. Only 30 cells can
// come up, and the loop doesn't end if fewer than count of them are free, so callers have to ask
// for few.
Cells FreeCells(Draft& draft, int count) {
  Cells cells;
  while (int(cells.size()) < count) {
    const std::pair cell{draft.From(0, 5), draft.From(1, 5)};
    if (std::ranges::count(draft.taken, cell)) continue;
    cells.push_back(cell);
    draft.taken.push_back(cell);
  }
  return cells;
}

// They spread in every other move.
void LayVines(Level& level, Draft&) {
  level.Put("_Vines", Vines());
  level.SpreadSpeed("Vines", {0, 1});
}

// Two torches, or three at strength 2, as the division drops the half. Each has a numbered mix of
// its own, Torch1, Torch2 and so on, and starts at a random stage from 1 to 3.
void LayTorches(Level& level, Draft& draft) {
  int torch = 0;
  for (const auto& [x, y] : FreeCells(draft, 2 + draft.strength / 2)) {
    const std::string mix = "Torch" + std::to_string(++torch);
    level.TotemMixes("Torch", 4, mix, 1);
    level.Put({x, y}, mix + "_stage" + std::to_string(draft.From(1, 3)));
  }
  // After the loop the counter is the number of torches laid, so this has to come last.
  level.TotemDriver(1, torch);
}

// Short pipes that lie across, one below the other.
void LayTotems(Level& level, Draft& draft) {
  // One group more than the strength, the same number that the theme's goal of 1 and 1 more
  // arrives at. Change both together.
  for (int group = 0; group <= draft.strength; ++group) {
    // Starting at column 3 at the latest keeps the third part within column 5. The groups lie in
    // rows 1, 3 and 5, with a free row between them.
    const int x = draft.From(0, 3), y = 1 + 2 * group;
    // Recorded without asking whether the cells are free. Beside another goal, totems are laid
    // first. As the goal they are laid last, but then PlanFor has dropped torches, safes and
    // switches, which are the users of FreeCells, because all of these take room.
    draft.taken.insert(draft.taken.end(), {{x, y}, {x + 1, y}, {x + 2, y}});
    level.Totems(
        {{{x, y}, "End", 3, draft.From(1, 2)}, {{x + 1, y}, "Line", 1, 2}, {{x + 2, y}, "End", 1, draft.From(2, 4)}});
  }
}

void LayStars(Level& level, Draft& draft) {
  // Two colours, or three at strength 2. Each has its own link and its own pattern.
  for (int color = 1; color <= 2 + draft.strength / 2; ++color) {
    const std::string name = ColorName(color);
    level.Starstones(name + "Link", color, "_" + name + "Stars");
  }
}

void LaySafes(Level& level, Draft& draft) {
  level.Mix("Prize").Add(SuperWild());
  level.RandomSafe("Safe", {{1, 2, 3, 4}, {1, 2, 3, 4}}, "Prize");
  // Two to four safes, exactly as many as the theme's goal asks for with 2 and 1 more. With fewer
  // safes here, the goal would ask for more than were laid.
  for (const auto& [x, y] : FreeCells(draft, 2 + draft.strength)) {
    level.Put({x, y}, "Safe_Step0");
  }
}

void LayLasers(Level& level, Draft&) {
  level.Mix("Lasers").Each({1, 2, 3, 4}, Laser(Specials::VerticalSplash, "Lasers"));
  level.Put("_Lasers", "Lasers");
}

// The switch names the mix that it is part of, as the lasers do. Three to five are laid while the
// goal asks for 12 to 28, so the same places have to count repeatedly.
void LaySwitches(Level& level, Draft& draft) {
  level.Mix("Switches").Add(Switch("Switch1_Toggle", "Switches"));
  for (const auto& [x, y] : FreeCells(draft, 3 + draft.strength)) level.Put({x, y}, "Switches");
}

void LayGifts(Level& level, Draft&) {
  // HeadOf allows four or five colours, so colours 1 to 4 are in use on either kind of board.
  level.Mix("Gifts").Each({1, 2, 3, 4}, PieceData().Specials(Specials::AreaSplash));
  level.Put("_Gifts", LockedGift("Gifts"));
}

void LayCobwebs(Level& level, Draft&) {
  level.Put("_Cobwebs", Coverage());
  level.Cobwebs();
}

// Bursts that fed the end game would keep it going for millions of points.
void LayMakers(Level& level, Draft&) {
  level.Mix("Bursts").Each({1, 2, 3, 4}, PieceData().Specials(Specials::HorizontalSplash));
  level.EndGame().Mix("Bursts").Each({1, 2, 3, 4}, PieceData());
  level.Put("_Makers", Maker("Bursts"));
}

// What reaches the bottom of one column comes out at the top of another.
void LayPortal(Level& level, Draft& draft) {
  // The entrance is in columns 0 to 2 and the exit three further on, in 3 to 5, so the two never
  // share a column.
  const double x = draft.From(0, 2);
  level.Portal({x, draft.rows - 1.0}, {x + 3, 0}, "Blue");
}

void LayBoomerangs(Level& level, Draft&) {
  level.AddToReelPieceMix().Add(PieceData().Name("Boomerang").MatchFlags(0).Specials(Specials::Boomerang).Weight(6));
}

void LayTornadoes(Level& level, Draft&) {
  level.Put("_Tornadoes", PieceData().Specials(Specials::Tornado | Specials::AreaSplash).TurnsToVanish(12));
}

void LayGlass(Level& level, Draft&) { level.SteelGlass("_Glass"); }

// ThemesSpokenOf compares words exactly, so they must be spelled as WordsOf cuts them, a capital
// followed by small letters; anything longer matches only as a whole definition name. If two
// themes list the same word, the later one gets it. A theme has a piece, a function that lays it,
// or, like Colors, neither.
const Theme kThemes[] = {
    {.name = "Colors",
     .words = "Color Colors Colorful", .goal = {"Blue", 20, 15}},
    {.name = "Coverage",
     .words = R"(Board Checkerboard Checkered Checkers Clear Cloudy Coverage Floor Fog Foggy Frame
                  Mist Misty Mosaic Pattern Patterns Tiles)",
     .feature = "hasCoverage", .goal = {"Pattern"}, .room = NeedsRoom,
     .piece = [](int strength) { return Coverage(1 + strength / 2); }},
    {.name = "Cobwebs",
     .words = "Cobweb Cobwebs Silk Silky Spider Web Webs", .feature = "hasCoverage",
     .goal = {"Pattern"}, .room = NeedsRoom, .lay = LayCobwebs},
    {.name = "Stones",
     .words = R"(Basalt Bedrock Brick Bricks Granite Pebble Pebbles Rock Rocks Rocky Rubble Ruined
                  Ruins Stone Stones Tower Towers Wall Walls)",
     .feature = "hasStones", .goal = {"Stone"},
     .piece = [](int strength) { return Rock(strength / 2); }},
    {.name = "Ice",
     .words = R"(Cold Freeze Frost Frosted Frosty Frozen Glacial Glacier Ice Iced Icy Polar Snow
                  Snowy Winter)",
     .feature = "hasIce", .goal = {"Ice.singular"}, .spins = -1,
     .piece = [](int) { return Ice(); }},
    {.name = "Lava",
     .words = R"(Burning Burnt Cinder Ember Embers Fire Flame Flames Hot Lava Magma Molten Scorched
                  Volcanic)",
     .feature = "hasLava", .goal = {"Lava.singular"}, .piece = [](int) { return Lava(); }},
    {.name = "Vines",
     .words = R"(Creepers Creeping Garden Hedge Ivy Jungle Leaf Leafy Leaves Liana Lianas Root
                  Roots Thicket Vine Vines)",
     .feature = "hasVines", .goal = {"Vine"}, .spins = 1, .lay = LayVines},
    {.name = "Amber",
     .words = "Amber Honey Sap Sticky Syrup", .feature = "hasAmber", .goal = {"Amber"},
     .spins = -1, .piece = [](int) { return Amber(); }},
    {.name = "Dew",
     .words = R"(Dew Dewy Droplets Flood Puddle Puddles Rain Raindrops Rainy Soaked Splash Water
                  Watery Wet)",
     .feature = "hasAmber", .goal = {"Dewdrop"}, .spins = -1, .piece = [](int) { return Dew(); }},
    {.name = "Jails",
     .words = "Barred Bars Cage Caged Cell Cells Jail Jailed Jails Prison",
     .feature = "hasJailedSquares", .goal = {"Jail"}, .piece = [](int) { return Jail(); }},
    {.name = "Locks",
     .words = "Key Keys Latch Lock Locked Locks", .feature = "hasLocks", .goal = {"Lock"},
     .room = NeedsRoom, .piece = [](int) { return Lock(); }},
    {.name = "Barrels",
     .words = "Barrel Barrels Cask Casks Drums Keg Kegs", .feature = "hasBarrels",
     .goal = {"Barrel"}, .spins = -1, .piece = [](int) { return Barrel(); }},
    {.name = "Crates",
     .words = "Box Boxed Boxes Crate Crates Wood Wooden", .feature = "hasCrates",
     .goal = {"Crate"}, .piece = [](int) { return Crate(); }},
    {.name = "Gifts",
     .words = "Gift Gifted Gifts Present Presents Prize Surprise Target Targets Wrapped",
     .feature = "hasLockedGifts", .goal = {"Target"}, .room = NeedsRoom, .lay = LayGifts},
    {.name = "Chests",
     .words = "Bounty Chest Chests Fortune Gold Golden Jewels Loot Treasure Treasures",
     .feature = "hasChests", .goal = {"Chest"}, .room = NeedsRoom,
     .piece = [](int) { return Chest(); }},
    {.name = "Acorns",
     .words = "Acorn Acorns Chestnut Coconut Coconuts Nut Nuts Walnuts", .feature = "hasCoconuts",
     .goal = {"Acorn"}, .room = NeedsRoom, .piece = [](int) { return Coconut(); }},
    {.name = "Elevators",
     .words = "Elevator Elevators Hoist Lift Lifted Lifts Shaft", .feature = "hasElevators",
     .goal = {"Elevator"}, .room = NeedsRoom, .piece = [](int) { return FancyElevator(); }},
    {.name = "Balloons",
     .words = "Balloon Balloons Floating Rising", .feature = "hasBalloons", .goal = {"Balloon"},
     .piece = [](int) { return Balloon(); }},
    {.name = "Lanterns",
     .words = "Lantern Lanterns Lights", .feature = "hasBalloons", .goal = {"Lantern"},
     .piece = [](int) { return Lantern(); }},
    {.name = "Bombs",
     .words = "Blast Bomb Bombs Dynamite Exploding Explosive Fuse Fuses", .feature = "hasBombs",
     .goal = {"Bomb"}, .piece = [](int strength) { return Bomb(16 - 2 * strength); }},
    {.name = "Rings",
     .words = "Ring Ringed Rings", .feature = "hasPatternGems", .goal = {"Ring"}, .spins = -2,
     .piece = [](int) { return Ring(); }},
    {.name = "Butterflies",
     .words = "Butterflies Butterfly Flutter Fluttering Wing Winged Wings",
     .feature = "hasWingedGems", .goal = {"Butterfly"}, .piece = [](int) { return Wings(); }},
    {.name = "Torches",
     .words = "Candles Lamp Sconces Torch Torches Torchlit", .feature = "hasTorches",
     .goal = {"Torch"}, .room = TakesRoom, .lay = LayTorches},
    {.name = "Totems",
     .words = "Idol Puzzle Puzzles Runic Totem Totems", .feature = "hasTotems",
     .goal = {"Puzzle", 1, 1}, .room = TakesRoom, .spins = 4, .lay = LayTotems},
    {.name = "Stars",
     .words = "Comet Constellation Dwarf Nebula Star Starry Stars Stellar", .feature = "hasLinks",
     .goal = {"Starstone"}, .room = TakesRoom, .spins = -2, .lay = LayStars},
    {.name = "Safes",
     .words = "Safe Safes Vault Vaulting Vaults", .feature = "hasSafes", .goal = {"Safe", 2, 1},
     .room = TakesRoom, .lay = LaySafes},
    {.name = "Lasers",
     .words = "Beam Beams Laser Lasers Zap", .feature = "hasLasers", .goal = {"Laser", 10, 5},
     .room = TakesRoom, .spins = -1, .lay = LayLasers},
    {.name = "Switches",
     .words = "Button Lever Switch Switches Toggle", .feature = "hasSwitches",
     .goal = {"Switch", 12, 8}, .room = TakesRoom, .lay = LaySwitches},

    {.name = "Steel",
     .words = "Girders Iron Metal Steel", .feature = "hasSteel", .room = TakesRoom,
     .piece = [](int) { return Steel(); }},
    {.name = "Fences",
     .words = "Fence Fences Gate Gates Pickets", .feature = "hasFences", .room = TakesRoom,
     .piece = [](int) { return Fence(); }},
    {.name = "Glass",
     .words = "Glass Glassy Window Windows", .feature = "hasSteelGlass", .room = TakesRoom,
     .lay = LayGlass},
    {.name = "Makers",
     .words = "Factory Machine Maker Makers", .feature = "hasMakers", .room = TakesRoom,
     .lay = LayMakers},
    {.name = "Clouds",
     .words = "Dark Darkness Storm Stormy", .feature = "hasDarkGems",
     .piece = [](int) { return DarkCloud(); }},
    {.name = "Tornadoes",
     .words = "Gusts Tornado Tornadoes Whirlwind Wind Windy", .feature = "hasTornadoes",
     .lay = LayTornadoes},
    {.name = "FloorBombs",
     .feature = "hasFloorBombs", .piece = [](int) { return FloorBomb(); }},
    {.name = "Portals",
     .words = "Door Portal Portals Wormhole", .feature = "hasPortals", .lay = LayPortal},
    {.name = "Boomerangs",
     .words = "Boomerang Boomerangs",
     .feature = "hasBoomerangs", .lay = LayBoomerangs},
};

// What each land is known for.
constexpr const char* kLandThemes[] = {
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
    "Boomerangs Barrels Stones", "Butterflies Dew", "Glass Elevators Crates",  // 37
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

// The result points into kThemes, so themes can be compared by address and kept in a plan for as
// long as the program runs. An unknown name throws instead of giving null.
const Theme* ThemeNamed(std::string_view name) {
  const Theme* theme = std::ranges::find(kThemes, name, &Theme::name);
  if (theme == std::end(kThemes)) throw Error("there is no theme " + std::string(name));
  return theme;
}

// Splits at any white space, so the line breaks and indents inside the raw strings of kThemes do
// no harm. An empty text gives no words.
std::vector<std::string> Split(const char* text) {
  std::istringstream stream(text);
  return {std::istream_iterator<std::string>(stream), {}};
}

const std::vector<const Theme*>& ThemesOfLand(int land) {
  // Built on the first call and kept. All lands are resolved then, so a misspelt theme in any row
  // throws at once, whichever land was asked for.
  static const auto themesOfLands = [] {
    std::vector<std::vector<const Theme*>> lands;
    for (const char* names : kLandThemes) {
      lands.emplace_back();
      for (const std::string& name : Split(names)) lands.back().push_back(ThemeNamed(name));
    }
    return lands;
  }();
  // Lands count from 1. There is no check, so land must lie between 1 and the number of entries in
  // kLandThemes.
  return themesOfLands[land - 1];
}

// The name that a level had before it was revised.
std::string_view FirstName(std::string_view name) {
  // Each ending is tried on what the one before has left, so "Ice_Replacement_Updated" comes down
  // to "Ice".
  for (const std::string_view ending : {"_Updated2", "_Updated", "_Replacement"}) {
    if (name.ends_with(ending)) name.remove_suffix(ending.size());
  }
  return name;
}

// Small letters continue a word, and digits continue a number. A capital, an underscore or a digit
// after a letter ends it: "12DaysOfChristmas" gives 12, Days, Of and Christmas, but "KOM" gives
// three words.
bool GoesOn(char before, char next) { return std::islower(next) || (std::isdigit(before) && std::isdigit(next)); }

// The words of "LavaChests2_Updated_side" are Lava, Chests and 2.
std::vector<std::string_view> WordsOf(std::string_view name) {
  // The side part has to go first, since FirstName only finds endings at the very end. Without
  // "_side", find gives npos and substr keeps the whole name.
  name = FirstName(name.substr(0, name.find("_side")));
  std::vector<std::string_view> words;
  // Both start and end move on to the next character after each word. In "LavaChests2" the pairs
  // are 0 and 4, 4 and 10, 10 and 11. An underscore is stepped over as a word of its own that is
  // not kept.
  for (size_t start = 0, end = 1; start < name.size(); start = end++) {
    if (name[start] == '_') continue;
    while (end < name.size() && GoesOn(name[end - 1], name[end])) ++end;
    words.push_back(name.substr(start, end - start));
  }
  return words;
}

// The words of the name. Mere codes give the land's name and the spot's number.
std::string TitleOf(const Spot& spot) {
  std::string title;
  for (const std::string_view word : WordsOf(spot.definitionName)) title.append(title.empty() ? "" : " ").append(word);
  // Tested on the joined words, where "Land12" has already become "Land 12". A name without any
  // small letter is a code too, and so is an empty title, for which none_of is true.
  const bool isCode = title.starts_with("Land ") || title.find(" Arc ") != title.npos ||
                      std::ranges::none_of(title, [](char c) { return std::islower(c); });
  if (!isCode) return title;
  return Lands::GetLand(spot.land)["landName"].String() + " " + std::to_string(spot.number);
}

// Filled by PlanFor, completed by HeadOf, which sets the rows and draws further, and only read by
// Build.
struct Plan {
  Draft draft;
  // Never null once PlanFor is done, and never among the others.
  const Theme* goal = nullptr;
  std::vector<const Theme*> others;
};

// Keeps the order of first mention, which decides the goal in PlanFor.
void AddOnce(std::vector<const Theme*>& themes, const Theme* theme) {
  if (std::ranges::find(themes, theme) == themes.end()) themes.push_back(theme);
}

std::vector<const Theme*> ThemesSpokenOf(const std::string& definitionName) {
  static const auto themesByWord = [] {
    std::unordered_map<std::string, const Theme*> themes;
    for (const Theme& theme : kThemes) {
      for (const std::string& word : Split(theme.words)) themes[word] = &theme;
    }
    return themes;
  }();
  std::vector<std::string_view> words = WordsOf(definitionName);
  // The whole name is looked up last, so themes found by single words come before it.
  words.push_back(definitionName);
  std::vector<const Theme*> themes;
  for (const std::string_view word : words) {
    const auto found = themesByWord.find(std::string(word));
    if (found != themesByWord.end()) AddOnce(themes, found->second);
  }
  return themes;
}

// Themes that the name speaks of are in the level, and some of those that its land is known for. Events take any
// land's.
Plan PlanFor(const Spot& spot, double progress) {
  // Thirds of the way: below 1/3 gives 0, below 2/3 gives 1, the rest 2. The cap matters at the
  // very end, where a progress of 1 would give 3.
  const int strength = std::min(2, static_cast<int>(3 * progress));
  // The seed depends on the name alone. Renaming a definition therefore also changes its level.
  Plan plan{.draft = {.random = Random(SeedOf(spot.definitionName)), .strength = strength}};
  std::vector<const Theme*> themes = ThemesSpokenOf(spot.definitionName);
  // Themes below this index come from the name, those from here on from the land or the fallback.
  const size_t spokenOf = themes.size();
  const bool isEvent = spot.kind == SpotKind::Event || spot.kind == SpotKind::Mountain;
  // Only events and mountain levels use up a draw here.
  const int land = isEvent ? plan.draft.From(1, int(std::size(kLandThemes))) : spot.land;
  const std::vector<const Theme*>& ofLand = ThemesOfLand(land);
  // Starts at a random theme of the land and goes round: "Chests Crates Coverage" with a start of
  // 2 becomes Coverage, Chests, Crates. The land's themes thus take turns at being the goal when
  // the name offers none.
  const size_t first = plan.draft.random.Below(ofLand.size());
  for (size_t i = 0; i < ofLand.size(); ++i) AddOnce(themes, ofLand[(first + i) % ofLand.size()]);
  // The search below is dereferenced without a check and relies on this. If the land has already
  // brought Coverage, nothing is added.
  AddOnce(themes, ThemeNamed("Coverage"));  // so that one of them has a goal

  // The first theme with a goal wins, and those from the name stand first. "GlassGarden" speaks of
  // Glass and Vines; Glass has no goal, so the level is about Vines and Glass becomes one of the
  // others.
  plan.goal = *std::ranges::find_if(themes, [](const Theme* theme) { return theme->goal.what; });
  // How many themes may join that the name doesn't mention: up to 1, 2 or 3, by strength.
  int more = plan.draft.From(0, 1 + plan.draft.strength);
  for (size_t i = 0; i < themes.size(); ++i) {
    // This applies to themes from the name too: "GlassChests" is about Chests, which need room,
    // and so loses its glass.
    const bool clashes = plan.goal->room != Indifferent && themes[i]->room == TakesRoom;
    if (themes[i] == plan.goal || clashes) continue;
    // The counter goes down only for themes that the name doesn't mention, as the first condition
    // cuts the second short. Clashing themes were skipped above and cost nothing.
    if (i < spokenOf || more-- > 0) plan.others.push_back(themes[i]);
  }
  // Totems don't look for free cells, so they choose first.
  std::ranges::stable_partition(plan.others, [](const Theme* theme) { return theme->lay == LayTotems; });
  return plan;
}

// The strength is read from the draft and not from the plan, so Build can lay the same theme
// lightly or in full.
void Lay(Level& level, Draft& draft, const Theme& theme) {
  if (theme.feature) level.Feature(theme.feature);
  if (theme.lay) theme.lay(level, draft);
  if (theme.piece) level.Put(std::string("_") + theme.name, theme.piece(draft.strength));
}

void Aim(Level& level, Draft& draft, const Goal& goal) {
  // Uses the strength that the goal's pieces were laid with, so that counts match, as for safes
  // and totems. For Colors at strength 2 this is 20 + 2 * 15 = 50.
  const int count = goal.count + goal.more * draft.strength;
  const std::string what = goal.what;
  // Patterns and puzzles are no gems to be counted by name, so they leave here with calls of their
  // own.
  if (what == "Pattern") return level.ClearPatterns();
  if (what == "Puzzle") return level.TriggerEvents(count);
  // Zero stands for goals where nothing of the kind may remain.
  if (count) {
    level.GetGem(count, what);
    return;
  }
  GoalData remains = level.GemsRemain(what);
  // Switches and torches are made of stone too.
  if (what == "Stone") remains.Filter(PieceData().SkinVariant("Stone"));
}

// From 0 at the first level to 1 at the last.
double ProgressOf(const Spot& spot) {
  // The number of the last level of the last land in kLandThemes, so a longer table stretches the
  // whole climb and makes existing levels easier. As a double it also keeps the divisions below
  // from dropping fractions.
  constexpr double kLastLevel = FirstLevelOfLand(std::size(kLandThemes) + 1) - 1;
  if (spot.kind == SpotKind::MainPath) return spot.number / kLastLevel;
  // A side path is as hard as the main level it branches from. Events and mountain levels have no
  // place on the path and get the middle, which means strength 1.
  return spot.kind == SpotKind::SidePath ? spot.branchOrigin / kLastLevel : 0.5;
}

// Where no scene is found, the setting is left alone and not set to something empty.
void AddScenes(Level& level, const Spot& spot) {
  if (const Scene* scene = FindSceneOf(spot.definitionName, SceneTime::Intro)) level.Set("introScript", scene->name);
  if (const Scene* scene = FindSceneOf(spot.definitionName, SceneTime::Outtro)) level.Set("outtroScript", scene->name);
}

// The first two lands teach the game on the regular board, unless a name says otherwise.
bool HasLargeBoard(const Spot& spot, bool byChance) {
  // The name is asked first and overrules both chance and the first lands.
  const std::string& name = spot.definitionName;
  if (name.starts_with("Big") || name.find("Large") != name.npos) return true;
  const bool isOfFirstLands = spot.land <= 2 && (spot.kind == SpotKind::MainPath || spot.kind == SpotKind::SidePath);
  // Land alone is not enough: an event or mountain level may carry a low land number and can still
  // get the large board.
  return byChance && !isOfFirstLands;
}

// The limits that HeadOf clamps to. They also fix the size of the table in UsualScore, which has
// one entry for each number of spins from 2 to 10.
constexpr int kFewestSpins = 2;
constexpr int kMostSpins = 10;

// What a simple player wins with, as measured: the multiplier grows with every spin, and chains are longer with fewer
// colours and more room.
double UsualScore(const LevelHead& head) {
  // In thousands of points, for four colours on the large board. A fifth colour and the regular
  // board each lower the result.
  constexpr int kThousandsBySpins[] = {80, 120, 210, 340, 650, 1100, 1400, 1700, 2000};
  // The head needs its spins, colours and board before this is called. Six spins pick entry 4,
  // which is 650,000; with five colours on the large board that makes 390,000.
  const double score = 1000.0 * kThousandsBySpins[head.spins - kFewestSpins];
  return score * (head.gems == 4 ? 1 : 0.6) * (head.board == Board::Large ? 1 : 0.7);
}

// A level for a season or a day is played on the screen of its occasion, any other in the lab.
const char* EventScreenOf(std::string_view level) {
  static const std::unordered_map<std::string_view, const char*> screens = {
      {"UnderTheTree", "GameScreen_Christmas"},
      {"SnowDays", "GameScreen_Christmas"},
      {"GingerbreadHouse", "GameScreen_Christmas"},
      {"12DaysOfChristmas", "GameScreen_Christmas"},
      {"DownTheChimney", "GameScreen_Christmas"},
      {"PenguinSlide", "GameScreen_Christmas"},
      {"DazzlingDanceParty", "GameScreen_NewYear"},
      {"BallDrop", "GameScreen_NewYear"},
      {"DragonDance", "GameScreen_NewYear"},
      {"NewYearsEve", "GameScreen_NewYear"},
      {"Masquerade", "GameScreen_Halloween"},
      {"TrickOrTreat", "GameScreen_Halloween"},
      {"PatrioticFlight", "GameScreen_July4"},
      {"ParadeOfGems", "GameScreen_MardiGras"},
      {"StarChart", "GameScreen_AstroDay"},
      {"ExploreTheStars", "GameScreen_AstroDay"},
      {"LightingTheLighthouse", "GameScreen_LighthouseDay"},
      {"FloatingAndFlying", "GameScreen_BalloonsAroundTheWorldDay"},
      {"UnderTheRocks", "GameScreen_OldRock"},
      {"BringingTheFeast", "GameScreen_MothersDay"},
      {"TurkeyDinner", "GameScreen_MothersDay"},
      {"PumpkinPie", "GameScreen_MothersDay"},
      {"WarmHeart", "GameScreen_MothersDay"},
      {"OpenHearted", "GameScreen_MothersDay"},
      {"SpringTide", "GameScreen_Summer"},
      {"ButterflyHunt", "GameScreen_Summer"},
      {"PotOfGold", "GameScreen_Summer"},
      {"EndOfTheRainbow", "GameScreen_Summer"},
      {"EggSunday", "GameScreen_Summer"},
      {"ChocolateBunny", "GameScreen_Summer"},
      {"EasterBasket", "GameScreen_Summer"},
      {"PlantingTrees", "GameScreen_Summer"},
  };
  // Looked up by the complete definition name, not by its words or its stem.
  const auto found = screens.find(level);
  return found == screens.end() ? "GameScreen_LabLevel" : found->second;
}

// Goes on drawing from the plan's random sequence and sets the rows there, so it has to run after
// PlanFor and before the plan is handed on. The score needs the finished board, colours and spins,
// hence the order inside.
LevelHead HeadOf(const Spot& spot, Plan& plan, double progress) {
  Draft& draft = plan.draft;
  LevelHead head{.land = spot.land};
  if (spot.kind == SpotKind::Event) head.hiddenScreen = EventScreenOf(spot.definitionName);
  if (spot.kind == SpotKind::Mountain) head.hiddenScreen = "GameScreen_KOM";
  // The chance is drawn even where the name or the land decides, so the draws that follow don't
  // depend on that. At a progress of 0.1 half of the boards are large, from 0.2 on all that are
  // left to chance.
  const bool isLarge = HasLargeBoard(spot, draft.random.Fraction() < 5 * progress);
  head.board = isLarge ? Board::Large : Board::Regular;
  draft.rows = isLarge ? 8 : 7;
  head.gems = draft.From(4, 5);
  // Falls from 8 at the start to 5 at the end, with one fewer on a large board since chains run
  // longer there. Totems halfway on a large board get 6 - 1 + 4 = 9.
  const int spins = static_cast<int>(8 - 3 * progress) - isLarge + plan.goal->spins;
  // The clamp keeps the index in UsualScore valid. Rings at the very end on a large board come to
  // 5 - 1 - 2 = 2, and the draw could make that 1.
  head.spins = std::clamp(spins + draft.From(-1, 1), kFewestSpins, kMostSpins);
  // From a little less than a simple player wins with, to half as much again.
  const double second = UsualScore(head) * (0.8 + 0.7 * progress);
  // The second star is the measure for the other two, so it is set first and rounded to ten
  // thousands. With a usual score of 390,000 halfway, 448,500 becomes 450,000, and the stars stand
  // at 90,000, 450,000 and 900,000.
  head.stars[1] = 10'000 * static_cast<int>(std::lround(second / 10'000));
  head.stars[0] = head.stars[1] / 5;
  head.stars[2] = 2 * head.stars[1];
  return head;
}

// The plan stays unchanged and the draft is copied, random sequence included. Each run of the
// callback therefore starts from the same point and builds the same level.
void Build(Level& level, const Plan& plan, double progress) {
  // What else there is comes first, so that the goal keeps clear of it, and stays small.
  Draft draft = plan.draft;
  // Everything but the goal is laid at its mildest: one group of totems, two safes, or bombs with
  // 16 instead of 12.
  draft.strength = 0;
  for (const Theme* theme : plan.others) Lay(level, draft, *theme);
  // Needed by both calls below: Lay decides how many pieces there are and Aim how many are asked
  // for.
  draft.strength = plan.draft.strength;
  Lay(level, draft, *plan.goal);
  Aim(level, draft, plan.goal->goal);
  // Only the other themes are looked at; a goal that takes room doesn't prevent missing squares.
  const bool isRoomTaken = std::ranges::count(plan.others, TakesRoom, &Theme::room);
  // The likelihood equals the progress: close to none at the start, one in two for events. This is
  // the last draw, so skipping it when room is taken affects nothing else.
  if (!isRoomTaken && draft.random.Fraction() < progress) {
    level.MissingSquares("_Missing");
    level.Feature("hasMissingSquares");
  }
}

}  // namespace

// The steps depend on each other: the plan needs the progress, and the head needs the plan's goal
// and random sequence.
void GenerateLevel(const Spot& spot) {
  const double progress = ProgressOf(spot);
  Plan plan = PlanFor(spot, progress);
  const LevelHead head = HeadOf(spot, plan, progress);
  // The callback owns copies of all it uses, so it doesn't matter whether it runs at once or after
  // the spot is gone. The plan may only be moved here, after HeadOf has written the rows into it.
  AddLevel(spot.definitionName, head, [spot, plan = std::move(plan), progress](Level& level) {
    level.Set("levelName", TitleOf(spot));
    Build(level, plan, progress);
    AddScenes(level, spot);
  });
}
