#include "App/Scripts/Levels/Generated/Titles.h"

#include <algorithm>
#include <cctype>
#include <span>

#include "App/Scripts/Levels/Generated/Words.h"
#include "App/Scripts/Levels/Order/LandMap.h"

namespace {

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
    {"Land8_Level4", "Frozen Brook"}, {"Land8_Level5", "Cold Paws"}, {"Land8_Level6", "Hoarfrost"},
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
};

constexpr Spelling kWords[] = {
    {"Abodeof", "Abode of"}, {"Burstof", "Burst of"}, {"Callfor", "Call for"}, {"Offthe", "Off the"},
    {"Outof", "Out of"}, {"Stripesand", "Stripes and"}, {"Upthe", "Up the"}, {"Wallof", "Wall of"},
    {"Windowof", "Window of"}, {"Dont", "Don't"}, {"Everyones", "Everyone's"}, {"Its", "It's"}, {"Whats", "What's"},
    {"Wheres", "Where's"}, {"lab", "Lab"},
};

// Their first word takes an apostrophe.
constexpr std::string_view kPossessives = R"(
    IdolsEye OraclesDoor BullsEye LionsShare CatsCradle ScarecrowsWatch GriffinsNest FoolsGold DragonsDoor
    JackalsDen PandorasSwitches CrowsNest CometsTale RainbowsEnd DeputysRounds BeesNest TimesUp CuratorsChoice
    JestersBoxes VillainsLair HeronsWatch ChampionsCup ParrotsPerch DragonsBreath KnightsKey JourneysEnd
    ExplorersHat)";

constexpr std::string_view kSmallWords = "A An And As At By For From In Of On Or The To With";

const Spelling* Find(std::span<const Spelling> spellings, std::string_view inName) {
  const auto found = std::ranges::find(spellings, inName, &Spelling::inName);
  return found == spellings.end() ? nullptr : &*found;
}

bool IsAmong(std::string_view list, std::string_view word) { return std::ranges::count(SplitAtBlanks(list), word) > 0; }

// "1357", "Land9Side4" and "Barrels_Arc4_1" say only where a level once stood.
bool IsCode(const std::vector<std::string_view>& words) {
  const auto isNumber = [](std::string_view word) { return std::isdigit(word[0]) != 0; };
  const auto isPlace = [&](std::string_view word, std::string_view next) {
    return (word == "Land" || word == "Arc") && isNumber(next);
  };
  return std::ranges::all_of(words, isNumber) || std::ranges::adjacent_find(words, isPlace) != words.end();
}

std::string TitleByPlace(const Spot& spot) {
  const std::string land = Lands::GetLand(spot.land)["landName"].String();
  return land + (spot.kind == SpotKind::SidePath ? " Tunnel " : " ") + std::to_string(spot.number);
}

}  // namespace

std::string TitleOf(const Spot& spot) {
  const std::string_view stem = StemOf(spot.definitionName);
  if (const Spelling* given = Find(kTitles, stem)) return std::string(given->inTitle);
  const std::vector<std::string_view> words = WordsOf(stem);
  if (IsCode(words)) return TitleByPlace(spot);
  std::string title;
  for (size_t i = 0; i < words.size(); ++i) {
    const Spelling* spelling = Find(kWords, words[i]);
    std::string word(spelling ? spelling->inTitle : words[i]);
    if (i == 0 && IsAmong(kPossessives, stem)) word.insert(word.size() - 1, "'");
    if (i > 0 && i + 1 < words.size() && IsAmong(kSmallWords, word)) word[0] = static_cast<char>(std::tolower(word[0]));
    title += (i == 0 ? "" : " ") + word;
  }
  return title;
}
