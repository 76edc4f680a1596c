// A folder of its own for the player's files, as long as the program runs.
#pragma once

#include <cstdlib>
#include <filesystem>
#include <string>

struct DataFolder {
  DataFolder() { path = mkdtemp(path.data()); }
  ~DataFolder() { std::filesystem::remove_all(path); }

  std::string path = std::filesystem::temp_directory_path() / "rillane-test-XXXXXX";
};
