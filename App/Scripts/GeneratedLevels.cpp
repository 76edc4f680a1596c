/*
 * Makes a level for a spot of the map out of its name, its land and its place on the path.
 * GenerateLevel settles the head first: board, spins, colors and stars. The callback that it gives
 * to AddLevel then turns the name into a title, gathers themes from title and land, lays the first
 * that has a goal, and adds some others and the scenes. A Draft carries the random numbers through
 * all this, seeded from the level's name. The order and number of draws therefore matter: one draw
 * more shifts those after it and changes levels that exist.
 */
#include "App/Scripts/GeneratedLevels.h"

#include <algorithm>
#include <iterator>
#include <regex>
#include <sstream>

#include "App/Scripts/LandMap.h"
#include "App/Scripts/Levels.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"

namespace {

// Functions take it by reference, so that each draw moves the same generator on. A copy would
// repeat numbers that were already used.
struct Draft {
  Random random;
  int strength;  // 0 to 2: how much the obstacles bear

  // Both ends count: From(-1, 1) calls Below(3), whose 0, 1 or 2 become -1, 0 or 1.
  int From(int low, int high) { return low + random.Below(high - low + 1); }
};

// What a level asks for: that nothing of the kind remains, or so many, and more in stronger levels.
struct Goal {
  // Null for a theme without a goal, which GenerateLevel passes over when it looks for what the
  // level is about.
  const char* what = nullptr;
  // When this and `more` are both zero, Aim asks that nothing of the kind remains.
  int count = 0;
  // Added once for each step of strength: {"Blue", 20, 15} asks for 20, 35 or 50.
  int more = 0;
};

// Something that a level can be about. Without a goal it only stands in the way, or helps.
struct Theme {
  // Serves twice: kLandThemes refers to the theme by it, and Lay puts an underscore before it to
  // name the pattern.
  const char* name;
  // Compared whole and with their capitals, so each form of a word needs an entry of its own.
  const char* words;  // that speak of it in a level's name
  const char* feature;
  Goal goal;
  PieceData (*piece)(int strength) = nullptr;         // laid on a pattern of the theme's name
  void (*lay)(Level& level, Draft& draft) = nullptr;  // instead, where that takes more
};

using Cells = std::vector<std::pair<int, int>>;

// Draws again whenever a cell comes up twice. There are 6 columns and 5 rows to choose from, so a
// count above 30 would never end; the callers ask for 4 at most.
Cells DifferentCells(Draft& draft, int count) {
  Cells cells;
  while (int(cells.size()) < count) {
    // The braces fix the order of the two draws, column before row. As arguments of a plain call
    // they could be drawn either way round, and the same seed could give other cells.
    const std::pair cell{draft.From(0, 5), draft.From(1, 5)};
    if (std::ranges::find(cells, cell) == cells.end()) cells.push_back(cell);
  }
  return cells;
}

// Two to four torches, by strength. Each gets a numbered mix of its own, so that a piece is
// called, say, "Torch2_stage3".
void LayTorches(Level& level, Draft& draft) {
  int torch = 0;
  for (const auto& [x, y] : DifferentCells(draft, 2 + draft.strength)) {
    const std::string mix = "Torch" + std::to_string(++torch);
    level.TotemMixes("Torch", 4, mix, 1);
    level.Put({x, y}, mix + "_stage" + std::to_string(draft.From(1, 3)));
  }
  // The counter has by now reached the number of torches laid, so the driver covers the mixes from
  // 1 to the last.
  level.TotemDriver(1, torch);
}

// Short pipes that lie across, one below the other.
void LayTotems(Level& level, Draft& draft) {
  // Makes strength + 1 groups, which is also the count that Aim reckons from {"Puzzle", 1, 1}.
  // Change one and the other must follow.
  for (int group = 0; group <= draft.strength; ++group) {
    // The third pipe lies at x + 2, so x stops at 3 to keep it within column 5. Rows 1, 3 and 5
    // leave a free row between the groups.
    const int x = draft.From(0, 3), y = 1 + 2 * group;
    // The drawn numbers keep clear of the ones before them: 3 stands against 1 or 2, and 1 against
    // 2 to 4. With the fixed 1 and 2 of the middle pipe, no piece starts with both numbers alike.
    level.Totems({{{x, y}, "End", 3, draft.From(1, 2)},
                  {{x + 1, y}, "Line", 1, 2},
                  {{x + 2, y}, "End", 1, draft.From(2, 4)}});
  }
}

// The halving is in whole numbers, so strengths 0 and 1 give two colors and only strength 2 gives
// a third.
void LayStars(Level& level, Draft& draft) {
  for (int color = 1; color <= 2 + draft.strength / 2; ++color) {
    const std::string name = ColorName(color);
    level.Starstones(name + "Link", color, "_" + name + "Stars");
  }
}

void LaySafes(Level& level, Draft& draft) {
  level.Mix("Prize").Add(SuperWild());
  level.RandomSafe("Safe", {{1, 2, 3, 4}, {1, 2, 3, 4}}, "Prize");
  // As many safes as the goal {"Safe", 2, 1} asks for at the same strength. With fewer here, the
  // goal would ask for more than are laid.
  for (const auto& [x, y] : DifferentCells(draft, 2 + draft.strength)) {
    level.Put({x, y}, "Safe_Step0");
  }
}

// The mix's name stands in three places that must agree: where it is made, in the lasers
// themselves, and where it is put on the pattern.
void LayLasers(Level& level, Draft&) {
  level.Mix("Lasers").Each({1, 2, 3, 4}, Laser(Specials::VerticalSplash, "Lasers"));
  level.Put("_Lasers", "Lasers");
}

// As with the lasers, the switch is given the name of the mix that holds it.
void LaySwitches(Level& level, Draft&) {
  level.Mix("Switches").Add(Switch("Switch1_Toggle", "Switches"));
  level.Put("_Switches", "Switches");
}

// The pattern gets locked gifts, and the mix that they name holds the pieces with an area splash,
// one for each of the colors 1 to 4.
void LayGifts(Level& level, Draft&) {
  level.Mix("Gifts").Each({1, 2, 3, 4}, PieceData().Specials(Specials::AreaSplash));
  level.Put("_Gifts", LockedGift("Gifts"));
}

// Lays ordinary coverage on a pattern of its own. That is why the theme shares its feature and its
// goal, "Pattern", with Coverage.
void LayCobwebs(Level& level, Draft&) {
  level.Put("_Cobwebs", Coverage());
  level.Cobwebs();
}

void LayMakers(Level& level, Draft&) {
  level.Mix("Bursts").Each({1, 2, 3, 4}, PieceData().Specials(Specials::HorizontalSplash));
  level.Put("_Makers", Maker("Bursts"));
}

// One end is in columns 0 to 2 and the other three further on, in 3 to 5, so both stay on the
// board and never share a column.
void LayPortal(Level& level, Draft& draft) {
  const double x = draft.From(0, 2);
  level.Portal({x, 4}, {x + 3, 2}, "Blue");
}

// Nothing is put on the board here: boomerangs come through the mix of the reels, where the weight
// sets their share.
void LayBoomerangs(Level& level, Draft&) {
  level.AddToReelPieceMix().Add(
      PieceData().Name("Boomerang").MatchFlags(0).Specials(Specials::Boomerang).Weight(6));
}

// The strength is ignored; the parameter is there to fit Theme::piece.
PieceData Tornado(int) {
  return PieceData().Specials(Specials::Tornado | Specials::AreaSplash).TurnsToVanish(12);
}

// clang-format off
const Theme kThemes[] = {
    {"Colors", "Color Colors Colorful", "", {"Blue", 20, 15}},
    {"Coverage", R"(Board Checkerboard Checkered Checkers Clear Cloudy Coverage Floor Fog Foggy Frame Mist Misty Mosaic
                    Pattern Patterns Tiles)",
     "hasCoverage", {"Pattern"}, [](int strength) { return Coverage(1 + strength / 2); }},
    {"Cobwebs", "Cobweb Cobwebs Silk Silky Spider Web Webs", "hasCoverage", {"Pattern"}, nullptr, LayCobwebs},
    {"Stones", R"(Basalt Bedrock Brick Bricks Granite Pebble Pebbles Rock Rocks Rocky Rubble Ruined Ruins Stone Stones
                  Tower Towers Wall Walls)",
     "hasStones", {"Stone"}, [](int strength) { return Stone(strength); }},
    {"Ice", R"(Cold Freeze Frost Frosted Frosty Frozen Glacial Glacier Ice Iced Icy Polar Snow Snowy Winter)",
     "hasIce", {"Ice.singular"}, [](int) { return Ice(); }},
    {"Lava", "Burning Burnt Cinder Ember Embers Fire Flame Flames Hot Lava Magma Molten Scorched Volcanic",
     "hasLava", {"Lava.singular"}, [](int) { return Lava(); }},
    {"Vines", R"(Creepers Creeping Garden Hedge Ivy Jungle Leaf Leafy Leaves Liana Lianas Root Roots Thicket Vine
                 Vines)",
     "hasVines", {"Vine"}, [](int) { return Vines(); }},
    {"Amber", "Amber Honey Sap Sticky Syrup", "hasAmber", {"Amber"}, [](int) { return Amber(); }},
    {"Dew", "Dew Dewy Droplets Flood Puddle Puddles Rain Raindrops Rainy Soaked Splash Water Watery Wet",
     "hasAmber", {"Dewdrop"}, [](int) { return Dew(); }},
    {"Jails", "Barred Bars Cage Caged Cell Cells Jail Jailed Jails Prison", "hasJailedSquares", {"Jail"},
     [](int) { return Jail(); }},
    {"Locks", "Key Keys Latch Lock Locked Locks", "hasLocks", {"Lock"}, [](int) { return Lock(); }},
    {"Barrels", "Barrel Barrels Cask Casks Drums Keg Kegs", "hasBarrels", {"Barrel"}, [](int) { return Barrel(); }},
    {"Crates", "Box Boxed Boxes Crate Crates Wood Wooden", "hasCrates", {"Crate"}, [](int) { return Crate(); }},
    {"Gifts", "Gift Gifted Gifts Present Presents Prize Surprise Target Targets Wrapped", "hasLockedGifts", {"Target"},
     nullptr, LayGifts},
    {"Chests", "Bounty Chest Chests Fortune Gold Golden Jewels Loot Treasure Treasures", "hasChests", {"Chest"},
     [](int) { return Chest(); }},
    {"Acorns", "Acorn Acorns Chestnut Coconut Coconuts Nut Nuts Walnuts", "hasCoconuts", {"Acorn"},
     [](int) { return Coconut(); }},
    {"Elevators", "Elevator Elevators Hoist Lift Lifted Lifts Shaft", "hasElevators", {"Elevator"},
     [](int) { return FancyElevator(); }},
    {"Balloons", "Balloon Balloons Floating Rising", "hasBalloons", {"Balloon"}, [](int) { return Balloon(); }},
    {"Lanterns", "Lantern Lanterns Lights", "hasBalloons", {"Lantern"}, [](int) { return Lantern(); }},
    {"Bombs", "Blast Bomb Bombs Dynamite Exploding Explosive Fuse Fuses", "hasBombs", {"Bomb"},
     [](int strength) { return Bomb(16 - 2 * strength); }},
    {"Rings", "Ring Ringed Rings", "hasPatternGems", {"Ring"}, [](int) { return Ring(); }},
    {"Butterflies", "Butterflies Butterfly Flutter Fluttering Wing Winged Wings", "hasWingedGems", {"Butterfly"},
     [](int) { return Wings(); }},
    {"Torches", "Candles Lamp Sconces Torch Torches Torchlit", "hasTorches", {"Torch"}, nullptr, LayTorches},
    {"Totems", "Idol Puzzle Puzzles Runic Totem Totems", "hasTotems", {"Puzzle", 1, 1}, nullptr, LayTotems},
    {"Stars", "Comet Constellation Dwarf Nebula Star Starry Stars Stellar", "hasLinks", {"Starstone"}, nullptr, LayStars},
    {"Safes", "Safe Safes Vault Vaulting Vaults", "hasSafes", {"Safe", 2, 1}, nullptr, LaySafes},
    {"Lasers", "Beam Beams Laser Lasers Zap", "hasLasers", {"Laser", 8, 4}, nullptr, LayLasers},
    {"Switches", "Button Lever Switch Switches Toggle", "hasSwitches", {"Switch", 10, 5}, nullptr, LaySwitches},

    {"Steel", "Girders Iron Metal Steel", "hasSteel", {}, [](int) { return Steel(); }},
    {"Fences", "Fence Fences Gate Gates Pickets", "hasFences", {}, [](int) { return Fence(); }},
    {"Clouds", "Dark Darkness Storm Stormy", "hasDarkGems", {}, [](int) { return DarkCloud(); }},
    {"Tornadoes", "Gusts Tornado Tornadoes Whirlwind Wind Windy", "hasTornadoes", {}, Tornado},
    {"FloorBombs", "", "hasFloorBombs", {}, [](int) { return FloorBomb(); }},
    {"Glass", "Glass Glassy Window Windows", "hasSteelGlass", {}, nullptr,
     [](Level& level, Draft&) { level.SteelGlass("_Glass"); }},
    {"Makers", "Factory Machine Maker Makers", "hasMakers", {}, nullptr, LayMakers},
    {"Portals", "Door Portal Portals Wormhole", "hasPortals", {}, nullptr, LayPortal},
    {"Boomerangs", "Boomerang Boomerangs", "hasBoomerangs", {}, nullptr, LayBoomerangs},
};

// What each land is known for.
constexpr const char* kLandThemes[] = {
    "Colors", "Crates Coverage", "Chests Crates Coverage", "Jails Coverage", "Vines Chests",
    "Barrels Coverage", "Bombs Coverage", "Ice Coverage", "Vines Coverage Barrels", "Jails Vines Chests",
    "Lava Bombs Chests", "Vines Barrels Lava", "Stones Jails", "Vines Barrels", "Acorns Stones",
    "Amber Coverage", "Barrels Fences Chests", "Makers Acorns Stones", "Locks Chests", "Jails Barrels",
    "Stones Coverage", "Coverage Vines", "Crates Chests", "Ice Stones", "Lasers Stones",
    "Ice Amber", "Balloons Chests", "Glass Balloons Coverage", "Stones Barrels Chests", "Switches Stones",
    "Rings Stones", "Switches Rings", "Safes Steel", "Chests Barrels Rings", "Stars Lava",
    "Gifts Locks Rings", "Boomerangs Barrels Stones", "Butterflies Dew", "Glass Elevators Crates", "Tornadoes Chests Barrels",
    "Torches Totems", "Lanterns Ice", "Lasers Stars Ice", "Cobwebs Torches Jails", "Dew Vines",
    "Lava Ice", "Safes Rings Barrels", "Clouds Dew Rings", "FloorBombs Steel Crates", "Balloons Gifts Rings",
    "Vines Coverage", "Barrels Ice Totems", "Butterflies Fences Steel", "Acorns Barrels", "Stones Lava",
    "Stars Lasers", "Switches Torches Locks", "Elevators Jails", "Lanterns Lava", "Glass Balloons Bombs",
    "Rings Torches Totems", "Amber Vines", "Steel Stones Barrels", "Gifts Bombs", "Lasers Stones",
    "Balloons Gifts", "Safes Steel", "Tornadoes Chests Vines", "Ice Stones", "Torches Totems Lava",
    "Butterflies Acorns", "Switches Stones Lava", "Safes Steel Jails", "Lanterns Rings", "Gifts Chests",
    "Ice Barrels Elevators", "Lava Vines Acorns", "Acorns Vines Bombs", "Gifts Glass Stones", "Butterflies Tornadoes Vines",
    "Portals Ice Stones", "Cobwebs Barrels Bombs", "Torches Totems Vines", "Safes Switches", "Gifts Cobwebs Balloons",
    "Dew Butterflies Barrels", "Lava Elevators", "Stars Amber Glass", "Lava Barrels", "Ice Rings Clouds",
    "Switches Steel Stones", "Vines Glass Lasers", "Elevators Bombs Torches", "Stones Barrels Tornadoes", "Balloons Fences Butterflies",
    "Torches Lasers Safes", "Ice Gifts Bombs", "Acorns Lava Rings", "Vines Stones", "Gifts Lava Ice",
    "Balloons Chests Clouds", "Barrels Cobwebs Lasers", "Locks Glass Lasers", "Jails Stars Ice", "Safes Chests Bombs",
    "Vines Torches Butterflies", "Torches Switches", "Switches Lava Totems", "Cobwebs Amber Chests", "Lasers Barrels Ice",
    "Stars Lava Glass", "Ice Torches", "Butterflies Safes", "Portals Vines Elevators", "Fences Stones Chests",
    "Balloons Gifts", "Glass Lasers", "Totems Amber Barrels", "Vines Lasers", "Stones Switches",
    "Barrels Lava Jails", "Gifts Switches", "Stones Gifts", "Butterflies Barrels Steel", "Stars Ice Dew",
    "Glass Lava Safes", "Makers Crates Switches", "Torches Jails Lanterns", "Lasers Totems Vines", "Gifts Butterflies",
    "Amber Lava Chests", "Acorns Locks", "Steel Stones", "Glass Lasers Locks", "Dew Lava Vines",
    "Portals Stones", "Ice Torches Tornadoes", "Cobwebs Ice", "Totems Crates Butterflies", "Glass Safes Switches",
    "Locks Vines Stones", "Stars Lasers Fences", "Acorns Dew", "Lava Ice Torches", "Stones Vines Gifts",
};
// clang-format on

std::vector<std::string> WordsOf(const std::string& text) {
  // Any run of white space parts two words, line breaks included, so the raw strings of kThemes
  // may go over several lines. An empty text gives no words.
  std::istringstream stream(text);
  return {std::istream_iterator<std::string>(stream), {}};
}

// "LavaChests_Updated" -> "Lava Chests". Names that are mere codes give the land's name.
std::string TitleOf(const Spot& spot) {
  std::string name = spot.definitionName;
  // Each ending is tried once, in this order. "Ice_side_Updated" loses both and becomes "Ice", but
  // "Ice_Updated_side" loses only the last.
  for (const std::string ending : {"_Updated2", "_Updated", "_Replacement", "_side"}) {
    if (name.ends_with(ending)) name.resize(name.size() - ending.size());
  }
  // The whole of what is left must fit, so "Land4_Updated", cut to "Land4", counts as a code,
  // while "IceLand4" doesn't.
  static const std::regex code("[0-9]+|FTUE[0-9]+|Land[0-9].*|.*_Arc.*");
  if (std::regex_match(name, code)) {
    return Lands::GetLand(spot.land)["landName"].String() + " " + std::to_string(spot.number);
  }
  // The letter or digit before a new word is caught in a group and put back by $1 or $2, with a
  // space after it. An underscore is in no group, so only the space remains. "Ice2Lava" becomes
  // "Ice 2 Lava".
  static const std::regex wordStart("_|([a-z])(?=[A-Z0-9])|([0-9])(?=[A-Z])");
  return std::regex_replace(name, wordStart, "$1$2 ");
}

// The name is compared as text. An unknown one gives the end of the table rather than null, and
// that must not be read, so every name in kLandThemes has to stand in kThemes.
const Theme* ThemeNamed(const std::string& name) {
  return std::ranges::find(kThemes, name, &Theme::name);
}

// First what the title speaks of, then what the land is known for.
std::vector<const Theme*> ThemesOf(const Spot& spot, const std::string& title, Draft& draft) {
  std::vector<const Theme*> themes;
  // Keeps the order of arrival and drops repeats. Comparing addresses is enough, since all the
  // pointers lead into kThemes.
  const auto add = [&](const Theme* theme) {
    if (std::ranges::find(themes, theme) == themes.end()) themes.push_back(theme);
  };
  // Goes by the order of the title's words: "Lava Chests" gives Lava and then Chests, so Lava is
  // the first to offer a goal.
  for (const std::string& word : WordsOf(title)) {
    for (const Theme& theme : kThemes) {
      if (std::ranges::count(WordsOf(theme.words), word)) add(&theme);
    }
  }
  // Side spots of land 1 draw the themes of some land at random. The others take their own land's,
  // and as the table starts with land 1, the index is one less.
  const bool isEvent = spot.land == 1 && spot.kind != SpotKind::MainPath;
  const int land = isEvent ? draft.random.Below(int(std::size(kLandThemes))) : spot.land - 1;
  std::vector<std::string> ofLand = WordsOf(kLandThemes[land]);
  // Turns the list round to a random start, so that levels of one land differ in their goals.
  // "Vines Barrels Lava" turned by 1 is "Barrels Lava Vines". Each entry must hold at least one
  // name.
  std::rotate(ofLand.begin(), ofLand.begin() + draft.random.Below(ofLand.size()), ofLand.end());
  for (const std::string& name : ofLand) add(ThemeNamed(name));
  // Coverage has a goal, so the list is sure to hold one. GenerateLevel relies on that and doesn't
  // check.
  add(ThemeNamed("Coverage"));
  return themes;
}

// A theme may have a function that lays it, a piece for its pattern, or neither: Colors changes
// nothing on the board and gives only a goal.
void Lay(Level& level, Draft& draft, const Theme& theme) {
  if (*theme.feature) level.Feature(theme.feature);
  if (theme.lay) theme.lay(level, draft);
  if (theme.piece) level.Put(std::string("_") + theme.name, theme.piece(draft.strength));
}

// The goal must have a name, since a string can't be made from null. GenerateLevel passes only
// goals that have one.
void Aim(Level& level, Draft& draft, const Goal& goal) {
  // {"Laser", 8, 4} at strength 2 asks for 8 + 4 * 2 = 16.
  const int count = goal.count + goal.more * draft.strength;
  const std::string what = goal.what;
  // Patterns and puzzles are no gems, so they leave before the count is looked at. "Pattern" has
  // no count and would otherwise end up in GemsRemain.
  if (what == "Pattern") return level.ClearPatterns();
  if (what == "Puzzle") return level.TriggerEvents(count);
  if (count)
    level.GetGem(count, what);
  else
    level.GemsRemain(what);
}

// From 0 at the first level to 1 at the last.
double Progress(const Spot& spot) {
  // A side level is as hard as the level that its branch starts from. In land 1 side spots don't
  // go by that and get a fixed 0.5.
  const int level = spot.kind == SpotKind::MainPath ? spot.number : spot.branchOrigin;
  return spot.land == 1 && spot.kind != SpotKind::MainPath ? 0.5 : level / 3345.0;
}

// Land 1 has a scene before each level but the last.
constexpr const char* kFirstScenes[] = {"Welcome", "Level2", "Level3", "Level4", "Intro",
                                        "Tip1",    "Tip2",   "Tip3",   "Tip4"};

// Scenes are named after a land and one of its levels, or after a place in the land.
void AddScenes(Level& level, const Spot& spot) {
  // Gathers the names that a scene may have, the level's own first, and sets the first of them
  // that has a script.
  const std::string& name = spot.definitionName;
  std::vector<std::string> before = {name, name + "_Intro", name + "Intro", name + "_IntroScript"};
  std::vector<std::string> after = {name + "_Outro", name + "_Outtro", name + "Outro",
                                    name + "Outtro", name + "_OutroScript"};
  if (spot.kind == SpotKind::MainPath) {
    // Counted from 0 within the land, so place 0 is the land's first level.
    const int place = spot.number - FirstLevelOfLand(spot.land);
    before.push_back("Level" + std::to_string(spot.number));
    // This replaces the names gathered so far. Those pushed below still follow it, but count only
    // if this one has no script.
    if (spot.land == 1 && place < int(std::size(kFirstScenes))) before = {kFirstScenes[place]};
    if (place == 0) before.push_back("Intro");
    if (place % 3 == 0) before.push_back("Tip" + std::to_string(place / 3));
    // At place 15 the lines above and here add "Tip5" and then "Act4Intro"; place 0 gives "Intro",
    // "Tip0" and "Act1Intro".
    if (place % 5 == 0) before.push_back("Act" + std::to_string(place / 5 + 1) + "Intro");
    if (place == LevelsInLand(spot.land) - 1) after.insert(after.end(), {"Outro", "Outtro"});
  }
  // Stops at the first script found, and leaves the field unset if there is none. Scripts must be
  // in the record by the time this runs.
  const auto add = [&](const char* field, const std::vector<std::string>& scenes) {
    for (const std::string& scene : scenes) {
      const std::string script = "Land" + std::to_string(spot.land) + "_" + scene;
      if (GlobalRecord("Scripts").Get(script)) return level.Set(field, script);
    }
  };
  add("introScript", before);
  add("outtroScript", after);
}

}  // namespace

void GenerateLevel(const Spot& spot) {
  // The strength is zero until it is set below, which has to happen before the callback takes its
  // copy of the draft.
  Draft draft{.random = Random(SeedOf(spot.definitionName))};
  const double progress = Progress(spot);
  LevelHead head{.land = spot.land};
  if (spot.kind == SpotKind::Event) head.hiddenScreen = "GameScreen_LabLevel";
  if (spot.kind == SpotKind::Mountain) head.hiddenScreen = "GameScreen_KOM";
  // The chance of a large board grows with progress: half at 0.1, and certain from 0.2 on.
  head.board = draft.random.Fraction() < 5 * progress ? Board::Large : Board::Regular;
  // The cast cuts the fraction off, so level 1 has 8 before the draw and 7 to 9 after it, and the
  // last level has 4 to 6.
  head.spins = std::clamp(int(9 - 4 * progress) + draft.From(-1, 1), 2, 10);
  head.gems = draft.random.Fraction() < 0.5 ? 4 : 5;
  // The second star is the measure for the other two. It grows until progress 0.07 and then stays:
  // with 4 colors the stars are at 100000, 1000000 and 2000000.
  const int second = (head.gems == 4 ? 1000000 : 600000) * std::min(1.0, 0.3 + 10 * progress);
  head.stars[0] = second / 10;
  head.stars[1] = second;
  head.stars[2] = 2 * second;
  // Thirds of the way give 0, 1 and 2. The minimum is for the very end, where 3 * 1 would give 3.
  draft.strength = std::min(2, int(3 * progress));

  // Captures copies, so the callback depends neither on the caller's spot nor on this function's
  // variables and may outlive both.
  AddLevel(spot.definitionName, head, [spot, draft, progress](Level& level) {
    // The captured draft can't be changed and stays as it was. Each run draws from a fresh copy
    // and so makes the same level again.
    Draft own = draft;
    const std::string title = TitleOf(spot);
    level.Set("levelName", title);
    std::vector<const Theme*> themes = ThemesOf(spot, title, own);
    // The first goal wins, and titles come before lands. The end needs no check, because ThemesOf
    // always adds Coverage.
    const auto goal =
        std::ranges::find_if(themes, [](const Theme* theme) { return theme->goal.what; });
    Lay(level, own, **goal);
    Aim(level, own, (*goal)->goal);
    // Keeps the theme from being laid a second time below. It must come after Lay and Aim, as the
    // iterator is no good once its element is erased.
    themes.erase(goal);
    // Up to 1, 2 or 3 more themes by strength, as far as there are any. They are laid from the
    // front of the list, and their own goals are not asked for.
    const size_t others = std::min<size_t>(themes.size(), own.From(0, 1 + own.strength));
    for (size_t i = 0; i < others; ++i) Lay(level, own, *themes[i]);
    if (own.random.Fraction() < progress) {
      level.MissingSquares("_Missing");
      level.Feature("hasMissingSquares");
    }
    AddScenes(level, spot);
  });
}
