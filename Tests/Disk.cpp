/*
 * Keeps a second account of the data folder, holding just what fsync has reached, so that a test
 * can go back to it as after a power cut. The functions write, link and fsync defined here take
 * the place of the C library's, ask the current Disk first and then make the system call directly.
 * File contents and folder entries are recorded apart, because syncing one does not store the
 * other.
 */
#include "Tests/Disk.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>
#include <fstream>
#include <iterator>

#include "Host/System/Files.h"

namespace fs = std::filesystem;

namespace {

Disk* disk = nullptr;

std::string Content(const fs::path& path) {
  std::ifstream file(path);
  return {std::istreambuf_iterator(file), {}};
}

struct stat StatusOf(const std::string& path) {
  struct stat status {};
  stat(path.c_str(), &status);
  return status;
}

}  // namespace

Disk::Disk() {
  disk = this;
  TakeStock();
}

Disk::~Disk() { disk = nullptr; }

void Disk::TakeStock() {
  for (const auto& file : fs::directory_iterator(DataFolder())) {
    entries_[file.path().filename()] = contents_[StatusOf(file.path()).st_ino] = Content(file.path());
  }
}

void Disk::Sync(int file) {
  const fs::path path = fs::read_symlink("/proc/self/fd/" + std::to_string(file));
  if (path != fs::canonical(DataFolder())) {
    // Kept by inode, not by name, so content synced under one name is still found after a rename.
    contents_[StatusOf(path).st_ino] = Content(path);
    return;
  }
  entries_.clear();
  for (const auto& entry : fs::directory_iterator(path)) {
    // For a file that was not synced itself, operator[] makes an empty text: its name survives the
    // cut, its content does not.
    entries_[entry.path().filename()] = contents_[StatusOf(entry.path()).st_ino];
  }
}

void Disk::CutPower() {
  for (const auto& file : fs::directory_iterator(DataFolder())) fs::remove_all(file.path());
  for (const auto& [name, content] : entries_) std::ofstream(fs::path(DataFolder()) / name) << content;
  // The files written anew have inodes of their own, which contents_ must learn.
  TakeStock();
}

extern "C" ssize_t write(int file, const void* bytes, size_t count) {
  // Standard output and error stay writable, so a test can still report on a full disk.
  if (disk && disk->isFull && file > STDERR_FILENO) {
    errno = ENOSPC;
    return -1;
  }
  return syscall(SYS_write, file, bytes, count);
}

extern "C" int link(const char* path, const char* second) noexcept {
  if (disk && !disk->hasLinks) {
    errno = EPERM;
    return -1;
  }
  return static_cast<int>(syscall(SYS_linkat, AT_FDCWD, path, AT_FDCWD, second, 0));
}

extern "C" int fsync(int file) {
  if (disk) disk->Sync(file);
  return static_cast<int>(syscall(SYS_fsync, file));
}
