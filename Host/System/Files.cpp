/*
 * Reads and writes the player's files so that a crash or power cut leaves the old content or the
 * new. Names are resolved to paths first, through links, so temporary and kept files lie beside
 * the real file. A write goes to a new file, is synced, and is then renamed over the old one;
 * keeping and setting aside rely on that, since they may give one file two names. The folder must
 * be set before it is locked, as the lock stays with the folder it was taken on.
 */
#include "Host/System/Files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>

#include "Host/Core/Error.h"

namespace {

constexpr const char* kKept = ".previous";

std::string dataFolder;

std::string HomeFolder() {
  if (const char* home = std::getenv("HOME"); home && *home) return home;
  const passwd* const user = getpwuid(getuid());
  if (!user || !*user->pw_dir) throw Error("this user has no home folder: name one for the progress with --data");
  return user->pw_dir;
}

std::string DefaultDataFolder() {
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/rillane";
  return HomeFolder() + "/.local/share/rillane";
}

// A file that the player has put elsewhere, with a link in its place, stays there.
std::string PathOf(const std::string& name) {
  // A full path replaces the folder in this join, which is how full paths pass as names.
  // `canonical` fails for a file that doesn't exist yet, and the plain path is used.
  const std::filesystem::path path = std::filesystem::path(DataFolder()) / name;
  std::error_code error;
  const std::filesystem::path target = std::filesystem::canonical(path, error);
  return error ? path : target;
}

// Closes the file however its use ends.
struct OpenFile {
  int descriptor;
  ~OpenFile() { close(descriptor); }
};

// The default `errno` is read at the call, before building the message can change it.
[[noreturn]] void Fail(const char* what, const std::string& path, int error = errno) {
  throw Error(std::string("could not ") + what + " " + path + ": " + std::strerror(error));
}

void MakeFolder(const std::string& folder) {
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  if (error) Fail("make the folder", folder, error.value());
}

void WriteNewFile(const std::string& path, const std::string& content, mode_t rights) {
  unlink(path.c_str());  // one that was left half-written may be protected
  const OpenFile file{open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, rights)};
  if (file.descriptor < 0) Fail("create", path);
  // `write` may take less than it was given, so the loop goes on from where it stopped. An
  // interrupted call is repeated.
  for (size_t written = 0; written < content.size();) {
    const ssize_t count = write(file.descriptor, content.data() + written, content.size() - written);
    if (count < 0 && errno != EINTR) Fail("write", path);
    if (count > 0) written += static_cast<size_t>(count);
  }
  // The content must be on the disk before the rename, or a power cut could leave the new name on
  // an incomplete file.
  if (fsync(file.descriptor) != 0) Fail("write", path);
}

// Until then, a power cut undoes what was renamed in it. Some file systems can't, and need not.
void SyncFolder(const std::string& folder) {
  const OpenFile opened{open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)};
  if (opened.descriptor < 0 || (fsync(opened.descriptor) != 0 && errno != EINVAL)) Fail("write", folder);
}

// Not every disk has links. There the second name gets a copy, if there is a file.
void GiveSecondName(const std::string& path, const std::string& second) {
  // Both names then lead to the same file. That keeps the old content because `WriteDataFile`
  // never writes into a file in place: its rename moves one name to the new file, and the other
  // stays with the old.
  if (link(path.c_str(), second.c_str()) == 0) return;
  if (const std::optional<std::string> content = ReadDataFile(path)) WriteDataFile(second, *content);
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
  // Just a lock held elsewhere gives false. A folder that can't be opened, or a file system
  // without locks, doesn't stop the game.
  return folder < 0 || flock(folder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

std::optional<std::string> ReadDataFile(const std::string& name) {
  const std::string path = PathOf(name);
  const OpenFile file{open(path.c_str(), O_RDONLY | O_NONBLOCK | O_CLOEXEC)};  // a pipe would let the game wait
  const bool isAbsent = file.descriptor < 0 && (errno == ENOENT || errno == ENOTDIR);
  // A link whose target is gone is an error, not an absent file; otherwise the game would take the
  // player's progress for not yet begun.
  if (isAbsent && !std::filesystem::is_symlink(path)) return {};
  if (file.descriptor < 0) Fail("read", path, isAbsent ? ENOENT : errno);
  struct stat status;
  if (fstat(file.descriptor, &status) != 0) Fail("read", path);
  // A folder can be opened for reading too, so the kind is checked on the open descriptor.
  if (!S_ISREG(status.st_mode)) throw Error("could not read " + path + ": it is no file");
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
  const std::string folder = std::filesystem::path(path).parent_path();
  MakeFolder(folder);
  struct stat old;
  // The replacement takes over the old file's rights, so 0600 stays 0600. A first file asks for
  // 0644, less what the umask takes away.
  WriteNewFile(newPath, content, stat(path.c_str(), &old) == 0 ? old.st_mode & 0777 : 0644);
  if (std::rename(newPath.c_str(), path.c_str()) != 0) Fail("replace", path);
  SyncFolder(folder);
}

void KeepDataFile(const std::string& name) {
  const std::string path = PathOf(name), kept = path + kKept;
  // With no file to keep, what was kept earlier stays.
  if (access(path.c_str(), F_OK) != 0) return;
  // `link` refuses a name that is already taken.
  unlink(kept.c_str());
  GiveSecondName(path, kept);
}

bool BringBackDataFile(const std::string& name) {
  const std::string path = PathOf(name), kept = path + kKept;
  const bool wasKept = std::rename(kept.c_str(), path.c_str()) == 0;
  // ENOENT means that nothing was kept. Any other failure must end here, before the file itself is
  // removed below.
  if (!wasKept && errno != ENOENT) Fail("replace", path);
  // A kill in the middle of keeping leaves one file with both names, and rename then does nothing.
  unlink((wasKept ? kept : path).c_str());
  return wasKept;
}

std::vector<std::string> DataFiles() {
  std::vector<std::string> paths;
  if (!std::filesystem::exists(DataFolder())) return paths;
  for (const auto& file : std::filesystem::directory_iterator(DataFolder())) paths.push_back(file.path());
  // The directory gives its entries in no particular order.
  std::sort(paths.begin(), paths.end());
  return paths;
}

std::string SetDataFileAside(const std::string& name) {
  std::string aside;
  int number = 1;
  // The first free number is taken: "card.damaged1", then "card.damaged2".
  do aside = name + ".damaged" + std::to_string(number++);
  while (std::filesystem::exists(PathOf(aside)));
  GiveSecondName(PathOf(name), PathOf(aside));
  return aside;
}
