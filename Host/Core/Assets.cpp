#include "Host/Core/Assets.h"

#include <physfs.h>

#include <algorithm>
#include <unordered_map>

#include "Host/Core/Error.h"

namespace {

std::unordered_map<std::string, std::string> paths;  // by plain name; a picture also by its stem
int version = 0;

std::string Problem() { return PHYSFS_getErrorByCode(PHYSFS_getLastErrorCode()); }

bool IsPictureEnding(std::string_view ending) {
  return ending == ".svg" || ending == ".png" || ending == ".jpg" || ending == ".jpeg";
}

// "btn_exit" for "btn_exit@4.svg", "btn_exit.png" and "btn_exit"; "" for what is no picture.
std::string PictureStem(const std::string& plainName) {
  const size_t dot = plainName.rfind('.');
  if (dot != std::string::npos && !IsPictureEnding(plainName.substr(dot))) return "";
  const std::string stem = plainName.substr(0, dot);
  return stem.substr(0, stem.rfind('@'));
}

void IndexFolder(const std::string& folder) {
  char** names = PHYSFS_enumerateFiles(folder.c_str());
  for (char** name = names; *name; ++name) {
    const std::string path = folder + "/" + *name;
    PHYSFS_Stat stat;
    if (!PHYSFS_stat(path.c_str(), &stat)) continue;
    if (stat.filetype == PHYSFS_FILETYPE_DIRECTORY) {
      IndexFolder(path);
    } else {
      const std::string plain = PlainName(path);
      paths[plain] = path;
      if (const std::string stem = PictureStem(plain); !stem.empty()) paths[stem] = path;
    }
  }
  PHYSFS_freeList(names);
}

}  // namespace

std::string PlainName(std::string_view name) {
  std::string plain(name.substr(name.find_last_of("/\\") + 1));
  std::transform(plain.begin(), plain.end(), plain.begin(),
                 [](unsigned char c) { return std::tolower(c); });
  return plain;
}

void MountAssets(const std::string& folderOrBundle) {
  if (!PHYSFS_isInit() && !PHYSFS_init(nullptr))
    throw Error("The file system failed: " + Problem());
  if (!PHYSFS_mount(folderOrBundle.c_str(), "/", 0)) {
    throw Error("MountAssets(\"" + folderOrBundle + "\"): " + Problem());
  }
  paths.clear();
  for (const char* folder : {"OrvoEngine", "App"}) IndexFolder(folder);
  ++version;
}

std::string PathOfFile(std::string_view name) {
  const std::string plain = PlainName(name);
  auto found = paths.find(plain);
  if (found == paths.end()) found = paths.find(PictureStem(plain));
  return found == paths.end() ? "" : found->second;
}

bool HasFile(std::string_view name) { return !PathOfFile(name).empty(); }

std::string ReadAsset(const std::string& path) {
  PHYSFS_File* file = PHYSFS_openRead(path.c_str());
  if (!file) throw Error("The file " + path + " can't be opened: " + Problem());
  std::string content(PHYSFS_fileLength(file), '\0');
  const bool complete =
      PHYSFS_readBytes(file, content.data(), content.size()) == PHYSFS_sint64(content.size());
  PHYSFS_close(file);
  if (!complete) throw Error("The file " + path + " can't be read: " + Problem());
  return content;
}

int AssetsVersion() { return version; }
