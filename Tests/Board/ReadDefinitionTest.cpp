/*
 * Checks how a level's table of values becomes a Definition: which list wins, which switches
 * count, how patterns are found and what is logged. The tables are built in code or parsed from
 * text, and FindRows stands in for the lookup of patterns. The last part damages a rich level at
 * random places, reads it and plays it to the end, so that odd values show whether they break the
 * reading or the game.
 */
#include "Host/Board/ReadDefinition.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "Host/Board/SimplePlayer.h"
#include "Host/Core/Log.h"
#include "Host/Core/ReadValue.h"
#include "Host/Core/Record.h"
#include "Host/Core/Table.h"
#include "Tests/Board/Boards.h"

namespace board {
namespace {

// Writes specials the way a level does, as a record with true under each name. SpecialNamed has to
// know every name in the list, as its result is used directly.
Value SetOf(Specials specials) {
  const Value set = new Record;
  for (const char* name :
       {"CantCover", "DontMoveDown", "DontCountForCoverage", "BlockSplash", "SpreadAdjacent", "SplashImmune",
        "Valuable", "MatchAtBottom", "DontCountForMatchSize", "ForbidClearEverything", "Freeze"}) {
    if (specials & *SpecialNamed(name)) set.Set(name, true);
  }
  return set;
}

// A row of each board, and a set with both.
std::vector<Value> FindRows(std::string_view name, bool isPatternSet) {
  // One board has 7 rows of 6 columns, the other 8 rows of 7, and each has its bottom row filled.
  // A name is found only as the kind it is: Bottom as a set, the rows as single patterns.
  const Value small = List{"", "", "", "", "", "", "XXXXXX"};
  const Value large = List{"", "", "", "", "", "", "", "XXXXXXX"};
  if (isPatternSet) return name == "Bottom" ? std::vector{small, large} : std::vector<Value>();
  if (name == "Row_6") return {small};
  if (name == "Row_7_Large") return {large};
  return {};
}

Definition Read(const Value& properties) { return ReadDefinition("Test", Table{{"Properties", properties}}, FindRows); }

TEST(ReadDefinition, OverridesBeforeItAdds) {
  // An override changes a weight, or appends an element if the name is new. The factor takes Red
  // from 11 to 5.5, and only then does the addition append a second Blue. Had it come before the
  // override, its 25 would have become 0 as well.
  const Definition level =
      Read(Table{{"addToBoardPieceMix", List{Table{{"name", "Blue"}, {"matchFlags", 1}, {"weight", 25}}}},
                 {"overrideBoardPieceMix",
                  List{Table{{"name", "Blue"}, {"weight", 0}}, Table{{"name", "BlueTargets"}, {"weight", 11}}}},
                 {"multiplyBoardPieceMix", List{Table{{"name", "Red"}, {"weight", 0.5}}}}});
  std::string mix;
  for (const MixElement& element : level.boardMix.elements) {
    mix += element.name.Text() + " " + NumberText(element.weight) + ", ";
  }
  EXPECT_EQ(mix, "Blue 0, Green 11, Purple 11, Red 5.5, Yellow 11, BlueTargets 11, Blue 25, ");
}

TEST(ReadDefinition, AValueOfAnEntryCountsWithItsSwitch) {
  struct Case {
    Value entry;
    PieceFields fields;
  };
  // A value without its switch, or with the switch off, leaves the field unset. A switch without a
  // value sets the field to empty: no icon, or matchFlags of 0, which is not the same as unset. A
  // matchFlags of false counts as not given, while specials of 0 are an empty set.
  const Case cases[] = {
      {Table{{"icon", "Icon_Marked"}}, {}},
      {Table{{"applyIcon", true}, {"icon", "Icon_Marked"}}, {.icon = "Icon_Marked"}},
      {Table{{"applyIcon", true}}, {.icon = Name()}},
      {Table{{"applyMatchFlags", true}}, {.matchFlags = 0}},
      {Table{{"applyMatchFlags", false}, {"matchFlags", 4}}, {}},
      {Table{{"applyMatchFlags", true}, {"matchFlags", false}}, {}},
      {Table{{"applyPieceSpecials", true}, {"specials", SetOf(kStone)}}, {.specials = kStone}},
      {Table{{"applyPieceSpecials", true}, {"specials", 0}}, {.specials = 0}},
      {Table{{"applyIsGemSpawner", true}, {"isGemSpawner", true}, {"spawnTypes", {"Lasers"}}},
       {.spawnTypes = Names{"Lasers"}, .isGemSpawner = true}},
  };
  for (const Case& each : cases) {
    const PatternEntry entry = Read(Table{{"additionalInitialPatterns", List{each.entry}}}).initialPatterns.at(0);
    EXPECT_EQ(entry.piece, each.fields) << Literal(each.entry);
  }
}

TEST(ReadDefinition, TakesPatternsOfTheBoardsOwnSize) {
  const auto cells = [](const char* name, bool isSet, bool isLarge) {
    const Value level =
        Table{{"Features", Table{{"largeBoard", isLarge}}},
              {"Properties",
               Table{{"useSteelGlass", true}, {"steelGlass", Table{{"patternName", name}, {"isPatternSet", isSet}}}}}};
    return ReadDefinition("Test", level, FindRows).steelGlass;
  };
  const Pattern small = {Cells::Row(6) & Cells::Rectangle(6, 7)};
  const Pattern large = {Cells::Row(7)};
  // A set yields the pattern of the level's board size. A single pattern is taken as it is, even
  // the large one on a small board. A name wrongly marked as a set is still found as a single
  // pattern, and an unknown one gives no cells.
  EXPECT_EQ(cells("Bottom", true, false), small);
  EXPECT_EQ(cells("Bottom", true, true), large);
  EXPECT_EQ(cells("Row_7_Large", false, false), large);  // by column and row
  EXPECT_EQ(cells("Row_6", true, true), small);          // it is no set
  EXPECT_EQ(cells("Unknown", false, true), Pattern());
}

TEST(ReadDefinition, LogsUnknownNamesOnce) {
  TakeLogLines();
  const Value properties =
      Table{{"reelMixes", {"Wilds", "ReelDefaultMix"}}, {"boardMixes", {"Wilds", "", "BasicGems"}}};
  Read(properties);
  // The second reading must add no line, and the first only one, though both lists name the mix.
  // The empty name and the two standard mixes go unmentioned.
  Read(properties);
  EXPECT_EQ(TakeLogLines(), std::vector<std::string>{"fault: Level Test has no mix \"Wilds\"."});
}

TEST(ReadDefinition, OnlyALimitOfTimeMakesSpinsEndless) {
  const auto spins = [](const char* level) { return ReadDefinition("Test", ReadValues(level)[0], FindRows).spins; };
  // A limit of time makes spins endless unless a feature gives their number. A limit of 0 counts
  // as none, which leaves the usual 5.
  EXPECT_EQ(spins("{timeLimitInSeconds = 90}"), kEndlessSpins);
  EXPECT_EQ(spins("{timeLimitInSeconds = 90, Features = {modeSpins20 = true}}"), 20);
  EXPECT_EQ(spins("{timeLimitInSeconds = 0}"), 5);
}

// A mix among the entries, and an entry among the mixes.
TEST(ReadDefinition, EndGameItemsInTheWrongListSwitchOff) {
  const EndGameChanges endGame =
      Read(
          Table{{"endGameProperties", Table{{"additionalNamedPatterns", List{Table{{"name", "Makers"}, {"delay", -1}}}},
                                            {"additionalNamedMixes", List{Table{{"entryName", "Switch"}}}}}}})
          .endGame;
  // Whichever list a name was given in, it must end up in both: as a mix with a delay of -1, which
  // delivers nothing, and as an entry without cells, which changes nothing.
  for (const Name name : {"Makers", "Switch"}) {
    const auto mix = std::ranges::find(endGame.mixes, name, &Mix::name);
    ASSERT_NE(mix, endGame.mixes.end());
    EXPECT_EQ(mix->delay, -1);
    ASSERT_TRUE(FindEntry(endGame.entries, name));
    EXPECT_TRUE(FindEntry(endGame.entries, name)->pattern.empty());
  }
}

// Much of the format in one level.
Value MakeBusyLevel() {
  // The parts refer to each other: the pattern Stone lays pieces of the mix Stones, and the
  // driver's events call both patterns. A change in one place can therefore reach the others. Each
  // call parses the text anew, which matters because Mutate alters the records in place.
  return ReadValues(R"({
    Features = {largeBoard = true, modeSpins3 = true, gemTypes4 = true, treasureChest = true},
    goals = {main = {getGem, 9, Stone, Stones, {specials = {SpreadAdjacent = true}}, Break},
             stars = {{score, 100}, {score, 200}, {score, 300}}},
    Properties = {
      additionalNamedMixes = {
        {name = Stones,
         {specials = {SpreadAdjacent = true}, spawnTypes = {Stones}, matchPatterns = {Clear}},
         {matchFlags = 15, anyOneMatchFlag = true, spreadSpecials = {CantCover = true, Freeze = true}},
         events = {{eventType = emitCount, count = 2, newDelay = 1, reset = true}}},
        {name = Driver, delay = -1, cooldowns = {0, 1},
         events = {{eventType = getGem, gemType = {}, patterns = {Stone}, cooldown = 1},
                   {eventType = population, count = 3, comparator = less,
                    gemType = {specials = {SpreadAdjacent = true}}, patterns = {Stone, Clear},
                    setCooldowns = {0, 2}, incrementGoal = true}}}},
      additionalNamedPatterns = {
        {entryName = Clear, patternName = Row_6, isPatternSet = false, clearPieces = true},
        {entryName = Stone, patternName = Bottom, isPatternSet = true, replacePieces = {Stones},
         filter = {specials = 0, retry = true}, randomAdditionalPositions = 2}},
      additionalInitialPatterns = {
        {patternName = Row_6, isPatternSet = false, replacePieces = {Stones}},
        {patternName = Row_7_Large, isPatternSet = false, applyExtraHits = true, extraHits = 1,
         applyPieceSpecials = true, specials = {CantCover = true, DontMoveDown = true},
         applyCancelSpecials = true, cancelSpecials = {CantCover = true, DontMoveDown = true},
         applyTurnsToLoss = true, turnsToLoss = 20, applyMatchRequirement = true,
         matchRequirement = 2}},
      additionalRegularPlacements = {{specials = {SpreadAdjacent = true}, frequencies = {2, 0, 1}}},
      portals = {{{0, 7}, {3, 0}, PortalEntrance_1, PortalExit_1}},
      patternsAreSpreaders = true,
      spreadSpeed_Ice = {2, 1},
      endGameProperties = {additionalNamedMixes = {{name = Driver, delay = -1}}}}})")[0];
}

// Every record below the value, itself included.
void CollectRecords(const Value& value, std::vector<Value>& records) {
  // The values must form a tree: with a record that contained itself the recursion would not end.
  if (!value.IsRecord()) return;
  records.push_back(value);
  for (const Record::Entry& entry : value.AsRecord().Entries()) {
    CollectRecords(entry.value, records);
  }
}

// Puts something else in the place of a random entry: a value of any kind, or a part of a donor.
void Mutate(const Value& level, const Value& donor, Random& random) {
  const auto draw = [&](const auto& choices) { return choices[random.Below(static_cast<int>(std::size(choices)))]; };
  std::vector<Value> records;
  CollectRecords(level, records);
  std::vector<Value> parts;
  CollectRecords(donor, parts);
  const Value record = draw(records);
  const std::vector<Record::Entry> entries = record.AsRecord().Entries();
  // An empty record has no entry to draw, so this change is skipped.
  if (entries.empty()) return;
  const Value others[] = {
      {}, true, false, 0, -1, 1, 7, 0.5, 1e300, -1e300, std::nan(""), "", "Stones", "Clear", draw(parts), draw(parts)};
  record.Set(draw(entries).key, draw(others));
}

TEST(ReadDefinition, BearsEveryFault) {
  // The fixed seed repeats the same faults in every run. The generator runs on across the rounds,
  // so a failing round can't be replayed without those before it.
  Random random(7);
  for (int round = 0; round < 400; ++round) {
    const Value level = MakeBusyLevel();
    // One to eight changes, depending on the round. Each gets a fresh donor: with a shared one, a
    // part could be put inside itself, and CollectRecords would not come back.
    for (int change = round % 8; change >= 0; --change) Mutate(level, MakeBusyLevel(), random);
    SCOPED_TRACE(round);
    const auto definition = std::make_shared<const Definition>(ReadDefinition("Fault", level, FindRows));
    Game game = NewGame(definition, {.seed = 1});
    PlayToTheEnd(game);
    Continue(game);
    EXPECT_GE(game.score, 0);
  }
}

}  // namespace
}  // namespace board
