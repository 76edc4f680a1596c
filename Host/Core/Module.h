// How the game's modules are written. A module is one file, named after what the game calls it:
//
//   MODULE(TopBar)
//   TEMPLATE(LivesIcon) { return Table{{"resource", "Actor"}, {"image", "HUD_Heart.png"}}; }
//   SCRIPT(BlinkTwice, Actor actor) { ... ScriptDelay(100); ... }
//   FUNCTION(double, Round, double number) { return std::floor(number + 0.5); }
//   ON_LOAD { ... }
//
// Before `main` a module only enters its names. What it defines comes to life when the loader runs it, in
// the order in which it stands in the file; a later module may define the same names again.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "Host/Core/Function.h"
#include "Host/Core/Table.h"

class Definition;

class Module {
 public:
  explicit Module(const char* name);
  // One module that answers to several names, as far as none of them has a module of its own.
  explicit Module(const std::vector<std::string>& names);

  void Run() const;
  static const Module* Find(std::string_view name);  // null when none is linked

  const char* name = "";

 private:
  friend class Definition;
  Definition* first_ = nullptr;
  Definition** end_ = &first_;
};

class Definition {
 public:
  Definition(Module& module, const char* name, int line, void (*define)(const Definition&))
      : module(module), name(name), line(line), define(define) {
    *module.end_ = this;
    module.end_ = &next;
  }

  void Template(const Value& properties) const;
  void Script(const Value& function) const;
  void Global(const Value& function) const;

  Module& module;
  const char* name;
  int line;
  void (*define)(const Definition&);
  Definition* next = nullptr;

 private:
  const Value& Named(const Value& function) const;
};

#define MODULE(Name) static Module thisModule(#Name);

#define DEFINITION(Kind, Name, Text, Value)           \
  static const Definition Kind##_##Name##_Definition( \
      thisModule, Text, __LINE__, [](const Definition& definition) { definition.Kind(Value); });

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
#define ON_LOAD_NAMED(line)                                                                                           \
  static void OnLoad##line();                                                                                         \
  static const Definition OnLoad##line##_Definition(thisModule, "", line, [](const Definition&) { OnLoad##line(); }); \
  static void OnLoad##line()
