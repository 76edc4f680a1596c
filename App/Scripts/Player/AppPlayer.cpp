// What a player can reach: the lands in play, and the statistics that are kept of him. Tables that the host reads.

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

// Fills global tables while the module loads, one block for each subject: the counts of lands, the
// places of the stamps, the statistics behind the awards, the ranks, the rows of the dialog and
// the order of power-ups. The blocks pass nothing to each other directly, and what they make is
// reached through its global name. Awards.cpp builds on two of them: it names the statistics in
// its requirements and takes two of the stamp places.
MODULE(AppPlayer)

namespace {

// Below 2^53, about 9e15, so a double still holds every whole number up to it exactly.
constexpr double hugeValue = 1e15;  // the maximum of a statistic that has none

// ForceMaxLands wins over the other setting. Otherwise Max_Unlocked_Land is clamped, so 200 gives
// 145, and a setting that is missing or no number counts as 0 and gives kLandsByDefault. The cast
// drops a fraction. std::clamp needs kLandsByDefault to be no greater than kMostLands.
int LandsInPlay() {
  if (Config().Get("ForceMaxLands")) return kMostLands;
  const Value unlocked = Config().Get("Max_Unlocked_Land");
  return static_cast<int>(std::clamp<double>(unlocked.IsNumber() ? unlocked.Number() : 0, kLandsByDefault, kMostLands));
}

}  // namespace

// TotalLands lies between the other two, both included, because LandsInPlay returns either
// kMostLands or a clamped number.
ON_LOAD {
  Globals().Set("TotalLands_Default", kLandsByDefault);
  Globals().Set("TotalLands_Maximum", kMostLands);
  Globals().Set("TotalLands", LandsInPlay());
}

// The places of nine stamps on a page, row by row.
ON_LOAD {
  const double width = Value(Layout({.iphone5 = 91, .otherwise = 90})).Number();
  const double height = Value(Layout({.iphone = 82, .iphone5 = 90, .ipad = 83, .pc = 65, .otherwise = 85})).Number();
  const double left = Value(Layout({.iphone = 28, .iphone5 = 25, .ipad = 58, .pc = 110, .otherwise = 40})).Number();
  const double top = Value(Layout({.iphone = 160, .iphone5 = 180, .ipad = 180, .pc = 77, .otherwise = 125})).Number();
  Record& positions = GlobalRecord("StampPositions");
  for (int i = 0; i < 9; ++i) positions.Set(i + 1, Point{left + i % 3 * width, top + i / 3 * height});
}

namespace {

// Builds a new table at each call, so a caller can add fields to its own, as the dialog's rows do,
// without changing another statistic. Statistic(1, 8) starts at 1 and has 8 as its maximum.
Value Statistic(double initial = 0, double maximum = hugeValue) {
  return Table{{"initialValue", initial}, {"maximumValue", maximum}, {"decreasing", false}};
}

}  // namespace

ON_LOAD {
  const Value statistics = Table{
      {"slots", Statistic(1, 8)},
      {"features", Statistic(1, 16)},
      {"unlocks", Statistic(3, 69)},
      {"patterns", Statistic(0, 300)},
  };
  for (const char* name : {"games", "topScore", "gems", "diamonds", "superWilds", "keys", "bestPlay", "bestMultiplier",
                           "stars", "awards", "powerups", "burstsMade", "challenges", "levels", "speedMeterValue",
                           "extraTurns", "matches"}) {
    // The general awards ask for some of these by name, such as topScore, burstsMade and awards.
    // Whoever renames one must change it in Awards.cpp too.
    statistics.Set(name, Statistic());
  }
  for (int land = 1; land <= kMostLands; ++land) statistics.Set("land" + std::to_string(land) + "Stars", Statistic());
  for (int land = kFirstLandWithCave; land <= TotalLands(); ++land) {
    // CaveAward spells the same name, "cave5Chests" for land 5, and LandAward does so with
    // "land5Stars". Stars are kept for all lands up to kMostLands, but chests just up to
    // TotalLands().
    statistics.Set("cave" + std::to_string(land) + "Chests", Statistic());
  }
  Globals().Set("AwardStatistics", statistics);
}

// Titles for the number of stars that a player has.
ON_LOAD {
  constexpr std::pair<const char*, int> kRanks[] = {{"Novice", 0}, {"Student", 10}, {"Whiz", 25},   {"Expert", 50},
                                                    {"Pro", 80},   {"Master", 120}, {"Champ", 200}, {"Legend", 300}};
  const Value ranks = new Record;
  for (const auto& [title, stars] : kRanks) ranks.AsRecord().Append(List{STRINGS(title), stars});
  Globals().Set("RankTable", ranks);
}

// What the statistics dialog lists.
ON_LOAD {
  constexpr const char* kRows[][3] = {
      {"games", "Games Played", "The number of games the player has finished."},
      {"totalScore", "Total Score", "The total score accumulated over all games."},
      {"matches", "Matches Made", "The number of matches made over all games."},
      {"gems", "All Gems", "The number of gems matched over all games."},
      {"diamonds", "Diamonds", "Diamonds matched."},
      {"superWilds", "Super Wilds", "Super Wilds matched."},
      {"keys", "Keys", "Keys matched."},
      {"bestPlay", "Best play", "Best play."},
      {"bestMultiplier", "Best Multiplier", "Highest Multiplier."},
      {"words", "Words Played", "Words Played."},
      {"letters", "Letters Played", "Letters used in words."},
      {"coins", "Coins/Gems", "Coins collected."},
      {"rows", "Rows/Columns", "Row and column bonuses."},
      {"vocabSize", "Unique Words", "Different words you have used."},
      {"wordLengthBonus", "Long Word Bonus", "Total of all word length multipliers."},
      {"extraTurns", "Extra Turns", "Extra turns you've gotten from coins and tree."},
      {"powerups", "Powerups", "Powerups found. (does not include initial powerups)"},
      {"rareLetters", "Rare Letters", "Number of Q's, Z's, X's, J's and K's."},
      {"pages", "Pages", "Number of pages filled in the game."},
      {"secrets", "Secret Keys", "Number of secret keys found."},
      {"challenges", "Challenges Beat", "Number of challenges beat."},
      {"levels", "Levels Beat", "Number of levels beat."},
  };
  for (const auto& [name, fullName, description] : kRows) {
    // Starts at 0 with hugeValue as its maximum, like the plain statistics above.
    const Value row = Statistic();
    // The English text itself goes in. Unlike the titles of the ranks, it does not pass through
    // STRINGS here.
    row.Set("fullName", fullName);
    row.Set("description", description);
    GlobalRecord("CommodityStatistics").Set(name, row);
  }
}

// The order in which power-ups are offered.
FUNCTION(void, UpdateSegmentPreferences) {
  // Puts a new list in the global at each call, in place of the one before.
  Globals().Set("SegmentPreferences", List{"ContinueToken", "Hammer", "SuperMatch", "Shifter", "StartBurst",
                                           "MultiplierBonus", "SpinSaver"});
}

ON_LOAD { UpdateSegmentPreferences(); }
