// What a player can reach: the lands in play, star cards and their rewards, award stamps and the statistics that earn
// them, ranks. Tables that the host reads.

#include <algorithm>

#include "App/Scripts/Levels/Order/LandMap.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppPlayer)

namespace {

constexpr int kLandsByDefault = 143;
constexpr int kMostLands = 145;
constexpr int kFirstLandWithCave = 5;
constexpr double hugeValue = 1e15;  // the maximum of a statistic that has none

int LandsInPlay() {
  if (Config().Get("ForceMaxLands")) return kMostLands;
  const Value unlocked = Config().Get("Max_Unlocked_Land");
  return static_cast<int>(std::clamp<double>(unlocked.IsNumber() ? unlocked.Number() : 0, kLandsByDefault, kMostLands));
}

int LandCount() { return FindGlobal("TotalLands").Integer(); }

}  // namespace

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

constexpr const char* kRankTitles[] = {
    "Visitor", "Thank You!", "Friend", "You're The Best!", "Player", "You're Swell", "Varsity", "Some Love", "Captain",
    "Big Thanks!", "Experienced", "You Are Awesome!", "Champ", "Huge Thanks!", "Superb", "You Rock!", "Distinguished",
    "Love Ya!", "Brilliant", "Our Favorite!", "Expert", "A Lot Of Love!", "Crackerjack", "You Are Amazing!", "Virtuoso",
    "We Heart You!", "Master", "Best Friend", "Maven", "Biggest Fan", "Genius", "You're a Star", "A Natural",
    "Superstar", "Sparkling", "You're Golden", "Dazzling", "Star Power", "Electric", "Shooting Star", "Atomic",
    "Inconceivable", "Radiant", "Legendary", "Magnificent", "Phenomenal", "Sensational", "A True Hero",
    "One in a Million", "Prodigy"};

Value TimeOffReward(int index, const Value& value) {
  return Table{{"rewardClass", "TimeOff"},
               {"index", index},
               {"value", value},
               {"name", STRINGS(std::to_string(index) + (index == 1 ? " Minute Off" : " Minutes Off"))},
               {"description", STRINGS("Life now refills quicker!")},
               {"image", "Heart_purchase.png"}};
}

Value BonusScoreReward(int index, const Value& value) {
  const char* const description = index == 1   ? "VIP Points added to final score!"
                                  : index == 2 ? "More VIP points added to final score!"
                                               : "Even more VIP points added to final score!";
  return Table{{"rewardClass", "BonusScore"},
               {"index", index},
               {"value", value},
               {"name", STRINGS(index == 1 ? "VIP Bonus Score" : "VIP Bonus Upgrade")},
               {"description", STRINGS(description)},
               {"image", "IconVIPBonus.png"}};
}

Value GiftReward(int index, const Value& value) {
  const std::string gift = "Gift" + std::to_string(index);
  const auto text = [&](const char* field) {
    const Value key = Config().Get(gift + field);
    return key.IsText() ? Value(STRINGS(key.String())) : Value();
  };
  return Table{{"rewardClass", "Consumable"},
               {"index", index},
               {"value", value},
               {"name", text("_name")},
               {"description", text("_description")},
               {"image", Config().Get(gift + "_image")}};
}

struct RewardKind {
  const char* name;
  int count;
  Value (*make)(int index, const Value& value);
};
constexpr RewardKind kRewardKinds[] = {
    {"Life", 15, TimeOffReward}, {"VIPBonusScore", 11, BonusScoreReward}, {"Gift", 29, GiftReward}};

}  // namespace

// What the fifty star cards ask for and give, by the settings.
FUNCTION(void, UpdateStarRanks) {
  const Value rewards = new Record, ranks = new Record;
  for (const RewardKind& kind : kRewardKinds) {
    for (int index = 1; index <= kind.count; ++index) {
      const std::string name = kind.name + std::to_string(index);
      rewards.Set(name, kind.make(index, Config().Get(name + "_value")));
    }
  }
  for (const char* title : kRankTitles) {
    const std::string rank = "StarRank" + std::to_string(ranks.AsRecord().Length() + 1);
    ranks.AsRecord().Append(Table{{"name", STRINGS(title)},
                                  {"requirement", Config().Get(rank + "_requirement")},
                                  {"reward", Config().Get(rank + "_reward")}});
  }
  Globals().Set("StarRewards", rewards);
  Globals().Set("StarRank", ranks);
}

ON_LOAD { UpdateStarRanks(); }

namespace {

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
    statistics.Set(name, Statistic());
  }
  for (int land = 1; land <= kMostLands; ++land) statistics.Set("land" + std::to_string(land) + "Stars", Statistic());
  for (int land = kFirstLandWithCave; land <= LandCount(); ++land) {
    statistics.Set("cave" + std::to_string(land) + "Chests", Statistic());
  }
  Globals().Set("AwardStatistics", statistics);
}

namespace {

// A stamp that is earned when one statistic reaches a level.
struct Award {
  std::string image;
  std::string fullName, description, completedDescription;
  std::string statistic;
  int level;
  const char* progressType = nullptr;  // "Highest" of a best value, "Count" of a running count
  // Keys of the texts that tell how far the player is; the plural's serve where one is missing.
  std::string plural, singular, zero;
};

std::string FilledLine(const char* key, const std::vector<Value>& values) {
  return Format(STRINGS(key) + "\n", values);
}

Value TextList(const std::string& key) { return key.empty() ? Value() : Value(List{STRINGS(key)}); }

Value AwardEntry(const Award& award) {
  const std::string image = "Award_" + award.image + ".png";
  return Table{
      {"fullName", award.fullName},
      {"description", award.description},
      {"completedDescription", award.completedDescription},
      {"visualProperties", Table{{"image", image}}},
      {"haveProperties", Table{{"image", image}, {"alpha", 255}}},
      {"lackProperties", Table{{"image", image}, {"alpha", 120}}},
      {"dialogProperties", Table{{"image", image}}},
      {"visualPropertiesLarge", Table{{"resource", "LargeAwardProperties"}}},
      {"hilightColor", "White"},
      {"requirements", List{award.statistic}},
      {"requiredLevels", List{award.level}},
      {"requirementFormatsPlural", TextList(award.plural)},
      {"requirementFormatsSingular", TextList(award.singular)},
      {"requirementFormatsZero", TextList(award.zero)},
      {"progressType", award.progressType ? Value(award.progressType) : Value()},
  };
}

// The texts of a general award go by its name.
struct GeneralAward {
  std::string name;
  const char* statistic;
  int level;
  const char* progressType;
  bool hasSingular, hasZero;
};

Value GeneralAwardEntry(const GeneralAward& award, const std::string& description) {
  return AwardEntry({.image = award.name,
                     .fullName = STRINGS(award.name),
                     .description = description,
                     .completedDescription = STRINGS(award.name + "Found"),
                     .statistic = award.statistic,
                     .level = award.level,
                     .progressType = award.progressType,
                     .plural = award.name + "Plural",
                     .singular = award.hasSingular ? award.name + "Singular" : "",
                     .zero = award.hasZero ? award.name + "Zero" : ""});
}

const GeneralAward kGeneralAwards[] = {
    {"BigScore", "topScore", 5'000'000, "Highest", false, true},
    {"CrazyBigScore", "topScore", 15'000'000, "Highest", false, true},
    {"BurstWizard", "burstsMade", 200, "Count", true, true},
    {"GemMaven", "gems", 10'000, "Count", true, true},
    {"SuperWildPro", "superWilds", 250, "Count", true, true},
    {"MatchMaker", "matches", 10'000, "Count", true, true},
    {"MultiAmazing", "bestMultiplier", 7, "Highest", false, false},
    {"ThePlayer", "games", 100, "Count", true, true},
};

// By land number.
constexpr const char* kLandTitles[] = {
    "The Hills Have Stars", "Lake Walk", "Amaranthine Stars", "Cave Art", "Lord of the Jungle",
    "Temple Stars", "Hot to Trot", "Best Served Cold", "Beach Comber", "Tomb Matcher",
    "Pandas Love Gems!", "Gems in High Places", "Of Gods and Moles", "Twisty, Turny Matches",
    "An Oasis of Gems!", "Gems Falling Like Leaves", "Circle of Life", "The King's Gems",
    "Canal Gems", "A Fistful of Gems", "Wall of Gems", "Into the Woods", "Garden of Stars",
    "Starlight", "Shooting Stars", "Prehistoric Sky", "Diamonds in the Sky", "Vacationland",
    "Gold Digger", "Dungeon Crawl", "Ring of Stars", "Star-On Machine", "Safecracking Star",
    "Treasure Island", "Astronomer", "Collect Your Prize", "Southern Cross", "Mega Star",
    "Bright Lights, Big City", "Star Chaser", "Star-chaeologist", "Star Student",
    "Out of This World", "Thrill Ride", "Park Ranger", "Diamonds in the Sky",
    "Wealth Redistributor", "Over the Rainbow", "Architect", "Dancing Queen", "Love in Bloom",
    "Mountaineer", "Earn Your Wings", "Hole in One", "Rock Star", "Space Cadet", "Dungeoneer",
    "Sheriff's Commendation", "Lantern Master", "Gondolier", "Celestial Pharaoh", "Leafer",
    "Fortune Seeker", "Order of the Rainbow", "Shoot the Moon", "Arcade Champ",
    "Stealer of Hearts", "Blown Away", "Mesmerizing Lights", "Adventurer", "Bamboozled",
    "G'Day Mate", "Bailout", "Light of the Festival", "Whimsical", "Glacial", "Gem Pile",
    "Song of the Forest", "Awesome Artifacts", "Gusty Butterflies", "Quantum Portal Physicist",
    "Explosive Escapist", "Maze Master", "Castle Competition", "Party Pal", "Rain Dance",
    "Spelunker", "Sparkling Stars", "Playing With Fire", "Time Traveler", "Machinist", "Tea Time!",
    "90 Star Resort", "Champion", "Vacationer", "Tech Tamer", "Distinguished Digger", "Coconutty",
    "Memory Lane", "Party Animal", "Winner's Pride", "Barrel Buster", "Daring Delver",
    "Ace Snow Beast Tracker", "Urban All-Star", "Vine Vanquisher", "Heroes of Cabbie Con",
    "Seeker of Secret Switches", "Gem Collector", "Laser Tag Champion", "Navigator",
    "Epic Snow Fort", "Butterfly Rescuer", "Portal Master", "Treasure Hunter", "Best Party Ever",
    "Blast Off!", "Puzzle Solver", "Pristine Jungle", "Gadgeteer", "Gem Hero", "Gamer",
    "Master Miner", "Heart of the Maze", "All-Star Collector", "Castle Savior", "Maker Mischief",
    "Rillane Master", "Tag, You're It!", "Celebrator Of Gifts", "Trailblazer", "Nutcracker",
    "Expert Excavator", "A Wonderful Success!", "Expert Explorer", "Speleologist",
    "Storm of Stars", "Fearless", "Ancient Treasure Trove", "Mighty Heroes", "Tea Party",
    "Awesome Astronomers", "Coconut Crazy", "Gem Rescuer", "Archaeologist",
};
constexpr const char* kPicturesOfFirstLands[] = {
    "TheHillsHaveStars", "LakeWalk", "AmarathineStars", "CaveArt", "LordoftheJungle",
    "TempleStars", "HottoTrot", "BestServedCold", "BeachComber", "TombMatcher", "PandasLoveGems",
    "GemsinHighPlaces", "OfGodsandMoles", "TwistyTurnyMatches", "AnOasisofGems",
    "GemsFallinglikeLeaves", "CircleofLife", "TheKingsGems", "CanalGems", "AFistfulofGems",
    "WallofGems", "IntotheWoods", "GardenofStars", "Starlight", "ShootfortheStars",
    "PrehistoricSky", "DiamondsintheSky", "Vacationland",
};

Value LandAward(int land) {
  constexpr int kStarsOfLevel = 3;
  const int stars = kStarsOfLevel * (LevelsInLand(land) + SidePathsInLand(land));
  const bool hasOwnPicture = land <= static_cast<int>(std::size(kPicturesOfFirstLands));
  const Value entry = AwardEntry({
      .image = hasOwnPicture ? kPicturesOfFirstLands[land - 1] : "Land" + std::to_string(land),
      .fullName = STRINGS(kLandTitles[land - 1]),
      .description = FilledLine("Get all %d stars in land %d.", {stars, land}),
      .completedDescription = FilledLine("You got all the stars in land %d.", {land}),
      .statistic = "land" + std::to_string(land) + "Stars",
      .level = stars,
      .plural = "You have collected %1% stars.",
      .singular = "You have collected 1 star.",
      .zero = "You have not yet collected\nany stars.",
  });
  if (land == 41) entry["visualProperties"].Set("position", FindGlobal("StampPositions.5"));
  if (land == 42) entry["visualProperties"].Set("position", FindGlobal("StampPositions.7"));
  return entry;
}

// The stamps of all caves share a picture, with the number of the cave on it.
Value CaveNumber(int land) {
  return Table{
      {"resource", "Label"},
      {"alignment", "TopLeft"},
      {"alignTo", "TopLeft"},
      {"alignmentOffset", {12, 12}},
      {"text", "C" + std::to_string(land)},
      {"font", Table{{"resource", "Font"}, {"fontName", "Dozize_Rariroz.ida"}, {"fontSize", 19}}},
      {"textColor", "Rillane_TreasureStamp_Blue"},
      {"shadowColor", "White"},
      {"shadowOffset", {1, 1}},
      {"shadowAlpha", 255},
      {"widthLimit", 40},
  };
}

Value NumberWithAlpha(int alpha) { return Table{{"resource", "Label"}, {"alpha", alpha}, {"shadowAlpha", alpha}}; }

// Three for each level of the cave. Lands beyond the last count like it.
int ChestsInCave(int land) { return 3 * CaveLevelsInLand(std::min(land, kMostLands)); }

Value CaveAward(int land) {
  const int chests = ChestsInCave(land);
  const Value entry = AwardEntry({
      .image = "TreasureCave",
      .fullName = Format(STRINGS("Cave %d Completed"), {land}),
      .description = FilledLine("Get all %d chests in Treasure Cave %d.", {chests, land}),
      .completedDescription = FilledLine("You got all the chests in Treasure Cave %d.", {land}),
      .statistic = "cave" + std::to_string(land) + "Chests",
      .level = chests,
      .plural = "You have collected %1% chests.",
      .singular = "You have collected 1 chest.",
      .zero = "You have not yet collected\nany chests.",
  });
  entry["visualProperties"].Set("StampLabel", CaveNumber(land));
  entry["haveProperties"].Set("StampLabel", NumberWithAlpha(255));
  entry["lackProperties"].Set("StampLabel", NumberWithAlpha(120));
  return entry;
}

}  // namespace

TEMPLATE(LargeAwardProperties) { return Table{{"resource", "Actor"}, {"extraScale", 2}}; }

ON_LOAD {
  constexpr int kPlannedLands = 150;
  Record& chests = GlobalRecord("TreasureCaveChests");
  for (int land = kFirstLandWithCave; land <= kPlannedLands; ++land) chests.Set(land, ChestsInCave(land));
}

ON_LOAD {
  const Value awards = new Record;
  for (const GeneralAward& award : kGeneralAwards) {
    awards.Set(award.name, GeneralAwardEntry(award, STRINGS(award.name + "Find")));
  }
  for (int land = 1; land <= LandCount(); ++land) awards.Set("StarsLand" + std::to_string(land), LandAward(land));
  for (int land = kFirstLandWithCave; land <= LandCount(); ++land) {
    awards.Set("TreasureCave" + std::to_string(land), CaveAward(land));
  }
  // The collector has all the others.
  const int others = static_cast<int>(awards.AsRecord().Count());
  awards.Set("AwardCollector", GeneralAwardEntry({"AwardCollector", "awards", others, nullptr, true, false},
                                                 Format(STRINGS("AwardCollectorFind"), {others})));
  Globals().Set("AwardList", awards);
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
    const Value row = Statistic();
    row.Set("fullName", fullName);
    row.Set("description", description);
    GlobalRecord("CommodityStatistics").Set(name, row);
  }
}

// The order in which power-ups are offered.
FUNCTION(void, UpdateSegmentPreferences) {
  Globals().Set("SegmentPreferences", List{"ContinueToken", "Hammer", "SuperMatch", "Shifter", "StartBurst",
                                           "MultiplierBonus", "SpinSaver"});
}

ON_LOAD { UpdateSegmentPreferences(); }
