/*
 * Adds levels made of a head and a body, reads their definitions back and compares parts of them,
 * mostly as literal text. AddLevel only stores the two; the body runs when the definition is read
 * from LevelDefs_Original, so errors in a body surface at that point. Most tests reuse the name
 * "Sample", each new body taking the place of the one before. Two tests look at levels of the game
 * itself, and the last of them takes every written level through the board.
 */
#include "App/Scripts/Levels/Levels.h"

#include <gmock/gmock.h>

#include "Host/Board/Levels.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

// For tests that care about the body alone. It names no board, which gives the large one, as the
// "_Large" spots below show.
constexpr LevelHead kHead = {.land = 5, .spins = 5, .gems = 5, .stars = {1, 2, 3}};

// Reading a field of the result is what makes the definition and runs the body.
Value Made(const std::string& name) { return GlobalRecord("LevelDefs_Original").Get(name); }

// What the body makes of a large level, written as a text.
std::string Made(const LevelBody& body, const char* key) {
  // Adding "Sample" again replaces it, so one test can try several bodies. Callers that pass an
  // empty key want only the body to run, and then look at the level through the other Made.
  AddLevel("Sample", kHead, body);
  return Literal(Made("Sample")["Properties"][key], 8);
}

}  // namespace

class LevelTest : public GameTest {
 protected:
  // The record is global and would carry these levels into later tests, so an empty value is set
  // in their place. A test that adds a level under a new name must list it here.
  ~LevelTest() override {
    for (const char* level : {"Sample", "LateStart"}) {
      GlobalRecord("LevelDefs_Original").Set(level, {});
    }
  }
};

TEST_F(LevelTest, TheHeadIsKnownBeforeTheBodyRuns) {
  // The body holds a reference to this counter, so the definition has to be read before the test
  // function returns.
  int runs = 0;
  AddLevel("LateStart",
           {.land = 118,
            .board = Board::Regular,
            .spins = 3,
            .gems = 4,
            .features = "hasTotems hasStones",
            .stars = {100, 200, 300}},
           [&](Level&) { ++runs; });
  // Looking up a head must not run the body, and an unknown name gives a null pointer. The count
  // of 0 below confirms the first.
  EXPECT_EQ(FindLevelHead("LateStart")->board, Board::Regular);
  EXPECT_EQ(FindLevelHead("NoSuchLevel"), nullptr);
  EXPECT_EQ(runs, 0);
  const Value level = Made("LateStart");
  // The features come from the head: 3 spins give modeSpins3, 4 gems give gemTypes4, and each word
  // of the features text becomes a switch. splashMode is there without being asked for.
  EXPECT_EQ(Literal(level["Features"]),
            "{regularBoard = true, splashMode = true, modeSpins3 = true, gemTypes4 = true, "
            "hasTotems = true, hasStones = true}");
  EXPECT_EQ(runs, 1);
  EXPECT_EQ(level["levelName"], Value("Late Start"));
  EXPECT_EQ(level["resource"], Value("GameScreen_Land118"));
  EXPECT_EQ(level["boosts"], FindGlobal("World118Boosts"));
  // Few spins: one trick more than the land has.
  EXPECT_EQ(level["tricks"].AsRecord().Length(), FindGlobal("World118Tricks").AsRecord().Length() + 1);
  EXPECT_EQ(
      Literal(level["goals"]), R"({main = {"finish"}, stars = {{"score", 100}, {"score", 200}, {"score", 300}}})");
}

TEST_F(LevelTest, LevelsOfEventsAreHiddenAndPlayOnTheScreenOfTheirEvent) {
  // The first pair fixes the type of the list, and the braces after it are converted to that type.
  for (const auto& [name, screen] : {std::pair{"BonusLab2", "GameScreen_LabLevel"},
                                     {"Safekeeping1", "GameScreen_KOM"},
                                     {"Menorah", "GameScreen_Hanukkah"}}) {
    EXPECT_EQ(Made(name)["resource"], Value(screen));
    EXPECT_EQ(Made(name)["hidden"], Value(true)) << name;
    EXPECT_EQ(Made(name)["tricks"], FindGlobal("World1Tricks")) << name;
  }
  // The shown name is split before each capital and before the number.
  EXPECT_EQ(Made("BonusLab2")["levelName"], Value("Bonus Lab 2"));
}

TEST_F(LevelTest, EntriesGiveFieldsBesideTheirSwitches) {
  struct Case {
    Change change;
    const char* entry;
  };
  const PieceData stone = Stone(1).Icon("Icon_Marked");
  const PieceData laser = PieceData().SpawnTypes("LaserV").IsGemSpawner().AnyOneMatchFlag();
  // Most fields come with an "apply" switch, so 1 extra hit also sets applyExtraHits. A plain text
  // names a replacement piece, and Nothing clears the cell. Expected texts that end in a brace
  // also check that no further field follows.
  for (const Case& c : {
           Case{stone,
                "applyPieceSpecials = true, matchFlags = 0, applyMatchFlags = true, "
                "extraHits = 1, applyExtraHits = true, icon = \"Icon_Marked\", "
                "applyIcon = true}"},
           // A spawner's mixes have no switch of their own.
           Case{laser,
                "{patternName = \"Spot_3_2_Large\", isPatternSet = false, spawnTypes = "
                "{\"LaserV\"}, isGemSpawner = true, applyIsGemSpawner = true, "
                "anyOneMatchFlag = true}"},
           Case{"Torch1_stage2", "replacePieces = {\"Torch1_stage2\"}}"},
           Case{Nothing, "clearPieces = true}"},
       }) {
    const std::string made = Made([&](Level& level) { level.Put({3, 2}, c.change); }, "additionalInitialPatterns");
    EXPECT_THAT(made, testing::HasSubstr(c.entry));
  }
}

TEST_F(LevelTest, PlacesNamePatternsSetsAndCells) {
  struct Case {
    Place place;
    const char* pattern;
  };
  // Coordinates become a spot of the large board. A leading underscore puts the level's name in
  // front, so "_Stones" turns into "Sample_Stones". Other names stay as they are, and those of
  // pattern sets also turn isPatternSet to true.
  for (const Case& c :
       {Case{{6, 7}, R"("Spot_6_7_Large", isPatternSet = false)"},
        Case{"_Stones", R"("Sample_Stones", isPatternSet = false)"},
        Case{"Row_7_Large", R"("Row_7_Large", isPatternSet = false)"},
        Case{"PatternSet_RandomSpot_Bottom", R"("PatternSet_RandomSpot_Bottom", isPatternSet = true)"}}) {
    EXPECT_THAT(
        Made([&](Level& level) { level.MissingSquares(c.place); }, "missingSquares"), testing::HasSubstr(c.pattern));
  }
}

TEST_F(LevelTest, APlaceKeepsANameThatWasPutTogether) {
  std::string name = "_AFairlyLongNameOfAPattern";
  const Place place = name;
  // The new text has the same length and is written over the old one, so a Place that merely
  // pointed at the string would now read question marks.
  name.assign(name.size(), '?');
  EXPECT_EQ(place.PatternName("Sample", true), "Sample_AFairlyLongNameOfAPattern");
}

TEST_F(LevelTest, OnlyLikeTotemsShareAMix) {
  const auto with = [](const Totem& second) {
    // The second totem is captured by value, because the body runs after this helper has returned.
    return [second](Level& level) { level.Totems({{{0, 0}, "End", 3, 2, "Shared"}, second}); };
  };
  // Totems under one mix name may differ in their last number, here 2 and 4, which picks the stage
  // they start in. A different kind or a different third number is an error, thrown when Made
  // reads the level.
  Made(with({{1, 0}, "End", 3, 4, "Shared"}), "");
  EXPECT_THROW(Made(with({{1, 0}, "End", 2, 4, "Shared"}), ""), Error);
  EXPECT_THROW(Made(with({{1, 0}, "Line", 3, 4, "Shared"}), ""), Error);
}

TEST_F(LevelTest, EachGroupOfTotemsHasItsPiecesDriverAndRemoval) {
  // The torches are a group of their own after the totems, so their driver is Totem2MatchDriver.
  // The first totem has a 3 and gets four stages, of which its 2 selects the second; the other has
  // a 1 and gets just one stage.
  const auto body = [](Level& level) {
    level.Totems({{{5, 0}, "End", 3, 2}, {{6, 0}, "Curve", 1}});
    level.Torches({{{0, 7}, 1}});
  };
  const Value properties = [&] {
    Made(body, "");
    return Made("Sample")["Properties"];
  }();
  std::string mixes, places, removals;
  for (const Value& mix : properties["additionalNamedMixes"].AsRecord().List()) {
    mixes += mix["name"].String() + " ";
  }
  for (const Value& entry : properties["additionalInitialPatterns"].AsRecord().List()) {
    // Indexes into a Value count from 1, so this is the first piece of the list, whereas the
    // vector that List() returns counts from 0.
    places += entry["patternName"].String() + "=" + entry["replacePieces"][1].String() + " ";
  }
  for (const Value& entry : properties["additionalNamedPatterns"].AsRecord().List()) {
    removals += entry["entryName"].String() + " ";
  }
  EXPECT_EQ(mixes,
            "Totem1a_stage1 Totem1a_stage2 Totem1a_stage3 Totem1a_stage4 Totem1b_stage1 "
            "Totem1MatchDriver Torch1_stage1 Torch1_stage2 Torch1_stage3 Torch1_stage4 "
            "Totem2MatchDriver ");
  EXPECT_EQ(places,
            "Spot_5_0_Large=Totem1a_stage2 Spot_6_0_Large=Totem1b_stage1 "
            "Spot_0_7_Large=Torch1_stage1 ");
  EXPECT_EQ(removals, "Remove_Totem1 Remove_Totem2 ");
}

TEST_F(LevelTest, TotemsTakeNoGroupThatHasADriver) {
  const auto body = [](Level& level) {
    // The driver made by hand takes group 1, so the torches have to move on to group 2.
    level.TotemDriver(1, 2);
    level.Torches({{{0, 7}, 1}});
  };
  EXPECT_THAT(Made(body, "additionalNamedMixes"), testing::HasSubstr("Totem2MatchDriver"));
}

TEST_F(LevelTest, GoalsAreCountedAsTheirWordsSay) {
  struct Case {
    LevelBody body;
    const char* goal;
  };
  // "Ring" brings its own plural and icon. An empty verb drops the last field altogether, and
  // clearing patterns has a count of 0.
  for (const Case& c : {
           Case{[](Level& level) { level.GetGem(10, "Ring"); },
                R"({"getGem", 10, "Ring", "Rings", {icon = "Icon_Marked"}, "Collect"})"},
           Case{[](Level& level) { level.GemsRemain("Ring").Verb(""); },
                R"({"gemsRemain", 0, "Ring", "Rings", {icon = "Icon_Marked"}})"},
           Case{[](Level& level) { level.TriggerEvents(3); }, R"({"triggerEvents", 3, "Puzzle", "Puzzles", "Solve"})"},
           Case{[](Level& level) { level.ClearPatterns(); }, R"({"patterns", 0})"},
       }) {
    Made(c.body, "");
    EXPECT_EQ(Literal(Made("Sample")["goals"]["main"]), c.goal);
  }
  // A gem that isn't known throws once the goal is made, so a misspelt name can't become a goal.
  EXPECT_THROW(Made([](Level& level) { level.GetGem(1, "Unicorn"); }, ""), Error);
}

TEST_F(LevelTest, PiecesOfAMixWeighOneUnlessTheySayOtherwise) {
  // Blue is given no data and gets its own name and a weight of 1. Red has the flag 8, the fourth
  // bit, and its name "Gem" becomes "Gem4". Its weight of 0 must survive and not be taken for a
  // missing one.
  const auto body = [](Level& level) { level.Mix("Gems").Each({Blue}).Each({Red}, PieceData().Name("Gem").Weight(0)); };
  EXPECT_EQ(Made(body, "additionalNamedMixes"), R"({{{matchFlags = 1, name = "Blue", weight = 1}, )"
                                                R"({name = "Gem4", weight = 0, matchFlags = 8}, name = "Gems"}})");
}

TEST_F(LevelTest, LasersFireNothingInTheEndGame) {
  AddLevel("Sample", kHead, [](Level& level) { level.LaserMix("Lasers", Specials::VerticalSplash, {1, 4}, "Skin"); });
  const Value properties = Made("Sample")["Properties"];
  // The mix has the same name in both tables. During play its second piece is a laser with a
  // vertical splash, while in the end game the plain laser flag is all that its first piece has.
  const Value during = properties["additionalNamedMixes"][1];
  const Value after = properties["endGameProperties"]["additionalNamedMixes"][1];
  EXPECT_EQ(during[2]["specials"], SpecialsValue(Specials::Laser | Specials::VerticalSplash));
  EXPECT_EQ(after["name"], during["name"]);
  EXPECT_EQ(after[1]["specials"], SpecialsValue(Specials::Laser));
}

// Although a definition is made only when it is read.
TEST_F(LevelTest, TricksAreThoseThatTheSettingsNamedAtTheStart) {
  // The setting changes before the level is even added, and still the fourth trick is SpinNow and
  // not WildSpin.
  Config().Set("TricksDefault_Trick2_OneMoreSpin", "WildSpin");
  AddLevel("Sample", {.land = 5, .spins = 2, .gems = 5, .stars = {1, 2, 3}}, [](Level&) {});
  EXPECT_EQ(Made("Sample")["tricks"][4]["name"], Value("SpinNow"));
}

// The board logs every mix, entry and pattern that a level names and lacks.
TEST_F(LevelTest, WrittenLevelsHaveAllThatTheyName) {
  // One logged line from a single level is enough to fail the test.
  for (const std::string& level : WrittenLevels()) board::FindLevel(level);
  EXPECT_EQ(Log(), "");
}
