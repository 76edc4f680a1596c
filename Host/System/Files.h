// The folder of the player's own files: settings and player cards.
#pragma once

#include <optional>
#include <string>
#include <vector>

// The user's data directory, unless the program was started with another folder.
const std::string& DataFolder();
void SetDataFolder(std::string folder);

// False when another running game has taken the folder.
bool LockDataFolder();

// Files go by their names in that folder, or by their full paths. Nothing when there is no such file; an Error when
// it can't be read.
std::optional<std::string> ReadDataFile(const std::string& name);

// Writes a new file and renames it over the old one, so that whatever happens meanwhile, the old content or
// the new is found. Throws an Error when the disk refuses.
void WriteDataFile(const std::string& name, const std::string& content);

// Keeps what the file holds now beside it, in place of what was kept earlier.
void KeepDataFile(const std::string& name);

// Puts what was kept in the file's place. False when nothing was; then the file is gone.
bool BringBackDataFile(const std::string& name);

// The full paths of all files in the folder, in alphabetical order.
std::vector<std::string> DataFiles();

// Gives what a damaged file holds a second name, so that nothing overwrites it. Returns that name.
std::string SetDataFileAside(const std::string& name);
