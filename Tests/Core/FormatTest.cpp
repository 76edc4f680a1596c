/*
 * Compares whole results of Format and Int2Comma with the expected text.
 */
#include "Host/Core/Format.h"

#include <gtest/gtest.h>

TEST(Format, FillsValuesAndNeverLooksAtThemAgain) {
  // The first value looks like placeholders itself and must come out unchanged.
  EXPECT_EQ(Format("%s wins %d of %d", {"%s%n", 3.0, 4}), "%s%n wins 3 of 4");
  EXPECT_EQ(Format("%2% before %1%, 100%%", {"a", "b"}), "b before a, 100%");
  EXPECT_EQ(Format("%02d:%02d", {7, 12}), "07:12");
  EXPECT_EQ(Format("%.2f of %g", {1.005e3, 0.5}), "1005.00 of 0.5");
  EXPECT_EQ(Format("%99999999999999999999999%%0%", {1}), "");
  EXPECT_EQ(Format("missing: %s%d", {}), "missing: ");
  EXPECT_EQ(Format("ends in %", {1}), "ends in %");
}

TEST(Format, SeparatesThousands) {
  EXPECT_EQ(Int2Comma(0), "0");
  EXPECT_EQ(Int2Comma(999), "999");
  EXPECT_EQ(Int2Comma(-1234567), "-1,234,567");
  // This is 2 to the power of 53, up to which a double holds every whole number.
  EXPECT_EQ(Int2Comma(9007199254740992), "9,007,199,254,740,992");
}
