// The developers' tools over a handful of levels of their own.
#include <gmock/gmock.h>

#include "App/Scripts/Levels/Levels.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

using testing::HasSubstr;

namespace {

// Replaces a global for the time of a test.
class Replaced {
 public:
  // The old value is read in the initializer list, before the body overwrites the global. Objects
  // for the same global may nest, as they are destroyed in reverse order and each puts back what
  // it found.
  Replaced(const char* name, const Value& value) : name_(name), old_(Globals().Get(name)) {
    Globals().Set(name, value);
  }
  // A copy would restore the old value a second time, perhaps after something else had been set.
  Replaced(const Replaced&) = delete;
  ~Replaced() { Globals().Set(name_, old_); }

 private:
  // Only the pointer is kept, so the name must outlive the object. The callers here pass string
  // literals.
  const char* name_;
  Value old_;
};

// Finds a script function among the globals by its name and wraps each argument in a Value, so
// that one call can mix texts, numbers, lists and tables.
template <class... Values>
Value Call(const char* function, const Values&... values) {
  return FindGlobal(function).Call({Value(values)...});
}

// A set of levels is a table whose keys are the level names. This turns it into a list of those
// keys in the order of its entries, which the expected texts below depend on.
Value Names(const Value& set) {
  const Value names = new Record;
  for (const Record::Entry& entry : set.AsRecord().Entries()) names.AsRecord().Append(entry.key);
  return names;
}

}  // namespace

// The members replace the globals that the tools read. They are initialized in the order of
// declaration, so level_ and faulty_ must stay above defs_, which holds them both.
class LevelVerifierTest : public GameTest {
 protected:
  // A level without faults. Its event names the entry "Remove", which additionalNamedPatterns
  // defines, and its flags of 6 are the bits 4 and 2, which the Bitmask searches rely on.
  const Value level_ = Table{
      {"levelName", "Fine"},
      {"introScript", "Land1_Intro"},
      {"Features", Table{{"splashMode", true}, {"modeSpins12", true}, {"hasIce", true}}},
      {"goals", Table{{"stars", {{"score", 100}, {"score", 200}, {"score", 300}}}}},
      {"Properties", Table{{"additionalNamedPatterns",
                            {Table{{"entryName", "Remove"}, {"patternName", "Row_1"}, {"isPatternSet", false}}}},
                           {"additionalNamedMixes",
                            {Table{{1, Table{{"skinVariant", "Link3"}, {"turnsToLoss", 10}, {"flags", 6}}},
                                   {"events", {Table{{"patterns", {"Remove"}}}}}}}}}}};
  // Each of the five entries has one fault of its own: no isPatternSet, no patternName, a pattern
  // that doesn't exist, a plain pattern used as a set, and a matchPatterns entry although the
  // level has no additionalNamedPatterns. The level also lacks a levelName.
  const Value faulty_ = Table{
      {"Features", Table{{"splashMode", true}}},
      {"goals", Table{{"stars", {{"score", 1}, {"score", 2}, {"score", 3}}}}},
      {"Properties", Table{{"additionalInitialPatterns",
                            {Table{{"patternName", "Row_1"}}, Table{{"isPatternSet", false}},
                             Table{{"patternName", "Row_99"}, {"isPatternSet", false}},
                             Table{{"patternName", "Row_1"}, {"isPatternSet", true}},
                             Table{{"patternName", "Row_1"}, {"isPatternSet", false}, {"matchPatterns", {"X"}}}}}}}};
  const Replaced defs_{"LevelDefs", Table{{"Fine", level_}, {"Faulty", faulty_}}};
  // "Fine" is placed twice, here as level 1 and below as a side level, while "Faulty" is placed
  // nowhere. That is why reports on "Faulty" say <unknown>.
  const Replaced levels_{"Levels", List{Table{{"definitionName", "Fine"}, {"landNumber", 1}, {"levelNumber", 1}}}};
  const Replaced side_{
      "SideLevels", List{{Table{{"definitionName", "Fine"},
                                {"landNumber", 1},
                                {"indexInLand", 1000},
                                {"alias", "Source"},
                                {"isStaffPick", true}}}}};
  const Replaced lands_{"TotalLands", 1};
};

TEST_F(LevelVerifierTest, GoesOnAfterALevelThatCannotBeMade) {
  // The maker throws when the definition is read, so the error arises inside the tool and not
  // while the table is built.
  const Value broken = Record::MadeLater([]() -> Value { throw Error("levels count no unicorns"); }).get();
  // This hides the table of the fixture until the end of the test. "Broken" comes first, so a line
  // about "Fine" shows that the run went on after the error.
  const Replaced defs{"LevelDefs", Table{{"Broken", broken}, {"Fine", level_}}};
  Call("VerifyLevels");
  EXPECT_THAT(Log(), testing::AllOf(HasSubstr("'Broken' can't be made: levels count no"), HasSubstr("(Fine):")));
}

TEST_F(LevelVerifierTest, ReportsEveryFaultAndGoesOn) {
  // Reading the log also empties it. The call drops whatever was logged earlier, so that the next
  // reading holds the output of the tool alone.
  Log();
  // The definition gives 12 spins through modeSpins12, so a setting of 7 contradicts it and has to
  // be reported.
  Config().Set("LevelDefs_Fine_numSpins", 7);
  Call("VerifyLevels");
  const std::string log = Log();
  EXPECT_THAT(log, HasSubstr("Checking Level 1-1,000: \"Fine\" (Fine):\nWhatever the definition says, the settings "
                             "have LevelDefs_Fine_numSpins = 7"));
  EXPECT_THAT(log, HasSubstr("\n\n\nTotal levels Searched: 2\n"
                             "Total Errors Found: 6\n"
                             "Level with shortname 'Faulty' has no full name.\n"));
  // The texts follow the order of the entries in faulty_. Each must carry the full heading of its
  // level, which has neither a place nor a name to show.
  for (const char* fault : {"Non-boolean isPatternSet.", "Missing pattern name.", "Undefined pattern named 'Row_99'",
                            "Undefined pattern set named 'Row_1'",
                            "Attempted use of named pattern X when named pattern property is nil."}) {
    EXPECT_THAT(log, HasSubstr("Level <unknown>: \"<unknown>\" (Faulty): " + std::string(fault)));
  }
  // Neither level has a target, so this filter leaves none to search, and the faults of "Faulty"
  // must not be counted.
  Call("VerifyLevels", Value(Table{{"target", "Main"}}));
  EXPECT_THAT(Log(), HasSubstr("Total levels Searched: 0\nTotal Errors Found: 0\nDone.\n"));
}

// "Remove" is defined by level_, while "A" and "B" are not. The answer is a single message about
// "A", the first of the two.
TEST_F(LevelVerifierTest, NamesTheFirstEntryThatIsMissing) {
  EXPECT_EQ(Call("CheckForMissingNamedPattern", Value(List{"Remove", "A", "B"}), level_),
            Value("Attempted use of named pattern A not found in named pattern list."));
}

TEST_F(LevelVerifierTest, SearchesTextsByPatterns) {
  const auto contains = [](const char* text, const char* pattern) {
    return bool{Call("CheckFieldSpec", text, Value(List{"String Contains", pattern}))};
  };
  // The syntax is that of Lua patterns. In "^L.-%d" the shortest run after L ends at the 3,
  // "k[1-4]_" takes the 3 as part of a range, and "%(a%-b%)$" escapes its signs and is tied to the
  // end. Braces and bars stand for themselves.
  for (const char* pattern : {"ink", "^L.-%d", "k[1-4]_", "[%d%u]_J", "^[^%d]+3", "%(a%-b%)$", "{|}"}) {
    EXPECT_TRUE(contains("Link3_Jailed {|} (a-b)", pattern)) << pattern;
  }
  // None of these may match: the text starts with L and not with "ink", the 3 lies outside 4 to 6,
  // "%." wants a real dot, and a bar offers no choice between words. The last two are incomplete
  // patterns, which must give false instead of an error.
  for (const char* pattern : {"^ink", "k[4-6]", "L%.", "Link|Stone", "[", "%"}) {
    EXPECT_FALSE(contains("Link3_Jailed", pattern)) << pattern;
  }
}

TEST_F(LevelVerifierTest, FindsLevelsByWhatTheirTablesHold) {
  struct Case {
    Value fields, conditions;
    const char* found;
  };
  const auto one = [](const char* field, const Value& condition) -> Value { return Table{{field, condition}}; };
  const char* const fine = R"({"Fine"})";
  const char* const both = R"({"Fine", "Faulty"})";
  // The first list names the fields to search in, and an empty one means the whole level. The
  // search goes down into nested tables, so "Properties" leads to the skinVariant inside a mix.
  // With flags of 6, bit 2 is found and bit 1 is not. "Nil" expects "Fine" as well, although its
  // outermost table has a levelName, and a search without conditions finds both levels.
  for (const Case& c : {
           Case{List{"Properties"}, one("skinVariant", List{"String Contains", "Link"}), fine},
           Case{List{"goals"}, one("skinVariant", List{"String Contains", "Link"}), "{}"},
           Case{List{"events"}, one("patterns", List{"Table Contains", "Remove"}), fine},
           Case{List{}, one("flags", List{"Bitmask", 2}), fine},
           Case{List{}, one("flags", List{"Bitmask", 1}), "{}"},
           Case{List{}, one("levelName", List{"Literal", "Fine"}), fine},
           Case{List{}, one("levelName", List{"Non-nil"}), fine},
           Case{List{}, one("levelName", List{"Nil"}), both},
           Case{List{}, one("levelName", List{"Is"}), "{}"},
           Case{List{}, Table{}, both},
       }) {
    EXPECT_EQ(Literal(Names(Call("FindLevelsWithData", c.fields, c.conditions))), c.found)
        << Literal(c.fields) << Literal(c.conditions);
  }
  // Negation is taken against LevelDefs, so without "Fine" only "Faulty" remains. A set and its
  // negation therefore unite to all levels and have nothing in common.
  const Value fineOnly = Table{{"Fine", true}};
  EXPECT_EQ(Literal(Call("LevelNegation", fineOnly)), "{Faulty = true}");
  EXPECT_EQ(Literal(Call("LevelUnion", fineOnly, Call("LevelNegation", fineOnly))), "{Fine = true, Faulty = true}");
  EXPECT_EQ(Literal(Call("LevelIntersection", fineOnly, Call("LevelNegation", fineOnly))), "{}");
  Log();
  // LevelDefs can serve as a set itself, since its keys are the level names. "Fine" has two
  // places, and the one printed is that of the side level.
  Call("PrintLevelResults", FindGlobal("LevelDefs"));
  EXPECT_EQ(Log(), "Level Results:\nFine: 1-1,000\nFaulty: <unknown>\nAll done\n");
}

TEST_F(LevelVerifierTest, ListsThePlacedLevels) {
  struct Case {
    const char* function;
    const char* log;
  };
  // "Faulty" has no place and appears in none of these lists. The level of the main path is
  // written as "1" and the side level as "1-1000", here without a comma. PrintAllFeatures leaves
  // out splashMode, although "Fine" has it.
  for (const Case& c : {
           Case{"ListCutscenes",
                "1: Fine,\"Fine\", \"Land1_Intro\", \"\", false\n"
                "1-1000: Fine,\"Fine\", \"Land1_Intro\", \"\", false\n"},
           Case{"PrintAllStars", "Dumping all stars...\nLand 1\n1: 100, 200, 300\n\n1-1000: 100, 200, 300\n\n"},
           Case{"PrintAllFeatures",
                "Dumping all features...\nLand 1\n1, Fine, Fine, modeSpins12, hasIce\n\n"
                "1-1000, Fine, Fine, modeSpins12, hasIce\n\n"},
       }) {
    Log();
    Call(c.function);
    EXPECT_EQ(Log(), c.log);
  }
}

TEST_F(LevelVerifierTest, TellsTheDefaultsOfSettingsFromTheDefinitions) {
  // The defaults come from the original definitions. "Fine_side" has an underscore in its own
  // name, so a key can't simply be cut at the first one after the prefix.
  const Replaced originals("LevelDefs_Original", Table{{"Fine", level_}, {"Fine_side", level_}});
  // The 1 in a key is the number of a placed level and leads to "Fine", whose second star gives
  // 200. The spins are read off the feature modeSpins12, and an unknown level gets a remark in
  // place of a value.
  const Replaced keys(
      "LevelSettingKeys", List{"LevelDefs_1_tweak", "LevelDefs_1_stars2", "LevelDefs_Fine_numSpins",
                               "LevelDefs_Fine_side_stars3", "LevelDefs_Other_stars1", "PlaceSpecialGem_Level1_1"});
  Log();
  Call("GetDefaultValues");
  EXPECT_EQ(Log(),
            "Dumping default values\n"
            "LevelDefs_1_tweak = \"Tweak_Difficulty_Default\"\n"
            "LevelDefs_1_stars2 = 200\n"
            "LevelDefs_Fine_numSpins = 12\n"
            "LevelDefs_Fine_side_stars3 = 300\n"
            "LevelDefs_Other_stars1 = No Such Level\n"
            "PlaceSpecialGem_Level1_1 = \"\"\n");
}

TEST_F(LevelVerifierTest, CopiesGetTheSpecialGemsOfTheirSource) {
  // The side level has the alias "Source", which this table leads to spot 41. The settings of
  // level 41 are thus the ones to copy: the gem keeps its index 2, and the multiplier of 3 is
  // doubled to 6.
  const Replaced spots("Level_Names_To_Spots", Table{{"Source", {41, 5, false}}});
  Config().Set("PlaceSpecialGem_Level41_2", "SpecialGreen");
  Config().Set("MultiplySpecialGem_Level41", 3);
  Log();
  Call("GenerateStaffPickKeys");
  EXPECT_EQ(Log(),
            "Generating staff pick keys\n"
            "    PlaceSpecialGem_SideLevel1_1_2 = \"SpecialGreen\",\n"
            "    MultiplySpecialGem_SideLevel1_1 = 6,\n"
            "Done\n");
}

// The same tools over the game's own levels.
class LevelToolsTest : public GameTest {};

// A misspelt pattern or entry would be silent in play.
TEST_F(LevelToolsTest, TheVerifierFindsNoFault) {
  Call("VerifyLevels");
  const std::string log = Log();
  // If the summary were missing, find would return npos and substr would throw, so the test can't
  // pass by accident.
  const std::string summary = log.substr(log.find("Total levels"));
  EXPECT_EQ(summary, "Total levels Searched: " + std::to_string(GlobalRecord("LevelDefs").Count()) +
                         "\nTotal Errors Found: 0\nDone.\n");
}

// Level 41 is the source of side level 48, whose 3 becomes 6. No multiplier is set here for the
// source of side level 49, and it gets 2.
TEST_F(LevelToolsTest, StaffPicksGetTwiceTheMultiplierOfTheirSource) {
  Config().Set("MultiplySpecialGem_Level41", 3);
  Call("GenerateStaffPickKeys");
  EXPECT_THAT(
      Log(), HasSubstr("    MultiplySpecialGem_SideLevel1_48 = 6,\n    MultiplySpecialGem_SideLevel1_49 = 2,\n"));
}

// Unlike those of staff picks, the multipliers of caves are copied as they are: 2 stays 2, and
// side level 7, for whose source nothing is set here, gets 1. Cave 4 has a heading but no keys.
TEST_F(LevelToolsTest, CavesGetTheSpecialGemsOfTheirSource) {
  Config().Set("PlaceSpecialGem_Level2285_1", "SpecialBlue");
  Config().Set("MultiplySpecialGem_Level2285", 2);
  Call("GenerateTreasureGemKeys", 4);
  Call("GenerateTreasureGemKeys", 126);
  EXPECT_THAT(Log(), testing::StartsWith("--Treasure Cave 4\n"
                                         "--Treasure Cave 126\n"
                                         "    PlaceSpecialGem_SideLevel126_6_1 = \"SpecialBlue\",\n"
                                         "    MultiplySpecialGem_SideLevel126_6 = 2,\n"
                                         "    MultiplySpecialGem_SideLevel126_7 = 1,\n"));
}

class SpecialGemGeneratorTest : public GameTest {};

TEST_F(SpecialGemGeneratorTest, ComesNearToTheTargetsAndKeepsTheColorsEven) {
  Log();
  Call("GenerateMainPathSpecialGemData");
  const std::string log = Log();
  EXPECT_TRUE(log.starts_with(
      "PlaceSpecialGem_Level2846_4 = \"SpecialRed\",\n"
      "MultiplySpecialGem_Level2846 = 4,\n"
      "PlaceSpecialGem_Level2847_1 = \"SpecialBlue\",\n"
      "PlaceSpecialGem_Level2847_2 = \"SpecialGreen\",\n"
      "MultiplySpecialGem_Level2847 = 4,\n"));
  EXPECT_THAT(log, HasSubstr("PlaceSpecialGem_Level2852_1 = \"SpecialBlue\",\n"
                             "PlaceSpecialGem_Level2852_4 = \"SpecialRed\",\n"
                             "MultiplySpecialGem_Level2852 = 3,\n"));
  EXPECT_THAT(log, HasSubstr("\n\n\nBaseCost_Gate127_3_Type = \"SpecialRed\",\n"));
  EXPECT_TRUE(log.ends_with("Gate_127_Replays = 10,\n"));
  // The output is parsed as a settings file, and its last entry must give the number 10 that the
  // last line shows.
  EXPECT_EQ(SettingValue(ReadKeyValues(log, "site.cfg").back()), Value(10)) << "it can be pasted";
  Call("GenerateSideSpecialGemData");
  EXPECT_EQ(
      Log(),
      "PlaceSpecialGem_SideLevel126_1_2 = \"SpecialGreen\",\n"
      "MultiplySpecialGem_SideLevel126_1 = 5,\n"
      "PlaceSpecialGem_SideLevel126_2_1 = \"SpecialBlue\",\n"
      "PlaceSpecialGem_SideLevel126_2_4 = \"SpecialRed\",\n"
      "MultiplySpecialGem_SideLevel126_2 = 1,\n"
      "PlaceSpecialGem_SideLevel126_3_1 = \"SpecialBlue\",\n"
      "PlaceSpecialGem_SideLevel126_3_4 = \"SpecialRed\",\n"
      "MultiplySpecialGem_SideLevel126_3 = 2,\n"
      "PlaceSpecialGem_SideLevel126_4_1 = \"SpecialBlue\",\n"
      "PlaceSpecialGem_SideLevel126_4_2 = \"SpecialGreen\",\n"
      "MultiplySpecialGem_SideLevel126_4 = 4,\n"
      "PlaceSpecialGem_SideLevel126_5_4 = \"SpecialRed\",\n"
      "MultiplySpecialGem_SideLevel126_5 = 5,\n");
}

TEST_F(SpecialGemGeneratorTest, ReportsBadDataAndStillWritesEveryLevel) {
  // Three rows are too few, the second has a difficulty of "x", and the third has nothing after
  // its number. Rows two and three still get a line, with a multiplier of 0.
  const Replaced data("baseData", List{{1, {0, 100, 800}, "r", "ForceBlueGreen"}, {2, {500, 500, 500}, "x"}, {3}});
  Call("GenerateMainPathSpecialGemData");
  EXPECT_THAT(
      Log(),
      testing::StartsWith(
          "Bad Data: should have 25 levels\n"
          "Bad Data: invalid difficulty should be r, s or p\n"
          "Bad Data: at least one level has the wrong number of entries\n"
          "Bad Data: invalid difficulty should be r, s or p\n"
          "PlaceSpecialGem_Level1_2 = \"SpecialGreen\",\n"
          "PlaceSpecialGem_Level1_4 = \"SpecialRed\",\n"
          "MultiplySpecialGem_Level1 = 2,\n"
          "MultiplySpecialGem_Level2 = 0,\n"
          "MultiplySpecialGem_Level3 = 0,\n"));
}
