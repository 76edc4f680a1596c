/*
 * Exercises the helpers that the game's scripts share: choosing values by device or by switch,
 * copying, comparing and printing nested records, arithmetic, and chance. Records are compared by
 * identity with ==, so the tests use Literal or DeepEquals where the content counts. Device,
 * settings and the global APP record are state outside the tests' own values, and the layout test
 * clears the flags it sets there.
 */
#include "OrvoEngine/Scripts/Utility.h"

#include <gmock/gmock.h>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

class UtilityTest : public GameTest {
 protected:
  // The layout test ends on another device than the usual one, so the choice is set back after
  // each test.
  ~UtilityTest() override { ChooseDevice("iphone4"); }
};

TEST_F(UtilityTest, LayoutPicksByTheDevicesOrderOfFallbacks) {
  // Key 1 holds the default, taken when no name in the device's chain has a value. A value of
  // false counts as none, so iphone5 falls on to iphone. The flag makes a pc choose as an ipad
  // does, which passes over its own pc value.
  struct {
    const char* device;
    const char* flag;  // of APP, which shows another device's layout
    Value values;
    Value picked;
  } const rows[] = {
      {"pc", "", Table{{1, "default"}, {"ipad", "ipad"}}, "default"},
      {"pc", "", Table{{1, "default"}, {"pc", "pc"}}, "pc"},
      {"pc", "useIPadAppAssets", Table{{1, "default"}, {"pc", "pc"}}, "default"},
      {"pc", "useIPadAppAssets", Table{{1, "default"}, {"pc", "pc"}, {"ipad", "ipad"}}, "ipad"},
      {"androidShort", "", Table{{1, "default"}, {"ipad", "ipad"}, {"iphone5", "iphone5"}}, "ipad"},
      {"android", "", Table{{1, "default"}, {"ipad", "ipad"}, {"iphone5", "iphone5"}}, "iphone5"},
      {"androidNotch", "", Table{{1, "default"}, {"androidNotch", "notch"}, {"android", "android"}}, "notch"},
      {"android", "", Table{{1, "default"}, {"androidNotch", "notch"}, {"android", "android"}}, "android"},
      {"ipad_half", "", Table{{1, "default"}, {"ipad", "ipad"}}, "ipad"},
      {"iphone5", "", Table{{1, "default"}, {"iphone5", false}, {"iphone", "iphone"}}, "iphone"},
      {"iphoneX", "", Table{{"ipad", "ipad"}}, Value()},
  };
  for (const auto& row : rows) {
    ChooseDevice(row.device);
    if (*row.flag) GlobalRecord("APP").Set(row.flag, true);
    EXPECT_EQ(Layout(row.values), row.picked) << row.device << " " << row.flag << " " << Literal(row.values);
    // A flag left on would change the layout that the rows after it get.
    if (*row.flag) GlobalRecord("APP").Set(row.flag, {});
  }
  ChooseDevice("iphone5");
  const Value offset = Layout({.iphone5 = {6, 25}, .otherwise = {6, 20}});
  EXPECT_EQ(As<Point>(offset), (Point{6, 25}));
}

TEST_F(UtilityTest, ConfigPickTakesOnlySwitchesThatAreTrue) {
  // Key 1 is again the default, and the other keys name switches in Config().
  const auto pick = [] {
    return ConfigPick(Table{{1, true}, {"EnableSmallSpinButton", false}, {"EnableCCLayout", 3}});
  };
  EXPECT_EQ(pick(), Value(true));
  Config().Set("EnableCCLayout", true);
  EXPECT_EQ(pick(), Value(3));
  // The text "true" is not the value true, so this switch still counts as off.
  Config().Set("EnableSmallSpinButton", "true");
  EXPECT_EQ(pick(), Value(3));
  // With both switches on EnableSmallSpinButton wins, and its false is a result like any other,
  // not a sign to look further.
  Config().Set("EnableSmallSpinButton", true);
  EXPECT_EQ(pick(), Value(false));
}

TEST_F(UtilityTest, InsertallAppendsTheListAndReplacesNames) {
  const Value target = List{"a", "b", "c"};
  target.Set("name", "old");
  const Value source = Table{{1, "x"}, {3, "z"}, {"name", "new"}};
  table::insertall(target, source);
  // Only x belongs to the source's list, which ends at the gap at 2, so it is appended as the
  // fourth item. The 3 counts as a name, and z replaces c.
  EXPECT_EQ(Literal(target), R"({"a", "b", "z", "x", name = "new"})");
  // A value that is no table is appended as a single item, here the fifth.
  table::insertall(target, 5);
  EXPECT_EQ(target[5], Value(5));
}

TEST_F(UtilityTest, CopiesOfARecordThatHoldsItselfHoldThemselves) {
  const Value record = Table{{"inner", Table{{"n", 1}}}};
  record["inner"].Set("outer", record);
  const Value copy = DeepCopy(record);
  EXPECT_FALSE(copy == record);
  // The circle in the copy has to lead back to the copy, not to the record it was made from.
  EXPECT_EQ(copy["inner"]["outer"], copy);
  EXPECT_TRUE(DeepEquals(copy, record));
  const Value changed = CustomizeObject(record, Table{{"inner", Table{{"n", 2}}}});
  EXPECT_EQ(changed["inner"]["n"], Value(2));
  EXPECT_EQ(record["inner"]["n"], Value(1));
  // Opens the circles again, so that none of these records still holds itself when the test ends.
  for (const Value& circle : {record, copy, changed}) circle["inner"].Set("outer", {});
}

TEST_F(UtilityTest, WhatTwoPlacesShareIsCopiedForEach) {
  const Value stone = Table{{"hits", 1}};
  const Value level = Table{{"left", stone}, {"right", stone}};
  // left and right are one record in the level, yet a change to left must not show in right.
  const Value changed = CustomizeObject(level, Table{{"left", Table{{"hits", 3}}}});
  EXPECT_EQ(Literal(changed), "{left = {hits = 3}, right = {hits = 1}}");
  const Value copy = DeepCopy(level);
  EXPECT_NE(copy["left"], copy["right"]);
}

TEST_F(UtilityTest, TreesArePrintedWithEachRecordOnce) {
  const Value inner = Table{{"name", "inner"}, {"kind", "Resources"}};
  // The inner record is reached twice. It is written out the first time and only named the second.
  FindGlobal("PrintRecursive").Call({Table{{"name", "outer"}, {"first", inner}, {"again", inner}}});
  EXPECT_EQ(Log(),
            "[outer] = \n"
            "{\n"
            "    [name] = \"outer\",\n"
            "    [inner] = \n"
            "    {\n"
            "        [name] = \"inner\",\n"
            "        [kind] = Resources,\n"
            "    }\n"
            "    [again] = inner,\n"
            "}\n");
}

TEST_F(UtilityTest, AnActorIsPrintedByItsTemplatesKeysWithItsOwnValues) {
  Define("Coin", Table{{"class", "Actor"}, {"alpha", 10}, {"shine", Table{{"class", "Actor"}}}});
  const Actor coin = CreateInstance("Coin");
  coin.alpha = 99;
  FindGlobal("PrintRecursiveFromResourceKeys").Call({coin, "Coin"});
  EXPECT_THAT(Log(), testing::HasSubstr("    [alpha] = 99,\n    [shine] = \n    {\n"));
}

TEST_F(UtilityTest, DeepEqualsSeesWhatIsShared) {
  const Value shared = Table{{"x", 1}};
  const Value both = List{shared, shared}, each = List{Table{{"x", 1}}, Table{{"x", 1}}};
  // both holds one record twice and each holds two equal ones, so the items match but the sharing
  // does not.
  EXPECT_FALSE(DeepEquals(both, each));
  EXPECT_TRUE(DeepEquals(both, List{each[1], each[1]}));
  EXPECT_FALSE(DeepEquals(List{1, 2}, List{1, 2, 3}));
}

TEST_F(UtilityTest, AnInvalidatedTableNamesThePathOfEveryLaterAccess) {
  const Value record = Table{{"gems", List{Table{{"color", "Red"}}}}};
  // Taken before the table is invalidated, to show that a record reached earlier fails as well,
  // for reading and for writing.
  const Value gem = record["gems"][1];
  InvalidateTable(record);
  try {
    gem["color"];
    ADD_FAILURE();
  } catch (const Error& error) {
    EXPECT_EQ(std::string(error.what()), "a value was read from an invalidated table: [\"gems\"][1][\"color\"]");
  }
  EXPECT_THROW(gem.Set("size", 3), Error);
}

TEST_F(UtilityTest, NumbersRoundAndDivideLikeTheDataExpects) {
  // Halves go up, towards the larger number: -2.5 becomes -2 and not -3.
  const std::pair<double, double> rounded[] = {{2.5, 3}, {-2.5, -2}, {-0.5, 0}, {0.49999, 0}};
  for (const auto& [number, result] : rounded) EXPECT_EQ(Round(number), result) << number;
  // The result takes the sign of the divisor: -7 is -3 times 3 plus 2, and 7 is -3 times -3 minus
  // 2.
  EXPECT_EQ(Modulus(-7, 3), 2);
  EXPECT_EQ(Modulus(7, -3), -2);
  // Bits are counted from one, so Bit(3) is 4, which 5 contains as 4 + 1.
  EXPECT_TRUE(HasBit(5, Bit(3)));
  EXPECT_EQ(SetBit(5, 4), 5);
  EXPECT_EQ(ClearBit(5, 4), 1);
  EXPECT_TRUE(HasBit(-1, 1));
}

TEST_F(UtilityTest, ChanceIsEvenAndKeepsItsBounds) {
  int counts[4] = {};
  for (int i = 0; i < 30000; ++i) ++counts[RandomInteger(1, 3)];
  // Each face is expected 10000 times with a standard deviation of about 82, so 300 leaves room
  // for ordinary chance.
  for (int face : {1, 2, 3}) EXPECT_NEAR(counts[face], 10000, 300);
  for (int i = 0; i < 1000; ++i) {
    // The bounds may come in either order here, whereas Range refuses them when they are reversed.
    const double number = Do_RangeF(5, 2);
    EXPECT_GE(number, 2);
    EXPECT_LT(number, 5);
  }
  EXPECT_THROW(Range(3, 2), Error);
  EXPECT_THROW(Do_RandSelect(Table{}), Error);
  EXPECT_TRUE(RandomArrayElement(5).IsNone());
}
