// How the game's modules are written. A module is named after what the game calls it. It is one file, or several
// that each begin with its name:
//
//   MODULE(TopBar)
//   TEMPLATE(LivesIcon) { return Table{{"resource", "Actor"}, {"image", "HUD_Heart.png"}}; }
//   SCRIPT(BlinkTwice, Actor actor) { ... ScriptDelay(100); ... }
//   FUNCTION(double, Round, double number) { return std::floor(number + 0.5); }
//   ON_LOAD { ... }
//
// Before `main` a module only enters its names. What it defines comes to life when the loader runs it: file
// by file in the order of their paths, each from top to bottom. Within a module a name is defined once; a later module
// may define it again.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "Host/Core/Function.h"
#include "Host/Core/Table.h"

class Definition;
class ModulePart;

class Module {
 public:
  static const Module* Find(std::string_view name);  // null when none is linked

  // Makes these names known, as modules that define nothing unless a file says that it belongs to them.
  static bool Declare(const std::vector<std::string>& names);

  // Throws an Error, before anything is defined, when a name stands twice.
  void Run() const;

 private:
  friend class ModulePart;
  void CheckNames() const;

  std::vector<const ModulePart*> parts_;  // in the order of their paths
};

// What one file adds to a module.
class ModulePart {
 public:
  ModulePart(const char* name, const char* path);

  const char* const name;  // the module's
  const std::string_view path;
  std::vector<const Definition*> definitions;
};

class Definition {
 public:
  Definition(ModulePart& module, const char* kind, const char* name, int line, void (*define)(const Definition&));

  void Template(const Value& properties) const;
  void Script(const Value& function) const;
  void Global(const Value& function) const;

  const ModulePart& module;
  const char* kind;  // "Template", "Script"...: each kind has names of its own
  const char* name;  // "" for what is only run
  int line;
  void (*define)(const Definition&);

 private:
  const Value& Named(const Value& function) const;
};

#define MODULE(Name) static ModulePart thisModule(#Name, __FILE__);

#define DEFINITION(Kind, Name, Text, Value)           \
  static const Definition Kind##_##Name##_Definition( \
      thisModule, #Kind, Text, __LINE__, [](const Definition& definition) { definition.Kind(Value); });

#define TEMPLATE(Name)                                 \
  static Value Template_##Name();                      \
  DEFINITION(Template, Name, #Name, Template_##Name()) \
  static Value Template_##Name()

#define SCRIPT(Name, ...)                                      \
  static void Script_##Name(__VA_ARGS__);                      \
  DEFINITION(Script, Name, #Name, MakeFunction(Script_##Name)) \
  static void Script_##Name(__VA_ARGS__)

// A function that other modules may call through a header of the same name, and the console by its name.
#define FUNCTION(Result, Name, ...)                                                            \
  Result Name(__VA_ARGS__);                                                                    \
  DEFINITION(Global, Name, #Name, MakeFunction(static_cast<Result (*)(__VA_ARGS__)>(&::Name))) \
  Result Name(__VA_ARGS__)

// The same in a namespace: table::insertall is "table.insertall" for the console.
#define FUNCTION_OF(Space, Result, Name, ...)                                                                     \
  namespace Space {                                                                                               \
  Result Name(__VA_ARGS__);                                                                                       \
  }                                                                                                               \
  DEFINITION(                                                                                                     \
      Global, Space##_##Name, #Space "." #Name, MakeFunction(static_cast<Result (*)(__VA_ARGS__)>(&Space::Name))) \
  Result Space::Name(__VA_ARGS__)

#define ON_LOAD ON_LOAD_AT(__LINE__)
#define ON_LOAD_AT(line) ON_LOAD_NAMED(line)
#define ON_LOAD_NAMED(line)                                                 \
  static void OnLoad##line();                                               \
  static const Definition OnLoad##line##_Definition(                        \
      thisModule, "", "", line, [](const Definition&) { OnLoad##line(); }); \
  static void OnLoad##line()
