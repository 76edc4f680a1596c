/*
 * Checks how many shared archives are to be downloaded for a land and a build when all of them are
 * in the same state.
 */
#include "Host/System/Archives.h"

#include "Tests/GameTest.h"

class ArchivesTest : public GameTest {};

TEST_F(ArchivesTest, SharedOnesAreNeededFromLand3AndOneOfThemUpToDateFromBuild2700) {
  struct {
    int land, build;
    ArchiveState state;
    size_t downloads;
  } const rows[] = {
      {2, 2700, ArchiveState::Missing, 0},   {3, 2700, ArchiveState::Missing, 26},
      {90, 2700, ArchiveState::Missing, 26}, {3, 2699, ArchiveState::Outdated, 0},
      {3, 2700, ArchiveState::Outdated, 1},  {3, INT32_MAX, ArchiveState::Outdated, 1},
      {3, 2700, ArchiveState::Latest, 0},
  };
  // Missing ones count from land 3 on, whatever the land after it. Outdated ones give 0 at build
  // 2699 and 1 from 2700 up to the largest build number.
  for (const auto& row : rows) {
    EXPECT_EQ(
        ArchivesToDownload(row.land, row.build, [&](const std::string&) { return row.state; }).size(), row.downloads)
        << "land " << row.land << ", build " << row.build;
  }
}
