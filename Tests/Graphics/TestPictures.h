// Asset files for a test, and the pixels of what a canvas drew.
#pragma once

#include <filesystem>
#include <fstream>
#include <string>

#include "Host/Core/Assets.h"
#include "Host/Graphics/Canvas.h"

// Files in a folder of their own, which is mounted as long as the program runs.
inline std::filesystem::path AddImageFile(const std::string& name, const std::string& content) {
  static const std::filesystem::path folder = [] {
    std::string pattern = (std::filesystem::temp_directory_path() / "pictures-XXXXXX").string();
    const std::filesystem::path made = mkdtemp(pattern.data());
    std::filesystem::create_directories(made / "App/Images");
    static const struct Cleaner {
      std::filesystem::path folder;
      ~Cleaner() { std::filesystem::remove_all(folder); }
    } cleaner{made};
    return made;
  }();
  std::ofstream(folder / "App/Images" / name) << content;
  MountAssets(folder.string());
  return folder / "App/Images" / name;
}

// What is looked for below App/Images doesn't find it any more either.
inline void RemoveImageFile(const std::filesystem::path& file) {
  std::filesystem::remove(file);
  MountAssets(file.parent_path().parent_path().parent_path().string());
}

class Pixels {
 public:
  explicit Pixels(Canvas& canvas) : surface_(canvas.Picture()) {}

  int width() const { return surface_->w; }
  int height() const { return surface_->h; }
  Color At(int x, int y) const {
    const auto* row = static_cast<const uint8_t*>(surface_->pixels) + y * surface_->pitch;
    const uint32_t pixel = reinterpret_cast<const uint32_t*>(row)[x];
    return {uint8_t(pixel >> 16), uint8_t(pixel >> 8), uint8_t(pixel)};
  }

 private:
  Surface surface_;
};

inline std::ostream& operator<<(std::ostream& out, Color color) {
  return out << '(' << int(color.red) << ' ' << int(color.green) << ' ' << int(color.blue) << ')';
}
