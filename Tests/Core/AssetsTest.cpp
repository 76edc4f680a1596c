/*
 * Builds two small asset folders in a temporary directory, mounts one after the other and checks
 * by file name which content is found.
 */
#include "Host/Core/Assets.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "Host/Core/Error.h"

TEST(Assets, ABundleThatIsMountedLaterReplacesFilesWhereverTheyLie) {
  namespace fs = std::filesystem;
  // mkdtemp writes the real name over the six X, so the string has to be writable.
  std::string pattern = (fs::temp_directory_path() / "assets-XXXXXX").string();
  const fs::path folder = mkdtemp(pattern.data());
  auto write = [&](const char* path, const char* content) {
    fs::create_directories((folder / path).parent_path());
    std::ofstream(folder / path) << content;
  };
  write("game/App/Sounds/Zoo/Replaced.ogg", "old");
  write("game/App/Sounds/Zoo/Kept.ogg", "kept");
  write("game/App/Sounds/Zoo 2.0/Newer.ogg", "newer");
  write("elsewhere/Linked.ogg", "linked");
  // The linked file lies outside the mounted folder, so finding it shows that links to folders are
  // followed.
  fs::create_directory_symlink(folder / "elsewhere", folder / "game/App/Sounds/Elsewhere");
  write("bundle/App/Sounds/Replaced.ogg", "new");
  // This one lies beside App, not in it, so mounting the bundle must not make its name known.
  write("bundle/Elsewhere/Hidden.ogg", "hidden");
  MountAssets(folder / "game");
  EXPECT_EQ(ReadAsset(PathOfFile("replaced.ogg")), "old");
  MountAssets(folder / "bundle");
  EXPECT_EQ(ReadAsset(PathOfFile("replaced.ogg")), "new");
  for (const std::string found : {"kept", "newer", "linked"}) EXPECT_EQ(ReadAsset(PathOfFile(found + ".ogg")), found);
  EXPECT_FALSE(HasFile("hidden.ogg"));
  EXPECT_THROW(MountAssets(folder / "nowhere"), Error);
  fs::remove_all(folder);
}
