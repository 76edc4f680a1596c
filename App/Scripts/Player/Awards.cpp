// The award stamps: nine general ones, one for the stars of each land and one for the chests of each cave.

#include <algorithm>

#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds the global AwardList, in which each stamp has one entry under its own key. General
// awards, lands and caves each fill an Award in their own way, and AwardEntry turns that into the
// nested tables of pictures, texts and requirements. Lands and caves then add to the finished
// entry what is special to them. The last block gathers everything, and the collector must come at
// its end, because its level is the number of entries made before it.
MODULE(AppPlayer)

namespace {

// A stamp that is earned when one statistic reaches a level.
struct Award {
  // The middle of a file name: AwardEntry makes "Award_TreasureCave.png" of "TreasureCave".
  std::string image;
  // Finished texts, which the callers have already put through STRINGS. The last three fields are
  // still keys, and AwardEntry looks them up.
  std::string fullName, description, completedDescription;
  std::string statistic;
  // Pairs with the statistic: the two become the single items of requiredLevels and requirements,
  // so they stand at the same position in both lists.
  int level;
  // Left at nullptr, as for lands, caves and the collector, it gives an empty Value in the entry.
  const char* progressType = nullptr;  // "Highest" of a best value, "Count" of a running count
  // Keys of the texts that tell how far the player is; the plural's serve where one is missing.
  std::string plural, singular, zero;
};

// The line break is added after the look-up, so the key in the string table has to stand without
// it. The values must come in the order of the key's places: first the stars, then the land.
std::string FilledLine(const char* key, const std::vector<Value>& values) {
  return Format(STRINGS(key) + "\n", values);
}

// An empty key gives an empty Value and not a list with an empty text, which is how a missing
// singular or zero is told from a present one.
Value TextList(const std::string& key) { return key.empty() ? Value() : Value(List{STRINGS(key)}); }

// The picture is the same whether the stamp is earned or not, and only alpha differs, 255 against
// 120. The properties are separate tables, so CaveAward can put a different StampLabel into each.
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
  // Both the picture and the texts hang on it: "GemMaven" needs the keys "GemMaven",
  // "GemMavenFind", "GemMavenFound" and "GemMavenPlural", and by the two flags below also
  // "GemMavenSingular" and "GemMavenZero".
  std::string name;
  const char* statistic;
  int level;
  const char* progressType;
  // Where one is false, the key stays empty and TextList leaves that text out.
  bool hasSingular, hasZero;
};

// The description is handed in because the collector's has a number to be filled in, while the
// others take theirs as it stands.
Value GeneralAwardEntry(const GeneralAward& award, const std::string& description) {
  // Designated initializers must follow the order in which Award declares its fields, so a field
  // moved there must move here too.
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

// Two awards may share a statistic, as topScore serves at 5'000'000 and again at 15'000'000. The
// collector is missing here since its level is known only when all the others are made.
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
// Land 1 comes first and no land may be skipped. These are parts of file names, so their spelling
// follows the pictures and not the titles: land 25 has "ShootfortheStars" here but "Shooting
// Stars" as its title.
constexpr const char* kPicturesOfFirstLands[] = {
    "TheHillsHaveStars", "LakeWalk", "AmarathineStars", "CaveArt", "LordoftheJungle",
    "TempleStars", "HottoTrot", "BestServedCold", "BeachComber", "TombMatcher", "PandasLoveGems",
    "GemsinHighPlaces", "OfGodsandMoles", "TwistyTurnyMatches", "AnOasisofGems",
    "GemsFallinglikeLeaves", "CircleofLife", "TheKingsGems", "CanalGems", "AFistfulofGems",
    "WallofGems", "IntotheWoods", "GardenofStars", "Starlight", "ShootfortheStars",
    "PrehistoricSky", "DiamondsintheSky", "Vacationland",
};

// Lands count from 1, and kLandTitles needs a title for each land that is passed in, since land -
// 1 is its index.
Value LandAward(int land) {
  constexpr int kStarsOfLevel = 3;
  // Side paths count like levels: 12 levels and 2 side paths give 3 * 14 = 42 stars.
  const int stars = kStarsOfLevel * (LevelsInLand(land) + SidePathsInLand(land));
  // The list has 28 names, so land 28 still uses "Vacationland", while land 29 gets "Land29" and
  // with it "Award_Land29.png".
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
  // StampPositions counts from 1 in rows of three, so 5 is the middle of the page and 7 the start
  // of the last row. The table is filled by an ON_LOAD in AppPlayer.cpp and has to be there when
  // this runs.
  if (land == 41) entry["visualProperties"].Set("position", FindGlobal("StampPositions.5"));
  if (land == 42) entry["visualProperties"].Set("position", FindGlobal("StampPositions.7"));
  return entry;
}

// The stamps of all caves share a picture, with the number of the cave on it.
Value CaveNumber(int land) {
  // The full look of the label, "C5" for land 5. CaveAward puts it into visualProperties, while
  // the tables for having and lacking the stamp get just the alphas from NumberWithAlpha.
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

// The shadow has an alpha of its own, 255 in CaveNumber, and would stay at full strength behind a
// faded number if it were not set too.
Value NumberWithAlpha(int alpha) { return Table{{"resource", "Label"}, {"alpha", alpha}, {"shadowAlpha", alpha}}; }

// Three for each level of the cave. Lands beyond the last count like it.
int ChestsInCave(int land) { return 3 * CaveLevelsInLand(std::min(land, kMostLands)); }

Value CaveAward(int land) {
  // A cave of 4 levels gives 12. The same number goes into the description and the required level,
  // so the two agree.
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
  // 255 and 120 are the alphas that AwardEntry gives the picture. Change them together, or the
  // number no longer fades with its stamp.
  entry["haveProperties"].Set("StampLabel", NumberWithAlpha(255));
  entry["lackProperties"].Set("StampLabel", NumberWithAlpha(120));
  return entry;
}

}  // namespace

// AwardEntry refers to this template by its name in a text, so the two must be renamed together.
TEMPLATE(LargeAwardProperties) { return Table{{"resource", "Actor"}, {"extraScale", 2}}; }

// Runs to kPlannedLands, not to TotalLands() like the awards. The keys are land numbers and so
// begin at 5.
ON_LOAD {
  Record& chests = GlobalRecord("TreasureCaveChests");
  for (int land = kFirstLandWithCave; land <= kPlannedLands; ++land) chests.Set(land, ChestsInCave(land));
}

// With 145 lands in play there are 8 general awards, 145 for lands and 141 for the caves of lands
// 5 to 145, so the collector asks for 294. An award added after the count would not be among those
// it needs.
ON_LOAD {
  const Value awards = new Record;
  for (const GeneralAward& award : kGeneralAwards) {
    awards.Set(award.name, GeneralAwardEntry(award, STRINGS(award.name + "Find")));
  }
  for (int land = 1; land <= TotalLands(); ++land) awards.Set("StarsLand" + std::to_string(land), LandAward(land));
  for (int land = kFirstLandWithCave; land <= TotalLands(); ++land) {
    awards.Set("TreasureCave" + std::to_string(land), CaveAward(land));
  }
  // The collector has all the others.
  const int others = static_cast<int>(awards.AsRecord().Count());
  awards.Set("AwardCollector", GeneralAwardEntry({"AwardCollector", "awards", others, nullptr, true, false},
                                                 Format(STRINGS("AwardCollectorFind"), {others})));
  Globals().Set("AwardList", awards);
}
