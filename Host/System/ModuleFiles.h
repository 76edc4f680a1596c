// Modules by the names of the load lists: those written in C++ and linked into the program, settings files
// (*.cfg), and the string tables of the languages.
#pragma once

#include <functional>
#include <string>

// A module that is ready to run, or the message that says why there is none. A message about a broken line
// starts with ["<name>"]:<line>.
struct CompiledModule {
  std::function<void()> run;
  std::string message;
};

CompiledModule CompileScriptResource(const std::string& name);

// Compiles and runs at once.
void Load(const std::string& name);

// Whether there is a module or a file of that name.
bool HasResourceInfo(const std::string& name);
