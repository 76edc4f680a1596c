/*
 * Makes the title that a level shows from the name of its definition. A stem that is listed in
 * kTitles has its title ready. Any other is split into words, which are corrected one at a time
 * with the help of the smaller tables and joined by blanks. Last of all TitleOf looks at the full
 * name again, to tell whether the title needs a 2 because a level of the main path has it already.
 */
#include "App/Scripts/Levels/Generated/Titles.h"

#include <algorithm>
#include <cctype>
#include <span>

#include "App/Scripts/Levels/Generated/Words.h"
#include "App/Scripts/Levels/Levels.h"

namespace {

// Serves two tables with different keys: a whole stem in kTitles, a single word in kWords.
struct Spelling {
  std::string_view inName;
  std::string_view inTitle;
};

// By the stems of names.
constexpr Spelling kTitles[] = {
    {"CoverageCrate_RightSide", "Lopsided"}, {"CoverageCrate_Frame", "Wooden Frame"},
    {"CrateBlockDrop2", "Bottom Shelf"}, {"Chest_Floor", "Treasure Floor"},
    {"CoverageCrate_Blocks1", "Building Blocks"}, {"Drop_Empty1", "Mind the Gap"},
    {"Drop_Empty_Large1", "The Long Drop"}, {"BigCrateBoard2", "Deck Cargo"}, {"BigCrateBoard3", "Full Hold"},
    {"JailCoverage1", "Behind Bars"}, {"JailCoverage2", "Cell Floor"}, {"JailCoverage3", "Dark Corridor"},
    {"JailCoverage4", "Guard Room"}, {"GemJailScore1", "Loose Bars"}, {"GemJailScore2", "Rusty Hinges"},
    {"GemJailScore3", "Early Release"}, {"GemJailScore4", "Open Doors"}, {"BigJailBoard1", "The Great Cavern"},
    {"VinesPattern1", "First Tendrils"}, {"VinesPattern2", "Green Carpet"}, {"VinesPattern3", "Undergrowth"},
    {"VinesPattern4", "Forest Floor"}, {"VinesRemove1", "Pruning Time"}, {"VinesRemove2", "Tangled Up"},
    {"VinesRemove3", "Cutting Through"}, {"VinesRemove4", "Weeding"}, {"VinesRemove5", "Overgrown"},
    {"BigVineBoard1", "Deep Jungle"},
    {"BarrelsDrop1", "Roll Them Out"}, {"BarrelsDrop2", "Downhill"}, {"BarrelsDrop3", "Down the Stairs"},
    {"BarrelsDrop4", "Heavy Load"}, {"BarrelsDrop5", "Tumbling Down"}, {"BarrelsRemove1", "Staves and Hoops"},
    {"BarrelsRemove2", "Splinters"}, {"BarrelsRemove3", "Empty the Cellar"}, {"BarrelsPattern1", "Temple Floor"},
    {"BarrelsPattern2", "Jaguar Spots"}, {"BarrelsPattern3", "Storeroom"}, {"BigBarrelBoard1", "The Great Hall"},
    {"BombPattern1", "Sparks in the Sand"}, {"BombPattern2", "Powder Trail"}, {"BombPattern3", "Hot Ground"},
    {"BigBombBoard1", "The Big Bang"},
    {"Land8_Level1", "First Frost"}, {"Land8_Level2", "Fox Tracks"}, {"Land8_Level3", "Snowdrift"},
    {"Land8_Level4", "Cooped Up"}, {"Land8_Level5", "Cold Paws"}, {"Land8_Level6", "Hoarfrost"},
    {"Land8_Level7", "White Meadow"}, {"Land8_Level8", "The Den"}, {"Land8_Level9", "Flurries"},
    {"Land8_Level10", "Slippery Slope"}, {"Land8_Level11", "Winter Coat"}, {"Land8_Level13", "Sleet"},
    {"Land8_Level14", "North Wind"}, {"Land8_Level15", "Valley's End"},
    {"CoverageWaves", "Rolling Waves"}, {"CoverageTomb1", "Antechamber"}, {"CoverageTomb2", "Dusty Tomb"},
    {"CoverageTomb3", "Inner Chamber"}, {"6ColorClear", "Six Colors"}, {"HalfReels", "Half Measures"},
    {"HalfReels2", "The Other Half"}, {"VineGrowerTest", "Green Fingers"}, {"CoconutTest", "Hard Nuts"},
    {"4StoneTest", "Standing Stones"}, {"AmberTest", "Caught in Amber"}, {"FenceTest", "Fenced In"},
    {"MakerIntro", "Gem Makers"}, {"LockTest", "Under Lock and Key"}, {"Barrel2Test", "Over a Barrel"},
    {"BasicBoxes", "Garden Boxes"}, {"BasicBoxes2", "Window Boxes"}, {"KeyGemTest", "Prospecting"},
    {"PickaxeTest", "Swing the Pickaxe"}, {"SwitchTest", "Flip the Switch"}, {"RingIntro", "With This Ring"},
    {"12RedBlue", "One, Two, Red, Blue"}, {"Re:Fuse", "Re: Fuse"}, {"WaterDropExample", "Morning Dew"},
    {"FreightElevators_Intro", "Freight Elevators"}, {"Land58SafeTutorial", "Safe Conduct"},
    {"IceOLated", "Ice-olated"}, {"WhackAMole", "Whack-a-Mole"}, {"Fences!!!", "Fences!"},
    {"GottaCatchEmAll", "Beachcombing"}, {"GetTheCodeDontExplode", "Get the Code"}, {"LightVsDark", "Light vs. Dark"},
    {"RevisedBlockerLab1", "Blocker Lab 1"}, {"RevisedBlockerLab2", "Blocker Lab 2"},
    {"RevisedBlockerLab3", "Blocker Lab 3"},
    {"GemJail1", "Barred Windows"}, {"GemJail2", "Bail Money"}, {"GemJail3", "Slippery Keyhole"},
    {"VineChests1", "Creeper's Hoard"}, {"VineChests2", "Buried in Green"}, {"BombDrop1", "Watch the Fuse"},
    {"BombDrop2", "Short Fuses"}, {"BombDrop3", "Tick, Tick, Tick"}, {"BombDrop4", "Seconds to Spare"},
    {"BombDungeon1", "Powder Cellar"}, {"BombDungeon2", "No Open Flames"}, {"BombDungeon3", "Handle With Care"},
    {"BombDungeon4", "The Magazine"}, {"Land8Side4", "Under the Ice"}, {"Land9Side4", "Wreck of the Barrel Boat"},
    {"Land10Side4", "The Jaguar's Cupboard"}, {"Land11Side4", "Ember Burrow"}, {"Land12Side4", "Chimney Climb"},
    {"Land13Side4", "Fallen Columns"}, {"Land14Side4", "Wrong Turn"}, {"Land15Side4", "Dry Well"},
    {"Land16Side4", "Squirrel's Larder"}, {"Land17Side4", "Termite Towers"}, {"Land18Side4", "Royal Cellar"},
    {"GemTreasures2", "The Second Offering"}, {"BoulderBombs2", "Rolling Thunder"}, {"LavaSeeds2", "Hotbed"},
    {"SplitLevel2", "Mezzanine"}, {"JailhouseRocks2", "Chain Gang"}, {"JailhouseRocks3", "Rock Bottom"},
    {"JailhouseRocks5", "Encore in Cell Five"}, {"DoNotOpen2", "Told You So"}, {"Battlement1", "Outer Wall"},
    {"Battlement2", "Arrow Slits"}, {"Battlement3", "The Ramparts"}, {"PictureFrame2", "Gilt Edges"},
    {"DelayedGratification2", "Worth the Wait"}, {"RingChute2", "Second Helping of Rings"},
    {"Land42_Seed6a", "Lamplight Seed"}, {"Land42_Seed6b", "Frosted Lanterns"},
    {"CobwebShooter2", "Spinning Lessons"}, {"DrillingAndRefilling2", "Bore and Pour"},
    {"ThrowingBarrels2", "Heave!"}, {"ThrowingBarrels3", "Ho!"}, {"Barrels_Arc4_1", "Base Camp Stores"},
    {"Barrels_Arc4_2", "Rolling Uphill"}, {"Barrels_Arc4_3", "Thin Air"}, {"Barrels_Arc4_4", "Summit Supplies"},
    {"FreightElevators_2", "Going Up"}, {"FreightElevators_3", "Weight Limit"},
    {"ElevatorsInJails1", "Stuck Between Floors"}, {"ElevatorsInJails2", "Press for Help"},
    {"ElevatorsInJails3", "Top Floor, Please"}, {"RingsAndStones1", "Set in Stone"},
    {"RingsAndStones2", "Stone Setting"}, {"Land63Arc3_Boss", "The Claim Jumper"},
    {"Land64Arc5_4", "Rainbow Wrapping"}, {"SurprisePresents2", "Another Surprise"},
    {"Grinch", "The Gift Snatcher"}, {"VantorlyGifted", "Greatly Gifted"}, {"1355", "Shell Game"},
    {"1357", "Balloon Booth"}, {"1358", "Barrel Toss"}, {"1359", "Prize Counter"}, {"1360", "Grab Bag"},
    {"1361", "Pop Till You Drop"}, {"1363", "High Striker"}, {"1366", "Grand Prize"}, {"1400", "Lift Off"},
    {"1403", "Vines in the Wind"}, {"1407", "Up, Up and Away"}, {"1411", "Tumbleweeds"}, {"1417", "Eye of the Storm"},
    {"SteelBeams", "Heavy Lifting"}, {"FoggyWebs", "Sticky Fingers"}, {"SteelCargo", "Locked Cargo"},
    {"PillarsOfGlass", "Pillars of Light"}, {"GoldUnderGlass", "Gold Under Lock"}, {"SteelGates", "Lantern Gate"},
    {"SpiderLace", "Hot Barrels"}, {"GlassSafe", "Barrels Behind Glass"}, {"ThroughTheFences", "Locks in the Sky"},
    {"WabbitSeason", "Hare Raising"}, {"NewYearsEve", "New Year's Eve"},
    {"GrapesOfWrath", "Sour Grapes"}, {"SongOfIceOrFire", "Ice or Fire"},
    {"TurbolaserField", "Bright Crossfire"}, {"StayOnTarget", "Steady Aim"},
    {"ExhaustPort", "The Narrow Vent"}, {"ChainChomp", "Snack Chain"}, {"FallOfAcorns3", "Fall Of Acorns 3"},
    {"FallOfAcorns4", "Fall Of Acorns 4"}, {"FallOfAcorns5", "Fall Of Acorns 5"},
};

// The keys are words as WordsOf splits them off, with their capitals. One entry may give two
// words: "Wallof" becomes "Wall of", which then passes for a single word, so its "of" isn't looked
// up among the small ones and has to be written small here. An entry holds for each title that is
// put together from words: "Its" becomes "It's" everywhere, and a name that means it otherwise
// needs a row in kTitles.
constexpr Spelling kWords[] = {
    {"Abodeof", "Abode of"}, {"Burstof", "Burst of"}, {"Callfor", "Call for"}, {"Offthe", "Off the"},
    {"Outof", "Out of"}, {"Stripesand", "Stripes and"}, {"Upthe", "Up the"}, {"Wallof", "Wall of"},
    {"Windowof", "Window of"}, {"Dont", "Don't"}, {"Heres", "Here's"},
    {"Everyones", "Everyone's"}, {"Its", "It's"}, {"Whats", "What's"},
    {"Wheres", "Where's"}, {"lab", "Lab"}, {"Grey", "Gray"}, {"Pinata", "Piñata"},
};

// Their first word takes an apostrophe.
constexpr std::string_view kPossessives = R"(
    IdolsEye OraclesDoor BullsEye LionsShare CatsCradle ScarecrowsWatch GriffinsNest FoolsGold DragonsDoor
    JackalsDen PandorasSwitches CrowsNest CometsTale RainbowsEnd DeputysRounds BeesNest TimesUp CuratorsChoice
    JestersBoxes VillainsLair HeronsWatch ChampionsCup ParrotsPerch DragonsBreath KnightsKey JourneysEnd
    ExplorersHat)";

// Written with a capital, because a word is looked up here before it loses its own.
constexpr std::string_view kSmallWords = "A An And As At By For From In Of On Or The To With";

// Null when there is no such name. The first of two equal names wins. What it returns points into
// the caller's table, which must outlive it, as the constant ones here do.
const Spelling* Find(std::span<const Spelling> spellings, std::string_view inName) {
  const auto found = std::ranges::find(spellings, inName, &Spelling::inName);
  return found == spellings.end() ? nullptr : &*found;
}

// Compares whole words, so that "Or" isn't found inside "For", as it would be by searching the
// text of the list.
bool IsAmong(std::string_view list, std::string_view word) { return std::ranges::count(SplitAtBlanks(list), word) > 0; }

std::string TitleOfStem(std::string_view stem) {
  // A title from the table is final, and none of the steps below touch it. "Fall Of Acorns 3"
  // keeps its capital O that way.
  if (const Spelling* given = Find(kTitles, stem)) return std::string(given->inTitle);
  const std::vector<std::string_view> words = WordsOf(stem);
  std::string title;
  for (size_t i = 0; i < words.size(); ++i) {
    // The correction comes first, so the steps after it work on the corrected word and not on the
    // one in the name.
    const Spelling* spelling = Find(kWords, words[i]);
    std::string word(spelling ? spelling->inTitle : words[i]);
    // The whole stem is looked up, not the word, so the same first word in another name stays as
    // it is. The last letter is cut off and comes back behind the apostrophe: "Fools" gives "Fool"
    // and then "Fool's", for "Fool's Gold". Whatever that letter is gets lost, so a stem may be
    // listed only if its first word ends in s.
    if (i == 0 && IsAmong(kPossessives, stem)) word = word.substr(0, word.size() - 1) + "'s";
    // The first and the last word keep their capital even if they are small ones: End, Of, The and
    // Rainbow become "End of the Rainbow". A word that is on the list has at least one letter, so
    // there is a first one to change.
    if (i > 0 && i + 1 < words.size() && IsAmong(kSmallWords, word)) word[0] = static_cast<char>(std::tolower(word[0]));
    title += (i == 0 ? "" : " ") + word;
  }
  return title;
}

// Many side paths continue a level of the main path, and have its name.
bool IsSecondOfItsName(std::string_view level) {
  // The name of the main path's level is all that stands before the first "_side": for
  // "Maze_side1" that is "Maze".
  const size_t end = level.find("_side");
  // Without the first test a name that has no "_side" would be looked up whole, since substr takes
  // npos for the rest of the text, and a level would count as the second of itself. The answer
  // also depends on which levels FindLevelHead knows at the time. GenerateLevel asks for the title
  // inside the function that it hands to AddLevel, not while it adds the level.
  return end != level.npos && FindLevelHead(level.substr(0, end));
}

}  // namespace

// The title comes from the stem, but the 2 is decided by the full name. It is added at the very
// end, so a title from kTitles gets it as well: "Downhill" would become "Downhill 2". It is a 2
// for each such side level, however many share the name.
std::string TitleOf(const Spot& spot) {
  return TitleOfStem(StemOf(spot.definitionName)) + (IsSecondOfItsName(spot.definitionName) ? " 2" : "");
}
