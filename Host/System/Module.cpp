/*
 * Collects the modules that are linked into the program and runs their definitions on demand.
 * Static objects in the module files enter themselves here before `main`: a part into its module,
 * then its definitions into the part. Running a module first checks the names across its parts,
 * then calls each definition, which hands its template, script or global to the game.
 */
#include "Host/System/Module.h"

#include <algorithm>
#include <map>
#include <set>

#include "Host/Actor/ActorClass.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Script/ScriptObject.h"

namespace {

// Made at first use, since static objects in other files call this in an order that isn't fixed
// between files. It is never destroyed, and a map's entries don't move, so pointers from `Find`
// stay valid.
std::map<std::string, Module, std::less<>>& Modules() {
  static auto& modules = *new std::map<std::string, Module, std::less<>>;
  return modules;
}

std::string PlaceOf(const Definition& definition) {
  // Without a slash `rfind` gives `npos`, and adding 1 wraps to 0, so the whole path is taken.
  const std::string_view path = definition.module.path;
  return std::string(path.substr(path.rfind('/') + 1)) + ":" + std::to_string(definition.line);
}

bool IsHostClass(std::string_view name) {
  // Filled at the first call, so the host classes must all be registered by then.
  static const auto& names = *new std::set<std::string_view>([] {
    std::set<std::string_view> names;
    for (const ActorClass* actorClass : ActorClass::All()) names.insert(actorClass->name);
    return names;
  }());
  return names.contains(name);
}

}  // namespace

const Module* Module::Find(std::string_view name) {
  const auto found = Modules().find(name);
  return found == Modules().end() ? nullptr : &found->second;
}

bool Module::Declare(const std::vector<std::string>& names) {
  // A module whose parts have already entered themselves is left as it is.
  for (const std::string& name : names) Modules().try_emplace(name);
  return true;
}

void Module::Run() const {
  CheckNames();
  for (const ModulePart* part : parts_) {
    for (const Definition* definition : part->definitions) definition->define(*definition);
  }
}

void Module::CheckNames() const {
  if (parts_.size() < 2) return;  // within one file the compiler has done it
  std::map<std::pair<std::string_view, std::string_view>, const Definition*> seen;
  for (const ModulePart* part : parts_) {
    for (const Definition* definition : part->definitions) {
      // `ON_LOAD` blocks have no name, and a module may have several.
      if (!*definition->name) continue;
      // The kind is part of the key: a template and a script may share a name, two scripts may
      // not.
      const auto [first, isNew] = seen.emplace(std::pair(definition->name, definition->kind), definition);
      if (isNew) continue;
      throw Error(std::string(definition->name) + " is defined twice, at " + PlaceOf(*first->second) + " and at " +
                  PlaceOf(*definition));
    }
  }
}

ModulePart::ModulePart(const char* name, const char* path) : name(name), path(path) {
  std::vector<const ModulePart*>& parts = Modules()[name].parts_;
  // Inserting in sorted place gives the order of paths, whatever order the files were initialized
  // in.
  parts.insert(std::ranges::upper_bound(parts, this->path, {}, &ModulePart::path), this);
}

Definition::Definition(ModulePart& module, const char* kind, const char* name, int line,
                       void (*define)(const Definition&))
    : module(module), kind(kind), name(name), line(line), define(define) {
  module.definitions.push_back(this);
}

// Marks the function with its name, module and line, in the function object itself, and hands the
// same value back.
const Value& Definition::Named(const Value& function) const {
  function.AsFunction().name = name;
  function.AsFunction().source = module.name;
  function.AsFunction().line = line;
  return function;
}

// A template needs to give neither its own name nor a host class of that name.
void Definition::Template(const Value& properties) const {
  const Record& own = properties.AsRecord();
  if (own.GetOwn("name").IsNone()) properties.Set("name", name);
  if (own.GetOwn("class").IsNone() && IsHostClass(name)) properties.Set("class", name);
  DefineTemplate(name, properties);
}

void Definition::Script(const Value& function) const { DefineScript(name, Named(function)); }

void Definition::Global(const Value& function) const { SetGlobal(name, Named(function)); }
