// The disk under the data folder, for tests to fill it, to cut its power or to take its links. What the game writes and
// syncs while there is such an object goes by it: Disk.cpp stands in for the system's calls.
#pragma once

#include <sys/types.h>

#include <map>
#include <string>

class Disk {
 public:
  Disk();
  ~Disk();

  bool isFull = false;
  bool hasLinks = true;

  // The data folder holds what had reached the disk, and nothing else.
  void CutPower();

  void Sync(int file);  // of the folder itself, or of a file in it

 private:
  void TakeStock();  // all that the folder holds is on the disk

  std::map<ino_t, std::string> contents_;       // of files that were synced
  std::map<std::string, std::string> entries_;  // the folder's files when it was synced last, by their names
};
