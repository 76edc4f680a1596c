#include "Host/System/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>

#include "Host/Core/Error.h"

namespace {

std::string dataFolder;

std::string DefaultDataFolder() {
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/rillane";
  const char* home = std::getenv("HOME");
  return (home ? std::string(home) : std::filesystem::current_path().string()) + "/.local/share/rillane";
}

std::string PathOf(const std::string& name) { return std::filesystem::path(DataFolder()) / name; }

// Closes the file however its use ends.
struct OpenFile {
  int descriptor;
  ~OpenFile() { close(descriptor); }
};

[[noreturn]] void Fail(const char* what, const std::string& path) {
  throw Error(std::string("could not ") + what + " " + path + ": " + std::strerror(errno));
}

}  // namespace

const std::string& DataFolder() {
  if (dataFolder.empty()) dataFolder = DefaultDataFolder();
  return dataFolder;
}

void SetDataFolder(std::string folder) { dataFolder = std::filesystem::absolute(folder); }

bool LockDataFolder() {
  std::error_code error;
  std::filesystem::create_directories(DataFolder(), error);
  const int folder = open(DataFolder().c_str(), O_RDONLY | O_CLOEXEC);  // stays open as long as the program runs
  return folder < 0 || flock(folder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

std::optional<std::string> ReadDataFile(const std::string& name) {
  const std::string path = PathOf(name);
  const OpenFile file{open(path.c_str(), O_RDONLY)};
  if (file.descriptor < 0 && (errno == ENOENT || errno == ENOTDIR)) return {};
  if (file.descriptor < 0) Fail("read", path);
  std::string content;
  char block[16384];
  for (ssize_t count; (count = read(file.descriptor, block, sizeof block)) != 0;) {
    if (count < 0 && errno != EINTR) Fail("read", path);
    if (count > 0) content.append(block, static_cast<size_t>(count));
  }
  return content;
}

void WriteDataFile(const std::string& name, const std::string& content) {
  const std::string path = PathOf(name), newPath = path + ".new";
  std::error_code error;
  std::filesystem::create_directories(std::filesystem::path(path).parent_path(), error);
  {
    const OpenFile file{open(newPath.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0644)};
    if (file.descriptor < 0) Fail("create", newPath);
    for (size_t written = 0; written < content.size();) {
      const ssize_t count = write(file.descriptor, content.data() + written, content.size() - written);
      if (count < 0 && errno != EINTR) Fail("write", newPath);
      if (count > 0) written += static_cast<size_t>(count);
    }
    if (fsync(file.descriptor) != 0) Fail("write", newPath);
  }
  if (std::rename(newPath.c_str(), path.c_str()) != 0) Fail("replace", path);
}

std::vector<std::string> DataFiles() {
  std::vector<std::string> paths;
  if (!std::filesystem::exists(DataFolder())) return paths;
  for (const auto& file : std::filesystem::directory_iterator(DataFolder())) paths.push_back(file.path());
  std::sort(paths.begin(), paths.end());
  return paths;
}

std::string SetDataFileAside(const std::string& name) {
  std::string aside;
  int number = 1;
  do aside = name + ".damaged" + std::to_string(number++);
  while (std::filesystem::exists(PathOf(aside)));
  if (std::rename(PathOf(name).c_str(), PathOf(aside).c_str()) != 0) Fail("rename", PathOf(name));
  return aside;
}
