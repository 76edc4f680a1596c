/*
 * Finds what a resource name stands for and turns it into something that can be run: a linked
 * module, a string table or a file of settings. Compiling does the reading and reports problems as
 * a message; defining waits until the result is run. `Load` does both in turn and throws the
 * message as an Error. String tables are cached, so checking them early doesn't cost a second
 * reading.
 */
#include "Host/System/ModuleFiles.h"

#include <map>

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Graphics/SharedDrawings.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"

namespace {

constexpr std::string_view kStringTable = "AppStrings_";

Value ReadStringTable(const std::string& name, const std::string& path) {
  const Value table = new Record;
  table.Set("", "");
  for (const KeyValueLine& line : ReadKeyValues(ReadAsset(path), name)) {
    if (table[line.key]) throw Error(LineProblem(name, line.number, "the key \"" + line.key + "\" stands twice"));
    table.Set(line.key, line.value);
  }
  return table;
}

// Both load lists check and load the tables; they are read once.
Value StringTable(const std::string& name, const std::string& path) {
  static const Value& tables = *new Value(new Record);
  // The version is part of the key, so changed assets are read anew.
  const std::string key = path + " " + std::to_string(AssetsVersion());
  if (!tables[key]) tables.Set(key, ReadStringTable(name, path));
  return tables[key];
}

// AppStrings_DE makes the global record LocStrings_DE, with the table under "de".
void DefineStringTable(std::string code, const Value& table) {
  // The global's name keeps the code's capitals; just the key inside is lowered, so this must come
  // before the loop.
  const std::string global = "LocStrings_" + code;
  for (char& letter : code) letter = static_cast<char>(std::tolower(letter));
  SetGlobal(global, Table{{code, table}});
}

CompiledModule CompileTextModule(const std::string& name) {
  const std::string path = PathOfTextModule(name);
  if (path.empty()) return {nullptr, "there is no module [\"" + name + "\"]", name};
  try {
    if (name.starts_with(kStringTable)) {
      return {[name, table = StringTable(name, path)] { DefineStringTable(name.substr(kStringTable.size()), table); }};
    }
    // The lines are read now and held by the closure, so a malformed file fails here and no
    // setting is added.
    return {[name, lines = ReadKeyValues(ReadAsset(path), name)] { AddSettings(name, lines); }};
  } catch (const Error& error) {
    return {nullptr, error.what(), name};
  }
}

std::map<std::string, void (*)()>& ReadersOfModules() {
  // Made at first use, so that other files can register readers while their static objects are
  // initialized.
  static auto& readers = *new std::map<std::string, void (*)()>;
  return readers;
}

std::string FileNamedIn(const std::string& message, const std::string& otherwise) {
  // A message such as `["TopBar"] ...` names its file: the closing mark is found at 8, so 6
  // letters from position 2 give "TopBar". Other messages fall back to the given name.
  return message.starts_with("[\"") ? message.substr(2, message.find("\"]") - 2) : otherwise;
}

}  // namespace

// A module has one reader; a second for the same name is not entered, and the result is false.
bool ReadWithModule(const std::string& name, void (*read)()) { return ReadersOfModules().emplace(name, read).second; }

CompiledModule CompileScriptResource(const std::string& name) {
  const Module* module = Module::Find(name);
  // A linked module goes before a text file of the same name.
  if (!module) return CompileTextModule(name);
  // The module "AppStrings" compiles the table of each supported language first, so that a faulty
  // or absent one is reported before the module runs.
  if (name + "_" == kStringTable) {
    for (const std::string& table : StringTableNames()) {
      if (CompiledModule compiled = CompileTextModule(table); !compiled.run) return compiled;
    }
  }
  try {
    // The reader runs while compiling, so its errors come back as a message too.
    if (ReadersOfModules().contains(name)) ReadersOfModules()[name]();
  } catch (const Error& error) {
    return {nullptr, error.what(), FileNamedIn(error.what(), name)};
  }
  return {[module] { module->Run(); }};
}

std::vector<std::string> StringTableNames() {
  std::vector<std::string> names;
  for (std::string code : SupportedLanguages()) {
    for (char& letter : code) letter = static_cast<char>(std::toupper(letter));
    // "de" becomes "AppStrings_DE".
    names.push_back(std::string(kStringTable) + code);
  }
  return names;
}

void Load(const std::string& name) {
  const CompiledModule module = CompileScriptResource(name);
  if (!module.run) throw Error(module.message);
  module.run();
}

std::string PathOfTextModule(const std::string& name) {
  return PathOfFile(name.starts_with(kStringTable) ? name + ".strings" : name);
}

bool HasResourceInfo(const std::string& name) {
  return Module::Find(name) || !PathOfTextModule(name).empty() || FindSharedDrawing(name);
}

static const Publish publishing{{"Load", Load}, {"HasResourceInfo", HasResourceInfo}};
