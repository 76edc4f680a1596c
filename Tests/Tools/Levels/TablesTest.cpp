/*
 * Tests that a generated table is written once for each build of the program, judged by the times
 * of the files.
 */
#include "Tools/Levels/Tables.h"

#include <gmock/gmock.h>

#include "Host/Core/Error.h"
#include "Host/System/Files.h"
#include "Tests/DataFolder.h"

namespace {

namespace fs = std::filesystem;

TEST(TablesTest, ASecondRunOfTheSameBuildDoesNotUndoTheFirst) {
  const struct DataFolder folder;
  const std::string table = folder.path + "/Rows.inc";
  WriteTable(table, "first");
  EXPECT_THROW(ExpectAsBuilt(table), Error);
  // The table is newer than the running program, so it is refused and keeps its content.
  EXPECT_THROW(WriteTable(table, "second"), Error);
  EXPECT_EQ(ReadDataFile(table), "first");

  // Once it is no newer than the program it may be written again.
  fs::last_write_time(table, fs::last_write_time("/proc/self/exe"));  // as if the program had been built since
  WriteTable(table, "second");
  EXPECT_EQ(ReadDataFile(table), "second");
}

}  // namespace
