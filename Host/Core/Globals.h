// The global names: registries such as `Resources`, tables that modules define, and functions that the
// console calls by name.
#pragma once

#include <string_view>

#include "Host/Core/Function.h"
#include "Host/Core/Record.h"

Record& Globals();

// The global record of that name; made empty when it isn't there yet.
Record& GlobalRecord(std::string_view name);

// Follows dots: "table.insertall", "Levels.408.definitionName". Nothing when a step is missing.
Value FindGlobal(std::string_view path);
void SetGlobal(std::string_view path, const Value& value);

// Makes functions of the host callable by name: `static const Publish publishing{{"PlaySound", PlaySound}};`
struct Publish {
  struct Row {
    template <class Function>
    Row(const char* path, Function function) : path(path), function(MakeFunction(function)) {}
    const char* path;
    Value function;
  };
  Publish(std::initializer_list<Row> rows) : Publish("", rows) {}

  // As methods of that object: "HasLives" of "LIVES_MGR".
  Publish(const std::string& object, std::initializer_list<Row> rows);
};
