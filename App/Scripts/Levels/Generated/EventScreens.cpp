/*
 * Picks the screen for an event level by looking its name up in a map that is filled once, at the
 * first call, from the lists of names below.
 */
#include "App/Scripts/Levels/Generated/EventScreens.h"

#include <unordered_map>

#include "App/Scripts/Levels/Generated/Words.h"

namespace {

struct Occasion {
  const char* screen;
  // Names with blanks between them. The list for summer runs over two lines, so the splitting has
  // to take a line break for a blank, too.
  std::string_view levels;
};
constexpr Occasion kOccasions[] = {
    {"GameScreen_Christmas", "UnderTheTree SnowDays GingerbreadHouse 12DaysOfChristmas DownTheChimney PenguinSlide"},
    {"GameScreen_NewYear", "DazzlingDanceParty BallDrop DragonDance NewYearsEve"},
    {"GameScreen_Halloween", "Masquerade TrickOrTreat"},
    {"GameScreen_July4", "PatrioticFlight"},
    {"GameScreen_MardiGras", "ParadeOfGems"},
    {"GameScreen_AstroDay", "StarChart ExploreTheStars"},
    {"GameScreen_LighthouseDay", "LightingTheLighthouse"},
    {"GameScreen_BalloonsAroundTheWorldDay", "FloatingAndFlying"},
    {"GameScreen_OldRock", "UnderTheRocks"},
    {"GameScreen_MothersDay", "BringingTheFeast TurkeyDinner PumpkinPie WarmHeart OpenHearted"},
    {"GameScreen_Summer", R"(SpringTide ButterflyHunt PotOfGold EndOfTheRainbow EggSunday ChocolateBunny
                             EasterBasket PlantingTrees)"},
};

}  // namespace

const char* EventScreenOf(std::string_view level) {
  static const auto screens = [] {
    std::unordered_map<std::string_view, const char*> byLevel;
    for (const Occasion& occasion : kOccasions) {
      // Assignment overwrites, so a level that stood under two occasions would get the screen of
      // the later one.
      for (const std::string_view name : SplitAtBlanks(occasion.levels)) byLevel[name] = occasion.screen;
    }
    return byLevel;
  }();
  const auto found = screens.find(level);
  return found == screens.end() ? "GameScreen_LabLevel" : found->second;
}
