/*
 * Lays the pieces of a level's themes on the draft of its board. A table describes each theme: the
 * limits for its goal, how many pieces it has beside another goal, and either a maker for one
 * piece, which the caller puts on a pattern, or a function that does the laying itself. These
 * functions share the draft. Its random numbers are drawn in a fixed order, so another draw in
 * between changes the boards that follow from it, and its list of taken cells keeps single pieces
 * off each other. ThemesNamed turns a blueprint's list of names into pointers to rows of the
 * table.
 */
#include "App/Scripts/Levels/Generated/Themes.h"

#include <algorithm>

#include "App/Scripts/Levels/Generated/Words.h"
#include "Host/Core/Error.h"

namespace {

// Every other one stands across from the one before, so that the board has a shape.
Place FreeCell(Draft& draft) {
  // A column of -1 means that no cell is chosen yet, which sends the loop below to draw one.
  std::pair cell{-1, -1};
  // After an odd number of cells the next is the mirror image of the last, in the same row: with 9
  // columns, column 2 gets its partner in 9 - 1 - 2 = 6. A cell in the middle column is its own
  // mirror image. It is found among the taken ones then, and the loop draws another.
  if (draft.taken.size() % 2 == 1) {
    cell = {draft.size.columns - 1 - draft.taken.back().first, draft.taken.back().second};
  }
  // Draws are repeated until they hit a cell that isn't taken. They only come from rows 1 to 5, so
  // no more than five cells for each column can be handed out; after that the loop would not end.
  // It knows just the cells in `taken`, not what lies on patterns.
  while (cell.first < 0 || std::ranges::count(draft.taken, cell)) {
    cell = {draft.From(0, draft.size.columns - 1), draft.From(1, 5)};
  }
  draft.taken.push_back(cell);
  return {cell.first, cell.second};
}

// They spread in every other move.
void LayVines(Draft& draft, int count) {
  // Put ties the piece to the pattern and About gives the count for it, so both need the same
  // name. The other functions that lay on a pattern keep to this as well.
  draft.level.Put("_Vines", Vines());
  draft.level.About("_Vines", count);
  draft.level.SpreadSpeed("Vines", {0, 1});
}

// Each torch gets a mix of its own, Torch1, Torch2 and so on, and starts at stage 1, 2 or 3 by
// chance. The name that is put on the cell is made of both: the second torch at stage 3 is
// "Torch2_stage3".
void LayTorches(Draft& draft, int count) {
  for (int torch = 1; torch <= count; ++torch) {
    const std::string mix = "Torch" + std::to_string(torch);
    // The cell is drawn before the stage. Both come from the draft's one generator, so the other
    // order would give the same level another board.
    const Place cell = FreeCell(draft);
    draft.level.TotemMixes("Torch", 4, mix, 1);
    draft.level.Put(cell, mix + "_stage" + std::to_string(draft.From(1, 3)));
  }
  draft.level.TotemDriver(1, count);
}

// Short pipes that lie across, one below the other.
void LayTotems(Draft& draft, int pipes) {
  for (int pipe = 0; pipe < pipes; ++pipe) {
    // A pipe takes three cells, x to x + 2, so with x from 0 to 3 it ends in column 5 at the
    // latest. The rows are 1, 3 and 5 for the three pipes that the table allows at most, with a
    // free row between them.
    const int x = draft.From(0, 3), y = 1 + 2 * pipe;
    draft.level.Totems(
        {{{x, y}, "End", 3, draft.From(1, 2)}, {{x + 1, y}, "Line", 1, 2}, {{x + 2, y}, "End", 1, draft.From(2, 4)}});
  }
}

// Spreads the stars over up to four colours, with at least three of each: 6 make two colours, 12
// or more make four. With fewer than three there is no colour, and nothing is laid.
void LayStars(Draft& draft, int count) {
  const int colors = std::min(4, count / 3);
  for (int color = 1; color <= colors; ++color) {
    const std::string name = ColorName(color), pattern = "_" + name + "Stars";
    draft.level.Starstones(name + "Link", color, pattern);
    // The rounding shares the rest out to the later colours, so that the sum is exactly `count`:
    // 14 stars in four colours become 3, 3, 4 and 4.
    draft.level.About(pattern, (count + color - 1) / colors);
  }
}

// The prize's mix is filled first and handed to the safe by its name. The safes go on single cells
// by way of FreeCell, so they keep clear of torches, switches and other safes that were put down
// before.
void LaySafes(Draft& draft, int count) {
  draft.level.Mix("Prize").Add(SuperWild());
  draft.level.RandomSafe("Safe", {{1, 2, 3, 4}, {1, 2, 3, 4}}, "Prize");
  for (int safe = 0; safe < count; ++safe) draft.level.Put(FreeCell(draft), "Safe_Step0");
}

// The laser is given the name of the very mix that it is added to, and the pattern is filled from
// that mix, too. All three names have to change together.
void LayLasers(Draft& draft, int count) {
  draft.level.Mix("Lasers").Each({1, 2, 3, 4}, Laser(Specials::VerticalSplash, "Lasers"));
  draft.level.Put("_Lasers", "Lasers");
  draft.level.About("_Lasers", count);
}

// Where they aren't the goal they open a gate.
void LaySwitches(Draft& draft, int count) {
  // LayBoard sets hasGates while it lays what stands beside the goal, unless the goal's theme
  // needs room, and takes it back before the goal itself. Switches that are the goal thus come
  // without a fence and without the pattern to match.
  const PieceData piece = Switch("Switch1_Toggle", "Switches");
  if (draft.hasGates) {
    draft.level.Put("_Gate", Fence());
    draft.level.About("_Gate", 6);
    // The entry covers the whole board and is narrowed to fences, so it isn't tied to the six of
    // "_Gate": those that the theme Fences lays fit the filter as well.
    draft.level.Entry("Open", draft.level.WholeBoard(), Nothing).Filter(Fence());
  }
  draft.level.Mix("Switches").Add(draft.hasGates ? piece.MatchPatterns("Open") : piece);
  for (int each = 0; each < count; ++each) draft.level.Put(FreeCell(draft), "Switches");
}

void LayGifts(Draft& draft, int count) {
  draft.level.Mix("Gifts").Each({1, 2, 3, 4}, PieceData().Specials(Specials::AreaSplash));
  // The locked gift gets its mix by name, which must be the one that was filled above.
  draft.level.Put("_Gifts", LockedGift("Gifts"));
  draft.level.About("_Gifts", count);
}

void LayCobwebs(Draft& draft, int count) {
  // These are pieces of coverage on a pattern of their own. That is why the table counts them as
  // "Pattern", which makes AskToClear ask for patterns to be cleared and not for a number of
  // pieces.
  draft.level.Put("_Cobwebs", Coverage());
  draft.level.About("_Cobwebs", count);
  draft.level.Cobwebs();
}

void LayGaps(Draft& draft, int count) {
  // There is no piece to put, as the squares themselves are missing. The theme therefore needs a
  // function where others get by with `piece`.
  draft.level.MissingSquares("_Missing");
  draft.level.About("_Missing", count);
}

// Bursts that fed the end game would keep it going for millions of points.
void LayMakers(Draft& draft, int count) {
  // The makers know the mix only by its name. The end game has one of the same name, with the same
  // four entries but without the splash, so the makers need no change for it.
  draft.level.Mix("Bursts").Each({1, 2, 3, 4}, PieceData().Specials(Specials::HorizontalSplash));
  draft.level.EndGame().Mix("Bursts").Each({1, 2, 3, 4}, PieceData());
  draft.level.Put("_Makers", Maker("Bursts"));
  draft.level.About("_Makers", count);
}

void LayGlass(Draft& draft, int count) {
  // As with the gaps, the pattern is named without a piece, and About adds the count.
  draft.level.SteelGlass("_Glass");
  draft.level.About("_Glass", count);
}

// What the table calls `few` arrives here as a weight: 6 is the boomerangs' share in the mix for
// the reels, not a number of pieces, and nothing is put on the board.
void LayBoomerangs(Draft& draft, int weight) {
  draft.level.AddToReelPieceMix().Add(Boomerang().Name("Boomerang").MatchFlags(0).Weight(weight));
}

// Where the goal's first pieces already stand, one of the two could not be seen.
void LayOnBareGems(Draft& draft, const std::string& pattern, const PieceData& piece, int count) {
  // The filter leaves only pieces without specials to be covered.
  draft.level.Put(pattern, piece).Filter(PieceData().Specials(0));
  draft.level.About(pattern, count);
}

// The row for ice has both `piece` and `lay`. Lay prefers the function, while AskToCollect still
// takes the piece for what the spins bring, so neither can go.
void LayIce(Draft& draft, int count) { LayOnBareGems(draft, "_Ice", Ice(), count); }

void LayTornadoes(Draft& draft, int count) {
  LayOnBareGems(draft, "_Tornadoes", PieceData().Specials(Specials::Tornado).TurnsToVanish(12), count);
}

// What reaches the bottom of one column comes out at the top of another.
void LayPortal(Draft& draft, int) {
  // The way in is at the bottom of column 0, 1 or 2, and the way out three columns further at the
  // top, in 3, 4 or 5, so the two never share a column. The count isn't used: there is one portal.
  const double x = draft.From(0, 2);
  draft.level.Portal({x, draft.size.rows - 1.0}, {x + 3, 0}, "Blue");
}

// The rows up to Dew can be a goal. Those from Gaps on have no `counted` and may not come first in
// a blueprint, since the goal's functions make a string of it, which null doesn't allow. Colors
// has neither `piece` nor `lay`: its counts are all 0, so Lay returns before it would call one,
// and it must not be given an amount to clear. A name may hold no blanks, and is also the name of
// the pattern wherever `piece` is used. The initializers have to follow the order of the members
// in Theme.
constexpr Theme kThemes[] = {
    {.name = "Colors", .firstLevel = 1, .words = "Color Colors Colorful",
     .counted = "Color", .collect = {30, 220}},
    {.name = "Coverage", .firstLevel = 6,
     .words = R"(Checkerboard Checkered Checkers Clear Cloudy Coverage Floor Fog Foggy Frame Mist Misty Mosaic
                 Pattern Patterns Tiles)",
     .feature = "hasCoverage", .room = Room::Needs, .counted = "Pattern", .clear = {12, 44},
     .piece = [](int count) { return Coverage(count > 30 ? 2 : 1); }},
    {.name = "Crates", .firstLevel = 11, .words = "Box Boxed Boxes Crate Crates Wood Wooden",
     .feature = "hasCrates", .few = 6, .counted = "Crate", .clear = {10, 26}, .piece = [](int) { return Crate(); }},
    {.name = "Chests", .firstLevel = 21,
     .words = "Bounty Chest Chests Fortune Gold Golden Jewels Loot Treasure Treasures",
     .feature = "hasChests", .room = Room::Needs, .counted = "Chest", .clear = {2, 8}, .collect = {4, 14},
     .supply = 1, .piece = [](int) { return Chest(); }},
    {.name = "Jails", .firstLevel = 36, .words = "Barred Bars Cage Caged Cell Cells Jail Jailed Jails Prison",
     .feature = "hasJailedSquares", .few = 6, .counted = "Jail", .clear = {8, 26}, .collect = {12, 60}, .supply = 4,
     .piece = [](int) { return Jail(); }},
    {.name = "Vines", .firstLevel = 51,
     .words = R"(Creepers Creeping Garden Hedge Ivy Jungle Leaf Leafy Leaves Liana Lianas Root Roots Thicket Vine
                 Vines)",
     .feature = "hasVines", .few = 4, .counted = "Vine", .clear = {6, 24}, .lay = LayVines},
    {.name = "Barrels", .firstLevel = 66, .words = "Barrel Barrels Cask Casks Drums Keg Kegs Boulder Boulders",
     .feature = "hasBarrels", .few = 6, .counted = "Barrel", .clear = {10, 26}, .collect = {12, 60}, .supply = 4,
     .piece = [](int) { return Barrel().SkinVariant("Barrel"); }},
    {.name = "Bombs", .firstLevel = 81, .words = "Blast Bomb Bombs Dynamite Exploding Explosive Fuse Fuses",
     .feature = "hasBombs", .few = 2, .counted = "Bomb", .collect = {6, 36}, .supply = 2,
     .piece = [](int) { return Bomb(40); }},
    {.name = "Ice", .firstLevel = 96,
     .words = "Cold Freeze Frost Frosted Frosty Frozen Glacial Glacier Ice Iced Icy Polar Snow Snowy Winter",
     .feature = "hasIce", .few = 6, .counted = "Ice.singular", .clear = {10, 28}, .collect = {15, 70}, .supply = 4,
     .piece = [](int) { return Ice(); }, .lay = LayIce},
    {.name = "Lava", .firstLevel = 141,
     .words = "Burning Burnt Cinder Ember Embers Fire Flame Flames Hot Lava Magma Molten Scorched Volcanic",
     .feature = "hasLava", .few = 4, .counted = "Lava.singular", .clear = {6, 22},
     .piece = [](int) { return Lava(); }},
    {.name = "Stones", .firstLevel = 171,
     .words = R"(Basalt Bedrock Brick Bricks Granite Pebble Pebbles Rock Rocks Rocky Rubble Ruined Ruins Stone
                 Stones Tower Towers Wall Walls)",
     .feature = "hasStones", .few = 6, .counted = "Stone", .clear = {8, 24},
     .piece = [](int count) { return Rock(count > 12 ? 1 : 0); }},
    {.name = "Acorns", .firstLevel = 201, .words = "Acorn Acorns Chestnut Coconut Coconuts Nut Nuts Walnuts",
     .feature = "hasCoconuts", .room = Room::Needs, .counted = "Acorn", .clear = {3, 10}, .collect = {6, 28},
     .supply = 2, .piece = [](int) { return Coconut().SkinVariant("Acorn"); }},
    {.name = "Amber", .firstLevel = 216, .words = "Amber Honey Sap Sticky Syrup",
     .feature = "hasAmber", .few = 6, .counted = "Amber", .clear = {12, 28}, .collect = {15, 70}, .supply = 4,
     .piece = [](int) { return Amber(); }},
    {.name = "Locks", .firstLevel = 261, .words = "Key Keys Latch Lock Locked Locks",
     .feature = "hasLocks", .room = Room::Needs, .few = 4, .counted = "Lock", .clear = {4, 20},
     .piece = [](int) { return Lock(); }},
    {.name = "Lasers", .firstLevel = 351, .words = "Beam Beams Laser Lasers Zap",
     .feature = "hasLasers", .room = Room::Takes, .few = 4, .counted = "Laser", .collect = {10, 90}, .lay = LayLasers},
    {.name = "Balloons", .firstLevel = 381, .words = "Balloon Balloons Floating Rising",
     .feature = "hasBalloons", .few = 6, .counted = "Balloon", .clear = {8, 24}, .collect = {12, 60}, .supply = 4,
     .piece = [](int) { return Balloon(); }},
    {.name = "Switches", .firstLevel = 446, .words = "Button Lever Switch Switches Toggle",
     .feature = "hasSwitches", .room = Room::Takes, .few = 4, .counted = "Switch", .collect = {12, 90},
     .lay = LaySwitches},
    {.name = "Rings", .firstLevel = 471, .words = "Ring Ringed Rings",
     .feature = "hasPatternGems", .counted = "Ring", .clear = {14, 36}, .collect = {15, 80}, .supply = 5,
     .piece = [](int) { return Ring(); }},
    {.name = "Safes", .firstLevel = 521, .words = "Safe Safes Vault Vaulting Vaults",
     .feature = "hasSafes", .room = Room::Takes, .few = 2, .counted = "Safe", .clear = {2, 9}, .lay = LaySafes},
    {.name = "Stars", .firstLevel = 571, .words = "Comet Constellation Dwarf Nebula Star Starry Stars Stellar",
     .feature = "hasLinks", .room = Room::Takes, .few = 6, .counted = "Starstone", .clear = {6, 18}, .lay = LayStars},
    {.name = "Gifts", .firstLevel = 596,
     .words = "Gift Gifted Gifts Present Presents Prize Surprise Target Targets Wrapped",
     .feature = "hasLockedGifts", .room = Room::Needs, .few = 4, .counted = "Target", .clear = {4, 20},
     .lay = LayGifts},
    {.name = "Butterflies", .firstLevel = 646, .words = "Butterflies Butterfly Flutter Fluttering Wing Winged Wings",
     .feature = "hasWingedGems", .few = 4, .counted = "Butterfly", .clear = {6, 22}, .collect = {10, 50}, .supply = 3,
     .piece = [](int) { return Wings(); }},
    {.name = "Elevators", .firstLevel = 671, .words = "Elevator Elevators Hoist Lift Lifted Lifts Shaft",
     .feature = "hasElevators", .room = Room::Needs, .counted = "Elevator", .clear = {2, 7},
     .piece = [](int) { return FancyElevator(); }},
    {.name = "Torches", .firstLevel = 721, .words = "Candles Lamp Sconces Torch Torches Torchlit",
     .feature = "hasTorches", .room = Room::Takes, .few = 2, .counted = "Torch", .clear = {2, 6}, .lay = LayTorches},
    {.name = "Totems", .firstLevel = 724, .words = "Idol Puzzle Puzzles Runic Totem Totems",
     .feature = "hasTotems", .room = Room::Takes, .few = 1, .counted = "Puzzle", .clear = {1, 3}, .lay = LayTotems},
    {.name = "Lanterns", .firstLevel = 746, .words = "Lantern Lanterns Lights",
     .feature = "hasBalloons", .few = 6, .counted = "Lantern", .clear = {8, 24}, .collect = {12, 60}, .supply = 4,
     .piece = [](int) { return Lantern(); }},
    {.name = "Cobwebs", .firstLevel = 796, .words = "Cobweb Cobwebs Silk Silky Spider Web Webs",
     .feature = "hasCoverage", .room = Room::Needs, .counted = "Pattern", .clear = {10, 44}, .lay = LayCobwebs},
    {.name = "Dew", .firstLevel = 821,
     .words = "Dew Dewy Droplets Flood Puddle Puddles Rain Raindrops Rainy Soaked Splash Water Watery Wet",
     .feature = "hasAmber", .few = 6, .counted = "Dewdrop", .clear = {12, 28}, .collect = {15, 70}, .supply = 4,
     .piece = [](int) { return Dew(); }},

    {.name = "Gaps", .firstLevel = 2, .words = "Chasm Empty Gap Gaps Hole Holes Island Islands Split",
     .feature = "hasMissingSquares", .room = Room::Takes, .few = 6, .lay = LayGaps},
    {.name = "Fences", .firstLevel = 233, .words = "Fence Fences Gate Gates Pickets",
     .feature = "hasFences", .room = Room::Takes, .few = 4, .piece = [](int) { return Fence(); }},
    {.name = "Makers", .firstLevel = 246, .words = "Factory Machine Maker Makers",
     .feature = "hasMakers", .room = Room::Takes, .few = 2, .lay = LayMakers},
    {.name = "Glass", .firstLevel = 396, .words = "Glass Glassy Window Windows",
     .feature = "hasSteelGlass", .room = Room::Takes, .few = 10, .lay = LayGlass},
    {.name = "Steel", .firstLevel = 415, .words = "Girders Iron Metal Steel",
     .feature = "hasSteel", .room = Room::Takes, .few = 4, .piece = [](int) { return Steel(); }},
    {.name = "Boomerangs", .firstLevel = 621, .words = "Boomerang Boomerangs",
     .feature = "hasBoomerangs", .few = 6, .lay = LayBoomerangs},
    {.name = "Tornadoes", .firstLevel = 696, .words = "Gusts Tornado Tornadoes Whirlwind Wind Windy",
     .feature = "hasTornadoes", .few = 6, .lay = LayTornadoes},
    {.name = "Clouds", .firstLevel = 896, .words = "Dark Darkness Storm Stormy",
     .feature = "hasDarkGems", .few = 8, .piece = [](int) { return DarkCloud(); }},
    {.name = "FloorBombs", .firstLevel = 921,
     .feature = "hasFloorBombs", .few = 4, .piece = [](int) { return FloorBomb(); }},
    {.name = "Portals", .firstLevel = 1721, .words = "Door Portal Portals Wormhole",
     .feature = "hasPortals", .few = 1, .lay = LayPortal},
};

}  // namespace

// The table lives as long as the program, so the span and pointers to its rows stay valid.
std::span<const Theme> Themes() { return kThemes; }

// Keeps the order of the names, which matters: LayBoard takes the first for the goal without
// asking whether there is one, and lays the others before it. A name that stands twice comes out
// twice and is laid twice.
std::vector<const Theme*> ThemesNamed(std::string_view names) {
  std::vector<const Theme*> themes;
  for (const std::string_view name : SplitAtBlanks(names)) {
    // Names are compared whole and with their capitals, so "crates" doesn't find "Crates".
    const Theme* theme = std::ranges::find(kThemes, name, &Theme::name);
    if (theme == std::end(kThemes)) throw Error("there is no theme " + std::string(name));
    themes.push_back(theme);
  }
  return themes;
}
