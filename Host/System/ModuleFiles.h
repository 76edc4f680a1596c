// Modules by the names of the load lists: those written in C++ and linked into the program, settings files
// (*.cfg), and the string tables of the languages.
#pragma once

#include <functional>
#include <string>
#include <vector>

// A module that is ready to run, or the message that says why there is none. A message about a broken line
// starts with ["<name>"]:<line>.
struct CompiledModule {
  std::function<void()> run;
  std::string message;
  std::string failedName;  // its own, or that of one of its string tables
};

// A module's string tables, such as AppStrings_DE for AppStrings, are checked with it, so that a broken one is found
// before anything runs.
CompiledModule CompileScriptResource(const std::string& name);

// For a module written in C++ that has text files of its own: `read` is called whenever it is compiled, and throws
// an Error with such a message for a broken one.
bool ReadWithModule(const std::string& name, void (*read)());

// AppStrings_EN and its siblings. Running one defines the global record LocStrings_EN, or its sibling.
std::vector<std::string> StringTableNames();

// Compiles and runs at once.
void Load(const std::string& name);

// Among the assets; "" for a module that is linked, or not there.
std::string PathOfTextModule(const std::string& name);

// Whether there is a module or a file of that name.
bool HasResourceInfo(const std::string& name);
