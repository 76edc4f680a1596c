/*
 * Calls the point functions through the console and compares the printed answers row by row.
 */
#include "Host/Console/Console.h"
#include "Tests/GameTest.h"

class PointsTest : public GameTest {};

TEST_F(PointsTest, BothFormsAreReadAndNothingElse) {
  // Normalizing {3, 4} to 10 scales its length of 5 by 2 and gives {6, 8}. A point of length 0
  // stays as it is.
  const std::pair<const char*, const char*> rows[] = {
      {"PointF_New 3 4", "{x = 3, y = 4}"},
      {"PointF_New {3 4}", "{x = 3, y = 4}"},
      {"PointF_New 3", "nothing"},
      {"Point_Normalize {x = 3, y = 4} 10", "{x = 6, y = 8}"},
      {"Point_Normalize {x = 0, y = 0} 10", "{x = 0, y = 0}"},
      {"Point.new 7", "{x = 7, y = 0}"},
      {"Size.fromTable {width = 100, height = 25}", "{x = 100, y = 25}"},
      {"IsPoint {1 2}", "true"},
      {"IsPoint {1 2 3}", "false"},
      {"IsPoint {x = 1, y = \"2\"}", "false"},
  };
  for (const auto& [call, result] : rows) EXPECT_EQ(RunConsoleLine(std::string("call ") + call), result) << call;
  // Of the rows, just PointF_New with a lone number warns.
  EXPECT_EQ(Log(), "WARNING: PointF_New cannot process parameters of types, \"number\" and \"nil\".\n");
}
