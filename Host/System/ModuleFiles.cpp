#include "Host/System/ModuleFiles.h"

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"

namespace {

constexpr std::string_view kStringTable = "AppStrings_";

// AppStrings_DE makes the global record LocStrings_DE, with the table under "de".
void DefineStringTable(std::string code, const std::vector<KeyValueLine>& lines) {
  const Value table = new Record;
  table.Set("", "");
  for (const KeyValueLine& line : lines) table.Set(line.key, line.value);
  const std::string global = "LocStrings_" + code;
  for (char& letter : code) letter = static_cast<char>(std::tolower(letter));
  SetGlobal(global, Table{{code, table}});
}

CompiledModule CompileTextModule(const std::string& name) {
  const std::string path = PathOfTextModule(name);
  if (path.empty()) return {nullptr, "there is no module [\"" + name + "\"]", name};
  try {
    std::vector<KeyValueLine> lines = ReadKeyValues(ReadAsset(path), name);
    if (!name.starts_with(kStringTable)) return {[name, lines = std::move(lines)] { AddSettings(name, lines); }};
    return {[name, lines = std::move(lines)] { DefineStringTable(name.substr(kStringTable.size()), lines); }};
  } catch (const Error& error) {
    return {nullptr, error.what(), name};
  }
}

}  // namespace

CompiledModule CompileScriptResource(const std::string& name) {
  const Module* module = Module::Find(name);
  if (!module) return CompileTextModule(name);
  if (name + "_" == kStringTable) {
    for (const std::string& table : StringTableNames()) {
      if (CompiledModule compiled = CompileTextModule(table); !compiled.run) return compiled;
    }
  }
  return {[module] { module->Run(); }};
}

std::vector<std::string> StringTableNames() {
  std::vector<std::string> names;
  for (std::string code : SupportedLanguages()) {
    for (char& letter : code) letter = static_cast<char>(std::toupper(letter));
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

bool HasResourceInfo(const std::string& name) { return Module::Find(name) || !PathOfTextModule(name).empty(); }

static const Publish publishing{{"Load", Load}, {"HasResourceInfo", HasResourceInfo}};
