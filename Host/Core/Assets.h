// The game's files: pictures, sounds, fonts. They are asked for by their plain name, without regard
// to case or folder, so that a template can say "Btn_Exit.png" wherever the file lies.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// Adds a folder or a bundle (a zip file) whose App/ and OrvoEngine/ hold assets. Where two have a
// file of the same name, the later one wins.
void MountAssets(const std::string& folderOrBundle);

// False when it is not mounted.
bool UnmountAssets(const std::string& folderOrBundle);
std::vector<std::string> MountedAssets();
void RefreshAssets();  // for files that came or changed while the program runs

// Where the file of that name lies among everything mounted, "" if there is none. A picture answers
// to any picture ending: "Btn_Exit.png" finds Btn_Exit.svg.
std::string PathOfFile(std::string_view name);
bool HasFile(std::string_view name);

// The same place as the system names it, for messages to people.
std::string DiskPath(const std::string& path);

// The names of all files in a folder such as "App/Images" and in those below it.
std::vector<std::string> FilesBelow(std::string_view folder);

// The content of a file, by its path as PathOfFile gives it.
std::string ReadAsset(const std::string& path);

// Grows with every MountAssets: what was remembered about files is to be looked up again.
int AssetsVersion();

// The name without its folders, in lower case.
std::string PlainName(std::string_view name);
