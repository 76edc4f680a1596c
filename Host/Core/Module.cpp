/*
 * Keeps the table of modules by name and carries out their definitions. The constructors enter a
 * module, Find looks it up, and Run follows its chain of definitions, whose callbacks may come
 * back to Template, Script or Global here.
 */
#include "Host/Core/Module.h"

#include <map>

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Script/ScriptObject.h"

namespace {

std::map<std::string, const Module*, std::less<>>& Modules() {
  // Made on first use, since modules in different files enter themselves before `main` in no fixed
  // order.
  static auto& modules = *new std::map<std::string, const Module*, std::less<>>;
  return modules;
}

}  // namespace

Module::Module(const char* name) : name(name) { Modules()[name] = this; }

Module::Module(const std::vector<std::string>& names) {
  // `emplace` leaves an existing entry alone while the other constructor overwrites, so a module
  // of its own wins whichever is built first.
  for (const std::string& name : names) Modules().emplace(name, this);
}

void Module::Run() const {
  for (const Definition* definition = first_; definition; definition = definition->next) {
    definition->define(*definition);
  }
}

const Module* Module::Find(std::string_view name) {
  const auto found = Modules().find(name);
  return found == Modules().end() ? nullptr : found->second;
}

const Value& Definition::Named(const Value& function) const {
  function.AsFunction().name = name;
  function.AsFunction().source = module.name;
  function.AsFunction().line = line;
  return function;
}

void Definition::Template(const Value& properties) const {
  if (properties.AsRecord().GetOwn("name").IsNone()) properties.Set("name", name);
  DefineTemplate(name, properties);
}

void Definition::Script(const Value& function) const { DefineScript(name, Named(function)); }

void Definition::Global(const Value& function) const { SetGlobal(name, Named(function)); }
