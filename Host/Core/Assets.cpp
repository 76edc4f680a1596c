#include "Host/Core/Assets.h"

#include <physfs.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <unordered_map>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"

namespace {

std::unordered_map<std::string, std::string> paths;  // by KeyFor
int version = 0;

std::string Problem() { return PHYSFS_getErrorByCode(PHYSFS_getLastErrorCode()); }

// The library begins only for a user who has a home folder, though it is never asked for anything there.
bool StartLibrary() {
  if (PHYSFS_isInit() || PHYSFS_init(nullptr)) return true;
  const char* const home = std::getenv("HOME");
  const std::string kept = home ? home : "";
  setenv("HOME", "/", /*overwrite=*/1);
  const bool isStarted = PHYSFS_init(nullptr);
  home ? setenv("HOME", kept.c_str(), 1) : unsetenv("HOME");
  return isStarted;
}

// What a file and the names that find it have in common: "btn_exit.png" for "Btn_Exit@4.svg" too.
std::string KeyFor(std::string_view name) {
  std::string key = PlainName(name);
  const size_t dot = key.rfind('.');
  if (dot == std::string::npos) return key;
  const std::string_view ending = std::string_view(key).substr(dot);
  if (ending != ".svg" && ending != ".png" && ending != ".jpg" && ending != ".jpeg") return key;
  return key.substr(0, std::min(dot, key.rfind('@'))) + ".png";
}

void IndexFile(const std::string& path) { paths[KeyFor(path)] = path; }

// The library would list no folder behind a link, and ask the system about each of some thousand files.
void IndexFolder(const std::string& folder) {
  std::error_code error;
  for (const auto& file : std::filesystem::directory_iterator(DiskPath(folder), error)) {
    const std::string path = folder + "/" + file.path().filename().string();
    if (file.is_directory()) IndexFolder(path);
    else IndexFile(path);
  }
  if (error) LogFault("The folder " + DiskPath(folder) + " can't be read: " + error.message());
}

void IndexBundle(const std::string& folder) {
  char** names = PHYSFS_enumerateFiles(folder.c_str());
  for (char** name = names; name && *name; ++name) {
    const std::string path = folder + "/" + *name;
    PHYSFS_Stat stat;
    if (PHYSFS_stat(path.c_str(), &stat) && stat.filetype == PHYSFS_FILETYPE_DIRECTORY) IndexBundle(path);
    else IndexFile(path);
  }
  PHYSFS_freeList(names);
}

// Where two places have a file of the same name, the one that was mounted later wins.
void IndexAll() {
  paths.clear();
  const std::vector<std::string> mounted = MountedAssets();
  for (auto place = mounted.rbegin(); place != mounted.rend(); ++place) {
    const std::string point = PHYSFS_getMountPoint(place->c_str());
    for (const char* folder : {"OrvoEngine", "App"}) {
      if (!PHYSFS_exists((point + folder).c_str())) continue;
      if (std::filesystem::is_directory(*place)) IndexFolder(point + folder);
      else IndexBundle(point + folder);
    }
  }
  ++version;
}

}  // namespace

std::string PlainName(std::string_view name) {
  std::string plain(name.substr(name.find_last_of("/\\") + 1));
  std::transform(plain.begin(), plain.end(), plain.begin(), [](unsigned char c) { return std::tolower(c); });
  return plain;
}

void MountAssets(const std::string& folderOrBundle) {
  if (!StartLibrary()) throw Error("The file system failed: " + Problem());
  PHYSFS_permitSymbolicLinks(1);  // or else it looks at every folder above every file
  // Each has a place of its own, so that its files are told from those that it replaces.
  const std::string place = "/" + std::to_string(version + 1);
  if (!PHYSFS_mount(folderOrBundle.c_str(), place.c_str(), 0)) {
    throw Error("MountAssets(\"" + folderOrBundle + "\"): " + Problem());
  }
  IndexAll();
}

bool UnmountAssets(const std::string& folderOrBundle) {
  if (!PHYSFS_isInit() || !PHYSFS_unmount(folderOrBundle.c_str())) return false;
  IndexAll();
  return true;
}

std::vector<std::string> MountedAssets() {
  std::vector<std::string> mounted;
  char** places = PHYSFS_getSearchPath();
  for (char** place = places; *place; ++place) mounted.push_back(*place);
  PHYSFS_freeList(places);
  return mounted;
}

void RefreshAssets() { IndexAll(); }

std::string PathOfFile(std::string_view name) {
  const auto found = paths.find(KeyFor(name));
  return found == paths.end() ? "" : found->second;
}

std::string DiskPath(const std::string& path) {
  const char* const mounted = PHYSFS_getRealDir(path.c_str());
  if (!mounted) return path;
  // Every path begins with the folder under which its place is mounted.
  return std::string(mounted) + path.substr(path.find('/', 1));
}

bool HasFile(std::string_view name) { return !PathOfFile(name).empty(); }

std::vector<std::string> FilesBelow(std::string_view folder) {
  std::vector<std::string> names;
  for (const auto& [name, path] : paths) {
    if (path.find("/" + std::string(folder) + "/") != std::string::npos) names.push_back(name);
  }
  return names;
}

std::string ReadAsset(const std::string& path) {
  PHYSFS_File* file = PHYSFS_openRead(path.c_str());
  if (!file) throw Error("The file " + path + " can't be opened: " + Problem());
  std::string content(PHYSFS_fileLength(file), '\0');
  const bool complete = PHYSFS_readBytes(file, content.data(), content.size()) == PHYSFS_sint64(content.size());
  PHYSFS_close(file);
  if (!complete) throw Error("The file " + path + " can't be read: " + Problem());
  return content;
}

int AssetsVersion() { return version; }
